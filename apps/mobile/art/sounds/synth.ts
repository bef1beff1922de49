// Notes on a loop: what still rings at the end of the loop goes on at its start, so that no seam can be heard.

export const RATE = 22_050;

export type Loop = Float64Array;

export const loopOf = (seconds: number): Loop => new Float64Array(Math.round(seconds * RATE));

/** One overtone: its ratio to the note's frequency, its strength, and how long it rings (to a third) in seconds. */
export type Partial = readonly [ratio: number, strength: number, ring: number];

export type Voice = {
  partials: readonly Partial[];
  /** Seconds until the note is at its loudest. */
  attack: number;
};

const SILENT = 1e-4;
/** Overtones near the highest frequency that the file can hold would fold back as other tones. */
const HIGHEST = RATE * 0.42;

const rise = (share: number) => (share >= 1 ? 1 : 0.5 - 0.5 * Math.cos(Math.PI * share));

function add(loop: Loop, at: number, value: number) {
  const index = at % loop.length;
  loop[index] = (loop[index] ?? 0) + value;
}

/** Adds a struck note at a time in seconds. */
export function strike(loop: Loop, { partials, attack }: Voice, at: number, frequency: number, strength = 1) {
  const start = Math.round(at * RATE);
  for (const [ratio, gain, ring] of partials) {
    const turn = (2 * Math.PI * frequency * ratio) / RATE;
    if (frequency * ratio > HIGHEST) continue;
    const length = Math.ceil((attack + ring * Math.log(1 / SILENT)) * RATE);
    for (let n = 0; n < length; n++) {
      const time = n / RATE;
      const level = rise(time / attack) * Math.exp(-time / ring) * gain * strength;
      add(loop, start + n, level * Math.sin(turn * n));
    }
  }
}

/** Adds a tone that sounds for a given time, with soft edges. */
export function hold(
  loop: Loop,
  overtones: readonly number[],
  at: number,
  length: number,
  frequency: number,
  edge = 0.012,
) {
  const start = Math.round(at * RATE);
  const count = Math.round(length * RATE);
  for (let n = 0; n < count; n++) {
    const time = n / RATE;
    const level = rise(time / edge) * rise((length - time) / edge);
    add(loop, start + n, level * chord(overtones, (2 * Math.PI * frequency * n) / RATE));
  }
}

const chord = (overtones: readonly number[], phase: number) =>
  overtones.reduce((sum, strength, index) => sum + strength * Math.sin(phase * (index + 1)), 0);

/**
 * Fills the loop with one tone that glides: `height` gives its octaves above `lowest` at each share of the loop.
 * The pitch is corrected by a hair so that the wave ends where it began.
 */
export function glide(
  loop: Loop,
  overtones: readonly number[],
  lowest: number,
  height: (share: number) => number,
) {
  const steps = Array.from(loop, (_, n) => (lowest * 2 ** height(n / loop.length)) / RATE);
  const turns = steps.reduce((sum, step) => sum + step, 0);
  const whole = Math.round(turns) / turns;
  let phase = 0;
  steps.forEach((step, n) => {
    add(loop, n, chord(overtones, 2 * Math.PI * phase));
    phase += step * whole;
  });
}

const SEMITONES: Record<string, number> = { C: -9, D: -7, E: -5, F: -4, G: -2, A: 0, B: 2 };

/** The frequency of a note such as "A4" or "F#5". */
export function pitch(note: string): number {
  const octave = Number(note.at(-1)) - 4;
  const semitone = (SEMITONES[note[0] ?? ''] ?? 0) + (note.includes('#') ? 1 : 0);
  return 440 * 2 ** (octave + semitone / 12);
}

/** Plays a line of notes, one each `beat` seconds; "." is a rest, "C4+E4" two notes at once. */
export function play(loop: Loop, voice: Voice, beat: number, line: string, strength = 1) {
  line.split(' ').forEach((step, index) => {
    if (step === '.') return;
    for (const note of step.split('+')) strike(loop, voice, index * beat, pitch(note), strength);
  });
}

const PEAK = 10 ** (-1.5 / 20);

/** The loop at its final level. With `press` above 0, its quieter parts are brought closer to its peaks. */
export function master(loop: Loop, { press = 0, peak = 1 } = {}): Loop {
  const mean = loop.reduce((sum, value) => sum + value, 0) / loop.length;
  const top = loop.reduce((most, value) => Math.max(most, Math.abs(value - mean)), 0);
  const pressed = (value: number) => (press ? Math.tanh(value * press) / Math.tanh(press) : value);
  return loop.map((value) => pressed((value - mean) / top) * PEAK * peak);
}
