import {
  type DayDate,
  type MealPantryWeek,
  type MealPlan,
  mealShopList,
  type ShopLine,
  type ShopList,
} from '@brovik/shared';
import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useMemo, useState } from 'react';

import { useFresh } from '@/store/use-fresh';
import { useLoad } from '@/store/use-load';
import { whenOutdated } from '@/store/when-outdated';

import { usePantry } from './pantry-store';
import { useMealPlan } from './plan-store';
import { useThisWeek } from './use-this-week';

const PACK_RETRIES = 3;
const PACK_RETRY_MS = 6000;

export interface WeekPlan {
  /** null for a week without one, nothing until read. */
  plan: MealPlan | null | undefined;
  failed: boolean;
  retry: () => void;
}

/** A week's plan, read again each time that the screen or the app comes to the front, and on each new day. */
export function useWeekPlan(week: DayDate, enabled = true): WeekPlan {
  const [failed, setFailed] = useState<DayDate>();
  const plan = useMealPlan(({ plans }) => plans[week]);
  const read = useCallback(() => {
    if (!enabled) return;
    useMealPlan
      .getState()
      .loadWeek(week)
      .then(
        () => setFailed((other) => (other === week ? undefined : other)),
        () => setFailed(week),
      );
  }, [week, enabled]);
  useFresh(read);
  return { plan: enabled ? plan : undefined, failed: failed === week, retry: read };
}

/** A plan as the screen below has read it. When the page was loaded anew there is none, and nothing is read yet. */
export function useHeldPlan(week: DayDate): MealPlan | null | undefined {
  const plan = useMealPlan(({ plans }) => plans[week]);
  const isRead = plan !== undefined;
  useEffect(() => {
    if (isRead || !week) return;
    const { prefs, loadPrefs, loadWeek } = useMealPlan.getState();
    if (prefs === undefined) loadPrefs().catch(() => {});
    loadWeek(week).catch(() => {});
  }, [isRead, week]);
  return plan;
}

/** The plan of the week that today lies in. */
export function useCurrentPlan(enabled = true): WeekPlan & { week: DayDate } {
  const prefs = useMealPlan((state) => state.prefs);
  const readPrefs = useCallback(() => {
    const { prefs: known, loadPrefs } = useMealPlan.getState();
    if (enabled && known === undefined) loadPrefs().catch(() => {});
  }, [enabled]);
  useFresh(readPrefs);
  const week = useThisWeek();
  const read = useWeekPlan(week, enabled && prefs !== undefined);
  useLookAround(week, read.plan);
  return { week, ...read };
}

/** Whether this week's lack of a plan still has to be looked into, and whether that couldn't be done yet. */
export function useLookAround(
  week: DayDate,
  plan: MealPlan | null | undefined,
): { isOpen: boolean; failed: boolean; look: () => void } {
  const current = useThisWeek();
  const isOpen = useMealPlan(
    ({ prefs, lookedAround }) => Boolean(prefs) && plan === null && week === current && lookedAround !== week,
  );
  const [failed, look] = useLoad(
    useCallback(async () => {
      if (isOpen) await useMealPlan.getState().lookAround();
    }, [isOpen]),
  );
  return { isOpen, failed, look };
}

/** A plan's own list, for as long as it isn't known what is at home, nor how the store sells it. */
export const plainList = (plan: MealPlan): ShopLine[] => mealShopList(plan, {}, {}).items;

const lacksPack = ({ items, covered }: ShopList) =>
  [...items, ...covered].some(({ pantry, pack }) => pantry && !pack);

/** What to buy for a plan, beside what is at home. */
export function useWeekShop(
  week: DayDate,
  plan: MealPlan | null | undefined,
): { shop: ShopList | undefined; week: MealPantryWeek | undefined; failed: boolean; retry: () => void } {
  const [failed, setFailed] = useState(false);
  const pantry = usePantry(({ weeks }) => weeks[week]);
  const shop = useMemo(
    () => (plan && pantry ? mealShopList(plan, pantry.stock, pantry.packs) : undefined),
    [plan, pantry],
  );
  const load = useCallback(
    () =>
      void usePantry
        .getState()
        .load(week)
        .then(
          () => setFailed(false),
          () => setFailed(true),
        ),
    [week],
  );
  useFocusEffect(
    useCallback(() => {
      load();
      return whenOutdated(load);
    }, [load]),
  );
  // New meals need packs that weren't asked for yet; others the backend fills in as it finds the store's prices.
  const isMissing = shop !== undefined && lacksPack(shop);
  useEffect(() => {
    if (!isMissing) return;
    load();
    let retries = 0;
    const timer = setInterval(() => {
      if (++retries > PACK_RETRIES) clearInterval(timer);
      else load();
    }, PACK_RETRY_MS);
    return () => clearInterval(timer);
  }, [isMissing, load]);
  return { shop, week: pantry, failed, retry: load };
}
