import * as z from 'zod';
import { DayDateSchema } from '../date-schemas';
import { textUpTo } from '../schemas';
import { GymMuscleSchema, TARGET_MUSCLES } from './muscles';
import { ScanShareSchema } from './scan-share';

export const RELAXED_POSES = ['front', 'left', 'back', 'right'] as const;
export const FLEX_POSES = [
  'frontFlex',
  'frontLat',
  'absThigh',
  'mostMuscular',
  'sideChest',
  'sideTriceps',
  'backFlex',
  'backLat',
] as const;
export const SCAN_POSES = [...RELAXED_POSES, ...FLEX_POSES] as const;
export type ScanPose = (typeof SCAN_POSES)[number];
export const STANDARD_FLEX_POSES = ['frontFlex', 'backFlex'] as const satisfies readonly ScanPose[];

export const isFlexPose = (pose: ScanPose): pose is (typeof FLEX_POSES)[number] =>
  FLEX_POSES.some((flex) => flex === pose);

/** A score of lower confidence is not shown and does not count. */
export const SCAN_MIN_CONFIDENCE = 0.4;

export const ScanMuscleSchema = z.object({
  score: z.number().min(0).max(100),
  confidence: z.number().min(0).max(1),
  reason: textUpTo(400).optional(),
});
export type ScanMuscle = z.infer<typeof ScanMuscleSchema>;

/** One text for each pose; the front and the back are never missing. */
function poseTexts<Text extends z.ZodType>(text: Text) {
  const optional = text.optional();
  return {
    front: text,
    left: optional,
    back: text,
    right: optional,
    frontFlex: optional,
    frontLat: optional,
    absThigh: optional,
    mostMuscular: optional,
    sideChest: optional,
    sideTriceps: optional,
    backFlex: optional,
    backLat: optional,
  } satisfies Record<ScanPose, z.ZodType>;
}

export const BodyScanSchema = z.object({
  id: z.string(),
  date: z.string(),
  createdAt: z.string(),
  overall: z.number().min(0).max(100),
  muscles: z.partialRecord(GymMuscleSchema, ScanMuscleSchema),
  notes: z.array(z.string()).default([]),
  share: ScanShareSchema.default('private'),
  shareable: z.boolean().default(false),
  photoHash: z.object(poseTexts(z.string())).optional(),
  /** The squad post of the scan. */
  postId: z.string().optional(),
});
export type BodyScan = z.infer<typeof BodyScanSchema>;

/** Newest first. */
export type BodyScansResult = { scans: BodyScan[] };
export type BodyScanResult = { scan: BodyScan };

/** Base64. */
const photo = z.string().min(100).max(2_200_000);

export const ScanReasonsRequestSchema = z.object(poseTexts(photo));
export type ScanReasonsRequest = z.infer<typeof ScanReasonsRequestSchema>;

export const ScanShareUpdateSchema = ScanReasonsRequestSchema.partial().extend({ share: ScanShareSchema });
export type ScanShareUpdate = z.infer<typeof ScanShareUpdateSchema>;

export const BodyScanUploadSchema = ScanReasonsRequestSchema.extend({
  date: DayDateSchema,
  /** The earlier scan to compare with. */
  previous: z
    .object({
      id: z.string(),
      front: photo,
      back: photo,
      left: photo.optional(),
      right: photo.optional(),
    })
    .optional(),
});
export type BodyScanUpload = z.infer<typeof BodyScanUploadSchema>;

/** The poses that a scan has photos of. Every scan has a front and a back, listed or not. */
export function scanPoses({ photoHash }: Pick<BodyScan, 'photoHash'>): ScanPose[] {
  return SCAN_POSES.filter((pose) => pose === 'front' || pose === 'back' || photoHash?.[pose]);
}

/** The mean score of the target muscles, each as weighty as its confidence; 0 without any. */
export function scanOverall(muscles: BodyScan['muscles']): number {
  let scores = 0;
  let weights = 0;
  for (const id of TARGET_MUSCLES) {
    const muscle = muscles[id];
    if (!muscle || muscle.confidence < SCAN_MIN_CONFIDENCE) continue;
    scores += muscle.score * muscle.confidence;
    weights += muscle.confidence;
  }
  return weights > 0 ? Math.round(scores / weights) : 0;
}
