import { ConfigManager, Utils } from '../../../core';
import { timer } from '../../../engine';
import { type BuildingInfo, type Handlers, Msg } from '../../../net';
import { type Attributes, Panel } from '../../../ui';

export type Bonus = Parameters<Handlers['BusinessHandler']['GC_BUSINESS_ATTR_PREVIEW']>[0][number];

/** What a bonus does: it raises the speed, adds to it, or raises all that the city makes. */
export const SPEED = 0;
export const ADDITION = 1;
export const OTHER = 2;

export const bonusName = (id: number): string => ConfigManager.attrList[id - 1]?.[1].name ?? '';

/** Says what makes up a number of a building; the server tells the bonuses each time it shows. */
export abstract class BreakdownPanel extends Panel {
  /** The code of the question, which depends on the kind of the building. */
  protected abstract readonly question: number;
  protected buildInfo!: BuildingInfo;

  show(buildInfo: BuildingInfo): void {
    this.buildInfo = buildInfo;
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
  }

  override onShow(): void {
    // Not those of the building that was looked at before.
    this.GC_BUSINESS_ATTR_PREVIEW([]);
    timer.frameOnce(1, this, this.ask);
  }

  private ask(): void {
    Msg.CG_BUSINESS_OP(this.buildInfo.id, this.question, '');
  }

  abstract GC_BUSINESS_ATTR_PREVIEW(preView: Bonus[]): void;

  /** Lists the bonuses of one kind, and returns their sum. */
  protected fill(lines: Attributes, preView: Bonus[], kind: number): number {
    const bonuses = preView.filter(({ compound }) => compound === kind);
    const write = (value: number) => (kind === ADDITION ? value : Utils.toPercent(value));
    lines.setLines(bonuses.map(({ id, value }) => ({ name: bonusName(id), value: write(value) })));
    return bonuses.reduce((sum, { value }) => sum + value, 0);
  }
}
