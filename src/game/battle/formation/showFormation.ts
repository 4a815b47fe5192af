/*
 * Fills the nodes of a formation dialog from BattleData, for the player's own line-up or the
 * target's. The totals are brought up to date first, then one pass over six places writes camps,
 * totals, tiers and camp bonuses. Colours and wording come from the caller's Style.
 */
import { RoleAttr, Utils } from '../../../core';
import type { Label, Picture, Sprite } from '../../../engine';
import type { Attr, CampBonus, FormationBonus } from '../../../net';
import { BattleData } from './BattleData';

const SIX = 6;

/**
 * Makes keys such as txtCamp1 to txtCamp6, so a scene that lacks one of them fails type checking.
 */
type Numbered<Name extends string, Node> = { [name in `${Name}${1 | 2 | 3 | 4 | 5 | 6}`]: Node };
type Ui = { [name in `rowAttr${1 | 3 | 5}`]: Sprite } & Numbered<
  'txtAttr' | 'txtCamp' | 'txtTier' | 'txtTierName' | 'txtEach' | 'txtEachName',
  Label
> &
  Numbered<'imgCamp', Picture>;

export interface Style {
  inactive: string;
  active: string;
  campPicture(camp: number): string;
  /** Of a tier, and of a camp. */
  tierText(attrs: readonly Attr[]): string;
  campText(attrs: readonly Attr[]): string;
  /** Camps whose number of heroes can reach a tier. */
  camps: number;
}

/**
 * A value of 230 with a gap of two spaces reads "+2.3%", the gap, then the attribute's name.
 */
export const attrText = ({ key, value }: Attr, gap: string) => `+${Utils.toPercent(value)}${gap}${RoleAttr.getKeyName(key)}`;

const places = [1, 2, 3, 4, 5, 6] as const;

/** Shows the camps of a line-up and what they bring. Returns which tiers are reached. */
export function showFormation(ui: Ui, style: Style): boolean[] {
  const isOwn = BattleData.type === 0;
  if (isOwn) BattleData.showAttr();
  else BattleData.showTargetAttr();
  // Read after the call above, because these constants would not follow a list that the call
  // replaces.
  const { camparr, campNumarr, atrarr, targeCamparr, targetCampNumarr, targetAttr, basicsAttr, expandAttr } = BattleData;
  const [camps, counts, total] = isOwn ? [camparr, campNumarr, atrarr] : [targeCamparr, targetCampNumarr, targetAttr];
  const colour = (isActive: boolean) => (isActive ? style.active : style.inactive);
  const isFull = counts.reduce((sum, count) => sum + count, 0) >= SIX;
  // The number must match exactly: a camp of four reaches the tier with num 4, not the one with
  // num 3. Camps beyond style.camps are left out.
  const isReached = (tier: FormationBonus | undefined) => !!tier && counts.slice(0, style.camps).includes(tier.num);
  // Three totals show rows 1 and 3; two show row 1 alone.
  for (const row of [1, 3, 5] as const) ui[`rowAttr${row}`].visible = total.length >= row;
  for (const place of places) {
    const i = place - 1;
    // A place without an entry counts as -1, which hides its icon and name.
    showCamp(ui[`imgCamp${place}`], ui[`txtCamp${place}`], camps[i] ?? -1, style);
    // Blank text is written too, so that a former line-up leaves nothing behind.
    write(ui[`txtAttr${place}`], total[i] ? attrText(total[i], '  ') : '', colour(isFull));
    const tier = basicsAttr?.[i];
    write(ui[`txtTier${place}`], tier ? style.tierText(tier.attrs) : '', colour(isReached(tier)));
    ui[`txtTierName${place}`].color = colour(isReached(tier));
    showCampBonus(ui[`txtEach${place}`], ui[`txtEachName${place}`], expandAttr?.[i], camps, style);
  }
  return places.map(place => isReached(basicsAttr?.[place - 1]));
}

/** What each hero of a camp brings. */
export function showCampBonus(
  text: Label,
  name: Label,
  bonus: CampBonus | undefined,
  camps: readonly number[],
  style: Style,
): void {
  // One hero of the camp is enough for the active colour.
  const colour = bonus && camps.includes(bonus.camp) ? style.active : style.inactive;
  write(text, bonus ? style.campText(bonus.attrs) : '', colour);
  write(name, bonus ? Utils.getCampStr(bonus.camp) : '', colour);
}

function showCamp(icon: Picture, name: Label, camp: number, { campPicture }: Style): void {
  icon.visible = name.visible = camp !== -1;
  // -1 stands for an empty place and has no picture or name to look up.
  if (camp === -1) return;
  icon.skin = campPicture(camp);
  name.text = Utils.getCampStr(camp);
  name.strokeColor = Utils.getCampTextOutlineColor(camp) ?? '';
}

function write(label: Label, text: string, color: string): void {
  label.text = text;
  label.color = color;
}
