/*
 * Draws the top of a meal's page: its name with tags and description, and a card of four key
 * figures. Lines about portions and storage appear only for a batch in a prep plan, where one
 * cooking covers several meals. Everything is derived from the props; nothing is stored or loaded.
 */
import { type DayDate, fmt, type Meal, type MealPlan, mealWeekday } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { BrovikIcon, Card, type IconName, light, Pill, T } from '@/ui';

import { Overline } from '../plan/cards/meal-row';
import { dayList, dinnersOnly, eatenOn, isBatch, isPrep, slotLabel } from '../plan/meals';
import { perPerson } from '../plan/weeks';
import { storageText } from './storage-text';

interface MealHeadingProps {
  week: DayDate;
  plan: MealPlan;
  meal: Meal;
}

/**
 * The slot above the name is left out when the plan has only dinners, as it would say the same on
 * every meal. `week` is needed just for its weekday, from which the days of a batch are listed.
 */
export function MealHeading({ week, plan, meal }: MealHeadingProps) {
  const { tags, name, blurb, serves, freezes } = meal;
  // May be empty, in which case the storage line is dropped; the portions line stays. Its icon
  // tells a meal that freezes from one that only keeps for a while.
  const keeps = storageText(meal);
  return (
    <View style={styles.heading}>
      {tags.length > 0 && (
        <View style={styles.tags}>
          {tags.map((tag) => (
            <Pill key={tag} label={tag} />
          ))}
        </View>
      )}
      {!dinnersOnly(plan) && <Overline text={slotLabel(meal)} />}
      <T v="h1" role="heading" aria-level={2}>
        {name}
      </T>
      {blurb && <T muted>{blurb}</T>}
      {isPrep(plan) && isBatch(meal) && (
        <View style={styles.infos}>
          <Info
            icon="chef"
            text={`Makes ${serves} · ${slotLabel(meal)}, ${dayList(eatenOn(meal), false, mealWeekday(week))}`}
          />
          {keeps && <Info icon={freezes ? 'zap' : 'clock'} text={keeps} />}
        </View>
      )}
    </View>
  );
}

/**
 * The text takes the width that the icon leaves, so a long line wraps beside the icon instead of
 * running out of the row.
 */
const Info = ({ icon, text }: { icon: IconName; text: string }) => (
  <View style={styles.info}>
    <BrovikIcon name={icon} size={18} color={light.accent} />
    <T v="sub" style={styles.infoText}>
      {text}
    </T>
  </View>
);

/** What it costs and brings, at a glance. */
export const MealFacts = ({ meal }: { meal: Meal }) => (
  <Card padded={false} style={styles.facts}>
    <Fact value={perPerson(meal)} label="a person" />
    <Fact value={String(meal.minutes)} label="min" />
    <Fact value={fmt(meal.perServing.kcal)} label="kcal" />
    <Fact value={`${Math.round(meal.perServing.proteinG)} g`} label="protein" />
  </Card>
);

/**
 * Equal flex gives the facts columns of the same width, however long their values are. Values
 * arrive as finished text, already rounded: 31.6 g of protein comes in as "32 g".
 */
const Fact = ({ value, label }: { value: string; label: string }) => (
  <View style={styles.fact}>
    <T num style={styles.value}>
      {value}
    </T>
    <T v="cap" muted>
      {label}
    </T>
  </View>
);

const styles = StyleSheet.create({
  heading: { gap: 5, marginTop: 2 },
  tags: { flexDirection: 'row', gap: 6 },
  infos: { gap: 5, marginTop: 5 },
  info: { flexDirection: 'row', alignItems: 'center', gap: 9 },
  infoText: { flex: 1 },
  facts: { flexDirection: 'row', paddingVertical: 12, paddingHorizontal: 4 },
  fact: { flex: 1, alignItems: 'center' },
  value: { fontSize: 19, lineHeight: 25, fontWeight: '700' },
});
