import { type FeedItem, joinAnd, type SquadUser } from '@brovik/shared';

const nameOf = ({ me, name }: SquadUser) => (me ? 'you' : name);

/** Who did a workout together: "Ana, Bo and you", "Ana, Bo and 2 others". */
export function togetherNames({ author, with: others = [] }: FeedItem): string {
  const names = [author.name, ...others.map(nameOf)];
  if (names.length <= 3) return joinAnd(names);
  return `${names[0]}, ${names[1]} and ${names.length - 2} others`;
}

/** "Bo and you", "Bo and 2 others" */
export function liftedWithNames(others: readonly SquadUser[]): string {
  const names = others.map(nameOf);
  return names.length > 2 ? `${names[0]} and ${names.length - 1} others` : names.join(' and ');
}
