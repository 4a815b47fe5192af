/*
 * Maps names to functions that show the chat panel, plain or with a number for `show`; the last
 * one also fills it beforehand. For that, `say` builds each made-up CHAT_ITEM and hands it
 * straight to ChatData.GC_CHAT, with no message from a server.
 */
import { Hero } from '../../core';
import { CHAT_ITEM, RoleBase } from '../../net';
import { ChatData } from './ChatData';
import { ChatPanel } from './ChatPanel';

const chat = ChatPanel.instance;
/**
 * Whole seconds, taken once at the import, so all messages share one time.
 */
const now = Math.floor(Date.now() / 1000);

function say(name: string, msg: string | object, isJson = 0, fields: Partial<RoleBase> = {}): void {
  // `fields` is spread last and so wins: `own` puts Hero.uuid in the place of 'somebody'.
  const roleBase = Object.assign(new RoleBase(), { uuid: 'somebody', name, lv: 66, head: 3, headFrame: 1, ...fields });
  const text = typeof msg === 'string' ? msg : JSON.stringify(msg);
  ChatData.GC_CHAT(Object.assign(new CHAT_ITEM(), { msg_type: 1, sendTime: now, roleBase, msg: text, isJson }));
}

const cell = (id: number) => ({ id, icon: id, rare: 4, cnt: 5, mainType: 1 });

export default {
  ChatPanel: () => chat.show(),
  'ChatPanel:system': () => chat.show(3),
  'ChatPanel:guild': () => chat.show(4),
  'ChatPanel:kinds': () => {
    const own = { uuid: Hero.uuid, chenghao: 91002 };
    say('一个名字很长的玩家', '昨晚那一仗打得真漂亮，守城的弟兄们辛苦了，今晚记得都来领赏，别又忘了。', 0, { chenghao: 91001 });
    say('云中君', '好！', 0, own);
    say(
      '折柳',
      {
        desc: '遗迹之主太强，求各位出手相助。',
        supportType: 1,
        supportgridType: 1,
        gridId: 3,
        uuid: 'u',
        support: {
          grid: { id: 405010, icon: 405010, body: '405010', lv: 60, star: 5, camp: 4 },
          title: '遗迹求援',
          name: '遗迹之主',
          status: 1,
        },
      },
      7,
    );
    say('柳七', { desc: '我许了两个愿，求助力。', support: { gridType: 2, gridItems: [cell(112), cell(123)] } }, 9);
    say('云中君', { desc: '我也许了两个愿。', support: { gridType: 2, gridItems: [cell(101), cell(102)] } }, 9, own);
    chat.show(1);
  },
};
