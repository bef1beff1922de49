/** A mark in a page's trace: when it was made, and what its thread had worked by then, in microseconds. */
export type Mark = { name: string; ts: number; tts: number };

/** The marks of a trace of "blink.user_timing", in the order of time. */
export const marksIn = (trace: Buffer): Mark[] => JSON.parse(trace.toString()).traceEvents;

export const median = (values: number[]) =>
  values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;
