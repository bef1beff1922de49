/*
 * Checks the order in which the siren player takes, uses and gives back the speaker, against a
 * fake audio that logs each call. Speaker steps are queued, so the tests await a start or a share
 * before they read the log.
 */
import { expect, test } from 'vitest';

import { createSirenPlayer } from './siren-player';

/** The phone's audio as a list of what happened to it. */
function phone() {
  const log: string[] = [];
  const note = async (text: string) => void log.push(text);
  const player = createSirenPlayer({
    takeSpeaker: () => note('take'),
    shareSpeaker: (release) => note(release ? 'release' : 'share'),
    repeat(sound) {
      log.push(`play ${sound}`);
      return {
        play: () => log.push('on'),
        pause: () => log.push('pause'),
        end: () => log.push('end'),
      };
    },
  });
  return { log, player };
}

test('the next sound keeps the speaker that the last one was about to give back', async () => {
  const { log, player } = phone();
  await player.startSiren('radar');
  // Ends the sound at once but only queues the release. The next start marks the player as playing
  // before that step runs, so no 'release' appears between 'end' and 'take'.
  player.stopSiren();
  await player.startSiren('no such sound');
  expect(log).toEqual(['take', 'play radar', 'end', 'take', 'play siren']);
  player.stopSiren();
  await player.mixWithOthersAudio();
  // Nothing plays any more, so the queued release goes through, followed by the plain share.
  expect(log.slice(5)).toEqual(['end', 'release', 'share']);
});

test('a sound that is stopped before the phone is ready never starts', async () => {
  const { log, player } = phone();
  const starting = player.startSiren();
  // The stop raises the run number, so the pending start finds its own outdated and never calls
  // `repeat`.
  player.stopSiren();
  await starting;
  expect(log).not.toContain('play siren');
});

test('only a sound that plays can be held, and a ringing alarm keeps the speaker', async () => {
  const { log, player } = phone();
  // Without a sound the hold does nothing, and the ringing flag alone is enough to block the
  // share: the log stays empty.
  player.holdSiren(true);
  player.setSirenRinging(true);
  await player.mixWithOthersAudio();
  expect(log).toEqual([]);
  await player.startSiren();
  player.holdSiren(true);
  player.holdSiren(false);
  expect(log.slice(2)).toEqual(['pause', 'on']);
});

test('the end of a preview does not silence an alarm that has begun meanwhile', async () => {
  const { log, player } = phone();
  const endPreview = player.previewSound('radar');
  await player.startSiren();
  // The preview remembers run 1 and the alarm has made it 2, so this call changes nothing.
  endPreview();
  await player.mixWithOthersAudio();
  expect(log.at(-1)).toBe('play siren');
});
