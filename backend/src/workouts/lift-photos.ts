/*
 * Settles which photos stand on a workout's post. The list route, the single photo and the removal
 * all go through show, which compares the ids sent with those in the post's summary, saves new
 * images, deletes files that are no longer wanted and writes ids and shapes back in the same
 * order. Photos belong to the post, so a workout without one takes none and gets three empty lists
 * as its answer.
 */
import {
  type Done,
  type LiftPhotosResponse,
  type LiftPhotosUpload,
  LiftPhotosUploadSchema,
  LiftPhotoUploadSchema,
  liftPhotoIds,
  photoShapes,
  shapesText,
} from '@brovik/shared';
import type { Feature } from '../context';
import { withPhotos } from '../http/app';
import { IdParams } from '../http/params';
import { Refusal } from '../http/refusal';
import { liftPhoto } from '../squad/post-photos';
import { newId } from '../store/ids';
import { jpegFrom, photoRatio } from '../store/photo';
import { WORKOUTS } from './workouts';

/** The photos on the post of a workout. The devices keep them, and say each time which of theirs go along. */
export const liftPhotos: Feature = ({ app, files, now, posts, records }) => {
  function show(userId: string, id: string, { photos, takenOff }: LiftPhotosUpload): LiftPhotosResponse {
    // Not 404: that would say that photos can't be sent here at all.
    if (!records.of(userId).has(WORKOUTS, id)) throw new Refusal(410, 'This workout is gone.');
    const answer: LiftPhotosResponse = { photos: [], missing: [], refused: [] };
    const post = posts.stored(userId, id);
    if (!post) return answer;

    // The three photo fields are taken out first, so that a post left without photos loses them
    // altogether.
    const { photo: _photo, photos: _photos, shapes: _shapes, ...summary } = post.summary;
    const before = liftPhotoIds(post.summary);
    const oldShapes = photoShapes(post.summary);
    const shapes: (number | undefined)[] = [];
    // With takenOff a device speaks for its own photos alone: those on the post keep their place
    // and new ones follow. A post with a and b, sent c with a taken off, ends as b, c. Without
    // takenOff the list sent is the whole.
    const wanted = takenOff
      ? [
          ...before
            .filter((shot) => !takenOff.includes(shot))
            .map((shot) => photos.find((photo) => photo.id === shot) ?? { id: shot }),
          ...photos.filter((photo) => !before.includes(photo.id)),
        ]
      : photos;
    for (const { id: shot, image } of wanted) {
      const place = before.indexOf(shot);
      // A bare id will do for a photo already on the post; for any other the device is told to
      // send the image.
      if (!image && place < 0) {
        answer.missing.push(shot);
        continue;
      }
      try {
        // The shape is pushed before the id: when keep throws, neither list grows, and the two
        // stay matched by place.
        shapes.push(image ? keep(userId, id, shot, image) : oldShapes[place]);
        answer.photos.push(shot);
      } catch (error) {
        if (!(error instanceof Refusal)) throw error;
        answer.refused.push(shot);
      }
    }
    // This also deletes the earlier file of an id whose new image was refused, as that id isn't
    // among the answer's photos.
    for (const shot of before) if (!answer.photos.includes(shot)) files.remove(userId, liftPhoto(id, shot));
    const added = { photo: true, photos: answer.photos.join(','), shapes: shapesText(shapes) };
    posts.change({ ...post, summary: answer.photos.length > 0 ? { ...summary, ...added } : summary });
    return answer;
  }

  /** Answers the photo's shape. */
  function keep(userId: string, id: string, shot: string, image: string): number {
    const jpeg = jpegFrom(image);
    // Measured before saving, so an image whose shape can't be read leaves no file.
    const ratio = photoRatio(jpeg);
    files.save(userId, liftPhoto(id, shot), jpeg);
    return ratio;
  }

  app.put(
    '/v2/gym/workouts/:id/photos',
    { ...withPhotos, schema: { params: IdParams, body: LiftPhotosUploadSchema } },
    ({ userId, params, body }): LiftPhotosResponse => show(userId, params.id, body),
  );

  // Older versions of the app send one photo.
  const single = '/v2/gym/workouts/:id/photo';
  app.put(
    single,
    { ...withPhotos, schema: { params: IdParams, body: LiftPhotoUploadSchema } },
    ({ userId, params, body }): Done => {
      // A new id in a list without takenOff makes this one photo take the place of all earlier
      // ones.
      const { refused } = show(userId, params.id, {
        photos: [{ id: newId(now()), image: body.image }],
      });
      if (refused.length > 0) throw new Refusal(422, "That photo couldn't be read. Try another one.");
      return {};
    },
  );
  app.delete(single, { schema: { params: IdParams } }, ({ userId, params }): Done => {
    show(userId, params.id, { photos: [] });
    return {};
  });
};
