// The alarm sounds. The loud ones are dense and sit where the ear is keen, without the shrill top;
// the calm ones are quieter, with soft beginnings.
import type { SOUND_LABELS } from '../../src/store/alarm-schedule';
import { glide, hold, type Loop, loopOf, master, pitch, play, strike, type Voice } from './synth';

type SoundName = keyof typeof SOUND_LABELS;

/**
 * The overtones are not whole multiples of the note, which makes it clang, and they die away
 * within fractions of a second, so quick blows stay distinct.
 */
const gong: Voice = {
  attack: 0.003,
  partials: [
    [1, 1, 0.16],
    [1.52, 0.55, 0.12],
    [2.13, 0.5, 0.09],
    [2.78, 0.3, 0.06],
    [3.6, 0.18, 0.04],
  ],
};
const ping: Voice = {
  attack: 0.006,
  partials: [
    [1, 1, 0.11],
    [2, 0.45, 0.08],
    [3, 0.22, 0.05],
  ],
};
const tube: Voice = {
  attack: 0.004,
  partials: [
    [0.5, 0.22, 0.9],
    [1, 1, 0.7],
    [1.5, 0.2, 0.4],
    [2, 0.6, 0.45],
    [2.76, 0.3, 0.25],
    [4.1, 0.14, 0.12],
  ],
};
const bar: Voice = {
  attack: 0.004,
  partials: [
    [1, 1, 0.26],
    [3.93, 0.22, 0.07],
    [9.2, 0.05, 0.03],
  ],
};
const bell: Voice = {
  attack: 0.012,
  partials: [
    [0.5, 0.3, 1.5],
    [1, 1, 1.1],
    [1.19, 0.25, 0.8],
    [2, 0.4, 0.6],
    [2.74, 0.12, 0.35],
  ],
};
const tine: Voice = {
  attack: 0.003,
  partials: [
    [1, 1, 0.5],
    [2.01, 0.18, 0.3],
    [5.2, 0.1, 0.07],
  ],
};
const breath: Voice = {
  attack: 0.9,
  partials: [
    [1, 1, 1.6],
    [2, 0.25, 1.2],
    [3, 0.08, 0.8],
  ],
};

function siren(): Loop {
  const loop = loopOf(1.8);
  // Up fast, down slowly.
  const height = (share: number) => {
    // Bends time so that the top comes at 0.35 of the loop, after 0.63 of 1.8 seconds. A share of
    // 0.675 becomes 0.75, halfway down again.
    const bent = share < 0.35 ? share / 0.35 / 2 : 0.5 + (share - 0.35) / 0.65 / 2;
    // Runs from 0 to 1 and back to 0, so the tone climbs one octave, from 620 to 1240 Hz, and ends
    // at the pitch where it began.
    return (1 - Math.cos(2 * Math.PI * bent)) / 2;
  };
  glide(loop, [1, 0.35, 0.18, 0.06], 620, height);
  return master(loop, { peak: 0.6 });
}

/** A clock with two bells and a hammer between them. */
function classic(): Loop {
  const loop = loopOf(1.8);
  const blows = 24;
  // The last blow falls at 23 * 0.056, about 1.29 seconds, which leaves half a second for the
  // ringing before the loop repeats.
  for (let blow = 0; blow < blows; blow++) strike(loop, gong, blow * 0.056, blow % 2 ? 1245 : 1108);
  return master(loop, { press: 1.4, peak: 0.85 });
}

/** Pings that climb, each with its echo. */
function radar(): Loop {
  const loop = loopOf(1.6);
  ['A5', 'D6', 'E6', 'A6'].forEach((note, index) => {
    for (let echo = 0; echo < 4; echo++) {
      // Echoes come 0.32 seconds apart, each half as strong as the last: 1, 0.5, 0.25, 0.125. That
      // is two note steps, so the first echo of A5 sounds together with E6.
      strike(loop, ping, index * 0.16 + echo * 0.32, pitch(note), 0.5 ** echo);
    }
  });
  return master(loop, { press: 1.6 });
}

function chime(): Loop {
  const loop = loopOf(2.4);
  play(loop, tube, 0.2, 'G5 B5 D6 G6 . . D6 G6 . . . .');
  return master(loop, { press: 1.6, peak: 0.9 });
}

function beep(): Loop {
  const loop = loopOf(2);
  for (const at of [0, 0.24]) hold(loop, [1, 0.12, 0.05], at, 0.13, 784, 0.03);
  return master(loop, { peak: 0.5 });
}

function marimba(): Loop {
  const loop = loopOf(3.2);
  // Steps times beat must match the loop: 16 * 0.2 is 3.2 seconds, as is 4 * 0.8 below. Extra
  // steps would wrap onto the start.
  play(loop, bar, 0.2, 'C5 . G5 E5 . A5 G5 . C5 . G5 E5 . D5 E5 .');
  play(loop, bar, 0.8, 'C4 A3 F3 G3', 0.7);
  return master(loop, { peak: 0.7 });
}

function bells(): Loop {
  const loop = loopOf(4.8);
  // The lowest overtone is added for almost 14 seconds, so it wraps around this loop more than
  // once.
  play(loop, bell, 0.6, 'E5 C5 D5 G4 . D5 E5 C5');
  return master(loop, { peak: 0.6 });
}

function musicbox(): Loop {
  const loop = loopOf(4.8);
  play(loop, tine, 0.2, 'E6 . C6 G5 . C6 D6 . B5 G5 . B5 C6 . A5 F5 . A5 B5 . D6 G5 . .');
  play(loop, tine, 1.2, 'C5 G4 F4 G4', 0.6);
  return master(loop, { peak: 0.65 });
}

/** Chords that swell like first light, with a few drops of melody. */
function sunrise(): Loop {
  const loop = loopOf(6.4);
  play(loop, breath, 1.6, 'C4+G4+E5 A3+E4+C5 F3+C4+A4 G3+D4+B4', 0.5);
  play(loop, tine, 0.4, '. . G5 . . C6 . . . A5 . . . . D6 .', 0.35);
  return master(loop, { peak: 0.6 });
}

/**
 * The type demands one entry for each key of SOUND_LABELS. The values are functions, so nothing is
 * computed until a tune is asked for.
 */
export const tunes: Record<SoundName, () => Loop> = {
  siren,
  classic,
  radar,
  chime,
  beep,
  marimba,
  bells,
  musicbox,
  sunrise,
};
