/*
 * Shows one of two altars, with its three offerings and a bar on which three favours are marked.
 * Choosing a tab empties the list and queries that altar; the answer is stored and setData draws
 * it. An offering is sent through offer, which remembers the return gift, and the next answer
 * announces that gift if the count has risen. Tabs count from 0 and altars from 1, so one is added
 * wherever an index becomes a tag.
 */
import { LangManager, Utils } from '../../../core';
import { Event, Handler, view } from '../../../engine';
import { askOnce, type CaoyunJitanBuffNet, type CaoyunJitanNet, DOUBLE_TAP, type ItemData, Msg } from '../../../net';
import { CenterBroadcast, Panel, PanelDefine, PanelManager } from '../../../ui';
import { ShipAltarTip } from './ShipAltarTip';

const places = [1, 2, 3] as const;
const FULL_BAR = 450;
/** Position of the first mark on the bar, and the distance from there to the last one. */
const FIRST_MARK = 160;
/**
 * A favour's mark lies at its share of this distance: one needing 2 of 8 offerings is put at 415 *
 * 0.25 + 160 = 263.75, and one needing all 8 at 575.
 */
const MARKS = 415;
const REACHED = '#60d676';
const AHEAD = '#e6a66c';

const titles = ['水神之祭', '河神之祭'];
const buffDes = [
  ['运输船只玩家伤害减免30%', '运输获得额外奖励', '运输次数上限+1'],
  ['拦截玩家伤害增伤30%', '拦截获得额外奖励', '拦截次数+2'],
];

/** Two altars, one for those who ship and one for those who intercept. */
export class ShipAltarPanel extends Panel {
  static readonly instance = new ShipAltarPanel();
  uiClass = view('ship/ShipAltarPanel');
  override res = ['ship'];

  tag = 0;
  list: readonly CaoyunJitanNet[] = [];
  jitanBuffList: readonly CaoyunJitanBuffNet[] = [];
  cnt = 0;
  maxCnt = 0;
  jisiCnt = 0;
  /** What the player will get for his offering, until the answer comes. */
  private back: ItemData | null = null;

  GC_CAOYUN_JITAN_QUERY(
    tag: number,
    list: readonly CaoyunJitanNet[],
    jitanBuffList: readonly CaoyunJitanBuffNet[],
    cnt: number,
    maxCnt: number,
    jisiCnt: number,
  ): void {
    // The player may have gone on to the other altar.
    if (!this.inStage() || tag !== this.ui.tab.selectedIndex + 1) return;
    // Must run before the fields below are overwritten, since it compares the new count with the
    // old one. A mere query, an answer for another altar or a count that has not risen announces
    // nothing.
    if (this.back && tag === this.tag && cnt > this.cnt) CenterBroadcast.show(this.back);
    this.back = null;
    this.tag = tag;
    this.list = list;
    this.jitanBuffList = jitanBuffList;
    this.cnt = cnt;
    this.maxCnt = maxCnt;
    this.jisiCnt = jisiCnt;
    this.setData();
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    ui.tab.selectHandler = new Handler(this, this.showTab);
    for (const place of places) {
      ui[`btnOffer${place}`].on(Event.CLICK, this, this.offer, [place]);
      ui[`boxBuff${place}`].on(Event.CLICK, this, this.explain, [place]);
    }
  }

  override onShow(): void {
    // Going through -1 makes the choice of the first tab a change even if it was selected before,
    // so the altar is queried at every opening. showTab ignores the -1.
    this.ui.tab.selectedIndex = -1;
    this.ui.tab.selectedIndex = 0;
  }

  /** The altars are bare again. */
  protected override onNewDay(): void {
    this.showTab(this.ui.tab.selectedIndex);
  }

  private showTab(index: number): void {
    if (index < 0) return;
    const { ui } = this;
    // Until the answer comes, no offering of the other altar can be made.
    this.list = [];
    ui.txtTitle.text = LangManager.getLang(titles[index]);
    for (const place of places) ui[`imgOffer${place}`].skin = `res/image/com/ship/cy_icon_js${index + 1}_${place}.png`;
    Msg.CG_CAOYUN_JITAN_QUERY(index + 1);
  }

  private setData(): void {
    const { ui, cnt, maxCnt } = this;
    // With no maximum the share is 0, which avoids a division by zero and leaves the bar empty.
    const share = (part: number) => (maxCnt > 0 ? part / maxCnt : 0);
    // The pictures are numbered the other way round: altar 1 uses cy_bg_jisi2 and altar 2 uses
    // cy_bg_jisi1.
    ui.imgAltar.skin = `res/image/com/ship/cy_bg_jisi${this.tag === 1 ? 2 : 1}.png`;
    // Capped at 1, so a count above the maximum cannot push the bar beyond its full width.
    ui.imgBar.width = FULL_BAR * Math.min(share(cnt), 1);
    ui.txtCnt.text = cnt;
    ui.txtLeft.text = LangManager.getLangArg('剩余次数：{1}', [this.jisiCnt]);
    for (const place of places) {
      const offering = this.list[place - 1];
      if (offering) {
        ui[`btnOffer${place}`].label = Utils.numberFix(offering.item.cnt);
        ui[`txtBack${place}`].text = `+${offering.back.cnt}`;
        Utils.setItemIcon(ui[`imgPrice${place}`], offering.item.icon);
        Utils.setItemIcon(ui[`imgBack${place}`], offering.back.icon);
      }
      const buff = this.jitanBuffList[place - 1];
      if (!buff) continue;
      const isReached = cnt >= buff.cnt;
      const [txtName, txtCount] = [ui[`txtBuff${place}`], ui[`txtBuffCnt${place}`]];
      ui[`boxBuff${place}`].x = MARKS * share(buff.cnt) + FIRST_MARK;
      ui[`imgBuff${place}`].skin = `res/image/com/ship/cy_icon${place}_${isReached ? 2 : 1}.png`;
      txtName.text = buff.name;
      txtCount.text = buff.cnt;
      txtName.color = txtCount.color = isReached ? REACHED : AHEAD;
    }
  }

  private offer(place: number): void {
    const offering = this.list[place - 1];
    // The list is empty between a change of tab and the answer, so a click in that time does
    // nothing.
    if (!offering) return;
    // The river is told of it as well, and may be closed by then.
    const give = () =>
      PanelManager.getPanel(PanelDefine.PANEL_ID_515)?.request(() => Msg.CG_CAOYUN_JITAN_DO(this.tag, offering.id));
    // The gift is remembered only if askOnce accepts the request, so a refused tap leaves an
    // earlier gift in place.
    if (askOnce('GC_CAOYUN_JITAN_QUERY', give, DOUBLE_TAP)) this.back = offering.back;
  }

  private explain(place: number): void {
    ShipAltarTip.instance.show(LangManager.getLang(buffDes[this.ui.tab.selectedIndex][place - 1]));
  }
}
