/*
 * Draws one recommended line-up as a card with its heroes, progress, reward and, when unfolded, a
 * description and an offer. Cards come from a pool through getInstance and go back with dispose,
 * so listeners are set once in the constructor and setData must fill in everything that differs.
 * The data has to be set before unfolding, since the height depends on the description and the
 * offer. A click on a hero opens his page.
 */
import { Global, LangManager } from '../../../core';
import { Event, pool, registerNode, view } from '../../../engine';
import { askOnce, Msg, type ZHENRONGTUIJIAN_INFO } from '../../../net';
import { ClaimState, type DataHero, Grid, GridLogic, Widget } from '../../../ui';
import { ShopDefine } from '../../shop/ShopDefine';
import { HeroBookPanel } from '../HeroBookPanel';

const KEY = 'HeroRecommendItem';
const { OPEN: LOCKED, READY, TAKEN } = ClaimState;
/** Unfolded, with a description of the usual height, and with something on sale. */
const UNFOLDED = 426;
/**
 * The height of description that UNFOLDED already includes.
 */
const TEXT = 112;
const OFFER = 80;

/** One recommended line-up. It unfolds to tell more. */
export class HeroRecommendItem extends view('heroSystem/HeroRecommendItem', Widget) {
  static readonly INIT_HEIGHT = 290;
  data!: ZHENRONGTUIJIAN_INFO;

  static getInstance(): HeroRecommendItem {
    return pool.take(KEY, () => new HeroRecommendItem());
  }

  constructor() {
    super();
    this.heroes.setGridType(Grid.GRID_TYPE2 + Grid.GRID_TYPE3);
    this.heroes.setSpaceX(-14);
    this.heroes.setBottomName(true, '#665e6d', 'center', 20);
    this.heroes.setSingleGray(true);
    this.heroes.setGridClick(index => this.showHero(index));
    this.gridItem.setType(Grid.GRID_TYPE1);
    this.btnReward.on(Event.CLICK, this, this.takeReward);
  }

  /**
   * With init false the card is redrawn but stays folded or unfolded as it was.
   */
  setData(data: ZHENRONGTUIJIAN_INFO, init = true): void {
    this.data = data;
    if (init) this.fold();
    this.txtName.text = data.name;
    this.heroes.setDatas(data.heroList);
    this.panelHeroes.scrollTo(0, 0);
    this.txtProgress.text = `${data.curProcess}/${data.maxProcess}`;
    this.txtDesc.innerHTML = data.desc;
    this.drawReward();
    this.drawOffer();
  }

  dispose(): void {
    pool.give(KEY, this);
  }

  fold(): void {
    this.resize(HeroRecommendItem.INIT_HEIGHT, false);
  }

  unfold(): void {
    // A description 150 high needs 150 + 4 - 112 = 42 more, so the card is 468 high, or 548 with
    // an offer. Up to 108 nothing is added.
    const more = Math.max(this.txtDesc.contentHeight + 4 - TEXT, 0);
    // UNFOLDED counts from the top of the card and boxItem.y from boxDetail, hence the
    // subtraction. A long description pushes the offer down.
    this.boxItem.y = UNFOLDED - this.boxDetail.y + more;
    this.resize(UNFOLDED + more + (this.hasOffer ? OFFER : 0), true);
  }

  private resize(height: number, isOpen: boolean): void {
    this.height = this.imgBg.height = height;
    this.boxDetail.visible = this.btnHide.visible = isOpen;
    this.btnShow.visible = !isOpen;
  }

  private get hasOffer(): boolean {
    // An offer needs both noCharge at 0 and an entry in buyItem, so drawOffer can read buyItem[0]
    // after this check.
    return Global.noCharge === 0 && this.data.buyItem.length > 0;
  }

  private drawReward(): void {
    const { flag, needItem } = this.data;
    const isTaken = flag === TAKEN;
    this.txtReward.visible = isTaken;
    this.iconZuanshi.visible = this.btnReward.visible = !isTaken;
    this.txtCnt.text = isTaken ? '' : `+${needItem.cnt}`;
    // Gray is just the look here; takeReward itself checks for READY.
    this.btnReward.gray = flag === LOCKED;
    this.imgRed.visible = flag === READY;
  }

  private drawOffer(): void {
    const { item, buyItem, limitCnt } = this.data;
    this.boxItem.visible = this.hasOffer;
    if (!this.hasOffer) return;
    this.gridItem.setItemData(item);
    // With none left to buy, the price gives way to the word for bought.
    this.txtPrice.text =
      limitCnt > 0 ? ShopDefine.getPrice(buyItem[0]) + LangManager.gap + LangManager.getLang('购买') : '已购买';
  }

  private takeReward(): void {
    if (this.data.flag === READY) askOnce('GC_ZHENRONGTUIJIAN_GET', () => Msg.CG_ZHENRONGTUIJIAN_GET(this.data.id));
  }

  private showHero(index: number): void {
    // No list is passed, so the page has no other heroes to turn to.
    HeroBookPanel.instance.show(GridLogic.create(this.data.heroList[index]) as DataHero);
  }
}

registerNode('heroSystem/HeroRecommendItem', HeroRecommendItem);

declare global {
  interface SceneClasses {
    'heroSystem/HeroRecommendItem': HeroRecommendItem;
  }
}
