import { Global, LangManager, Utils } from '../../core';
import { timer } from '../../engine';
import type { Handlers, ItemData } from '../../net';
import { CenterBroadcast, OrderOpenLogic, Panel } from '../../ui';

type Rates = Parameters<Handlers['BattleHandler']['GC_BATTLE_REWARD_UP']>;

const WHITE = '#fffffe';
const GREEN = '#63eb9d';
const LOOK = 300;

/** Tells that more comes in from now on, when it interrupts nothing. */
export class ZzRewardUpPanel {
  static readonly instance = new ZzRewardUpPanel();

  private rates: Rates | null = null;

  GC_BATTLE_REWARD_UP(...rates: Rates): void {
    this.rates = rates;
    OrderOpenLogic.push(this, OrderOpenLogic.ZZ);
  }

  open(): void {
    timer.once(LOOK, this, this.tellInQuiet);
  }

  /** Over a dialog it could not be read, nor could that. After a victory the rewards may still be on their way. */
  private tellInQuiet(): void {
    if (Global.dialogLayer.childCount > 0 || Panel.all.some(({ loading }) => loading)) {
      this.open();
      return;
    }
    const [exp, silver, souls, expOld, expNew, silverOld, silverNew, soulsOld, soulsNew] = this.rates!;
    CenterBroadcast.show(Utils.font(LangManager.getLang('挂机收益提升'), WHITE, 24));
    this.tell(silver, silverOld, silverNew);
    this.tell(souls, soulsOld, soulsNew);
    this.tell(exp, expOld, expNew);
    timer.once(300, OrderOpenLogic, OrderOpenLogic.open);
  }

  private tell(item: ItemData, before: number, after: number): void {
    const rates = [before, Utils.font(String(after), GREEN, 24)];
    CenterBroadcast.show(item, LangManager.getLangArg('{1}/分钟->{2}/分钟', rates));
  }
}
