/**
 * A video that shows how an exercise is done, a line for each: the exercise's id, the video's id, its length and
 * where the lesson begins in seconds, the channel, the title. What is not known is left empty.
 */
export const EXERCISE_VIDEO_TABLE = `
bench_press | vcBig73ojpE | 734 | 134 | Jeff Nippard | How To Get A Huge Bench Press with Perfect Technique
incline_bench_press | SrqOu55lrYU | 334 |  | ScottHermanFitness | How To: Incline Barbell Bench Press | 3 GOLDEN RULES! (MADE BETTER!)
decline_bench_press | LfyQBUKR8SE | 124 |  | ScottHermanFitness | How To: Barbell Decline Bench Press
close_grip_bench | nEF0bv2FW94 | 96 |  | ScottHermanFitness | How To: Close-Grip Barbell Bench Press
db_bench_press | VmB1G1K7v94 | 131 | 6 | ScottHermanFitness | How To: Dumbbell Chest Press
incline_db_press | 8iPEnn-ltC8 | 162 |  | ScottHermanFitness | How To: Dumbbell Incline Chest Press
decline_db_press | Pf1nDoqx_1A | 44 |  | Bodybuilding.com | Decline Dumbbell Bench Press - Chest Exercise - Bodybuilding.com
db_fly | eozdVDA78K0 | 139 |  | ScottHermanFitness | How To: Dumbbell Flys On A Flat Bench
incline_db_fly | idAvu2HvqSQ | 141 |  | ScottHermanFitness | HOW TO: Incline Dumbbell Fly || PERFECT FORM (GROWTH & STRENGTH)
cable_fly | 4Y8QgiT2-OA | 181 |  | Physique Development | Mid-Cable Chest Fly | Proper Technique & Common Mistakes
low_cable_fly | eQ_NBB6OBH4 | 188 |  | ScottHermanFitness | HOW TO: Chest "Low-To-High" Cable Fly (BIGGER UPPER CHEST) || PERFECT FORM
pec_deck | H4mVGHaK2f4 | 183 |  | Colossus Fitness | How to PERFECT The Pec Deck | (CHEST FLY MISTAKES & TIPS)
chest_press_machine | xUm0BiZCWlQ | 158 |  | ScottHermanFitness | How To: Chest Press (Cybex)
incline_machine_press | ig0NyNlSce4 | 105 |  | ScottHermanFitness | How To: Incline Chest Press (Hammer Strength)
smith_bench_press | z_r6hDOYtO0 | 114 |  | ScottHermanFitness | How To: Smith Machine- Bench Press
push_up | IODxDxX7oi4 | 218 |  | Calisthenicmovement | The Perfect Push Up | Do it right!
dips | yN6Q1UI_xkE | 431 | 75 | Jeff Nippard | How To Do Dips For A Bigger Chest and Shoulders (Fix Mistakes!)
landmine_press | HPoXi38Bwvk | 241 |  | Mind Pump TV | How To Do The Landmine Press - FREE Shoulder Growth Guide
deadlift | r4MzxtBKyNE | 184 |  | Men's Health | How To Perfect Your Deadlift | Form Check | Men's Health
barbell_row | 9efgcAjQe7E | 185 |  | ScottHermanFitness | How To: Barbell Bent-Over Row
pendlay_row | Uy17rdP6G14 | 216 |  | Colossus Fitness | How to PROPERLY Pendlay Row | Gain Back Muscle With This Exercise
db_row | pYcpY20QaE8 | 140 |  | ScottHermanFitness | How To: Dumbbell Bent-Over Row (Single-Arm)
chest_supported_row | H75im9fAUMc | 128 |  | Men's Health | Chest-Supported Row
t_bar_row | TyLoy3n_a10 | 144 |  | Colossus Fitness | How to PROPERLY Machine T-Bar Row (FIX YOUR FORM)
seated_cable_row | GZbfZ033f74 | 127 | 13 | ScottHermanFitness | How To: Seated Low Row (LF Cable)
pull_up | Hdc7Mw6BIEE | 513 | 99 | Jeff Nippard | The Best Way To Do Pull Ups For A Wide Back (Optimal Training Technique)
chin_up | qV7vOUcUfD4 | 140 |  | Barbell Logic | How To Do CHIN-UPS: Grip, Weighted Chin-Ups, Programming, & Fixing Common Errors
lat_pulldown | CAwf7n6Luuc | 342 |  | ScottHermanFitness | How To: Lat Pulldown | 3 GOLDEN RULES
close_grip_pulldown | ecRF8ERf2q4 | 82 |  | Bodybuilding.com | Close Grip Front Lat Pulldown - Back Exercise - Bodybuilding.com
straight_arm_pulldown | vJwAbr_pVVM | 264 |  | Colossus Fitness | How to PROPERLY Straight-Arm Lat Pulldown for Bigger Lats
assisted_pull_up | wFj808u2HWU | 71 |  | PureGym | How To Use The Assisted Pull Up Machine
machine_row | TeFo51Q_Nsc | 60 |  | PureGym | How To Use The Seated Row Machine
inverted_row | Fl0UMfdEzsE | 285 |  | Zack Henderson | Inverted Rows (Beginner to Advanced Progressions)
rack_pull | aAjN8zS7Idg | 314 | 119 | Buff Dudes Workouts | Rack Pulls | Lower Back | How-To Exercise Tutorial
back_extension | qtjJUWCnDyE | 48 |  | Bodybuilding.com | Hyperextensions (Back Extensions) - Core / Back Exercise - Bodybuilding.com
good_morning | 5Xj6XUa77qc | 110 |  | ScottHermanFitness | How To: Good Mornings
barbell_shrug | 9xGqgGFAtiM | 39 |  | Bodybuilding.com | Barbell Shrug - Shoulder Exercise - Bodybuilding.com
db_shrug | xDt6qbKgLkY | 116 |  | ScottHermanFitness | How To: Dumbbell Shrug
face_pull | rep-qVOkqgk | 162 |  | ScottHermanFitness | How To: Face Pull
reverse_db_fly | buuYPLVXsJg | 211 |  | Colossus Fitness | How to PROPERLY Dumbbell Rear Delt Fly | Reverse Dumbbell Fly Tutorial
reverse_pec_deck | dC7jhEk-29A | 217 |  | Colossus Fitness | How to PROPERLY Reverse Pec Deck Fly (DO THIS)
cable_rear_delt_fly | ywMSCem375A | 201 |  | Physique Development | How to Cross Cable Rear Delt Fly | Form Tutorial
meadows_row | eTn3QFAEhhU | 137 |  | Tiger Fitness | How to Perform Meadows Rows | Tiger Fitness
seal_row | 1PZS7k9iQDI | 181 |  | Minney & Nomes ● BE MORE SHONEN | Commercial & Garage Gym Seal Row Tutorial For an Ultra Instinct Back
back_squat | gcNh17Ckjgg | 435 |  | Jeremy Ethier | How to PROPERLY Squat for Growth (4 Easy Steps)
front_squat | tlfahNdNPPI | 255 |  | ScottHermanFitness | How To: Front Squat (Barbell)
goblet_squat | MeIiIdhvXT4 | 191 |  | ScottHermanFitness | How To: Goblet Squat
hack_squat | 0tn5K9NlCfo | 83 |  | Bodybuilding.com | Hack Squat | Exercise Guide
leg_press | IZxyjW7MPJQ | 155 | 8 | ScottHermanFitness | How To: Seated Leg Press (Cybex)
smith_squat | AHnX-aimA4E | 136 |  | ScottHermanFitness | How To: Smith Machine- Squat
bulgarian_split_squat | 2C-uNgKwPLE | 175 | 57 | ScottHermanFitness | How To: Bulgarian Split Squat
split_squat | la0pLPq-3A8 | 197 |  | Get Exercise Confident | How to do the perfect SPLIT SQUAT: technique and common mistakes
walking_lunge | Pbmj6xPo-Hw | 110 |  | Buff Dudes Workouts | Walking Lunges Exercise Tutorial | Build Legendary Legs & Cardio
reverse_lunge | sjlsISvHyZs | 188 |  | ScottHermanFitness | How To: Dumbbell Reverse Lunge
step_up | d4p6Jy6KUO4 | 278 |  | Colossus Fitness | How To PROPERLY Perform Step Ups | 3 Muscle Gain Variations Included
romanian_deadlift | _oyxCn2iSjU | 382 | 95 | Jeff Nippard | HOW TO DO ROMANIAN DEADLIFTS (RDLs): Build Beefy Hamstrings With Perfect Technique
db_rdl | FQKfr1YDhEk | 119 |  | ScottHermanFitness | How To: Dumbbell Romanian Deadlift
stiff_leg_deadlift | 1uDiW5--rAE | 117 |  | ScottHermanFitness | How To: Barbell Stiff-Leg Deadlift
sumo_deadlift | XsrD5y8EIKU | 654 |  | Jeff Nippard | The Most Effective Way to Deadlift for Muscle and Strength (Sumo Technique Explained)
trap_bar_deadlift | PWJU5grrh4Y | 335 |  | Buff Dudes Workouts | TRAP BAR DEADLIFTS | How-To Exercise Tutorial
leg_extension | YyvSfVjQeL0 | 161 | 11 | ScottHermanFitness | How To: Leg Extension (Cybex)
lying_leg_curl | vl5nUdE9mWM | 164 |  | Physique Development | How to Lying Leg Curl | Proper Technique, Set Up, & Mistakes
seated_leg_curl | ELOCsoDSmrg | 189 | 6 | ScottHermanFitness | How To: Seated Leg Curl (Cybex)
standing_leg_curl | Z053-kKjesQ | 135 |  | ScottHermanFitness | How To: Standing Leg Curl (BM)
nordic_curl | _e9vFU9-tkc | 630 |  | E3 Rehab | How to Set Up, Perform, & Program Nordic Hamstring Curls (Progressions | Regressions | Alternatives)
hip_thrust | xDmFkJxPzeM | 432 |  | Jeff Nippard | How To Build Great Glutes with Perfect Hip Thrust Technique (Fix Mistakes!)
glute_bridge | wPM8icPu6H8 | 129 | 30 | Well+Good | How To Do A Glute Bridge | The Right Way | Well+Good
cable_kickback | 5jJNfIlKTmg | 192 |  | Colossus Fitness | How to PROPERLY Cable Glute Kickback (GROW YOUR GLUTES)
hip_abduction | 2b97cvyH9sE | 119 | 6 | ScottHermanFitness | How To: Hip Abduction (Cybex)
hip_adduction | GmRSV_n2E_0 | 139 |  | ScottHermanFitness | How To: Hip Adduction (Cybex)
standing_calf_raise | SVtg-1loH4c | 122 |  | Colossus Fitness | How to PROPERLY Standing Calf Raise | Tips & Common Mistakes
seated_calf_raise | JbyjNymZOt0 | 119 |  | LIVESTRONG | How to Do Seated Calf Raises
leg_press_calf_raise | PYZY00hI43w | 110 |  | Colossus Fitness | How to PROPERLY Calf Raise on The Leg Press Machine (FIX THIS!)
box_jump | hxldG9FX4j4 | 163 |  | ScottHermanFitness | How To: Box Jump
kb_swing | sSESeQAir2M | 153 |  | Well+Good | How To Do A Kettlebell Swing | The Right Way | Well+Good
pistol_squat | vq5-vdgJc0I | 379 |  | Squat University | How to Get Your First PISTOL SQUAT (Step-by-Step Progression)
sissy_squat | VUiFlZ2FsKA | 144 |  | ScottHermanFitness | How To: Sissy Squat
belt_squat | h_ok0J0y5j4 |  |  | Juggernaut Training Systems | Belt Squat Breakdown: How, Why & When to Use It
pendulum_squat | J8czl8DDnJ4 |  |  | Testosterone Nation | The Pendulum Squat
cossack_squat | gfod3jiMgl4 | 699 |  | Zack Henderson | Cossack Squats (Beginner to Advanced Progressions)
bodyweight_squat | gsNoPYwWXeM | 222 |  | Calisthenicmovement | Fix Your Squat (In Just 3-Minutes)
overhead_press | 2yjwXTZQDDI | 168 |  | ScottHermanFitness | How To: Standing Straight-Bar Military / Overhead Press
seated_db_press | qEwKCR5JCog | 144 |  | ScottHermanFitness | How To: Dumbbell Shoulder Press
arnold_press | X60-yTMOJfw | 50 |  | Bodybuilding.com | Arnold Dumbbell Press - Shoulder Exercise - Bodybuilding.com
machine_shoulder_press | Wqq43dKW1TU | 137 | 6 | ScottHermanFitness | How To: Overhead Press (Cybex)
push_press | ep30avTSMB0 | 237 |  | Buff Dudes Workouts | How to Perform the PUSH PRESS - Shoulder Exercise Tutorial
lateral_raise | 3VcKaXpzqRo | 115 | 18 | ScottHermanFitness | How To: Dumbbell Side Lateral Raise
cable_lateral_raise | qitQHqNZbeM | 176 |  | Colossus Fitness | How to PROPERLY Cable Lateral Raise (TRY THIS!)
machine_lateral_raise | NNAs8jx_zJI | 155 |  | Colossus Fitness | How to PROPERLY Lateral Raise Machine (STOP THIS)
front_raise | -t7fuZ0KhDA | 111 | 7 | ScottHermanFitness | How To: Dumbbell Front Raise
upright_row | amCU-ziHITM | 173 |  | ScottHermanFitness | How To: Barbell Upright Row
z_press | 0fHdnBH9Gdo |  |  | Buff Dudes Workouts |
pike_push_up | fXgou2W10ok | 288 |  | The Bodyweight Process | How to Pike Push Up | Beginner (Progressions)
handstand_push_up | h0HjqYRlXYg | 243 |  | Calisthenicmovement | Master the Handstand Push Up - HSPU Tutorial
db_y_raise | lXp16YozXgk | 150 |  | Physique Development | How to Perform Dumbbell Y Raise | Strengthen Your Lower Traps
db_curl | av7-8igSXTs | 102 |  | LIVESTRONG | How to Do Standing Dumbbell Curls
barbell_curl | QZEqB6wUPxQ | 370 |  | ScottHermanFitness | How To: Barbell Bicep Curl | 3 GOLDEN RULES
ez_bar_curl | 5NsFLGUf0Fo | 224 |  | Colossus Fitness | How To EZ Bar Curl With Perfect Form (Grow Your Biceps)
hammer_curl | zC3nLlEvin4 | 123 | 20 | ScottHermanFitness | How To: Dumbbell Hammer Curl
incline_db_curl | soxrZlIl35U | 105 |  | ScottHermanFitness | How To: Seated Incline Dumbbell Bicep Curl
preacher_curl | Gydpcouclx8 | 85 |  | Men's Health | Conquer the EZ-Bar Preacher Curl, Max Out Your Biceps
cable_curl | 2MUEL4nL6hA | 73 |  | Colossus Fitness | How to PROPERLY Cable Bicep Curl For Bigger Biceps (EASY FIX)
concentration_curl | Jvj2wV0vOYU | 101 |  | ScottHermanFitness | How To: Dumbbell Concentration Curl
spider_curl | CITtSuda0Fg | 189 |  | ScottHermanFitness | HOW TO: Spider Curl (HUGE BICEPS BUILDER!) || PERFECT FORM
bayesian_curl | 4O24gFksZ04 | 75 |  | Live Lean TV Daily Exercises | How To: Bayesian Cable Curl
reverse_curl | didEQUuieRQ | 159 |  | ScottHermanFitness | How To: Reverse Barbell Curl | BICEPS BUILDER
wrist_curl | qMtmHwaCmYI | 72 |  | ScottHermanFitness | How To: Seated Wrist Curl
reverse_wrist_curl | FW7URAaC-vE | 73 |  | ScottHermanFitness | How To: Reverse Seated Wrist Curl
triceps_pushdown | 2-LAMcpzODU | 112 |  | ScottHermanFitness | How To: Tricep Pushdown (Life Fitness Cable)
rope_pushdown | vB5OHsJ3EME | 93 |  | ScottHermanFitness | How To: Rope Push-Down
overhead_cable_extension | GzmlxvSFE7A | 223 |  | Colossus Fitness | How to PROPERLY Overhead Cable Tricep Extension | Fix Your Tricep Extension Form NOW!
db_overhead_extension | -Vyt2QdsR7E | 103 | 6 | ScottHermanFitness | How To: Standing Overhead Dumbbell Tricep Extension
skull_crusher | d_KZxkY_0cM | 154 | 12 | ScottHermanFitness | How To: Skull Crushers
jm_press | hOCW9cE-GJg | 505 |  | elitefts | The Official JM Press Tutorial
triceps_kickback | 6SS6K3lAwZ8 | 90 |  | ScottHermanFitness | How To: Tricep Kickback (Dumbbell)
bench_dip | c3ZGl4pAwZ4 | 97 |  | ScottHermanFitness | How To: Bench Dip
diamond_push_up | _4EGPVJuqfA | 198 |  | Tykato Fitness | Diamond Push-Ups Tutorial (with correct form)
farmer_carry | NH7Xv-7NQNQ | 90 |  | Buff Dudes Workouts | How To Perform Farmer Walks Exercise Tutorial
dead_hang | PlAE67ovNEo | 312 |  | Gymless Fitness | How To Dead Hang (4 Variations Covered)
plank | pSHjTRCQxIw | 77 |  | ScottHermanFitness | How To: Plank
side_plank | XeN4pEZZJNI | 186 |  | Well+Good | How To Do A Side Plank | The Right Way | Well+Good
crunch | NGRKFMKhF8s | 123 |  | ScottHermanFitness | How To: Floor Crunch
cable_crunch | 3qjoXDTuyOE | 49 |  | Bodybuilding.com | Cable Crunch - Abs / Core Exercise - Bodybuilding.com
hanging_leg_raise | Pr1ieGZ5atk | 276 |  | ATHLEAN-X™ | Hanging Leg Raise | HOW-TO
hanging_knee_raise | fLbZrF6MZuE | 223 |  | BarBend | Hanging Leg/Knee Raise Tutorial — Muscles Worked, Benefits, and Form
lying_leg_raise | SuIxXbKnwx4 | 31 |  | Live Lean TV Daily Exercises | How To Do A LYING LEG RAISE | Exercise Demonstration Video and Guide
ab_wheel | nCh8VfWY5_g | 426 |  | Redefining Strength | How to do AB WHEEL Rollouts the Right Way (3 Tips!)
russian_twist | wkD8rjkodUI | 91 |  | Howcast | How to Do a Russian Twist | Ab Workout
pallof_press | dBAmQ9bx3JA | 194 |  | Movement Based Therapy | Pallof Press Tutorial | Best Anti-Rotation Core Exercise
dead_bug | GbSC02oU3To | 72 |  | Hinge Health | How to Do a Dead Bug: A Guide from Physical Therapists
bicycle_crunch | Iwyvozckjak | 116 |  | Howcast | How to Do a Bicycle Crunch | Boot Camp Workout
sit_up | jDwoBqPH0jk | 72 |  | Howcast | How to Do a Sit-Up Properly | Gym Workout
decline_sit_up | QhGU5cmNZds | 96 |  | ScottHermanFitness | How To: Decline Sit-Up
woodchopper | pAplQXk3dkU | 194 |  | ScottHermanFitness | How To: Oblique Twist "Wood Chopper" (LF CAble)
v_up | wRCgPeligF4 |  |  | ScottHermanFitness | How To: V-Up (Hardcore Abdominal Exercise)
hollow_hold | TNHSgs_orU0 | 84 |  | Well+Good | How to do a Hollow Hold | The Right Way | Well+Good
mountain_climber | cnyTQDSE884 | 77 |  | Well+Good | How to Do Mountain Climbers | The Right Way | Well+Good
power_clean | zCEj0d3TatI | 99 |  | Bodybuilding.com | Power Clean - Back & Legs Exercise - Bodybuilding.com
snatch | V9dJTdolGw8 | 156 |  | PureGym | Learn How To Do A Snatch
thruster | Zvt5-mugUco |  | 5 | Bodybuilding.com | How To Do Barbell Thrusters | Exercise Guide
turkish_get_up | 0bWRPC49-KI | 167 |  | StrongFirst | Turkish Get-Up Basics
sled_push | 9XRRXaUpnLk | 141 |  | Mind Pump TV | How To Do The Sled Push The RIGHT Way! (AVOID MISTAKES!)
burpee | qLBImHhCXSw | 204 |  | Well+Good | How To Do A Burpee | The Right Way | Well+Good
run | _kGESn8ArrU |  |  | Global Triathlon Network | How To Run Properly | Running Technique Explained
cycling | NwwDBARCGgo | 60 |  | PureGym | How To Use The Stationary Bike
rowing_machine | 4zWu1yuJ0_g | 114 |  | concept2usa | Correct Rowing Machine Technique, Improve Your Rowing | Concept2
walk | q3JYT_jKs7Y | 147 |  | SIKANA English | How to Walk Faster | Power Walking
stair_climber | ST-5lD69XqU | 91 |  | Planet Fitness | How to use a Stair Climber | Planet Fitness
elliptical | YWfswVvOaiI | 121 |  | Sunny Health & Fitness | Elliptical Instruction 101: Technique and Tips
jump_rope | u3zgHI8QnqE | 163 |  | Well+Good | How To Jump Rope | The Right Way | Well+Good
swim | 6_vXycbD2TM | 322 |  | Global Triathlon Network | Learn To Swim Freestyle | A Simple Step-By-Step Guide
`;
