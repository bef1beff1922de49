import { redraw } from './page-state';

/** A command's error, which for a while stands in place of what the page says there. */
export function briefError(ms: number) {
  let text = '';
  let timer: ReturnType<typeof setTimeout>;
  const show = (error: string) => {
    text = error;
    redraw();
  };
  return {
    get text() {
      return text;
    },
    tell(error: string) {
      clearTimeout(timer);
      show(error);
      timer = setTimeout(show, ms, '');
    },
  };
}
