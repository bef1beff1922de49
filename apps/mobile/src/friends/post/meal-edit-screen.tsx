/*
 * Loads the meal named in the route and hands it to the edit form. Until it is there a skeleton
 * shows, or what went wrong.
 */
import type { FuelMealLog } from '@brovik/shared';
import { useLocalSearchParams } from 'expo-router';
import { useCallback, useEffect, useState } from 'react';

import { ApiError } from '@/api/req';
import { EditMeal } from '@/food/day/edit-meal';
import { fuelApi } from '@/food/fuel/fuel-api';
import { Empty, LoadError, Page, Skeleton, useCloseTo } from '@/ui';

/**
 * With neither field set the meal is still loading. `error` is the HTTP status, or 0 when the
 * failure was no `ApiError`, so compare it with undefined and don't test it for truth.
 */
type Loaded = { meal?: FuelMealLog; error?: number };

/** Changes a meal of the user's own that friends see as a post. */
export function MealEditScreen() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const [{ meal, error }, setLoaded] = useState<Loaded>({});
  const [done, setDone] = useState(false);
  const close = useCloseTo('/squad');

  // Returns its own cleanup: when the id changes or the screen goes, a late answer is ignored.
  const load = useCallback(() => {
    let wanted = true;
    fuelApi.meal(id).then(
      (answer) => wanted && setLoaded(answer),
      (failure) => wanted && setLoaded({ error: failure instanceof ApiError ? failure.status : 0 }),
    );
    return () => {
      wanted = false;
    };
  }, [id]);
  useEffect(load, [load]);
  // The form holds the screen for as long as it is there.
  useEffect(() => {
    // Setting `done` first swaps the form for the skeleton; this effect runs after that render,
    // when the form no longer holds the screen.
    if (done) close();
  }, [done, close]);

  if (meal && !done) return <EditMeal meal={meal} onDone={() => setDone(true)} />;
  return (
    <Page title="Edit meal">
      {error === undefined ? (
        <>
          <Skeleton height={36} />
          <Skeleton height={220} />
        </>
      ) : error === 404 ? (
        <Empty icon="utensils" title="This meal is gone" sub="It was removed from your food log." />
      ) : (
        <LoadError what="this meal" onRetry={load} />
      )}
    </Page>
  );
}
