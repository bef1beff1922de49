/** A page has no files: an address holds what it shows. */
export async function deleteFile(_uri: string): Promise<void> {}
