#include "wardrobe/themes/Themes.h"

const std::string_view bossLady = R"(dress:
pencil wool navy boat short belt:cognac
pencil wool charcoal pinstripe:white square threequarter
aline cotton white v short collar buttons:navy belt:navy
sheath tweed:rose,white blush crew cap piping:white
tulip silk emerald wrap v threequarter
pencil wool red high long belt:black
midi silk cream dots:black high bishop neckbow:black
shift wool camel crew long patchpockets
midi cotton sky stripes:white v elbow collar buttons:white belt:tan
pencil wool black boat cap yokeblock:white
aline wool plum crew long belt:gold
column jersey black rollneck high long chainbelt crystals:gold
pencil wool teal sweetheart broadstraps peplum
midi wool grey houndstooth:black high long belt:black
aline linen sage v flutter buttons:cream
pencil leather wine square cap
midi satin black wrap v bishop
jacket:
blazer navy wool
blazer pink wool shirt:white
doublebreasted white wool brass blouse:navy
doublebreasted emerald wool brass
blazer charcoal pinstripe:white shirt:white
cropjacket tweed:navy,white cream piping:navy brass
cropjacket tweed:rose,white pink piping:white brass
blazer camel herringbone:chocolate rollneck:cream
blazer red wool peaked brass piping:gold blouse:white
trench camel
coat grey wool rollneck:black
waistcoat charcoal shirt:white
blazer lilac open tee:white
doublebreasted plaid:chocolate,cream tan brass rollneck:chocolate
top:
easy silk ivory high bishop neckbow
easy cotton sky collar shirtneck long buttons:white
fitted knit black rollneck high long
easy silk blush v bishop
easy cotton white collar shirtneck long buttons:navy tie:navy
fitted silk emerald cowl cap
easy silk navy dots high long neckbow:navy
peplum cotton white square short
easy cotton white stripes:blue collar shirtneck threequarter buttons:white
fitted knit camel v long
easy silk wine jabot:cream high long
easy chiffon lilac high balloon
easy silk gold high bishop neckbow
fitted knit orange v long
easy silk yellow v bishop
jacket:
blazer satin gold damask:cream blouse:ivory
blazer orange wool blouse:cream
cropjacket tweed:mustard,white lemon piping:white brass
blazer leather white piping:gold corsage:gold brass blouse:black
coat camel wool fur:cream rollneck:cream
coat navy wool brass epaulettes piping:gold lapels:gold blouse:white
blazer sequin midnight blouse:white
top:
easy knit sage v loose hemrib
easy cotton pink stripes:white collar shirtneck long buttons:white
jacket:
blazer velvet plum blouse:white
top:
easy silk white checks:black v long
skirt:
pencil wool black
pencil wool grey pinstripe:white
pencil tweed:rose,white pink
midi satin emerald pleats
pencil leather wine
aline wool camel buttons:gold
midi wool navy plaid:red,cream pleats
pencil houndstooth:black cream
aline suede cognac beltbuckle:chocolate
trousers:
straight wool navy crease
straight wool charcoal pinstripe:white crease
wide linen cream crease belt:cognac
wide wool black crease
cropped wool red crease
straight wool pink crease
palazzo silk emerald sash
culottes wool camel crease belt:chocolate
slim wool grey plaid:black,white
wide wool white crease belt:black
wide satin gold damask:cream crease
cropped metallic gold crease
cropped wool orange crease
wide wool orange crease belt:cognac
wide satin plum crease
straight velvet purple crease
culottes wool lilac crease belt:plum
cropped wool yellow crease
wide wool yellow crease belt:white
straight jeans denim belt:cognac
wide jeans white
slim leather white
shoes:
pumps black
pumps navy suede
pumps red patent
slingbacks cream with:black pointed
loafers cognac buckle
loafers black patent buckle:silver
brogues tan with:cream
mules chocolate buckle
ankleboots black zip
kneeboots chocolate low zip
maryjanes emerald patent
pumps kitten leopard tan
slingbacks grey buckle:silver
ballerinas black bow:black
sneakers white with:navy
sneakers platform black with:white
pumps purple suede
slingbacks red buckle
pumps kitten pink
bag:
tote cognac scarf:red
tote black
satchel forest
doctorbag wine
briefcase charcoal
saddlebag chocolate
chainbag cream
baguette red patent
halfmoon camel
tote plaid:chocolate,cream tan
accessory:
roundglasses black
squareglasses tan
cateyes wine
neckscarf silk navy dots
neckscarf silk red paisley:white,navy
belt cognac
widebelt black
beret red wool
scarf camel plaid:chocolate,white
gloves black leather
brooch:flower gold
brooch:bee gold
longscarf grey knit
jewellery:
pearls pearl
studs:pearl,pearldrop
chain:gold,disc
layers
links gold
watch:cognac
watch:black silver
hoops
danglers:emerald,gem
cuff:navy
ring:emerald
pearlbracelet pearl
prop:
coffee:emerald
laptop:silver,pink
folder:red
book:navy,gold
phone:black,white
umbrella:navy,cream
trolley:charcoal,white
jacket:
tuxedo velvet black long lapels:gold brass blossoms:gold crystals:champagne cape:ruby blouse:white
doublebreasted velvet white long brass lapels:gold cape:gold embroidery:gold,champagne crystals:champagne epaulettes blouse:black
)";
