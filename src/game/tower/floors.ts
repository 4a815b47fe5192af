import { LangManager, MySoundManager } from '../../core';
import { Event, type PanelOf, type Row } from '../../engine';
import type { ItemData } from '../../net';
import { type RapidScrollView, rapidList } from '../../ui';

/** A floor of a tower; one without anybody is only there to be looked at. */
export interface Floor {
  lv: number;
  bodies: readonly string[];
  items?: readonly ItemData[];
}

const blank: Floor = { lv: 0, bodies: [] };
/** A list with this many floors gets no blank ones. */
const HIGH = 10;

/** From the top down, the player's own floor last, with blank ones above, as the server tells only what comes next. */
export function stacked(fromHere: readonly Floor[], least: number): Floor[] {
  const floors = [...fromHere].reverse();
  if (floors.length < HIGH && floors[0]?.bodies.length !== 0) floors.unshift(blank);
  while (floors.length < least) floors.unshift(blank);
  return floors;
}

type Storey = Row<'huanjing/HuanjingTowerPanel', 'itemParent'>;

/** The floors of a tower, on which only the player's own one can be entered. */
export class FloorList {
  private readonly list: RapidScrollView<Floor>;
  private floors: Floor[] = [];
  private picture = '';

  constructor(
    panel: PanelOf<Storey>,
    /** A tap on whoever stands there, and one on the button beside him. */
    private readonly acts: { fight(floor: Floor): void; look(floor: Floor): void },
  ) {
    this.list = rapidList(
      panel,
      { paddingTop: 300, paddingBottom: 2, spacingY: -70, spacingX: 7 },
      {
        ItemBg: ({ imgFloor, imgLit }, floor: Floor) => {
          imgFloor.skin = `res/image/com/${this.picture}${floor.lv > 0 ? '' : '_1'}.png`;
          imgLit.visible = this.isHere(floor);
        },
        ItemRole: ({ boxRole, ...row }, floor) => {
          const [first = '', second = '', third = ''] = floor.bodies;
          const isAlone = second === '';
          row.figure1.body = isAlone ? '' : first;
          row.figure2.body = isAlone ? first : third && second;
          row.figure3.body = third || second;
          boxRole.on(Event.CLICK, this, this.enter, [floor]);
        },
        ItemText: ({ txtLv, boxLv }, { lv }) => {
          boxLv.visible = lv > 0;
          txtLv.text = LangManager.getLangArg('第{1}层', [lv]);
        },
        ItemRewards: ({ rewards }, { items = [] }) => rewards.show(items),
        ItemButton: ({ btnInfo }, floor) => {
          btnInfo.visible = this.isHere(floor);
          btnInfo.on(Event.CLICK, null, this.acts.look, [floor]);
        },
      },
    );
    panel.vScrollBar!.elasticDistance = 0;
  }

  /** The floor on which the player stands; 0 above the last one. */
  get here(): number {
    return this.floors.at(-1)?.lv ?? 0;
  }

  show(floors: Floor[], picture: string, scroll?: 'bottom'): void {
    this.floors = floors;
    this.picture = picture;
    this.list.updateView(floors, scroll);
  }

  private isHere({ lv }: Floor): boolean {
    return lv > 0 && lv === this.here;
  }

  private enter(floor: Floor): void {
    if (!this.isHere(floor)) return;
    MySoundManager.playOnClickSound();
    this.acts.fight(floor);
  }
}
