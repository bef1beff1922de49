import { IconTile, Row } from '@/ui';

/** "Taco Town’s", "Greens’" */
export function possessive(name: string): string {
  if (/['’]s$/i.test(name)) return name;
  return /s$/i.test(name) ? `${name}’` : `${name}’s`;
}

/** Stands over the foods found while a restaurant's menu is looked up. */
export const MenuComingRow = ({ chain }: { chain: string }) => (
  <Row
    lead={<IconTile name="utensils" busy />}
    label={`Looking up ${possessive(chain)} menu…`}
    sub="Their own numbers, a few seconds"
  />
);
