/*
 * Shows a food's photo in a small rounded tile. The photo lies over the whole tile once it is
 * there; until then the plain background shows, with a droplet for foods whose photo is skipped.
 */
import { foodPhotoQuery, type MealIngredient, mealPhotoSkipped } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { BrovikIcon, light, Photo, ROW_GAP, ROW_INSET } from '@/ui';

import { useFoodPhoto } from '../photos';

/**
 * `foodPicInset` uses the same default, so a caller with another size must pass it to both.
 */
const SIZE = 40;
/** Where the text of a row begins that a picture stands in. */
export const foodPicInset = (size = SIZE) => ROW_INSET + size + ROW_GAP;

interface FoodPicProps {
  food: Pick<MealIngredient, 'name' | 'photoQuery'>;
  size?: number;
  dim?: boolean;
}

/**
 * Corners and icon grow with the size: 40 gives a radius of 10 and an icon of 18.
 */
export function FoodPic({ food, size = SIZE, dim }: FoodPicProps) {
  const photo = useFoodPhoto(food);
  return (
    <View style={[styles.tile, { width: size, height: size, borderRadius: size / 4 }, dim && styles.dim]}>
      {mealPhotoSkipped(foodPhotoQuery(food)) && (
        <BrovikIcon name="droplet" size={size * 0.45} color={light.tileInk} />
      )}
      {photo && <Photo source={{ uri: photo.thumb }} keep style={StyleSheet.absoluteFill} />}
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', backgroundColor: light.tileBg },
  dim: { opacity: 0.45 },
});
