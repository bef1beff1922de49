/**
 * Chicken and turkey dishes as one template string, in the same line-based notation as the
 * plant-protein dishes: title fields, blurb, ingredient list, then steps whose braces cite that
 * list. The dishes range from assembled sandwiches and wraps through skillets and sheet pans to
 * one-pot stews. Steps run from top to bottom, and later ones often pick up what an earlier one
 * set aside or left in the pot, so their order matters. Ingredient names, amounts and step text
 * depend on each other within a dish, while no dish refers to another.
 */
export const POULTRY = `
Turkey and black bean chili | 🌶️ | lunch dinner | keeps 4, freezes, kids, comfort
Thick, smoky and better on the second day.
1¼ lb ground turkey, 1 onion, 3 cloves garlic, 1 red bell pepper~, 2 cans black beans, 1 can crushed tomatoes, 2 tbsp chili powder, 2 tsp cumin, 1 tbsp olive oil
- stove 10 | Brown {ground turkey} in {olive oil} in a large pot.[ Soften {onion}, chopped, with it.][ Stir in {garlic}, minced.]
- stove 4+25 | Add {red bell pepper|, diced}, {black beans}, drained, {crushed tomatoes}, {chili powder} and {cumin}. Simmer until thick and season with salt.

Sheet-pan chicken and vegetables | 🍗 | lunch dinner | keeps 4, kids
Everything roasts on one pan while you do something else.
1½ lb chicken thighs, 1 lb potatoes, 1 lb broccoli, 2 carrots, 2 tbsp olive oil, 2 tsp italian seasoning, 1 lemon
- none 8 | Cut {potatoes} and {carrots} into chunks and {broccoli} into florets.
- oven/air_fryer 4+32 | Toss {chicken thighs} and the vegetables with {olive oil}, {italian seasoning} and salt. Roast at 425°F until the chicken is 165°F inside and squeeze {lemon} over it.

Chicken burrito bowl | 🌯 | lunch dinner | keeps 4, kids
Rice, beans, chicken, salsa: all the best parts.
1½ lb chicken breast, 1½ cups white rice, 1 can black beans, 1 cup frozen corn, 1 cup salsa, 1 tbsp chili powder, 1 tbsp olive oil, ½ cup cheddar, 1 lime
& stove/rice_cooker 2+18 | Cook {white rice} in twice its volume of water with a pinch of salt.
- stove 12 | Dice {chicken breast}, toss it with {chili powder} and salt and brown it in {olive oil}.
- stove/microwave 5 | Warm {black beans}, drained, with {frozen corn}. Fill a bowl for each serving with the rice, the beans and the chicken. When you eat, top with {salsa}, {cheddar} and the juice of {lime}.

Chicken tikka masala | 🍛 | lunch dinner | keeps 4, freezes, comfort
Creamy tomato sauce over rice, no takeout needed.
1½ lb chicken thighs, 1½ cups white rice, 1 can crushed tomatoes, ½ cup heavy cream, 1 onion, 3 cloves garlic, 1 tbsp ginger, 2 tbsp curry powder, 1 tbsp butter
& stove/rice_cooker 2+18 | Cook {white rice} in twice its volume of water with a pinch of salt.
- stove 10 | Cut {chicken thighs} into pieces and brown them in {butter} with {curry powder}.[ Add {onion}, chopped, until soft.][ Stir in {garlic}, minced.][ Add {ginger}, grated.]
- stove 2+15 | Pour in {crushed tomatoes} and simmer. Stir in {heavy cream}, season with salt and serve over the rice.

Lemon herb chicken with green beans | 🍋 | lunch dinner | keeps 3, kids
Crisp chicken, bright lemon, no fuss.
1¾ lb chicken thighs, 1½ lb green beans~, 1 lemon, 2 tbsp olive oil, 2 tsp italian seasoning, ¼ cup parmesan
- stove 3+12 | Season {chicken thighs} with {italian seasoning} and salt and fry them in {olive oil} until golden on both sides and 165°F inside.
- stove 6 | Cook {green beans} in the same pan with a splash of water. Finish with the juice of {lemon}[ and {parmesan}].

Chicken and broccoli stir-fry | 🥦 | lunch dinner | keeps 3, kids
Glossy, quick and cheaper than delivery.
1½ lb chicken breast, 1½ lb broccoli~, 1½ cups white rice, ¼ cup soy sauce, 2 tbsp honey, 3 cloves garlic, 1 tbsp ginger, 1 tbsp sesame oil
& stove/rice_cooker 2+18 | Cook {white rice} in twice its volume of water.
- stove 10 | Slice {chicken breast} thinly and brown it in {sesame oil}.[ Add {garlic}, minced.][ Add {ginger}, grated.]
- stove 7 | Add {broccoli|, in small florets,} and a splash of water. Stir in {soy sauce} and {honey}, cook until glossy and serve over the rice.

Chicken noodle soup | 🍲 | lunch dinner | keeps 4, kids, comfort
The one that makes a cold day better.
1¼ lb chicken thighs, 3 carrots, 3 stalks celery, 1 onion, 8 cups chicken broth, 8 oz egg noodles, 1 tbsp olive oil, 2 tbsp parsley
- stove 8 | Heat {olive oil} in a large pot and soften {carrots}, sliced.[ Add {onion}, chopped.][ Add {celery}, sliced.]
- stove 2+20 | Add {chicken thighs} and {chicken broth} and simmer until the chicken is tender. Take it out and shred it.
- stove 2+7 | Cook {egg noodles} in the soup, return the chicken and season with salt and pepper.[ Scatter {parsley} on top.]

Buffalo chicken salad | 🥗 | lunch dinner | 
Hot chicken, cold crunch.
1½ lb chicken breast, 2 heads romaine, 2 stalks celery, 2 carrots, ¼ cup hot sauce, 1 tbsp butter, ½ cup greek yogurt, 1 avocado
- stove 12 | Slice {chicken breast}, brown it in {butter} and toss it with {hot sauce}.
- none 8 | Chop {romaine} and slice {carrots} and {avocado}.[ Slice {celery}.] Toss with {greek yogurt}, thinned with a little water and salted, and put the chicken on top.

Creamy chicken with spinach | 🍗 | lunch dinner | keeps 4, freezes, comfort
Tender chicken in a sauce that needs no pasta.
2 lb chicken thighs, 8 cups spinach~, ½ cup heavy cream, ½ cup parmesan, 2 tbsp butter, 3 cloves garlic
- stove 12 | Cut {chicken thighs} into pieces, salt them and brown them in {butter}.[ Add {garlic}, minced.]
- stove 4+8 | Pour in {heavy cream}, simmer until the chicken is tender and wilt {spinach} into it.[ Stir in {parmesan}.]

Chicken Caesar wraps | 🌯 | lunch | kids
Lunch that survives a backpack.
3 cups rotisserie chicken, 1 head romaine, 4 flour tortillas, ½ cup greek yogurt, ½ cup parmesan, 1 lemon, 2 tsp dijon mustard
- none 10 | Whisk {greek yogurt} with the juice of {lemon}, salt and pepper.[ Whisk in {dijon mustard}.][ Stir in {parmesan}.] Toss it with {rotisserie chicken}, shredded, and {romaine}, chopped.
- none 3 | Fill {flour tortillas} and roll up tightly.

Greek chicken pitas | 🥙 | lunch dinner | keeps 3
Lemony chicken, cool yogurt, soft bread.
1½ lb chicken thighs, 4 pitas, 1 cucumber, 2 tomatoes, 1 cup greek yogurt, 1 lemon, 2 tsp oregano, 1 tbsp olive oil, ½ red onion
- stove/air_fryer 3+13 | Toss {chicken thighs} with {oregano}, {olive oil} and salt and cook in a pan or at 400°F until golden and 165°F inside.
- none 8 | Dice {cucumber} and {tomatoes}.[ Slice {red onion} thinly.] Mix {greek yogurt} with the juice of {lemon}. When you eat, fill {pitas} with everything.

Turkey taco lettuce cups | 🌮 | lunch dinner | kids
All the taco, none of the shell.
1½ lb ground turkey, 2 heads romaine, 1 tbsp cumin, 1 tbsp smoked paprika, 2 tomatoes, 1 avocado, ¾ cup cheddar, 1 lime
- stove 12 | Brown {ground turkey} in a large pan with {cumin}, {smoked paprika} and salt.
- none 6 | Separate {romaine} into leaves. Fill them with the turkey, {tomatoes}, diced, {avocado}, sliced, and {cheddar} and squeeze {lime} over them.

Turkey meatballs with spaghetti | 🍝 | lunch dinner | keeps 4, freezes, kids, comfort
Baked, not fried, and everyone asks for more.
1¼ lb ground turkey, ½ cup breadcrumbs, 1 egg, 12 oz pasta, 3 cups marinara sauce, ¼ cup parmesan, 2 tsp italian seasoning
- none 8 | Mix {ground turkey}, {breadcrumbs}, {egg}, {italian seasoning} and salt and roll {16 meatballs}.
- oven/air_fryer 1+18 | Bake the meatballs at 400°F until 165°F inside.
& stove 2+12 | Boil {pasta} in salted water and drain it.
- stove 5 | Warm the meatballs in {marinara sauce} and serve them on the pasta.[ Sprinkle with {parmesan}.]

Chicken sausage gnocchi | 🍝 | dinner | keeps 3, kids, comfort
One pan of pillowy gnocchi.
12 oz chicken sausage, 1½ lb gnocchi, 6 cups spinach~, 2 cups cherry tomatoes, 1 tbsp olive oil, ¼ cup parmesan
- stove 12 | Slice {chicken sausage} and brown it in {olive oil} with {gnocchi} until crisp.
- stove 5 | Add {cherry tomatoes} until they burst and wilt {spinach} into the pan.[ Finish with {parmesan}.]

Barbecue chicken pita pizzas | 🍕 | dinner | kids, comfort
The pizza that never lasts until breakfast.
8 pitas, 2 cups rotisserie chicken, ½ cup barbecue sauce, 2½ cups mozzarella, ½ red onion
- oven/air_fryer 8+10 | Spread {barbecue sauce} on {pitas}. Top with {rotisserie chicken}, shredded, and {mozzarella} and bake at 425°F until bubbling.[ Scatter {red onion}, in thin rings, on top.]

Turkey avocado sandwich | 🥪 | lunch | kids
Stacked high, soon done.
8 slices whole wheat bread, 12 slices deli turkey, 2 avocados, 2 tomatoes, 1 tbsp dijon mustard
- none 8 | Slice {avocados} and {tomatoes}.[ Spread {dijon mustard} on the bread.] Layer them with {deli turkey} between {whole wheat bread}.

Chicken coconut curry | 🍛 | lunch dinner | keeps 4, freezes
Silky, fragrant and mild enough for a weeknight.
1½ lb chicken thighs, 1½ cups white rice, 1 can coconut milk, 2 tbsp thai curry paste, 1 red bell pepper~, 2 cups green beans~, 1 lime
& stove/rice_cooker 2+18 | Cook {white rice} in twice its volume of water.
- stove 8 | Fry {thai curry paste} until it smells good and add {chicken thighs}, in pieces.
- stove 3+14 | Pour in {coconut milk} with {red bell pepper|, sliced,} and {green beans}. Simmer until the chicken is tender, add the juice of {lime} and serve over the rice.

BBQ chicken drumsticks with slaw | 🍗 | dinner | keeps 4, kids, comfort
Sticky fingers for little money.
8 chicken drumsticks, ½ cup barbecue sauce, 4 cups cabbage, 2 carrots, 3 tbsp mayonnaise, 1 tbsp vinegar
- oven/air_fryer 4+36 | Salt {chicken drumsticks} and roast at 425°F until 175°F inside. Brush with {barbecue sauce} for the last 5 minutes.
- none 8 | Shred {cabbage} and grate {carrots}. Toss with {mayonnaise}, {vinegar} and salt and keep the slaw cold.

Chicken cauliflower fried rice | 🍚 | lunch dinner | keeps 3
Tastes of fried rice, with a pile of vegetables in it.
1½ lb chicken breast, 6 cups frozen cauliflower rice, 4 eggs, 1 red bell pepper~, 3 tbsp soy sauce, 1 tbsp sesame oil, 3 green onions
- stove 10 | Dice {chicken breast} and brown it in {sesame oil}. Add {red bell pepper|, diced}.
- stove 8 | Add {frozen cauliflower rice} and fry until dry. Push it aside, scramble {eggs}, then toss it all with {soy sauce}.[ Finish with {green onions}, sliced.]

Chicken zucchini skillet | 🥒 | lunch dinner | keeps 3
Golden chicken, melted cheese and a pile of zucchini.
1¾ lb chicken breast, 4 zucchini, 2 cups cherry tomatoes, 1 cup mozzarella, 2 tbsp olive oil, 2 tsp italian seasoning
- stove 12 | Dice {chicken breast}, season it with {italian seasoning} and salt and brown it in {olive oil}.
- stove 8 | Add {zucchini}, in half moons, and {cherry tomatoes} and cook until just soft. Melt {mozzarella} over the top.

Turkey burgers with sweet potato wedges | 🍔 | dinner | kids, comfort
Juicy burgers and crisp wedges, made at home.
1¼ lb ground turkey, 4 burger buns, 3 sweet potatoes, 2 tomatoes, 1 tsp smoked paprika, 2 tbsp olive oil, 4 slices cheddar
- oven/air_fryer 6+25 | Cut {sweet potatoes} into wedges, toss with {olive oil}, {smoked paprika} and salt and roast at 425°F until crisp.
- stove 12 | Salt {ground turkey}, shape it into {4 patties} and fry until 165°F inside. Melt {cheddar} on top.
- none 3 | Fill {burger buns} with the meat and {tomatoes}, sliced.

Chicken quinoa power bowl | 🥗 | lunch dinner | keeps 4, cold
Chicken, grains and greens, packed for the desk.
1½ lb chicken breast, 1½ cups quinoa, 4 cups kale, 1 cucumber, 2 carrots, 2 tbsp olive oil, 1 lemon, ¼ cup pumpkin seeds
& stove/rice_cooker 2+16 | Cook {quinoa} in twice its volume of water with a pinch of salt.
- stove/oven 3+14 | Season {chicken breast} and cook it in {½ olive oil}, in a pan or at 425°F, until 165°F inside. Slice it.
- none 8 | Rub {kale}, chopped, with {½ olive oil} and the juice of {lemon}. Fill a bowl for each serving with the quinoa, the kale, {cucumber}, diced, and {carrots}, grated, and top with the chicken and {pumpkin seeds}.

Salsa chicken with beans | 🍗 | lunch dinner | keeps 4, freezes, kids, comfort
Four things in a pot, and it shreds itself.
1½ lb chicken thighs, 2 cans black beans, 1½ cups salsa, 1½ cups frozen corn, 2 tsp cumin
- stove 3+20 | Put {chicken thighs}, {black beans}, drained, {salsa} and {cumin} into a large pot, cover and simmer until the chicken is tender.
- stove 4 | Shred the chicken with two forks and stir in {frozen corn} until hot.

Chicken white bean soup | 🍲 | lunch dinner | keeps 4, freezes, kids, comfort
Creamy from the beans, not from cream.
1½ lb chicken thighs, 2 cans white beans, 4 cups chicken broth, 2 cups frozen corn, 2 tsp cumin, 1 lime, 2 tbsp cilantro
- stove 3+20 | Put {chicken thighs}, {chicken broth} and {cumin} into a large pot and simmer until the chicken is tender.
- stove 5 | Shred the chicken and mash some of {white beans}, drained. Heat them in the soup with {frozen corn} and the juice of {lime}.[ Scatter {cilantro} on top.]

One-pot turkey pasta | 🍝 | lunch dinner | keeps 4, freezes, kids, comfort
The pasta cooks in its own sauce: one pot to wash.
1¼ lb ground turkey, 12 oz pasta, 3 cups marinara sauce, 6 cups spinach~, 1 tbsp olive oil
- stove 6 | Brown {ground turkey} in {olive oil} in a large pot with a pinch of salt.
- stove 3+13 | Add {pasta}, {marinara sauce} and {4 cups water}, cover and cook until tender, stirring now and then. Wilt {spinach} into it.

Turkey quinoa skillet | 🥘 | lunch dinner | keeps 4, freezes, kids
Everything goes into one pan, quinoa and all.
1¼ lb ground turkey, 1 cup quinoa, 1 can black beans, 1½ cups salsa, 1 tbsp chili powder, 1 tbsp olive oil
- stove 6 | Brown {ground turkey} in {olive oil} in a wide pot with {chili powder}.
- stove 2+18 | Stir in {quinoa}, {black beans}, drained, {salsa} and {2 cups water}. Cover and simmer until the quinoa is tender.

Chicken sausage lentils | 🍲 | lunch dinner | keeps 4, freezes, comfort
A bistro plate from one pot.
12 oz chicken sausage, 1½ cups dried lentils, 3 carrots, 1 can diced tomatoes, 1 tbsp olive oil, 1 tbsp dijon mustard
- stove 7 | Slice {chicken sausage} and brown it in {olive oil} in a large pot with {carrots}, diced.
- stove 2+25 | Add {dried lentils}, {diced tomatoes} and {4 cups water} and simmer until soft.[ Stir in {dijon mustard}.] Season with salt.

Coconut chicken soup | 🥥 | lunch dinner | keeps 4, freezes
Silky, a little sour, and low in carbs.
2 lb chicken thighs, 1 can coconut milk, 2 cups chicken broth, 3 cups green beans~, 1 tbsp ginger, 1 tbsp thai curry paste, 1 lime
- stove 6 | Cut {chicken thighs} into strips and fry them with {thai curry paste} in a large pot.[ Add {ginger}, grated.]
- stove 2+12 | Add {coconut milk}, {chicken broth} and {green beans} and simmer until tender. Finish with the juice of {lime}.

Chicken cabbage stir-fry | 🥬 | lunch dinner | keeps 4, freezes
A mountain of cabbage that turns into dinner.
2 lb chicken thighs, 8 cups cabbage, 3 tbsp soy sauce, 2 tbsp sesame oil, 1 tbsp ginger, 3 cloves garlic
- stove 7 | Cut {chicken thighs} into strips and brown them in {sesame oil}.[ Add {ginger}, grated.][ Add {garlic}, minced.]
- stove 6 | Add {cabbage}, shredded, and {soy sauce} and toss until just soft.

Broccoli chicken bake | 🥦 | lunch dinner | keeps 4, freezes, kids, comfort
Bubbling, golden and low in carbs.
1¾ lb chicken breast, 1½ lb broccoli~, 4 tbsp cream cheese, 1½ cups cheddar
- oven 9+28 | Dice {chicken breast} and mix it in a baking dish with {cream cheese}, salt, pepper and {broccoli|, in small florets}. Cover with {cheddar} and bake at 400°F until the chicken is 165°F inside.

Turkey zucchini meatballs | 🧆 | lunch dinner | keeps 4, freezes, kids
Juicy, green-flecked and good from the freezer.
1¾ lb ground turkey, 2 zucchini, 1 egg, 1 can crushed tomatoes, 2 tsp italian seasoning, 2 tbsp olive oil
- none 9 | Grate {zucchini}, press dry and mix with {ground turkey}, {egg}, {italian seasoning} and salt and roll {20 meatballs}.
- oven/air_fryer/stove 2+16 | Brush them with {½ olive oil} and cook them at 400°F or in a pan until golden and 165°F inside.
- stove/microwave 2+5 | Simmer {crushed tomatoes} with {½ olive oil} and salt and add the meatballs.

Chicken with olives | 🫒 | lunch dinner | keeps 4, freezes
Little work for a pot that smells of the south.
2 lb chicken thighs, 1 can diced tomatoes, ¾ cup olives, 2 tbsp olive oil, 2 tsp oregano, 6 cups spinach~
- stove 4+20 | Put {chicken thighs}, {diced tomatoes}, {olives}, {olive oil} and {oregano} into a wide pot, cover and simmer until the chicken is tender.
- stove 2 | Wilt {spinach} into it and season with salt.

Lemon chicken with kale | 🍋 | lunch dinner | keeps 4, freezes
Golden chicken on greens that soak up the pan.
2 lb chicken thighs, 2 bunches kale, 3 tbsp olive oil, 1 lemon, 3 cloves garlic
- stove 7 | Cut {chicken thighs} into strips, salt them and brown them in {olive oil}.[ Add {garlic}, sliced.]
- stove 4+5 | Add {kale}, stripped and chopped, and a splash of water, cover and cook until soft. Finish with the juice of {lemon}.

Cheesy salsa chicken | 🍗 | lunch dinner | keeps 4, freezes, kids, comfort
Three things in a pot, one thing on top.
2 lb chicken thighs, 1 cup salsa, 1½ cups cheddar, 4 cups spinach~
- stove 3+20 | Put {chicken thighs} and {salsa} into a wide pot, cover and simmer until the chicken is tender.
- stove 3 | Shred the chicken, wilt {spinach} into it and melt {cheddar} over the top.

Buffalo chicken pot | 🌶️ | lunch dinner | keeps 4, freezes, comfort
The wings' flavor without the bones or the fryer.
2 lb chicken thighs, ¼ cup hot sauce, 8 tbsp cream cheese, 4 cups frozen cauliflower rice
- stove 3+18 | Put {chicken thighs}, {hot sauce} and a splash of water into a wide pot, cover and simmer until the chicken is tender.
- stove 5 | Shred the chicken and stir in {cream cheese} and {frozen cauliflower rice} until hot and creamy.

Chicken and rice pot | 🍗 | lunch dinner | keeps 4, freezes, kids, comfort
Everybody's grandmother had one of these.
1¼ lb chicken thighs, 2 cups white rice, 3 carrots, 1 onion, 1 tbsp olive oil, 2 tsp smoked paprika
- stove 7 | Cut {chicken thighs} into pieces and brown them in {olive oil} with {smoked paprika} and salt in a large pot.[ Add {onion}, chopped.]
- stove 3+18 | Add {white rice}, {carrots}, diced, and {4 cups water}, cover and simmer until the rice is tender.
`;
