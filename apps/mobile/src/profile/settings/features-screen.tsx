/*
 * Shows a switch for each feature, in two groups, and the coach's settings while the Food tab is
 * visible. A switch writes through the feature store, which also supplies the value shown, and a
 * failed save is told to the user. Until the features have been read, a page with a way to load
 * them takes the place of the switches.
 */
import type { FeatureName } from '@brovik/shared';

import { setCoachCard, useCoachCard } from '@/food/fuel/coach-card';
import { switchMealPrep } from '@/food/meal-prep-launch';
import { areRead, FEATURE_LABEL, refreshFeatures, useFeatures, visibleTabs } from '@/store/settings';
import { useFresh } from '@/store/use-fresh';
import { Group, type IconName, Page, Row, T, tellIfNotSaved } from '@/ui';

import { SettingsUnread } from './settings-unread';

/**
 * Without a `sub` the row shows its label alone. The label isn't kept here, as it comes from the
 * shared table.
 */
type FeatureRow = { feature: FeatureName; icon: IconName; sub?: string };

const ACTIVITIES: FeatureRow[] = [
  { feature: 'lifting', icon: 'dumbbell' },
  { feature: 'running', icon: 'footprints' },
  { feature: 'cycling', icon: 'bike' },
  { feature: 'walking', icon: 'activity', sub: 'Steps from Apple Health' },
  { feature: 'swimming', icon: 'activity' },
  { feature: 'classes', icon: 'users' },
];
const PILLARS: FeatureRow[] = [
  { feature: 'calories', icon: 'flame' },
  { feature: 'mealPrep', icon: 'chef' },
  { feature: 'water', icon: 'droplet' },
  { feature: 'weight', icon: 'trend' },
];

/** What the app shows. A tab goes with the last of its features. */
export function FeaturesScreen() {
  const { features, set } = useFeatures();
  useFresh(refreshFeatures);
  // Meal prep goes through its own function, which supplies the change to be saved. For the others
  // the change is the one key, such as `{ water: false }`.
  const change = (feature: FeatureName, on: boolean) =>
    tellIfNotSaved(set(feature === 'mealPrep' ? switchMealPrep(on) : { [feature]: on }));
  const rows = (list: FeatureRow[]) =>
    list.map(({ feature, icon, sub }) => (
      <Row
        key={feature}
        icon={icon}
        label={FEATURE_LABEL[feature]}
        sub={sub}
        toggle={{ value: features[feature], onChange: (on) => change(feature, on) }}
      />
    ));
  // Stands below the hooks, because React needs them to run in the same order in each render.
  if (!areRead(features))
    return <SettingsUnread title="Features" what="your features" load={refreshFeatures} />;
  return (
    <Page title="Features">
      <T v="sub" muted>
        Turning one off deletes nothing. Anything you turn back on picks up where it left off.
      </T>
      <Group header="Activities">{rows(ACTIVITIES)}</Group>
      <Group header="Pillars">{rows(PILLARS)}</Group>
      {visibleTabs(features).fuel && <Coach />}
    </Page>
  );
}

/**
 * Two switches set one value with three states: "full", "small" and "off". The second switch
 * exists only while the card isn't off. Turning the first off and on again gives "full", even if
 * it was "small" before.
 */
function Coach() {
  const { card } = useCoachCard();
  return (
    <Group header="Coach">
      <Row
        icon="bell"
        label="Weekly check-in"
        sub="Your coach's calorie update on Food"
        toggle={{ value: card !== 'off', onChange: (on) => setCoachCard(on ? 'full' : 'off') }}
      />
      {card !== 'off' && (
        <Row
          icon="list"
          label="One line, no pop-up"
          toggle={{ value: card === 'small', onChange: (on) => setCoachCard(on ? 'small' : 'full') }}
        />
      )}
    </Group>
  );
}
