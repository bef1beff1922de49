/*
 * Shows grouped rows, cards and options in the forms they can take: with a value, a badge, a
 * toggle, something leading or trailing, or marked as soon to come. The reminders toggle and the
 * choice between two options hold real state. The other handlers are empty and only make their row
 * or card one that can be pressed.
 */
import { useState } from 'react';

import { Avatar, Card, Check, DeleteRow, Group, Option, Pill, Row, SoftBtn, T } from '@/ui';

export function ListsSection() {
  const [on, setOn] = useState(true);
  // Holds an option's id, not its title, so it has to start as one of the ids in the list below.
  const [choice, setChoice] = useState('climb');
  // Jonas's label is long so that it takes a second line. The last card can be pressed and also
  // holds a button, so two things that can be pressed lie one within the other. Each option's id
  // is taken out before the rest is spread, as it serves for the key and the choice and isn't a
  // prop of Option.
  return (
    <>
      <Group header="Focus" badge={<Pill label="New" />}>
        <Row icon="lock" label="Modes" value="Deep work" onPress={() => {}} />
        <Row icon="clock" label="Length" sub="Ends when you say" value={45} onPress={() => {}} />
        <Row icon="laptop" label="This computer" sub="Linked today" trail={<Pill kind="ok" label="On" />} />
        <Row icon="bell" label="Reminders" toggle={{ value: on, onChange: setOn }} />
        <Row icon="nfc" label="Scan with a watch" sub="Needs a Block" soon />
        <Row icon="logout" label="Sign out" destructive onPress={() => {}} />
        <DeleteRow label="Delete mode" onPress={() => {}} />
      </Group>
      <Group header="Friends" level={2} note="A note explains what the rows above it do.">
        <Row lead={<Avatar name="Mara" size={24} />} label="Mara" value="2 h 10 m" onPress={() => {}} />
        <Row
          lead={<Avatar name="Jonas" size={24} />}
          label="Jonas with a name that takes more than one line of this row"
          sub="Last seen at the gym"
          onPress={() => {}}
        />
      </Group>
      <Card>
        <T>A card at rest</T>
      </Card>
      <Card level={2} onPress={() => {}}>
        <T>A raised card that is a button</T>
      </Card>
      <Card opens="Open the card" onPress={() => {}}>
        <T>A card that leads on and holds a button</T>
        <SoftBtn quiet label="Change" onPress={() => {}} />
      </Card>
      {[
        { id: 'climb', title: 'Climb', sub: 'A little more each week', icon: 'trend' as const },
        { id: 'keep', title: 'Keep', sub: 'Hold what you have', icon: 'shield' as const },
      ].map(({ id, ...option }) => (
        <Option
          key={id}
          {...option}
          on={choice === id}
          trail={<Check on={choice === id} />}
          onPress={() => setChoice(id)}
        />
      ))}
    </>
  );
}
