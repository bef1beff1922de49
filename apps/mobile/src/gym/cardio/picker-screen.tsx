/*
 * Lists the cardio plans to choose from, narrowed by type, and hands the chosen one on together
 * with what it is for. That target comes from the route and decides the title, the sections and
 * what picking does. Plans can also be made or edited on another screen, which leaves a finished
 * plan in a small store. This screen takes it from there when it gets focus again and picks it as
 * if it had been tapped.
 */
import { CARDIO_TYPE_LABEL, type CardioPlan, type CardioType } from '@brovik/shared';
import { useFocusEffect, useLocalSearchParams } from 'expo-router';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useGymData, useGymLoad } from '@/gym/data';
import { openGym } from '@/gym/gym-href';
import { Chip, Chips, Group, IconBtn, light, Page, Row, SheetTop, useCloseTo } from '@/ui';

import { CARDIO_ICON } from './cardio-icon';
import { type CardioTarget, isCardioTarget, OWN, plannedTypes, planSections, planSub } from './cardio-plans';
import { useMadePlan, usePickCardio } from './use-pick-cardio';

/**
 * Keyed by every CardioTarget, so a new target needs a title before this compiles.
 */
const TITLES: Record<CardioTarget, string> = {
  program: 'Add cardio to your program',
  warmup: 'Warm-up cardio',
  finisher: 'Cardio after lifting',
  start: 'Cardio',
};

/** All cardio there is to choose from. */
export function CardioScreen() {
  const params = useLocalSearchParams<{ target?: string }>();
  // A route parameter can be any text or missing, so whatever isn't a known target is treated as
  // "start".
  const target = isCardioTarget(params.target) ? params.target : 'start';
  const { prefs, program } = useGymData();
  // Undefined stands for all types. Tapping the chip that is on sets it back to that.
  const [type, setType] = useState<CardioType>();
  const pick = usePickCardio();
  const close = useCloseTo('/gym');
  useGymLoad();
  // The callback is memoized because useFocusEffect runs again whenever it gets a new one, not
  // just on focus.
  useFocusEffect(
    useCallback(() => {
      const { plan } = useMadePlan.getState();
      if (!plan) return;
      // Emptied before picking, so that coming back to this screen, or a second run of the effect,
      // doesn't pick the same plan twice.
      useMadePlan.setState({ plan: undefined });
      pick(plan, target);
    }, [pick, target]),
  );
  return (
    <View style={styles.screen}>
      <SheetTop title={TITLES[target]} onCancel={close} />
      <Page headerShown={false}>
        <Chips scroll>
          <Chip small label="All" on={!type} onPress={() => setType(undefined)} />
          {plannedTypes(prefs.customCardio).map((each) => (
            <Chip
              key={each}
              small
              label={CARDIO_TYPE_LABEL[each]}
              on={each === type}
              onPress={() => setType(each === type ? undefined : each)}
            />
          ))}
        </Chips>
        {planSections(target, prefs.customCardio, program?.cardio, type).map(({ header, plans }) => (
          <Group key={header} header={header}>
            {plans.map((plan) => (
              <Row
                key={plan.id}
                icon={CARDIO_ICON[plan.type]}
                label={plan.name}
                sub={planSub(plan)}
                chevron={false}
                button={header === OWN && <EditButton plan={plan} />}
                onPress={() => pick(plan, target)}
              />
            ))}
          </Group>
        ))}
        <Group>
          <Row
            icon="plus"
            label="Make your own"
            sub="Steady or intervals, any kind of cardio"
            onPress={openGym('/gym/cardio-edit', { target })}
          />
        </Group>
      </Page>
    </View>
  );
}

/**
 * Shown on the user's own plans alone. It opens the editor with the plan's id, while "Make your
 * own" passes the target instead.
 */
const EditButton = ({ plan: { id, name } }: { plan: CardioPlan }) => (
  <IconBtn icon="sliders" label={`Edit ${name}`} onPress={openGym('/gym/cardio-edit', { id })} />
);

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: light.bg } });
