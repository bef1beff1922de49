// One period of the slope's profile, in shares of its amplitude. It begins and ends level, so periods join.
const profile = [
  0, -0.0015, -0.0058, -0.01, -0.0115, -0.013, -0.0145, -0.0104, -0.0063, -0.0023, 0.0018, -0.0025, -0.0095,
  -0.0193, -0.0181, -0.014, -0.0127, -0.0225, -0.0379, -0.0561, -0.0742, -0.059, -0.0605, -0.0759, -0.094,
  -0.1066, -0.122, -0.0846, 0,
];

export const PERIODS = 6;

/** The band of ground under the goat, in a box of the given size: six periods wide, solid below its profile. */
export function slopeBand(size: number) {
  const period = 0.95 * size;
  const height = 2.6 * size;
  const baseline = height / 2 + 0.1 * size;
  const amplitude = 0.6 * size;
  const edge = Array.from({ length: PERIODS }, (_, k) =>
    profile.map((rise, j) => {
      const x = (k + j / (profile.length - 1)) * period;
      return `${x.toFixed(1)} ${(baseline + rise * amplitude).toFixed(1)}`;
    }),
  ).flat();
  const width = PERIODS * period;
  const corner = height.toFixed(1);
  return { width, height, d: `M${edge.join('L')}L${width.toFixed(1)} ${corner}L0 ${corner}Z` };
}
