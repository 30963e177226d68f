#include "wardrobe/themes/Themes.h"

const std::string_view helloSummer = R"(swim:
onepiece red sweetheart
onepiece navy dots scoop skirted bow:red
bikini yellow lemons:lemon
retro white cherries
onepiece black halter pareo:white,hibiscus,coral,green
bikini turquoise pareo
surf teal
onepiece pink skirted sweetheart
retro red dots lower:navy,stripes,white
onepiece white palms:green,teal oneshoulder
bikini coral lower:coral,hibiscus,white
onepiece purple deepv longpareo:lilac
onepiece sky stripes:white straight
retro mint gingham:white bow:white
bikini black zebra:white longpareo:black
surf coral hibiscus:white,cream
onepiece emerald straight neckruffle
onepiece leopard tan scoop
retro orange daisies:white,yellow skirted
onepiece gold metallic halter chainbelt
onepiece red stripes:white sweetheart
onepiece black stardust:gold,white oneshoulder
retro green palms:mint,forest skirted
onepiece red metallic oneshoulder
onepiece sequin emerald sweetheart
retro green stripes:white
onepiece pink hibiscus:white,coral skirted sweetheart
dress:
maxi chiffon coral hibiscus:white,cream straps
kaftan silk turquoise ikat:coral,gold v bell
slip linen white v straps lacehem
maxi cotton white palms:green,teal halter slit
skater cotton yellow lemons:lemon sweetheart broadstraps
midi linen sky stripes:white v buttons:white
trapeze cotton orange zigzag:white halter fringehem:white
babydoll cotton white bardot embroidery:blue,sky
maxi silk fuchsia ombre:orange halter
aline cotton blue tiles:white,sky square
tea cotton red hibiscus:white,green straight
maxi cotton cream tiers straps
slip silk gold v straps fringehem:gold crystals
maxi cotton gold tiles:white,cream halter
slip satin emerald cowl straps slit
maxi chiffon mint palms:white,teal v flutter
kaftan silk violet watercolour:pink,lavender v bell
maxi cotton lilac tiers straps
skater cotton sky gingham:white sweetheart broadstraps bow:white lacehem
skater cotton red seeds:black sweetheart broadstraps flounce:green
maxi chiffon blue ombre:sky halter crystals
midi cotton white stripes:red square broadstraps belt:red
babydoll cotton pink gingham:white straight broadstraps bow:white lacehem
midi cotton pink hibiscus:white,green sweetheart straps
tea cotton red stripes:white sweetheart broadstraps
skater cotton mint palms:white,teal halter
top:
crop cotton white bardot straight
fitted cotton white stripes:navy boat threequarter
crop linen coral wrap v flutter
easy cotton yellow sunprint:orange,cream short
bralet cotton turquoise tiles:white,sky scoop
easy cotton sky palms:white,green collar shirtneck short buttons:white
fitted cotton white broadstraps sweetheart lemons
crop cotton mint gingham:white straight broadstraps
easy linen white v bell lacehem
boxy cotton pink short starprint:white,coral
crop cotton red gingham:white straight broadstraps
easy linen red collar shirtneck short buttons:white
skirt:
skater jeans sky
maxi chiffon white palms:green,teal
aline cotton yellow lemons:lemon buttons:white
maxi silk coral hibiscus:white,cream slanted
mini linen cream drawstring:coral
circle cotton blue tiles:white,sky
trousers:
shorts jeans sky turnups
shorts linen white drawstring:navy
hotpants cotton coral drawstring
palazzo chiffon turquoise palms:white,mint
bermuda linen sand crease
harem silk orange paisley:cream,red sash:gold
wide linen white sash
culottes cotton navy stripes:white
shorts cotton red gingham:white turnups
wide linen red sash
shoes:
slides white flower:yellow
slides coral
sandals wedge tan
sandals wedge white flower:coral
gladiators gold
gladiators tan
sandals flat:tan turquoise
sandals block coral
ballerinas navy stripes bow:white
sneakers white with:sky
slides leopard tan
mules wedge:sand red
sandals flat pink heart:white
slides red heart:white
sandals wedge:sand yellow
sandals flat green flower:white
sandals block purple
bag:
beachbag:coral cream
beachbag:navy white stripes:navy
basket:coral sand
bucket white
pouch cotton turquoise palms:white
shellbag pearl
beachbag:yellow sand pompon:yellow
roundbag:tan sand
backpack coral
accessory:
sunhat:black cream
sunhat:coral,white,flower sand
boater:red cream
buckethat denim
visor white
cateyes:black red
heartglasses:red red
aviators:mocha gold
starglasses:purple yellow
bandana red paisley:white,black
knotband teal paisley:white,gold
sailorcap white
flowerband:coral green
skinpainting:sun gold
cap:red,anchor white
sunhat:pink,white,flower white
jewellery:
garland:yellow pink
garland:white fuchsia
beads:coral,turquoise turquoise
chain:pearl,shell
studs:coral,shell
danglers:yellow,sun
hoops:white,pearldrop
bangles:coral
charmbracelet:turquoise,shell
longdanglers:turquoise,tassel
otherring:coral,flower
layers
prop:
surfboard:coral,white
surfboard:turquoise,yellow
icecream:pink,cream
ball:red,white
camera:tan
parasol:yellow,white
coffee:coral
pinwheel:red,yellow
companion:
parrot
flamingo
terrier sunhat:coral sand
puppy starglasses:purple yellow
cat cateyes:black black
penguin boater:red cream
chick
friend brd_a HelloSummer_dress_5 HelloSummer_shoes_3 HelloSummer_accessory_1
friend male_a TheCovershot_top_9 TheCovershot_bottom_13 TheCovershot_shoes_15 TheCovershot_accessory_12
swim:
onepiece copper sequin halter longpareo:coral,hibiscus,ivory,gold cape:coral,stardust crystals
dress:
gown chiffon berry halter ombre:apricot embroidery:gold,champagne cape:apricot,sheer slit crystals:champagne
top:
boxy cotton blue stripes:white crew short
jacket:
jeanjacket jeans sky tee:white
dress:
maxi cotton blue v straps slit
)";
