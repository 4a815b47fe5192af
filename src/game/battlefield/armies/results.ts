/*
 * Shows how the armies fared, in three dialogs: a list of several results, a victory and a defeat.
 * The first two keep what show() receives until onShow draws it. Hiding the list is what asks the
 * server to hand over the goods; the victory dialog merely shows goods already given.
 */
import { LangManager, Utils } from '../../../core';
import { Event, Handler, type Row, view } from '../../../engine';
import { type GBRewardBag, Msg } from '../../../net';
import { Panel, PanelLogic, PanelManager } from '../../../ui';
import { features } from '../../features';

/** What the armies have achieved. When the player has seen it, he gets what they have won. */
export class BattleFieldArmyOutLinePanel extends Panel {
  static readonly instance = new BattleFieldArmyOutLinePanel();
  uiClass = view('battlefield/BattleFieldArmyOutLinePanel');
  override res = ['battlefield'];
  private list: readonly GBRewardBag[] = [];

  show(list: readonly GBRewardBag[]): void {
    this.list = list;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    Utils.initList(ui.list);
    ui.list.renderHandler = new Handler(this, this.renderItem);
    ui.btnGetAll.on(Event.CLICK, this, () => this.close());
  }

  override onShow(): void {
    // A copy, so that nothing done to the widget's array can shift the entries that renderItem
    // looks up by index.
    this.ui.list.array = [...this.list];
  }

  private renderItem(row: Row<'battlefield/BattleFieldArmyOutLinePanel', 'list'>, index: number): void {
    const { name, item, body } = this.list[index];
    row.txtName.text = name;
    row.rewards.show(item);
    row.boxAni.body = body;
  }

  override onHide(manualClose: boolean): void {
    // Tied to hiding and not to the button, so the goods come whichever way the dialog goes away.
    Msg.CG_GARDEN_BATTLE_REWARD_BAG_GET();
    // Put away with other screens, it doesn't come back to offer once more what has been taken.
    if (!manualClose) PanelLogic.remove(this);
  }
}

/** An army has won. */
export class BattleFieldArmySuccessPanel extends Panel {
  static readonly instance = new BattleFieldArmySuccessPanel();
  uiClass = view('battlefield/BattleFieldArmySuccessPanel');
  override res = ['battlefield'];
  private list: readonly GBRewardBag[] = [];

  show(list: readonly GBRewardBag[]): void {
    this.list = list;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
  }

  override onShow(): void {
    // One entry is enough: of several victories the server sends a single record with the goods
    // summed up.
    const [first] = this.list;
    // Without an entry there is no name to print, so the dialog goes away again.
    if (!first) {
      this.close();
      return;
    }
    const name = Utils.font(LangManager.getLang(first.name), '#a8362b', 24);
    this.ui.desc.innerHTML = LangManager.getLangArg('您成功击败{1}，并获得', [name]);
    this.ui.rewards.show(first.item);
  }
}

/** An army has lost. There are ways to grow stronger. */
export class BattleFieldArmyFailPanel extends Panel {
  static readonly instance = new BattleFieldArmyFailPanel();
  uiClass = view('battlefield/BattleFieldArmyFailPanel');
  override res = ['battlefield'];

  show(_list: readonly GBRewardBag[]): void {
    // The list is accepted as in the other dialogs, but a defeat shows nothing from it.
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    ui.boxArmyUp.on(Event.CLICK, this, this.recruit);
    ui.boxHeroUp.on(Event.CLICK, this, () => {
      this.close();
      features.HeroBagPanel?.show();
    });
  }

  private recruit(): void {
    this.close();
    PanelManager.openLowerArmyBuild();
  }
}
