import * as z from 'zod';

/** Of one workout. */
export const LIFT_PHOTO_MAX = 6;

/** Base64 of a JPEG. */
const image = z.string().min(100).max(1_500_000);

export const LiftPhotoUploadSchema = z.object({ image });
export type LiftPhotoUpload = z.infer<typeof LiftPhotoUploadSchema>;

const photoId = z.string().regex(/^[a-z0-9]{6,24}$/);

/** A device's photos of a workout in their order; those that the backend has already come without their image. */
export const LiftPhotosUploadSchema = z.object({
  photos: z
    .array(z.object({ id: photoId, image: image.optional() }))
    .max(LIFT_PHOTO_MAX)
    .refine((photos) => new Set(photos.map(({ id }) => id)).size === photos.length, {
      error: 'Each photo needs its own id.',
    }),
  /** Those that leave the post; any others stay, for another device has them. Without this, `photos` are all there are. */
  takenOff: z.array(photoId).optional(),
});
export type LiftPhotosUpload = z.infer<typeof LiftPhotosUploadSchema>;

/** What became of them: each is a list of the photos' ids. */
export type LiftPhotosResponse = {
  /** On the post now, in their order. */
  photos: string[];
  /** Came without their image, and the backend has none either. */
  missing: string[];
  /** Can't be shown to anybody. */
  refused: string[];
  /** Could not be checked just now. */
  retry?: string[];
};
