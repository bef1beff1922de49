import { optionalModule } from './optional-module';

type LiveCardsModule = { end(kind: string): Promise<void> };

const native = optionalModule<LiveCardsModule>('LiveCards');

/** Takes a live card off the phone's lock screen. */
export const endCard = async (kind: string) => native?.end(kind);
