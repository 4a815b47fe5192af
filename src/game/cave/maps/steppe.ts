import type { MapSource } from '../../isometric/mapSource';

/**
 * The camps of the riders around a lake like the moon. Somebody plays the songs of home there.
 *
 * 1 the player's start at the broken wall of the border, g and j along it. 2 the musician at the lake. 3, 5 and 6 the southern road,
 * 4, 7, 8 and 9 the northern one, a where they meet. b the northern camp, e and f the southern one, c the chief's, d behind it.
 * h a lonely place in the east.
 */
export const steppe: MapSource = {
  mood: 'night',
  army: 'purple',
  rows: `
    ,TR|,ToTRT@T,T,,T|,.T.o,,
    o,,...,,....,,..,,,@,,.,.T
   ,.........................,|
 ,T,........U...U....U........,
T@,................J......^....RT
T...!.........I..b.............,o
R,.%.....::::7:::::8:::::..@....T
R..%.....:i............i:...h.T.,
,..%.....:....~~~~~~@...:.......|
o..%...@.:....~~~~~~....9.......T
,,.%.S...:.@~~~~~~~~.i..:.......R
R..%.....4..~~~~.i......:..U...,.
|..%..g..:.~~~~~...*:::::.......o
|..G.....:.^~~~~....2.:........,,
,,......i:.~~~~~......:..U..I.U,T
o::::1::::.~~~~~~~....:...B....,R
,........:.~~~~~~~~~~~=::::c:..,|
,,.G...C.:..~~~~~~~~~~=...B....,|
oR.%.....3..@~~~~~~~~~a.....D.U,,
T,.%..@..:............:..d......o
o..%.....:.......|....:....U.r...
R..%.....:i..........i:.^......R.
|,.%..-..::::5::::6::::..........
T..%....-..................o....,
T,.%...........I........@......,,
|...!..j....U....U..@.f.........|
 ,,...........e...........T..R.,.
  .@..........................,
   ,,.@.........o...........,o,
   Ro,..,o.o..,.,....,.,,,,.T
     ,o||T,.oToRTo,,,T..|o,,T
`,
};
