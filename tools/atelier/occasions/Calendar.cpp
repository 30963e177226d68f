#include "occasions/Occasion.h"
#include "posters/Cast.h"

namespace {

constexpr Mode alone = Mode::Single, duel = Mode::Multiplayer, superstar = Mode::Superstar;

// What a customer says stays one line, as in the files of levels.
// clang-format off

Occasion MaskedBall() {
  constexpr const char* theme = "TheRoyalStyle";
  return {
      .twin = Twin::Event,
      .id = 38,
      .title = "Masked Ball",
      .description = "Everyone at the palace wears a mask tonight, and nobody tells her name. There are gowns here that you won't find anywhere else!",
      .place = "ballroom",
      .colour = "#6a2c91",
      .ornament = CurtainsAndMasks,
      .star = In("bms_a", {"MaskedBall_dress_1", "MaskedBall_accessory_1", "MaskedBall_jewellery_1", "hair_chignon", "lips_berry"}),
      .origin = Origin::Exclusive,
      .collection = "MaskedBall",
      .lines =
          {{alone, theme, "The Secret Invitation | There's no name on the letter, but it smells of flowers. | dress purple gold castle-hall | They should all ask who I am."},
           {alone, theme, "The Laughing Mask | She wears a funny mask, and the whole ballroom laughs with her. | dress white black checks ballroom | Checks for me, like a clown at a ball."},
           {duel, theme, "Two Peacocks | Her rival has come as a peacock too. | dress green feathers palace-garden | Then I need the finer feathers!"},
           {alone, theme, "Dance in the Moonlight | He asked for one dance, and the band won't stop playing. | dress blue silver stars courtyard | Dress me in the night sky."},
           {duel, theme, "The Lady in Red | They all think that they know her. They're all wrong. | dress red black long theatre | Nobody should guess who I am, and everybody should try."},
           {alone, theme, "Masks Off! | It's midnight, and now everybody shows her face. | dress gold silver sparkle crown ballroom | Let me shine more than my mask did."}},
      .pack = {.layout = PackPlan::WithLevels, .price = 4.99, .discount = 50, .coins = 2000, .diamonds = 10}};
}

Occasion LanternFestival() {
  return {
      .twin = Twin::Event,
      .id = 39,
      .title = "Lantern Festival",
      .description = "When it gets dark, the whole town carries a lantern to the river. Dress six guests for this lovely night!",
      .place = "old-town",
      .colour = "#c8372d",
      .ornament = PaperLanterns,
      .star = In("brd_a", {"dress: sheath satin red damask:gold high cap", "hair_sleek_bun", "jewellery: longdanglers:gold,tassel", "eyes_cat", "lips_red"}),
      .lines =
          {{alone, "Paper Lanterns", "The First Light | She made all these lanterns, and now she lights the first one. “I want to glow in red and gold, like them.”"},
           {duel, "Lanterns of Ramadan", "Street of Lamps | The street is full of lamps, and her neighbour has just bought one more. “Then I must shine myself!”"},
           {alone, "Moon Viewing", "Riddles in the Moonlight | There's a riddle in every lantern, and she knows them all. “Silver, please, like the moon. She helps me.”"},
           {superstar, "Counting Fireflies", "The Smallest Lanterns | Nobody invited the fireflies, but they all came. “I'd like little lights on my dress too.”"},
           {duel, "Night Market by the Sea", "Dumplings by the Sea | The cook has only one basket left, and they're both hungry. “In my long blue gown he'll see me first.”"},
           {duel, "Garden by Candlelight", "A Wish in the Wind | Whose lantern flies higher? They both say that they don't care. “But mine is gold, and so am I!”"}},
      .pack = {.layout = PackPlan::Showcase, .price = 4.99, .discount = 50, .coins = 1000}};
}

Occasion MermaidLagoon() {
  constexpr const char* theme = "HelloSummer";
  return {
      .twin = Twin::Event,
      .id = 40,
      .title = "Mermaid Lagoon",
      .description = "Once every summer the mermaids visit the lagoon. They love fashion, so show them what you can do!",
      .place = "aquarium",
      .colour = "#0c7b8a",
      .ornament = BubblesAndShells,
      .star = In("fg_a", {"dress: mermaid sequin turquoise sweetheart overskirt:aqua,tulle", "hair_beach_waves", "crown: pearlband", "jewellery: chain:pink,shell"}),
      .origin = Origin::New,
      .lines =
          {{alone, theme, "Only the Wind? | They say that it's only the wind. But who taught the wind to sing? | dress blue sheer harbour | Something that moves like water."},
           {alone, theme, "Swimming with Mermaids | Her teacher has a tail, and she's a bit too fast. | swim white blue beach | Then I must look fast, at least."},
           {duel, theme, "Dinner under the Sea | The mermaid queen has one free chair at her table. | dress orange pink tropical aquarium | Make me as bright as her fish!"},
           {alone, theme, "The Mermaid's Mirror | A mermaid lends her the mirror, and she knows all about make-up. | makeup blue green aquarium | Paint the sea on my eyes."},
           {duel, theme, "Legs for One Evening | For one night the mermaids can dance on the beach. | dress white long sunset-beach | A long gown, please. I'm new to feet."}},
      .pack = {.layout = PackPlan::Plain, .price = 2.99, .coins = 1500}};
}

Occasion FrostFair() {
  return {.twin = Twin::Event,
          .id = 10,
          .title = "Frost Fair",
          .description = "The river is frozen, and there's a market on the ice. Dress warmly, and be the prettiest on skates!",
          .place = "snow-street",
          .colour = "#3f74c8",
          .ornament = IciclesAndFlakes,
          .star = In("bms_a", {"jacket: coat velvet powder brass fur:white", "trousers: slim velvet midnight", "accessory: earmuffs white", "hair_two_braids"}),
          .lines = {{alone, "Market of Lights"},
                    {alone, "The Wobbly Skater"},
                    {duel, "Duel on Ice"},
                    {alone, "Hot Chocolate Hour"},
                    {duel, "Midnight Sledges"}},
          .pack = {.layout = PackPlan::Plain, .price = 3.99, .discount = 20, .coins = 800}};
}

Occasion DesertCaravan() {
  return {
      .twin = Twin::Event,
      .id = 11,
      .title = "Desert Caravan",
      .description = "It's a long way through the desert, and a camel can't carry everything. Make great looks from a few fine clothes!",
      .place = "desert",
      .colour = "#a8560f",
      .ornament = SunAndTassels,
      .star = In("brm_a", {"hijabdress: maxi chiffon ivory high bishop embroidery:rust,teal hijab:terracotta", "jewellery: layers"}),
      .hasFilters = true,
      .lines =
          {{alone, "Marrakech at Noon", "The Desert Guide | He knows every hill of sand by its name. “White and loose, and I can walk for days.”"},
           {superstar, "Desert Bloom", "Rain, Once a Year | It rained last night, and now there are flowers in the sand. “Dress me like one of them!”"},
           {duel, "The Carpet Seller", "The Red Carpet Seller | They both want the same carpet, and he has a lot of time. “If I match it, he'll give it to me.”"},
           {alone, "Camel Number Nine", "The Stubborn Camel | It only carries people whose clothes it likes. “A scarf and boots in its favourite colour: sand!”"},
           {duel, "The Sleepy Camel", "Water at Last | There's a lake, a palm tree, and two women with a camera. “Something long and light. Take my picture first!”"},
           {superstar, "The Star Map", "The Way of the Stars | The map is gone, but she can read the sky. “Put the stars on my dress, and I'll always find home.”"},
           {duel, "Their Father's Bird", "The City Gate | In the evening the gate opens, and they both want to go in first. “Brown leather, like a real traveller!”"}},
      .pack = {.layout = PackPlan::Showcase, .isHotAndPerfect = true, .price = 3.99, .discount = 20, .diamonds = 20}};
}

Occasion FunfairNights() {
  return {.twin = Twin::Event,
          .id = 42,
          .title = "Funfair Nights",
          .description = "The funfair has come to town, and at night it's full of lights. Dress six guests who shine even more!",
          .place = "funfair",
          .colour = "#3f4db8",
          .ornament = NeonSigns,
          .star = In("fg_a", {"dress: tea cotton red gingham sweetheart straps", "hair_two_braids", "jewellery: hoops"}),
          .lines = {{alone, "Roller Disco"},
                    {alone, "The Midnight Carousel"},
                    {duel, "Too Many Crowns"},
                    {alone, "The Rare Birthday"},
                    {duel, "The Foam Party"},
                    {alone, "Fireworks at Ten"}},
          .pack = {.layout = PackPlan::Plain, .price = 3.99, .discount = 30, .coins = 800}};
}

Occasion CityGames() {
  return {.twin = Twin::Event,
          .id = 43,
          .title = "City Games",
          .description = "The whole city does sport, and everybody is watching. Dress six champions, so that their fans cheer louder!",
          .place = "festival",
          .colour = "#2f8a55",
          .ornament = PennantsAndTrack,
          .star = In("brm_a", {"jacket: bomber satin emerald tee:white", "trousers: slim jeans denim", "hair_box_braids", "jewellery: hoops"}),
          .lines = {{alone, "Her Best Time"},
                    {alone, "Ping-Pong with Her Brother"},
                    {duel, "The Biggest Fan"},
                    {alone, "Ice Hockey Night"},
                    {duel, "The Strangest Goal"},
                    {alone, "The Gold Medal"}},
          .pack = {.layout = PackPlan::Plain, .price = 2.99, .discount = 20, .coins = 500}};
}

Occasion MidsummerMeadow() {
  return {.twin = Twin::Event,
          .id = 41,
          .title = "Midsummer Meadow",
          .description = "The days are long, the evenings are warm, and all the fields are purple. Dress for the best part of the summer!",
          .place = "lavender",
          .colour = "#8a5cc8",
          .ornament = Butterflies,
          .star = In("brdxl_a", {"dress: tea cotton white daisies square puff", "crown: flowers:lilac mint", "hair_long_waves"}),
          .lines = {{alone, "A Letter in the Lavender"},
                    {alone, "The Busy Bees"},
                    {duel, "The Honey Tasting"},
                    {alone, "The Red Ladybird"},
                    {duel, "Sunflower Heights"}}};
}

Occasion NeonNights() {
  return {
      .twin = Twin::Challenge,
      .id = 1,
      .title = "Neon Nights",
      .description = "The best dancers in town are here tonight, and each one wants to be the star. Shine more than all of them!",
      .place = "neon-street",
      .colour = "#b0209a",
      .ornament = NeonSigns,
      .star = In("brd_a", {"dress: sheath sequin silver halter", "hair_afro", "accessory: starglasses:purple gold", "jewellery: bighoops"}),
      .lines = {{duel, "The Better Entrance", "The Last Free Place | Only one more person may come in tonight. “In all this gold I won't even have to ask!”"},
                {alone, "Studio After Dark", "Under the Disco Ball | There are a thousand little lights, and they're all looking for her. “Make me easy to find: in gold!”"},
                {duel, "The DJ's Last Song", "The DJ's Choice | The DJ will play it for the girl that he sees first. “Black leather and high heels. He'll see me!”"},
                {duel, "Laser Tag in Heels", "Dance in Green Light | Everybody makes room for two dancers, and one must begin. “I'm as green as the light, so I'll start!”"},
                {duel, "Dance-Off at Midnight", "The Last Round | The whole street is clapping, and only two dancers are left. “More red, more sparkle, and then I'll win!”"}},
      .pack = {.layout = PackPlan::Plain, .price = 3.99, .discount = 40, .coins = 1000, .diamonds = 3}};
}

Occasion RoseCup() {
  return {
      .twin = Twin::Challenge,
      .id = 2,
      .title = "The Rose Cup",
      .description = "Everybody is very polite here, and everybody wants to win. After five rounds the best look gets the silver rose.",
      .place = "rose-garden",
      .colour = "#c2346a",
      .ornament = RoseGarland,
      .star = In("brdxl_a", {"dress: tea satin blush roses:red sweetheart puff", "accessory: sunhat cream", "hair_curls", "jewellery: pearls"}),
      .lines = {{duel, "Rivals among the Roses", "The First Rose | They say that they love each other's roses. They don't. “I want to look like the finest one!”"},
                {duel, "Cream or Jam?", "Tea with the Judges | The judges drink tea, eat cake, and see everything. “White lace and pearls. I won't drop a crumb!”"},
                {alone, "The Rose Keeper", "The Night before the Cup | She sleeps in the garden, next to her best rose. “A red hat, so that she isn't the only red one.”"},
                {duel, "The Polite Game", "A Game on the Grass | Everybody must smile here, even the one who loses. “I'll smile anyway, but only in a lovely hat.”"},
                {duel, "The Blue Prize", "The Silver Rose | The mayor holds the prize, and his hands are shaking. “Blue, with flowers. I'll take it from him gently.”"}},
      .pack = {.layout = PackPlan::Showcase, .price = 3.99, .coins = 800}};
}

Occasion GrandRegatta() {
  return {.twin = Twin::Challenge,
          .id = 3,
          .title = "Grand Regatta",
          .description = "The boats race on the water, but the best clothes are at the harbour. Show your colours, and be faster than the others!",
          .place = "harbour",
          .colour = "#1f4f96",
          .ornament = SignalFlags,
          .star = In("male_a", {"jacket: blazer navy brass open tee:white", "trousers: straight linen white", "accessory: sailorcap white", "hair_side_part"}),
          .lines = {{duel, "Two Captains"},
                    {alone, "The Captain's Dinner"},
                    {duel, "The Yacht Next Door"},
                    {duel, "The Ship's Doctors"},
                    {duel, "Sailor's Knot"}},
          .pack = {.layout = PackPlan::Showcase, .price = 3.99, .discount = 20, .coins = 500}};
}

Occasion AwardsNight() {
  constexpr const char* theme = "RedCarpet";
  return {
      .twin = Twin::Challenge,
      .id = 4,
      .title = "Awards Night",
      .description = "Five stars want to win the same golden prize tonight. The cameras are ready, so make every look a front page!",
      .place = "premiere",
      .colour = "#8f1630",
      .ornament = Spotlights,
      .star = In("exotic_a", {"dress: mermaid sequin gold deepv", "hair_vintage_waves", "jewellery: chandeliers:ruby", "lips_red"}),
      .origin = Origin::New,
      .lines =
          {{duel, theme, "Out of the Car | Two car doors open, and the cameras don't know where to look. | red satin long premiere | At me, please!"},
           {duel, theme, "On the Big Screen | Their faces are as big as houses, and side by side. | makeup red gold premiere | My lips should be the reddest in town."},
           {duel, theme, "Who Is It? | He has the letter with the name, but he can't find his glasses. | gold long heels theatre | I want to look calm. I'm not!"},
           {alone, theme, "The Thank-You Speech | She has one minute, and she wants to thank sixty people. | white long sheer theatre | My gown should say the rest."},
           {duel, theme, "Tomorrow's Front Page | There's room for one photo, and they're both smiling. | blue velvet long ballroom | Blue velvet looks good in every newspaper."}},
      .pack = {.layout = PackPlan::WithLevels, .price = 4.99, .discount = 40, .coins = 1500}};
}

Occasion MarketDay() {
  return {.twin = Twin::Challenge,
          .id = 6,
          .title = "Market Day",
          .description = "The best things at the market are gone by eight. Come early, and look better than everybody in the line!",
          .place = "market",
          .colour = "#c9652a",
          .ornament = Butterflies,
          .star = In("bms_a", {"dress: tea cotton yellow roses:coral,white square puff", "accessory: sunhat cream", "hair_curls"}),
          .lines = {{duel, "Strawberries at Dawn"},
                    {duel, "The Hat Parade"},
                    {alone, "Honey Cake Sunday"},
                    {duel, "The Last Flower"},
                    {duel, "The Rose Jam"}},
          .pack = {.layout = PackPlan::Plain, .price = 2.99, .discount = 30, .coins = 500}};
}

Occasion WitchingHour() {
  return {.twin = Twin::Challenge,
          .id = 5,
          .title = "Witching Hour",
          .description = "The forest belongs to the witches and fairies now, and they all want to be the prettiest. Who will win?",
          .place = "enchanted-forest",
          .colour = "#2f6a58",
          .ornament = MoonsAndStars,
          .star = In("brd_a", {"dress: skater velvet black heart mutton stardust:gold,cream", "accessory: witchhat:purple black", "hair_long_waves"}),
          .lines = {{duel, "Moth Queen"},
                    {alone, "The Newest Witch"},
                    {duel, "Mushroom Season"},
                    {duel, "Bat Yoga"},
                    {duel, "Elves after Dark"}}};
}

Occasion ForOneWeek(Occasion occasion) {
  occasion.endTime = "1717848000000";        // 8 June 2024, noon
  occasion.nextStartTime = "1718452800000";  // 15 June
  return occasion;
}

Occasion Extended(Occasion occasion, OccasionLine line) {
  ++occasion.version;
  occasion.lines.push_back(std::move(line));
  return occasion;
}

}  // namespace

const std::vector<OccasionSet>& Sets() {
  static const std::vector<OccasionSet> sets = {
      {Twin::Event, 1, {MaskedBall(), LanternFestival(), MermaidLagoon(), FrostFair(), DesertCaravan(), FunfairNights(), CityGames()}},
      {Twin::Challenge, 1, {NeonNights(), RoseCup(), GrandRegatta(), AwardsNight(), MarketDay()}},
      {Twin::Event, 2, {ForOneWeek(MidsummerMeadow()), Extended(FrostFair(), {alone, "Winter Ball"})}},
      {Twin::Challenge, 2,
       {ForOneWeek(WitchingHour()),
        Extended(NeonNights(), {duel, "Sunrise Pancakes", "Breakfast after the Dance | The sun is up, and nobody says that her feet hurt. “Something loose and orange, like the morning.”"})}},
  };
  return sets;
}
