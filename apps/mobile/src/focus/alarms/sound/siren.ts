/*
 * Joins the siren player to expo-audio and creates the single instance whose methods are exported,
 * so that callers share one queue and one playing state. The player decides when the speaker
 * changes hands; the functions given to it here only carry that out.
 */
import { createAudioPlayer, setAudioModeAsync, setIsAudioActiveAsync } from 'expo-audio';

import beep from '../../../../assets/sounds/beep.wav';
import bells from '../../../../assets/sounds/bells.wav';
import chime from '../../../../assets/sounds/chime.wav';
import classic from '../../../../assets/sounds/classic.wav';
import marimba from '../../../../assets/sounds/marimba.wav';
import musicbox from '../../../../assets/sounds/musicbox.wav';
import radar from '../../../../assets/sounds/radar.wav';
import siren from '../../../../assets/sounds/siren.wav';
import sunrise from '../../../../assets/sounds/sunrise.wav';
import { createSirenPlayer } from './siren-player';

/**
 * Needs an entry for each name in `SoundName`, because `repeat` looks a sound up without a
 * fallback; unknown names have become 'siren' before that.
 */
const files = { siren, classic, radar, chime, beep, marimba, bells, musicbox, sunrise };

export const {
  startSiren,
  stopSiren,
  previewSound,
  holdSiren,
  setSirenRinging,
  mixWithOthersAudio,
  calmSoundsInBuild,
} = createSirenPlayer({
  async takeSpeaker() {
    await setAudioModeAsync({
      playsInSilentMode: true,
      shouldPlayInBackground: true,
      interruptionMode: 'doNotMix',
    });
    // Comes after the mode, so that the session is activated with the exclusive settings already
    // in place.
    await setIsAudioActiveAsync(true);
  },
  async shareSpeaker(release) {
    await setAudioModeAsync({
      playsInSilentMode: true,
      shouldPlayInBackground: false,
      interruptionMode: 'mixWithOthers',
    });
    if (release) await setIsAudioActiveAsync(false);
  },
  repeat(sound) {
    const player = createAudioPlayer(files[sound]);
    player.loop = true;
    player.play();
    return {
      play: () => player.play(),
      pause: () => player.pause(),
      end() {
        player.pause();
        // Players from `createAudioPlayer` are not freed on their own; without this each alarm or
        // preview would leave one behind.
        player.remove();
      },
    };
  },
});
