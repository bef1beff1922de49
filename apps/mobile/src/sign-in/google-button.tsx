import { useIdTokenAuthRequest } from 'expo-auth-session/providers/google';
import { maybeCompleteAuthSession } from 'expo-web-browser';
import { useEffect, useEffectEvent } from 'react';

import { Btn } from '@/ui';

import { GOOGLE_CLIENT } from './google-client';

// Google answers in a window of its own, which loads this page again and hands the answer over here.
maybeCompleteAuthSession();

export interface GoogleButtonProps {
  disabled: boolean;
  loading: boolean;
  onToken: (idToken: string) => void;
}

export function GoogleButton({ disabled, loading, onToken }: GoogleButtonProps) {
  const [request, answer, ask] = useIdTokenAuthRequest(GOOGLE_CLIENT);
  const idToken = answer?.type === 'success' ? answer.params.id_token : undefined;
  const take = useEffectEvent(onToken);
  useEffect(() => {
    if (idToken) take(idToken);
  }, [idToken]);
  return (
    <Btn
      kind="secondary"
      label="Continue with Google"
      disabled={disabled || !request}
      loading={loading}
      onPress={() => void ask()}
    />
  );
}
