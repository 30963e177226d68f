#include "core/data/Strings.h"

#include "levels/Mode.h"

// Each suits every face: they are drawn apart.
const std::array<std::string_view, 100> Strings::BOOT_USER_NAMES = {
    "Robin_Loves07",  "MintMacaron",   "SilkAndSage",    "velvetvalley9",  "DaisyDays22",
    "Noor.Styles",    "ChicCharlie88", "TeaAndTweed",    "RubyRunway",     "StellarStitch",
    "amari_11",       "Poppy.Pleats",  "LinenAndLime",   "GoldenG4",       "Max_in_Milan",
    "SundaySequins",  "Kiki2Go",       "HemlineHero",    "OliveOh7",       "satin.sky",
    "TulleTime",      "BerryBlazer",   "Wren_W33",       "CocoaCouture5",  "PixelPlaid",
    "JadeJacquard",   "Indigo.Ink",    "Lemon_Lace12",   "RoseRibbon",     "FringeFriday",
    "ZigZips21",      "MuseOnMonday",  "NeatNeedle9",    "DenimDulce",     "Ari_Atelier",
    "Plum.Perfect",   "HeelsAndHats",  "Lunar_Layers3",  "VioletVogueish", "EchoEyelet",
    "TealTwoTone",    "BowsByBlair",   "MarlowMode",     "CleverClicks",   "Sunny_Snaps17",
    "Ivory.Invogue",  "GreatGlitter",  "TaylorTrends6",  "PaisleyPip",     "Orchid_Organza",
    "CamelCoat55",    "WinterWraps8",  "FashionFern",    "Nova.Now",       "Mix_and_Mika",
    "HarperHanger",   "SashaSashes44", "LaceAndLogan",   "Bright_Beads",   "DottyDots10",
    "RemiRuffles",    "Alex.And.Co",   "PearlParade",    "Juno_June6",     "CloudClutch",
    "QuinnQuilts",    "VintageVan71",  "MadeByMorgan",   "SkyeScarves",    "Toni_Tweed",
    "RetroRoad90",    "EveryEdit",     "Gray.Gingham",   "HappyHoops2",    "LookByLane",
    "FlairAndFlares", "ArloAccents",   "PlentyPockets5", "ThreadTheory",   "Saffron_S8",
    "MellowMohair",   "BlueBlooms",    "KitKnit27",      "DreamyDrapes",   "Zest.Zigzag",
    "EdenEspadrille", "NeatNoa4",      "OpalOutfits",    "RaeRaffia",      "Peach_Pastel",
    "HatsByHollis13", "SeasideSeams",  "Bronze.Brocade", "MellowMood",     "UrbanUnbound19",
    "JoyfulJackets",  "TinyTrims",     "LeafyLapels3",   "AfterSixAsh",    "GalaGloves25"};

std::string_view Strings::GetLevelSelectSceneName(GameMode gameMode) { return Mode::Of(gameMode).listScene; }
