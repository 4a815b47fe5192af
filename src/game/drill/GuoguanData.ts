import { Hero, ItemDefine, RoleAttr } from '../../core';
import { type DRILL_BUFF, type Handlers, type HeroSimple, type ItemData, Msg } from '../../net';
import { CommonBuyPanel, DataHero } from '../../ui';
import { features } from '../features';

type Told = Handlers['DrillHandler'];

/** What the server tells of the drill: the squad, the blessings, and what help costs. */
export class GuoguanData {
  static readonly TYPE1 = 1;
  static readonly TYPE2 = 2;
  static readonly TYPE3 = 3;

  static buffs: readonly DRILL_BUFF[] = [];
  /** In tokens, by the three types: reviving, healing, a blessing. */
  static readonly prices: Record<number, number> = {};
  /** Of a token, in ingots. */
  static price = 0;
  static useItem: ItemData | null = null;
  static heros: HeroSimple[] = [];

  static GC_DRILL_ATTR_INFO(...[buff, oper, useItem, price]: Parameters<Told['GC_DRILL_ATTR_INFO']>): void {
    GuoguanData.buffs = buff;
    GuoguanData.useItem = useItem;
    GuoguanData.price = price;
    for (const { type, consume } of oper) GuoguanData.prices[type] = consume;
  }

  static GC_DRILL_HERO(hero: readonly HeroSimple[], isFirst: number): void {
    if (isFirst) GuoguanData.heros = [];
    GuoguanData.heros.push(...hero);
  }

  /** Who can be revived, or healed. */
  static getHeros(type: number): HeroSimple[] {
    if (type === GuoguanData.TYPE1) return GuoguanData.heros.filter(({ hp }) => hp === 0);
    return GuoguanData.heros.filter(({ hp, hpMax }) => hp > 0 && hp < hpMax);
  }

  /** Who can still fight. */
  static getFightHeros(): DataHero[] {
    return GuoguanData.heros
      .filter(({ hp }) => hp > 0)
      .map(record => {
        const hero = new DataHero();
        hero.setData(record);
        return hero;
      });
  }

  static getPrice(type: number): number | '' {
    return GuoguanData.prices[type] ?? '';
  }

  static getBuff(type: number): DRILL_BUFF | undefined {
    return GuoguanData.buffs.find(buff => buff.type === type);
  }

  /** More tokens. */
  static buy(): void {
    const { useItem, price } = GuoguanData;
    if (!useItem) return;
    const ingots = `res/image/com/equipment/${ItemDefine.ITEM_ZUANSHI}.png`;
    // As many as he can pay for: the limit of what was bought elsewhere before doesn't hold here.
    CommonBuyPanel.instance.setMaxCnt(-1);
    CommonBuyPanel.instance.show(useItem, ingots, price, Hero.getAttr(RoleAttr.ZUANSHI), GuoguanData.onBuy);
  }

  static onBuy(count: number): void {
    Msg.CG_DRILL_BUY_TICKET(count);
  }
}

declare global {
  interface Features {
    GuoguanData: typeof GuoguanData;
  }
}

features.GuoguanData = GuoguanData;
