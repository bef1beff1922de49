/**
 * What dishes are made of, one food a line:
 *
 *   name | aisle | what it holds | pack and its grams | its price | grams of its measures | what is in it
 *
 * - What it holds is a food of the food table, `x0.75` when a gram of what is bought makes so much of it, or the
 *   calories, protein, carbohydrates and fat of 100 g / their micronutrients in the order of `MICRO_KEYS`.
 * - Prices are those of a cheap chain, in dollars. A pack that is called by a unit is sold loose: by the `lb`, the
 *   `head`, or `each`.
 * - `each` is one piece. Pounds, ounces and grams go without saying.
 * - What is in it decides who may eat it (`beef`, `gluten`, `fodmap` … in `diets.ts`) and which dislikes it meets.
 */
export const GROCERY_TABLE = `
Chicken breast | meat | Chicken breast, raw | lb 454 | 2.99 | each 225 | poultry chicken
Chicken thighs | meat | Chicken thigh, raw | lb 454 | 2.49 | each 110 | poultry chicken
Chicken drumsticks | meat | Chicken drumstick, cooked x0.55 | lb 454 | 1.39 | each 115 | poultry chicken
Ground turkey | meat | Ground turkey, cooked x0.75 | lb 454 | 3.80 | | poultry turkey
Ground chicken | meat | Chicken thigh, raw | lb 454 | 4.24 | | poultry chicken
Deli turkey | meat | Deli turkey | 1 lb pack 454 | 5.48 | slice 28 | poultry turkey
Rotisserie chicken | meat | 165 31 0 3.6 / 0 0 330 256 15 1 29 1 6 0 0.1 0.3 | each 600 | 5.97 | cup 140 | poultry chicken garlic fodmap
Turkey bacon | meat | Turkey bacon, cooked x0.6 | 12 oz pack 340 | 3.47 | slice 14 | poultry turkey bacon
Chicken sausage | meat | 165 15 3 10 / 0 1 800 200 20 1 20 1.5 20 0 0.1 0.5 | 12 oz pack 340 | 4.48 | each 85 | poultry chicken sausage garlic fodmap
Ground beef | meat | Ground beef (80% lean), raw | lb 454 | 5.14 | | beef
Lean ground beef | meat | Lean ground beef (93%), cooked x0.75 | lb 454 | 6.72 | | beef
Sirloin steak | meat | Sirloin steak, cooked x0.72 | lb 454 | 8.97 | each 225 | beef steak
Flank steak | meat | 155 21 0 7.5 / 0 0 54 330 22 1.6 22 3.9 0 0 0.1 1 | lb 454 | 9.47 | | beef steak
Stew beef | meat | 140 21 0 6 / 0 0 70 330 13 2.2 21 5.5 0 0 0.1 2.4 | lb 454 | 7.12 | | beef
Pork chops | meat | Pork chop, cooked x0.72 | lb 454 | 3.47 | each 150 | pork
Pork tenderloin | meat | 120 21 0 3.5 / 0 0 53 399 5 1 27 1.9 0 0 0.2 0.5 | lb 454 | 4.28 | | pork
Pork shoulder | meat | 186 17 0 12.5 / 0 0 65 302 15 1.1 18 2.7 2 0.7 0.7 0.7 | lb 454 | 2.19 | | pork
Italian sausage | meat | Italian sausage, cooked x0.85 | 1 lb pack 454 | 4.47 | each 90 | pork sausage garlic fodmap
Bacon | meat | Bacon, cooked x0.35 | 12 oz pack 340 | 4.97 | slice 28 | pork
Ham | meat | Sliced ham | 1 lb pack 454 | 4.48 | slice 28 | pork
Ground lamb | meat | 230 18 0 17 / 0 0 59 222 16 1.6 21 3.4 0 0 0.1 2.3 | lb 454 | 8.47 | | lamb
Salmon fillets | meat | Salmon, raw | each 150 | 2.81 | each 150 | fish seafood salmon
Cod fillets | meat | Cod, cooked x0.8 | each 130 | 1.93 | each 130 | fish seafood cod
Tilapia fillets | meat | Tilapia, cooked x0.8 | each 115 | 1.14 | each 115 | fish seafood tilapia
Shrimp | meat | Shrimp, cooked x0.85 | lb 454 | 6.48 | | shellfish seafood prawn
Smoked salmon | meat | Smoked salmon | 4 oz pack 113 | 5.47 | | fish seafood salmon
Firm tofu | produce | Tofu, firm | 14 oz block 397 | 1.98 | block 397 | soy tofu meatfree
Tempeh | produce | Tempeh | 8 oz pack 227 | 2.98 | pack 227 | soy meatfree
Seitan | produce | 130 24 6 1.8 / 1 0 400 100 30 2 20 1 0 0 0 0 | 8 oz pack 227 | 3.98 | pack 227 | seitan gluten wheat soy fodmap meatfree
Plant-based ground | meat | 204 18.6 7 12.4 / 1.8 0 340 300 90 3.7 25 2 0 0 0 0 | 16 oz pack 454 | 7.48 | | pea fodmap seedoil meatfree

Eggs | dairy | Egg | dozen 600 | 2.74 | each 50 | egg whole
Egg whites | dairy | Egg whites | 16 oz carton 454 | 3.24 | cup 243, tbsp 15 | egg
Milk | dairy | 2% milk | half gallon 1950 | 1.78 | cup 244, tbsp 15 | dairy fodmap
Soy milk | dairy | Soy milk | half gallon 1940 | 3.27 | cup 243, tbsp 15 | soy fodmap
Almond milk | dairy | Almond milk, unsweetened | half gallon 1940 | 2.97 | cup 243, tbsp 15 | nuts almond
Oat milk | dairy | 48 0.8 6.7 2.1 / 0.8 2.9 42 148 148 0.3 6 0.1 85 0 1.5 0.5 | half gallon 1940 | 3.24 | cup 243, tbsp 15 | fodmap seedoil
Rice milk | dairy | 47 0.3 9.2 1 / 0.3 5.3 39 27 118 0.2 11 0.1 63 0 1 0.6 | half gallon 1940 | 3.48 | cup 243, tbsp 15 | rice
Greek yogurt | dairy | Greek yogurt, nonfat | 32 oz tub 907 | 4.47 | cup 245, tbsp 15 | dairy fodmap
Soy yogurt | dairy | 66 4.6 4.5 2.7 / 0.6 2 35 150 120 1 25 0.4 0 0 1 0.4 | 24 oz tub 680 | 4.47 | cup 245, tbsp 15 | soy fodmap
Coconut yogurt | dairy | 88 0.8 7 6.2 / 0 5 20 50 120 0.2 5 0.1 0 0 1 0.4 | 24 oz tub 680 | 4.97 | cup 245, tbsp 15 | coconut
Cottage cheese | dairy | Cottage cheese | 24 oz tub 680 | 3.12 | cup 220, tbsp 14 | dairy fodmap cheese
Cream cheese | dairy | Cream cheese | 8 oz block 227 | 1.97 | tbsp 14.5 | dairy fodmap cheese
Cheddar | dairy | Cheddar cheese | 8 oz block 227 | 2.22 | cup 113, tbsp 7, slice 21 | dairy cheese
Mozzarella | dairy | Mozzarella | 8 oz block 227 | 2.22 | cup 113, tbsp 7, slice 28 | dairy cheese
String cheese | dairy | String cheese | 12 sticks 340 | 3.72 | each 28 | dairy cheese whole
Parmesan | dairy | Parmesan, grated | 8 oz tub 227 | 3.48 | cup 100, tbsp 6 | dairy cheese
Feta | dairy | Feta cheese | 6 oz tub 170 | 3.12 | cup 150, tbsp 9 | dairy cheese
Goat cheese | dairy | Goat cheese | 4 oz log 113 | 2.98 | tbsp 14 | dairy fodmap cheese
Halloumi | dairy | 321 22 2 25 / 0 2 1100 80 700 0.3 25 3 200 0 0.3 1.5 | 8 oz block 227 | 5.97 | | dairy cheese
Butter | dairy | Butter | 1 lb box 454 | 3.97 | tbsp 14, tsp 4.7 | dairy
Sour cream | dairy | Sour cream | 16 oz tub 454 | 2.12 | cup 230, tbsp 14 | dairy fodmap
Heavy cream | dairy | Heavy cream | pint carton 473 | 3.12 | cup 238, tbsp 15 | dairy fodmap

Onion | produce | Onion | lb 454 | 0.98 | each 150, cup 160 | onion fodmap
Red onion | produce | Onion | each 200 | 0.98 | each 200, cup 160 | onion fodmap
Green onions | produce | Onion | bunch 100 | 0.88 | each 15, cup 100 | onion fodmap
Green onion tops | produce | Onion | bunch 60 | 0.88 | each 9, cup 60 | onion
Garlic | produce | Garlic | head 40 | 0.54 | clove 3 | garlic fodmap
Ginger | produce | 80 1.8 18 0.8 / 2 1.7 13 415 16 0.6 43 0.3 0 5 0 0 | 4 oz piece 113 | 0.88 | tbsp 6, tsp 2 | ginger
Carrots | produce | Carrots, raw | lb 454 | 0.98 | each 70, cup 120 | carrot
Celery | produce | Celery | bunch 450 | 1.67 | stalk 45, cup 100 | celery fodmap
Red bell pepper | produce | Red bell pepper | each 150 | 1.24 | each 150, cup 150 | pepper
Green bell pepper | produce | Green bell pepper | each 150 | 0.84 | each 150, cup 150 | pepper
Jalapeño | produce | Jalapeno | each 20 | 0.16 | each 20 | chili pepper spicy
Tomato | produce | Tomato | lb 454 | 1.72 | each 125, cup 180 | tomato
Cherry tomatoes | produce | Tomato | pint box 284 | 2.48 | cup 150 | tomato
Cucumber | produce | Cucumber | each 300 | 0.78 | each 300, cup 120 | cucumber
Zucchini | produce | Zucchini, raw | lb 454 | 1.68 | each 200, cup 125 | zucchini courgette
Eggplant | produce | Eggplant, cooked x0.85 | each 500 | 1.97 | each 500 | eggplant aubergine
Mushrooms | produce | Mushrooms, raw | 8 oz pack 227 | 2.12 | cup 75 | mushroom fodmap
Broccoli | produce | Broccoli, raw | lb 454 | 1.98 | cup 90, head 350 | broccoli
Cauliflower | produce | Cauliflower, raw | head 600 | 2.97 | cup 105, head 600 | cauliflower fodmap
Green beans | produce | Green beans, cooked | lb 454 | 2.28 | cup 110 | 
Asparagus | produce | Asparagus, cooked | bunch 454 | 3.47 | bunch 454, cup 134 | fodmap
Brussels sprouts | produce | Brussels sprouts, cooked | lb 454 | 2.97 | cup 90 | fodmap
Spinach | produce | Spinach, raw | 10 oz bag 284 | 2.27 | cup 30 | spinach
Kale | produce | Kale, raw | bunch 250 | 1.48 | cup 40, bunch 250 | kale
Romaine | produce | Lettuce | head 200 | 1.24 | cup 50, head 200 | lettuce
Cabbage | produce | Cabbage, raw | head 900 | 1.96 | cup 80, head 900 | cabbage
Potato | produce | Boiled potatoes | lb 454 | 0.84 | each 170 | potato
Sweet potato | produce | Sweet potato, baked x0.8 | lb 454 | 1.08 | each 200 | potato
Butternut squash | produce | Butternut squash, baked x0.85 | each 1000 | 2.48 | cup 140 | squash
Spaghetti squash | produce | Spaghetti squash, cooked x0.8 | each 1200 | 2.97 | each 1200 | squash
Avocado | produce | Avocado | each 150 | 0.78 | each 150 | avocado fodmap
Cilantro | produce | Spinach, raw | bunch 60 | 0.82 | cup 16, tbsp 1 | cilantro coriander
Parsley | produce | Spinach, raw | bunch 60 | 0.98 | cup 60, tbsp 4 | parsley
Basil | produce | Spinach, raw | 0.75 oz pack 21 | 1.98 | cup 24, tbsp 2 | basil
Lemon | produce | Lemon | each 85 | 0.58 | each 85 | lemon citrus
Lime | produce | Lemon | each 65 | 0.28 | each 65 | lime citrus
Apple | produce | Apple | lb 454 | 1.37 | each 180, cup 110 | apple fodmap fruit
Banana | produce | Banana | lb 454 | 0.54 | each 118 | banana fruit
Orange | produce | Orange | lb 454 | 1.48 | each 140 | orange citrus fruit
Grapes | produce | Grapes | lb 454 | 2.18 | cup 151 | grape fruit
Strawberries | produce | Strawberries | 1 lb pack 454 | 2.97 | cup 150 | strawberry berries fruit
Blueberries | produce | Blueberries | pint box 312 | 3.24 | cup 148 | blueberry berries fruit
Kiwi | produce | Kiwi | 1 lb pack 454 | 2.97 | each 75 | kiwi fruit
Pineapple | produce | Pineapple | each 900 | 2.97 | cup 165 | pineapple fruit
Hummus | produce | Hummus | 10 oz tub 283 | 3.12 | cup 246, tbsp 15 | chickpea garlic sesame fodmap seedoil
Guacamole | produce | Guacamole | 8 oz tub 227 | 3.48 | cup 230, tbsp 15 | avocado onion cilantro fodmap

Frozen broccoli | frozen | Broccoli, raw | 32 oz bag 907 | 2.74 | cup 90, head 350 | broccoli
Frozen cauliflower rice | frozen | Cauliflower, raw | 12 oz bag 340 | 1.98 | cup 105 | cauliflower fodmap
Frozen spinach | frozen | Spinach, raw | 12 oz bag 340 | 1.24 | cup 156 | spinach
Frozen green beans | frozen | Green beans, cooked | 12 oz bag 340 | 1.18 | cup 110 |
Frozen bell peppers | frozen | Red bell pepper | 14 oz bag 397 | 1.97 | cup 150 | pepper
Frozen peas | frozen | Green peas, cooked | 12 oz bag 340 | 1.08 | cup 140 | pea fodmap
Frozen corn | frozen | Corn on the cob | 12 oz bag 340 | 1.08 | cup 150 | corn
Frozen edamame | frozen | Edamame, shelled | 12 oz bag 340 | 2.12 | cup 155 | soy
Frozen blueberries | frozen | Blueberries | 48 oz bag 1361 | 9.42 | cup 148 | blueberry berries fruit
Frozen strawberries | frozen | Strawberries | 64 oz bag 1814 | 9.97 | cup 150 | strawberry berries fruit
Frozen pineapple | frozen | Pineapple | 16 oz bag 454 | 2.88 | cup 165 | pineapple fruit
Sugar snap peas | produce | Green beans, cooked | 8 oz bag 227 | 2.72 | cup 98 | pea fodmap
Fresh corn | produce | Corn on the cob | 4 ears 400 | 2.48 | cup 150 | corn

White rice | pantry | White rice, dry | 5 lb bag 2268 | 3.46 | cup 185 | rice
Brown rice | pantry | White rice, dry | 2 lb bag 907 | 2.08 | cup 185 | rice
Quinoa | pantry | Quinoa, cooked x3.07 | 16 oz bag 454 | 3.24 | cup 170 | quinoa
Couscous | pantry | Couscous, cooked x3.36 | 10 oz box 283 | 1.98 | cup 175 | gluten fodmap wheat
Rolled oats | pantry | Rolled oats, dry | 42 oz tub 1191 | 4.12 | cup 85, tbsp 5 | oat gluten
Gluten-free oats | pantry | Rolled oats, dry | 32 oz bag 907 | 5.97 | cup 85, tbsp 5 | oat
Pasta | pantry | Pasta, dry | 16 oz box 454 | 0.98 | cup 100 | gluten fodmap wheat
Gluten-free pasta | pantry | 357 7 79 1.5 / 2 0.5 5 90 10 0.8 25 0.8 0 0 0 0 | 12 oz box 340 | 2.48 | cup 100 | corn rice
Red lentil pasta | pantry | 340 25 56 1.5 / 6 2 15 800 50 7 80 3.5 0 0 0 0 | 8 oz box 227 | 2.48 | cup 100 | lentil fodmap meatfree
Egg noodles | pantry | Pasta, dry | 12 oz bag 340 | 1.46 | cup 40 | gluten egg fodmap wheat
Rice noodles | pantry | 364 6 80 0.6 / 1.6 0.1 182 30 18 0.7 12 0.7 0 0 0 0 | 8 oz box 227 | 2.32 | | rice
Ramen noodles | pantry | Pasta, dry | 12 oz pack 340 | 2.24 | | gluten fodmap wheat
Gnocchi | pantry | Gnocchi, cooked x1.2 | 16 oz pack 454 | 1.92 | | gluten fodmap wheat potato
Whole wheat bread | pantry | Whole wheat bread | 20 oz loaf 567 | 1.97 | slice 32 | gluten fodmap wheat seedoil bread whole
Sourdough bread | pantry | Sourdough bread | 24 oz loaf 680 | 4.47 | slice 45 | gluten fodmap wheat bread whole
Gluten-free bread | pantry | 250 4.5 45 6 / 4 4 450 120 60 1 20 0.6 0 0 0 0 | 18 oz loaf 510 | 5.97 | slice 32 | egg bread whole
Vegan gluten-free bread | pantry | 240 4 46 4.5 / 5 4 450 120 60 1 20 0.6 0 0 0 0 | 18 oz loaf 510 | 6.47 | slice 32 | bread whole
Burger buns | pantry | Hamburger bun | 8 buns 344 | 1.47 | each 43 | gluten fodmap wheat seedoil bread whole
English muffins | pantry | English muffin | 6 muffins 342 | 1.84 | each 57 | gluten fodmap wheat bread whole
Gluten-free English muffins | pantry | 230 4 44 4 / 4 4 430 120 60 1 20 0.6 0 0 0 0 | 4 muffins 300 | 5.47 | each 75 | egg bread whole
Pitas | pantry | Pita bread | 6 pitas 360 | 2.48 | each 60 | gluten fodmap wheat bread whole
Naan | pantry | Naan | 2 naans 250 | 2.97 | each 90 | gluten dairy fodmap wheat bread whole
Flour tortillas | pantry | Flour tortilla | 10 tortillas 490 | 2.48 | each 49 | gluten fodmap wheat seedoil whole
Gluten-free tortillas | pantry | 290 5 48 8 / 4 2 450 130 80 1 30 0.7 0 0 0 0 | 6 tortillas 300 | 4.97 | each 50 | whole
Corn tortillas | pantry | Corn tortilla | 30 tortillas 720 | 2.46 | each 24 | corn whole
Tortilla chips | pantry | Tortilla chips | 13 oz bag 369 | 2.48 | cup 26 | corn seedoil
Popcorn | pantry | Popcorn, air-popped | 32 oz bag 907 | 2.48 | cup 192 | corn
Rice cakes | pantry | Rice cake | 14 cakes 126 | 2.48 | each 9 | rice whole
Flour | pantry | 364 10 76 1 / 2.7 0.3 2 107 15 4.6 22 0.7 0 0 0 0 | 5 lb bag 2268 | 2.38 | cup 125, tbsp 8 | gluten fodmap wheat
Breadcrumbs | pantry | 395 13 72 5 / 4.5 6.2 732 196 183 4.8 43 1.5 0 0 0 0.4 | 15 oz can 425 | 1.72 | cup 108, tbsp 7 | gluten fodmap wheat seedoil

Black beans | pantry | 82 5.5 14.7 0.3 / 5.4 0.2 140 220 17 1.3 43 0.7 0 0 0 0 | 15 oz can 425 | 0.86 | can 425, cup 275 | bean fodmap
Kidney beans | pantry | 79 5.4 14.1 0.3 / 4.6 0.2 140 250 17 1.8 28 0.7 0 0.7 0 0 | 15 oz can 425 | 0.86 | can 425, cup 275 | bean fodmap
White beans | pantry | 98 5.3 16.5 1.6 / 4.6 2.9 140 175 29 1.7 29 0.9 1 0.8 0 0 | 15 oz can 425 | 0.86 | can 425, cup 275 | bean fodmap
Chickpeas | pantry | 102 5.5 17 1.6 / 4.7 3 150 180 30 1.8 30 1 1 0.8 0 0 | 15 oz can 425 | 0.86 | can 425, cup 275 | chickpea bean fodmap
Vegetarian refried beans | pantry | Refried beans | 16 oz can 454 | 1.12 | can 454, cup 240 | bean fodmap
Dried lentils | pantry | Lentils, cooked x3 | 1 lb bag 454 | 1.72 | cup 192 | lentil fodmap
Textured soy protein | pantry | 333 50 33 1.5 / 17 16 20 2384 241 9.2 290 2.5 0 0 0 0 | 10 oz bag 283 | 3.98 | cup 75 | soy fodmap meatfree
Vital wheat gluten | pantry | 370 75 14 1.9 / 0.6 0 29 100 142 5.2 25 0.9 0 0 0 0 | 20 oz bag 567 | 8.97 | cup 120, tbsp 7.5 | seitan gluten wheat fodmap meatfree
Diced tomatoes | pantry | 20 1 4.3 0.2 / 1.3 2.9 115 261 11 0.3 12 0.2 46 15 0 0 | 14.5 oz can 411 | 0.96 | can 411, cup 245 | tomato
Crushed tomatoes | pantry | 27 1.3 5.8 0.3 / 1.8 4 186 356 15 0.4 17 0.3 63 21 0 0 | 28 oz can 794 | 1.78 | can 794, cup 245 | tomato
Tomato paste | pantry | Tomato x4 | 6 oz can 170 | 0.92 | tbsp 16, can 170 | tomato
Marinara sauce | pantry | Marinara sauce | 24 oz jar 680 | 2.12 | cup 250, jar 680 | tomato onion garlic fodmap seedoil
Salsa | pantry | Salsa | 16 oz jar 454 | 2.24 | cup 260, tbsp 16 | tomato onion chili fodmap
Coconut milk | pantry | 197 2 2.8 21 / 0 2 13 220 18 3.3 46 0.6 0 1 0 0 | 13.5 oz can 400 | 1.98 | can 400, cup 240, tbsp 15 | coconut
Tuna | pantry | Canned tuna in water | 5 oz can 112 | 0.98 | can 112 | fish seafood tuna
Olives | pantry | Green olives | 6 oz jar 170 | 2.12 | tbsp 9, cup 135 | olive
Roasted red peppers | pantry | Red bell pepper | 12 oz jar 340 | 2.48 | cup 140 | pepper
Chicken broth | pantry | Chicken broth | 32 oz carton 946 | 1.47 | cup 240 | poultry chicken onion garlic fodmap
Vegetable broth | pantry | 5 0.2 1 0 / 0 0.5 290 20 3 0.1 2 0 15 0 0 0 | 32 oz carton 946 | 1.47 | cup 240 | onion garlic fodmap
Low-FODMAP broth | pantry | 5 0.2 1 0 / 0 0.3 290 20 3 0.1 2 0 15 0 0 0 | 32 oz carton 946 | 4.97 | cup 240 | 

Olive oil | pantry | Olive oil | 25 oz bottle 680 | 8.97 | tbsp 13.5, tsp 4.5 | oil
Sesame oil | pantry | Olive oil | 5 oz bottle 140 | 2.97 | tbsp 13.5, tsp 4.5 | sesame oil seedoil
Mayonnaise | pantry | Mayonnaise | 30 oz jar 850 | 3.98 | tbsp 14, cup 220 | egg seedoil
Avocado mayonnaise | pantry | Mayonnaise | 12 oz jar 340 | 6.97 | tbsp 14, cup 220 | egg avocado
Soy sauce | pantry | Soy sauce | 15 oz bottle 444 | 1.98 | tbsp 16, tsp 5.3 | soy gluten wheat
Tamari | pantry | Soy sauce | 10 oz bottle 296 | 3.97 | tbsp 18, tsp 6 | soy
Dijon mustard | pantry | Mustard | 12 oz jar 340 | 1.97 | tbsp 15, tsp 5 | mustard
Ketchup | pantry | Ketchup | 20 oz bottle 567 | 1.98 | tbsp 17 | tomato onion fodmap
Barbecue sauce | pantry | Barbecue sauce | 18 oz bottle 510 | 1.72 | tbsp 17, cup 280 | tomato onion garlic fodmap
Hot sauce | pantry | Hot sauce | 12 oz bottle 354 | 1.72 | tbsp 15, tsp 5 | chili garlic spicy
Thai curry paste | pantry | 110 2 18 3 / 3 6 3300 250 50 2 30 0.4 100 5 0 0 | 4 oz jar 113 | 2.97 | tbsp 15 | thai chili garlic onion fodmap spicy shellfish
Vinegar | pantry | 21 0 1 0 / 0 0.4 5 73 7 0.2 5 0 0 0 0 0 | 16 oz bottle 473 | 1.48 | tbsp 15, tsp 5 | vinegar
Honey | pantry | Honey | 12 oz bottle 340 | 3.72 | tbsp 21, tsp 7 | honey fodmap
Maple syrup | pantry | Maple syrup | 12 oz bottle 473 | 5.97 | tbsp 20, tsp 6.7 | maple
Brown sugar | pantry | Brown sugar | 2 lb bag 907 | 1.97 | tbsp 13.5, tsp 4.5 | sugar
Peanut butter | pantry | Peanut butter | 16 oz jar 454 | 2.12 | tbsp 16, cup 258 | peanut nuts
Sunflower butter | pantry | 617 17 23 55 / 5.7 10.5 331 576 64 4.1 311 4.9 3 2.7 0 0 | 16 oz jar 454 | 5.47 | tbsp 16, cup 258 | sunflower
Almonds | pantry | Almonds | 14 oz bag 397 | 5.47 | cup 143, tbsp 9 | nuts almond
Walnuts | pantry | Walnuts | 16 oz bag 454 | 5.97 | cup 110, tbsp 7 | nuts walnut
Peanuts | pantry | Peanuts | 16 oz jar 454 | 2.68 | cup 146, tbsp 9 | peanut nuts
Pumpkin seeds | pantry | Pumpkin seeds | 12 oz bag 340 | 4.47 | cup 130, tbsp 9 | seeds
Sunflower seeds | pantry | Sunflower seeds | 10 oz bag 283 | 2.97 | cup 140, tbsp 9 | seeds
Chia seeds | pantry | Chia seeds | 12 oz bag 340 | 3.72 | tbsp 12 | seeds
Raisins | pantry | Raisins | 20 oz tub 567 | 3.97 | cup 145, tbsp 9 | raisin fodmap
Dark chocolate | pantry | Dark chocolate | 3.5 oz bar 100 | 2.24 | | chocolate soy
Granola | pantry | Granola | 17 oz bag 482 | 3.97 | cup 110 | nuts honey seedoil fodmap almond gluten
Whey protein | pantry | Whey protein powder | 2 lb tub 907 | 21.97 | scoop 31 | dairy
Pea protein | pantry | 390 78 6 7 / 4 0 900 200 120 20 100 5 0 0 0 0 | 1 lb tub 454 | 15.97 | scoop 31 | pea
Canned pumpkin | pantry | Canned pumpkin | 15 oz can 425 | 1.54 | cup 245, can 425 | pumpkin squash
Applesauce | pantry | Applesauce, unsweetened | 24 oz jar 680 | 2.12 | cup 244 | apple fodmap

Chili powder | pantry | 282 13 50 14 / 35 7.2 2867 1950 330 17.3 149 4.3 1483 0.7 0 0 | 3 oz jar 85 | 1.28 | tbsp 8, tsp 2.7 | chili garlic spicy fodmap
Cumin | pantry | 375 18 44 22 / 10.5 2.3 168 1788 931 66 366 4.8 64 7.7 0 0 | 1.5 oz jar 43 | 1.28 | tbsp 6, tsp 2 | cumin
Smoked paprika | pantry | 282 14 54 13 / 35 10.3 68 2280 229 21 178 4.3 2463 0.9 0 0 | 2.1 oz jar 60 | 1.98 | tbsp 7, tsp 2.3 | paprika
Curry powder | pantry | 325 14 56 14 / 53 2.8 52 1170 525 19 255 4.7 1 0.7 0 0 | 1.75 oz jar 50 | 1.28 | tbsp 6.3, tsp 2.1 | curry
Italian seasoning | pantry | 265 9 69 4 / 42.5 4.1 25 1260 1597 37 270 2.7 85 2.3 0 0 | 0.75 oz jar 21 | 1.12 | tbsp 3, tsp 1 | oregano
Oregano | pantry | 265 9 69 4 / 42.5 4.1 25 1260 1597 37 270 2.7 85 2.3 0 0 | 0.75 oz jar 21 | 1.12 | tbsp 3, tsp 1 | oregano
Cinnamon | pantry | 247 4 81 1.2 / 53 2.2 10 431 1002 8.3 60 1.8 15 3.8 0 0 | 2.4 oz jar 67 | 1.28 | tbsp 7.8, tsp 2.6 | cinnamon
Baking powder | pantry | 53 0 28 0 / 0 0 10600 20 5876 11 27 0 0 0 0 0 | 8 oz can 230 | 1.48 | tbsp 14, tsp 4.6 | 
`;

/** What takes a food's place for whoever may not eat it, or likes it less. `-`: a dish can do without. */
export const STAND_INS = `
Soy sauce > Tamari
Pasta > Gluten-free pasta
Egg noodles > Rice noodles
Ramen noodles > Rice noodles
Whole wheat bread > 1.4 Sourdough bread > Gluten-free bread > Vegan gluten-free bread
English muffins > Gluten-free English muffins
Burger buns > 2 Sourdough bread > 1.5 Gluten-free bread > 1.5 Vegan gluten-free bread
Pitas > Corn tortillas
Flour tortillas > Gluten-free tortillas > Corn tortillas
Naan > Pitas > Corn tortillas
Rolled oats > Gluten-free oats
Breadcrumbs > Rolled oats > Gluten-free oats
Couscous > Quinoa
Milk > Soy milk > Almond milk > Rice milk
Greek yogurt > Soy yogurt > Coconut yogurt
Sour cream > Coconut yogurt
Heavy cream > Coconut milk
Butter > Olive oil
Parmesan > -
Honey > Maple syrup
Mayonnaise > Avocado mayonnaise
Chicken broth > Vegetable broth > Low-FODMAP broth
Peanut butter > Sunflower butter
Almonds > Pumpkin seeds > Sunflower seeds
Walnuts > Pumpkin seeds > Sunflower seeds
Peanuts > Pumpkin seeds > Sunflower seeds
Whey protein > Pea protein
Sesame oil > Olive oil
Chili powder > Smoked paprika
Thai curry paste > 0.4 Curry powder
Onion > 0.3 Green onions > 0.2 Green onion tops > -
Red onion > 0.3 Green onions > 0.2 Green onion tops > -
Green onions > 0.6 Green onion tops > -
Garlic > -
Ginger > -
Celery > Carrots > Zucchini > Green beans
Cilantro > 4 Parsley > -
Parsley > -
Basil > -
Frozen peas > Sugar snap peas > Frozen green beans > Green beans
Frozen corn > Fresh corn
Dijon mustard > -
`;

/** The same food from the freezer, where that serves as well. */
export const FROZEN_FORMS = `
Broccoli > Frozen broccoli
Spinach > Frozen spinach
Green beans > Frozen green beans
Red bell pepper > Frozen bell peppers
Blueberries > Frozen blueberries
Strawberries > Frozen strawberries
Pineapple > Frozen pineapple
`;
