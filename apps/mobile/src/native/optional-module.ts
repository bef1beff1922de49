import { requireOptionalNativeModule } from 'expo';

/** A native module that a phone build may lack. */
export const optionalModule = <T>(name: string): T | undefined =>
  requireOptionalNativeModule<T>(name) ?? undefined;
