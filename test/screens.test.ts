import { expect, test } from 'vitest';
import { Msg } from '../src/net';
import { Panel } from '../src/ui';
import { open, pass, play, resize, settle } from './harness';

import.meta.glob(['../src/{game,minigames}/**/*.ts', '!**/*.test.ts', '!**/{server,art,ways}.ts'], { eager: true });
/**
 * A screen that needs to be told what to show has an entry, by the name of its class, in the `ways.ts` of its feature;
 * its further states have one each, as `Screen:state`.
 */
const ways: Record<string, () => void | Promise<void>> = Object.assign(
  {},
  ...Object.values(import.meta.glob('../src/{ui,game,minigames}/**/ways.ts', { eager: true, import: 'default' })),
);

await play();
Msg.CG_ASK_LOGIN('someone', '', '', 'cn', 'CN', '', '{}');
await settle();

const screens = Panel.all.flatMap(panel => {
  const own = panel.constructor.name.replace(/^_/, '');
  const states = Object.keys(ways).filter(way => way.startsWith(`${own}:`));
  return [own, ...states].map(name => [name, panel] as const);
});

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
