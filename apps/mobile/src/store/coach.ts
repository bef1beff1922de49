/*
 * Keeps the coach's chat, name and picture and the user's profile in step between backend, app
 * state and device. A profile, a rerolled name or a picture is taken from the backend's answer,
 * while a typed name and a sent message show up even if the request fails. Typed and rerolled
 * names both end in `takeCoachName`, and onboarding saves its profile through `saveProfile`.
 */
import { type ChatMessage, deriveOnboarding, type UpdateProfileRequest } from '@brovik/shared';

import { api } from '@/api/account';
import { captureError, track } from '@/api/analytics';
import { writeAvatarFile } from '@/native/avatar-file';
import { deleteFile } from '@/native/delete-file';

import { sameSession } from './account-change';
import { COACH_AVATAR, COACH_NAME, writeSessionCache } from './account-keys';
import { writeStored } from './device-storage';
import { appState, takeRecords } from './state';

/** The chat at the start of a session, empty when it can't be read. */
export const readMessages = () =>
  api.messages().then(
    ({ messages }) => messages,
    () => [],
  );

/**
 * A failed read leaves the shown messages alone, where `readMessages` would give an empty list.
 */
export async function refreshMessages() {
  try {
    takeRecords({ messages: (await api.messages()).messages });
  } catch (error) {
    console.warn('[store] refreshMessages failed:', error);
  }
}

/**
 * Message and `sending` change in one update, built on the list as it is at that moment, so that
 * nothing appended during a request is lost.
 */
const append = (message: ChatMessage, sending: boolean) =>
  appState.setState(({ messages }) => ({ messages: [...messages, message], sending }));

/** A message that only this device shows. */
const localMessage = (id: string, role: ChatMessage['role'], text: string): ChatMessage => ({
  id: `${id}-${Date.now()}`,
  userId: appState.getState().userId ?? 'me',
  role,
  text,
  actions: [],
  createdAt: new Date().toISOString(),
});

export async function sendMessage(text: string) {
  const still = sameSession();
  append(localMessage('local', 'user', text), true);
  try {
    const { reply } = await api.chat(text);
    append(reply, false);
    track('coach_message_sent', { length: text.length }, { server: true });
  } catch (error) {
    // The session was noted before the request: a failure that arrives after an account change
    // must not show up in the next user's chat.
    if (!still()) return;
    console.warn('[store] chat failed:', error);
    captureError(error, { where: 'sendMessage' });
    append(
      localMessage('err', 'assistant', "I couldn't reach the coach service. Make sure the API is running."),
      false,
    );
  }
}

async function takeCoachName(coachName: string) {
  await writeStored(COACH_NAME, coachName);
  // Read after the write, so that a profile that came in meanwhile isn't replaced by an older one.
  // The name lies in the profile too, and both copies change together.
  const { profile } = appState.getState();
  takeRecords({ coachName, ...(profile && { profile: { ...profile, coachName } }) });
}

export async function setCoachName(name: string) {
  const coachName = name.trim();
  if (!coachName) return;
  const still = sameSession();
  try {
    await api.setCoachName(coachName);
  } catch (error) {
    console.warn('[coach] setCoachName failed:', error);
  }
  // The name is kept even when the backend failed, but not once the session has changed.
  if (still()) await takeCoachName(coachName);
}

export async function rerollCoachName(): Promise<string> {
  const { coachName } = await api.rerollCoachName();
  await takeCoachName(coachName);
  return coachName;
}

/** Keeps the coach's new picture on the device, in place of the last one. */
async function keepAvatar(avatar: string) {
  const before = appState.getState().coachAvatarUri;
  try {
    const coachAvatarUri = await writeAvatarFile(avatar.replace(/^data:image\/[^;]+;base64,/, ''));
    await writeStored(COACH_AVATAR, coachAvatarUri);
    takeRecords({ coachAvatarUri });
    // The old file goes last: if writing the new one fails, the state still points to the picture
    // before it.
    if (before) await deleteFile(before).catch(() => {});
  } catch (error) {
    console.warn('[coach] saving avatar file failed:', error);
  }
}

/** Has the coach's picture drawn from a selfie. */
export async function generateCoachAvatar(selfie: string): Promise<{ coachName: string }> {
  const { avatar, coachName } = await api.generateAvatar(selfie);
  // `keepAvatar` swallows its own failures, so the name is taken even if the picture can't be
  // saved.
  await keepAvatar(avatar);
  await takeCoachName(coachName);
  return { coachName };
}

export async function saveProfile(change: UpdateProfileRequest) {
  const { profile } = await api.updateProfile(change);
  takeRecords({ profile });
  await writeSessionCache(profile);
}

/** Saves what the coach learnt in onboarding: the profile, and what it should know about the user. */
export async function completeOnboarding(answers: Parameters<typeof deriveOnboarding>[0]) {
  const { profilePatch, websiteUrl, profileMarkdown } = deriveOnboarding(answers);
  await saveProfile(profilePatch);
  track('onboarding_completed', { hasWebsite: Boolean(websiteUrl) }, { server: true });
  const about = { title: `About ${profilePatch.name || 'you'}`, type: 'profile', slug: 'profile' } as const;
  // A profile that couldn't be saved has ended onboarding above. The two ingests are extras, whose
  // failure is only logged.
  await api
    .ingestText({ ...about, text: profileMarkdown })
    .catch((error) => console.warn('[onboarding] profile ingest failed:', error));
  if (websiteUrl) {
    await api
      .ingestWebsite(websiteUrl)
      .catch((error) => console.warn('[onboarding] website ingest failed:', error));
  }
}
