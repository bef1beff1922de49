/** The backend that the surrounding page names; a phone has no page. */
export const pageApiUrl = (): string | undefined => undefined;
