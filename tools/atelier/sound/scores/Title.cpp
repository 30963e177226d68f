#include "sound/Scores.h"

// The title screen: an airy waltz. After two bars in which the light comes up it opens with the game's own
// call, a leap up to the third and two steps home (A f e d), which every other tune takes up in its own way.
const std::string_view sound::titleScore = R"(
== GameMusic/intro_1, title First Light, key D, metre 3/4, tempo 92, rising 1, broadening 35, form Dawn A A2 B A3 End, hall 2.8

bells:    Celesta,        level  0,  pan  12, hall 34
flute:    Flute,          level -1,  pan -14, hall 38, swell 35, late -20
harp:     Harp,           level -5,  pan -30, hall 28, root A2
strings:  Slow Strings,   level -8,  pan  10, hall 35, swell 30, late -90, highcut 6000, from F3
cello:    Cello,          level -6,  pan  28, hall 30, swell 40, late -60, highcut 4000
bass:     Acoustic Bass,  level -7,  hall 10, lowcut 35, highcut 900, root A1
octave:   Fingered Bass,  like bass, level -9, hall 10, lowcut 300, highcut 3000, root A2

[Dawn]
chords      | D       | A7sus   |
harp pp<p   | 1-3-5-  | %       |
strings pp  | *-----  |
bass p      | 1-----  |

[A]
chords      | D       | F#m7    | Bm7     | F#m/A   | G       | Bm7     | Em7     | A7sus   |
bells mp    | A2 f4   | e3 d c2 | B2 d4   | c4 A2   | B2 g4   | f3 e d2 | e2 f2 g2| e6      |
harp p      | 1-3-5-  | %       | %       | %       | %       | %       | %       | 123567  |
bass p      | 1-----  |

[A2]
chords      | D       | F#m7    | Bm7     | F#m/A   | G       | Bm7     | Em7 A7  | D       |
bells mp    | A2 f4   | e3 d c2 | B2 d3 e | c4 A2   | B2 g3 a | f3 e d2 | e3 d c2 | d6      |
harp p<mp   | 134543  |
strings pp  | *-----  |
bass p      | 1-----  |

[B]
chords      | G       | A/G     | F#m7    | B7      | Em7     | Gm6     | D/A     | A7sus . A7 |
flute mp<mf | d2 b4   | a3 g e2 | c2 a4   | f3 e ^d2| e2 g4   | g3 f e2 | f4 d2   | e4 c2      |
harp p      | 134543  |
strings p   | *-----  |
bass p      | 1-----  |

[A3]
chords      | D       | F#m7    | Bm7     | F#m/A   | G       | Bm7     | Em7 A7  | Bm7     |
bells mp    | A2 f4   | e3 d c2 | B2 d3 e | c4 A2   | B2 g3 a | f3 e d2 | e3 d c2 | d6      |
cello mp    | D6      | E4 A2   | F4 D2   | F4 E2   | D4 B,2  | A,4 B,2 | G,6     | F,6     |
harp mp>p   | 134543  |
strings pp  | *-----  |
bass p      | 1-----  |

[End]
chords      | G       | A7sus A7 | D      | D       |
bells mp    | B2 g3 a | a2 g2 c2 | d6     | z2 [d'f'a']4 |
flute p     | d6      | e6      | f6-     | f6      |
cello mp>p  | G,4 B,2 | A,6     | D,6-    | D,6     |
harp mp>p   | 134543  | 134543  | 123456  | ------  |
strings p   | *-----  | *-----  | *-----  | ------  |
bass p      | 1-----  | 1-----  | 1-----  | ------  |
)";
