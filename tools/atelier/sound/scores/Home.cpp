#include "sound/Scores.h"

// The home screen: a stroll along the shop windows on a free morning. The call springs off the beat; in the
// middle the reed thinks it over and the flute climbs back to it. At the end all stop to hear it once more.
const std::string_view sound::homeScore = R"(
== GameMusic/intro_2, title Sunny Side of the Street, key D, metre 4/4, tempo 112, swing 55, broadening 15, form A A2 B A3 End, hall 1.5

flute:     Flute,               level  0,  pan  -8, hall 26, swell 20, late -15
reed:      Oboe,                level -4,  pan  18, hall 26, swell 20, late -15
vibes:     Vibraphone,          level -4,  pan  30, hall 30
guitar:    Nylon String Guitar, level -5,  pan -35, hall 16, strum 9, touch 80, from A3
pizz:      Pizzicato Section,   level -8,  pan  38, hall 30, late -30, from F#3
bells:     Glockenspiel,        level -12, pan -25, hall 35
bass:      Acoustic Bass,       level -6,  pan   0, hall 6, lowcut 35, highcut 1500, root E1
octave:    Fingered Bass,       like bass, level -9, hall 6, lowcut 300, highcut 3000, root E2
kick:      Brush/Kick,          level -10, pan   0, hall 6, lowcut 40
clap:      Clap,                level -13, pan  12, hall 30, highcut 8000
shaker:    Shaker,              level -16, pan -22, hall 10

[A]
chords     | D              | Bm7            | G              | A7             |
chords     | D              | F#m7 B7        | Em7 A7         | D              |
flute mp   | A f2 e d2 f2   | a3 f d2 z2     | B g2 f e2 d2   | a3 g e2 z2     |
flute mp   | A f2 e d2 f2   | a3 f ^d2 f2    | g3 e c2 e2     | d4 z4          |
vibes p    | Z              | z6 d f         | Z              | z6 c e         |
vibes p    | Z              | Z              | Z              | z2 a f d A F2  |
guitar p   | *--*--*-       |
bass mp    | 1--13->-       | %              | %              | %              |
bass mp    | 1--13->-       | 1---1->-       | %              | 1--13->-       |
kick p     | x.....x.       |
shaker p   | xoxoxoxo       |

[A2 like A]
reed p     | F d2 c A2 d2   | f3 d B2 z2     | G d2 d B2 B2   | e3 e c2 z2     |
reed p     | F d2 c A2 A2   | c3 A B2 ^d2    | B3 G A2 G2     | F4 z4          |
pizz p     | ..*...*.       |
clap p     | ..x...x.       |

[B]
chords     | G              | A              | F#m7           | Bm7            |
chords     | Em7            | F#m7           | G              | A7sus A7       |
reed f     | D2 B3 A G2     | E2 c3 B A2     | F2 e3 d c2     | d3 c B4        |
reed pp    | B8             | A8             | G8             | E4 G4          |
flute p    | Z              | Z              | Z              | z6 e f         |
flute p<mp | g g2 f g2 e2   | a a2 g a2 f2   | b b2 a b2 g2   | a4 g2 e2       |
vibes p    | z2 .[Bd]2 z4   | z2 .[ce]2 z4   | z2 .[Ac]2 z4   | z2 .[Ad]2 z4   |
vibes p    | z4 [Bd]4       | z4 [Ac]4       | z4 [Bd]4       | [Ad]4 [Gc]4    |
guitar p   | *-----*-       | %              | %              | %              |
guitar p<mp| *-**-***       | %              | %              | %              |
bass mp    | 1---3---       | %              | %              | 1---3->-       |
bass mp    | 1--13->-       | %              | %              | 1---1->-       |
shaker p   | o.x.o.x.       | %              | %              | %              |
shaker p<mp| xoxoxoxo       | %              | %              | %              |
kick p     | x.......       | %              | %              | %              |
kick p     | x...x...       | %              | %              | x.x.x.x.       |

[A3 like A2]
chords     | D              | Bm7            | G              | A7             |
chords     | D              | F#m7 B7        | Em7 A7         | F#m7 B7        |
flute mp   | A f2 e d2 f2   | a3 f d2 z2     | B g2 f e f g2  | a2 b a g2 e2   |
flute mp   | A f2 e d e f2  | a3 f ^d2 f2    | g f e d c2 e2  | f4 ^d4         |
reed p     | F d2 c A2 d2   | f3 d B2 z2     | G d2 d B2 B2   | e3 e c2 z2     |
reed p     | F d2 c A2 A2   | c3 A B2 ^d2    | B3 G A2 G2     | A4 B4          |
bells p    | Z              | z4 z f' d' b   | Z              | z4 z e' c' a   |
bells p    | Z              | Z              | z4 z e' c' a   | Z              |
vibes p    | [FA]4 z4       | [FA]4 z4       | [GB]4 z4       | [EG]4 z4       |
vibes p    | [FA]4 z4       | [EA]4 [^DA]4   | [DG]4 [CG]4    | [CE]4 [^DF]4   |
bass mp    | 1--13->-       | %              | %              | %              |
bass mp    | 1--13->-       | 1---1->-       | %              | %              |

[End]
chords     | Em7            | A7             | D              | D69            |
flute mp   | e2 g2 b3 a     | g2 e2 c2 z2    | A f2 e d4-     | d8             |
reed p     | G4 B4          | G4 E2 z2       | Z              | F8             |
vibes p    | [GB]4 z4       | [EG]4 z4       | A f2 e d4-     | [FAd]8         |
bells p    | Z              | Z              | Z              | z a d' f' a'4  |
guitar p   | *--*--*-       | *--*....       | *.......       | *-------       |
pizz p     | ..*...*.       | ..*.....       | *.......       | *.......       |
bass mp    | 1--13->-       | 1---1->-       | 1.......       | 1-------       |
kick p     | x.....x.       | x.......       | x.......       | x.......       |
clap p     | ..x...x.       | ..x.....       | Z              | Z              |
shaker p   | xoxoxoxo       | xoxox...       | Z              | Z              |
)";
