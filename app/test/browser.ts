import { chromium } from 'playwright-core';
import { findChromium, NO_SUGGESTIONS, ROOT_FLAGS } from '../src/shell/dev/chromium';

/** The installed Chromium, headless. */
export const launchBrowser = () =>
  chromium.launch({ executablePath: findChromium() ?? undefined, args: [...ROOT_FLAGS, NO_SUGGESTIONS] });
