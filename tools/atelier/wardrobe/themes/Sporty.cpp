#include "wardrobe/themes/Themes.h"

const std::string_view sporty = R"(top:
fitted jersey fuchsia scoop sidestripes:white
bralet jersey black scoop
boxy jersey lilac crew loose hood kangaroo
easy jersey white crew short numberprint:red
crop jersey teal high long
fitted jersey lime scoop boltprint:white,black
easy jersey navy crew short chestband:red,white
fitted cotton white collar shirtneck short sidestripes:navy
oversized jersey grey crew loose boltprint:yellow,white
bralet jersey coral zebra:white scoop
crop jersey white numberprint:blue short armstripe:blue
fitted jersey blue camouflage:sky,navy crew short
easy jersey orange scoop numberprint:white
boxy jersey red crew loose hood kangaroo starprint:white,red
easy jersey black crew short heartprint:pink,white
jacket:
trackjacket:yellow royal
trackjacket:white red
trackjacket:white pink
bomber forest satin tee:white
bomber metallic silver tee:black
puffer yellow hoodie:white
trackjacket:black mint
trackjacket:gold black
bomber camouflage:olive,khaki sage tee:white
trackjacket:white gold
top:
boxy jersey gold crew loose hood kangaroo starprint:white,gold
easy jersey mint daisies:white,yellow crew short
fitted jersey red stripes:white collar shirtneck short
fitted sequin purple scoop
skirt:
skater jersey white pleats
skater jersey pink sidestripes:white
mini jersey navy twobands:white
skater jersey black pleats twobands:lime
skater jersey sky drawstring
trousers:
leggings jersey black sidestripes:fuchsia
leggings jersey purple watercolour:pink,sky
joggers jersey grey drawstring
joggers jersey navy sidestripes:red drawstring
bikers jersey black
bikers jersey teal zebra:white
shorts jersey red sidestripes:white drawstring
shorts jersey white twobands:navy drawstring
leggings jersey coral ombre:purple
cargo cotton olive legpockets
joggers jersey mint drawstring
leggings jersey blue stars:white
joggers metallic gold sidestripes:white drawstring
shorts jersey mustard twobands:white drawstring
leggings jersey yellow sidestripes:black
joggers jersey yellow sidestripes:white drawstring
leggings metallic yellow
slim jeans denim turnups
dress:
skater jersey white scoop sidestripes:navy pleats
sheath jersey red crew short sidestripes:white
skater jersey mint v twobands:white
sheath jersey black scoop sidestripes:lime
aline jersey pink collar shirtneck short twobands:white
sheath jersey grey crew loose hemband:yellow
skater jersey yellow halter twobands:white
skater jersey blue scoop sidestripes:yellow
sheath jersey purple watercolour:pink,sky scoop
skater jersey white stripes:red collar shirtneck short
shift jersey olive camouflage:olive,khaki crew short
sheath jersey orange halter twobands:white
skater jersey chocolate scoop twobands:cream
shift jersey mocha collar shirtneck short sidestripes:cream
shoes:
sneakers white with:pink
sneakers black with:lime
sneakers grey with:coral sole:coral
hightops red
hightops white
hightops black
sneakers purple with:yellow
sneakers navy with:white sole:red
hightops metallic silver
sneakers platform white with:gold
slides black stripes
sneakers mint with:coral
hightops yellow
boots black laces
sneakers orange with:white
sneakers pink with:white
hightops blue
bag:
sportbag:white blue
sportbag:black lime
sportbag:white pink
backpack black
backpack coral
pouch jersey red
backpack camouflage:sage,khaki olive
sportbag:gold black
accessory:
cap:red,star white
cap:white,bolt navy
cap:black pink
visor white
headphones pink
headphones white
hairband red
hairband yellow stripes
beltbag black
beltbag lime
kneepads blue
kneepads fuchsia
helmet:white red
helmet:black yellow
kneesocks:red white
kneesocks:lime black
socks:blue white
legwarmers fuchsia knit
aviators:blue white
gloves black leather
warmerset pink stripes
armband:white,star red
armband:yellow,bolt black
cap orange
gloves red leather
beanie red
jewellery:
wristband:red
wristband:lime
studs:gold,star
studs:blue,bolt
hoops silver
watch:black silver
watch:pink
chain:yellow,bolt
links silver
charmbracelet:blue,star silver
prop:
racket:red,white
ball:orange,black
ball:white,black
dumbbell:pink
dumbbell:blue
yogamat:lilac,white
bottle:aqua,white
hoop:pink,white
skateboard:purple,lime
trophy:gold
wheelchair:
sport:yellow white frame:yellow
sport:red white frame:red
sport:lime black frame:lime
star:white navy stars:white frame:blue
sport:pink charcoal frame:fuchsia
discs:orange black frame:black
discs:red black stripes:white frame:white
star:gold black damask:gold frame:gold
companion:
husky:blue visor white
puppy:red cap:white red
dalmatian:lime
tiger headphones black
terrier:blue helmet:white blue
corgi:yellow hairband red
penguin
friend exotic_a Sporty_top_1 Sporty_bottom_6 Sporty_shoes_2 Sporty_accessory_6
friend male_a Sporty_top_7 TheCovershot_bottom_12 TheCovershot_shoes_7 Sporty_prop_2
jacket:
bomber sequin white stars:gold fur:gold embroidery:gold,champagne crystals:gold brass tee:black
top:
fitted sequin yellow scoop sidestripes:white
jacket:
puffer red hoodie:white
trousers:
joggers jersey white sidestripes:red drawstring
accessory:
cap:tan chocolate
)";
