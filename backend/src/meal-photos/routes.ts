/*
 * Reads a meal from a photo for a signed-in user, up to a fixed number a day. The count is stored
 * only after the reading has succeeded, so a refused or failed request uses up no photo.
 */
import { FUEL_PHOTOS_PER_DAY, FuelPhotoReadRequestSchema, type FuelPhotoReadResponse } from '@brovik/shared';
import { z } from 'zod';
import type { Feature } from '../context';
import { withPhotos } from '../http/app';
import { Refusal } from '../http/refusal';
import { jpegFrom } from '../store/photo';
import { kind } from '../store/records';
import { readPhoto } from './reader';

/** How many photos were read on the latest day with one. */
const READ = kind('meal-photos-read', z.object({ day: z.string(), count: z.number() }));

/** Reads meals from photos, some each day. */
export const mealPhotos: Feature = ({ app, locks, records }) => {
  app.post(
    '/v2/fuel/photo',
    { ...withPhotos, schema: { body: FuelPhotoReadRequestSchema } },
    ({ userId, body }): FuelPhotoReadResponse => {
      // A count from another day is ignored and starts again at 1. With a limit of 20, the 20th
      // photo passes with 0 left and the 21st is refused.
      const day = locks.dayOf(userId);
      const before = records.of(userId).get(READ);
      const count = before?.day === day ? before.count + 1 : 1;
      if (count > FUEL_PHOTOS_PER_DAY) {
        throw new Refusal(429, `That was ${FUEL_PHOTOS_PER_DAY} photos today. Search instead.`);
      }
      const reading = readPhoto(jpegFrom(body.image), body);
      records.of(userId).put(READ, { day, count });
      return { ...reading, left: FUEL_PHOTOS_PER_DAY - count };
    },
  );
};
