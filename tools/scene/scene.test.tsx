/*
 * Compiles small scenes written as elements and checks what comes out. Many cases look at a view
 * that the engine has built, so the expected numbers include what it does with centerX, bottom and
 * the like; others look at the compiled file, the row types written as text, the errors thrown or
 * what the type checker knows. Positions are relative to a node's parent in the built tree, which
 * need not be the element around it.
 */
import { expect, test } from 'vitest';
import { type Row, type Sprite, View, view } from '../../src/engine';
import { compile } from './compile';
import type { Element } from './jsx-runtime';

/** The scene as a screen would get it. */
function built(root: Element, height?: number): View & Record<string, any> {
  const ui = new View();
  ui.createView(compile('test/Test', root).file);
  // Set after building, so that what hangs on the bottom or the middle moves as on a taller phone.
  if (height) ui.height = height;
  return ui;
}

const frame = (node: Sprite) => [node.x, node.y, node.width, node.height];

test('lays out rows, columns and grids, and leaves no node for those that nobody needs', () => {
  const ui = built(
    <column width={300} padding={10} gap={5}>
      <row gap={10}>
        <picture name="icon" width={40} height={40} />
        <text name="title" fill align="right" text="主公" />
        <picture name="mark" width={20} height={20} />
      </row>
      <row name="named" justify="between">
        <picture width={30} height={30} />
        <picture name="end" width={30} height={10} />
      </row>
      <grid columns={3} gap={8}>
        {[0, 1, 2, 3].map(i => (
          <picture name={`cell${i}`} width={20} height={20} />
        ))}
      </grid>
      <picture name="corner" right={0} bottom={0} width={16} height={16} />
    </column>,
  );
  expect(frame(ui.icon)).toEqual([10, 10, 40, 40]);
  // Inside the padding the row has 280; 40, 20 and two gaps of 10 leave 200 for the title.
  expect([ui.title.x, ui.title.width, ui.title.align]).toEqual([60, 200, 'right']);
  expect(frame(ui.mark)).toEqual([270, 20, 20, 20]);
  expect(frame(ui.named)).toEqual([10, 55, 280, 30]);
  // Relative to the named row, which keeps a node of its own: 280 - 30 across and (30 - 10) / 2
  // down.
  expect(frame(ui.end)).toEqual([250, 10, 30, 10]);
  // The grid is as wide as its cells, 3 * 20 + 2 * 8 = 76, and stands in the middle at 10 + (280 -
  // 76) / 2 = 112. The third cell is two steps of 28 further on; the fourth starts the next line.
  expect([frame(ui.cell2), frame(ui.cell3)]).toEqual([
    [168, 90, 20, 20],
    [112, 118, 20, 20],
  ]);
  // Having distances of its own, the corner takes no turn in the column and adds nothing to its
  // height of 148.
  expect(frame(ui.corner)).toEqual([284, 132, 16, 16]);
  // The unnamed row has left no node, so the icon hangs on the view itself.
  expect([ui.height, ui.icon.parent === ui]).toEqual([148, true]);
});

test('a row that closes up stays in the middle of its column', () => {
  const ui = built(
    <column width={300}>
      <row name="buttons" gap={20} closes>
        <picture width={100} height={20} />
        <picture name="second" width={100} height={20} />
      </row>
    </column>,
  );
  expect(frame(ui.buttons)).toEqual([40, 0, 220, 20]);
  // A fixed x would leave the narrower row at 40; held by its centre, it moves to (300 - 100) / 2.
  ui.buttons.width = 100;
  expect(ui.buttons.x).toBe(100);
});

test('makes a dialog as high as its content, centred as the first child of the view', () => {
  const { file } = compile(
    'test/Test',
    <dialog title="提示" help="btnHelp">
      <text name="txtDesc" text="确认花费元宝吗" />
      <actions>
        <button name="btnSure" label="确认" />
      </actions>
    </dialog>,
  );
  const [content, ...others] = file.child;
  expect(others).toEqual([]);
  expect(content.props).toMatchObject({ centerX: 0, centerY: 0, width: 660, mouseEnabled: true });
  const ui = built(
    <dialog title="提示">
      {[1, 2].map(() => (
        <picture width={10} height={100} />
      ))}
    </dialog>,
    1600,
  );
  const [frame] = ui.children;
  // Padding of 64 and 40, two pictures of 100 and 20 more make 324, and (1600 - 324) / 2 is 638.
  expect([frame.height, frame.y]).toEqual([324, 638]);
});

test('gives what a taller phone adds to the element that fills', () => {
  const screen = (
    <fullscreen title="武将">
      <box name="head" width={100} height={50} />
      <box width={100} height={50}>
        <text name="txtCount" text="3/5" centerY={0} />
      </box>
      <list name="heroes" fill columns={2}>
        <row>
          <picture name="icon" width={90} height={90} />
          <text name="txtName" fill />
        </row>
      </list>
      <actions name="buttons">
        <button label="升级" />
      </actions>
    </fullscreen>
  );
  const places = (height: number) => {
    const { head, heroes, buttons } = built(screen, height);
    return [head.y, heroes.y, heroes.height, buttons.y];
  };
  // The lower height serves as the baseline, so the test rests on the difference of 280 and not on
  // how high title and buttons are.
  const [head, heroes, height, buttons] = places(1280);
  expect(places(1560)).toEqual([head, heroes, height + 280, buttons + 280]);
  expect(heroes + height).toBeLessThan(buttons);
  // The text's box has a fixed height above the list. Centred against the whole growing view
  // instead, the text would sink by 140.
  const [short, tall] = [1280, 1560].map(height => built(screen, height).txtCount.y);
  expect(tall).toBe(short);
  // Two cells and the gap between them fill the width.
  expect(built(screen).heroes.itemRender.props.width).toBe((720 - 48 - 12) / 2);
});

test('has the scene that a widget builds itself from loaded beforehand', () => {
  const { file } = compile('test/Test', <head toned width={104} height={104} />);
  // The class HeadNew has another name than the scene it is built from, which is why widget notes
  // that scene for loading.
  expect([file.loadList, file.child[0].type]).toEqual([['res/image/com/config/grid/Head.scene'], 'HeadNew']);
});

test('says in words that a list is empty', () => {
  const ui = built(
    <list name="mails" width={300} height={200} empty="暂无邮件">
      <picture width={10} height={10} />
    </list>,
  );
  // No array has been set yet, and a list that still waits for its data must not claim to be
  // empty.
  expect(ui.mailsEmpty.visible).toBe(false);
  ui.mails.array = [];
  expect(ui.mailsEmpty.visible).toBe(true);
  ui.mails.array = [1];
  expect(ui.mailsEmpty.visible).toBe(false);
});

test('takes the rows of a virtual list apart into their layers', () => {
  const { file, rows } = compile(
    'test/Test',
    <scroll name="panel" width={400} height={600}>
      <template name="itemParent">
        <row ground="row" layer="ItemBg">
          <text name="txtName" layer="ItemLabel" fill />
          <button name="btnGet" layer="ItemBtn" small label="领取" />
          <text name="txtTime" layer="ItemLabel" />
        </row>
      </template>
    </scroll>,
  );
  const template = file.child[0].child![0];
  expect(template.props.name).toBe('itemParent');
  // The first layer holds the ground of the row, which has no name. The two texts share a layer
  // although the button stands between them.
  expect(template.child!.map(({ props, child }) => [props.name, props.width, child!.map(node => node.props.name)])).toEqual([
    ['ItemBg', 400, [undefined]],
    ['ItemLabel', 400, ['txtName', 'txtTime']],
    ['ItemBtn', 400, ['btnGet']],
  ]);
  expect(rows.itemParent).toContain('ItemBtn: Engine.Box & { btnGet: Engine.Button }');
});

// The last value is a part of the error's message. The cast of 'Nobody' lets it past the type
// checker, so that compile itself has to refuse it.
test.each<[string, Element, string]>([
  ['a missing node', <picture mask="gone" />, 'gone'],
  [
    'a list without a name',
    <list>
      <picture width={1} height={1} />
    </list>,
    'name',
  ],
  ['an unknown class without a size', <node type={'Nobody' as never} />, 'width'],
])('refuses %s', (_, element, message) => {
  expect(() => compile('test/Test', <box>{element}</box>)).toThrow(message);
});

// The misspelt names are tested by the type checker: an expect-error line without an error fails
// there, not when the test runs.
test('knows the nodes of each scene by their types', () => {
  const ui = new (view('alert/Alert'))();
  const row = {} as Row<'gallery/DialogGallery', 'listMatters'>;
  // @ts-expect-error a misspelt node
  expect(ui.btnConfrim ?? row.txtNmae).toBeUndefined();
  // @ts-expect-error a misspelt node of a row
  expect(row.txtNmae).toBeUndefined();
  expect(() => (ui.btnConfirm.label = '')).toThrow();
});
