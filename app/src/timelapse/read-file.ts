/** A file's address: its path may hold any character, and on Windows start with a server's name. */
export const fileUrl = (path: string) => new URL(`file:${path.replace(/[%?#]/g, encodeURIComponent)}`).href;

/** What is at a file's address; null when it can't be read. */
export function readFile(url: string) {
  return new Promise<ArrayBuffer | null>((resolve) => {
    const request = new XMLHttpRequest();
    request.open('GET', url);
    request.responseType = 'arraybuffer';
    request.onloadend = () => resolve(request.response);
    request.send();
  });
}
