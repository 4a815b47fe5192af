import type { HeroSimple } from '../../../net';
import type { DataHero } from '../../../ui';
import { HeroSelect } from './HeroSelect';

type Hero = HeroSimple | DataHero;

/** One of the heroes that the caller names. */
export class CommonHeroSelect extends HeroSelect<Hero> {
  static readonly instance = new CommonHeroSelect();

  protected readonly none = '请在列表中选择一个武将';
  private datas: readonly Hero[] = [];
  private selectGridIdx = -1;
  private cb: ((hero: any) => void) | null = null;

  /** The one with this number in the bag is chosen already. */
  showDatas<Each extends Hero>(datas: readonly Each[], cb: (hero: Each) => void, selectGridIdx = -1): void {
    this.datas = datas;
    this.cb = cb;
    this.selectGridIdx = selectGridIdx;
    this.openAnew();
  }

  override onShow(): void {
    this.picker.show(
      this.datas,
      this.datas.filter(({ index }) => index === this.selectGridIdx),
    );
  }

  protected take(hero: Hero): void {
    this.cb?.(hero);
    this.close();
  }
}
