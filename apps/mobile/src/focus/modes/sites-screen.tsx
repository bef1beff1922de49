/*
 * Edits what a mode blocks on the computer, either its sites or the apps it closes, as the route's
 * `kind` says. Both forms pair a field for adding with a list for removing, and send their edits
 * through `useChangeMode`. An edit shows at once, since `useMode` already includes it, and
 * disappears again if the save fails. The field also needs to know how the save went, to give the
 * typed text back.
 */
import { type LockMode, PRESET_DISTRACTIONS } from '@brovik/shared';
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStore } from '@/store';
import { Chip, Chips, Empty, Field, FieldError, Group, LinkBtn, Page, Row, Said, T } from '@/ui';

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
  // Any `kind` other than "apps", also a missing one, gives the sites.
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
  return (
    <>
      <T v="cap" muted>
        {`${mode.name} blocks these on your computer while it's locked.`}
        {blocksUsualSites(mode, lock) && ' Until you pick any, it blocks the usual ones.'}
        {mode.desktopExemptSites.length > 0 && ` It leaves ${mode.desktopExemptSites.join(', ')} open there.`}
      </T>
      <Chips>
        {PRESET_DISTRACTIONS.map(({ id, label }) => {
          // Taken from the mode as it was drawn, so a press asks for the opposite of what the user
          // saw. The change itself is applied to `newest`, which keeps other edits made in the
          // meantime.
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
        read={normalSite}
        refusal="Type its whole address, like example.com."
        onAdd={(domain) => change((newest) => withSite(newest, domain))}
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
  // Answers whether the edit was saved. The field below waits for that; removing an entry ignores
  // it, as a failed removal brings the entry back to the list by itself.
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

/**
 * What differs between adding a site and adding an app. Props that `AddField` doesn't take for
 * itself go straight to the input.
 */
interface AddFieldProps {
  placeholder: string;
  autoCapitalize: 'none' | 'words';
  keyboardType?: 'url';
  /** What is meant by the typed text; nothing where `refusal` has to say what is missing. */
  read?: (text: string) => string | undefined;
  /**
   * Shown when `read` makes nothing of a text that isn't blank. Without a `read` it is never
   * needed, as the text is then taken as it stands.
   */
  refusal?: string;
  /** Gets the text without blanks around it, never an empty one; answers whether it is saved. */
  onAdd: (text: string) => Promise<boolean>;
}

/**
 * `String` as the default for `read` hands the text back unchanged, so app names are accepted as
 * typed, apart from blanks around them.
 */
function AddField({ placeholder, read = String, refusal, onAdd, ...input }: AddFieldProps) {
  const [text, setText] = useState('');
  const [error, setError] = useState<string>();
  const typed = text.trim();
  // Typing takes the refusal away, as it was about the text before.
  const type = (next: string) => {
    setText(next);
    setError(undefined);
  };
  // Runs from the keyboard's submit key and from the "Add" link. A text that is refused stays in
  // the field to be corrected; one that is accepted leaves the field before the save is done, so
  // the next can be typed right away.
  const add = async () => {
    const entry = read(typed);
    // A field with only blanks isn't an error: it goes on, is emptied, and adds nothing.
    if (typed && !entry) return setError(refusal);
    // If "example.com" then fails to save, it comes back to the field, unless something else has
    // been typed by then.
    setText('');
    // What was typed meanwhile stays.
    if (entry && !(await onAdd(entry))) setText((newer) => newer || typed);
  };
  return (
    <View style={styles.field}>
      <Field
        {...input}
        value={text}
        onChangeText={type}
        onSubmitEditing={add}
        submitBehavior="submit"
        placeholder={placeholder}
        aria-label={placeholder}
        // A browser holds an address without https:// for wrong.
        aria-invalid={!!error}
        autoCorrect={false}
        returnKeyType="done"
        trail={typed ? <LinkBtn label="Add" onPress={add} /> : undefined}
      />
      <FieldError text={error} />
    </View>
  );
}

interface EntriesProps {
  header: string;
  icon: 'globe' | 'laptop';
  entries: string[];
  onRemove: (entry: string) => void;
}

/**
 * The entry is both the key and what `onRemove` gets, so the entries of one list have to differ
 * from each other. An empty list shows no group, but its count of 0 still goes to `Said`.
 */
const Entries = ({ header, icon, entries, onRemove }: EntriesProps) => (
  <View>
    <Said text={`${header}: ${entries.length}`} />
    {entries.length > 0 && (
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
    )}
  </View>
);

const styles = StyleSheet.create({ field: { gap: 8 } });
