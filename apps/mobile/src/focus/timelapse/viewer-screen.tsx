/*
 * Shows one film full screen, with its details taken from the link and its actions from
 * `useOwnFilm`. The stage reports back the length of the video or that it is missing, and together
 * with the film's state this decides what lies over it. A friend gets the film and its caption;
 * the author also gets the menu, the caption editor and, until the film is posted, the bar to post
 * or discard it. Leaving, by button, Escape or discarding, goes through the same close to
 * '/squad'.
 */
import { dotted, minutesLabel } from '@brovik/shared';
import { useLocalSearchParams } from 'expo-router';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { track } from '@/api/analytics';
import { videoModule } from '@/films/film';
import { useKeys } from '@/native/keys';
import { useStore } from '@/store';
import { FullView, filmColors, light, MoreDots, T, useCloseTo } from '@/ui';

import { CaptionEditor } from './caption-editor';
import { FilmStage } from './film-stage';
import { GlassButton, GlassNote } from './glass';
import { useOwnFilm } from './use-own-film';

/**
 * All of these come from the link as text, so numbers and flags have to be read from strings.
 */
type Params = { author: string; tl: string; min?: string; caption?: string; unposted?: string };

/** Plays the film of one lock-in, for its author and for friends. */
export function ViewerScreen() {
  // A link can open it before it is known who is signed in.
  const ready = useStore((state) => state.ready);
  // Mounting early would do lasting harm: `useOwnFilm` takes `unposted` only once, and with no
  // user known it would stay false for the author too.
  return ready ? <Viewer /> : <View style={styles.screen} />;
}

function Viewer() {
  const { author, tl, min, caption = '', unposted } = useLocalSearchParams<Params>();
  const own = useStore((state) => state.userId === author);
  const leave = useCloseTo('/squad');
  // Only the author's link can mark a film as unposted; in anyone else's the flag is ignored.
  const film = useOwnFilm({ author, tl, caption, unposted: own && unposted === '1', onDiscarded: leave });
  // 0 until the stage has loaded the video, which keeps the length out of the menu title.
  const [seconds, setSeconds] = useState(0);
  const [missing, setMissing] = useState(false);
  const { top, bottom } = useSafeAreaInsets();

  // Reported once per opening, as `own` doesn't change while the same user watches the same film.
  useEffect(() => track('timelapse_viewed', { own }), [own]);
  useKeys({ Escape: leave });

  // Compared with undefined, since an emptied caption is an empty string and still being edited.
  const editing = film.draft !== undefined;
  // The bar makes room for the editor, and is pointless when there is no video to post.
  const asking = film.unposted && !editing && !missing;
  // Parts that aren't known become false. A length of 17.6 gives "18-second video", while a
  // missing `min` becomes NaN, which is not above 0, and so drops out.
  const info = [
    seconds > 0 && `${Math.round(seconds)}-second video`,
    Number(min) > 0 && minutesLabel(Number(min)),
  ];
  return (
    <FullView name="Timelapse" style={styles.screen}>
      <StatusBar style="light" />
      <View style={[styles.top, { top: top + 8 }]}>
        <GlassButton aria-label="Close" onPress={leave} style={styles.close}>
          <T v="sub" style={styles.label}>
            Close
          </T>
        </GlassButton>
        {own && !missing && (
          <GlassButton aria-label="More" disabled={film.busy} onPress={() => film.showMenu(dotted(...info))}>
            <MoreDots color={filmColors.ink} />
          </GlassButton>
        )}
      </View>
      <FilmStage author={author} tl={tl} own={own} onLoad={setSeconds} onMissing={() => setMissing(true)} />
      <View style={[styles.bottom, { paddingBottom: bottom + 12 }]}>
        {film.busy && !editing && <GlassNote icon="arrowDown" text="Getting the video…" />}
        {!videoModule() && <GlassNote text="Update Brovik to watch" />}
        {film.caption !== '' && !editing && !film.unposted && !missing && <GlassNote text={film.caption} />}
        {asking && <ApprovalBar {...film} />}
      </View>
      {film.draft !== undefined && (
        <CaptionEditor
          value={film.draft}
          onChange={film.setDraft}
          busy={film.busy}
          onSave={() => void film.saveCaption()}
          onClose={() => film.setDraft(undefined)}
        />
      )}
    </FullView>
  );
}

/**
 * Picked from the hook's own result, so the bar can be handed the whole `film` and its types
 * follow the hook.
 */
type ApprovalBarProps = Pick<ReturnType<typeof useOwnFilm>, 'busy' | 'posting' | 'post' | 'askToDiscard'>;

/**
 * Asks the author to decide. Posting runs at once and blocks a second press on Post until it is
 * done, while discarding first asks again through `askToDiscard`.
 */
const ApprovalBar = ({ busy, posting, post, askToDiscard }: ApprovalBarProps) => (
  <View style={styles.bar}>
    <T v="sub" center style={styles.ink}>
      Only you can see this. Post it with your lock-in, or discard it.
    </T>
    <View style={styles.answers}>
      <GlassButton feedback={null} disabled={busy} onPress={askToDiscard} style={styles.answer}>
        <T v="h3" style={styles.danger}>
          Discard
        </T>
      </GlassButton>
      <GlassButton
        disabled={busy || posting}
        busy={posting}
        onPress={() => void post()}
        style={[styles.answer, styles.post]}
      >
        <T v="h3" style={[styles.ink, posting && styles.half]}>
          Post
        </T>
      </GlassButton>
    </View>
  </View>
);

/**
 * The top and bottom rows lie over the film with `box-none`: touches between their buttons go
 * through to the stage. The top row needs its `zIndex`, since the stage is rendered after it and
 * could otherwise cover it. Both answers have `flex: 1` and so share the bar's width equally.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: filmColors.ground },
  top: {
    position: 'absolute',
    zIndex: 1,
    left: 16,
    right: 16,
    flexDirection: 'row',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  close: { paddingHorizontal: 16 },
  label: { fontWeight: '600', color: filmColors.ink },
  bottom: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    alignItems: 'center',
    paddingHorizontal: 16,
    gap: 10,
    pointerEvents: 'box-none',
  },
  bar: {
    width: '100%',
    maxWidth: 480,
    padding: 16,
    gap: 14,
    borderRadius: 20,
    borderCurve: 'continuous',
    backgroundColor: filmColors.panel,
    backdropFilter: filmColors.blur,
  },
  answers: { flexDirection: 'row', gap: 10 },
  answer: { flex: 1, height: 48, borderRadius: 14, borderCurve: 'continuous' },
  post: { backgroundColor: light.accent, boxShadow: 'none' },
  ink: { color: filmColors.ink },
  half: { opacity: 0.5 },
  danger: { color: light.danger },
});
