import { LangManager, MySoundManager } from '../../../core';
import { Event, type Picture } from '../../../engine';
import { askOnce, type Building, type BuildingArmy, Msg } from '../../../net';
import { features } from '../../features';
import { BuildingOp } from '../operations';

/** What the sign offers. */
const ONE_LEVEL = 1;
const ALL_LEVELS = 3;

/** The sign over a building that says what can be done there. */
export class QuickTag {
  /** One of `BuildMapPanel.CHEK_LVUP_1` to `CHEK_LVUP_10`, or 0 for none. */
  code = 0;
  private building: Building | BuildingArmy | null = null;

  constructor(
    private readonly picture: Picture,
    private readonly open: () => void,
  ) {
    picture.on(Event.CLICK, this, this.onClick);
  }

  /** Without the card for it there is no raising in one go. */
  private get offer(): number {
    return this.code === ALL_LEVELS && !features.BuildInfoPanel?.getQuickUpStatu() ? ONE_LEVEL : this.code;
  }

  /** `null` while there is nothing to do. */
  draw(building: Building | BuildingArmy | null): void {
    this.building = building;
    const { picture } = this;
    const isLocked = building !== null && building.lock !== 0;
    picture.visible = building !== null && (isLocked || this.code !== 0);
    if (isLocked) {
      picture.skin = LangManager.getPath('buildMap/btn_jianzao.png');
      picture.y = 15;
      return;
    }
    if (this.code !== 0) picture.skin = `res/image/com/buildMap/btn_quick${this.offer}.png`;
    picture.y = 55;
  }

  private onClick(): void {
    const { building } = this;
    MySoundManager.playOnClickSound();
    if (building?.lock === 0 && this.offer === ALL_LEVELS)
      askOnce('GC_BUSINESS_LV_UP_RESULT', () => Msg.CG_BUSINESS_OP(building.id, BuildingOp.LEVEL_UP, '1'));
    else this.open();
  }
}
