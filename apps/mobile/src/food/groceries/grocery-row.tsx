import type { GroceryItem } from '@brovik/shared';
import { StyleSheet } from 'react-native';

import { Check, light, ROW_GAP, ROW_INSET, Row, T } from '@/ui';

import { keepTogether } from '../log/item-amounts';
import { FoodPic, foodPicInset } from '../plan/cards/food-pic';

const CHECK = 22;
/** Where the text of a row with a picture begins. */
export const GROCERY_INSET = foodPicInset() + CHECK + ROW_GAP;
/** The same without a picture. */
export const PLAIN_GROCERY_INSET = ROW_INSET + CHECK + ROW_GAP;

interface GroceryRowProps {
  name: string;
  amount: string;
  isInCart: boolean;
  onPress: () => void;
  /** Shows its picture. */
  food?: Pick<GroceryItem, 'name' | 'photoQuery'>;
  sub?: string;
  price?: string;
}

/** A thing to buy: a press anywhere on it puts it into the cart, or back. */
export const GroceryRow = ({ name, amount, isInCart, onPress, food, sub, price }: GroceryRowProps) => (
  <Row
    checked={isInCart}
    onPress={onPress}
    chevron={false}
    lead={
      <>
        <Check square on={isInCart} />
        {food && <FoodPic food={food} dim={isInCart} />}
      </>
    }
    label={
      <T muted={isInCart} style={isInCart && styles.inCart}>
        {`${name} · ${keepTogether(amount).replace(/([,×])\s/g, '$1 ')}`}
      </T>
    }
    sub={sub}
    value={
      price && (
        <T num muted={isInCart} style={styles.price}>
          {price}
        </T>
      )
    }
  />
);

const styles = StyleSheet.create({
  inCart: { textDecorationLine: 'line-through', textDecorationColor: light.text2 },
  price: { fontSize: 15, lineHeight: 20, fontWeight: '600' },
});
