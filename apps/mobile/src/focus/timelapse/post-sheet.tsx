/*
 * Asks whether the film of an ended lock-in is posted or discarded, and carries out the answer.
 * The film arrives as route params, which is why its numbers are text. Both answers go through
 * run, which marks the sheet busy and shows a failure, and they close the sheet only after their
 * call succeeded. While mounted, the sheet holds the film, so an upload that ends meanwhile
 * doesn't delete the clip it is playing.
 */
import { dotted, minutesLabel } from '@brovik/shared';
import { useLocalSearchParams } from 'expo-router';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { track } from '@/api/analytics';
import { mediaSource } from '@/api/media';
import { posterPath, timelapseApi } from '@/api/timelapse';
import { FilmPoster, videoModule } from '@/films/film';
import { LoopVideo } from '@/films/loop-video';
import { useStore } from '@/store';
import { useKeptToMe } from '@/store/settings';
import { BrovikIcon, Btn, haptic, light, Press, showConfirm, showFailure, T, Title } from '@/ui';

import { CaptionBox } from './caption-box';
import type { TimelapsePostParams } from './finish-film';
import { discardLocal, holdForSheet, releaseSheet } from './local-films';
import { useCloseOnce } from './use-close-once';

/** Asks what to do with the film of a lock-in that has ended. */
export function PostSheet() {
  const film = useLocalSearchParams<TimelapsePostParams>();
  const { tl, sec, min, mode, shared } = film;
  // The lock-in's title is just the first suggestion; edits stay in this state until Post sends
  // them.
  const [caption, setCaption] = useState(film.title ?? '');
  // Names the call under way, so its own button shows the progress and the other is disabled. A
  // success leaves it set, so the buttons don't turn idle while the sheet closes.
  const [busy, setBusy] = useState<'post' | 'discard'>();
  // Wins over shared in the line about the audience: even with '1' it then reads "Only you".
  const keptToMe = useKeptToMe('lockIns');
  const close = useCloseOnce();
  const { bottom } = useSafeAreaInsets();

  // finishFilm already holds a film it made, and holding it again changes nothing. On leaving, the
  // film is deleted if its upload has ended; otherwise the upload listener deals with it later.
  useEffect(() => {
    holdForSheet(tl);
    return () => releaseSheet(tl);
  }, [tl]);

  // The call has already started when it is passed in; this only waits for it. After a failure it
  // clears busy so the user can try again, and answers false so the caller stops there.
  async function run(what: 'post' | 'discard', call: Promise<unknown>): Promise<boolean> {
    setBusy(what);
    try {
      await call;
      return true;
    } catch (error) {
      setBusy(undefined);
      showFailure(`Couldn't ${what} it`, error);
      return false;
    }
  }
  async function post() {
    // The caption is sent as typed. Only the tracked length below is trimmed, so " hi " counts as
    // 2.
    if (!(await run('post', timelapseApi.caption(tl, caption)))) return;
    haptic.success();
    track('timelapse_captioned', { post: true, length: caption.trim().length });
    close();
  }
  async function discard() {
    // The backend comes first: if it fails, the film is still on the phone and the sheet stays
    // open.
    if (!(await run('discard', timelapseApi.remove(tl)))) return;
    // Not awaited, as closing needn't wait for it. It also ends the hold, which leaves the release
    // on unmount nothing to delete.
    void discardLocal(tl);
    haptic.medium();
    track('timelapse_discarded');
    close();
  }
  const askToDiscard = () =>
    showConfirm(
      'Discard this timelapse?',
      'The video is deleted and never posts. Your lock-in still counts.',
      { text: 'Discard', style: 'destructive', onPress: () => void discard() },
      'Keep',
    );

  // The check on sec keeps an unknown length from reading as "-second video".
  const details = dotted(mode, sec && `${sec}-second video`);
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="interactive"
      automaticallyAdjustKeyboardInsets
      style={styles.sheet}
      contentContainerStyle={[styles.column, { paddingBottom: bottom + 24 }]}
    >
      <Title>Post your timelapse</Title>
      <View style={styles.film}>
        <Preview film={film} />
        <View style={styles.facts}>
          <T v="h2">{Number(min) > 0 ? minutesLabel(Number(min)) : 'Your lock-in'}</T>
          {details !== '' && (
            <T v="sub" muted>
              {details}
            </T>
          )}
          <View style={styles.audience}>
            <BrovikIcon name="film" size={16} color={light.text2} />
            <T v="sub" muted>
              {shared === '0' || keptToMe ? 'Only you' : 'Friends see it'}
            </T>
          </View>
        </View>
      </View>
      <CaptionBox value={caption} onChange={setCaption} />
      <Btn label="Post" loading={busy === 'post'} disabled={busy === 'discard'} onPress={post} />
      <Press
        accessibilityHint="Deletes the video. It never posts."
        disabled={!!busy}
        busy={busy === 'discard'}
        onPress={askToDiscard}
        hitSlop={8}
        style={[styles.discard, busy === 'discard' && styles.faded]}
        hoveredStyle={styles.hovered}
        pressedStyle={styles.faded}
      >
        <T style={styles.danger}>Discard</T>
      </Press>
    </ScrollView>
  );
}

function Preview({ film: { tl, clip, poster } }: { film: TimelapsePostParams }) {
  const userId = useStore((state) => state.userId);
  // The poster on this phone comes first. Without one, the backend's is used, whose path needs the
  // user's id; with neither, the box stays plain.
  const still = poster ? { uri: poster } : userId ? mediaSource(posterPath(userId, tl)) : undefined;
  // A film that finishLeftOvers found only at the backend has an empty clip, so it shows as a
  // still, as it does where there is no video module.
  return clip && videoModule() ? (
    <LoopVideo uri={clip} poster={still} play style={styles.preview} />
  ) : (
    <View style={styles.preview}>{still && <FilmPoster source={still} fit="cover" />}</View>
  );
}

/**
 * preview sets no height: a width of 118 at 9 / 16 makes it about 210 tall.
 */
const styles = StyleSheet.create({
  sheet: { flex: 1, backgroundColor: light.surface },
  column: {
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    paddingHorizontal: 20,
    paddingTop: 28,
    gap: 18,
  },
  film: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  preview: {
    width: 118,
    aspectRatio: 9 / 16,
    borderRadius: 14,
    borderCurve: 'continuous',
    overflow: 'hidden',
    backgroundColor: light.dimPhoto,
  },
  facts: { flex: 1, gap: 4 },
  audience: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 4 },
  discard: { alignSelf: 'center', paddingVertical: 6, paddingHorizontal: 12, borderRadius: 8 },
  danger: { fontWeight: '600', color: light.danger },
  hovered: { opacity: 0.75 },
  faded: { opacity: 0.5 },
});
