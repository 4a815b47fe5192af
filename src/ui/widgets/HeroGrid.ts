/*
 * Fills a general's card from one hero record: pictures by body, rating and army, then marks,
 * level, name and stars. Each setData call writes all of these again, so one card can show hero
 * after hero. The shining effect is the one thing held between calls, in a field, so that it can
 * be taken down.
 */
import { features, LangManager, type Magic, Utils } from '../../core';
import { registerNode, view } from '../../engine';
import type { DataHero } from '../items';
import { HeroStars } from './HeroStars';
import { Widget } from './Widget';

/** From this rating on a hero is rare, and shines. */
const RARE = 4;

/** A general's card. */
export class HeroGrid extends view('grid/HeroGrid', Widget) {
  private readonly stars = this.boxStar.addChild(new HeroStars());
  private ani: Magic | null = null;

  constructor() {
    super();
    this.stars.setSpace(8);
  }

  setData(hero: DataHero, isOther = false): void {
    const own = isOther ? undefined : features.HeroBagPanel;
    Utils.loadImage(this.imgIcon, `res/image/com/heroImg/${hero.body}.png`);
    Utils.loadImage(this.imgBg, `res/image/com/grid/image_heroKuang_${hero.rating}.png`);
    Utils.loadImage(this.imgJob, `res/image/com/grid/icon_job${hero.army}.png`);
    this.imgRare.visible = hero.rating === RARE;
    // For another player's hero, or without the bag feature, own is undefined and the mark stays
    // hidden.
    this.imgZheng.visible = own?.fightList[hero.index] ?? false;
    this.imgWei.visible = !isOther && hero.buildID !== 0;
    this.imgRed.visible = (own?.redList?.[hero.index]?.isDot ?? 0) > 0;
    this.txtLevel.text = LangManager.getLangArg('{1}级', [hero.lv]);
    this.txtName.text = hero.name;
    this.stars.setCount(hero.star, 0.6);
    // Disposed whatever the new rating is: going from 4 to 3 would otherwise leave the card
    // shining, and 4 to 4 would start a second effect.
    this.ani?.dispose();
    this.ani = null;
    if (hero.rating >= RARE) this.ani = Utils.playMagic(this.imgBg, 80, 77, 'drawCard/paimiansaoguang', 'paimiansaoguang', true);
  }
}

registerNode('grid/HeroGrid', HeroGrid);

declare global {
  interface SceneClasses {
    'grid/HeroGrid': HeroGrid;
  }
}
