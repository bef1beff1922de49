import type { AuthSession } from '@brovik/shared';
import type { Brovik } from '../harness';

/** Somebody who uses Brovik; `call` asks the backend as their app would. */
export interface Person extends AuthSession {
  call: <Answer>(request: string, body?: object) => Promise<Answer>;
  upload: (url: string, type: string, file: Buffer, headers?: Record<string, string>) => Promise<void>;
}

export async function makePerson(brovik: Brovik, name: string): Promise<Person> {
  const session = await brovik.createAccount({ name });
  return {
    ...session,
    call: <Answer>(request: string, body?: object) => brovik.call<Answer>(request, body, session.token),
    async upload(url, type, payload, headers) {
      const { statusCode, body } = await brovik.backend.app.inject({
        method: 'PUT',
        url,
        payload,
        headers: { authorization: `Bearer ${session.token}`, 'content-type': type, ...headers },
      });
      if (statusCode >= 400) throw new Error(`${url}: ${statusCode} ${body}`);
    },
  };
}

/** A JPEG that the backend takes, and a browser shows, as a photo. */
export const PHOTO =
  '/9j/4AAQSkZJRgABAQEASABIAAD/2wBDAP//////////////////////////////////////////////////////////////////////////////////////wgALCAABAAEBAREA/8QAFBABAAAAAAAAAAAAAAAAAAAAAP/aAAgBAQABPxA=';

export interface Filling {
  /** The account that the screens are opened with. */
  me: Person;
  friend: Person;
  /** Lets the backend's clock stand so many days ago for what follows. Later calls go forward in time. */
  daysAgo: (days: number) => void;
}

/**
 * Fills a tab of the account, and says where its routes with parameters open: by the route's own name, such as
 * "/lock/mode/[id]", one address or several. A route without parameters opens by its name, unless it is listed too.
 */
export type Fill = (filling: Filling) => Promise<Record<string, string | string[]>>;
