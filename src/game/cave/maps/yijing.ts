import type { MapSource } from '../../isometric/mapSource';

/**
 * A fortress of towers in the snow, behind a wall and a moat. The beacons call for help that does not come.
 *
 * 1 the player's start among the besiegers, 5 and 7 the road before their camp, e and f beside the catapults. 6 and c before the two
 * bridges, d behind the second. 3 the inner side of the southern gate, 4 a corner of the court, 2 the lord of the fortress. 8, 9 and g
 * around the hut in the west, a, b and j the eastern road, h a lonely place behind the moat.
 */
export const yijing: MapSource = {
  mood: 'snow',
  army: 'yellow',
  rival: 'white',
  rows: `
     TTMMTMTMMTTTTTTTTMMTMMT
   MM,,,,,M,,M,MT,|,T,M,T,TT
   M,|,,,|...,..,,...R.MT||,T
 MTT.....................T..MMM
TTR,~~~~~~~~~~~~~~~~~~.|.|..,|T
MM..~................~........,M
M,..~................~...j::..,T
To,.~..G%%%%%%%%%%G..~..)..:..|T
MM,.~..%..........%..~.....:,.TT
TT..~..%.!......!.%..~.-...:T,MM
M,..~..%..)###)#..%..~...-.:.TTT
MT..~..%..##Z###..G.X~.....:..MM
M,..~..%.J#########:d=:c::::.,,M
T,h.~..%..###2##..G.X~.....:.T,M
TM,.~..%.E)D####..%..~../..b..,T
TT..~..%..######4.%..~.....:..MM
M,..~..%.!.3.#....%..~...C.:..,M
MM..~..%.....#....%..~.....:.T,T
M,,.~..G%%%%G#G%%%G..~..e..:..TM
MT..~........:.......~.....a.R,M
M,,.~.......X:X......~.....:.,TM
M,..~~~~~~~~~=~~~~~~~~.....:.,MT
M,...........6........../..:..MM
T,....:...-..:..f./........:..MT
M,M...8......:...S.........:.,MM
MT,.H.:::9:::::7:::5::::::::..,M
T,....................:..A...,,M
M,,....I...-.........B:I...|..|M
 T,,|....g...T..-...A.1.A..,.,T
  TT,,....,T...,..T.,...,,R,MT
    TM,,TM,MMT|MM,,MATTMTM,TT
     MMTMTMMMTMTTMTTTMTMTTT
`,
};
