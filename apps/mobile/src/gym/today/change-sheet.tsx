/*
 * Shows a sheet with the days of the program, one of them marked, and the ways to an empty
 * workout, cardio or another program. A day that is pressed goes into the today-pick store, from
 * which other screens read it, and the sheet closes without navigating further. The other rows
 * close the sheet and then push a route.
 */
import { counted, dotted, programDays } from '@brovik/shared';
import { router } from 'expo-router';

import { BrovikIcon, Group, LinkBtn, light, Row, SheetBody, Title, useCloseTo, useToday } from '@/ui';

import { useGymData, useGymLoad, useLifts } from '../data';
import { gymHref } from '../gym-href';
import { useLive } from '../live/live-store';
import { shortDate, todayPlan, weekText } from '../session';
import { CardioRow, EmptyWorkoutRow } from './other-ways';
import { useTodayPick } from './today-pick';
import { isOfDay, pickedDay } from './today-view';

/** Another day of the program for today, or something else altogether. */
export function ChangeSheet() {
  useGymLoad();
  const program = useGymData((gym) => gym.program);
  const lifts = useLifts();
  // With a workout under way the empty-workout row opens /gym/live without the empty parameter,
  // otherwise with empty=1.
  const isLive = useLive((live) => live.session !== null);
  const pick = useTodayPick();
  const close = useCloseTo('/gym');
  const today = useToday();

  const plan = todayPlan(program, lifts, today);
  const picked = pickedDay(program, pick, today);
  // A pick for today wins over the plan. With neither, no row is marked.
  const chosen = picked ?? plan?.template;
  const days = programDays(program);
  // Builds a handler instead of navigating at once. The sheet closes before the push, so that
  // closing can't act on the route just opened.
  const leaveFor = (path: string, params?: Record<string, string>) => () => {
    close();
    router.push(gymHref(path, params));
  };

  return (
    <SheetBody grouped>
      <Title v="h3" center>
        Today's workout
      </Title>
      {days.length > 0 && (
        <Group header={plan && `${plan.programName}, ${weekText(plan)}`}>
          {days.map((day) => {
            const isChosen = day.id === chosen?.id;
            // find stops at the first match, so this is the latest time only as long as the lifts
            // come newest first.
            const last = lifts.find((workout) => isOfDay(workout, day));
            const exercises = counted(day.exercises.length, 'exercise');
            // "Today's plan" is kept for the day that the program itself offers. Once the user has
            // picked, the marked row shows its last date like the others.
            const sub =
              isChosen && !picked
                ? `Today's plan · ${exercises}`
                : dotted(exercises, last && `last ${shortDate(last.date)}`);
            return (
              <Row
                key={day.id}
                icon="dumbbell"
                label={day.name}
                sub={sub}
                selected={isChosen}
                chevron={false}
                trail={isChosen && <BrovikIcon name="check" size={20} color={light.accent} />}
                onPress={() => {
                  // Stored with today's date, so that the choice lapses when the day is over.
                  pick.pick(today, day.id);
                  close();
                }}
              />
            );
          })}
        </Group>
      )}
      <Group>
        <EmptyWorkoutRow onPress={leaveFor('/gym/live', isLive ? undefined : { empty: '1' })} />
        <CardioRow onPress={leaveFor('/gym/cardio', { target: 'start' })} />
      </Group>
      <LinkBtn label="Change program" onPress={leaveFor('/gym/programs')} />
    </SheetBody>
  );
}
