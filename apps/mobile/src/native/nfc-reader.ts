import { optionalModule } from './optional-module';

/** The phone's tag reader. A tag gives the same token at every read. */
type NfcModule = {
  isAvailable(): Promise<boolean>;
  readToken(prompt: string): Promise<string | null>;
};

const native = optionalModule<NfcModule>('NfcReader');

/** Whether this phone can read a tag now. */
export const isNfcAvailable = async () => (await native?.isAvailable().catch(() => false)) ?? false;

/** Reads one tag; null when the user gave up or nothing was read. */
export const scanTokenOnce = async (prompt: string) =>
  (await native?.readToken(prompt).catch(() => null)) || null;
