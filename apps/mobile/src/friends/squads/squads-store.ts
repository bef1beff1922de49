import type { GroupInvite, SquadGroup } from '@brovik/shared';
import { useEffect, useMemo } from 'react';

import { apiErrorMessage, isGone } from '@/api/req';
import { squadApi } from '@/api/squad';
import { createFor, useStore, whenSignedIn } from '@/store';
import { readStored, removeStored, writeStored } from '@/store/device-storage';
import { useBell } from '@/store/squad';

import { takeOut } from '../take-out';
import { moveLegacySquads } from './legacy-squads';

/** The longest name that can be typed here; one from elsewhere may be longer. */
export const SQUAD_NAME_MAX = 20;

/** Who might be invited into a squad, by the squad's id. */
type Suggestions = Record<string, string[]>;

export interface SquadListItem {
  id: string;
  name: string;
  members: string[];
  /** Invited, and not answered yet. */
  invited: string[];
  role: 'owner' | 'admin' | 'member';
  pinned?: true;
  /** Who might be invited. */
  suggested?: string[];
}

interface Squads {
  /** Whose these are; null until somebody's are loaded. */
  owner: string | null;
  /** Null until they are loaded. */
  squads: SquadListItem[] | null;
  invites: GroupInvite[];
  pinned: string | null;
  /** The stored pin has been read. */
  pinRead: boolean;
  suggested: Suggestions;
  /** Whose activity the Friends tab shows; null for all friends. */
  selected: string | null;
}

const NOTHING: Squads = {
  owner: null,
  squads: null,
  invites: [],
  pinned: null,
  pinRead: false,
  suggested: {},
  selected: null,
};

export const squadStore = createFor<Squads>('account', () => NOTHING);
const { getState: get, setState: set } = squadStore;
const isOwner = (userId: string) => get().owner === userId;

// Each account has records of its own, so that both people on a shared device keep theirs.
const pinKey = (userId: string) => `brovik.squadPin.${userId}`;
const suggestKey = (userId: string) => `brovik.squadSuggest.${userId}`;

const isTexts = (value: unknown): value is string[] =>
  Array.isArray(value) && value.every((text) => typeof text === 'string');

function parseSuggestions(text: string | null): Suggestions {
  try {
    const value: unknown = JSON.parse(text ?? '');
    return Object.fromEntries(
      Object.entries(Object(value)).filter((entry) => isTexts(entry[1])),
    ) as Suggestions;
  } catch {
    return {};
  }
}

const listItem = ({
  id,
  name,
  memberIds = [],
  invitedIds = [],
  role = 'member',
}: SquadGroup): SquadListItem => ({
  id,
  name,
  members: memberIds,
  invited: invitedIds,
  role,
});

/** Counts reads and changes, and says which of them is on show: what was asked for before it is out of date. */
let asked = 0;
let shown = 0;
const outdateReads = () => {
  shown = ++asked;
};

/** How many squads are being deleted or left. What is read meanwhile still has them. */
let leaving = 0;

async function refresh() {
  const { owner } = get();
  if (!owner || leaving > 0) return;
  const turn = ++asked;
  const answer = await squadApi.groups().catch(() => null);
  if (!answer || !isOwner(owner) || turn < shown) return;
  shown = turn;
  const squads = answer.groups.map(listItem);
  const still = (id: string | null) => (squads.some((squad) => squad.id === id) ? id : null);
  set(({ pinned, selected }) => ({
    squads,
    invites: answer.invites,
    pinned: still(pinned),
    selected: still(selected),
  }));
}

/** Shows a user's squads. Once they are there it only reads them again. */
async function load(userId: string) {
  if (isOwner(userId)) return refresh();
  set({ ...NOTHING, owner: userId });
  const [pin, suggested] = await Promise.all([readStored(pinKey(userId)), readStored(suggestKey(userId))]);
  if (!isOwner(userId)) return;
  set({ pinned: pin, selected: pin, pinRead: true, suggested: parseSuggestions(suggested) });
  await moveLegacySquads(userId, {
    isWanted: () => isOwner(userId),
    async onCreated(id, { members, pinned }) {
      await saveSuggestion(userId, id, members);
      if (!pinned) return;
      await savePin(userId, id);
      if (isOwner(userId) && !get().selected) set({ selected: id });
    },
  });
  await refresh();
}

/** For a sheet that was opened by its address: fails when they can't be read. */
export async function readSquads() {
  await whenSignedIn();
  const { userId } = useStore.getState();
  if (userId) await load(userId);
  if (!get().squads) throw new Error('The squads are not known.');
}

async function savePin(userId: string, squadId: string | null) {
  if (isOwner(userId)) set({ pinned: squadId });
  await (squadId ? writeStored(pinKey(userId), squadId) : removeStored(pinKey(userId)));
}

async function saveSuggestion(userId: string, squadId: string, people: string[]) {
  if (!isOwner(userId)) return;
  const { [squadId]: _answered, ...others } = get().suggested;
  const suggested = people.length > 0 ? { ...others, [squadId]: people } : others;
  set({ suggested });
  await writeStored(suggestKey(userId), JSON.stringify(suggested));
}

/** Why a call failed, for the user to read; nothing when it went through. */
const failureOf = (call: Promise<unknown>): Promise<string | undefined> =>
  call.then(
    () => undefined,
    (error) => apiErrorMessage(error),
  );

const invite = (squadId: string, people: readonly string[]) =>
  Promise.all(people.map((id) => failureOf(squadApi.inviteToGroup(squadId, id))));

export interface SquadChange {
  name?: string;
  invite: string[];
  remove: string[];
  pinned: boolean;
}

/** What can be done with squads. Each answers why it didn't work, if so, and tells the user nothing itself. */
export const squadActions = {
  refresh,
  select: (squadId: string | null) => set({ selected: squadId }),

  async create(name: string, invitees: string[], pin: boolean): Promise<string | undefined> {
    outdateReads();
    const { owner } = get();
    const made = await squadApi.createGroup(name).catch((error) => apiErrorMessage(error));
    if (typeof made === 'string') return made;
    const { id } = made.group;
    const failures = await invite(id, invitees);
    // Whoever wasn't reached is offered again.
    const missed = invitees.filter((_, place) => failures[place]);
    if (owner) await saveSuggestion(owner, id, missed);
    if (owner && pin) await savePin(owner, id);
    await refresh();
    set({ selected: id });
    return undefined;
  },

  async update(squad: SquadListItem, change: SquadChange): Promise<string | undefined> {
    outdateReads();
    const { owner, pinned } = get();
    const failures: (string | undefined)[] = [];
    if (change.name && change.name !== squad.name) {
      failures.push(await failureOf(squadApi.renameGroup(squad.id, change.name)));
    }
    for (const id of change.invite) failures.push(await failureOf(squadApi.inviteToGroup(squad.id, id)));
    for (const id of change.remove) failures.push(await failureOf(squadApi.removeFromGroup(squad.id, id)));
    if (owner && change.pinned !== (pinned === squad.id)) {
      await savePin(owner, change.pinned ? squad.id : null);
    }
    await refresh();
    return failures.find(Boolean);
  },

  /** Deletes the user's own squad, and leaves any other. It is gone at once, and back when that fails. */
  async remove({ id, role }: SquadListItem): Promise<string | undefined> {
    outdateReads();
    const { owner, selected } = get();
    const putBack = takeOut<SquadListItem>(
      (next) => set(({ squads }) => ({ squads: squads && next(squads) })),
      (squad) => squad.id === id,
    );
    if (selected === id) set({ selected: null });
    leaving += 1;
    const gone = role === 'owner' ? squadApi.deleteGroup(id) : squadApi.leaveGroup(id);
    // Whoever isn't in it any more has what they want.
    const failure = await failureOf(gone.catch((error) => isGone(error) || Promise.reject(error)));
    leaving -= 1;
    if (failure) putBack();
    else if (owner && get().pinned === id) await savePin(owner, null);
    void refresh();
    return failure;
  },

  /** Invites the suggested people, or lets the suggestion go. */
  async answerSuggestion({ id }: SquadListItem, accept: boolean): Promise<string | undefined> {
    const { owner, suggested } = get();
    if (!owner) return undefined;
    const failure = accept && (await invite(id, suggested[id] ?? [])).find(Boolean);
    if (failure) return failure;
    await saveSuggestion(owner, id, []);
    if (accept) await refresh();
    return undefined;
  },

  async answer({ groupId }: Pick<GroupInvite, 'groupId'>, accept: boolean): Promise<string | undefined> {
    outdateReads();
    const isOther = (invite: GroupInvite) => invite.groupId !== groupId;
    const asked = get().invites.filter((invite) => !isOther(invite));
    set(({ invites }) => ({ invites: invites.filter(isOther) }));
    const failure = await failureOf(accept ? squadApi.acceptGroup(groupId) : squadApi.declineGroup(groupId));
    // Reading them again may fail, too. Others may have been answered meanwhile.
    if (failure) set(({ invites }) => ({ invites: [...asked, ...invites.filter(isOther)] }));
    // The news of a declined one has gone with it.
    void useBell.getState().refresh();
    await refresh();
    if (!failure && accept) set({ selected: groupId });
    return failure;
  },
};

/** The signed-in user's squads, the pinned one first. */
export function useSquads() {
  const userId = useStore((state) => state.userId);
  const state = squadStore();
  useEffect(() => {
    if (userId) void load(userId);
  }, [userId]);

  return useMemo(() => {
    const squads = (state.squads ?? [])
      .map((squad): SquadListItem => {
        const suggested = state.suggested[squad.id];
        return {
          ...squad,
          ...(squad.id === state.pinned && { pinned: true }),
          ...(suggested && { suggested }),
        };
      })
      .sort((a, b) => Number(!!b.pinned) - Number(!!a.pinned));
    return {
      squads,
      loaded: state.squads !== null,
      /** Whose activity to show is known; without a connection it may not even be known who the user is. */
      settled: !userId || (state.pinRead && (state.selected === null || state.squads !== null)),
      invites: state.invites,
      selected: squads.find(({ id }) => id === state.selected),
    };
  }, [state, userId]);
}
