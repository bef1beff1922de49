/*
 * Offers the two things to do with a planned meal: log it, or go and choose another. Logging runs
 * from `open` through `logging` to `logged`, and both a failure and the callback given to the
 * toast lead back to `open`. Swapping only opens a route and changes nothing here.
 */
import type { DayDate, Meal } from '@brovik/shared';
import { router } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Btn, haptic, showFailure } from '@/ui';

import { toastLogged } from '../fuel/toast-logged';
import { swapHref } from '../plan/hrefs';
import { logPlanned } from '../plan/log-planned';
import { slotLabel } from '../plan/meals';

/** Logs the meal as eaten, or puts another in its place. */
export function MealActions({ week, meal }: { week: DayDate; meal: Meal }) {
  // Kept only in this component: it starts as `open` each time it mounts, whatever was logged
  // before.
  const [state, setState] = useState<'open' | 'logging' | 'logged'>('open');
  async function log() {
    setState('logging');
    try {
      const logged = await logPlanned(meal, week);
      haptic.success();
      setState('logged');
      // The callback makes the button usable again, so the meal can be logged once more.
      toastLogged(logged, undefined, () => setState('open'));
    } catch (error) {
      haptic.warning();
      // Back to `open`, so that the user can try again.
      setState('open');
      showFailure("Couldn't log it", error);
    }
  }
  const isLogged = state === 'logged';
  return (
    <View style={styles.row}>
      <View style={styles.wide}>
        <Btn
          icon={isLogged ? 'check' : 'plus'}
          label={isLogged ? 'Logged' : `Log as ${slotLabel(meal).toLowerCase()}`}
          loading={state === 'logging'}
          disabled={isLogged}
          onPress={() => void log()}
        />
      </View>
      <View style={styles.narrow}>
        <Btn
          kind="secondary"
          icon="repeat"
          label="Swap"
          onPress={() => router.push(swapHref(week, meal.id))}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  wide: { flex: 1.6 },
  narrow: { flex: 1 },
});
