/*
 * Lays out groups of heroes in a scroll panel and reports which one the player picks.
 * WishGroups.show takes one pooled item for each group, fills it by setData and stacks the items
 * by their heights. A tap gives a reason for refusal, opens the book of the hero already chosen,
 * or calls the callback. The tap itself moves no mark: that follows idx in the data, so the owner
 * has to call show with new data. Items and their cells are borrowed and go back through clear.
 */
import { LangManager } from '../../../core';
import { pool, type ScrollPanel, Tween, view } from '../../../engine';
import type { HeroSimple, WishPoolNet } from '../../../net';
import { CenterBroadcast, type DataHero, GridLogic, GridsManager, GridType, Widget } from '../../../ui';
import { features } from '../../features';

const COLUMNS = 5;
const WIDE = 129;
const HIGH = 130;
const GAP = 20;
/** Where the list stops when it goes to a group. */
const WAY = 200;

export function openBook(hero: HeroSimple): void {
  if (features.HeroBookPanel) features.HeroBookPanel.show(GridLogic.create(hero) as DataHero);
  else CenterBroadcast.notYet();
}

/** A group of heroes from whom one can be chosen. */
export class HeroWishItem extends view('heroSystem/HeroWishItem', Widget) {
  static readonly INIT_HEIGHT = 180;

  /**
   * Must be the name that getInstance takes from, or dispose would give the item to another pool.
   */
  protected readonly key: string = 'HeroWishItem';

  static getInstance(): HeroWishItem {
    return pool.take('HeroWishItem', () => new HeroWishItem());
  }

  /** Why nobody can be chosen now. */
  protected refuse({ unlockCnt }: WishPoolNet, drawn: number): string {
    // An empty string means that choosing is allowed. With 20 needed and 17 drawn the text asks
    // for 3 more.
    return unlockCnt > drawn ? LangManager.getLangArg('再招募{1}次可解锁', [unlockCnt - drawn]) : '';
  }

  /** `callback` hears whom the player chooses. */
  setData(
    data: WishPoolNet,
    curDrawCnt: number,
    callback: (index: number, field: number, hero: HeroSimple, isChoose: number) => void,
  ): void {
    const { id, field, name, unlockDesc, isLock, heros } = data;
    const isLocked = isLock === 0;
    // INIT_HEIGHT already has room for one row. Seven heroes need a second one, so 180 grows to
    // 310; an empty group would give -130, which Math.max below turns into 0.
    const more = HIGH * (Math.ceil(heros.length / COLUMNS) - 1);
    this.txtTitle.text = isLocked ? unlockDesc : name;
    this.height = this.bg.height = HeroWishItem.INIT_HEIGHT + Math.max(more, 0);
    // An item from the pool can be filled again, so the cells of its former group go back first.
    GridsManager.recycleAllItemModule(this.boxHeroes);
    heros.forEach(({ hero, idx }, i) => {
      const place = { index: i, x: (i % COLUMNS) * WIDE, y: Math.floor(i / COLUMNS) * HIGH };
      const cell = GridsManager.addCell(this.boxHeroes, hero, GridType.HERO2, place);
      const [bg, , info] = cell;
      for (const part of cell) part.setGray(isLocked);
      info.setChoose(idx > 0);
      bg.setClickCallFun(() => {
        // Locked cells stay tappable, so that the player learns what is lacking.
        const reason = this.refuse(data, curDrawCnt);
        if (reason) CenterBroadcast.show(LangManager.getLang(reason));
        else if (idx > 0) openBook(hero);
        else callback(id, field, hero, 1);
      });
      // A long press opens the book even for a locked hero.
      bg.setLongClickCallFun(() => openBook(hero));
    });
  }

  dispose(): void {
    GridsManager.recycleAllItemModule(this.boxHeroes);
    pool.give(this.key, this);
  }
}

/** The same among the blessings: the server says what it takes to open a group. */
export class HeroBlessItem extends HeroWishItem {
  /**
   * A pool of its own keeps the two classes apart, as they differ in how they refuse.
   */
  protected override readonly key = 'HeroBlessItem';

  static override getInstance(): HeroBlessItem {
    return pool.take('HeroBlessItem', () => new HeroBlessItem());
  }

  protected override refuse({ unlockDesc }: WishPoolNet): string {
    // The server leaves this text empty for an open group, which lets the choice through.
    return unlockDesc;
  }
}

/** Such groups one below the other, in a scroll panel. */
export class WishGroups {
  private items: { field: number; item: HeroWishItem }[] = [];

  constructor(
    private readonly panel: ScrollPanel,
    private readonly kind: typeof HeroWishItem,
    private readonly choose: (index: number, field: number, hero: HeroSimple, isChoose: number) => void,
  ) {}

  show(groups: readonly WishPoolNet[], curDrawCnt: number): void {
    // Read before the items go and set again at the end, so that new data does not throw the
    // player back to the top. The panel must have a vertical scroll bar.
    const { value } = this.panel.vScrollBar!;
    this.clear();
    let y = 0;
    this.items = groups.map(group => {
      const item = this.panel.addChild(this.kind.getInstance());
      item.setData(group, curDrawCnt, this.choose);
      item.y = y;
      // A group with one row is 180 high, so the next one starts at 200.
      y += item.height + GAP;
      return { field: group.field, item };
    });
    this.panel.scrollTo(0, value);
  }

  goTo(field: number): void {
    const target = this.items.find(each => each.field === field);
    const { vScrollBar: bar } = this.panel;
    // The list stops at the top of the item; WAY is only the duration of the movement. An unknown
    // field moves nothing.
    if (target && bar) Tween.to(bar, { value: target.item.y }, WAY);
  }

  clear(): void {
    for (const { item } of this.items) item.dispose();
    // Emptying the list keeps a second clear from giving the same items back twice.
    this.items = [];
  }
}
