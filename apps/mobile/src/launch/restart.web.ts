/** Without a connection the browser would show an error of its own in the app's place. */
export const restart = () =>
  void fetch(window.location.href, { method: 'HEAD' }).then(
    () => window.location.reload(),
    () => {},
  );
