#include "sound/Scores.h"

// Two looks face each other: the call in the minor, as a tango over a bass that creeps down by semitones. The
// bassoon stands on the right, its rival on the left; they take turns, provoke one another, and end up
// dancing together, the last bars in one voice.
const std::string_view sound::faceOffScore = R"(
== GameMusic/mpgameplay_1, title En Garde, key Bm, metre 4/4, tempo 118, broadening 15, form A A2 B A3 End, hall 1.6

bassoon:   Bassoon,             level  0,  pan  18, hall 24, swell 20, touch 88, late -20
rival:     Accordian,           level -1,  pan -20, hall 26, swell 20, touch 90, late -20, highcut 4000
violins:   Strings,             level -7,  pan  -6, hall 34, swell 30, late -80, highcut 6000, from F#4
pizz:      Pizzicato Section,   level -4,  pan  28, hall 26, late -30, from F#4
piano:     Yamaha Grand Piano,  level -5,  pan -24, hall 16, touch 70, from E3
cello:     Cello,               level -8,  pan  24, hall 22, touch 80, late -60, highcut 3000, root B2
bass:      Acoustic Bass,       level -6,  pan   0, hall 6, lowcut 35, highcut 1500, root F1
octave:    Fingered Bass,       like bass, level -9, hall 6, lowcut 300, highcut 3000, root F2
timpani:   Timpani,             level -16, pan -10, hall 30, lowcut 45, root F2
kick:      Kick,                level -11, pan   0, hall 8, lowcut 40, highcut 4000
block:     Low Woodblock,       level -17, pan  25, hall 30, highcut 6000
shaker:    Shaker,              level -17, pan -25, hall 12

[A]
chords     | Bm             | F#/A#          | Bm/A           | E/G#           |
chords     | G              | Em             | F#7sus         | F#7            |
bassoon mf | F,2 D3 C B,2   | E3 D C2 F,2    | F,2 D3 C D2    | E3 D B,2 E2    |
bassoon mf | G3 F D2 B,2    | G3 F E2 B,2    | C2 E2 F2 B,2   | ^A,6 z2        |
piano p    | ..*...**       |
bass mp    | 1--31-3-       |
kick p     | x..x..x.       |
shaker p   | o.x.o.xo       |

[A2 like A]
rival mp   | F2 d3 c B2     | e3 d c2 F2     | F2 d3 c d2     | e3 d B2 e2     |
rival mp   | g3 f d2 B2     | g3 f e2 B2     | c2 e2 f2 B2    | ^A6 z2         |
bassoon p  | B,4 D4         | C4 E4          | D4 F4          | B,4 D4         |
bassoon p  | D4 B,4         | G,4 B,4        | E4 B,4         | C6 z2          |
violins pp<mp | *-------    | %              | %              | %              |
violins mp | *-------       | %              | %              | %              |
pizz p     | 1.2.3.2.       |

[B]
chords     | Em             | Bm             | Em             | Bm             |
chords     | G              | C#m7b5         | F#7sus         | F#7            |
bassoon mp | B,2 .E.F G3 z  | Z              | B,2 .G.A B3 z  | Z              |
bassoon p<mp | G2 .F.G B2 G2  | Z              | F4 F2 B2       | ^A6 z2         |
rival mp   | Z              | z2 .f.e d3 z   | Z              | z2 .b.a f3 z   |
rival p<mp | Z              | g2 .f.e g2 e2  | c2 B2 c2 e2    | e6 z2          |
pizz mp    | 1.2.3.2.       |
cello p    | 1-------       |
bass p     | 1---3-..       |
block p    | x.x.x.x.       |
timpani pp<mp | Z           | %              | %              | %              |
timpani pp<mp | Z           | %              | %              | 1111111111111111 |

[A3 like A2]
rival mp   | F2 d3 c B2     | e3 d c2 F2     | F2 d3 c d2     | e3 d B2 e2     |
rival mp   | g3 f d2 B2     | g3 f e2 B2     | c2 e2 f2 B2    | ^A6 z2         |
bassoon mp | D2 F3 E D2     | C3 D E2 C2     | D2 F3 E F2     | B,3 D E2 B,2   |
bassoon mp | B,3 D B,2 G,2  | B,3 A, G,2 E,2 | E2 C2 B,2 E2   | C6 z2          |
cello p    | 1--31-3-       |
timpani mp | 1.......       |

[End]
chords     | Bm             | C#m7b5 F#7     | Bm             | Bm             |
rival mf   | F2 d3 c B2     | g3 e c2 ^A2    | B8-            | B8             |
bassoon mf | F,2 D3 C B,2   | G3 E C2 ^A,2   | B,8-           | B,8            |
violins mp>p | *-------     | *-------       | *-------       | --------       |
piano mp   | ..*...**       | ..*.*.*.       | *-------       | --------       |
pizz p     | 1.2.3.2.       | 1.2.3.2.       | 1.......       | Z              |
cello p    | 1--31-3-       | 1---1-3-       | 1-------       | --------       |
bass mp    | 1--31-3-       | 1---1-3-       | 1-------       | --------       |
timpani p<mf | 1.......     | ........11111111 | 1.......     | Z              |
kick p     | x..x..x.       | x...x.x.       | x.......       | Z              |
shaker p   | o.x.o.xo       | o.x.x.x.       | Z              | Z              |
)";
