/*
 * Draws a heart rate card for a cardio phase in one of three ways, picked by which props are
 * there. With a live reading it shows the number, a badge for the zone state, and a gauge when the
 * phase has a zone. With just a zone it shows the range to aim for, and with neither it draws
 * nothing. Zone limits, labels and gauge positions come from the zones module, so the card holds
 * no state and does no heart rate maths of its own.
 */
import { StyleSheet, View } from 'react-native';

import { Beat, INK, RED } from '@/gym/heart/heart-lines';
import { IS_PHONE } from '@/native/this-device';
import { BrovikIcon, Card, type IconName, light, T } from '@/ui';

import { PHASE_COLOR } from './phase-look';
import { gaugeAt, type HeartZone, type PhaseKind, pctLabel, ZONE_LABEL, type ZoneState } from './zones';

/**
 * Keyed by every ZoneState, so a new state won't compile until it has an icon and colours here.
 * The ink colours both the icon and the label.
 */
const BADGE: Record<ZoneState, { icon: IconName; background: string; ink: string }> = {
  in: { icon: 'check', background: light.okBg, ink: light.ok },
  climbing: { icon: 'arrowUp', background: light.accentSoft, ink: light.accent },
  push: { icon: 'arrowUp', background: light.warnBg, ink: light.warnInk },
  over: { icon: 'arrowDown', background: '#FFF1F4', ink: INK },
  falling: { icon: 'arrowDown', background: light.track, ink: light.text2 },
};

export interface HeartCardProps {
  /**
   * Decides the colour of the gauge's band and nothing else on the card.
   */
  kind: PhaseKind;
  /** Only while it is live. */
  bpm?: number;
  /**
   * Without it a live card shrinks to the number and badge, with no gauge and no aim line.
   */
  zone?: HeartZone;
  /**
   * Without it there is no badge, and the spoken label leaves the state out as well.
   */
  state?: ZoneState;
  /**
   * The maximum heart rate in beats a minute, which sets the scale of the gauge. It has to be the
   * same one the zone was worked out from, or the band and the dot won't fit the percentages
   * shown.
   */
  max: number;
}

/** The heart rate against what the phase asks for. */
export function HeartCard({ kind, bpm, zone, state, max }: HeartCardProps) {
  // Compared with undefined, so a reading of 0 would still count as live.
  if (bpm === undefined) return zone ? <AimCard zone={zone} /> : null;
  // The card is one image to a screen reader, so everything on it has to be said here. Missing
  // parts are filtered out before joining: 150 with no state and a zone of 140 to 160 reads "Heart
  // rate 150, aim 140 to 160".
  const spoken = [
    `Heart rate ${bpm}`,
    state && ZONE_LABEL[state].toLowerCase(),
    zone && `aim ${zone.lo} to ${zone.hi}`,
  ];
  return (
    <Card>
      <View role="img" aria-label={spoken.filter(Boolean).join(', ')} style={styles.card}>
        <View style={styles.row}>
          <Beat size={26} />
          <T num style={styles.bpm}>
            {bpm}
          </T>
          <T v="sub" muted style={styles.unit}>
            bpm
          </T>
          {state && <StateBadge state={state} />}
        </View>
        {zone && (
          <>
            <Gauge kind={kind} bpm={bpm} zone={zone} max={max} />
            <View style={styles.row}>
              <T v="cap" num style={styles.aim}>{`Aim ${zone.lo}–${zone.hi}`}</T>
              <T v="cap" muted num>
                {pctLabel(zone)}
              </T>
            </View>
          </>
        )}
      </View>
    </Card>
  );
}

/**
 * Stands in until there is a reading. The hint about the watch is both drawn and spoken, on phones
 * alone, so a change to one text needs the other changed too.
 */
const AimCard = ({ zone }: { zone: HeartZone }) => (
  <Card>
    <View
      role="img"
      aria-label={`Aim for ${zone.lo} to ${zone.hi} beats a minute.${IS_PHONE ? ' Wear your Apple Watch to see your heart rate live.' : ''}`}
      style={styles.row}
    >
      <BrovikIcon name="heart" size={24} color={RED} />
      <View style={styles.words}>
        <T v="h3" num>{`Aim ${zone.lo}–${zone.hi} bpm`}</T>
        {IS_PHONE && (
          <T v="cap" muted>
            Wear your Apple Watch to see it live
          </T>
        )}
      </View>
      <T v="cap" muted num>
        {pctLabel(zone)}
      </T>
    </View>
  </Card>
);

function StateBadge({ state }: { state: ZoneState }) {
  const { icon, background, ink } = BADGE[state];
  return (
    <View style={[styles.badge, { backgroundColor: background }]}>
      <BrovikIcon name={icon} size={14} color={ink} />
      <T v="cap" style={[styles.state, { color: ink }]}>
        {ZONE_LABEL[state]}
      </T>
    </View>
  );
}

/** From half the maximum to the maximum. */
function Gauge({ kind, bpm, zone, max }: Required<Pick<HeartCardProps, 'kind' | 'bpm' | 'zone' | 'max'>>) {
  // Both ends are fractions of the track. With 0.4 and 0.6 the band starts at 40% and is 20% wide.
  const from = gaugeAt(zone.lo, max);
  const to = gaugeAt(zone.hi, max);
  return (
    <View style={styles.gauge}>
      <View
        style={[
          styles.band,
          { left: `${from * 100}%`, width: `${(to - from) * 100}%`, backgroundColor: PHASE_COLOR[kind] },
        ]}
      />
      <View style={styles.run}>
        <View style={[styles.dot, { left: `${gaugeAt(bpm, max) * 100}%` }]} />
      </View>
    </View>
  );
}

/**
 * The dot's lane ends one dot width before the track does, because "left" places the dot's left
 * edge: at 100% the dot then ends flush with the track. The lane's top is -(16 - 8) / 2 = -4,
 * which centres the dot on the track. That 8 is the gauge's height, so change both together.
 */
const DOT = 16;

const styles = StyleSheet.create({
  card: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  words: { flex: 1, minWidth: 0 },
  bpm: { fontSize: 40, lineHeight: 46, fontWeight: '700', color: RED },
  unit: { flex: 1 },
  aim: { flex: 1, fontWeight: '600' },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 28,
    paddingHorizontal: 10,
    borderRadius: 8,
  },
  state: { fontWeight: '700' },
  gauge: { height: 8, marginVertical: 4, borderRadius: 4, backgroundColor: light.track },
  band: { position: 'absolute', top: 0, bottom: 0, borderRadius: 4 },
  run: { position: 'absolute', top: -(DOT - 8) / 2, left: 0, right: DOT, height: DOT },
  dot: {
    position: 'absolute',
    width: DOT,
    height: DOT,
    borderRadius: DOT / 2,
    borderWidth: 3,
    borderColor: light.surface,
    backgroundColor: RED,
    boxShadow: light.btn,
  },
});
