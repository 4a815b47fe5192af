/*
 * Shows the player's head, name, level and experience together with up to four money bars.
 * setMoneyTypes hands out the bars and then redraws the player's part through updateHeroData.
 * After that, four game events each redraw just one piece, reading the values from Hero or
 * RoleSystemData anew. Level and experience are tied to none of these events, so they stay as they
 * are until updateHeroData or their own method is called.
 */
import { features, GameEvent, GameEventManager, Hero, RoleAttr, Utils } from '../../core';
import { Event, registerNode, view } from '../../engine';
import { CenterBroadcast } from '../notices/CenterBroadcast';
import { canCharge } from './AmountBar';
import { MoneyItem } from './MoneyItem';
import { Widget } from './Widget';

const RED_HEAD = 401;
const RED_GOLD = 402;

/** The player and his money, above a screen. */
export class MoneyBarPanel extends view('commonpanel/MoneyBarPanel', Widget) {
  readonly items = [this.money1, this.money2, this.money3, this.money4];

  constructor() {
    super();
    // Screens stretch what bears this name over the stage.
    this.name = '_autosize';
    // The place while the name is shown; hideHeroName moves it to 266.
    this.redJinbi.x = 402;
    // The feature is looked up at the tap, not now, so it may be registered after this panel is
    // built.
    this.head.on(Event.CLICK, this, () => (features.RoleInfoPanel ? features.RoleInfoPanel.open() : CenterBroadcast.notYet()));
    GameEventManager.on(GameEvent.HERO_CHANGE, this, this.updateZdl);
    GameEventManager.on(GameEvent.REFRESH_RED, this, this.refreshRed);
    GameEventManager.on(GameEvent.REFRESH_HEAD, this, this.updateHeroHead);
    GameEventManager.on(GameEvent.REFRESH_NAME, this, this.updateHeroName);
  }

  protected override onDestroyed(): void {
    super.onDestroyed();
    // The event manager outlives the panel; listeners left behind would write to destroyed labels
    // and keep the panel in memory.
    GameEventManager.instance.offOwner(this);
  }

  setMoneyTypes(types: number[] = [MoneyItem.JINBI, MoneyItem.ZUANSHI, MoneyItem.YINHUN, MoneyItem.JINJIEGUO]): void {
    this.items.forEach((bar, i) => {
      const type = types[i];
      // A bar without a type is hidden: two types leave the third and fourth unseen, and a fifth
      // type would be ignored.
      bar.visible = type !== undefined;
      if (!bar.visible) return;
      bar.setType(type);
      if (type !== MoneyItem.JINBI) bar.hideAdd(canCharge());
    });
    this.updateHeroData();
  }

  updateHeroData(): void {
    this.updateHeroName();
    this.updateLv();
    this.updateZdl();
    this.updateExp();
    this.updateHeroHead();
    this.refreshRed();
  }

  refreshRed(): void {
    // As long as RoleSystemData is absent, both dots stay dark.
    this.redHead.visible = features.RoleSystemData?.isRed(RED_HEAD) ?? false;
    this.redJinbi.visible = features.RoleSystemData?.isRed(RED_GOLD) ?? false;
  }

  updateExp(): void {
    const most = Hero.getAttr(RoleAttr.EXP_MAX);
    // A share from 0 to 1, such as 30 of 120 giving 0.25. A maximum of 0 leaves the bar empty
    // instead of dividing by it.
    this.exp.value = most > 0 ? Hero.getAttr(RoleAttr.EXP) / most : 0;
  }

  updateHeroName(): void {
    this.txtName.text = Hero.roleBase.name;
  }

  updateHeroHead(): void {
    this.head.setHead(Hero.roleBase.head);
    this.head.setHeadBg(Hero.roleBase.headFrame);
  }

  updateLv(): void {
    const level = Hero.getAttr(RoleAttr.LEVEL);
    const look = level < 100 ? { fontSize: 20, y: 13 } : { fontSize: 20, y: 14 };
    Object.assign(this.txtLv, look, { text: level });
  }

  updateZdl(): void {
    this.txtZhanli.text = Utils.getZdlNum(Hero.getAttr(RoleAttr.ZHANDOULI));
  }

  /**
   * Lasts for the life of the panel unless a caller undoes it: updateHeroName still writes the
   * text but does not make it visible.
   */
  hideHeroName(): void {
    this.txtName.visible = false;
    this.box.x = 130;
    this.redJinbi.x = 266;
  }
}

registerNode('commonpanel/MoneyBarPanel', MoneyBarPanel);

declare global {
  interface SceneClasses {
    'commonpanel/MoneyBarPanel': MoneyBarPanel;
  }
}
