/*
 * Receives the server's messages about the hall and passes them to the panel or dialog that shows
 * them. It keeps no state of its own: flags, details and queues live in the receivers, which
 * decide whether to draw, open or wait. Most entries forward their arguments unchanged and in
 * order, so a change to a message's fields must be matched in the receiving method. Curio messages
 * are spread over four screens, according to what they answer.
 */
import { handle } from '../../net';
import { QWZActive } from './curios/QWZActive';
import { QWZTip } from './curios/QWZTip';
import { QWZUpStar } from './curios/QWZUpStar';
import { ValhallaQWZPanel } from './curios/ValhallaQWZPanel';
import { ValhallaGongmingPanel } from './resonance/ValhallaGongmingPanel';
import { ValHallaLingwenDetailDialog } from './runes/ValHallaLingwenDetailDialog';
import { ValhallaLingwenLvupDialog } from './runes/ValhallaLingwenLvupDialog';
import { ValhallaLingwenPanel } from './runes/ValhallaLingwenPanel';
import { ValhallaShengxiangPanel } from './statue/ValhallaShengxiangPanel';
import { ValhallaMainPanel } from './ValhallaMainPanel';

const hall = ValhallaMainPanel.instance;
const statue = ValhallaShengxiangPanel.instance;
const seats = ValhallaGongmingPanel.instance;
const runes = ValhallaLingwenPanel.instance;
const rune = ValHallaLingwenDetailDialog.instance;
const curio = QWZUpStar.instance;

handle('ValhallaHandler', {
  GC_VALHALLA_RED_FLAG(redFlag): void {
    // The hall stores the flags before the seats are told, because updateRed is given no argument.
    // Off stage the hall just keeps them, and its onShow draws the dots from the stored value.
    hall.GC_VALHALLA_RED_FLAG(redFlag);
    seats.updateRed();
  },

  GC_VALHALLA_SHENGXIANG_QUERY(lv, nowAttrs, nextAttrs, upCost, shengXiangValue, _background, tuPoData): void {
    // This answer is what opens the hall, but only while isopen is set. Otherwise the statue alone
    // takes the data and no hall appears.
    if (hall.isopen) hall.GC_VALHALLA_SHENGXIANG_QUERY();
    // The sixth field is dropped here, so tuPoData is the seventh argument of the message but the
    // sixth of the statue's method.
    statue.GC_VALHALLA_SHENGXIANG_QUERY(lv, nowAttrs, nextAttrs, upCost, shengXiangValue, tuPoData);
  },
  GC_VALHALLA_SHENGXIANG_UP: () => statue.GC_VALHALLA_SHENGXIANG_UP(),
  GC_VALHALLA_SHENGXIANG_ITEM_GET: (...earned) => statue.GC_VALHALLA_SHENGXIANG_ITEM_GET(...earned),

  GC_VALHALLA_GONGMING_QUERY: (...state) => seats.GC_VALHALLA_GONGMING_QUERY(...state),
  GC_VALHALLA_GONGMING_UNLOCK_QUERY: (...price) => seats.GC_VALHALLA_GONGMING_UNLOCK_QUERY(...price),
  GC_VALHALLA_GONGMING_UNLOCK_DO: (...counts) => seats.GC_VALHALLA_GONGMING_UNLOCK_DO(...counts),
  GC_VALHALLA_GONGMING_PUTON_HERO: (...seat) => seats.GC_VALHALLA_GONGMING_PUTON_HERO(...seat),
  GC_VALHALLA_GONGMING_PUTOFF_HERO: (...seat) => seats.GC_VALHALLA_GONGMING_PUTOFF_HERO(...seat),
  GC_VALHALLA_GONGMING_CLEAN_CD: (...seat) => seats.GC_VALHALLA_GONGMING_CLEAN_CD(...seat),

  GC_VALHALLA_LINGWEN_BASE_QUERY: (...state) => runes.GC_VALHALLA_LINGWEN_BASE_QUERY(...state),
  GC_VALHALLA_LINGWEN_MASTER_QUERY: (...state) => runes.GC_VALHALLA_LINGWEN_MASTER_QUERY(...state),
  // Unlike the two queries above, the answer to this step belongs to the level-up dialog.
  GC_VALHALLA_LINGWEN_MASTER_ACTIVE: (...step) => ValhallaLingwenLvupDialog.instance.GC_VALHALLA_LINGWEN_MASTER_ACTIVE(...step),
  GC_VALHALLA_LINGWEN_DETAIL_QUERY: (...detail) => rune.GC_VALHALLA_LINGWEN_DETAIL_QUERY(...detail),
  GC_VALHALLA_LINGWEN_UP: () => rune.GC_VALHALLA_LINGWEN_UP(),
  GC_VALHALLA_LINGWEN_TUPO: () => rune.GC_VALHALLA_LINGWEN_TUPO(),

  GC_VALHALLA_QIWU_QUERY: (...page) => ValhallaQWZPanel.instance.GC_VALHALLA_QIWU_QUERY(...page),
  GC_VALHALLA_QIWU_DETAIL: (...told) => curio.GC_VALHALLA_QIWU_DETAIL(...told),
  // upOK words its message by the details stored last, so whether GC_VALHALLA_QIWU_DETAIL comes
  // before or after this message decides which star count it sees.
  GC_VALHALLA_QIWU_UP: isRed => curio.upOK(isRed),
  GC_VALHALLA_QIWU_TIPS_QUERY: desc => curio.showTip(desc),
  GC_VALHALLA_QIWU_MAXSTAR_QUERY: (...told) => QWZTip.instance.show(...told),
  // Several of these may arrive in a row; QWZActive queues those that come while it is loading or
  // on stage.
  GC_VALHALLA_QIWU_FIRST_GET: newQiwu => QWZActive.instance.show(newQiwu),

  // Offerings have no screen.
  GC_VALHALLA_GONGFENG_QUERY() {},
  GC_VALHALLA_GONGFENG_DO() {},
  GC_VALHALLA_GONGFENG_UP() {},
});
