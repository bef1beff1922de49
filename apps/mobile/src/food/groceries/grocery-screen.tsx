/*
 * Shows what to buy for one planned week, what it costs and what the pantry already covers. The
 * asked plan is combined with the pantry's week into a shop list; until that is there, a plain
 * list made from the plan alone takes its place. Both feed the same rows and summary, and a press
 * on a row changes the plan's checked keys in the plan store, from which cart counts, amounts and
 * the shared text follow. The wording about money depends on whether the list is known and whether
 * shopping has begun.
 */
import {
  counted,
  type DayDate,
  dotted,
  FUEL_AISLE_LABEL,
  type MealPlan,
  mealPhotoKey,
  mealStore,
  type ShopLine,
  type ShopList,
  sumOf,
} from '@brovik/shared';
import { router } from 'expo-router';
import { Fragment, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFeatures } from '@/store/settings';
import {
  Btn,
  Card,
  Empty,
  Group,
  IconTile,
  LinkBtn,
  LoadError,
  Page,
  ProgressBar,
  Row,
  Skeleton,
  T,
} from '@/ui';

import { FoodPic, foodPicInset } from '../plan/cards/food-pic';
import { PhotoCredits } from '../plan/cards/photo-credit';
import { StorePill } from '../plan/cards/store-logo';
import { haveHref } from '../plan/hrefs';
import { paidFor } from '../plan/left-over';
import { usePantry } from '../plan/pantry-store';
import { useAllMealPhotos, useMealPhotos } from '../plan/photos';
import { useMealPlan } from '../plan/plan-store';
import { useAskedPlan } from '../plan/use-asked-plan';
import { plainList, useWeekShop } from '../plan/use-week-plan';
import { ofPlan, usd } from '../plan/weeks';
import { GROCERY_INSET, GroceryRow } from './grocery-row';
import { SavedWeeks } from './saved-weeks';
import { shareGroceries } from './share-groceries';
import { byAisles, lineAtHome, lineToBuy, toBuyText, usdLeft } from './shopping';
import { hasStock } from './stock';

/** What to buy for a planned week. */
export function GroceryScreen() {
  // An undefined plan is still being read or has failed, while null is a known absence and leads
  // to the empty page.
  const { week, plan, failed, retry } = useAskedPlan();
  // The computer's menu leads here with and without it.
  const { mealPrep } = useFeatures().features;
  const { shop, week: pantry } = useWeekShop(week, plan);
  // Falls back to the plain list while the shop list is unknown, so that the groceries can be read
  // and checked off without the pantry. With neither list nor plan it is empty.
  const items = useMemo(() => shop?.items ?? (plan ? plainList(plan) : []), [shop, plan]);
  return (
    <Page
      title="Grocery list"
      right={
        plan && items.length > 0
          ? {
              label: 'Share',
              // Words the amounts with the same function as the rows, so that the shared list
              // agrees with the screen.
              onPress: () =>
                void shareGroceries(items, plan.checked, (line) => toBuyText(line, plan.checked)),
            }
          : undefined
      }
    >
      <SavedWeeks week={week} />
      {plan === undefined ? (
        failed ? (
          <LoadError what="the grocery list" onRetry={retry} />
        ) : (
          <Skeleton height={300} />
        )
      ) : plan && (items.length > 0 || shop?.covered.length) ? (
        <List week={week} plan={plan} items={items} shop={shop} isCounted={pantry?.counted ?? false} />
      ) : (
        <Empty
          icon="list"
          title="Nothing to buy yet"
          sub={
            mealPrep
              ? 'Build the week on Meal prep and its ingredients land here.'
              : 'Meal prep is off. Profile › Features turns it on.'
          }
        />
      )}
    </Page>
  );
}

/**
 * What the list and its summary share. Without a shop, the items are the plain ones and nothing is
 * known to be covered.
 */
interface ListProps {
  week: DayDate;
  plan: MealPlan;
  items: readonly ShopLine[];
  shop: ShopList | undefined;
  isCounted: boolean;
}

function List({ week, plan, items, shop, isCounted }: ListProps) {
  const covered = shop?.covered ?? [];
  const all = [...items, ...covered];
  // Asks for a pantry key and a pack, as weekFoods does when it picks foods for the sheet, so the
  // question isn't put when that sheet would have nothing to list. Covered lines count too.
  const asksAtHome = shop && !isCounted && all.some(({ pantry, pack }) => pantry && pack);
  const aisles = byAisles(items);
  // The first aisle with a food that the pantry keeps. The question goes right above it and so
  // appears once, however many such aisles follow. If no line to buy has a pantry key, this is
  // undefined and matches no aisle.
  const keepsIn = aisles.find((group) => group.items.some(({ pantry }) => pantry))?.aisle;
  // Called for its effect, with the result unused: the pictures themselves are read from the
  // shared collection on the next line.
  useMealPhotos(plan.meals);
  const photos = useAllMealPhotos();
  return (
    <>
      <Summary plan={plan} items={items} shop={shop} isCounted={isCounted} />
      {aisles.map((group) => (
        <Fragment key={group.aisle}>
          {asksAtHome && group.aisle === keepsIn && <AtHome week={week} />}
          <Group header={FUEL_AISLE_LABEL[group.aisle]} inset={GROCERY_INSET}>
            {group.items.map((line) => (
              <GroceryRow
                key={line.key}
                name={line.name}
                amount={toBuyText(line, plan.checked)}
                food={line}
                sub={ofPlan(lineToBuy(line, plan.checked), week)}
                price={usd(line.buyUsd)}
                isInCart={plan.checked.includes(line.key)}
                onPress={() => useMealPlan.getState().toggleChecked(week, line.key)}
              />
            ))}
          </Group>
        </Fragment>
      ))}
      {covered.length > 0 && (
        <Group header={`Already in your pantry · ${covered.length}`} inset={foodPicInset()}>
          {covered.map((line) => (
            <Row
              key={line.key}
              lead={<FoodPic food={line} />}
              label={line.name}
              sub={lineAtHome(line, plan.checked)}
            />
          ))}
        </Group>
      )}
      <PhotoCredits photos={all.map(({ photoQuery }) => photos[mealPhotoKey('food', photoQuery)])} />
    </>
  );
}

function Summary({ plan, items, shop, isCounted }: Omit<ListProps, 'week'>) {
  // Counts list lines rather than checked keys, because a key may stay checked after its line has
  // left the list. That keeps the progress at or below 1: 4 of 10 lines give 0.4. A list with
  // nothing left to buy shows a full bar instead of dividing by zero.
  const inCart = items.filter(({ key }) => plan.checked.includes(key)).length;
  // The whole list, including what is already in the cart. What remains to be paid is worked out
  // separately, and shown when the week is counted and the cart is partly filled.
  const toPay = sumOf(items, ({ buyUsd }) => buyUsd);
  // A dish that came after the shopping asks for little more.
  const left = isCounted && inCart > 0 && inCart < items.length && usdLeft(items, plan.checked);
  // What was bought for a dish that has given way isn't on the list.
  const isShopped = isCounted || inCart > 0;
  return (
    <Card level={2} style={styles.summary}>
      <View style={styles.top}>
        <T num style={styles.total}>
          {usd(toPay)}
        </T>
        <StorePill store={plan.store} />
      </View>
      {shop ? (
        <PantryLine
          plan={plan}
          shop={shop}
          total={isShopped ? 'What this list costs at the store.' : 'What you pay at the store.'}
        />
      ) : (
        <T v="sub" muted>
          {ofPlan("This week's food alone. What you pay at the store isn't known yet.", plan.weekStart)}
        </T>
      )}
      <ProgressBar wide value={items.length > 0 ? inCart / items.length : 1} label="In the cart" />
      <T v="cap" muted>
        {dotted(
          counted(items.length, 'item'),
          `${inCart} in the cart`,
          left && `${usd(left)} still to pay`,
          `estimated at ${mealStore(plan.store)?.name}`,
        )}
      </T>
    </Card>
  );
}

interface PantryLineProps {
  plan: MealPlan;
  shop: ShopList;
  /** What the list's sum is. */
  total: string;
}

/**
 * Says one of three things: how many foods the pantry covers, how the sum splits up, or nothing.
 */
function PantryLine({ plan: { totalUsd, weekStart }, shop, total }: PantryLineProps) {
  const { covered, carryUsd } = shop;
  // Covered foods come first: when there are some, the split of the sum isn't shown.
  if (covered.length > 0) {
    return (
      <T v="sub" muted>
        {ofPlan(`${total} Your pantry covers ${counted(covered.length, 'thing')} this week.`, weekStart)}
      </T>
    );
  }
  // Below half a dollar the split isn't worth a sentence, and the total's own line goes with it:
  // 0.49 shows nothing, 0.50 shows the split.
  if (carryUsd < 0.5) return null;
  const { foodUsd, leftUsd } = paidFor(totalUsd, shop);
  return (
    <T v="sub" muted>
      {`${total} `}
      <T style={styles.bold}>{usd(foodUsd)}</T>
      {ofPlan(" is this week's food; ", weekStart)}
      <T style={styles.bold}>{usd(carryUsd)}</T>
      {' stays in your pantry for later weeks'}
      {leftUsd > 0 && (
        <>
          {'; '}
          <T style={styles.bold}>{usd(leftUsd)}</T>
          {' is left over in fresh and opened packs'}
        </>
      )}
      .
    </T>
  );
}

/** Leads to where the user says what needn't be bought. */
function AtHome({ week }: { week: DayDate }) {
  // Selects a boolean, not the items, so that a change in the stock redraws this only when the
  // answer flips. Whoever already has stock gets a short link in place of the explaining card.
  const isKnown = usePantry(({ items }) => hasStock(items));
  const open = () => router.push(haveHref(week));
  if (isKnown) return <LinkBtn label="Have some of these at home? What I have" onPress={open} />;
  return (
    <Card style={styles.atHome}>
      <View style={styles.question}>
        <IconTile name="utensils" />
        <View style={styles.texts}>
          <T v="h3">Have some of these at home?</T>
          <T v="cap" muted>
            Say what you have once. Whatever covers the week comes off the list.
          </T>
        </View>
      </View>
      <Btn kind="secondary" label="What I have" onPress={open} />
    </Card>
  );
}

const styles = StyleSheet.create({
  summary: { gap: 10 },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  total: { fontSize: 34, lineHeight: 41, fontWeight: '700' },
  bold: { fontSize: 15, fontWeight: '700' },
  atHome: { gap: 14 },
  question: { flexDirection: 'row', gap: 12 },
  texts: { flex: 1, minWidth: 0, gap: 2 },
});
