import { router } from 'expo-router';

import { IconChip } from '@/ui';

import { confirmMacSync } from './change-computer';

export interface MacButtonProps {
  /** Undefined as long as nobody knows: the lock has not been read yet. */
  linked?: boolean;
  /** It checked in lately and locks with the phone. */
  online: boolean;
  syncs: boolean;
  /** Any lock runs. */
  locked: boolean;
}

const showComputer = () => router.push('/lock/mac');

/** The computer in the tool row: links one, or turns its lock on and off. */
export function MacButton({ linked, online, syncs, locked }: MacButtonProps) {
  if (linked === undefined) {
    return <IconChip icon="laptop" caption="Computer" label="Your computer" dim onPress={showComputer} />;
  }
  const follows = linked && syncs;
  return (
    <IconChip
      icon="laptop"
      caption="Computer"
      label={
        follows
          ? 'Your computer locks with your phone'
          : linked
            ? 'Your computer stays unlocked'
            : 'Link your computer'
      }
      slashed={!follows}
      dim={follows && !online}
      onPress={() => (linked ? confirmMacSync(!syncs, locked) : router.push('/lock/mac-link'))}
      onLongPress={linked ? showComputer : undefined}
    />
  );
}
