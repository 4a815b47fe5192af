/*
 * Opens each of the six screens with sample data, by calling the panels' own message methods in
 * place of a server. The keys name the screens, and the values are functions that bring them up.
 */
import { opened } from '../../ui';
import { GGBattlePanel, ShenmoBattlePanel } from './BattlePanel';
import { GGEnd, ShenmoEnd } from './EndPanel';
import { FOE_SIDE, OWN_SIDE, stageOf } from './stages';
import { GGPanel, ShenmoPanel } from './TowerPanel';

const map = (panel: typeof ShenmoPanel.instance | typeof GGPanel.instance) => async () => {
  panel.GC_SHENMOHUANJING_MAIN([{ mapID: 1 }, { mapID: 2 }, { mapID: 3 }]);
  await opened(panel);
  panel.GC_SHENMOHUANJING_QUERY(1, 0, 10, 4);
};

/**
 * Map 2, stage 7 is a full one: four foes and two treasures stand there at the start. `stageOf`
 * yields the same each time, so the screen does too.
 */
const climb = (panel: typeof ShenmoBattlePanel.instance | typeof GGBattlePanel.instance) => () => {
  const { power, treasures, foes } = stageOf(2, 7);
  const own = [{ gidID: 1, body: 0, zhandouli: power }, ...treasures];
  panel.GC_SHENMOHUANJING_COPY_DO(2, 7, [
    { side: OWN_SIDE, nowGridList: own },
    { side: FOE_SIDE, nowGridList: foes },
  ]);
};

export default {
  ShenmoPanel: map(ShenmoPanel.instance),
  GGPanel: map(GGPanel.instance),
  ShenmoBattlePanel: climb(ShenmoBattlePanel.instance),
  GGBattlePanel: climb(GGBattlePanel.instance),
  ShenmoEnd: () => ShenmoEnd.instance.show([]),
  GGEnd: () => GGEnd.instance.show([]),
};
