/*
 * Lets the player mark several points and sends their ids to the server in one request. The answer
 * comes in pages; once the last is there, the points are sorted and shown. The choice is held as
 * ids, which the cells look up while they are drawn, so a click ends with a refresh of the list.
 * What is limited is the sum of quick battles, not the number of points.
 */
import { LangManager, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { askOnce, type GBSaodangNet, Msg, Pages } from '../../../net';
import { CenterBroadcast, Panel, type RapidScrollView, rapidList } from '../../../ui';
import { features } from '../../features';

/** So many quick battles can be chosen at once. */
const MOST = 100;
const LEFT = '#0f7a3c';
const NONE_LEFT = '#b8362a';

/**
 * An open point without quick battles left fails too: it is drawn grey and cannot be chosen.
 */
const isSweepable = ({ isCanSaodang, canSaodangCnt }: GBSaodangNet) => isCanSaodang > 0 && canSaodangCnt > 0;

/** Fights quick battles at several beaten points at once. */
export class BattlefieldQuickBattlePanel extends Panel {
  static readonly instance = new BattlefieldQuickBattlePanel();
  uiClass = view('battlefield/BattlefieldQuickBattlePanel');
  override res = ['battlefield'];

  private readonly pages = new Pages<GBSaodangNet>();
  private list: GBSaodangNet[] = [];
  /** The ids of the chosen points. */
  private readonly selectList = new Set<number>();
  private points!: RapidScrollView<GBSaodangNet>;

  GC_GARDEN_BATTLE_SAODANG_BATCH_QUERY(isEnd: number, list: readonly GBSaodangNet[]): void {
    // Added before the stage is checked, so that the pages stay complete even when the battlefield
    // is not on view.
    const all = this.pages.add(list, isEnd);
    if (!all || !features.BattlefieldMainPanel?.inStage()) return;
    // Open points 3 and 8 with closed points 12 and 10 give the order 8, 3, 10, 12. A state other
    // than 0 or 1 falls out of both lists.
    const open = all.filter(({ isCanSaodang }) => isCanSaodang === 1).sort((a, b) => b.battleID - a.battleID);
    const closed = all.filter(({ isCanSaodang }) => isCanSaodang === 0).sort((a, b) => a.battleID - b.battleID);
    this.list = [...open, ...closed];
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    this.points = rapidList(
      ui.listPanel,
      { spacingX: 6, spacingY: 8 },
      {
        ItemBg1: ({ icon }, point: GBSaodangNet, index) => {
          Utils.loadImage(icon, `res/image/com/head/${point.head}.png`);
          icon.gray = !isSweepable(point);
          icon.on(Event.CLICK, this, this.onSelect, [index]);
        },
        ItemBg2: ({ imgMask, imgSelect }, point) => {
          imgMask.visible = imgSelect.visible = this.selectList.has(point.battleID) && isSweepable(point);
        },
        ItemLabel: ({ desc }, { isCanSaodang, canSaodangCnt }) => {
          desc.visible = isCanSaodang === 1;
          const count = Utils.font(String(canSaodangCnt), canSaodangCnt > 0 ? LEFT : NONE_LEFT, 22);
          desc.innerHTML = LangManager.getLang('速战次数:') + count;
        },
      },
    );
    ui.btnAll.on(Event.CLICK, this, this.onAllSelect);
    ui.btnQuick.on(Event.CLICK, this, this.onQuick);
  }

  override onShow(): void {
    this.selectList.clear();
    this.points.updateView(this.list, 'top');
  }

  override onHide(): void {
    this.selectList.clear();
  }

  private onSelect(index: number): void {
    const { selectList } = this;
    const point = this.list[index];
    const { battleID, canSaodangCnt } = point;
    const chosen = this.list.filter(({ battleID }) => selectList.has(battleID));
    const total = chosen.reduce((sum, each) => sum + each.canSaodangCnt, 0);
    // Dropping a chosen point is tested before the limit, so it works at the limit too. With 90
    // chosen, a point of 10 still fits, while one of 15 would make 105 and is refused.
    if (selectList.has(battleID) || !isSweepable(point)) selectList.delete(battleID);
    else if (total + canSaodangCnt > MOST) CenterBroadcast.show(LangManager.getLang('速战次数最多选择100次'));
    else selectList.add(battleID);
    this.points.updateItem();
  }

  private onAllSelect(): void {
    this.selectList.clear();
    let total = 0;
    for (const point of this.list.filter(isSweepable)) {
      // Takes the points from the top of the list until the limit is passed: of 60, 30 and 20 the
      // first two are chosen.
      total += point.canSaodangCnt;
      if (total <= MOST) this.selectList.add(point.battleID);
    }
    this.points.updateItem();
  }

  private onQuick(): void {
    // The server searches in this order and spends supplies as it goes, so the highest points come
    // first when supplies are short.
    const chosen = [...this.selectList].sort((a, b) => b - a);
    if (chosen.length === 0) {
      CenterBroadcast.show(LangManager.getLang('尚未选择速战对象'));
      return;
    }
    askOnce('GC_GARDEN_BATTLE_POINT_LIST', () => Msg.CG_GARDEN_BATTLE_SAODANG_DO_BATCH(chosen));
    this.close();
  }
}
