import type { MapSource } from '../../isometric/mapSource';

/** 1: the player's start, 2: the northern gate of the rebels' camp, 3: their altar, 4: a hut in the woods, 5: the southern gate. */
export const yellowTurbans: MapSource = {
  mood: 'day',
  rows: `
       TTTTTT~~~TTTTTTTTT
      TT,T,,,~~~T,TT,TTTTT
      TT,.....~~~......,,T
  TTTTT,.H.J..~~~..,To..TTTTT
 TT,,T,T......~~~..,TT,.,TT,TTT
 T,,.1......L.~~~L..,,.R.,T,,,T
TTT..:...:::::===:::.B....,..TTT
TTT..:.o.:..L.~~~S.:.X.......,TT
 TTR.:...:.C..~~~FW:WFFFFFFFF.,T
 TT..:::::....~~~F:2..J.....F.,T
TT,......:....~~~F.:.A..:.A.F.TT
T,TT,..T.:.o..~~~F.:..I.:...F.TT
TT,TT,...:...~~~.F.:.A..:.A.F.,T
T,...,.R.:.,.~~~.F.::::::...F.TT
T,o..,T,.:,T.~~~.F....B.:.DBF.,T
TT...,TT.:,T~~~..F.A..I###I.F.,T
TT.......:.,~~~..F..I.##V##.F.TT
T,.......:..~~~..F.A..#####.F.,T
T,T..:::::..~~~..F....##3##.F.,T
TTT..:.,.:S,~~~..F.A..B.:...F.,T
 TT..:.T.:.T~~~..F..:::::.J.F.TT
TT,J.4.T.:,T~~~..F..:.......F.,T
T,,..:I,.:.,~~~..FFW:WFFFFFFFT,T
TTT,.H...:.L~~~....:5.......,TTT
 TTT.....:::===:::B::.X,,..,TTT
  TT,.TT...L.~~~......oTT,TTTT
  TT,TTo.....~~~.T,.....ToTTT
   TTTTT,....~~~.,T....,TTT
      TTT,TT,,~~~T,T,,,,TT
       TTTTTTT~~~TTTTTTTT
`,
};
