import * as z from 'zod';

/** How far a body check-in is shared: not at all, its scores, or its photos too. */
export const ScanShareSchema = z.enum(['private', 'scores', 'photos']);
export type ScanShare = z.infer<typeof ScanShareSchema>;
