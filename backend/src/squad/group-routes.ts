/*
 * Maps the squad routes onto the groups store and shapes its answers for the caller. Membership
 * and role checks lie in groups, so the handlers mostly pass on the caller's id and the squad's
 * id. The invite route does more: it checks that the guest is visible and may accept at once on
 * their behalf.
 */
import {
  CreateGroupRequestSchema,
  type Done,
  type GroupResult,
  type GroupsResult,
  type SquadGroup,
  UpdateGroupRequestSchema,
} from '@brovik/shared';
import { z } from 'zod';
import type { Feature } from '../context';
import { IdParams } from '../http/params';
import { Refusal } from '../http/refusal';
import type { Group } from './groups';

/**
 * The id is the squad's, user is the member or guest to take out.
 */
const MemberParams = IdParams.extend({ user: z.string() });

/** Squads: who is in which, and the invites. */
export const squadGroups: Feature = ({ app, friends, groups, people }) => {
  // Reduces members and invites to plain ids, so other members' roles and who invited whom don't
  // go out. The role is the caller's own and is undefined while they are only invited.
  const present = (userId: string, { invites, members, ...group }: Group): SquadGroup => ({
    ...group,
    memberIds: members.map((member) => member.userId),
    invitedIds: invites.map((invite) => invite.userId),
    role: members.find((member) => member.userId === userId)?.role,
  });

  app.get(
    '/v2/squad/groups',
    ({ userId }): GroupsResult => ({
      groups: groups.of(userId).map((group) => present(userId, group)),
      invites: groups.invitesTo(userId).flatMap(({ id, name, invites }) => {
        const fromId = invites.find((invite) => invite.userId === userId)?.fromId ?? '';
        // An invite from somebody whom the caller can't see is left out of the list.
        const from = people.see(userId, fromId);
        return from ? { groupId: id, name, from } : [];
      }),
    }),
  );

  app.post(
    '/v2/squad/groups',
    { schema: { body: CreateGroupRequestSchema } },
    ({ userId, body }): GroupResult => ({
      group: present(userId, groups.create(userId, body)),
    }),
  );

  app.patch(
    '/v2/squad/groups/:id',
    { schema: { params: IdParams, body: UpdateGroupRequestSchema } },
    ({ userId, params, body }): GroupResult => ({
      group: present(userId, groups.change(userId, params.id, body)),
    }),
  );

  app.delete('/v2/squad/groups/:id', { schema: { params: IdParams } }, ({ userId, params }): Done => {
    groups.remove(userId, params.id);
    return {};
  });

  app.post('/v2/squad/groups/:id/leave', { schema: { params: IdParams } }, ({ userId, params }): Done => {
    groups.leave(userId, params.id);
    return {};
  });

  app.post(
    '/v2/squad/groups/:id/invite',
    { schema: { params: IdParams, body: z.object({ userId: z.string() }) } },
    ({ userId, params, body }): Done => {
      // This has to come first: groups.invite stores any id it is given and doesn't check that the
      // guest is visible.
      if (!people.see(userId, body.userId)) throw new Refusal(404, "That account can't be invited.");
      groups.invite(userId, params.id, body.userId);
      // groups.invite returns nothing and does nothing for a member, so the open invite is looked
      // up again. A guest with an open door then joins at once, which is why answer gets the
      // guest's id and not the caller's.
      const isInvited = groups.invitesTo(body.userId).some(({ id }) => id === params.id);
      if (isInvited && friends.hasOpenDoor(body.userId)) groups.answer(body.userId, params.id, true);
      return {};
    },
  );
  app.post('/v2/squad/groups/:id/accept', { schema: { params: IdParams } }, ({ userId, params }): Done => {
    groups.answer(userId, params.id, true);
    return {};
  });
  // Declines through the same call as accepting. Without an open invite this quietly succeeds,
  // where accepting would be refused with 404.
  app.delete('/v2/squad/groups/:id/invite', { schema: { params: IdParams } }, ({ userId, params }): Done => {
    groups.answer(userId, params.id, false);
    return {};
  });

  app.delete(
    '/v2/squad/groups/:id/members/:user',
    { schema: { params: MemberParams } },
    ({ userId, params }): Done => {
      // Also withdraws an invite that wasn't answered yet, since expel takes the id out of both
      // lists.
      groups.expel(userId, params.id, params.user);
      return {};
    },
  );
};
