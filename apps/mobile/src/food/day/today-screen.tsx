/*
 * Draws the food day and the quick ways to add to it. TodayScreen starts the reads, waits until
 * the day and what stands beside it can be shown, then hands the same NutritionDay to Targets,
 * Meals and Body, so the ring, the slots and the water row agree. A text from the water shortcut
 * travels through useStatus down to the water row. A tap on a bottle saves through the store,
 * while the other rows written out here open a route.
 */
import {
  dotted,
  effectiveMacroTargets,
  FUEL_SLOTS,
  fmt,
  kcalTargetWithBurned,
  localDay,
  type MassUnit,
  mealSlot,
  type NutritionDay,
} from '@brovik/shared';
import { router } from 'expo-router';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { SourcesInfo } from '@/sources/sources-info';
import { useStore } from '@/store';
import { useFeatures } from '@/store/settings';
import { useMassUnit } from '@/store/units';
import { Btn, Card, Group, LoadError, light, Page, Press, Row, Skeleton, showFailure } from '@/ui';

import { CoachOffLink } from '../check-in/card-mode';
import { CheckinCard } from '../check-in/check-in-card';
import { DayRing } from '../fuel/day-ring';
import { useFuel } from '../fuel/fuel-store';
import { weightTexts } from '../fuel/texts';
import { useShownTogether } from '../fuel/use-shown-together';
import { WaterDots } from '../fuel/water-dots';
import { keepUnits } from '../log/item-amounts';
import { useBurnedDay } from './burned';
import { useBurnedRow } from './burned-row';
import { microsLine } from './micro-levels';
import { SlotEntry } from './slot-entry';
import { readToday, useThisDay } from './use-day-read';
import { useStatus } from './use-status';
import { useCheckinPopUp, useFreshDay, usePlannedToday, useReadyPreps, useUsualNow } from './use-today';
import { useWaterShortcut } from './use-water-shortcut';
import { ouncesOfTap, waterOf } from './water';

/** The day: what was eaten and drunk, and the quickest ways to add to it. */
export function TodayScreen({ top }: { top?: ReactNode }) {
  const day = useThisDay();
  const hasFailed = useStore((state) => state.nutritionError);
  const [status, showStatus] = useStatus();
  // Starts the reads that fill the stores used below, and repeats them when the screen comes back
  // to the front. Without it the day would be whatever the store already held.
  useFreshDay();
  useCheckinPopUp();
  useWaterShortcut(showStatus);
  const now = useUsualNow();
  // A plan counts as known when meal planning is off or its read has failed, so neither holds back
  // the screen.
  const planned = usePlannedToday();
  const isCheckinKnown = useFuel(({ checkin }) => checkin !== null);
  const isShown = useShownTogether(day !== null, now.isKnown && planned.isKnown && isCheckinKnown);
  const title = top ? 'Food' : 'Today';

  // React needs the same hooks in every render, so those of this component stay above this early
  // return. The error takes the place of the skeletons only while there is no day at all: a failed
  // refresh leaves an earlier day in view.
  if (!day || !isShown) {
    return (
      <Page title={title} gap={12}>
        {top}
        {hasFailed && !day ? (
          <LoadError what="today" onRetry={readToday} />
        ) : (
          [150, 240, 110].map((height) => <Skeleton key={height} height={height} />)
        )}
      </Page>
    );
  }
  return (
    <Page
      title={title}
      gap={12}
      icons={[{ icon: 'calendar', label: 'History', onPress: () => router.push('/fuel/diary') }]}
      footerBackdrop
      footer={<Btn icon="camera" label="Snap a meal" onPress={() => router.push('/fuel/camera')} />}
    >
      {top}
      <CheckinCard />
      <Targets day={day} />
      <Meals day={day} now={now} planned={planned} />
      <Body day={day} status={status} />
      <CoachOffLink />
    </Page>
  );
}

function Targets({ day: { totals, targets } }: { day: NutritionDay }) {
  const burned = useBurnedDay(localDay());
  // Only the calorie target takes in what was burned. The macro targets below are worked out from
  // the saved targets, so exercise doesn't move them.
  const target = kcalTargetWithBurned(targets.kcalTarget, burned.kcal, burned.counts);
  const { carbsTargetG, fatTargetG } = effectiveMacroTargets(targets);
  const caption = `${fmt(totals.kcal)} of ${fmt(target)} kcal eaten`;
  return (
    <Card level={2}>
      {/* Beneath the ring, because the info button is one of its own. */}
      <Press
        aria-label={`Targets, ${caption}`}
        onPress={() => router.push('/fuel/targets')}
        style={styles.beneath}
        hoveredStyle={styles.hovered}
        pressedStyle={styles.pressed}
      />
      <DayRing
        eaten={totals.kcal}
        target={target}
        protein={{ value: totals.proteinG, target: targets.proteinTargetG }}
        carbs={{ value: totals.carbsG, target: carbsTargetG }}
        fat={{ value: totals.fatG, target: fatTargetG }}
        caption={caption}
        action="Targets"
        info={<SourcesInfo topic="food" />}
      />
    </Card>
  );
}

/**
 * The types follow the two hooks, so a change to what they return shows up here when compiling.
 */
interface MealsProps {
  day: NutritionDay;
  now: ReturnType<typeof useUsualNow>;
  planned: ReturnType<typeof usePlannedToday>;
}

/**
 * Sorts the day's meals into their slots. The usual meal is offered in one slot only, that of when
 * the screen was first seen; planned and ready meals are looked up for each slot.
 */
function Meals({ day: { meals }, now, planned: { week, plannedFor } }: MealsProps) {
  const readyFor = useReadyPreps();
  return (
    <Group header="Meals">
      {FUEL_SLOTS.map((slot) => (
        <SlotEntry
          key={slot}
          slot={slot}
          meals={meals.filter((meal) => mealSlot(meal) === slot)}
          usual={slot === now.slot ? now.usual : undefined}
          planned={plannedFor(slot)}
          ready={readyFor(slot)}
          week={week}
        />
      ))}
    </Group>
  );
}

/** Water, weight, exercise and vitamins. */
function Body({ day, status }: { day: NutritionDay; status?: string }) {
  const { features } = useFeatures();
  // Undefined before the trend is read and also when it has no days; weightSub takes both.
  const avgLb = useStore((state) => state.nutritionTrend?.days.at(-1)?.avg7Lb);
  // Worked out even while the weight row is switched off, because useMassUnit is a hook and can't
  // be called conditionally.
  const weight = weightSub(avgLb, day, useMassUnit());
  const { bottles, filled, line } = waterOf(day);
  const burnedRow = useBurnedRow(localDay());
  // Bottles count from 0. With 40 oz bottles and 50 oz drunk, a tap on bottle 2 adds 3 × 40 − 50 =
  // 70 oz, and one on bottle 0, the last full one, takes away 40.
  const tapBottle = (bottle: number) => {
    const ounces = ouncesOfTap(day, bottle);
    // A full bottle before the last full one gives 0, and there is nothing to save.
    if (ounces === 0) return;
    // By then another screen may be open.
    const adding = useStore.getState().addWater(ounces);
    adding.catch((error) => showFailure("Couldn't save your water", error));
  };
  return (
    <Group>
      {features.water && (
        <Row
          icon="droplet"
          label="Water"
          sub={status ?? keepUnits(line)}
          trail={<WaterDots bottles={bottles} filled={filled} onTap={tapBottle} />}
        />
      )}
      {features.weight && (
        <Row icon="trend" label="Weight" sub={weight} onPress={() => router.push('/fuel/weight')} />
      )}
      {burnedRow}
      <Row
        icon="heart"
        label="Vitamins and minerals"
        sub={microsLine(day.meals)}
        onPress={() => router.push('/fuel/micros')}
      />
    </Group>
  );
}

function weightSub(avgLb: number | undefined, { weight }: NutritionDay, unit: MassUnit): string {
  // An average without a weigh-in today gets "not weighed today" added. The invitation to weigh in
  // appears only when the joined text is empty.
  const texts = weightTexts(avgLb, weight?.weightLb, unit);
  return dotted(...texts, !weight && texts.length > 0 && 'not weighed today') || 'Log your morning weight';
}

const styles = StyleSheet.create({
  beneath: { ...StyleSheet.absoluteFill, borderRadius: 14, borderCurve: 'continuous' },
  hovered: { backgroundColor: light.hover },
  pressed: { backgroundColor: light.bg },
});
