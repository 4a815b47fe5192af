import { MySoundManager, Utils } from '../../core';
import { Event, view } from '../../engine';
import { ItemData, type SkillNet } from '../../net';
import { GridType } from '../grids';
import { Panel } from '../Panel';
import type { AttrLine } from '../widgets/Attributes';
import { stack } from './stack';

/** What a step has brought. */
export interface Success {
  title: string;
  /** Of the interface; an empty one is none. */
  sound?: string;
  /** Address of a picture of what has been raised. */
  picture?: string;
  /** An item or a hero, or the same before and after. */
  cells?: readonly [record: object, after?: object];
  /** Where it has no cells. */
  stars?: readonly [before: number, after: number];
  /** As `attrLines` and `cityLines` make them. */
  lines?: readonly AttrLine[];
  /** One that is new, or stronger. */
  skill?: SkillNet | null;
  text?: string;
}

const CELL = 110;
const ARROW = 60;
const GAP = 26;

/**
 * Celebrates a step of a hero, a building or the like, and closes at any tap. Those of the features have only to say what
 * they show:
 *
 *     export class PetUpSuccess extends SuccessDialog {
 *       static readonly instance = new PetUpSuccess();
 *
 *       show(before: Attr[], after: Attr[]): void {
 *         this.celebrate({ title: '升级成功', lines: attrLines(before, after, 'next') });
 *       }
 *     }
 */
export class SuccessDialog extends Panel {
  uiClass = view('commonpanel/SuccessDialog');
  protected success: Success = { title: '' };

  protected celebrate(success: Success): void {
    this.success = success;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog(true, 0.9);
    this.ui.bg.on(Event.CLICK, this, () => this.close());
  }

  override onShow(): void {
    const {
      box,
      bg,
      boxTitle,
      txtTitle,
      imgSubject,
      boxCells,
      boxStars,
      starsOld,
      starsNew,
      attrs,
      boxSkill,
      txtDesc,
      txtClose,
    } = this.ui;
    const { title, sound = 'get', lines = [], text = '' } = this.success;
    if (sound) MySoundManager.playUISound(sound);
    txtTitle.text = title;
    imgSubject.visible = this.success.picture !== undefined;
    Utils.loadImage(imgSubject, this.success.picture ?? '');
    this.showCells();
    const [before, after] = this.success.stars ?? [0, 0];
    boxStars.visible = after > 0;
    starsOld.setCount(before);
    starsNew.setCount(after);
    attrs.setLines(lines);
    attrs.visible = lines.length > 0;
    this.showSkill();
    txtDesc.text = text;
    txtDesc.visible = text !== '';
    stack(box, [boxTitle, imgSubject, boxCells, boxStars, attrs, boxSkill, txtDesc, txtClose], 18, 24);
    bg.height = box.height;
    Utils.playMagicOnce(box, box.width / 2, 0, 10210);
  }

  private showCells(): void {
    const { boxCells, cellOld, cellNew, toward } = this.ui;
    const [before, after] = this.success.cells ?? [];
    boxCells.visible = before !== undefined;
    toward.visible = cellNew.visible = after !== undefined;
    cellOld.x = (boxCells.width - (after ? 2 * (CELL + GAP) + ARROW : CELL)) / 2;
    toward.x = cellOld.x + CELL + GAP;
    cellNew.x = toward.x + ARROW + GAP;
    for (const [cell, record] of [[cellOld, before] as const, [cellNew, after] as const]) {
      cell.setType(record instanceof ItemData ? GridType.ITEM1 : GridType.HERO2);
      cell.setItemData(record ?? null);
    }
  }

  private showSkill(): void {
    const { boxSkill, skill: cell, txtSkill, txtSkillDesc } = this.ui;
    const { skill } = this.success;
    boxSkill.visible = Boolean(skill);
    if (!skill) return;
    cell.setSource(skill);
    txtSkill.text = skill.name;
    txtSkillDesc.innerHTML = skill.desc;
  }
}
