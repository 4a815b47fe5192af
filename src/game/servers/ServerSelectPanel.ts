/*
 * Lets the player choose a group of servers on the left and a server on the right, and hands the
 * choice to `callback`. Selecting a group fills the second list from `ServerData`; selecting a
 * server closes the panel.
 */
import { LangManager, MySoundManager } from '../../core';
import { Handler, view } from '../../engine';
import { Panel } from '../../ui';
import './ServerButton';
import type { ServerButton } from './ServerButton';
import { PAGE, ServerData } from './ServerData';
import { type ServerListItem, statusPicture } from './ServerListItem';
import { slideDown } from './slideDown';

/** The player picks a server, out of groups of 20. */
export class ServerSelectPanel extends Panel {
  static readonly instance = new ServerSelectPanel();
  uiClass = view('server/ServerSelectPanel');

  /** Gets the picked one. */
  callback: ((server: ServerData) => void) | null = null;

  override onFirst(): void {
    this.setDialog(true, 0.8, 0);
    const { listGroup, listServer } = this.ui;
    listGroup.renderHandler = new Handler(this, this.drawGroup);
    listGroup.selectHandler = new Handler(this, this.chooseGroup);
    listServer.renderHandler = new Handler(this, this.drawServer);
    listServer.selectHandler = new Handler(this, this.pick);
    // The captions are worked out in `onFirst`, so the list of servers has to be loaded before the
    // panel first opens.
    listGroup.array = groups();
  }

  override onShow(): void {
    const [last] = ServerData.last;
    this.ui.imgLast.skin = last ? statusPicture(last) : '';
    this.ui.txtLast.text = last?.serverName ?? '';
    this.ui.listGroup.selectedIndex = 0;
    this.ui.listGroup.scrollTo(0);
    slideDown(this.ui.box);
  }

  override onHide(): void {
    // Cleared selections make index 0 a change again at the next showing, which refills the
    // servers. Both select handlers ignore -1.
    this.ui.listGroup.selectedIndex = this.ui.listServer.selectedIndex = -1;
  }

  private drawGroup(button: ServerButton, index: number): void {
    const { listGroup } = this.ui;
    button.setData(listGroup.getItem(index), index === listGroup.selectedIndex, index === 0);
  }

  private drawServer(item: ServerListItem, index: number): void {
    item.setData(this.ui.listServer.getItem(index));
  }

  private chooseGroup(index: number): void {
    if (index < 0) return;
    MySoundManager.playUISound('page');
    this.ui.listServer.array = ServerData.getDatas(index);
    this.ui.listServer.scrollTo(0);
  }

  private pick(index: number): void {
    const server = this.ui.listServer.array[index];
    if (!server) return;
    MySoundManager.playUISound('click');
    // The panel closes first, so whatever the callback opens does not meet it. `server` was taken
    // beforehand, since hiding clears the selection.
    this.close();
    this.callback?.(server);
  }
}

/** The captions of the pages of `ServerData`, in their order. */
function groups(): string[] {
  const pages = Math.ceil(ServerData.all.length / PAGE);
  const word = LangManager.getLang('区');
  // Newest first: 45 servers make three pages, 41-60, 21-40 and 1-20. The upper end is that of a
  // full page, even if fewer servers exist.
  const ranges = Array.from({ length: pages }, (_, i) => `${(pages - i - 1) * PAGE + 1}-${(pages - i) * PAGE}${word}`);
  return [LangManager.getLang('最近登录'), ...ranges];
}
