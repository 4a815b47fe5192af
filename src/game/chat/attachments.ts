import { Hero, LangManager } from '../../core';
import { Event, view } from '../../engine';
import { HeroSimple, ItemData, Msg } from '../../net';
import { CenterBroadcast, type Grid, GridType, signals, Widget } from '../../ui';
import { ChatData, type ChatJson } from './ChatData';
import { help } from './links';

const LEAST = 122;
/** By what has become of the request. */
const colours: Record<number, string> = { 1: signals().bad, 2: signals().good };

/** The cell that a message describes. Whatever else it has in it stays there. */
export function fillCell(cell: Grid, kind: number, { camp, ...data }: ChatJson): void {
  if (kind === ChatData.SUPPORT_GRID_TYPE_1) {
    cell.setType(GridType.HERO2);
    cell.setItemData(Object.assign(new HeroSimple(), data, { job: camp }));
  } else if (kind === ChatData.SUPPORT_GRID_TYPE_2) {
    cell.setType(GridType.ITEM1);
    cell.setItemData(Object.assign(new ItemData(), data, { opflag: 0 }));
  }
}

/** Somebody of the guild needs help in its realm: with a monster, or by a hero. */
export class ChatHelp extends view('chat/ChatHelp', Widget) {
  constructor(json: ChatJson, text: string) {
    super();
    const { support: cell, txtSuppTitle, txtSuppContent, line, txtSuppName, txtSuppStatu } = this;
    const { support, supportgridType, supportType } = json;
    const { grid = {}, title = '', name = '', status = 0 } = support;
    fillCell(cell, supportgridType, grid);
    // Any hero of so many stars will do.
    if (supportType && grid.id === 0) cell.setIcon(`res/image/com/equipment/${grid.star >= 5 ? 801005 : 801004}.png`);
    txtSuppTitle.text = title;
    txtSuppContent.innerHTML = text;
    line.y = txtSuppContent.y + txtSuppContent.contentHeight + 10;
    txtSuppName.y = line.y + 12;
    txtSuppName.text = name;
    txtSuppStatu.text = ChatData.getSupportStatusText(status);
    txtSuppStatu.color = colours[status] ?? '';
    cell.setGet(status > 0);
    cell.setGray(status > 0);
    this.height = Math.max(txtSuppName.y + txtSuppName.height + 2, LEAST);
    this.on(Event.CLICK, this, help, [json]);
  }
}

/** Somebody of the guild prays for two things. */
export class ChatPrayer extends view('chat/ChatPrayer', Widget) {
  constructor({ support }: ChatJson, uuid: string) {
    super();
    const { btnPrayLook, prayGrid1, prayGrid2 } = this;
    const isOwn = uuid === Hero.uuid;
    const { gridType, gridItems = [] } = support ?? {};
    [prayGrid1, prayGrid2].forEach((cell, i) => {
      cell.x = isOwn ? [303, 204][i] : [9, 108][i];
      cell.visible = gridItems[i] !== undefined;
      if (cell.visible) fillCell(cell, gridType, gridItems[i]);
    });
    btnPrayLook.x = isOwn ? 35 : 246;
    btnPrayLook.on(Event.CLICK, this, () => {
      if (isOwn) CenterBroadcast.show(LangManager.getLang('不能援助自己'));
      else Msg.CG_UNION_PRAY_STATE(uuid);
    });
  }
}
