#include "sound/Scores.h"

// The effects. Nearly all their notes are D, E, F#, A and B, which are at home in every tune of the game, so
// that a star may shine and a coin may fall whenever it likes. Without a tempo, an eighth lasts a tenth of a
// second.
const std::string_view sound::effectScores = R"(
== sounds/ButtonTap, level -11, hall 0.5
:Marimba,            level  0,  hall 4               | A       |
:Pop,                level -5,  hall 4               | a       |

== sounds/tab, level -11, hall 0.5
:Vibraphone,         level  0,  hall 8               | d       |
:Touch,              level -8,  hall 4               | d'      |

== sounds/popup_open, level -8, hall 0.8
:Kalimba,            level  0,  hall 18              | [ea]3   |
:Rustle,             level -7,  hall 10, highcut 4500 | a       |

== sounds/popup_close, level -9, hall 0.6
:Touch,              level  0,  hall 14              | d'      |
:Rustle,             level -3,  hall 10, highcut 4500 | d       |

== sounds/put_on, level -9, hall 0.8
:Rustle,             level -10, hall 8, highcut 4500 | d'      |
:Harp,               level  0,  hall 20              | z/ d/ f/ a2 |

== sounds/take_off, level -10, hall 0.6
:Rustle,             level  0,  hall 8, highcut 4500 | a z/ f d |
:Pizzicato Section,  level -10, hall 14              | z2 z/ A |

== sounds/coin, level -7, hall 0.8
:Celesta,            level  0,  hall 14              | b/ e'3  |
:Glockenspiel,       level -9,  hall 14              | b/ e'3  |

== sounds/coinCollection, level -5, hall 0.8
:Celesta,            level  0,  pan -25, hall 14     | b/ e'/ a/ d'/ b/ f'/ e'/ a/ b/ d'/ e'/ b/ f'/ d'/ e'/ b/ a/ e'2 |
:Celesta,            level -2,  pan 30,  hall 14     | z/3 a/ d'/ b/ e'/ d'/ a/ f'/ d'/ b/ e'/ a/ d'/ b/ f'/ d'/ b/ a'2 |
:Glockenspiel,       level -10, hall 20              | z e' z/ b z f' z e' z/ d' z b e'2 |

== sounds/coinCollectCompletion, level -6, hall 1
:Celesta,            level  0,  hall 20              | [be']/ [ad']3 |
:Vibraphone,         level -3,  hall 20              | B/ A3   |

== sounds/diamond, level -7, hall 1.4
:Celesta,            level  0,  hall 26              | d'/ f'/ a'4 |
:Crystal,            level -6,  hall 30              | d'5     |

== sounds/EndScreenCoinReward, level -6, hall 0.9
:Celesta,            level  0,  pan -15, hall 16     | b/ e'/ a/ d'/ b/ e'/ [ad']3 |
:Glockenspiel,       level -10, pan 15,  hall 22     | z e'/ z/ d'/ z/ a'3 |

== sounds/EndScreenStarReward, level -5, hall 1.4
:Vibraphone,         level  0,  hall 24              | d/ f/ a5 |
:Celesta,            level -3,  hall 28              | d'/ f'/ a'5 |

== sounds/score_?, each d e f a b d' e' f' a' d'', level -8, hall 0.8
:Vibraphone,         level  0,  hall 20              | ?3      |
:Celesta,            level -5,  hall 24              | ?3      |

== sounds/star_1, level -5, hall 1.3
:Vibraphone,         level  0,  hall 24              | A/ d4   |
:Celesta,            level -3,  hall 26              | a/ d'4  |

== sounds/star_2, level -5, hall 1.3
:Vibraphone,         level  0,  hall 24              | d/ f4   |
:Celesta,            level -3,  hall 26              | d'/ f'4 |

== sounds/star_3, level -3, hall 1.6
:Vibraphone,         level  0,  hall 24              | f/ [ad']6 |
:Celesta,            level -2,  hall 28              | f'/ a'/ d'/ f'/ a'5 |
:Harp,               level -3,  hall 24              | D/ A/ d/ f/ a4 |

== GameMusic/camera, level -12, hall 0.5
:Click,              level  0,  hall 8               | a' z/ d' |
:Touch,              level -6,  hall 6               | a z/ d  |

== sounds/gift, level -5, hall 1.5
:Rustle,             level -8,  hall 10, highcut 4500 | a d' f' |
:Harp,               level  0,  hall 24              | z D/ F/ A/ B/ d/ f/ a/ b/ d'5 |
:Celesta,            level -3,  hall 30              | z5 [f'a']5 |

== sounds/wheel_tick, level -10, hall 0.4
:High Woodblock,     level -5,  hall 5,  highcut 2500 | c      |
:Touch,              level  0,  hall 4               | a       |

== sounds/reward, level -4, hall 1.5
:Harp,               level -2,  hall 24              | D/ A/ d/ f/ a6 |
:Vibraphone,         level  0,  hall 24              | z2 d f [ad']5 |
:Celesta,            level -4,  hall 30              | z4 d'/ f'/ a'4 |

== sounds/win, level -2, hall 1.6
:Trombone,           level  0,  pan -12, hall 26, touch 90 | A, A, F3 E D2 F2 A6 |
:French Horns,       level -3,  pan 14,  hall 30, touch 92 | F F d3 c A2 d2 f6 |
:Strings,            level -7,  hall 34              | z6 [DFA]4 [DAdf]6 |
:Marimba,            level -5,  pan 20,  hall 20     | z9 a/ d'/ f'/ a'/ f'/ d'/ f'/ a'/ f'/ d'/ f'2 |
:Glockenspiel,       level -11, hall 34              | z9 z f'/ a'/ f'/ d'/ f'4 |
:Timpani,            level -9,  hall 24              | D,2 z4 A,,4 D,6 |

== sounds/loss, level -4, hall 1.6
:Rhodes EP,          level  0,  hall 26              | [Fd]3 [EB]3 [DA]7 |
:Flute,              level -4,  hall 34              | f3 e3 d7 |
:Acoustic Bass,      level -6,  hall 8               | B,,3 G,,3 D,,7 |

== sounds/wrong, level -9, hall 0.7
:Marimba,            level  0,  hall 12              | a2 f3   |
:Pizzicato Section,  level -4,  hall 18              | a2 f3   |

== sounds/right, level -7, hall 1
:Marimba,            level  0,  hall 18              | e b3    |
:Celesta,            level -5,  hall 22              | e b3    |

== sounds/countdown, level -9, hall 0.8
:Marimba,            level  0,  hall 12              | d2      |
:Low Woodblock,      level -10, hall 14, highcut 3000 | c2     |

== sounds/countdown_last, level -6, hall 1.2
:Marimba,            level  0,  hall 16              | [ad']4  |
:Vibraphone,         level -2,  hall 24              | [dad']5 |

== sounds/unlock, level -4, hall 1.6
:Click,              level -8,  hall 8               | a z/ a' |
:Ukulele,            level  0,  hall 26, strum 25    | z2 .[Adf] [dfad']6 |

== sounds/whoosh, level -11, hall 0.9
:Gust,               level  0,  hall 14              | d'4     |

== sounds/purchase, level -5, hall 1.2
:Touch,              level -8,  hall 8               | a z/ d' |
:Celesta,            level  0,  hall 20              | z b/ e'/ [ad']4 |
:Glockenspiel,       level -9,  hall 26              | z b/ e'/ a'4 |
:Vibraphone,         level -3,  hall 20              | z2 [DA]5 |

== sounds/scratch, level -15, hall 0.4, tempo 240, loops
:Rustle,             level  0,  hall 4, highcut 6000 | f'3/2 d'3/2 a' e' f'3/2 d'3/2 |

== sounds/letter-selected, level -10, hall 0.5
:Marimba,            level  0,  hall 10              | d       |
:Pop,                level -8,  hall 4               | d'      |

== sounds/word-correct, level -6, hall 1.1
:Vibraphone,         level  0,  hall 20              | A d f4  |
:Celesta,            level -3,  hall 24              | a d' f'4 |

== sounds/word-extra, level -7, hall 1.1
:Celesta,            level  0,  hall 24              | b/ d'/ e'4 |
:Harp,               level -2,  hall 20              | B/ d/ e4 |

== sounds/word-invalid, level -10, hall 0.6
:Marimba,            level  0,  hall 12              | d2 B3   |

== sounds/word-already-found, level -11, hall 0.6
:Marimba,            level  0,  hall 12              | a a3    |

== sounds/hint-used, level -7, hall 1.4
:Harp,               level -1,  hall 26              | A/ B/ d/ e/ a5 |
:Crystal,            level -5,  hall 30              | z2 a5   |
)";
