#include "occasions/Occasion.h"
#include "posters/Cast.h"

namespace {

constexpr Mode alone = Mode::Single, duel = Mode::Multiplayer, superstar = Mode::Superstar;

Occasion MaskedBall() {
  constexpr const char* theme = "TheRoyalStyle";
  return {
      .twin = Twin::Event,
      .id = 38,
      .description = "One night, a thousand candles and not a single name. Gowns and masks that you'll find nowhere else are waiting at the palace.",
      .place = "ballroom",
      .colour = "#6a2c91",
      .ornament = CurtainsAndMasks,
      .star = In("bms_a", {"MaskedBall_dress_1", "MaskedBall_accessory_1", "MaskedBall_jewellery_1", "hair_chignon", "lips_berry"}),
      .origin = Origin::Exclusive,
      .collection = "MaskedBall",
      .lines =
          {{alone, theme, "The Sealed Invitation | No name, no sender, and it smells of violets. | dress purple gold castle-hall | Make me a rumour by nine."},
           {alone, theme, "Harlequin's Staircase | Ninety steps, and a joke on every one of them. | dress white black checks ballroom | Half angel, half mischief."},
           {duel, theme, "Two Peacocks | The same idea, the same terrace, the same minute. | dress green feathers palace-garden | Mine must be the finer feathers."},
           {alone, theme, "The Moonlit Balcony | He asked for one dance. The orchestra took it personally. | dress blue silver stars courtyard | Dress me in the night sky."},
           {duel, theme, "The Scarlet Stranger | Everybody knows who she is. Everybody is wrong. | dress red black long theatre | I want to be the better secret."},
           {alone, theme, "Masks Off at Midnight | Twelve strokes, and the whole hall holds its breath. | dress gold sparkle crown ballroom | Let the truth be dazzling."}},
      .pack = {.layout = PackPlan::WithLevels, .price = 4.99, .discount = 60, .coins = 2000, .diamonds = 10}};
}

Occasion LanternFestival() {
  return {
      .twin = Twin::Event,
      .id = 39,
      .description = "At dusk the whole town carries a light down to the river. Dress six guests for the warmest night of the year.",
      .place = "old-town",
      .colour = "#c8372d",
      .ornament = PaperLanterns,
      .star = In("brd_a", {"dress: sheath satin red damask:gold high cap", "hair_sleek_bun", "jewellery: longdanglers:gold,tassel", "eyes_cat", "lips_red"}),
      .lines =
          {{alone, "Paper Lanterns", "The First Light | She has folded two hundred lanterns, and lights the first herself."},
           {duel, "Lanterns of Ramadan", "Street of Lamps | Two neighbours, one alley, and no hook left to hang a lamp on."},
           {alone, "Moon Viewing", "Riddles by Moonlight | Every lantern hides a riddle. She has the answers up her sleeve."},
           {superstar, "Firefly Census", "The Smallest Lanterns | The fireflies weren't invited. They came anyway, and in thousands."},
           {duel, "Night Market by the Sea", "Dumplings at the Pier | One basket is left, and both of them saw it first."},
           {duel, "Garden by Candlelight", "A Wish on the Wind | Whose lantern climbs higher? They both say it doesn't matter."}},
      .pack = {.layout = PackPlan::Showcase, .price = 4.99, .discount = 50, .coins = 1000}};
}

Occasion MermaidLagoon() {
  constexpr const char* theme = "HelloSummer";
  return {
      .twin = Twin::Event,
      .id = 40,
      .description = "Once a summer the mermaids come up to the lagoon, and they are terribly curious about fashion. Show them what you can do.",
      .place = "aquarium",
      .colour = "#0c7b8a",
      .ornament = BubblesAndShells,
      .star = In("fg_a", {"dress: mermaid sequin turquoise sweetheart overskirt:aqua,tulle", "hair_beach_waves", "crown: pearlband", "jewellery: chain:pink,shell"}),
      .origin = Origin::New,
      .lines =
          {{alone, theme, "A Song from the Rocks | The fishermen say it's the wind. The wind can't sing in thirds. | dress blue sheer harbour | Something that moves like water."},
           {alone, theme, "Pearl Diving Lessons | Her teacher hasn't come up for air since Tuesday. | swim white blue beach | Quick in the water, pretty on land."},
           {duel, theme, "The Coral Court | The queen of the reef has one seat free at her table. | dress orange pink tropical aquarium | Brighter than the reef, please."},
           {alone, theme, "Scales and Shimmer | A mermaid lends her the mirror, and has opinions. | makeup blue green aquarium | Make me glitter like a wet shell."},
           {duel, theme, "Legs for One Evening | Two mermaids, one spell, and a dance on the sand. | dress white long sunset-beach | Nobody must guess that I'm new to this."}},
      .pack = {.layout = PackPlan::Plain, .price = 2.99, .coins = 500}};
}

Occasion FrostFair() {
  return {.twin = Twin::Event,
          .id = 10,
          .description = "The river has frozen, and a fair has sprung up on the ice. Wrap up warm, and be the best-dressed on skates.",
          .place = "snow-street",
          .colour = "#3f74c8",
          .ornament = IciclesAndFlakes,
          .star = In("bms_a", {"jacket: coat velvet powder brass fur:white", "trousers: slim velvet midnight", "accessory: earmuffs white", "hair_two_braids"}),
          .lines = {{alone, "Market of Lights"},
                    {alone, "The Wobbly Skater"},
                    {duel, "Duel on Ice"},
                    {alone, "Hot Chocolate Hour"},
                    {duel, "Midnight Sledges"}},
          .pack = {.layout = PackPlan::Plain, .price = 3.99, .discount = 40, .coins = 800}};
}

Occasion DesertCaravan() {
  return {
      .twin = Twin::Event,
      .id = 11,
      .description = "Seven days across the dunes, and a camel carries only so much. Make the most of a small, fine wardrobe.",
      .place = "desert",
      .colour = "#a8560f",
      .ornament = SunAndTassels,
      .star = In("brm_a", {"hijabdress: maxi chiffon ivory high bishop embroidery:rust,teal hijab:terracotta", "jewellery: layers"}),
      .hasFilters = true,
      .lines =
          {{alone, "Marrakech by Noon", "The Caravan's Guide | He knows every dune by name, and is on good terms with most."},
           {superstar, "Desert Bloom", "Rain, Once a Year | Overnight the sand is full of flowers. She won't be outdone."},
           {duel, "The Rug Merchant's Price", "Haggling at the Well | Two buyers, one carpet, and a merchant with all day."},
           {alone, "Camel Number Nine", "The Stubborn Camel | It will only carry riders whose outfit it approves of."},
           {duel, "The Oasis Photograph", "Oasis in Sight | There is one palm with shade, and it is very photogenic."},
           {superstar, "The Star Map", "Steering by the Stars | The compass is lost. She never trusted it anyway."},
           {duel, "The Falconer's Daughters", "The City of Gold | The gates open at sunset, for the finer of two arrivals."}},
      .pack = {.layout = PackPlan::Showcase, .isHotAndPerfect = true, .price = 3.99, .discount = 30, .diamonds = 5}};
}

Occasion MidsummerMeadow() {
  return {.twin = Twin::Event,
          .id = 41,
          .description = "The longest days of the year, in fields that are purple to the horizon. It's over in a week!",
          .place = "lavender",
          .colour = "#8a5cc8",
          .ornament = Butterflies,
          .star = In("brdxl_a", {"dress: tea cotton white daisies square puff", "crown: flowers:lilac mint", "hair_long_waves"}),
          .lines = {{alone, "A Letter in the Lavender"},
                    {alone, "Bee Season"},
                    {duel, "The Honey Tasting"},
                    {alone, "Strawberry Field"},
                    {duel, "Sunflower Heights"}}};
}

Occasion NeonNights() {
  return {
      .twin = Twin::Challenge,
      .id = 1,
      .description = "The city's best dancers are out tonight, and each one thinks the floor is hers. Outshine them all before sunrise.",
      .place = "neon-street",
      .colour = "#b0209a",
      .ornament = NeonSigns,
      .star = In("brd_a", {"dress: sheath sequin silver halter", "hair_afro", "accessory: starglasses:purple gold", "jewellery: bighoops"}),
      .lines = {{duel, "The Better Entrance", "Past the Doorman | He lets in one more tonight, and he has an eye for shoes."},
                {alone, "Studio After Dark", "Under the Mirror Ball | A thousand little lights, and all of them on her."},
                {duel, "The DJ's Girlfriends", "The Last Request | The DJ plays one more song, for whoever he notices first."},
                {duel, "Laser Tag in Heels", "Laser Light Duel | The floor clears. The bass drops. Somebody has to go first."},
                {duel, "Dance-Off at Midnight", "Queen of the Night | The final round, and the whole street is keeping time."}},
      .pack = {.layout = PackPlan::Plain, .price = 3.99, .discount = 50, .coins = 1000, .diamonds = 3}};
}

Occasion RoseCup() {
  return {
      .twin = Twin::Challenge,
      .id = 2,
      .description = "The politest contest in the country, and the most merciless. Five rounds decide who takes home the silver rose.",
      .place = "rose-garden",
      .colour = "#c2346a",
      .ornament = RoseGarland,
      .star = In("brdxl_a", {"dress: tea satin blush roses:red sweetheart puff", "accessory: sunhat cream", "hair_curls", "jewellery: pearls"}),
      .lines = {{duel, "Rivals among the Roses", "The Opening Bud | They admire each other's roses through gritted teeth."},
                {duel, "Scones at War", "Tea with Thorns | The judges are hungry, and notice everything."},
                {alone, "The Rose Keeper", "A Night in the Garden | Somebody has to guard the favourite until morning."},
                {duel, "Croquet Without Mercy", "The Semi-Final Lawn | Smiles are compulsory. So are elbows."},
                {duel, "Best in Bloom", "The Silver Rose | One cup, two gardeners, and a very nervous mayor."}},
      .pack = {.layout = PackPlan::Showcase, .price = 3.99, .coins = 800}};
}

Occasion GrandRegatta() {
  return {.twin = Twin::Challenge,
          .id = 3,
          .description = "The boats race on the water, but the real contest is on the pier. Hoist your colours and leave the others in your wake.",
          .place = "harbour",
          .colour = "#1f4f96",
          .ornament = SignalFlags,
          .star = In("male_a", {"jacket: blazer navy brass open tee:white", "trousers: straight linen white", "accessory: sailorcap white", "hair_side_part"}),
          .lines = {{duel, "Regatta Rivals"},
                    {alone, "The Captain's Dinner"},
                    {duel, "The Yacht Next Door"},
                    {duel, "The Ship's Doctors"},
                    {duel, "Sailor's Knot"}},
          .pack = {.layout = PackPlan::Showcase, .price = 3.99, .discount = 40, .coins = 500}};
}

Occasion AwardsNight() {
  constexpr const char* theme = "RedCarpet";
  return {
      .twin = Twin::Challenge,
      .id = 4,
      .description = "Five nominees stand between you and the golden star. The cameras are rolling, so make every look a headline.",
      .place = "premiere",
      .colour = "#8f1630",
      .ornament = Spotlights,
      .star = In("exotic_a", {"dress: mermaid sequin gold deepv", "hair_vintage_waves", "jewellery: chandeliers:ruby", "lips_red"}),
      .origin = Origin::New,
      .lines =
          {{duel, theme, "Out of the Limousine | Two doors open at once. The cameras can only turn one way. | gold sparkle long premiere | Make them turn to me."},
           {duel, theme, "On the Big Screen | Their faces are nine metres high, and side by side. | makeup red gold premiere | Flawless, even at that size."},
           {duel, theme, "The Envelope, Please | The presenter has lost his glasses. It takes a while. | green satin long theatre | Calm outside, whatever happens."},
           {alone, theme, "The Thank-You Speech | Forty-five seconds, and she has sixty people to thank. | white long sheer theatre | Let the dress do the talking."},
           {duel, theme, "Tomorrow's Front Page | There's room for one photograph above the fold. | black velvet long ballroom | I want to look good in newsprint."}},
      .pack = {.layout = PackPlan::WithLevels, .price = 4.99, .discount = 50, .coins = 1500}};
}

Occasion WitchingHour() {
  return {.twin = Twin::Challenge,
          .id = 5,
          .description = "For one week the forest belongs to witches and fairies, and they settle their quarrels in style.",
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
      {Twin::Event, 1, {MaskedBall(), LanternFestival(), MermaidLagoon(), FrostFair(), DesertCaravan()}},
      {Twin::Challenge, 1, {NeonNights(), RoseCup(), GrandRegatta(), AwardsNight()}},
      {Twin::Event, 2, {ForOneWeek(MidsummerMeadow()), Extended(FrostFair(), {alone, "Winter Ball"})}},
      {Twin::Challenge, 2,
       {ForOneWeek(WitchingHour()),
        Extended(NeonNights(), {duel, "Sunrise Pancakes", "Breakfast of Champions | The sun is up, and neither will admit that her feet hurt."})}},
  };
  return sets;
}
