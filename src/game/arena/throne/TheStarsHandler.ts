/*
 * Passes four throne messages from the server on to the panels that show them. The detail and
 * battle-end messages arrive as several arguments and are spread, the other two as a single one.
 */
import { handle } from '../../../net';
import { BattleEndPanel } from '../../battle/result/BattleEndPanel';
import { KingDetailPanel } from './KingDetailPanel';
import { KingJJPanel } from './KingJJPanel';
import { KingRecordPanel } from './KingRecordPanel';

handle('TheStarsHandler', {
  GC_THE_STARS_QUERY: thrones => KingJJPanel.instance.GC_THE_STARS_QUERY(thrones),
  GC_THE_STARS_THRONE_QUERY: (...throne) => KingDetailPanel.instance.GC_THE_STARS_THRONE_QUERY(...throne),
  GC_THE_STARS_RECORD_QUERY: records => KingRecordPanel.instance.GC_THE_STARS_RECORD_QUERY(records),
  GC_THE_STARS_CHALLENGE: (...fight) => BattleEndPanel.instance.GC_THE_STARS_CHALLENGE(...fight),
});
