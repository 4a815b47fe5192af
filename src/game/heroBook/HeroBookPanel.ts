/*
 * Shows one hero and lets the player page through a list of them, listen to and strike with the
 * figure, and claim a reward. Showing or paging sets curData and then calls ask, which clears the
 * old facts and requests new ones. The answers fill curStaticData and curDynamicData, and each
 * half is drawn when it comes, in whatever order. Answers for a hero other than curData are
 * dropped, so a late one can't overwrite the page after paging. For the cave a single answer
 * brings both halves.
 */
import { Action, Global, type Magic, MySoundManager, Utils } from '../../core';
import { Event, Handler, view } from '../../engine';
import { askOnce, type HeroDynamic, HeroSimple, type HeroStatic, handle, type ItemData, listen, Msg } from '../../net';
import { CenterBroadcast, ClaimState, type DataHero, GridLogic, GridType, Pager, Panel, RewardCommonPanel } from '../../ui';
import { features } from '../features';
import { showMainAttributes, showSkills } from '../hero/cardFacts';
import { HeroAttrInfoDialog } from '../hero/HeroAttrInfoDialog';
import { HeroData, type HeroStaticDic } from '../hero/HeroData';
import { openScreen } from '../openScreen';

/**
 * Positions of the tabs, in the order of the labels in the scene.
 */
const COMBAT = 0;
const POLITICS = 1;

/** The reward for having found a hero. */
const { OPEN: LOCKED, READY, TAKEN } = ClaimState;

/** The page of one hero, whether the player has him or not. */
export class HeroBookPanel extends Panel {
  static readonly instance = new HeroBookPanel();
  readonly BOOK = 0;
  /** Heroes whom allies lend for the cave. */
  readonly CAVE = 1;
  uiClass = view('heroSystem/HeroBookPanel');

  /**
   * The hero on the page. Camp, rating and stars are read from here, name, body and army from the
   * static data.
   */
  curData: DataHero | null = null;
  curStaticData: HeroStaticDic | null = null;
  curDynamicData: HeroDynamic | null = null;

  /** Those to page through. */
  private list: readonly (DataHero | HeroSimple)[] = [];
  private showActReward = false;
  private type: number = this.BOOK;
  /**
   * Where the reward stands, as a ClaimState. It comes with the dynamic answer and turns to TAKEN
   * once the reward is granted.
   */
  private isget = LOCKED;
  private actReward: ItemData | null = null;
  private actEff: Magic | null = null;
  /**
   * Made in onFirst, so it can't be used before the panel has first been opened.
   */
  private pager!: Pager;

  /**
   * All fields are set before showAnswer, because onShow reads them. Without a list there is
   * nothing to page through.
   */
  show(hero: DataHero, list: readonly (DataHero | HeroSimple)[] = [], showActReward = false, type: number = this.BOOK): void {
    this.curData = hero;
    this.list = list;
    this.showActReward = showActReward;
    this.type = type;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog(true, 0.8, 2);
    const { btnLeft, btnRight, btnInfo, btnCommen, heroBox, boxAct, grid, tabSkills } = this.ui;
    this.pager = new Pager(btnLeft, btnRight, index => this.page(index));
    btnInfo.on(Event.CLICK, this, this.showAttributes);
    btnCommen.on(Event.CLICK, this, this.onCommen);
    heroBox.on(Event.CLICK, this, this.strike);
    boxAct.on(Event.CLICK, this, this.takeReward);
    grid.setType(GridType.ITEM2);
    tabSkills.selectHandler = new Handler(this, this.drawSkills);
  }

  override onShow(): void {
    this.ui.tabSkills.selectedIndex = COMBAT;
    this.ui.boxAct.visible = false;
    // Must come before ask, which reads pager.index for the cave. Hero 8 in a list of 7 and 8
    // gives index 1 of 2; a hero who isn't in the list gives -1.
    this.pager.set(
      this.list.findIndex(({ id }) => id === this.curData?.id),
      this.list.length,
    );
    this.ask();
  }

  override onHide(manualClose: boolean): void {
    this.ui.role.body = '';
    MySoundManager.stopCvSound();
    // It comes back with the same hero when what lies above has closed.
    if (manualClose) {
      this.curData = null;
      this.curStaticData = null;
      this.curDynamicData = null;
      this.list = [];
    }
  }

  GC_HERO_BOOK_DYNAMIC_QUERY(id: number, data: HeroDynamic, isget: number, actReward: ItemData): void {
    if (id !== this.curData?.id) return;
    this.curDynamicData = data;
    this.isget = isget;
    this.actReward = actReward;
    this.drawDynamic();
  }

  GC_HERO_BOOK_GET_REWARD(id: number): void {
    if (id !== this.curData?.id) return;
    // Set before drawing, since drawReward hides the box on TAKEN. The reward window follows only
    // while the page is on stage.
    this.isget = TAKEN;
    this.drawReward();
    if (this.inStage() && this.actReward) RewardCommonPanel.instance.show([this.actReward]);
  }

  GC_HERO_BAG_STATIC({ id }: HeroStatic): void {
    if (id !== this.curData?.id || this.type === this.CAVE) return;
    // The message serves as a signal; the data itself is read from HeroData, which must have it by
    // now, or drawStatic returns without drawing.
    this.curStaticData = HeroData.getHeroStaticDicDataById(id);
    this.drawStatic();
  }

  /** What the ally has made of him, which isn't what the book knows. */
  GC_CAVE_HELP_HERO_CHECK(dynamicData: HeroDynamic, staticData: HeroStatic): void {
    if (staticData.id !== this.curData?.id || this.type !== this.CAVE) return;
    this.curStaticData = { staticData, dynamicData };
    this.curDynamicData = dynamicData;
    this.drawStatic();
    this.drawDynamic();
  }

  private ask(): void {
    const { id } = this.curData!;
    // Clears both halves, so that drawSkills and showAttributes do nothing until the new hero's
    // answer is in.
    this.curStaticData = this.curDynamicData = null;
    if (this.type === this.CAVE) {
      // The request takes the entry of listID at the pager's position, so the list given to show
      // must have the same order as listID.
      Msg.CG_CAVE_HELP_HERO_CHECK(features.CaveHelpHeroDialog!.listID[this.pager.index]);
      return;
    }
    // Known static data is drawn at once. Otherwise it is requested, and GC_HERO_BAG_STATIC goes
    // on from there. The dynamic data is requested either way.
    this.curStaticData = HeroData.getHeroStaticDicDataById(id);
    if (this.curStaticData) this.drawStatic();
    else Msg.CG_HERO_BAG_STATIC(id);
    Msg.CG_HERO_BOOK_DYNAMIC_QUERY(id);
  }

  private page(index: number): void {
    const hero = this.list[index];
    // A HeroSimple is turned into grid data first, because curData has to be a DataHero.
    this.curData = hero instanceof HeroSimple ? (GridLogic.create(hero) as DataHero) : hero;
    this.ask();
  }

  private drawStatic(): void {
    const { ui, curData } = this;
    // Answers may come while the page is off stage. They are kept but not drawn; onShow asks anew
    // anyway.
    if (!this.inStage() || !curData || !this.curStaticData) return;
    const { name, body, army, isPhy, isPuppet } = this.curStaticData.staticData;
    const { camp, rating, star } = curData;
    ui.imgRole.visible = isPuppet > 0;
    ui.role.body = isPuppet > 0 ? '' : body;
    // The picture depends on the camp: camp 2 loads img_kuilei2.png. Only the other branch plays
    // the show action and the voice.
    if (isPuppet > 0) Utils.loadImage(ui.imgRole, `res/image/com/heroSystem/img_kuilei${camp}.png`);
    else {
      ui.role.role?.play(Action.SHOW, false);
      MySoundManager.playCvSound(body);
    }
    ui.txtName.text = name;
    ui.txtJob.text = Utils.getArmyStr(army);
    Utils.loadLangImage(ui.jobIcon, `heroSystem/icon_camp${camp}.png`);
    Utils.loadImage(ui.imgRating, rating > 0 ? `res/image/com/heroSystem/rating${rating}.png` : '');
    Object.assign(ui.txtAttack, isPhy ? { text: '（物理）', color: '#bd4939' } : { text: '（魔法）', color: '#0ea34d' });
    ui.boxStars.setCount(star);
  }

  private drawDynamic(): void {
    const { ui, curDynamicData: data } = this;
    if (!this.inStage() || !data) return;
    showMainAttributes(ui, data.attrs);
    ui.txtLv.text = `${data.lv}/${data.maxLv}`;
    ui.txtZdl.text = Utils.getZdlNum(data.zhandouli);
    this.drawSkills();
    this.drawReward();
  }

  private drawSkills(): void {
    const { ui, curDynamicData: data } = this;
    if (!data) return;
    // The combat tab puts skillID before the beSkill entries: A with B and C gives A, B, C for the
    // four slots.
    const skills = ui.tabSkills.selectedIndex === POLITICS ? data.poliSkill : [data.skillID, ...data.beSkill];
    showSkills([ui.skill1, ui.skill2, ui.skill3, ui.skill4], skills, data.quality);
  }

  private drawReward(): void {
    const { boxAct, grid } = this.ui;
    // The old effect goes before the early return below; otherwise it would outlive the claim, and
    // each redraw would add another.
    this.actEff?.dispose();
    this.actEff = null;
    boxAct.visible = this.showActReward && this.isget !== TAKEN;
    if (!boxAct.visible) return;
    grid.setItemData(this.actReward);
    grid.showRedPoint(this.isget === READY);
    if (this.isget === READY)
      this.actEff = Utils.playMagic(boxAct, grid.width / 2 + 0.5, grid.height / 2, 10440, undefined, true);
  }

  private strike(): void {
    const { role, body } = this.ui.role;
    // A click does nothing without a figure, or while the strike is still its current action.
    if (!role || role.action === Action.ATTACT1) return;
    role.play(Action.ATTACT1, false);
    MySoundManager.playCvSound(body, 0.8, 1, true);
  }

  private showAttributes(): void {
    if (this.curDynamicData) HeroAttrInfoDialog.instance.show(this.curDynamicData);
  }

  private onCommen(): void {
    if (features.HeroCommentPanel) features.HeroCommentPanel.openType = 1;
    openScreen(features.HeroCommentPanel);
  }

  private takeReward(): void {
    MySoundManager.playUISound('click');
    // LOCKED gets a notice, READY sends the claim, and TAKEN does nothing.
    if (this.isget === LOCKED) CenterBroadcast.show(Global.isTessaly() ? '未解锁该精灵' : '未解锁该武将');
    else if (this.isget === READY) askOnce('GC_HERO_BOOK_GET_REWARD', () => Msg.CG_HERO_BOOK_GET_REWARD(this.curData!.id));
  }
}

declare global {
  interface Features {
    HeroBookPanel: HeroBookPanel;
  }
}

features.HeroBookPanel = HeroBookPanel.instance;
HeroBookPanel.instance.answersTo('CG_SUIPIAN_HERO_QUERY');

const page = HeroBookPanel.instance;
handle('HeroHandler', {
  GC_HERO_BOOK_DYNAMIC_QUERY: (...state) => page.GC_HERO_BOOK_DYNAMIC_QUERY(...state),
  GC_HERO_BOOK_GET_REWARD: id => page.GC_HERO_BOOK_GET_REWARD(id),
});
listen('HeroHandler', { GC_HERO_BAG_STATIC: data => page.GC_HERO_BAG_STATIC(data) });
handle('CaveHandler', { GC_CAVE_HELP_HERO_CHECK: (data, staticData) => page.GC_CAVE_HELP_HERO_CHECK(data, staticData) });
