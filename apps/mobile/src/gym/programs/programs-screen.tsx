/*
 * Puts the gym's program page together from the gym store, today's plan and the scans. It shows
 * placeholders until both stores have loaded, then either a retry or the page itself: the current
 * program, its weekly cardio, the programs to switch to and the settings. Cardio edits go through
 * `withCardio` back into the store, from which the page draws itself again.
 */
import { findCardioPlan, type GymProgramState, programDef } from '@brovik/shared';

import { useSuggest } from '@/store/units';
import { useFresh } from '@/store/use-fresh';
import { Group, LoadError, Page, Row, Said, Skeleton, Stepper, useToday } from '@/ui';
import { share } from '@/ui/share';

import { useScans } from '../body/scan-store';
import { CARDIO_ICON } from '../cardio/cardio-icon';
import { planSub } from '../cardio/cardio-plans';
import { useGymData, useGymRefresh, useLifts } from '../data';
import { openGym } from '../gym-href';
import { useTodayPick } from '../today/today-pick';
import { todayView } from '../today/today-view';
import { CurrentProgram, currentTitle, NoProgram } from './current-program';
import { programText, withCardio } from './program-changes';
import { ProgramList } from './program-list';

/** The program, what else there is to follow, and how the gym behaves. */
export function ProgramsScreen() {
  useGymRefresh();
  const { program, summary, loaded, refresh } = useGymData();
  const lifts = useLifts();
  const today = useToday();
  const pick = useTodayPick();
  // Worked out above the early returns along with the hooks: React needs the same hooks to run in
  // each render, so none may move below a return.
  const plan = todayView(program, lifts, pick, today);
  // The latest check-in has a row among the programs.
  const scans = useScans();
  useFresh(scans.refresh);
  // Waits for the scans as well, or the check-in row would appear late and push the page down.
  if (!loaded || !scans.loaded)
    return (
      <Page title="Programs">
        <Skeleton height={150} />
        <Skeleton height={230} />
      </Page>
    );
  // Loaded but without a summary counts as a failed load; `refresh` is the retry.
  if (!summary)
    return (
      <Page title="Programs">
        <LoadError what="your program" onRetry={refresh} />
      </Page>
    );
  // `NoProgram` also stands in when there is a program for which `todayView` gives no plan, while
  // the cardio group depends on the program alone.
  return (
    <Page title="Programs" gap={20}>
      <Said text={program && plan && `Current: ${currentTitle(program, plan)}`} />
      {program && plan ? <CurrentProgram program={program} plan={plan} /> : <NoProgram />}
      {program && <CardioEachWeek program={program} />}
      <ProgramList program={program} />
      <Settings />
    </Page>
  );
}

/**
 * A stepper at 0 makes `withCardio` drop the entry, so its row goes too; adding it again takes the
 * "Add cardio" row.
 */
function CardioEachWeek({ program }: { program: GymProgramState }) {
  const { prefs, setProgram } = useGymData();
  return (
    <Group header="Cardio each week">
      {program.cardio?.flatMap(({ planId, perWeek }) => {
        // An entry whose plan can't be found gets no row but stays in the program, since
        // `withCardio` changes just the entry with the id it is given.
        const plan = findCardioPlan(planId, prefs.customCardio);
        if (!plan) return [];
        return (
          <Row
            key={planId}
            icon={CARDIO_ICON[plan.type]}
            label={plan.name}
            sub={planSub(plan)}
            trail={
              <Stepper
                label={`${plan.name} a week`}
                value={perWeek}
                min={0}
                max={7}
                format={(times) => `${times}× wk`}
                onChange={(times) => void setProgram(withCardio(program, planId, times))}
              />
            }
          />
        );
      })}
      <Row
        icon="plus"
        label="Add cardio"
        sub="Norwegian 4×4 once a week, Zone 2, yoga…"
        onPress={openGym('/gym/cardio', { target: 'program' })}
      />
    </Group>
  );
}

function Settings() {
  const { program, prefs, setPrefs } = useGymData();
  const lifts = useLifts();
  // This switch is kept in the units store and not in `prefs`, hence the separate setter.
  const { on, setOn } = useSuggest();
  // Without a definition there is nothing to put into words, so the share row is left out.
  const definition = programDef(program);
  return (
    <Group>
      <Row
        icon="lock"
        label="Lock in while lifting"
        sub="Your lock starts with the workout"
        toggle={{
          value: prefs.lockWhileLifting,
          // Hands over just the one preference that changed, not the whole object.
          onChange: (lockWhileLifting) => void setPrefs({ lockWhileLifting }),
        }}
      />
      <Row
        icon="sliders"
        label="Suggest weight and reps"
        sub={on ? 'Sets open on the next step up, last time under it' : "Sets open on last time's numbers"}
        toggle={{ value: on, onChange: setOn }}
      />
      {definition && (
        <Row
          icon="share"
          label="Share this program"
          sub="As a message or a note"
          onPress={() => share(programText(definition, lifts))}
        />
      )}
    </Group>
  );
}
