/*
 * Shows the soldier levels of one barracks as a scrolling ladder and lets the player train the
 * next one. A request goes out first; its answer stores the levels and the present level, from
 * which onShow draws the list. A tap on a row puts that level into the box, where its needs and
 * costs decide whether upLevel sends the training order. The level in the box and the result of
 * its conditions are kept in fields, so upLevel does nothing until showDetail has run.
 */
import { ConfigManager, GameEvent, GameEventManager, LangManager, MySoundManager, RoleAttr } from '../../../core';
import { Event, Handler, pointer, view } from '../../../engine';
import { type ArmyPop, askOnce, handle, Msg } from '../../../net';
import { type AttrLine, CenterBroadcast, CommonGetPanel, Panel } from '../../../ui';
import { features } from '../../features';
import { openScreen } from '../../openScreen';
import { BarracksOp } from '../operations';
import { ProductManager } from '../ProductManager';
import './BuildArmyItem';
import type { BuildArmyItem } from './BuildArmyItem';
import { jobIcon } from './soldiers';

/** So many higher levels are seen above the present one. */
const AHEAD = 2;

/** The ladder that the soldiers of a barracks climb, highest level first. */
export class BuildArmyUpPanel extends Panel {
  static readonly instance = new BuildArmyUpPanel();
  uiClass = view('build/BuildArmyUpPanel');

  private armyPop: ArmyPop[] = [];
  private armyLv = 0;
  private curData: ArmyPop | null = null;
  private isCanUp = true;

  /** For the building whose details are shown; opens on the server's answer. */
  show(): void {
    this.request(() => Msg.CG_BUSINESS_OP(this.building.id, BarracksOp.ASK_LADDER, ''));
  }

  GC_BUSINESS_ARMY_UP_QUERY(armyPop: ArmyPop[], armyLv: number): void {
    // Sorts a copy, highest first, because sort would reorder the message's own array; the
    // scrolling in onShow and the row indexes rely on this order.
    this.armyPop = [...armyPop].sort((a, b) => b.lv - a.lv);
    this.armyLv = armyLv;
    this.showAnswer();
  }

  private get building() {
    return features.BuildInfoPanel!.buildingInfo;
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    ui.list.renderHandler = new Handler(this, this.drawLevel);
    ui.btnUp.on(Event.CLICK, this, this.upLevel);
    ui.btnCloseInfo.on(Event.CLICK, this, this.hideDetail);
    [ui.needBuilding, ui.needTech, ui.needPeople].forEach((need, i) => {
      need.btnToGet.on(Event.CLICK, this, this.toGetTask, [i]);
    });
  }

  override onShow(): void {
    const { ui, armyPop, armyLv } = this;
    this.hideDetail();
    ui.txtWorker.text = this.building.worker;
    if (armyPop[0]) ui.imgJob.skin = jobIcon(armyPop[0].type);
    ui.list.array = armyPop;
    // With levels 10 to 1 and the present one at 4, its index is 6 and the list starts at index 4,
    // which is level 6. A level that isn't found gives -1 - 2, which Math.max raises to the top
    // row.
    ui.list.scrollTo(Math.max(armyPop.findIndex(({ lv }) => lv === armyLv) - AHEAD, 0));
  }

  private hideDetail(): void {
    this.curData = null;
    this.ui.boxInfo.visible = false;
  }

  private drawLevel(row: BuildArmyItem, index: number): void {
    const { armyPop, armyLv, ui } = this;
    const level = armyPop[index];
    // The length serves as the top level, which holds while the levels run from 1 without gaps.
    // canUp comes from the building's own record, not from the ladder.
    row.setData(level, armyLv, armyPop.length, (this.building.armyPop[0]?.canUp ?? 0) > 0);
    row.boxDetail.on(Event.CLICK, this, this.showDetail, [level]);
    // The tutorial points at it.
    if (level.lv === armyLv + 1) Object.assign(ui, { nextItem: row.boxDetail });
  }

  showDetail(level: ArmyPop): void {
    const { ui, armyLv } = this;
    // The first level has none below it for comparison to find.
    if (level.lv === 1) return;
    this.curData = level;
    ui.boxInfo.visible = true;
    ui.txtDesc.text = level.desc;
    this.showNeeds(level);
    const isReached = level.lv <= armyLv;
    const isFar = level.lv > armyLv + 1;
    ui.txtTip.visible = isFar;
    ui.costs.visible = !isReached && !isFar;
    ui.costs.setCosts(level.upNeedProduct);
    ui.attrs.setLines(isReached ? gains(level) : this.comparison(level));
    // With soldiers at level 3, level 3 shows its gains with the button off, level 4 its costs and
    // the comparison, and level 5 the tip. The button stays on for level 5, where a tap gets the
    // message from upLevel.
    ui.btnUp.disabled = isReached;
  }

  private showNeeds({ needBuildLv, needPop, limit: [tech] }: ArmyPop): void {
    const { needBuilding, needTech, needPeople } = this.ui;
    const { worker, level, pop } = this.building;
    const named = (text: string) => LangManager.getLangArg(text, [LangManager.getLang(worker)]);
    // The array calls each setCondition before every looks at the results, so a failed condition
    // doesn't keep the later rows from being drawn. Without a tech the second entry is simply
    // true.
    const met = [
      needBuilding.setCondition(named('{1}营等级'), level, needBuildLv),
      !tech || needTech.setCondition('技术研究', tech.unlock, 1),
      needPeople.setCondition(named('{1}数量'), pop, needPop),
    ];
    needTech.visible = tech !== undefined;
    if (tech) needTech.txtCount.text = tech.name;
    this.isCanUp = met.every(Boolean);
  }

  /** What the level below gives, and what this one will. */
  private comparison(level: ArmyPop): AttrLine[] {
    // Relies on showDetail having turned away level 1. Ids count from 1 and the config rows from
    // 0, so id 5 reads row 4.
    const below = this.armyPop.find(({ lv }) => lv === level.lv - 1)!;
    const [now, then] = [below, level].map(({ id }) => ConfigManager.armyList[id - 1]);
    return [
      { ...line(RoleAttr.ATK, now[3].atk), next: `+${then[3].atk}` },
      { ...line(RoleAttr.HP, now[4].hp), next: `+${then[4].hp}` },
    ];
  }

  upLevel(): void {
    if (!this.curData) return;
    if (this.curData.lv > this.armyLv + 1) {
      // The server would take the price of the next level, which is not in view.
      CenterBroadcast.show(LangManager.getLang('需先进阶至上一级兵种'));
      return;
    }
    const missing = ProductManager.getNeedAddItemList(this.curData.upNeedProduct);
    if (missing.length > 0) {
      CommonGetPanel.instance.show(missing);
      return;
    }
    if (!this.isCanUp) return;
    const train = () => this.request(() => Msg.CG_BUSINESS_OP(this.building.id, BarracksOp.TRAIN, ''));
    // A second tap would pay for the level after this one, or ask about the soldiers who stand behind the button.
    if (!askOnce('GC_BUSINESS_ARMY_UP_QUERY', train)) return;
    GameEventManager.event(GameEvent.BUILD_ARMY_UP);
    MySoundManager.playUISound('heroUp');
    pointer.spendDoubleTap(this.ui.boxInfo);
    this.hideDetail();
  }

  toGetTask(index: number): void {
    const details = features.BuildInfoPanel!;
    this.close();
    // The indexes follow the array in onFirst: 0 building, 1 tech, 2 people. For people the panel
    // just closes.
    if (index === 0) details.chageBox();
    else if (index === 1) {
      if (details.inStage()) details.close();
      openScreen(features.TechPanel);
    }
  }
}

const line = (key: number, value: number): AttrLine => ({
  icon: `res/image/com/ui/attrs/${key}.png`,
  name: RoleAttr.getAttrNameByKey(key),
  value: `+${value}`,
});

const gains = ({ atk, hp }: ArmyPop) => [line(RoleAttr.ATK, atk), line(RoleAttr.HP, hp)];

const ladder = BuildArmyUpPanel.instance;
handle('BusinessHandler', { GC_BUSINESS_ARMY_UP_QUERY: ladder.GC_BUSINESS_ARMY_UP_QUERY.bind(ladder) });
