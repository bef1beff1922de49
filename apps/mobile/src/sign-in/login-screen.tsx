/*
 * Offers Apple, Google and phone as ways to sign in or to switch account. The two provider buttons
 * pass their work to one shared runner, which records who is running, finishes a successful
 * sign-in and turns a thrown error into an alert. The phone button just opens its own route. While
 * a user is signed in, the page also names that account and warns what switching costs.
 */
import { router } from 'expo-router';
import { lazy, Suspense, useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { isOfComputer } from '@/native/desktop-window';
import { losesPhotos } from '@/profile/home/leave-account';
import { markSignedInWithApple } from '@/profile/home/name-due';
import { isAccountSaved, useStore } from '@/store';
import { Btn, Card, Page, showAlert, T, Title, useCloseTo } from '@/ui';

import { appleSignIn } from './apple';
import { finishSignIn } from './finish-sign-in';
import { GOOGLE_CLIENT } from './google-client';
import { StillBlocked } from './still-blocked';

/**
 * `lazy` needs a module with a default export, so the named one is wrapped. The import starts when
 * the button is first rendered, which takes a webClientId.
 */
const GoogleButton = lazy(async () => ({ default: (await import('./google-button')).GoogleButton }));

const NOT_SAVED = 'It has no phone number yet: to get back into it, sign out on this device and tap “Start”.';
const PHOTOS_GO = "When you switch, this account's check-in and workout photos on this device are deleted.";

type Provider = 'apple' | 'google';

const failure = {
  apple: "Apple sign-in didn't work",
  google: "Google sign-in didn't work",
} satisfies Record<Provider, string>;

/** Runs one provider's sign-in at a time and says when it fails. */
function useProviderSignIn() {
  // Null while nothing runs; otherwise it tells which button shows its spinner.
  const [running, setRunning] = useState<Provider | null>(null);
  const run = async (provider: Provider, signIn: () => Promise<boolean>) => {
    setRunning(provider);
    try {
      // False means that the attempt ended without a sign-in, as when Apple gives no answer: the
      // page stays open and no alert appears. Only a thrown error reaches the alert.
      if (await signIn()) finishSignIn();
    } catch {
      showAlert(failure[provider], 'Try again, or use your phone number.');
    } finally {
      setRunning(null);
    }
  };
  return { running, run };
}

async function signInWithApple() {
  const answer = await appleSignIn?.ask();
  if (!answer) return false;
  await useStore.getState().signInWithApple(answer);
  // Read after the wait, because the sign-in may have changed the user in the store.
  const { userId } = useStore.getState();
  if (userId) markSignedInWithApple(userId);
  return true;
}

async function signInWithGoogle(idToken: string) {
  await useStore.getState().signInWithGoogle(idToken);
  return true;
}

export function LoginScreen() {
  const userId = useStore((state) => state.userId);
  const name = useStore((state) => state.profile?.name?.trim());
  // An expired session counts only while nobody is signed in. It changes the title and takes the
  // Cancel button away.
  const expired = useStore((state) => state.sessionExpired) && !userId;
  const appleOffered = useAppleOffered();
  const { running, run } = useProviderSignIn();
  const close = useCloseTo('/');

  const title = userId ? 'Switch account' : expired ? 'Sign in again' : 'Sign in';
  return (
    <Page
      right={expired ? undefined : { label: 'Cancel', onPress: close }}
      footer={
        <>
          <StillBlocked />
          {appleSignIn && appleOffered && (
            <View style={running === 'apple' && styles.waiting}>
              <appleSignIn.Button onPress={() => void run('apple', signInWithApple)} />
              {running === 'apple' && <ActivityIndicator color="#FFFFFF" style={styles.spinner} />}
            </View>
          )}
          {GOOGLE_CLIENT.webClientId && (
            <Suspense>
              <GoogleButton
                disabled={running !== null}
                loading={running === 'google'}
                onToken={(idToken) => void run('google', () => signInWithGoogle(idToken))}
              />
            </Suspense>
          )}
          <Btn
            kind={appleOffered ? 'secondary' : 'primary'}
            icon="phone"
            label="Continue with phone"
            disabled={running === 'apple'}
            onPress={() => router.push('/phone')}
          />
        </>
      }
    >
      <Title>{title}</Title>
      <T muted>
        {expired && 'Your sign-in expired. '}
        Use the same {appleOffered && 'Apple ID or '}phone number you signed up with, and your workouts, meals
        and locks come back.
      </T>
      {userId && (
        <Card>
          <T v="cap" muted>
            Signed in now as
          </T>
          <T v="h3">{name || `account ${userId.slice(0, 8)}`}</T>
          <WhatSwitchingTakes />
        </Card>
      )}
    </Page>
  );
}

/** What the account that is left behind loses, and who can get back into it. */
function WhatSwitchingTakes() {
  const [texts, setTexts] = useState<string[]>([]);
  useEffect(() => {
    // Both checks are awaited together, so the warnings appear in one go. An unsaved account with
    // photos at stake gives two texts on a phone; on a computer, where isOfComputer() is true,
    // only the one about photos remains.
    void Promise.all([isAccountSaved(), losesPhotos()]).then(([isSaved, photosGo]) =>
      setTexts([...(isSaved || isOfComputer() ? [] : [NOT_SAVED]), ...(photosGo ? [PHOTOS_GO] : [])]),
    );
  }, []);
  return texts.map((text) => (
    <T key={text} v="sub" style={styles.warning}>
      {text}
    </T>
  ));
}

function useAppleOffered() {
  const [offered, setOffered] = useState(false);
  useEffect(() => {
    // Where appleSignIn is missing or the check fails, `offered` stays false: the Apple button is
    // left out and the phone button becomes the primary one.
    appleSignIn?.isOffered().then(setOffered, () => {});
  }, []);
  return offered;
}

const styles = StyleSheet.create({
  warning: { marginTop: 8 },
  waiting: { pointerEvents: 'none' },
  spinner: { position: 'absolute', right: 16, top: 0, bottom: 0 },
});
