/*
 * Offers to add a profile photo and previews how a post looks with it. The photo is chosen and
 * saved through `useProfilePhoto`, not through the onboarding answers, so this step reads the
 * avatar from there and takes just the weight unit from the answers. Continue and the active "Not
 * now" report to analytics whether a photo is present, then go on. The sample below redraws with
 * the name and the photo.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { track } from '@/api/analytics';
import { mediaSource } from '@/api/media';
import { useProfilePhoto } from '@/profile/photo/use-profile-photo';
import { useStore } from '@/store';
import {
  Avatar,
  BrovikIcon,
  Btn,
  Card,
  HAIRLINE,
  LinkBtn,
  light,
  type PhotoSource,
  Pill,
  Press,
  T,
} from '@/ui';
import { Rise, Step } from '@/ui/onboarding-kit';

import type { WeightUnit } from '../measures';
import { FLOW_VERSION } from '../spine';
import { useStep } from '../use-step';

export function PhotoStep() {
  // No `back` is taken and the Step gets no `onBack`, unlike the other questions. `finishing`
  // keeps the footer busy after the user has gone on.
  const { answers, next, finishing, progress } = useStep('photo');
  const { avatar, saving, open } = useProfilePhoto();
  // A missing profile, a missing name and one of spaces alone all end as '', for which the sample
  // says "You".
  const name = useStore((state) => state.profile?.name?.trim()) ?? '';
  const photo = avatar ? mediaSource(avatar) : undefined;
  // `added` tells whether there is a photo on leaving, not whether it was chosen in this step.
  const goOn = () => {
    track('onboarding_photo_done', { added: photo !== undefined, flow_version: FLOW_VERSION });
    next();
  };
  // While finishing, the footer uses its first pair of buttons even without a photo: Continue
  // shows the loading and the link still reads "Not now", but disabled. During a save, the photo
  // itself is busy and covered by a spinner.
  return (
    <Step
      progress={progress}
      title="Add a profile photo"
      sub="So your friends can see you."
      footer={
        photo || finishing ? (
          <>
            <Btn label="Continue" loading={finishing} onPress={goOn} />
            <LinkBtn label={photo ? 'Change photo' : 'Not now'} disabled={finishing} onPress={open} />
          </>
        ) : (
          <>
            <Btn label="Add a photo" icon="camera" loading={saving} onPress={open} />
            <LinkBtn label="Not now" onPress={goOn} />
          </>
        )
      }
    >
      <Rise delay={160} style={styles.centred}>
        <Press
          aria-label={photo ? 'Change your profile photo' : 'Add a profile photo'}
          busy={saving}
          onPress={open}
          style={styles.photo}
          hoveredStyle={styles.hovered}
          pressedStyle={styles.pressed}
        >
          {photo ? (
            <Avatar me name={name} size={SIZE} photo={photo} />
          ) : (
            <View style={styles.nobody}>
              <BrovikIcon name="user" size={56} color={light.text3} />
            </View>
          )}
          {saving && (
            <View style={styles.cover}>
              <ActivityIndicator color={light.onAccent} />
            </View>
          )}
          <View style={[styles.badge, !photo && styles.inviting]}>
            <BrovikIcon name="camera" size={18} color={photo ? light.text2 : light.onAccent} />
          </View>
        </Press>
      </Rise>
      <Rise delay={200} style={styles.sample}>
        <T v="cap" muted center>
          How friends see your posts
        </T>
        <SamplePost name={name} photo={photo} unit={answers.weightUnit ?? 'lb'} />
      </Rise>
    </Step>
  );
}

/**
 * Made-up figures for the sample, the same amount in both units: 8,450 lb is about 3,833 kg, shown
 * as 3,830.
 */
const LIFTED = { lb: ['8,450', 'lb'], kg: ['3,830', 'kg'] };
/**
 * Pairs of a value and its unit. The unit also serves as the React key, so no two may be alike.
 */
const figuresIn = (unit: WeightUnit) => [['52', 'min'], LIFTED[unit], ['18', 'sets']];

/**
 * To a screen reader this is one labelled picture. The parts inside are hidden, so the invented
 * numbers aren't read out as the user's own.
 */
const SamplePost = ({ name, photo, unit }: { name: string; photo?: PhotoSource; unit: WeightUnit }) => (
  <View role="img" aria-label="A sample post, showing how friends see yours">
    <Card level={2} style={styles.post}>
      <View aria-hidden style={styles.author}>
        <Avatar me name={name} size={40} photo={photo} />
        <View style={styles.words}>
          <T v="h3" numberOfLines={1}>
            {name || 'You'}
          </T>
          <T v="cap" muted>
            Just now · Push day
          </T>
        </View>
        <View>
          <Pill icon="trophy" label="1 PR" />
        </View>
      </View>
      <View aria-hidden style={styles.figures}>
        {figuresIn(unit).map(([value, what]) => (
          <T key={what} v="h3" num>
            {value}{' '}
            <T v="cap" muted>
              {what}
            </T>
          </T>
        ))}
      </View>
    </Card>
  </View>
);

/**
 * PhotoStep, further up, uses this too; that works because it reads the value when it renders,
 * after the module has been evaluated.
 */
const SIZE = 136;
/**
 * Gives the empty placeholder the same circle as the Avatar, so the layout doesn't jump when a
 * photo arrives.
 */
const circle = { width: SIZE, height: SIZE, borderRadius: SIZE / 2 };

/**
 * The badge is 38 wide with a radius of 19, hence round, and its border in the page's colour sets
 * it off from the photo. `inviting` follows `badge` in the style list and so replaces its
 * background. In `words`, `minWidth: 0` lets a long name shrink to its one line instead of pushing
 * the pill out.
 */
const styles = StyleSheet.create({
  centred: { alignItems: 'center' },
  photo: { borderRadius: SIZE / 2 },
  hovered: { opacity: 0.9 },
  pressed: { transform: [{ scale: 0.97 }] },
  nobody: { ...circle, alignItems: 'center', justifyContent: 'center', backgroundColor: light.track },
  cover: {
    ...StyleSheet.absoluteFill,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: light.dim,
  },
  badge: {
    position: 'absolute',
    right: 2,
    bottom: 2,
    width: 38,
    height: 38,
    borderRadius: 19,
    borderWidth: 3,
    borderColor: light.bg,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: light.surface,
  },
  inviting: { backgroundColor: light.accent },
  sample: { gap: 10, marginTop: 8 },
  post: { gap: 12 },
  author: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0 },
  figures: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingTop: 12,
    borderTopWidth: HAIRLINE,
    borderTopColor: light.hairline,
  },
});
