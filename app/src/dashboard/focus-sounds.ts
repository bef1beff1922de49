const NOISE_SECONDS = 2;
/** Too short to be heard as a fade; without it a sound starts and stops with a click. */
const EDGE_SECONDS = 0.015;
/** After this long a stopped sound has surely faded out. */
const SILENT_MS = 150;

/** What was connected for a sound. */
interface Track {
  sources: AudioScheduledSourceNode[];
  nodes: AudioNode[];
}

type BuildTrack = (context: BaseAudioContext, out: AudioNode) => Track;

function loop(context: BaseAudioContext, samples: Float32Array<ArrayBuffer>): AudioBufferSourceNode {
  const buffer = context.createBuffer(1, samples.length, context.sampleRate);
  buffer.copyToChannel(samples, 0);
  return new AudioBufferSourceNode(context, { buffer, loop: true });
}

function whiteNoise({ sampleRate }: BaseAudioContext) {
  return Float32Array.from({ length: NOISE_SECONDS * sampleRate }, () => Math.random() * 2 - 1);
}

/** White noise, summed up. The sum first runs once through, so that the loop's end leads into its start. */
function brownNoise(context: BaseAudioContext) {
  const white = whiteNoise(context);
  let sum = 0;
  const step = (sample: number) => {
    sum = (sum + 0.02 * sample) / 1.02;
    return 3.5 * sum;
  };
  white.forEach(step);
  return white.map(step);
}

const sine = (context: BaseAudioContext, frequency: number) => new OscillatorNode(context, { frequency });

/** A tone for each ear; between them the ears hear a beat. */
const binaural =
  (left: number, right: number): BuildTrack =>
  (context, out) => {
    const sources = [sine(context, left), sine(context, right)];
    const stereo = new ChannelMergerNode(context, { numberOfInputs: 2 });
    sources.forEach((source, ear) => {
      source.connect(stereo, 0, ear);
    });
    stereo.connect(out);
    return { sources, nodes: [stereo] };
  };

/** Each sound with the level at which all are about as loud. */
const TRACKS: Record<string, { level: number; build: BuildTrack }> = {
  rain: {
    level: 0.35,
    build(context, out) {
      const noise = loop(context, whiteNoise(context));
      const filter = new BiquadFilterNode(context, { type: 'bandpass', frequency: 1400, Q: 0.5 });
      noise.connect(filter).connect(out);
      return { sources: [noise], nodes: [filter] };
    },
  },
  'brown-noise': {
    level: 0.7,
    build(context, out) {
      const noise = loop(context, brownNoise(context));
      noise.connect(out);
      return { sources: [noise], nodes: [] };
    },
  },
  'deep-focus': { level: 0.32, build: binaural(140, 148) },
  'alpha-flow': { level: 0.34, build: binaural(110, 120) },
  lofi: {
    level: 1,
    build(context, out) {
      const chord = [220, 277.18, 329.63].map((hz) => ({ source: sine(context, hz), gain: 0.12 }));
      const parts = [...chord, { source: loop(context, brownNoise(context)), gain: 0.14 }];
      const nodes = parts.map(({ source, gain }) => {
        const node = new GainNode(context, { gain });
        source.connect(node).connect(out);
        return node;
      });
      return { sources: parts.map(({ source }) => source), nodes };
    },
  },
};

/** Starts a sound and gives the way to stop it; an unknown one stays silent. */
export function startTrack(context: BaseAudioContext, id: string, out: AudioNode): (() => void) | null {
  const track = Object.hasOwn(TRACKS, id) && TRACKS[id];
  if (!track) return null;
  const level = new GainNode(context, { gain: 0 });
  const { sources, nodes } = track.build(context, level);
  level.connect(out);
  level.gain.linearRampToValueAtTime(track.level, context.currentTime + EDGE_SECONDS);
  for (const source of sources) source.start();

  return () => {
    const end = context.currentTime + EDGE_SECONDS;
    level.gain.setValueAtTime(track.level, context.currentTime);
    level.gain.linearRampToValueAtTime(0, end);
    for (const source of sources) source.stop(end);
    sources[0]?.addEventListener('ended', () => {
      for (const node of [...sources, ...nodes, level]) node.disconnect();
    });
  };
}

let output: { context: AudioContext; master: GainNode } | undefined;
let stopTrack: (() => void) | null = null;

function openOutput(volume: number) {
  const context = new AudioContext({ latencyHint: 'playback' });
  const master = new GainNode(context, { gain: volume });
  master.connect(context.destination);
  return { context, master };
}

/** Plays one focus sound at a time. */
export const Sound = {
  play(id: string, volume = 0.5) {
    output ??= openOutput(volume);
    void output.context.resume();
    this.stop();
    this.setVol(volume);
    stopTrack = startTrack(output.context, id, output.master);
  },
  stop() {
    stopTrack?.();
    stopTrack = null;
    // An output that runs on in silence costs power.
    setTimeout(() => stopTrack || output?.context.suspend(), SILENT_MS);
  },
  setVol(volume: number) {
    output?.master.gain.setTargetAtTime(volume, output.context.currentTime, EDGE_SECONDS / 3);
  },
};
