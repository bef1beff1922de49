import { joinAnd, type PrepTask, sumOf } from '@brovik/shared';
import { HOLDS } from '../kitchen/work';

/** How the dishes say that a grain is boiled. */
const BOILED =
  /^Cook (?<amount>.+ (?<grain>rice|quinoa)) in twice its volume of water(?: with a pinch of salt)?(?<cooled> and spread it out to cool)?\.$/;

const MEASURING_MIN = 1;

const boiledIn = ({ text }: PrepTask) => BOILED.exec(text)?.groups;

/** As many of the tasks as one pot has room for. */
function fillOf(tasks: readonly PrepTask[], servesOf: (recipeId: string) => number): PrepTask[] {
  const fill: PrepTask[] = [];
  for (const task of tasks) {
    const holds = task.equipment === 'ricecooker' ? HOLDS.rice_cooker : HOLDS.stove;
    if (sumOf([...fill, task], ({ recipeId }) => servesOf(recipeId)) <= holds) fill.push(task);
  }
  return fill;
}

/** The rice of all dishes of a prep day is boiled once and divided; so is their quinoa. */
export function boiledTogether(
  tasks: readonly PrepTask[],
  servesOf: (recipeId: string) => number,
): readonly PrepTask[] {
  const grains = new Set(tasks.flatMap((task) => boiledIn(task)?.grain ?? []));
  return [...grains].reduce((all, grain) => {
    const own = all.filter((task) => boiledIn(task)?.grain === grain);
    const fill = fillOf(own, servesOf);
    const last = fill.at(-1);
    return last && fill.length > 1 ? inOnePot(all, fill, last, grain) : all;
  }, tasks);
}

/** Each dish measures its part into the pot, and `last` cooks it for all. */
function inOnePot(
  tasks: readonly PrepTask[],
  fill: readonly PrepTask[],
  last: PrepTask,
  grain: string,
): PrepTask[] {
  const ids = new Set(fill.map(({ id }) => id));
  const amountOf = (task: PrepTask) => boiledIn(task)?.amount ?? grain;
  const cooled = new Set(fill.filter((task) => boiledIn(task)?.cooled).map(({ recipeName }) => recipeName));
  const cooling = cooled.size > 0 ? ` Spread out the part for ${joinAnd([...cooled])} to cool.` : '';
  return tasks.map((task): PrepTask => {
    if (task === last)
      return {
        ...task,
        text: `Add ${amountOf(task)} to the ${grain} pot and cook it all in twice its volume of water with a pinch of salt. Divide it between the dishes as you measured it.${cooling}`,
        passiveMin: Math.max(...fill.map(({ passiveMin }) => passiveMin)),
        needs: [...ids].filter((id) => id !== task.id),
      };
    if (ids.has(task.id))
      return {
        ...task,
        text: `Measure ${amountOf(task)} into the ${grain} pot.`,
        activeMin: MEASURING_MIN,
        passiveMin: 0,
        equipment: 'none',
      };
    return { ...task, needs: task.needs.map((id) => (ids.has(id) ? last.id : id)) };
  });
}
