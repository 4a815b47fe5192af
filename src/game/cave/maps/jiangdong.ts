import type { MapSource } from '../../isometric/mapSource';

/**
 * Willows, bamboo and boats on both sides of the great river, and a temple on the hill.
 *
 * 1 the player's landing place, 2 and 3 beside it, j and k quiet places on the bank. 4 before the bridge, 6 beyond it. 7 the temple,
 * g and h the hamlet in the west. 8 and 9 the road to the enemy, a his camp. 5, d and c the road to the eastern bank, b before the
 * second great bridge, e and f the village.
 */
export const jiangdong: MapSource = {
  mood: 'spring',
  army: 'red',
  rival: 'green',
  rows: `
     NNTTTNTTNTTTNTNTNNTTTNT
     N,TTTT,TTTT,TNT,,T,,,,T
   TTT,.,.,.,,...,,,,..,,..NTT
   T,,..N...............(..,,,T
  T,........##P##...T....)..(.,T
TT,,....E...L###L.............,,T
T,,..E....N.##7##::8:::9:::I...,T
To,.........#####.........:..(.,T
TT.....h::g::::....,....r.a....TN
T,............:..Y,,,.N..X:.)..,T
NTNTTT....N...:...........:...,,T
TT,.T.........6...T.~~~~~~=~~~~~~
~~~~~~~~~~~~~~:.....~~O~~~=~~Q~~~
~~O~~~~~Q~~~O~:...Y.~~~Q~~=~~~~~~
~~~~Q~~~~~~O~~:.Y...~~~~O~=~~~O~~
~~~~~~O~~~~~~~:.....~~~~..:....,N
T,,.......~~~~=~~~~~~~~~..:.Y..TN
TT..Y.....~~Q~=~~~O~~~~~Y.:....NT
T,....T..Y~~~O=~~Q~~~~~~..b..N,,N
T,,.......~~~~=~~~~~~~~~..:...,,T
T,,j..:::::4:::....~~~....:..E,,T
T,,...3.......5....O~~....:....,T
T,,...:.......:::d:===::c::.K.oNT
T,...J:............~~~....:....,T
T,N...:B.2..Y....Y.~~O.Y..:...,,N
N,..A.:............~~~....:..H.,T
T,....1...T.....k..~Q~..E.e...,,T
N,,...:.I...TN,....~~~....:.f.,N
 N,.A........,.....~~~..T.:..,TN
  TN,.N..........T.~O~.......TT
   T,T,.,,o,.,o,..,~~~,,,.o.NT
    TN,T,TTNTTNT,,T~~~,,TN,,T
      TNTTTTTTTTTTT~~~NTTTNT
`,
};
