/*
 * Shows one throne with its holder, its bonuses and three steps of difficulty, and starts the
 * fight for it. show keeps what the hall knows and opens the panel; onShow draws that much and
 * sends the query, and GC_THE_STARS_THRONE_QUERY fills in the rest. The holder and the permission
 * from that answer decide what a challenge leads to.
 */
import { CombatDefine, Hero, LangManager, MySoundManager, RoleAttr, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { type Attr, Msg, type RoleBase, ThroneMsg } from '../../../net';
import { CenterBroadcast, Panel, signals } from '../../../ui';
import { features } from '../../features';
import { QunYingJJPanel } from '../local/QunYingJJPanel';
import './KingJJItem';
import { KingRecordPanel, showCard } from './KingRecordPanel';

/** How many levels the throne gains. */
const bossLv = [1, 5, 10];
const CHOSEN = signals().good;
const OTHER = '#574742';

/** One throne: who holds it, what it gives, and how hard the player wants to make it for himself. */
export class KingDetailPanel extends Panel {
  static readonly instance = new KingDetailPanel();
  uiClass = view('jingji/king/KingDetailPanel');

  private throne = new ThroneMsg();
  private type = 1;
  /**
   * Index into bossLv, steps and labels, so 1 is the middle step. The choice is kept when the
   * panel is closed and opened again.
   */
  private selectIndex = 1;
  private holder: RoleBase | null = null;
  private isAllowed = false;

  /** `index` is the number of the throne, `type` its class. */
  show(data: ThroneMsg, _index: number, type: number): void {
    this.throne = data;
    this.type = type;
    this.open();
  }

  GC_THE_STARS_THRONE_QUERY(
    bodyID: string,
    lv: number,
    chenghaoIcon: number,
    roleData: RoleBase,
    attrs: readonly Attr[],
    rank: number,
    needRank: number,
    maxLv: number,
  ): void {
    this.holder = roleData;
    if (!this.inStage()) return;
    const { ui } = this;
    ui.throne.setData(bodyID, chenghaoIcon, roleData.name, 0, this.type);
    ui.txtLevel.text = lv;
    ui.txtName.text = roleData.name;
    // Values come in hundredths of a percent: 1250 is written as +12.5%, and an attribute that is
    // missing as +0%.
    const write = (key: number) => `+${(attrs.find(attr => attr.key === key)?.value ?? 0) / 100}%`;
    ui.txtAtk.text = write(RoleAttr.ATK_RATE);
    ui.txtHp.text = write(RoleAttr.HP_RATE);
    // Each step adds its gain to the current level, up to maxLv: level 93 with a maximum of 100
    // gives 94, 98 and 100.
    this.labels.forEach((label, i) => {
      label.text = LangManager.getLangArg('{1}级', [Math.min(lv + bossLv[i], maxLv)]);
    });
    // Rank 0 means unranked and must not pass for better than first. With a needRank of 10, ranks
    // 1 to 10 may challenge and 11 may not.
    this.isAllowed = rank > 0 && rank <= needRank;
    ui.txtNeed.text = LangManager.getLangArg('挑战条件：当前群英联赛处于前{1}名', [needRank]);
    ui.txtRank.text = rank > 0 ? rank : LangManager.getLang('未上榜');
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    this.steps.forEach((button, i) => button.on(Event.CLICK, this, this.choose, [i]));
    ui.btnFight.on(Event.CLICK, this, this.challenge);
    ui.throne.on(Event.CLICK, this, this.showHolder);
    ui.btnRecord.on(Event.CLICK, this, () => KingRecordPanel.instance.show(this.throne.vestId));
    ui.txtArena.on(Event.CLICK, this, () => {
      MySoundManager.playOnClickSound();
      this.close();
      QunYingJJPanel.instance.show();
    });
  }

  override onShow(): void {
    const { ui, throne } = this;
    // Forgets the holder of the throne seen before, so a tap on the figure shows no card until the
    // answer has come.
    this.holder = null;
    // Until the answer comes there is what the hall knows, and nothing of the throne seen before.
    ui.throne.setData(throne.bodyID, throne.chenghaoIcon, throne.name, 0, this.type);
    ui.txtName.text = throne.name;
    for (const label of [ui.txtLevel, ui.txtAtk, ui.txtHp, ui.txtNeed, ...this.labels]) label.text = '';
    Msg.CG_THE_STARS_THRONE_QUERY(throne.id, throne.vestId);
    this.markStep();
    Utils.loadImage(ui.bg, `res/image/com/jingji/tz_bg${this.type}.jpg`);
  }

  private get steps() {
    return [this.ui.btnStep1, this.ui.btnStep2, this.ui.btnStep3];
  }

  private get labels() {
    return [this.ui.txtStep1, this.ui.txtStep2, this.ui.txtStep3];
  }

  private choose(index: number): void {
    MySoundManager.playOnClickSound();
    this.selectIndex = index;
    this.markStep();
  }

  private markStep(): void {
    const { ui, selectIndex } = this;
    [ui.imgStep1, ui.imgStep2, ui.imgStep3].forEach((mark, i) => {
      mark.visible = i === selectIndex;
    });
    this.labels.forEach((label, i) => {
      label.color = i === selectIndex ? CHOSEN : OTHER;
    });
  }

  private showHolder(): void {
    if (!this.holder) return;
    MySoundManager.playOnClickSound();
    showCard(this.holder);
  }

  private challenge(): void {
    const { throne, selectIndex } = this;
    const refuse = (text: string) => CenterBroadcast.show(LangManager.getLang(text));
    // The rank is tested before the ownership, so a holder whose rank is too low reads about his
    // rank. The fight's parameter joins the throne's id, the gain in levels and vestId; the gain
    // is sent as it stands in bossLv, 10 for the last step, and not the capped level from the
    // label.
    if (!this.isAllowed) refuse('你的群英联赛排名不够');
    else if (this.holder?.uuid === Hero.roleBase.uuid) refuse('无法继续挑战已经占领的王座');
    else features.ZZTeamShapePanel?.show(CombatDefine.COMBAT_TYPE23, [throne.id, bossLv[selectIndex], throne.vestId].join('|'));
  }
}
