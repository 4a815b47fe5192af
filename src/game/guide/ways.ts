/*
 * Puts single guide screens up on demand, without a running tutorial: the default export maps a
 * key to a function that shows one guide with ready-made step data. A record is built by step,
 * parsed by readStep and handed to GuidePanel; talk shortens that for the three speakers. Entries
 * that point at a control first wait until its panel has opened.
 */
import { timer } from '../../engine';
import type { TaskGuide } from '../../net';
import { opened, PanelDefine } from '../../ui';
import { MainPanel } from '../main/MainPanel';
import { GamePlayListPanel } from '../playList/GamePlayListPanel';
import { ClickGuidePanel } from './ClickGuidePanel';
import { readStep } from './GuideData';
import { GuidePanel } from './GuidePanel';

const panel = GuidePanel.instance;
const { PANEL_ID_53, PANEL_ID_515 } = PanelDefine;

/** As a tutorial would show it, with another one behind it that waits. */
const step = (behavior: unknown[], fields: Partial<TaskGuide>) => {
  // The caller's fields are spread last and so win over these blanks; behavior is added below as
  // JSON text.
  const record = { id: 1, conditions: '[]', content: '', sound: 0, role: 0, dialog: 0, item: [], ...fields };
  return readStep({ ...record, behavior: JSON.stringify(behavior) }, true, 0)!;
};
const talk = (role: number, content: string) => panel.show(GuidePanel.TYPE1, step(['showTalk'], { role, content }));

export default {
  GuidePanel: async () => {
    await opened(MainPanel.instance);
    const content = '点这里，看看下一步该做什么。完成后便能领取奖赏。';
    panel.show(GuidePanel.TYPE0, step(['showHand'], { content }), MainPanel.instance.ui.boxTaskGuide);
  },
  'GuidePanel:talk': () => talk(1, '主公，这片山村虽小，却有良田清泉。只要广纳流民、开垦田地，不出数年必成一方重镇。'),
  'GuidePanel:lord': () => talk(2, '好！今日起，我便与诸位同甘共苦。'),
  'GuidePanel:hero': () => talk(3, '边关告急！城里养的兵该派上用场了：派一支部队，配上武将，把据点一处处夺回来。|404025|石破军'),
  'GuidePanel:play': async () => {
    const plays = GamePlayListPanel.instance;
    await opened(plays);
    plays.bringIntoView(PANEL_ID_515);
    // The entry is looked up half a second after the list was told to bring it into view, with its
    // panel id as the node's name.
    await new Promise(done => timer.once(500, null, done));
    const spot = Reflect.get(plays.ui, PANEL_ID_515);
    panel.show(GuidePanel.TYPE0, step(['showListItem'], { content: '去码头看看' }), spot);
  },
  'GuidePanel:speech': () => panel.show(GuidePanel.TYPE2, step(['showSpeak'], { dialog: 1, content: '主公来了！主公来了！' })),
  ClickGuidePanel: async () => {
    await opened(MainPanel.instance);
    ClickGuidePanel.instance.show([{ targetName: 'btnJingJi', paneId: PANEL_ID_53 }]);
  },
};
