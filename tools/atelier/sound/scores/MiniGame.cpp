#include "sound/Scores.h"

// The mini-games: somebody tiptoes through the wardrobe. The call comes on its toes, and the marimba answers
// from another corner each time; only in the middle does anyone dare to stand still and sing. The last step
// finds the light on.
const std::string_view sound::miniGameScore = R"(
== GameMusic/minigameplay_1, title Odd Socks, key G, metre 4/4, tempo 112, swing 57, broadening 15, form A A2 B A3 End, hall 1.4

clarinet:  Clarinet,            level  0,  pan -12, hall 24, swell 15, late -15
flute:     Flute,               level -4,  pan  14, hall 30, swell 25, late -15
marimba:   Marimba,             level -4,  pan  34, hall 24
pizz:      Pizzicato Section,   level -5,  pan -30, hall 26, late -30, from D4
strings:   Slow Strings,        level -11, pan   8, hall 38, swell 25, late -90, highcut 6000, from B3
bells:     Glockenspiel,        level -13, pan -20, hall 34
bass:      Acoustic Bass,       level -6,  pan   0, hall 6, lowcut 35, highcut 1500, touch 70, root E1
octave:    Fingered Bass,       like bass, level -9, hall 6, lowcut 300, highcut 3000, touch 70, root E2
kick:      Brush/Kick,          level -12, pan   0, hall 6, lowcut 40
block:     Low Woodblock,       level -18, pan  22, hall 30, highcut 5000
shaker:    Shaker,              level -17, pan -24, hall 10

[A]
chords     | G              | Em             | Am7            | D7             |
chords     | G              | B7             | C D7           | G              |
clarinet mp| .D.D B2 .A.G z2 | .E.E B2 .A.G z2 | .E.E c2 .B.A z2 | .F.F A2 c2 z2 |
clarinet mp| .D.D B2 .A.G z2 | .F.F ^d2 .B.A z2 | G2 e2 .d.c A2 | G2 z6          |
marimba p  | z6 .b.d'       | z6 .g.b        | z6 .a.c'       | z6 .a.f        |
marimba p  | z6 .b.d'       | z6 .f.b        | Z              | z2 .g.b .d'2 z2 |
pizz p     | ..*...*.       |
bass mp    | 1---3---       | %              | %              | 1---3->-       |
bass mp    | 1---3---       | 1---3->-       | 1---1->-       | 1---3---       |
kick p     | x...x...       |

[A2 like A]
flute p    | g6 z2          | g6 z2          | g6 z2          | f6 z2          |
flute p    | g6 z2          | a6 z2          | g4 f4          | g4 z4          |
block p    | ..x...x.       |
shaker p   | x.xox.xo       |

[B]
chords     | Em             | Bm7            | C              | G/B            |
chords     | Am7            | A7             | D7sus          | D7             |
flute f    | B2 g3 f e2     | A2 f3 e d2     | G2 e3 d c2     | d6 z2          |
flute f    | c3 d e2 c2     | ^c3 d e2 g2    | a4 g4          | f4 z4          |
clarinet pp| G8             | F8             | E8             | G4 .B.G D2     |
clarinet pp| E8             | E8             | G8             | F4 .A.F D2     |
strings pp<p | *-------     | %              | %              | %              |
strings p  | *-------       | %              | %              | %              |
marimba p  | Z              | Z              | Z              | z4 z .g.b d'   |
marimba p  | Z              | Z              | Z              | z4 z .a.c' d'  |
bass mp    | 1-------       | 1---3---       | 1-------       | 1---1->-       |
bass mp    | 1---3---       | %              | %              | %              |
shaker p   | o...o...       |

[A3 like A2]
flute mp   | .d.d b2 .a.g z2 | .e.e b2 .a.g z2 | .e.e c'2 .b.a z2 | .f.f a2 c'2 z2 |
flute mp   | .d.d b2 .a.g z2 | .f.f b2 .b.a z2 | g2 e2 .d.c f2   | g2 z6          |
strings pp | *-------       |
bells p    | Z              | z6 .g.b        | Z              | z6 .f.a        |
bells p    | Z              | z6 .f.b        | Z              | z4 d' z3       |

[End]
chords     | C D7           | G              | G6             | G6             |
clarinet pp | .E.E e2 .d.c F2 | G2 z6        | D8-            | D8             |
flute pp   | Z              | Z              | b8-            | b8             |
marimba p  | Z              | z2 .g.b .d'2 z2 | z .g.b.d' g'4 | Z              |
bells p    | Z              | Z              | z4 d' g'3      | Z              |
pizz p     | ..*...*.       | ..*.....       | *.......       | Z              |
strings pp | *-------       | *-------       | *-------       | --------       |
bass mp    | 1---1->-       | 1---3...       | 1-------       | --------       |
kick p     | x...x...       | x.......       | x.......       | Z              |
)";
