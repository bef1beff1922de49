/*
 * Shows the user's photo, name and a line made from the handle and the account's creation time, on
 * a card with two press targets. One press area fills the card beneath everything; the words and
 * the chevron let touches through to it, while the photo button on top takes its own. Name and
 * time come from the store and the handle from a cached request, so the line may fill in after the
 * name.
 */
import { router } from 'expo-router';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { mediaSource } from '@/api/media';
import { squadApi } from '@/api/squad';
import { useProfilePhoto } from '@/profile/photo/use-profile-photo';
import { useStore } from '@/store';
import { useSquad } from '@/store/squad';
import { useFresh } from '@/store/use-fresh';
import { Avatar, BrovikIcon, Card, light, Press, T } from '@/ui';

import { identityLine } from './you-lines';

/** Who is signed in. A press edits the name and handle, one on the photo the photo. */
export function IdentityCard() {
  // Trimmed, so a name of nothing but spaces falls back to “You” as well.
  const name = useStore((state) => state.profile?.name?.trim());
  const createdAt = useStore((state) => state.profile?.createdAt);
  // Undefined as long as there is no data; `identityLine` takes it as it is, and an empty line
  // isn't drawn.
  const handle = useSquad(squadApi.myHandle, [], { cache: 'handle' }).data?.handle;
  useFresh(useStore.getState().refreshChannel);
  const line = identityLine(handle, createdAt, Date.now());
  // The order of the children matters: later ones lie on top, so the photo button has to come
  // after the press area that fills the card, or it could not be reached.
  return (
    <Card level={2} padded={false} style={styles.card}>
      {/* It lies beneath: a button inside a button could not be reached by a screen reader. */}
      <Press
        aria-label={`Edit your profile, ${name || 'You'}`}
        dataSet={{ row: '' }}
        onPress={() => router.push('/you/profile')}
        style={StyleSheet.absoluteFill}
        hoveredStyle={styles.hovered}
        pressedStyle={styles.pressed}
      />
      <PhotoButton name={name ?? ''} />
      <View style={styles.words}>
        <T v="h2" numberOfLines={1}>
          {name || 'You'}
        </T>
        {line !== '' && (
          <T v="sub" muted>
            {line}
          </T>
        )}
      </View>
      <View style={styles.beneath}>
        <BrovikIcon name="chev" size={16} color={light.text3} />
      </View>
    </Card>
  );
}

/**
 * The label follows `avatar`: adding without one, changing with one. While a photo is being saved
 * the button is busy, and a dimmed cover with a spinner lies over the picture.
 */
function PhotoButton({ name }: { name: string }) {
  const { avatar, saving, open } = useProfilePhoto();
  return (
    <Press
      aria-label={avatar ? 'Change your profile photo' : 'Add a profile photo'}
      busy={saving}
      onPress={open}
      style={styles.photo}
      hoveredStyle={styles.dimmed}
      pressedStyle={styles.shrunk}
    >
      <Avatar me name={name} size={SIZE} photo={avatar ? mediaSource(avatar) : undefined} />
      {saving && (
        <View style={styles.cover}>
          <ActivityIndicator color={light.onAccent} />
        </View>
      )}
      <View style={styles.badge}>
        <BrovikIcon name="camera" size={13} color={light.text2} />
      </View>
    </Press>
  );
}

/**
 * Half of it is the corner radius of photo and cover, which makes both circles. `styles` reads it
 * as the module loads, so it has to stand above them.
 */
const SIZE = 64;
/**
 * The badge hangs over the photo's edge, 4 to the right and 2 below.
 */
const BADGE = 24;

/**
 * `words` and `beneath` need their `pointerEvents: 'none'`: they lie above the press area and
 * would otherwise swallow the presses meant for it.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 14, padding: 16, overflow: 'hidden' },
  hovered: { backgroundColor: light.hover },
  pressed: { backgroundColor: light.bg },
  words: { flex: 1, minWidth: 0, pointerEvents: 'none' },
  beneath: { pointerEvents: 'none' },
  photo: { borderRadius: SIZE / 2 },
  dimmed: { opacity: 0.9 },
  shrunk: { transform: [{ scale: 0.96 }] },
  cover: {
    ...StyleSheet.absoluteFill,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: light.dim,
  },
  badge: {
    position: 'absolute',
    right: -4,
    bottom: -2,
    width: BADGE,
    height: BADGE,
    borderRadius: BADGE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: light.surface,
    boxShadow: light.l1,
  },
});
