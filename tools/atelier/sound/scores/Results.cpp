#include "sound/Scores.h"

// The results: lights on, confetti, and the call as a fanfare that is too pleased to stand still.
const std::string_view sound::resultsScore = R"(
== GameMusic/genericgameplay_1, title Confetti, key D, metre 4/4, tempo 124, form A A2 B A3, hall 1.5

brass:     Trombone,            level  0,  pan -12, hall 28, swell 10, touch 88, late -20
horns:     French Horns,        level -5,  pan  20, hall 30, late -35
flute:     Flute,               level -2,  pan  12, hall 30, swell 20, late -15
marimba:   Marimba,             level -4,  pan  30, hall 22, from A4
piano:     Yamaha Grand Piano,  level -5,  pan -28, hall 16, touch 70, from F3
strings:   Strings,             level -8,  pan   8, hall 34, swell 20, late -80, highcut 6000, from D4
bells:     Glockenspiel,        level -12, pan  22, hall 34
bass:      Fingered Bass,       level -6,  pan   0, hall 4, lowcut 35, highcut 1500, touch 80, root E1
kick:      Kick,                level -8,  pan   0, hall 5, lowcut 40, highcut 5000
clap:      Clap,                level -12, pan  10, hall 30, highcut 8000
tambourine: Tambourine,         level -18, pan -25, hall 16
shaker:    Shaker,              level -16, pan  25, hall 10

[A]
chords     | D              | D/F#           | G              | A              |
chords     | D              | Bm7            | Em7 A7         | D              |
brass mf   | .A,.A, F3 E D2 | .D.D A3 F D2   | .B,.B, G3 F E2 | A2 .G.F E4     |
brass mf   | .A,.A, F3 E D2 | .D.D A3 F B,2  | G3 F E2 C2     | D4 z4          |
flute p    | .A.A f3 e d2   | .d.d a3 f d2   | .B.B g3 f e2   | a2 .g.f e4     |
flute p    | .A.A f3 e d2   | .d.d a3 f B2   | g3 f e2 c2     | d4 z4          |
marimba p  | 1.23.12.       |
piano p    | .*.*.*.*       |
bass mp    | 1-.11-3-       | %              | %              | 1-.11->-       |
bass mp    | 1-.11-3-       | %              | 1-.11-.1       | 1-.13->-       |
kick mp    | x...x...       |
clap mp    | ..x...x.       |
shaker p   | xoxoxoxo       |

[A2 like A]
flute mp   | Z              | z4 .a.g f2     | Z              | z4 .e.g a2     |
flute mp   | Z              | z4 .f.a b2     | Z              | z2 .d.f a2 z2  |
strings p  | *-------       |
tambourine p | ..x...x.     |

[B]
chords     | G              | D/F#           | Em7            | A7             |
chords     | G              | F#m7 B7        | Em7            | A7sus A7       |
flute mp   | b3 a g2 d2     | a3 g f2 d2     | g3 f e2 B2     | e4 c4          |
flute mp<mf| b3 a g2 d2     | a3 f ^d2 f2    | g2 f2 g2 b2    | a4 g2 e2       |
horns mp   | Z              | Z              | Z              | z2 .e.e .g.g a2 |
horns mp   | Z              | Z              | Z              | z4 .e.e a2     |
strings p<mp | *-------     | %              | %              | %              |
strings mp | *-------       | %              | %              | %              |
marimba p  | 1.2.3.2.       |
piano p    | *--*--*-       |
bass mp    | 1---1->-       |
kick mp    | x...x...       | %              | %              | %              |
kick mp    | x...x...       | %              | x...x...       | x.x.x.x.       |
shaker p   | xoxoxoxo       |

[A3 like A2]
horns mp   | .F.F d3 c d2   | .A.A f3 d f2   | .D.D B3 A G2   | c2 .B.A c4     |
horns mp   | .F.F d3 c d2   | .F.F f3 d f2   | B3 A G2 E2     | F4 z4          |
bells p    | Z              | z4 a d' f' z   | Z              | z4 a c' e' z   |
bells p    | Z              | z4 b d' f' z   | Z              | z2 d f a d' z2 |
)";
