/*
 * Draws one slot of a statue's demand: the hero wanted or standing there, grey while the slot is
 * open, with a mark if a guild member lent him. Its help button calls the guild through a
 * HelpCall, which also holds back repeated calls.
 */
import { Event, registerNode, view } from '../../../../engine';
import { Msg, type TerrSjCond } from '../../../../net';
import { Widget } from '../../../../ui';
import { RelicData } from '../../relic/RelicData';
import { HelpCall } from '../help/HelpCall';
import { JOB } from './kinds';
import { anybody, showWanted } from './wanted';

const HERO_HELP = 2;
const [OPEN, , LENT] = [0, 1, 2];

/** A hero that a statue asks for, and who stands in for him. */
export class SeekHelpHeroItem extends view('familyMj/SeekHelpHeroItem', Widget) {
  private heroData!: TerrSjCond;

  constructor() {
    super();
    // The callback reads heroData at the moment of the click, so it can be set up before
    // setItemData has supplied any.
    const help = new HelpCall(this.txtTime, () =>
      Msg.CG_UNION_TERR_RELIC_HELP(HERO_HELP, RelicData.curLevelID, this.heroData.index),
    );
    this.btnHelp.on(Event.CLICK, help, help.call);
  }

  setItemData(condition: TerrSjCond): void {
    this.heroData = condition;
    const { type, id, icon, father, status, star, oldStar } = condition;
    const isOpen = status === OPEN;
    // While the demand is what is shown, the stars come from oldStar: for a troop type as long as
    // the slot is open, otherwise when star is 0.
    const isAsked = type === JOB ? isOpen : star === 0;
    // A given hero has to be seen, or nobody knows whom to bring.
    showWanted(this.cell, { ...condition, icon: icon || father, star: isAsked ? oldStar : star });
    if (isOpen && id === 0 && father === 0) this.cell.setIcon(anybody(star));
    this.cell.setGray(isOpen);
    this.btnHelp.visible = this.imgPlus.visible = isOpen;
    this.imgHelped.visible = status === LENT;
  }
}

registerNode('familyMj/SeekHelpHeroItem', SeekHelpHeroItem);

declare global {
  interface SceneClasses {
    'familyMj/SeekHelpHeroItem': SeekHelpHeroItem;
  }
}
