/*
 * Shows what the planner offers to someone without saved answers, with three tilted dishes as
 * decoration. The button in the footer starts a draft in the plan store and opens the setup at its
 * zip step.
 */
import { router } from 'expo-router';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Btn, Card, Group, Page, Row, T } from '@/ui';

import { MealTile } from '../plan/cards/meal-tile';
import { setupHref } from '../plan/hrefs';
import { useMealPlan } from '../plan/plan-store';
import { SETUP_STEPS } from '../plan/setup-steps';

/**
 * Matched by index with `PLACES`, so both need the same length and order. The name is also the key
 * and the meal's id, so it must be unique.
 */
const DISHES = [
  { name: 'Dijon Salmon', size: 96, turn: '-9deg' },
  { name: 'Coconut Curry', size: 96, turn: '9deg' },
  { name: 'Smoky Chili', size: 112, turn: '0deg' },
];

/**
 * The draft names no week and no days, unlike the one begun from a week's card. It comes before
 * the navigation so that the setup doesn't open on an older draft.
 */
function start() {
  useMealPlan.getState().startDraft();
  router.push(setupHref('zip'));
}

/** What the planner does, for who hasn't answered its questions yet. */
export const MealPrepIntro = ({ top }: { top?: ReactNode }) => (
  <Page
    title="Food"
    footerBackdrop
    footer={
      <View style={styles.footer}>
        <T v="cap" muted center>{`${SETUP_STEPS.length} quick questions · about a minute`}</T>
        <Btn label="Plan my week" onPress={start} />
      </View>
    }
  >
    {top}
    <Card level={2} style={styles.card}>
      <View aria-hidden style={styles.tiles}>
        {DISHES.map(({ name, size, turn }, index) => (
          <View key={name} style={[styles.tile, PLACES[index], { transform: [{ rotate: turn }] }]}>
            <MealTile meal={{ id: name, name }} size={size} />
          </View>
        ))}
      </View>
      <T v="q" role="heading" aria-level={2}>
        Meals for the week, on budget
      </T>
      <T v="sub" muted center>
        Tell Brovik where you shop, what you spend and what you like. It plans the meals, prices them at your
        store and makes one grocery list.
      </T>
    </Card>
    <Group>
      <Row icon="card" label="Your store's prices" sub="The week costs what you set, or less" />
      <Row icon="dumbbell" label="Built for your goal" sub="Calories and protein on every meal" />
      <Row icon="list" label="One grocery list" sub="By aisle, with what each thing costs" />
    </Group>
  </Page>
);

/**
 * The box is 260 wide. The side tiles cover 0 to 96 and 164 to 260, the middle one 74 to 186, so
 * it overlaps each by 22 and lies on top because it is drawn last. Being read only at render, this
 * may stand below the component.
 */
const PLACES = [
  { left: 0, top: 10 },
  { right: 0, top: 10 },
  { left: 74, top: 0 },
];

const styles = StyleSheet.create({
  footer: { gap: 10 },
  card: { alignItems: 'center', gap: 8, paddingTop: 24, paddingBottom: 22 },
  tiles: { width: 260, height: 126, marginBottom: 8 },
  tile: { position: 'absolute', borderRadius: 16, boxShadow: '0 10px 22px -8px rgba(40,30,120,0.35)' },
});
