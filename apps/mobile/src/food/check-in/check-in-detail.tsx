/*
 * Lays out the open check-in as a full page: the new target, the weight trend against the goal,
 * the steps where the target moves, and the macros, with the answers in the footer. The proposal
 * comes from `useOpenCheckin` and an answer goes out through `useCheckinAnswer`. The trend lives
 * in the main store and is fetched separately.
 */
import { dotted, fmt } from '@brovik/shared';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStore } from '@/store';
import { Page, T, Title } from '@/ui';

import { useCheckinAnswer } from './answer';
import { AnswerButtons, CheckinBreakdown, CoachTile, MacroTargets } from './check-in-parts';
import { dateRange, isMove, signedKcal } from './check-in-texts';
import { TrendVsGoalChart } from './trend-vs-goal-chart';
import { useOpenCheckin } from './use-open-check-in';

/** The coach's proposal beside the weight that it was read from. */
export function CheckinDetail() {
  const checkin = useOpenCheckin();
  const { busy, answer } = useCheckinAnswer();
  // Reads the store once on mount without subscribing. A trend that is already there isn't fetched
  // again.
  useEffect(() => {
    // Opened by a link, the weight isn't there yet.
    const { nutritionTrend, refreshNutrition } = useStore.getState();
    if (!nutritionTrend) void refreshNutrition();
  }, []);
  // Without a check-in the page keeps its title but has no footer, so there is nothing to answer.
  if (!checkin) return <Page title="Weekly check-in" />;
  const { fromKcal, toKcal } = checkin;
  return (
    <Page
      title="Weekly check-in"
      gap={10}
      footer={<AnswerButtons checkin={checkin} busy={busy} onAnswer={(choice) => answer(checkin, choice)} />}
    >
      <View style={styles.heading}>
        <CoachTile />
        <View style={styles.texts}>
          <T v="cap" muted num>
            {dotted(
              dateRange(checkin),
              isMove(checkin) ? `${signedKcal(toKcal - fromKcal)} from ${fmt(fromKcal)}` : 'as now',
            )}
          </T>
          <Title v="h2" num>{`${fmt(toKcal)} kcal a day`}</Title>
        </View>
      </View>
      <TrendVsGoalChart checkin={checkin} />
      {isMove(checkin) && <CheckinBreakdown checkin={checkin} />}
      <MacroTargets checkin={checkin} />
    </Page>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, minWidth: 0 },
});
