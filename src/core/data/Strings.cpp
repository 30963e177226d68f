#include "core/data/Strings.h"

#include "levels/Mode.h"

const std::array<std::string_view, 100> Strings::BOOT_USER_NAMES = {
    "Lola_Loves07",  "MintMacaron",    "SilkAndSage",    "velvetvera9",   "DaisyDoes22",   "Noor.Styles",
    "ChicChloe88",   "TeaWithTess",    "RubyRunway",     "StellaStitch",  "amara_11",      "Poppy.Pleats",
    "LinenLily",     "GoldieG4",       "Mia_in_Milan",   "SundaySequins", "Kiki2Go",       "HemlineHana",
    "OliveOh7",      "satin.sofia",    "TulleTime",      "BerryBlazer",   "Wren_W33",      "CocoCouture5",
    "PixiePlaid",    "JadeJacquard",   "Ines.Ink",       "Lemon_Lace12",  "RosaRibbon",    "FreyaFrills",
    "ZaraZips21",    "MaisieMuse",     "NinaNeedle9",    "DenimDulce",    "Aya_Atelier",   "Plum.Perfect",
    "HattieHeels",   "Luna_Layers3",   "VioletVogueish", "ErinEyelet",    "Tilda2Tone",    "BowsByBea",
    "MarlowMode",    "ColetteClicks",  "Suki_Snaps17",   "Ivy.Invogue",   "GracieGlitter", "TashaTrends6",
    "PaisleyPip",    "Orla_Organza",   "CarmenCurls",    "WillaWraps8",   "FashionFern",   "Nova.Now",
    "MeiMei_Mix",    "HarperHanger",   "SashaSashes44",  "LacyLorna",     "Bibi_Beads",    "DottieDots10",
    "RemiRuffles",   "Anya.And.Co",    "PearlParade",    "Juno_June6",    "CleoClutch",    "QuinnQuilts",
    "VeraVintage71", "MabelMade",      "SkyeScarves",    "Tia_Tweed",     "RoxyRetro90",   "EsmeEdits",
    "Gigi.Gingham",  "HopeHoops2",     "LottieLook",     "FleurFlares",   "ArloAccents",   "PennyPockets5",
    "ThreadTheo",    "Saffron_S8",     "MinaMohair",     "BlytheBlooms",  "KoraKnit27",    "DaphneDrapes",
    "Zoe.Zigzag",    "EllaEspadrille", "NikoNeat4",      "OpalOutfits",   "RaeRaffia",     "Pia_Pastel",
    "HollyHats13",   "SienaSeams",     "Bree.Brocade",   "MilliMood",     "UmaUnbound19",  "JoyfulJackets",
    "TrinaTrims",    "LeoLapels3",     "AdaAfterSix",    "GemmaGloves25"};

std::string_view Strings::GetLevelSelectSceneName(GameMode gameMode) { return Mode::Of(gameMode).listScene; }
