/*
 * Holds the tables by which activity is filed: the programs and sites of each category, and the
 * names of browsers. Nothing is computed here; filing.ts builds its lookups from the first table
 * and checks window titles only for programs in the second. App names are put in lower case before
 * they are looked up, so an entry with a capital letter would never match. The browsers are in
 * none of the program lists, so a browser on an unknown site ends up uncategorized instead of
 * taking a category of its own.
 */
import type { ActivityCategory } from '@brovik/shared';

/**
 * Program names match by whole words from the start, with single spaces between them: "visual
 * studio" also covers "Visual Studio Code", but "code" doesn't cover "Codeium". A site covers its
 * subdomains unless a longer entry exists, so "docs.google.com" and "mail.google.com" can differ.
 * Titles keep their capitals and must equal a whole part of the window title. When two sites share
 * a title the later one wins: "Outlook" leads to "outlook.office.com", which is harmless to the
 * category as both are Email. A name listed under two categories would likewise go to the later
 * one.
 */
interface Known {
  /** Names of programs, in lower case; a name also counts when a version or an edition follows. */
  apps: readonly string[];
  /** Sites with what a window's title calls them, when it does. */
  sites: Readonly<Record<string, string>>;
}

/** Where well-known programs and sites are filed. A site counts before the browser that shows it. */
export const KNOWN_PROGRAMS: Partial<Record<ActivityCategory, Known>> = {
  Development: {
    apps: [
      'visual studio',
      'code',
      'cursor',
      'zed',
      'xcode',
      'android studio',
      'intellij idea',
      'webstorm',
      'pycharm',
      'goland',
      'rider',
      'sublime text',
      'terminal',
      'iterm2',
      'warp',
      'ghostty',
      'windows terminal',
      'windows powershell',
      'docker desktop',
      'postman',
      'github desktop',
      'tableplus',
      'unity',
      'godot',
    ],
    sites: {
      'github.com': 'GitHub',
      'gitlab.com': 'GitLab',
      'bitbucket.org': 'Bitbucket',
      'stackoverflow.com': 'Stack Overflow',
      'developer.mozilla.org': 'MDN',
      'npmjs.com': 'npm',
      'vercel.com': 'Vercel',
      'console.aws.amazon.com': 'AWS Management Console',
    },
  },
  Design: {
    apps: [
      'figma',
      'sketch',
      'adobe photoshop',
      'adobe illustrator',
      'adobe indesign',
      'adobe premiere pro',
      'adobe after effects',
      'adobe lightroom',
      'affinity',
      'blender',
      'final cut pro',
      'logic pro',
      'ableton live',
      'davinci resolve',
      'canva',
    ],
    sites: { 'figma.com': 'Figma', 'canva.com': 'Canva', 'dribbble.com': 'Dribbble' },
  },
  Writing: {
    apps: ['microsoft word', 'pages', 'textedit', 'notepad', 'ulysses', 'scrivener', 'ia writer', 'obsidian'],
    sites: { 'docs.google.com': 'Google Docs', 'overleaf.com': 'Overleaf', 'medium.com': 'Medium' },
  },
  Communication: {
    apps: ['slack', 'messages', 'whatsapp', 'telegram', 'signal', 'discord', 'wechat', 'messenger'],
    sites: {
      'slack.com': 'Slack',
      'web.whatsapp.com': 'WhatsApp',
      'web.telegram.org': 'Telegram',
      'discord.com': 'Discord',
    },
  },
  Meetings: {
    apps: ['zoom', 'zoom.us', 'microsoft teams', 'facetime', 'webex'],
    sites: { 'meet.google.com': 'Google Meet', 'zoom.us': 'Zoom', 'teams.microsoft.com': 'Microsoft Teams' },
  },
  Research: {
    apps: ['zotero', 'mendeley', 'preview', 'adobe acrobat'],
    sites: {
      'wikipedia.org': 'Wikipedia',
      'arxiv.org': 'arXiv',
      'scholar.google.com': 'Google Scholar',
      'pubmed.ncbi.nlm.nih.gov': 'PubMed',
      'jstor.org': 'JSTOR',
    },
  },
  Email: {
    apps: ['mail', 'outlook', 'microsoft outlook', 'thunderbird', 'spark', 'superhuman', 'mimestream'],
    sites: {
      'mail.google.com': 'Gmail',
      'outlook.live.com': 'Outlook',
      'outlook.office.com': 'Outlook',
      'mail.proton.me': 'Proton Mail',
    },
  },
  'Social Media': {
    apps: ['instagram', 'tiktok', 'facebook', 'snapchat'],
    sites: {
      'instagram.com': 'Instagram',
      'tiktok.com': 'TikTok',
      'x.com': 'X',
      'twitter.com': 'Twitter',
      'facebook.com': 'Facebook',
      'messenger.com': 'Messenger',
      'snapchat.com': 'Snapchat',
      'reddit.com': 'Reddit',
      'linkedin.com': 'LinkedIn',
      'threads.com': 'Threads',
      'bsky.app': 'Bluesky',
      'pinterest.com': 'Pinterest',
    },
  },
  Entertainment: {
    apps: ['tv', 'netflix', 'steam', 'epic games launcher', 'vlc', 'quicktime player', 'youtube'],
    sites: {
      'youtube.com': 'YouTube',
      'netflix.com': 'Netflix',
      'twitch.tv': 'Twitch',
      'disneyplus.com': 'Disney+',
      'hulu.com': 'Hulu',
      'primevideo.com': 'Prime Video',
    },
  },
  Shopping: {
    apps: [],
    sites: {
      'amazon.com': 'Amazon.com',
      'ebay.com': 'eBay',
      'etsy.com': 'Etsy',
      'walmart.com': 'Walmart.com',
      'target.com': 'Target',
      'instacart.com': 'Instacart',
    },
  },
  News: {
    apps: ['news'],
    sites: {
      'nytimes.com': 'The New York Times',
      'theguardian.com': 'The Guardian',
      'bbc.com': 'BBC News',
      'cnn.com': 'CNN',
      'news.ycombinator.com': 'Hacker News',
      'news.google.com': 'Google News',
    },
  },
  Productivity: {
    apps: [
      'microsoft excel',
      'microsoft powerpoint',
      'microsoft onenote',
      'numbers',
      'keynote',
      'notion',
      'linear',
      'things',
      'todoist',
      'calendar',
      'reminders',
      'notes',
      'brovik',
    ],
    sites: {
      'notion.so': 'Notion',
      'linear.app': 'Linear',
      'atlassian.net': 'Jira',
      'trello.com': 'Trello',
      'asana.com': 'Asana',
      'calendar.google.com': 'Google Calendar',
      'drive.google.com': 'Google Drive',
      'airtable.com': 'Airtable',
    },
  },
  Finance: {
    apps: ['quickbooks', 'stocks'],
    sites: { 'stripe.com': 'Stripe', 'paypal.com': 'PayPal', 'mint.intuit.com': 'Mint' },
  },
  Education: {
    apps: ['anki', 'duolingo'],
    sites: {
      'coursera.org': 'Coursera',
      'khanacademy.org': 'Khan Academy',
      'udemy.com': 'Udemy',
      'edx.org': 'edX',
      'duolingo.com': 'Duolingo',
      'quizlet.com': 'Quizlet',
    },
  },
  Utilities: {
    apps: [
      'finder',
      'windows explorer',
      'system settings',
      'system preferences',
      'settings',
      'activity monitor',
      'task manager',
      'calculator',
      'app store',
      '1password',
      'spotify',
      'music',
    ],
    sites: {},
  },
};

/** Programs whose time belongs to the site that they show. */
export const BROWSERS: readonly string[] = [
  'google chrome',
  'chromium',
  'safari',
  'firefox',
  'mozilla firefox',
  'microsoft edge',
  'brave browser',
  'arc',
  'vivaldi',
  'opera',
];
