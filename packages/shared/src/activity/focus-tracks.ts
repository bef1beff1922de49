/** The dashboard makes each track's sound from its id; `hz` is 0 for noise and music. */
export const FOCUS_MUSIC_TRACKS = [
  { id: 'deep-focus', name: 'Deep Focus', hz: 40 },
  { id: 'alpha-flow', name: 'Alpha Flow', hz: 10 },
  { id: 'rain', name: 'Rain', hz: 0 },
  { id: 'brown-noise', name: 'Brown Noise', hz: 0 },
  { id: 'lofi', name: 'Lo-Fi Beats', hz: 0 },
] as const;

export type FocusTrack = (typeof FOCUS_MUSIC_TRACKS)[number];
