/**
 * Holds the recipes built on beef, pork, lamb, ham, sausage and, in one case, ground chicken, as
 * one text constant. Each recipe moves from a title line to a tagline, a shopping line and steps,
 * and a step line puts appliance and time before its first pipe and the instruction after it.
 * Steps run in the order written and lean on one another: later ones speak of "the beef", "the
 * same pan" or "the rice" and make sense only after the step that produced them.
 */
export const MEAT = `
Beef and broccoli | 🥦 | lunch dinner | keeps 3, comfort
Tender strips in a dark, glossy sauce.
1¼ lb flank steak, 1½ lb broccoli~, 1½ cups white rice, ⅓ cup soy sauce, 2 tbsp brown sugar, 3 cloves garlic, 1 tbsp ginger, 1 tbsp sesame oil
& stove/rice_cooker 2+18 | Cook {white rice} in twice its volume of water.
- stove 8 | Slice {flank steak} thinly against the grain and sear it in {sesame oil}. Set it aside.
- stove 8 | Steam {broccoli|, in florets,} in the pan with a splash of water.[ Add {garlic}, minced.][ Add {ginger}, grated.] Return the beef with {soy sauce} and {brown sugar} and serve over the rice.

Beef taco bowl | 🌮 | lunch dinner | keeps 4, freezes, kids, comfort
Taco night that packs for lunch.
1¼ lb lean ground beef, 1½ cups white rice, 1 can black beans, 1 cup salsa, 1 cup cheddar, 2 tbsp chili powder, 2 cups romaine
& stove/rice_cooker 2+18 | Cook {white rice} in twice its volume of water with a pinch of salt.
- stove 12 | Brown {lean ground beef} in a large pan with {chili powder} and salt. Stir in {black beans}, drained, and warm them.
- none 5 | Fill a bowl for each serving with the rice and the beef. When you eat, top with {salsa}, {cheddar} and {romaine}, shredded.

Spaghetti bolognese | 🍝 | lunch dinner | keeps 4, freezes, kids, comfort
Slow flavor on a weeknight.
1 lb ground beef, 12 oz pasta, 1 can crushed tomatoes, 1 onion, 2 carrots, 3 cloves garlic, 2 tbsp tomato paste, 1 tbsp italian seasoning, ¼ cup parmesan
- stove 12 | Brown {ground beef} in a large pot and add {carrots}, finely diced.[ Add {onion}, chopped, until soft.][ Stir in {garlic}, minced.]
- stove 2+22 | Stir in {tomato paste}, {crushed tomatoes} and {italian seasoning} and simmer. Season with salt.
& stove 2+12 | Boil {pasta} in salted water and drain it.
- none 3 | Toss the pasta with the sauce.[ Sprinkle with {parmesan}.]

Steak fajita bowl | 🥩 | lunch dinner | keeps 3
Charred peppers, pink steak, lime.
1¼ lb sirloin steak, 2 red bell peppers, 1 green bell pepper, 1 onion, 1½ cups white rice, 1 tbsp smoked paprika, 2 tsp cumin, 2 tbsp olive oil, 1 lime
& stove/rice_cooker 2+18 | Cook {white rice} in twice its volume of water with a pinch of salt.
- stove 9 | Rub {sirloin steak} with {smoked paprika}, {cumin} and salt and sear it in {½ olive oil}, 3 to 4 minutes a side. Let it rest.
- stove 9 | Fry {red bell peppers} and {green bell pepper}, sliced, in {½ olive oil} until charred.[ Add {onion}, sliced.] Slice the steak, serve it over the rice and peppers and squeeze {lime} on top.

Steak with roasted potatoes | 🥩 | dinner | kids, comfort
The Friday classic, with the beans in the same pan.
1½ lb sirloin steak, 2 lb potatoes, 1 lb green beans~, 3 tbsp olive oil
- oven/air_fryer 6+28 | Cut {potatoes} into chunks, toss them with {½ olive oil} and salt and roast at 425°F until crisp.
- stove 3+9 | Salt {sirloin steak} and sear it in a very hot pan, 4 minutes a side. Let it rest.
- stove 6 | Cook {green beans} in the same pan with {½ olive oil} and a splash of water. Slice the steak.

Steak salad with tomatoes and feta | 🥗 | lunch dinner | 
A steakhouse dinner without the potato.
1½ lb sirloin steak, 2 heads romaine, 2 cups cherry tomatoes, 1 cucumber, ¾ cup feta, 3 tbsp olive oil, 2 tbsp vinegar
- stove 3+9 | Salt {sirloin steak} and sear it in a very hot pan, 4 minutes a side. Let it rest, then slice it.
- none 8 | Chop {romaine}, halve {cherry tomatoes} and slice {cucumber}. Toss with {olive oil} and {vinegar} and top with {feta} and the steak.

Beef and zucchini skillet | 🥘 | lunch dinner | keeps 4, freezes, kids, comfort
Browned beef and melted cheese, with the greens hidden in it.
1½ lb ground beef, 4 zucchini, 1½ cups cheddar, 2 tsp smoked paprika, 1 tbsp olive oil
- stove 10 | Brown {ground beef} in {olive oil} in a large pan with {smoked paprika} and salt.
- stove 7 | Add {zucchini}, diced, and cook until just soft. Melt {cheddar} over the top.

Sausage and cabbage skillet | 🌭 | lunch dinner | keeps 4, freezes, comfort
One pan, few carbs, and even better the next day.
1½ lb italian sausage, 10 cups cabbage, 2 tbsp butter, 1 tbsp dijon mustard, 1 tbsp vinegar
- stove 10 | Slice {italian sausage} and brown it in a large pan.
- stove 4+10 | Add {butter} and {cabbage}, shredded, cover and cook until soft.[ Stir in {dijon mustard}.] Finish with {vinegar} and pepper.

Cheeseburger bowl | 🍔 | lunch dinner | keeps 3, kids, comfort
The whole burger but the bun.
1½ lb ground beef, 2 heads romaine, 2 tomatoes, 1 cup cheddar, ¼ cup mayonnaise, 1 tbsp dijon mustard, 1 tsp smoked paprika
- stove 12 | Brown {ground beef} in a large pan with {smoked paprika} and salt and drain it.
- none 6 | Chop {romaine} and {tomatoes} and keep them cold. When you eat, top the salad with the beef, {cheddar} and {mayonnaise}[, stirred with {dijon mustard}].

Cheeseburgers with salad | 🍔 | dinner | kids, comfort
Four minutes a side, and nobody misses the drive-through.
1¼ lb lean ground beef, 4 burger buns, 4 slices cheddar, 2 tomatoes, 4 cups romaine, 2 tbsp olive oil, 1 tbsp vinegar
- stove 12 | Salt {lean ground beef}, shape it into {4 patties} and fry until 160°F inside. Melt {cheddar} on top.
- none 5 | Fill {burger buns} with the meat and {tomatoes}, sliced. Toss {romaine}, chopped, with {olive oil}, {vinegar} and salt and serve it on the side.

Beef and vegetable stew | 🍲 | lunch dinner | keeps 4, freezes, kids, comfort
One pot, low heat, a quiet Sunday.
1½ lb stew beef, 1½ lb potatoes, 4 carrots, 1 onion, 3 tbsp tomato paste, 4 cups chicken broth, 2 tbsp olive oil, 2 tsp italian seasoning
- stove 12 | Brown {stew beef} in {olive oil} in a heavy pot.[ Add {onion}, chopped.] Stir in {tomato paste} and {italian seasoning}.
- stove 6+75 | Add {chicken broth}, {potatoes} and {carrots}, in chunks. Simmer, covered, until the beef is tender and season with salt.

Stuffed pepper skillet | 🫑 | lunch dinner | keeps 4, freezes, kids, comfort
Stuffed peppers without the stuffing.
1¼ lb lean ground beef, 3 green bell peppers, 1 cup white rice, 1 can diced tomatoes, 1 cup cheddar, 1 tbsp smoked paprika, 1 onion
- stove 10 | Brown {lean ground beef} in a wide pot with {smoked paprika} and salt.[ Add {onion}, chopped.]
- stove 4+20 | Stir in {green bell peppers}, diced, {white rice}, {diced tomatoes} and {2 cups water}. Cover and simmer until the rice is tender, then melt {cheddar} on top.

Pork chops with green beans | 🥩 | lunch dinner | keeps 3, kids
Golden chops in a mustard pan sauce.
4 pork chops, 1½ lb green beans~, 3 tbsp olive oil, 1 tbsp dijon mustard, ½ lemon
- stove 3+9 | Salt {pork chops} and fry in {½ olive oil} until golden and 145°F inside. Let the meat rest.
- stove 8 | Cook {green beans} in the same pan with a splash of water. Stir in {½ olive oil} with the juice of {lemon}[ and {dijon mustard}] and spoon it over the meat.

Roast pork tenderloin with potatoes | 🍖 | dinner | keeps 4, kids
Sunday dinner for a weeknight price.
1½ lb pork tenderloin, 2 lb potatoes, 4 carrots, 2 tbsp olive oil, 1 tbsp italian seasoning, 2 tsp honey
- none 8 | Heat the oven to 425°F. Cut {potatoes} and {carrots} into chunks and toss with {½ olive oil} and salt.
- oven 4+28 | Rub {pork tenderloin} with {italian seasoning}, {honey} and {½ olive oil}. Roast it on the vegetables until 145°F inside, then rest and slice it.

Pulled pork rice bowls | 🍚 | lunch dinner | keeps 4, freezes, kids, comfort
The oven does the work, and a fork the rest.
2 lb pork shoulder, 1½ cups white rice, ½ cup barbecue sauce, 4 cups cabbage, 1 tbsp smoked paprika, 1 tbsp vinegar
- oven 5+150 | Rub {pork shoulder}, in large pieces, with {smoked paprika} and salt. Bake it at 325°F in a covered pot with {1 cup water} until it falls apart.
& stove/rice_cooker 2+18 | Cook {white rice} in twice its volume of water.
- none 10 | Shred the pork and stir in {barbecue sauce}. Fill a bowl for each serving with it and the rice. When you eat, toss {cabbage}, shredded, with {vinegar} and salt and put it on top.

Sausage, peppers and potatoes | 🌭 | dinner | keeps 4, kids, comfort
Crisp edges all over one sheet pan.
1¼ lb italian sausage, 1½ lb potatoes, 2 red bell peppers, 1 onion, 1 tbsp olive oil
- oven/air_fryer 8+32 | Cut {potatoes} and {red bell peppers} into chunks and toss with {olive oil} and salt.[ Add {onion}, in wedges.] Lay {italian sausage} on top and roast at 425°F until browned.

Pork fried rice | 🍚 | lunch dinner | keeps 3, kids
The takeout box, without the box.
1 lb pork chops, 1½ cups white rice, 3 eggs, 1½ cups frozen peas, 2 carrots, 3 tbsp soy sauce, 1 tbsp sesame oil, 3 green onions
& stove/rice_cooker 2+18 | Cook {white rice} in twice its volume of water and spread it out to cool.
- stove 10 | Dice {pork chops} and {carrots} and brown them in {sesame oil}.
- stove 8 | Push them aside and scramble {eggs}. Add the rice, {frozen peas} and {soy sauce} and fry until hot.[ Finish with {green onions}, sliced.]

Lamb kofta with cucumber salad | 🥙 | lunch dinner | 
Spiced lamb, cool cucumber, few carbs.
1¼ lb ground lamb, 2 tsp cumin, 1 tsp smoked paprika, 2 cucumbers, 2 tomatoes, ½ cup greek yogurt, 1 lemon, 1 tbsp olive oil
- stove 14 | Mix {ground lamb} with {cumin}, {smoked paprika} and salt, shape {12 small logs} and brown them all over.
- none 8 | Dice {cucumbers} and {tomatoes} and toss with {olive oil} and the juice of {lemon}. Serve with {greek yogurt}.

Spring roll in a bowl | 🥬 | lunch dinner | keeps 4, freezes
The filling was always the best part.
1½ lb ground chicken, 10 cups cabbage, 3 carrots, 3 tbsp soy sauce, 1 tbsp sesame oil, 1 tbsp ginger, 3 cloves garlic, 3 green onions
- stove 9 | Brown {ground chicken} in {sesame oil} in a large pan.[ Add {garlic}, minced.][ Add {ginger}, grated.]
- stove 8 | Add {cabbage}, shredded, {carrots}, grated, and {soy sauce} and toss until just soft.[ Finish with {green onions}, sliced.]

Ham and cheese melts | 🥪 | lunch | kids, comfort
Crisp bread, stretchy middle, a tomato for good manners.
8 slices sourdough bread, 12 slices ham, 8 slices cheddar, 2 tbsp butter, 2 tomatoes
- stove 10 | Fill {sourdough bread} with {ham} and {cheddar}, spread {butter} on the outsides and fry until golden.
- none 2 | Serve with {tomatoes}, sliced.

Beef and cabbage soup | 🍲 | lunch dinner | keeps 4, freezes, comfort
Hearty, filling and better every day.
1½ lb ground beef, 8 cups cabbage, 1 can diced tomatoes, 4 cups chicken broth, 1 tbsp smoked paprika
- stove 7 | Brown {ground beef} with {smoked paprika} and salt in a large pot.
- stove 4+15 | Add {cabbage}, shredded, {diced tomatoes} and {chicken broth} and simmer until soft.

Beef taco skillet | 🌮 | lunch dinner | keeps 4, freezes, kids, comfort
Taco night without anything to fold.
1½ lb lean ground beef, 2 red bell peppers~, ½ cup salsa, 1 tbsp smoked paprika, 2 tsp cumin, 1 cup cheddar?, 1 tbsp olive oil
- stove 8 | Brown {lean ground beef} in {olive oil} in a large pan with {smoked paprika}, {cumin} and salt.
- stove 5 | Add {red bell peppers|, diced,} and {salsa} and cook until soft.[ Melt {cheddar} over the top.]

Sausage and white beans | 🌭 | lunch dinner | keeps 4, freezes, kids, comfort
Quick, one pan, tastes of a slow Sunday.
1¼ lb italian sausage, 2 cans white beans, 6 cups spinach~, 2 cups cherry tomatoes
- stove 7 | Slice {italian sausage} and brown it in a large pan.
- stove 3+3 | Add {cherry tomatoes} and {white beans}, drained, and wilt {spinach} into them.

Roast sausage and broccoli | 🥦 | lunch dinner | keeps 4, kids
A little cutting; the heat does the rest.
1½ lb italian sausage, 1½ lb broccoli, 2 tbsp olive oil, 1 lemon
- oven/air_fryer 6+22 | Cut {broccoli} into florets and toss it with {olive oil} and salt. Lay {italian sausage} on top and roast at 425°F until browned. Squeeze {lemon} over it.

Sausage kale soup | 🥬 | lunch dinner | keeps 4, freezes, comfort
Creamy, peppery and good for cold evenings.
1½ lb italian sausage, 2 bunches kale, 4 cups chicken broth, ½ cup heavy cream
- stove 7 | Slice {italian sausage} and brown it in a large pot.
- stove 4+10 | Add {chicken broth} and {kale}, stripped and chopped, and simmer until soft. Stir in {heavy cream}.

Pork and green beans | 🥢 | lunch dinner | keeps 4, freezes
Salty, savory and quicker than the rice it doesn't need.
1½ lb pork tenderloin, 1½ lb green beans~, 3 tbsp soy sauce, 3 tbsp sesame oil, ½ cup peanuts, 1 tbsp ginger, 3 cloves garlic
- stove 8 | Slice {pork tenderloin} into strips and brown it in {sesame oil}.[ Add {ginger}, grated.][ Add {garlic}, minced.]
- stove 5 | Add {green beans} and a splash of water, cook until tender and stir in {soy sauce} and {peanuts}.

Meatloaf with green beans | 🥩 | lunch dinner | keeps 4, freezes, kids, comfort
Sunday's classic, in thick slices.
1½ lb lean ground beef, 2 eggs, ½ cup parmesan, 1 tbsp italian seasoning, 1½ lb green beans~, 1 tbsp olive oil
- oven 6+40 | Mix {lean ground beef} with {eggs}, {italian seasoning} and salt.[ Work in {parmesan}.] Shape a loaf and bake it at 375°F until 160°F inside.
- stove/microwave 4 | Cook {green beans} with a splash of water until tender and toss them with {olive oil}.

Beef and green beans | 🫛 | lunch dinner | keeps 4, freezes, kids
A weeknight pan with three things in it.
1¾ lb ground beef, 1½ lb green beans~, 2 tbsp tomato paste, 2 tsp smoked paprika
- stove 7 | Brown {ground beef} in a large pan with {smoked paprika} and salt.
- stove 3+5 | Stir in {tomato paste}, {green beans} and a splash of water, cover and cook until tender.

Creamy beef and spinach | 🥩 | lunch dinner | keeps 4, freezes, kids, comfort
Not far from the fridge to the plate.
1½ lb lean ground beef, 10 cups spinach~, 8 tbsp cream cheese, ½ cup parmesan, 1 tbsp olive oil
- stove 7 | Brown {lean ground beef} in {olive oil} in a large pan with salt and pepper.
- stove 3 | Wilt {spinach} into it and stir in {cream cheese} until smooth.[ Finish with {parmesan}.]
`;
