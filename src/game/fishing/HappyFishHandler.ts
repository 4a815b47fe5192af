/*
 * Connects the server's fishing messages with the panels that show them. Importing the module is
 * enough, because handle runs as it loads. The handlers keep no state and pass their arguments on
 * to the single instance of a panel, which decides what to do when it is not on stage.
 */
import { handle } from '../../net';
import { HappyFishCloseDialog } from './HappyFishCloseDialog';
import { HappyFishGrabDialog } from './HappyFishGrabDialog';
import { HappyFishLoginTipPanel } from './HappyFishLoginTipPanel';
import { HappyFishPanel } from './HappyFishPanel';
import { HappyFishRankDialog } from './HappyFishRankDialog';
import { HappyFishRecordDialog } from './HappyFishRecordDialog';

handle('HappyFishHandler', {
  // The arguments go on by position, so their order must stay that of the destructuring in
  // HappyFishPanel.
  GC_HAPPYFISH_QUERY: (...status) => HappyFishPanel.instance.GC_HAPPYFISH_QUERY(...status),
  GC_HAPPYFISH_UP_QUERY: text => HappyFishPanel.instance.GC_HAPPYFISH_UP_QUERY(text),
  GC_HAPPYFISH_FISH_GET: fish => HappyFishPanel.instance.GC_HAPPYFISH_FISH_GET(fish),
  GC_HAPPYFISH_OPEN_TIPS: items => HappyFishLoginTipPanel.instance.GC_HAPPYFISH_OPEN_TIPS(items),
  GC_HAPPYFISH_FINISH_TIPS: (...result) => HappyFishCloseDialog.instance.GC_HAPPYFISH_FINISH_TIPS(...result),
  GC_HAPPYFISH_FIGHT_QUERY: (type, list) => HappyFishGrabDialog.instance.GC_HAPPYFISH_FIGHT_QUERY(type, list),
  GC_HAPPYFISH_BOARD_QUERY: (...board) => HappyFishRankDialog.instance.GC_HAPPYFISH_BOARD_QUERY(...board),
  GC_HAPPYFISH_FIGHT_RECORD_QUERY: record => HappyFishRecordDialog.instance.GC_HAPPYFISH_FIGHT_RECORD_QUERY(record),
});
