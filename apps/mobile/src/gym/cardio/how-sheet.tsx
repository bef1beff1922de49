/*
 * Builds the sheet that explains which heart rates a plan asks for and why. The plan and the
 * user's age give a maximum heart rate, from which each phase gets its zone, and each zone becomes
 * a row with an icon, a title and a text. The Norwegian 4×4 gets its own title, an extra row and
 * more studies, while other plans share the general wording. Links to the studies close the sheet.
 */
import type { CardioPlan, CardioType } from '@brovik/shared';
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { useGymData } from '@/gym/data';
import { RED } from '@/gym/heart/heart-lines';
import { openLink } from '@/native/links';
import { CARDIO_SOURCES } from '@/sources/citations';
import { BrovikIcon, Btn, type IconName, light, Press, SheetBody, T, Title, useCloseTo } from '@/ui';

import { useCardioPlan } from './use-cardio-plan';
import { DEFAULT_AGE, type HeartZone, maxFact, maxHr, type PhaseKind, pctLabel, phaseZone } from './zones';

/**
 * Types that aren't listed fall back to "Keep moving" in the text for the easy part.
 */
const EASY: Partial<Record<CardioType, string>> = { run: 'Jog', bike: 'Spin', row: 'Row light' };

/**
 * Goes by the id, so a plan of the user's own with the same intervals gets the general wording.
 */
const is4x4 = ({ id }: CardioPlan) => id === 'norwegian_4x4';

/**
 * Whole minutes are told as minutes and anything else as seconds: 240 gives "4 min", 90 gives "90
 * s".
 */
const length = (sec: number) => (sec % 60 === 0 ? `${sec / 60} min` : `${sec} s`);
const band = ({ lo, hi }: HeartZone) => `${lo}–${hi}`;

type Fact = { icon: IconName; title: string; text: string };

/** What the plan's heart rates are for. */
function zoneFacts(plan: CardioPlan, max: number): Fact[] {
  const { id, name, type, intervals } = plan;
  // Gives a list of one fact, or an empty one when the phase has no zone, so callers can spread it
  // without checking.
  const fact = (kind: PhaseKind, tell: (zone: HeartZone) => Fact): Fact[] => {
    const zone = phaseZone(plan, kind, max);
    return zone ? [tell(zone)] : [];
  };
  // A plan without intervals has a single steady phase, so it gives at most one fact.
  if (!intervals)
    return fact('steady', (zone) => ({
      icon: 'activity',
      title: `${name} · ${band(zone)}`,
      text: `${pctLabel(zone)}. ${
        id === 'tempo_run'
          ? 'Comfortably hard: it raises the pace you can hold before you tire.'
          : 'Easy enough to talk in full sentences: it builds your aerobic base.'
      }`,
    }));
  const { workSec, restSec } = intervals;
  // The easy part is left out when there is no rest, which would otherwise read "Easy 0 min".
  // "Hard" and "Easy" also keep the titles apart, and the sheet uses them as React keys.
  return [
    ...fact('work', (zone) => ({
      icon: 'zap',
      title: `Hard ${length(workSec)} · ${band(zone)}`,
      text: `${pctLabel(zone)}. ${
        is4x4(plan)
          ? 'Long enough to push your heart to its ceiling, which is what grows VO₂ max.'
          : 'Hard enough that you can only say a few words.'
      }`,
    })),
    ...(restSec > 0
      ? fact('rest', (zone) => ({
          icon: 'activity',
          title: `Easy ${length(restSec)} · ${band(zone)}`,
          text: `${EASY[type] ?? 'Keep moving'}, don’t stop. It clears lactate so the next rep is just as hard.`,
        }))
      : []),
  ];
}

/**
 * Its numbers are about the 4×4, so it is added for that plan alone.
 */
const WHY: Fact = {
  icon: 'trend',
  title: 'Why it works',
  text: '8 weeks of 4×4 raised VO₂ max about 7%, more than steady running. VO₂ max is one of the strongest signs of a long life.',
};

/** Explains the heart rates of a plan. */
export function CardioHowSheet() {
  const { plan } = useCardioPlan();
  const age = useGymData((gym) => gym.age);
  const close = useCloseTo('/gym');
  // Has to come after the hooks above, since React needs the same hooks on each render, with or
  // without a plan.
  if (!plan) return <SheetBody />;
  // The zones need a number, so an unknown age becomes the default one. The row about the maximum
  // gets the age as it is, undefined included.
  const max = maxHr(age ?? DEFAULT_AGE);
  const { tanaka, helgerud, mandsager } = CARDIO_SOURCES;
  return (
    <SheetBody>
      <Title v="h2" center>
        {is4x4(plan) ? 'How the 4×4 works' : 'Your zones'}
      </Title>
      <FactRow icon="heart" color={RED} {...maxFact(age)} />
      {[...zoneFacts(plan, max), ...(is4x4(plan) ? [WHY] : [])].map((fact) => (
        <FactRow key={fact.title} {...fact} />
      ))}
      <Studies studies={is4x4(plan) ? [tanaka, helgerud, mandsager] : [tanaka]} />
      <Btn label="Got it" onPress={close} />
    </SheetBody>
  );
}

/**
 * The colour is optional because facts carry none: the heart row passes red and the rest take the
 * accent.
 */
const FactRow = ({ icon, color = light.accent, title, text }: Fact & { color?: string }) => (
  <View style={styles.fact}>
    <BrovikIcon name={icon} size={24} color={color} />
    <View style={styles.words}>
      <T v="h3" num>
        {title}
      </T>
      <T v="sub" muted>
        {text}
      </T>
    </View>
  </View>
);

/**
 * The dot goes before each link but the first, so none is left over at either end. Links are keyed
 * by their address, so a study must not be listed twice.
 */
const Studies = ({ studies }: { studies: readonly { short: string; url: string }[] }) => (
  <View style={styles.studies}>
    {studies.map(({ short, url }, place) => (
      <Fragment key={url}>
        {place > 0 && (
          <T v="cap" muted>
            ·
          </T>
        )}
        <Press
          role="link"
          hitSlop={8}
          onPress={() => openLink(url)}
          style={styles.study}
          hoveredStyle={styles.hovered}
          pressedStyle={styles.pressed}
        >
          <T v="cap" accent>
            {short}
          </T>
        </Press>
      </Fragment>
    ))}
  </View>
);

const styles = StyleSheet.create({
  fact: { flexDirection: 'row', gap: 14 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  studies: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8 },
  study: { borderRadius: 4 },
  hovered: { opacity: 0.75 },
  pressed: { opacity: 0.5 },
});
