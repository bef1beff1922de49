/*
 * Draws a meal that has no photo and lists its foods. `MealPlate` places a picture of each of the
 * first foods at fixed spots on a plate and counts the rest in a badge. `MealItems` names the
 * foods with their calories. Both read the foods from the post's summary, but only the plate falls
 * back to the meal's title when there are none.
 */
import {
  type FeedPost,
  foodKindByWords,
  fuelPostItems,
  isFoodKind,
  type MealPostItem,
  PLATE_MAX_FOODS,
} from '@brovik/shared';
import { type DimensionValue, StyleSheet, View } from 'react-native';

import { mediaSource } from '@/api/media';
import { HAIRLINE, light, Photo, T } from '@/ui';
import { Picture } from '@/ui/picture';

import plate from '../../../assets/meals/plate.svg';
import { commas } from '../feed/labels';
import { summaryNum, summaryStr } from '../feed/post-summary';
import { photoLook } from './photo-look';

/** Where so many foods lie on the plate: left, top and size, in hundredths of its width. */
const PLATE_SPOTS: readonly (readonly (readonly [number, number, number])[])[] = [
  [[34, 33, 32]],
  [
    [25, 37, 27],
    [48, 37, 27],
  ],
  [
    [26, 36, 25],
    [50, 37, 25],
    [38, 46, 24],
  ],
  [
    [25, 35, 22],
    [53, 35, 22],
    [30, 46, 22],
    [48, 46, 22],
  ],
];

/**
 * Takes the food's kind when it is a known one, else a kind found by the words of its name, else
 * "dish". A food with the kind missing or unknown thus still gets a picture.
 */
const foodPicture = ({ kind, name }: MealPostItem) =>
  mediaSource(`/v2/media/food/${isFoodKind(kind) ? kind : (foodKindByWords(name) ?? 'dish')}`);

/**
 * A post without foods but with a title counts as one food of that name. With neither, the list is
 * empty and no plate is drawn.
 */
function foodsOf(post: FeedPost): MealPostItem[] {
  const items = fuelPostItems(post.summary);
  const title = summaryStr(post, 'title');
  if (items.length > 0 || !title) return items;
  return [{ name: title, kcal: summaryNum(post, 'kcal') ?? 0 }];
}

/** A meal without a photo: its foods, drawn on a plate. */
export function MealPlate({ post }: { post: FeedPost }) {
  const foods = foodsOf(post);
  const drawn = foods.slice(0, PLATE_MAX_FOODS);
  // Row 0 is for one food, row 1 for two. No foods gives index -1, so there are no spots and
  // nothing is drawn. If `PLATE_MAX_FOODS` is raised, the table needs a row for each new count, or
  // fuller plates disappear.
  const spots = PLATE_SPOTS[drawn.length - 1];
  if (!spots) return null;
  // Adds the foods that got no spot to those the summary only counts: with 6 foods, 4 of them
  // drawn, and `moreItems` at 2, the badge says +4.
  const extra = foods.length - drawn.length + (summaryNum(post, 'moreItems') ?? 0);
  return (
    <View
      role="img"
      aria-label={`A plate with ${foods.map(({ name }) => name).join(', ')}`}
      style={[photoLook.edgeToEdge, styles.frame]}
    >
      <View style={styles.plate}>
        <Picture source={plate} />
        {drawn.map((food, index) => (
          <Photo
            key={`${index} ${food.name}`}
            source={foodPicture(food)}
            fit="contain"
            keep
            style={[styles.food, spotStyle(spots[index] ?? [0, 0, 0])]}
          />
        ))}
      </View>
      {extra > 0 && (
        <View style={styles.extra}>
          <T v="cap" num style={styles.extraText}>{`+${extra}`}</T>
        </View>
      )}
    </View>
  );
}

const percent = (value: number): DimensionValue => `${value}%`;
/**
 * Percentages refer to the plate, which is square, so an equal width and height make a square spot
 * at whatever size the card has.
 */
const spotStyle = ([left, top, size]: readonly [number, number, number]) => ({
  left: percent(left),
  top: percent(top),
  width: percent(size),
  height: percent(size),
});

/** The foods of a meal by name, where there are several. */
export function MealItems({ post }: { post: FeedPost }) {
  const items = fuelPostItems(post.summary);
  const more = summaryNum(post, 'moreItems') ?? 0;
  // A single food is not listed, as the meal's name and figures already stand above.
  if (items.length < 2) return null;
  return (
    <View style={styles.items}>
      {items.map((item, index) => (
        <View key={`${index} ${item.name}`} style={styles.item}>
          <FoodThumb item={item} size={28} />
          <T v="sub" numberOfLines={1} style={styles.name}>
            {item.name}
          </T>
          <T v="sub" muted num>{`${commas(item.kcal)} kcal`}</T>
        </View>
      ))}
      {more > 0 && <T v="sub" muted>{`+${more} more`}</T>}
    </View>
  );
}

/**
 * A food's own image goes on a plain ground, a drawn one on a tinted ground. The plate uses only
 * the drawn ones.
 */
const FoodThumb = ({ item, size }: { item: MealPostItem; size: number }) => (
  <View
    style={[
      styles.thumb,
      { width: size, height: size, borderRadius: size / 4 },
      { backgroundColor: item.imageUrl ? light.surface : light.accentSoft },
    ]}
  >
    <Photo
      source={item.imageUrl ? { uri: item.imageUrl } : foodPicture(item)}
      fit="contain"
      keep
      style={styles.thumbPicture}
    />
  </View>
);

/**
 * The plate is as wide as the frame and square, but the frame is only 1/1.7, about 59%, as high.
 * Pulled up by 24% of the width, the plate shows from 24% to about 83% of its height. Spots in the
 * table must stay inside that band: the lowest, at 46 with size 24, ends at 70.
 */
const styles = StyleSheet.create({
  frame: { aspectRatio: 1.7, overflow: 'hidden' },
  plate: { position: 'absolute', left: 0, right: 0, top: 0, aspectRatio: 1, marginTop: '-24%' },
  food: { position: 'absolute' },
  extra: {
    position: 'absolute',
    right: 16,
    bottom: 12,
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderRadius: 13,
    backgroundColor: light.bg,
  },
  extraText: { fontWeight: '600' },
  items: { gap: 8 },
  item: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  name: { flex: 1, minWidth: 0 },
  thumb: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: HAIRLINE,
    borderColor: light.hairline,
  },
  thumbPicture: { width: '86%', height: '86%' },
});
