/*
 * Edits the day's targets: the weight goal and its pace, calories, macros, water and reminders.
 * `TargetsScreen` waits for the targets in the store, then `Editor` lays the user's changes over
 * them as a draft, and the controls read from and write to that draft. Nothing of it leaves the
 * page until Save, which works out the change against what is saved and sends it through the
 * store. Counting burned calories stands apart and doesn't go through the draft.
 */
import { fmt, type NutritionSettings } from '@brovik/shared';
import { router } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { healthAvailable } from '@/health/access';
import { shortcutsAvailable } from '@/native/shortcuts-app';
import { useStore } from '@/store';
import { useFeatures } from '@/store/settings';
import { useMassUnit } from '@/store/units';
import {
  Btn,
  Group,
  haptic,
  LoadError,
  Page,
  Row,
  Seg,
  Skeleton,
  Slider,
  showFailure,
  useWhenHere,
} from '@/ui';

import { SliderCard, ValueCard } from '../fuel/slider-card';
import { goalLabel } from '../fuel/texts';
import { setCountsBurned, useBurned, useCountsBurned } from './burned';
import { changeFrom, type Direction, draftOf, rateOf, type TargetsDraft } from './targets';
import { readToday, useDayRead } from './use-day-read';
import { WaterShortcutCard } from './water-shortcut-card';

/**
 * The values are the draft's own directions; "maintain" is the one without a pace.
 */
const DIRECTIONS: { value: Direction; label: string }[] = [
  { value: 'lose', label: 'Lose' },
  { value: 'maintain', label: 'Maintain' },
  { value: 'gain', label: 'Gain' },
];

/** The day's targets: what to eat and drink, and where the weight should go. */
export function TargetsScreen() {
  // Taken from today's record, so it is undefined until that has been read.
  const targets = useStore((state) => state.nutritionDay?.targets);
  const hasFailed = useDayRead();
  // Comes before the look at `hasFailed`: once targets are known, a later read that fails doesn't
  // take the editor away.
  if (targets) return <Editor targets={targets} />;
  return (
    <Page title="Targets">
      {hasFailed ? <LoadError what="your targets" onRetry={readToday} /> : <Skeleton height={300} />}
    </Page>
  );
}

function Editor({ targets }: { targets: NutritionSettings }) {
  const unit = useMassUnit();
  const { features } = useFeatures();
  // What nobody touches shows what holds now, also when a check-in changes it meanwhile.
  const saved = draftOf(targets);
  // Holds the touched fields alone. If just the calories were moved to 2200, a check-in that
  // changes the protein target still shows through, while the 2200 stays.
  const [changes, setChanges] = useState<Partial<TargetsDraft>>({});
  const draft = { ...saved, ...changes };
  // Keeps the button loading while the change is on its way.
  const [saving, setSaving] = useState(false);
  const whenHere = useWhenHere();
  // Once set, the card takes the place of the row that opened it, for as long as the page is open.
  const [showsShortcut, setShowsShortcut] = useState(false);
  // Merges into the latest changes, not those of the last render, so that two quick changes to
  // different fields both hold.
  const set = (change: Partial<TargetsDraft>) => setChanges((before) => ({ ...before, ...change }));

  const save = async () => {
    setSaving(true);
    try {
      // Gets both sides, as the change is worked out from what is saved and what the draft now
      // says.
      await useStore.getState().updateNutritionSettings(changeFrom(saved, draft));
      haptic.success();
      // `saving` stays true after a success, so the button doesn't become ready again on a page
      // that is about to close.
      whenHere(router.back);
    } catch (error) {
      haptic.warning();
      showFailure("Couldn't save your targets", error);
      // After a failure the page stays with its changes untouched, and the button is released for
      // another try.
      setSaving(false);
    }
  };
  // Made from the draft, so the label follows the slider at once; it is also what a screen reader
  // says for the pace. Choosing "maintain" hides the slider but leaves `pace` in the draft, so
  // going back to lose or gain finds the same pace. Likewise, turning off own carbs and fat hides
  // their sliders without clearing the numbers. With the water feature off, its two sliders aren't
  // drawn and those fields keep their saved values.
  const goal = goalLabel(rateOf(draft), unit);
  return (
    <Page title="Targets" gap={12} footer={<Btn label="Save" loading={saving} onPress={save} />}>
      <ValueCard name="Goal" sources="food" value={goal}>
        <View style={styles.direction}>
          <Seg items={DIRECTIONS} value={draft.direction} onChange={(direction) => set({ direction })} />
        </View>
        {draft.direction !== 'maintain' && (
          <Slider
            aria-label="Pace"
            aria-valuetext={goal}
            value={draft.pace}
            min={0.25}
            max={1.5}
            step={0.25}
            notches={5}
            onChange={(pace) => set({ pace })}
          />
        )}
      </ValueCard>
      <SliderCard
        name="Calories"
        sources="food"
        text={`${fmt(draft.kcal)} kcal`}
        value={draft.kcal}
        min={1200}
        max={4500}
        step={50}
        onChange={(kcal) => set({ kcal })}
      />
      {healthAvailable() && <BurnedSetting />}
      <SliderCard
        name="Protein"
        sources="food"
        text={`${draft.protein} g`}
        value={draft.protein}
        min={60}
        max={300}
        step={5}
        onChange={(protein) => set({ protein })}
      />
      <Group>
        <Row
          label="Set carbs and fat myself"
          sub={draft.own ? undefined : 'Auto: fat is 25% of calories, carbs the rest'}
          toggle={{ value: draft.own, onChange: (own) => set({ own }) }}
        />
      </Group>
      {draft.own && (
        <>
          <SliderCard
            name="Carbs"
            text={`${draft.carbs} g`}
            value={draft.carbs}
            min={30}
            max={500}
            step={5}
            onChange={(carbs) => set({ carbs })}
          />
          <SliderCard
            name="Fat"
            text={`${draft.fat} g`}
            value={draft.fat}
            min={20}
            max={200}
            step={5}
            onChange={(fat) => set({ fat })}
          />
        </>
      )}
      {features.water && (
        <>
          <SliderCard
            name="Water"
            sources="food"
            text={`${draft.water} oz`}
            value={draft.water}
            min={32}
            max={256}
            step={8}
            onChange={(water) => set({ water })}
          />
          <SliderCard
            name="One bottle"
            text={`${draft.bottle} oz`}
            value={draft.bottle}
            min={8}
            max={64}
            step={4}
            onChange={(bottle) => set({ bottle })}
          />
        </>
      )}
      <Group>
        <Row
          icon="bell"
          label="Log reminders"
          sub="Nothing logged yet, or low on protein"
          toggle={{ value: draft.reminders, onChange: (reminders) => set({ reminders }) }}
        />
        {features.water && shortcutsAvailable() && !showsShortcut && (
          <Row
            icon="droplet"
            label="Log water from your Home Screen"
            onPress={() => setShowsShortcut(true)}
          />
        )}
      </Group>
      {showsShortcut && <WaterShortcutCard />}
    </Page>
  );
}

/** Takes effect at once: it is this device's, not one of the targets. */
function BurnedSetting() {
  // "off" means there is no source of burned calories yet, so the row leads to the connections
  // instead of offering a switch that would have nothing to add.
  const status = useBurned((state) => state.status);
  // The switch shows this value and writes through `setCountsBurned`, so it needs no Save, and
  // leaving the page doesn't undo it.
  const counts = useCountsBurned();
  return (
    <Group>
      {status === 'off' ? (
        <Row
          icon="flame"
          label="Calories burned"
          sub="Connect Apple Health to see them"
          onPress={() => router.push('/you/connections', { withAnchor: true })}
        />
      ) : (
        <Row
          icon="flame"
          label="Count exercise calories"
          sub="Adds what Apple Health says you burned to today's target. Off to start: your weekly check-in already sets your target from your weight."
          toggle={{ value: counts, onChange: setCountsBurned }}
        />
      )}
    </Group>
  );
}

const styles = StyleSheet.create({
  direction: { marginTop: 12 },
});
