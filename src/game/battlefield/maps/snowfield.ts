import type { MapSource } from '../../isometric/mapSource';

/** Camps in the snow, in a ring that closes around the tent of their leader. The marks are those of `frontier`. */
export const snowfield: MapSource = {
  mood: 'snow',
  army: 'green',
  rival: 'red',
  rows: `
   TMMT TTTMT|  TTM |TTM T  M|  |
 TMRMRMRTTMRRMRRTMRRRMRMMMMMMRTMMR
TTA.T..o.R.B,..R.M.,R....M.o,SA,.M
TR.......M......|MR.....UM.......T
TT...0:..R...1:.RM...2:.TTo..3:..M
TT...::::::::::::g:::::::h:::::..M
 T.,|..,|MA.I....M.T.C...R....:,.M|
MRTMTMMRMMMMMRRMMRTTMMTMMRRMRMjMMMM
TR...,..TRo.,.S..R,...,..R....:W,RM
TM.......M.......M.......RT...:.oR
TM,..b:..M...c:..MB..d:.TT...4:..MT
TMU..::::t:::::::u:::::..M...::..MT
|M..C.:T,R.o..TA|M.,..:RWR...T:B,T|
 TMMMMsRMMMRRTTMMMMMMTvMMMRTTMkTTTT
TM...,:.IR..o...^M.A.,:..M.r..:A.M
TM|...:..RR......M....:.JM....:.,M
 M...a:..M...f:.|M...e:..M,..5:..MT
|M...::.RR...::::w:::::..R,..::..M
TM.B.A:,.M,T...,.R,.,.,.rM,...:J.M
|MMTMRqMMTMMMRMRMTMMTTMTMMRMMMlRRR
MT...,:.oRT.So...TR.....BM,..,:T.M|
MR....:.,M......oR,......R....:..RT
|T...9:..MC..8:.oR...7:..T...6:..M
|T...::::p:::::::n:::::::m:::::.^T
MT,AT...oM,......MR..A.A,M,.T,...TT
 RRTTMRRRTMMMRTMMMTMMMTRMMTTRTRTTM
  |  T | TM||T|TT  TTTT| TT T TT
`,
};
