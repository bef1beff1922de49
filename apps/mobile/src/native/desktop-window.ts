declare global {
  /** The desktop companion's window hands its session to the page before any script runs. */
  var __brovik: { token: string; apiUrl: string } | undefined;
}

/** The session that the companion hands over; nothing outside its window. */
export const desktopWindow = () => globalThis.__brovik;

/** That window opens with the account that the computer is linked to, whoever signed in or out there. */
export const isOfComputer = () => Boolean(desktopWindow()?.token);
