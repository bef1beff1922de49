/*
 * Asks for session length, days a week and equipment before a plan is made from the check-in in
 * the address. It builds nothing itself: make writes the answers into the address of /gym/plan,
 * where useShownPlan reads them back and builds the draft.
 */
import { PLAN_LENGTHS, type PlanOptions } from '@brovik/shared';
import { router, useLocalSearchParams } from 'expo-router';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useGymData, useGymLoad } from '@/gym/data';
import { gymHref } from '@/gym/gym-href';
import { Btn, Chip, Chips, haptic, SheetBody, T, Title, useCloseTo } from '@/ui';

import { DAY_CHOICES, EQUIPMENT_CHOICES, optionsToParams, startingOptions } from './plan-options';

/** What a plan has to fit, before it is made. */
export function PlanSetupSheet() {
  const { scanId } = useLocalSearchParams<{ scanId?: string }>();
  useGymLoad();
  const { program, trainDays } = useGymData();
  // Holds just what was tapped. The rest comes from startingOptions at each render, so a program
  // that loads late still sets the untouched questions. With a last plan of 3 days and 45 min, a
  // tap on 60 min gives 3 days and 60 min.
  const [picks, setPicks] = useState<Partial<PlanOptions>>({});
  const close = useCloseTo('/gym/scan');
  const options = { ...startingOptions(program, trainDays), ...picks };
  // Returns the press handler instead of running at once, so a chip can be given pick({ days })
  // directly. A later tap on the same question replaces the earlier one.
  const pick = (change: Partial<PlanOptions>) => () => setPicks({ ...picks, ...change });

  const make = () => {
    // Without a check-in in the address there is nothing to plan from; the button is disabled for
    // the same reason.
    if (!scanId) return;
    haptic.success();
    close();
    router.push(gymHref('/gym/plan', { scanId, ...optionsToParams(options) }));
  };
  return (
    <SheetBody grouped>
      <View>
        <Title v="h2">Before your plan</Title>
        <T v="sub" muted>
          Three quick answers so it fits your week.
        </T>
      </View>
      <Question text="How long do most workouts last?">
        {PLAN_LENGTHS.map(({ minutes, label }) => (
          <Chip key={minutes} label={label} on={minutes === options.minutes} onPress={pick({ minutes })} />
        ))}
      </Question>
      <Question text="Days a week">
        {DAY_CHOICES.map((days) => (
          <Chip
            key={days}
            label={String(days)}
            aria-label={`${days} days a week`}
            on={days === options.days}
            onPress={pick({ days })}
          />
        ))}
      </Question>
      <Question text="Where do you train?">
        {EQUIPMENT_CHOICES.map(({ value, label }) => (
          <Chip
            key={value}
            label={label}
            on={value === options.equipment}
            onPress={pick({ equipment: value })}
          />
        ))}
      </Question>
      <T v="cap" muted>
        {`Every session fits inside ${options.minutes} min. Your Bring up muscles get first claim on the time.`}
      </T>
      <Btn label="Make my plan" disabled={!scanId} onPress={make} />
    </SheetBody>
  );
}

const Question = ({ text, children }: { text: string; children: ReactNode }) => (
  <View style={styles.question}>
    <T v="h3">{text}</T>
    <Chips>{children}</Chips>
  </View>
);

const styles = StyleSheet.create({ question: { gap: 8 } });
