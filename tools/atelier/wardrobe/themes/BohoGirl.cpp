#include "wardrobe/themes/Themes.h"

const std::string_view bohoGirl = R"(dress:
maxi cotton terracotta paisley:cream,mustard v long:terracotta,sheer
maxi linen cream tiers:cream,peach,apricot,rust scoop belt:cognac
kaftan silk rust ikat:cream,teal v bell
maxi chiffon mustard floral:wine,cream v flutter
midi cotton white bardot straight embroidery:rust,teal fringehem:cream
babydoll cotton wine roses:mustard,sage v bell
maxi cotton teal ikat:mustard,cream halter
aline suede tan v cap fringehem:tan embroidery:rust,cream
maxi cotton white overlace bardot straight flounce:white
trapeze cotton olive embroidery:coral,mustard v trumpetsleeve
maxi silk plum feathers:teal,mustard deepv bell
midi linen sage pointed straps
maxi cotton coral tiles:cream,teal v flutter slit
slip silk terracotta v straps lacehem:cream embroidery:cream,gold
skater cotton cream roses:rust,sage wrap v bell
empire chiffon lemon daisies:white,rust square balloon lacehem:white embroidery:white,mustard
maxi cotton black roses:red,sage v bell slit
babydoll cotton terracotta paisley:cream,mustard square puff
skater silk rust ikat:cream,teal halter fringehem:cream
tea chiffon mustard floral:wine,cream bardot straight
babydoll cotton rose overlace bardot bell
tea cotton blush roses:rose,sage square puff flounce
maxi chiffon silver feathers:white,steel v trumpetsleeve crystalhem
slip silk silver stars:white cowl straps slit
maxi velvet wine v bell embroidery:gold,rust
maxi chiffon midnight stars:cream v trumpetsleeve crystalhem
midi cotton cornflower embroidery:white,mustard square bell
trapeze cotton sky paisley:white,navy v flutter fringehem:white
babydoll metallic gold v bell
skater sequin gold halter fringehem:gold
skater cotton blush roses:rose,sage bardot flutter tiers
kaftan velvet plum v bell embroidery:gold,teal
babydoll cotton orange scoop bigpuff
top:
crop suede tan halter fringehem:tan
crop cotton white overlace bardot straight
easy cotton cream embroidery:rust,teal v bell
bralet cotton rust ikat:cream,teal halter
easy chiffon mustard paisley:wine,cream v trumpetsleeve
fitted knit cream lace:white straps v
crop cotton wine roses:mustard,sage wrap v flutter
tunic linen white v bell embroidery:teal,mustard
easy velvet plum v bell
crop knit orange zigzag:white scoop
jacket:
jeanjacket jeans sky crystals tee:white
biker suede tan open blouse:cream
cropjacket suede cognac open tee:cream
cardigan rust open tee:cream
jeanjacket denim embroidery:coral,mustard tee:white
coat suede chocolate fur:cream blouse:cream
top:
crop chiffon mustard paisley:wine,cream halter
bralet cotton wine roses:mustard,sage straps
crop suede black halter fringehem:black
easy cotton black embroidery:red,mustard v bell
oversized knit rose v loose hemrib cable
crop knit pink zigzag:cream scoop
easy suede olive v bell fringehem:olive
easy chiffon emerald paisley:gold,cream v trumpetsleeve
easy satin gold damask:cream v bell
skirt:
maxi cotton rust floral:cream,mustard
maxi cotton white flounces
mini suede tan fringehem:tan
maxi chiffon teal paisley:mustard,cream slanted
skater jeans sky buttons:white
midi cotton wine roses:mustard,sage pointed
maxi silk orange ombre:wine
trousers:
flared jeans denim
flared jeans sky ripped
harem cotton plum paisley:gold,cream sash:gold
shorts jeans sky turnups lacehem:white
palazzo cotton terracotta ikat:cream,teal
flared suede cognac
flared cotton mustard floral:wine,cream
hotpants jeans navy embroidery:coral,yellow
shorts cotton rust floral:cream,mustard lacehem:cream
harem chiffon teal paisley:mustard,cream sash:mustard
flared suede black belt:cognac
flared jeans black
flared corduroy rose
palazzo cotton pink ikat:cream,wine
skirt:
maxi metallic gold
mini jeans sky buttons:white embroidery:coral,sage
shoes:
ankleboots tan suede fur:tan
gladiators tan
gladiators gold
sandals wedge:tan cognac
boots cognac laces
ankleboots low chocolate buckle
kneeboots low tan suede
sandals flat turquoise flower:coral
mules wedge:sand rust
ankleboots block wine suede
hightops cornflower with:rust
slides cognac buckle
sandals flat cognac
gladiators white
sandals flat orange flower:yellow
sandals wedge:tan pink
sandals flat purple flower:gold
mules wedge:sand yellow
ankleboots low black suede
slides green
bag:
hobo suede rust fringe:rust
hobo tan tassel:teal
saddlebag cognac
basket:yellow tan
pouch suede chocolate fringe:chocolate
satchel cognac tassel:coral
beachbag:cream tan tassel:coral
bucket suede tan fringe:tan
accessory:
fedora:black camel wool
fedora:cream,rust,feather chocolate wool
cowboyhat tan
cowboyhat:wine white
sunhat:rust sand
flowerband:coral green
featherband:teal cognac
bandana rust paisley:cream,black
shawl:cream wine floral:mustard,rose
poncho:cream terracotta ikat:cream,teal
corsetbelt cognac
chainbelt gold
widebelt cognac
aviators:mocha gold
roundglasses:orange gold
skinpainting:feather teal
skinpainting:moon gold
facegems:sun gold
knotband mustard floral:wine,cream
armband:turquoise,feather cognac leather
wristribbon:coral,shell cream
sunhat:cognac,yellow,flower yellow
jewellery:
longchain:teal,feather
layers
collar:turquoise silver
longdanglers:teal,feather
longdanglers:coral,tassel
beads:turquoise,rust coral
danglers:gold,moon
danglers:gold,sun
bangles:turquoise
cuff:turquoise silver
rings:turquoise silver
nosering
garland:coral yellow
hoops:teal,feather
prop:
guitar:cognac
sunflower:yellow
bouquet:rust,cream
lantern:copper
camera:tan
parasol:rust,cream
palette:orange
crown:
flowers:coral yellow
lushflowers:rust cream
laurel copper
flowers:white sage
moon:turquoise copper
lushflowers:wine mustard
dress:
gown chiffon ivory sweetheart flutter blossoms:coral cape:coral,sheer crystals:gold
maxi silk emerald feathers:gold,sky deepv bell
)";
