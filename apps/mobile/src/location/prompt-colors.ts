/** The system's own colours, which the mock of its question follows. */
export const promptColors = {
  light: {
    card: 'rgba(250,250,252,0.98)',
    title: '#000000',
    message: 'rgba(60,60,67,0.72)',
    button: 'rgba(120,120,128,0.16)',
    label: '#000000',
    blue: '#007AFF',
    land: '#EDEAE2',
    road: '#FFFFFF',
    majorRoad: '#FFD98A',
    park: '#CDE7C3',
    badge: 'rgba(255,255,255,0.92)',
  },
  dark: {
    card: 'rgba(58,58,60,0.98)',
    title: '#FFFFFF',
    message: 'rgba(235,235,245,0.72)',
    button: 'rgba(120,120,128,0.36)',
    label: '#FFFFFF',
    blue: '#3D9BFA',
    land: '#2C2C2E',
    road: '#48484A',
    majorRoad: '#8A6D2F',
    park: '#2F4A2B',
    badge: 'rgba(44,44,46,0.92)',
  },
};

/**
 * Taken from the light palette. Without `as const` its fields are plain strings, so the dark
 * palette fits the type too, as long as both keep the same keys: one missing from dark would stop
 * it fitting.
 */
export type PromptColors = (typeof promptColors)['light'];
