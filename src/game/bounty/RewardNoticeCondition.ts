import { Utils } from '../../core';
import { registerNode, view } from '../../engine';
import { Widget } from '../../ui';

const STAR = 1;
const CAMP = 2;
const JOB = 3;

/** What an errand asks of a hero, with a tick once somebody goes who is that. */
export class RewardNoticeCondition extends view('errand/RewardNoticeCondition', Widget) {
  static readonly STAR = STAR;
  static readonly CAMP = CAMP;
  static readonly JOB = JOB;

  private kind = 0;
  private index = 0;

  /** By its kind, and the number of the stars, the camp or the troop type. */
  setData(kind: number, index: number): void {
    this.kind = kind;
    this.index = index;
    const { imgNeed, txtStar } = this;
    imgNeed.visible = kind >= STAR && kind <= JOB;
    txtStar.text = kind === STAR ? index : '';
    if (kind === STAR) Utils.loadImage(imgNeed, 'res/image/com/common/icon_xingxing.png');
    else if (kind === CAMP) Utils.loadLangImage(imgNeed, `bag/ck_zhenrong${index}.png`);
    else if (kind === JOB) Utils.loadImage(imgNeed, `res/image/com/grid/icon_zhiye${index}.png`);
    this.Gouxuan = false;
  }

  set Gouxuan(isMet: boolean) {
    this.imgGou.visible = isMet;
  }

  checkStar(star: number): boolean {
    return this.check(STAR, star >= this.index);
  }

  checkCamp(camp: number): boolean {
    return this.check(CAMP, camp === this.index);
  }

  checkJob(job: number): boolean {
    return this.check(JOB, job === this.index);
  }

  /** One of another kind keeps its tick. */
  private check(kind: number, isMet: boolean): boolean {
    if (this.kind !== kind) return false;
    this.Gouxuan = isMet;
    return isMet;
  }
}

registerNode('errand/RewardNoticeCondition', RewardNoticeCondition);

declare global {
  interface SceneClasses {
    'errand/RewardNoticeCondition': RewardNoticeCondition;
  }
}
