import { randomUUID } from 'node:crypto';
import { DAY_MS } from '@brovik/shared';
import { errors, type JWTVerifyOptions, jwtVerify, SignJWT } from 'jose';

const LIFE_DAYS = {
  phone: 90,
  /** A computer keeps the token that it was linked with and never takes a newer one. */
  computer: 3650,
};
/** Computers ask every second with the same token: its signature is checked once. */
const REMEMBERED = 20_000;
const ALGORITHM = 'HS256';
/** Says of a ticket that it is no session. */
const TICKET = 'ticket';

export interface Session {
  userId: string;
  /** The linking of the computer that it is for, or that it was renewed from. */
  link?: string;
  /** Both in seconds since 1970. */
  issuedAt: number;
  expiresAt: number;
}

export type Tokens = ReturnType<typeof createTokens>;

export function createTokens(key: Uint8Array, now: () => number) {
  const checked = new Map<string, Session>();
  const successors = new Map<string, Promise<string>>();
  const seconds = () => Math.floor(now() / 1000);

  const issue = (
    userId: string,
    device: keyof typeof LIFE_DAYS = 'phone',
    link: string | undefined = device === 'computer' ? randomUUID() : undefined,
  ) =>
    new SignJWT({ link })
      .setProtectedHeader({ alg: ALGORITHM })
      .setSubject(userId)
      .setIssuedAt(seconds())
      .setExpirationTime(seconds() + (LIFE_DAYS[device] * DAY_MS) / 1000)
      .sign(key);

  /** What one of our tokens says; nothing for any other. */
  async function claims(token: string, options: JWTVerifyOptions) {
    try {
      const { payload } = await jwtVerify(token, key, { algorithms: [ALGORITHM], ...options });
      return payload;
    } catch (error) {
      if (error instanceof errors.JOSEError) return undefined;
      throw error;
    }
  }

  async function read(token: string, clockTolerance = 0): Promise<Session | undefined> {
    const currentDate = new Date(now());
    const payload = await claims(token, {
      requiredClaims: ['sub', 'iat', 'exp'],
      currentDate,
      clockTolerance,
    });
    return (
      payload && {
        userId: String(payload.sub),
        link: typeof payload.link === 'string' ? payload.link : undefined,
        issuedAt: Number(payload.iat),
        expiresAt: Number(payload.exp),
      }
    );
  }

  return {
    issue,

    /** Lets a device ask at any time whether the account was deleted. It is good for nothing else. */
    issueTicket: (userId: string) =>
      new SignJWT().setProtectedHeader({ alg: ALGORITHM }).setSubject(userId).setAudience(TICKET).sign(key),

    /** Whose ticket it is. */
    checkTicket: async (ticket: string) =>
      (await claims(ticket, { audience: TICKET, requiredClaims: ['sub'] }))?.sub,

    async check(token: string): Promise<Session | undefined> {
      const known = checked.get(token);
      if (known) return known.expiresAt > seconds() ? known : undefined;
      const session = await read(token);
      if (session) {
        if (checked.size >= REMEMBERED) checked.clear();
        checked.set(token, session);
      }
      return session;
    },

    /** Whose token it is, also when its time is over. */
    checkExpired: (token: string) => read(token, Number.MAX_SAFE_INTEGER),

    /** A newer token once this one is more than half through its life; the same one for every request. */
    successor(token: string, { userId, link, issuedAt, expiresAt }: Session): Promise<string> | undefined {
      if (seconds() <= (issuedAt + expiresAt) / 2) return undefined;
      let next = successors.get(token);
      if (!next) {
        if (successors.size >= REMEMBERED) successors.clear();
        next = issue(userId, 'phone', link);
        successors.set(token, next);
      }
      return next;
    },
  };
}
