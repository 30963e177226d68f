#include "wardrobe/themes/Themes.h"

const std::string_view theCovershot = R"(top:
fitted cotton white crew short
easy cotton navy stripes:white boat long
easy cotton sky collar shirtneck long buttons:white
easy cotton white collar shirtneck long buttons:white tie:navy
easy linen white collar shirtneck long buttons:sand
easy cotton red plaid:navy,cream collar shirtneck long buttons:white
easy knit camel crew loose hemrib cable
boxy jersey grey hood loose kangaroo
easy cotton palms:white,mint teal collar shirtneck short buttons:white
easy knit navy v loose hemrib argyle:wine,grey
fitted knit black rollneck high long
easy cotton black crew short starprint:white,grey
easy cotton forest collar shirtneck short buttons:white
boxy cotton mustard crew short sunprint:rust,cream
easy knit red crew loose hemrib fairisle:white,forest
easy cotton pink hibiscus:white,coral collar shirtneck short buttons:white
easy cotton white jabot high bishop
jacket:
blazer navy wool
blazer charcoal wool shirt:white tie:wine
doublebreasted grey pinstripe:white shirt:white
tuxedo black lapels:black bowtie
tuxedo white lapels:black bowtie
tuxedo velvet wine lapels:black bowtie
blazer camel herringbone:chocolate shirt:sky
waistcoat plaid:chocolate,cream tan shirt:white bowtie:wine
biker black leather
jeanjacket jeans denim tee:white
bomber olive satin tee:white
trench camel shirt:white
coat charcoal wool rollneck:black
duffle navy wool rollneck:cream
cardigan forest shirt:white
puffer orange hoodie:grey
blazer sky linen open tee:white
trackjacket:white red
biker suede tan tee:white
blazer wine damask:plum shirt:black
top:
easy satin plum collar shirtneck long buttons:black
jacket:
blazer velvet purple lapels:black shirt:white
waistcoat plum damask:purple shirt:white bowtie:purple
top:
oversized linen white v loose embroidery:sand,tan
easy linen lavender collar shirtneck long buttons:white
boxy jersey black hood loose kangaroo
easy metallic gold collar shirtneck long buttons:white
jacket:
biker leather red tee:white
tuxedo velvet black damask:charcoal lapels:black bowtie
blazer velvet emerald lapels:black shirt:white
doublebreasted velvet gold damask:champagne shirt:white
trench yellow shirt:white
blazer velvet royal lapels:navy shirt:white
top:
easy linen yellow collar shirtneck short buttons:white
jacket:
tuxedo white lapels:white corsage:red bowtie
trousers:
straight wool navy crease
tapered wool charcoal crease
wide wool grey pinstripe:white crease
straight wool black crease sidestripes:charcoal
straight wool white crease
slim jeans denim
slim jeans black ripped
baggy jeans navy turnups:sky
tapered cotton sand belt:cognac
wide linen white pinstripe:camel drawstring:camel
cargo cotton olive legpockets
joggers jersey grey drawstring
bermuda cotton navy belt:tan
bermuda linen sand plaid:white,chocolate
slim leather black
flared corduroy chocolate belt:cognac
tapered wool camel plaid:chocolate,cream crease
straight velvet wine crease sidestripes:gold
shorts cotton coral palms:white,peach drawstring
straight velvet gold damask:champagne crease
tapered cotton mustard belt:cognac
wide linen yellow pinstripe:white drawstring:white
straight wool yellow plaid:white,mustard crease
cropped linen pink drawstring:white turnups:white
tapered wool rose crease
shorts cotton pink hibiscus:white,coral drawstring
flared velvet purple crease
wide wool plum pinstripe:lilac crease
straight velvet navy crease belt:tan turnups:tan
shoes:
brogues cognac with:cream
brogues black
brogues navy suede with:white
loafers chocolate buckle
loafers black patent
loafers velvet wine buckle
sneakers white with:navy
sneakers grey with:red
hightops black
hightops red
boots cognac laces
boots black laces
ankleboots low round tan suede
ankleboots low round black zip
slides black stripes
loafers white buckle
brogues purple suede
hightops yellow
brogues green with:cream
loafers pink suede
brogues sand suede with:white
bag:
briefcase charcoal
briefcase cognac
satchel chocolate
backpack olive
backpack navy
sportbag:white blue
suitcase tan
saddlebag black
accessory:
fedora:black grey wool
fedora:wine camel wool
beanie mustard
beanie navy
cap:navy,anchor white
cap:black black
beret black wool
tophat:black black
cowboyhat tan
boater:navy cream
headphones black
roundglasses cognac
squareglasses black
aviators:black gold
squareglasses:black black
scarf grey plaid:wine,white
longscarf navy knit
bandana red paisley:white,black
belt cognac
belt:silver black
gloves black leather
sailorcap white
gentleset:white black
wristribbon:gold,crown wine
brooch:flower white
bandana sand paisley:white,cognac
jewellery:
watch:cognac
watch:black silver
watch:navy silver
links silver
chain:silver,disc silver
chain:gold,anchor
studs:silver,gem silver
ring:black silver
otherring:ruby,gem
wristband:red
longchain:silver,key silver
cuff:black silver
prop:
guitar:cognac
guitar:black
coffee:forest
camera:black
skateboard:red,white
surfboard:navy,white
umbrella:black,tan
book:wine,gold
ball:orange,black
rose:red
trolley:navy,white
microphone:silver
companion:
husky:navy
corgi:forest boater:navy cream
terrier:navy fedora:black grey wool
puppy:blue
owl tophat:black black
parrot
friend brdxl_a BohoGirl_dress_5 BohoGirl_shoes_5 BohoGirl_accessory_1
friend brm_a WomeninStyle_dress_4 WomeninStyle_shoes_1
jacket:
tuxedo velvet midnight damask:gold lapels:gold brass embroidery:gold,champagne shirt:white bowtie
)";
