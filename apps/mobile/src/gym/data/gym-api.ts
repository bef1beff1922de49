/*
 * Wraps the gym's backend calls, unwraps their answers and bridges backends that lack some of the
 * paths. A missing workout list is read through the older call, a missing summary becomes an empty
 * one, and a missing way to edit becomes GymEditUnavailable. Answers and features turn a failure
 * into defaults; from the other methods it reaches the caller.
 */
import {
  DEFAULT_FEATURES,
  type Features,
  type GymPrefsPatch,
  type GymPrefsResponse,
  type GymProgramResponse,
  type GymProgramState,
  type GymSummary,
  type GymWorkout,
  type GymWorkoutInput,
  type GymWorkoutPatch,
  type GymWorkoutResponse,
  type GymWorkoutsResponse,
  localDay,
  type V2Answers,
  type V2AnswersResponse,
} from '@brovik/shared';

import { api } from '@/api/account';
import { get, patch, post, put } from '@/api/calls';
import { isGone, isUnknownPath } from '@/api/req';
import { youApi } from '@/api/you';

const base = '/v2/gym';

/** The backend can't change saved workouts yet. */
export class GymEditUnavailable extends Error {
  override name = 'GymEditUnavailable';
}

export const gymApi = {
  workouts: async (): Promise<GymWorkout[]> => {
    try {
      return (await get<GymWorkoutsResponse>(`${base}/workouts`)).workouts;
    } catch (error) {
      // Other errors are thrown on, so that a failed read is not taken for a reason to ask the
      // older list.
      if (!isGone(error)) throw error;
      return (await api.listWorkouts('2000-01-01', localDay())).workouts;
    }
  },
  create: async (workout: GymWorkoutInput) =>
    (await post<GymWorkoutResponse>(`${base}/workouts`, workout)).workout,
  update: async (id: string, change: GymWorkoutPatch): Promise<GymWorkout> => {
    try {
      // An id such as "a/b" becomes "a%2Fb" and stays one part of the path.
      const path = `${base}/workouts/${encodeURIComponent(id)}`;
      return (await patch<GymWorkoutResponse>(path, change)).workout;
    } catch (error) {
      throw isUnknownPath(error) ? new GymEditUnavailable() : error;
    }
  },
  remove: (id: string) => api.deleteWorkout(id),
  /** An older backend keeps none. */
  summary: async (): Promise<GymSummary> => {
    try {
      return await get<GymSummary>(`${base}/summary`);
    } catch (error) {
      if (isGone(error)) return {};
      throw error;
    }
  },
  putProgram: async (program: GymProgramState) =>
    (await put<GymProgramResponse>(`${base}/program`, program)).program,
  putPrefs: async (change: GymPrefsPatch) => (await put<GymPrefsResponse>(`${base}/prefs`, change)).prefs,
  /** What the user told us at the start; nothing when it can't be had. */
  answers: async (): Promise<V2Answers> => {
    try {
      const answer = await get<V2Answers & Partial<V2AnswersResponse>>('/v2/onboarding/answers');
      // The answers may come inside `answers` or bare.
      return answer.answers ?? answer;
    } catch {
      return {};
    }
  },
  features: async (): Promise<Features> => {
    const answer = await youApi.getFeatures().catch(() => undefined);
    // The defaults come first, so a feature that the answer leaves out keeps its default.
    return { ...DEFAULT_FEATURES, ...answer?.features };
  },
};
