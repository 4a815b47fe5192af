import type { MapSource } from '../../isometric/mapSource';

/**
 * A city in the morning, with markets and gardens. Catapults stand in its fields.
 *
 * 1 the player's start in the fields, f and h among the hay, d, e and c the roads around the city. b before the eastern gate, g the
 * besiegers' camp, j beside their catapults. 8 behind the gate, 3 and 4 the market, 5, 6 and 7 the streets, 9 and a between the
 * houses, 2 the governor, k outside of the small western gate.
 */
export const xuzhou: MapSource = {
  mood: 'dawn',
  army: 'red',
  rival: 'green',
  rows: `
    TTTTTTTTTTTTTTTTTTTTTTTTT
   TT,,,,T,,T,,,T,TTT,,,,TTTTT
  TT,..,..,..,.,.....,,..,,..,T
 TT,...................T......TT
 T,,........................,.,TT
T,..G%%%%%%%%%%%%%%%G..T...,,,,,T
T,,.%.......#.......%....T.T,.,TT
T,..%.E..E..#..E..E.%.........TTT
TTC.%.......5.......%...A.....,TT
T,..%...Y..L#...Y...%......A..,TT
T,,.%....P..#..)....%./B.A....,,T
TT..%.E...###3#..E..%.....gB.A.,T
T,..%.....#K##$.....G.X..I:....TT
T,k.##2##6########8##::b:::::..,T
TT..%...J.#4###.$...G.......:.,TT
TT..%.....$####..C).%.X..T..:..TT
T,..%.E.....#..E....%.......:.,,T
T,..%....E..#.....E.%../....c.,TT
T,,.%.......7L......%.......:.,TT
TT..%.E..a..#..E.9..%.......:.,,T
T,,.%.......#.......%./..j..:.,TT
T,,.G%%%%%%G#G%%%%%%G.......:..TT
TT..........:...........+.+.:..,T
TC,.+.......:...SC..........:..,T
T,....+.h...:::e::::::d::::::..TT
T,.T........:...............:.T,T
T,,,,...+.+.f.....+........1:,TT
 TTT,.H........+....+...H...:,TT
   To..,...,,..,,,..,,.,,...:T
   T,,T,T,,,,TTT,,T,oT,T,T,TTT
    TTTTTTTTTTTTTTTTTTTTTTTT
`,
};
