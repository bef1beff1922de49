/*
 * Shows today's weight, or that there is none, with one button that first opens the ruler and then
 * saves it. Its state comes from the screen's useWeighIn, so the screen's own save also sees a
 * ruler left open here.
 */
import type { BodyScan } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { shortDate } from '@/gym/session';
import { Card, haptic, IconTile, SoftBtn, T } from '@/ui';
import { WeightRuler } from '@/ui/controls/weight-ruler';

import type { useWeighIn } from './use-weigh-in';

interface WeightCardProps {
  weighIn: ReturnType<typeof useWeighIn>;
  previous?: BodyScan;
}

export function WeightCard({ weighIn, previous }: WeightCardProps) {
  const { unit, shown, ruler, saving, hasToday, change, edit, choose, save } = weighIn;
  // With the ruler open there is a number to show even before anything is saved for today.
  const isKnown = hasToday || !!ruler;
  // Empty without an earlier check-in or a known change, and shown only beside a saved weight of
  // today.
  const since = previous && change ? ` · ${change} ${unit} since ${shortDate(previous.date)}` : '';
  const press = async () => {
    if (!ruler) edit();
    else if (await save()) haptic.success();
  };
  return (
    <Card style={styles.card}>
      <View style={styles.line}>
        <IconTile name="weight" size={36} />
        <View style={styles.fill}>
          <T v="h3" num>
            {isKnown ? `${shown.toFixed(1)} ${unit} today` : 'No weigh-in today'}
          </T>
          <T v="cap" muted>
            {hasToday ? `From your Food log${since}` : 'Add it here and it goes in your Food log'}
          </T>
        </View>
        <View>
          <SoftBtn
            label={ruler ? 'Save' : hasToday ? 'Edit' : 'Add'}
            aria-label={`${ruler ? 'Save' : hasToday ? 'Edit' : 'Add'} today's weight`}
            disabled={saving}
            onPress={() => void press()}
          />
        </View>
      </View>
      {ruler && <WeightRuler value={shown} {...ruler} unit={unit} onChange={choose} />}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 14 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  fill: { flex: 1, minWidth: 0 },
});
