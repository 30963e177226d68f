#include "sound/Scores.h"

// The dressing room, where players stay longest: warm chords, and a tune that asks and waits. After four bars
// of nothing but guitar it has its answer.
const std::string_view sound::stylingScore = R"(
== GameMusic/spgameplay_1, title Silk Thread, key G, metre 4/4, tempo 80, swing 56, broadening 25, form A B A2 C End, hall 2

vibes:     Vibraphone,          level  0,  pan  10, hall 30
flute:     Flute,               level -2,  pan -12, hall 36, swell 35, late -15
piano:     Rhodes EP,           level -4,  pan -18, hall 20, strum 6, late 6, from E3
guitar:    Nylon String Guitar, level -5,  pan  32, hall 22, from G3
strings:   Slow Strings,        level -11, pan  -6, hall 40, swell 25, late -90, highcut 6000, from B3
bass:      Acoustic Bass,       level -6,  pan   0, hall 6, lowcut 35, highcut 1200, late 6, root E1
octave:    Fingered Bass,       like bass, level -9, hall 6, lowcut 300, highcut 3000, late 6, root E2
kick:      Brush/Kick,          level -12, pan   0, hall 5, lowcut 40
rim:       Side Stick,          level -17, pan  15, hall 35, highcut 7000
shaker:    Shaker,              level -16, pan -25, hall 12

[A]
chords     | Gmaj9          | Em7            | C69            | D9sus          |
chords     | Bm7            | Em7            | Am7            | D9sus          |
vibes mp   | z2 D2 B3 A     | G6 z2          | z2 E2 c3 B     | A6 z2          |
vibes mp   | z2 F2 d3 c     | B4 G2 F2       | E2 G2 B2 c2    | A6 z2          |
piano p    | *----.*-       | *-------       |
guitar p   | ..1.2.3.       | 4.3.2.3.       |
bass mp    | 1-----3-       | 1----->-       |
kick p     | x.....x.       |
shaker p   | o.x.o.x.       |

[B]
chords     | Cmaj9          | Bm7            | Am7            | Gmaj9          |
chords     | Cmaj9          | B7             | Em7            | A9 D9sus       |
flute mp   | e4 d2 B2       | d4 B2 A2       | c3 B A2 G2     | B6 z2          |
flute mp   | e3 f g2 e2     | f4 ^d2 B2      | e4 z2 B2       | ^c2 B2 A4      |
vibes p    | Z              | z6 F A         | Z              | z2 D2 A2 B2    |
vibes p    | Z              | z6 A B         | z4 E2 G2       | Z              |
piano p    | *-----*-       |
strings pp | *-------       |
guitar p   | 1.2.3.2.       |
bass mp    | 1-----3-       | %              | %              | 1----->-       |
bass mp    | 1-----3-       | 1----->-       | 1-----3-       | 1---1->-       |
kick p     | x.....x.       |
rim p      | ......x.       |
shaker p   | o.x.o.x.       |

[A2 like A]
vibes mp   | z2 D2 B2 A B   | G6 z2          | z2 E2 c2 B c   | A4 z2 D2       |
vibes mp   | z2 F2 d3 c     | B3 A G2 E2     | E2 G2 B2 G2    | A2 G2 D4       |
flute p    | Z              | z4 B2 d2       | Z              | z4 c2 e2       |
flute p    | Z              | z4 e2 g2       | e6 d2          | c8             |
strings pp | *-------       |
rim p      | ......x.       |

[C]
chords     | Cmaj9          | Bm7            | Am7            | D9sus          |
piano p    | *-------       |
guitar mp  | 1.23.4.3       | 1.23.4.3       | 1.23.4.3       | 1.2.3.4.       |
bass p     | 1-------       | %              | %              | 1----->-       |
shaker p   | o.x.o.x.       |

[End]
chords     | D9             | G69            | G69            |
vibes mp   | z2 D2 B3 A     | G8-            | G8             |
flute p    | Z              | z4 B2 d2       | g8             |
piano p    | *-------       | *-------       | --------       |
strings pp | *-------       | *-------       | --------       |
guitar p   | 1.2.3.4.       | 1.2.3.4-       | --------       |
bass p     | 1----->-       | 1-------       | --------       |
shaker p   | o.x.o.x.       | o.......       | Z              |
)";
