import { optionalModule } from './optional-module';

/** The phone's tag reader. A tag gives the same token at every read. */
export type NfcModule = {
  isAvailable(): Promise<boolean>;
  readToken(prompt: string): Promise<string | null>;
};

export function createNfcReader(native: NfcModule | undefined) {
  return {
    /** Whether this phone can read a tag now. */
    isNfcAvailable: async () => (await native?.isAvailable().catch(() => false)) ?? false,
    /** Reads one tag; null when the user gave up or nothing was read. */
    scanTokenOnce: async (prompt: string) => (await native?.readToken(prompt).catch(() => null)) || null,
  };
}

export const { isNfcAvailable, scanTokenOnce } = createNfcReader(optionalModule<NfcModule>('NfcReader'));
