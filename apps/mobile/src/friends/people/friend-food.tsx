/*
 * Shows a friend's food of the last seven days as three figures and a bar for each day. The
 * averages and the bars draw on different sets: the averages on the logged days that
 * `daysToAverage` keeps, the bars on the whole of `days`, with gaps where nothing was logged.
 * `days` has to run from oldest to newest, because its last entry is treated as the one still
 * under way.
 */
import { daysToAverage, type FriendFood, shortWeekday, sumOf } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { Bars } from '@/gym/widgets';
import { Card, T, useToday } from '@/ui';

import { commas } from '../feed/labels';
import { InlineStats } from '../post/inline-stats';
import { firstName } from './names';

/** What a friend has eaten in the last seven days, on average. */
export function FriendFoodCard({ name, food: { days } }: { name: string; food: FriendFood }) {
  // The reader's own, as in the posts below: where the friend lives it may be another day.
  const today = useToday();
  const logged = days.filter((day) => day.logged);
  // Points out the last day as possibly unfinished, so that a breakfast doesn't drag the average
  // down: with 2000 kcal yesterday and 400 so far today, 2,000 is shown. The comparison is by
  // identity, which works because `filter` keeps the same objects; if the last day isn't logged,
  // nothing matches.
  const whole = daysToAverage(logged, (day) => day === days.at(-1));
  // Divides by the days kept, not by seven. It is called only when something was logged.
  const average = (number: 'kcal' | 'proteinG') =>
    Math.round(sumOf(whole, (day) => day[number]) / whole.length);
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <T v="h3" style={styles.title}>
          Food
        </T>
        <T v="cap" muted>
          last 7 days
        </T>
      </View>
      {logged.length === 0 ? (
        <T v="sub" muted>
          {`${firstName(name)} hasn't logged food in the last 7 days.`}
        </T>
      ) : (
        <>
          <InlineStats
            items={[
              { value: commas(average('kcal')), label: 'kcal a day' },
              { value: `${average('proteinG')} g`, label: 'protein a day' },
              { value: `${logged.length} of 7`, label: 'days logged' },
            ]}
          />
          <Bars
            values={days.map(({ kcal }) => kcal)}
            labels={days.map(({ day }) => (day === today ? 'Today' : shortWeekday(day)))}
            height={80}
            partialLast
            format={(kcal) => (kcal > 0 ? `${commas(Math.round(kcal))} kcal` : 'nothing logged')}
          />
          <T v="cap" muted>
            Averages count only the days with food logged.
          </T>
        </>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10 },
  head: { flexDirection: 'row', alignItems: 'baseline' },
  title: { flex: 1 },
});
