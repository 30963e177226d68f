#include "wardrobe/themes/Themes.h"

const std::string_view streetChic = R"(top:
oversized jersey black crew short boltprint:yellow,white
boxy jersey lilac crew loose hood kangaroo
crop jersey white crew short lipsprint:red
oversized jersey grey hood loose kangaroo catprint:black,white
boxy cotton white crew short rainbowprint
crop knit pink hearts:red crew loose hemrib
oversized jersey red hood loose kangaroo numberprint:white
fitted jersey black high long
boxy cotton yellow checks:black crew short
crop leather black straight straps
easy cotton plaid:black,white red collar shirtneck long buttons:white
oversized jersey violet watercolour:pink,sky crew short
bralet jersey lime scoop
boxy jersey sage hood loose kangaroo mountainprint:forest,white
fitted mesh black stars:white high long
jacket:
biker black leather
bomber olive satin tee:white
jeanjacket jeans denim hoodie:grey open
bomber metallic pink hoodie:white
biker red leather tee:black
puffer black hoodie:white
jeanjacket jeans black tee:white
puffer lime hoodie:black
bomber satin wine roses:gold,forest tee:black
blazer charcoal open hoodie:white
parka camouflage:olive,khaki sage fur:khaki
biker sequin silver tee:black
trackjacket:white violet
dress:
sheath jersey black crew short hemband:lime
shift jersey grey crew loose twobands:red
sheath jersey violet rollneck high long
skater jeans denim collar shirtneck short buttons:silver
slip satin black straps lacehem:black
sheath leather black straight broadstraps buttons:silver
shift cotton plaid:black,white red collar shirtneck long buttons:white
sheath jersey white camouflage:silver,grey crew short
skater leather red square short buttons:silver
sheath jersey black zebra:white high long
shift jeans sky collar shirtneck elbow buttons:silver patchpockets
babydoll cotton black roses:red,forest square bigpuff
midi satin lime cowl straps slit
skater cotton lilac checks:violet crew short
skater cotton yellow checks:black crew short
slip satin yellow straps lacehem:black
midi satin red cowl straps slit
top:
crop cotton yellow checks:black halter
bralet jersey violet watercolour:pink,sky scoop
oversized jersey gold hood loose kangaroo crownprint:black,black
crop leopard gold jersey high long
crop knit orange high long hemrib
oversized jersey orange hood loose kangaroo boltprint:black,white
boxy jersey mocha crew loose hood kangaroo
jacket:
bomber gold satin tee:black
puffer orange hoodie:black
parka wool chocolate fur:cream
parka yellow hoodie:white
puffer white hoodie:sky
cropjacket wool chocolate fur:cream embroidery:rose,cream blouse:cream
top:
easy cotton white stripes:red collar shirtneck short buttons:white
boxy cotton green stripes:white crew short
oversized cotton blue stripes:white crew short
oversized knit sky high loose hemrib cable
crop knit pink hearts:red bardot straight
skirt:
mini leather black
skater plaid:black,white red
mini jeans sky
skater jersey lilac pleats
mini patent pink
mini checks:black white
midi satin leopard tan slanted
skater leather wine beltbuckle:black
mini cotton olive patchpockets
trousers:
cargo cotton olive legpockets
cargo cotton black legpockets
slim jeans denim ripped
slim jeans black ripped
wide jeans sky
joggers jersey grey drawstring
slim leather black
wide cotton checks:white black
cargo camouflage:olive,khaki sage legpockets
joggers jersey violet sidestripes:white drawstring
flared patent black
bikers jersey black
wide jeans denim kneepatches:pink
slim cotton red plaid:black,white
shorts cotton red plaid:black,white turnups
cargo metallic gold legpockets
joggers jersey mustard sidestripes:black drawstring
cargo cotton orange legpockets
leggings jersey orange sidestripes:black
slim leather yellow
cargo cotton yellow legpockets
joggers jersey yellow sidestripes:black drawstring
wide jeans white
shoes:
hightops red
hightops black
sneakers platform white with:black
sneakers white with:lime sole:lime
boots black laces
boots black patent platform laces:white
kneeboots platform black laces
ankleboots platform black buckle:silver
sneakers black with:fuchsia
hightops white stars:black
loafers platform black buckle
slides platform white heart:red
sneakers leopard tan with:black
boots wine laces:black
hightops orange
hightops blue stars:white
sneakers platform pink with:white
hightops purple
boots green patent laces:black
sneakers platform metallic gold with:black
hightops yellow
ankleboots platform metallic silver buckle:black
bag:
backpack black patent
backpack pink pompon:white
baguette silver metallic
saddlebag:silver black
tote black stars:white
pouch lime patent
bucket black crystals
chainbag:silver red patent
vanity metallic lilac
accessory:
cap:black,bolt red
cap:white,star black
buckethat black
buckethat leopard tan
beanie yellow
beanie black
headphones violet
bandana red paisley:white,black
aviators:black silver
starglasses:pink black
ovalglasses:black white
squareglasses black
beltbag violet
chainbelt silver
widebelt black
catears black
armwarmers stripes:black pink
tights black zigzag:charcoal
kneesocks:black white
socks:lime white
skinpainting:bolt black
longscarf checks:black white
armband:silver,star black leather
warmerset black stripes:lime
beanie grey
jewellery:
links silver
links gold
choker:silver black
bighoops
bighoops silver
longchain:silver,key silver
studs:yellow,bolt
danglers:red,cherry
danglers:silver,star silver
rings:black silver
nosestud
watch:black
wristband:black
charmbracelet:silver,star silver
prop:
skateboard:purple,lime
skateboard:red,white
phone:black,lime
coffee:black
camera:black
ball:orange,black
guitar:red
microphone:silver
wheelchair:
spokes black frame:red
star:lime black zebra:lime frame:lime
discs:violet black frame:black
spokes leopard tan frame:black
discs:pink denim jeans frame:fuchsia
sport:white black frame:silver
star:silver checks:black white frame:black
spokes violet frame:violet garland:pink
companion:
blackcat:lime cap:lime black
husky:black aviators:black silver
terrier:violet headphones violet
dalmatian:red buckethat red
tiger:black
parrot
friend fg_a StreetChic_top_2 StreetChic_bottom_3 StreetChic_shoes_1 StreetChic_accessory_7
friend male_a StreetChic_top_7 TheCovershot_bottom_7 TheCovershot_shoes_9 StreetChic_accessory_1
jacket:
coat velvet black damask:gold fur:ruby cape:ruby brass
top:
oversized sequin gold hood loose kangaroo starprint:black,gold
accessory:
fedora forest
)";
