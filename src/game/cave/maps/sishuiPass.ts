import type { MapSource } from '../../isometric/mapSource';

/**
 * The allied lords camp before the pass, and the wine is warm.
 *
 * 1 the player's start, 2 the table with the wine, 3 and 4 the tents to its sides. 5 and 6 the two ends of the middle bridge, 7 and
 * 8 the ways to the others, d and e beyond them. 9 a crossroads on the battlefield, a and b to its sides, c before the gate, f and g
 * hidden at the foot of the wall. h the enemy's general, j and k in his camp.
 */
export const sishuiPass: MapSource = {
  mood: 'dusk',
  army: 'blue',
  rival: 'red',
  rows: `
     MM%TMMTTTMMT~~TTTTMMMTT
   TMT,%T,TT,,,,T~~,,TTTT,,TT
   TT..%....,....~~,.,R.,,,,MM
 MTT,R.%..X....T.~~....TT.R.,,T
 TT....%.........~~...,,TT,...TT
TT..T..G....::d::==:::.TTT...,TT
T,,....%..g.:....~~..:..T.....TT
M,,..(.%....a.-..~~..:........,M
TT.(...%....:..-.~~T.7......A,TM
TT..I..%...S:...~~~,T:.r.A.C.,,T
TT.##).%.)..:X..~~~,,:..3.I...TT
MT.###.G....:...~~...iDB....A,TT
T,.h##:::c::9::6==:5::..##&#..TM
T,,###.G....:...~~..::::1#2#A.TM
MM.#j).%.)..:X..~~..:...####.,TM
TT,....%..S.:...~~..:iDB.I..A,MM
TT,(...%....:.C.~~..:...4..J..,T
TT...(.%....b...~~..8..r.A....,T
T,,.k..%.f..:...~~..:.......A.TT
TT.....G....:...~~..:.........MT
TR..R..%....::e:==:::...,....,TT
TM.....%..X.....~~......,,...T,T
 MT....%........~~....TTTT,.,,MM
 TTR,T.%.o......~~...T.T,..,,M
  TTT,.%,...T,,,~~.,,,..,..,TT
    T,,%,TT,T,,,~~,TM,,,,T,,M
     TM%TTTMTTMT~~TTMTTTTTTT
`,
};
