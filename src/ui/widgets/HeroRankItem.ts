import { LangManager } from '../../core';
import { registerNode, view } from '../../engine';
import type { HeroSimple } from '../../net';
import { Widget } from './Widget';

const TWO_LINES = 1;
const ONE_LINE = 2;

/** A hero, whose cell the screen fills, and its rank on the server. */
export class HeroRankItem extends view('grid/HeroRankItem', Widget) {
  isShowMagic = true;

  constructor() {
    super();
    this.setBoxVisible();
  }

  /** Style 1 writes the rank, which may be another than the hero's, and the name; style 2 the hero's rank. */
  setTxtData(hero: HeroSimple | null, style: number, rank = 0): void {
    if (hero?.rank) this.heroRankTxt(hero.name, style, (style === TWO_LINES && rank) || hero.rank);
    else this.setBoxVisible();
  }

  heroRankTxt(name: string, style: number, rank: number): void {
    this.box.visible = rank !== 0;
    if (rank === 0 || (style !== TWO_LINES && style !== ONE_LINE)) return;
    this.showGround(style);
    const place = LangManager.getLangArg('全服第{1}', [rank]);
    this.rankTxt.fontSize = style === TWO_LINES ? 17 : 20;
    this.rankTxt.text = style === TWO_LINES ? `${place}\n${name}` : place;
  }

  setBoxVisible(): void {
    this.box.visible = false;
  }

  setHeroInfo(value: number): void {
    if (!value) return;
    this.box.visible = true;
    this.showGround(TWO_LINES);
  }

  setGridType(_type = 0): void {}

  private showGround(style: number): void {
    this.rankBg.visible = style === TWO_LINES;
    this.infoRank.visible = style === ONE_LINE;
  }
}

registerNode('grid/HeroRankItem', HeroRankItem);

declare global {
  interface SceneClasses {
    'grid/HeroRankItem': HeroRankItem;
  }
}
