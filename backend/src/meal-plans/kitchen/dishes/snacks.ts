/**
 * Holds the snack dishes as plain text, one block each, with blank lines between: a title line
 * with tags, a blurb, the foods with amounts, then the steps. In a step, braces name a food from
 * the same block and are replaced by its scaled amount; a name that matches none prints without an
 * amount. Braces that start with a digit, like {12 balls}, scale as a count of their own. Square
 * brackets drop out with their food, so guacamole without cilantro loses that sentence. The exact
 * words "When you eat, " split off what waits for the table, as with the eggs.
 */
export const SNACKS = `
Apple with peanut butter | 🍎 | snack | kids
Sweet, salty and crunchy.
4 apples, ½ cup peanut butter
- none 3 | Serve {apples}, sliced, with {peanut butter} for dipping.

Hummus with carrots and cucumber | 🥕 | snack | keeps 4, kids
Cool, creamy and full of crunch.
1¼ cups hummus, 4 carrots, 1 cucumber
- none 6 | Cut {carrots} and {cucumber} into sticks and serve them with {hummus}.

String cheese and grapes | 🍇 | snack | kids
The lunchbox pair.
4 string cheese, 3 cups grapes
- none 2 | Serve {string cheese} with {grapes}, rinsed.

Hard-boiled eggs | 🥚 | snack | keeps 5, kids
Six grams of protein each, ready when you are.
8 eggs
- stove 2+11 | Boil {eggs} for 10 minutes.
- none 2 | Cool in ice water. When you eat, peel and sprinkle with salt.

Peanut butter energy bites | 🍪 | snack | keeps 7, freezes, kids
Cookie dough that counts as a snack.
1 cup rolled oats, ⅓ cup peanut butter, 3 tbsp honey, 2 tbsp chia seeds, 1 oz dark chocolate
- none 10 | Chop {dark chocolate}. Mix it with {rolled oats}, {peanut butter}, {honey} and {chia seeds}, roll into {12 balls} and chill.

Hot edamame | 🫛 | snack | kids
Straight from the freezer, hot and salty.
4 cups frozen edamame
- stove/microwave 5 | Heat {frozen edamame} with a splash of water until hot. Drain and toss with salt.

Cinnamon yogurt with apple | 🍎 | snack | kids
A cold apple pie, more or less.
3 cups greek yogurt, 2 apples, 1 tsp cinnamon, 4 tsp honey
- none 4 | Dice {apples}. Stir {cinnamon} into {greek yogurt}, top with the apple and drizzle with {honey}.

Almonds and an orange | 🍊 | snack | keeps 5, kids
No knife, no plate.
4 oranges, ½ cup almonds
- none 2 | Pack {almonds} together with {oranges}, to peel when you eat.

Guacamole with peppers | 🥑 | snack | 
Cool strips of pepper instead of chips.
2 avocados, 1 lime, 2 red bell peppers, 2 tbsp cilantro?
- none 8 | Mash {avocados} with the juice of {lime} and salt.[ Stir in {cilantro}, chopped.] Cut {red bell peppers} into strips for dipping.

Rice cakes with banana | 🍌 | snack | kids
Light, crisp and sweet.
8 rice cakes, ¼ cup peanut butter, 1 banana
- none 4 | Spread {peanut butter} on {rice cakes} and top with {banana}, sliced.

Turkey cheese roll-ups | 🧀 | snack | keeps 3, kids
A sandwich that lost its bread.
8 slices deli turkey, 4 slices cheddar, 1 cucumber
- none 5 | Cut {cheddar} in half and {cucumber} into sticks. Roll both up in {deli turkey}.

Celery with almond cream cheese | 🥬 | snack | 
Crunch with a creamy middle.
8 stalks celery, ½ cup cream cheese, 2 tbsp almonds
- none 5 | Fill {celery} with {cream cheese} and press {almonds}, chopped, on top.

Cucumber feta bites | 🥒 | snack | 
Cool, salty and gone in a minute.
2 cucumbers, ¾ cup feta, 2 tbsp olives, 2 tsp olive oil
- none 6 | Crumble {feta} over {cucumbers}, in thick slices, and finish with {olives}, chopped, and {olive oil}.

Cheddar with walnuts | 🧀 | snack | keeps 7
Two things, no plate.
6 oz cheddar, ½ cup walnuts
- none 3 | Cut {cheddar} into cubes and serve it with {walnuts}.

Stovetop popcorn | 🍿 | snack | kids
A big bowl for very little money.
½ cup popcorn, 1 tbsp olive oil
- stove 5 | Heat {popcorn} in {olive oil} in a large pot with a lid, shaking it, until it stops popping. Season with salt.

Strawberries with dark chocolate | 🍓 | snack | kids
Dessert, but it has vitamin C.
4 cups strawberries, 2 oz dark chocolate
- none 3 | Rinse {strawberries} and break {dark chocolate} into pieces.

Roasted chickpeas | 🧆 | snack | keeps 5
Crisp, smoky and high in fiber.
2 cans chickpeas, 1 tbsp olive oil, 2 tsp smoked paprika
- oven/air_fryer 4+28 | Drain {chickpeas} and pat them dry. Toss with {olive oil}, {smoked paprika} and salt and roast at 400°F until crisp.

Trail mix | 🥜 | snack | keeps 7, kids
Quickly mixed, at home in any bag.
½ cup almonds, ⅓ cup pumpkin seeds, ⅓ cup raisins, 1 oz dark chocolate
- none 4 | Chop {dark chocolate} and mix it with {almonds}, {pumpkin seeds} and {raisins}.

Chips with salsa and beans | 🌶️ | snack | kids
Warm beans make it a snack that lasts.
4 cups tortilla chips, 1 can vegetarian refried beans, 1 cup salsa
- stove/microwave 4 | Warm {refried beans} and top them with {salsa}.
- none 1 | Serve with {tortilla chips} for dipping.

Kiwi with pumpkin seeds | 🥝 | snack | 
Bright and a little sour.
8 kiwi, ½ cup pumpkin seeds
- none 4 | Peel and slice {kiwi} and scatter {pumpkin seeds} over it.

Banana with walnuts | 🍌 | snack | kids
The plainest good snack there is.
4 bananas, ½ cup walnuts
- none 1 | Serve {bananas} with {walnuts}.

Protein shake with a banana | 🥤 | snack | 
Plenty of protein after the gym.
4 scoops whey protein, 4 cups milk, 4 bananas
- none 4 | Shake {whey protein} with {milk} in a closed jar until smooth and serve with {bananas}.

Tuna on cucumber rounds | 🐟 | snack | 
Tuna salad without the sandwich.
2 cans tuna, 3 tbsp mayonnaise, 2 cucumbers, ½ lemon
- none 7 | Mix {tuna}, drained, with {mayonnaise} and the juice of {lemon}. Spoon it onto {cucumbers}, in thick slices.

Ants on a log | 🥬 | snack | kids
Celery, peanut butter, raisins: still good.
8 stalks celery, ½ cup peanut butter, 3 tbsp raisins
- none 4 | Fill {celery} with {peanut butter} and line up {raisins} on top.

Olives, almonds and tomatoes | 🫒 | snack | 
A small plate from the Mediterranean.
½ cup olives, ½ cup almonds, 2 cups cherry tomatoes
- none 2 | Serve {olives}, {almonds} and {cherry tomatoes} together.

Ham and pepper rolls | 🫑 | snack | keeps 3, kids
Soft cheese and crunch, rolled up.
8 slices ham, ¼ cup cream cheese, 1 red bell pepper
- none 6 | Spread {cream cheese} on {ham}, lay {red bell pepper}, in strips, on it and roll up.

Spiced pumpkin seeds | 🎃 | snack | keeps 7
A handful holds you for hours.
1 cup pumpkin seeds, 2 tsp olive oil, 1 tsp smoked paprika
- stove/oven/air_fryer 6 | Toast {pumpkin seeds} in {olive oil} with {smoked paprika} and salt until they pop.

Barbecue tofu bites | 🧆 | snack | keeps 4, kids
Chewy, sweet and better cold than you'd think.
2 blocks firm tofu, 2 tbsp barbecue sauce, 1 tbsp olive oil
- oven/air_fryer/stove 5+18 | Cut {firm tofu} into cubes, toss them with {olive oil} and salt and cook at 400°F or in a pan until firm and golden. Stir in {barbecue sauce}.

Chocolate protein bites | 🍫 | snack | keeps 7, freezes, kids
A few of them hold you until dinner.
1 cup rolled oats, 3 scoops whey protein, ⅓ cup peanut butter, ¼ cup maple syrup, 1 oz dark chocolate
- none 9 | Chop {dark chocolate}. Mix it with {rolled oats}, {whey protein}, {peanut butter}, {maple syrup} and a splash of water, roll into {12 balls} and chill.

Protein shake with berries | 🥤 | snack | kids
Shaken in a jar, gone in a minute.
4 scoops whey protein, 4 cups milk, 2 cups strawberries
- none 4 | Shake {whey protein} with {milk} in a closed jar until smooth. Serve it with {strawberries}, rinsed.

Smoky seitan strips | 🥨 | snack | keeps 7, freezes
Chewy, salty and good in a pocket.
1 cup vital wheat gluten, 3 tbsp soy sauce, 1 tbsp maple syrup, 2 tsp smoked paprika, 1 tbsp olive oil
- none 7 | Whisk {soy sauce} with twice as much water, {maple syrup}, {smoked paprika} and {olive oil}. Knead in {vital wheat gluten} for 3 minutes and roll it out thinly.
- oven/air_fryer 2+24 | Bake it at 350°F until firm, let it cool and cut it into strips.
`;
