import { LangManager } from '../../../core';
import { type ScrollPanel, Tween, view } from '../../../engine';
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

type Choose = (group: WishPoolNet, hero: HeroSimple) => void;
type Pick = (hero: HeroSimple, isChosen: boolean) => void;

/** A group of heroes from whom one can be chosen. */
class HeroWishItem extends view('heroSystem/HeroWishItem', Widget) {
  setData({ name, unlockDesc, isLock, heros }: WishPoolNet, pick: Pick): void {
    const isLocked = isLock === 0;
    const more = HIGH * (Math.ceil(heros.length / COLUMNS) - 1);
    this.txtTitle.text = isLocked ? unlockDesc : name;
    this.height = this.bg.height = 180 + Math.max(more, 0);
    GridsManager.recycleAllItemModule(this.boxHeroes);
    heros.forEach(({ hero, idx }, i) => {
      const place = { index: i, x: (i % COLUMNS) * WIDE, y: Math.floor(i / COLUMNS) * HIGH };
      const cell = GridsManager.addCell(this.boxHeroes, hero, GridType.HERO2, place);
      const [bg, , info] = cell;
      for (const part of cell) part.setGray(isLocked);
      info.setChoose(idx > 0);
      bg.setClickCallFun(() => pick(hero, idx > 0));
      bg.setLongClickCallFun(() => openBook(hero));
    });
  }

  clear(): void {
    GridsManager.recycleAllItemModule(this.boxHeroes);
    this.destroy();
  }
}

/** Such groups one below the other, in a scroll panel. */
export class WishGroups {
  private items: { field: number; item: HeroWishItem }[] = [];

  /** `refuse` says why nobody of a group can be chosen now. */
  constructor(
    private readonly panel: ScrollPanel,
    private readonly refuse: (group: WishPoolNet) => string,
    private readonly choose: Choose,
  ) {}

  show(groups: readonly WishPoolNet[]): void {
    const { value } = this.panel.vScrollBar!;
    this.clear();
    let y = 0;
    this.items = groups.map(group => {
      const item = this.panel.addChild(new HeroWishItem());
      item.setData(group, (hero, isChosen) => this.pick(group, hero, isChosen));
      item.y = y;
      y += item.height + GAP;
      return { field: group.field, item };
    });
    this.panel.scrollTo(0, value);
  }

  goTo(field: number): void {
    const target = this.items.find(each => each.field === field);
    const { vScrollBar: bar } = this.panel;
    if (target && bar) Tween.to(bar, { value: target.item.y }, WAY);
  }

  clear(): void {
    for (const { item } of this.items) item.clear();
    this.items = [];
  }

  private pick(group: WishPoolNet, hero: HeroSimple, isChosen: boolean): void {
    const reason = this.refuse(group);
    if (reason) CenterBroadcast.show(LangManager.getLang(reason));
    else if (isChosen) openBook(hero);
    else this.choose(group, hero);
  }
}
