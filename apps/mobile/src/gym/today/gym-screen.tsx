/*
 * Draws the home of the Gym tab: the workout under way or today's program day, then cardio, recent
 * sets and the links to the rest. The gym data and the live store load separately, and
 * placeholders stand in until both are ready. todayView then makes a plan from the program, the
 * lifts, the pick and the date. Session and plan together decide which card and which button
 * appear, with the session going first.
 */
import { useEffect, useMemo } from 'react';

import { placesSupported } from '@/focus/places/place-list';
import { ConnectHealthCard } from '@/health/connect-health-card';
import { Btn, Group, LoadError, Page, Pill, Row, Skeleton, useToday } from '@/ui';

import { ScanCard } from '../body/check-in/scan-card';
import { CARDIO_ICON } from '../cardio/cardio-icon';
import { planSub } from '../cardio/cardio-plans';
import { useWeekCardio } from '../cardio/week-cardio';
import { useGymData, useGymRefresh, useLifts } from '../data';
import { openGym } from '../gym-href';
import { useLive } from '../live/live-store';
import { type LiveSession, wrapping } from '../session';
import { RecentSets } from '../widgets';
import { OtherWays } from './other-ways';
import { startDay } from './start-day';
import { CardioCard, LiveCard, NoProgramCard, TodayCard } from './today-card';
import { useTodayPick } from './today-pick';
import { todayView } from './today-view';

/** What to lift today, and the ways into everything else of the tab. */
export function GymScreen() {
  useGymRefresh();
  const { loaded, error, program, summary, refresh } = useGymData();
  const { session, hydrated, hydrate } = useLive();
  const lifts = useLifts();
  const pick = useTodayPick();
  const today = useToday();
  useEffect(() => {
    // Until the live store is hydrated, no session may only mean one not read yet. That is why the
    // skeleton below waits for it too.
    if (!hydrated) void hydrate();
  }, [hydrated, hydrate]);
  // A failed import is swallowed, as it only fetches ahead and the home doesn't depend on it.
  useEffect(() => {
    // One press on Start leads to the first set: its screen is there before.
    if (loaded) import('../live/screens').catch(() => {});
  }, [loaded]);
  // today is an input, so the plan is worked out anew when the date changes under an open screen.
  const plan = useMemo(() => todayView(program, lifts, pick, today), [program, lifts, pick, today]);

  if (!loaded || !hydrated)
    return (
      <Page title="Gym">
        <Skeleton height={150} />
        <Skeleton height={76} />
        <Skeleton height={230} />
      </Page>
    );
  // An error takes over the page only when there is too little to draw it from. With a program, or
  // with lifts and a summary at hand, the normal home stays. A session can be resumed even here,
  // since it comes from the live store.
  if (error && !program && (lifts.length === 0 || !summary))
    return (
      <Page title="Gym">
        {session && <UnderWay session={session} />}
        <LoadError what="your workouts" onRetry={refresh} />
        {!session && <OtherWays />}
      </Page>
    );
  // The Start button needs a plan that isn't done and no session. Without a plan OtherWays appears
  // even beside a session, where it hides its own workout rows and leaves cardio.
  return (
    <Page
      title="Gym"
      subject={program && `${program.programId} ${program.madeFrom?.scanId} ${program.startedOn}`}
    >
      <ConnectHealthCard where="gym" />
      <CardioCard />
      {session ? (
        <UnderWay session={session} />
      ) : plan ? (
        <TodayCard today={plan} madeForYou={!!program?.madeFrom} />
      ) : (
        <NoProgramCard />
      )}
      {!session && plan && !plan.done && (
        <Btn
          icon="play"
          label={`Start ${plan.template.name}`}
          onPress={() => startDay(plan.template, openGym('/gym/live'))}
        />
      )}
      {!plan && <OtherWays />}
      <CardioRows />
      <RecentSets lifts={lifts} today={today} onPress={openGym('/gym/recent')} />
      <ScanCard />
      <Group>
        <Row icon="history" label="History" onPress={openGym('/gym/history')} />
        <Row icon="trend" label="Progress" onPress={openGym('/gym/progress')} />
        <Row icon="list" label="Program" onPress={openGym('/gym/programs')} />
        {placesSupported() && <Row icon="lock" label="Gym lock" onPress={openGym('/gym/gym-lock')} />}
      </Group>
    </Page>
  );
}

/**
 * Shared by the error page and the normal one, so that a running workout looks the same on both.
 */
const UnderWay = ({ session }: { session: LiveSession }) => (
  <>
    <LiveCard session={session} />
    <Btn icon="play" label={`Resume ${session.title}`} onPress={openGym('/gym/live')} />
  </>
);

/**
 * The count is capped at the goal: 4 done of 3 a week reads "3 of 3" and carries the Done pill. A
 * week without entries shows no header either.
 */
function CardioRows() {
  const entries = useWeekCardio();
  if (entries.length === 0) return null;
  return (
    <Group header="This week's cardio">
      {entries.map(({ plan, perWeek, done }) => (
        <Row
          key={plan.id}
          icon={CARDIO_ICON[plan.type]}
          label={plan.name}
          sub={wrapping(`${Math.min(done, perWeek)} of ${perWeek} this week · ${planSub(plan)}`)}
          trail={done >= perWeek && <Pill kind="ok" icon="check" label="Done" />}
          onPress={openGym('/gym/cardio-run', { plan: plan.id })}
        />
      ))}
    </Group>
  );
}
