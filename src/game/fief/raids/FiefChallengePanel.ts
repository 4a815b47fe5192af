/*
 * Lists the treasures of one player in three fixed items and opens `FiefBattlePanel` for the one
 * tapped. `show` stores the player before opening, because `onShow` and `refresh` both ask the
 * server by his uuid. The items stay hidden until the answer fills them.
 */
import { LangManager } from '../../../core';
import { view } from '../../../engine';
import { type gardenTreasureByOne, Msg, type RoleBase } from '../../../net';
import { Panel } from '../../../ui';
import { features } from '../../features';
import { FiefBattlePanel } from './FiefBattlePanel';
import './FiefChallengeItem';

/** The treasures of one player. */
export class FiefChallengePanel extends Panel {
  static readonly instance = new FiefChallengePanel();
  uiClass = view('fief/FiefChallengePanel');

  data: RoleBase | null = null;

  show(data: RoleBase): void {
    this.data = data;
    this.openAnew();
  }

  GC_GARDEN_TREASURE_TARGET_ONE(list: readonly gardenTreasureByOne[]): void {
    if (!this.inStage()) return;
    // Items beyond the end of the list are hidden, and entries after the third are not shown.
    this.items.forEach((item, i) => {
      item.visible = i < list.length;
      // The index goes in twice: as the treasure's place, and as the `giveupIndex` that is used if
      // no ship of the player matches.
      if (item.visible) item.setData(list[i], index => FiefBattlePanel.instance.show(this.data!.uuid, index, index));
    });
  }

  updateCnt(): void {
    if (this.inStage()) this.ui.money.update();
  }

  /** What the player holds has changed: he may have given up one of these treasures. */
  refresh(): void {
    if (this.inStage()) Msg.CG_GARDEN_TREASURE_TARGET_ONE(this.data!.uuid);
  }

  override onFirst(): void {
    this.setDialog();
  }

  override onShow(): void {
    const { uuid, name } = this.data!;
    for (const item of this.items) item.visible = false;
    this.ui.txtTitle.text = name + LangManager.getLang('的战舫');
    Msg.CG_GARDEN_TREASURE_TARGET_ONE(uuid);
  }

  private get items() {
    const { item1, item2, item3 } = this.ui;
    return [item1, item2, item3];
  }
}

declare global {
  interface Features {
    FiefChallengePanel: FiefChallengePanel;
  }
}

features.FiefChallengePanel = FiefChallengePanel.instance;
