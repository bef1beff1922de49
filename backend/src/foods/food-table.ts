/**
 * What everyday foods hold, from the public nutrient table of the United States: a line for each with its
 * kind, name, aisle, then for 100 g its calories, protein, carbs and fat, its micronutrients in the order of
 * `MICRO_KEYS` ("-" where unknown), and its household servings in grams. Of a kind's foods the first is the usual one.
 * It has some dishes without salt, as nobody eats them: their sodium is unknown.
 */
export const FOOD_TABLE = `
water | Water | other | 0 0 0 0 | 0 0 4 0 3 0 1 0.01 0 0 0 0 | 1 glass (8 fl oz) = 237; 1 liter = 1000
sparkling_water | Sparkling water | other | 0 0 0 0 | 0 0 21 2 5 0.01 1 0.1 0 0 0 0 | 1 can (12 fl oz) = 355
coffee | Coffee, black | other | 1 0.12 0 0.02 | 0 0 2 49 2 0.01 3 0.02 0 0 0 0 | 1 cup = 237
latte | Latte | other | 51 2.56 4.19 2.65 | 0 4.07 37 129 91 0.05 24 0.31 37 0 1 0.36 | 1 medium (10 fl oz) = 303
espresso | Espresso | other | 9 0.12 1.67 0.18 | 0 0 14 115 2 0.13 80 0.05 0 0.2 0 0 | 1 shot = 29.6; 1 double shot = 59.2
iced_coffee | Iced coffee with milk and sugar | other | 71 1.98 12.6 1.38 | 0 10.67 26 175 74 0.04 9 0.26 0 0 0 0.51 | 1 cup = 262
tea | Tea, unsweetened | other | 1 0 0.3 0 | 0 0 3 37 0 0.02 3 0.02 0 0 0 0 | 1 cup = 237
matcha | Matcha latte | other | 46 2.42 3.6 2.44 | 0 3.79 33 101 85 0.03 8 0.28 35 0.1 1 0.34 | 1 cup = 244
chai | Chai latte | other | 49 1.52 7.45 1.57 | 0 7.42 22 81 55 0.03 6 0.19 22 0 0.6 0.22 | 1 cup = 253
iced_tea | Iced tea, sweetened | other | 45 0 10.8 0.22 | 0 9.49 3 14 4 0 1 0.01 0 0 0 0 | 1 glass (8 fl oz) = 271
iced_tea | Iced tea, unsweetened | other | 0 0 0 0 | 0 0 2 0 0 0 0 0 0 0 0 0 | 1 glass (8 fl oz) = 240
boba | Bubble tea with milk | other | 76 0.55 17.31 0.55 | 0.1 8.17 9 48 21 0.19 4 0.09 8 0 0.2 0.08 | 1 cup (12 fl oz) = 361
hot_chocolate | Hot chocolate | other | 77 3.52 10.74 2.34 | 1 9.66 44 197 114 0.42 23 0.63 51 0.2 1.1 0.49 | 1 cup = 250
soda | Cola | other | 42 0 10.36 0.25 | 0 9.94 3 5 1 0.02 0 0.09 0 0 0 0 | 1 can (12 fl oz) = 370; 1 bottle (16 fl oz) = 492
soda | Lemon-lime soda | other | 41 0.09 10.42 0 | 0 10.38 10 1 2 0.02 1 0.01 0 0 0 0 | 1 can (12 fl oz) = 368
diet_soda | Diet cola | other | 2 0.11 0.29 0.03 | 0 0 8 8 3 0.11 1 0.01 0 0 0 0 | 1 can (12 fl oz) = 355; 1 bottle (16 fl oz) = 473
energy_drink | Energy drink | other | 62 0.42 15 0 | 0 13.75 48 10 0 0 0 0.63 0 25 0 2.5 | 1 small can (8 fl oz) = 240; 1 large can (16 fl oz) = 480
sports_drink | Sports drink | other | 26 0 6.43 0 | 0 5.24 39 15 1 0.05 0 0.01 0 0.4 0 0 | 1 cup = 244; 1 bottle (20 fl oz) = 609
juice | Cranberry juice | other | 54 0 13.52 0.1 | 0 11.87 2 14 3 0.1 1 0.03 0 42.3 0 0 | 1 glass (8 fl oz) = 253
orange_juice | Orange juice | other | 45 0.7 10.4 0.2 | 0.2 8.4 1 200 11 0.2 11 0.05 10 50 0 0 | 1 glass (8 fl oz) = 248; 1/2 glass = 124
apple_juice | Apple juice | other | 46 0.1 11.3 0.13 | 0.2 9.62 4 101 8 0.12 5 0.02 0 0.9 0 0 | 1 glass (8 fl oz) = 248; 1 juice box = 262
lemonade | Lemonade | other | 40 0.07 10.42 0.04 | 0 9.98 4 15 4 0.16 2 0.02 0 3.9 - 0 | 1 glass (8 fl oz) = 247
kombucha | Kombucha | other | 14 0 3.71 0 | 0 3.42 3 36 0 0.02 3 0.02 0 0 0 0 | 1 glass (8 fl oz) = 245
coconut_water | Coconut water | other | 18 0.22 4.24 0 | 0 3.92 26 165 7 0.03 6 0.02 0 9.9 0 0 | 1 cup = 245
smoothie | Strawberry banana smoothie | other | 65 0.86 15.05 0.14 | 0.9 12.68 14 131 20 0.14 11 0.09 2 5.2 0 0 | 1 smoothie (12 fl oz) = 347
protein_shake | Protein shake with milk | other | 85 11.98 4.97 1.93 | 0.4 4.47 60 182 160 0.15 32 1.14 49 0.2 1.1 0.75 | 1 shake = 276
protein_shake | Protein shake with water | other | 42 9.29 0.74 0.19 | 0.4 0 22 59 58 0.13 24 0.74 0 0 0 0.29 | 1 shake = 269
protein_powder | Whey protein powder | pantry | 352 78.13 6.25 1.56 | 3.1 0 156 500 469 1.13 195 6.18 0 0 0 2.45 | 1 scoop = 32
milk | Whole milk | dairy | 61 3.15 4.8 3.25 | 0 5.05 43 132 113 0.03 10 0.37 46 0 1.3 0.45 | 1 cup = 244; 1 tbsp = 15.3
milk | 2% milk | dairy | 50 3.3 4.8 1.98 | 0 5.06 47 140 120 0.02 11 0.48 55 0.2 1.2 0.53 | 1 cup = 244
milk | Skim milk | dairy | 34 3.37 4.96 0.08 | 0 5.09 42 156 122 0.03 11 0.42 61 0 1.2 0.5 | 1 cup = 245
chocolate_milk | Chocolate milk | dairy | 76 2.99 12.13 1.9 | 0.7 9.55 66 169 109 0.24 14 0.39 64 0 1.2 0.33 | 1 cup = 250
plant_milk | Almond milk, unsweetened | dairy | 15 0.59 0.58 1.1 | 0 0 71 67 197 0.35 7 0.07 43 0 1 0 | 1 cup = 262
plant_milk | Soy milk | dairy | 43 2.6 4.92 1.47 | 0.2 3.65 47 122 123 0.42 15 0.26 55 0 1.1 0.85 | 1 cup = 243
plant_milk | Oat milk | dairy | 48 0.8 5.1 2.75 | 0 2.9 42 148 148 0.26 6 0.09 - 0 - 0.5 | 1 cup = 240
kefir | Kefir, plain | dairy | 41 3.79 4.48 0.93 | 0 4.61 40 164 130 0.04 12 0.46 171 0.2 1 0.29 | 1 cup = 245
beer | Beer | other | 43 0.46 3.55 0 | 0 0 4 27 4 0.02 6 0.01 0 0 0 0.02 | 1 can (12 fl oz) = 356
beer | Light beer | other | 29 0.24 1.64 0 | 0 0.09 4 21 4 0.03 5 0.01 0 0 0 0.02 | 1 can (12 fl oz) = 354
wine | Red wine | other | 85 0.07 2.61 0 | 0 0.62 4 127 8 0.46 12 0.14 0 0 0 0 | 1 glass (5 fl oz) = 147
white_wine | White wine | other | 82 0.07 2.6 0 | 0 0.96 5 71 9 0.27 10 0.12 0 0 0 0 | 1 glass (5 fl oz) = 147
champagne | Champagne | other | 82 0.07 2.6 0 | 0 0.96 5 71 9 0.27 10 0.12 0 0 0 0 | 1 flute (5 fl oz) = 147
cocktail | Margarita | other | 183 0.13 12.23 0.08 | 0.1 9.27 2 35 4 0.06 2 0.05 2 10.6 0 0 | 1 cocktail = 107
cocktail | Piña colada | other | 174 0.42 22.66 1.88 | 0.3 22.33 6 71 8 0.21 8 0.13 0 4.9 - 0 | 1 cocktail = 141
hard_seltzer | Hard seltzer | other | 27 0 0 0 | 0 0 19 2 4 0.01 1 0.09 - 0 - 0 | 1 can (12 fl oz) = 355
spirits | Vodka | other | 231 0 0 0 | 0 0 1 1 0 0.01 0 0 - 0 - 0 | 1 shot (1.5 fl oz) = 42
spirits | Whiskey | other | 250 0 0.1 0 | 0 0.1 0 1 0 0.02 0 0.02 0 0 - 0 | 1 shot (1.5 fl oz) = 42
cider | Hard cider | other | 56 0 5.92 0 | 0 5.92 4 54 4 0.06 3 0.02 1 2.3 0 0 | 1 bottle (12 fl oz) = 355
sake | Sake | other | 134 0.5 5 0 | 0 0 2 25 5 0.1 6 0.02 0 0 0 0 | 1 glass (6 fl oz) = 174.6; 1 small cup (2 fl oz) = 58.2
yogurt | Plain yogurt, whole milk | dairy | 61 3.47 4.66 3.25 | 0 4.66 46 155 121 0.05 12 0.59 27 0.5 0.1 0.37 | 1 cup = 245; 1 small container (6 oz) = 170
yogurt | Greek yogurt, nonfat | dairy | 59 10.19 3.6 0.39 | 0 3.24 36 141 110 0.07 11 0.52 1 0 0 0.75 | 1 container (6 oz) = 170; 1 cup = 245
yogurt | Greek yogurt, whole milk | dairy | 97 9 3.98 5 | 0 4 35 141 100 0 11 0.52 2 0 0 0.75 | 1 container (6 oz) = 170; 1 cup = 245
yogurt | Fruit yogurt | dairy | 102 4.37 19.05 1.08 | 0 19.05 58 195 152 0.07 15 0.74 10 0.7 0 0.47 | 1 container (6 oz) = 170; 1 cup = 245
yogurt_parfait | Yogurt parfait with fruit and granola | dairy | 84 3.36 15.86 1.01 | 1.1 11.68 49 189 105 0.49 17 0.89 30 14.3 0.1 0.88 | 1 parfait = 149
cottage_cheese | Cottage cheese | dairy | 98 11.12 3.38 4.3 | 0 2.67 364 104 83 0.07 8 0.4 37 0 0.1 0.43 | 1/2 cup = 112.5; 1 cup = 225
cream_cheese | Cream cheese | dairy | 350 6.15 5.52 34.44 | 0 3.76 314 132 97 0.11 9 0.5 308 0 0 0.22 | 1 tbsp = 14.5; 2 tbsp = 29
cheese | Cheddar cheese | dairy | 404 22.87 3.09 33.31 | 0 0.48 653 76 710 0.14 27 3.64 330 0 0.6 1.1 | 1 slice = 28; 1/4 cup, shredded = 28.25; 1 cup, shredded = 113
swiss_cheese | Swiss cheese | dairy | 393 26.96 1.44 30.99 | 0 0 187 72 890 0.13 33 4.37 288 0 0 3.06 | 1 slice = 28; 1 cup, shredded = 108
mozzarella | Mozzarella | dairy | 300 22.17 2.19 22.35 | 0 1.03 627 76 505 0.44 20 2.92 179 0 0.4 2.28 | 1 oz = 28.35; 1 cup, shredded = 112
parmesan | Parmesan, grated | dairy | 420 28.42 13.91 27.84 | 0 0.07 1804 180 853 0.49 34 4.2 262 0 0.5 1.4 | 1 tbsp = 5; 1/4 cup = 25
feta | Feta cheese | dairy | 264 14.21 4.09 21.28 | 0 4.09 917 62 493 0.65 19 2.88 125 0 0.4 1.69 | 1/4 cup, crumbled = 37.5; 1 oz = 28.35
feta | Goat cheese | dairy | 264 18.52 0 21.08 | 0 0 459 26 140 1.9 16 0.92 288 0 0.4 0.19 | 1 oz = 28.35
brie | Brie | dairy | 334 20.75 0.45 27.68 | 0 0.45 629 152 184 0.5 20 2.38 174 0 0.5 1.65 | 1 oz = 28.35
string_cheese | String cheese | dairy | 295 23.75 5.58 19.78 | 0 1.9 666 188 697 0.22 27 3.62 223 0 0.4 1.68 | 1 stick = 28.35
american_cheese | American cheese | dairy | 366 18.13 4.78 30.71 | 0 2.26 1671 132 1045 0.63 26 2.49 317 0 7.5 1.5 | 1 slice = 21
butter | Butter | dairy | 717 0.85 0.06 81.11 | 0 0.06 643 24 24 0.02 2 0.09 684 0 0 0.17 | 1 tbsp = 14.2; 1 pat = 5; 1 stick = 113
butter | Margarine | dairy | 717 0.16 0.7 80.71 | 0 0 - 18 3 0.06 3 0 819 0.2 10.7 0.1 | 1 tbsp = 14; 1 tsp = 4.8
cream | Heavy cream | dairy | 340 2.84 2.74 36.08 | 0 2.92 27 95 66 0.1 7 0.24 411 0.6 1.6 0.16 | 1 tbsp = 15; 1 cup = 238
cream | Half and half | dairy | 123 3.13 4.73 10.39 | 0 4.13 61 132 107 0.05 10 0.39 97 0.9 0 0.19 | 1 tbsp = 15; 2 tbsp = 30
whipped_cream | Whipped cream | dairy | 257 3.2 12.49 22.22 | 0 8 8 147 101 0.05 11 0.37 188 0 0.4 0.29 | 2 tbsp = 6; 1/4 cup = 15
sour_cream | Sour cream | dairy | 198 2.44 4.63 19.35 | 0 3.41 31 125 101 0.07 10 0.33 124 0.9 0 0.21 | 1 tbsp = 12; 1/4 cup = 57.5
eggs | Egg | dairy | 143 12.56 0.72 9.51 | 0 0.37 142 138 56 1.75 12 1.29 160 0 2 0.89 | 1 large = 50; 1 medium = 44; 1 extra large = 56
eggs | Fried egg | dairy | 196 13.61 0.83 14.84 | 0 0.4 207 152 62 1.89 13 1.39 219 0 2.2 0.97 | 1 large = 46; 2 large = 92
boiled_egg | Boiled egg | dairy | 155 12.58 1.12 10.61 | 0 1.12 124 126 50 1.19 10 1.05 149 0 2.2 1.11 | 1 large = 50; 2 large = 100
scrambled_eggs | Scrambled eggs | dairy | 149 9.99 1.61 10.98 | 0 1.39 145 132 66 1.31 11 1.04 161 0 1.8 0.76 | 2 eggs = 122; 1 egg = 61; 1 cup = 220
omelet | Omelet, plain | dairy | 154 10.57 0.64 11.66 | 0 0.31 155 117 48 1.48 11 1.09 172 0 1.7 0.76 | 2 eggs = 122; 3 eggs = 183
egg_whites | Egg whites | dairy | 52 10.9 0.73 0.17 | 0 0.71 166 163 7 0.08 11 0.03 0 0 0 0.09 | 1 large = 33; 3 large = 99; 1 cup = 243
pancakes | Pancakes | other | 233 5.23 37.75 6.83 | 1 8.32 461 90 78 5.67 14 0.4 453 0.3 0 2.8 | 2 medium (4 in) = 82; 1 medium (4 in) = 41; 1 large (6 in) = 73
waffles | Waffle | frozen | 312 7.19 49.29 9.61 | 2.4 5.02 730 144 307 6.91 24 0.53 398 0 0 2.9 | 1 toaster waffle = 33; 2 toaster waffles = 66
french_toast | French toast | other | 229 7.7 25 10.8 | - - 479 134 100 1.67 17 0.67 124 0.3 - 0.31 | 1 slice = 65; 2 slices = 130
crepe | Crepe with hazelnut spread | other | 337 5.29 45.96 14.53 | 2.5 23.7 320 197 88 5.24 31 0.62 301 0.2 0 1.95 | 1 crepe = 110
cereal | Corn flakes | pantry | 357 5.9 88.01 0.91 | 2.7 7.84 571 107 2 19.4 7 0.2 981 65 7.1 5.36 | 1 cup = 28
cereal | Raisin bran | pantry | 342 7.63 80.37 1.87 | 10.2 33.04 466 546 33 15.25 136 6.36 253 0 2.5 2.53 | 1 cup = 59
cereal | Cereal with milk | pantry | 107 3.79 20.33 1.78 | 0.5 5.58 145 134 98 3.64 10 0.43 228 12.3 2.3 1.43 | 1 bowl = 150
oatmeal | Oatmeal, cooked | pantry | 71 2.54 12 1.52 | 1.7 0.27 4 70 9 0.9 27 1 0 0 0 0 | 1 cup = 234; 1/2 cup = 117
oatmeal | Rolled oats, dry | pantry | 379 13.15 67.7 6.52 | 10.1 0.99 6 362 52 4.25 138 3.64 0 0 0 0 | 1/2 cup = 40.5; 1 cup = 81
overnight_oats | Overnight oats | other | 105 6.02 15.86 2.11 | 1.9 4.72 31 166 91 0.74 30 0.94 27 1.5 0.6 0.42 | 1 jar = 257
granola | Granola | pantry | 489 13.67 53.88 24.31 | 8.9 19.8 26 539 76 3.95 168 4.17 1 1.2 0 0 | 1/2 cup = 61; 1/4 cup = 30.5
bagel | Bagel | pantry | 264 10.56 52.38 1.32 | 1.6 8.43 422 107 219 3.57 29 0.83 0 0 0 0 | 1 medium = 105; 1 large = 131; 1 mini = 26
english_muffin | English muffin | pantry | 227 8.87 44.17 1.69 | 3.5 3.53 425 109 163 4 24 1.05 0 1.8 0 0.04 | 1 muffin = 57
croissant | Croissant | pantry | 406 8.2 45.8 21 | 2.6 11.26 467 118 37 2.03 16 0.75 206 0.2 0 0.16 | 1 medium = 57; 1 large = 67; 1 mini = 28
muffin | Blueberry muffin | pantry | 375 4.49 53 16.07 | 1.1 31.47 336 121 44 1.3 10 0.37 21 0.9 0.1 0.16 | 1 medium = 113; 1 small = 66; 1 mini = 17
scone | Scone with jam | other | 321 4.56 58.09 7.94 | 1.2 16.16 686 183 41 2.51 13 0.36 0 2.5 0 0.1 | 1 scone = 71
danish | Fruit danish | pantry | 371 5.4 47.8 18.5 | 1.9 27.53 445 83 46 1.77 15 0.54 15 3.9 0 0.09 | 1 pastry = 71
cinnamon_roll | Cinnamon roll, iced | pantry | 452 4.45 48.6 26.61 | 1.2 25.7 305 102 183 1.37 14 0.53 0 0.3 0 0.16 | 1 roll = 65
donut | Glazed donut | pantry | 421 6.14 47.93 22.7 | 2.1 22.75 316 102 101 2.38 17 0.61 5 1.2 0.1 0.11 | 1 large = 75; 1 donut hole = 13
breakfast_burrito | Breakfast burrito | other | 277 11.1 22.97 15.63 | 1.2 2.57 744 150 132 2.28 18 1.09 130 0.5 0.8 0.74 | 1 burrito = 109
breakfast_sandwich | Breakfast sandwich, egg, ham and cheese | other | 228 13.64 21.67 9.66 | 0.4 2.13 617 173 192 2.3 20 1.29 98 1.1 0.6 0.81 | 1 sandwich = 126
breakfast_sandwich | Breakfast sandwich, sausage, egg and cheese | other | 286 13.38 17.44 18.1 | 0.2 1.49 548 147 168 2.63 17 1 70 0 0.6 0.95 | 1 sandwich = 165
hash_browns | Hash brown patty | frozen | 272 2.58 28.88 17.04 | 2.7 0.56 566 355 19 0.6 21 0.36 0 5.4 0 0 | 1 patty = 53
tater_tots | Tater tots | frozen | 192 2.13 27.29 9.05 | 2 0.27 463 287 14 0.58 17 0.3 0 4 0 0 | 10 pieces = 79; 1 cup = 128
bacon | Bacon, cooked | meat | 468 33.92 1.7 35.09 | 0 0 1684 499 11 0.95 31 3.06 11 0 0.4 1.09 | 1 slice = 11.5; 3 slices = 34.5
turkey_bacon | Turkey bacon, cooked | meat | 368 29.5 4.24 25.87 | 0 4.24 2021 666 163 2.63 30 4.71 19 0 1.2 1.88 | 1 slice = 8.1; 3 slices = 24.3
sausage | Italian sausage, cooked | meat | 344 19.12 4.27 27.31 | 0.1 1.86 743 304 21 1.43 18 2.39 10 0.1 1 1.3 | 1 link = 83
breakfast_sausage | Breakfast sausage | meat | 325 18.53 1.42 27.25 | 0 1.09 814 342 9 1.2 16 2.45 28 0 1.4 0.98 | 2 links = 46; 1 patty = 27
hot_dog | Hot dog | other | 247 10.6 18.4 14.84 | - - 684 146 24 2.36 13 2.02 0 0.1 - 0.52 | 1 hot dog = 98
hot_dog | Frankfurter, no bun | meat | 322 11.69 2.66 29.36 | 0 1.27 852 252 11 1.22 9 2.17 0 - 1 1.44 | 1 frank = 48
corn_dog | Corn dog | frozen | 250 8.57 26.96 12.02 | 1 7.54 668 125 72 1.9 17 0.85 48 0.5 0.4 0.48 | 1 corn dog = 78; 1 mini = 17
grits | Grits, cooked | pantry | 71 1.71 14.76 0.46 | 0.8 0.12 2 27 1 0.57 7 0.18 0 0 0 0 | 1 cup = 257
biscuit | Buttermilk biscuit | pantry | 338 6.2 53.87 11.03 | 1.3 3.48 942 224 49 3.3 17 0.48 0 0 0 0.14 | 1 medium = 51; 1 large = 77
biscuits_and_gravy | Biscuits and gravy | other | 256 6.7 28.7 12.83 | 0.7 3.57 679 210 73 1.8 16 0.69 47 0.3 0.7 0.3 | 2 biscuits with gravy = 223
acai_bowl | Acai bowl | other | 102 1.99 18.66 2.58 | 2.5 10.96 8 246 19 0.57 30 0.48 184 30.8 0 1.28 | 1 bowl = 354
pop_tart | Frosted toaster pastry | pantry | 385 4.01 71.83 9.02 | 1.8 31 311 86 12 4.35 11 0.36 202 0 0 0.01 | 1 pastry = 53; 2 pastries = 106
toast | White bread | pantry | 266 8.85 49.42 3.33 | 2.7 5.67 490 126 144 3.61 23 0.74 0 0 0 0 | 1 slice = 29; 2 slices = 58
toast | Whole wheat bread | pantry | 252 12.45 42.71 3.5 | 6 4.34 455 254 161 2.47 75 1.77 0 0 0 0 | 1 slice = 32; 2 slices = 64
toast | Sourdough bread | pantry | 272 10.75 51.88 2.42 | 2.2 4.62 602 117 52 3.91 32 1.04 0 0 0 0 | 1 slice (2 oz) = 56.7; 1 thin slice (1 oz) = 28.35
avocado_toast | Avocado toast | other | 246 7.95 37.43 7.88 | 4.8 2.25 393 298 31 2.35 30 0.86 3 4.7 0 0 | 1 slice = 109
baguette | Baguette | pantry | 272 10.75 51.88 2.42 | 2.2 4.62 602 117 52 3.91 32 1.04 0 0 0 0 | 2 oz = 56.7; 1 oz = 28.35
garlic_bread | Garlic bread | frozen | 350 8.36 41.72 16.61 | 2.5 3.69 544 103 27 3.05 23 0.87 13 0.2 0.2 0.08 | 1 slice = 43; 2 slices = 86
roll | Dinner roll | pantry | 310 10.86 52.04 6.47 | 2 5.55 467 139 178 3.72 26 0.99 1 0.2 0 0.13 | 1 roll = 28
roll | Hamburger bun | pantry | 279 9.77 50.12 3.91 | 1.8 7.28 494 122 144 3.43 23 0.73 29 1.3 0 0.2 | 1 bun = 44
pita | Pita bread | pantry | 275 9.1 55.7 1.2 | 2.2 1.3 536 120 86 2.62 26 0.84 0 0 0 0 | 1 large = 60; 1 small = 28
tortilla | Flour tortilla | pantry | 306 8.2 49.38 7.99 | 3.5 3.71 736 125 146 3.63 22 0.53 0 0 0 0 | 1 medium (8 in) = 49; 1 large (10 in) = 72; 1 small (6 in) = 30
tortilla | Corn tortilla | pantry | 218 5.7 44.64 2.85 | 6.3 0.88 45 186 81 1.23 72 1.31 0 0 0 0 | 1 tortilla = 24; 2 tortillas = 48
cornbread | Cornbread | pantry | 330 6.59 54.46 9.58 | 2.3 16.05 599 133 135 1.85 17 0.67 35 0.1 0 0.23 | 1 piece = 60; 1 muffin = 51
focaccia | Focaccia | pantry | 249 8.77 35.82 7.89 | 1.8 1.75 561 114 35 3.16 20 1.33 0 0 0 0 | 1 piece = 57
pretzel | Soft pretzel | other | 338 8.2 69.39 3.1 | 1.7 0.25 545 88 23 3.92 21 0.94 0 0 0 0 | 1 medium = 115; 1 small = 62; 1 large = 143
rice | White rice, cooked | pantry | 130 2.69 28.17 0.28 | 0.4 0.05 1 35 10 1.2 12 0.49 0 0 0 0 | 1 cup = 158; 1/2 cup = 79
rice | White rice, dry | pantry | 365 7.13 79.95 0.66 | 1.3 0.12 5 115 28 4.31 25 1.09 0 0 0 0 | 1/4 cup = 46.25; 1 cup = 185
brown_rice | Brown rice, cooked | pantry | 123 2.74 25.58 0.97 | 1.6 0.24 4 86 3 0.56 39 0.71 0 0 0 0 | 1 cup = 202; 1/2 cup = 101
fried_rice | Fried rice | other | 174 4.05 32.79 2.96 | 1.1 0.56 387 76 12 0.66 10 0.72 22 3.8 0 0 | 1 cup = 137; 2 cups = 274
rice_and_beans | Rice and beans | other | 151 4.64 24.4 3.85 | 3.4 0.86 420 224 37 1.57 26 0.74 - - - - | 1 cup = 146; 2 cups = 292
quinoa | Quinoa, cooked | pantry | 120 4.4 21.3 1.92 | 2.8 0.87 7 172 17 1.49 64 1.09 0 0 0 0 | 1 cup = 185; 1/2 cup = 92.5
couscous | Couscous, cooked | pantry | 112 3.79 23.22 0.16 | 1.4 0.1 5 58 8 0.38 8 0.26 0 0 0 0 | 1 cup = 157
pasta | Pasta, cooked | pantry | 158 5.8 30.86 0.93 | 1.8 0.56 1 44 7 1.28 18 0.51 0 0 0 0 | 1 cup = 124; 2 cups = 248
pasta | Pasta, dry | pantry | 371 13.04 74.67 1.51 | 3.2 2.67 6 223 21 3.3 53 1.41 0 0 0 0 | 2 oz = 57
pasta | Whole wheat pasta, cooked | pantry | 149 5.99 30.07 1.71 | 3.9 0.75 4 96 13 1.72 54 1.34 0 0 0 0 | 1 cup = 117; 2 cups = 234
pasta | Spaghetti bolognese | other | 121 5.79 16.4 3.59 | 1.6 1.82 230 172 17 0.97 17 0.69 12 0.7 - 0.17 | 1/2 plate = 277; 1 large plate = 554
spaghetti_meatballs | Spaghetti and meatballs | other | 170 7.84 15.51 8.52 | 1.5 2.03 351 206 45 1.29 23 1.04 28 0.9 - 0.39 | 2 cups = 268; 1 cup = 134
mac_and_cheese | Mac and cheese | pantry | 164 6.68 23.1 4.99 | 1.2 1.57 460 80 85 1.17 15 0.65 22 - - 0.27 | 1 cup = 189
lasagna | Lasagna with meat sauce | frozen | 135 7.28 15.36 4.92 | 1.7 3.11 373 196 88 0.71 20 0.87 41 2.5 0 0.33 | 1 large piece = 255; 1 small piece = 123
ravioli | Cheese ravioli with tomato sauce | other | 154 7.07 18.5 5.7 | 1.2 4.5 306 195 120 0.82 22 0.74 53 - - 0.36 | 1/2 plate = 213.5; 1 large plate = 427
alfredo | Fettuccine alfredo | other | 226 6.07 23.81 11.76 | 1.3 0.94 113 58 56 0.98 16 0.61 114 0.1 0.3 0.1 | 1 plate = 337
pesto_pasta | Pesto pasta | other | 211 6.62 26.65 8.36 | 1.8 1.73 123 149 68 1.14 24 0.68 16 0 - - | 1 plate = 311; 1/2 plate = 156
pasta_salad | Pasta salad | other | 121 3.17 18.18 3.96 | 1.4 2.44 178 99 14 0.94 13 0.33 11 3.2 0 0 | 1 bowl = 221
gnocchi | Gnocchi, cooked | pantry | 133 3.74 27.61 0.83 | 1.8 0.76 13 282 12 1.08 20 0.4 10 5.8 0.1 0.06 | 1 bowl = 200
noodles | Rice noodles, cooked | pantry | 108 1.79 24.01 0.2 | 1 0.03 19 4 4 0.14 3 0.25 0 0 0 0 | 1 cup = 176
ramen | Instant ramen, prepared | pantry | 68 1.58 9.35 2.73 | 0.4 0.31 291 28 6 0.64 5 0.1 0 0 0 0.04 | 1 package = 561; 1/2 package = 281
pho | Beef pho | other | 49 4.51 5.74 0.68 | 0.3 0.15 245 84 7 0.37 4 0.55 0 0.4 0 0.3 | 1 bowl = 767
pad_thai | Pad thai with shrimp | other | 176 8.31 14.6 9.31 | 1 0.54 210 92 34 0.47 20 0.78 46 0 0.4 0.44 | 1 plate = 329
lo_mein | Vegetable lo mein | other | 121 4.77 20.16 2.35 | 1.3 2.63 430 105 21 1.07 14 0.36 9 1.7 0.1 0 | 1 cup = 136; 2 cups = 272
udon | Udon with broth | other | 59 2.5 11.02 0.46 | - - 262 34 20 0.36 4 0.18 1 0.3 0 0.01 | 1 bowl = 462
crackers | Saltine crackers | pantry | 418 9.46 74.05 8.64 | 2.8 1.29 941 152 19 5.57 23 0.69 1 0 0 0.09 | 5 crackers = 14.9
goldfish | Fish-shaped cheese crackers | pantry | 463 10.16 65.67 17.71 | 3.1 1.18 970 224 83 4.58 25 1.09 - - - - | 55 pieces = 28.6
rice_cakes | Rice cake | pantry | 387 8.2 81.5 2.8 | 4.2 0.88 26 290 11 1.49 131 3 0 0 0 0 | 1 cake = 9; 2 cakes = 18
pretzels | Pretzels | pantry | 384 10.04 80.39 2.93 | 3.4 2.21 1240 223 27 4.58 29 1.04 0 2.1 0 0 | 10 twists = 60; 1 oz = 28.35
popcorn | Popcorn, air-popped | pantry | 387 12.94 77.78 4.54 | 14.5 0.87 8 329 7 3.19 144 3.08 10 0 0 0 | 3 cups = 24; 1 cup = 8
chips | Potato chips | pantry | 532 6.39 53.83 33.98 | 3.1 0.33 527 1196 21 1.28 63 1.09 0 21.6 0 0 | 1 oz (22 chips) = 28; 1 large bag = 227
tortilla_chips | Tortilla chips | pantry | 497 6.62 67.38 22.33 | 4.7 1.21 310 206 104 1.32 84 1.46 8 0 0 0 | 1 oz = 28.35; 2 oz = 56.7
cheese_puffs | Cheese puffs | pantry | 560 5.85 53.53 36.01 | 1.4 3.19 942 182 56 2.53 17 0.4 0 0 0.1 0.48 | 1 oz = 28.35; 1 small bag = 35
veggie_straws | Veggie chips | pantry | 473 5.32 60.43 23.3 | 4.7 4.04 357 838 52 1.55 53 0.5 9 4.9 0 0 | 1 oz = 28.35
apple | Apple | produce | 52 0.26 13.81 0.17 | 2.4 10.39 1 107 6 0.12 5 0.04 3 4.6 0 0 | 1 medium = 182; 1 large = 223; 1 small = 149
apple_slices | Apple slices | produce | 52 0.26 13.81 0.17 | 2.4 10.39 1 107 6 0.12 5 0.04 3 4.6 0 0 | 1 cup = 109
banana | Banana | produce | 89 1.09 22.84 0.33 | 2.6 12.23 1 358 5 0.26 27 0.15 3 8.7 0 0 | 1 medium = 118; 1 large = 136; 1 small = 101
orange | Orange | produce | 49 0.91 12.54 0.15 | 2.2 8.5 1 166 43 0.13 11 0.08 12 59.1 0 0 | 1 orange = 140
clementine | Clementine | produce | 47 0.85 12.02 0.15 | 1.7 9.18 1 177 30 0.14 10 0.06 - 48.8 0 - | 1 clementine = 74; 2 clementines = 148
grapes | Grapes | produce | 69 0.72 18.1 0.16 | 0.9 15.48 2 191 10 0.36 7 0.07 3 3.2 0 0 | 1 cup = 151; 10 grapes = 49
strawberries | Strawberries | produce | 32 0.67 7.68 0.3 | 2 4.89 1 153 16 0.41 13 0.14 1 58.8 0 0 | 1 cup, whole = 144; 5 medium = 60; 1 cup, sliced = 166
blueberries | Blueberries | produce | 57 0.74 14.49 0.33 | 2.4 9.96 1 77 6 0.28 6 0.16 3 9.7 0 0 | 1 cup = 148; 1/2 cup = 74
raspberries | Raspberries | produce | 52 1.2 11.94 0.65 | 6.5 4.42 1 151 25 0.69 22 0.42 2 26.2 0 0 | 1 cup = 123; 10 raspberries = 19
blackberries | Blackberries | produce | 43 1.39 9.61 0.49 | 5.3 4.88 1 162 29 0.62 20 0.53 11 21 0 0 | 1 cup = 144
berries | Mixed berries | produce | 43 0.81 10.42 0.39 | 3.1 6.13 1 132 15 0.44 13 0.21 2 38.6 0 0 | 1 cup = 140; 1/2 cup = 70
cherries | Cherries | produce | 63 1.06 16.01 0.2 | 2.1 12.82 0 222 13 0.36 11 0.07 3 7 0 0 | 1 cup = 138; 10 cherries = 82
watermelon | Watermelon | produce | 30 0.61 7.55 0.15 | 0.4 6.2 1 112 7 0.24 10 0.1 28 8.1 0 0 | 1 cup, diced = 152; 1 wedge = 286
melon | Cantaloupe | produce | 34 0.84 8.16 0.19 | 0.9 7.86 16 267 9 0.21 12 0.18 169 36.7 0 0 | 1 cup, cubes = 160; 1 large wedge = 102
pineapple | Pineapple | produce | 50 0.54 13.12 0.12 | 1.4 9.85 1 109 13 0.29 12 0.12 3 47.8 0 0 | 1 cup, chunks = 165; 1 slice = 84
mango | Mango | produce | 60 0.82 14.98 0.38 | 1.6 13.66 1 168 11 0.16 10 0.09 54 36.4 0 0 | 1 cup, pieces = 165; 1 mango = 336
peach | Peach | produce | 39 0.91 9.54 0.25 | 1.5 8.39 0 190 6 0.25 9 0.17 16 6.6 0 0 | 1 medium = 150; 1 cup, sliced = 154
pear | Pear | produce | 57 0.36 15.23 0.14 | 3.1 9.75 1 116 9 0.18 7 0.1 1 4.3 0 0 | 1 medium = 178; 1 cup, sliced = 140
plum | Plum | produce | 46 0.7 11.42 0.28 | 1.4 9.92 0 157 6 0.17 7 0.1 17 9.5 0 0 | 1 plum = 66; 2 plums = 132
kiwi | Kiwi | produce | 61 1.14 14.66 0.52 | 3 8.99 3 312 34 0.31 17 0.14 4 92.7 0 0 | 1 kiwi = 69; 2 kiwis = 138
papaya | Papaya | produce | 43 0.47 10.82 0.26 | 1.7 7.82 8 182 20 0.25 21 0.08 47 60.9 0 0 | 1 cup, pieces = 145; 1 small = 157
pomegranate | Pomegranate seeds | produce | 83 1.67 18.7 1.17 | 4 13.67 3 236 10 0.3 12 0.35 0 10.2 0 0 | 1/2 cup = 87
grapefruit | Grapefruit | produce | 42 0.77 10.66 0.14 | 1.6 6.89 0 135 22 0.08 9 0.07 58 31.2 0 0 | 1/2 grapefruit = 123; 1 grapefruit = 246
lemon | Lemon | produce | 29 1.1 9.32 0.3 | 2.8 2.5 2 138 26 0.6 8 0.06 1 53 0 0 | 1 lemon = 58
lemon | Lemon juice | produce | 22 0.35 6.9 0.24 | 0.3 2.52 1 103 6 0.08 6 0.05 0 38.7 0 0 | 1 tbsp = 15.25; juice of 1 lemon = 48
avocado | Avocado | produce | 160 2 8.53 14.66 | 6.7 0.66 7 485 12 0.55 29 0.64 7 10 0 0 | 1/2 avocado = 100.5; 1 avocado = 201; 1 cup, cubes = 150
guacamole | Guacamole | produce | 113 1.61 7.67 9.62 | 4.8 1.46 - 384 13 0.44 23 0.47 13 11.5 0 0 | 1/4 cup = 57.5; 2 tbsp = 28.75
coconut | Coconut, fresh | produce | 354 3.33 15.23 33.49 | 9 6.23 20 356 14 2.43 32 1.1 0 3.3 0 0 | 1 piece = 45; 1 cup, shredded = 80
dates | Medjool dates | produce | 277 1.81 74.97 0.15 | 6.7 66.47 1 696 64 0.9 54 0.44 7 0 0 - | 1 date = 24; 3 dates = 72
figs | Fresh figs | produce | 74 0.75 19.18 0.3 | 2.9 16.26 1 232 35 0.37 17 0.15 7 2 0 0 | 1 medium = 50; 1 large = 64
dried_fruit | Raisins | pantry | 299 3.07 79.18 0.46 | 3.7 59.19 11 749 50 1.88 32 0.22 0 2.3 0 0 | 1 small box = 43; 1/4 cup = 36.25
dried_fruit | Prunes | pantry | 240 2.18 63.88 0.38 | 7.1 38.13 2 732 43 0.93 41 0.44 39 0.6 0 0 | 5 prunes = 47.5; 1 prune = 9.5
dried_fruit | Dried apricots | pantry | 241 3.39 62.64 0.51 | 7.3 53.44 10 1162 55 2.66 32 0.39 180 1 0 0 | 10 halves = 35; 1/4 cup = 32.5
apricot | Apricot | produce | 48 1.4 11.12 0.39 | 2 9.24 1 259 13 0.39 10 0.2 96 10 0 0 | 1 apricot = 35; 3 apricots = 105
applesauce | Applesauce, unsweetened | pantry | 42 0.17 11.27 0.1 | 1.1 9.39 2 74 4 0.23 3 0.03 1 1 0 0 | 1/2 cup = 122; 1 cup = 244
fruit | Fruit salad | produce | 60 0.79 15.45 0.24 | 2.3 10.55 1 208 23 0.21 12 0.09 6 36.8 0 0 | 1 bowl = 267; 1/2 bowl = 134
fruit | Fruit cocktail, canned in juice | pantry | 46 0.46 11.86 0.01 | 1 10.86 4 95 8 0.21 7 0.09 15 2.7 0 0 | 1/2 cup = 118.5; 1 cup = 237
plantains | Fried plantains | other | 236 1.42 40.77 7.51 | 3.2 21.76 6 507 6 0.62 45 0.24 66 - - - | 1 cup = 169; 1/2 cup = 84.5
lychee | Lychees | produce | 66 0.83 16.53 0.44 | 1.3 15.23 1 171 5 0.31 10 0.07 0 71.5 0 0 | 10 lychees = 96; 1 cup = 190
guava | Guava | produce | 68 2.55 14.32 0.95 | 5.4 8.92 2 417 18 0.26 22 0.23 31 228.3 0 0 | 1 guava = 55; 1 cup = 165
salad | Green salad | produce | 20 0.97 4.27 0.22 | 1.6 2.1 13 231 23 0.55 13 0.21 285 6.5 0 0 | 1 bowl = 236
salad | Lettuce | produce | 17 1.23 3.29 0.3 | 2.1 1.19 8 247 33 0.97 14 0.23 436 4 0 0 | 1 cup, shredded = 47; 2 cups, shredded = 94
caesar_salad | Caesar salad | other | 160 4.14 9.29 12.03 | 2 1.74 379 200 102 1.17 17 0.43 319 2.9 0 0.09 | 1 bowl = 201
cobb_salad | Cobb salad | other | 173 14 2.05 11.79 | 0.8 1.02 263 231 30 0.93 18 0.83 185 1.5 0.5 0.42 | 1 bowl = 267
greek_salad | Greek salad | other | 94 2.42 3.82 8.06 | 0.9 2.17 171 157 78 0.56 12 0.52 36 6.7 0.1 0.21 | 1 bowl = 300
caprese | Caprese salad | other | 177 8.93 3 14.62 | 0.7 1.84 241 162 199 0.38 14 1.21 94 7.7 0.2 0.87 | 1 plate = 224
chicken_salad | Chicken salad | other | 232 20.94 0.57 15.51 | 0.3 0.31 173 215 18 0.76 21 0.71 10 0.5 0.1 0.25 | 1 scoop = 158
tuna_salad | Tuna salad | other | 187 16.04 9.41 9.26 | 0 - 402 178 17 1 19 0.56 24 2.2 - 1.2 | 1/2 cup = 102.5; 1 cup = 205
egg_salad | Egg salad | other | 238 10.31 1.22 20.9 | 0.2 1.02 247 110 44 1.05 10 0.89 121 0 1.8 0.9 | 1 scoop (2 eggs) = 126
potato_salad | Potato salad | other | 157 1.96 16.18 9.4 | 1.3 4.95 329 242 15 0.5 15 0.33 19 0.8 0.1 0.07 | 1/2 cup = 125; 1 cup = 250
coleslaw | Coleslaw | other | 153 0.95 14.89 9.91 | 1.9 12.19 203 129 30 0.22 8 0.14 28 14.6 - 0.01 | 1/2 cup = 95.5; 1 cup = 191
spinach | Spinach, raw | produce | 23 2.86 3.63 0.39 | 2.2 0.42 79 558 99 2.71 79 0.53 469 28.1 0 0 | 1 cup = 30; 3 cups = 90
spinach | Spinach, cooked | produce | 23 2.97 3.75 0.26 | 2.4 0.43 70 466 136 3.57 87 0.76 524 9.8 0 0 | 1/2 cup = 90; 1 cup = 180
kale | Kale, raw | produce | 49 4.28 8.75 0.93 | 3.6 2.26 38 491 150 1.47 47 0.56 500 120 0 0 | 1 cup = 16; 2 cups = 32
broccoli | Broccoli, raw | produce | 34 2.82 6.64 0.37 | 2.6 1.7 33 316 47 0.73 21 0.41 31 89.2 0 0 | 1 cup, chopped = 91; 1 stalk = 151
broccoli | Broccoli, cooked | produce | 35 2.38 7.18 0.41 | 3.3 1.39 41 293 40 0.67 21 0.45 77 64.9 0 0 | 1 cup = 156; 1/2 cup = 78
cauliflower | Cauliflower, raw | produce | 25 1.92 4.97 0.28 | 2 1.91 30 299 22 0.42 15 0.27 0 48.2 0 0 | 1 cup, chopped = 107
green_beans | Green beans, cooked | produce | 35 1.89 7.88 0.28 | 3.2 3.63 1 146 44 0.65 18 0.25 32 9.7 0 0 | 1 cup = 125; 1/2 cup = 62.5
asparagus | Asparagus, cooked | produce | 22 2.4 4.11 0.22 | 2 1.3 14 224 23 0.91 14 0.6 50 7.7 0 0 | 4 spears = 60; 1/2 cup = 90
brussels_sprouts | Brussels sprouts, cooked | produce | 36 2.55 7.1 0.5 | 2.6 1.74 21 317 36 1.2 20 0.33 39 62 0 0 | 1/2 cup = 78; 1 cup = 156
carrots | Carrots, raw | produce | 41 0.93 9.58 0.24 | 2.8 4.74 69 320 33 0.3 12 0.24 835 5.9 0 0 | 1 medium = 61; 1 cup, sliced = 122
celery | Celery | produce | 16 0.69 2.97 0.17 | 1.6 1.34 80 260 40 0.2 11 0.13 22 3.1 0 0 | 1 medium stalk = 40; 1 cup, chopped = 101
cucumber | Cucumber | produce | 15 0.65 3.63 0.11 | 0.5 1.67 2 147 16 0.28 13 0.2 5 2.8 0 0 | 1/2 cup, sliced = 52; 1 cucumber = 301
tomato | Tomato | produce | 18 0.88 3.89 0.2 | 1.2 2.63 5 237 10 0.27 11 0.17 42 13.7 0 0 | 1 medium = 123; 1 cup cherry tomatoes = 149; 1 slice = 20
bell_pepper | Red bell pepper | produce | 31 0.99 6.03 0.3 | 2.1 4.2 4 211 7 0.43 12 0.25 157 127.7 0 0 | 1 medium = 119; 1 cup, sliced = 92
bell_pepper | Green bell pepper | produce | 20 0.86 4.64 0.17 | 1.7 2.4 3 175 10 0.34 10 0.13 18 80.4 0 0 | 1 medium = 119; 1 cup, sliced = 92
onion | Onion | produce | 40 1.1 9.34 0.1 | 1.7 4.24 4 146 23 0.21 10 0.17 0 7.4 0 0 | 1 medium = 110; 1/4 cup, chopped = 40
onion | Garlic | produce | 149 6.36 33.06 0.5 | 2.1 1 17 401 181 1.7 25 1.16 0 31.2 0 0 | 1 clove = 3; 3 cloves = 9
mushrooms | Mushrooms, raw | produce | 22 3.09 3.26 0.34 | 1 1.98 5 318 3 0.5 9 0.52 0 2.1 0.2 0.04 | 1 cup, sliced = 70; 5 medium = 90
zucchini | Zucchini, raw | produce | 17 1.21 3.11 0.32 | 1 2.5 8 261 16 0.37 18 0.32 10 17.9 0 0 | 1 medium = 196; 1 cup, sliced = 113
pumpkin | Canned pumpkin | pantry | 34 1.1 8.09 0.28 | 2.9 3.3 5 206 26 1.39 23 0.17 778 4.2 0 0 | 1/2 cup = 122.5; 1 cup = 245
pumpkin | Butternut squash, baked | produce | 40 0.9 10.49 0.09 | 3.2 1.97 4 284 41 0.6 29 0.13 558 15.1 0 0 | 1 cup, cubes = 205
corn | Corn on the cob | produce | 96 3.41 20.98 1.5 | 2.4 4.54 1 218 3 0.45 26 0.62 13 5.5 0 0 | 1 medium ear = 103; 1 cup, cut = 149
corn | Canned corn | pantry | 67 2.29 14.34 1.22 | 2 4.44 205 132 3 0.27 13 0.32 2 1.8 0 0 | 1/2 cup = 82; 1 cup = 164
peas | Green peas, cooked | frozen | 78 5.15 14.26 0.27 | 4.5 4.4 72 110 24 1.52 22 0.67 105 9.9 0 0 | 1/2 cup = 80; 1 cup = 160
edamame | Edamame, shelled | frozen | 121 11.91 8.91 5.2 | 5.2 2.18 6 436 63 2.27 64 1.37 15 6.1 0 0 | 1/2 cup = 77.5; 1 cup = 155
eggplant | Eggplant, cooked | produce | 35 0.83 8.73 0.23 | 2.5 3.2 1 123 6 0.25 11 0.12 2 1.3 0 0 | 1 cup = 99
sweet_potato | Sweet potato, baked | produce | 90 2.01 20.71 0.15 | 3.3 6.48 36 475 38 0.69 27 0.32 961 19.6 0 0 | 1 medium = 114; 1 large = 180; 1 cup = 200
potato | Baked potato | produce | 93 2.5 21.15 0.13 | 2.2 1.18 10 535 15 1.08 28 0.36 1 9.6 0 0 | 1 medium = 173; 1 large = 299; 1 small = 138
potato | Boiled potatoes | produce | 86 1.71 20.01 0.1 | 1.8 0.89 5 328 8 0.31 20 0.27 0 7.4 0 0 | 1 medium = 167; 1/2 cup = 78
mashed_potatoes | Mashed potatoes | other | 113 1.86 16.81 4.22 | 1.5 1.43 317 284 24 0.26 18 0.27 38 6 0.2 0.07 | 1/2 cup = 105; 1 cup = 210
fries | French fries | other | 312 3.43 41.44 14.73 | 3.8 0.3 210 579 18 0.81 35 0.5 0 4.7 0 0 | 1 medium serving = 117; 1 small serving = 71; 1 large serving = 154
sweet_potato_fries | Sweet potato fries | frozen | 209 1.7 25.52 11.1 | 3.4 6.46 214 244 39 0.44 - - - 4.2 - - | 3 oz = 85
onion_rings | Onion rings | frozen | 276 4.14 33.79 14.3 | 2.2 5.1 370 123 31 1.25 17 0.42 0 1.6 0 0 | 10 medium = 60; 10 large = 71
beets | Beets, cooked | produce | 44 1.68 9.96 0.18 | 2 7.96 77 305 16 0.79 23 0.35 2 3.6 0 0 | 1/2 cup, sliced = 85; 2 beets = 100
pickles | Dill pickle | pantry | 12 0.5 2.41 0.3 | 1 1.07 809 117 57 0.26 7 0.1 6 2.3 0 0 | 1 spear = 35; 1 large = 135; 3 slices = 21
olives | Green olives | pantry | 145 1.03 3.84 15.32 | 3.3 0.54 1556 42 52 0.49 11 0.04 20 0 0 0 | 10 olives = 27
artichoke | Artichoke, cooked | produce | 53 2.89 11.95 0.34 | 5.7 0.99 60 286 21 0.61 42 0.4 1 7.4 0 0 | 1 medium = 120; 1/2 cup hearts = 84
cabbage | Cabbage, raw | produce | 25 1.28 5.8 0.1 | 2.5 3.2 18 170 40 0.47 12 0.18 5 36.6 0 0 | 1 cup, chopped = 89; 1 cup, shredded = 70
cabbage | Sauerkraut | pantry | 19 0.91 4.28 0.14 | 2.9 1.78 661 170 30 1.47 13 0.19 1 14.7 0 0 | 1/2 cup = 71; 1 cup = 142
kimchi | Kimchi | produce | 15 1.1 2.4 0.5 | 1.6 1.06 498 151 33 2.5 14 0.22 5 0 0 0 | 1/2 cup = 75; 1 cup = 150
seaweed | Seaweed, fresh | produce | 35 5.81 5.11 0.28 | 0.3 0.49 48 356 70 1.8 2 1.05 260 39 0 0 | 10 sheets = 26; 2 tbsp = 10
vegetables | Mixed vegetables, cooked | frozen | 65 2.86 13.09 0.15 | 4.4 3.12 35 169 25 0.82 22 0.49 214 3.2 0 0 | 1/2 cup = 91; 1 cup = 182
stir_fry | Chicken and vegetable stir-fry | other | 95 8.18 5.38 4.56 | 0.9 2.93 413 185 20 0.56 15 0.43 56 8.1 0 0.07 | 1 cup = 153; 2 cups = 306
veggie_tray | Veggie tray with ranch dip | other | 92 1.25 6.43 7.06 | 2.1 3.35 195 233 36 0.62 12 0.22 298 21.9 0 0.03 | 1 plate = 194
chicken | Chicken breast, cooked | meat | 165 31.02 0 3.57 | 0 0 74 256 15 1.04 29 1 6 0 0.1 0.34 | 1 breast = 172; 3 oz = 85; 1 cup, diced = 140
chicken | Chicken breast, raw | meat | 120 22.5 0 2.62 | 0 0 45 334 5 0.37 28 0.68 9 0 0 0.21 | 1 large breast = 272; 4 oz = 113.4
chicken | Roast chicken with skin | meat | 239 27.3 0 13.6 | 0 0 82 223 15 1.26 23 1.94 48 0 0 0.3 | 1 cup, chopped = 140; 3 oz = 85
chicken_thigh | Chicken thigh, cooked | meat | 179 24.76 0 8.15 | 0 0 106 269 9 1.13 24 1.92 8 0 0.2 0.42 | 1 thigh = 89; 3 oz = 85
chicken_thigh | Chicken thigh, raw | meat | 121 19.66 0 4.12 | 0 0 95 242 7 0.81 23 1.58 7 0 0 0.61 | 1 large thigh = 149; 4 oz = 113.4
chicken_thigh | Chicken drumstick, cooked | meat | 155 24.24 0 5.7 | 0 0 128 256 11 1.14 22 2.56 6 0 0 0.38 | 1 drumstick = 53; 3 oz = 85
wings | Chicken wings | meat | 321 26.11 2.39 22.16 | 0.1 - 77 177 15 1.25 19 1.76 38 0 - 0.28 | 6 wings = 192; 1 wing = 32
nuggets | Chicken nuggets | frozen | 307 15.92 14.93 20.36 | 0.9 0.08 594 251 11 0.83 24 0.59 5 0.6 0.2 0.33 | 6 pieces = 96; 10 pieces = 160
nuggets | Chicken tenders | frozen | 271 19.22 17.25 13.95 | 1.2 0.4 769 373 17 0.73 28 0.71 3 1.1 0.2 0.16 | 3 strips = 90; 1 strip = 30
fried_chicken | Fried chicken | other | 269 28.56 3.15 14.92 | 0.1 0 84 234 17 1.38 25 2.04 27 0 0.1 0.31 | 1 breast piece = 98; 1 drumstick = 49; 1 thigh = 62
chicken_and_waffles | Chicken and waffles | other | 253 17.62 28.79 7.37 | 0.8 - 289 174 108 2.81 23 0.72 136 0 - 1.1 | 1 plate = 204
turkey | Roast turkey breast | meat | 147 30.13 0 2.08 | 0 0 99 249 9 0.71 32 1.72 3 0 0.3 0.37 | 3 oz = 85
turkey | Ground turkey, cooked | meat | 203 27.37 0 10.4 | 0 0 78 294 28 1.52 30 3.11 24 0 0.2 1.34 | 1 patty = 82; 3 oz = 85
deli_meat | Deli turkey | meat | 100 16.33 2.34 2.37 | 0 - 922 401 7 0.34 20 0.8 0 0 0.1 0.37 | 4 slices = 60; 1 slice = 15
salami | Salami | meat | 378 21.07 0.72 31.65 | 0 0.26 1756 363 24 1.36 20 2.67 11 0 0.9 1.15 | 3 slices = 27
salami | Pepperoni | meat | 504 19.25 1.18 46.28 | 0 0 1582 274 19 1.33 18 2.44 0 0 1.3 1.3 | 15 slices = 30
ham | Sliced ham | meat | 163 16.6 3.83 8.6 | 1.3 0 1143 287 24 1.02 22 1.35 0 4 0.7 0.42 | 2 slices = 56; 1 slice = 28
steak | Sirloin steak, cooked | meat | 212 29.33 0 9.67 | 0 0 61 368 22 1.89 25 5.33 0 0 0.2 1.73 | 6 oz = 170.1; 3 oz = 85
steak | Ribeye steak, cooked | meat | 271 24.85 0 19.02 | 0 0 58 279 12 2.4 23 6.34 7 0 0.1 2.2 | 1 steak = 251; 3 oz = 85
ground_beef | Ground beef (80% lean), cooked | meat | 272 27 0 17.36 | 0 0 91 380 28 2.78 23 6.4 3 0 0 2.8 | 3 oz = 85; 4 oz = 113.4
ground_beef | Ground beef (80% lean), raw | meat | 254 17.17 0 20 | 0 0 66 270 18 1.94 17 4.18 4 0 0.1 2.14 | 4 oz = 113
ground_beef | Lean ground beef (93%), cooked | meat | 209 28.88 0 9.51 | 0 0 86 449 12 3.17 28 6.97 3 0 0 2.8 | 3 oz = 85; 4 oz = 113.4
meatballs | Meatballs | frozen | 286 14.4 8.06 22.21 | 2.3 3.47 666 296 80 1.77 31 1.66 22 0 0.1 1 | 3 pieces = 56; 6 pieces = 112
meatloaf | Meatloaf | other | 247 20.4 9.41 13.75 | 0.4 3.53 248 281 37 2.3 20 4.68 17 0.6 0.1 2.04 | 1 slice = 119; 2 slices = 238
roast_beef | Roast beef | meat | 187 27.42 0 7.72 | 0 0 36 223 7 2.24 18 4.61 0 0 - 1.53 | 3 oz = 85
ribs | BBQ ribs | meat | 330 17.55 6.8 25.82 | 0.2 5.54 247 260 21 1.3 17 2.75 2 0.1 1.8 0.38 | 1 serving = 204; 1/2 serving = 102
pulled_pork | BBQ pulled pork | other | 168 13.19 18.74 4.42 | 1.2 15.2 666 305 44 1.24 22 1.85 13 0.2 0.2 0.41 | 1/2 cup = 124.5; 1 cup = 249
pork | Pork chop, cooked | meat | 196 26.62 0 9.14 | 0 0 44 357 7 0.63 26 2.09 1 0 0.1 0.59 | 1 chop = 145; 3 oz = 85
lamb | Lamb chop, cooked | meat | 316 25.17 0 23.08 | 0 0 77 327 20 1.81 24 3.48 0 0 0.1 2.47 | 1 chop = 64; 3 oz = 85
jerky | Beef jerky | pantry | 410 33.2 11 25.6 | 1.8 9 2081 597 20 5.42 51 8.11 0 0 0.3 0.99 | 1 large piece = 20; 1 oz = 28.35
fish | Salmon, cooked | meat | 206 22.1 0 12.35 | 0 0 61 384 15 0.34 30 0.43 69 3.7 13.1 2.8 | 1 fillet = 178; 3 oz = 85
fish | Salmon, raw | meat | 208 20.42 0 13.42 | 0 0 59 363 9 0.34 27 0.36 58 3.9 11 3.23 | 1 fillet = 198; 3 oz = 85
smoked_salmon | Smoked salmon | meat | 117 18.28 0 4.32 | 0 0 672 175 11 0.85 18 0.31 26 0 17.1 3.26 | 3 oz = 85; 1 oz = 28.35
white_fish | Cod, cooked | meat | 105 22.83 0 0.86 | 0 0 78 244 14 0.49 42 0.58 14 1 1.2 1.05 | 1 fillet = 180; 3 oz = 85
white_fish | Tilapia, cooked | meat | 128 26.15 0 2.65 | 0 0 56 380 14 0.69 34 0.41 0 0 3.7 1.86 | 1 fillet = 87
tuna | Canned tuna in water | pantry | 86 19.44 0 0.96 | 0 0 247 179 17 1.63 23 0.69 17 0 1.2 2.55 | 1 can, drained = 113; 3 oz = 85
tuna | Canned tuna in oil | pantry | 198 29.13 0 8.21 | 0 0 416 207 13 1.39 31 0.9 23 0 6.7 2.2 | 1 can, drained = 113; 3 oz = 85
tuna | Tuna steak, cooked | meat | 130 29.15 0 0.59 | 0 0 54 527 4 0.92 42 0.45 22 0 2 2.35 | 3 oz = 85; 6 oz = 170.1
sardines | Canned sardines in oil | pantry | 208 24.62 0 11.45 | 0 0 307 397 382 2.92 39 1.31 32 0 4.8 8.94 | 1 can = 92; 2 sardines = 24
fish_sticks | Fish sticks | frozen | 277 11.01 21.66 16.23 | 1.5 1.65 402 185 16 0.84 25 0.42 4 0 0 0.96 | 4 sticks = 112; 1 stick = 28
fish_and_chips | Fish and chips | other | 251 10.06 25.26 12.13 | 1.9 0.4 441 363 15 0.53 27 0.43 2 1.6 0.3 0.77 | 1 plate = 343
shrimp | Shrimp, cooked | meat | 119 22.78 1.52 1.7 | 0 0 947 170 91 0.32 37 1.63 90 0 0.1 1.66 | 3 oz = 85; 8 large = 44
fried_shrimp | Fried shrimp | other | 242 21.39 11.47 12.28 | 0.4 0.8 344 225 67 1.26 40 1.38 56 1.5 0.1 1.87 | 8 large = 60; 3 oz = 85
shrimp_cocktail | Shrimp cocktail | other | 121 13.92 12.57 1.43 | 0.7 4.9 962 228 64 0.53 29 1.11 60 4.8 0.1 0.97 | 1 serving = 145
crab | Crab legs, cooked | meat | 97 19.35 0 1.54 | 0 0 1072 262 59 0.76 63 7.62 9 7.6 - 11.5 | 1 leg = 134; 3 oz = 85
lobster | Lobster, cooked | meat | 89 19 0 0.86 | 0 0 486 230 96 0.29 43 4.05 1 0 0 1.43 | 1 cup = 145; 3 oz = 85
scallops | Scallops, cooked | meat | 111 20.54 5.41 0.84 | 0 0 667 314 10 0.58 37 1.55 2 0 0 2.15 | 3 oz = 85
oysters | Oysters, cooked | meat | 102 11.42 5.45 3.42 | 0 1.23 166 139 116 9.21 35 78.6 26 0 0 17.5 | 6 medium = 42; 3 oz = 85
oysters | Mussels, cooked | meat | 172 23.8 7.39 4.48 | 0 - 369 268 33 6.72 37 2.67 91 13.6 - 24 | 3 oz = 85
calamari | Fried calamari | other | 175 17.94 7.79 7.48 | 0 - 306 279 39 1.01 38 1.74 11 4.2 - 1.23 | 3 oz = 85; 6 oz = 170.1
sushi | California roll | other | 112 4.83 17.72 2.32 | 1.2 0.32 66 150 25 0.9 18 1.02 5 2.7 0 0.54 | 8 pieces = 218; 1 piece = 27
sushi | Salmon nigiri | other | 160 9.41 17.49 5.26 | 0.2 0.03 - 159 10 0.87 18 0.44 22 1.5 4.2 1.22 | 2 pieces = 75; 1 piece = 37
sashimi | Salmon sashimi | other | 208 20.42 0 13.42 | 0 0 59 363 9 0.34 27 0.36 58 3.9 11 3.23 | 3 oz = 85
poke | Tuna poke bowl | other | 124 9.8 15.07 2.6 | 1.5 0.33 232 259 15 1.11 28 0.57 7 1.8 0.5 0.58 | 1 bowl = 404
tofu | Tofu, firm | produce | 78 9.04 2.85 4.17 | 0.9 0.6 12 148 201 1.61 37 0.83 0 0.2 0 0 | 1/2 cup = 126; 3 oz = 85.05
tempeh | Tempeh | produce | 192 20.29 7.64 10.8 | - - 9 412 111 2.7 81 1.14 0 0 0 0.08 | 1/2 cup = 83; 1 cup = 166
beans | Black beans, cooked | pantry | 132 8.86 23.71 0.54 | 8.7 0.32 1 355 27 2.1 70 1.12 0 0 0 0 | 1/2 cup = 86; 1 cup = 172
beans | Kidney beans, cooked | pantry | 127 8.67 22.8 0.5 | 7.4 0.32 2 403 28 2.94 45 1.07 0 1.2 0 0 | 1/2 cup = 88.5; 1 cup = 177
refried_beans | Refried beans | pantry | 90 4.98 13.55 2.01 | 3.7 0.54 370 319 29 1.44 35 0.58 0 6 0 0 | 1/2 cup = 119; 1 cup = 238
baked_beans | Baked beans | pantry | 94 4.75 21.14 0.37 | 4.1 7.96 343 224 34 1.19 27 2.28 5 0 0 0 | 1/2 cup = 127; 1 cup = 254
chickpeas | Chickpeas, cooked | pantry | 164 8.86 27.42 2.59 | 7.6 4.8 7 291 49 2.89 48 1.53 1 1.3 0 0 | 1/2 cup = 82; 1 cup = 164
lentils | Lentils, cooked | pantry | 116 9.02 20.13 0.38 | 7.9 1.8 2 369 19 3.33 36 1.27 0 1.5 0 0 | 1/2 cup = 99; 1 cup = 198
hummus | Hummus | produce | 177 4.86 20.12 8.59 | 4 0.27 242 173 49 1.56 29 1.09 0 7.9 0 0 | 2 tbsp = 30; 1/4 cup = 61.5
falafel | Falafel | other | 333 13.31 31.84 17.8 | - - 294 585 54 3.42 82 1.5 1 1.6 0 0 | 3 patties = 51; 1 patty = 17
veggie_burger | Veggie burger patty | frozen | 177 15.7 14.27 6.3 | 4.9 1.07 569 333 136 2.41 56 1.26 1 4.5 0 2.01 | 1 patty = 70
pizza | Cheese pizza | other | 266 11.39 33.33 9.69 | 2.3 3.58 598 172 188 2.48 24 1.34 69 1.4 0 0.42 | 1 slice = 107; 2 slices = 214
pizza | Pepperoni pizza | other | 282 11.74 31.98 11.91 | 2.3 3.26 685 195 153 2.52 24 1.4 70 0.9 0 0.5 | 1 slice = 111; 2 slices = 222
calzone | Calzone | other | 210 11.22 22.84 8.2 | 1.3 2.84 444 157 172 1.86 23 1.26 - 2.4 - 0.51 | 1 calzone = 295; 1/2 calzone = 148
burger | Hamburger | other | 263 13.3 29.57 10.18 | 1.8 5.95 487 197 116 2.87 22 2.03 3 0.3 0.1 1.2 | 1 burger = 97
burger | Cheeseburger | other | 270 13.49 25.46 12.9 | 1.9 5.24 628 184 123 2.25 23 2.21 55 0.4 0.1 1.31 | 1 burger = 127
burger | Double cheeseburger | other | 282 16.24 17.97 16.18 | 1 4.16 617 226 150 2.35 21 2.77 44 2.9 0.2 1.28 | 1 burger = 155
chicken_sandwich | Crispy chicken sandwich | other | 276 10.94 27.4 13.59 | 1.4 3.4 617 179 72 1.71 20 0.62 5 0.3 0.2 0.33 | 1 sandwich = 152
sandwich | Turkey sandwich | other | 238 13.52 16.66 12.91 | 2.2 2.91 617 248 171 1.06 38 1.48 54 0.2 0.1 0.3 | 1 sandwich = 181
sandwich | Ham and cheese sandwich | other | 288 14.19 20.08 16.53 | 1.5 2.16 683 165 223 1.75 22 1.56 53 1.4 0.3 0.71 | 1 sandwich = 156
sandwich | BLT sandwich | other | 268 10.92 20.4 15.7 | 1.4 3.04 612 230 48 1.48 19 0.98 17 3.8 0.1 0.26 | 1 sandwich = 157
sub | Italian cold cut sub | other | 213 10.52 20.43 10.04 | 1.2 3.18 575 282 171 1.81 20 1.05 22 7.5 0.2 0.22 | 6 inch = 196; 12 inch = 391
sub | Turkey sub | other | 147 9.12 22.42 2.31 | 1.3 3.09 317 253 169 1.84 23 0.66 2 1.2 0 0.12 | 6 inch = 184; 12 inch = 367
wrap | Grilled chicken wrap | other | 222 13.77 18.43 10.31 | 0.9 1.53 577 192 93 1.45 20 0.77 12 0.4 0 0.17 | 1 wrap = 123
grilled_cheese | Grilled cheese sandwich | other | 359 11.27 26.86 23.07 | 1.4 3.72 943 116 460 2.07 21 1.3 202 0 2.8 0.57 | 1 sandwich = 114
pbj | Peanut butter and jelly sandwich | other | 362 11.06 45.49 16.55 | 3 15.68 385 237 91 2.42 62 1.12 0 0.2 0 0 | 1 sandwich = 111
cheesesteak | Cheesesteak | other | 183 12.29 21.49 5.34 | 1.2 3.41 444 183 183 2.02 22 1.98 12 0.6 0.2 0.58 | 6 inch = 201; 12 inch = 401
sloppy_joe | Sloppy joe | other | 186 13.59 14.46 8.05 | 0.9 4.34 357 293 47 2.18 20 2.86 16 2.7 0 1.19 | 1 sandwich = 207
banh_mi | Pork banh mi | other | 194 13.26 20 6.6 | 1.2 2.45 279 247 27 1.87 25 1.28 107 1.1 0.1 0.21 | 1 sandwich = 240
gyro | Lamb gyro | other | 191 12.25 16.45 8.07 | 0.9 1.67 178 228 50 1.42 20 2.07 11 2.9 0.1 1.02 | 1 gyro = 229
kebab | Chicken kebab | other | 136 18.29 3 5.19 | 0.7 1.66 44 218 14 0.74 21 0.66 35 27.4 0.1 0.2 | 1 skewer = 148; 2 skewers = 295
quesadilla | Cheese quesadilla | other | 368 15.93 24.11 23.08 | 1.7 2.21 701 102 430 1.52 24 2.16 155 - - 0.99 | 1 quesadilla = 194
burrito | Bean and cheese burrito | other | 205 7.35 31.23 6.05 | 4.2 1.73 563 261 124 2.37 34 0.86 25 0.4 0.1 0.16 | 1 burrito = 185
burrito | Beef and bean burrito | other | 191 11.52 19.52 7.47 | 3 2.19 570 269 90 1.91 25 1.99 17 1.9 0.1 0.68 | 1 burrito = 241
burrito_bowl | Chicken burrito bowl | other | 126 9.06 16.55 2.56 | 2.9 0.74 120 225 17 1.16 29 0.68 5 1.4 0 0.07 | 1 bowl = 444
tacos | Beef taco, hard shell | other | 226 8.86 19.85 12.7 | 3.9 0.9 397 209 89 1.19 32 1.75 20 0.4 0.1 0.93 | 1 taco = 69; 2 tacos = 138
tacos | Beef taco, soft shell | other | 206 9.25 20.23 9.75 | 2.9 1.57 560 161 123 1.67 19 1.37 19 0.1 0.1 0.84 | 1 taco = 102; 2 tacos = 204
nachos | Nachos with cheese | other | 343 4.32 34.91 21.5 | 3.2 2.17 313 362 63 0.75 42 0.86 5 1.1 0 0.07 | 1 serving = 80
enchiladas | Cheese enchilada | other | 273 11.24 15.45 18.47 | 1.9 2.6 528 140 314 0.66 29 1.83 205 - - 0.86 | 1 enchilada = 137; 2 enchiladas = 257
fajitas | Chicken fajitas | other | 194 14.28 17.94 6.81 | 1.6 2.46 261 188 56 1.63 21 0.6 25 19.7 0 0.12 | 2 fajitas = 310; 1 fajita = 155
tamales | Pork tamale | other | 174 7.35 15.75 9.04 | 2.4 0.46 473 152 75 0.87 26 1.2 12 16.4 0.3 0.11 | 1 tamale = 142
tostada | Bean tostada | other | 146 6.06 15.03 7.09 | 3 1.35 395 250 112 1.01 32 0.91 45 3.6 0.1 0.12 | 1 tostada = 123; 2 tostadas = 247
taquitos | Beef taquitos | frozen | 287 9.4 33.46 12.79 | 2.8 1.66 456 174 97 2.67 24 1.05 35 0 0 0.28 | 3 pieces = 126; 1 piece = 42
chilaquiles | Chilaquiles with egg | other | 183 5.94 19.24 9.4 | 2.1 2.6 528 228 85 0.89 31 0.84 68 1 0.6 0.28 | 1 plate = 248
empanada | Beef empanada | other | 335 11.31 31.19 18.37 | 2 1.84 440 190 20 2.7 21 1.86 18 0.7 0.2 0.76 | 1 empanada = 89
arepa | Arepa, plain | other | 219 5.48 37.14 5.38 | 2.6 0.87 270 88 89 1.04 27 0.8 61 - - 0 | 1 arepa = 98
arepa | Cheese pupusa | other | 256 11.72 22.39 13.25 | 2.9 1.2 400 120 325 0.56 36 1.87 89 0 1.2 0.45 | 1 pupusa = 117
salsa | Salsa | pantry | 29 1.52 6.64 0.17 | 1.9 4.01 711 275 30 0.42 15 0.18 23 1.9 0 0 | 2 tbsp = 36; 1/2 cup = 130
queso | Queso | pantry | 143 3.14 11.14 9.51 | 0.7 1.95 796 105 98 0.14 8 0.41 33 0.4 0 0.25 | 2 tbsp = 30; 1/2 cup = 125
soup | Vegetable soup | pantry | 28 0.86 4.89 0.79 | 0.3 1.57 338 86 10 0.44 3 0.19 71 0.6 0 0 | 1 cup = 241
soup | Lentil soup | pantry | 56 3.74 8.16 1.12 | - - 532 144 17 1.07 9 0.3 7 1.7 - 0.12 | 1 cup = 248
soup | Chicken broth | pantry | 6 0.64 0.44 0.21 | 0 0.43 371 18 4 0.07 1 0.07 0 0 0 0.02 | 1 cup = 249
chicken_noodle_soup | Chicken noodle soup | pantry | 24 1.16 2.97 0.76 | 0.5 0 335 24 5 0.33 4 0.14 11 0 0 0.06 | 1 cup = 248
tomato_soup | Tomato soup | pantry | 32 0.71 7.45 0.21 | 0.5 4.03 186 275 8 0.29 7 0.09 10 6.3 0 0 | 1 cup = 248
chili | Chili with beans | pantry | 107 5.8 13.1 3.47 | 3.3 1.87 449 264 33 1.34 28 0.89 23 0.2 0 0.28 | 1 cup = 242
stew | Beef stew | pantry | 99 4.41 7.85 5.53 | 0.9 1.76 388 163 12 2.48 8 1 11 0.7 0 0.5 | 1 cup = 196; 2 cups = 392
chowder | Clam chowder | pantry | 61 3.24 7.46 2.02 | 0.3 2.81 273 179 70 1.21 12 0.43 37 2.1 0.6 4.84 | 1 cup = 252
miso_soup | Miso soup | other | 21 1.77 2.06 0.8 | 0.5 0.48 234 34 31 0.38 10 0.26 2 0.5 0 0 | 1 bowl = 296
gumbo | Gumbo with rice | other | 106 8.61 7.48 4.37 | 0.4 0.72 270 116 20 0.64 15 0.56 4 3.8 0 0.16 | 1 bowl = 356
curry | Chicken curry | other | 148 11.37 5.3 9.68 | 2.2 2.49 118 272 26 1.47 31 0.71 6 3 0 0.11 | 1 bowl = 329
tikka_masala | Chicken tikka masala | other | 123 11.42 4.86 6.61 | 1.8 2.45 209 255 33 1.12 23 0.56 68 3.5 0.3 0.13 | 1 bowl = 322
dal | Dal | other | 144 7.3 17.99 5.31 | 6.6 2.22 - 337 20 3.24 32 1.07 42 2 0 0 | 1 bowl = 257
biryani | Chicken biryani | other | 150 8.79 16.01 5.32 | 0.4 1.12 - 113 23 0.87 15 0.55 38 0.8 0 0.11 | 1 plate = 314
samosa | Vegetable samosa | other | 286 3.71 28.12 17.9 | 2 1 206 190 10 1.37 17 0.36 13 4.6 - 0 | 1 samosa = 84; 2 samosas = 167
paneer | Paneer | dairy | 310 20.38 2.53 24.31 | - 1.76 704 126 690 0.18 29 3.06 157 - 0.7 1.75 | 1 oz = 28.35; 1 cup, crumbled = 118
dosa | Dosa, plain | other | 163 3.82 24.12 5.57 | 1.9 0.56 - 84 21 1.28 25 0.55 1 0.3 0 0 | 1 dosa = 86
orange_chicken | Orange chicken | other | 262 14.46 22.46 12.68 | 0.8 13.6 553 209 14 0.94 20 1.13 75 0.9 0.1 0.2 | 6 pieces = 126; 3 pieces = 63
teriyaki | Chicken teriyaki | other | 158 20.3 3.69 6.22 | 0 3.34 989 259 13 1.27 33 1.49 6 0 0.2 0.32 | 1 serving = 152
dumplings | Pork dumplings | frozen | 136 8.28 13.28 5.52 | 1.4 2.76 441 284 28 0.74 21 1.67 5 8.3 0.2 0.26 | 5 pieces = 145; 1 piece = 29
bao | Pork bao bun | other | 243 15.52 32.64 5.26 | 1.4 5.76 436 237 102 2.53 27 1.43 1 0.1 0.1 0.27 | 1 bun = 79; 2 buns = 159
spring_rolls | Fresh spring roll with shrimp | other | 117 7.87 19.15 0.66 | 1.2 0.97 305 137 40 0.4 17 0.68 226 2.4 0 0.46 | 1 roll = 80; 2 rolls = 160
bibimbap | Bibimbap | other | 127 7.86 15.74 3.35 | 0.7 0.53 - 174 36 1.59 23 1.31 162 1.7 - 0.38 | 1 bowl = 365
bulgogi | Beef bulgogi | other | 210 22.96 6.46 9.78 | 0.1 5.94 662 319 20 1.55 27 4 0 0 - 1.3 | 1 serving = 142
katsu | Chicken katsu | other | 287 14.85 12.84 19.58 | 0.3 0 532 261 19 0.95 24 1.05 0 0 0.3 0.29 | 2 cutlets = 120; 1 cutlet = 60
tempura | Shrimp tempura | other | 308 7.84 27.99 18.9 | 0.7 0.1 897 82 29 0.86 16 0.58 32 0 0 0.53 | 6 pieces = 78; 3 pieces = 39
onigiri | Salmon onigiri | other | 138 5.27 23.98 1.84 | 0.3 0.05 - 88 12 1.1 14 0.5 15 1.4 1.7 0.36 | 1 rice ball = 110
congee | Congee | other | 37 1.15 7.35 0.23 | 0.1 0.34 279 22 5 0.35 4 0.17 0 0 0 0.02 | 1 bowl = 249
mochi | Mochi with red bean | other | 233 3.59 53.41 0.2 | - - 74 65 12 0.92 18 0.92 0 0 0 0 | 1 piece = 58
paella | Seafood paella | other | 152 8.38 17.76 4.96 | 0.4 - 204 102 28 1.59 19 0.9 26 2.3 - 3.25 | 1 plate = 343
risotto | Risotto with parmesan | other | 140 3.37 19.04 5.48 | 0.4 0.47 199 48 53 0.8 10 0.55 46 0.4 0 0.08 | 1 plate = 299
casserole | Potatoes au gratin | other | 132 5.06 11.27 7.59 | 1.8 - 433 396 119 0.64 20 0.69 64 9.9 0 0 | 1 cup = 245; 1/2 cup = 122.5
pot_pie | Chicken pot pie | frozen | 204 5.11 19.21 11.85 | 1.1 2.26 393 110 20 0.76 11 0.42 34 1 0.1 0.11 | 1 pie = 302; 1/2 pie = 151
shepherds_pie | Shepherd's pie | other | 128 7.52 9.82 6.58 | 1.3 1.54 249 239 21 0.81 16 1.4 116 4.2 0.1 0.63 | 1 serving = 381
chicken_parm | Chicken parmesan | other | 204 16.17 10.92 10.64 | 0.9 2.79 536 293 106 0.68 26 0.95 45 - - 0.4 | 1 serving = 301; 1/2 serving = 150.5
shakshuka | Shakshuka | other | 75 3.65 3.63 5.38 | 1.3 2.31 138 172 35 0.81 10 0.41 58 18.1 0.5 0.17 | 2 eggs with sauce = 419
grain_bowl | Grain bowl | other | 124 4.78 19.86 3.31 | 4 3.12 - 290 53 1.76 45 0.98 350 11.8 0 0 | 1 bowl = 401
dish | Home-cooked meal, chicken with rice and vegetables | other | 131 9.81 16.67 2.4 | 1.4 0.86 - 126 15 1.05 19 0.61 59 0.9 0 0.09 | 1 plate = 339
charcuterie_board | Charcuterie board | other | 276 13.4 14.32 18.39 | 0.6 5.51 663 189 180 1.06 17 1.73 99 1.1 0.4 0.75 | 1 plate = 147
bruschetta | Bruschetta | other | 177 5.28 24.83 6.56 | 1.8 2.8 266 189 25 1.64 18 0.49 27 8.1 0 0 | 1 piece = 80; 3 pieces = 239
mozzarella_sticks | Mozzarella sticks | frozen | 325 14.75 25.14 18.33 | 2 2.36 861 108 334 0.62 21 2.07 99 0 0.2 0.96 | 4 sticks = 124; 1 stick = 31
jalapeno_poppers | Jalapeno poppers | frozen | 305 4.83 16.53 24.91 | 1.8 3.88 240 169 71 0.95 16 0.48 131 41.8 0 0.14 | 4 poppers = 159; 1 popper = 40
pierogi_plate | Pierogi | frozen | 195 5.26 29.64 6.14 | 0.9 1.75 474 107 35 1.26 16 0.44 3 5.3 0 0.08 | 3 pieces = 114; 6 pieces = 228
nuts | Mixed nuts | pantry | 594 17.3 25.35 51.45 | 9 4.8 345 693 70 3.7 225 3.8 0 0.4 0 0 | 1 oz = 28.35; 1/4 cup = 34.25
nuts | Peanuts | pantry | 587 24.35 21.26 49.66 | 8.4 4.9 6 634 58 1.58 178 2.77 0 0 0 0 | 1 oz = 28.35; 1/4 cup = 36.5
nuts | Walnuts | pantry | 654 15.23 13.71 65.21 | 6.7 2.61 2 441 98 2.91 158 3.09 1 1.3 0 0 | 1 oz = 28.35; 1/4 cup = 30
nuts | Trail mix | pantry | 462 13.8 44.9 29.4 | - - 229 685 78 3.05 158 3.22 1 1.4 - 0 | 1/4 cup = 37.5; 1/2 cup = 75
almonds | Almonds | pantry | 579 21.15 21.55 49.93 | 12.5 4.35 1 733 269 3.71 270 3.12 0 0 0 0 | 1 oz = 28.35; 10 almonds = 12; 1/4 cup = 35.75
cashews | Cashews | pantry | 574 15.31 32.69 46.35 | 3 5.01 640 565 45 6 260 5.6 0 0 0 0 | 1 oz = 28.35; 1/4 cup = 34.25
pistachios | Pistachios | pantry | 572 21.05 28.28 45.82 | 10.3 7.74 6 1007 107 4.03 109 2.34 13 3 0 0 | 1 oz = 28.35; 1/4 cup = 30.75
sunflower_seeds | Sunflower seeds | pantry | 582 19.33 24.07 49.8 | 11.1 2.73 3 850 70 3.8 129 5.29 0 1.4 0 0 | 1 oz = 28.35; 1/4 cup = 32
sunflower_seeds | Chia seeds | pantry | 486 16.54 42.12 30.74 | 34.4 - 16 407 631 7.72 335 4.58 - 1.6 - 0 | 1 oz = 28.35
sunflower_seeds | Pumpkin seeds | pantry | 574 29.84 14.71 49.05 | 6.5 1.29 18 788 52 8.07 550 7.64 0 1.8 0 0 | 1 oz = 28.35; 1/4 cup = 29.5
sunflower_seeds | Flaxseed, ground | pantry | 534 18.29 28.88 42.16 | 27.3 1.55 30 813 255 5.73 392 4.34 0 0.6 0 0 | 1 tbsp = 7; 2 tbsp = 14
peanut_butter | Peanut butter | pantry | 598 22.21 22.31 51.36 | 5 10.49 426 558 49 1.74 168 2.51 0 0 0 0 | 2 tbsp = 32; 1 tbsp = 16
peanut_butter | Almond butter | pantry | 614 20.96 18.82 55.5 | 10.3 4.43 7 748 347 3.49 279 3.29 0 0 0 0 | 1 tbsp = 16; 2 tbsp = 32
nutella | Chocolate hazelnut spread | pantry | 541 5.41 62.16 29.73 | 5.4 54.05 41 407 108 4.38 64 1.06 1 0 0 0.27 | 2 tbsp = 37; 1 tbsp = 18.5
jam | Jam | pantry | 278 0.37 68.86 0.07 | 1.1 48.5 32 77 20 0.49 4 0.06 0 8.8 0 0 | 1 tbsp = 20
honey | Honey | pantry | 304 0.3 82.4 0 | 0.2 82.12 4 52 6 0.42 2 0.22 0 0.5 0 0 | 1 tbsp = 21; 1 tsp = 7
granola_bar | Granola bar | pantry | 471 10.1 64.4 19.8 | 5.3 28.57 294 336 61 2.95 97 2.03 2 0.9 0 0 | 1 bar = 28; 1 small bar = 21
granola_bar | Chewy chocolate chip granola bar | pantry | 418 5.65 70.2 16.57 | 3.8 28.92 251 237 41 2.19 64 1.3 0 0 0 0 | 1 bar = 28; 1 large bar = 43
protein_bar | Protein bar | pantry | 422 30 45 14 | 2 27 520 250 200 3.6 80 7.5 1050 120 0 4.2 | 1 bar = 50
fruit_snacks | Fruit snacks | pantry | 352 0.08 87.97 0 | 0 68.18 23 8 0 0 1 0.19 0 136.4 0 0 | 1 serving = 44
pudding | Chocolate pudding | dairy | 142 2.09 23.01 4.6 | 0 17.17 152 184 51 1.27 18 0.34 14 0.3 0 0.09 | 1 snack cup (4 oz) = 108
pudding | Gelatin dessert | pantry | 62 1.22 14.19 0 | 0 13.49 75 1 3 0.02 1 0.01 0 0 0 0 | 1/2 cup = 135
cookie | Chocolate chip cookie | pantry | 492 5.1 65.36 24.72 | 2 32.9 311 171 21 5.58 41 0.72 0 0 0 0.03 | 1 cookie = 12.2; 3 cookies = 36.6
cookie | Chocolate sandwich cookie | pantry | 464 5.21 71 19.14 | 2.9 40.67 388 234 21 12.14 47 0.74 1 0 0 0 | 3 cookies = 36; 1 cookie = 12
brownie | Brownie | pantry | 405 4.8 63.9 16.3 | 2.1 36.61 286 149 29 2.25 31 0.72 20 0 0 0.07 | 1 square = 56
cake | Chocolate cake with frosting | other | 389 3.48 52.84 20.05 | 2.2 39.96 348 270 30 3.04 31 0.58 1 0.1 0 0 | 1 piece = 138; 1 small piece = 64
cake_slice | Pound cake | other | 353 5 53.64 13.96 | 0.6 33.36 377 149 47 1.48 8 0.43 70 0 0.8 0.36 | 1 slice = 61
cheesecake | Cheesecake | other | 321 5.5 25.5 22.5 | 0.4 21.8 438 90 51 0.63 11 0.51 159 0.4 0.5 0.17 | 1 piece = 125; 1 small piece = 80
pie | Apple pie | other | 237 1.9 34 11 | 1.6 15.65 201 65 11 0.45 7 0.16 32 3.2 0 0.01 | 1 slice = 125
pie | Pumpkin pie | other | 243 3.9 34.83 9.75 | 1.8 18.88 239 167 64 0.9 14 0.39 448 0 0.1 0.35 | 1 slice = 133
banana_bread | Banana bread | other | 326 4.3 54.6 10.5 | 1.1 - 302 134 21 1.4 14 0.35 106 1.7 - 0.1 | 1 slice = 60
ice_cream | Vanilla ice cream | frozen | 207 3.5 23.6 11 | 0.7 21.22 80 199 128 0.09 14 0.69 118 0.6 0.2 0.39 | 1/2 cup = 66; 1 cup = 132
ice_cream | Chocolate ice cream | frozen | 216 3.8 28.2 11 | 1.2 25.36 76 249 109 0.93 29 0.58 118 0.7 0.2 0.29 | 1/2 cup = 66; 1 cup = 132
ice_cream_bar | Chocolate-covered ice cream bar | frozen | 331 4.1 24.5 24.1 | 0.8 18.3 68 305 119 0.29 28 0.82 19 0 0.2 0.49 | 1 bar = 50
ice_cream_bar | Ice cream sandwich | frozen | 237 4.29 37.14 8.57 | 0 18.57 129 115 86 0.26 29 0.6 86 0 0 0.05 | 1 sandwich = 70
frozen_yogurt | Frozen yogurt | frozen | 159 4 24.2 5.6 | 0 24 87 211 143 0.3 14 0.42 59 0.8 0.1 0.29 | 1/2 cup = 72; 1 cup = 144
popsicle | Ice pop | frozen | 79 0 19.23 0.24 | 0 13.66 7 15 0 0.54 1 0.15 0 0.7 0 0 | 1 pop = 52
milkshake | Chocolate milkshake | other | 119 3.05 21.15 2.7 | 0.3 20.85 111 224 132 0.31 16 0.48 18 0 1 0.32 | 1 shake = 300
chocolate | Milk chocolate | pantry | 535 7.65 59.4 29.66 | 3.4 51.5 79 372 189 2.35 63 2.3 59 0 0 0.75 | 1 bar = 44; 1 oz = 28.35
chocolate | Dark chocolate | pantry | 598 7.79 45.9 42.63 | 10.9 23.99 20 715 73 11.9 228 3.31 2 - - 0.28 | 1 oz = 28.35; 1 large bar = 101
candy | Hard candy | pantry | 394 0 98 0.2 | 0 62.9 38 5 3 0.3 3 0.01 0 0 0 0 | 3 pieces = 18; 1 piece = 6
gummies | Gummy bears | pantry | 396 0 98.9 0 | 0.1 58.97 44 5 3 0.4 1 0 0 0 0 0 | 10 bears = 22; 20 bears = 44
chocolate_candy | Peanut butter cups | pantry | 515 10.24 55.36 30.53 | 3.6 47.17 357 343 78 1.21 62 1.28 17 0.3 0 0.26 | 2 cups = 45; 1 miniature = 7
marshmallows | Marshmallows | pantry | 318 1.8 81.3 0.2 | 0.1 57.56 80 5 3 0.23 2 0.04 0 0 0 0 | 1 regular = 7.2; 4 regular = 28.8; 1 cup, miniature = 50
smores | S'more | other | 449 6.07 71.14 16.05 | 2.7 42.14 230 217 106 2.49 41 1.3 23 0 0 0.3 | 1 s'more = 35
churros | Churro | other | 412 3.1 59.5 18.3 | 1.2 35.11 345 78 26 2.42 12 0.26 2 0 0 0.05 | 1 churro = 41
macaron | Coconut macaroon | pantry | 460 3.02 61.22 22.55 | 5.1 45.16 241 123 5 0.82 29 0.73 0 0 0 0 | 2 cookies = 36; 1 cookie = 18
tiramisu | Tiramisu | other | 286 4.75 24.22 19.41 | 0.2 - 133 106 53 0.88 23 0.46 210 0.2 - 0.26 | 1 piece = 149
flan | Flan | other | 145 4.53 22.78 4.03 | 0 23.15 53 118 83 0.38 9 0.47 46 0 - 0.36 | 1/2 cup = 153
baklava | Baklava | other | 462 6.54 41.05 32.37 | 2.4 20.76 267 156 35 1.93 47 1.04 113 0.5 0 0.03 | 1 piece = 57
rice_krispie_treat | Marshmallow rice treat | pantry | 435 4.55 63.26 18.18 | 0 40.91 341 227 0 1.64 51 1.11 43 0 0.9 0.04 | 1 bar = 22
cobbler | Apple crisp | other | 161 1.75 30.84 3.43 | 1.4 19.68 351 78 35 0.82 8 0.18 29 2.2 - 0 | 1/2 cup = 141
ketchup | Ketchup | pantry | 101 1.04 27.4 0.1 | 0.3 21.27 907 281 15 0.35 13 0.17 26 4.1 0 0 | 1 tbsp = 17; 1 packet = 9
mustard | Mustard | pantry | 60 3.74 5.83 3.34 | 4 0.92 1104 152 63 1.61 48 0.64 5 0.3 0 0 | 1 tsp = 5; 1 tbsp = 15
mayo | Mayonnaise | pantry | 680 0.96 0.57 74.85 | 0 0.57 635 20 8 0.21 1 0.15 16 0 0.2 0.12 | 1 tbsp = 13.8; 1 packet = 10
ranch | Ranch dressing | pantry | 430 1.32 5.9 44.54 | 0 4.69 901 64 28 0.3 5 0.17 15 0 0.1 0.17 | 2 tbsp = 30; 1 tbsp = 15
bbq_sauce | Barbecue sauce | pantry | 172 0.82 40.77 0.63 | 0.9 33.24 1027 232 33 0.64 13 0.17 11 0.6 0 0 | 1 tbsp = 17; 2 tbsp = 34
hot_sauce | Hot sauce | pantry | 11 0.51 1.75 0.37 | 0.3 1.26 2643 144 8 0.48 5 0.11 8 74.8 - 0 | 1 tsp = 4.7
hot_sauce | Sriracha | pantry | 93 1.93 19.16 0.93 | 2.2 15.11 2124 321 18 1.64 16 0.24 129 26.9 - - | 1 tsp = 6.5
soy_sauce | Soy sauce | pantry | 53 8.14 4.93 0.57 | 0.8 0.4 5493 435 33 1.45 74 0.87 0 0 0 0 | 1 tbsp = 16; 1 tsp = 5.3
salad_dressing | Italian dressing | pantry | 240 0.41 12.12 21.12 | 0 10.77 993 84 13 0.26 5 0.07 2 0.4 0 0 | 1 tbsp = 14.7; 2 tbsp = 29.4
salad_dressing | Vinaigrette | pantry | 449 0 2.5 50.1 | 0 2.5 - 8 0 0 0 0 0 0 0 0 | 1 tbsp = 16; 2 tbsp = 32
olive_oil | Olive oil | pantry | 884 0 0 100 | 0 0 2 1 1 0.56 0 0 0 0 0 0 | 1 tbsp = 13.5; 1 tsp = 4.5
olive_oil | Coconut oil | pantry | 892 0 0 99.06 | 0 0 0 0 1 0.05 0 0.02 0 0 0 0 | 1 tbsp = 13.6; 1 tsp = 4.5
syrup | Maple syrup | pantry | 260 0.04 67.04 0.06 | 0 60.46 12 212 102 0.11 21 1.47 0 0 0 0 | 1 tbsp = 20; 1/4 cup = 83
syrup | Pancake syrup | pantry | 234 0 61.47 0 | 0 21.47 82 15 3 0.03 2 0.08 0 0 0 0 | 1 tbsp = 20; 1/4 cup = 78.5
sugar | Sugar | pantry | 387 0 99.98 0 | 0 99.8 1 2 1 0.05 0 0.01 0 0 0 0 | 1 tsp = 4.2; 1 cup = 200
sugar | Brown sugar | pantry | 380 0.12 98.09 0 | 0 97.02 28 133 83 0.71 9 0.03 0 0 0 0 | 1 tsp = 4.6; 1 cup, packed = 220
gravy | Gravy | pantry | 53 3.75 4.81 2.36 | 0.4 0.21 560 81 6 0.7 2 1 1 0 0 0.1 | 1/4 cup = 58.25; 1 cup = 233
tomato_sauce | Marinara sauce | pantry | 50 1.39 7.43 1.61 | 1.8 4.91 437 320 26 0.73 18 0.2 31 2 0 0 | 1/2 cup = 132; 1 cup = 264
dip | Tzatziki | other | 87 5.76 3.7 5.49 | 0.3 2.93 - 140 68 0.12 11 0.39 3 1.6 0 0.45 | 1/4 cup = 61.25; 2 tbsp = 30.63
fish_oil | Fish oil | other | 902 0 0 100 | 0 0 0 0 0 0 0 0 0 0 - 0 | 1 tsp = 4.5
collagen | Collagen powder | pantry | 335 85.6 0 0.1 | 0 0 196 16 55 1.11 22 0.14 0 0 0 0 | 1 tbsp = 7; 2 tbsp = 14
electrolytes | Electrolyte drink | other | 10 0 2.45 0 | 0 2.45 101 77 10 0 1 0.02 0 0 0 0 | 1 cup = 250
fast_food_meal | Cheeseburger and fries with cola | other | 142 3.62 19.29 5.7 | 1.2 6.45 179 155 31 0.71 12 0.59 12 1 0 0.28 | 1 meal = 591
mcdonalds_breakfast | Breakfast plate, eggs, sausage, hash brown and biscuit | other | 277 10.2 17.85 18.32 | 1.2 1.86 536 214 46 2.01 16 1.18 81 2.6 0.6 0.53 | 1 plate = 231
chicken_rice_bowl | Chicken and rice | other | 146 16 14.94 1.83 | 0.2 0.03 - 139 12 1.12 20 0.73 3 0 0 0.16 | 1 bowl = 298
steak_and_potatoes | Steak and potatoes | other | 152 15.8 10.66 4.86 | 1.1 0.59 - 452 18 1.48 27 2.82 1 4.8 0.1 0.86 | 1 plate = 343
salmon_and_rice | Salmon and rice | other | 170 12.97 13.25 6.67 | 0.2 0.02 - 220 13 0.74 22 0.46 37 2 6.9 1.48 | 1 plate = 336
tuna_melt | Tuna melt | other | 262 14.64 21.08 13.21 | 0.8 - 484 145 149 1.51 22 1.04 80 1.2 - 0.82 | 1 sandwich = 190
lobster_roll | Lobster roll | other | 222 13.95 14.98 11.39 | 0.5 2.22 508 171 100 1.21 32 2.56 34 0.4 0 0.9 | 1 roll = 148
crab_cakes | Crab cakes | other | 155 20.21 0.48 7.52 | 0 - 330 324 105 1.08 33 4.09 57 2.8 - 5.94 | 1 cake = 60; 2 cakes = 120
shrimp_and_grits | Shrimp and grits | other | 130 7.88 10.44 6.11 | 0.5 0.12 282 62 73 0.46 15 0.75 69 0 0.1 0.45 | 1 bowl = 384
egg_rolls_plate | Pork egg roll | frozen | 222 9.94 29.5 7.17 | 2.1 5.32 407 212 34 1.55 20 0.9 390 29.3 0.1 0.15 | 1 roll = 85; 2 rolls = 170
hot_pot | Beef hot pot | other | 46 6.03 1.52 1.9 | 0.6 0.71 181 182 42 0.88 11 1.02 32 4.5 - 0.26 | 1 bowl = 559
tteokbokki | Tteokbokki | other | 183 2.73 40.58 0.7 | 1.3 6.15 225 66 7 0.32 17 0.37 14 2.8 - - | 1 bowl = 186
pozole | Pork pozole | other | 61 4.66 4.91 2.41 | 1 1.02 280 85 11 0.49 9 0.99 1 3.1 0.2 0.14 | 1 bowl = 563
elote_cup | Mexican street corn | other | 159 4.23 18.55 9.04 | 2.3 3.98 148 207 51 0.5 25 0.79 34 4.7 0 0.14 | 1 cup = 174
horchata | Horchata | other | 54 0.48 11.52 0.71 | 0 9.36 14 34 18 0.01 3 0.06 - - - - | 1 cup = 228
lassi_mango | Mango lassi | other | 71 2.5 10.71 2.29 | 0.5 10.37 30 149 82 0.08 11 0.37 39 11.2 0.3 0.27 | 1 glass = 274
naan_bread | Naan | pantry | 291 9.62 50.43 5.65 | 2.2 3.55 465 125 84 3.25 27 0.81 - - - - | 1 piece = 90
quiche_slice | Quiche with bacon | other | 324 12.91 10.38 25.62 | 0.5 1.61 280 136 196 1.11 16 1.54 217 0.2 1.1 0.94 | 1 slice = 160
crepe_savory | Savory crepe with ham and cheese | other | 253 12.41 22.51 12.46 | 0.8 4.71 550 129 243 3.46 20 1.47 319 1 0.2 2.34 | 1 crepe = 129
slushie | Slushie | other | 53 0.03 13.5 0.02 | 0 - 4 6 1 0.09 0 0.03 - 0.5 - 0 | 1 cup = 232; 1/2 cup = 116
flavored_water | Vitamin water | other | 22 0 5.49 0 | 0 5.49 0 0 17 0 3 0.32 32 12.7 0 0.25 | 1 cup = 237; 1 bottle (16 fl oz) = 474
yerba_mate | Yerba mate | other | 1 0 0.2 0 | 0 0 1 9 2 0.08 1 0.04 0 0 0 0 | 1 cup = 237
sangria | Sangria | other | 84 0.24 5.45 0.07 | 0.3 3.47 3 132 8 0.33 10 0.1 3 12.5 0 0 | 1 glass = 257
eggnog | Eggnog | dairy | 88 4.55 8.05 4.19 | 0 8.05 54 165 130 0.2 19 0.46 59 1.5 1.2 0.45 | 1 cup = 254; 1/2 cup = 127
bagel_sandwich | Breakfast bagel, egg, sausage and cheese | other | 295 12.98 22.64 16.97 | 0.2 2.87 550 123 94 1.77 20 1.05 64 0.5 0.4 0.96 | 1 sandwich = 219
eggs_benedict | Eggs Benedict | other | 259 12.72 12.98 17.26 | 0.6 1.16 449 225 84 2.13 16 1.29 186 0.4 1.3 0.55 | 2 halves = 225; 1 half = 113
kolache | Fruit kolache | other | 306 6.76 58.76 4.9 | 2.4 26.61 178 125 48 1.98 17 0.58 26 3.1 0 0.14 | 1 kolache = 59
beignet | Beignets | other | 462 8.02 48.57 26.24 | 1.5 12.24 418 104 215 1.78 19 0.91 - - - - | 1 large = 70
cream_of_wheat | Farina, cooked | pantry | 53 1.82 10.92 0.34 | 0.8 0.76 18 23 97 5.33 7 0.23 0 0 0 0 | 1 cup = 240
sausage_biscuit | Sausage biscuit | other | 371 9.67 29.99 24.42 | 0.4 1.59 814 153 47 1.86 13 0.71 1 0 0.3 0.6 | 1 biscuit = 111
reuben | Reuben sandwich | other | 241 12.69 16.71 13.58 | 2.1 2.53 734 148 139 1.78 22 2.61 38 2.8 0 0.99 | 1 sandwich = 228
cuban_sandwich | Cuban sandwich | other | 236 16.87 19.58 9.71 | 1.1 1.7 567 206 135 2.01 25 2.19 34 1.2 0.4 0.66 | 1 sandwich = 240
french_dip | French dip | other | 179 11.21 16.62 7.44 | 0.9 - 603 183 41 2.06 17 1.91 1 0.3 - 0.72 | 1 sandwich with jus = 208
meatball_sub | Meatball sub | other | 219 9.77 26.01 8.45 | 2.1 4.98 437 275 176 2.32 29 1.19 15 0.4 0 0.55 | 6 inch = 209; 12 inch = 418
stuffed_peppers | Stuffed pepper | other | 108 7.19 8.72 4.98 | 0.8 2 144 206 46 1.11 15 1.54 29 30.5 0 0.58 | 1 pepper = 304
chicken_fried_steak | Chicken fried steak | other | 248 18.17 8.61 15.29 | 0.3 1.36 142 259 49 1.5 20 3.13 32 0.2 0.5 1.04 | 1 steak with gravy = 205
beef_and_broccoli | Beef and broccoli | other | 105 7.08 7.29 5.3 | 1.5 2.41 409 204 22 1.11 15 1.5 63 11.6 0.1 0.48 | 1 cup = 153; 2 cups = 306
mapo_tofu | Mapo tofu | other | 123 10.74 2.49 8.36 | 0.7 0.59 165 203 158 1.47 34 1.11 1 1.7 0.1 0.08 | 1 bowl = 304
tandoori_chicken | Tandoori chicken | other | 174 20.98 1.08 9.02 | 0.5 0.63 90 257 30 1.08 24 1.89 9 0.1 0.1 0.38 | 1 leg = 236
karaage | Karaage | other | 277 21.61 9.08 16.53 | 0.3 - 288 192 18 1.45 21 2.04 29 0 - 0.28 | 3 oz = 85
okonomiyaki | Okonomiyaki | other | 208 8.3 19.52 10.48 | 1.5 1.4 196 157 35 1.75 15 0.77 47 13.7 0.6 0.31 | 1 pancake = 187
takoyaki | Takoyaki | other | 301 16.38 22.19 15.72 | 0.7 0.22 273 289 55 5.1 30 1.7 69 2.9 0.5 13.28 | 6 balls = 117
gyudon | Gyudon | other | 156 8.67 18.25 5.03 | 0.5 1.99 273 129 12 1.38 17 1.81 0 0.8 0.1 0.61 | 1 bowl = 344
japanese_curry | Japanese curry with rice | other | 115 3.63 17.94 3.03 | 0.9 0.94 199 106 14 1.95 11 0.77 6 0.4 0 0.26 | 1 plate = 384
korean_fried_chicken | Korean fried chicken | other | 303 16.87 17.64 18.23 | 0.4 - 508 147 19 1.24 16 1.2 35 1.5 - - | 4 wings = 235
japchae | Japchae | other | 144 5.99 19.03 4.75 | 0.6 0.09 - 163 38 1.53 23 1.19 107 2 - 0.31 | 1 plate = 220
wonton_soup | Wonton soup | other | 32 2.08 5.25 0.26 | 0.2 0.34 406 32 5 0.21 3 0.12 1 0.7 0 0.09 | 1 cup = 223
hot_and_sour_soup | Hot and sour soup | other | 39 2.58 4.35 1.21 | 0.5 0.42 376 55 19 0.64 9 0.22 9 0 0.1 0.1 | 1 cup = 233
french_onion_soup | French onion soup | other | 89 5.32 8.8 3.83 | 0.6 1.5 351 44 110 0.62 8 0.68 27 0.4 0.1 0.15 | 1 bowl = 299
broccoli_cheddar_soup | Broccoli cheddar soup | pantry | 68 2.7 6.24 3.63 | 0.9 3.6 353 173 81 0.16 12 0.37 60 1.1 0.6 0.28 | 1 cup = 243
potato_soup | Creamy potato soup | pantry | 60 2.33 6.92 2.6 | 0.2 - 230 130 67 0.22 7 0.27 - 0.5 - 0.2 | 1 cup = 248
chicken_tortilla_soup | Chicken tortilla soup | other | 63 6.58 5.71 1.48 | 1.3 0.9 336 133 15 0.51 17 0.38 5 0.3 0 0.07 | 1 bowl = 441
chimichanga | Beef chimichanga | other | 296 6.61 28.09 17.67 | 3.8 0.64 535 201 31 2.7 29 0.9 10 0.7 - - | 1 chimichanga = 153
torta | Pork torta | other | 237 13.36 22.81 10.32 | 2.4 1.55 283 281 56 2.1 27 1.9 14 2.7 0.5 0.4 | 1 torta = 278
mexican_rice | Mexican rice | other | 185 3.28 31.16 5.29 | 1.2 1.3 528 116 20 1.15 13 0.48 6 0.1 0 0.08 | 1 cup = 116; 1/2 cup = 58
dolmas | Dolmas | other | 157 2.6 22.18 6.52 | 1.9 - 457 37 54 1.36 11 0.41 42 4.8 0 0 | 3 pieces = 75; 1 piece = 25
spanakopita | Spanakopita | other | 165 7.08 13.77 9.49 | 2.2 1.12 359 188 180 1.87 49 1 362 1.1 0.2 0.4 | 1 square = 190
arancini | Arancini | other | 230 7.02 24.31 11.39 | 0.7 0.76 167 61 99 1.38 15 0.95 38 0 0.2 0.43 | 1 ball = 100
cannoli | Cannoli | other | 290 8.84 24.48 17.86 | 0.7 10.98 181 101 135 1.08 16 0.92 76 0 - 0.22 | 1 cannoli = 98
biscotti | Almond biscotti | pantry | 428 11.31 67.18 13.32 | 3.2 27.17 52 198 64 3.3 54 1.02 40 0 0.5 0.19 | 1 cookie = 32
potato_skins | Loaded potato skins | other | 279 11.95 25.87 14.38 | 4.2 1.24 358 389 212 3.87 34 1.55 100 7.2 0.2 0.42 | 2 halves = 110
pigs_in_blanket | Pigs in a blanket | other | 323 9.17 26.56 20.02 | 1.4 4.83 929 200 19 1.92 14 1.26 0 - 0.5 0.7 | 3 pieces = 99; 1 piece = 33
funnel_cake | Funnel cake with powdered sugar | other | 458 7.59 51.34 24.82 | 1.4 16.87 396 98 203 1.69 18 0.86 - - - - | 1 cake = 148; 1/2 cake = 74
poutine | Poutine | other | 260 7.27 24.2 15.01 | 2.2 0.31 389 348 149 0.65 25 1.24 64 2.5 0.1 0.24 | 1 small plate = 217
crawfish | Crawfish, boiled | meat | 82 16.77 0 1.2 | 0 0 94 296 60 0.83 33 1.76 15 0.9 0 2.15 | 3 oz = 85
turkey_burger | Turkey burger | other | 195 17.12 17.19 6.51 | 0.6 4.5 277 230 58 1.82 24 1.85 26 1.1 0.1 0.75 | 1 burger = 158
duck | Roast duck | meat | 337 18.99 0 28.35 | 0 0 59 204 11 2.7 16 1.86 63 0 0.1 0.3 | 3 oz = 85; 1 cup, chopped = 140
hushpuppies | Hush puppies | frozen | 337 7.7 46 13.5 | 2.8 2.03 668 144 278 3.04 24 0.66 41 0.2 0 0.19 | 3 pieces = 66; 1 piece = 22
okra | Okra, cooked | produce | 22 1.87 4.51 0.21 | 2.5 2.4 6 135 77 0.28 36 0.43 14 16.3 0 0 | 1/2 cup = 80; 8 pods = 85
collard_greens | Collard greens, cooked | produce | 33 2.71 5.65 0.72 | 4 0.4 15 117 141 1.13 21 0.23 380 18.2 0 0 | 1 cup = 190; 1/2 cup = 95
persimmon | Persimmon | produce | 70 0.58 18.59 0.19 | 3.6 12.53 1 161 8 0.15 9 0.11 81 7.5 0 0 | 1 persimmon = 168
cranberries | Cranberries | produce | 46 0.46 11.97 0.13 | 3.6 4.27 2 80 8 0.23 6 0.09 3 14 0 0 | 1 cup = 100; 1/2 cup = 50
radish | Radishes | produce | 16 0.68 3.4 0.1 | 1.6 1.86 39 233 25 0.34 10 0.28 0 14.8 0 0 | 5 medium = 22.5; 1/2 cup, sliced = 58
chili_peppers | Jalapeno | produce | 29 0.91 6.5 0.37 | 2.8 4.12 3 248 12 0.25 15 0.14 54 118.6 0 0 | 1 pepper = 14
spaghetti_squash | Spaghetti squash, cooked | produce | 27 0.66 6.46 0.26 | 1.4 2.53 18 117 21 0.34 11 0.2 6 3.5 0 0 | 1 cup = 155
zoodles | Zucchini noodles | produce | 17 1.21 3.11 0.32 | 1 2.5 8 261 16 0.37 18 0.32 10 17.9 0 0 | 1 cup = 113; 1 medium zucchini = 196
protein_chips | Protein chips | pantry | 385 26.5 53.15 7.35 | 3.5 1.8 842 7 171 5.2 170 1.5 0 0 0 0 | 1 oz = 28.35
pork_rinds | Pork rinds | pantry | 544 61.3 0 31.3 | 0 0 1818 127 30 0.88 11 0.56 12 0.5 0 0.64 | 1 oz = 28.35; 1/2 oz = 14.18
energy_balls | Peanut butter energy balls | other | 443 12.17 56.55 21.67 | 6.1 26.66 131 360 40 2.61 117 2.37 0 0.1 0 0 | 1 ball = 27; 3 balls = 81
cheese_crisps | Parmesan crisps | pantry | 420 28.42 13.91 27.84 | 0 0.07 1804 180 853 0.49 34 4.2 262 0 0.5 1.4 | 1/2 oz = 14.18; 1 oz = 28.35
protein_cookie | Protein cookie | pantry | 415 29.88 42.92 15.6 | 5.4 16.74 151 395 150 2.17 137 3.43 0 0.1 0 0.62 | 1 cookie = 63
eclair | Eclair | other | 334 4.41 37.43 18.52 | 0.9 22.05 265 68 35 0.95 10 0.45 23 0 0.3 0.17 | 1 eclair (4 oz) = 113; 1 small (2 oz) = 56.5
cookie_dough | Chocolate chip cookie dough | dairy | 451 3.98 61.02 21.33 | 1.5 38.04 321 180 14 2 24 0.5 4 0 - 0.08 | 1 scoop = 29
fudge | Chocolate fudge | pantry | 411 2.39 76.44 10.41 | 1.7 73.12 45 134 49 1.77 36 1.11 44 0 0 0.09 | 1 piece = 17; 2 pieces = 34
caramel | Caramels | pantry | 382 4.6 77 8.1 | 0 65.5 245 214 138 0.14 17 0.44 12 0.4 0 0.3 | 1 piece = 10.1; 3 pieces = 30.3
lollipop | Lollipop | pantry | 394 0 98 0.2 | 0 62.9 38 5 3 0.3 3 0.01 0 0 0 0 | 1 lollipop = 6
cotton_candy | Cotton candy | other | 387 0 99.98 0 | 0 99.8 1 2 1 0.05 0 0.01 0 0 0 0 | 1 cone (1 oz) = 28.35
sundae | Hot fudge sundae | other | 180 3.57 30.17 5.46 | 0 - 115 250 131 0.37 21 0.6 37 1.5 - 0.41 | 1 sundae = 158
tart | Fruit tart | other | 165 3.88 19.12 8.3 | 0.9 9.39 125 132 62 0.8 12 0.39 26 16 - 0.2 | 1 small tart = 136
bread_pudding | Bread pudding | other | 176 5.62 30.74 3.76 | 1 16.45 182 165 94 1.26 15 0.53 41 0.2 0.8 0.32 | 1 serving = 201
greens_powder | Spirulina powder | pantry | 290 57.47 23.9 7.72 | 3.6 3.1 1048 1363 120 28.5 195 2 29 10.1 0 0 | 1 tbsp = 7
meal_replacement | Meal replacement shake | other | 105 3.8 16.88 2.53 | 0 9.7 84 156 127 1.9 42 1.58 158 12.7 1.1 0.63 | 1 bottle (8 fl oz) = 254
yakitori | Yakitori | other | 167 22.23 2.09 7.06 | 0 1.89 607 263 11 1.21 29 1.68 7 0 0.2 0.36 | 3 skewers = 134; 1 skewer = 45
pizza_rolls | Pizza rolls | frozen | 328 8.73 50.72 9.98 | 1.2 3.74 599 301 125 1.8 20 0.73 67 0 0 0.26 | 6 rolls = 80
lunchable | Ham and cheese snack pack | other | 312 17.58 18.29 18.37 | 1.1 0.46 907 175 294 1.63 24 2.12 131 1.6 0.5 0.62 | 1 pack = 71
uncrustables | Crustless sandwich, peanut butter and jelly | frozen | 362 11.06 45.49 16.55 | 3 15.68 385 237 91 2.42 62 1.12 0 0.2 0 0 | 1 sandwich = 56
salmon_patty | Salmon patty | other | 190 20.19 5.92 9.4 | 0.4 0.54 367 286 238 1.18 29 1 33 0 11.3 3.92 | 1 patty = 111
kimbap | Kimbap | other | 114 3.69 20.07 1.83 | 0.7 0.63 35 120 34 1.41 20 0.59 143 2 0.3 0.11 | 1 roll = 210; 1 piece = 26
spam_musubi | Spam musubi | other | 185 5.83 19.23 9.11 | 0.3 0.06 584 109 11 1.08 14 0.81 5 1 0.1 0.26 | 1 piece = 143
ceviche | Fish ceviche | other | 60 10.1 3.55 0.89 | 0.6 1.42 27 236 12 0.37 18 0.23 10 12.4 1.5 0.76 | 1 serving = 240
corned_beef_hash | Corned beef hash | pantry | 164 8.73 9.27 10.24 | 1.1 0.34 412 172 19 1 13 1.4 0 0.9 0 0.41 | 1 cup = 236; 1/2 cup = 118
rice_pudding | Rice pudding | dairy | 108 3.23 18.39 2.15 | 0.3 11.59 97 125 95 0.11 8 0.43 19 1.3 0 0.15 | 1/2 cup = 92; 1 snack cup (4 oz) = 113
mango_sticky_rice | Mango sticky rice | other | 125 1.66 20.92 4.28 | 1.3 9.1 6 92 7 0.4 11 0.35 14 9.6 0 0 | 1 plate = 330
taiyaki | Taiyaki with red bean | other | 234 4.75 43.56 4.54 | - - 379 100 59 4.14 20 0.79 301 0.2 0 1.86 | 1 piece = 110
char_siu | Char siu | other | 233 20.45 11.87 11.16 | 0.4 9.36 299 293 19 1.36 19 3.34 2 0.6 0.8 0.68 | 1 serving = 108
pakora | Vegetable pakora | other | 224 5.41 21.49 13.16 | 3.3 3.93 - 329 20 1.15 43 0.71 0 5.1 0 0 | 3 pieces = 116
gulab_jamun | Gulab jamun | other | 349 9 42.96 16.21 | 0.3 35.44 114 414 279 0.61 28 1.09 146 2.6 3.2 0.98 | 1 piece = 53; 2 pieces = 106
idli | Idli | other | 123 3.96 25.59 0.35 | 2 0.56 - 86 21 1.34 25 0.58 1 0.3 0 0 | 2 pieces = 86; 1 piece = 43
jollof_rice | Jollof rice | other | 126 1.96 18.2 5.05 | 0.9 1.6 103 118 11 0.94 12 0.36 21 15.3 0 0 | 1 plate = 284
fufu | Fufu | other | 102 0.86 24.16 0.18 | 1.1 1.08 10 172 11 0.17 14 0.22 1 13.1 0 0 | 1 ball = 162
injera | Injera | other | 165 5.97 32.82 1.07 | 3.6 0.83 8 192 82 3.42 83 1.63 0 - - - | 1 piece = 108
`;
