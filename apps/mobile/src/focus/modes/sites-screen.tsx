import { type LockMode, PRESET_DISTRACTIONS } from '@brovik/shared';
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';

import { useStore } from '@/store';
import { Chip, Chips, Empty, Field, Group, LinkBtn, Page, Row, T } from '@/ui';

import {
  blocksService,
  normalSite,
  ownSites,
  withApp,
  withoutApp,
  withoutSite,
  withService,
  withSite,
} from './blocked-sites';
import { LockLoading } from './lock-loading';
import { blocksUsualSites } from './mode';
import { useChangeMode, useMode } from './use-mode';

/** What a mode blocks on the computer: sites, or with `kind` "apps" the apps that it closes. */
export function SitesScreen() {
  const { id, kind } = useLocalSearchParams<{ id: string; kind?: string }>();
  const mode = useMode(id);
  const Content = kind === 'apps' ? Apps : Sites;
  return (
    <Page title={kind === 'apps' ? 'Apps to close' : 'Sites'}>
      {mode === null && <LockLoading height={200} />}
      {mode === undefined && <Empty icon="globe" title="This mode is gone" />}
      {mode && <Content mode={mode} />}
    </Page>
  );
}

function Sites({ mode }: { mode: LockMode }) {
  const change = useChangeMode(mode.id);
  const lock = useStore((state) => state.lockState);
  const add = async (text: string) => {
    const domain = normalSite(text);
    return !domain || change((newest) => withSite(newest, domain));
  };
  return (
    <>
      <T v="cap" muted>
        {`${mode.name} blocks these on your computer while it's locked.`}
        {blocksUsualSites(mode, lock) && ' Until you pick any, it blocks the usual ones.'}
        {mode.desktopExemptSites.length > 0 && ` It leaves ${mode.desktopExemptSites.join(', ')} open there.`}
      </T>
      <Chips>
        {PRESET_DISTRACTIONS.map(({ id, label }) => {
          const on = blocksService(mode, id);
          return (
            <Chip
              key={id}
              label={label}
              on={on}
              onPress={() => void change((newest) => withService(newest, id, !on))}
            />
          );
        })}
      </Chips>
      <AddField
        placeholder="Add a site, like example.com"
        autoCapitalize="none"
        keyboardType="url"
        onAdd={add}
      />
      <Entries
        header="Your sites"
        icon="globe"
        entries={ownSites(mode)}
        onRemove={(site) => void change((newest) => withoutSite(newest, site))}
      />
    </>
  );
}

function Apps({ mode }: { mode: LockMode }) {
  const change = useChangeMode(mode.id);
  return (
    <>
      <T v="cap" muted>
        {mode.name} closes these on your computer while it's locked.
      </T>
      <AddField
        placeholder="Add an app, like Slack"
        autoCapitalize="words"
        onAdd={(name) => change((newest) => withApp(newest, name))}
      />
      <Entries
        header="Closes"
        icon="laptop"
        entries={mode.macApps}
        onRemove={(name) => void change((newest) => withoutApp(newest, name))}
      />
    </>
  );
}

interface AddFieldProps {
  placeholder: string;
  autoCapitalize: 'none' | 'words';
  keyboardType?: 'url';
  /** Gets the text without blanks around it, never an empty one; answers whether it is saved. */
  onAdd: (text: string) => Promise<boolean>;
}

function AddField({ placeholder, onAdd, ...input }: AddFieldProps) {
  const [text, setText] = useState('');
  const entry = text.trim();
  const add = async () => {
    setText('');
    // What was typed meanwhile stays.
    if (entry && !(await onAdd(entry))) setText((typed) => typed || entry);
  };
  return (
    <Field
      {...input}
      value={text}
      onChangeText={setText}
      onSubmitEditing={add}
      submitBehavior="submit"
      placeholder={placeholder}
      aria-label={placeholder}
      autoCorrect={false}
      returnKeyType="done"
      trail={entry ? <LinkBtn label="Add" onPress={add} /> : undefined}
    />
  );
}

interface EntriesProps {
  header: string;
  icon: 'globe' | 'laptop';
  entries: string[];
  onRemove: (entry: string) => void;
}

function Entries({ header, icon, entries, onRemove }: EntriesProps) {
  if (entries.length === 0) return null;
  return (
    <Group header={header}>
      {entries.map((entry) => (
        <Row
          key={entry}
          icon={icon}
          label={entry}
          trail={<LinkBtn label="Remove" aria-label={`Remove ${entry}`} onPress={() => onRemove(entry)} />}
        />
      ))}
    </Group>
  );
}
