import { IconTile, Row } from '@/ui';

import { possessive } from './texts';

/** Stands over the foods found while a restaurant's menu is looked up. */
export const MenuComingRow = ({ chain }: { chain: string }) => (
  <Row
    lead={<IconTile name="utensils" busy />}
    label={`Looking up ${possessive(chain)} menu…`}
    sub="Their own numbers, a few seconds"
  />
);
