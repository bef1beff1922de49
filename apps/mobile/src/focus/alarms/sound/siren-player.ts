import { makeQueue } from '@/api/queue';
import { SOUND_LABELS } from '@/store';

export type SoundName = keyof typeof SOUND_LABELS;

/** What the alarm needs of the phone's audio. */
export interface AlarmAudio {
  /** Takes the speaker from other apps, and past the mute switch. */
  takeSpeaker(): Promise<void>;
  /** Lets this app sound along with others; with `release` the speaker is theirs again. */
  shareSpeaker(release: boolean): Promise<void>;
  /** Starts a sound that repeats until it is ended. */
  repeat(sound: SoundName): { play(): void; pause(): void; end(): void };
}

const isSound = (name: string): name is SoundName => Object.hasOwn(SOUND_LABELS, name);

/** Plays the alarm's sound until it is stopped. There is one for the whole app. */
export function createSirenPlayer(audio: AlarmAudio) {
  /** The speaker changes hands step by step, so that a late release never mutes the next sound. */
  const inTurn = makeQueue();
  let run = 0;
  let playing = false;
  let serviceRings = false;
  let sound: ReturnType<AlarmAudio['repeat']> | undefined;

  const quietly = (act: () => void) => {
    try {
      act();
    } catch {
      // A player that the phone has already taken away.
    }
  };

  /** Lets the app's sounds mix with other apps' audio, unless an alarm has the speaker. */
  const mixWithOthersAudio = ({ releaseSession = false } = {}) =>
    inTurn(async () => {
      if (!playing && !serviceRings) await audio.shareSpeaker(releaseSession);
    }).catch((error) => console.warn('[alarm] sharing the speaker failed:', error));

  const setSirenRinging = (on: boolean) => {
    serviceRings = on;
  };

  /** A sound that this build doesn't know rings as the siren. */
  const startSiren = (name: string = 'siren') => {
    run += 1;
    playing = true;
    const mine = run;
    return inTurn(async () => {
      if (mine !== run) return;
      await audio.takeSpeaker().catch((error) => console.warn('[alarm] taking the speaker failed:', error));
      if (mine === run) sound = audio.repeat(isSound(name) ? name : 'siren');
    }).catch((error) => console.warn('[alarm] the sound failed:', error));
  };

  const endSound = () => {
    run += 1;
    playing = false;
    const last = sound;
    sound = undefined;
    quietly(() => last?.end());
    void mixWithOthersAudio({ releaseSession: true });
  };

  return {
    calmSoundsInBuild: async () => true,
    mixWithOthersAudio,
    /** Notes that the phone's alarm service sounds the alarm itself. */
    setSirenRinging,
    startSiren,
    stopSiren() {
      setSirenRinging(false);
      endSound();
    },
    /** Plays a sound to choose from. The answer ends it, but no alarm that has begun to ring since. */
    previewSound(name: string) {
      void startSiren(name);
      const mine = run;
      return () => {
        if (mine === run) endSound();
      };
    },
    holdSiren(paused: boolean) {
      if (playing) quietly(() => (paused ? sound?.pause() : sound?.play()));
    },
  };
}
