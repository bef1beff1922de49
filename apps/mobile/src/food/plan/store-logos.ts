/*
 * Joins two tables by store id: the bundled SVG of each mark and its measured size from
 * STORE_SIZES, so that a screen can scale a mark without distorting it. All entries are built
 * once, when the module loads. Both tables are Records over MealStoreId, so a new id doesn't
 * compile until it has a size there and a logo here.
 */
import type { MealStoreId } from '@brovik/shared';

import albertsons from '../../../assets/stores/albertsons.svg';
import aldi from '../../../assets/stores/aldi.svg';
import bjs from '../../../assets/stores/bjs.svg';
import costco from '../../../assets/stores/costco.svg';
import food_lion from '../../../assets/stores/food_lion.svg';
import giant from '../../../assets/stores/giant.svg';
import harris_teeter from '../../../assets/stores/harris_teeter.svg';
import heb from '../../../assets/stores/heb.svg';
import hy_vee from '../../../assets/stores/hy_vee.svg';
import kroger from '../../../assets/stores/kroger.svg';
import lidl from '../../../assets/stores/lidl.svg';
import meijer from '../../../assets/stores/meijer.svg';
import publix from '../../../assets/stores/publix.svg';
import safeway from '../../../assets/stores/safeway.svg';
import shoprite from '../../../assets/stores/shoprite.svg';
import sprouts from '../../../assets/stores/sprouts.svg';
import stater_bros from '../../../assets/stores/stater_bros.svg';
import stop_and_shop from '../../../assets/stores/stop_and_shop.svg';
import target from '../../../assets/stores/target.svg';
import trader_joes from '../../../assets/stores/trader_joes.svg';
import walmart from '../../../assets/stores/walmart.svg';
import wegmans from '../../../assets/stores/wegmans.svg';
import whole_foods from '../../../assets/stores/whole_foods.svg';
import winco from '../../../assets/stores/winco.svg';
import { STORE_SIZES } from './store-sizes';

/**
 * The id only picks the size, and src is passed through as it is. The compiler can't tell one
 * image from another, so the key, the id and the import of an entry have to be kept in step by
 * hand.
 */
const logo = (id: MealStoreId, src: number) => {
  // Width comes first in the pair: kroger's [354, 132] becomes w 354 and h 132.
  const [w, h] = STORE_SIZES[id];
  return { src, w, h };
};

/** The word mark of each store, with its proportions. */
export const STORE_LOGOS: Record<MealStoreId, { src: number; w: number; h: number }> = {
  walmart: logo('walmart', walmart),
  kroger: logo('kroger', kroger),
  target: logo('target', target),
  aldi: logo('aldi', aldi),
  publix: logo('publix', publix),
  trader_joes: logo('trader_joes', trader_joes),
  food_lion: logo('food_lion', food_lion),
  sprouts: logo('sprouts', sprouts),
  whole_foods: logo('whole_foods', whole_foods),
  costco: logo('costco', costco),
  bjs: logo('bjs', bjs),
  safeway: logo('safeway', safeway),
  wegmans: logo('wegmans', wegmans),
  heb: logo('heb', heb),
  meijer: logo('meijer', meijer),
  stop_and_shop: logo('stop_and_shop', stop_and_shop),
  shoprite: logo('shoprite', shoprite),
  stater_bros: logo('stater_bros', stater_bros),
  winco: logo('winco', winco),
  albertsons: logo('albertsons', albertsons),
  giant: logo('giant', giant),
  harris_teeter: logo('harris_teeter', harris_teeter),
  hy_vee: logo('hy_vee', hy_vee),
  lidl: logo('lidl', lidl),
};
