import { chromium } from 'playwright-core';
import { findChromium, ROOT_FLAGS } from '../src/shell/dev/chromium';

/** The installed Chromium, headless. */
export const launchBrowser = () =>
  chromium.launch({ executablePath: findChromium() ?? undefined, args: ROOT_FLAGS });
