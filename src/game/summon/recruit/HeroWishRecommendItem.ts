/*
 * Shows one recommended line-up with its heroes, progress, reward and likes. Instances are taken
 * from a pool and given back by dispose, so listeners are added once in the constructor, and
 * setData has to overwrite whatever the last line-up left. The buttons for more and less do not
 * resize the item themselves: they tell the owner through unfold, which then calls setOpen and
 * moves the items below.
 */
import { ItemDefine, LangManager, Utils } from '../../../core';
import { Event, pool, view } from '../../../engine';
import { askOnce, Msg, type RecommendLineupNet } from '../../../net';
import { Grid, LineGrids, Widget } from '../../../ui';
import { openBook } from './WishGroups';

const KEY = 'HeroWishRecommendItem';
const OPEN = 0;
const READY = 1;
const TAKEN = 2;

/** A line-up that is worth collecting. Its details unfold below it. */
export class HeroWishRecommendItem extends view('heroSystem/HeroWishRecommendItem', Widget) {
  static readonly INIT_HEIGHT = 286;

  id = 0;
  /** Hears of the wish to see all of it, or no longer. */
  unfold: (item: HeroWishRecommendItem | null) => void = () => {};
  private flag = OPEN;
  private isLike = 0;
  /**
   * Created after super() has returned and before the rest of the constructor, which already sets
   * it up.
   */
  private readonly heroes = this.panelHeroes.addChild(new LineGrids());

  static getInstance(): HeroWishRecommendItem {
    return pool.take(KEY, () => new HeroWishRecommendItem());
  }

  constructor() {
    super();
    this.heroes.setGridType(Grid.GRID_TYPE2 + Grid.GRID_TYPE3);
    this.heroes.setBottomName(true, '#665e6d', 'center', 24);
    this.heroes.setSingleGray(true);
    // Five fit without scrolling.
    this.heroes.setSpaceX(-4);
    this.btnMore.on(Event.CLICK, this, () => this.unfold(this));
    this.btnLess.on(Event.CLICK, this, () => this.unfold(null));
    this.btnGet.on(Event.CLICK, this, this.take);
    this.btnLike.on(Event.CLICK, this, this.like);
  }

  private take(): void {
    // The button is also visible, but gray, while the flag is OPEN, and a tap must send nothing
    // then.
    if (this.flag === READY) askOnce('GC_DRAWCARD_WISH_RECOMMEND', () => Msg.CG_DRAWCARD_WISH_RECOMMEND_REWARD(this.id));
  }

  private like(): void {
    // A line-up can be liked once, so a tap after that sends nothing.
    if (this.isLike !== 1) askOnce('GC_DRAWCARD_WISH_RECOMMEND', () => Msg.CG_DRAWCARD_WISH_RECOMMEND_LIKE(this.id));
  }

  setData({ id, name, desc, reward, flag, like, isLike, progress, maxProgress, heros }: RecommendLineupNet): void {
    this.id = id;
    this.flag = flag;
    this.isLike = isLike;
    this.btnLike.gray = isLike === 1;
    this.txtName.text = name;
    this.txtLike.text = like;
    // The index of a tap is looked up in the heros of this answer, which setDatas receives in the
    // same order.
    this.heroes.setGridClick(index => openBook(heros[index].hero));
    this.heroes.setDatas(heros.map(({ hero }) => hero));
    // An item used before may still be scrolled to the side.
    this.panelHeroes.scrollTo(0, 0);
    this.txtDesc.innerHTML = desc;
    this.txtProgress.innerHTML = `${LangManager.getLang('收集进度：')}<span color='#1f6340'>${progress}/${maxProgress}</span>`;
    Utils.setItemIcon(this.imgReward, ItemDefine.ITEM_ZUANSHI);
    this.txtReward.text = `+${reward.cnt}`;
    // OPEN shows a gray button, READY adds the red dots, and TAKEN replaces the button and the
    // reward with a text.
    this.btnGet.gray = flag === OPEN;
    this.redGet.visible = this.redItem.visible = flag === READY;
    this.txtTaken.visible = flag === TAKEN;
    this.btnGet.visible = this.txtReward.visible = this.imgReward.visible = flag !== TAKEN;
    // Stays behind the new description, whose height it measures.
    this.setOpen(false);
  }

  setOpen(isOpen: boolean): void {
    const { INIT_HEIGHT } = HeroWishRecommendItem;
    const { boxMore, boxReward, btnMore, btnLess, txtDesc, bg } = this;
    boxMore.visible = btnLess.visible = isOpen;
    btnMore.visible = !isOpen;
    // The reward follows the text. A description 60 high puts it at 74, and the open item becomes
    // 286 + 74 + 84 = 444 high, against 286 when folded.
    boxReward.y = txtDesc.contentHeight + 14;
    this.height = bg.height = isOpen ? INIT_HEIGHT + boxReward.y + 84 : INIT_HEIGHT;
  }

  dispose(): void {
    pool.give(KEY, this);
  }
}
