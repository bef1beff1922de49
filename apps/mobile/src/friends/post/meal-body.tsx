/*
 * Shows a meal as its photo or, without one, as a drawn plate, then its name and main figures. The
 * list of foods follows only the drawn plate.
 */
import { type FeedItem, photoShapes } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { mealPhotoPath } from '@/api/media';
import { T } from '@/ui';

import { commas } from '../feed/labels';
import { summaryNum, summaryStr } from '../feed/post-summary';
import { InlineStats } from './inline-stats';
import { MealItems, MealPlate } from './meal-plate';
import { PostPhoto } from './post-photo';

export function MealBody({ item: { post } }: { item: FeedItem }) {
  // Serves both as the heading and as the photo's label, so it needs a fallback.
  const name = summaryStr(post, 'title') ?? 'Meal';
  // The names on the left follow the order of the keys; change both together. A missing figure
  // stays undefined and is dropped below, while 0 is shown.
  const [kcal, protein, carbs] = (['kcal', 'proteinG', 'carbsG'] as const).map((key) =>
    summaryNum(post, key),
  );
  // Only an explicit false means no photo. A summary that says nothing about it is treated as
  // having one.
  const withoutPhoto = post.summary.photo === false;
  return (
    <View style={styles.column}>
      {withoutPhoto ? (
        <MealPlate post={post} />
      ) : (
        <PostPhoto
          path={mealPhotoPath(post.authorId, post.id)}
          label={name}
          shape={photoShapes(post.summary)[0]}
        />
      )}
      <View style={styles.words}>
        <T v="h3">{name}</T>
        <InlineStats
          items={[
            kcal !== undefined && { value: commas(kcal), label: 'kcal' },
            protein !== undefined && { value: `${Math.round(protein)} g`, label: 'protein' },
            carbs !== undefined && { value: `${Math.round(carbs)} g`, label: 'carbs' },
          ]}
        />
      </View>
      {withoutPhoto && <MealItems post={post} />}
    </View>
  );
}

const styles = StyleSheet.create({ column: { gap: 12 }, words: { gap: 8 } });
