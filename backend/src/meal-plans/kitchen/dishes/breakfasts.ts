/**
 * Breakfast dishes as plain text, which `readDish` turns into entries of `DISHES` when that module
 * loads. Exactly one blank line separates two dishes, and none may stand inside one, as the text
 * is split there. Foods are split at a comma and a space, so none can contain that, and one that
 * matches no known grocery and measure throws on import. In the steps, `4+35` means 4 minutes of
 * work and 35 without the cook. Wording counts too: "overnight" in a step marks the dish as made
 * the day before, and "fry" or "sear" marks the step as fried.
 */
export const BREAKFASTS = `
Blueberry overnight oats | 🥣 | breakfast | keeps 5, freezes, cold, kids
Stirred together at night, creamy by the morning.
2 cups rolled oats, 2 cups milk, 1 cup greek yogurt, 2 tbsp chia seeds, 2 tbsp maple syrup, 1½ cups blueberries~
- none 6 | Stir {rolled oats}, {chia seeds}, {milk}, {greek yogurt} and {maple syrup} in a bowl. Fill a jar for each serving.
- none 2 | Top with {blueberries}, close and chill for two hours or overnight.

Peanut butter banana oatmeal | 🥣 | breakfast | kids, comfort
Warm, filling and ready before you are.
2 cups rolled oats, 3 cups milk, 2 bananas, ¼ cup peanut butter, 1 tsp cinnamon
- stove/microwave 8 | Cook {rolled oats} in {milk} with {cinnamon} and a pinch of salt, stirring, until creamy.
- none 2 | Slice {bananas} over the oats and swirl in {peanut butter}.

Apple cinnamon baked oatmeal | 🥣 | breakfast | keeps 5, freezes, kids
Soft squares that taste of apple pie.
3 cups rolled oats, 2 cups milk, 2 eggs, 2 apples, ¼ cup maple syrup, 2 tsp cinnamon, 1 tsp baking powder, ½ cup walnuts
- none 8 | Heat the oven to 375°F. Whisk {eggs}, {milk} and {maple syrup}, then stir in {rolled oats}, {cinnamon} and {baking powder}.
- oven 4+35 | Fold in {apples}, diced, and {walnuts} and bake in a greased dish until set and golden.

Spinach feta egg muffins | 🍳 | breakfast | keeps 4, freezes, kids
Little frittatas to grab on the way out.
10 eggs, 4 cups spinach~, ¾ cup feta, 1 red bell pepper~, 2 tsp olive oil
- stove 6 | Soften {red bell pepper|, diced,} in {olive oil} with {spinach} until the leaves wilt.
- oven 5+22 | Whisk {eggs} with pepper, stir in the vegetables and {feta} and bake in a greased muffin tin at 350°F until set.

Bacon cheddar egg bites | 🥓 | breakfast | keeps 4, freezes, kids, comfort
Smoky and soft, like the café's but for a third of the price.
8 eggs, 12 slices bacon, 1 cup cheddar, 1 cup cottage cheese
- stove 8 | Crisp {bacon} in a pan, drain and crumble it.
- oven 5+22 | Whisk {eggs} well with {cottage cheese}, stir in the bacon and {cheddar} and bake in a greased muffin tin at 325°F until just set.

Cottage cheese egg bake | 🍳 | breakfast | keeps 4, freezes, kids
One dish, cut into squares, warm or cold.
8 eggs, 2 cups cottage cheese, 6 cups spinach~, 1½ cups cheddar, 1 tbsp butter
- stove 5 | Wilt {spinach} in {butter}.
- oven 5+28 | Whisk {eggs} with {cottage cheese}, stir in the spinach and {cheddar} and bake in a greased dish at 350°F until set.

Greek yogurt berry bowl | 🥣 | breakfast | kids
Cold, crunchy and hardly any work.
4 cups greek yogurt, 2 cups strawberries, 1 cup granola, 2 tbsp honey
- none 5 | Slice {strawberries}. Top {greek yogurt} with the fruit, {granola} and {honey}.

Scrambled eggs on toast | 🍳 | breakfast | kids, comfort
Soft eggs, crisp toast: the breakfast that never fails.
8 eggs, 4 tsp butter, 8 slices whole wheat bread, 2 tomatoes
- stove 7 | Beat {eggs} with salt and scramble gently in {butter}.
- stove/oven/air_fryer 3 | Toast {whole wheat bread}, pile the eggs on top and serve with {tomatoes}, sliced.

Avocado egg toast | 🥑 | breakfast | 
Jammy egg over lemony avocado.
4 eggs, 2 avocados, 4 slices sourdough bread, ½ lemon, ½ tsp hot sauce?
- stove 2+7 | Boil {eggs} for 7 minutes, then cool and peel.
- stove/oven/air_fryer 5 | Toast {sourdough bread}. Mash {avocados} with the juice of {lemon} and salt, spread it on and top with the halved eggs.[ Finish with {hot sauce}.]

Sausage and pepper breakfast burritos | 🌯 | breakfast | keeps 3, freezes, kids, comfort
Everything wrapped up, and one hand stays free.
6 eggs, 8 oz chicken sausage, 1 red bell pepper~, 1 cup cheddar, 4 flour tortillas, ½ cup salsa
- stove 10 | Slice {chicken sausage} and brown it with {red bell pepper|, diced,} in a large pan.
- stove 5 | Add {eggs}, beaten, and scramble until just set.
- none 5 | Fill {flour tortillas} with the eggs, {cheddar} and {salsa} and roll up.

Black bean breakfast tacos | 🌮 | breakfast | 
Spiced beans and soft eggs in warm corn tortillas.
6 eggs, 1 can black beans, 8 corn tortillas, ½ cup salsa, 1 tsp cumin, 2 tsp olive oil
- stove 8 | Drain {black beans} and warm them in {olive oil} with {cumin}. Push them aside and scramble {eggs}.
- stove 4 | Warm {corn tortillas} in a dry pan, fill and spoon {salsa} on top.

Banana protein pancakes | 🥞 | breakfast | keeps 3, freezes, kids
Fluffy, filling and good cold too.
2 bananas, 2 cups rolled oats, 4 eggs, 2 scoops whey protein, ¾ cup milk, 1 tbsp baking powder, 1 tbsp butter, ¼ cup maple syrup
- none 6 | Mash {bananas} well and whisk in {eggs} and {milk}. Stir in {rolled oats}, {whey protein} and {baking powder} and let it thicken.
- stove 14 | Fry small pancakes in {butter}, two minutes a side.
- none 1 | When you eat, pour {maple syrup} over them.

Strawberry chia pudding | 🍓 | breakfast snack | keeps 5, cold
Thick, cold and full of fiber.
½ cup chia seeds, 3 cups almond milk, 2 cups strawberries, 2 tbsp maple syrup, ¼ cup almonds
- none 3+5 | Whisk {chia seeds}, {almond milk} and {maple syrup}; whisk again after five minutes and chill for two hours or overnight.
- none 3 | When you eat, top it with {strawberries}, sliced, and {almonds}, chopped.

Coconut chia pudding | 🥥 | breakfast snack | keeps 5, cold
Rich coconut, few carbs and no cooking.
½ cup chia seeds, 1 can coconut milk, 1 cup almond milk, 1 cup blueberries~, ¼ cup pumpkin seeds
- none 3+5 | Whisk {chia seeds} with {coconut milk} and {almond milk}; whisk again after five minutes and chill for two hours or overnight.
- none 2 | Top with {blueberries} and {pumpkin seeds}.

Mushroom spinach omelet | 🍳 | breakfast | 
Golden outside, melted cheese inside.
10 eggs, 3 cups mushrooms, 4 cups spinach~, 1 cup cheddar, 1 tbsp butter
- stove 7 | Slice {mushrooms} and brown them in {butter}; add {spinach} until it wilts. Set aside.
- stove 8 | Beat {eggs}, cook them as omelets in the same pan, fill with the vegetables and {cheddar} and fold.

Smoked salmon scramble | 🐟 | breakfast | 
A weekend breakfast, whatever the day.
10 eggs, 4 oz smoked salmon, ¼ cup cream cheese, 1 tbsp butter, 2 green onions?
- stove 7 | Scramble {eggs} slowly in {butter}; take them off the heat while still soft.
- none 2 | Fold in {cream cheese} in small dots and {smoked salmon} in strips.[ Finish with {green onions}, sliced.]

Turkey bacon and egg muffin | 🥪 | breakfast | freezes, keeps 2, kids, comfort
The drive-through classic, made at home.
4 eggs, 8 slices turkey bacon, 4 english muffins, 4 slices cheddar
- stove 10 | Crisp {turkey bacon}, then fry {eggs} in the same pan.
- stove/oven/air_fryer 3 | Toast {english muffins} and stack the egg, the bacon and {cheddar} inside.

Tofu veggie scramble | 🥦 | breakfast | keeps 3
Golden with curry powder and full of vegetables.
2 blocks firm tofu, 1 red bell pepper~, 4 cups spinach~, 1 tbsp olive oil, 1 tsp curry powder, 1 cup cherry tomatoes
- stove 6 | Fry {red bell pepper|, diced,} in {olive oil} until soft.
- stove 7 | Crumble in {firm tofu} with {curry powder} and salt and fry until golden. Wilt {spinach} and {cherry tomatoes} into it.

Sweet potato breakfast hash | 🍳 | breakfast | 
Crisp edges, runny yolks, one pan.
3 sweet potatoes, 8 eggs, 1 red bell pepper~, 2 tbsp olive oil, 1 tsp smoked paprika, 4 cups kale
- stove 14 | Fry {sweet potatoes}, diced small, in {olive oil} with {smoked paprika} until crisp.
- stove 8 | Add {red bell pepper|, diced,} and {kale}, chopped. Make wells, crack in {eggs}, cover and cook until the whites are set.

Cottage cheese fruit bowl | 🍍 | breakfast snack | kids
Plenty of protein before you've found your keys.
4 cups cottage cheese, 2 cups pineapple, ¼ cup walnuts
- none 4 | Top {cottage cheese} with {pineapple}, in chunks, and {walnuts}, chopped.

Savory cottage cheese bowl | 🥣 | breakfast | 
Cool, peppery and low in carbs.
4 cups cottage cheese, 2 cups cherry tomatoes, 1 cucumber, 4 tsp olive oil, ¼ cup pumpkin seeds
- none 6 | Halve {cherry tomatoes} and dice {cucumber}. Top {cottage cheese} with the vegetables, {pumpkin seeds}, {olive oil} and pepper.

Peanut butter toast with banana | 🍞 | breakfast | kids
Hardly any work, and it holds until lunch.
8 slices whole wheat bread, ½ cup peanut butter, 2 bananas
- stove/oven/air_fryer 5 | Toast {whole wheat bread}, spread {peanut butter} on it and top with {bananas}, sliced.

Tropical rice porridge | 🥥 | breakfast | keeps 4, kids
Creamy coconut rice with pineapple.
1 cup white rice, 1 can coconut milk, 2 cups pineapple~, 2 tbsp maple syrup
- stove/rice_cooker 3+22 | Simmer {white rice} in {coconut milk} and {3 cups water}, covered, until soft and creamy.
- none 3 | Stir in {maple syrup} and top with {pineapple|, in chunks}.

Egg and potato skillet | 🥔 | breakfast | 
Diner potatoes with eggs on top.
4 potatoes, 8 eggs, 1 green bell pepper, 2 tbsp olive oil, 1 tsp smoked paprika
- microwave/stove 3+6 | Cook {potatoes}, diced, in a little water, covered, until nearly soft.
- stove 12 | Fry the cubes in {olive oil} with {green bell pepper}, diced, and {smoked paprika} until crisp. Crack in {eggs} and cook to your liking.

Turkey sausage breakfast skillet | 🍳 | breakfast | keeps 3, freezes
Ground turkey seasoned like sausage, with greens.
1 lb ground turkey, 1 tsp smoked paprika, 1 tsp oregano, 2 zucchini, 4 cups kale, 4 eggs, 1 tbsp olive oil
- stove 8 | Brown {ground turkey} in {olive oil} in a large pan with {smoked paprika}, {oregano} and salt.
- stove 9 | Add {zucchini}, diced, and {kale}, chopped. Stir in {eggs}, beaten, and cook until set.

Banana almond overnight oats | 🍌 | breakfast | keeps 4, freezes, cold
No cooking, no dairy, and it waits for you.
2 cups rolled oats, 3 cups almond milk, 2 bananas, 2 tbsp chia seeds, ¼ cup peanut butter, 1 tsp cinnamon
- none 6 | Mash {bananas} and stir in {almond milk}, {peanut butter} and {cinnamon}. Mix in {rolled oats} and {chia seeds}, fill a jar for each serving and chill for two hours or overnight.

Vegan breakfast burritos | 🌯 | breakfast | keeps 3, freezes
Spiced tofu and black beans, all wrapped up.
1 block firm tofu, 1 can black beans, 1 tsp cumin, 1 red bell pepper~, 4 flour tortillas, ½ cup salsa, 1 tbsp olive oil
- stove 12 | Fry {red bell pepper|, diced,} in {olive oil}. Crumble in {firm tofu}, add {black beans}, drained, and {cumin}, and fry until dry.
- none 5 | Fill {flour tortillas}, add {salsa} and roll up.

Pumpkin spice oatmeal | 🎃 | breakfast | keeps 4, kids, comfort
Tastes like October, whatever the month.
2 cups rolled oats, 2 cups milk, 1 cup canned pumpkin, 2 tsp cinnamon, 3 tbsp maple syrup, ¼ cup walnuts
- stove/microwave 8 | Cook {rolled oats} in {milk} and {1 cup water} with {canned pumpkin} and {cinnamon}, stirring, until creamy.
- none 2 | Sweeten with {maple syrup} and top with {walnuts}, chopped.

Ham and cheddar omelet | 🍳 | breakfast | kids, comfort
Eggs, ham, no fuss.
12 eggs, 8 slices ham, 1 cup cheddar, 1 tbsp butter
- stove 12 | Beat {eggs}. Heat {butter} in a pan and cook the eggs as omelets, filled with {ham}, in strips, and {cheddar}.

Greek egg skillet | 🍳 | breakfast | 
Feta, olives and soft eggs from one pan.
10 eggs, 2 cups cherry tomatoes, 6 cups spinach~, ¾ cup feta, ¼ cup olives, 1 tbsp olive oil
- stove 6 | Burst {cherry tomatoes} in {olive oil} and wilt {spinach} into them with {olives}.
- stove 6 | Make wells, crack in {eggs}, cover and cook until the whites are set. Crumble {feta} on top.

Baked eggs with avocado | 🥑 | breakfast | 
Eggs set in warm avocado halves.
4 avocados, 8 eggs, ½ cup cheddar, 1 lime
- oven/air_fryer 5+14 | Halve {avocados}, widen the hollows, crack in {eggs} and bake at 400°F until set. Finish with {cheddar} and the juice of {lime}.

Smoked salmon and spinach eggs | 🍳 | breakfast | 
Sunday's breakfast, on any day.
8 eggs, 4 oz smoked salmon, 2 tbsp cream cheese, 4 cups spinach~, 1 tbsp butter
- stove 8 | Wilt {spinach} in {butter}, pour in {eggs}, beaten, and scramble gently with {cream cheese}.
- none 2 | Tear {smoked salmon} over the eggs.

Steak and eggs | 🥩 | breakfast | kids, comfort
The old way to start a heavy day.
1 lb sirloin steak, 8 eggs, 4 cups spinach~, 1 tbsp olive oil
- stove 2+8 | Salt {sirloin steak}, sear it in {olive oil}, 4 minutes a side, and let it rest.
- stove 7 | Wilt {spinach} in the same pan, fry {eggs} beside it and serve with the steak, sliced.

Bacon and eggs with avocado | 🥓 | breakfast | kids, comfort
Crisp, soft and creamy on one plate.
8 slices bacon, 8 eggs, 2 avocados
- stove 12 | Crisp {bacon} in a pan, then fry {eggs} in a little of its fat.
- none 2 | Serve with {avocados}, sliced and salted.

Cinnamon protein oats | 🥣 | breakfast | keeps 5, freezes, cold
Stirred at night, and holds until lunch.
2 cups rolled oats, 3½ cups milk, 4 scoops whey protein, 2 tbsp chia seeds, 1 tbsp cinnamon
- none 5 | Whisk {milk} with {whey protein} and {cinnamon}. Stir in {rolled oats} and {chia seeds}, fill a jar for each serving and chill for two hours or overnight.

Berry yogurt jars | 🫐 | breakfast snack | keeps 5, cold, kids
A few spoonfuls in a jar, and breakfast is made.
4 cups greek yogurt, 2 cups blueberries~, 2 scoops whey protein, ¼ cup pumpkin seeds
- none 5 | Stir {whey protein} into {greek yogurt} and layer it with {blueberries} in a jar for each serving. Scatter {pumpkin seeds} on top.

Carrot cake oats | 🥕 | breakfast | keeps 5, freezes, cold, kids, comfort
Cake for breakfast, more or less.
2 cups rolled oats, 2½ cups milk, 1 cup greek yogurt, 2 carrots, ¼ cup raisins, ¼ cup walnuts, 2 tsp cinnamon
- none 8 | Grate {carrots}. Stir in {rolled oats}, {milk}, {greek yogurt}, {raisins} and {cinnamon}, fill a jar for each serving and chill for two hours or overnight. Top with {walnuts}, chopped.

Peanut butter chia pudding | 🥜 | breakfast snack | keeps 5, cold
Thick, nutty and low in carbs.
½ cup chia seeds, 3 cups almond milk, ⅓ cup peanut butter, 2 scoops whey protein
- none 4+5 | Whisk {almond milk} with {peanut butter} and {whey protein}. Whisk in {chia seeds}, whisk again after five minutes and chill for two hours or overnight.

Southwest tofu scramble | 🌮 | breakfast | keeps 4, freezes
Hearty enough that nobody is hungry at noon.
3 blocks firm tofu, 1 can black beans, ¾ cup salsa, 2 tsp cumin, 1 tbsp olive oil
- stove 7 | Crumble {firm tofu} and fry it in {olive oil} with {cumin} and salt until golden.
- stove 3 | Stir in {black beans}, drained, and {salsa} and cook until hot.

Tempeh breakfast hash | 🥔 | breakfast | keeps 4, freezes
Crisp, smoky and full of flavor.
2 packs tempeh, 3 sweet potatoes, 1 red bell pepper~, 2 tbsp olive oil, 1 tbsp smoked paprika
- stove 11 | Fry {sweet potatoes}, diced small, in {½ olive oil} until nearly soft. Add {red bell pepper|, diced}.
- stove 7 | Crumble in {tempeh}, add {½ olive oil}, {smoked paprika} and salt and fry until crisp.

Sausage egg muffins | 🍳 | breakfast | keeps 4, freezes, kids, comfort
Little and savory, and gone in three bites.
8 eggs, 1 lb italian sausage, 4 cups spinach~
- stove 6 | Crumble {italian sausage} into a pan, brown it and wilt {spinach} into it.
- oven 4+20 | Divide it in a greased muffin tin, pour over {eggs}, beaten, and bake at 350°F until set.

Ham and broccoli egg bake | 🍳 | breakfast | keeps 4, freezes, kids
Cut into squares and soon gone.
8 eggs, 12 slices ham, 1 lb broccoli~, 1½ cups cheddar?
- oven 8+28 | Spread {broccoli|, in small florets,} and {ham}, in strips, in a greased dish. Pour over {eggs}, beaten.[ Sprinkle with {cheddar}.] Bake at 350°F until set.

Zucchini egg skillet | 🥒 | breakfast | keeps 3, freezes
A soft omelet that needs no flipping.
8 eggs, 2 zucchini, 16 slices turkey bacon, 2 tbsp olive oil
- stove 7 | Cut {turkey bacon} into strips and crisp it in {olive oil}. Add {zucchini}, diced, until soft.
- stove 2+5 | Pour over {eggs}, beaten and salted, cover and cook gently until set.

Bacon and egg cups | 🥓 | breakfast | keeps 4, freezes, kids, comfort
The bacon is the cup.
8 eggs, 12 slices bacon, 2 avocados
- oven 5+12 | Line a muffin tin with {bacon} and bake it at 400°F until it begins to crisp.
- oven 3+13 | Crack {eggs} into the cups, grind pepper over them and bake until set. When you eat, slice {avocados} beside them.

Pepper egg squares | 🫑 | breakfast | keeps 4, freezes, kids
Everything into one dish and into the oven.
8 eggs, 2 red bell peppers~, 4 cups spinach~, 2 cups cheddar?, 2 tbsp olive oil, 1 tsp smoked paprika
- oven 7+26 | Toss {red bell peppers|, diced,} and {spinach} with {olive oil} in a baking dish.[ Scatter {cheddar} over them.] Pour over {eggs}, beaten with {smoked paprika} and salt, and bake at 350°F until set.

Turkey patties with avocado | 🥑 | breakfast | keeps 4, freezes, kids
Everything good about breakfast sausage, and nothing from a packet.
1½ lb ground turkey, 2 tsp smoked paprika, 2 tsp oregano, 2 tbsp olive oil, 2 avocados
- none 6 | Mix {ground turkey} with {smoked paprika}, {oregano}, salt and pepper and shape {12 small patties}.
- stove 10 | Fry them in {olive oil} until brown on both sides and 165°F inside. When you eat, slice {avocados} beside them.

Ham, cheddar and avocado plate | 🥑 | breakfast | keeps 4, cold, kids
A hotel breakfast that you pack yourself, and no pan to wash.
12 slices ham, 8 slices cheddar, 2 avocados, 1 cucumber
- none 4 | Roll up {cheddar} in {ham} and pack {cucumber}, in sticks, beside it. When you eat, add {avocados}, sliced and salted.

Cheesy sausage hash | 🍳 | breakfast | keeps 4, freezes, kids, comfort
Crisp at the edges, and nobody asks for the potatoes.
1 lb italian sausage, 3 cups frozen cauliflower rice, 1 cup cheddar, 1 tsp smoked paprika
- stove 7 | Crumble {italian sausage} into a large pan and brown it.
- stove 6 | Add {frozen cauliflower rice} and {smoked paprika} and fry until dry and brown. Melt {cheddar} over the top.

Cheddar spinach tofu scramble | 🥬 | breakfast | keeps 4
Soft, golden and melted together, without an egg.
2 blocks firm tofu, 6 cups spinach~, 1½ cups cheddar, 1 tbsp butter, 1 tsp smoked paprika
- stove 7 | Crumble {firm tofu} and fry it in {butter} with {smoked paprika} and salt until golden.
- stove 3 | Wilt {spinach} into it and stir in {cheddar} until it melts.

Cottage cheese and walnut jars | 🥣 | breakfast | keeps 5, cold
Cold, crunchy and eaten from the jar.
4 cups cottage cheese, 1 cup walnuts, 1 tsp cinnamon
- none 4 | Stir {cinnamon} into {cottage cheese} and fill a jar for each serving. Top with {walnuts}, chopped.

White bean breakfast patties | 🌭 | breakfast | keeps 4, freezes, kids
Herby, chewy and ready before the toast is.
1 can white beans, 1½ cups vital wheat gluten, 2 tbsp soy sauce, 1 tbsp italian seasoning, 1 tsp smoked paprika, 2 tbsp olive oil, 8 slices whole wheat bread
- none 8 | Mash {white beans} with their liquid, {soy sauce}, {italian seasoning} and {smoked paprika}. Knead in {vital wheat gluten} for 3 minutes and shape {8 patties}.
- stove 4+9 | Fry them gently in {olive oil}, covered, until firm and brown on both sides.
- none 2 | When you eat, toast {whole wheat bread} and put the patties on it.

Soy potato hash | 🥔 | breakfast | keeps 4, freezes, kids
Crisp potatoes, smoky crumbs, and full until noon.
2 cups textured soy protein, 3 potatoes, 1 green bell pepper, 2 tbsp soy sauce, 1 tbsp smoked paprika, 2 tbsp olive oil
& none 1+5 | Soak {textured soy protein} in {2 cups hot water} with {soy sauce}.
- stove 12 | Fry {potatoes}, diced small, in {½ olive oil} until nearly soft. Add {green bell pepper}, diced.
- stove 6 | Add the soy, {½ olive oil} and {smoked paprika} and fry until crisp.

Peanut butter overnight oats | 🥜 | breakfast | keeps 5, freezes, cold, kids
Four things in a jar, and nobody is hungry at ten.
2½ cups rolled oats, 3 cups milk, ½ cup peanut butter, 2 tbsp brown sugar
- none 6 | Whisk {peanut butter} with {brown sugar} and a little of {milk} until smooth, then with the rest. Stir in {rolled oats}, fill a jar for each serving and chill for two hours or overnight.

Pancakes with banana | 🥞 | breakfast | keeps 3, freezes, kids, comfort
A weekend stack, also on a weekday.
2 cups flour, 2 cups milk, 3 eggs, 1 tbsp baking powder, 2 tbsp brown sugar, 2 tbsp butter, 3 bananas
- none 4 | Whisk {flour}, {baking powder} and {brown sugar} with {milk} and {eggs} until just smooth.
- stove 15 | Fry small pancakes in {butter}, two minutes a side.
- none 2 | When you eat, slice {bananas} over them.
`;
