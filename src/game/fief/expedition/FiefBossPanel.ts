/*
 * Shows the chief's health, spoils and help, and lets the player fight, sweep or call friends.
 * askBoss sends the request; the answer arrives through GardenHandler in GC_GARDEN_COPY_INFO,
 * which stores all values before it shows the panel, and onShow then draws from these fields. The
 * end of the countdown and a new day both call askBoss, so fresh values take the same way.
 */
import { CombatDefine, ItemDefine, LangManager } from '../../../core';
import { Event, view } from '../../../engine';
import { askOnce, type HeroSimple, type ItemData, Msg } from '../../../net';
import { CXSweepCntDailog, countdown, GridType, Panel } from '../../../ui';
import { features } from '../../features';
import { reach } from '../../openScreen';
import { FiefData } from '../FiefData';
import { FiefHelpPanel } from './FiefHelpPanel';
import { showSpoils } from './foes';
import { hasOrders } from './orders';

const { COMBAT_TYPE18 } = CombatDefine;
/**
 * The width of the health bar when nothing is lost.
 */
const FULL_BAR = 370;
const PARAM = '1';
const BOSS = 1;
const sum = (numbers: readonly number[]) => numbers.reduce((all, each) => all + each, 0);

export const askBoss = (): boolean =>
  askOnce('GC_GARDEN_COPY_INFO', () => FiefBossPanel.instance.request(() => Msg.CG_GARDEN_COPY_INFO(BOSS, 0)));

/** The chief of the robbers. He takes more than one fight, and friends may help. */
export class FiefBossPanel extends Panel {
  static readonly instance = new FiefBossPanel();
  uiClass = view('fief/FiefBossPanel');

  private list: readonly HeroSimple[] = [];
  /** When he is there again, in ms; 0 while he is there. */
  private time = 0;
  private help = 0;
  private helpMax = 0;
  private reward: readonly ItemData[] = [];
  private rewardRate: readonly ItemData[] = [];
  private cnt = 0;

  /** Opens when the answer comes, unless the player has left the map since he asked. */
  GC_GARDEN_COPY_INFO(
    list: readonly HeroSimple[],
    time: number,
    help: number,
    helpMax: number,
    reward: readonly ItemData[],
    rewardRate: readonly ItemData[],
    cnt: number,
  ): void {
    this.list = list;
    // The server sends the seconds left, which are kept as a moment in time: 60 becomes now plus
    // 60,000 ms. So the countdown is still right if it is drawn later.
    this.time = time > 0 ? Date.now() + time * 1000 : 0;
    this.help = help;
    this.helpMax = helpMax;
    this.reward = reward;
    this.rewardRate = rewardRate;
    this.cnt = cnt;
    // The values are stored in either case. The question mark covers a map panel that is not
    // registered yet.
    if (features.FiefExpeditionPanel?.inStage()) this.showAnswer();
  }

  updateCnt(): void {
    // The fief's answer can come while this panel is closed, and then there is no count on screen
    // to update.
    if (this.inStage()) this.ui.money.update();
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    ui.boss.setType(GridType.HERO2);
    ui.btnFight.on(Event.CLICK, this, this.fight);
    ui.btnSweep.on(Event.CLICK, this, this.sweep);
    ui.btnHelp.on(Event.CLICK, this, () => FiefHelpPanel.instance.open());
  }

  override onShow(): void {
    const { ui, list, help, helpMax } = this;
    // showBoss reads list[0], so it needs at least one hero.
    if (list.length > 0) this.showBoss();
    ui.txtCnt.text = LangManager.getLangArg('今日击败次数：{1}/2', [this.cnt]);
    ui.txtHelp.text = `(${help}/${helpMax})`;
    showSpoils(ui.rewards, this.reward, this.rewardRate);
    countdown(ui.txtTime, this.time, { words: '{1}后刷新', end: askBoss });
  }

  /** Friends can help again. */
  protected override onNewDay(): void {
    askBoss();
  }

  private showBoss(): void {
    const { ui, list } = this;
    // All heroes of the chief's side share one bar. With 300 of 500 and 0 of 500 left, the share
    // is 300 / 1000 = 0.3, which gives a bar of 111 and the text 30%.
    const hp = sum(list.map(hero => hero.hp));
    const most = sum(list.map(hero => hero.hpMax));
    // Without any maximum the division would give NaN, so the share is set to 0.
    const left = most > 0 ? hp / most : 0;
    ui.boss.setItemData(list[0]);
    ui.txtName.text = list[0].name;
    ui.imgHp.width = FULL_BAR * left;
    // Never 0% while he is alive.
    ui.txtHp.text = `${left > 0 ? Math.max(Math.floor(left * 100), 1) : 0}%`;
    ui.btnFight.disabled = hp <= 0;
    ui.btnSweep.disabled = hp <= 0;
    // help counts what is left, so at 0 no more friends can be called, nor can they once the chief
    // is beaten.
    ui.btnHelp.disabled = hp <= 0 || this.help <= 0;
  }

  private fight(): void {
    // Checked before the panel closes, so a player without orders stays where he is.
    if (!hasOrders('fight')) return;
    this.close();
    reach(features.ZZTeamShapePanel, editor => editor.show(COMBAT_TYPE18, PARAM));
  }

  private sweep(): void {
    if (!hasOrders('sweep')) return;
    this.close();
    // The number of orders is read at the click and is the one from the last GC_GARDEN_QUERY.
    CXSweepCntDailog.instance.show(ItemDefine.ITEM_ZILUOLAN, FiefData.violet, COMBAT_TYPE18, PARAM);
  }
}

declare global {
  interface Features {
    FiefBossPanel: FiefBossPanel;
  }
}

// Makes the panel reachable through features, without an import of this module where it is used.
features.FiefBossPanel = FiefBossPanel.instance;
