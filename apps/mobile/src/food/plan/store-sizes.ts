import type { MealStoreId } from '@brovik/shared';

/** Width and height of each store's mark: none is wider than 450 or higher than 132. */
export const STORE_SIZES: Record<MealStoreId, readonly [w: number, h: number]> = {
  walmart: [450, 106],
  kroger: [354, 132],
  target: [95, 132],
  aldi: [110, 132],
  publix: [450, 97],
  trader_joes: [450, 49],
  food_lion: [450, 68],
  sprouts: [450, 117],
  whole_foods: [132, 132],
  costco: [448, 132],
  bjs: [132, 132],
  safeway: [450, 83],
  wegmans: [384, 132],
  heb: [407, 132],
  meijer: [338, 132],
  stop_and_shop: [450, 83],
  shoprite: [160, 132],
  stater_bros: [450, 131],
  winco: [347, 132],
  albertsons: [450, 70],
  giant: [450, 125],
  harris_teeter: [450, 73],
  hy_vee: [387, 132],
  lidl: [132, 132],
};
