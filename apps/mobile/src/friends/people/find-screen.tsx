/*
 * Searches for people by what is typed, and lets the reader add or accept them right in the
 * results. The text is cut down to a query, `useFoundPeople` turns that into a list or a failure,
 * and `Relation` picks each row's chip from how the two stand. A tap writes the hoped-for relation
 * into the list first and asks the backend second, so a failure has to write the old one back.
 * With neither a list nor a failure, `Start` offers the reader's own handle, an invite and the
 * code prompt.
 */
import { counted, type FoundUser, type UserRelation } from '@brovik/shared';
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useSquad } from '@/store/squad';
import { Chip, Field, Group, Heard, LoadError, Page, Row, Said, T } from '@/ui';

import { homeReads } from '../feed/home-data';
import { openSquad } from '../squad-href';
import { ActionChip, handleBeside, UserAvatar } from '../squad-look';
import { answerRequest, enterInviteCode, requestFriend } from './add-friend';
import { useFoundPeople } from './use-found-people';

/** Finds people by their handle or name, and asks them to be friends. */
export function FindScreen() {
  const { q = '' } = useLocalSearchParams<{ q?: string }>();
  const [typed, setTyped] = useState(q);
  const query = typed.trim().replace(/^@+/, '');
  // `answered` is used for the "No one goes by" text in place of `query`, which may already be
  // ahead of the list shown.
  const { found, setFound, answered, failure, search } = useFoundPeople(query);

  // Works on the list held at that moment, not the one from the tap. If another search has
  // replaced it meanwhile, a user who isn't in it is left alone, and a missing list stays missing.
  const relate = (userId: string, relation: UserRelation) =>
    setFound((held) => held?.map((user) => (user.userId === userId ? { ...user, relation } : user)));
  // No answer means that it failed and the user has been told, so "Add" returns. A `pending`
  // status keeps "Requested", and `accepted` goes straight on to "Friends".
  async function add(user: FoundUser) {
    relate(user.userId, 'requested');
    const answer = await requestFriend(user);
    if (!answer) relate(user.userId, 'none');
    else if (answer.status === 'accepted') relate(user.userId, 'friend');
  }
  async function accept(user: FoundUser) {
    relate(user.userId, 'friend');
    // Back to `incoming`, not `none`: their request is still open and can be accepted again.
    if (!(await answerRequest(user, true))) relate(user.userId, 'incoming');
  }
  return (
    <Page title="Add friends">
      <Field
        icon="search"
        aria-label="Search by handle"
        placeholder="Search by @handle"
        autoFocus
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="search"
        maxLength={21}
        value={typed}
        onChangeText={setTyped}
        onSubmitEditing={search}
      />
      {failure && <LoadError what="your search" onRetry={search} />}
      {!found && !failure && <Start />}
      {found && found.length > 0 && (
        <Group>
          {found.map((user) => {
            // May be empty, and then the row has no second line rather than a bare "@".
            const handle = handleBeside(user);
            return (
              <Row
                key={user.userId}
                lead={<UserAvatar user={user} size={40} />}
                label={user.name}
                sub={handle && `@${handle}`}
                chevron={false}
                trail={
                  <Heard>
                    <Relation user={user} onAdd={() => add(user)} onAccept={() => accept(user)} />
                  </Heard>
                }
                onPress={
                  user.relation === 'friend'
                    ? openSquad('/squad/friend/[id]', { id: user.userId })
                    : undefined
                }
              />
            );
          })}
        </Group>
      )}
      <Said text={!!found?.length && counted(found.length, 'result')} />
      <Heard>{found?.length === 0 && <Nobody query={answered} />}</Heard>
    </Page>
  );
}

/**
 * Just the relations with nothing to tap; `Relation` has returned for the other two before it
 * looks here.
 */
const LABELS = { me: 'You', friend: 'Friends', requested: 'Requested' } as const;

interface RelationProps {
  user: FoundUser;
  onAdd: () => void;
  onAccept: () => void;
}

/**
 * The visible "Add" is the same in row after row, so the name goes into the `aria-label` to tell
 * the buttons apart for a screen reader.
 */
function Relation({ user: { name, relation }, onAdd, onAccept }: RelationProps) {
  if (relation === 'incoming') {
    return (
      <ActionChip
        small
        on
        feedback="success"
        label="Accept"
        aria-label={`Accept ${name}`}
        onPress={onAccept}
      />
    );
  }
  if (relation === 'none') {
    return <ActionChip small on feedback="success" label="Add" aria-label={`Add ${name}`} onPress={onAdd} />;
  }
  // The two returns above narrow `relation` to the keys of `LABELS`, so a new relation without a
  // label fails to compile here.
  return <Chip small label={LABELS[relation]} />;
}

/**
 * Shown before there is a result. A failure to read the handle costs just the handle's group;
 * inviting and typing in a code still work.
 */
function Start() {
  const { data, error } = useSquad(homeReads.handle, [], { cache: 'handle' });
  // Set through `enterInviteCode`, which turns it on once a code has been confirmed, so the row
  // isn't busy while the prompt is merely open.
  const [adding, setAdding] = useState(false);
  // Waits for the handle or its failure, so that the groups below don't jump down when it arrives.
  if (!data && error === null) return null;
  const own = data?.handle;
  return (
    <>
      {data && (
        <Group header="Your handle">
          <Row
            icon="user"
            label={own ? `@${own}` : 'Pick your @handle'}
            sub={own ? 'Friends find you by this' : 'So friends can find you'}
            value={own && 'Change'}
            onPress={openSquad('/squad/handle')}
          />
        </Group>
      )}
      <Group header="Not on Brovik yet?">
        <Row icon="share" label="Invite friends" onPress={openSquad('/squad/invite')} />
      </Group>
      <Group header="Got an invite code?">
        <Row
          icon="link"
          label={adding ? 'Adding your friend…' : 'Type it in'}
          busy={adding}
          onPress={() => void enterInviteCode(setAdding)}
        />
      </Group>
    </>
  );
}

/**
 * Stands inside the page's lasting `Heard`, which is what gets its text read out.
 */
const Nobody = ({ query }: { query: string }) => (
  <Group>
    <View style={styles.nobody}>
      <T v="sub" style={styles.bold}>{`No one goes by @${query} yet`}</T>
      <T v="cap" muted>
        Check the spelling, or invite them to Brovik.
      </T>
    </View>
    <Row icon="share" label="Invite them" onPress={openSquad('/squad/invite')} />
  </Group>
);

const styles = StyleSheet.create({ nobody: { padding: 16 }, bold: { fontWeight: '700' } });
