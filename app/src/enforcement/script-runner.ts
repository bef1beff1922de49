import type { Shell } from '../shell/shell';

/** Text as one word of a command line that the elevation prompt runs. */
export function quote(text: string, platform = process.platform): string {
  return platform === 'win32' ? `"${text.replaceAll('%', '%%')}"` : `'${text.replaceAll("'", `'\\''`)}'`;
}

/** The command line that runs one of our scripts without a desktop. */
export function scriptCommand(
  { executable, variable }: Pick<Shell['scriptRunner'], 'executable' | 'variable'>,
  script: string,
  args: string[],
  platform = process.platform,
): string {
  const words = [executable, script, ...args].map((word) => quote(word, platform)).join(' ');
  return platform === 'win32' ? `set "${variable}=1"& ${words}` : `${variable}=1 ${words}`;
}
