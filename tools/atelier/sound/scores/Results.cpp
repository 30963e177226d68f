#include "sound/Scores.h"

// The results: lights on, confetti, and the call as a fanfare that is too pleased to stand still. The
// trombone brings it in, the flute turns it over, the horns talk back, and then all throw it into the air.
const std::string_view sound::resultsScore = R"(
== GameMusic/genericgameplay_1, title Confetti, key D, metre 4/4, tempo 124, broadening 12, form A A2 B A3 End, hall 1.5

brass:     Trombone,            level  0,  pan -12, hall 28, swell 10, touch 88, late -20
horns:     French Horns,        level -5,  pan  20, hall 30, late -35
flute:     Flute,               level -2,  pan  12, hall 30, swell 20, late -15
marimba:   Marimba,             level -4,  pan  30, hall 22, from A4
piano:     Yamaha Grand Piano,  level -5,  pan -28, hall 16, touch 70, from F3
strings:   Strings,             level -8,  pan   8, hall 34, swell 20, late -80, highcut 6000, from D4
bells:     Glockenspiel,        level -12, pan  22, hall 34
bass:      Fingered Bass,       level -6,  pan   0, hall 4, lowcut 35, highcut 1500, touch 80, root E1
octave:    Fingered Bass,       like bass, level -9, hall 4, lowcut 300, highcut 3000, touch 80, root E2
kick:      Kick,                level -8,  pan   0, hall 5, lowcut 40, highcut 5000
clap:      Clap,                level -12, pan  10, hall 30, highcut 8000
tambourine: Tambourine,         level -18, pan -25, hall 16
shaker:    Shaker,              level -16, pan  25, hall 10

[A]
chords     | D              | D/F#           | G              | A              |
chords     | D              | Bm7            | Em7 A7         | D              |
brass mf   | .A,.A, F3 E D2 | .D.D A3 F D2   | .B,.B, G3 F E2 | A2 .G.F E4     |
brass mf   | .A,.A, F3 E F2 | .D.F B3 A F2   | G3 F E2 C2     | D4 z4          |
flute p    | Z              | z6 .f.g        | a4 z4          | z6 .c.e        |
flute p    | a4 z4          | Z              | Z              | z2 .d.f a2 z2  |
marimba p  | 1.23.12.       |
piano p    | .*.*.*.*       |
bass mp    | 1-.11-3-       | %              | %              | 1-.11->-       |
bass mp    | 1-.11-3-       | %              | 1-.11-.1       | 1-.13->-       |
kick mp    | x...x...       |
clap mp    | ..x...x.       |
shaker p   | xoxoxoxo       |

[A2 like A]
flute mf   | .A.A f2 .f.e d2 | .d.d a2 .a.f d2 | .B.B g2 .g.f e d | c2 e2 .a.g e2 |
flute mf   | .A.d f3 g f2   | .d.f b3 a f2   | g2 .b.g e2 c2  | d2 .f.a d'2 z2 |
brass p    | F4 D4          | A,4 D4         | D4 G4          | E4 C4          |
brass p    | F4 A4          | F4 D4          | B,4 C4         | D2 z6          |
strings p  | *-------       |
tambourine p | ..x...x.     |

[B]
chords     | G              | D/F#           | Em7            | A7             |
chords     | G              | F#m7 B7        | Em7            | A7sus A7       |
flute mp   | b3 a g2 d2     | a3 g f2 z2     | g3 f e2 B2     | c4 z4          |
flute mp<mf| b2 .a.b d'2 b2 | c'3 a f2 ^d2   | e2 g2 b2 g2    | a4 g2 e2       |
horns mp   | Z              | z4 .F.F A2     | Z              | z2 .E.E .G.G A2 |
horns mp   | D4 G4          | A4 B4          | G4 E4          | z2 .E.E .G.G A2 |
strings p<mp | *-------     | %              | %              | %              |
strings mp | *-------       | %              | %              | %              |
marimba p  | 1.2.3.2.       |
piano p    | *--*--*-       |
bass mp    | 1---1->-       |
kick mp    | x...x...       | %              | %              | %              |
kick mp    | x...x...       | %              | x...x...       | x.x.x.x.       |
shaker p   | xoxoxoxo       |

[A3 like A2]
chords     | D              | D/F#           | G              | A              |
chords     | D              | Bm7            | Em7 A7         | Bm7            |
brass f    | .A,.A, F3 E D2 | .D.F A3 B A2   | .G.A B3 A G2   | A2 .G.F E2 A2  |
brass f    | .A,.D F3 E D2  | .F.G B3 A F2   | G2 .F.G E2 C2  | D4 z4          |
flute mf   | z4 .a.b a2     | z4 .a.g f2     | d'3 b g2 z2    | e2 c2 e2 a2    |
flute mf   | z4 .a.b d'2    | d'3 b f2 z2    | b3 a g2 e2     | f2 .d.f b2 z2  |
horns mp   | D4 F4          | F4 D4          | D4 G4          | E4 C4          |
horns mp   | F4 A4          | D4 F4          | B,4 E4         | F4 z4          |
bells p    | Z              | z4 a d' f' z   | Z              | z4 a c' e' z   |
bells p    | Z              | z4 b d' f' z   | Z              | z4 b d' f' z   |

[End]
chords     | G              | A7             | D              | D              | D         |
brass f    | .B,.B, G3 F G2 | A2 .G.F E2 C2  | .A,.A, F3 E D2 | D8-            | D8        |
flute mf   | b3 a g2 b2     | c'2 .b.a g2 e2 | .A.A f3 e d2   | a8-            | a8        |
horns mp   | D4 D4          | E4 E2 G2       | Z              | F8-            | F8        |
bells p    | Z              | Z              | Z              | f' a' d' f' a'4 | Z        |
strings mp>p | *-------     | *-------       | *.......       | *-------       | --------  |
marimba p  | 1.23.12.       | 1.23.12.       | 1.......       | 1234567-       | Z         |
piano mp   | .*.*.*.*       | .*.*.*.*       | *.......       | *-------       | --------  |
bass mp    | 1-.11-3-       | 1-.11->-       | 1.......       | 1-------       | --------  |
kick mp    | x...x...       | x.x.x.x.       | x.......       | x.......       | Z         |
clap mp    | ..x...x.       | ..x...x.       | Z              | x.......       | Z         |
tambourine p | ..x...x.     | ..x...x.       | Z              | x.......       | Z         |
shaker p   | xoxoxoxo       | xoxoxoxo       | Z              | Z              | Z         |
)";
