#include "wardrobe/themes/Themes.h"

const std::string_view itsPartyTime = R"(dress:
sheath sequin gold v
bubble satin fuchsia straight hipbow
flapper satin black v fringe:gold crystals:gold
tulip silk emerald wrap v cap
sheath sequin purple deepv bell
skater metallic silver sweetheart broadstraps
sheath satin black halter feathers-hem crystals
flapper sequin rose straight straps fringe:blush
trapeze satin orange stars:yellow high crystalhem
skater velvet black heart mutton stardust:gold,cream
sheath satin red oneshoulder breastbow:red crystals
bubble satin teal oneshoulder
sheath sequin midnight high long slanted crystals
tutu organza black sweetheart straps stardust:pink,white
skater satin yellow halter hipbow:yellow
sheath leather wine square bigpuff
babydoll sequin silver v trumpetsleeve
skater satin pink heart bigpuff bow:red
sheath satin lime cowl straps
aline sequin blue ombre:fuchsia halter
tulip satin violet straight peplum
sheath silk leopard tan cowl straps
tutu satin red sweetheart straps hearts:white
tutu organza pink sweetheart straps petals:rose
skater satin black straight petals:fuchsia belt:fuchsia
sheath sequin white oneshoulder feathers-hem:white train:white,satin
skater satin white heart flounces
tutu organza white sweetheart straps stardust:silver,ice
slip satin ivory cowl straps slit lacehem:white
flapper satin black straight straps fringe:charcoal feathers-hem
maxi satin red v straps slit flounce
maxi chiffon orange halter ombre:yellow crystals
sheath satin pink sweetheart straps feathers-hem:pink crystals
shift satin black collar shirtneck long buttons:white
skater satin red bands:white heart puff hipbow:gold
skater satin midnight stars:gold halter
trapeze satin gold stars:white high crystalhem
maxi velvet wine high mutton neckband:black
flapper satin gold v fringe:champagne crystals
skater velvet chocolate sweetheart feathers-hem:tan crystals:champagne
maxi velvet emerald square trumpetsleeve
maxi sequin rose v straps slit
kaftan satin purple stars:gold v bell
skater satin black bands:white square puff lacing:white
trapeze satin orange bands:black high
top:
fitted sequin gold halter
crop sequin pink straight straps
fitted satin black cowl straps
bralet metallic silver halter
crop velvet red sweetheart bigpuff
fitted leather black sweetheart bones lacing:silver crystals
peplum sequin emerald straight straps
easy silk fuchsia deepv balloon
crop mesh black stardust:gold,white high long
fitted satin violet oneshoulder crystals
skirt:
mini sequin silver
mini leather black
skater metallic pink pleats
bubble satin black
mini sequin fuchsia fringehem:fuchsia
tutu organza black stardust:gold,white
mini patent red
trousers:
slim leather black
flared sequin purple
palazzo metallic gold pleats
slim patent red
flared velvet emerald
hotpants sequin black
shoes:
sandals metallic silver platform
pumps platform fuchsia satin gem
ankleboots stiletto metallic gold
mules pink satin pompon:pink
kneeboots white patent block
sandals sequin gold
pumps lime satin bow:lime
maryjanes platform black patent
pumps stiletto zebra:white black
sandals violet satin heart:pink
ankleboots silver metallic stars:white block
kneeboots stiletto fuchsia satin
sneakers platform metallic silver with:pink
pumps red patent bow:red
sandals emerald satin gem:gold
mules orange satin pompon:orange
pumps platform yellow patent
sandals sequin blue
bag:
heartbag red patent
starbag silver metallic
roundbag:gold fuchsia crystals:white
clutch sequin gold
baguette lime patent
chainbag metallic silver
framepurse black satin crystals:cream
vanity fuchsia patent tassel:gold
pouch sequin purple
accessory:
partyhat:gold pink
catears:pink black
bunnyears:pink white
halo
antennae:gold pink
heartglasses:pink fuchsia
starglasses:purple gold
feathermask:gold teal
eyemask fuchsia
boa fuchsia
boa purple
longgloves satin red
stockings black
tights black dots
facegems:star gold
facegems:heart pink
chainbelt gold
tophat black
jesterhat:purple gold
angelwings white
batwings black
witchhat:purple black
angelset:pink white
fairyset:yellow fuchsia
warmerset black stripes:fuchsia
jewellery:
bighoops
bighoops silver
choker:pink black
longdanglers:pink,tassel
longdanglers:gold,star
chandeliers:fuchsia
links gold
danglers:red,heart
danglers:yellow,bolt silver
bangles:fuchsia
rings:pink
statement:violet silver
nosering
prop:
balloons:pink,gold
balloons:silver,purple
microphone:gold
gift:pink,gold
cake:pink,red
popcorn:red
lollipop:pink,white
camera:pink
pumpkin:orange
shopping:pink,gold
crown:
stars:gold
tiara:pink silver
moon:sky
royal:fuchsia
arches:violet silver
lushflowers:fuchsia violet
companion:
kittycorn
poodle:gold bowband:gold pink
blackcat:violet partyhat:gold violet
whitecat halo
flamingo
tiger starglasses:purple gold
owl partyhat:gold pink
friend exotic_a ItsPartyTime_dress_2 ItsPartyTime_shoes_2 ItsPartyTime_bag_3
friend male_a TheCovershot_top_23 TheCovershot_bottom_4 TheCovershot_shoes_6
dress:
tutu sequin black sweetheart straps blossoms:gold crystals:gold train:black,satin
skater sequin copper heart fringe:gold feathers-hem:ivory crystals train:gold,satin
accessory:
longgloves satin purple
top:
bralet leather black halter
)";
