/**
 * In a wide window the app stays a column that the eye can take in. What lies over the whole window keeps to it too.
 */
export const appColumn = { width: '100%', maxWidth: 640, alignSelf: 'center' } as const;
