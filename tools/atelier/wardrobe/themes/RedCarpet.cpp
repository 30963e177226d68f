#include "wardrobe/themes/Themes.h"

const std::string_view redCarpet = R"(dress:
mermaid satin ruby sweetheart offshoulder
ball satin midnight heart embroidery:silver,ice crystals train:midnight
column satin champagne v slit
trumpet sequin emerald halter
gown silk sky deepv cape:sky,sheer
mermaid satin ivory oneshoulder train:ivory slit crystals:champagne embroidery:gold,champagne
princess organza blush stardust sweetheart bardot:blush blossoms:rose
column sequin silver cowl straps
sheath velvet black sweetheart overskirt:black
gown satin black straight skirt:white hipbow:black
trumpet satin wine sweetheart long:wine,sheer laceyoke:wine
slip silk emerald cowl straps slit
gown chiffon lilac oneshoulder ombre:purple
ball satin coral straight hipbow:coral embroidery:ivory,gold crystalhem
mermaid sequin gold deepv long train:gold,satin
column velvet navy boat long slit
gown organza mint sweetheart straps embroidery:white,sage
trumpet satin fuchsia v feathers-hem:pink
tea satin red straight breastbow:red
sheath sequin rose v bell feathers-hem:blush train:rose,satin
gown satin teal halter panel:turquoise chainbelt
column silk white crew cape:white,sheer chainbelt
ball organza black sweetheart straps stardust:gold,cream
mermaid satin purple sweetheart peplum:purple neckpearls crystals
ball satin ruby straight petals:ruby crystals
gown satin champagne oneshoulder petals:gold
ball satin powder sweetheart offshoulder swags:white,rose
ball satin yellow sweetheart offshoulder hipbow:yellow blossoms:white crystalhem
mermaid satin yellow oneshoulder train:yellow
column satin lemon v cape:lemon,sheer
ball organza coral straight ruffles
mermaid satin red sweetheart offshoulder flounces
gown chiffon white halter cape:white crystals
sheath sequin silver v feathers-hem:white train:silver,satin
skater sequin blue sweetheart straps feathers-hem:sky train:blue,satin
mermaid velvet purple sweetheart feathers-hem:lilac
mermaid satin black sweetheart long:black,sheer laceyoke:black crystals:silver train:black
skater leather black square bigpuff
skater chiffon sky v flutter crystals
trumpet velvet gold v long crystals
sheath satin white straight feathers-hem:white
jacket:
tuxedo velvet wine lapels:black blouse:black
tuxedo satin white lapels:black
doublebreasted velvet midnight lapels:midnight brass blouse:white
cropjacket sequin gold blouse:white
blazer satin emerald open blouse:ivory
coat velvet ruby fur:black
top:
fitted sequin silver cowl straps
fitted satin black sweetheart bones crystals
crop velvet emerald straight bardot
fitted silk champagne oneshoulder
peplum satin ruby sweetheart breastbow
crop organza white stardust high balloon
skirt:
ballskirt satin black
fishtail sequin gold
maxi silk emerald pleats
ballskirt organza blush stardust ombre:rose
fishtail velvet wine lacehem:wine
maxi satin silver slanted
trousers:
palazzo satin black crease
wide velvet midnight crease sash:gold
palazzo silk ivory sash
wide satin emerald crease sash:emerald
flared sequin silver
slim leather black
shoes:
pumps sequin ruby gem
sandals metallic gold gem:champagne
sandals metallic silver platform
pumps black patent
mules satin blush pompon:blush
slingbacks satin emerald gem:gold
pumps satin midnight bow:midnight
sandals velvet black gem:ice
pumps sequin champagne
mules satin ivory pearls
pumps platform fuchsia satin gem:pink
kneeboots stiletto black suede
ankleboots stiletto metallic gold
maryjanes satin wine gem:gold
pumps sequin white gem
sandals satin purple gem:gold
pumps metallic silver
bag:
clutch satin gold crystals:cream
chainbag black patent
framepurse satin ruby
roundbag metallic silver crystals:white
clutch velvet emerald
shellbag satin pearl
starbag metallic gold
heartbag:silver fuchsia patent
baguette:gold satin midnight crystals:sky
accessory:
stole white
longgloves satin black
longgloves satin ivory
cape velvet wine
shawl:silver silk midnight
boa black
eyemask black
facegems:gem ice
cateyes:black black
featherband:white black
fascinator:black ruby
ribbonsash:gold red
gentleset:white black
armband:gold,leaf black
wristribbon:red,flower satin white
jewellery:
statement:ruby
statement:emerald
set:sky silver
choker:ice black
chandeliers:ruby
chandeliers:ice silver
longdanglers:emerald,drop
danglers:pearl,pearldrop
tennisbracelet:ice silver
cuff:emerald
ring:ruby
rings:ice silver
longpearls pearl
prop:
microphone:gold
bouquet:red,white
trophy:gold
fan:black,gold
rose:red
mirror:gold,ruby
flag:gold,white
crown:
tiara:ice silver
royal:ruby gold
arches:sky silver
pearlband
stars:gold
laurel gold
silhouette:
column satin ivory straight
mermaid satin black sweetheart
sheath satin blush v
ball satin champagne heart
dress:
princess velvet midnight sweetheart blossoms:champagne cape:gold,sheer crystals:gold
ball satin champagne heart petals:gold cape:ivory,sheer crystals
)";
