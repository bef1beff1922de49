/** When the backend last answered anything. */
let heardAt = 0;
/** When it last answered other than with a failure of its own. */
let wellAt = 0;

export const lastHeard = () => heardAt;

/** Reads on their way, by when they were asked. */
const reads = new Map<() => void, number>();
/** So much later another one was asked that has its answer already. */
const OVERTAKEN_MS = 3000;

/** Notes that the backend answers, with such a status, what was asked then. */
export function hear(status: number, askedAt: number) {
  heardAt = Date.now();
  if (status < 500) wellAt = heardAt;
  for (const [again, at] of reads) {
    if (askedAt - at < OVERTAKEN_MS) continue;
    reads.delete(again);
    again();
  }
}

/** Asks once more when later requests have their answers: this one's connection may be gone. */
export function askAgainIfOvertaken<T>(ask: () => Promise<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    const again = () => void ask().then(resolve, () => {});
    reads.set(again, Date.now());
    ask()
      .then(resolve, reject)
      .finally(() => reads.delete(again));
  });
}

/** When a request is worth sending again. */
interface Tries {
  /** How long to wait before each further one. */
  pausesMs: readonly number[];
  /** Whether another one may do better; the status is 0 where the connection broke. */
  mayMend: (status: number) => boolean;
}

/** A device that changes from one network to another has a connection again. */
const BACK_MS = 1000;
/** So soon after a good answer, a failure is that of one request: connection and backend are there. */
const POOR_MS = 10_000;

/** Where all fails it fails at once: the screen says so, and reads anew when the backend is back. */
export const READ: Tries = {
  pausesMs: [0, 0],
  mayMend: (status) => (status === 0 || status >= 500) && Date.now() - wellAt <= POOR_MS,
};
/** It may have arrived, and only its answer been lost. */
export const CHANGE: Tries = { pausesMs: [0, BACK_MS], mayMend: (status) => status === 0 };

/** An answer of which all has arrived. */
export interface Answer {
  response: Response;
  body: string;
}

/** Sends a request until it has an answer that another try wouldn't mend, or none is left. */
export async function sendAgain(send: () => Promise<Answer>, { pausesMs, mayMend }: Tries): Promise<Answer> {
  for (const pauseMs of pausesMs) {
    try {
      const answer = await send();
      if (!mayMend(answer.response.status)) return answer;
    } catch (error) {
      if (!mayMend(0)) throw error;
    }
    if (pauseMs > 0) await new Promise((resolve) => setTimeout(resolve, pauseMs));
  }
  return send();
}
