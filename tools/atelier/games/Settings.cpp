/*
 * Holds the forty settings of spot the difference, each a title, a place and one of five
 * companies. A company is a stock of outfits, hats and pets, and of things sorted by where they
 * go: in a hand, on the floor, on boards, in the air or on a garland. Settings() is the way in:
 * MakeSpotLevels hands each setting with its index to Arrange, and the level's two pictures are
 * drawn from the tableau that comes back. The entries are plain text here, and nothing in these
 * tables replaces $ or % or checks a word.
 */
#include "games/Tableau.h"

namespace {

// The lines of one inner list make one outfit: two where a dress covers the body, three where a
// top or jacket goes with a skirt or trousers, and the shoes last. Apart from the pets, which are
// bare names, each entry begins with its sort and a colon. The fields are named, and C++ wants
// them in the order in which Company declares them, so a list moved ahead of another doesn't
// compile. Nine settings use this company, and a change here reaches them all.
const Company garden{
    .outfits = {{"dress: tea cotton $ % square puff", "shoes: mules white"},
                {"top: easy cotton $ % v flutter", "skirt: midi cotton $ %", "shoes: sneakers white"},
                {"dress: maxi cotton $ % v flutter", "shoes: mules tan"},
                {"top: crop cotton $ % bardot straight", "skirt: skater cotton $ %", "shoes: mules pink"}},
    .hats = {"accessory: sunhat $", "accessory: boater:white $", "accessory: beret $", "accessory: cloche $"},
    .inHand = {"bag: tote cotton $ %", "prop: bouquet:$", "bag: satchel $", "bag: roundbag $"},
    .onFloor = {"prop: wateringcan:$", "decor: plant $ %", "decor: cushion $ %", "prop: teddy:$",
                "bag: basket $", "prop: ball:$", "decor: vase $ %"},
    .onBoards = {"decor: teapot $ %", "decor: vase $ %", "prop: cake:$", "prop: teacup:$", "decor: plant $ %",
                 "prop: wateringcan:$", "prop: camera:$", "decor: hatbox $ %", "prop: teddy:$",
                 "decor: clock $"},
    .inAir = {"decor: butterfly $", "decor: kite $ %", "decor: airballoon $ %", "decor: lantern $ %"},
    .onGarland = {"decor: pennant $ %", "decor: lantern $ %", "decor: heart $"},
    .pets = {"bunny", "corgi", "lamb", "fox", "cat", "chick", "puppy", "owl"}};

// Used by eight settings, among them the harbour, the oasis and the aquarium, so an entry has to
// suit more than a beach. Some lines stand in other companies too, such as "decor: lantern $ %".
// TakeTurns compares changes by line and kind, whatever the company, so a change in one company's
// level can make its like rest in another's.
const Company seaside{
    .outfits = {{"dress: tea cotton $ % sweetheart straps", "shoes: mules white"},
                {"top: crop cotton $ % bardot straight", "skirt: maxi cotton $ %", "shoes: mules sand"},
                {"top: fitted cotton $ % boat short", "skirt: mini cotton $ %", "shoes: sneakers white"},
                {"top: fitted jersey $ % halter", "trousers: wide linen $ %", "shoes: mules tan"}},
    .hats = {"accessory: sunhat $", "accessory: buckethat $", "accessory: cap $", "accessory: fedora $"},
    .inHand = {"bag: beachbag cotton $ %", "bag: shellbag $", "bag: tote cotton $ %", "prop: pinwheel:$"},
    .onFloor = {"prop: ball:$", "decor: boat $ %", "bag: beachbag cotton $ %", "prop: trolley:$",
                "decor: cushion $ %", "decor: vase $ %", "decor: plant $ %"},
    .onBoards = {"decor: boat $ %", "decor: shell $", "prop: camera:$", "prop: bottle:$", "decor: vase $ %",
                 "prop: ball:$", "decor: teapot $ %", "decor: plant $ %", "bag: roundbag $",
                 "decor: lamp $ %"},
    .inAir = {"decor: kite $ %", "decor: airballoon $ %", "decor: lantern $ %"},
    .onGarland = {"decor: shell $", "decor: pennant $ %", "decor: lantern $ %"},
    .pets = {"flamingo", "parrot", "puppy", "terrier", "dalmatian", "siamese"}};

// Used by nine settings. A jacket's line also names what is worn beneath it, as in "blouse:white",
// so such an outfit has no line for a top. Not every line has a $ or %: the denim trousers and all
// the shoes name theirs outright and read the same each time they are picked.
const Company town{
    .outfits = {{"jacket: blazer $ blouse:white", "skirt: pencil $ %", "shoes: mules black"},
                {"jacket: trench $ blouse:white", "trousers: slim jeans denim", "shoes: boots black"},
                {"top: easy silk $ % high long", "trousers: wide wool $ %", "shoes: sneakers white"},
                {"jacket: biker leather $ tee:white", "skirt: skater cotton $ %", "shoes: hightops black"},
                {"hijabdress: maxi cotton $ % high bishop hijab:$", "shoes: mules white"}},
    .hats = {"accessory: beret $", "accessory: fedora $", "accessory: cloche $", "accessory: cap $"},
    .inHand = {"bag: satchel $", "prop: shopping:$", "bag: tote cotton $ %", "bag: doctorbag $"},
    .onFloor = {"prop: trolley:$", "prop: shopping:$", "decor: plant $ %", "bag: suitcase $",
                "decor: hatbox $ %", "prop: gift:$", "bag: backpack cotton $ %"},
    .onBoards = {"prop: coffee:$", "prop: camera:$", "decor: clock $", "decor: lamp $ %", "decor: teapot $ %",
                 "prop: book:$", "decor: vase $ %", "bag: framepurse $", "decor: boat $ %", "prop: cake:$"},
    .inAir = {"decor: lantern $ %", "decor: star $", "decor: heart $", "decor: bauble $ %"},
    .onGarland = {"decor: pennant $ %", "decor: bauble $ %", "decor: lantern $ %"},
    .pets = {"poodle", "dalmatian", "blackcat", "cat", "terrier", "corgi", "siamese"}};

// Used by ten settings, more than any other company. A line may stand in two lists, as "decor:
// vase $ %" does for the floor and the boards. DrawPair adds 12 to the cost of a change for each
// earlier one in the pair with the same line, so twins in one picture seldom both change.
const Company gala{
    .outfits = {{"dress: mermaid satin $ sweetheart offshoulder", "shoes: mules gold"},
                {"top: fitted silk $ % cowl cap", "skirt: maxi satin $ %", "shoes: mules silver"},
                {"dress: tea satin $ % sweetheart puff", "shoes: mules black"},
                {"top: crop satin $ % straight bigpuff", "skirt: bubble satin $ %", "shoes: mules gold"}},
    .hats = {"accessory: tophat $", "accessory: partyhat $", "accessory: fascinator:white $",
             "accessory: bowband $"},
    .inHand = {"prop: fan:$", "bag: heartbag $", "bag: starbag $", "prop: bouquet:$"},
    .onFloor = {"prop: gift:$", "decor: hatbox $ %", "decor: vase $ %", "decor: cushion $ %",
                "decor: plant $ %", "prop: teddy:$", "prop: shopping:$"},
    .onBoards = {"prop: cake:$", "prop: trophy:$", "prop: gift:$", "decor: lamp $ %", "decor: vase $ %",
                 "bag: vanity $", "prop: popcorn:$", "decor: teapot $ %", "decor: hatbox $ %",
                 "decor: clock $"},
    .inAir = {"decor: star $", "decor: moon $", "decor: bauble $ %", "decor: lantern $ %", "decor: heart $"},
    .onGarland = {"decor: star $", "decor: pennant $ %", "decor: bauble $ %"},
    .pets = {"whitecat", "poodle", "kittycorn", "tiger", "panda", "siamese"}};

// Used by four settings, and the smallest stock, with three outfits and six things for the floor.
// Be careful when taking more away: DrawPair throws once it runs out of changes to try. The winter
// wood has index 29 of 0 to 39, which makes 5 + 5 * 29 / 39 = 8.7, so nine differences must be
// found there.
const Company winter{
    .outfits = {{"jacket: duffle $ wool rollneck:cream", "trousers: slim jeans denim", "shoes: boots tan"},
                {"top: easy knit $ % rollneck high loose", "skirt: midi wool $ %", "shoes: boots black"},
                {"jacket: parka $ fur:white", "trousers: slim wool $", "shoes: boots white"}},
    .hats = {"accessory: beanie $", "accessory: santahat $", "accessory: beret $", "accessory: elfhat $"},
    .inHand = {"prop: lantern:$", "prop: gift:$", "bag: satchel $", "bag: tote wool $ %"},
    .onFloor = {"prop: gift:$", "decor: hatbox $ %", "prop: trolley:$", "prop: shopping:$", "prop: teddy:$",
                "decor: cushion $ %"},
    .onBoards = {"prop: snowglobe:$", "prop: gift:$", "prop: teacup:$", "decor: teapot $ %", "prop: teddy:$",
                 "prop: cake:$", "decor: hatbox $ %", "decor: clock $", "prop: book:$", "decor: lamp $ %"},
    .inAir = {"decor: bauble $ %", "decor: star $", "decor: moon $", "decor: heart $"},
    .onGarland = {"decor: star $", "decor: bauble $ %", "decor: heart $"},
    .pets = {"husky", "penguin", "fox", "owl", "bunny", "whitecat"}};

}  // namespace

// The list is built on the first call and stays for the whole run, so references to its settings
// remain good, and workers can read it at the same time. The companies above must exist by then,
// so don't call this to initialise a global of another source file.
const std::vector<Setting>& Settings() {
  // The order is that of the levels. The index goes to Arrange, seeds DrawPair, and gives the
  // level's number and the names of its pictures. Divided by size() - 1 it is also the fineness:
  // the first level has 0 and five differences, the last 39 / 39 = 1 and ten. So a setting put in
  // the middle renumbers all that follow, and even one added at the end shifts the fineness of
  // those before it. There must be at least two.
  static const std::vector<Setting> all{{"Cherry blossom", "cherry-park", garden},
                                        {"A day at the beach", "beach", seaside},
                                        {"Coffee for two", "cafe-terrace", town},
                                        {"The ball", "ballroom", gala},
                                        {"First snow", "snow-street", winter},
                                        {"Among roses", "rose-garden", garden},
                                        {"In the harbour", "harbour", seaside},
                                        {"The boutique", "boutique", town},
                                        {"At the fair", "funfair", gala},
                                        {"Under glass", "greenhouse", garden},
                                        {"The old town", "old-town", town},
                                        {"By the pool", "pool", seaside},
                                        {"The wedding", "wedding", gala},
                                        {"The lodge", "ski-lodge", winter},
                                        {"Lavender", "lavender", garden},
                                        {"Between books", "library", town},
                                        {"White terraces", "white-terrace", seaside},
                                        {"Backstage", "dressing-room", gala},
                                        {"Golden leaves", "autumn-park", garden},
                                        {"Market day", "market", town},
                                        {"On the ice", "ice-rink", winter},
                                        {"The castle", "castle-hall", gala},
                                        {"The oasis", "desert", seaside},
                                        {"Palace gardens", "palace-garden", garden},
                                        {"The gallery", "museum", town},
                                        {"In the clouds", "dreamland", gala},
                                        {"The mountain lake", "mountain-lake", garden},
                                        {"All aboard", "station", town},
                                        {"Sunset", "sunset-beach", seaside},
                                        {"The winter wood", "winter-forest", winter},
                                        {"Curtain up", "theatre", gala},
                                        {"The courtyard", "courtyard", garden},
                                        {"The office", "office", town},
                                        {"Under the sea", "aquarium", seaside},
                                        {"The dance studio", "dance-studio", gala},
                                        {"Over the roofs", "rooftop", town},
                                        {"The festival", "festival", seaside},
                                        {"The enchanted wood", "enchanted-forest", garden},
                                        {"The party", "party", gala},
                                        {"Opening night", "premiere", gala}};
  return all;
}
