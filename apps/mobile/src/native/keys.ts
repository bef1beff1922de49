/** Runs what a pressed key stands for, by the key's name; a phone has no keys. */
export const useKeys = (_runs: Readonly<Record<string, () => void>>) => {};
