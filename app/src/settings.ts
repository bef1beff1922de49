/** Every address and default that belongs to a deployment, with overrides for development. */
export const settings = {
  apiUrl: 'https://localhost:4780',
  /** Addresses of earlier releases; a stored one is read as `apiUrl`. */
  legacyApiUrls: ['http://localhost:4000', 'https://api-legacy.brovik.app'],
  blockedSites: [
    'instagram.com',
    'tiktok.com',
    'twitter.com',
    'x.com',
    'facebook.com',
    'youtube.com',
    'reddit.com',
    'netflix.com',
  ],
};
