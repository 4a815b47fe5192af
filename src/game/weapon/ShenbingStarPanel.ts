/*
 * Shows what the next star of a weapon costs and brings, and asks the server for it. `show` stores
 * the weapon and opens the panel; `onShow` fills in what is already known and sends the query. The
 * click sends the raise, whose result comes back under the same name as the query's answer. `step`
 * keeps the last answer, so that the handler can tell a gained star from a plain refresh.
 */
import { LangManager, Utils } from '../../core';
import { Event, view } from '../../engine';
import { type Attr, askOnce, type ItemData, Msg, type SkillNet } from '../../net';
import { attrLines, CenterBroadcast, type DataShenbing, GridType, lacking, Panel, showCost } from '../../ui';
import { ShenbingStarSuccessDialog } from './ShenbingStarSuccessDialog';

/** The last star is there. */
const TOP = 3;

interface Step {
  star: number;
  curAttrs: readonly Attr[];
  /** Silver, then the material. */
  upNeedItems: readonly ItemData[];
  beSkillsFlag: readonly number[];
}

/** Gives a divine weapon its next star. */
export class ShenbingStarPanel extends Panel {
  static readonly instance = new ShenbingStarPanel();
  uiClass = view('shenbing/ShenbingStarPanel');

  private shenBingID = 0;
  private data!: DataShenbing;
  /** None while the server is asked. */
  private step: Step | null = null;

  show(shenBingID: number, data: DataShenbing): void {
    this.shenBingID = shenBingID;
    this.data = data;
    // Otherwise the first answer for another weapon would be compared with the former one and
    // might celebrate a star that nobody gained.
    this.step = null;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.gridneed.setType(GridType.ITEM1);
    this.ui.btnLvUp.on(Event.CLICK, this, this.raise);
  }

  override onShow(): void {
    const { star, skill, skillStar } = this.data;
    this.showStars(star, false);
    // Until the answer comes, the flags are reckoned here: star 3 against needs of 1, 3 and 5
    // gives 1, 1, 0.
    this.showSkills(
      skill,
      skillStar.map(need => Number(star >= need)),
    );
    this.ui.attrs.setLines([]);
    this.ui.boxNeed.visible = this.ui.txtMax.visible = false;
    Msg.CG_SHENBING_STAR_UP_QUERY(this.shenBingID);
  }

  override onHide(): void {
    this.step = null;
  }

  GC_SHENBING_STAR_UP_QUERY(
    shenBingID: number,
    star: number,
    status: number,
    curAttrs: readonly Attr[],
    nextAttrs: readonly Attr[],
    upNeedItems: readonly ItemData[],
    beSkills: readonly SkillNet[],
    beSkillsFlag: readonly number[],
  ): void {
    if (!this.inStage() || shenBingID !== this.shenBingID) return;
    const { step: before, ui } = this;
    const isTop = status === TOP;
    this.step = { star, curAttrs, upNeedItems, beSkillsFlag };
    this.showStars(star, !isTop);
    this.showSkills(beSkills, beSkillsFlag);
    ui.attrs.setLines(attrLines(curAttrs, nextAttrs, 'next'));
    ui.boxNeed.visible = !isTop;
    ui.txtMax.visible = isTop;
    if (!isTop) this.showPrice(upNeedItems);
    // No former step means that the panel has just been opened, so there is nothing to compare
    // with.
    if (!before || star <= before.star) return;
    // The first skill that is awake now and was not before: flags 1, 0 turning into 1, 1 give the
    // second. It stays undefined when the star wakes none.
    const gained = beSkills.find((_, i) => beSkillsFlag[i] && !before.beSkillsFlag[i]);
    ShenbingStarSuccessDialog.instance.show(before.star, before.curAttrs, curAttrs, gained);
  }

  private showStars(star: number, hasNext: boolean): void {
    const { starsNow, starsNext, toward, newStar } = this.ui;
    starsNow.setCount(star);
    toward.visible = newStar.visible = hasNext;
    if (hasNext) starsNext.setCount(star + 1);
  }

  private showSkills(skills: readonly SkillNet[], flags: readonly number[]): void {
    for (const i of [1, 2, 3, 4] as const) {
      const cell = this.ui[`beSkill${i}`];
      const skill: SkillNet | undefined = skills[i - 1];
      cell.visible = skill !== undefined;
      if (!skill) continue;
      cell.setSource(skill);
      cell.setName(skill.name);
      cell.setGray(!flags[i - 1]);
      cell.setOpenStar(flags[i - 1] ? '' : LangManager.getLangArg('{1}星', [this.data.skillStar[i - 1]]));
    }
  }

  /**
   * Reads the pieces by position, so it must not be called with the empty price of a full weapon.
   */
  private showPrice([coin, material]: readonly ItemData[]): void {
    const { gridneed, txtNeed, imgCoin, txtCoin } = this.ui;
    gridneed.setItemData(material);
    gridneed.setCount(0);
    showCost(txtNeed, material);
    Utils.loadImage(imgCoin, `res/image/com/equipment/${coin.id}.png`);
    showCost(txtCoin, coin, { alone: true });
  }

  private raise(): void {
    if (!this.step) return;
    // The server refuses a raise that it cannot charge without any answer, so the player learns of
    // the shortage here.
    if (lacking(this.step.upNeedItems).length > 0) CenterBroadcast.show('材料不足');
    else askOnce('GC_SHENBING_STAR_UP_QUERY', () => Msg.CG_SHENBING_STAR_UP(this.shenBingID));
  }
}
