import { type FuelRecipe, joinAnd } from '@brovik/shared';
import { router } from 'expo-router';

import { Empty, Group, type IconName, Row } from '@/ui';

import { recipeEditHref } from './hrefs';

interface LackingProps {
  recipes: readonly FuelRecipe[];
  what: 'ingredients' | 'steps';
  header?: string;
}

/** Leads to where the recipes get what they lack. */
export const LackingRows = ({ recipes, what, header }: LackingProps) => (
  <Group header={header}>
    {recipes.map(({ id, name }) => (
      <Row
        key={id}
        icon="plus"
        label={`Add ${what} to ${name}`}
        onPress={() => router.push(recipeEditHref(id))}
      />
    ))}
  </Group>
);

/** Nothing can be made of the planned recipes, as all of them lack it. */
export const AllLacking = ({
  recipes,
  what,
  icon,
  title,
}: LackingProps & { icon: IconName; title: string }) => (
  <>
    <Empty
      icon={icon}
      title={title}
      sub={`${joinAnd(recipes.map(({ name }) => name))} ${recipes.length === 1 ? 'has' : 'have'} no ${what}${what === 'steps' ? ' yet' : ''}.`}
    />
    <LackingRows recipes={recipes} what={what} />
  </>
);
