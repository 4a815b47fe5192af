/*
 * Lists the weapons that can be given to the current hero. Opening sends a query, and its answer
 * is kept in `weapons`; the tabs only filter and sort that list and ask for nothing. A tap leads
 * on to the detail view for a woken weapon and to the weapon panel for one still asleep.
 */
import { Handler, view } from '../../engine';
import { Msg, type SHENBING_BASE_INFO } from '../../net';
import { Panel } from '../../ui';
import { features } from '../features';
import { HeroData } from '../hero/HeroData';
import type { ShenbingBagItem } from './ShenbingBagItem';
import { ShenbingDetail } from './ShenbingDetail';

/** The first tab has all. */
const grades = [0, 7, 6, 5];
/**
 * The lowest bit of `redPointFlag`: 5 (binary 101) has it, 4 (100) has not.
 */
const CAN_WAKE = 1;

/** Divine weapons for the hero of the hero screen. */
export class ShenbingBagDialog extends Panel {
  static readonly instance = new ShenbingBagDialog();
  uiClass = view('shenbing/ShenbingBagDialog');

  private weapons: readonly SHENBING_BASE_INFO[] = [];

  override onFirst(): void {
    const { tab, list } = this.ui;
    this.setDialog();
    tab.selectHandler = new Handler(this, this.showTab);
    list.renderHandler = new Handler(this, (row: ShenbingBagItem, index: number) => row.setData(list.array[index]));
    list.selectHandler = new Handler(this, this.choose);
  }

  override onShow(): void {
    Msg.CG_SHENBING_HERO_SELECT_QUERY();
    this.ui.list.scrollTo(0);
  }

  /** What he wears may have changed. */
  override onHide(): void {
    const { curData: hero } = HeroData;
    if (hero && features.HeroMainPanel?.inStage()) Msg.CG_SHENBING_HERO_QUERY(hero.id, hero.index);
  }

  GC_SHENBING_HERO_SELECT_QUERY(weapons: readonly SHENBING_BASE_INFO[]): void {
    this.weapons = weapons;
    if (!this.inStage()) return;
    const { tab } = this.ui;
    // On the first tab already, the index has no change to report, so the list is drawn directly;
    // from another tab, setting the index leads to `showTab`.
    if (tab.selectedIndex === 0) this.showTab(0);
    else tab.selectedIndex = 0;
  }

  private showTab(tab: number): void {
    const grade = grades[tab];
    // Grade 0 lets all through, while tab 1 keeps only those of rare 7. `filter` makes a new
    // array, so the sorting leaves `weapons` as it came.
    this.ui.list.array = this.weapons.filter(({ rare }) => !grade || rare === grade).sort(compare);
  }

  private choose(index: number): void {
    const { list } = this.ui;
    const weapon: SHENBING_BASE_INFO | undefined = list.array[index];
    // Also ends a call with index -1, should the reset below cause one.
    if (!weapon) return;
    // The same one can be chosen again.
    list.selectedIndex = -1;
    if (weapon.status) ShenbingDetail.instance.show(weapon);
    else features.ShenbingPanel!.show(weapon.shenBingID);
  }
}

/** Free ones first, the best of them on top; then those that could be woken. */
function compare(a: SHENBING_BASE_INFO, b: SHENBING_BASE_INFO): number {
  if (a.status !== b.status) return b.status - a.status;
  // Equal flags give 0, and the lower `order` decides.
  if (a.status === 0) return (b.redPointFlag & CAN_WAKE) - (a.redPointFlag & CAN_WAKE) || a.order - b.order;
  const isWorn = ({ putOnHero }: SHENBING_BASE_INFO) => Number(putOnHero.length > 0);
  // Here the higher `order` wins in the end, while among sleeping weapons the lower one does.
  return isWorn(a) - isWorn(b) || b.rare - a.rare || b.star - a.star || b.lv - a.lv || b.order - a.order;
}

declare global {
  interface Features {
    ShenbingBagDialog: ShenbingBagDialog;
  }
}

// `ShenbingDetail` closes this dialog through `features`; importing it there would make a circle,
// as it is imported here.
features.ShenbingBagDialog = ShenbingBagDialog.instance;
