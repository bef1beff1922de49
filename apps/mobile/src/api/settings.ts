import { pageApiUrl } from './page-api-url';

/** Where a build that names no backend finds one. */
const DEFAULT_API_URL = 'https://localhost:4780';

/** The backend's origin, without a trailing slash. */
export const API_URL = pageApiUrl() ?? process.env.EXPO_PUBLIC_API_URL ?? DEFAULT_API_URL;

/** The product's own web site. */
export const SITE_URL = process.env.EXPO_PUBLIC_SITE_URL ?? 'https://brovik.app';

/** The page from which people download the companion for their computer. */
export const MAC_DOWNLOAD_URL = `${API_URL}/download`;

/** The video service that the exercises' how-to videos are on: its player, its own pages, its still pictures. */
export const VIDEO_HOSTS = {
  embed: process.env.EXPO_PUBLIC_VIDEO_EMBED_HOST ?? 'www.youtube-nocookie.com',
  watch: process.env.EXPO_PUBLIC_VIDEO_WATCH_HOST ?? 'www.youtube.com',
  stills: process.env.EXPO_PUBLIC_VIDEO_STILLS_HOST ?? 'i.ytimg.com',
};

export const APP_SCHEME = 'brovik';

/** Tells the backend to accept any Block of the account, not only the one last paired. */
export const ANY_BROVIK_TAG = true;
