/*
 * Draws a meal in layers: a tint made from its name, the drawing for its kind, and the dish photo
 * on top once the hook returns one. The drawing stays mounted below, so the tile has a picture
 * while the photo is still missing. A meal whose kind comes out as the empty plate also gets the
 * food its name mentions.
 */
import { foodKindByWords, type Meal } from '@brovik/shared';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { mediaSource } from '@/api/media';
import { Photo } from '@/ui';
import { Picture } from '@/ui/picture';

import { mealArt } from '../meal-art';
import { mealKind } from '../meal-kind';
import { useDishPhoto } from '../photos';
import { mealTint } from './meal-look';

/** Above this height a picture is worth its full size. */
const LARGE = 120;

interface MealTileProps {
  meal: Pick<Meal, 'id' | 'name'> & { emoji?: string };
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/** A meal's picture: its drawing, and over it the photo once there is one. */
export function MealTile({ meal, size = 92, style }: MealTileProps) {
  const photo = useDishPhoto(meal);
  // The style may be a nested array or missing, so it is flattened before its height is read.
  const { height: given } = StyleSheet.flatten(style) ?? {};
  // Only a height in numbers can be calculated with; for one in percent the art and the photo's
  // resolution go by `size`.
  const height = typeof given === 'number' ? given : size;
  const art = Math.round(height * 0.96);
  const [from, to] = mealTint(meal.name);
  const tint = `linear-gradient(145deg, ${from}, ${to})`;
  return (
    <View
      style={[
        styles.tile,
        {
          width: size,
          height: size,
          borderRadius: size > LARGE ? 22 : 16,
          experimental_backgroundImage: tint,
          backgroundImage: tint,
        },
        style,
      ]}
    >
      <View aria-hidden style={{ width: art, height: art }}>
        <Picture source={mealArt(meal)} />
        <OnPlate meal={meal} size={art} />
      </View>
      {photo && (
        <Photo
          source={{ uri: height > LARGE ? photo.url : photo.thumb }}
          keep
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}

/** A plate isn't left empty when the meal's name says what lies on it. */
function OnPlate({ meal, size }: { meal: MealTileProps['meal']; size: number }) {
  const food = mealKind(meal) === 'plate' ? foodKindByWords(meal.name) : undefined;
  if (!food) return null;
  // Fractions of the drawing, so the food keeps its place at any size: 0.27 + 0.46 / 2 = 0.5
  // centres it across, and 0.2 + 0.23 = 0.43 puts it a little above the middle.
  const place = { left: size * 0.27, top: size * 0.2, width: size * 0.46, height: size * 0.46 };
  return (
    <Photo source={mediaSource(`/v2/media/food/${food}`)} fit="contain" style={[styles.onPlate, place]} />
  );
}

const styles = StyleSheet.create({
  tile: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', borderCurve: 'continuous' },
  onPlate: { position: 'absolute' },
});
