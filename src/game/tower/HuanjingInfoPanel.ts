/*
 * Shows the defenders, the strength and the rewards of one floor, and leads on to the fight.
 * `show` notes the floor and asks the server; an answer for that same floor is stored by `tell`,
 * which then has the panel shown, and `onShow` draws from the stored fields.
 */
import { LangManager, Utils } from '../../core';
import { Event, view } from '../../engine';
import { type CampTowerFightNet, type HeroSimple, type ItemData, Msg } from '../../net';
import { GridType, Panel } from '../../ui';
import { drawUp } from './fights';
import { HuanjingVideoPanel } from './HuanjingVideoPanel';

/**
 * So many monsters stand in the front row. Of five, the first two go there and the other three
 * behind; with two or fewer the back row is empty.
 */
const FRONT = 2;

/** Who stands on a floor of a tower, and what he guards. */
export class HuanjingInfoPanel extends Panel {
  static readonly instance = new HuanjingInfoPanel();
  uiClass = view('huanjing/HuanjingInfoPanel');
  override res = ['huanjing'];

  private lv = 0;
  private camp = 0;
  private zhandouli = 0;
  private monsters: readonly HeroSimple[] = [];
  private rewards: readonly ItemData[] = [];

  show(lv: number, camp = 0): void {
    // Floor and camp are noted before asking, since `tell` compares the answer with them.
    this.lv = lv;
    this.camp = camp;
    this.request(() => {
      if (camp === 0) Msg.CG_HUANGJINGTOWER_FIGHT_QUERY(lv);
      else Msg.CG_CAMPTOWER_FIGHT_QUERY(camp, lv);
    });
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    for (const row of [ui.frontGrid, ui.behideGrid]) row.setGridType(GridType.HERO2);
    ui.btnFight.on(Event.CLICK, this, this.onFight);
    ui.btnVideo.on(Event.CLICK, this, () => HuanjingVideoPanel.instance.show(this.lv));
  }

  override onShow(): void {
    const { ui, monsters } = this;
    // The video panel is given only a floor and no camp, so its button is offered just for the
    // tower of all camps.
    ui.btnVideo.visible = this.camp === 0;
    ui.frontGrid.setDatas(monsters.slice(0, FRONT));
    ui.behideGrid.setDatas(monsters.slice(FRONT));
    ui.rewardGrid.show(this.rewards);
    ui.txtLv.text = LangManager.getLangArg('关卡{1}', [this.lv]);
    ui.txtZhandouli.text = Utils.getZdlNum(this.zhandouli);
  }

  GC_HUANGJINGTOWER_FIGHT_QUERY(
    lv: number,
    zhandouli: number,
    monsterList: readonly HeroSimple[],
    rewardList: readonly ItemData[],
  ): void {
    // This message names no camp; it belongs to the tower of all camps, which is 0 here.
    this.tell(0, { lv, zhandouli, monsterList, rewardList });
  }

  GC_CAMPTOWER_FIGHT_QUERY(data: CampTowerFightNet): void {
    this.tell(data.copyID, data);
  }

  /** The player may have asked for another floor since. */
  private tell(
    camp: number,
    {
      lv,
      zhandouli,
      monsterList,
      rewardList,
    }: { lv: number; zhandouli: number; monsterList: readonly HeroSimple[]; rewardList: readonly ItemData[] },
  ): void {
    // If floor 12 was asked for and then 13, the answer for 12 is dropped here and can't overwrite
    // anything.
    if (camp !== this.camp || lv !== this.lv) return;
    this.zhandouli = zhandouli;
    this.monsters = monsterList;
    this.rewards = rewardList;
    this.showAnswer();
  }

  private onFight(): void {
    drawUp(this.camp, this.lv);
  }
}
