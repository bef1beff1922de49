import type { Href } from 'expo-router';

export const prepsHref: Href = '/fuel/preps';
/** Takes the id of an own recipe or of a starter recipe. */
export const recipeHref = (id: string): Href => `/fuel/recipe?id=${encodeURIComponent(id)}`;
export const recipeEditHref = (id: string): Href => `/fuel/recipe-edit?id=${encodeURIComponent(id)}`;
