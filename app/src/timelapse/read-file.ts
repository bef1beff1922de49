/** A file's address: its path may hold any character. */
export function fileUrl(path: string) {
  const url = new URL('file:///');
  url.pathname = path.replaceAll('%', '%25');
  return url.href;
}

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
