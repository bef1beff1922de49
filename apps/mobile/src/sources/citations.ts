/*
 * Holds the works that the app cites and the texts that explain its health numbers. Single
 * citations are grouped into sections, one for each kind of number, and the sections into topics,
 * which a route parameter selects by name. The short list for a new user's plan takes its links
 * from the same citations, so a corrected address reaches both places. The explanations are plain
 * prose: they do not follow when a formula elsewhere changes.
 */
import { SITE_URL } from '@/api/settings';

/** A published work behind one of the app's numbers. */
export type SourceCitation = {
  /** Its title. */
  label: string;
  /** Who, then where and when. */
  cite: string;
  /**
   * Opened when the link is pressed, and also the list key within a section, so one section must
   * not hold the same address twice.
   */
  url: string;
};

/**
 * Builds the link from the PubMed number alone: 2305711 gives an address that ends in /2305711/.
 * Works outside PubMed are written out in full as a SourceCitation.
 */
const paper = (label: string, cite: string, pubmedId: number): SourceCitation => ({
  label,
  cite,
  url: `https://pubmed.ncbi.nlm.nih.gov/${pubmedId}/`,
});

const mifflin = paper(
  'A new predictive equation for resting energy expenditure in healthy individuals',
  'Mifflin, St Jeor et al. · American Journal of Clinical Nutrition 1990',
  2305711,
);
const energy: SourceCitation = {
  label: 'Dietary Reference Intakes for Energy',
  cite: 'National Academies of Sciences, Engineering, and Medicine · 2023',
  url: 'https://nap.nationalacademies.org/catalog/26818/dietary-reference-intakes-for-energy',
};
/**
 * Stands behind the pace in the calories section: 500 kcal a day makes 3500 a week for each pound.
 */
const weightChange: SourceCitation = {
  label:
    'Clinical Guidelines on the Identification, Evaluation, and Treatment of Overweight and Obesity in Adults',
  cite: 'National Heart, Lung, and Blood Institute · 1998',
  url: 'https://www.ncbi.nlm.nih.gov/books/NBK2003/',
};
/**
 * Cited for protein in the macros section and again in the plan's short list, which has its own
 * label but takes this address.
 */
const proteinGains = paper(
  'Protein supplementation and resistance training-induced gains in muscle mass and strength: a systematic review, meta-analysis and meta-regression',
  'Morton et al. · British Journal of Sports Medicine 2018',
  28698222,
);
const proteinStand = paper(
  'Position Stand: protein and exercise',
  'International Society of Sports Nutrition · 2017',
  28642676,
);
/**
 * Covers the fat and carbs part of the macros section; the two protein works say nothing of that
 * split here.
 */
const guidelines: SourceCitation = {
  label: 'Dietary Guidelines for Americans, 2020–2025',
  cite: 'U.S. Department of Agriculture and Department of Health and Human Services · 2020',
  url: 'https://www.dietaryguidelines.gov/sites/default/files/2020-12/Dietary_Guidelines_for_Americans_2020-2025.pdf',
};
/**
 * Belongs to the typical need that the water section mentions, not to its starting value of 192
 * oz.
 */
const water: SourceCitation = {
  label: 'Dietary Reference Intakes for Water, Potassium, Sodium, Chloride, and Sulfate',
  cite: 'National Academies of Sciences, Engineering, and Medicine · 2005',
  url: 'https://nap.nationalacademies.org/catalog/10925',
};
const dailyValues: SourceCitation = {
  label: 'Daily Value on the Nutrition and Supplement Facts Labels',
  cite: 'U.S. Food and Drug Administration · 2024',
  url: 'https://www.fda.gov/food/nutrition-facts-label/daily-value-nutrition-and-supplement-facts-labels',
};
/**
 * The plan's short list links to this work too, under a shorter label.
 */
const weeklySets = paper(
  'Dose-response relationship between weekly resistance training volume and increases in muscle mass',
  'Schoenfeld, Ogborn and Krieger · Journal of Sports Sciences 2017',
  27433992,
);

/** The studies behind the cardio numbers, each with the short name that a line of text can hold. */
export const CARDIO_SOURCES = {
  tanaka: {
    ...paper(
      'Age-predicted maximal heart rate revisited',
      'Tanaka, Monahan and Seals · Journal of the American College of Cardiology 2001',
      11153730,
    ),
    short: 'Tanaka 2001',
  },
  helgerud: {
    ...paper(
      'Aerobic high-intensity intervals improve VO₂ max more than moderate training',
      'Helgerud et al. · Medicine & Science in Sports & Exercise 2007',
      17414804,
    ),
    short: 'Helgerud 2007',
  },
  mandsager: {
    ...paper(
      'Association of cardiorespiratory fitness with long-term mortality among adults undergoing exercise treadmill testing',
      'Mandsager et al. · JAMA Network Open 2018',
      30646252,
    ),
    short: 'Mandsager 2018',
  },
} satisfies Record<string, SourceCitation & { short: string }>;

export type SourceSection = {
  /**
   * Serves as the list key on the screen, so two sections of one topic need different titles.
   */
  title: string;
  /** How the app computes the number. */
  how: string;
  /**
   * Shown in this order.
   */
  sources: SourceCitation[];
};

/**
 * The texts can be checked by hand. For a goal of 160 lb and 2000 kcal, protein is about 160 g or
 * 640 kcal, fat is 500 kcal, and carbs get the remaining 860. At age 40 the maximum heart rate is
 * about 208 − 28 = 180. `satisfies` checks each entry but keeps the exact keys, which the topics
 * below use. A section added here joins the "all" topic by itself, at its place in this order.
 */
const sections = {
  calories: {
    title: 'Calories',
    how: 'Your plan takes your resting burn from the Mifflin-St Jeor equation, times how active your day is. Losing or gaining moves it about 500 kcal a day for each pound a week.',
    sources: [mifflin, energy, weightChange],
  },
  macros: {
    title: 'Protein, carbs and fat',
    how: 'In your plan, protein is about 1 g per pound of the weight you aim for. Fat is 25% of calories, and carbs are the rest.',
    sources: [proteinGains, proteinStand, guidelines],
  },
  water: {
    title: 'Water',
    how: 'Starts at 192 oz, until you set your own in Targets. Below is the reference for how much adults typically need.',
    sources: [water],
  },
  micros: {
    title: 'Vitamins and minerals',
    how: "Each nutrient is measured against the FDA's adult Daily Value.",
    sources: [dailyValues],
  },
  sets: {
    title: 'Weekly sets per muscle',
    how: 'Hard sets for each muscle over the last 7 days, against a target of about 10 a week.',
    sources: [weeklySets],
  },
  heart: {
    title: 'Heart rate zones',
    how: 'Your max is about 208 − 0.7 × your age, and each zone is a share of it.',
    sources: Object.values(CARDIO_SOURCES),
  },
} satisfies Record<string, SourceSection>;

/** The topics of the Sources screen. */
const TOPICS = {
  food: { title: 'Your targets', sections: [sections.calories, sections.macros, sections.water] },
  micros: { title: 'Daily Values', sections: [sections.micros] },
  sets: { title: 'Weekly sets', sections: [sections.sets] },
  heart: { title: 'Heart rate zones', sections: [sections.heart] },
  all: { title: 'Health sources', sections: Object.values(sections) },
} satisfies Record<string, { title: string; sections: SourceSection[] }>;

/**
 * Follows the keys of TOPICS, so a button that names an unknown topic fails the type check.
 */
export type SourceTopic = keyof typeof TOPICS;

/**
 * The name comes from the address and can be anything. A missing, empty or unknown one gives
 * "all". Object.hasOwn also turns away inherited names: a plain lookup of "constructor" would find
 * a function instead of a topic.
 */
export const topicOf = (name: string | undefined) =>
  TOPICS[name && Object.hasOwn(TOPICS, name) ? (name as SourceTopic) : 'all'];

/** What the plan of a new user rests on. */
export const PLAN_SOURCES = [
  { label: 'Calories: Mifflin-St Jeor equation (Am J Clin Nutr 1990)', url: mifflin.url },
  { label: 'Weight change pace: Clinical guidelines (NHLBI 1998)', url: weightChange.url },
  { label: 'Protein: Meta-analysis of muscle gains (Br J Sports Med 2018)', url: proteinGains.url },
  { label: 'Carbs and fat: Dietary Guidelines for Americans (USDA 2020–2025)', url: guidelines.url },
  { label: 'Weekly sets: Meta-analysis of muscle growth (J Sports Sci 2017)', url: weeklySets.url },
  {
    label: 'Heart rate zones: Age-predicted maximal heart rate (J Am Coll Cardiol 2001)',
    url: CARDIO_SOURCES.tanaka.url,
  },
];

/** The product's web page of all sources. */
export const SOURCES_URL = `${SITE_URL}/app/sources`;
