/** The ten digits of a US number, however it was typed or pasted. */
export function phoneDigits(typed: string): string {
  const digits = typed.replace(/\D/g, '');
  return (digits.length === 11 && digits.startsWith('1') ? digits.slice(1) : digits).slice(0, 10);
}

/** The digits as people write them: (555) 123-4567. */
export function formatPhone(digits: string): string {
  if (digits.length <= 3) return digits;
  const [area, exchange, line] = [digits.slice(0, 3), digits.slice(3, 6), digits.slice(6)];
  return `(${area}) ${exchange}${line && `-${line}`}`;
}

export const codeDigits = (typed: string) => typed.replace(/\D/g, '').slice(0, 6);
