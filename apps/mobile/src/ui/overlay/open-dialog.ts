/** The dialog that lies over all else. */
export const openDialog = () =>
  [...document.querySelectorAll('dialog[open]')].at(-1) as HTMLElement | undefined;
