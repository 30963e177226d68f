#include "wardrobe/themes/Themes.h"

const std::string_view womeninStyle = R"(hijabdress:
maxi cotton teal high long belt:gold hijab:cream
kaftan silk emerald damask:gold high bell hijab:emerald
maxi chiffon rose high bishop hijab:blush
gown satin midnight high trumpetsleeve crystalhem hijab:midnight
maxi linen sand high long buttons:cream hijab:white
empire chiffon lilac high bishop sprigs:white,violet hijab:lavender
column wool camel high long belt:chocolate hijab:cream
kaftan silk wine paisley:gold,rose high bell hijab:wine
maxi cotton navy dots high long roundcollar hijab:white
gown satin blush high bishop bow:blush crystalhem hijab:powder
maxi linen sage high long patchpockets hijab:cream
gown velvet plum high long hemband:gold neckband:gold hijab:gold
kaftan chiffon sky watercolour:white,blue high bell hijab:sky
maxi cotton terracotta floral:cream,mustard high long flounce:cream hijab:sand
dress:
maxi silk emerald wrap v long
kaftan silk turquoise ikat:coral,gold high bell
maxi cotton terracotta floral:cream,mustard high long
maxi cotton blue tiles:white,sky high long
column wool black high long cape:black chainbelt
maxi chiffon coral high bishop flounce
empire silk gold damask:cream high bell neckband:gold crystals
maxi cotton cream embroidery:rust,sage high long
kaftan silk wine paisley:gold,rose high bell
tea cotton blue tiles:white,sky square puff belt:white
skater silk turquoise ikat:coral,gold wrap v flutter
midi cotton terracotta floral:cream,mustard scoop cap belt:cognac
sheath silk wine paisley:gold,rose boat elbow chainbelt
maxi chiffon silver sprigs:white,ice high bishop
maxi satin silver wrap v long
maxi chiffon yellow floral:white,rust high bishop
midi cotton yellow sprigs:white,rust square puff belt:white
maxi wool plaid:rust,cream camel high long belt:cognac
maxi satin ivory overlace high long
skater cotton sage daisies:white,yellow square puff
tea satin emerald overlace boat elbow
kaftan silk gold damask:cream high bell crystalhem
maxi cotton blue roses:white,sky high long
maxi chiffon champagne sprigs:white,sand high bishop
kaftan silk midnight stars:gold high bell neckband:gold embroidery:gold,champagne
maxi linen white high long hemband:sky
midi cotton lemon gingham:mint v flutter belt:green
skater silk midnight stars:gold wrap v flutter
top:
tunic linen white high long embroidery:blue,sky
tunic silk emerald high bishop
tunic cotton sky stripes:white collar shirtneck long buttons:white
easy silk ivory high bishop neckbow
tunic chiffon rose high bell
easy knit camel rollneck high loose
tunic cotton mustard sprigs:white,rust high long
tunic silk navy paisley:gold,teal high long
oversized knit cream high loose hemrib cable
tunic linen sage high long patchpockets
jacket:
coat camel wool fur:cream rollneck:cream
trench sand rollneck:white
blazer emerald wool long rollneck:cream
cardigan mauve rollneck:white
blazer navy long brass rollneck:white
coat plum wool brass shawl rollneck:plum embroidery:rose,gold
top:
crop cotton sky stripes:white square puff
fitted silk navy paisley:gold,teal wrap v flutter
easy cotton mustard sprigs:white,rust square cap
tunic silk black damask:charcoal high long
tunic cotton red embroidery:white,cream high long
easy knit black rollneck high loose
oversized knit orange high loose hemrib cable
tunic linen orange high long patchpockets
tunic silk silver damask:white high bishop
easy knit silver rollneck high loose
jacket:
coat red wool fur:black rollneck:black
top:
tunic satin gold damask:cream high bishop
easy knit white rollneck high loose hemrib cable
jacket:
coat velvet chocolate shawl rollneck:cream
coat leather cognac rollneck:cream
blazer satin navy rollneck:white
skirt:
maxi satin emerald pleats
maxi wool camel
maxi cotton navy floral:rose,cream
maxi jeans denim buttons:gold
maxi chiffon blush
maxi linen terracotta flounce
maxi silk black damask:charcoal
trousers:
palazzo linen white
wide wool navy crease
palazzo silk emerald
wide linen sand belt:cognac
harem cotton rust
palazzo chiffon plum
wide jeans navy
culottes wool black
culottes cotton navy floral:rose,cream belt:cream
shorts jeans denim buttons:gold turnups
wide jeans red
palazzo silk red
palazzo satin silver
wide leather silver belt:black
wide linen yellow belt:cognac
palazzo cotton yellow floral:white,rust
palazzo metallic gold
shoes:
ballerinas gold bow:cream
loafers tan buckle
pumps kitten satin emerald round
ankleboots low cognac zip
slingbacks cream kitten pearls
brogues chocolate with:cream
mules low wine buckle
sneakers white with:gold
maryjanes navy suede
ballerinas plum velvet flower:gold
boots camel suede zip
sandals flat gold
pumps kitten orange suede
mules low green buckle
slingbacks purple kitten
ballerinas yellow bow:cream
pumps kitten pink round
bag:
satchel forest
hobo tan tassel
tote blush scarf:mauve
framepurse satin emerald
saddlebag chocolate
halfmoon cream
clutch velvet wine crystals:gold
bucket navy
accessory:
hijab chiffon rose
hijab silk teal paisley:gold,cream
hijab chiffon cream
hijab satin emerald
hijab cotton navy dots
hijab chiffon lavender watercolour:white,violet
hijab silk gold
hijab jersey black
hijab cotton terracotta sprigs:cream,mustard
hijab satin blush
turban plum satin
turban:emerald gold satin
turban cotton coral palms:white,mint
turban:gold midnight satin
turban silk white
turban cotton teal tiles:white,gold
roundglasses gold
cateyes:mocha tan
shawl:gold wine
longscarf cream
widebelt chocolate
gloves camel leather
brooch:leaf gold
sunhat:mustard sand
fedora:cognac camel wool
beret navy wool
longscarf orange
sunhat:cream sage
longscarf red knit
jewellery:
cuff:emerald
bangles:gold
ring:emerald
rings:ruby
watch:cognac
tennisbracelet:sky silver
charmbracelet:gold,moon
longpearls pearl
longchain:gold,moon
pearlbracelet pearl
prop:
book:forest,gold
bouquet:white,blush
coffee:wine
umbrella:mauve,white
palette:wine
lantern:gold
camera:tan
companion:
siamese
whitecat:emerald
parrot
owl roundglasses gold
bunny:gold
fox:teal
friend brdxl_a BossLady_dress_7 BossLady_shoes_5 BossLady_bag_1
friend brd_a WomeninStyle_dress_17 WomeninStyle_shoes_3 WomeninStyle_bag_3
hijabdress:
gown velvet emerald high trumpetsleeve hemband:gold embroidery:gold,champagne neckband:gold cape:gold hijab:champagne crystals:champagne
shoes:
ankleboots metallic silver block
)";
