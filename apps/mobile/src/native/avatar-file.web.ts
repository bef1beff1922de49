/** A page has no files: the picture's address holds the picture itself. */
export const writeAvatarFile = async (png: string): Promise<string> => `data:image/png;base64,${png}`;
export const avatarUri = (kept: string): string => kept;
