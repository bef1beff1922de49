/*
 * Offers the programs other than the current one as rows that unfold into their days, ending in a
 * row that adopts the program. That row calls `choose`, which asks first when a program is already
 * running and then saves what `switchedTo` builds. Two further rows lead to the user's own split
 * and, once there is a scan, to a plan made from it.
 */
import { type GymProgramState, localDay, PROGRAMS, type ProgramDef } from '@brovik/shared';
import { useState } from 'react';

import { Group, haptic, Row, showConfirm } from '@/ui';

import { useScans } from '../body/scan-store';
import { useGymData } from '../data';
import { openGym } from '../gym-href';
import { shortDate } from '../session';
import { liftName, switchedTo } from './program-changes';

function choose({ id, name }: ProgramDef) {
  // Read at the tap and not from a render, so the switch carries over the custom days and cardio
  // held in the store at that moment.
  const { program, setProgram } = useGymData.getState();
  const use = () => {
    haptic.success();
    void setProgram(switchedTo(id, localDay(), program));
  };
  // With no program nothing would be replaced, so the choice is saved without a question.
  if (!program) return use();
  showConfirm(`Switch to ${name}?`, "Week 1 starts today. Every workout you've logged stays.", {
    text: 'Switch',
    onPress: use,
  });
}

/** The programs that the user could follow instead; at most one shows its days. */
export function ProgramList({ program }: { program?: GymProgramState }) {
  // One id for the whole list: opening a second program closes the first, and undefined means that
  // all are closed.
  const [shown, setShown] = useState<string>();
  // Takes the first scan as the latest, so the row's wording depends on the store listing the
  // newest first.
  const [latest] = useScans((state) => state.scans);
  // A plan made from a check-in is 'custom' too; `madeFrom` tells it apart, and then the row
  // doesn't call the split active.
  const isOwn = program?.programId === 'custom' && !program.madeFrom;
  return (
    <Group header={program ? 'Switch' : 'Programs'}>
      {PROGRAMS.filter(({ id }) => id !== program?.programId).flatMap((each) => {
        const isShown = each.id === shown;
        return [
          <Row
            key={each.id}
            icon="dumbbell"
            label={each.name}
            sub={each.blurb}
            value={isShown ? 'Hide' : 'See days'}
            chevron={false}
            expanded={isShown}
            onPress={() => setShown(isShown ? undefined : each.id)}
          />,
          ...(isShown
            ? [
                ...each.days.map((day) => (
                  <Row
                    key={day.id}
                    icon="list"
                    label={day.name}
                    sub={day.exercises.map(({ exerciseId }) => liftName(exerciseId)).join(', ')}
                  />
                )),
                <Row
                  key={`${each.id} use`}
                  icon="check"
                  label={`Use ${each.name}`}
                  onPress={() => choose(each)}
                />,
              ]
            : []),
        ];
      })}
      <Row
        icon="sliders"
        label="My custom split"
        sub={isOwn ? 'Active · edit your days' : 'Make your own from the library'}
        onPress={openGym('/gym/custom')}
      />
      {latest && (
        <Row
          icon="scan"
          label="Make one from my latest check-in"
          sub={`Your ${shortDate(latest.date)} scores: the lowest get the most sets`}
          onPress={openGym('/gym/plan-setup', { scanId: latest.id })}
        />
      )}
    </Group>
  );
}
