/**
 * Holds the recipes without meat or fish as one text constant, many of them with eggs or dairy.
 * The protein comes mostly from beans, lentils, eggs, cheese and nuts, named on the shopping line
 * and then worked into the steps through braces. Soups here use vegetable broth, and the tostadas
 * ask for vegetarian refried beans, since the ordinary kinds are often made with chicken or lard.
 * A new dish has to hold to that in small things such as broth and sauces, not just in its main
 * ingredient.
 */
export const MEATLESS = `
Lentil dal with rice | 🍛 | lunch dinner | keeps 4, freezes, comfort
Costs almost nothing, tastes like patience.
1½ cups dried lentils, 1½ cups white rice, 1 can coconut milk, 1 onion, 4 cloves garlic, 1 tbsp ginger, 2 tbsp curry powder, 1 tbsp olive oil, 4 cups spinach~
& stove/rice_cooker 2+18 | Cook {white rice} in twice its volume of water with a pinch of salt.
- stove 7 | Warm {curry powder} in {olive oil} in a pot.[ Soften {onion}, chopped.][ Add {garlic}, minced.][ Add {ginger}, grated.]
- stove 3+22 | Add {dried lentils}, {coconut milk} and {3 cups water} and simmer until soft. Stir in {spinach}, season with salt and serve over the rice.

Rice and beans | 🍚 | lunch dinner | keeps 4, freezes, kids, comfort
The best money you'll spend all week.
1½ cups white rice, 2 cans black beans, 1 green bell pepper, 1 onion, 3 cloves garlic, 2 tsp cumin, 1 tbsp olive oil, ½ cup salsa
& stove/rice_cooker 2+18 | Cook {white rice} in twice its volume of water with a pinch of salt.
- stove 8 | Soften {green bell pepper}, diced, in {olive oil} with {cumin}.[ Add {onion}, chopped.][ Add {garlic}, minced.]
- stove 2+10 | Stir in {black beans} with their liquid and simmer until thick. Serve over the rice with {salsa}.

Chickpea coconut curry | 🍛 | lunch dinner | keeps 4, freezes
Golden, creamy and mostly from the cupboard.
2 cans chickpeas, 1 can coconut milk, 1 can diced tomatoes, 1½ cups white rice, 1 onion, 3 cloves garlic, 2 tbsp curry powder, 6 cups spinach~, 1 tbsp olive oil
& stove/rice_cooker 2+18 | Cook {white rice} in twice its volume of water.
- stove 7 | Warm {curry powder} in {olive oil}.[ Soften {onion}, chopped.][ Add {garlic}, minced.]
- stove 3+15 | Add {chickpeas}, drained, {diced tomatoes} and {coconut milk} and simmer. Wilt {spinach} into it, season with salt and serve over the rice.

Pasta with tomato sauce and spinach | 🍝 | lunch dinner | keeps 4, kids, comfort
Dinner from one jar and one bag of greens.
14 oz pasta, 3 cups marinara sauce, 6 cups spinach~, 1 can white beans, ½ cup parmesan
- stove 2+12 | Boil {pasta} in salted water and drain it.
- stove 6 | Warm {marinara sauce} with {white beans}, drained, and wilt {spinach} into it. Toss with the pasta.[ Sprinkle with {parmesan}.]

Mozzarella pita pizzas | 🍕 | lunch dinner | kids, comfort
Crisp at the edge, and faster than delivery.
8 pitas, 1½ cups marinara sauce, 3 cups mozzarella, 1 red bell pepper~, ½ cup basil
- oven/air_fryer 8+10 | Spread {marinara sauce} on {pitas}. Add {red bell pepper|, thinly sliced,} and {mozzarella} and bake at 425°F until bubbling.[ Scatter {basil} on top.]

Tomato soup with white beans | 🍅 | lunch dinner | keeps 4, freezes, kids, comfort
Thick, red and made for dipping bread.
2 cans white beans, 1 can crushed tomatoes, 3 cups vegetable broth, 3 carrots, 1 onion, 2 tbsp olive oil, ½ cup parmesan, 4 slices whole wheat bread
- stove 8 | Soften {carrots}, finely diced, in {olive oil} in a large pot.[ Add {onion}, chopped.]
- stove 3+20 | Add {white beans}, drained, {crushed tomatoes} and {vegetable broth}, simmer and mash some of the beans.[ Stir in {parmesan}.] When you eat, serve it with {whole wheat bread}, toasted.

Black bean quesadillas | 🌮 | lunch dinner | keeps 2, freezes, kids, comfort
Crisp outside, melted inside, soon on the table.
8 flour tortillas, 1 can black beans, 1½ cups cheddar, 1 cup frozen corn, ½ cup salsa, 1 tsp cumin
- none 5 | Mash {black beans}, drained, with {cumin} and mix in {frozen corn} and {cheddar}.
- stove 12 | Fold the filling into {flour tortillas} and toast in a dry pan until golden. When you eat, serve with {salsa}.

Lentil bolognese | 🍝 | lunch dinner | keeps 4, freezes, kids, comfort
All the slow flavor, and no one asks where the beef went.
1½ cups dried lentils, 12 oz pasta, 1 can crushed tomatoes, 3 carrots, 1 onion, 3 cloves garlic, 2 tbsp tomato paste, 2 tbsp olive oil, 1 tbsp italian seasoning
- stove 10 | Soften {carrots}, finely diced, in {olive oil} in a large pot.[ Add {onion}, chopped.][ Add {garlic}, minced.]
- stove 3+28 | Add {dried lentils}, {crushed tomatoes}, {tomato paste}, {italian seasoning} and {3 cups water} and simmer until soft and thick. Season with salt.
& stove 2+12 | Boil {pasta} in salted water, drain it and toss it with the sauce.

Baked pasta with cottage cheese | 🧀 | lunch dinner | keeps 4, freezes, kids, comfort
Lasagna's flavor without the layers.
12 oz pasta, 3 cups marinara sauce, 3 cups cottage cheese, 2 cups mozzarella, 6 cups spinach~
- stove 3+11 | Boil {pasta} in salted water, wilt {spinach} in it for the last minute and drain both.
- oven 6+22 | Mix them with {marinara sauce} and {cottage cheese} in a baking dish, cover with {mozzarella} and bake at 400°F until golden.

Roasted vegetable quinoa bowl | 🥗 | lunch dinner | keeps 4, cold
Caramelized edges and a lemony finish.
1½ cups quinoa, 2 zucchini, 2 red bell peppers, 3 carrots, 3 tbsp olive oil, 1 lemon, ½ cup pumpkin seeds, 4 cups spinach
- oven/air_fryer 9+24 | Cut {zucchini}, {red bell peppers} and {carrots} into chunks, toss with {olive oil} and salt and roast at 425°F.
& stove/rice_cooker 2+16 | Cook {quinoa} in twice its volume of water with a pinch of salt.
- none 4 | Toss the quinoa with {spinach} and the juice of {lemon}. Top with the vegetables and {pumpkin seeds}.

Sweet potato black bean chili | 🌶️ | lunch dinner | keeps 4, freezes, kids, comfort
Sweet, smoky and entirely from plants.
2 sweet potatoes, 2 cans black beans, 1 can kidney beans, 1 can crushed tomatoes, 1 onion, 3 cloves garlic, 2 tbsp chili powder, 2 tsp cumin, 1 tbsp olive oil
- stove 10 | Fry {sweet potatoes}, diced, in {olive oil} in a large pot.[ Add {onion}, chopped.][ Add {garlic}, minced.]
- stove 3+25 | Add {black beans} and {kidney beans}, drained, {crushed tomatoes}, {chili powder}, {cumin} and {1 cup water}. Simmer until soft.

Minestrone | 🍲 | lunch dinner | keeps 4, freezes, kids
A pot of vegetables that eats like a meal.
2 cans white beans, 1 can diced tomatoes, 3 carrots, 3 stalks celery, 1 onion, 2 zucchini, 6 oz pasta, 6 cups vegetable broth, 2 tbsp olive oil, 2 tsp italian seasoning
- stove 10 | Soften {carrots}, diced, in {olive oil} in a large pot.[ Add {onion}, chopped.][ Add {celery}, sliced.]
- stove 4+20 | Add {vegetable broth}, {diced tomatoes}, {white beans}, drained, {zucchini}, diced, and {italian seasoning} and simmer. Cook {pasta} in it for the last 10 minutes.

Lentil soup with carrots | 🍲 | lunch dinner | keeps 5, freezes, comfort
Earthy, thick and always better reheated.
2 cups dried lentils, 4 carrots, 3 stalks celery, 1 onion, 3 cloves garlic, 1 can diced tomatoes, 6 cups vegetable broth, 2 tbsp olive oil, 2 tsp cumin
- stove 9 | Soften {carrots}, diced, in {olive oil} with {cumin}.[ Add {onion}, chopped.][ Add {celery}, sliced.][ Add {garlic}, minced.]
- stove 3+32 | Add {dried lentils}, {diced tomatoes} and {vegetable broth} and simmer until soft. Season with salt.

Hummus veggie wraps | 🌯 | lunch | kids
Crunchy, quick and no stove at all.
4 flour tortillas, 1 cup hummus, 2 carrots, 1 cucumber, 4 cups romaine, 1 can chickpeas
- none 10 | Spread {hummus} on {flour tortillas}. Add {chickpeas}, drained and lightly mashed, {carrots}, grated, {cucumber}, in sticks, and {romaine}, and roll up tightly.

Greek chickpea salad | 🥗 | lunch dinner | keeps 4, cold
Chop, toss, done: it even gets better.
2 cans chickpeas, 2 cucumbers, 3 tomatoes, ½ red onion, 1 cup feta?, ½ cup olives, 3 tbsp olive oil, 1 lemon
- none 12 | Drain {chickpeas} and toss them with {cucumbers} and {tomatoes}, diced, {olives}, {olive oil} and the juice of {lemon}.[ Add {red onion}, thinly sliced.][ Crumble {feta} on top.]

Caprese avocado salad | 🥗 | lunch dinner | 
Summer on a plate, no cooking.
4 tomatoes, 10 oz mozzarella, 2 avocados, 4 cups spinach, 3 tbsp olive oil, ½ cup basil, ¼ cup walnuts
- none 10 | Slice {tomatoes}, {mozzarella} and {avocados} and layer them on {spinach}.[ Add {basil}.] Dress with {olive oil}, salt and pepper and scatter {walnuts} on top.

Vegetable frittata | 🍳 | lunch dinner | keeps 4, freezes, kids
Hot for dinner, cold for lunch.
8 eggs, 1 red bell pepper~, 2 zucchini, 4 cups spinach~, 2 cups cheddar, 1 tbsp olive oil
- stove 9 | Soften {zucchini}, diced, and {red bell pepper|, diced,} in {olive oil} in a large pan and wilt {spinach} into them.
- oven/stove 3+18 | Pour over {eggs}, beaten and salted, add {cheddar} and cook over low heat, covered, or at 350°F until set.

Shakshuka | 🍅 | lunch dinner | 
Eggs poached in spiced tomato sauce.
8 eggs, 1 can crushed tomatoes, 2 red bell peppers~, 1 onion, 3 cloves garlic, 2 tsp smoked paprika, 2 tsp cumin, 2 tbsp olive oil, 4 slices whole wheat bread
- stove 9 | Soften {red bell peppers|, sliced,} in {olive oil}.[ Add {onion}, sliced.][ Add {garlic}, minced.] Stir in {smoked paprika} and {cumin}.
- stove 3+16 | Add {crushed tomatoes} and simmer. Make wells, crack in {eggs}, cover and cook until the whites are set. Serve with {whole wheat bread}, toasted.

Eggplant parmesan bake | 🍆 | dinner | keeps 4, freezes, comfort
All the cheese pull, none of the frying.
2 eggplant, 3 cups marinara sauce, 2 cups mozzarella, ½ cup breadcrumbs, 3 tbsp olive oil
- oven 8+20 | Slice {eggplant}, brush with {olive oil}, salt and roast at 425°F until soft.
- oven 6+18 | Layer it with {marinara sauce} and {mozzarella}, top with {breadcrumbs} and bake at 400°F until bubbling.

Spaghetti squash with feta and tomatoes | 🍝 | lunch dinner | keeps 3
Strands like pasta, with a fifth of the carbs.
1 spaghetti squash, 3 cups cherry tomatoes, 1½ cups feta, 3 tbsp olive oil, 4 cups spinach~, ½ cup walnuts
- oven/microwave 5+35 | Halve {spaghetti squash}, remove the seeds and cook cut side down, at 400°F or in the microwave, until a fork pulls out strands.
- stove/microwave 8 | Burst {cherry tomatoes} in {olive oil}, wilt {spinach} into them and toss with the strands. Crumble {feta} and {walnuts} on top.

Halloumi vegetable skewers | 🧀 | lunch dinner | 
Salty, golden and squeaky, in a good way.
20 oz halloumi, 3 zucchini, 2 red bell peppers, 3 tbsp olive oil, 1 lemon, 4 cups romaine
- oven/stove/air_fryer 9+14 | Cut {halloumi}, {zucchini} and {red bell peppers} into chunks, thread them on skewers, brush with {olive oil} and cook at 425°F or in a pan until golden.
- none 3 | Serve on {romaine} with the juice of {lemon}.

Peanut noodles with vegetables | 🍜 | lunch dinner | keeps 3, cold, kids
Cold noodles for hot days, hot for cold ones.
12 oz rice noodles, ⅓ cup peanut butter, ¼ cup soy sauce, 2 limes, 2 tbsp maple syrup, 2 carrots, 1 cucumber, 2 cups frozen edamame
- stove/microwave 4+6 | Soak {rice noodles} in boiling water with {frozen edamame} until tender and drain them.
- none 8 | Whisk {peanut butter}, {soy sauce}, {maple syrup} and the juice of {limes}. Toss with the noodles, {carrots}, grated, and {cucumber}, in sticks.

Loaded baked potatoes | 🥔 | lunch dinner | kids, comfort
A whole dinner in its own skin.
4 potatoes, 1 lb broccoli~, 1½ cups cheddar, 1 cup greek yogurt, 2 tbsp butter, 2 green onions
- oven/microwave 4+40 | Prick {potatoes} and bake at 400°F, or microwave, until soft all the way through.
- stove/microwave 5 | Steam {broccoli|, in small florets}.
- none 4 | Split and fill with {butter}, the broccoli, {cheddar} and {greek yogurt}.[ Finish with {green onions}, sliced.]

Couscous with roasted cauliflower | 🥙 | lunch dinner | keeps 4, cold
Crisp cauliflower, raisins, lemon.
1½ cups couscous, 1 head cauliflower, 1 can chickpeas, ¼ cup raisins, 3 tbsp olive oil, 2 tsp cumin, 1 lemon, ¼ cup almonds
- oven/air_fryer 6+25 | Cut {cauliflower} into florets, toss it and {chickpeas}, drained, with {olive oil}, {cumin} and salt and roast at 425°F.
- stove/microwave 2+6 | Pour {2 cups boiling water} over {couscous} and {raisins}, cover and fluff. Toss with the vegetables, the juice of {lemon} and {almonds}, chopped.

Mushroom risotto | 🍚 | dinner | comfort
Some stirring that feels like a holiday.
1½ cups white rice, 6 cups mushrooms, 5 cups vegetable broth, 1 onion, 3 tbsp butter, ½ cup parmesan
- stove 10 | Slice {mushrooms} and brown them in {½ butter}.[ Add {onion}, chopped.]
- stove 24 | Stir in {white rice}, then {vegetable broth}, a ladle at a time, until creamy. Finish with {½ butter}, salt and pepper.[ Stir in {parmesan}.]

Veggie fried rice with egg | 🍳 | lunch dinner | keeps 3, kids
A little of everything, golden from the pan.
1½ cups white rice, 6 eggs, 1½ cups frozen peas, 2 carrots, 1 red bell pepper~, 3 tbsp soy sauce, 1 tbsp sesame oil
& stove/rice_cooker 2+18 | Cook {white rice} in twice its volume of water and spread it out to cool.
- stove 8 | Fry {carrots}, diced, and {red bell pepper|, diced,} in {sesame oil}.
- stove 8 | Scramble {eggs} beside them and stir in the rice, {frozen peas} and {soy sauce} until hot.

Refried bean tostadas | 🌮 | lunch dinner | kids
Crunch first, questions later.
12 corn tortillas, 2 cans vegetarian refried beans, 4 cups romaine, 2 tomatoes, 1 cup cheddar?, ½ cup salsa, 1 tbsp olive oil
- oven/air_fryer/stove 3+8 | Brush {corn tortillas} with {olive oil} and crisp them at 400°F or in a pan.
- stove/microwave 4 | Warm {refried beans} and spread them on the tortillas.
- none 5 | Top with {romaine}, shredded, {tomatoes}, diced, and {salsa}.[ Sprinkle with {cheddar}.]

White bean and kale skillet | 🥘 | lunch dinner | keeps 4, freezes, comfort
Creamy beans, crisp toast, one pan.
3 cans white beans, 2 bunches kale, 1 can diced tomatoes, 3 cloves garlic, 2 tbsp olive oil, 1 lemon, 4 slices whole wheat bread
- stove 6 | Strip {kale} from the stalks and soften it in {olive oil}.[ Add {garlic}, sliced.]
- stove 2+8 | Add {white beans}, drained, and {diced tomatoes} and simmer until thick. Season with salt and the juice of {lemon}. When you eat, serve it with {whole wheat bread}, toasted.

Black bean avocado tacos | 🌮 | lunch dinner | kids
Spiced beans, cool avocado, a squeeze of lime.
2 cans black beans, 12 corn tortillas, 2 avocados, 3 cups cabbage, ½ cup salsa, 1 lime, 1 tbsp olive oil, 2 tsp cumin
- stove 6 | Warm {black beans}, drained, in {olive oil} with {cumin} and mash some of them.
- stove 4 | Warm {corn tortillas} in a dry pan.
- none 6 | Fill them with the beans, {cabbage}, shredded, {avocados}, sliced, and {salsa}. Finish with the juice of {lime}.

Lemony chickpea couscous | 🍚 | lunch dinner | keeps 4, kids
Fluffy, bright and soon on the table.
1½ cups couscous, 2 cans chickpeas, 6 cups spinach~, ¼ cup almonds, 2 tbsp olive oil, 1 tsp cumin, 1 lemon
& stove/microwave 2+6 | Pour {2 cups boiling water} over {couscous}, cover and fluff.
& stove/microwave 7 | Warm {chickpeas}, drained, in {olive oil} with {cumin} and wilt {spinach} into them.
- none 4 | Toss both with the juice of {lemon}, salt and {almonds}, chopped.

Chickpea avocado sandwiches | 🥪 | lunch | kids
Like egg salad, but without the eggs.
2 cans chickpeas, 2 avocados, 8 slices whole wheat bread, 4 cups romaine, 1 lemon
- none 10 | Mash {chickpeas}, drained, with {avocados}, the juice of {lemon} and salt. Spread it on {whole wheat bread} and close the sandwiches with {romaine}.

Kidney bean curry | 🍛 | lunch dinner | keeps 4, freezes, comfort
A moment at the stove, then it cooks itself.
3 cans kidney beans, 1 can crushed tomatoes, 1½ cups white rice, 2 tbsp curry powder, 1 tbsp olive oil, 1 tbsp ginger, 3 cloves garlic
& stove/rice_cooker 2+18 | Cook {white rice} in twice its volume of water with a pinch of salt.
- stove 4+16 | Warm {curry powder} in {olive oil}.[ Add {ginger}, grated.][ Add {garlic}, minced.] Add {kidney beans}, drained, and {crushed tomatoes}, simmer until thick and serve over the rice.

Cauliflower cheese bake | 🧀 | lunch dinner | keeps 4, freezes, kids, comfort
Macaroni and cheese, minus the macaroni.
2 heads cauliflower, 2 cups cheddar, 4 tbsp cream cheese, 4 eggs, ½ cup parmesan
- stove/microwave 5+7 | Cut {cauliflower} into small florets, steam them until nearly soft and drain them well.
- oven 4+22 | Stir in {cream cheese}, {cheddar} and {eggs}, beaten, season with salt and pepper and bake in a greased dish at 400°F until golden.[ Sprinkle {parmesan} on top for the last minutes.]

Broccoli cheddar frittata | 🥦 | lunch dinner | keeps 4, freezes, kids
Golden on top, and all from one pan.
8 eggs, 1 lb broccoli~, 2½ cups cheddar, 1 tbsp butter
- stove 5 | Soften {broccoli|, in small florets,} in {butter} in a large pan with a splash of water.
- oven/stove 3+18 | Pour over {eggs}, beaten and salted, add {cheddar} and cook over low heat, covered, or at 350°F until set.

Egg salad in lettuce | 🥚 | lunch | keeps 3, cold, kids
The deli's egg salad, with crunch in place of bread.
12 eggs, ⅓ cup mayonnaise, 2 stalks celery, 1 tbsp dijon mustard, 1 head romaine
- stove 2+11 | Boil {eggs} for 10 minutes and cool in ice water.
- none 7 | Peel, chop and mix with {mayonnaise} and salt.[ Add {celery}, finely diced.][ Stir in {dijon mustard}.] When you eat, spoon it into {romaine}, in leaves.

Lentils and rice | 🍚 | lunch dinner | keeps 4, freezes, comfort
Two bags from the cupboard, and hardly a cheaper dinner.
1½ cups dried lentils, 1½ cups white rice, 2 onions, ¼ cup olive oil, 2 tsp cumin
- stove 6 | Warm {cumin} in {olive oil} in a large pot.[ Add {onions}, thinly sliced, and fry until brown.]
- stove 2+28 | Add {dried lentils} and {6 cups water} and simmer for 10 minutes. Stir in {white rice} and salt, cover and cook until both are tender.

Pasta with chickpeas | 🍝 | lunch dinner | keeps 4, freezes, kids, comfort
What Rome eats at the end of the month.
16 oz pasta, 2 cans chickpeas, 1 can diced tomatoes, ¼ cup olive oil, 4 cloves garlic, 2 tsp italian seasoning
& stove 2+11 | Boil {pasta} in salted water and drain it.
& stove 5+6 | Warm {italian seasoning} in {olive oil} in a large pot.[ Add {garlic}, sliced.] Add {chickpeas}, drained, and {diced tomatoes} and simmer.
- none 1 | Toss the pasta with the sauce and season with salt.

Macaroni and cheese with peas | 🧀 | lunch dinner | keeps 4, freezes, kids, comfort
The pot that comes back empty.
16 oz pasta, 2 cups cheddar, 2 cups milk, 2 tbsp flour, 2 tbsp butter, 1½ cups frozen peas
& stove 2+11 | Boil {pasta} in salted water, with {frozen peas} for the last minute, and drain both.
& stove 8 | Heat {butter} in a large pot, stir in {flour}, whisk in {milk} and simmer until it thickens. Off the heat, stir in {cheddar}, grated.
- none 1 | Toss the pasta and the peas with the sauce.

Peanut spaghetti with carrots | 🥜 | lunch dinner | keeps 4, kids, comfort
Takeout noodles for the price of the napkins.
16 oz pasta, ½ cup peanut butter, ¼ cup soy sauce, 4 carrots, 2 tbsp vinegar, 1 tbsp brown sugar
- stove 2+11 | Boil {pasta} in salted water and drain it, but keep a mug of the water.
- none 8 | Whisk {peanut butter} with {soy sauce}, {vinegar}, {brown sugar} and some of the hot water until smooth. Toss it with the pasta and {carrots}, grated.

Noodles with cabbage and eggs | 🥬 | lunch dinner | keeps 3, kids, comfort
Sweet cabbage with golden edges.
12 oz egg noodles, 6 cups cabbage, 6 eggs, 3 tbsp butter, 1 onion
& stove 2+8 | Boil {egg noodles} in salted water and drain.
- stove 10 | Fry {cabbage}, shredded, in {butter} until golden at the edges.[ Add {onion}, sliced.]
- stove 4 | Push it aside, scramble {eggs} and toss it all with the noodles. Season with salt and pepper.
`;
