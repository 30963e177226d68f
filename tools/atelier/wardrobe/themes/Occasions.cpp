#include "wardrobe/themes/Themes.h"

// What each event or challenge has for itself. The first piece is the finest, and is worn on its pictures.

const std::string_view lanternFestival = R"(dress:
column satin red high cap appliques:lantern,gold hemband:gold cape:ruby,gold
bubble organza gold sweetheart straps charmhem:lantern,red crystalhem
accessory:
flowerband:gold red
jewellery:
longdanglers:red,lantern gold
shoes:
pumps satin red bow:gold
)";

const std::string_view mermaidLagoon = R"(dress:
mermaid sequin blue sweetheart ombre:aqua appliques:shell,blush flounce:aqua crystals
trumpet sequin coral sweetheart straps appliques:shell,pink flounce:peach
crown:
pearlband:aqua
jewellery:
set:turquoise,shell pearl
shoes:
sandals metallic turquoise gem:ice
)";

const std::string_view frostFair = R"(dress:
princess velvet ice high long appliques:snowflake,white crystalhem cape:white,silver
jacket:
swingcoat velvet sky fur:white brass appliques:snowflake,white
crown:
ice:sky silver
shoes:
boots red fur:white laces:white
)";

const std::string_view desertCaravan = R"(hijabdress:
kaftan silk red embroidery:gold,teal high bishop cape:gold,sheer hijab:ivory
maxi chiffon violet high bishop appliques:star,gold hijab:lilac
jewellery:
layers:ruby,sun gold
shoes:
boots suede sand gem:turquoise
)";

const std::string_view funfairNights = R"(dress:
ball satin white bands:red,white sweetheart swags:red,gold appliques:star,gold
skater satin blue halter appliques:star,yellow
accessory:
tophat:gold red
jewellery:
bighoops:gold,star
shoes:
maryjanes patent red platform heart:white
)";

const std::string_view cityGames = R"(jacket:
trackjacket:gold satin white epaulettes brass tee:gold appliques:star,gold
trackjacket:white satin blue tee:white embroidery:white,silver
skirt:
skater satin white twobands:gold,gold
accessory:
ribbonsash:gold blue
jewellery:
chain:gold,disc
shoes:
hightops metallic yellow wings
)";

const std::string_view neonNights = R"(dress:
flapper sequin gold halter fringe:fuchsia crystals
sheath sequin lime oneshoulder appliques:bolt,yellow
accessory:
starglasses:fuchsia gold
jewellery:
longdanglers:lime,bolt gold
shoes:
sandals metallic gold platform anklestrap
)";

const std::string_view roseCup = R"(dress:
ball satin blush sweetheart offshoulder appliques:rosebud,red train:rose
tea organza blue heart puff appliques:rosebud,white
accessory:
sunhat:white,rosebud,white red
jewellery:
garland:ruby rose
shoes:
pumps satin blush flower:red
)";

const std::string_view grandRegatta = R"(jacket:
doublebreasted velvet navy epaulettes brass piping:gold
blazer satin white brass piping:gold shirt
trousers:
straight satin white sidestripes:gold crease
accessory:
sailorcap:gold white
jewellery:
chain:gold,anchor
shoes:
brogues white with:navy
)";

const std::string_view awardsNight = R"(dress:
mermaid sequin gold deepv crystals:white train:champagne
trumpet velvet royal oneshoulder crystals cape:midnight,silver
gown satin red sweetheart feathers-hem:ruby train:red
column chiffon white high crystals cape:white,sheer
crown:
tiara:ruby gold
jewellery:
set:ruby gold
shoes:
sandals metallic gold gem:ruby
)";

const std::string_view marketDay = R"(dress:
tea organza yellow square puff appliques:strawberry,red belt:red
midi cotton red lemons:yellow,green heart straps belt:yellow
accessory:
sunhat:red,strawberry,red yellow
jewellery:
danglers:red,strawberry
shoes:
ballerinas red flower:white
)";

const std::string_view midsummerMeadow = R"(dress:
ball organza lavender sweetheart straps appliques:butterfly,white overskirt:lilac,tulle
tea organza white heart puff appliques:flower,yellow
crown:
lushflowers:lavender mint
jewellery:
danglers:violet,butterfly
shoes:
ballerinas yellow flower:white
)";

const std::string_view witchingHour = R"(dress:
gown velvet black heart mutton appliques:moon,gold cape:purple,gold
skater sequin silver sweetheart appliques:star,violet
accessory:
witchhat:gold,moon black
jewellery:
statement:ruby,moon silver
shoes:
ankleboots velvet black buckle:gold
)";
