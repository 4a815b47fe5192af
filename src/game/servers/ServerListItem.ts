/*
 * Fills a row with a server's name, status picture and status word.
 */
import { registerNode, view } from '../../engine';
import { ServerData } from './ServerData';

const titles: Record<number, { text: string; color: string }> = {
  0: { text: '', color: '' },
  [ServerData.STATUS1]: { text: '新服', color: '#1f6340' },
  [ServerData.STATUS2]: { text: '火爆', color: '#a82a20' },
};

export const statusPicture = (server: ServerData) => `res/image/com/server/icon${ServerData.getIcon(server)}.png`;

/** A server, in the column of servers. */
export class ServerListItem extends view('server/ServerListItem') {
  setData(server: ServerData): void {
    // Status 3, maintenance, has title 0: the empty entry wipes any words set before, while
    // getIcon turns the same 0 into picture 3.
    Object.assign(this.txtStatus, titles[ServerData.getTitle(server)]);
    this.imgStatus.skin = statusPicture(server);
    this.txtName.text = server.serverName;
  }
}

registerNode('server/ServerListItem', ServerListItem);

declare global {
  interface SceneClasses {
    'server/ServerListItem': ServerListItem;
  }
}
