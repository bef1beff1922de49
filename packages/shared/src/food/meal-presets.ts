/** The quick-log meals, with the macros of one serving. */
export const MEAL_PRESETS = [
  {
    id: 'm1-yogurt-power-bowl',
    label: 'M1 Yogurt Power Bowl',
    kcal: 680,
    proteinG: 45,
    carbsG: 95,
    fatG: 14,
  },
  {
    id: 'm2-chicken-rice-bowl',
    label: 'M2 Chicken & Rice Bowl',
    kcal: 665,
    proteinG: 56,
    carbsG: 82,
    fatG: 12,
  },
  {
    id: 'm3-post-workout-shake',
    label: 'M3 Post-Workout Shake',
    kcal: 345,
    proteinG: 49,
    carbsG: 33,
    fatG: 3,
  },
  { id: 'm4-beef-taco-bowl', label: 'M4 Beef Taco Bowl', kcal: 665, proteinG: 49, carbsG: 66, fatG: 22 },
  { id: 'm4-salmon-swap', label: 'M4 Salmon Swap', kcal: 660, proteinG: 47, carbsG: 62, fatG: 27 },
  { id: 'm5-cottage-cheese', label: 'M5 Cottage Cheese', kcal: 130, proteinG: 18, carbsG: 6, fatG: 3 },
  {
    id: 'chipotle-double-chicken',
    label: 'Chipotle Double Chicken Bowl',
    kcal: 780,
    proteinG: 70,
    carbsG: 90,
    fatG: 18,
  },
] as const;
