import { router } from 'expo-router';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { SITE_URL } from '@/api/settings';
import { openLink } from '@/native/links';
import { Btn, haptic, LinkBtn, SheetBody, T, Title } from '@/ui';

import { answerPhotoConsent } from './gate';

const USES = [
  'your body check-in scores',
  "what's on your plate in a food photo",
  'a quick check before a photo posts to Friends',
];

/** In a wide window the router builds a sheet anew while it opens: only one that stays away was closed. */
let shown = 0;

/** Asks once whether photos may be read by an outside AI model. Closing the sheet answers no. */
export function AiConsentSheet() {
  const answered = useRef(false);
  useEffect(() => {
    shown++;
    haptic.light();
    return () => {
      shown--;
      setTimeout(() => {
        if (shown === 0 && !answered.current) answerPhotoConsent(false);
      });
    };
  }, []);

  const answer = (yes: boolean) => {
    if (answered.current) return;
    if (yes) haptic.success();
    answered.current = true;
    answerPhotoConsent(yes);
    if (router.canGoBack()) router.back();
  };
  return (
    <SheetBody>
      <Title>Brovik reads your photos with Google Gemini</Title>
      <T muted>To read a photo, Brovik sends it to Gemini, Google's model. It's used for:</T>
      <View>
        {USES.map((use) => (
          <View key={use} style={styles.use}>
            <T muted>{'•  '}</T>
            <T muted style={styles.useText}>
              {use}
            </T>
          </View>
        ))}
      </View>
      <T muted>Nothing is sent until you tap Allow.</T>
      <Btn label="Allow" onPress={() => answer(true)} />
      <LinkBtn label="Not now" onPress={() => answer(false)} />
      <LinkBtn quiet label="Privacy policy" onPress={() => openLink(`${SITE_URL}/app/privacy`)} />
    </SheetBody>
  );
}

const styles = StyleSheet.create({
  use: { flexDirection: 'row' },
  useText: { flex: 1 },
});
