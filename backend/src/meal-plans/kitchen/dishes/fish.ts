/**
 * Holds the fish and shellfish recipes as one block of text in a compact line notation, so nothing
 * here runs or computes. A blank line parts the recipes, and each one gives a title line, a
 * tagline, a comma-separated shopping line and then its cooking steps. The shopping line and the
 * steps work as a pair: amounts stand in the first, and braces in the steps point back to those
 * foods by name. A food renamed or removed in one place therefore has to change in the other as
 * well.
 */
export const FISH = `
Salmon with asparagus | 🐟 | lunch dinner | 
One pan, no fuss, a lot of omega-3.
4 salmon fillets, 1½ lb asparagus, 2 tbsp olive oil, 1 lemon, 1 tbsp dijon mustard
- oven/air_fryer 5+12 | Rub {salmon} and {asparagus} with {olive oil} and salt[ and spread {dijon mustard} on the fish]. Roast at 400°F until the fish flakes.
- none 1 | Squeeze {lemon} over everything.

Teriyaki salmon bowl | 🍣 | lunch dinner | keeps 2, kids
Sticky salmon on warm rice.
4 salmon fillets, 1½ cups white rice, ¼ cup soy sauce, 2 tbsp honey, 1 cucumber, 1 cup frozen edamame, 2 carrots
& stove/rice_cooker 2+18 | Cook {white rice} in twice its volume of water.
- stove 10 | Sear {salmon} skin down for 5 minutes and turn. Add {soy sauce} and {honey} and spoon the glaze over the fish until sticky.
- stove/microwave 6 | Heat {frozen edamame} with a splash of water. Fill a bowl for each serving with it, the rice and the salmon. When you eat, add {cucumber}, sliced, and {carrots}, grated.

Lemon cod with potatoes | 🐟 | dinner | kids
Flaky, light and good for people who say they don't like fish.
4 cod fillets, 1½ lb potatoes, 1 lb green beans~, 3 tbsp olive oil, 1 lemon, 2 tbsp parsley
- oven/air_fryer 6+22 | Slice {potatoes} thinly, toss with {½ olive oil} and salt and roast at 425°F.
- oven/air_fryer 3+12 | Lay {cod} and {green beans} on the potatoes with {½ olive oil} and the juice of {lemon} and roast until the fish flakes.[ Scatter {parsley} on top.]

Shrimp tacos with slaw | 🌮 | lunch dinner | 
Beach food, minus the beach.
1¼ lb shrimp, 12 corn tortillas, 4 cups cabbage, ½ cup greek yogurt, 2 limes, 1 tbsp smoked paprika, 1 tbsp olive oil, 2 tbsp cilantro
- none 7 | Shred {cabbage} and toss it with {greek yogurt}, the juice of {½ limes} and salt.[ Add {cilantro}.]
- stove 7 | Toss {shrimp} with {smoked paprika} and fry it in {olive oil} until pink.
- stove 4 | Warm {corn tortillas} and fill them with slaw and shrimp. Serve with {½ limes}, in wedges.

Garlic shrimp with zucchini | 🍤 | lunch dinner | 
Juicy shrimp, and no long wait.
1½ lb shrimp, 5 zucchini, 2 tbsp butter, 4 cloves garlic, 1 lemon, 2 cups cherry tomatoes, ¼ cup parmesan
- stove 7 | Toss {zucchini}, in ribbons, in {½ butter} with {cherry tomatoes} until just soft. Set aside.
- stove 6 | Fry {shrimp} in {½ butter} until pink.[ Add {garlic}, minced, for a minute.] Toss with the zucchini and the juice of {lemon}.[ Finish with {parmesan}.]

Shrimp fried rice | 🍤 | lunch dinner | keeps 2, kids
Everything in it, nothing left over.
1¼ lb shrimp, 1½ cups white rice, 3 eggs, 1½ cups frozen peas, 2 carrots, 3 tbsp soy sauce, 1 tbsp sesame oil, 3 green onions
& stove/rice_cooker 2+18 | Cook {white rice} in twice its volume of water and spread it out to cool.
- stove 7 | Fry {shrimp} in {sesame oil} until pink and set it aside.
- stove 9 | Fry {carrots}, diced, and scramble {eggs} in the same pan. Add the rice, {frozen peas}, {soy sauce} and the shrimp.[ Finish with {green onions}, sliced.]

Tuna pasta salad | 🥗 | lunch | keeps 4, cold, kids
Cold, lemony and good for days.
12 oz pasta, 3 cans tuna, 2 cups cherry tomatoes, 1 cucumber, 3 tbsp olive oil, 1 lemon, 1 cup frozen peas
- stove 2+12 | Boil {pasta} in salted water, adding {frozen peas} for the last minute. Drain and cool under water.
- none 7 | Toss with {tuna}, drained, {cherry tomatoes}, halved, {cucumber}, diced, {olive oil} and the juice of {lemon}.

Tuna pasta bake | 🐟 | lunch dinner | keeps 3, freezes, kids, comfort
Crisp on top and creamy below.
12 oz pasta, 3 cans tuna, 1 can crushed tomatoes, 2 cups cottage cheese, 2 cups mozzarella, 1 cup frozen peas
- stove 2+11 | Boil {pasta} in salted water and drain it.
- oven 6+20 | Mix it with {tuna}, drained, {crushed tomatoes}, {cottage cheese} and {frozen peas} in a baking dish, cover with {mozzarella} and bake at 400°F until golden.

Cod and tomato stew | 🍲 | lunch dinner | keeps 3, freezes
Light, bright and full of fish.
1¾ lb cod fillets, 1 can crushed tomatoes, 1½ lb potatoes, 1 can white beans, 1 onion, 2 tbsp olive oil, 1 tsp smoked paprika, 2 tbsp parsley
- stove 9 | Fry {potatoes}, diced small, in {olive oil} with {smoked paprika} in a large pot.[ Add {onion}, chopped.]
- stove 3+18 | Add {crushed tomatoes}, {white beans}, drained, and {1 cup water} and simmer until the potatoes are soft.
- stove 2+6 | Lay in {cod}, in pieces, and simmer until the fish flakes.[ Scatter {parsley} on top.]

Tuna white bean salad | 🥗 | lunch dinner | keeps 3, cold
A few cans, some lemon, no stove.
3 cans tuna, 2 cans white beans, 2 cups cherry tomatoes, ½ red onion, 3 tbsp olive oil, 1 lemon, 4 cups romaine
- none 10 | Drain {tuna} and {white beans} and toss them with {cherry tomatoes}, halved, {olive oil} and the juice of {lemon}.[ Add {red onion}, thinly sliced.] When you eat, serve it on {romaine}, chopped.

Tuna avocado salad | 🥑 | lunch dinner | 
Creamy without the mayo, and no cooking.
3 cans tuna, 3 avocados, 1 cucumber, 1 lime, 2 heads romaine, 2 tbsp olive oil
- none 10 | Mash {avocados} with the juice of {lime} and salt. Fold in {tuna}, drained, and {cucumber}, diced.
- none 3 | Chop {romaine}, dress it with {olive oil} and spoon the tuna on top.

Tuna melts | 🥪 | lunch | kids, comfort
The diner's best, made at home.
3 cans tuna, ¼ cup mayonnaise, 8 slices whole wheat bread, 8 slices cheddar, 2 stalks celery, 1 tbsp olive oil
- none 5 | Mix {tuna}, drained, with {mayonnaise}.[ Add {celery}, finely diced.] Divide it between {whole wheat bread} with {cheddar}.
- stove 8 | Brush the outsides with {olive oil} and fry until golden and melted.

Baked tilapia with tomatoes and olives | 🐟 | lunch dinner | keeps 2
Mediterranean, mild and low in carbs.
4 tilapia fillets, 3 cups cherry tomatoes, ½ cup olives, 3 tbsp olive oil, 2 tsp oregano, 6 cups spinach~
- oven 6+16 | Lay {tilapia} in a dish with {cherry tomatoes}, {olives}, {oregano} and {olive oil} and bake at 400°F until the fish flakes.
- stove/microwave 3 | Wilt {spinach} with a pinch of salt and serve the fish on it.

Thai coconut shrimp soup | 🍜 | lunch dinner | keeps 2
Bright, sour and creamy, with noodles at the bottom.
1 lb shrimp, 8 oz rice noodles, 1 can coconut milk, 3 cups vegetable broth, 2 tbsp thai curry paste, 1 red bell pepper~, 2 limes, 2 tbsp cilantro
- stove 8 | Fry {thai curry paste} until it smells good, then add {coconut milk}, {vegetable broth} and {red bell pepper|, sliced,} and simmer.
- stove 6 | Add {rice noodles} and {shrimp} until the shrimp is pink. Add the juice of {limes}.[ Scatter {cilantro} on top.]

Salmon quinoa salad | 🥗 | lunch dinner | keeps 2, cold
Good cold, better on the balcony.
4 salmon fillets, 1½ cups quinoa, 1 cucumber, 6 cups spinach, 3 tbsp olive oil, 1 lemon, 2 tbsp parsley
& stove/rice_cooker 2+16 | Cook {quinoa} in twice its volume of water with a pinch of salt.
- oven/stove/air_fryer 3+12 | Season {salmon} and cook at 400°F or in a pan until the fish flakes.
- none 6 | Toss the quinoa with {spinach}, {cucumber}, diced, {olive oil} and the juice of {lemon}.[ Add {parsley}.] Flake the salmon over it.

Tuna couscous salad | 🥗 | lunch dinner | keeps 4, cold, kids
Hot water does the cooking.
1½ cups couscous, 3 cans tuna, 2 cups cherry tomatoes, 1 cucumber, 3 tbsp olive oil, 1 lemon
- stove/microwave 2+6 | Pour {2 cups boiling water} over {couscous}, cover and fluff.
- none 7 | Toss it with {tuna}, drained, {cherry tomatoes}, halved, {cucumber}, diced, {olive oil}, the juice of {lemon} and salt.

Cod in coconut curry | 🐟 | lunch dinner | keeps 3, freezes
Gentle fish, golden sauce, no rice needed.
1½ lb cod fillets, 1½ cans coconut milk, 1 tbsp curry powder, 8 cups spinach~, 1 lime, 1 tbsp ginger
- stove 3+5 | Simmer {coconut milk} with {curry powder} and salt in a wide pan.[ Add {ginger}, grated.]
- stove 3+7 | Lay in {cod}, in pieces, and {spinach}, cover and simmer until the fish flakes. Finish with the juice of {lime}.

Tuna broccoli bake | 🥦 | lunch dinner | keeps 3, freezes, kids, comfort
Melted cheese over things that keep you full.
3 cans tuna, 1½ lb broccoli~, 4 eggs, 2 cups cheddar, 8 tbsp cream cheese
- stove/microwave 4+3 | Steam {broccoli|, in small florets,} until nearly soft and drain it well.
- oven 5+20 | Mix it in a baking dish with {tuna}, drained, {eggs} and {cream cheese}, cover with {cheddar} and bake at 400°F until golden.

Tuna egg salad | 🥗 | lunch | keeps 4, cold
Two cupboard heroes in one bowl.
3 cans tuna, 6 eggs, ½ cup mayonnaise, 1 cucumber, 1 tbsp dijon mustard, 1 head romaine
- stove 2+11 | Boil {eggs} for 10 minutes and cool in ice water.
- none 6 | Peel, chop and mix with {tuna}, drained, and {mayonnaise}.[ Stir in {dijon mustard}.] When you eat, serve it on {romaine} with {cucumber}, sliced.
`;
