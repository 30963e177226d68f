#include "wardrobe/themes/Themes.h"

const std::string_view winterWonderland = R"(jacket:
coat red wool fur:black
puffer sky patent
duffle camel wool
parka olive
swingcoat emerald wool
coat white wool fur:white belt:white
puffer metallic silver
parka white fur:ice
swingcoat red plaid:black,white wool
coat midnight wool brass fur:grey
puffer pink hoodie:white
duffle navy wool rollneck:red
cardigan red snowflakes:white tee:white
cardigan cream cable tee:white
trench plum wool rollneck:cream belt:plum
coat wool teal cape fur:white
top:
easy knit red crew loose hemrib fairisle:white,forest
easy knit navy crew loose hemrib snowflakes:white
oversized knit cream high loose hemrib cable
easy knit white rollneck high loose hemrib fairisle:sky,navy
easy knit forest crew loose hemrib snowprint:white
fitted knit wine rollneck high long
boxy knit pink crew loose hemrib hearts:white
easy knit sky high balloon hemrib cable
oversized jersey grey hood loose kangaroo mountainprint:navy,sky
easy knit mustard crew loose hemrib argyle:chocolate,cream
fitted velvet emerald high long
easy knit mocha crew loose hemrib fairisle:white,cream
oversized knit chocolate high loose hemrib cable
easy knit orange crew loose hemrib fairisle:white,rust
oversized knit apricot high loose hemrib cable
jacket:
coat suede cognac fur:cream rollneck:cream
duffle plaid:cream,rust chocolate wool rollneck:cream
swingcoat orange wool fur:cream
top:
easy knit navy stripes:white boat loose hemrib
easy knit black crew loose hemrib fairisle:white,grey
jacket:
coat black wool fur:grey belt:black
puffer yellow patent
puffer metallic gold
coat silver wool fur:white
top:
easy knit pink stripes:white crew loose hemrib
easy knit white roses:rose,sage crew loose hemrib
easy sequin gold crew long
dress:
midi knit red high loose belt:black
skater velvet wine heart mutton
aline wool forest plaid:red,cream crew long lacecollar
sheath knit cream high loose cable
tea velvet midnight heart long crystalhem
midi wool grey fairisle:red,white crew loose
gown satin ice sweetheart offshoulder crystals appliques:snowflake,white
skater velvet red straight long feathers-hem:white crystals
aline wool red high long buttons:gold hemband:white
gown velvet sky high long cape:white crystalhem
babydoll velvet emerald lacecollar crew bigpuff
gown velvet black high long feathers-hem:grey
gown velvet red high long feathers-hem:white
skater velvet white high long feathers-hem:white crystalhem train:white
gown velvet silver high long feathers-hem:white
skater satin silver heart long:silver,sheer crystals feathers-hem:white
skater velvet red high long hipbow:white crystalhem
skirt:
skater plaid:navy,cream red wool
midi wool charcoal pleats
aline corduroy rust buttons:gold
mini velvet wine
midi wool forest plaid:red,cream
circle velvet midnight
aline wool grey fairisle:red,white
trousers:
slim jeans navy
slim corduroy chocolate
leggings knit grey
straight wool plaid:black,white red
slim leather black
joggers knit cream drawstring:red
cargo wool olive legpockets
leggings jersey navy snowflakes:white
slim corduroy mustard
leggings knit mustard cable
leggings knit pink
joggers knit pink drawstring:white
slim corduroy rose
leggings knit purple
slim corduroy plum
joggers knit yellow drawstring:white
slim corduroy yellow
slim metallic gold
shoes:
boots camel suede fur
kneeboots wine suede
ankleboots black fur:grey zip
boots cognac laces
boots white fur with:sky laces:sky
kneeboots low black fur:black
boots red laces:white fur:white
ankleboots low grey suede fur
boots chocolate fur buckle
kneeboots low navy suede snowflakes:white
ankleboots block forest suede zip
hightops red fur
loafers plum velvet pompon:white
ankleboots low white fur:white
boots silver metallic fur:white
boots orange laces:cream fur:cream
ankleboots block yellow suede zip
kneeboots low pink suede fur:white
bag:
bucket wine suede
backpack red plaid:navy,cream
hobo suede camel pompon:white
pouch velvet emerald
satchel chocolate
vanity white pompon:sky
saddlebag forest
doctorbag red
accessory:
beanie:white navy
beanie mustard
beanie:red white fairisle:red,forest
earmuffs lilac
earmuffs white
scarf red fairisle:white,green
scarf cream cable
longscarf grey knit
mittens:white red snowflakes
mittens:white sky
gloves:grey black leather
santahat red
antlers red
elfhat:white green
skigoggles:blue white
capelet:white red velvet
legwarmers cream cable
poncho:cream red fairisle:white,forest
stole white
winterset:white red snowflakes
winterset:navy cream
gloves:white gold leather
longscarf green stripes:white knit
scarf plum cable
jewellery:
chain:ice,snowflake silver
danglers:ice,snowflake silver
studs:ice,snowflake silver
choker:ice midnight
tennisbracelet:ice silver
pearls pearl
danglers:red,bow
charmbracelet:ice,snowflake silver
studs:emerald,gem
ring:ice silver
danglers:gold,star
prop:
snowglobe:red
snowboard:blue,yellow
candycane:red
gift:red,gold
lantern:gold
coffee:red
teddy:tan,red
lollipop:red,white
crown:
ice:ice silver
ice:lilac silver
tiara:ice silver
stars:ice silver
pearlband silver
lushflowers:red white
companion:
husky:red beanie:white red
penguin earmuffs red
fox:red santahat red
panda beanie:red white
whitecat:sky earmuffs sky
owl
bunny antlers red
friend fg_a WinterWonderland_top_7 WinterWonderland_bottom_8 WinterWonderland_shoes_1 WinterWonderland_accessory_1
friend male_a WinterWonderland_top_19 TheCovershot_bottom_7 TheCovershot_shoes_11 TheCovershot_accessory_4
jacket:
coat velvet ice long fur:white cape:royal blossoms:white crystalhem:white crystals:white
dress:
tea velvet forest heart long embroidery:white,mint lacehem
)";
