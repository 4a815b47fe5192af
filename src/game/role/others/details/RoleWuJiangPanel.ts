/*
 * Shows the heroes of another player, the strongest first. The parts of an answer gather in pages,
 * and draw wraps each record in a DataHero, which is what a card takes.
 */
import { Handler, view } from '../../../../engine';
import { type HeroSimple, Pages } from '../../../../net';
import { DataHero, type HeroGrid } from '../../../../ui';
import { PlayerPage } from './PlayerPage';

/** The heroes of another player. */
export class RoleWuJiangPanel extends PlayerPage {
  static readonly instance = new RoleWuJiangPanel();
  uiClass = view('roleInfo/RoleWuJiangPanel');
  protected readonly infoType = 2;

  private readonly pages = new Pages<HeroSimple>();

  GC_CHAT_PLAYER_INFO(isEnd: number, part: readonly HeroSimple[]): void {
    const list = this.pages.add(part, isEnd);
    // Sorting waits for the whole list, since a later part may hold a stronger hero: 300 and 100,
    // then 200, end as 300, 200, 100.
    if (list && this.inStage()) this.ui.list.array = list.sort((a, b) => b.zhandouli - a.zhandouli);
  }

  override onFirst(): void {
    super.onFirst();
    this.ui.list.renderHandler = new Handler(this, this.draw);
  }

  protected clear(): void {
    this.pages.clear();
    this.ui.list.array = [];
  }

  private draw(card: HeroGrid, index: number): void {
    const hero = new DataHero();
    hero.setData(this.ui.list.array[index]);
    card.setData(hero, true);
  }
}
