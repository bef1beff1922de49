/**
 * Which drawing shows which kinds of food: a drawing's name, then the kinds. A kind without a drawing of its
 * own takes the nearest. The last ones are what a kitchen has and nobody eats by itself.
 */
export const DRAWING_TABLE = `
tumbler-glass | water sparkling_water spirits
hot-beverage | coffee espresso latte chai hot_chocolate
cup-with-straw | iced_coffee soda slushie milkshake protein_shake pre_workout meal_replacement kombucha
beverage-box | juice apple_juice orange_juice plant_milk energy_drink
teacup-without-handle | tea matcha
bubble-tea | boba
tropical-drink | iced_tea lemonade smoothie lassi_mango cocktail sangria hard_seltzer flavored_water
potable-water | electrolytes sports_drink
mate | yerba_mate
glass-of-milk | milk chocolate_milk kefir horchata eggnog
beer-mug | beer cider
wine-glass | wine white_wine
bottle-with-popping-cork | champagne
sake | sake
canned-food | diet_soda tuna sardines
jar | protein_powder creatine collagen greens_powder peanut_butter nutella jam overnight_oats salsa tomato_sauce ketchup mustard mayo bbq_sauce gravy ranch dip queso
bowl-with-spoon | yogurt cottage_cheese cereal oatmeal granola grits cream_of_wheat congee applesauce sour_cream couscous quinoa hummus rice_pudding
shortcake | yogurt_parfait cake_slice cheesecake tiramisu tart bread_pudding
cheese-wedge | cheese swiss_cheese mozzarella parmesan feta brie string_cheese american_cheese cream_cheese paneer cheese_crisps mozzarella_sticks
butter | butter
soft-ice-cream | whipped_cream cream frozen_yogurt
cooking | eggs scrambled_eggs omelet egg_whites shakshuka chilaquiles
egg | boiled_egg egg_salad
pancakes | pancakes french_toast crepe crepe_savory okonomiyaki dosa idli
waffle | waffles chicken_and_waffles
bagel | bagel english_muffin
croissant | croissant churros cannoli danish kolache pigs_in_blanket spanakopita
cupcake | muffin scone
moon-cake | cinnamon_roll biscuit sausage_biscuit baklava
doughnut | donut beignet gulab_jamun funnel_cake
burrito | breakfast_burrito burrito wrap chimichanga taquitos egg_rolls_plate spring_rolls
sandwich | breakfast_sandwich bagel_sandwich eggs_benedict sandwich grilled_cheese pbj tuna_melt reuben french_dip cuban_sandwich torta uncrustables biscuits_and_gravy
roasted-sweet-potato | sweet_potato plantains
potato | potato hash_browns tater_tots potato_skins mashed_potatoes potato_salad
bacon | bacon turkey_bacon ham deli_meat salami jerky pork_rinds
hot-dog | hot_dog sausage breakfast_sausage corn_dog lobster_roll
bread | toast avocado_toast cornbread focaccia banana_bread roll bruschetta garlic_bread
baguette-bread | baguette sub cheesesteak banh_mi meatball_sub
flatbread | pita tortilla naan_bread injera quesadilla arepa
pretzel | pretzel pretzels
cooked-rice | rice brown_rice mexican_rice risotto biryani jollof_rice mango_sticky_rice fufu
fried-shrimp | fried_shrimp tempura
curry-rice | fried_rice rice_and_beans curry tikka_masala japanese_curry katsu teriyaki chicken_rice_bowl salmon_and_rice gyudon dal orange_chicken mapo_tofu gumbo beef_and_broccoli
spaghetti | pasta spaghetti_meatballs mac_and_cheese lasagna ravioli alfredo pesto_pasta pasta_salad gnocchi spaghetti_squash zoodles
steaming-bowl | noodles ramen pho udon miso_soup wonton_soup hot_and_sour_soup chicken_noodle_soup
takeout-box | pad_thai lo_mein stir_fry japchae tteokbokki bulgogi
rice-cracker | rice_cakes
cookie | crackers cookie protein_cookie biscotti cookie_dough energy_balls macaron
tropical-fish | goldfish
popcorn | popcorn cheese_puffs
french-fries | fries onion_rings sweet_potato_fries poutine chips veggie_straws protein_chips
taco | tacos tostada nachos tortilla_chips gyro
red-apple | apple apple_slices pomegranate
green-apple | guava
banana | banana
tangerine | orange clementine grapefruit persimmon apricot
grapes | grapes dried_fruit dates
strawberry | strawberries raspberries fruit_snacks
blueberries | blueberries blackberries berries acai_bowl
cherries | cherries cranberries plum lychee
watermelon | watermelon
melon | melon papaya
pineapple | pineapple
mango | mango
peach | peach cobbler
pear | pear figs
kiwi-fruit | kiwi dragon_fruit
lemon | lemon
avocado | avocado guacamole
coconut | coconut coconut_water
green-salad | salad caesar_salad cobb_salad greek_salad caprese tuna_salad chicken_salad coleslaw veggie_tray vegetables fruit
leafy-green | brussels_sprouts spinach kale cabbage collard_greens kimchi celery
broccoli | broccoli cauliflower broccoli_cheddar_soup
pea-pod | green_beans peas edamame okra
herb | asparagus seaweed dolmas artichoke herbs
brown-mushroom | mushrooms
carrot | carrots beets radish
cucumber | cucumber zucchini pickles
tomato | tomato
bell-pepper | bell_pepper stuffed_peppers
onion | onion
jack-o-lantern | pumpkin
ear-of-corn | corn elote_cup
eggplant | eggplant
olive | olives olive_oil
hot-pepper | chili_peppers jalapeno_poppers hot_sauce
fork-and-knife-with-plate | dish
shallow-pan-of-food | grain_bowl paella casserole fajitas enchiladas meatloaf chicken_parm shepherds_pie corned_beef_hash ground_beef chicken_fried_steak
poultry-leg | chicken chicken_thigh wings nuggets turkey fried_chicken karaage korean_fried_chicken tandoori_chicken duck
cut-of-meat | steak roast_beef pork lamb steak_and_potatoes char_siu
meat-on-bone | ribs pulled_pork
fish | fish white_fish fish_sticks fish_and_chips smoked_salmon salmon_patty fish_oil
shrimp | shrimp shrimp_cocktail shrimp_and_grits ceviche
crab | crab crab_cakes
lobster | lobster crawfish
oyster | oysters scallops
squid | calamari
sushi | sushi sashimi kimbap spam_musubi
bento-box | poke bibimbap lunchable mcdonalds_breakfast burrito_bowl charcuterie_board
beans | beans refried_beans baked_beans chickpeas lentils tofu tempeh
falafel | falafel takoyaki pakora meatballs hushpuppies arancini
hamburger | veggie_burger burger turkey_burger chicken_sandwich sloppy_joe fast_food_meal
pizza | pizza pizza_rolls
stuffed-flatbread | calzone samosa empanada
dango | kebab yakitori mochi
tamale | tamales
pot-of-food | soup tomato_soup chili stew chowder hot_pot pozole french_onion_soup potato_soup chicken_tortilla_soup
dumpling | dumplings bao pierogi_plate
rice-ball | onigiri
pie | pie pot_pie quiche_slice
peanuts | nuts almonds cashews pistachios
sunflower | sunflower_seeds
honey-pot | honey syrup caramel
chocolate-bar | protein_bar granola_bar chocolate brownie fudge ice_cream_bar chocolate_candy pop_tart eclair rice_krispie_treat
custard | pudding flan
birthday-cake | cake
ice-cream | ice_cream sundae
shaved-ice | popsicle cotton_candy
candy | candy gummies marshmallows smores
lollipop | lollipop
fish-cake-with-swirl | taiyaki
droplet | soy_sauce salad_dressing
salt | sugar spices
ginger-root | ginger
garlic | garlic
sheaf-of-rice | flour
pill | vitamins
`;
