/*
 * Shows and edits the rule by which a lift progresses, warms up and deloads. The rule is worked
 * out from preferences, program and past lifts on each render; the rows and their sheets pass
 * changes to one function that saves them in the gym store, which this component reads again.
 */
import {
  type Exercise,
  type MassUnit,
  needsLoad,
  type ProgressionRule,
  ruleLabel,
  warmupSets,
} from '@brovik/shared';

import { useGymData, useLifts, useRecords } from '@/gym/data';
import { ruleFor } from '@/gym/session';
import { useSuggest } from '@/store/units';
import { Group, Row } from '@/ui';

import { startReps } from './lift-history';
import { MORE_REPS, showDeloadSheet, showProgressionSheet, stepText } from './progression-sheets';

export interface LiftSettingsProps {
  liftKey: string;
  lift?: Exercise;
  unit: MassUnit;
}

/** How the lift's next sessions are planned. */
export function LiftSettings({ liftKey, lift, unit }: LiftSettingsProps) {
  const { prefs, program } = useGymData();
  const lifts = useLifts();
  const rule = ruleFor(prefs, liftKey, lift, startReps(lifts, liftKey, prefs, program));
  const best = useRecords().prs.get(liftKey);
  // A lift that needs a load never counts as unloaded. For others the record decides, and the
  // equipment only where there is none, so a bodyweight lift once done with 25 lb added gets the
  // warm-up and deload rows.
  const isUnloaded =
    !(lift && needsLoad(lift)) && (best ? best.bestWeightLb === 0 : lift?.equipment === 'bodyweight');
  // Without a record this is false, so a new lift gets the usual warm-up text.
  const isLight = !!best && warmupSets(best.bestWeightLb).length === 0;
  const warmup = isLight ? '3 sets once you lift more' : '3 sets, auto from the working weight';
  // The hook stands left of the && so that it runs on every render, whatever the rule.
  const suggests = useSuggest((state) => state.on) && rule.kind !== 'custom';
  const change = (changes: Partial<ProgressionRule>) => {
    // Read at the time of the change, not of the render, so that rules saved for other lifts while
    // a sheet was open are kept. The lift's whole rule is stored, not just the changed part.
    const { prefs: now, setPrefs } = useGymData.getState();
    void setPrefs({ rules: { ...now.rules, [liftKey]: { ...rule, ...changes } } });
  };
  return (
    <Group>
      <Row
        icon="trend"
        label="Progression"
        sub={isUnloaded && rule.kind !== 'custom' ? MORE_REPS : ruleLabel(rule, stepText(rule, unit))}
        value={suggests ? 'On' : 'Off'}
        onPress={() => showProgressionSheet(rule, unit, isUnloaded, change)}
      />
      {!isUnloaded && (
        <Row
          icon="flame"
          label="Warm-up"
          sub={rule.warmup ? warmup : 'Like last time'}
          toggle={{ value: rule.warmup, onChange: (on) => change({ warmup: on }) }}
        />
      )}
      {!isUnloaded && (
        <Row
          icon="repeat"
          label="Deload"
          sub={`After ${rule.deloadAfter} missed sessions, −${rule.deloadPct}%`}
          value={suggests ? 'Auto' : 'Off'}
          onPress={() => showDeloadSheet(rule, change)}
        />
      )}
    </Group>
  );
}
