/*
 * Draws the bar over a fighter: two fills whose widths follow ratios, a badge with the level, and
 * a row of buff icons. The skins come with init, after which the setters may be called as values
 * change. Buffs are kept by icon id with a count, and each change of the list ends by laying the
 * row out again.
 */
import { GameUnit, type Magic, Utils } from '../../core';
import { Picture, Sprite } from '../../engine';
import type { CombatBufferConf, CombatBufferNet } from '../../net';
import { BuffIcon } from './BuffIcon';

const folder = 'res/image/com/battle/firstBattle/';
/** The left end of a fill lies under the badge. */
const LEAST = 18;
/**
 * Added to LEAST for a full bar, so a fill runs from 18 to 94.
 */
const LENGTH = 76;
const MOST_ICONS = 5;
const ICON_STEP = 19;

/** Life, energy, troop type, level and buffs of a fighter. */
export class BloodBar extends Sprite {
  readonly buffList: BuffIcon[] = [];
  private readonly box = this.addChild(Object.assign(new Sprite(), { x: -74, y: 22 }));
  private readonly bloodDi = this.box.addChild(Object.assign(new Picture(`${folder}bloodDi.png`), { x: 14 }));
  private readonly bloodBar = this.bloodDi.addChild(Object.assign(new Picture(), { x: 3, y: 3, sizeGrid: '0,0,0,88' }));
  private readonly mpBar = this.bloodDi.addChild(Object.assign(new Picture(), { x: 3, y: 14, sizeGrid: '0,0,0,88' }));
  private readonly campImg = this.box.addChild(Object.assign(new Picture(), { y: -7, scaleX: 0.7, scaleY: 0.7 }));
  private readonly textCamp = this.campImg.addChild(
    Object.assign(Utils.getNewLabel(), { centerX: 0, centerY: 0, fontSize: 24, color: '#ffffff', stroke: 2 }),
  );
  private readonly textLevel = this.box.addChild(
    Object.assign(Utils.getNewText(), { x: 114, y: 4, fontSize: 20, color: '#ffffff', stroke: 2, strokeColor: '#503f5e' }),
  );
  private readonly buffSp = this.box.addChild(Object.assign(new Sprite(), { x: 28, y: -20 }));
  private effect: Magic | null = null;

  /** `type` is 1 for a defender. */
  init(type: number, lv: number, camp: number): void {
    this.bloodBar.skin = `${folder}${type === 1 ? 'bloodR' : 'bloodG'}.png`;
    this.mpBar.skin = `${folder}mpBar.png`;
    const name = Utils.getCampStr(camp);
    // A word is too long for the badge: there it has a picture.
    const isLetter = name.length === 1;
    this.campImg.skin = `res/image/com/${isLetter ? 'common/ck_zhenrong' : 'grid/camp'}${camp}.png`;
    this.textCamp.text = isLetter ? name : '';
    this.textCamp.strokeColor = Utils.getCampTextOutlineColor(camp) ?? '';
    this.textLevel.text = lv;
    // The bar of a defender sits 19 further to the right.
    this.box.x = type === 1 ? -55 : -74;
  }

  setHp(ratio: number): void {
    // A ratio of 0.5 gives 18 + 38 = 56; anything above 1 stays at 94.
    this.bloodBar.width = LEAST + LENGTH * Math.min(ratio, 1);
  }

  setMp(ratio: number): void {
    const share = Math.min(ratio, 1);
    // The glow is made when the energy is first full, then kept and merely hidden or shown, so
    // filling up again does not stack another.
    if (share === 1) this.effect ??= this.makeGlow();
    if (this.effect) this.effect.visible = share === 1;
    this.mpBar.width = LEAST + LENGTH * share;
  }

  private makeGlow(): Magic {
    const glow = Utils.playMagic(this.bloodDi, 57, 19, 'nuqiman', undefined, true, 1, 1, false, GameUnit.TYPE_SKILL);
    return glow;
  }

  addBuff({ cnt }: CombatBufferNet, conf: CombatBufferConf): void {
    // One buff may name several icons, and each gets the whole count. A second buff with the same
    // icon adds to it: 2 and then 1 show one icon with 3.
    for (const id of idsOf(conf)) {
      const icon = this.buffList.find(each => each.id === id);
      if (icon) icon.cnt += cnt;
      else {
        const added = this.buffSp.addChild(new BuffIcon(id, conf));
        // Set after the icon is made, as the setter is what writes and places the number.
        added.cnt = cnt;
        this.buffList.push(added);
      }
    }
    this.reflushBuff();
  }

  delBuff({ cnt }: CombatBufferNet, conf: CombatBufferConf): void {
    for (const id of idsOf(conf)) {
      const i = this.buffList.findIndex(each => each.id === id);
      if (i < 0) continue;
      this.buffList[i].cnt -= cnt;
      // An icon goes when its count is used up: 3 less 2 leaves it with 1, one more removes it.
      if (this.buffList[i].cnt <= 0) this.buffList.splice(i, 1)[0].destroy();
    }
    this.reflushBuff();
  }

  clearBuff(): void {
    // Empties the list itself, which others may hold, and destroys what was in it.
    for (const icon of this.buffList.splice(0)) icon.destroy();
  }

  reflushBuff(): void {
    // Icons stand at 0, 19, 38, 57 and 76. Later ones are hidden but still counted, and move into
    // view when an earlier one goes.
    this.buffList.forEach((icon, i) => {
      icon.x = ICON_STEP * i;
      icon.visible = i < MOST_ICONS;
    });
  }
}

/**
 * Ids are parted by "|", and empty parts are dropped: "a||b" gives a and b.
 */
const idsOf = ({ icon }: CombatBufferConf) => icon.split('|').filter(Boolean);
