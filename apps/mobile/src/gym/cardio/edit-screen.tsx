/*
 * Edits a cardio plan in a draft and saves it among the user's own plans, or deletes it after a
 * question. The screen finds the plan by the id in its route and waits for the gym data before it
 * shows the form. Each change goes into the draft, from which the plan is worked out again at
 * every render, so the summary shows what would be saved. A plan made for a target is also handed
 * on through a small store before the screen closes.
 */
import {
  CARDIO_TYPE_LABEL,
  CARDIO_TYPES,
  type CardioPlan,
  CardioPlanSchema,
  cardioPlanMinutes,
} from '@brovik/shared';
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useGymData, useGymLoad } from '@/gym/data';
import {
  Btn,
  Chip,
  Chips,
  Field,
  Group,
  haptic,
  LinkBtn,
  light,
  Page,
  Row,
  Seg,
  SheetTop,
  Skeleton,
  Stepper,
  showAlert,
  showConfirm,
  T,
  useCloseTo,
} from '@/ui';

import { CARDIO_ICON } from './cardio-icon';
import { type CardioTarget, isCardioTarget, planSub } from './cardio-plans';
import { deletePlan, isInProgram, keepPlan } from './own-plans';
import { INTERVAL_ROWS, planDraft, plannedOf } from './plan-draft';
import { useMadePlan } from './use-pick-cardio';

const FORMS = [
  { value: true, label: 'Steady' },
  { value: false, label: 'Intervals' },
];

/** Makes a cardio plan of the user's own, or changes one. */
export function CardioEditScreen() {
  // Both come from the route, so they may be missing or unknown. `isCardioTarget` turns an unknown
  // target into none before the editor gets it.
  const { id, target } = useLocalSearchParams<{ id?: string; target?: string }>();
  const { loaded, prefs } = useGymData();
  const close = useCloseTo(target ? `/gym/cardio?target=${target}` : '/gym/cardio');
  useGymLoad();
  // Undefined without an id, for an id that isn't among the own plans, and until they have loaded;
  // the form then makes a new plan.
  const before = prefs.customCardio.find((plan) => plan.id === id);
  // The editor copies `before` into its draft just once, when it mounts. Mounted before the data
  // is there, it would stay blank, and the key gives another plan a fresh draft.
  return (
    <View style={styles.screen}>
      <SheetTop title={before ? 'Edit cardio' : 'Make your own'} onCancel={close} />
      {loaded ? (
        <Editor
          key={before?.id}
          before={before}
          target={isCardioTarget(target) ? target : undefined}
          close={close}
        />
      ) : (
        <Page headerShown={false}>
          <Skeleton height={240} />
        </Page>
      )}
    </View>
  );
}

interface EditorProps {
  before?: CardioPlan;
  /** What the saved plan is picked for at once. */
  target?: CardioTarget;
  close: () => void;
}

function Editor({ before, target, close }: EditorProps) {
  const [draft, setDraft] = useState(() => planDraft(before));
  // The draft holds minutes and intervals side by side, so switching between the two forms loses
  // neither.
  const { name, type, isSteady, minutes, intervals, cue } = draft;
  const plan = plannedOf(draft);
  const save = () => {
    // The button only checks for a name; a plan that breaks another rule of the schema is stopped
    // here, and the form stays open.
    if (!CardioPlanSchema.safeParse(plan).success) return;
    // Returns a title and text when the plan wasn't taken. The form then stays open with its
    // draft, so the user can change it and try again.
    const refused = keepPlan(plan);
    if (refused) {
      haptic.warning();
      showAlert(refused.title, refused.text);
      return;
    }
    // Handed over before closing, so that it is there once the screen has gone. Without a target
    // there is nothing to pick the plan for, and saving it is all.
    if (target) useMadePlan.setState({ plan });
    else haptic.success();
    close();
  };
  // Only a plan for the program, a warm-up or a finisher is added to something, so "start" keeps
  // the plain "Save".
  return (
    <Page
      headerShown={false}
      rideKeyboard
      footerBackdrop
      footer={
        <Btn
          label={target && target !== 'start' ? 'Save and add' : 'Save'}
          disabled={!plan.name}
          onPress={save}
        />
      }
    >
      <Field
        label="Name"
        placeholder="Hill sprints, Sunday swim…"
        maxLength={60}
        value={name}
        onChangeText={(text) => setDraft({ ...draft, name: text })}
      />
      <View style={styles.kind}>
        <T v="cap" muted>
          Kind
        </T>
        <Chips>
          {CARDIO_TYPES.map((each) => (
            <Chip
              key={each}
              small
              icon={CARDIO_ICON[each]}
              label={CARDIO_TYPE_LABEL[each]}
              on={each === type}
              onPress={() => setDraft({ ...draft, type: each })}
            />
          ))}
        </Chips>
      </View>
      <Seg items={FORMS} value={isSteady} onChange={(steady) => setDraft({ ...draft, isSteady: steady })} />
      <Group>
        {isSteady ? (
          <Row
            label="Minutes"
            trail={
              <Stepper
                label="Minutes"
                value={minutes}
                min={5}
                max={240}
                step={5}
                format={(value) => `${value} min`}
                onChange={(value) => setDraft({ ...draft, minutes: value })}
              />
            }
          />
        ) : (
          INTERVAL_ROWS.map(({ field, label, step, ...range }) => (
            <Row
              key={field}
              label={label}
              trail={
                <Stepper
                  {...range}
                  label={label}
                  value={intervals[field]}
                  step={step(intervals[field])}
                  onChange={(value) => setDraft({ ...draft, intervals: { ...intervals, [field]: value } })}
                />
              }
            />
          ))
        )}
      </Group>
      <Field
        label="How hard (optional)"
        placeholder="Easy enough to talk, 85% of max heart rate…"
        maxLength={120}
        value={cue}
        onChangeText={(text) => setDraft({ ...draft, cue: text })}
      />
      <T v="cap" muted center num>
        {isSteady ? planSub(plan) : `${planSub(plan)} · ${cardioPlanMinutes(plan)} min in all`}
      </T>
      {before && (
        <View>
          <LinkBtn label="Delete" onPress={() => askToDelete(before, close)} />
        </View>
      )}
    </Page>
  );
}

/**
 * Gets the plan as it was saved, not the draft, so the question names what will be deleted even
 * when the name field has been changed.
 */
function askToDelete(plan: CardioPlan, close: () => void) {
  // Ends in a space because the next sentence is joined straight to it.
  const also = isInProgram(plan) ? 'It comes off your program too. ' : '';
  showConfirm(`Delete ${plan.name}?`, `${also}Workouts you logged with it stay.`, {
    text: 'Delete',
    style: 'destructive',
    // Nothing is deleted before this press; after a cancel the editor is still open with its
    // draft.
    onPress: () => {
      haptic.light();
      deletePlan(plan);
      close();
    },
  });
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: light.bg },
  kind: { gap: 6 },
});
