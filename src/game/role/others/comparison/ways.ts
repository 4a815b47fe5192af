/*
 * Opens the comparison screen against an invented rival, either plain or with one category already
 * clicked. Each entry of the exported table is an async function: show opens the panel and waits
 * for its rows, and open builds on it by finding the row of a category and clicking it.
 */
import { Hero } from '../../../../core';
import { RoleBase } from '../../../../net';
import { opened } from '../../../../ui';
import { ComparisonPanel } from './ComparisonPanel';
import { IDTYPE } from './categories';

const panel = ComparisonPanel.instance;
/**
 * The later sources win, so the rival is the player's own role with four fields changed;
 * Hero.roleBase itself is not touched.
 */
const rival = () => Object.assign(new RoleBase(), Hero.roleBase, { uuid: 'rival-8', lv: 153, head: 405010, epoch: 14 });

async function show(): Promise<void> {
  panel.show(rival());
  await opened(panel);
  // Rows may come after the panel has opened, so this gives way to other work until there are
  // some. Without any row it would wait forever.
  while (panel.ui.list.array.length === 0) await new Promise(done => setTimeout(done));
}

const open = (category: number) => async () => {
  await show();
  const { list } = panel.ui;
  const index = list.array.findIndex(({ id }) => id === category);
  list.scrollTo(index);
  list.getCell(index)!.click();
};

export default {
  ComparisonPanel: show,
  'ComparisonPanel:heroes': open(IDTYPE.WUJIANG),
  'ComparisonPanel:mounts': open(IDTYPE.ZUOJI),
  'ComparisonPanel:gods': open(IDTYPE.SHENXIAN),
  'ComparisonPanel:confidants': open(IDTYPE.HONGYAN),
  'ComparisonPanel:artifacts': open(IDTYPE.LIANBAO),
  'ComparisonPanel:crystals': open(IDTYPE.XIYING),
  'ComparisonPanel:strength': open(IDTYPE.QIANGHUA),
  'ComparisonPanel:gear': open(IDTYPE.ZHUANGBEI),
  'ComparisonPanel:runes': open(IDTYPE.BINGFU),
  'ComparisonPanel:weapons': open(IDTYPE.SHENBING),
  'ComparisonPanel:curios': open(IDTYPE.QIWU),
  'ComparisonPanel:camps': open(IDTYPE.LINGWEN),
};
