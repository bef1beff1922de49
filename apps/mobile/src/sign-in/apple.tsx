/*
 * Gives Sign in with Apple on iOS and null on other systems, so callers have to check before they
 * use it. `ask` opens Apple's sheet and turns the credential into the shared request, with
 * undefined for whatever Apple left out.
 */
import * as Apple from 'expo-apple-authentication';
import { Platform } from 'react-native';

import type { AppleSignIn } from './apple-sign-in';

const isCancelled = (error: unknown) =>
  error instanceof Error && 'code' in error && error.code === 'ERR_REQUEST_CANCELED';

export const appleSignIn: AppleSignIn | null =
  Platform.OS !== 'ios'
    ? null
    : {
        isOffered: Apple.isAvailableAsync,
        ask: async () => {
          try {
            const { user, email, fullName, identityToken } = await Apple.signInAsync({
              requestedScopes: [
                Apple.AppleAuthenticationScope.FULL_NAME,
                Apple.AppleAuthenticationScope.EMAIL,
              ],
            });
            // Apple gives name and email only at the first authorization. Later both parts are
            // null, the joined text is empty, and `||` turns it into undefined.
            const name = [fullName?.givenName, fullName?.familyName].filter(Boolean).join(' ');
            return {
              user,
              email: email ?? undefined,
              fullName: name || undefined,
              identityToken: identityToken ?? undefined,
            };
          } catch (error) {
            // Closing the sheet is a choice and no failure; other errors go on to the caller.
            if (isCancelled(error)) return null;
            throw error;
          }
        },
        Button: ({ onPress }) => (
          <Apple.AppleAuthenticationButton
            buttonType={Apple.AppleAuthenticationButtonType.CONTINUE}
            buttonStyle={Apple.AppleAuthenticationButtonStyle.BLACK}
            cornerRadius={14}
            style={{ height: 54 }}
            onPress={onPress}
          />
        ),
      };
