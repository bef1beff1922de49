/*
 * Shows the user's invite link to share and, on request, which contacts are already on Brovik. The
 * link loads by itself, while contacts are read only after a tap. `KnownPeople` holds the matches
 * and changes them in place as requests go out; `Relation` turns each match into a button or a
 * status. The two halves don't depend on each other, so a link that fails to load leaves the
 * contacts usable.
 */
import type { ContactMatch } from '@brovik/shared';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { api } from '@/api/account';
import { contactsAvailable } from '@/native/contacts';
import { useLoad } from '@/store/use-load';
import {
  Avatar,
  BrovikIcon,
  Btn,
  Card,
  Chip,
  Group,
  LoadError,
  light,
  Page,
  Row,
  Skeleton,
  showAlert,
  showFailure,
  T,
} from '@/ui';
import { share } from '@/ui/share';

import { ActionChip } from '../squad-look';
import { requestFriend } from './add-friend';
import { findContacts } from './find-contacts';

/** Brings new people in: by the user's link, and out of the contacts. */
export function InviteScreen() {
  const [link, setLink] = useState<{ shareUrl: string; code: string }>();
  // `useCallback` keeps the loader the same function between renders. `read` runs it again from
  // the error's retry.
  const [failed, read] = useLoad(useCallback(() => api.getReferral().then(setLink), []));

  const shareLink = () =>
    link && share(`Lock in with me on Brovik. Tap to add me as a friend: ${link.shareUrl}`);
  return (
    <Page
      title="Invite"
      gap={14}
      footer={<Btn icon="share" label="Share invite link" disabled={!link} onPress={shareLink} />}
    >
      <Card level={2} style={styles.card}>
        <BrovikIcon name="users" size={30} color={light.accent} />
        <T muted center>
          Send your link. A friend who joins with it is added as your friend right away.
        </T>
        {link ? (
          <T v="cap" muted center selectable>{`Typing it in instead? Code: ${link.code}`}</T>
        ) : (
          !failed && <Skeleton width={160} height={18} radius={9} />
        )}
      </Card>
      {failed && !link && <LoadError what="your link" onRetry={read} />}
      <KnownPeople />
    </Page>
  );
}

/** Contacts who are on Brovik already, once the user has them looked up. */
function KnownPeople() {
  // Stays false if the question fails, and the row then can't be pressed.
  const [canLook, setCanLook] = useState(false);
  const [checking, setChecking] = useState(false);
  // Undefined until a lookup succeeds; an empty list means that one succeeded and found nobody.
  // The two are shown differently.
  const [matches, setMatches] = useState<ContactMatch[]>();
  useEffect(() => {
    contactsAvailable().then(setCanLook, () => {});
  }, []);

  // Has three outcomes: a list, even an empty one, replaces the button; no list means that the
  // contacts couldn't be read; a throw means that the lookup failed. After the last two `matches`
  // is as before, so the button can be pressed again.
  const look = async () => {
    setChecking(true);
    try {
      const found = await findContacts();
      if (found) setMatches(found);
      else showAlert("Couldn't read your contacts", 'Allow Contacts for Brovik in Settings, then try again.');
    } catch (error) {
      showFailure("Couldn't look through your contacts", error);
    }
    // Reached after an error too, since the catch doesn't rethrow.
    setChecking(false);
  };
  // Works on the list held at that moment rather than the one rendered, so answers to several
  // requests can arrive in any order without undoing one another.
  const change = (userId: string, next: Partial<ContactMatch>) =>
    setMatches((held) => held?.map((match) => (match.userId === userId ? { ...match, ...next } : match)));
  // Marks the person as requested before the backend answers, and takes the mark back if no answer
  // comes.
  const add = async ({ userId, name }: ContactMatch) => {
    change(userId, { pending: true });
    const answer = await requestFriend({ userId, name });
    if (!answer) change(userId, { pending: false });
    // Who had asked first is a friend at once.
    else if (answer.status === 'accepted') change(userId, { friend: true });
  };
  // Until there is a result, this one row explains, starts and reports the lookup.
  if (!matches) {
    return (
      <Group header="People you know">
        <Row
          icon="users"
          label={checking ? 'Checking your contacts…' : 'Find people you know'}
          sub={canLook ? 'Shows contacts who are already on Brovik' : 'Needs the installed app'}
          onPress={canLook && !checking ? look : undefined}
        />
      </Group>
    );
  }
  // Also shown for an empty result, which gets a row of its own that points to the link.
  return (
    <Group header="People you know">
      {matches.length === 0 && (
        <Row
          icon="users"
          label="None of your contacts are on Brovik yet"
          sub="Share your link to change that"
        />
      )}
      {matches.map((match) => (
        <Row
          key={match.userId}
          lead={<Avatar name={match.name} />}
          label={match.name}
          sub="In your contacts · on Brovik"
          trail={<Relation match={match} onAdd={() => add(match)} />}
        />
      ))}
    </Group>
  );
}

/**
 * `friend` is tested first for the label, because an accepted request leaves `pending` set: with
 * both true it reads "Friends".
 */
function Relation({ match: { name, friend, pending }, onAdd }: { match: ContactMatch; onAdd: () => void }) {
  if (friend || pending) return <Chip small label={friend ? 'Friends' : 'Requested'} />;
  return <ActionChip small on label="Add" aria-label={`Add ${name}`} feedback="success" onPress={onAdd} />;
}

/**
 * Centres the icon, the text and the code, or the skeleton in its place.
 */
const styles = StyleSheet.create({ card: { alignItems: 'center', gap: 10, paddingVertical: 24 } });
