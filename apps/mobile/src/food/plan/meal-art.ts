/*
 * Maps a meal to its bundled drawing. The kind is worked out by mealKind from the name and emoji,
 * and the table here turns it into an image source. Since mealKind falls back to the plate, a meal
 * that fits nothing still gets a drawing.
 */
import bowl from '../../../assets/meals/bowl.svg';
import burger from '../../../assets/meals/burger.svg';
import chicken from '../../../assets/meals/chicken.svg';
import chili from '../../../assets/meals/chili.svg';
import curry from '../../../assets/meals/curry.svg';
import eggs from '../../../assets/meals/eggs.svg';
import fish from '../../../assets/meals/fish.svg';
import noodles from '../../../assets/meals/noodles.svg';
import pasta from '../../../assets/meals/pasta.svg';
import pizza from '../../../assets/meals/pizza.svg';
import plate from '../../../assets/meals/plate.svg';
import salad from '../../../assets/meals/salad.svg';
import sandwich from '../../../assets/meals/sandwich.svg';
import shrimp from '../../../assets/meals/shrimp.svg';
import soup from '../../../assets/meals/soup.svg';
import steak from '../../../assets/meals/steak.svg';
import stirfry from '../../../assets/meals/stirfry.svg';
import tacos from '../../../assets/meals/tacos.svg';
import { type MealKind, mealKind } from './meal-kind';

/**
 * The Record type makes the compiler ask for an entry for every kind, so a kind newly added to the
 * rules fails the type check until it has a drawing here.
 */
const ART: Record<MealKind, number> = {
  fish,
  chili,
  curry,
  chicken,
  steak,
  shrimp,
  eggs,
  pasta,
  noodles,
  bowl,
  stirfry,
  soup,
  tacos,
  salad,
  pizza,
  burger,
  sandwich,
  plate,
};

/** The drawing of a meal without a photo. */
export const mealArt = (meal: Parameters<typeof mealKind>[0]): number => ART[mealKind(meal)];
