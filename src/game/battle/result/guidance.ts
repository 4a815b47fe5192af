import { features } from '../../../core';
import type { ScrollPanel } from '../../../engine';
import type { GuidanceNet } from '../../../net';
import { PanelDefine, PanelManager, UIManager } from '../../../ui';
import { MainLevelInfoPanel } from '../../main/MainLevelInfoPanel';
import { openScreen } from '../../openScreen';
import { FailGuideItem } from './FailGuideItem';

/** Entries that always help; the number of any other is that of its screen. */
export const Way = { LEVEL: 1, EPOCH: 2, HEROES: 3 };

const ways: Record<number, [name: string, icon: string, go: () => void]> = {
  [Way.LEVEL]: [
    '等级提升',
    'sb_icon_qhzb',
    () => {
      UIManager.enterCity();
      MainLevelInfoPanel.instance.show();
    },
  ],
  [Way.EPOCH]: ['晋级提升', 'sb_icon_sbjs', () => PanelManager.open(PanelDefine.PANEL_ID_8012)],
  [Way.HEROES]: ['武将培养', 'sb_icon_sbzm', () => openScreen(features.HeroBagPanel, features.HeroBagPanel?.HERO)],
};

/** Fills the row of a defeat: three ways that always help, and those that the server adds. */
export function guidesFor(row: ScrollPanel, more: readonly GuidanceNet[], select: (entry: number) => void): void {
  const entries = [
    ...Object.entries(ways).map(([id, [name, icon]]) => ({ panelID: Number(id), name, icon })),
    ...more.map(({ panelID, name, icon }) => ({ panelID, name, icon })),
  ];
  const step = FailGuideItem.WIDTH + (entries.length > 3 ? 70 : 120);
  const across = (entries.length - 1) * step + FailGuideItem.WIDTH;
  for (const child of [...row.children]) child.destroy();
  entries.forEach(({ panelID, name, icon }, i) => {
    const item = row.addChild(new FailGuideItem());
    item.x = Math.max((row.width - across) / 2, 0) + i * step;
    item.setData(name, `res/image/com/battleEnd/${icon}.png`, () => select(panelID));
  });
  row.scrollTo(0, 0);
}

/** Leads to what the player has chosen. */
export function guide(entry: number): void {
  if (ways[entry]) ways[entry][2]();
  else PanelManager.open(entry);
}
