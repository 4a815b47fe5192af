import type { MapSource } from '../../isometric/mapSource';

/**
 * The road through a burnt border country, from yard to yard.
 *
 * 0 the player's start. 1 to 9 and a to f the enemies, in the order in which they have to be beaten. Each has a wall behind him that
 * bars the only way to the next: g, h, j to n, p, q and s to w, in the same order. The last one needs none.
 */
export const frontier: MapSource = {
  mood: 'war',
  army: 'purple',
  rival: 'red',
  rows: `
  MTT|T|TF|T|MTTTF|M|MT|MFT||MM
 |T,o,...F,...,..F.|..,,.F.,.T,|T
 T....I.BF..C.H..F....XC.FB....,|M
TT..1....FC......F..3.S..F....E..T
T..0::A..F..2::::h::::...F.4:::.,T
TT...::::g::::...F...::::j::::..RT
M........F.......F.......F.K.k..,T
MTMTMTMRMTMTMTMRMRMRMTMTMTMTM:MTMR
T.......%....X..%....|...%.A.:D.,T
T|..8:::n::::./.%..6:::::l::::...|
|..:::C.%..7::::m::::....%.5:::..M
TT..:..A%C......%........%...C..,T
|...p..B%...o...%.B.T.-..%......TT
~~~~=~~~~~~.....%........%.......T
~~~~=~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
M,..:....~~~~~~~~~~~~~~~~~~~~~~~~~
T.T.:....F.A.B....F....C..FX.i..,T
T,..9..T.F...:::::s::::...F...C.|T
M..:::...F..a:....F..b:J..F.c::.,T
|R...::::q::::....F...::::t:::..TT
T...+.+C.F....r...F....E..F..u...T
MRMTMTMTMRMRMTMRMTMTMRMRMTMTM:MRMT
M..........%..........%......:B..M
|,...f.....%..e.::::::v::::..:..oT
TR.::::::::w:::::.....%..d:::::..|
T..B.......%.........-%V........,T
|..(I....T.%....T.-.C.%.......C,TM
 |,..,.T...%.,..,.,,,,%.|.o.R,,|M
  M|TTTMT|M%M|||MTTMM|%MMTTM|TT
`,
};
