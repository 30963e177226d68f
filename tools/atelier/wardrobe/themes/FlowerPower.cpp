#include "wardrobe/themes/Themes.h"

const std::string_view flowerPower = R"(dress:
tea cotton white roses:red heart cap belt:red
midi cotton yellow floral:red,cream square puff
aline cotton navy dots v flutter flounce:white belt:white
tea cotton pink roses:white,sage sweetheart broadstraps bow
midi chiffon lilac sprigs:white,green v bell
skater cotton white gingham:red sweetheart broadstraps belt:red
maxi chiffon mint daisies:white,yellow v flutter corsage:white lacehem
midi cotton sky butterflies:white,pink square bigpuff
tea satin blush heart blossoms:rose
babydoll cotton white sprigs:lilac,sage scoop bigpuff
empire chiffon powder roses:rose,sage square cap
aline linen sage v embroidery:white,cream cap
midi cotton coral floral:white,yellow wrap v flutter
tea cotton sky gingham:white heart puff lacehem
shift cotton pink daisies:white,yellow crew roundcollar
gown chiffon white straight blossoms:lilac
midi cotton cream cherries:red,green crew puff lacecollar
maxi cotton blue roses:white,mint bardot straight
tea organza lemon sweetheart straps corsage:white
aline cotton white cherries:red,green square flutter buttons:red
midi silk mauve roses:cream,sage cowl straps
skater cotton green daisies:white,yellow halter
tea satin rose straight petals:pink corsage:white
tutu organza lemon sweetheart straps petals:lemon
midi satin lilac sweetheart petals:lavender flutter
maxi chiffon gold daisies:white,mustard v flutter corsage:white lacehem
gown satin gold straight petals:champagne
skater cotton red gingham:white sweetheart broadstraps bow:white lacehem
tea cotton red cherries:white,lime crew puff lacecollar
maxi chiffon red roses:white,sage v flutter flounce
midi cotton red daisies:white,yellow heart cap belt:white
gown satin silver heart blossoms:white
maxi chiffon silver sprigs:white,sage v flutter
tea cotton white overlace heart cap belt:blush
tea satin white heart puff breastbow:blush
midi velvet emerald crew puff lacecollar embroidery:white,mint
maxi satin sand wrap v bishop
gown satin lavender heart blossoms:violet
gown satin pink sweetheart petals:blush corsage:white crystals
midi chiffon orange roses:cream,sage v flutter
maxi cotton yellow daisies:white,rust v flutter
gown satin red sweetheart straps roses:gold,champagne
top:
crop cotton white bardot straight embroidery:rose,green
easy chiffon pink roses:white,sage v flutter
fitted cotton white sprigs:rose,green square puff
easy cotton yellow daisies:white,coral scoop cap
peplum cotton sky gingham:white square puff
fitted knit mint v short buttons:white
easy silk cream floral:coral,yellow high bishop neckbow:coral
crop cotton lilac lacecollar crew puff
fitted cotton pink flowerprint:white,yellow crew short
easy linen white v bell embroidery:blue,sage
skirt:
circle cotton white roses:red
midi cotton yellow floral:red,cream
circle satin mint pleats
aline cotton pink daisies:white,yellow buttons:white
midi chiffon lilac sprigs:white,green
maxi cotton sky butterflies:white,pink
circle cotton navy dots lacehem
skater cotton coral gingham:white
midi linen sage flounce embroidery:white,cream
trousers:
cropped cotton white
wide linen cream sash:sage
culottes cotton pink daisies:white,yellow
palazzo chiffon mint roses:white,green
cropped jeans sky turnups:white
shorts cotton yellow turnups:white
shoes:
ballerinas pink bow:white
maryjanes red patent
sandals wedge white flower:pink
slingbacks mint bow:white kitten
ballerinas gold flower:white
mules pink satin flower:white
sandals block lilac
pumps kitten yellow flower:white round
mules wedge:sand sky
wellingtons pink with:white
wellingtons green with:cream
sneakers white with:pink
maryjanes blue suede flower:yellow
ballerinas red bow:white
sandals block orange flower:white
pumps kitten cream flower:gold round
bag:
basket:pink sand
basket:yellow tan
framepurse satin lilac flower:white
satchel mint
hobo pink flower:yellow
pouch cotton white roses:red
vanity blush bow:white
baguette yellow
heartbag pink patent
accessory:
sunhat:pink,white,flower cream
boater:green cream
flowerband:pink green
flowerband:yellow,white white
bowband:red white
hairband yellow dots
gloves white
bandana pink daisies:white,yellow
shawl:white lilac
brooch:butterfly teal
brooch:flower coral
butterflywings:yellow orange
fairywings pink
skinpainting:butterfly violet
wristribbon:pink,flower satin mint
fairyset:yellow green
elfhat:white red
sunhat:coral,white,flower orange
jewellery:
pearls pearl
chain:rose,flower
garland:yellow pink
studs:yellow,flower
studs:red,cherry
danglers:red,strawberry
danglers:lilac,butterfly
corsage:pink
charmbracelet:pink,flower
otherring:yellow,flower
beads:pink,white mint
chain:gold,bee
prop:
bouquet:pink,white
bouquet:yellow,coral
sunflower:yellow
wateringcan:mint,pink
parasol:white,blush
teacup:pink
cake:pink,red
pinwheel:pink,mint
crown:
flowers:white pink
flowers:yellow coral
lushflowers:pink coral
lushflowers:white lilac
laurel
flowers:red white
companion:
bunny:lilac
lamb:mint flowerband:yellow green
fox:green
chick flowerband:pink green
whitecat:rose
poodle:rose
corgi:yellow sunhat:pink cream
friend brm_a WomeninStyle_dress_6 FlowerPower_shoes_5 FlowerPower_prop_1
friend bms_a FlowerPower_dress_8 FlowerPower_shoes_1 FlowerPower_crown_1
dress:
ball organza white sweetheart blossoms:rose cape:blush,sheer
maxi cotton sky overlace:white sweetheart cap
)";
