import type { MapSource } from '../../isometric/mapSource';

/**
 * The rebels' camp on the other side of a river, open to whoever dares to cross.
 *
 * 1 the player's start, 6 his side of the northern bridge, 7 a hut in the north, 4 another in the woods, 8 his side of the southern
 * bridge. 2 the northern gate of the camp, 9 beyond the barricade before it, a and b among the tents, 3 the rebels' altar. 5 the
 * southern gate, c the corner behind it, d and e hidden behind the camp.
 */
export const yellowTurbans: MapSource = {
  mood: 'day',
  rows: `
       TTTTTT~~~TTTTTTTTT
      TT,T,,,~~~T,TT,TTTTT
      TT,.....~~~......,,T
  TTTTT,.H.J..~~~..,To..TTTTT
 TT,,T,T.7....~~~..,TT,.,TTeTTT
 T,,.1......L.~~~L..,,.R.,T,,,T
TTT..:...:::6:===:::.B.9..,..TTT
TTT..:.o.:..L.~~~S.:.X.......,TT
 TTR.:...:.C..~~~FW:WFFFFFFFF.,T
 TT..:::::....~~~F:2..J.....F.,T
TT,......:....~~~F.:.A..:.A.F.TT
T,TT,..T.:.o..~~~F.:..I.:a..F.TT
TT,TT,...:...~~~.F.:.A..:.A.F.,T
T,...,.R.:.,.~~~.F.b:::::...F.TT
T,o..,T,.:,T.~~~.F....B.:.DBF.,T
TT...,TT.:,T~~~..F.A..I###I.F.dT
TT.......:.,~~~..F..I.##V##.F.TT
T,.......:..~~~..F.A..#####.F.,T
T,T..:::::..~~~..F....##3##.F.,T
TTT..:.,.:S,~~~..F.A..B.:...F.,T
 TT..:.T.:.T~~~..F..:::::.J.F.TT
TT,J.4.T.:,T~~~..F..:.......F.,T
T,,..:I,.:.,~~~..FFW:WFFFFFFFT,T
TTT,.H...:.L~~~....:5.......,TTT
 TTT.....::8===:::B::.X,,c.,TTT
  TT,.TT...L.~~~......oTT,TTTT
  TT,TTo.....~~~.T,.....ToTTT
   TTTTT,....~~~.,T....,TTT
      TTT,TT,,~~~T,T,,,,TT
       TTTTTTT~~~TTTTTTTT
`,
};
