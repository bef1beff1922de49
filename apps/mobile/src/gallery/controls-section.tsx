/*
 * Lays out the kit's buttons, chips, fields and sliders in their plain, loading, disabled and
 * chosen states. What can be changed sits in local state and goes down as a value with its setter,
 * so those controls show what was last chosen. Some of them share a state: both rows of day chips
 * follow one list, and the stepper and the mood slider follow one number. Handlers that are empty
 * let a part be pressed without changing anything.
 */
import { toggled } from '@brovik/shared';
import { useState } from 'react';
import { View } from 'react-native';

import {
  Btn,
  Check,
  Chip,
  Chips,
  Field,
  FieldError,
  IconChip,
  LinkBtn,
  MoreButton,
  Ruler,
  Seg,
  Slider,
  SoftBtn,
  Stepper,
  T,
} from '@/ui';

/**
 * Each label is also its chip's key and the value kept in the chosen list, so no two may be the
 * same.
 */
const days = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun', 'Every day'];

export function ControlsSection() {
  const [chosen, setChosen] = useState(['Mon', 'Wed']);
  // Has to be the value of one of the items given to Seg, such as "week", and not its label,
  // "Week".
  const [span, setSpan] = useState('week');
  // Starts on a step of its slider: 2400 is 24 steps of 50 above the minimum of 1200. The middle
  // label, 2850, is halfway between the two ends.
  const [energy, setEnergy] = useState(2400);
  // Both controls on this number run from 1 to 7. Change their ranges together, or one could set a
  // value outside the other's.
  const [mood, setMood] = useState(4);
  // Starts on a step of the ruler: 72.5 is 65 steps of 0.5 above its minimum of 40.
  const [weight, setWeight] = useState(72.5);
  const [name, setName] = useState('');
  // Works on the latest list and not on that of this render, so two quick presses both count.
  const toggle = (day: string) => setChosen((now) => toggled(now, day));
  // Called twice in one render, for the usual and the small size. The keys don't clash, since each
  // call's chips sit in a parent of their own.
  const chips = (small?: boolean) =>
    days.map((day) => (
      <Chip key={day} label={day} small={small} on={chosen.includes(day)} onPress={() => toggle(day)} />
    ));
  return (
    <>
      <Btn label="Lock in" icon="lock" />
      <Btn kind="dark" label="Continue with a phone number" />
      <Btn kind="secondary" label="Not now" />
      <Btn label="Saving" loading />
      <Btn label="Save" disabled />
      <SoftBtn wide icon="camera" label="Done, with a photo" onPress={() => {}} />
      <Chips>
        <SoftBtn label="Soft" icon="plus" onPress={() => {}} />
        <SoftBtn strong label="Strong" onPress={() => {}} />
        <SoftBtn quiet label="Quiet" icon="x" onPress={() => {}} />
      </Chips>
      <MoreButton onPress={() => {}} />
      <LinkBtn label="How is this worked out?" icon="info" onPress={() => {}} />
      <Chips>{chips()}</Chips>
      <Chips scroll>{chips(true)}</Chips>
      <Chips center>
        <Chip label="Strength" icon="dumbbell" on onPress={() => {}} />
        <Chip label="Cardio" icon="activity" onPress={() => {}} />
      </Chips>
      <View style={{ flexDirection: 'row' }}>
        <IconChip icon="timer" label="Lock for" caption="Lock for" value="45 min" on onPress={() => {}} />
        <IconChip icon="film" label="Timelapse" caption="Timelapse" slashed dim onPress={() => {}} />
      </View>
      <Seg
        items={[
          { value: 'day', label: 'Day' },
          { value: 'week', label: 'Week' },
          { value: 'month', label: 'Month' },
        ]}
        value={span}
        onChange={setSpan}
      />
      <Chips>
        <Check />
        <Check on />
        <Check square />
        <Check square on />
      </Chips>
      <Field label="Your name" icon="user" placeholder="Mara" value={name} onChangeText={setName} />
      <Field aria-label="Search" icon="search" busy placeholder="Chicken breast" />
      <Field label="Code" big placeholder="000000" inputMode="numeric" />
      <FieldError text="That code didn't match. Try again." />
      <T v="h3" num>{`${energy} kcal`}</T>
      <Slider
        aria-label="Energy"
        value={energy}
        min={1200}
        max={4500}
        step={50}
        onChange={setEnergy}
        labels={[
          { at: 1200, text: '1200' },
          { at: 2850, text: '2850' },
          { at: 4500, text: '4500' },
        ]}
      />
      <Stepper
        label="runs a week"
        value={mood}
        min={1}
        max={7}
        format={(times) => `${times}× wk`}
        onChange={setMood}
      />
      <Slider aria-label="Mood" value={mood} min={1} max={7} notches={6} onChange={setMood} />
      <T v="h2" num center>{`${weight} kg`}</T>
      <Ruler
        aria-label="Weight"
        value={weight}
        min={40}
        max={200}
        step={0.5}
        major={10}
        onChange={setWeight}
      />
    </>
  );
}
