#include "wardrobe/themes/Themes.h"

const std::string_view theRoyalStyle = R"(dress:
princess satin sky heart bigpuff swags:powder,pink crystalhem
princess organza blush sweetheart bardot:blush blossoms:rose
ball satin ivory tiers sweetheart long:ivory,sheer laceyoke:ivory
gown velvet wine square trumpetsleeve panel:gold embroidery:gold,mustard
ball satin yellow sweetheart offshoulder ruffles
gown velvet emerald v trumpetsleeve neckband:gold panel:cream
princess satin midnight straight moons:gold,cream cape:midnight,sheer
mermaid sequin turquoise sweetheart overskirt:aqua,tulle
gown chiffon mint sweetheart pointed flutter embroidery:pink,sage
ball satin ruby square balloon necklace-lace:cream panel:cream
empire silk powder square puff neckpearls
princess satin white sweetheart straps train:white embroidery:silver,ice
gown satin purple damask:violet heart mutton
ball organza lilac butterflies:violet,pink straight straps
gown satin ice deepv bell crystals cape:ice,sheer
ball velvet black heart long:black,sheer stardust:gold,cream
gown satin gold damask:cream square trumpetsleeve
princess satin pink bardot:white hipbow:white crystalhem
mermaid satin white laceyoke:white long:white,sheer train:white
tea satin sky heart puff panel:white lacing:white
ball satin white sweetheart overlace bow:blush train:white blossoms:blush crystals
column satin ivory cowl straps cape:ivory,sheer
princess satin coral sweetheart tiers:coral,peach,apricot,yellow
gown velvet royal high long hemband:gold cape:royal
ball satin champagne sweetheart offshoulder swags:ivory,gold blossoms:gold crystals:white
gown chiffon mint sweetheart petals flutter
princess satin lilac heart puff swags:white,lavender crystalhem
ball velvet wine straight petals:ruby long:wine,sheer laceyoke:wine
gown velvet chocolate square trumpetsleeve panel:gold embroidery:gold,cream
ball velvet cognac heart puff swags:champagne,gold
gown velvet chocolate high long hemband:gold
skater velvet emerald square bigpuff lacing:gold
tutu satin powder sweetheart straps petals:blush crystals
skater velvet black heart bigpuff lacing:silver
ball satin emerald sweetheart offshoulder swags:mint,white blossoms:white crystals:white
gown satin teal feathers:gold,sky sweetheart feathers-hem:royal
tutu organza white heart feathers-hem:white crystals
gown chiffon lavender sprigs:violet,sage sweetheart flutter blossoms:violet
gown velvet white high long crystalhem
gown satin gold sweetheart feathers-hem:champagne
gown chiffon sky sweetheart flutter cape:sky,sheer embroidery:white,ice crystals
mermaid sequin emerald sweetheart offshoulder
jacket:
coat velvet ruby brass fur:white embroidery:gold,champagne
coat satin damask:gold royal brass blouse:white
coat velvet midnight stand brass epaulettes
cropjacket velvet wine piping:gold brass
doublebreasted white wool brass epaulettes lapels:gold
top:
fitted satin wine lace:rose sweetheart bones lacing
easy silk white jabot high bishop
fitted velvet emerald square mutton lacing:gold
crop satin sky straight bigpuff
peplum satin gold damask:cream sweetheart
easy cotton white bardot straight
skirt:
ballskirt satin pink
ballskirt satin gold damask:cream
maxi velvet wine hemband:gold
ballskirt organza lilac stardust
midi satin white flounces
trousers:
harem silk turquoise sash:gold
slim velvet wine
slim leather chocolate
palazzo silk purple damask:lilac sash:gold
harem silk fuchsia sash:gold
wide satin white sash:gold
slim velvet midnight
shoes:
pumps satin sky gem:ice
ballerinas satin pink bow:white
pumps sequin silver gem
maryjanes satin white pearls
ballerinas gold wings
kneeboots low chocolate laces
mules block satin wine buckle
pumps kitten satin lilac bow:lilac
slingbacks satin ivory pearls
boots velvet midnight buckle:gold
sandals satin mint flower:white
gladiators gold
pumps satin pink gem:gold
ballerinas satin yellow bow:white
slingbacks satin orange pearls
bag:
framepurse satin lilac
pouch velvet plum
pouch satin gold damask:cream
basket:red chocolate
shellbag aqua satin
heartbag:gold ruby patent
roundbag metallic gold crystals
clutch satin white bow:white
accessory:
fairywings sky
fairywings:pink lilac
butterflywings:pink blue
leafwings green
angelwings white
angelwings:gold white
cape:gold wine velvet
cape:silver midnight velvet
cape:gold red velvet
longgloves satin white
longgloves satin lilac
ribbonsash blue
veil white
shortveil:white,blush white
corsetbelt chocolate
eyemask purple
facegems:gem ice
witchhat:gold purple
angelset:gold white
fairyset:pink violet
wristribbon:white,flower satin pink
chainbelt gold
fairywings pink
butterflywings:tan cognac
jewellery:
statement:ice silver
statement:ruby
collar:turquoise
set:sky silver
set:ruby
pearls pearl
chain:sky,key
chain:ruby,heart
danglers:gold,crown
chandeliers:emerald
choker:ruby gold
ring:ruby
cuff:ruby
prop:
wand:gold,white
wand:pink,white
sceptre:gold,ruby
mirror:gold,pink
rose:red
lantern:gold
book:wine,gold
fan:blush,gold
bouquet:white,blush
crown:
royal:ruby gold
royal:emerald gold
tiara:sky silver
tiara:ruby gold
arches:pink gold
ice:ice silver
laurel gold
moon:sky gold
lushflowers:white blush
flowers:lilac mint
companion:
kittycorn:sky
owl
fox:ruby tophat:gold purple
whitecat:sky
bunny:gold
lamb:lilac flowerband:white pink
tiger:ruby
friend brd_a TheRoyalStyle_dress_1 TheRoyalStyle_shoes_1 TheRoyalStyle_crown_3
friend male_a TheRoyalStyle_top_2 TheCovershot_bottom_5 TheCovershot_shoes_12 TheRoyalStyle_crown_1
dress:
princess satin ivory sweetheart blossoms:gold crystals:champagne cape:white,sheer
gown velvet indigo square trumpetsleeve panel:ice embroidery:silver,ice cape:indigo,silver train:indigo crystals
ball satin red roses:blush,sage sweetheart offshoulder
accessory:
gloves cognac leather
)";
