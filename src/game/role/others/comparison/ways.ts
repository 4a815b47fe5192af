import { Hero } from '../../../../core';
import {
  CampRune,
  CampRunes,
  CompareNet,
  type HeroSimple,
  ItemData,
  LoveLy,
  MountInfo,
  QiwuSimple,
  RoleBase,
} from '../../../../net';
import { opened } from '../../../../ui';
import { HeroData } from '../../../hero/HeroData';
import { CompareHandler as handler } from './CompareHandler';
import { ComparisonPanel } from './ComparisonPanel';
import { IDTYPE } from './categories';

const panel = ComparisonPanel.instance;
const rival = () => Object.assign(new RoleBase(), Hero.roleBase, { uuid: 'rival-8', lv: 153, head: 405010, epoch: 14 });

async function show(): Promise<void> {
  panel.show(rival());
  await opened(panel);
  while (panel.ui.list.array.length === 0) await new Promise(done => setTimeout(done));
}

/** With what the local server has nothing of yet. */
const category = (id: number, tell: () => void) => async () => {
  await show();
  panel.GC_ROLE_COMPARE_QUERY(rival(), rival(), [Object.assign(new CompareNet(), { id, name: '主公', zhandouli: [1, 2] })]);
  panel.ui.list.getCell(0)!.click();
  tell();
};

const heroes = (): HeroSimple[] =>
  HeroData.getActiveHerosInHeroBag()
    .slice(0, 4)
    .map(({ source }) => source);
const items = (count: number) =>
  [111, 112, 113].slice(0, count).map(icon => Object.assign(new ItemData(), { icon, id: icon, rare: 5, name: '武将' }));
const twice = <T>(tell: (self: T, other: T) => void, value: T) => tell(value, value);

const open = (index: number) => async () => {
  await show();
  panel.ui.list.getCell(index)!.click();
};

export default {
  ComparisonPanel: show,
  'ComparisonPanel:heroes': open(0),
  'ComparisonPanel:gods': open(1),
  'ComparisonPanel:strength': open(2),
  'ComparisonPanel:gear': open(3),
  'ComparisonPanel:mounts': category(IDTYPE.ZUOJI, () =>
    twice(handler.GC_ROLE_COMPARE_MOUNT, Object.assign(new MountInfo(), { name: '坐骑', icon: '2', rare: 5, star: 3, lv: 8 })),
  ),
  'ComparisonPanel:confidants': category(IDTYPE.HONGYAN, () =>
    twice(
      handler.GC_ROLE_COMPARE_LOVELY,
      [1, 2, 3].map(id => Object.assign(new LoveLy(), { id, name: '知己', lv: 12 * id })),
    ),
  ),
  'ComparisonPanel:runes': category(IDTYPE.BINGFU, () =>
    twice(
      handler.GC_ROLE_COMPARE_FUWEN,
      heroes().map((hero, i) => ({ hero, fuwens: items(i) })),
    ),
  ),
  'ComparisonPanel:artifacts': category(IDTYPE.LIANBAO, () =>
    twice(
      handler.GC_ROLE_COMPARE_LIANBAO,
      heroes().map((hero, i) => ({ hero, baowu: items(i % 2), baowuLv: 0, lianbaoLv: 0 })),
    ),
  ),
  'ComparisonPanel:curios': category(IDTYPE.QIWU, () => {
    const curio = (id: number) =>
      Object.assign(new QiwuSimple(), {
        ...{
          id,
          order: id,
          name: '宝物',
          icon: 110 + id,
          rare: 2 + (id % 5),
          nowStar: id % 6,
          maxStar: 10,
          isGet: Number(id < 6),
        },
      });
    const list = [1, 2, 3, 4, 5, 6, 7, 8].map(curio);
    handler.GC_ROLE_COMPARE_QIWU_SELF(1, list);
    handler.GC_ROLE_COMPARE_QIWU_OTHER(1, list);
  }),
  'ComparisonPanel:camps': category(IDTYPE.LINGWEN, () => {
    const list = [1, 2, 3, 4].map(campID => Object.assign(new CampRune(), { campID, lv: 10 * campID }));
    twice(handler.GC_ROLE_COMPARE_LINGWEN, Object.assign(new CampRunes(), { masterLv: 6, list }));
  }),
};
