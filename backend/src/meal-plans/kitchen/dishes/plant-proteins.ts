/**
 * A plain-text collection of plant-protein dishes, built on tofu, tempeh, seitan, soy, lentil
 * pasta and pea-based ground, held in one template string. Blank lines part the dishes, and within
 * a dish the order of lines carries the meaning: a title line with four fields split by |, a
 * one-line blurb, a comma-separated ingredient list, then the cooking steps. Steps start with & or
 * -, followed by the equipment, a number or two numbers joined by +, a | and the instructions.
 * Names in braces tie the instructions back to the ingredient list, so the two must be edited
 * together.
 */
export const PLANT_PROTEINS = `
Tofu stir-fry with peanut sauce | 🥦 | lunch dinner | keeps 4
Crisp tofu under a sauce you'd eat with a spoon.
2 blocks firm tofu, 1½ cups white rice, 1 lb broccoli~, 2 carrots, ¼ cup peanut butter, 3 tbsp soy sauce, 1 lime, 1 tbsp maple syrup, 1 tbsp olive oil
& stove/rice_cooker 2+18 | Cook {white rice} in twice its volume of water.
- stove 12 | Dry {firm tofu}, cut it into cubes and fry it in {olive oil} until crisp. Set it aside.
- stove 8 | Steam {carrots}, sliced, and {broccoli|, in florets,} in the pan. Whisk {peanut butter}, {soy sauce}, {maple syrup}, the juice of {lime} and hot water, pour it over and return the tofu.

Tofu and edamame power bowl | 🥢 | lunch dinner | keeps 4
Plenty of protein, and not an animal in sight.
3 blocks firm tofu, 3 cups frozen edamame, 1 cup white rice, 3 tbsp soy sauce, 1 tbsp maple syrup, 2 tbsp sesame oil, 3 carrots
& stove/rice_cooker 2+18 | Cook {white rice} in twice its volume of water.
- stove 12 | Cut {firm tofu} into cubes and fry it in {sesame oil} until crisp. Add {frozen edamame}, {soy sauce} and {maple syrup} until sticky.
- none 4 | Fill a bowl for each serving with it and the rice. When you eat, add {carrots}, grated.

Sesame tofu rice bowl | 🥢 | lunch dinner | keeps 4, kids
Sweet, salty and plain in the best way.
2 blocks firm tofu, 1½ cups white rice, 3 tbsp soy sauce, 2 tbsp maple syrup, 1 tbsp sesame oil, 2 cucumbers, 3 carrots
& stove/rice_cooker 2+18 | Cook {white rice} in twice its volume of water.
- stove/oven/air_fryer 4+16 | Cut {firm tofu} into cubes, toss with {sesame oil} and cook at 400°F or in a pan until golden. Stir in {soy sauce} and {maple syrup}.
- none 6 | Fill a bowl for each serving with it and the rice. When you eat, add {cucumbers}, sliced, and {carrots}, grated.

Tempeh taco bowl | 🌮 | lunch dinner | keeps 4, freezes
Earthy, smoky and all in one bowl.
2 packs tempeh, 1½ cups white rice, 2 tomatoes, 1 tbsp smoked paprika, 2 tsp cumin, 2 tbsp olive oil, 4 cups romaine, 1 lime
& stove/rice_cooker 2+18 | Cook {white rice} in twice its volume of water with a pinch of salt.
- stove 11 | Crumble {tempeh} and fry it in {olive oil} with {smoked paprika}, {cumin}, salt and a splash of water.
- none 4 | Fill a bowl for each serving with it and the rice. When you eat, top with {tomatoes}, diced, {romaine}, shredded, and the juice of {lime}.

Tofu coconut vegetable curry | 🍛 | lunch dinner | keeps 4, freezes
Rich sauce, soft tofu, no rice needed.
3 blocks firm tofu, 1 can coconut milk, 1 tbsp curry powder, 3 zucchini, 4 cups spinach~, 1 tbsp olive oil, 1 tbsp ginger, 1 lime
- stove 10 | Cut {firm tofu} into cubes and brown it in {olive oil} with {curry powder}.[ Add {ginger}, grated.]
- stove 4+10 | Add {coconut milk} and {zucchini}, in half moons, and simmer. Wilt {spinach} into it and add salt and the juice of {lime}.

Crispy tofu with green beans | 🥢 | lunch dinner | keeps 3, kids
Sticky, salty and done before the rice would be.
3 blocks firm tofu, 1½ lb green beans~, 3 tbsp soy sauce, 2 tbsp sesame oil, 1 tbsp maple syrup, 3 cloves garlic
- stove 10 | Pat {firm tofu} dry, cut it into cubes and fry it in {½ sesame oil} until crisp. Set it aside.
- stove 7 | Fry {green beans} in {½ sesame oil}.[ Add {garlic}, minced.] Return the tofu and glaze it all with {soy sauce} and {maple syrup}.

Southwest tofu skillet | 🥘 | lunch dinner | keeps 4, freezes, kids
Everything good about a burrito, in one pan.
3 blocks firm tofu, 1 can black beans, 1½ cups frozen corn, 1 red bell pepper~, 1 cup salsa, 1 tbsp chili powder, 1 tbsp olive oil
- stove 10 | Crumble {firm tofu} and brown it in {olive oil} with {chili powder} and {red bell pepper|, diced}.
- stove 3+4 | Stir in {black beans}, drained, {frozen corn} and {salsa} and cook until hot.

Tofu mushroom ramen | 🍜 | lunch dinner | comfort
A steaming bowl in less time than a delivery.
12 oz ramen noodles, 2 blocks firm tofu, 3 cups mushrooms, 6 cups vegetable broth, 4 cups spinach~, 2 tbsp soy sauce, 1 tbsp sesame oil, 1 tbsp ginger
- stove 6 | Slice {mushrooms} and brown them in {sesame oil} in a pot.[ Add {ginger}, grated.]
- stove 2+5 | Add {vegetable broth}, {soy sauce} and {firm tofu}, in cubes, and bring to a simmer.
- stove 4 | Cook {ramen noodles} in the broth and wilt {spinach} into it.

Barbecue tempeh sandwiches | 🥪 | lunch dinner | kids, comfort
Sweet, smoky and properly messy.
3 packs tempeh, ½ cup barbecue sauce, 8 slices whole wheat bread, 3 cups cabbage, 1 carrot, 1 tbsp vinegar, 2 tbsp olive oil
- stove 10 | Slice {tempeh}, brown it in {olive oil} and glaze it with {barbecue sauce}.
- none 7 | Toss {cabbage}, shredded, with {carrot}, grated, {vinegar} and salt. Pile it with the tempeh between {whole wheat bread}.

Edamame quinoa salad | 🥗 | lunch dinner | keeps 4, cold
The green one that keeps you full for hours.
1½ cups quinoa, 3 cups frozen edamame, 2 carrots, 1 cucumber, ¼ cup peanuts, 3 tbsp soy sauce, 1 tbsp sesame oil, 1 lime
& stove/rice_cooker 2+16 | Cook {quinoa} in twice its volume of water, with {frozen edamame} for the last 5 minutes.
& none 7 | Grate {carrots} and dice {cucumber}.
- none 4 | Toss everything with {soy sauce}, {sesame oil} and the juice of {lime}. Top with {peanuts}.

Smoky soy chili | 🌶️ | lunch dinner | keeps 4, freezes, kids, comfort
Thick, dark and as filling as the beef kind.
2 cups textured soy protein, 2 cans kidney beans, 1 can crushed tomatoes, 1 red bell pepper~, 1 onion, 2 tbsp chili powder, 1 tbsp olive oil
- stove 5 | Soften {red bell pepper|, diced,} in {olive oil} in a large pot.[ Add {onion}, chopped.]
- stove 3+18 | Stir in {textured soy protein}, {kidney beans} with their liquid, {crushed tomatoes}, {chili powder} and {2 cups water}. Simmer until thick and season with salt.

Lentil pasta bolognese | 🍝 | lunch dinner | keeps 4, freezes, kids, comfort
Looks like Tuesday's pasta, counts like a steak.
10 oz red lentil pasta, 1½ cups textured soy protein, 3 cups marinara sauce, 2 carrots, 1 tbsp olive oil
& stove 2+9 | Boil {red lentil pasta} in salted water and drain it.
& stove 6+10 | Soften {carrots}, finely diced, in {olive oil} in a large pot. Stir in {textured soy protein}, {marinara sauce} and {1 cup water} and simmer until thick.
- none 1 | Toss the pasta with the sauce.

Lentil pasta with broccoli | 🍝 | lunch dinner | keeps 4, kids
One pot, one sauce, no soy and no wheat.
12 oz red lentil pasta, 1½ lb broccoli~, 1 can white beans, 2 cups marinara sauce, 1 tbsp olive oil
- stove 3+9 | Boil {red lentil pasta} in salted water, with {broccoli|, in small florets,} for the last 4 minutes, and drain both.
- stove 4 | Warm {white beans}, drained, and {marinara sauce} in the pot with {olive oil} and toss everything in it.

Seitan and broccoli | 🥦 | lunch dinner | keeps 4, freezes
Chewy, glossy and done while the rice cooks.
2 packs seitan, 1½ lb broccoli~, 1 cup white rice, ¼ cup soy sauce, 1 tbsp maple syrup, 2 tbsp sesame oil, 3 cloves garlic
& stove/rice_cooker 2+18 | Cook {white rice} in twice its volume of water.
- stove 6 | Slice {seitan} and brown it in {sesame oil}.[ Add {garlic}, minced.]
- stove 5 | Add {broccoli|, in small florets,} and a splash of water. Stir in {soy sauce} and {maple syrup}, cook until glossy and serve over the rice.

Seitan fajitas | 🌮 | lunch dinner | keeps 4, freezes, kids
Sizzling peppers, warm tortillas, everybody builds their own.
2 packs seitan, 2 red bell peppers~, 1 onion, 1 can black beans, 8 flour tortillas, 1 tbsp chili powder, 2 tbsp olive oil, 1 lime
- stove 10 | Cut {seitan} into strips and brown it in {olive oil} with {chili powder} and {red bell peppers|, sliced}.[ Add {onion}, sliced.]
- stove 2 | Stir in {black beans}, drained, and the juice of {lime}.
- none 2 | When you eat, warm and fill {flour tortillas}.

Smoky seitan with cabbage | 🥬 | lunch dinner | keeps 4, freezes
One pan, few carbs, and the edges are the best part.
2 packs seitan, 6 cups cabbage, ¼ cup olive oil, 1 tbsp smoked paprika, 1 tbsp vinegar, ½ cup pumpkin seeds
- stove 7 | Slice {seitan} and brown it in {½ olive oil} with {smoked paprika}. Set it aside.
- stove 4+8 | Cook {cabbage}, shredded, in {½ olive oil} until soft. Return the seitan, finish with {vinegar} and salt and scatter {pumpkin seeds} on top.

Barbecue seitan bowl | 🍚 | lunch dinner | keeps 4, freezes, kids, comfort
Sticky strips on rice and beans.
2 packs seitan, 1 cup white rice, 1 can black beans, 1 cup frozen corn, ⅓ cup barbecue sauce, 1 tbsp olive oil
& stove/rice_cooker 2+18 | Cook {white rice} in twice its volume of water with a pinch of salt.
- stove 7 | Slice {seitan}, brown it in {olive oil} and glaze it with {barbecue sauce}.
- stove/microwave 3 | Warm {black beans}, drained, with {frozen corn} and serve everything over the rice.

Tofu lentil curry | 🍛 | lunch dinner | keeps 4, freezes, comfort
One pot, nothing to fry, and full for hours.
1½ cups dried lentils, 2 blocks firm tofu, 1 can diced tomatoes, 6 cups spinach~, 2 tbsp curry powder, 2 tbsp olive oil, 1 tbsp ginger
- stove 2+22 | Warm {curry powder} in {olive oil}.[ Add {ginger}, grated.] Add {dried lentils}, {diced tomatoes} and {4 cups water} and simmer until soft.
- stove 4+4 | Cut {firm tofu} into cubes and warm it in the curry. Wilt {spinach} into it and season with salt.

Tofu tikka masala | 🍛 | lunch dinner | keeps 4, freezes, comfort
The takeout favorite, at home and from plants.
3 blocks firm tofu, 1 cup white rice, 1 can crushed tomatoes, ½ cup coconut milk, 1½ cups frozen peas, 2 tbsp curry powder, 1 tbsp olive oil, 1 tbsp ginger
& stove/rice_cooker 2+18 | Cook {white rice} in twice its volume of water with a pinch of salt.
- stove 8 | Cut {firm tofu} into cubes and brown it in {olive oil} with {curry powder}.[ Add {ginger}, grated.]
- stove 2+8 | Add {crushed tomatoes}, {coconut milk} and {frozen peas} and simmer. Season with salt and serve over the rice.

Tofu cauliflower rice | 🍚 | lunch dinner | keeps 4, freezes
Fried rice's flavor with few carbs.
3 blocks firm tofu, 6 cups frozen cauliflower rice, 1 cup frozen edamame, 3 tbsp soy sauce, 2 tbsp sesame oil, 3 green onions
- stove 7 | Crumble {firm tofu} and fry it in {sesame oil} until golden.
- stove 6 | Add {frozen cauliflower rice} and {frozen edamame} and fry until dry. Stir in {soy sauce}.[ Finish with {green onions}, sliced.]

Tempeh lettuce cups | 🥬 | lunch dinner | 
Warm filling in cold, crisp leaves.
2 packs tempeh, 2 heads romaine, 1 cucumber, 3 tbsp soy sauce, 1 tbsp sesame oil, 1 lime, ½ cup peanuts
- stove 9 | Crumble {tempeh} and fry it in {sesame oil} until golden. Stir in {soy sauce} and the juice of {lime}.
- none 5 | Separate {romaine} into leaves and fill them with the tempeh, {cucumber}, in sticks, and {peanuts}, chopped.

Plant-based taco skillet | 🌮 | lunch dinner | keeps 4, freezes, kids, comfort
Made from peas: no soy, no wheat, all the taco.
1 lb plant-based ground, 2 cans black beans, 1 cup frozen corn, 1 cup salsa, 1 tbsp chili powder
- stove 7 | Brown {plant-based ground} with {chili powder} in a large pan.
- stove 2+4 | Stir in {black beans}, drained, {frozen corn} and {salsa} and cook until hot.

Plant-based zucchini pan | 🥒 | lunch dinner | keeps 4, freezes, kids
One pan, few carbs, no soy.
1½ lb plant-based ground, 4 zucchini, 2 cups cherry tomatoes, 2 tsp italian seasoning, 1 tbsp olive oil
- stove 8 | Brown {plant-based ground} in {olive oil} in a large pan with {italian seasoning}.
- stove 6 | Add {zucchini}, diced, and {cherry tomatoes} and cook until just soft. Season with salt.

Sloppy joes | 🍔 | lunch dinner | keeps 4, freezes, kids, comfort
Sweet, smoky and proudly untidy.
2 cups textured soy protein, 1 can crushed tomatoes, ⅓ cup barbecue sauce, 1 green bell pepper, 1 onion, 1 tbsp olive oil, 4 burger buns
- stove 5 | Soften {green bell pepper}, finely diced, in {olive oil}.[ Add {onion}, chopped.]
- stove 2+12 | Stir in {textured soy protein}, {crushed tomatoes}, {barbecue sauce} and {1 cup water} and simmer until thick.
- none 1 | When you eat, spoon it into {burger buns}, toasted.

Soy and bean tacos | 🌮 | lunch dinner | keeps 4, freezes, kids
A quick filling, and the tortillas take a minute.
1½ cups textured soy protein, 1 can black beans, 1½ cups salsa, 12 corn tortillas, 3 cups cabbage, 1 lime, 1 tbsp olive oil, 2 tsp cumin
- stove 4+8 | Warm {cumin} in {olive oil}. Add {textured soy protein}, {black beans} with their liquid, {salsa} and {1 cup water} and simmer until thick.
- none 5 | When you eat, warm {corn tortillas} and fill them. Top with {cabbage}, shredded, and the juice of {lime}.

Soy fried rice | 🍚 | lunch dinner | keeps 4, freezes, kids
Cheap, salty and gone before it cools.
2 cups textured soy protein, 1 cup white rice, 2 cups frozen peas, 2 carrots, ¼ cup soy sauce, 2 tbsp sesame oil, 1 tbsp ginger
& stove/rice_cooker 2+18 | Cook {white rice} in twice its volume of water and spread it out to cool.
- none 1+5 | Soak {textured soy protein} in {2 cups hot water} with {½ soy sauce}.
- stove 10 | Fry {carrots}, finely diced, and the soy in {sesame oil} until brown.[ Add {ginger}, grated.] Stir in the rice, {frozen peas} and {½ soy sauce} until hot.

Peanut noodles with soy | 🍜 | lunch dinner | keeps 4, kids, comfort
Nutty, savory and slurped in silence.
2 cups textured soy protein, 8 oz rice noodles, ¼ cup peanut butter, ¼ cup soy sauce, 3 cups green beans~, 1 lime, 1 tbsp sesame oil
- stove 3+6 | Simmer {textured soy protein} and {green beans} in {3 cups water} with {½ soy sauce}.
- stove 5 | Add {rice noodles} until tender. Stir in {peanut butter}, {½ soy sauce}, {sesame oil} and the juice of {lime} until creamy.

Chickpea cutlets with slaw | 🥙 | lunch dinner | keeps 4, freezes, kids, comfort
Golden outside, chewy inside, and made from the cupboard.
1 can chickpeas, 1½ cups vital wheat gluten, ½ cup breadcrumbs, 3 tbsp soy sauce, 1 tsp smoked paprika, 3 tbsp olive oil, 6 cups cabbage, 2 carrots, 1 tbsp vinegar
- none 9 | Mash {chickpeas} with their liquid, {soy sauce} and {smoked paprika}. Knead in {vital wheat gluten} and {breadcrumbs} for 3 minutes and shape {8 cutlets}.
- stove 5+9 | Fry them gently in {½ olive oil}, covered, until firm and brown on both sides.
- none 6 | When you eat, toss {cabbage}, shredded, and {carrots}, grated, with {½ olive oil}, {vinegar} and salt and serve them beside the cutlets.

Homemade seitan roast | 🥔 | lunch dinner | keeps 4, freezes, comfort
Sunday dinner that slices thin.
2 cups vital wheat gluten, 1 can chickpeas, ¼ cup soy sauce, 1 tbsp smoked paprika, 2 lb potatoes, 4 carrots, 2 tbsp olive oil
- none 9 | Mash {chickpeas} with their liquid, {soy sauce} and {smoked paprika}. Knead in {vital wheat gluten} for 3 minutes, shape a loaf and wrap it in foil.
- oven 8+52 | Bake it at 375°F. Cut {potatoes} and {carrots} into chunks, toss them with {olive oil} and salt and roast them beside it. Let the loaf rest before you slice it.

Lentil and soy curry | 🍛 | lunch dinner | keeps 4, freezes, comfort
Thick, golden, and nothing to chop.
1½ cups dried lentils, 1 cup textured soy protein, 1 can crushed tomatoes, 4 cups spinach~, 2 tbsp curry powder, 2 tbsp olive oil, 1 tbsp ginger
- stove 3+22 | Warm {curry powder} in {olive oil} in a large pot.[ Add {ginger}, grated.] Add {dried lentils}, {crushed tomatoes} and {4 cups water} and simmer until soft.
- stove 2+5 | Stir in {textured soy protein} and {spinach} and simmer until thick. Season with salt.
`;
