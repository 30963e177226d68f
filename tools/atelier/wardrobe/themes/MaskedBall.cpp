#include "wardrobe/themes/Themes.h"

const std::string_view maskedBall = R"(dress:
princess satin violet sweetheart offshoulder swags:gold,plum crystalhem crystals:champagne
gown satin black square panel:gold mutton
ball satin white checks:black sweetheart bardot:black
mermaid sequin purple sweetheart overskirt:plum,tulle crystals:lavender
ball satin teal feathers:gold,emerald heart straps
trumpet velvet ruby halter feathers-hem:black
gown chiffon lilac v flutter ombre:indigo
princess satin gold damask:cream heart bigpuff crystalhem crystals
ball satin wine straight tiers:wine,ruby,red,rose
trumpet satin emerald sweetheart feathers-hem:teal crystals
gown satin ivory heart puff panel:gold
ball velvet midnight sweetheart moons:silver,ice cape:indigo,sheer
tea satin plum argyle:gold,black square puff
ball organza white sweetheart straps petals:silver crystals
gown chiffon red oneshoulder ombre:black
princess organza black sweetheart bardot:black blossoms:ruby crystals:red
empire satin silver stars:midnight square bell
gown satin royal heart long:royal,sheer hemband:gold
shoes:
pumps satin violet gem:gold
maryjanes black buckle:gold
ballerinas white bow:black
mules velvet plum pompon:lilac
slingbacks teal bow:gold
pumps velvet ruby gem:ice
pumps kitten lilac flower:white
sandals metallic gold wings
maryjanes wine pearls
pumps sequin emerald gem:gold
slingbacks ivory bow:gold
ankleboots velvet midnight stars:silver
loafers purple buckle:gold
sandals metallic silver gem:ice
pumps red bow:black
accessory:
feathermask:gold violet
eyemask gold
eyemask ivory
feathermask:silver black
eyemask teal
feathermask:gold ruby
eyemask wine
feathermask:white silver
eyemask royal
jewellery:
statement:violet
choker:violet black
longdanglers:teal,butterfly gold
danglers:silver,moon silver
set:ruby silver
longdanglers:gold,feather
prop:
fan:violet,gold
fan:ivory,silver
mirror:silver,violet
rose:black
sceptre:silver,violet
lantern:violet
crown:
royal:violet
tiara:emerald
moon:violet silver
stars:silver silver
arches:ruby
flowers:wine black
)";
