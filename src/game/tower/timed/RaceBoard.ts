/*
 * Holds what the two rankings of the race have in common: one dialog with the first three on top,
 * a tab of prizes, a tab of places and the player's own line. Subclasses fetch the data, set top
 * and endTime, and then call the drawing methods, which read those fields. Selecting a tab is what
 * starts a subclass's work, so onShow and onHide move the selection to and fro.
 */
import { Hero, LangManager } from '../../../core';
import { Handler, view } from '../../../engine';
import type { KfExtActBoardItem, RoleBase, TPHJBoardItem } from '../../../net';
import { countdown, Panel, type RapidScrollView } from '../../../ui';
import { type CrossTier, crossTiers } from '../../events/crown/tiers';
import './FLChargeItem';
import type { FLChargeItem } from './FLChargeItem';

type Place = TPHJBoardItem | KfExtActBoardItem;

/**
 * Index of the rewards tab. Subclasses test for greater than this to find the ranking tab, which
 * also leaves out -1.
 */
export const REWARDS = 0;
/**
 * The literal types let the compiler check names such as head1 and txtName3 against the scene.
 */
const PLACES = [1, 2, 3] as const;

/** A ranking of the race, and what its places bring, each in a tab. */
export abstract class RaceBoard extends Panel {
  uiClass = view('huanjing/taiping/FLChargePanel');
  override res = ['billboard', 'openActCharge'];

  protected abstract readonly labels: readonly [rewards: string, ranking: string];
  /** Whether a place has to be earned by a certain value. */
  protected abstract readonly hasNeeds: boolean;

  /** Among them are the first three. */
  protected top: readonly Place[] = [];
  /**
   * A moment in milliseconds, not a duration.
   */
  protected endTime = 0;

  private tiers!: RapidScrollView<CrossTier>;
  private places: readonly Place[] = [];

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    const [rewards, ranking] = this.labels;
    ui.btnSelect.items.forEach((item, i) => {
      // Both rankings use the same scene, so the labels written there are replaced by those of the
      // subclass.
      (item as { label?: string }).label = [rewards, ranking][i];
    });
    this.tiers = crossTiers(ui.rewardList, { needs: this.hasNeeds, range: (low, high) => `${low}-${high}` });
    ui.listRank.renderHandler = new Handler(this, ({ place }: { place: FLChargeItem }, index: number) => {
      place.setRank(this.places[index]);
    });
    ui.btnSelect.selectHandler = new Handler(this, this.onSelectTab);
  }

  override onShow(): void {
    // Setting the index runs onSelectTab, but only if it changes; that is why onHide puts it to
    // -1.
    this.ui.btnSelect.selectedIndex = REWARDS;
  }

  /** So that the next showing begins anew. */
  override onHide(): void {
    this.ui.btnSelect.selectedIndex = -1;
  }

  onSelectTab(index: number): void {
    // Hiding passes through here with -1 and must leave both tabs as they are.
    if (index < 0) return;
    this.ui.spReward.visible = index === REWARDS;
    this.ui.spRank.visible = index !== REWARDS;
  }

  protected showTiers(tiers: readonly CrossTier[]): void {
    this.tiers.updateView([...tiers], 'top');
  }

  protected showPlaces(places: readonly Place[]): void {
    // The rows read this.places while they are drawn, so it has to be set before the array.
    this.places = places;
    this.ui.listRank.array = [...places];
  }

  /** Who has this place, wherever he stands in the list. */
  getTopData(rank: number): Place | undefined {
    return this.top.findLast(place => place.rank === rank);
  }

  setRankTop(): void {
    for (const rank of PLACES) {
      // The empty list stands in for a place that nobody holds, so that role is simply undefined,
      // as it is for an entry without players.
      const [role] = this.getTopData(rank)?.roleBase ?? [];
      const head = this.ui[`head${rank}`];
      head.visible = role !== undefined;
      this.ui[`headNull${rank}`].visible = role === undefined;
      if (role) head.showPlayer(role);
      this.ui[`txtName${rank}`].text = role?.name ?? LangManager.getLang('虚位以待');
    }
  }

  /** Shows how long the ranking still runs. */
  onTimer(): void {
    countdown(this.ui.txtTime2, this.endTime, { box: this.ui.boxLeft });
  }

  protected showOwn(rank: number, money: string): void {
    const { ui } = this;
    // Head and name come from the client's own Hero, so the answer needs to bring only rank and
    // value.
    ui.head.showPlayer(Hero.roleBase as RoleBase);
    ui.txtName.text = Hero.roleBase.name;
    ui.lvBg.setRank(rank);
    ui.txtMoney.text = money;
  }
}
