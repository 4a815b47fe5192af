/*
 * Offers the active heroes who are free for a seat and asks the server to seat the chosen one. The
 * panel is reached through features, because it imports this module itself.
 */
import { Global } from '../../../core';
import { askOnce, Msg } from '../../../net';
import type { DataHero } from '../../../ui';
import { features } from '../../features';
import { HeroData } from '../../hero/HeroData';
import { HeroSelect } from './HeroSelect';

/** Who is to take the empty seat that was tapped. */
export class ValhallaGMHeroSelect extends HeroSelect<DataHero> {
  static readonly instance = new ValhallaGMHeroSelect();

  protected get none(): string {
    return Global.isTessaly() ? '请在列表中选择一个精灵' : '请在列表中选择一个武将';
  }

  override onShow(): void {
    const { topSix, ruzhuHeros } = features.ValhallaGongmingPanel!;
    // The six strongest can't sit either. Id and index must both match, so a second copy of a
    // seated hero stays on offer.
    const busy = [...topSix, ...ruzhuHeros];
    this.picker.show(
      HeroData.getActiveHeros().filter(({ id, index }) => !busy.some(hero => hero.id === id && hero.index === index)),
    );
  }

  /**
   * Leaves the dialog open; the panel closes it once the answer is there.
   */
  protected take({ id, index }: DataHero): void {
    const { curIdx } = features.ValhallaGongmingPanel!;
    askOnce('GC_VALHALLA_GONGMING_PUTON_HERO', () => Msg.CG_VALHALLA_GONGMING_PUTON_HERO(id, index, curIdx));
  }
}
