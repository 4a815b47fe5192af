/*
 * Draws a trophy card and tells whether a trophy helps a given hero. Both halves branch on the
 * same condition numbers, so a new kind of condition has to be added in setData and in helps
 * alike, or the card and the marks on the heroes would disagree.
 */
import { Utils } from '../../core';
import { registerNode, view } from '../../engine';
import type { CaveBufferNet } from '../../net';
import { type DataHero, Widget } from '../../ui';

const qualities: Record<number, string> = { 3: '蓝品', 4: '紫品', 5: '橙品', 6: '红品' };

// Whom a trophy helps.
const ALL = [0, 4];
const CAMP = 1;
const JOB = 2;
const HERO = 3;

/** A card with what an adventure has brought: it strengthens some of the heroes until the adventure ends. */
export class CaveTrophyItem extends view('cave/CaveTrophyItem', Widget) {
  setData({ icon, name, desc, color, condition, buffTypeIcon, argName }: CaveBufferNet): void {
    // A card may be filled again after it was chosen, so the old mark goes first.
    this.isSelect();
    Utils.loadImage(this.imgCenter, `res/image/com/ui/caveTrophy/${icon}.png`);
    this.txtName.text = name;
    this.txtDes.innerHTML = desc;
    this.boxDes.height = this.txtDes.contentHeight;
    this.panel.scrollTo(0, 0);
    this.imgCamp.visible = condition === CAMP;
    this.txtCamp.visible = condition === CAMP;
    this.imgType.visible = condition === JOB || condition === HERO;
    // Stays as the label just for a condition outside 0 to 4: color 3 with condition 9 shows 蓝品,
    // while condition 2 replaces it by the job.
    this.txtType.text = qualities[color] ?? '';
    if (ALL.includes(condition)) this.txtType.text = '全体';
    else if (condition === CAMP) {
      const camp = Utils.getCampStr(buffTypeIcon);
      this.txtType.text = camp;
      this.txtCamp.text = Utils.getCampSign(buffTypeIcon);
      Utils.loadImage(this.imgCamp, `res/image/com/grid/camp${buffTypeIcon}.png`);
    } else if (condition === JOB) {
      this.txtType.text = Utils.getJobStr(buffTypeIcon);
      Utils.loadImage(this.imgType, `res/image/com/grid/icon_zhiye${buffTypeIcon}.png`);
    } else if (condition === HERO) {
      this.txtType.text = argName;
      Utils.loadImage(this.imgType, `res/image/com/head/${buffTypeIcon}.png`);
    }
  }

  isSelect(on = false): void {
    this.imgSelect.visible = on;
    this.txtName.color = on ? '#e68911' : '#665e6d';
  }
}

export function helps({ condition, buffTypeIcon, argName }: CaveBufferNet, hero: DataHero): boolean {
  if (condition === CAMP) return hero.camp === buffTypeIcon;
  if (condition === JOB) return hero.job === buffTypeIcon;
  // For a single hero buffTypeIcon is merely the number of the picture; the name decides.
  if (condition === HERO) return hero.name === argName;
  return ALL.includes(condition);
}

registerNode('cave/CaveTrophyItem', CaveTrophyItem);

declare global {
  interface SceneClasses {
    'cave/CaveTrophyItem': CaveTrophyItem;
  }
}
