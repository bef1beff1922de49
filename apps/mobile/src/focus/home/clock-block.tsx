/*
 * Shows how long the lock has run and, for a manual lock, its title and its buttons. Renaming,
 * pausing and resuming go through changeLockIn, each with a request and a test of the settings for
 * the wanted result; a failure shows a toast and reads the lock again. Ending goes through the
 * session instead. The clock has its own hook, so its ticks needn't render the title and the
 * buttons.
 */
import { formatElapsed } from '@brovik/shared';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lockApi } from '@/api/lock';
import { failureText } from '@/api/req';
import { useLockClock } from '@/focus/session/running-lock';
import type { FocusSession } from '@/focus/session/use-focus-session';
import { useIsPosted } from '@/focus/session/use-is-posted';
import { changeLockIn, useStore } from '@/store';
import { Btn, haptic, Press, showPrompt, showToast, T } from '@/ui';

const QUESTION = 'What are you working on?';

/** The lock-in may have ended on another device: then the lock that is read now has no such controls. */
function explainFailure(text: string) {
  showToast({ text });
  void useStore.getState().refreshLock();
}

function Title({ title: saved }: { title?: string }) {
  /** What was typed, until the backend has it. */
  const [typed, setTyped] = useState<string>();
  // An empty answer counts as typed, so a cleared title gives way to the question at once, while
  // the old one is still saved.
  const title = typed ?? saved;
  /** What couldn't be saved is there again when it is tried again. */
  const unsaved = useRef<string>(undefined);

  const isPosted = useIsPosted();

  const rename = async () => {
    const answer = await showPrompt(QUESTION, {
      message: isPosted ? 'Friends see it.' : undefined,
      value: unsaved.current ?? title,
      maxLength: 80,
    });
    // Null leaves everything as it was, a text that couldn't be saved included. An empty string
    // goes on and clears the title.
    if (answer === null) return;
    setTyped(answer);
    unsaved.current = undefined;
    // The answer is trimmed for the comparison, so " Essay " matches a saved "Essay", and a
    // missing title equals an empty answer.
    await changeLockIn(
      () => lockApi.title(answer),
      ({ settings }) => (settings.manualLockTitle ?? '') === answer.trim(),
    ).catch((error) => {
      unsaved.current = answer;
      explainFailure(failureText(error, "Couldn't save that."));
    });
    // Reached after a failure too, since the catch swallows the error: the saved title shows
    // again, and the failed text waits in unsaved for the next prompt.
    setTyped(undefined);
  };

  return (
    <Press aria-label={title ? `${title}. Change` : QUESTION} onPress={rename} style={styles.title}>
      <T v="h3" numberOfLines={1} accent={!title} style={styles.titleText}>
        {title || `+ ${QUESTION}`}
      </T>
      {title && (
        <T v="h3" accent>
          ✎
        </T>
      )}
    </Press>
  );
}

function Clock() {
  // Null means that the clock runs. A pause of 0 seconds is a pause too, so the value is compared
  // with null and not tested for truth.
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
  const [moving, setMoving] = useState(false);
  const [ending, setEnding] = useState(false);

  const togglePause = async () => {
    setMoving(true);
    haptic.medium();
    // The test uses paused as it was at the press: resuming (true) wants manualLockPausedAt gone,
    // pausing (false) wants it set.
    await changeLockIn(
      paused ? lockApi.resume : lockApi.pause,
      ({ settings }) => Boolean(settings.manualLockPausedAt) !== paused,
    ).catch((error) => explainFailure(failureText(error, paused ? "Couldn't resume." : "Couldn't pause.")));
    setMoving(false);
  };
  const end = async () => {
    setEnding(true);
    // The haptic comes only when the session did end; the button stops loading either way.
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
              loading={moving}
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

/**
 * The title's text can shrink, so a long one is cut within the 300 and the pencil stays in view.
 */
const styles = StyleSheet.create({
  block: { alignItems: 'center' },
  title: {
    flexDirection: 'row',
    gap: 8,
    maxWidth: 300,
    marginBottom: 10,
    paddingHorizontal: 8,
    borderRadius: 8,
  },
  titleText: { flexShrink: 1 },
  still: { opacity: 0.4 },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: 12, marginTop: 6 },
  button: { width: 140 },
});
