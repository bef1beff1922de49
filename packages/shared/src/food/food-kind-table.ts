/**
 * What can lie on a plate: a line for each kind with its id, the names that mean it and what its picture
 * shows. A name also stands for its plural in "s" or "es" and for every longer name that ends in it.
 */
export const FOOD_KIND_TABLE = `
water | water, bottled water, spring water | a clear glass of water with a lemon slice
sparkling_water | sparkling water, seltzer, club soda, soda water, mineral water, tonic water | a glass of sparkling water with ice and bubbles
coffee | coffee, cold brew, americano, decaf | a mug of black coffee
latte | latte, cappuccino, flat white, macchiato, cortado, mocha, cafe au lait | a wide cup of latte with milk foam
espresso | espresso, ristretto | a small cup of espresso
iced_coffee | iced coffee, iced latte, frappuccino, frappe, iced americano | a tall clear cup of iced coffee with a straw
tea | tea, earl grey, chamomile | a cup of tea with the tea bag's string over the rim
matcha | matcha, matcha latte, matcha tea | a cup of bright green matcha latte
chai | chai, chai latte, chai tea latte | a mug of spiced milk tea with a cinnamon stick
iced_tea | iced tea, sweet tea, ice tea | a tall glass of iced tea with lemon
boba | boba, bubble tea, boba tea, milk tea | a clear cup of milk tea with tapioca pearls
hot_chocolate | hot chocolate, cocoa | a mug of hot chocolate with marshmallows
soda | soda, pop, soft drink, cola, coke, root beer, ginger ale, dr pepper | a glass of cola with ice
diet_soda | diet soda, diet cola, diet coke, diet | a slim silver can of diet soda
energy_drink | energy drink | a tall slim can of energy drink
sports_drink | sports drink | a squeeze bottle of blue sports drink
juice | juice, fruit punch | a glass of red fruit juice
orange_juice | orange juice, oj | a glass of orange juice
apple_juice | apple juice, apple cider | a glass of golden apple juice
lemonade | lemonade, limeade | a glass of lemonade with ice and a lemon slice
kombucha | kombucha | a bottle of amber kombucha
coconut_water | coconut water | a halved green coconut with a straw
smoothie | smoothie, smoothie bowl | a tall glass of pink berry smoothie
protein_shake | protein shake, protein smoothie, post workout shake, protein drink, post-workout shake | a shaker bottle with a chocolate protein shake
protein_powder | protein powder, whey, casein, pea protein, mass gainer | a scoop of protein powder beside its tub
milk | milk, buttermilk | a glass of milk
chocolate_milk | chocolate milk, strawberry milk | a glass of chocolate milk
plant_milk | almond milk, oat milk, soy milk, coconut milk, plant milk, oatmilk | a carton of oat milk beside a full glass
kefir | kefir | a bottle of kefir beside a small glass
beer | beer, lager, ipa, stout, pilsner, ale, michelada | a pint of golden beer with a white head
wine | wine, cabernet, merlot, pinot noir | a glass of red wine
white_wine | white wine, chardonnay, sauvignon blanc, pinot grigio, riesling, rosé | a glass of white wine
champagne | champagne, prosecco, sparkling wine, mimosa | a flute of champagne
cocktail | cocktail, margarita, mojito, martini, old fashioned, gin and tonic, rum and coke, moscow mule, daiquiri, colada, bloody mary, spritz, long island iced tea, whiskey sour | a cocktail in a stemmed glass with a lime wheel
hard_seltzer | hard seltzer, spiked seltzer, vodka soda | a slim can of hard seltzer with a lime wedge
spirits | vodka, whiskey, whisky, tequila, rum, gin, bourbon, scotch, brandy, spirit | a short glass of whiskey over one large ice cube
cider | cider | a glass of sparkling apple cider
sake | sake, soju, rice wine | a small flask of sake with two cups
yogurt | yogurt, yoghurt, skyr | a bowl of plain yogurt
yogurt_parfait | parfait, yogurt bowl, yogurt and granola, yogurt and berries | a glass layered with yogurt, granola and berries
cottage_cheese | cottage cheese, ricotta | a small bowl of cottage cheese
cream_cheese | cream cheese, mascarpone | a block of cream cheese with a knife
cheese | cheese, cheddar, gouda, pepper jack, provolone | a wedge of cheddar cheese
swiss_cheese | swiss cheese, gruyere, swiss | a wedge of Swiss cheese with holes
mozzarella | mozzarella, mozzarella cheese, burrata | a ball of fresh mozzarella, sliced
parmesan | parmesan, parmesan cheese, parmigiano, pecorino | a wedge of Parmesan with shavings
feta | feta, feta cheese, goat cheese, halloumi | a block of crumbled feta
brie | brie, camembert, blue cheese, gorgonzola | a wheel of brie with a wedge cut out
string_cheese | string cheese, cheese stick | two sticks of string cheese, one peeled
american_cheese | american cheese | a stack of orange American cheese slices
butter | butter, ghee, margarine | a stick of butter with a few slices cut
cream | cream, half and half, half & half, creamer | a small jug of cream
whipped_cream | whipped cream, whipped topping, whip cream | a swirl of whipped cream in a small bowl
sour_cream | sour cream, creme fraiche | a small bowl of sour cream
eggs | egg, fried egg, sunny side up, over easy | two fried eggs, sunny side up
boiled_egg | boiled egg, deviled egg, poached egg | a boiled egg cut in half
scrambled_eggs | scrambled eggs, scrambled egg, scramble | a fluffy pile of scrambled eggs
omelet | omelet, omelette, frittata, egg bite, omurice | a folded omelet with peppers
egg_whites | egg white | a small pile of cooked egg whites
pancakes | pancake, hotcake, flapjack | a stack of pancakes with butter and syrup
waffles | waffle | two golden waffles with butter
french_toast | french toast | two slices of French toast with powdered sugar
crepe | crepe, crêpe | a folded crepe with strawberries
cereal | cereal, corn flake, cornflake, bran flake, shredded wheat, frosted flake, puffed rice, raisin bran, cereal and milk | a bowl of cereal with milk
oatmeal | oatmeal, porridge, oat | a bowl of oatmeal with banana slices
overnight_oats | overnight oat, chia pudding | a jar of overnight oats with berries
granola | granola, muesli | a bowl of granola
bagel | bagel, bagel and cream cheese | a toasted bagel with cream cheese
english_muffin | english muffin, crumpet | a split and toasted English muffin
croissant | croissant | a golden croissant
muffin | muffin | a blueberry muffin
scone | scone | a scone with a little jam
danish | danish, pastry, turnover, strudel | a Danish pastry with fruit filling
cinnamon_roll | cinnamon roll, cinnamon bun, sticky bun, honey bun, monkey bread | an iced cinnamon roll
donut | donut, doughnut | a glazed donut
breakfast_burrito | breakfast burrito, breakfast taco, breakfast wrap, egg burrito | a breakfast burrito cut open, with egg and potato
breakfast_sandwich | breakfast sandwich, egg sandwich, egg and cheese, egg muffin, breakfast croissant | an egg and cheese sandwich on an English muffin
hash_browns | hash brown, hashbrown, breakfast potatoes, home fries, latke, potato pancake | two crisp hash brown patties
tater_tots | tot | a pile of tater tots
bacon | bacon, pancetta | three strips of crisp bacon
turkey_bacon | turkey bacon | two strips of turkey bacon
sausage | sausage, bratwurst, brat, kielbasa, chorizo, sausage and peppers, banger, black pudding | a grilled sausage
breakfast_sausage | breakfast sausage, sausage link, sausage patty, sausage patties | three breakfast sausage links
hot_dog | hot dog, hotdog, frankfurter, chili dog, wiener, chili cheese dog | a hot dog in a bun with mustard
corn_dog | corn dog, corndog | a corn dog on a stick
grits | grits, polenta | a bowl of grits with butter
biscuit | biscuit | a tall buttermilk biscuit
biscuits_and_gravy | biscuits and gravy, biscuit and gravy, biscuits & gravy | a split biscuit under white sausage gravy
acai_bowl | acai bowl, acai | a purple acai bowl topped with banana and granola
pop_tart | pop tart, pop-tart, toaster pastry | a frosted toaster pastry
toast | toast, bread, sourdough | two slices of toast
avocado_toast | avocado toast, avo toast | a slice of toast with mashed avocado
baguette | baguette, french bread, ciabatta, italian bread | a crusty baguette
garlic_bread | garlic bread, breadstick, garlic knot, texas toast, cheese bread | slices of garlic bread with parsley
roll | roll, bun, brioche, yorkshire pudding | a soft dinner roll
pita | pita, pita bread, flatbread | a round pita bread
tortilla | tortilla | a stack of flour tortillas
cornbread | cornbread, corn bread | a square of cornbread
focaccia | focaccia, focaccia bread | a square of focaccia with rosemary
pretzel | soft pretzel, pretzel bite | a large soft pretzel with salt
rice | rice, white rice, jasmine rice, basmati rice, sushi rice, steamed rice | a mound of white rice
brown_rice | brown rice, wild rice | a mound of brown rice
fried_rice | fried rice, nasi goreng | a bowl of fried rice with egg and peas
rice_and_beans | rice and beans, beans and rice, rice & beans, gallo pinto, rice and peas | white rice beside black beans
quinoa | quinoa, farro, bulgur, barley | a bowl of quinoa
couscous | couscous | a bowl of couscous with herbs
pasta | pasta, penne, spaghetti, rigatoni, rotini, linguine, bolognese, baked ziti, carbonara, macaroni, orzo, alla vodka, spag bol | a plate of pasta with tomato sauce
spaghetti_meatballs | spaghetti and meatballs, spaghetti meatballs, spaghetti & meatballs | spaghetti with meatballs in tomato sauce
mac_and_cheese | mac and cheese, mac & cheese, macaroni and cheese, mac n cheese, macaroni & cheese | a bowl of macaroni and cheese
lasagna | lasagna, lasagne, moussaka | a square of lasagna
ravioli | ravioli, tortellini | a plate of ravioli
alfredo | alfredo, fettuccine | fettuccine in a white cream sauce
pesto_pasta | pesto pasta, pesto | pasta in green pesto
pasta_salad | pasta salad, macaroni salad | a bowl of cold pasta salad with vegetables
gnocchi | gnocchi | a plate of gnocchi
noodles | noodle, soba, yakisoba, vermicelli, pancit, laksa, bun cha | a bowl of noodles
ramen | ramen, instant noodle, cup noodle, ramen noodle | a bowl of ramen with egg and scallions
pho | pho | a bowl of pho with herbs and lime
pad_thai | pad thai, pad see ew, drunken noodle | a plate of pad thai with lime and peanuts
lo_mein | lo mein, chow mein | a plate of lo mein noodles with vegetables
udon | udon, udon noodle | a bowl of thick udon noodles in broth
crackers | cracker, saltine, crispbread | a handful of square crackers
goldfish | goldfish, goldfish cracker, cheese cracker | a small bowl of fish-shaped cheese crackers
rice_cakes | rice cake | two round rice cakes
pretzels | pretzel | a handful of small crunchy pretzels
popcorn | popcorn, kettle corn, caramel corn | a bowl of popcorn
chips | chip, crisp | a pile of potato chips
tortilla_chips | tortilla chip, corn chip, chips and salsa, chips and guac, chips and guacamole | a bowl of tortilla chips
cheese_puffs | cheese puff, cheese curl | a pile of orange cheese puffs
veggie_straws | veggie straw, veggie chip | a handful of coloured veggie straws
apple | apple, granny smith, honeycrisp | a red apple
apple_slices | apple slice, sliced apple, apple and peanut butter | a fan of apple slices
banana | banana | a banana
orange | orange | an orange and one half
clementine | clementine, mandarin, tangerine, satsuma, mandarin orange | two clementines, one peeled
grapes | grape | a bunch of red grapes
strawberries | strawberry, strawberries | a handful of strawberries
blueberries | blueberry, blueberries | a handful of blueberries
raspberries | raspberry, raspberries | a handful of raspberries
blackberries | blackberry, blackberries | a handful of blackberries
berries | berry, berries | a bowl of mixed berries
cherries | cherry, cherries | a pair of cherries on their stems
watermelon | watermelon | a wedge of watermelon
melon | melon, cantaloupe, honeydew | a wedge of orange melon
pineapple | pineapple | rings of fresh pineapple
mango | mango | a mango cut into cubes
peach | peach, nectarine | a peach
pear | pear | a green pear
plum | plum, pluot | two purple plums
kiwi | kiwi, kiwifruit, kiwi fruit | a kiwi cut in half
papaya | papaya | a halved papaya with its seeds
pomegranate | pomegranate, pomegranate seed | a halved pomegranate
grapefruit | grapefruit, pomelo | half a pink grapefruit
lemon | lemon, lime, lemon juice, lime juice | a lemon and a slice
avocado | avocado, avo | half an avocado with its pit
guacamole | guacamole, guac, avocado dip | a bowl of guacamole
coconut | coconut | a coconut broken in half
dates | date, medjool | three dates
figs | fig | a fig cut in half
dried_fruit | dried fruit, raisin, prune, dried mango, dried apricot, dried cranberries, sultana, craisin, currant, banana chip | a small pile of raisins and dried fruit
apricot | apricot | two apricots, one halved
applesauce | applesauce, apple sauce, apple puree | a small bowl of applesauce
fruit | fruit, fruit salad, fruit bowl, fruit cocktail, starfruit, jackfruit | a bowl of cut mixed fruit
dragon_fruit | dragon fruit, dragonfruit, pitaya | a halved dragon fruit
plantains | plantain, maduro, tostones | slices of fried plantain
lychee | lychee, rambutan | three lychees, one peeled
guava | guava | a halved pink guava
salad | salad, lettuce, mixed greens, arugula, romaine, spring mix | a bowl of green salad with tomatoes
caesar_salad | caesar salad, caesar | romaine with croutons and shaved Parmesan
cobb_salad | cobb salad, chef salad, cobb | a salad with rows of egg, bacon, avocado and chicken
greek_salad | greek salad, mediterranean salad, tabbouleh | cucumber, tomato, olives and a slab of feta
caprese | caprese, caprese salad, tomato and mozzarella | slices of tomato and mozzarella with basil
chicken_salad | chicken salad, chicken salad sandwich | a scoop of creamy chicken salad
tuna_salad | tuna salad, tuna mayo, tuna salad sandwich | a scoop of tuna salad on lettuce
egg_salad | egg salad, egg salad sandwich, egg mayo | a scoop of egg salad
potato_salad | potato salad | a bowl of potato salad
coleslaw | coleslaw, slaw, cabbage salad | a small bowl of coleslaw
spinach | spinach, palak | a handful of spinach leaves
kale | kale, kale chip, chard | a bunch of curly kale
broccoli | broccoli, broccolini | a few broccoli florets
cauliflower | cauliflower, cauliflower rice, cauliflower mash | a few cauliflower florets
green_beans | green bean, string bean, french bean, haricot vert, snap bean | a pile of green beans
asparagus | asparagus | a bundle of asparagus spears
brussels_sprouts | brussels sprout, brussel sprout | roasted Brussels sprouts
carrots | carrot | two carrots with their greens
celery | celery, ants on a log, celery and peanut butter | sticks of celery
cucumber | cucumber, cucumber salad | a cucumber, partly sliced
tomato | tomato | a red tomato and one half
bell_pepper | pepper, capsicum | a red bell pepper
onion | onion, scallion, shallot, leek, garlic | an onion and one half
mushrooms | mushroom, portobello, shiitake, cremini | a few brown mushrooms, one sliced
zucchini | zucchini, courgette, squash | a zucchini with a few slices
pumpkin | pumpkin, butternut squash, acorn squash, kabocha, winter squash | a small pumpkin with a wedge cut out
corn | corn, sweetcorn | an ear of corn
peas | pea, peas and carrots | a bowl of green peas
edamame | edamame, soybean, edamame bean | a bowl of edamame pods with salt
eggplant | eggplant, aubergine, baba ganoush, eggplant parmesan | a purple eggplant
sweet_potato | sweet potato, yam, sweet potato mash | a baked sweet potato, split open
potato | potato | a baked potato with butter
mashed_potatoes | mashed potato, mash, mashed potatoes and gravy | a bowl of mashed potatoes with butter
fries | fries, french fry, potato wedge | a carton of French fries
sweet_potato_fries | sweet potato fries, sweet potato wedge | a pile of sweet potato fries
onion_rings | onion ring, blooming onion, fried onion | a stack of onion rings
beets | beet, beetroot | sliced red beets
pickles | pickle, gherkin, cornichon | a dill pickle and a few slices
olives | olive, kalamata | a small bowl of olives
artichoke | artichoke | a green artichoke
cabbage | cabbage, bok choy, sauerkraut | half a green cabbage
kimchi | kimchi | a small bowl of kimchi
seaweed | seaweed, nori, seaweed salad | sheets of roasted seaweed
vegetables | vegetable, veggie, veg, ratatouille | a plate of mixed roasted vegetables
stir_fry | stir fry, stir-fry, stirfry, kung pao chicken, chop suey, lomo saltado | a wok dish of chicken and vegetables
veggie_tray | veggie tray, crudites, vegetable tray, veggies and dip, veggies and hummus | cut raw vegetables around a dip
chicken | chicken, chicken breast, grilled chicken, baked chicken, rotisserie chicken, roast chicken, shredded chicken, chicken strips | a grilled chicken breast, sliced
chicken_thigh | chicken thigh, chicken leg, drumstick, chicken quarter | a roasted chicken thigh
wings | wing, buffalo chicken | a pile of glazed chicken wings
nuggets | nugget, chicken finger, popcorn chicken, tender | six chicken nuggets
fried_chicken | fried chicken, crispy chicken, schnitzel | two pieces of fried chicken
chicken_and_waffles | chicken & waffles, chicken and waffle | fried chicken on a waffle with syrup
turkey | turkey | slices of roast turkey
deli_meat | deli meat, lunch meat, cold cut, deli turkey, bologna, pastrami, lunchmeat, sliced turkey | folded slices of deli turkey
salami | salami, pepperoni, prosciutto | slices of salami
ham | ham, ham steak, spam | slices of baked ham
steak | steak, ribeye, sirloin, filet mignon, new york strip, t-bone, tri tip, prime rib, carne asada, rib eye, beef tenderloin, venison, surf and turf, veal | a grilled steak, sliced
ground_beef | beef, mince, ground meat, hamburger meat | a pan of browned ground beef
meatballs | meatball, kofta | a bowl of meatballs in sauce
meatloaf | meatloaf, meat loaf, salisbury steak | two slices of glazed meatloaf
roast_beef | roast beef, pot roast, brisket, sunday roast, short rib, barbacoa, beef roast, chuck roast | slices of roast beef with gravy
ribs | rib | a rack of barbecue ribs
pulled_pork | pulled pork, carnitas, bbq pork, pulled chicken | a pile of pulled pork
pork | pork | a grilled pork chop
lamb | lamb, goat, mutton | two grilled lamb chops
jerky | jerky, meat stick, beef stick, biltong | strips of beef jerky
fish | fish, salmon, trout, arctic char | a grilled salmon fillet with lemon
smoked_salmon | smoked salmon, lox, gravlax, smoked trout | folded slices of smoked salmon
white_fish | white fish, cod, tilapia, halibut, mahi mahi, sea bass, snapper, haddock, catfish, flounder, swordfish, barramundi, grouper, pollock | a baked white fish fillet with herbs
tuna | tuna, tuna steak, ahi, albacore, tuna fish, tuna in water, tuna in oil | an open can of tuna
sardines | sardine, anchovy, anchovies, herring, mackerel, sardines in oil, sardines in olive oil | an open tin of sardines
fish_sticks | fish stick, fish finger | a row of fish sticks
fish_and_chips | fish and chips, fish & chips, fish n chips, fried fish | battered fish on thick-cut fries
shrimp | shrimp, prawn, scampi | a few cooked shrimp
fried_shrimp | fried shrimp, coconut shrimp, popcorn shrimp | a pile of breaded shrimp
shrimp_cocktail | shrimp cocktail, prawn cocktail | shrimp on the rim of a glass of cocktail sauce
crab | crab | a cluster of crab legs
lobster | lobster | a cooked lobster tail
scallops | scallop | three seared scallops
oysters | oyster, clam, mussel, shellfish | three oysters on ice with lemon
calamari | calamari, squid, octopus | a plate of fried calamari rings
sushi | sushi, sushi roll, california roll, nigiri, maki, hand roll, temaki, dragon roll, rainbow roll, salmon roll, tuna roll, avocado roll, tempura roll | a row of sushi rolls
sashimi | sashimi, tuna tartare | slices of raw salmon and tuna
poke | poke, poke bowl, salmon bowl, ahi bowl, sushi bowl, tuna bowl | a poke bowl with cubes of raw tuna and rice
tofu | tofu, tofu scramble, seitan | cubes of golden fried tofu
tempeh | tempeh | slices of fried tempeh
beans | bean, cannellini, frijoles | a bowl of black beans
refried_beans | refried bean | a bowl of refried beans
baked_beans | baked bean, pork and beans, bbq beans | a bowl of baked beans in sauce
chickpeas | chickpea, garbanzo, garbanzo bean, chick pea | a bowl of chickpeas
lentils | lentil, lentil salad | a bowl of cooked lentils
hummus | hummus, houmous, hummus and pita | a bowl of hummus with olive oil
falafel | falafel, falafel wrap, falafel pita, falafel sandwich | five falafel balls
veggie_burger | veggie burger, black bean burger, plant based burger, vegan burger | a vegetable patty in a bun
pizza | pizza, margherita, deep dish | a slice of pepperoni pizza
calzone | calzone, stromboli | a golden calzone cut open
burger | burger, cheeseburger, hamburger, smashburger, slider, patty melt, beef patty | a cheeseburger
chicken_sandwich | chicken sandwich, chicken burger, chicken sando | a crispy chicken sandwich with pickles
sandwich | sandwich, blt, club sandwich, turkey sandwich, ham sandwich, panini, hoagie, deli sandwich | a sandwich cut in half
sub | sub, submarine sandwich, sub sandwich, footlong, grinder, hero, ham and cheese, turkey and cheese, turkey club | a long sub with meat, cheese and lettuce
wrap | wrap | a wrap cut in half
grilled_cheese | grilled cheese, grilled cheese sandwich, toasted cheese, cheese toastie, cheese toast, croque monsieur | a grilled cheese sandwich with melted cheese
pbj | pbj, pb&j, pb and j, pb & j, peanut butter and jelly, peanut butter and jelly sandwich, peanut butter & jelly, peanut butter sandwich, pb&j sandwich, pbj sandwich | a peanut butter and jelly sandwich
cheesesteak | cheesesteak, cheese steak, steak sandwich, philly | a cheesesteak on a long roll
sloppy_joe | sloppy joe | a sloppy joe on a bun
banh_mi | banh mi, vietnamese sandwich | a banh mi with pickled carrot and cilantro
gyro | gyro, doner, shawarma, doner kebab | a gyro in a pita with tzatziki
kebab | kebab, kabob, souvlaki, skewer, satay | two grilled meat skewers with peppers
quesadilla | quesadilla | quesadilla wedges with melted cheese
burrito | burrito | a burrito cut in half
burrito_bowl | burrito bowl, taco bowl, taco salad, fajita bowl, carnitas bowl | a bowl of rice, beans, chicken, salsa and guacamole
tacos | taco, birria, al pastor | two tacos with meat and cilantro
nachos | nacho, chips and queso, chips and cheese | a plate of nachos with cheese and jalapenos
enchiladas | enchilada, enchilada casserole | two enchiladas in red sauce with cheese
fajitas | fajita | a sizzling pan of fajita meat and peppers
tamales | tamale | a tamale in an open corn husk
tostada | tostada, chalupa | a crisp tostada with beans and lettuce
taquitos | taquito, flauta, rolled taco | four crisp taquitos
chilaquiles | chilaquiles, huevos rancheros | tortilla chips in salsa with a fried egg
empanada | empanada, meat pie, jamaican patty, pasty, hand pie | two golden empanadas
arepa | arepa, pupusa | a stuffed arepa
salsa | salsa, pico | a bowl of red salsa
queso | queso, cheese dip, cheese sauce, fondue | a bowl of melted queso
soup | soup, minestrone, broth, bisque, gazpacho, borscht | a bowl of vegetable soup
chicken_noodle_soup | chicken noodle soup, chicken soup, chicken noodle, chicken and rice soup | a bowl of chicken noodle soup
tomato_soup | tomato soup, tomato bisque | a bowl of tomato soup
chili | chili, chilli | a bowl of chili with beans and cheese
stew | stew, goulash, beef bourguignon, stroganoff, oxtail, coq au vin, osso buco, feijoada, beef tip | a bowl of beef stew with carrots
chowder | chowder | a bowl of creamy clam chowder
miso_soup | miso soup, miso | a small bowl of miso soup with tofu
gumbo | gumbo, jambalaya, etouffee | a bowl of gumbo over rice
curry | curry, korma, vindaloo, massaman, rendang | a bowl of curry with rice
tikka_masala | tikka masala, butter chicken, chicken tikka | chicken in an orange tomato cream sauce
dal | dal, dahl, lentil curry, chana masala | a bowl of yellow dal
biryani | biryani, pulao, pilaf | a plate of spiced biryani rice with chicken
samosa | samosa | two samosas with chutney
paneer | paneer, saag | cubes of paneer in spinach sauce
dosa | dosa | a long crisp dosa with chutney
orange_chicken | orange chicken, sesame chicken, general tso, general tso's chicken, sweet and sour chicken | orange-glazed chicken pieces with sesame
teriyaki | teriyaki, teriyaki chicken, teriyaki bowl, teriyaki salmon | glazed teriyaki chicken over rice
dumplings | dumpling, gyoza, potsticker, pot sticker, dim sum, wonton, mandu, shumai, crab rangoon | a row of pan-fried dumplings
bao | bao, bao bun, steamed bun, pork bun | two steamed bao buns
spring_rolls | spring roll, summer roll, rice paper roll, lumpia | two fresh spring rolls with shrimp
bibimbap | bibimbap | a bowl of rice with vegetables, beef and a fried egg
bulgogi | bulgogi, korean bbq, korean beef | thin slices of marinated grilled beef
katsu | katsu, tonkatsu, katsu curry, katsudon | a breaded cutlet in slices beside rice
tempura | tempura, tempura shrimp | shrimp and vegetable tempura
onigiri | onigiri, rice ball, musubi | a triangle of rice wrapped in nori
congee | congee, rice porridge | a bowl of rice porridge with scallions
mochi | mochi, mochi ice cream | three pastel mochi
paella | paella, arroz con pollo, spanish rice | a pan of paella with shrimp and mussels
risotto | risotto | a plate of creamy risotto
casserole | casserole, hotdish, gratin, scalloped potatoes, stuffing | a baked casserole with a golden top
pot_pie | pot pie, steak pie, chicken pie | a pot pie with a flaky crust
shepherds_pie | shepherd's pie, shepherds pie, cottage pie | minced meat under browned mashed potatoes
chicken_parm | chicken parm, chicken parmesan, chicken parmesan sandwich | a breaded chicken cutlet with tomato sauce and melted cheese
shakshuka | shakshuka | eggs poached in tomato sauce in a pan
grain_bowl | bowl | a bowl of grains, greens and roasted vegetables
dish | dish, meal, dinner, lunch, leftovers, home cooked meal, plate | a small portion of a home-cooked meal: rice, vegetables and a piece of meat
charcuterie_board | charcuterie, cheese board, cheese plate, meat and cheese, snack board, antipasto | a board of cured meats, cheese and grapes
bruschetta | bruschetta, crostini | three slices of bruschetta with tomato
mozzarella_sticks | mozzarella stick, fried cheese | breaded mozzarella sticks with tomato sauce
jalapeno_poppers | popper, stuffed jalapeno | four jalapeno poppers
pierogi_plate | pierogi, perogies | pierogi with fried onions
nuts | nut, peanut, walnut, pecan, macadamia, hazelnut, trail mix | a handful of mixed nuts
almonds | almond | a handful of almonds
cashews | cashew, cashew nut | a handful of cashews
pistachios | pistachio, pistachio nut | a handful of pistachios, some open
sunflower_seeds | flaxseed, pepita, seed, hemp heart | a small pile of sunflower seeds
peanut_butter | peanut butter, almond butter, nut butter, cashew butter, pb | a jar of peanut butter with a full spoon
nutella | nutella, hazelnut spread, chocolate spread | a jar of chocolate hazelnut spread with a knife
jam | jam, jelly, preserves, marmalade | a small jar of strawberry jam
honey | honey, agave | a jar of honey with a dipper
granola_bar | granola bar, cereal bar, oat bar, breakfast bar, muesli bar | a chewy granola bar
protein_bar | bar | a chocolate protein bar, half unwrapped
fruit_snacks | fruit snack, fruit leather, fruit roll | a small pile of fruit snacks
pudding | pudding, custard, jello, gelatin, panna cotta, mousse | a cup of chocolate pudding
cookie | cookie, shortbread, gingerbread, snickerdoodle, wafer, digestive biscuit | a chocolate chip cookie
brownie | brownie, blondie | a fudgy brownie
cake | cake, cupcake, cake pop, fruitcake | a frosted birthday cake
cake_slice | slice of cake, cake slice, piece of cake, carrot cake, pound cake, coffee cake, red velvet cake, tres leches | a slice of layer cake
cheesecake | cheesecake, cheese cake | a slice of cheesecake
pie | pie, apple pie, pumpkin pie, pecan pie, cherry pie, key lime pie | a slice of apple pie
banana_bread | banana bread, zucchini bread, pumpkin bread | two slices of banana bread
ice_cream | ice cream, gelato, soft serve, sorbet, sherbet | two scoops of ice cream in a bowl
ice_cream_bar | ice cream bar, ice cream sandwich, fudge bar | a chocolate-coated ice cream bar on a stick
frozen_yogurt | frozen yogurt, froyo, frozen yoghurt | a cup of swirled frozen yogurt
popsicle | popsicle, ice pop, fruit bar, ice lolly, paleta | a red fruit popsicle
milkshake | milkshake, shake, malt | a milkshake with whipped cream and a cherry
chocolate | chocolate, chocolate bar, chocolate chip, cacao nib | squares of dark chocolate
candy | candy, candies, sweets, jelly bean, licorice, taffy, mint, candy corn, gum | a handful of wrapped candies
gummies | gummy, gummies, gummi bear, sour candy | a small pile of gummy bears
chocolate_candy | peanut butter cup, candy bar, chocolate candy, truffle, bonbon | two peanut butter cups
marshmallows | marshmallow | a few white marshmallows
smores | s'more, smore | a s'more with melted marshmallow
churros | churro | three churros with cinnamon sugar
macaron | macaron, macaroon | three pastel macarons
tiramisu | tiramisu, trifle | a square of tiramisu
flan | flan, creme brulee, creme caramel | a caramel flan
baklava | baklava, halva | two pieces of baklava
rice_krispie_treat | treat | a marshmallow rice treat
cobbler | cobbler, apple crisp, crumble | a bowl of peach cobbler
ketchup | ketchup | a small dish of ketchup
mustard | mustard, dijon | a small dish of yellow mustard
mayo | mayo, mayonnaise, aioli, tartar sauce | a small dish of mayonnaise
ranch | ranch, ranch dressing | a small dish of ranch dressing
bbq_sauce | barbecue sauce, steak sauce, bbq | a small dish of barbecue sauce
hot_sauce | hot sauce, sriracha, buffalo sauce, chili sauce, chili oil, gochujang, harissa | a small bottle of red hot sauce
soy_sauce | soy sauce, tamari, fish sauce, hoisin, oyster sauce, ponzu | a small dish of soy sauce
salad_dressing | dressing, vinaigrette, balsamic, vinegar | a small jug of vinaigrette
olive_oil | oil, cooking spray | a small bottle of olive oil
syrup | syrup, molasses | a small jug of maple syrup
sugar | sugar, sweetener, stevia, monk fruit | a spoonful of sugar
gravy | gravy | a gravy boat of brown gravy
tomato_sauce | tomato sauce, marinara, pasta sauce, spaghetti sauce, pizza sauce, tomato paste | a bowl of tomato sauce with basil
dip | dip, tzatziki | a bowl of creamy dip
vitamins | vitamin, multivitamin, supplement, magnesium, probiotic, melatonin | a few vitamin capsules
creatine | creatine | a scoop of white creatine powder
fish_oil | fish oil, omega 3 | a few golden fish oil capsules
pre_workout | pre workout, pre-workout, preworkout, bcaa, amino acids | a shaker bottle with a pink pre-workout drink
collagen | collagen | a scoop of collagen powder beside a mug
electrolytes | electrolyte, energy gel | a glass of water with an electrolyte packet
fast_food_meal | fast food, combo meal, value meal, kids meal, burger and fries, cheeseburger and fries, combo | a burger, fries and a drink on a tray
mcdonalds_breakfast | breakfast, full english, breakfast plate | scrambled eggs, sausage, a hash brown and a biscuit on a tray
chicken_rice_bowl | chicken and rice, chicken & rice, chicken + rice, chicken rice bowl, chicken and rice bowl, chicken & rice bowl, chicken rice, chicken bowl | sliced chicken over white rice in a bowl
steak_and_potatoes | steak and potatoes, steak & potatoes, steak frites, steak and fries | a sliced steak beside roasted potatoes
salmon_and_rice | salmon and rice, salmon & rice, salmon + rice, salmon rice bowl, salmon rice, fish and rice | a salmon fillet on white rice
tuna_melt | tuna melt, tuna sandwich | an open tuna sandwich with melted cheese
lobster_roll | lobster roll, shrimp roll, crab roll | a buttered roll filled with lobster
crab_cakes | crab cake, fish cake | two golden crab cakes with lemon
shrimp_and_grits | shrimp and grits, shrimp & grits | shrimp over creamy grits
egg_rolls_plate | egg roll, eggroll | two crisp egg rolls with dipping sauce
hot_pot | hot pot, hotpot, shabu shabu, sukiyaki | a pot of broth with thin meat, greens and mushrooms
tteokbokki | tteokbokki, ddukbokki | rice cakes in a red chili sauce
pozole | pozole, posole, menudo | a bowl of red pozole with radish and cabbage
elote_cup | elote, esquites, street corn, mexican corn | a cup of corn with cheese and chili powder
horchata | horchata, atole, agua fresca | a glass of horchata with cinnamon
lassi_mango | lassi | a glass of mango lassi
naan_bread | naan, roti, chapati, paratha, naan bread | a warm piece of naan
quiche_slice | quiche | a slice of quiche
crepe_savory | savory crepe, ham and cheese crepe, galette | a folded crepe with ham, cheese and egg
slushie | slushie, slushy, slush, snow cone, shaved ice, frozen lemonade | a cup of red slushie with a straw
flavored_water | flavored water, lemon water, vitamin water, infused water | a bottle of water with fruit slices
yerba_mate | mate, yerba | a gourd of yerba mate with a metal straw
sangria | sangria, mulled wine | a glass of sangria with fruit
eggnog | eggnog, egg nog | a glass of eggnog with nutmeg
bagel_sandwich | bagel sandwich, bagel with egg, bacon egg and cheese bagel, breakfast bagel | a bagel filled with egg, bacon and cheese
eggs_benedict | eggs florentine, benedict, hollandaise | poached eggs on English muffins with hollandaise
kolache | kolache | a kolache with fruit filling
beignet | beignet, fritter | three beignets under powdered sugar
cream_of_wheat | cream of wheat, farina, semolina | a bowl of smooth hot wheat cereal
sausage_biscuit | sausage biscuit, bacon biscuit, chicken biscuit, egg biscuit, sausage and biscuit | a biscuit with a sausage patty
reuben | reuben, reuben sandwich, corned beef sandwich, pastrami sandwich, pastrami on rye, corned beef | a toasted rye sandwich with corned beef and sauerkraut
cuban_sandwich | cuban sandwich, cubano, cuban | a pressed sandwich with ham, pork and pickles
french_dip | french dip, french dip sandwich, roast beef sandwich, italian beef | a roast beef sandwich beside a cup of broth
meatball_sub | meatball sub, meatball sandwich, meatball hoagie | a sub with meatballs and melted cheese
stuffed_peppers | stuffed pepper, stuffed bell pepper, chile relleno | a bell pepper stuffed with rice and meat
chicken_fried_steak | chicken fried steak, country fried steak, cube steak | a breaded steak under white gravy
beef_and_broccoli | beef and broccoli, beef & broccoli, beef with broccoli, mongolian beef, pepper steak, beef stir fry | slices of beef and broccoli in brown sauce
mapo_tofu | mapo tofu | tofu cubes in a red chili sauce
tandoori_chicken | tandoori chicken, tandoori, peri peri chicken, jerk chicken | red spiced chicken legs with lemon
karaage | karaage | pieces of Japanese fried chicken with lemon
okonomiyaki | okonomiyaki, savory pancake, korean pancake, pajeon | a savory cabbage pancake with sauce
takoyaki | takoyaki | six takoyaki with bonito flakes
gyudon | gyudon, beef bowl, donburi, beef rice bowl, beef and rice | thin beef and onions over rice
japanese_curry | japanese curry, curry rice | brown curry beside white rice
korean_fried_chicken | korean fried chicken, korean chicken | glazed Korean fried chicken with sesame
japchae | japchae, sweet potato noodle | glass noodles with beef and vegetables
wonton_soup | wonton soup, egg drop soup | a bowl of broth with wontons
hot_and_sour_soup | hot and sour soup, hot & sour soup, tom yum, tom yum soup, tom kha | a bowl of dark hot and sour soup
french_onion_soup | onion soup | a crock of onion soup under melted cheese
broccoli_cheddar_soup | broccoli cheddar soup, broccoli cheese soup, broccoli soup, broccoli cheddar, cream of broccoli | a bowl of broccoli cheddar soup
potato_soup | potato soup, leek soup | a bowl of potato soup with bacon and chives
chicken_tortilla_soup | tortilla soup, taco soup | a bowl of red soup with tortilla strips
chimichanga | chimichanga | a crisp chimichanga with sour cream
torta | torta | a torta with meat and avocado
mexican_rice | mexican rice, cilantro lime rice, red rice, yellow rice | a mound of red Mexican rice
dolmas | dolma, dolmades, grape leaves | six stuffed grape leaves
spanakopita | spanakopita, spinach pie, burek | a square of spanakopita
arancini | arancini, risotto ball, croquette | three golden arancini
cannoli | cannoli | two cannoli
biscotti | biscotti | three biscotti
potato_skins | potato skin, loaded potato, loaded baked potato, twice baked potato | three potato skins with cheese and bacon
pigs_in_blanket | pig in a blanket, pigs in a blanket, sausage roll, pigs in blanket | small sausages wrapped in pastry
funnel_cake | funnel cake, elephant ear | a funnel cake under powdered sugar
poutine | poutine, loaded fries, chili cheese fries | fries under gravy and cheese curds
crawfish | crawfish, crayfish, seafood boil, shrimp boil | a pile of boiled crawfish with corn
turkey_burger | turkey burger, turkey patty, turkey patties | a turkey patty in a bun with lettuce
duck | duck | sliced roast duck
hushpuppies | hushpuppy, hushpuppies, hush puppy, hush puppies | a small basket of hushpuppies
okra | okra | a pile of fried okra
collard_greens | collard, mustard green, turnip green, greens | a bowl of cooked collard greens
persimmon | persimmon | an orange persimmon and one half
cranberries | cranberry, cranberries | a handful of red cranberries
radish | radish, daikon, turnip, rutabaga, parsnip, jicama | three red radishes with their leaves
chili_peppers | chili pepper, jalapeno, serrano, habanero, chile, banana pepper, poblano | two red chili peppers
spaghetti_squash | spaghetti squash | half a spaghetti squash with loosened strands
zoodles | zoodle, zucchini noodle, shirataki, veggie noodle | a plate of zucchini noodles
protein_chips | protein chip, protein crisp, protein puff | a bag of protein chips with a few beside it
pork_rinds | pork rind, chicharron | a pile of pork rinds
energy_balls | energy ball, protein ball, energy bite, protein bite | four oat and peanut butter energy balls
cheese_crisps | cheese crisp, parmesan crisp | a few crisp baked cheese rounds
protein_cookie | protein cookie, protein cookie dough | a thick protein cookie with a bite taken
eclair | eclair, cream puff, profiterole | a chocolate eclair
cookie_dough | cookie dough | a scoop of cookie dough
fudge | fudge | three squares of fudge
caramel | caramel, dulce de leche, toffee, butterscotch | three soft caramels
lollipop | lollipop, sucker, lolly, candy cane | a round red lollipop
cotton_candy | cotton candy, candy floss | a cone of pink cotton candy
sundae | sundae, banana split | an ice cream sundae with hot fudge
tart | tart, lemon bar | a small fruit tart
bread_pudding | bread pudding, sticky toffee pudding | a square of bread pudding with sauce
greens_powder | greens powder, green powder, spirulina, wheatgrass | a scoop of green powder beside a glass
meal_replacement | meal replacement, meal replacement shake, nutrition shake, meal shake | a bottle of meal replacement shake
yakitori | yakitori | three grilled chicken skewers with glaze
pizza_rolls | pizza roll, pizza bite, bagel bite, pizza pocket | a pile of pizza rolls
lunchable | lunchable, snack pack, bento, snack box | a snack tray with crackers, ham and cheese
uncrustables | uncrustable, crustless sandwich | a round sealed peanut butter and jelly sandwich
salmon_patty | salmon patty, salmon patties, salmon burger, fish burger, fish sandwich | two golden salmon patties
kimbap | kimbap, gimbap | slices of kimbap
spam_musubi | spam musubi, spam and rice | grilled spam on rice wrapped in nori
ceviche | ceviche, aguachile | a glass of ceviche with lime and onion
corned_beef_hash | hash | corned beef hash with a fried egg
rice_pudding | rice pudding, arroz con leche, kheer, tapioca, tapioca pudding | a bowl of rice pudding with cinnamon
mango_sticky_rice | sticky rice | sliced mango beside sticky rice
taiyaki | taiyaki, dorayaki, mooncake | a fish-shaped filled cake
char_siu | char siu, bbq pork bun, roast pork | slices of red-glazed roast pork
pakora | pakora, bhaji | a pile of pakoras with chutney
gulab_jamun | gulab jamun, jalebi | three gulab jamun in syrup
idli | idli | three white idli with chutney
jollof_rice | jollof, jollof rice | a plate of red jollof rice
fufu | fufu, ugali, pounded yam | a ball of fufu beside a bowl of soup
injera | injera, doro wat | a round of injera topped with stews
`;
