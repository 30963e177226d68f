#include "occasions/Occasion.h"
#include "posters/Cast.h"

namespace {

constexpr Mode alone = Mode::Single, duel = Mode::Multiplayer, superstar = Mode::Superstar;
constexpr const char *boho = "BohoGirl", *flower = "FlowerPower", *men = "TheCovershot",
                     *party = "ItsPartyTime", *red = "RedCarpet", *royal = "TheRoyalStyle", *sport = "Sporty",
                     *summer = "HelloSummer", *winter = "WinterWonderland", *women = "WomeninStyle";

// What a customer says stays one line, as in the files of levels.
// clang-format off

Occasion MaskedBall() {
  return {
      .twin = Twin::Event,
      .id = 38,
      .title = "Masked Ball",
      .description = "Everyone at the palace wears a mask tonight, and nobody tells her name. There are gowns here that you won't find anywhere else!",
      .place = "ballroom",
      .colour = "#6a2c91",
      .ornament = CurtainsAndMasks,
      .star = In("bms_a", {"MaskedBall_dress_1", "MaskedBall_accessory_1", "MaskedBall_jewellery_1", "hair_sleek_bun", "lips_berry"}),
      .origin = Origin::Exclusive,
      .collection = "MaskedBall",
      .lines =
          {{alone, royal, "The Secret Invitation | There's no name on the letter, but it smells of flowers. | dress mask purple gold library | They should all ask who I am."},
           {alone, royal, "The Laughing Mask | She wears a funny mask, and the whole ballroom laughs with her. | dress mask white black checks ballroom | Checks for me, like a clown at a ball."},
           {duel, royal, "Two Peacocks | Her rival has come as a peacock too. | dress mask green feathers castle-hall | Then I need the finer feathers!"},
           {alone, royal, "Dance in the Moonlight | He asked for one dance, and the band won't stop playing. | dress mask blue silver stars enchanted-forest | Dress me in the night sky."},
           {duel, royal, "The Lady in Red | They all think that they know her. They're all wrong. | dress mask red black long theatre | Nobody should guess who I am, and everybody should try."},
           {alone, royal, "Masks Off! | It's midnight, and now everybody shows her face. | dress gold silver sparkle crown ballroom | Let me shine more than my mask did."}},
      .pack = {.layout = PackPlan::WithLevels, .price = 4.99, .coins = 2000, .diamonds = 10}};
}

Occasion LanternFestival() {
  return {
      .twin = Twin::Event,
      .id = 39,
      .title = "Lantern Festival",
      .description = "When it gets dark, the whole town carries a lantern to the river. Make everybody glow on this lovely night!",
      .place = "market",
      .colour = "#c8372d",
      .ornament = PaperLanterns,
      .star = In("brd_a", {"LanternFestival_dress_1", "LanternFestival_accessory_1", "LanternFestival_jewellery_1", "hair_sleek_bun", "eyes_cat", "lips_red"}),
      .collection = "LanternFestival",
      .lines =
          {{alone, party, "The First Light | She made all these lanterns, and now she lights the first one. | red gold long market | I want to glow in red and gold, like them."},
           {duel, women, "Street of Lamps | The street is full of lamps, and her neighbour has just bought one more. | gold sparkle long neon-street | Then I must shine myself!"},
           {alone, royal, "The Smallest Lanterns | Nobody invited the fireflies, but they all came. | dress purple sparkle lavender | I'd like little lights on my dress too."},
           {duel, summer, "Dumplings by the Sea | The cook has only one basket left, and they're both hungry. | dress blue long sunset-beach | In my long blue gown he'll see me first."},
           {alone, party, "Riddles in the Moonlight | There's a riddle in every lantern, and she knows them all. | silver sparkle enchanted-forest | Silver, please, like the moon. She helps me."},
           {duel, party, "A Wish in the Wind | Whose lantern flies higher? They both say that they don't care. | gold short rooftop | But mine is gold, and so am I!"}},
      .pack = {.layout = PackPlan::Showcase, .price = 3.99, .coins = 1000}};
}

Occasion MermaidLagoon() {
  return {
      .twin = Twin::Event,
      .id = 40,
      .title = "Mermaid Lagoon",
      .description = "Once every summer the mermaids visit the lagoon. They love fashion, so show them what you can do!",
      .place = "aquarium",
      .colour = "#0c7b8a",
      .ornament = BubblesAndShells,
      .star = In("fg_a", {"MermaidLagoon_dress_1", "MermaidLagoon_accessory_1", "MermaidLagoon_jewellery_1", "hair_beach_waves"}),
      .collection = "MermaidLagoon",
      .lines =
          {{alone, summer, "Only the Wind? | They say that it's only the wind. But who taught the wind to sing? | dress blue sparkle harbour | Something that moves like water."},
           {alone, summer, "The Shy Octopus | He'd like to hug her. With eight arms that takes a while. | dress purple aquarium | Purple, please. It's his favourite colour."},
           {alone, summer, "Swimming with Mermaids | Her teacher has a tail, and she's a bit too fast. | swim green beach | Then I must look fast, at least."},
           {duel, summer, "Dinner under the Sea | The mermaid queen has one free chair at her table. | dress orange pink tropical aquarium | Make me as bright as her fish!"},
           {alone, summer, "The Mermaid's Mirror | A mermaid lends her the mirror, and she knows all about make-up. | makeup blue green beach | Paint the sea on my eyes."},
           {duel, summer, "Legs for One Evening | For one night the mermaids can dance on the beach. | dress white long sunset-beach | A long gown, please. I'm new to feet."}},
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
          .star = In("bms_a", {"FrostFair_dress_1", "FrostFair_crown_1", "hair_two_braids"}),
          .collection = "FrostFair",
          .lines =
              {{alone, winter, "Hot Apples on Ice | She sells hot apples on the river. Only her feet are cold. | red coat boots snow-street | A red coat and warm boots! I'm the biggest apple."},
               {alone, winter, "Penguin School | She learns to skate with the little ones. They're better. | black white knit ice-rink | Black and white, like a penguin!"},
               {duel, winter, "Two Snowwomen | Each has built a snowwoman that looks like herself. | green scarf winter-forest | Quick, a green scarf! Then mine is prettier."},
               {alone, women, "The Hottest Soup | Her soup is so hot that the ice gets nervous. | separates orange coat market | Orange, like the soup. Then nobody sees the spots."},
               {duel, winter, "He Can't Skate | They both want to skate with him. He can't even stand. | dress silver sparkle ice-rink | I must sparkle, so that he sees me from the floor."},
               {alone, winter, "The Last Sleigh Home | It's midnight. She's asleep, but the horse knows the way. | blue coat fur snow-street | A blue coat with fur, and good night!"}},
          .pack = {.layout = PackPlan::Plain, .price = 3.99, .coins = 800}};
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
      .star = In("brm_a", {"DesertCaravan_dress_1", "DesertCaravan_jewellery_1"}),
      .collection = "DesertCaravan",
      .hasFilters = true,
      .lines =
          {{alone, men, "The Desert Guide | He knows every hill of sand by its name. | white linen loose desert | White and loose, and I can walk for days."},
           {superstar, boho, "Rain, Once a Year | It rained last night, and now there are flowers in the sand. | pink floral desert | Dress me like one of them!"},
           {duel, women, "The Red Carpet Seller | They both want the same carpet, and he has a lot of time. | dress red market | If I match it, he'll give it to me."},
           {alone, women, "The Stubborn Camel | It only carries people whose clothes it likes. | separates beige scarf boots desert | A scarf and boots in its favourite colour: sand!"},
           {duel, women, "Water at Last | There's a lake, a palm tree, and two women with a camera. | dress purple long sheer courtyard | Something long and light. Take my picture first!"},
           {superstar, boho, "The Way of the Stars | The map is gone, but she can read the sky. | dress blue stars desert | Put the stars on my dress, and I'll always find home."},
           {duel, women, "The City Gate | In the evening the gate opens, and they both want to go in first. | separates brown leather market | Brown leather, like a real traveller!"}},
      .pack = {.layout = PackPlan::Showcase, .isHotAndPerfect = true, .price = 3.99, .diamonds = 20}};
}

Occasion FunfairNights() {
  return {.twin = Twin::Event,
          .id = 42,
          .title = "Funfair Nights",
          .description = "The funfair has come to town, and at night it's full of lights. Dress its guests, so that they shine even more!",
          .place = "funfair",
          .colour = "#3f4db8",
          .ornament = CanopyAndBalloons,
          .star = In("brd_a", {"FunfairNights_dress_1", "FunfairNights_accessory_1", "FunfairNights_jewellery_1", "hair_two_braids"}),
          .collection = "FunfairNights",
          .lines =
              {{alone, party, "The First Ticket | The gate opens at six. She has been here since four. | red white stripes funfair | Red and white stripes, like the popcorn bags!"},
               {alone, party, "The Hall of Mirrors | In one mirror she's tall, in the next one she's wide. | silver sparkle party | I want to sparkle in all of them!"},
               {duel, flower, "One Big Bear | There's one bear left to win, and they both throw well. | pink bows funfair | Pink, with bows. No bear says no to bows!"},
               {alone, party, "The Wheel Stops | The big wheel has stopped, and she's at the very top. | blue stars rooftop | So near the stars I should wear some!"},
               {duel, party, "The Ghost Train | They both say that they aren't afraid. They hold hands. | black feathers castle-hall | In black the ghosts will think I'm one of them."},
               {alone, party, "The Last Lights | The lamps go out, one after another. Only she's still here. | gold sparkle funfair | Then I'll be the light!"}},
          .pack = {.layout = PackPlan::Plain, .price = 3.99, .coins = 800}};
}

Occasion CityGames() {
  return {.twin = Twin::Event,
          .id = 43,
          .title = "City Games",
          .description = "The whole city does sport, and everybody is watching. Dress the champions, so that their fans cheer louder!",
          .place = "festival",
          .colour = "#2f8a55",
          .ornament = PennantsAndTrack,
          .star = In("mob_a", {"CityGames_top_1", "CityGames_bottom_1", "CityGames_accessory_1", "CityGames_jewellery_1", "hair_box_braids"}),
          .collection = "CityGames",
          .lines =
              {{alone, sport, "The Big Flag | She carries the flag, and it's bigger than she is. | blue white festival | Blue and white, like the flag. Nobody sees more of me!"},
               {alone, summer, "Lane Number Three | She hates cold water. That's why she swims so fast. | swim blue stripes pool | Blue stripes, so that I look like a fast fish."},
               {duel, sport, "The Last Corner | Two wheelchairs, one corner, and nobody wants to brake. | red gloves autumn-park | Red gloves, please. Now I need good hands."},
               {alone, winter, "Seven Turns | She turns seven times on the ice, and then she bows to a wall. | dress white short ice-rink | Short and white, please. I'm still dizzy."},
               {duel, sport, "The Longest Match | They've been playing since lunch, and now it's dark. | yellow sneakers neon-street | Yellow! Then we can see the ball."},
               {alone, sport, "First Place | They're playing her country's song, and she forgot the words. | gold white festival | Gold, please! Then nobody looks at my mouth."}},
          .pack = {.layout = PackPlan::Plain, .price = 2.99, .coins = 500}};
}

Occasion MidsummerMeadow() {
  return {.twin = Twin::Event,
          .id = 41,
          .title = "Midsummer Meadow",
          .description = "The days are long, the evenings are warm, and all the fields are purple. Dress for the best part of the summer!",
          .place = "lavender",
          .colour = "#8a5cc8",
          .ornament = Butterflies,
          .star = In("brdxl_a", {"MidsummerMeadow_dress_1", "MidsummerMeadow_crown_1", "hair_long_waves"}),
          .collection = "MidsummerMeadow",
          .lines =
              {{alone, flower, "The Longest Day | Today the sun won't go to bed. Neither will she. | white floral crown lavender | A white dress and a crown of flowers, please."},
               {alone, flower, "The Bee on Her Nose | It sits there and thinks. She isn't moving. | yellow floral rose-garden | Yellow, please. Then it thinks we're sisters."},
               {duel, flower, "A Boat with One Oar | They've been going in circles for an hour. | dress green mountain-lake | Green, please, like the lake. It's lovely here anyway!"},
               {superstar, boho, "The Barefoot Band | They've lost their shoes, but not the song. | orange fringe festival | Orange, with fringe that jumps when I do!"},
               {duel, flower, "Seven Flowers | They slept on seven flowers each, to dream of true love. | pink palace-garden | I dreamt of a pink dress. That must be it!"},
               {alone, flower, "Too Bright to Sleep | It's midnight, and the fields are still purple. | purple long lavender | A long purple dress. I'll sleep in winter."}}};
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
      .star = In("brd_a", {"NeonNights_dress_1", "NeonNights_accessory_1", "NeonNights_jewellery_1", "hair_afro"}),
      .height = 600,
      .collection = "NeonNights",
      .lines =
          {{duel, party, "The Last Free Place | Only one more person may come in tonight. | gold sparkle neon-street | In all this gold I won't even have to ask!"},
           {duel, party, "The DJ's Choice | The DJ will play it for the girl that he sees first. | separates black leather heels party | Black leather and high heels. He'll see me!"},
           {alone, party, "Under the Disco Ball | There are a thousand little lights, and they're all looking for her. | gold stars party | Make me easy to find: in gold!"},
           {duel, party, "Dance in Green Light | Everybody makes room for two dancers, and one must begin. | green short neon-street | I'm as green as the light, so I'll start!"},
           {duel, party, "The Last Round | The whole street is clapping, and only two dancers are left. | red satin short neon-street | The reddest dress wins. Give me that one!"}},
      .pack = {.layout = PackPlan::Plain, .price = 2.99, .coins = 1000, .diamonds = 3}};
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
      .star = In("brdxl_a", {"RoseCup_dress_1", "RoseCup_accessory_1", "RoseCup_jewellery_1", "hair_curls"}),
      .collection = "RoseCup",
      .lines =
          {{duel, flower, "The First Rose | They say that they love each other's roses. They don't. | dress pink floral rose-garden | I want to look like the finest one!"},
           {duel, flower, "Tea with the Judges | The judges drink tea, eat cake, and see everything. | white lace pearls white-terrace | White lace and pearls. I won't drop a crumb!"},
           {alone, flower, "The Night before the Cup | She sleeps in the garden, next to her best rose. | red hat enchanted-forest | A red hat, so that she isn't the only red one."},
           {duel, summer, "A Game on the Grass | Everybody must smile here, even the one who loses. | dress yellow hat palace-garden | I'll smile anyway, but only in a lovely hat."},
           {duel, flower, "The Silver Rose | The mayor holds the prize, and his hands are shaking. | blue floral rose-garden | Blue, with flowers. I'll take it from him gently."}},
      .pack = {.layout = PackPlan::Showcase, .price = 2.99, .coins = 800}};
}

Occasion GrandRegatta() {
  return {.twin = Twin::Challenge,
          .id = 3,
          .title = "Grand Regatta",
          .description = "The boats race on the water, but the best clothes are at the harbour. Show your colours, and be faster than the others!",
          .place = "harbour",
          .colour = "#1f4f96",
          .ornament = SignalFlags,
          .star = In("male_a", {"GrandRegatta_top_1", "GrandRegatta_bottom_1", "GrandRegatta_accessory_1", "hair_side_part"}),
          .collection = "GrandRegatta",
          .lines =
              {{duel, men, "The Smallest Boat | His boat is so small that his lunch must swim behind it. | blue white tailored harbour | Blue and white! I'm still the captain."},
               {duel, summer, "Two Red Sails | Both boats have red sails, and nobody knows who's winning. | dress yellow harbour | I'm the one in yellow. Easy!"},
               {alone, men, "The Seasick Captain | He has sailed for twenty years, and he still feels sick. | green white-terrace | Something green. Then nobody looks at my face."},
               {duel, women, "Louder Than the Wind | They both cheer so loudly that the boats turn round. | dress red long harbour | A long red dress, like a flag. They're looking!"},
               {duel, men, "The Silver Anchor | The first prize is an anchor, and it's heavier than the boat. | white gold sunset-beach | White and gold. If we sink, we sink in style."}},
          .pack = {.layout = PackPlan::Showcase, .price = 3.99, .coins = 500}};
}

Occasion AwardsNight() {
  return {
      .twin = Twin::Challenge,
      .id = 4,
      .title = "Awards Night",
      .description = "Everybody wants the golden prize tonight, and the cameras are ready. Make every look a front page!",
      .place = "premiere",
      .colour = "#8f1630",
      .ornament = Spotlights,
      .star = In("exotic_a", {"AwardsNight_dress_1", "AwardsNight_jewellery_1", "hair_vintage_waves", "lips_red"}),
      .collection = "AwardsNight",
      .lines =
          {{duel, red, "Out of the Car | Two car doors open, and the cameras don't know where to look. | red satin long premiere | At me, please!"},
           {duel, red, "On the Big Screen | Their faces are as big as houses, and side by side. | makeup gold red premiere | My lips should be the reddest in town."},
           {duel, red, "Who Is It? | He has the letter with the name, but he can't find his glasses. | gold long heels theatre | I want to look calm. I'm not!"},
           {alone, red, "The Thank-You Speech | She has one minute, and she wants to thank sixty people. | white long sheer theatre | My gown should say the rest."},
           {duel, red, "Tomorrow's Front Page | There's room for one photo, and they're both smiling. | blue velvet long ballroom | Blue velvet looks good in every newspaper."}},
      .pack = {.layout = PackPlan::WithLevels, .price = 4.99, .coins = 1500}};
}

Occasion MarketDay() {
  return {.twin = Twin::Challenge,
          .id = 6,
          .title = "Market Day",
          .description = "The best things at the market are gone by eight. Come early, and look better than everybody in the line!",
          .place = "market",
          .colour = "#c9652a",
          .ornament = AwningAndFruit,
          .star = In("brdxl_a", {"MarketDay_dress_1", "MarketDay_accessory_1", "MarketDay_jewellery_1", "hair_curls"}),
          .collection = "MarketDay",
          .lines =
              {{duel, flower, "The Last Cherries | There's one basket left, and they're both holding it. | red fruit market | A red dress with fruit. The cherries will choose me!"},
               {duel, women, "Quiet Watermelons | They both knock on every watermelon, and wait for an answer. | green floral old-town | Green, please. They only talk to their own kind."},
               {alone, flower, "A Table for One Cheese | It smells so strongly that it has a table to itself. | yellow dress market | Yellow, please. People should know that it's mine."},
               {duel, flower, "The Kind Baker | He gives a free cake to the one who makes him smile. | pink bows cafe-terrace | As pink and sweet as his best cake, please!"},
               {duel, flower, "The Heaviest Pumpkin | Two pumpkins weigh the same, and one must win. | orange autumn-park | I'll wear orange and sit on the scales too."}},
          .pack = {.layout = PackPlan::Plain, .price = 2.99, .coins = 500}};
}

Occasion WitchingHour() {
  return {.twin = Twin::Challenge,
          .id = 5,
          .title = "Witching Hour",
          .description = "The forest belongs to the witches and fairies now, and they all want to be the prettiest. Who will win?",
          .place = "enchanted-forest",
          .colour = "#2f6a58",
          .ornament = MoonsAndStars,
          .star = In("brd_a", {"WitchingHour_dress_1", "WitchingHour_accessory_1", "WitchingHour_jewellery_1", "hair_long_waves"}),
          .collection = "WitchingHour",
          .lines =
              {{duel, party, "The Wrong Broom | One broom can fly. The other one only sweeps. | black hat enchanted-forest | A black hat, quick! Then I get the good one."},
               {alone, royal, "The Unhappy Prince | She turned a frog into a prince, and he wants to go back. | green long mountain-lake | Green, please. He misses the colour."},
               {duel, royal, "A Fairy Sneezed | Now there's fairy dust on everything, and on both of them. | pink wings dreamland | Quick, give me wings before it stops working!"},
               {duel, party, "The Talking Soup | It says that it likes her rival better. | red velvet library | Red velvet! It's a soup with good taste."},
               {duel, party, "The Moon Is Late | It's midnight, and nobody wants to begin without her. | silver sparkle enchanted-forest | Silver for me, please. I'll shine until she comes."}}};
}

Occasion ForOneWeek(Occasion occasion) {
  occasion.endTime = "1717848000000";        // 8 June 2024, noon
  occasion.nextStartTime = "1718452800000";  // 15 June
  return occasion;
}

Occasion Extended(Occasion occasion, OccasionLine line) {
  ++occasion.version;
  line.isLater = true;
  occasion.lines.push_back(std::move(line));
  return occasion;
}

}  // namespace

const std::vector<OccasionSet>& Sets() {
  static const std::vector<OccasionSet> sets = {
      {Twin::Event, 1, {MaskedBall(), LanternFestival(), MermaidLagoon(), FrostFair(), DesertCaravan(), FunfairNights(), CityGames()}},
      {Twin::Challenge, 1, {NeonNights(), RoseCup(), GrandRegatta(), AwardsNight(), MarketDay()}},
      {Twin::Event, 2, {ForOneWeek(MidsummerMeadow()), Extended(FrostFair(), {alone, winter, "The Ball on the River | Everybody dances on the ice, very slowly. | dress silver fur ice-rink | A long silver gown, so that nobody sees my knees."})}},
      {Twin::Challenge, 2,
       {ForOneWeek(WitchingHour()),
        Extended(NeonNights(), {duel, summer, "Breakfast after the Dance | The sun is up, and nobody says that her feet hurt. | orange loose harbour | Something loose and orange, like the morning."})}},
  };
  return sets;
}
