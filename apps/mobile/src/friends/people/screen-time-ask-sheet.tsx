/*
 * Asks the user to turn on screen time because friends want to compare it. The outer component
 * takes the list of askers once and closes at once if it is empty; otherwise the inner one shows
 * who asks. Each way out of the inner sheet answers the askers, by a button or by its removal, and
 * a ref shared by both keeps that to one request. Accepting also opens the screen time page, after
 * the sheet has had time to close.
 */
import type { SquadUser } from '@brovik/shared';
import { router } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { squadApi } from '@/api/squad';
import { BrovikIcon, Btn, haptic, LinkBtn, light, SheetBody, T, Title } from '@/ui';

import { AvatarStack } from '../post/avatar-stack';
import { openSquad } from '../squad-href';
import { screenTimeAskClosed, screenTimeAskers } from './screen-time-asks';

/** Opening a sheet while another one closes would lose it. */
const AFTER_CLOSING = 450;

/**
 * Nobody waits for this request, and a failure is dropped without a message.
 */
const answerAsks = () => void squadApi.answerScreenTimeAsks().catch(() => {});

/** Every tab has this sheet, so below it lies that tab's home. */
const close = () => (router.canGoBack() ? router.back() : router.replace('/'));

/** Friends would like to compare screen time. Opened by its address alone, nobody is known who would. */
export function ScreenTimeAskSheet() {
  // Passed as an initializer, so it runs on the first render only and the names stay put while the
  // sheet is open.
  const [askers] = useState(screenTimeAskers);
  const isAsked = askers.length > 0;
  // Navigating belongs in an effect, not in the render; meanwhile the component renders nothing.
  useEffect(() => {
    if (!isAsked) close();
  }, [isAsked]);
  return isAsked && <Ask askers={askers} />;
}

/** However it closes, they are answered. */
function Ask({ askers }: { askers: readonly SquadUser[] }) {
  // A ref, because the cleanup below was created on the first render and would see a state's old
  // value.
  const answered = useRef(false);
  useEffect(() => {
    haptic.light();
    // Runs when the sheet goes away by any route, a swipe or the back button included. That counts
    // as an answer unless a button has given one.
    return () => {
      screenTimeAskClosed();
      if (!answered.current) answerAsks();
    };
  }, []);

  // The first press wins. It sets the mark before closing, so that the cleanup doesn't send a
  // second request.
  const answer = (turnOn: boolean) => {
    if (answered.current) return;
    answered.current = true;
    answerAsks();
    close();
    // `openSquad` returns the function that the timer calls; it doesn't navigate here.
    if (turnOn) setTimeout(openSquad('/squad/screen-time'), AFTER_CLOSING);
  };
  const first = askers[0]?.name ?? 'A friend';
  // Chooses between "Ben's" and "theirs" in the text below.
  const isOne = askers.length < 2;
  return (
    <SheetBody>
      <View style={styles.center}>
        <AvatarStack users={askers.slice(0, 3)} size={56} step={44} ring={light.surface} />
        <Title v="h2" center>
          {`${askersText(first, askers.slice(1))} to compare screen time`}
        </Title>
        <T v="sub" muted center>
          {`Turn on screen time and your daily total shows on the Friends board next to ${isOne ? `${first}'s` : 'theirs'}.`}
        </T>
      </View>
      <View style={styles.tip}>
        <BrovikIcon name="check" size={18} color={light.accent} />
        <View style={styles.words}>
          <T v="sub" style={styles.bold}>
            {'Pick All Apps & Categories.'}
          </T>
          <T v="cap" muted>
            Only a total that counts every app shows to friends.
          </T>
        </View>
      </View>
      <Btn label="Turn on screen time" onPress={() => answer(true)} />
      <LinkBtn label="Not now" onPress={() => answer(false)} />
    </SheetBody>
  );
}

/** "Ana wants", "Ana and Ben want", "Ana and 2 friends want" */
function askersText(first: string, others: readonly { name: string }[]): string {
  // Undefined when one friend asks alone, which also picks the singular verb. With Ana, Ben and
  // one more, `others` has two entries and the text is "Ana and 2 friends want".
  const [second] = others;
  if (!second) return `${first} wants`;
  return `${first} and ${others.length === 1 ? second.name : `${others.length} friends`} want`;
}

/**
 * `words` takes the width left beside the icon, so long text wraps inside the box.
 */
const styles = StyleSheet.create({
  center: { alignItems: 'center', gap: 8 },
  tip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 14,
    borderRadius: 14,
    borderCurve: 'continuous',
    backgroundColor: light.sunken,
  },
  words: { flex: 1 },
  bold: { fontWeight: '700' },
});
