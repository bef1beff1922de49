/*
 * Stores squads and decides who may change them. A squad is one record under an owner key of its
 * own, and each member or guest holds a link to it, which is how an account's squads are found.
 * Changes build a new group object and pass it to save, which brings the links in line with it.
 * Whoever takes people out must hand save the earlier squad too, or their links would stay behind.
 */
import { randomBytes, randomUUID } from 'node:crypto';
import {
  type CreateGroupRequest,
  type GroupMember,
  GroupMemberSchema,
  GroupMetaSchema,
  type UpdateGroupRequest,
} from '@brovik/shared';
import { z } from 'zod';
import { Refusal } from '../http/refusal';
import { kind, type Records } from '../store/records';
import { iso } from '../time';
import type { Notifications } from './notifications';

/**
 * Open invites count as well, so 30 members and 20 invites fill a squad and accepting can't push
 * it over.
 */
const MOST_MEMBERS = 50;

const GroupSchema = GroupMetaSchema.extend({
  members: z.array(GroupMemberSchema),
  /** Who was invited, by whom. */
  invites: z.array(z.object({ userId: z.string(), fromId: z.string() })),
});
export type Group = z.output<typeof GroupSchema>;

const GROUP = kind('group', GroupSchema);
/** Which squads an account is in or invited to, so that they are found without looking through all. */
const LINK = kind('group-link', z.object({ groupId: z.string() }));
/** A squad belongs to no account, so it has records of its own. */
const ownerOf = (groupId: string) => `squad:${groupId}`;

export const memberOf = (group: Group, userId: string): GroupMember | undefined =>
  group.members.find((member) => member.userId === userId);
export const isInvited = (group: Group, userId: string) =>
  group.invites.some((invite) => invite.userId === userId);
/**
 * Any role but member may manage. Somebody outside the squad is treated as a plain member and so
 * may not.
 */
const manages = (group: Group, userId: string) => (memberOf(group, userId)?.role ?? 'member') !== 'member';

export type Groups = ReturnType<typeof createGroups>;

/** Squads: named groups whose members see each other's week. */
export function createGroups(records: Records, notifications: Notifications, now: () => number) {
  const time = () => iso(now());
  // Checks no rights, so callers have to test membership or the invite themselves.
  const read = (groupId: string) => records.of(ownerOf(groupId)).get(GROUP);

  /** The squad, for whoever is in it. */
  function ofMember(userId: string, groupId: string): Group {
    const group = read(groupId);
    if (!group || !memberOf(group, userId)) throw new Refusal(404, "You aren't in this squad any more.");
    return group;
  }

  // Goes through ofMember first, so an outsider gets 404 and only a plain member gets 403.
  function managedBy(userId: string, groupId: string): Group {
    const group = ofMember(userId, groupId);
    if (!manages(group, userId)) throw new Refusal(403, 'Only who runs this squad can change that.');
    return group;
  }

  /** Stores the squad and the links to it; without members it is gone. */
  function save(group: Group, before?: Group): Group {
    // Works from everyone linked before and after. If A and B were members and C a guest, and B
    // leaves, B's link is removed while those of A and C are written again.
    const linked = ({ members, invites }: Group) => [...members, ...invites].map(({ userId }) => userId);
    return records.together(() => {
      // Without members the guests don't count either, so their links go too and no invite to a
      // vanished squad is left.
      const people = group.members.length > 0 ? linked(group) : [];
      for (const userId of before ? linked(before) : []) {
        if (!people.includes(userId)) records.of(userId).remove(LINK, group.id);
      }
      if (people.length === 0) records.removeAccount(ownerOf(group.id));
      else records.of(ownerOf(group.id)).put(GROUP, group);
      // The squad's id is the key, so writing a link again replaces it and doesn't add a second
      // one.
      for (const userId of people) records.of(userId).put(LINK, { groupId: group.id }, group.id);
      return group;
    });
  }

  /** Takes somebody out. When it was the owner, the next one in line takes over. */
  function without(group: Group, userId: string): Group {
    // Clears the id from both lists, so this serves for leaving, expelling, declining and
    // accepting alike.
    const members = group.members.filter((member) => member.userId !== userId);
    const invites = group.invites.filter((invite) => invite.userId !== userId);
    // The first admin comes before others, then whoever stands first. With owner A, member B and
    // admin C, C takes over when A leaves. New members are appended, so the order is that of
    // joining.
    const next = members.find(({ role }) => role === 'admin') ?? members[0];
    // When nobody is left, ownerId keeps its old value; save then deletes the squad, as it has no
    // members.
    if (group.ownerId !== userId || !next) return { ...group, members, invites };
    return {
      ...group,
      ownerId: next.userId,
      members: members.map((member) => (member === next ? { ...member, role: 'owner' } : member)),
      invites,
    };
  }

  const linkedTo = (userId: string): Group[] =>
    records
      .of(userId)
      .list(LINK)
      .flatMap(({ groupId }) => read(groupId) ?? [])
      .sort((a, b) => a.createdAt.localeCompare(b.createdAt));

  return {
    read,
    ofMember,
    of: (userId: string) => linkedTo(userId).filter((group) => memberOf(group, userId)),
    invitesTo: (userId: string) => linkedTo(userId).filter((group) => isInvited(group, userId)),

    create(userId: string, { name, icon }: CreateGroupRequest): Group {
      // No rules are passed in, yet change reads group.rules.together later, so they have to come
      // out of this parsing.
      const meta = GroupMetaSchema.parse({
        id: randomUUID(),
        name,
        icon,
        ownerId: userId,
        code: randomBytes(5).toString('hex').toUpperCase(),
        createdAt: time(),
      });
      const owner = GroupMemberSchema.parse({ userId, role: 'owner', joinedAt: time() });
      return save({ ...meta, members: [owner], invites: [] });
    },

    change(userId: string, groupId: string, { rules, ...changes }: UpdateGroupRequest): Group {
      const group = managedBy(userId, groupId);
      // Merged one level deeper, because spreading rules alone would replace the whole of
      // together. A stored { a: 1, b: 2 } changed by { b: 3 } gives { a: 1, b: 3 }. The result has
      // to be spread last to win over the partial one in rules.
      const together = { ...group.rules.together, ...rules?.together };
      return save({ ...group, ...changes, rules: { ...group.rules, ...rules, together } });
    },

    remove(userId: string, groupId: string) {
      const group = ofMember(userId, groupId);
      // Stricter than managedBy: an admin may change a squad but not delete it.
      if (group.ownerId !== userId) throw new Refusal(403, 'Only its owner can delete a squad.');
      // Emptying both lists makes save delete the record, and the earlier group tells it whose
      // links to remove.
      save({ ...group, members: [], invites: [] }, group);
    },

    leave(userId: string, groupId: string) {
      const group = ofMember(userId, groupId);
      save(without(group, userId), group);
    },

    invite(userId: string, groupId: string, guestId: string) {
      const group = ofMember(userId, groupId);
      // Ends before the notification, so inviting somebody twice neither adds an entry nor tells
      // them again.
      if (memberOf(group, guestId) || isInvited(group, guestId)) return;
      if (group.members.length + group.invites.length >= MOST_MEMBERS) {
        throw new Refusal(409, 'This squad is full.');
      }
      // No earlier squad is needed here, as nobody is taken out.
      save({ ...group, invites: [...group.invites, { userId: guestId, fromId: userId }] });
      notifications.tell(guestId, { kind: 'squad_invite', actorId: userId, groupId });
    },

    /** Takes a member or an invite out. */
    expel(userId: string, groupId: string, otherId: string) {
      const group = managedBy(userId, groupId);
      // Admins pass managedBy as well, so without this line they could put out the owner.
      if (otherId === group.ownerId) throw new Refusal(403, "A squad's owner can only leave it.");
      save(without(group, otherId), group);
    },

    answer(userId: string, groupId: string, accepts: boolean) {
      // Read without a membership check, since whoever answers is usually only invited so far.
      const group = read(groupId);
      // Whoever got no answer accepts again.
      if (group && accepts && memberOf(group, userId)) return;
      const invite = group?.invites.find((each) => each.userId === userId);
      if (!group || !invite) {
        // Accepting needs an open invite. Declining one that is gone already has the wanted
        // result, so it may be repeated.
        if (accepts) throw new Refusal(404, 'That invite is gone.');
        return;
      }
      const rest = without(group, userId);
      const member = GroupMemberSchema.parse({ userId, joinedAt: time() });
      // The invite is out of rest in both cases. An accepting guest is added as a member and keeps
      // the link; a declining one is in neither list, so save removes it.
      save(accepts ? { ...rest, members: [...rest.members, member] } : rest, group);
      if (!accepts) {
        // The same kind, actor and squad as in invite, because the news is found by an id made
        // from them.
        notifications.takeBack(userId, { kind: 'squad_invite', actorId: invite.fromId, groupId });
      }
    },

    removeAccount(userId: string) {
      // Invites that this account sent go as well, and save removes the links of those guests. If
      // it was the last member, the squad itself is deleted.
      for (const group of linkedTo(userId)) {
        const rest = without(group, userId);
        save({ ...rest, invites: rest.invites.filter(({ fromId }) => fromId !== userId) }, group);
      }
    },
  };
}
