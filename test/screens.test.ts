import { expect, test } from 'vitest';
import { Msg } from '../src/net';
import { Panel } from '../src/ui';
import { open, pass, play, resize, settle } from './harness';

import.meta.glob(['../src/{game,minigames}/**/*.ts', '!**/*.test.ts', '!**/{server,art,ways}.ts'], { eager: true });
/** A screen that needs to be told what to show has an entry, by the name of its class, in the `ways.ts` of its feature. */
const ways: Record<string, () => void> = Object.assign(
  {},
  ...Object.values(import.meta.glob('../src/{ui,game,minigames}/**/ways.ts', { eager: true, import: 'default' })),
);

await play();
Msg.CG_ASK_LOGIN('someone', '', '', 'cn', 'CN', '', '{}');
await settle();

const screens = Panel.all.map(panel => [panel.constructor.name.replace(/^_/, ''), panel] as const);

test.each(screens)('%s opens, follows the size of the stage, closes and opens again', async (name, panel) => {
  await open(panel, ways[name]);
  pass(1000);
  resize(360, 780);
  pass(100);
  panel.close();
  expect(panel.inStage()).toBe(false);
  pass(1000);
  await open(panel, ways[name]);
  resize(720, 1280);
  await settle();
});
