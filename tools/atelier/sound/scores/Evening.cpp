#include "sound/Scores.h"

// A second tune for the dressing room: a bossa nova for the hour before going out. The call leans back on the
// beat and comes to rest on the softest tones of each chord, the last one a semitone above home.
const std::string_view sound::eveningScore = R"(
== GameMusic/spgameplay_2, title Velvet Hour, key D, metre 4/4, tempo 92, broadening 20, form A B A2 C End, hall 1.9

flute:     Flute,               level  0,  pan -10, hall 34, swell 35, late -10
vibes:     Vibraphone,          level -2,  pan  16, hall 30
guitar:    Nylon String Guitar, level -3,  pan -30, hall 18, strum 7, touch 85, from A3
piano:     Rhodes EP,           level -7,  pan  28, hall 24, strum 6, from F#3
strings:   Slow Strings,        level -11, pan   8, hall 40, swell 25, late -90, highcut 6000, from B3
bass:      Acoustic Bass,       level -6,  pan   0, hall 6, lowcut 35, highcut 1200, late 5, root E1
octave:    Fingered Bass,       like bass, level -9, hall 6, lowcut 300, highcut 3000, late 5, root E2
kick:      Brush/Kick,          level -13, pan   0, hall 5, lowcut 40
rim:       Side Stick,          level -17, pan  14, hall 32, highcut 7000
shaker:    Shaker,              level -16, pan -22, hall 12

[A]
chords     | Dmaj9          | Bm7            | Em7            | A9             |
chords     | F#m7           | B7b9           | Em7            | A9sus          |
flute mp   | A f3 e3 d      | c6 z2          | B g3 f3 e      | f6 z2          |
flute mp   | A f3 e3 c      | =c6 z2         | B d3 e3 g      | e6 z2          |
guitar p   | *--*--*-       | .*--*-*-       |
bass mp    | 1--33--1       |
kick p     | x..xx..x       |
shaker p   | xooxooxo       |

[B]
chords     | Gmaj9          | F#m7           | Em7            | Dmaj9          |
chords     | Gmaj9          | Gm6            | F#m7 B7b9      | Em7 A9sus      |
vibes mp   | z2 B2 d2 f2    | e4 c4          | z2 G2 B2 d2    | c4 A4          |
vibes mp   | z2 B2 d2 f2    | g4 e4          | f4 ^d4         | e4 d4          |
piano p    | *-------       |
strings pp | *-------       |
guitar p   | *--*--*-       | .*--*-*-       |
bass mp    | 1--33--1       | %              | %              | %              |
bass mp    | 1--33--1       | %              | 1---1---       | 1---1---       |
kick p     | x.......       |
rim p      | x..x..x.       | ..x..x..       |
shaker p   | xooxooxo       |

[A2 like A]
vibes p    | Z              | z4 F2 A2       | Z              | z4 G2 B2       |
vibes p    | Z              | z4 ^D2 A2      | Z              | z4 D2 G2       |
strings pp | *-------       |
rim p      | x..x..x.       | ..x..x..       |

[C]
chords     | Dmaj9          | Gmaj9          | Em7            | A9sus          |
guitar mp  | *--*--*-       | .*--*-*-       |
piano p    | *-------       |
bass p     | 1-------       |
shaker p   | xooxooxo       |

[End]
chords     | Dmaj9          | Ebmaj9         | D69            | D69            |
flute mp   | A f3 e3 d-     | d6 z2          | f8-            | f8             |
vibes p    | Z              | z2 _b2 g2 =f2  | d8-            | d8             |
guitar p   | *--*--*-       | .*--*-*-       | *-------       | --------       |
piano p    | *-------       | *-------       | *-------       | --------       |
strings pp | *-------       | *-------       | *-------       | --------       |
bass p     | 1--33--1       | 1--33--1       | 1-------       | --------       |
kick p     | x..xx..x       | x..xx..x       | x.......       | Z              |
shaker p   | xooxooxo       | xooxooxo       | x.......       | Z              |
)";
