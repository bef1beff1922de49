import { dotted, type FuelFood } from '@brovik/shared';
import { useCallback, useEffect, useState } from 'react';

import { whenOutdated } from '@/store/when-outdated';
import { haptic } from '@/ui';

import { fuelApi } from '../fuel/fuel-api';
import { servingLabel, type WeightUnit, weightText } from '../fuel/weight-unit';

const PAUSE_MS = 350;
const LEAST_TEXT = 2;

/** What has arrived for one text. */
type Answers = {
  text: string;
  foods?: FuelFood[];
  /** The restaurant chain that the text names. */
  chain?: string;
  failed?: boolean;
  menu?: FuelFood[];
  menuDone?: boolean;
};

/** `last` is the latest answer that had something to show, maybe of an earlier text. */
type Found = { current?: Answers; last?: Answers };

const hasSomething = ({ foods, failed, menu }: Answers) => !!foods || !!failed || !!menu?.length;

/** Takes in a part of the answer for `text`. */
function withAnswer({ current, last }: Found, part: Answers): Found {
  const next = { ...(current?.text === part.text && current), ...part };
  return { current: next, last: hasSomething(next) ? next : last };
}

export type FoodSearch = {
  /** Nothing while nothing usable has arrived. */
  foods?: FuelFood[];
  /** They belong to an earlier text. */
  stale: boolean;
  loading: boolean;
  failed: boolean;
  /** The restaurant chain whose menu is still being looked up. */
  menuFor?: string;
  /** Looks the same text up once more. */
  retry: () => void;
};

/** What a screen shows for a text, the restaurant's own foods first. */
function shownFor(text: string, { current, last }: Found): Omit<FoodSearch, 'retry'> {
  if (text.length < LEAST_TEXT) return { stale: false, loading: false, failed: false };
  const own = current?.text === text ? current : undefined;
  const shown = own && hasSomething(own) ? own : last;
  const menu = shown?.menu ?? [];
  const inMenu = new Set(menu.map(({ key }) => key));
  return {
    foods: shown && [...menu, ...(shown.foods ?? []).filter(({ key }) => !inMenu.has(key))],
    stale: !!shown && shown.text !== text,
    loading: !((own?.foods || own?.failed) && own.menuDone),
    failed: !!own?.failed && !!own.menuDone && !own.menu?.length,
    menuFor: own?.menuDone ? undefined : own?.chain,
  };
}

/** Looks a typed text up among the foods and, where it names a restaurant, on its menu. */
export function useFoodSearch(typed: string): FoodSearch {
  const text = typed.trim();
  const [found, setFound] = useState<Found>({});
  const [tries, setTries] = useState(0);
  const retry = useCallback(() => setTries((before) => before + 1), []);

  useEffect(() => {
    if (text.length < LEAST_TEXT) {
      setFound({});
      return;
    }
    let isCurrent = true;
    const take = (part: Omit<Answers, 'text'>) => {
      if (isCurrent) setFound((before) => withAnswer(before, { text, ...part }));
    };
    const pause = setTimeout(() => {
      let answered = false;
      fuelApi.search(text).then(
        ({ foods, chain }) => {
          answered = true;
          take({ foods, failed: false, ...(chain && { chain }) });
        },
        () => take({ failed: true }),
      );
      fuelApi.menu(text).then(
        ({ foods }) => {
          if (foods.length > 0 && answered && isCurrent) haptic.soft();
          take({ menu: foods, menuDone: true });
        },
        () => take({ menuDone: true }),
      );
    }, PAUSE_MS);
    return () => {
      isCurrent = false;
      clearTimeout(pause);
    };
  }, [text, tries]);

  const shown = shownFor(text, found);
  const { failed } = shown;
  useEffect(() => (failed ? whenOutdated(retry) : undefined), [failed, retry]);
  return { ...shown, retry };
}

/** "1 cup · 240 g · Brand" */
export function foodSub({ servings, brand }: FuelFood, unit: WeightUnit): string {
  const [serving] = servings;
  if (!serving) return brand ?? '';
  const label = servingLabel(serving, unit);
  const weight = weightText(serving.grams, unit);
  return dotted(label, label !== weight && weight, brand);
}
