import { ItemDefine, LangManager, type Magic, Utils } from '../../../core';
import { Event, timer, view } from '../../../engine';
import { type DrawCardOpNet, type HeroNiceNet, ItemData } from '../../../net';
import { CommonGetPanel, Panel, showCost } from '../../../ui';
import { DrawCards } from './DrawCards';

const { ITEM_ZHAOJINLIN: TOKEN } = ItemDefine;
const ONE = 1;
const SEVERAL = 2;
const RARE = 4;
const WHOLE = 50;
const PAUSE = 200;
const REVEAL = 1200;

/** By rating. */
const grades = ['', '普通', '精良', '史诗', '传说'];

type Effect = readonly [body: string, action?: string];

/** What shines behind a card and over it, from this rating on. */
const glows: readonly [rating: number, behind: Effect, over: Effect][] = [
  [3, ['drawCard/daguang'], ['drawCard/xingxing']],
  [2, ['drawCard/zhaomukapai', 'faguang'], ['drawCard/effect/zhaomukapai', 'xingxing']],
];

/** Turns the cards of one draw, and offers the next. */
export class HeroDrawCardRewardPanel extends Panel {
  static readonly instance = new HeroDrawCardRewardPanel();
  uiClass = view('heroSystem/HeroDrawCardRewardPanel');
  override showLoading = false;

  private heros: readonly HeroNiceNet[] = [];
  private aniList: Magic[] = [];
  private isPlayAni = false;

  show({ heros }: DrawCardOpNet): void {
    this.heros = heros;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { boxCards, btnAgain, btnAdd } = this.ui;
    boxCards.on(Event.CLICK, this, () => this.isPlayAni || this.close());
    btnAgain.on(Event.CLICK, this, this.again);
    btnAdd.on(Event.CLICK, this, this.getTokens);
  }

  override onShow(): void {
    this.clear();
    const { ui, heros } = this;
    const isOne = heros.length === 1;
    ui.btnAgain.label = LangManager.getLang(isOne ? '招募1次' : '招募5次');
    ui.boxOne.visible = isOne;
    ui.boxFive.visible = !isOne;
    heros.forEach((hero, i) => {
      this.drawCard(isOne ? 0 : i + 1, hero);
    });
    this.showCost();

    this.isPlayAni = true;
    ui.aniShow.stop(0);
    timer.once(PAUSE, this, this.turnCards);
    timer.once(REVEAL, this, this.endReveal);
  }

  override onHide(): void {
    this.clear();
  }

  private clear(): void {
    timer.clear(this, this.turnCards);
    for (const effect of this.aniList) effect.dispose();
    this.aniList = [];
  }

  private turnCards(): void {
    this.ui.aniShow.play(0, false);
  }

  private endReveal(): void {
    this.isPlayAni = false;
  }

  private drawCard(index: number, { heroSimple: [hero], itemData: [fragments], body }: HeroNiceNet): void {
    const { ui } = this;
    const { rating } = hero;
    Utils.loadImage(ui[`imgBg${index}`], `res/image/com/grid/image_heroKuang_${rating}.png`);
    Utils.loadImage(ui[`imgHero${index}`], `res/image/com/heroImg/${body}.png`);
    Utils.loadImage(ui[`imgGrade${index}`], `res/image/com/heroSystem/zm_pz_${rating}.png`);
    Utils.loadImage(ui[`imgJob${index}`], `res/image/com/grid/icon_job${hero.job}.png`);
    ui[`txtGrade${index}`].text = grades[rating];
    ui[`txtName${index}`].text = hero.name;
    ui[`imgRare${index}`].visible = rating >= RARE;
    ui[`boxFragments${index}`].visible = fragments !== undefined;
    ui[`txtCount${index}`].text = fragments ? `X${fragments.cnt}` : '';
    const glow = glows.find(([from]) => rating >= from);
    if (!glow || (fragments && fragments.cnt < WHOLE)) return;
    const [, [behind, action], [over, overAction]] = glow;
    this.aniList.push(
      Utils.playMagic(ui[`glow${index}`], 0, 0, behind, action, true),
      Utils.playMagic(ui[`stars${index}`], 0, 0, over, overAction, true),
    );
  }

  private showCost(): void {
    const { length: need } = this.heros;
    Utils.setItemIcon(this.ui.imgCost, DrawCards.pool?.items[0].icon ?? TOKEN);
    showCost(this.ui.txtCost, { id: TOKEN, cnt: need });
  }

  private again(): void {
    if (this.isPlayAni || !DrawCards.pool) return;
    this.close();
    DrawCards.draw(this.heros.length === 1 ? ONE : SEVERAL);
  }

  private getTokens(): void {
    const token = DrawCards.pool?.items[0];
    if (token) CommonGetPanel.instance.show(Object.assign(new ItemData(), token, { cnt: this.heros.length }));
  }
}
