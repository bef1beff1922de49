/*
 * Builds the Focus home from the session, the timer of the lock-in and the options of the modes.
 * The shown mode, the end time and the ways out are worked out anew on each render and handed to
 * the parts. Unlocked, it shows today's tile and the mode of the next lock-in; locked, the clock,
 * the end time and what holds the lock. The Block gets lockIn and unlock. lockIn starts the
 * session first and sets the end time after it, as that belongs to a lock that has begun.
 */
import { afterLockIn, clockLabel } from '@brovik/shared';
import { router } from 'expo-router';
import { useCallback } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { LockLoading } from '@/focus/modes/lock-loading';
import { lockingMode } from '@/focus/modes/mode';
import { useModes } from '@/focus/modes/use-mode';
import { blockingLine } from '@/focus/places/place-labels';
import { useBlockingPlaces } from '@/focus/places/use-blocking-places';
import { useLockLength } from '@/focus/session/lock-length';
import { useFocusSession } from '@/focus/session/use-focus-session';
import { useAskWhenTaskLockEnds } from '@/focus/tasks/use-ask-when-task-lock-ends';
import { offerToFilm } from '@/focus/timelapse/offer-to-film';
import { useTimelapseLockEnd } from '@/focus/timelapse/use-timelapse-lock-end';
import { IS_PHONE } from '@/native/this-device';
import { endLockInAfter, ifBegun, useStore } from '@/store';
import { useLockStats, useLockTimer, useModeOptions } from '@/store/lock-hooks';
import { BrovikIcon, haptic, LinkBtn, light, Page, Press, Said, showAlert, T } from '@/ui';

import { ClockBlock } from './clock-block';
import { DurationTag } from './duration-tag';
import { endOfLock, endsAnytime, holdingRoutine, shownMode } from './home-view';
import { ModeButton } from './mode-button';
import { ShownModeCard } from './shown-mode-card';
import { TodayTile } from './today-tile';
import { toolsOf } from './tools';
import { ToolsGrid } from './tools-grid';
import { Verav } from './verav';

/** The Block's own width, and the height of what stands above and below it. */
const BLOCK = 212;
const BESIDE_BLOCK = 606;
/** What the end time of a lock-in takes of it. */
const END_TAG = 38;
/** In a computer's window the Block makes room for the way out of a lock, down to this. */
const SMALLEST = 0.9;

/** The home of the Focus tab: the Block that locks in, and all that goes with it. */
export function LockScreen() {
  const session = useFocusSession();
  const { locked, manualLock, boundTag, startSession, endSession } = session;
  const { stats, failed } = useLockStats('month');
  // setTimer lets lockIn put in the end time as soon as it has the answer.
  const { timer, setTimer } = useLockTimer(manualLock);
  const options = useModeOptions();
  /** A lock-in may have begun on another device: nobody knows. */
  const noAnswer = useStore(({ lockError }) => lockError);
  const { width, height } = useWindowDimensions();
  useAskWhenTaskLockEnds(manualLock, session.lockedSince);
  useTimelapseLockEnd(manualLock, session.lockedSince, !!session.lockState);

  // shownMode gives only the id; the mode itself is looked up in useModes, whose list counts as
  // empty until it is there.
  const mode = lockingMode(useModes() ?? [], shownMode(session)?.id);
  const anytime = endsAnytime(session);
  const endsAt = endOfLock(session, timer);
  const unlockedUntil = session.lockState?.activeUnlockUntil;
  /** Not before the settings are known: the Block would offer to pair for a moment. */
  const unpaired = session.lockSettings !== null && !boundTag && session.nfcReady;
  // Waits for the options, since a strict mode must not show a way out even for a moment. A
  // lock-in that ends at any time has its End button instead.
  const hasWayOut = options.loaded && !options.get(mode?.id).strict && !anytime;
  // A pause, which hides the end time, leaves the Block as it is.
  const beside = BESIDE_BLOCK + (hasWayOut && timer ? END_TAG : 0);
  // On a computer, a height of 800 leaves (800 - 606) / 212, about 0.92; with the end tag it would
  // be 0.74, so 0.9 holds. On a phone Infinity takes the height out of the Block's scale, which is
  // then the smaller of 1.4 and what the width allows: 320 wide gives (320 - 48) / 212, about
  // 1.28.
  const room = IS_PHONE ? Infinity : Math.max(SMALLEST, (height - beside) / BLOCK);

  const lockIn = useCallback(async () => {
    // Read when the Block is held, not on render, so the callback takes the latest length without
    // depending on it.
    const { minutes } = useLockLength.getState();
    const setEnd = async () => {
      if (minutes === null) return;
      try {
        // The lock already runs here, so a failure must not look like a failed lock-in: the alert
        // says that it holds and how to end it.
        setTimer(await endLockInAfter(minutes));
      } catch {
        showAlert(
          'Locked, with no end time',
          boundTag ? 'Tap your Block to end it.' : 'Tap the Block on screen to end it.',
        );
      }
    };
    // When the start isn't confirmed, setEnd is handed to ifBegun and no film is offered.
    if (!(await startSession())) return ifBegun(setEnd);
    // Stands before the wait for the end time, so a slow answer doesn't hold the offer back.
    offerToFilm();
    await setEnd();
  }, [startSession, setTimer, boundTag]);
  const unlock = useCallback(async () => {
    // The haptic marks a lock that did end; an endSession that gives false stays silent.
    if (await endSession()) haptic.rigid();
  }, [endSession]);

  // While locked, the heading takes the name of the routine, then that of the mode, then "Focus";
  // the name is trimmed and joined with ||, so a blank one falls through. The caption goes by
  // order too: what afterLockIn tells, else the iPhone line if there is a timer and the session is
  // supported, else nothing for a manual lock and the routine line for the rest. The status that
  // is announced stays empty until the lock state is known.
  return (
    <Page title="Focus" headerShown={false} insetAdjustment="never" gap={0} contentStyle={styles.page}>
      <Said text={session.lockState && (!locked ? 'Unlocked' : session.paused ? 'Paused' : 'Locked in')} />
      {session.needsScreenTime && <ScreenTimeOff onFix={session.grant} />}
      <View style={styles.top}>
        {locked ? (
          <ClockBlock session={session} ends={anytime} />
        ) : (
          <TodayTile stats={stats} failed={failed} />
        )}
      </View>
      <Verav
        locked={locked}
        hasBlock={boundTag !== undefined}
        onLock={lockIn}
        onTap={unlock}
        onPair={unpaired ? pairBlock : undefined}
        scale={Math.min(1.4, (width - 48) / BLOCK, room)}
      />
      {locked && endsAt !== undefined && <DurationTag endsAt={endsAt} />}
      <View style={styles.mode}>
        {locked ? (
          <>
            <T v="h2" center>
              {holdingRoutine(session)?.name?.trim() || mode?.name || 'Focus'}
            </T>
            <Caption>
              {afterLockIn(session.lockSettings, endsAt) ??
                (timer && session.supported
                  ? 'Open Brovik after the end time to unlock your iPhone'
                  : manualLock
                    ? null
                    : 'From your routine')}
            </Caption>
          </>
        ) : (
          <>
            {!session.nfcReady && <Caption>{noAnswer ? "Brovik doesn't answer" : 'Hold to lock in'}</Caption>}
            {mode ? <ModeButton name={mode.name} /> : <LockLoading width={120} height={28} />}
            {unlockedUntil && <Caption>{`Locks again at ${clockLabel(unlockedUntil)}`}</Caption>}
            <PlacesLine />
          </>
        )}
      </View>
      <View style={styles.cards}>
        <ToolsGrid tools={toolsOf(session)} />
        {mode && <ShownModeCard mode={mode} locked={locked} mayBlock={!session.needsScreenTime} />}
        {locked && hasWayOut && (
          <LinkBtn
            label={boundTag ? "Can't reach your Block?" : 'Emergency unlock'}
            onPress={() => router.push('/lock/emergency')}
          />
        )}
      </View>
    </Page>
  );
}

/**
 * Stands outside the component, so the Block gets the same function on each render.
 */
const pairBlock = () => router.push('/lock/pair');

/**
 * A null child draws nothing, which lets the chain of captions above end in null.
 */
const Caption = ({ children }: { children: string | null }) =>
  children && (
    <T v="cap" muted center>
      {children}
    </T>
  );

/** The places whose apps are blocked for as long as the phone is there. */
function PlacesLine() {
  // Without a line the dot goes as well, so it never stands alone.
  const line = blockingLine(useBlockingPlaces());
  if (!line) return null;
  return (
    <View style={styles.places}>
      <View style={styles.dot} />
      <T v="cap" muted center>
        {line}
      </T>
    </View>
  );
}

/**
 * The whole strip is the button, not just the word Fix. The strong text is nested in the other, so
 * both wrap as one paragraph.
 */
const ScreenTimeOff = ({ onFix }: { onFix: () => void }) => (
  <Press onPress={onFix} style={styles.warning} pressedStyle={styles.pressed}>
    <BrovikIcon name="warn" size={20} color={light.warnInk} />
    <T v="sub" style={styles.warningText}>
      <T v="sub" style={styles.strong}>
        Screen Time access is off.
      </T>
      {" Locks won't hold until it's on."}
    </T>
    <T v="sub" style={styles.strong}>
      Fix
    </T>
  </Press>
);

/**
 * The page centres its children, so the parts that need the full width stretch themselves. The top
 * keeps at least 96 in height, whether it holds the tile or the clock.
 */
const styles = StyleSheet.create({
  page: { alignItems: 'center' },
  top: { minHeight: 96, justifyContent: 'center', marginTop: 16, marginBottom: 12 },
  mode: { alignSelf: 'stretch', alignItems: 'center', gap: 4, marginTop: 16, marginBottom: 20 },
  places: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: light.live },
  cards: { alignSelf: 'stretch', gap: 14 },
  warning: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 12,
    borderRadius: 14,
    backgroundColor: light.warnBg,
  },
  pressed: { opacity: 0.7 },
  warningText: { flex: 1, color: light.warnInk },
  strong: { fontWeight: '700', color: light.warnInk },
});
