/*
 * Shows a single point of the battlefield and starts what the player can do there. The message
 * handler copies the server's answer into the fields and opens the panel anew, and onShow then
 * paints everything from those fields, so they have to be filled first. One number from the server
 * chooses between the button to fight and the one for a quick battle. Fighting leads on to the
 * army panel, while a quick battle sends the point's id to the server.
 */
import { LangManager, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { askOnce, GBAmry, type HeroSimple, type ItemData, Msg } from '../../../net';
import { CenterBroadcast, GridType, Panel } from '../../../ui';
import { GRID_TYPE2, GRID_TYPE3, GRID_TYPE7, GRID_TYPE9 } from '../../../ui/grids/GridType';
import { features } from '../../features';
import { PointType } from '../pointTypes';

const TO_FIGHT = 0;
const TO_SWEEP = 1;
/**
 * A count of -1 is written as the word for unlimited and keeps the colour of a remaining count,
 * since just an exact 0 turns it red.
 */
const NO_LIMIT = -1;
const LEFT = '#1f6340';
const NONE_LEFT = '#a82a20';
/** So many rewards fit in beside one another; their middle, and where a longer row begins. */
const IN_VIEW = 5;
/**
 * Half of the 644 that the reward scroll area is wide in the scene.
 */
const MIDDLE = 322;
const START = 2;

/** One of the enemies: who holds the point, and what there is to win. */
export class BattlefieldMonsterPanel extends Panel {
  static readonly instance = new BattlefieldMonsterPanel();
  uiClass = view('battlefield/BattlefieldMonsterPanel');
  override res = ['battlefield'];
  override showLoading = false;

  battleID = 0;
  zhandouli = 0;
  army = new GBAmry();
  private monsterName = '';
  private monsterType = 0;
  private list: readonly HeroSimple[] = [];
  private isCanSaodang = 0;
  private leftSaodangCnt = 0;
  private rewards: readonly ItemData[] = [];
  /** How many of them are for the first victory, and how many come by chance. */
  private jiaobiao: [first: number, random: number] = [0, 0];

  GC_GARDEN_BATTLE_MONSTER_DEATIL(
    id: number,
    monsterName: string,
    monsterType: number,
    zhandouli: number,
    list: readonly HeroSimple[],
    isCanSaodang: number,
    leftSaodangCnt: number,
    firstReward: readonly ItemData[],
    randReward: readonly ItemData[],
    reward: readonly ItemData[],
    army: GBAmry,
  ): void {
    // The player may have left the battlefield meanwhile.
    if (!features.BattlefieldMainPanel?.inStage()) return;
    this.battleID = id;
    this.monsterName = monsterName;
    this.monsterType = monsterType;
    this.zhandouli = zhandouli;
    this.list = list;
    this.isCanSaodang = isCanSaodang;
    this.leftSaodangCnt = leftSaodangCnt;
    // The lengths are kept because the next line joins the three lists. With one first and two
    // chance rewards, index 0 gets the first mark, 1 and 2 the chance mark, and those from 3 on
    // none.
    this.jiaobiao = [firstReward.length, randReward.length];
    this.rewards = [...firstReward, ...randReward, ...reward];
    this.army = army;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog(true, 0, 3);
    const { ui } = this;
    Utils.initScrolPanel(ui.enemyPanel, 'horizontal');
    Utils.initScrolPanel(ui.rewardPanel, 'horizontal');
    ui.enemy.setGridType(GRID_TYPE2 + GRID_TYPE3 + GRID_TYPE7 + GRID_TYPE9);
    ui.rewards.setGridType(GridType.ITEM1);
    ui.btnBattle.on(Event.CLICK, this, this.onBattle);
    ui.btnQuick.on(Event.CLICK, this, this.onQuick);
  }

  override onShow(): void {
    const { ui, isCanSaodang, leftSaodangCnt, army } = this;
    ui.enemyPanel.scrollTo(0, 0);
    ui.rewardPanel.scrollTo(0, 0);
    ui.txtMonsterName.text = this.monsterName;
    ui.imgLeader.visible = this.monsterType === PointType.LEADER;
    ui.txtZDL.text = Utils.getZdlNum(this.zhandouli);
    // The server can also send 2, for a beaten point that cannot be searched now. It matches
    // neither comparison, so both buttons stay hidden.
    ui.btnBattle.visible = isCanSaodang === TO_FIGHT;
    ui.btnQuick.visible = ui.txtDesc.visible = ui.txtCount.visible = isCanSaodang === TO_SWEEP;
    ui.txtCount.text = leftSaodangCnt === NO_LIMIT ? '无限制' : leftSaodangCnt;
    ui.txtCount.color = leftSaodangCnt === 0 ? NONE_LEFT : LEFT;
    ui.enemy.setDatas(this.list);
    this.showRewards();
    // The first enemy stands for the whole side; an empty list has none, hence the optional
    // access.
    ui.boxRole.body = this.list[0]?.body ?? '';
    ui.txtArmyName.text = army.name;
    ui.txtArmyCnt.text = army.num;
    Utils.loadImage(ui.imgHead, `res/image/com/army/kuang${army.rare}.png`);
    ui.boxArmy.body = army.icon;
  }

  private showRewards(): void {
    const { rewards: line } = this.ui;
    const [first, random] = this.jiaobiao;
    line.setDatas(this.rewards);
    // The width counts as drawn: a row 500 wide at scale 0.8 takes up 400, so it starts at 322 -
    // 200 = 122.
    line.x = this.rewards.length > IN_VIEW ? START : MIDDLE - (line.width * line.scaleX) / 2;
    this.rewards.forEach((_, i) => {
      const [, , info] = line.getItemListByIndex(i);
      const mark = i < first ? 'common/frame_shoutong.png' : i < first + random ? 'common/image_gailv.png' : '';
      if (mark) info?.setTopLeftImage(LangManager.getPath(mark));
    });
  }

  private onBattle(): void {
    this.close();
    features.BattlefieldArmyPanel?.show();
  }

  private onQuick(): void {
    // An unlimited count of -1 passes this test and is sent.
    if (this.leftSaodangCnt === 0) CenterBroadcast.show(LangManager.getLang('次数已用完'));
    else askOnce('GC_GARDEN_BATTLE_POINT_LIST', () => Msg.CG_GARDEN_BATTLE_SAODANG_DO_SINGLE(this.battleID));
    this.close();
  }
}
