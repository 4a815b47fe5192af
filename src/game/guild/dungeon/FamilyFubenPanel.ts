/*
 * Shows the guild's boss with its health, rewards and top three, and leads to its dialogs and to
 * the fight. The answer to the query is kept first and then shown, so `onShow` and the buttons
 * read it from `state`. The fight counts are held apart, because a purchase changes them alone and
 * redraws only their part. The handlers near the end route the server's answers to this panel and
 * to the purchase dialog.
 */
import { CombatDefine, HelpDefine, LangManager, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { type Handlers, handle, Msg } from '../../../net';
import { CenterBroadcast, CommonHelpPanel, Grid, Panel, PanelDefine } from '../../../ui';
import { features } from '../../features';
import { reach } from '../../openScreen';
import { registerForMembers } from '../forMembers';
import { FamilyDamageRankDialog } from './FamilyDamageRankDialog';
import { FamilyFubenCntBuyDialog } from './FamilyFubenCntBuyDialog';
import { FamilyFubenRewardDialog } from './FamilyFubenRewardDialog';

type Answer = Parameters<Handlers['UnionHandler']['GC_UNION_COPY_QUERY']>;

const FULL_BAR = 372;
const FREE_FIGHTS = 3;
const BOSS_FRAME = 6;

/**
 * Names the parts of the answer by position, skipping the first and the third. A change in the
 * order of the message must be followed here, as neighbours of the same type would swap unnoticed.
 */
function stateOf(...[, combatLv, , bossName, bossBody, bossHead, isDie, curHp, maxHp, comEff, ...lists]: Answer) {
  const [killReward, fightReward, rankReward, rankList] = lists;
  return { combatLv, bossName, bossBody, bossHead, isDie, curHp, maxHp, comEff, killReward, fightReward, rankReward, rankList };
}

/** The boss that all members of the guild fight, one after another. */
export class FamilyFubenPanel extends Panel {
  static readonly instance = new FamilyFubenPanel();
  uiClass = view('familyFuben/FamilyFubenPanel');

  /**
   * Unset until the first answer, which is why `show` only asks and the panel opens afterwards.
   */
  private state!: ReturnType<typeof stateOf>;
  private curFightCnt = 0;
  private maxFightCnt = 0;

  /** Opens when the answer comes. */
  show(): void {
    this.request(() => Msg.CG_UNION_COPY_QUERY());
  }

  GC_UNION_COPY_QUERY(...answer: Answer): void {
    this.state = stateOf(...answer);
    // The two fight counts stand at the end of the answer, and `stateOf` leaves them out.
    [this.curFightCnt, this.maxFightCnt] = answer.slice(-2) as [number, number];
    this.showAnswer();
  }

  GC_UNION_COPY_BUY_CNT(curFightCnt: number, maxFightCnt: number): void {
    this.curFightCnt = curFightCnt;
    this.maxFightCnt = maxFightCnt;
    // The dialog's prices and limit were worked out before this purchase, so it closes and has to
    // ask for new terms next time.
    if (FamilyFubenCntBuyDialog.instance.inStage()) FamilyFubenCntBuyDialog.instance.close();
    if (this.inStage()) this.showCount();
  }

  override onFirst(): void {
    this.setDialog(true, 0.8, 2);
    const { ui } = this;
    // The dialog isn't opened here: the answer to this request calls its `show` with the prices
    // and limits.
    ui.btnAdd.on(Event.CLICK, this, () => FamilyFubenCntBuyDialog.instance.request(() => Msg.CG_UNION_COPY_BUY_QUERY()));
    ui.btnFight.on(Event.CLICK, this, this.fight);
    ui.btnHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_25));
    ui.btnRank.on(Event.CLICK, this, () => FamilyDamageRankDialog.instance.show(this.state.rankList));
    ui.btnReward.on(Event.CLICK, this, () => {
      const { killReward, fightReward, rankReward } = this.state;
      // The dialog takes the rank rewards first, unlike the order in `state`.
      FamilyFubenRewardDialog.instance.show(rankReward, killReward, fightReward);
    });
    ui.head.setType(Grid.GRID_TYPE1);
  }

  override onShow(): void {
    const { ui } = this;
    const { bossName, bossBody, bossHead, isDie, curHp, maxHp, comEff, killReward, rankList } = this.state;
    ui.txtBoss.text = bossName;
    ui.figure.body = bossBody;
    ui.txtPower.text = Utils.getZdlNum(comEff);
    // A maximum of 0 counts as an empty bar instead of dividing by zero. With 2500 of 10000 left
    // this is 0.25, so the bar is 93 wide and the text reads 25.00%.
    const left = maxHp > 0 ? curHp / maxHp : 0;
    ui.imgHp.width = FULL_BAR * left;
    ui.txtHp.text = `${(left * 100).toFixed(2)}%`;
    ui.rewards.show(killReward);
    for (const place of [1, 2, 3] as const) {
      // Fewer than three may have fought yet; a place without an entry gets the text for a vacant
      // one.
      const role = rankList[place - 1]?.roleBase;
      ui[`txtRank${place}`].text = role ? Utils.nickConvert(role.name, role.svrName) : LangManager.getLang('虚位以待');
    }
    // The way to the fight and the mark of the dead boss exclude each other.
    ui.boxFight.visible = isDie !== 1;
    ui.imgDead.visible = isDie === 1;
    ui.head.setBroder(BOSS_FRAME);
    ui.head.setIcon(`res/image/com/head/${bossHead}.png`);
    ui.head.setCount(0);
    this.showCount();
  }

  /** There are new fights. */
  protected override onNewDay(): void {
    this.show();
  }

  private showCount(): void {
    const { curFightCnt, maxFightCnt, ui } = this;
    // `curFightCnt` counts the fights already used: 2 of 5 reads 3/5.
    ui.txtLeft.text = `${maxFightCnt - curFightCnt}/${maxFightCnt}`;
    ui.btnFight.label = curFightCnt <= FREE_FIGHTS ? '免费挑战' : '挑战';
  }

  private fight(): void {
    // The check is made at the click, with the counts of the last answer, so a purchase made in
    // between already counts.
    if (this.maxFightCnt <= this.curFightCnt) CenterBroadcast.show(LangManager.getLang('次数不足'));
    else reach(features.ZZTeamShapePanel, editor => editor.show(CombatDefine.COMBAT_TYPE14, String(this.state.combatLv)));
  }
}

const dungeon = FamilyFubenPanel.instance;

handle('UnionHandler', {
  // All the values are passed on in order, since `stateOf` reads them by position.
  GC_UNION_COPY_QUERY: (...state) => dungeon.GC_UNION_COPY_QUERY(...state),
  GC_UNION_COPY_BUY_QUERY: (...terms) => FamilyFubenCntBuyDialog.instance.show(...terms),
  GC_UNION_COPY_BUY_CNT: (cur, max) => dungeon.GC_UNION_COPY_BUY_CNT(cur, max),
});
registerForMembers(PanelDefine.PANEL_ID_130, dungeon);

declare global {
  interface Features {
    FamilyFubenPanel: FamilyFubenPanel;
  }
}

features.FamilyFubenPanel = dungeon;
