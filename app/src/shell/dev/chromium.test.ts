import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { afterAll, beforeAll, describe, expect, it } from 'vitest';
import { Chromium, findChromium } from './chromium';

const PAGE = `<title>Hidden</title><script>
  const twice = async (n) => ({ n: n * 2 });
  const fail = () => { throw new Error('no picture'); };
  const large = (length) => 'x'.repeat(length);
  const forever = () => new Promise(() => {});
</script>`;

describe.skipIf(!findChromium())('a hidden page', { timeout: 30_000 }, () => {
  const folder = mkdtempSync(join(tmpdir(), 'chromium-'));
  const url = pathToFileURL(join(folder, 'page.html')).href;
  let chromium: Chromium;

  beforeAll(() => {
    writeFileSync(join(folder, 'page.html'), PAGE);
    chromium = new Chromium({ profile: join(folder, 'profile'), headless: true, hidden: true });
  });
  afterAll(async () => {
    await chromium.close();
    rmSync(folder, { recursive: true, force: true });
  });

  it('answers calls, small and large, and tells of failures', async () => {
    const page = await chromium.open({ width: 400, height: 300 });
    await page.load(url);
    expect(await page.call('twice', 21)).toEqual({ n: 42 });
    expect(await page.call('large', 5_000_000)).toHaveLength(5_000_000);
    await expect(page.call('fail')).rejects.toThrow('no picture');
    const pending = expect(page.call('forever')).rejects.toThrow('closed');
    page.close();
    await pending;
  });

  it('fails to load what is not there', async () => {
    const page = await chromium.open({ width: 400, height: 300 });
    await expect(page.load(`${url}.missing`)).rejects.toThrow('ERR_FILE_NOT_FOUND');
  });
});
