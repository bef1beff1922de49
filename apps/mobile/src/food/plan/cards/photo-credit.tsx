/*
 * Credits the authors of food pictures, either as a link under a single photo or as one sentence
 * for a whole list. The sentence is plain text and opens nothing.
 */
import type { MealPhoto } from '@brovik/shared';
import { StyleSheet } from 'react-native';

import { openLink } from '@/native/links';
import { light, Press, T } from '@/ui';

/** Whose photo it is; opens its page. */
export const PhotoCredit = ({ photo }: { photo: MealPhoto }) => (
  <Press role="link" hitSlop={6} onPress={() => openLink(photo.page)} style={styles.link}>
    <T numberOfLines={1} style={styles.text}>
      {`Photo: ${photo.by} · ${photo.license} · Wikimedia Commons`}
    </T>
  </Press>
);

interface PhotoCreditsProps {
  photos: readonly (MealPhoto | null | undefined)[];
  what?: string;
}

/** Names each author of many photos once. */
export function PhotoCredits({ photos, what = 'Photos' }: PhotoCreditsProps) {
  // A Map keeps the order in which authors first appear. Only an author's first photo is kept, so
  // that one's license is shown even if a later photo has another.
  const byAuthor = new Map<string, MealPhoto>();
  for (const photo of photos) if (photo && !byAuthor.has(photo.by)) byAuthor.set(photo.by, photo);
  if (byAuthor.size === 0) return null;
  const credited = [...byAuthor.values()];
  // One page from elsewhere is enough to drop the Wikimedia wording for the whole sentence, and
  // `what` with it.
  const arePhotos = credited.every(({ page }) => page.includes('wikimedia.org/'));
  const source = arePhotos ? `${what} from Wikimedia Commons` : 'Food pictures';
  const credits = credited.map(({ by, license }) => `${by} (${license})`).join(', ');
  return <T center style={[styles.text, styles.all]}>{`${source} by ${credits}.`}</T>;
}

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start', maxWidth: '100%' },
  text: { fontSize: 12, lineHeight: 16, color: light.text3 },
  all: { marginHorizontal: 12 },
});
