/*
 * Shows the joint attributes of a hero's pendants and the suits they can form. `show` keeps the
 * hero, `onShow` draws an empty state and asks the server, and the answer goes through the same
 * `draw`. The six places are fixed in the scene, so a shorter list of suits leaves the later boxes
 * hidden.
 */
import { LangManager, RoleAttr } from '../../core';
import { view } from '../../engine';
import { type Attr, Msg, type YUPEI_SUIT_INFO } from '../../net';
import { Panel, signals } from '../../ui';
import { YuPeiData } from './YuPeiData';

const { good, open } = signals();

/** What a hero's pendants bring together. */
export class PeiShiSuitPanel extends Panel {
  static readonly instance = new PeiShiSuitPanel();
  uiClass = view('smithy/peishi/PeiShiSuitPanel');

  private heroID = 0;
  private heroIndex = 0;

  show(heroID: number, heroIndex: number): void {
    this.heroID = heroID;
    this.heroIndex = heroIndex;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
  }

  override onShow(): void {
    // Takes away the last hero's attributes and suit boxes while the answer is on its way.
    this.draw([], [], 0);
    Msg.CG_YUPEI_SUIT_QUERY(this.heroID, this.heroIndex);
  }

  GC_YUPEI_SUIT_QUERY(
    _heroID: number,
    heroIndex: number,
    _zhandouli: number,
    attrs: readonly Attr[],
    suits: readonly YUPEI_SUIT_INFO[],
    activeSuitID: number,
  ): void {
    if (this.inStage() && heroIndex === this.heroIndex) this.draw(attrs, suits, activeSuitID);
  }

  private draw(attrs: readonly Attr[], suits: readonly YUPEI_SUIT_INFO[], activeSuitID: number): void {
    const { ui } = this;
    ui.list.setAttrs(attrs);
    ui.boxList.visible = attrs.length > 0;
    for (const place of [1, 2, 3, 4, 5, 6] as const) {
      const suit = suits[place - 1];
      ui[`box${place}`].visible = suit !== undefined;
      if (!suit) continue;
      const { suitID, rare, needCnt, nowCnt, attr } = suit;
      const name = LangManager.getLang(YuPeiData.rareValue[rare]);
      // Two suits share a heading: it counts for the larger one, which comes second.
      const heading = ui[`txtRare${Math.ceil(place / 2) as 1}`];
      // Places 3 and 4 both write to heading 2, as 3 / 2 is rounded up. Three pendants worn out of
      // five needed end it in (3/5).
      heading.text = LangManager.getLangArg('{1}佩玉({2})', [name, `${nowCnt}/${needCnt}`]);
      const txtAttr = ui[`txtAttr${place}`];
      const txtDes = ui[`txtDes${place}`];
      txtAttr.text = `${RoleAttr.getAttrName(attr)}:${RoleAttr.getAttrValue(attr)}`;
      txtDes.text = LangManager.getLangArg('穿戴{1}个{2}及以上佩玉激活', [needCnt, name]);
      // The suit in force stands out by its colour; the others share the second one.
      txtAttr.color = txtDes.color = suitID === activeSuitID ? good : open;
    }
  }
}
