/*
 * Shows the running lock's clock, with a title and buttons when the user started the lock by hand.
 * Time and pause state come from the session hooks. Renaming and pausing go to the lock API
 * through `changeLock`, while ending goes through the session's own command. A routine's lock gets
 * the clock alone.
 */
import { formatElapsed } from '@brovik/shared';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lockApi } from '@/api/lock';
import { useLockClock } from '@/focus-session/running-lock';
import type { FocusSession } from '@/focus-session/use-focus-session';
import { changeLock } from '@/store';
import { Btn, haptic, Press, showPrompt, showToast, T } from '@/ui';

const QUESTION = 'What are you working on?';

async function rename(title: string | undefined) {
  const answer = await showPrompt(QUESTION, { value: title, maxLength: 80 });
  // Null means there is nothing to save. An empty answer isn't null, so it is sent like any other
  // title.
  if (answer === null) return;
  await changeLock(() => lockApi.title(answer)).catch(() =>
    showToast({ text: "Couldn't save that. Try again." }),
  );
}

/**
 * An empty title counts as none: the question then stands in its place, in the accent colour and
 * without the pencil.
 */
function Title({ title }: { title?: string }) {
  return (
    <Press
      aria-label={title ? `${title}. Change` : QUESTION}
      onPress={() => rename(title)}
      style={styles.title}
    >
      <T v="h3" numberOfLines={1} accent={!title} style={styles.titleText}>
        {title || `+ ${QUESTION}`}
        {title && (
          <T v="h3" accent>
            {'  ✎'}
          </T>
        )}
      </T>
    </Press>
  );
}

function Clock() {
  // `pausedSeconds` is null when nothing is paused. A pause that has just begun has 0, so it is
  // compared with null and not tested for truth.
  const { elapsedLabel, pausedSeconds } = useLockClock();
  return (
    <>
      <T v="sub" muted num>
        {pausedSeconds === null ? 'Locked in for' : `Paused · ${formatElapsed(pausedSeconds)}`}
      </T>
      <T
        v="big"
        selectable
        role="timer"
        aria-label={`Locked in for ${elapsedLabel}`}
        style={pausedSeconds !== null && styles.still}
      >
        {elapsedLabel}
      </T>
    </>
  );
}

export interface ClockBlockProps {
  session: FocusSession;
  /** The lock-in can be ended here. */
  ends: boolean;
}

/** What runs, for how long, and its controls. */
export function ClockBlock({ session, ends }: ClockBlockProps) {
  const { manualLock, paused, lockSettings, endSessionNow } = session;
  // A ref changes at once, where state would wait for the next render, so a second tap right after
  // the first is dropped.
  const moving = useRef(false);
  const [ending, setEnding] = useState(false);

  const togglePause = async () => {
    if (moving.current) return;
    moving.current = true;
    haptic.medium();
    // The call is chosen by the state at the time of the tap. A failure is caught here and becomes
    // a toast, so the next line is still reached and the button works again.
    await changeLock(paused ? lockApi.resume : lockApi.pause).catch(() =>
      showToast({ text: paused ? "Couldn't resume. Try again." : "Couldn't pause. Try again." }),
    );
    moving.current = false;
  };
  const end = async () => {
    setEnding(true);
    // The haptic marks a lock-in that has really ended; any other answer just stops the spinner.
    if (await endSessionNow()) haptic.rigid();
    setEnding(false);
  };

  return (
    <View style={styles.block}>
      {manualLock && <Title title={lockSettings?.manualLockTitle} />}
      <Clock />
      {manualLock && (
        <View style={styles.buttons}>
          <View style={styles.button}>
            <Btn
              kind="secondary"
              icon={paused ? 'play' : 'pause'}
              label={paused ? 'Resume' : 'Pause'}
              onPress={togglePause}
            />
          </View>
          {ends && (
            <View style={styles.button}>
              <Btn kind="dark" label="End" loading={ending} onPress={end} />
            </View>
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center' },
  title: { maxWidth: 300, marginBottom: 10, paddingHorizontal: 8, borderRadius: 8 },
  titleText: { textAlign: 'center' },
  still: { opacity: 0.4 },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: 12, marginTop: 6 },
  button: { width: 140 },
});
