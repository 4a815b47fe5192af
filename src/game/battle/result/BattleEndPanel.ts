import { Action, CombatDefine, features, GameUnit, type Magic, MySoundManager, Utils } from '../../../core';
import { Event, Tween, timer, view } from '../../../engine';
import { type CombatFinishData, type ItemData, Msg, type RoleBase } from '../../../net';
import { Panel, PanelDefine, PanelManager, StageMaskPanel } from '../../../ui';
import { SceneHandler } from '../../city/SceneHandler';
import { BattleManager } from '../BattleManager';
import { gentle, kingWar, matches, series, trials } from '../kinds';
import { BattleBoxRewardDialog } from './BattleBoxRewardDialog';
import { BattleDataDetailDialog } from './BattleDataDetailDialog';
import { BattleShareDialog } from './BattleShareDialog';
import { guide, guidesFor, Way } from './guidance';
import { HeroStand } from './HeroStand';
import { fillMainArea, offerBoxes } from './mainArea';
import { RewardRow } from './RewardRow';

const C = CombatDefine;
const { PANEL_ID_288 } = PanelDefine;
const picture = 'res/image/com/battleEnd/';

/** The first stages of the campaign lead to the city. */
const FIRST_STAGES = 3;

/** How a battle has ended, over the field on which it was fought. */
export class BattleEndPanel extends Panel {
  static readonly instance = new BattleEndPanel();
  uiClass = view('battle/BattleEnd');
  override res = [
    ...['battleEnd', 'cn/battleEnd', 'jingji/kingWarSaicheng', 'fog'],
    'res/image/com/config/battle/FailGuideItem.json',
  ];
  // The field stays in view.
  override showLoading = false;
  override name = 'BattleEnd';

  isVictory = false;
  type = 0;
  self: RoleBase | null = null;
  target: RoleBase | null = null;
  lookType = 0;
  isVideo = 0;
  param = '';
  /** None before the first battle. */
  data: CombatFinishData | null = null;
  items: readonly ItemData[] = [];
  /** Boxes of which the player may open one, and those that wait for the last bout of a series. */
  selectItems: readonly ItemData[] = [];
  championItems: readonly ItemData[] = [];

  /** A series: its bouts, the present one from 1, 0 without a series. */
  atklen = 3;
  championIndex = 0;
  videoUuid = '';
  /** Another bout follows. */
  nextBtn = false;
  /** The player has started the series himself. */
  dianfengFight = false;
  isJJCPlayback = false;
  hurtNum = 0;

  private enterMagic: Magic | null = null;
  private roleUI!: HeroStand;
  private rewards!: RewardRow;

  // What the server tells.

  setData(
    ret: number,
    type: number,
    self: RoleBase,
    target: RoleBase,
    items: readonly ItemData[],
    param: string,
    isVideo: number,
    lookType: number,
    data: CombatFinishData,
  ): void {
    this.isVictory = ret === 1;
    this.type = type;
    this.self = self;
    this.target = target;
    this.param = param;
    this.isVideo = isVideo;
    this.lookType = lookType;
    this.data = data;
    // The hero dungeon has told them before, but not those of a battle that is only watched.
    if (type !== C.COMBAT_TYPE6 || isVideo === 1 || this.items.length === 0) this.items = items;
  }

  GC_JJC_AFTER_FIGHT(items: readonly ItemData[]): void {
    this.setBoxDatas(items);
  }

  setBoxDatas(items: readonly ItemData[]): void {
    this.selectItems = items;
    // They may come after the result, which cannot be closed before them.
    if (this.inStage()) offerBoxes(this);
  }

  GC_JJC_CROSS_AFTER_FIGHT(_identityMax: number, atklen: number, items: readonly ItemData[]): void {
    this.championItems = items;
    this.selectItems = [];
    this.beginSeries(C.COMBAT_TYPE11, atklen);
  }

  GC_JJC_CROSS_AFTER_FIGHT_TEAM(_identityMax: number, atklen: number): void {
    this.championItems = [];
    this.beginSeries(C.COMBAT_TYPE12, atklen);
  }

  private beginSeries(type: number, atklen: number): void {
    this.type = type;
    this.atklen = atklen;
    this.championIndex = 0;
    this.isJJCPlayback = false;
    this.playChampionCombat(type);
  }

  GC_JKINGBATTLE_AFTER_FIGHT_TEAM(videoUuid: string, teamCnt: number): void {
    this.videoUuid = videoUuid;
    this.atklen = teamCnt;
    this.championIndex++;
  }

  GC_THE_STARS_CHALLENGE(_atkData: unknown, _defData: unknown, result: number): void {
    this.type = C.COMBAT_TYPE23;
    this.isVictory = result === 1;
  }

  GC_DILAO_FIGHT_RESULT(result: number, _itemType: number, items: readonly ItemData[]): void {
    this.type = C.COMBAT_TYPE6;
    this.items = items;
    this.isVictory = result === 1;
  }

  GC_UNION_ECTYPE_REWARD(result: number, hurt: number, reward: readonly ItemData[]): void {
    this.type = C.COMBAT_TYPE14;
    this.isVictory = result === 1;
    this.hurtNum = hurt;
    this.items = reward;
  }

  /** Asks for the next bout. */
  playChampionCombat(type: number): void {
    if (this.championIndex >= this.atklen) {
      if (this.atklen > 0) return;
      if (type === C.COMBAT_TYPE11) features.JJCChampionEndPanel?.open();
      else features.JJCTeamEndPanel?.open();
      return;
    }
    this.championIndex++;
    if (this.championIndex === this.atklen && this.championItems.length > 0) this.selectItems = this.championItems;
    Msg.CG_COMBAT_REPEAT(type, String(this.championIndex));
  }

  // The screen.

  override onFirst(): void {
    this.setDialog(false, 0);
    this.setMaskEffect(false);
    const { btnOK, btnClose, boxClose, btnNext, btnDetail, btnCk, btnDownload, btnShare, panel, heroBox } = this.ui;
    for (const button of [btnOK, btnClose, boxClose]) button.on(Event.CLICK, this, this.onClose);
    btnNext.on(Event.CLICK, this, this.onNext);
    for (const button of [btnDetail, btnCk]) button.on(Event.CLICK, this, this.onDetail);
    btnDownload.on(Event.CLICK, this, this.onDownload);
    btnShare.on(Event.CLICK, this, this.onShare);
    this.rewards = new RewardRow(panel);
    this.roleUI = new HeroStand(heroBox);
  }

  override onShow(): void {
    StageMaskPanel.instance.open();
    const isWon = this.isVictory || gentle.includes(this.type);
    this.frame(isWon);
    this.rewards.clear();
    this.reset();
    fillMainArea(this, isWon);
    if (trials.includes(this.type)) this.roleUI.showFeatured(this);
    if (this.type === C.COMBAT_TYPE52) this.roleUI.showBest(this);
    MySoundManager.playMusic();
    MySoundManager.playUISound(isWon ? 'victory' : 'fail');
  }

  override onHide(): void {
    this.items = [];
    this.selectItems = [];
    this.enterMagic?.dispose();
    this.enterMagic = null;
    this.roleUI.clear();
    Tween.clearAll(this);
  }

  /** Title, ground and lines. */
  private frame(isWon: boolean): void {
    const { imgXia, imgLine1, imgLine2, fog, bgFog, bgBest, imgResult, imgWord, perBox, heroBox, txtName } = this.ui;
    const isFog = this.type === C.COMBAT_TYPE52;
    const isTrial = trials.includes(this.type);
    fog.visible = isFog || isTrial;
    for (const part of [imgWord, bgBest, imgResult, perBox, heroBox, txtName]) part.visible = false;
    const [first, second] = isWon ? [117, 434] : [40, 511];
    imgLine1.x = first;
    imgLine2.x = second;
    for (const line of [imgLine1, imgLine2]) Utils.loadImage(line, `${picture}img_btzs${isWon ? 1 : 2}.png`);
    Utils.loadImage(imgXia, isTrial ? '' : `${picture}img_xiadi${isWon ? 1 : 2}.png`);
    if (fog.visible) Utils.loadImage(bgFog, `${picture}${isTrial || isWon ? 'swzh_BG' : 'scdj_bg_shibai'}.png`);
    if (isFog) {
      perBox.x = 58;
      perBox.y = 736;
      perBox.visible = true;
    }
    if (isTrial) {
      perBox.x = 16;
      perBox.y = 904;
      perBox.visible = true;
      imgResult.visible = true;
      Utils.loadLangImage(imgResult, 'battleEnd/win_icon.png');
    }
    this.enterMagic?.dispose();
    this.enterMagic = isFog || isTrial ? null : this.playTitle(isWon);
  }

  private playTitle(isWon: boolean): Magic {
    const isTower = this.type === C.COMBAT_TYPE60 && this.isVictory;
    const name = isWon ? 'Win' : 'Lose';
    const title = Utils.playMagic(
      this.ui.boxEff,
      360,
      isTower ? 410 : 510,
      name,
      Action.ENTER,
      false,
      1,
      1,
      true,
      GameUnit.TYPE_LANG,
    );
    title.autoDispose = false;
    title.setEnd(this, () => title.play(Action.IDLE, true));
    return title;
  }

  /** As every result begins. */
  private reset(): void {
    const { ui } = this;
    for (const part of [
      ...[ui.boxFight1, ui.imgLine4, ui.simple, ui.team, ui.boxFail, ui.panel, ui.fontReward, ui.boxNext, ui.btnShare],
      ...[ui.txtDes1, ui.txtDes2, ui.txtScoreMy, ui.txtScoreEn, ui.fontKill, ui.txtRewardDes, ui.fontNewRecord],
      ...[ui.fontNowDamage, ui.boxFog, ui.boxTrial, ui.txtDamage, ui.spStar, ui.fontsxjl, ui.btnCk, ui.flag],
    ])
      part.visible = false;
    for (const part of [ui.imgLine1, ui.imgLine2, ui.imgLine3, ui.btnDownload, ui.btnDetail, ui.btnOK]) part.visible = true;
    ui.btnOKfont.text = '确定';
    ui.btnOK.x = 240;
    ui.btnOK.y = 1030;
    ui.btnDownload.x = 121;
    ui.btnDownload.disabled = false;
    ui.imgLine3.y = 809;
    ui.boxBtn.y = 920;
    ui.imgXia.height = 660;
    ui.boxResult.centerY = 0;
  }

  showRewards(): void {
    const { panel, fontReward } = this.ui;
    panel.visible = fontReward.visible = this.items.length > 0;
    this.rewards.show(this.items, this.type === C.COMBAT_TYPE65 ? firstRewards(this.param) : 0);
  }

  // The ways out.

  onClose(): void {
    // The boxes are still to come.
    const boxes = BattleBoxRewardDialog.instance;
    if (boxes.loading || (this.selectItems.length > 0 && !boxes.inStage())) return;
    if (this.nextBtn) {
      BattleManager.enterCity();
      this.nextBtn = false;
      if (series.includes(this.type)) {
        // Closing forgets the boxes; those of the last bout come with the asking.
        this.close();
        this.askNextBout();
        return;
      }
    }
    // What is watched from now on is no bout of this match.
    if (matches.includes(this.type)) this.championIndex = 0;
    const { data } = this;
    if (data?.type === C.COMBAT_TYPE38) features.MJFightPanel?.getFightResult(data.ret);
    SceneHandler.GC_ENTER_CITY();
    this.reopenSummon();
    if (this.inStage()) this.close();
    if (data && this.leadOn(data)) return;
    features.CavePanel?.resume();
  }

  private askNextBout(): void {
    if (this.type !== C.COMBAT_TYPE47) {
      this.playChampionCombat(this.type);
      return;
    }
    this.championIndex++;
    Msg.CG_COMBAT_REPEAT(this.type, `${this.videoUuid}|${this.championIndex}|1`);
  }

  private reopenSummon(): void {
    const summon = features.LimitHeroPanel;
    if (!summon?.bLimitHeroVideo) return;
    const id = summon.bLimitHeroVideo;
    summon.bLimitHeroVideo = 0;
    // The trial may have been left, or never have come: this is another battle then.
    if (trials.includes(this.type)) PanelManager.open(id);
  }

  /** To the screen of what was fought for. Returns whether the way ends there. */
  private leadOn({ type, isVideo }: CombatFinishData): boolean {
    if (kingWar.includes(type)) {
      if (this.dianfengFight) features.KingWarEndPanel?.open();
      else PanelManager.open(PANEL_ID_288);
      return this.dianfengFight;
    }
    if (type === C.COMBAT_TYPE52) features.FogBattleField?.open();
    const campaign = features.ZhengZhanPanel;
    if (type === C.COMBAT_TYPE1 && isVideo !== 1 && campaign && campaign.curBattleID > FIRST_STAGES) campaign.show();
    return false;
  }

  /** The way back comes first: the screens that it opens would put away the result of a skipped battle. */
  onNext(): void {
    this.onClose();
    if (!this.inStage()) features.ZZTeamShapePanel?.onStartBattle(true, true);
  }

  onDetail(): void {
    BattleDataDetailDialog.instance.isWin = this.isVictory;
    BattleDataDetailDialog.instance.play1 = this.self;
    BattleDataDetailDialog.instance.play2 = this.target;
    BattleDataDetailDialog.instance.open();
  }

  /** Once: there is room for few battles, and each one more pushes the oldest out. */
  onDownload(): void {
    Msg.CG_COMBAT_SAVE_VIDEO();
    this.ui.btnDownload.disabled = true;
  }

  onShare(): void {
    // The battle that was just seen, whatever another screen has offered there before.
    BattleShareDialog.instance.setData(0, 0);
    BattleShareDialog.instance.open();
  }

  showGuides(): void {
    guidesFor(this.ui.guideList, this.data?.guidance ?? [], entry => this.onGuideSelect(entry));
  }

  /** Leaves the result for a way to grow stronger: one of the three below, or any other screen. */
  onGuideSelect(entry: number): void {
    // The next bout would put away what he wants to see.
    if (this.nextBtn) {
      this.nextBtn = false;
      this.championIndex = 0;
    }
    this.onClose();
    if (this.inStage()) return;
    timer.after(500, this, () => {
      // Where the battle was begun may still be on its way back, and would cover it.
      for (const id of this.data?.panelIDs ?? []) PanelManager.getPanel(id)?.callOff();
      guide(entry);
    });
  }

  onLvUp(): void {
    this.onGuideSelect(Way.LEVEL);
  }

  onEpochUp(): void {
    this.onGuideSelect(Way.EPOCH);
  }

  onHeroUp(): void {
    this.onGuideSelect(Way.HEROES);
  }

  toGuidePanel(panelID: number): void {
    this.onGuideSelect(panelID);
  }
}

/** How many of the rewards are for the first time: `param` is JSON of the server. */
function firstRewards(param: string): number {
  try {
    return Math.min(Number(JSON.parse(param).firstRewardIdx) || 0, 2);
  } catch {
    return 0;
  }
}

declare global {
  interface Features {
    BattleEndPanel: BattleEndPanel;
  }
}

features.BattleEndPanel = BattleEndPanel.instance;
