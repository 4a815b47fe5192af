/*
 * Plays the edict that announces a promotion, then hands the promotion on. The server message is
 * stored in granted, the panel opens, and three timers reveal the name, reveal the rank and close
 * the panel. Hiding it, by timer or by hand, passes the same data to PromotionUpLevelSuccessPanel,
 * so the chain goes on either way.
 */
import { Hero, LangManager, MySoundManager, Utils } from '../../core';
import { timer, view } from '../../engine';
import { handle, type ItemData } from '../../net';
import { Panel } from '../../ui';
import { PromotionUpLevelSuccessPanel } from './PromotionUpLevelSuccessPanel';
import { rankOf } from './rank';

/** When its parts appear, and when it goes by itself. */
const NAME = 1400;
const RANK = 2000;
const END = 4000;

/** The edict that raises the player to his new rank. What it brings is shown after it. */
export class PromotionShengZhiPanel extends Panel {
  static readonly instance = new PromotionShengZhiPanel();
  uiClass = view('promotion/PromotionShengZhiPanel');

  private granted: [epoch: number, shareReward: ItemData[], reward: ItemData[]] = [0, [], []];
  private effects: { dispose(): void }[] = [];

  GC_BUSINESS_EPOCH_UP(epoch: number, shareReward: ItemData[], reward: ItemData[]): void {
    // An epoch without a rank ends the chain here; onShow relies on this when it reads the rank
    // without a check.
    if (!rankOf(epoch)) return;
    this.granted = [epoch, shareReward, reward];
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.zOrder = 100;
  }

  override onShow(): void {
    // Drops the timers of an earlier showing, or its END could close this one too soon.
    this.clear();
    MySoundManager.playUISound('shengzhi');
    const { boxAni, txtGrade, txtEpoch, txtName, boxName, boxInfo } = this.ui;
    this.effects = ['ui/shengzhi-guangxiao', 'ui/shengzhi'].map(body => Utils.playMagic(boxAni, 0, 0, body));
    const rank = rankOf(this.granted[0])!;
    txtGrade.text = LangManager.getLang(rank[3].grade);
    txtEpoch.text = LangManager.getLang(rank[2].position);
    txtEpoch.color = Utils.getLevelColor(rank[1].icon);
    txtName.text = Hero.roleBase.name;
    boxName.alpha = boxInfo.alpha = 0;
    // All three delays count from the opening, not from one another: name at 1400, rank at 2000,
    // closing at 4000.
    timer.once(NAME, this, this.appear1);
    timer.once(RANK, this, this.appear2);
    timer.once(END, this, this.end);
  }

  private appear1(): void {
    this.ui.boxName.alpha = 1;
  }

  private appear2(): void {
    this.ui.boxInfo.alpha = 1;
  }

  private end(): void {
    this.close();
  }

  override onHide(): void {
    // Closing early leaves timers pending, so they go before the next panel is called.
    this.clear();
    PromotionUpLevelSuccessPanel.instance.GC_BUSINESS_EPOCH_UP(...this.granted);
  }

  private clear(): void {
    for (const effect of this.effects) effect.dispose();
    this.effects = [];
    timer.clearAll(this);
  }
}

const edict = PromotionShengZhiPanel.instance;
// The method is handed over as a bare function; without bind it would lose the panel it stores its
// data in.
handle('BusinessHandler', { GC_BUSINESS_EPOCH_UP: edict.GC_BUSINESS_EPOCH_UP.bind(edict) });
