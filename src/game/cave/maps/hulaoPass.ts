import type { MapSource } from '../../isometric/mapSource';

/**
 * Drums and torches surround the ground on which the best fight, and behind the moat stands the pass.
 *
 * 1 the player's start, 6 and 7 at the edge of his camp. 2 the middle of the fighting ground, 3 and 4 its near corners, 5 its far
 * edge. 8, 9 and d the western way, a, b and c the eastern one. e before the gate, f beyond the eastern bridge, g below the wall.
 * h the court behind the gate, j and k to its sides.
 */
export const hulaoPass: MapSource = {
  mood: 'autumn',
  army: 'red',
  rival: 'purple',
  rows: `
     TTTMTTTTTMTMTMMTTTTMT
   MTT,,o,,,,T,TTTMR,TMMT,MT
  TT,.,,,,..,.Z.,,...,T.,R,TT
 T,,,.R...E#######E.......,.,M
 M,.......#########.........,TT
T,..(..E..####h####..E..(....TT
MT........#j#####k#..........,M
TT..........L.#.L............TM
%%%%%%G%%%%%%G#G%%%%%%%G%%%%%%%
M,,...........#..X..........,,T
T,.......g.X..e..:::f::::....TM
~~~~~~~~~~~~~~=~~~~~~~~~=~~~~~~
~~~~~~~~~~~~~~=~~~~~~~~~=~~~~~~
T,............#.........:...,TT
M,.......i..).#.)..i.S..:....TM
T,.T.::9::#########.....:.c..,M
TT.,.:...D####5####D....:...,TT
TTT,.:....#########...X.:..,TMM
TT...:.S..####2####.....:.,T,TM
TT...:....#########.....a..,,MM
TT...8...D#3#####4#D....:.X.,,M
MT...:....#########..C..:....,T
MM...:...i....#....i....:...,,T
TT,d.:........:.........:...,MT
T,,..:.......6:::::::b:::.TT,TM
M,T..::::::::::...........,T.,M
TM..........B.:.B7........,T,MT
TT.o..../.....:....../...R,T,TT
TTT.T,.....A..1..A.........,.TT
  T,T.........:.I..........,MT
  TT....,,,.r.:...A..,,,.,.TT
   TTT,,MTTA,TTTTMT,,TTToMTT
    TMMTTMTTTTTMMTTTMMTTTTT
`,
};
