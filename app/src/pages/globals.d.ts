import type { PageIcon } from './page-icons';
import type { Tarnwick } from './tarnwick';

declare global {
  /** What the shell gives the companion's own pages. */
  const tarnwick: Tarnwick;
  /** The drawings by name, from `icons.js`. */
  const ICONS: Partial<Record<PageIcon, string>>;
}
