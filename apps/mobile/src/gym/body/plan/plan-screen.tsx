/*
 * Shows a training plan made from a check-in, lets its options be changed and turns it into the
 * user's program. The plan is a draft in the useScanPlan store: useShownPlan fills it from the
 * address or from the followed program, and the chips in Head build it anew through rebuild. A new
 * draft leaves the program alone until StartPlan passes it through programOf to setProgram. An
 * active draft is the program already, so it gets no start button.
 */
import {
  type BodyScan,
  type GymProgramState,
  localDay,
  PLAN_LENGTHS,
  type PlanOptions,
  programDef,
} from '@brovik/shared';
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useGymData } from '@/gym/data';
import { openGym } from '@/gym/gym-href';
import { splitName } from '@/gym/programs/plan-title';
import { shortDate } from '@/gym/session';
import { MadeForYou, TierPill } from '@/gym/widgets';
import {
  Btn,
  Card,
  Chip,
  Chips,
  Empty,
  HAIRLINE,
  haptic,
  light,
  Page,
  Pill,
  pickOne,
  Skeleton,
  T,
  Title,
} from '@/ui';

import { useScans } from '../scan-store';
import { ScansFailed } from '../scans-failed';
import { PlanDays } from './plan-days';
import { shortcomings, tierGroups } from './plan-lines';
import { DAY_CHOICES, EQUIPMENT_CHOICES, lengthLabel, PLAN_EQUIPMENT } from './plan-options';
import { type ScanPlanDraft, useScanPlan } from './scan-plan';
import { type PlanParams, useShownPlan } from './use-shown-plan';

/**
 * Goes into the program as it is made; the plan's options have no say in it.
 */
const WEEKS = 8;
/** The days whose lifts show from the start. */
const OPEN_DAYS = [0, 1];

/** The plan as a program from today on. The weekly cardio stays. */
const programOf = (
  { days, scanId, date, targets, options }: ScanPlanDraft,
  current?: GymProgramState,
): GymProgramState => ({
  programId: 'custom',
  startedOn: localDay(),
  weeks: WEEKS,
  customDays: days,
  madeFrom: { scanId, date },
  targets,
  planOptions: options,
  ...(current?.cardio && { cardio: current.cardio }),
});

/** A training plan from the scores of a check-in. */
export function PlanScreen() {
  // The cast checks nothing at run time. The options count only once optionsFromParams has
  // accepted them in useShownPlan.
  const params = useLocalSearchParams() as PlanParams;
  const { draft, isNone, scan, fullDose } = useShownPlan(params);
  const [openDays, setOpenDays] = useState<readonly number[]>(OPEN_DAYS);
  // The draft is undefined until the hook has handled this address, so a draft left in the store
  // from an earlier plan doesn't flash up here.
  if (!draft) return <NoPlan isNone={isNone} forScan={!!params.scanId} />;

  // Lays one change over the draft's options, so the other choices stay: 4 days, 60 min and a full
  // gym with a change of { days: 5 } becomes 5 days, 60 min and a full gym. The new draft is not
  // active, even if the old one was the followed plan, so the start button appears and the program
  // stays as it was until that is pressed. Lifts swapped in the old draft are not carried over.
  const rebuild = (change: Partial<PlanOptions>) => {
    if (!scan) return;
    haptic.tick();
    // The open days are kept as positions, which would point at other workouts in the new plan.
    setOpenDays(OPEN_DAYS);
    useScanPlan.getState().build(scan, { ...draft.options, ...change });
  };
  return (
    <Page title="Your plan" footerBackdrop footer={!draft.active && <StartPlan draft={draft} />}>
      <Head draft={draft} scan={scan} onChange={rebuild} />
      <Targets draft={draft} notes={shortcomings(draft, fullDose, scan)} />
      <PlanDays draft={draft} open={openDays} onOpen={(day) => setOpenDays([...openDays, day])} />
      <T v="cap" muted center>
        Tap ⇄ to swap a lift for another that works the same muscle. Sets and reps stay.
      </T>
    </Page>
  );
}

/**
 * Stands in while there is no draft, for three different reasons, and the order of the checks
 * matters: still loading, the check-ins couldn't be loaded, or there is nothing to make a plan
 * from.
 */
function NoPlan({ isNone, forScan }: { isNone: boolean; forScan: boolean }) {
  const failed = useScans(({ error }) => error);
  // Not yet known to be empty, so a skeleton shows. Saying "No check-in yet" at this point could
  // be wrong a moment later.
  if (!isNone)
    return (
      <Page title="Your plan">
        <Skeleton height={170} />
        <Skeleton height={220} />
        <Skeleton height={320} />
      </Page>
    );
  // A failed load has to be told apart before the empty texts, which would otherwise claim that
  // the check-in was deleted or never taken.
  if (failed) return <ScansFailed title="Your plan" />;
  return (
    <Page title="Your plan">
      {forScan ? (
        <Empty icon="scan" title="That check-in isn't here" sub="It may have been deleted." />
      ) : (
        <Empty
          icon="scan"
          title="No check-in yet"
          sub="Take a body scan and Brovik makes a plan from your scores."
          action={<Btn kind="secondary" label="Body scan" onPress={openGym('/gym/scan')} />}
        />
      )}
    </Page>
  );
}

/**
 * The footer of a plan that isn't the program yet. A draft without days can't be started.
 */
function StartPlan({ draft }: { draft: ScanPlanDraft }) {
  const { program, setProgram } = useGymData();
  const start = () => {
    haptic.success();
    // The save is not awaited: the screen goes back to the Gym tab at once. programOf gets the
    // current program so that its cardio is carried into the new one.
    void setProgram(programOf(draft, program));
    router.dismissTo('/gym');
  };
  // A plan from a check-in is called "your current plan"; other programs go by the name that
  // programDef finds. Where it finds none, the text below falls back to the same words.
  const current = program?.madeFrom ? 'your current plan' : programDef(program)?.name;
  return (
    <View style={styles.footer}>
      <Btn label="Start this plan" disabled={draft.days.length === 0} onPress={start} />
      {program && (
        <T v="cap" muted center>
          {`Replaces ${current ?? 'your current plan'} on your Gym tab. Your history stays.`}
        </T>
      )}
    </View>
  );
}

/**
 * Without a scan there is nothing to rebuild from, so the chips become plain labels and onChange
 * isn't called.
 */
interface HeadProps {
  draft: ScanPlanDraft;
  scan?: BodyScan;
  onChange: (change: Partial<PlanOptions>) => void;
}

/** What the plan is made for. Its chips make another of it, as long as the check-in is there. */
function Head({ draft: { date, days, options }, scan, onChange }: HeadProps) {
  const equipment = PLAN_EQUIPMENT[options.equipment];
  const dayChoices = DAY_CHOICES.map((value) => ({ value, label: `${value} days` }));
  const lengths = PLAN_LENGTHS.map(({ minutes, label }) => ({ value: minutes, label }));
  // One chip for both cases: with a scan it gets the arrow and opens its picker, without one
  // onPress is undefined and the label only tells what was chosen.
  const choice = (label: string, open: () => void) => (
    <Chip small label={scan ? `${label} ▾` : label} onPress={scan && open} />
  );
  return (
    <Card level={2} style={styles.head}>
      <View style={styles.made}>
        <MadeForYou />
        <T v="cap" muted>
          {`from your ${shortDate(date)} check-in`}
        </T>
      </View>
      <Title>{splitName(options.days)}</Title>
      <T v="sub" muted>
        {`${days.length} days a week · up to ${options.minutes} min · ${equipment.toLowerCase()}`}
      </T>
      <View style={styles.chips}>
        <Chips>
          {choice(`${options.days} days`, () =>
            pickOne('Days a week', dayChoices, options.days, (value) => onChange({ days: value })),
          )}
          {choice(lengthLabel(options.minutes), () =>
            pickOne('Time a session', lengths, options.minutes, (minutes) => onChange({ minutes })),
          )}
          {choice(equipment, () =>
            pickOne('Equipment', EQUIPMENT_CHOICES, options.equipment, (value) =>
              onChange({ equipment: value }),
            ),
          )}
        </Chips>
      </View>
    </Card>
  );
}

/**
 * Lists the muscles by tier with their weekly sets, and below them the notes on where the plan
 * falls short. The first tier has no line above it since the heading is there; the notes have one,
 * and their block is left out when there are none.
 */
function Targets({ draft, notes }: { draft: ScanPlanDraft; notes: readonly string[] }) {
  return (
    <Card style={styles.targets}>
      <T v="h3">Sets a week, by muscle</T>
      {tierGroups(draft).map(({ tier, line, chips }, index) => (
        <View key={tier} style={[styles.tier, index > 0 && styles.line]}>
          <View style={styles.made}>
            <TierPill tier={tier} />
            <T v="cap" muted num>
              {line}
            </T>
          </View>
          <View style={styles.muscles}>
            {chips.map((label) => (
              <Pill key={label} kind="muted" label={label} />
            ))}
          </View>
        </View>
      ))}
      {notes.length > 0 && (
        <View style={[styles.tier, styles.line]}>
          {notes.map((note) => (
            <T key={note} v="cap" muted>
              {note}
            </T>
          ))}
        </View>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  footer: { gap: 8 },
  head: { gap: 4 },
  made: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  chips: { marginTop: 10 },
  // The last tier has room below it.
  targets: { paddingBottom: 6 },
  tier: { gap: 8, paddingVertical: 12 },
  line: { borderTopWidth: HAIRLINE, borderColor: light.hairline },
  muscles: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
});
