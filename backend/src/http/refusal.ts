/** An answer that says no: the sentence is shown to the user. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    sentence: string,
    readonly details: Record<string, unknown> = {},
  ) {
    super(sentence);
  }
}
