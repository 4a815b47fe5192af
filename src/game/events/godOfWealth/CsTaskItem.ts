/*
 * Draws one group of seven rewards and reports taps on their buttons. show keeps the group and
 * picks the one reward that is due, then showReward sets each cell by its index. onExchange is
 * called once; its handlers read the group kept by show, so the same buttons serve whichever group
 * the cell shows.
 */
import { Utils } from '../../../core';
import { Event, registerNode, view } from '../../../engine';
import type { CaiShenTaskGroupNet, CaiShenTaskItemsNet } from '../../../net';
import { GridType, Widget } from '../../../ui';

const CELLS = 7;
const GRAND = 7;
const EXCHANGED = 1;

/** Seven rewards for incense. They are had one after the other, the grand one last. */
export class CsTaskItem extends view('yuying/caishen/CsTaskItem', Widget) {
  private group: CaiShenTaskGroupNet | null = null;

  onExchange(exchange: (groupID: number, dhID: number) => void): void {
    for (let place = 1; place <= CELLS; place++)
      this.part(place).btnGet.on(Event.CLICK, this, () => {
        // Looked up at the tap and not when bound, since no group is there yet and a later one may
        // replace it.
        const reward = this.group?.items.find(({ index }) => index === place);
        if (reward) exchange(this.group!.groupID, reward.dhID);
      });
  }

  /** With how much incense the player has, and its picture. */
  show(group: CaiShenTaskGroupNet, held: number, icon: number): void {
    this.group = group;
    const last = group.items.at(-1)!;
    // The first open reward among all but the last. With states 1, 1, 0, 0, 0, 0, 0 it is the
    // third; once six are exchanged it is the last. This relies on the items coming in the order
    // of their index.
    const current = group.items.slice(0, -1).find(({ state }) => state !== EXCHANGED) ?? last;
    for (const reward of group.items) this.showReward(reward, reward === current, held, icon);
  }

  private part(place: number) {
    return this.find(`grid${place}`) as unknown as CsTaskItem['grid1'];
  }

  private showReward({ index, item, state, need }: CaiShenTaskItemsNet, isCurrent: boolean, held: number, icon: number): void {
    const { grid, box, btnGet, icon1, icon2, txtNeed1, txtNeed2 } = this.part(index);
    const isOpen = state !== EXCHANGED;
    grid.setType(GridType.ITEM1);
    grid.setItemData(item);
    grid.setChoose(!isOpen);
    for (const picture of [icon1, icon2]) Utils.setItemIcon(picture, icon);
    txtNeed1.text = txtNeed2.text = need;
    // The grand one costs nothing more.
    icon2.visible = index !== GRAND;
    if (index === GRAND) txtNeed2.text = '领取';
    // The grand one shows its button from the start, disabled until it is due. Other open rewards
    // get a button when their turn comes and the box until then.
    const hasButton = isOpen && (isCurrent || index === GRAND);
    btnGet.visible = hasButton;
    // A due reward still needs enough incense: need 4 with 3 held is disabled. The grand one skips
    // that test.
    btnGet.disabled = !isCurrent || (index !== GRAND && need > held);
    box.visible = isOpen && !hasButton;
  }
}

registerNode('yuying/caishen/CsTaskItem', CsTaskItem);

declare global {
  interface SceneClasses {
    'yuying/caishen/CsTaskItem': CsTaskItem;
  }
}
