import type { AvatarResult, Done } from '@brovik/shared';
import { z } from 'zod';
import type { Feature } from '../context';
import { withPhotos } from '../http/app';
import { PROFILE } from '../session/accounts';
import { newId } from '../store/ids';
import { jpegFrom } from '../store/photo';

const PhotoSchema = z.object({ image: z.string().min(1) });
const MediaSchema = z.object({ userId: z.string(), id: z.string() });

/** The photo that an account shows to others. Its path changes with the photo: an open page then shows the new one. */
export const avatar: Feature = ({ app, accounts, files, now, records }) => {
  const fileOf = (id: string) => ({ kind: 'avatar', id, type: 'jpg' }) as const;

  /** The file of the photo that is shown now, if it is one of the backend's. */
  function shown(userId: string) {
    const path = accounts.profile(userId)?.avatarImageUrl;
    return path?.startsWith('/') ? [fileOf(path.split('/').at(-1) ?? '')] : [];
  }
  files.removeStrays('avatar', shown);

  function change(userId: string, avatarImageUrl: string | undefined) {
    const profile = accounts.profile(userId);
    if (!profile) return;
    const before = shown(userId);
    records.of(userId).put(PROFILE, { ...profile, avatarImageUrl });
    for (const old of before) files.remove(userId, old);
  }

  app.get(
    '/v2/you/avatar',
    ({ userId }): AvatarResult => ({ avatar: accounts.profile(userId)?.avatarImageUrl ?? null }),
  );

  app.put(
    '/v2/you/avatar',
    { ...withPhotos, schema: { body: PhotoSchema } },
    ({ userId, body }): AvatarResult => {
      const photo = jpegFrom(body.image);
      const id = newId(now());
      const path = `/v2/media/avatars/${userId}/${id}`;
      files.save(userId, fileOf(id), photo);
      change(userId, path);
      return { avatar: path };
    },
  );

  app.delete('/v2/you/avatar', ({ userId }): Done => {
    change(userId, undefined);
    return {};
  });

  app.get('/v2/media/avatars/:userId/:id', { schema: { params: MediaSchema } }, ({ params }, reply) =>
    files.send(reply, params.userId, fileOf(params.id)),
  );
};
