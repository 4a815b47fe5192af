/*
 * Runs the effects of nodes on the stage and compares places, alphas, texts and sounds while they
 * are under way and after they end. Nodes are put on the dialog layer and remembered in one array,
 * which is emptied before the next test. Components are added first; then an event, a direct call
 * or a tap starts them, `pass` lets some milliseconds go by, and the nodes are read. The expected
 * values follow from the numbers given to each effect, so a changed default duration, offset or
 * scale can upset them.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { pass, press } from '../../../test/harness';
import { GameEventManager, Global, MySoundManager } from '../../core';
import { Box, Button, Event, Label, List, pointer, RichText, ScrollPanel, Sprite } from '../../engine';
import { ItemData } from '../../net';
import { cellList, GridType } from '..';
import { HtmlElement, NodeEffectConfig, NumberTextTweenCom, PanelEffect, ScaleButton, ScriptLogic, WindowEffect } from '.';

const made: Sprite[] = [];
// `splice` empties the array as it hands the nodes over, so none is destroyed twice. What the last
// test made is left standing.
beforeEach(() => {
  for (const node of made.splice(0)) node.destroy();
});

/** On the stage, at a place where nothing else is. */
function shown<T extends Sprite>(node: T, props: Partial<Sprite> = {}): T {
  // `props` come last and win over the usual place and size. A node with the usual ones covers 100
  // to 200 across and 100 to 140 down, which is why a tap at 120, 120 hits it.
  Object.assign(node, { x: 100, y: 100, width: 100, height: 40 }, props);
  made.push(node);
  return Global.dialogLayer.addChild(node);
}

/**
 * Scales such as 1.1 leave tiny remainders in the products, so two decimals are compared.
 */
const place = (node: Sprite) => [node.x, node.y, node.scaleX, node.scaleY].map(value => Math.round(value * 100) / 100);
const click = () => press(120, 120);

test('a pressed button grows about its middle, mirrored ones as well, and comes back wherever the finger leaves it', () => {
  const button = shown(new Button());
  button.addComponent(ScaleButton);
  for (const [scaleX, x] of [
    [1, 95],
    [-1, 205],
  ]) {
    // Mirrored, the button reaches to the left of its x: from 200 it covers 100 to 200, and the
    // finger at 120 still meets it. Grown by 1.1, a width of 100 moves x by 50 * 0.1 = 5, to 95
    // or, mirrored, to 205; a height of 40 moves y by 20 * 0.1 = 2, to 98.
    Object.assign(button, { scaleX, x: scaleX < 0 ? 200 : 100 });
    pointer.down(120, 120);
    pass(100);
    expect(place(button)).toEqual([x, 98, scaleX * 1.1, 1.1]);
    // The finger leaves without being lifted, so it is `onMouseOut` that lets the button shrink.
    pointer.move(600, 900);
    pass(100);
    expect(place(button)).toEqual([scaleX < 0 ? 200 : 100, 100, scaleX, 1]);
    pointer.up(600, 900);
  }
});

test('a button keeps the place that its own click gives it', () => {
  const button = shown(new Button());
  const scaling = button.addComponent(ScaleButton);
  button.on(Event.CLICK, null, () => {
    // The button is still grown here, with y at 98 and a scale of 1.1. Only x differs from what
    // the growing wrote, so the rest takes over 300 and keeps y at 100 and the scale at 1.
    button.x = 300;
    scaling.updateXY();
  });
  pointer.down(120, 120);
  pass(100);
  pointer.up(120, 120);
  pass(100);
  expect(place(button)).toEqual([300, 100, 1, 1]);

  pointer.down(320, 120);
  pass(100);
  // Taken away while pressed. No time passes before the check, as `onDisable` has to put it back
  // without a tween.
  button.removeSelf();
  expect(place(button)).toEqual([300, 100, 1, 1]);
  // Whatever was thrown away with it would stay in memory.
  expect(ScriptLogic.buttons).not.toContain(scaling);
});

test('the sound follows the picture, and a button for single clicks is silent until half a second has passed', () => {
  const played = vi.spyOn(MySoundManager, 'playUISound').mockImplementation(() => undefined);
  const button = shown(new Button('res/image/com/common/btn_close.png'));
  const scaling = button.addComponent(ScaleButton);
  click();
  click();
  // The second click has left `isClick` set, so the third gives no sound; the fourth comes after
  // the 500 ms timer has cleared it. That makes three sounds out of four clicks.
  scaling.setQuickClick(false);
  click();
  pass(510);
  click();
  expect(played.mock.calls).toEqual([['back'], ['back'], ['back']]);
  expect(shown(new Button('res/image/com/common/btn_red1.png')).addComponent(ScaleButton).sound).toBe('click');
});

const openWindow = () => GameEventManager.event(WindowEffect.Event_OpenWindow);

function listOf(count: number): List {
  const list = shown(new List(), { width: 100, height: 300 });
  list.vScrollBarSkin = '';
  list.itemRender = () => Object.assign(new Button(), { width: 100, height: 50 });
  list.array = Array.from({ length: count }, (_, i) => i);
  return list;
}

test('the rows of a list come in one after another; a tap puts them all in their places, and is not lost', () => {
  const list = listOf(0);
  const clicked = vi.fn();
  list.on(Event.CELL_MOUSE, null, clicked);
  list.addComponent(NodeEffectConfig, { activeChiren: true, xoff: 30, alphaOff: 1 });
  // The list is still empty when the window opens; the entrance has to wait for the rows that come
  // next.
  openWindow();
  list.array = [1, 2, 3];
  pass(1);
  const seen = () => list.cells.map(cell => [Math.round(cell.x), Math.round(cell.alpha * 100) / 100]);
  expect(seen()).toEqual([0, 0, 0].map(x => [x, 0]));
  pass(50 + 140);
  // A row starts 30 to the left and invisible. The first has had more time than the second, so it
  // is further right and less pale. The third still waits: at its place, but with alpha 0.
  const [first, second, third] = seen();
  expect(second[0]).toBeLessThan(first[0]);
  expect(second[1]).toBeLessThan(first[1]);
  expect(third).toEqual([0, 0]);
  click();
  expect(clicked).toHaveBeenCalled();
  expect(seen()).toEqual([0, 0, 0].map(x => [x, 1]));
});

test('a run that is broken off gives back every place and alpha, also of rows that are left out or waited for their turn', () => {
  const list = listOf(4);
  const effect = list.addComponent(NodeEffectConfig, { activeChiren: true, yoff: -20, exclude: [list.getCell(3)!] });
  effect.startEffect(list);
  pass(200);
  // Without `alphaOff` a row is opaque as soon as its turn comes. Two have started, the third is
  // hidden until its turn, and the fourth is excluded and was never touched.
  expect(list.cells.map(cell => cell.alpha)).toEqual([1, 1, 0, 1]);
  list.removeSelf();
  expect(list.cells.map(cell => [cell.y, cell.alpha])).toEqual([0, 50, 100, 150].map(y => [y, 1]));

  Global.dialogLayer.addChild(list);
  effect.startEffect(list);
  pass(600);
  // A locked row is pale, whatever it was at its first entrance.
  list.getCell(1)!.alpha = 0.5;
  effect.startEffect(list);
  pass(600);
  expect(list.getCell(1)!.alpha).toBe(0.5);
});

test('the rows of a virtual list come in with all their layers', () => {
  const panel = shown(new ScrollPanel(), { width: 110, height: 330 });
  const list = cellList<ItemData>(panel, { type: GridType.ITEM2 });
  panel.addComponent(NodeEffectConfig, { activeChiren: true, xoff: 30 });
  openWindow();
  list.updateView([new ItemData(101, 1), new ItemData(102, 2)], 'top');
  const alphas = () => [0, 1].map(i => list.getItemListByIndex(i)?.map(node => node.alpha));
  pass(60);
  expect(alphas()).toEqual([Array(5).fill(0), Array(5).fill(0)]);
  pass(50 + 40);
  // All five layers of a cell must change together: one left behind would show as a differing
  // alpha.
  expect(alphas()).toEqual([Array(5).fill(1), Array(5).fill(0)]);
  pass(400);
  expect(list.getItemListByIndex(1)!.map(node => [node.x, node.alpha])).toEqual(Array(5).fill([0, 1]));
});

test.each(['scrolls', 'shrinks and grows'])('rows that come in while their list %s stand in their places', how => {
  const panel = shown(new ScrollPanel(), { width: 110, height: 330 });
  const list = cellList<ItemData>(panel, { type: GridType.ITEM2 });
  panel.addComponent(NodeEffectConfig, { activeChiren: true, yoff: 30, alphaOff: 1 });
  openWindow();
  const items = Array.from({ length: 30 }, (_, i) => new ItemData(101 + i, 1));
  list.updateView(items);
  pass(200);
  // After 200 ms rows are still coming in, and their nodes may now be given to other data.
  if (how === 'scrolls') panel.scrollTo(0, 1100);
  else for (const count of [1, 30]) list.updateView(items.slice(0, count));
  pass(1000);
  const rows = list.getListData().flatMap((_, i) => list.getItemListByIndex(i) ?? []);
  const places = () => rows.map(({ x, y, alpha }) => [x, y, alpha]);
  // Places are read before and after `updateItem`; an offset left over from an entrance would show
  // as a difference.
  const found = places();
  list.updateItem();
  expect(found).toEqual(places());
  expect(new Set(rows.map(({ alpha }) => alpha))).toEqual(new Set([1]));
});

test('an entrance waits for the one it follows, plays once for each opening, and rows of children keep their pace', () => {
  const row = shown(new Box());
  const children = [0, 1, 2, 3].map(() => row.addChild(new Sprite()));
  const leader = shown(new Sprite());
  leader.addComponent(NodeEffectConfig, { delay: 300, yoff: 0.5 });
  row.addComponent(NodeEffectConfig, { activeChiren: true, chirenRowNum: 3, floow: leader, delay: 100, alphaOff: 1 });
  openWindow();
  pass(350);
  // The leader is still moving after its own delay of 300 ms, so the children have not begun.
  expect([leader.y < 100, children[0].alpha]).toEqual([true, 0]);
  pass(100 + 170);
  const alphas = children.map(child => child.alpha);
  // The second row starts 200 ms after the first, whatever that one's length.
  expect(alphas).toEqual([...alphas].sort((a, b) => b - a));
  expect([alphas[2] > 0, alphas[3]]).toEqual([true, 0]);
  pass(600);
  // The nodes never left the stage, so this second event must not hide or move them again.
  openWindow();
  pass(100);
  expect([leader.y, ...children.map(child => child.alpha)]).toEqual([100, 1, 1, 1, 1]);
});

test('manual effects and full lists start by an event, at once, unless they are playing', () => {
  const [manual, list] = [shown(new Sprite()), listOf(2)];
  const over = vi.fn();
  manual.addComponent(NodeEffectConfig, { when: 'shoudong', xoff: 40, delay: 300 }).onEffectOver = over;
  list.addComponent(NodeEffectConfig, { activeChiren: true, alphaOff: 1, delay: 300 });
  openWindow();
  pass(800);
  expect(manual.x).toBe(100);
  for (const event of [WindowEffect.Event_ActiveWindow, WindowEffect.Event_UpdateList]) GameEventManager.event(event);
  pass(100);
  // After 100 ms both are under way in spite of their delay of 300. The sprite started at 100 - 40
  // = 60.
  const there = [manual.x, list.getCell(0)!.alpha];
  expect([there[0] > 60 && there[0] < 100, there[1] > 0 && there[1] < 1]).toEqual([true, true]);
  // A restart would throw the sprite back to 60 and might end twice; instead it moves on, and
  // `onEffectOver` is called once.
  GameEventManager.event(WindowEffect.Event_ActiveWindow);
  pass(20);
  expect(manual.x).toBeGreaterThan(there[0]);
  pass(400);
  expect([manual.x, over.mock.calls.length]).toEqual([100, 1]);
});

test('what leaves stays away until its screen hides', () => {
  const node = shown(new Sprite());
  const effect = node.addComponent(NodeEffectConfig, { when: 'tuichu', isOff: true, xoff: 80, alphaOff: 1 });
  openWindow();
  pass(500);
  expect(node.x).toBe(100);
  effect.startEffect(node);
  pass(500);
  // Leaving goes the other way from an entrance: to 100 + 80 = 180, and to alpha 0.
  expect([node.x, node.alpha]).toEqual([180, 0]);
  node.removeSelf();
  expect([node.x, node.alpha]).toEqual([100, 1]);
});

test('a number is shown at once, and rolls to each new one', () => {
  const label = shown(new Label('500'));
  const roller = label.addComponent(NumberTextTweenCom);
  pass(20);
  expect(label.text).toBe('500');
  label.text = 900;
  pass(300);
  // `startWith0` is on, so the roll begins at 0 and not at 500.
  expect(Number(label.text)).toBeGreaterThan(0);
  expect(Number(label.text)).toBeLessThan(900);
  pass(800);
  expect(label.text).toBe('900');

  // While alpha lies between 0 and 1, `onUpdate` returns before it reads the text, so the 7 is not
  // taken up.
  label.alpha = 0.5;
  label.text = 7;
  pass(500);
  expect(roller.value).toBe(900);

  const power = shown(new Label());
  const powerRoller = power.addComponent(NumberTextTweenCom, { zdlUnit: true, startWith0: false });
  powerRoller.zdlValue = 150000;
  // The first number must be taken up in an update of its own, where it is shown at once. The
  // second then rolls from 150000, so the text lies between 15 and 25 units.
  pass(20);
  powerRoller.zdlValue = 250000;
  pass(100);
  expect(power.text).toMatch(/^(1[5-9]|2[0-4])\.\d\d万$/);
  const price = shown(new Label('2.298'));
  price.addComponent(NumberTextTweenCom, { supportFloat: true });
  pass(20);
  // Further decimals are cut off, not rounded: 229.8 becomes 229, and so 2.29.
  expect(price.text).toBe('2.29');
});

test('a node slides out and away, unless it is shown again meanwhile', () => {
  const node = shown(new Sprite());
  const effect = shown(new Sprite()).addComponent(PanelEffect);
  effect.show(node);
  // `show` puts the node away before it starts the tween: 100 - 150 = -50.
  expect([node.y, node.alpha]).toEqual([-50, 0]);
  pass(300);
  effect.hiddren(node);
  pass(100);
  // This stops the leaving tween 100 ms into its 250; otherwise its end would still take the node
  // off the stage.
  effect.show(node);
  pass(300);
  expect([node.onStage, node.y, node.alpha]).toEqual([true, 100, 1]);
  effect.hiddren(node);
  pass(300);
  // Once removed, the node is given back its place and alpha, ready to be added again.
  expect([node.onStage, node.y, node.alpha]).toEqual([false, 100, 1]);
});

test('a rich text takes the look of its scene when it is first shown', () => {
  const text = new RichText();
  text.addComponent(HtmlElement, { fontSize: 30, color: '#112233', valign: 'middle' });
  // Changed before the text is on the stage, so the later colour is the one that counts.
  text.getComponent(HtmlElement)!.color = '#445566';
  text.innerHTML = '天下<br/>三分';
  shown(text, { height: 300 });
  const [run] = text.layout.runs;
  expect([run.size, run.color]).toEqual([30, '#445566']);
  // Two lines of size 30 in a height of 300 leave well over 100 above them when centred; at the
  // top the first would start near 0.
  expect(run.y).toBeGreaterThan(100);
});
