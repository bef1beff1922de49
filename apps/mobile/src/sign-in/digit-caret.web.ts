import type * as Phone from './digit-caret';

/** Behind so many digits of a text. */
const afterDigits = (text: string, count: number) =>
  text.match(new RegExp(`^(\\D*\\d){${count}}`))?.[0].length ?? text.length;

/**
 * Call it as a number is typed that will be written anew with its brackets: a browser then puts the caret at the end,
 * and whoever corrects a digit in the middle goes on typing there.
 */
export const keepDigitCaret: typeof Phone.keepDigitCaret = (field) => {
  const input = field as unknown as HTMLInputElement | null;
  if (!input) return;
  const typed = input.value.slice(0, input.selectionStart ?? undefined);
  const digits = typed.replace(/\D/g, '').length;
  queueMicrotask(() => {
    const caret = afterDigits(input.value, digits);
    input.setSelectionRange(caret, caret);
  });
};
