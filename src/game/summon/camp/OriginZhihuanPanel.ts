import { features, HelpDefine, ItemDefine, LangManager, MySoundManager, Utils } from '../../../core';
import { Ease, Event, Handler, pointer, Tween, view } from '../../../engine';
import { askOnce, type HeroSimple, type HeroStatic, Msg } from '../../../net';
import { Alert, CommonHelpPanel, type DataHero, HeroPicker, Panel, RewardCommonPanel, RewardPanel, showCost } from '../../../ui';
import { HeroData } from '../../hero/HeroData';

const { ITEM_SHENGLINGTM: SCROLL } = ItemDefine;
/** The question about what an exchange costs. */
const EXCHANGE = 2;
const prices: Record<number, number> = { 4: 20, 5: 100 };
const CAMPS = 4;

const BOB = 600;
const MIDDLE = 80;

type Side = 1 | 2;

/** Exchanges a hero for another one of his camp, whom the player sees before he decides. */
export class OriginZhihuanPanel extends Panel {
  static readonly instance = new OriginZhihuanPanel();
  uiClass = view('origin/OriginZhihuanPanel');

  /** Who could come in place of the chosen hero. */
  private heroSimple: HeroSimple | null = null;
  private picker!: HeroPicker<DataHero>;

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    ui.btnClose.on(Event.CLICK, this, this.onClose);
    ui.btnRule.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_3));
    ui.btnChange.on(Event.CLICK, this, this.send, ['GC_XIANZHI_ZHIHUAN_QUERY', Msg.CG_XIANZHI_ZHIHUAN_QUERY]);
    ui.btnSave.on(Event.CLICK, this, this.send, ['GC_XIANZHI_ZHIHUAN_DO', Msg.CG_XIANZHI_ZHIHUAN_DO]);
    ui.btnCancel.on(Event.CLICK, this, () => this.showHero(this.chosen));
    ui.btnAttr.on(Event.CLICK, this, () => this.heroSimple && features.HeroDetailPanel?.show(this.heroSimple));
    ui.boxHero2.on(Event.CLICK, this, this.onShowPre);
    ui.heroTab.selectHandler = new Handler(this, this.onSelectTab);
    this.picker = new HeroPicker(ui.panelHeroes, {
      lock: ({ isLock }) => isLock === 1 && LangManager.getLangArg('该{1}已被锁定', ['武将']),
      refuse: (hero, chosen) => this.heroSimple !== null || chosen.includes(hero),
      changed: ([hero]) => this.showHero(hero),
    });
  }

  override onShow(): void {
    const { heroTab } = this.ui;
    this.showHero(undefined);
    if (heroTab.selectedIndex === 0) this.onSelectTab(0);
    else heroTab.selectedIndex = 0;
    const first = this.heros.find(({ isLock }) => isLock !== 1);
    if (first) this.picker.choose([first]);
    Msg.CG_XIANZHI_QUERY(EXCHANGE);
  }

  override onHide(): void {
    this.bob(false);
    this.ui.role1.body = this.ui.role2.body = null;
  }

  /** A hero who waits would be lost. */
  private onClose(): void {
    if (!this.heroSimple) this.close();
    else
      Alert.show(LangManager.getLang('离开将失去置换的武将，是否确定？'), answer => {
        if (answer === Alert.CONFIRM) this.close();
      });
  }

  GC_XIANZHI_QUERY(type: number, itemID: number): void {
    if (this.inStage() && type === EXCHANGE) Utils.setItemIcon(this.ui.costID, itemID);
  }

  /** Somebody would come for the hero at this index. The player may have looked at others since he paid for it. */
  GC_XIANZHI_ZHIHUAN_QUERY(_heroID: number, index: number, hero: HeroSimple, { name, body }: HeroStatic): void {
    const { ui } = this;
    const leaves = this.heros.find(each => each.index === index);
    if (!this.inStage() || !leaves) return;
    if (this.chosen !== leaves) this.picker.choose([leaves]);
    this.heroSimple = hero;
    // The second half of a double tap would take the new hero before the player has seen him.
    pointer.spendDoubleTap(ui.btnChange);
    this.bob(false);
    this.drawSide(2, { name, body, lv: leaves.lv, camp: hero.camp, star: hero.star });
    this.showButtons();
    Utils.playMagicOnce(ui.boxHero2, ui.boxHero2.width / 2, ui.boxHero2.height / 2 - 40, 10160, undefined, false, 0.6);
  }

  /** The record of a hero: it may name him otherwise than the bag does. */
  GC_HERO_BAG_STATIC({ id, name, body }: HeroStatic): void {
    // Records also come while the screen has never been open, and then there is nobody to choose from.
    if (!this.inStage() || this.chosen?.id !== id) return;
    const { lv, camp, star } = this.chosen;
    this.drawSide(1, { name, body, lv, camp, star });
  }

  GC_XIANZHI_ZHIHUAN_PREVIEW(list: readonly HeroSimple[]): void {
    if (this.inStage()) RewardPanel.instance.show(list, '置换预览');
  }

  GC_XIANZHI_ZHIHUAN_DO(hero: HeroSimple): void {
    RewardCommonPanel.instance.show([hero]);
    if (!this.initFlag) return;
    this.heroSimple = null;
    this.picker.choose([]);
    this.onSelectTab(this.ui.heroTab.selectedIndex);
  }

  private get heros(): DataHero[] {
    return HeroData.getActiveHeros(false).filter(({ star, camp }) => star in prices && camp <= CAMPS);
  }

  private get chosen(): DataHero | undefined {
    return this.picker.chosen[0];
  }

  private send(answer: Parameters<typeof askOnce>[0], message: (heroID: number, heroIndex: number) => void): void {
    const { chosen } = this;
    if (chosen) askOnce(answer, () => message(chosen.id, chosen.index));
  }

  private onSelectTab(camp: number): void {
    if (camp >= 0) this.picker.show(camp === 0 ? this.heros : this.heros.filter(hero => hero.camp === camp), this.picker.chosen);
  }

  private onShowPre(): void {
    const { chosen } = this;
    MySoundManager.playOnClickSound();
    if (chosen && !this.heroSimple) Msg.CG_XIANZHI_ZHIHUAN_PREVIEW(chosen.camp, chosen.star);
  }

  /** Shows the hero to be exchanged. The new one is not known yet. */
  private showHero(hero: DataHero | undefined): void {
    const { ui } = this;
    this.heroSimple = null;
    this.bob(hero !== undefined);
    ui.boxInfo1.visible = ui.boxInfo2.visible = hero !== undefined;
    ui.role1.body = ui.role2.body = null;
    this.showButtons();
    if (!hero) return;
    const { name, body, lv, camp, star } = hero;
    this.drawSide(1, { name, body, lv, camp, star });
    this.drawSide(2, { name: '???', body: '', lv, camp, star });
    showCost(ui.txtCost, { id: SCROLL, cnt: prices[star] });
  }

  private drawSide(side: Side, { name, body, lv, camp, star }: Pick<HeroSimple, 'name' | 'body' | 'lv' | 'camp' | 'star'>): void {
    const { ui } = this;
    ui[`role${side}`].body = body;
    ui[`txtHeroName${side}`].text = name;
    ui[`txtHeroLv${side}`].text = `Lv.${lv}`;
    ui[`imgCamp${side}`].skin = `res/image/com/grid/camp${camp}.png`;
    ui[`stars${side}`].setCount(star);
  }

  private showButtons(): void {
    const { ui, heroSimple, chosen } = this;
    ui.btnSave.visible = ui.btnCancel.visible = ui.btnAttr.visible = heroSimple !== null;
    ui.imgChange.visible = heroSimple === null && chosen !== undefined;
    ui.panelHeroes.gray = heroSimple !== null;
    // Nobody is lost by a tap beside the dialog.
    this.setCloseDialogOnSide(heroSimple === null);
  }

  /** The question mark goes up and down as long as nobody has come. */
  private bob(on: boolean): void {
    const { img_wenhao: mark } = this.ui;
    Tween.clearAll(mark);
    mark.visible = on;
    if (!on) return;
    mark.y = MIDDLE;
    const to = (y: number, ms: number, then: () => void) => Tween.to(mark, { y }, ms, Ease.linear, then);
    to(MIDDLE - 10, BOB, () => to(MIDDLE + 10, 2 * BOB, () => to(MIDDLE, BOB, () => this.bob(true))));
  }
}
