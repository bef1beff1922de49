/*
 * Turns a proof of who is asking into a session. The sign-in routes take a device id, a Google or
 * Apple token or a phone code, and go through accountOf, which finds the account or makes one.
 * Renewal and recovery make no account: they answer 401 when they find none. Both paths end in
 * sessionOf, which refuses if the account has gone meanwhile. Renewal and device recovery also
 * pass on the computer's linking, so that unlinking ends the new session too.
 */
import {
  AppleSignInRequestSchema,
  type AuthSession,
  DeviceAuthRequestSchema,
  type DeviceLinkResult,
  type Done,
  GoogleSignInRequestSchema,
  PhoneStartRequestSchema,
  type PhoneStartResponse,
  PhoneVerifyRequestSchema,
} from '@brovik/shared';
import { z } from 'zod';
import type { Context, Feature } from '../context';
import { Refusal } from '../http/refusal';
import type { NameKind } from '../store/names';
import { createIdentityCheck } from './identity';
import { phoneDigits } from './phone-codes';
import { sessionEnded } from './require-session';

const open = { open: true };
const RecoveryDeviceSchema = z.object({ deviceId: z.string().min(1) });
/** `rings`: wake-up alarms ring on it. */
const LinkSchema = RecoveryDeviceSchema.extend({ rings: z.boolean().default(false) });
const GoodbyeSchema = RecoveryDeviceSchema.extend({ userId: z.string() });
/** A device keeps the first half of its id, and gets another second half for each user. */
const deviceOf = (recoveryId: string) => recoveryId.split('.')[0] ?? recoveryId;

export const signIn: Feature = (context) => {
  const { accounts, app, checkSession, computerLinks, names, phoneCodes, print, settings, tokens, wakeUps } =
    context;
  const identify = createIdentityCheck(settings);
  /** An account may have been deleted since it was found. */
  const sessionOf = async (userId: string, link?: string): Promise<AuthSession> =>
    (await accounts.session(userId, 'phone', link)) ?? refuseRecovery();

  app.post(
    '/auth/device',
    { config: open, schema: { body: DeviceAuthRequestSchema } },
    ({ body }): Promise<AuthSession> => {
      const userId = accountOf(context, 'device', body.deviceId);
      if (body.pushToken) accounts.addPushToken(userId, body.pushToken);
      return sessionOf(userId);
    },
  );

  app.post(
    '/auth/google',
    { config: open, schema: { body: GoogleSignInRequestSchema } },
    async ({ body }): Promise<AuthSession> => {
      const { subject, name } = await identify('google', body.idToken);
      return sessionOf(accountOf(context, 'google', subject, name));
    },
  );

  app.post(
    '/auth/apple',
    { config: open, schema: { body: AppleSignInRequestSchema } },
    async ({ body }): Promise<AuthSession> => {
      // Only the subject of the checked token picks the account. The name comes from the body, and
      // is used only if an account has to be made.
      const { subject } = await identify('apple', body.identityToken);
      return sessionOf(accountOf(context, 'apple', subject, body.fullName));
    },
  );

  app.post(
    '/auth/phone/start',
    { config: open, schema: { body: PhoneStartRequestSchema } },
    ({ body }): PhoneStartResponse => {
      if (!settings.devCodes) throw new Refusal(501, "This backend can't send text messages.");
      // Verification reduces the number in the same way, so a code is found again however the
      // number was typed the second time.
      const phone = phoneDigits(body.phone);
      // No area code and no country's code begins with 0, and the 1 of the United States is off.
      if (!/^[2-9]\d{4}/.test(phone)) throw new Refusal(400, "That doesn't look like a phone number.");
      // Nothing comes back once six codes went to these digits within an hour.
      const code = phoneCodes.issue(phone);
      if (!code) throw new Refusal(429, 'That number has had too many codes. Try again in an hour.');
      print(`Sign-in code for ${phone}: ${code}`);
      return { sent: true, devCode: code };
    },
  );

  app.post(
    '/auth/phone/verify',
    { config: open, schema: { body: PhoneVerifyRequestSchema } },
    ({ body }): Promise<AuthSession> => {
      const phone = phoneDigits(body.phone);
      // Throws on a bad code, so it has to come before accountOf, which would otherwise make an
      // account for an unproven number.
      phoneCodes.check(phone, body.code);
      const userId = accountOf(context, 'phone', phone);
      accounts.setPhone(userId, phone);
      return sessionOf(userId);
    },
  );

  app.post(
    '/auth/renew',
    { config: open, schema: { body: z.object({ token: z.string() }) } },
    async ({ body }): Promise<AuthSession> => {
      const session = (await tokens.checkExpired(body.token)) ?? refuseRecovery();
      // On an open route the session hook does not run its checks. Without this call the token of
      // an unlinked computer could be renewed.
      checkSession(session);
      return sessionOf(session.userId, session.link);
    },
  );

  app.post(
    '/auth/device/recover',
    { config: open, schema: { body: RecoveryDeviceSchema } },
    async ({ body: { deviceId } }): Promise<AuthSession> => {
      const userId = names.holder('recovery-device', deviceId) ?? refuseRecovery();
      // Keeps a computer's recovered session tied to its linking; without it the session would
      // outlast an unlinking.
      const link = computerLinks.ofRecoveryDevice(userId, deviceId);
      return sessionOf(userId, link);
    },
  );

  app.post(
    '/auth/push/recover',
    { config: open, schema: { body: z.object({ pushToken: z.string().min(1) }) } },
    async ({ body }): Promise<AuthSession> => {
      const userId = names.holder('push-token', body.pushToken) ?? refuseRecovery();
      return sessionOf(userId);
    },
  );

  app.post(
    '/auth/device/link',
    { schema: { body: LinkSchema } },
    async ({ userId, link, body }): Promise<DeviceLinkResult> => {
      names.take(userId, 'recovery-device', body.deviceId);
      computerLinks.setRecoveryDevice(userId, link, body.deviceId);
      // Wake-ups go by the half of the id that stays the same, so a late goodbye, which knows only
      // that half, can turn them off.
      wakeUps.setPhone(userId, deviceOf(body.deviceId), body.rings);
      // Good for asking what was deleted, even after the account is gone, but not accepted as a
      // session.
      return { ticket: await tokens.issueTicket(userId) };
    },
  );

  app.post('/auth/device/unlink', { schema: { body: RecoveryDeviceSchema } }, ({ userId, body }): Done => {
    names.release(userId, 'recovery-device', body.deviceId);
    wakeUps.setPhone(userId, deviceOf(body.deviceId), false);
    return {};
  });

  // A sign-out that was made offline has no session left, and only the first half of the id that was linked.
  app.post('/auth/device/goodbye', { config: open, schema: { body: GoodbyeSchema } }, ({ body }): Done => {
    const { userId, deviceId } = body;
    // Compares first halves, because the full id is not known here. Several ids may match, and all
    // of them are released.
    const links = names.of(userId, 'recovery-device').filter((id) => deviceOf(id) === deviceId);
    // A user who has no such device linked gets the same answer, and no wake-up setting is
    // touched.
    if (links.length === 0) return {};
    for (const link of links) names.release(userId, 'recovery-device', link);
    wakeUps.setPhone(userId, deviceId, false);
    return {};
  });
};

/** Whoever signed in this way before, else a new account. */
function accountOf({ accounts, names, records }: Context, kind: NameKind, name: string, fullName?: string) {
  // The lookup, the creation and the claim run without an await between them, so two first
  // sign-ins with the same name can't each make an account.
  return records.together(() => {
    const userId = names.holder(kind, name) ?? accounts.create(fullName);
    names.claim(userId, kind, name);
    return userId;
  });
}

/**
 * Returning `never` lets it stand after `??`, where the value on the left then counts as present.
 */
function refuseRecovery(): never {
  throw sessionEnded();
}
