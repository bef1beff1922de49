/*
 * Sums up one week of the meal plan: the share of the budget, notes on missing days and on the
 * store's price, a line about the pantry, and four buttons that call back to the parent. The week,
 * its plan and its shopping list are props, while settings and stock are read from the plan and
 * pantry stores. A card above the summary can appear once the week's food was taken from the
 * pantry, and it lets the user take that back through the pantry store. Without a plan, the card,
 * the notes and the buttons are left out.
 */
import {
  counted,
  type DayDate,
  localDay,
  MEAL_DAY_LABEL,
  MEAL_REVISIONS_PER_PLAN,
  type MealPlan,
  mealShopList,
  mealWeekday,
  type ShopList,
  weekHolds,
} from '@brovik/shared';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { failureText } from '@/api/req';
import { BrovikIcon, Card, haptic, LinkBtn, light, Ring, showToast, T } from '@/ui';

import { StorePill } from '../plan/cards/store-logo';
import { paidFor, tookStock } from '../plan/left-over';
import { isPrep, mealsWord } from '../plan/meals';
import { usePantry } from '../plan/pantry-store';
import { useMealPlan } from '../plan/plan-store';
import { useThisWeek } from '../plan/use-this-week';
import { plainList } from '../plan/use-week-plan';
import { nextWeek, ofPlan, usd, weekRange } from '../plan/weeks';
import { WeekAction } from './week-action';
import { onlyDays, overBudget } from './week-budget';

interface WeekSummaryProps {
  week: DayDate;
  plan: MealPlan | null;
  /**
   * While undefined, the pantry line and the store's warning are left out, and the grocery count
   * comes from the plan instead.
   */
  shop: ShopList | undefined;
  onGrocery: () => void;
  onRedo: () => void;
  onChange: () => void;
  onPantry: () => void;
}

/** The week at a glance: what it costs, what it feeds, and the ways on from it. */
export function WeekSummary({ week, plan, shop, ...actions }: WeekSummaryProps) {
  const prefs = useMealPlan((state) => state.prefs);
  // The plan's own budget comes first, so changing the settings doesn't alter the share of a week
  // that has a plan. With neither it is 0, which the next lines must not divide by.
  const budget = plan?.budgetUsd ?? prefs?.budgetUsd ?? 0;
  const total = plan?.totalUsd ?? 0;
  // A fraction, where 1 is the whole budget: $60 of $80 gives 0.75 and reads 75%. The danger
  // colour tests the unrounded value, so 1.004 reads 100% and is coloured already.
  const share = budget ? total / budget : 0;
  const store = plan?.store ?? prefs?.store;
  const current = useThisWeek();
  const next = useMealPlan((known) => nextWeek(known));
  // Other weeks have no name and are titled by their dates.
  const title = week === current ? 'This week' : week === next ? 'Next week' : weekRange(week);
  // Compares the store's price, while the ring uses the plan's total. The warning can therefore
  // show with the ring below 100%.
  const over = plan && shop && overBudget(shop.storeUsd, plan);
  // Needs the settings too, since a plan counts as partial only against the days that they plan.
  const only = plan && prefs && onlyDays(plan, prefs);
  return (
    <>
      <CountedCard week={week} plan={plan} />
      <Card level={2} style={styles.card}>
        <View style={styles.top}>
          <Ring size={92} stroke={9} value={share} aria-label="Part of the budget">
            <T num style={[styles.percent, share > 1 && styles.over]}>{`${Math.round(share * 100)}%`}</T>
            <T muted style={styles.small}>
              of budget
            </T>
          </Ring>
          <View style={styles.texts}>
            <T v="h2" role="heading" aria-level={2}>
              {title}
            </T>
            <T v="cap" muted>{`${weekRange(week)} · ${plan ? mealsWord(plan) : '0 meals'}`}</T>
            <T num style={styles.total}>
              {usd(total)}
              <T v="sub" muted>{` of $${budget}`}</T>
            </T>
            {only && (
              <T v="cap" muted>
                {`For ${only} only. `}
                {week === current && (
                  <T
                    v="cap"
                    accent
                    role="link"
                    onPress={() => useMealPlan.getState().setWeek(next)}
                    style={styles.bold}
                  >
                    See next week
                  </T>
                )}
              </T>
            )}
            {over && (
              <T v="cap" style={styles.note}>
                {over}
              </T>
            )}
            {store && <StorePill store={store} />}
          </View>
        </View>
        {plan?.note && (
          <T v="cap" style={styles.note}>
            {plan.note}
          </T>
        )}
        {shop && <PantryLine week={week} totalUsd={total} shop={shop} />}
        {plan && <Actions plan={plan} shop={shop} {...actions} />}
      </Card>
    </>
  );
}

interface PantryLineProps {
  week: DayDate;
  totalUsd: number;
  shop: ShopList;
}

/** What the pantry saves this week, or what this week leaves in it. */
function PantryLine({ week, totalUsd, shop }: PantryLineProps) {
  const { covered, storeUsd, carryUsd } = shop;
  // Silent only if the pantry covers nothing and less than 50 cents would stay in it.
  if (covered.length === 0 && carryUsd < 0.5) return null;
  const { leftUsd } = paidFor(totalUsd, shop);
  // One message or the other: once the pantry covers something, the amount that stays for later
  // isn't mentioned. The clause about leftovers is added only when leftUsd isn't 0.
  const rest =
    covered.length > 0
      ? ofPlan(` Your pantry covers ${counted(covered.length, 'thing')} this week.`, week)
      : ` ${usd(carryUsd)} of it stays in your pantry for later weeks${leftUsd ? `, and ${usd(leftUsd)} is left over in fresh and opened packs` : ''}.`;
  return (
    <View style={styles.pantry}>
      <BrovikIcon name="card" size={18} color={light.accent} />
      <T v="cap" style={styles.pantryText}>
        <T v="cap" style={styles.bold}>{`${usd(storeUsd)} at the store.`}</T>
        {rest}
      </T>
    </View>
  );
}

/**
 * The plan can't be null here, as the summary renders the actions only when there is one. The list
 * may still be undefined.
 */
type ActionsProps = Omit<WeekSummaryProps, 'week' | 'plan'> & { plan: MealPlan; shop?: ShopList };

function Actions({ plan, shop, onGrocery, onRedo, onChange, onPantry }: ActionsProps) {
  // Counts the items with more than half a gram left, so one at 0.5 g or below is treated as used
  // up. Before the store has items, the empty default gives 0 and the button reads just "Pantry".
  const stocked = usePantry(
    ({ items = {} }) => Object.values(items).filter(({ grams }) => grams > 0.5).length,
  );
  // A plan without a revision count is taken as unchanged, with the full allowance left.
  const left = MEAL_REVISIONS_PER_PLAN - (plan.revisions ?? 0);
  // The number left is added from the first revision on. With none left only the label changes:
  // the button stays enabled and still calls onChange.
  const change =
    left <= 0 ? 'Swap a meal' : `Change something${left < MEAL_REVISIONS_PER_PLAN ? ` · ${left} left` : ''}`;
  const things = (shop?.items ?? plainList(plan)).length;
  return (
    <View style={styles.actions}>
      <View style={styles.row}>
        <WeekAction tinted icon="list" label={`Grocery list · ${things}`} grow={1.7} onPress={onGrocery} />
        <WeekAction onCard icon="repeat" label="Redo" onPress={onRedo} />
      </View>
      <View style={styles.row}>
        <WeekAction onCard icon="comment" label={change} grow={1.4} onPress={onChange} />
        <WeekAction
          onCard
          icon="utensils"
          label={stocked > 0 ? `Pantry · ${stocked}` : 'Pantry'}
          onPress={onPantry}
        />
      </View>
    </View>
  );
}

/** Says that the week's food came out of the pantry, for whoever didn't cook it. */
function CountedCard({ week, plan }: { week: DayDate; plan: MealPlan | null }) {
  // The pantry's record of this one week; without one the card isn't shown.
  const pantry = usePantry(({ weeks }) => weeks[week]);
  const [isSkipping, setSkipping] = useState(false);
  // The record must be counted and still undoable, and today is checked against the week. Both
  // hooks stand above this return, because React needs the same hooks to run in each render.
  if (!plan || !pantry?.counted || !pantry.undoable || !weekHolds(week, localDay())) return null;
  // The list is rebuilt from the stock and packs in the week's own record, not from the list that
  // the summary was given. While a skip is running the card is gone, so it can't be pressed twice.
  if (isSkipping || !tookStock(plan.checked, mealShopList(plan, pantry.stock, pantry.packs))) return null;
  // Without a prep day, the weekday on which the week starts is named.
  const prepDay = MEAL_DAY_LABEL[plan.prep?.day ?? mealWeekday(week)];
  // Success and failure of the store's skip both become a text for the toast. As the second
  // handler returns instead of throwing, the lines after the await run in either case.
  const skip = async () => {
    haptic.medium();
    setSkipping(true);
    const text = await usePantry
      .getState()
      .skip(week)
      .then(
        () => 'Not counted: nothing came out of your pantry.',
        (error) => failureText(error, "Couldn't change that."),
      );
    // After a failure this brings the card back, provided that the record still meets the
    // conditions above, and the user can try again.
    setSkipping(false);
    showToast({ text });
  };
  return (
    <Card level={2} style={styles.counted}>
      <BrovikIcon name="check" size={22} color={light.accent} />
      <View style={styles.countedTexts}>
        <T v="h3">{isPrep(plan) ? `${prepDay}'s prep is counted` : 'This week is counted'}</T>
        <T v="cap" muted>
          This week's amounts came out of your pantry.
        </T>
        <View style={styles.link}>
          <LinkBtn
            quiet
            label={`I didn't ${isPrep(plan) ? 'prep' : 'cook'} this week`}
            onPress={() => void skip()}
          />
        </View>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 14 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  texts: { flex: 1, minWidth: 0, gap: 3 },
  percent: { fontSize: 21, lineHeight: 25, fontWeight: '700' },
  over: { color: light.danger },
  small: { fontSize: 11, lineHeight: 14 },
  total: { fontSize: 20, lineHeight: 26, fontWeight: '700' },
  note: { color: light.warnInk },
  pantry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 12,
    borderRadius: 13,
    borderCurve: 'continuous',
    backgroundColor: light.accentWash,
  },
  pantryText: { flex: 1 },
  bold: { fontWeight: '700' },
  actions: { gap: 8 },
  // What doesn't fit beside the other is read in full below it.
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  counted: { flexDirection: 'row', gap: 12 },
  countedTexts: { flex: 1, minWidth: 0, gap: 4 },
  link: { alignSelf: 'flex-start' },
});
