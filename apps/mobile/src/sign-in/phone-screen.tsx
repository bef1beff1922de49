/*
 * Runs a form of two steps, the number and then the code sent to it, both for signing in and for
 * saving the account in use. One hook holds the digits, the step, the busy flag and the error for
 * both steps, and the screen hands it the action that a complete code sets off. Sending and
 * confirming go through the same attempt function, which ignores calls while busy and turns a
 * failure into the text under the field. The code step appears only after a send has succeeded.
 */
import { useLocalSearchParams } from 'expo-router';
import { type RefObject, useEffect, useRef, useState } from 'react';
import type { TextInput } from 'react-native';

import { api } from '@/api/account';
import { apiErrorMessage, failureText, isRefusal } from '@/api/req';
import { hasGuestLeft, markAccountSaved, useStore } from '@/store';
import { Btn, Field, FieldError, LinkBtn, Page, showAlert, showToast, T, Title, useCloseTo } from '@/ui';

import { keepDigitCaret } from './digit-caret';
import { finishSignIn } from './finish-sign-in';
import { codeDigits, formatPhone, phoneDigits } from './phone-number';

const NOT_SENT = "Couldn't send a code. Check the number and try again.";
const NOT_MATCHED = "That code didn't match. Try again.";
const TAKEN = 'That number already has a Brovik account. Use Switch account to sign in with it.';

/**
 * A number whose profile has finished onboarding needs nothing more. Otherwise the person is
 * offered the guest account left on this device or, without one, told how to set up an account. An
 * error from phoneVerify skips all of this and is explained by the form.
 */
async function signIn(phone: string, code: string) {
  await useStore.getState().phoneVerify(phone, code);
  finishSignIn();
  if (useStore.getState().profile?.onboardingComplete) return;
  if (await hasGuestLeft()) offerGuest();
  else showToast({ text: 'No account is set up for this number yet. “Start” sets one up.' });
}

/** Who never saved their account to a number looks for it with one all the same. */
const offerGuest = () =>
  showAlert(
    'No account is set up for this number yet',
    'The account that you used on this device is still here. Go back to it, and you can save it to your number.',
    [
      { text: 'Set up a new one', style: 'cancel' },
      {
        text: 'Go back to it',
        // The order matters: the number's new session is signed out before ensureAccount runs, and
        // the sign-in is finished only after both.
        onPress: async () => {
          const { signOut, ensureAccount } = useStore.getState();
          await signOut();
          await ensureAccount();
          finishSignIn();
        },
      },
    ],
  );

/** Ties the number to the account that is signed in now. */
async function saveAccount(phone: string, code: string) {
  // If the check of the code throws, the account is not marked as saved and the form shows the
  // reason. The channel refresh at the end is not awaited, so it doesn't hold up the closing of
  // the page.
  await api.verifyChannelPhone(phone, code);
  await markAccountSaved();
  void useStore.getState().refreshChannel();
}

/**
 * Keeps bare digits in its state; the brackets and the dash are added only for display. `confirm`
 * gets the ten-digit number and the six-digit code.
 */
function usePhoneCode(confirm: typeof signIn) {
  const [step, setStep] = useState<'phone' | 'code'>('phone');
  const [phone, setPhone] = useState('');
  const [code, setCode] = useState('');
  const [busy, setBusy] = useState(false);
  const [error, setError] = useState<string>();

  const attempt = async (action: () => Promise<void>, explain: (failure: unknown) => string) => {
    // The keyboard's return key calls send and submit directly, so the loading state of the button
    // alone would not stop a second request.
    if (busy) return;
    setBusy(true);
    setError(undefined);
    try {
      await action();
    } catch (failure) {
      setError(explain(failure));
    } finally {
      // Going back to idle also makes the current step focus its field again.
      setBusy(false);
    }
  };

  return {
    step,
    phone,
    code,
    busy,
    error,
    // The field hands back its formatted text, so the digits are taken out on each change: "(555)
    // 1234" is stored as 5551234 and shown as "(555) 123-4".
    typePhone: (typed: string) => setPhone(phoneDigits(typed)),
    typeCode: (typed: string) => setCode(codeDigits(typed)),
    changePhone: () => {
      // Both steps share one error, so a message about the code would otherwise appear under the
      // number.
      setError(undefined);
      setStep('phone');
    },
    send: () => {
      // The return key gets here with an unfinished number too, where the button would be
      // disabled.
      if (phone.length < 10) return;
      void attempt(
        async () => {
          await useStore.getState().phoneStart(phone);
          // `step` is the one that was on screen at the press: "code" means that this was a
          // repeat, while a first send shows its success by moving on.
          if (step === 'code') showToast({ text: 'New code sent' });
          setStep('code');
        },
        (failure) => (isRefusal(failure) ? NOT_SENT : failureText(failure, "Couldn't send a code.")),
      );
    },
    submit: () => {
      if (code.length < 6) return;
      void attempt(
        () => confirm(phone, code),
        (failure) => {
          if (!isRefusal(failure)) return failureText(failure, "Couldn't check the code.");
          // A 409 gets the text about a taken number. Other refusals show the server's message,
          // with NOT_MATCHED to fall back on: a 410 saying "That code no longer works." appears as
          // it is.
          return failure.status === 409 ? TAKEN : apiErrorMessage(failure, NOT_MATCHED);
        },
      );
    },
  };
}

/** Signs in by a code sent to a phone number or, with `mode` "link", saves the account to the number. */
export function PhoneScreen() {
  const linking = useLocalSearchParams<{ mode?: string }>().mode === 'link';
  const close = useCloseTo('/');
  // Signing in leaves the page through finishSignIn, while linking has to close it here. If saving
  // throws, neither the closing nor the toast happens, and the form stays open with the error.
  const form = usePhoneCode(async (phone, code) => {
    if (!linking) return signIn(phone, code);
    await saveAccount(phone, code);
    close();
    showToast({ text: 'Your account is saved to your number' });
  });
  return form.step === 'phone' ? (
    <PhoneStep {...form} linking={linking} onCancel={close} />
  ) : (
    <CodeStep {...form} linking={linking} />
  );
}

type StepProps = ReturnType<typeof usePhoneCode> & { linking: boolean };

function PhoneStep({
  phone,
  busy,
  error,
  typePhone,
  send,
  linking,
  onCancel,
}: StepProps & { onCancel: () => void }) {
  const field = useFocusWhenIdle(busy);
  return (
    <Page
      rideKeyboard
      right={{ label: 'Cancel', onPress: onCancel }}
      footer={<Btn label="Send code" disabled={phone.length < 10} loading={busy} onPress={send} />}
    >
      <Title>{linking ? 'Save your account' : 'Your phone number'}</Title>
      <T muted>
        {linking && 'Sign in with this number on any phone and your account comes back. '}
        We'll text you a 6-digit code. US numbers only for now.
      </T>
      <Field
        ref={field}
        big
        aria-label="Phone number"
        placeholder="(555) 123-4567"
        value={formatPhone(phone)}
        onChangeText={(typed) => {
          // Called before the new digits are stored, because the text that comes back can be
          // longer than what was typed: 5551 turns into "(555) 1".
          keepDigitCaret(field.current);
          typePhone(typed);
        }}
        onSubmitEditing={send}
        submitBehavior="submit"
        returnKeyType="next"
        keyboardType="phone-pad"
        textContentType="telephoneNumber"
        autoComplete="tel"
      />
      <FieldError text={error} />
    </Page>
  );
}

function CodeStep({ phone, code, busy, error, typeCode, changePhone, send, submit, linking }: StepProps) {
  const field = useFocusWhenIdle(busy);
  return (
    <Page
      rideKeyboard
      right={{ label: 'Back', onPress: changePhone }}
      footer={
        <Btn
          label={linking ? 'Save my account' : 'Sign in'}
          disabled={code.length < 6}
          loading={busy}
          onPress={submit}
        />
      }
    >
      <Title>Enter the code</Title>
      <T muted>{`Sent to ${formatPhone(phone)}.`}</T>
      <Field
        ref={field}
        big
        aria-label="6-digit code"
        placeholder="123456"
        value={code}
        onChangeText={typeCode}
        onSubmitEditing={submit}
        // A code that was refused is selected when the focus comes back: the next one takes its place.
        submitBehavior={code.length < 6 ? 'submit' : 'blurAndSubmit'}
        selectTextOnFocus
        returnKeyType="done"
        keyboardType="number-pad"
        textContentType="oneTimeCode"
        autoComplete="one-time-code"
        style={{ letterSpacing: 8 }}
      />
      <FieldError text={error} />
      <LinkBtn label="Send a new code" onPress={send} />
    </Page>
  );
}

/** Puts the keyboard's focus into a step's field: once the step has arrived, and after each try. */
function useFocusWhenIdle(busy: boolean): RefObject<TextInput | null> {
  const field = useRef<TextInput>(null);
  useEffect(() => {
    // No focus is asked for during a request. When `busy` falls back to false the effect runs
    // again, which brings the focus back after a failed try.
    if (busy) return;
    let timer: ReturnType<typeof setTimeout>;
    const focus = () => {
      timer = setTimeout(() => field.current?.focus(), 120);
    };
    // A page that has been open for long may not be idle for seconds.
    const idle = requestIdleCallback(focus, { timeout: 300 });
    // The step can go away before the idle callback has run or during the 120 ms after it, so both
    // waits are cancelled.
    return () => {
      cancelIdleCallback(idle);
      clearTimeout(timer);
    };
  }, [busy]);
  return field;
}
