import type { AppleSignInRequest } from '@brovik/shared';
import type { ComponentType } from 'react';

/** Sign in with Apple, where the device offers it. */
export interface AppleSignIn {
  isOffered: () => Promise<boolean>;
  /** Answers nothing when the user closes Apple's sheet. */
  ask: () => Promise<AppleSignInRequest | null>;
  Button: ComponentType<{ onPress: () => void }>;
}
