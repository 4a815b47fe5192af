/*
 * Puts one hero's figure beside a battle result and fills the texts that belong to it. showBest
 * and showFeatured both clear the former figure, pick a body and hand it to stand, which keeps the
 * new role so that the next clear can dispose of it. The helpers at the end narrow the result to
 * the own side, rank it by damage and write a damage with its percentage.
 */
import { Action, features, GameUnit, LangManager, Utils } from '../../../core';
import type { Sprite } from '../../../engine';
import type { CombatResultNet } from '../../../net';
import { Role, STATURE } from '../../../ui';
import type { BattleEndPanel } from './BattleEndPanel';

const LAST_ATTACKER = 6;
const picture = 'res/image/com/battleEnd/';

interface Place {
  x: number;
  y: number;
  scale: number;
  type?: number;
}

/** One hero beside a result. */
export class HeroStand {
  /**
   * Owned here: at most one figure at a time, and clear has to run before stand replaces it, or
   * the old one would never be disposed of.
   */
  private role: Role | null = null;

  constructor(private readonly box: Sprite) {}

  clear(): void {
    this.role?.dispose();
    this.role = null;
  }

  /** Who of the own side has struck hardest. */
  showBest({ ui, data, isVictory }: BattleEndPanel): void {
    const best = byDamage(data?.result ?? []).at(0);
    ui.bgBest.visible = true;
    Utils.loadImage(ui.bgBest, `${picture}${isVictory ? 'scdj_sl_yxmz' : 'scdj_sb_yxmz'}.png`);
    ui.btnOK.y = 1071;
    this.clear();
    // Without a result the background and the button are still set, but no figure or name appears.
    if (!best) return;
    this.stand(best.body, { x: 240, y: 680, scale: 1.3 });
    ui.txtName.visible = true;
    ui.txtName.text = LangManager.getLangArg('全场最佳:{1}', [LangManager.getLang(best.name)]);
  }

  /** The hero whom the summoning screen lets the player try. */
  showFeatured({ ui, data, type }: BattleEndPanel): void {
    const { btnCk, flag, btnDetail, btnOK, txtName, imgWord } = ui;
    btnCk.visible = flag.visible = btnDetail.visible = false;
    btnOK.y = 998;
    this.clear();
    const summon = features.LimitHeroPanel;
    // The hero is only asked for while bLimitHeroVideo is set. Without one the method ends with
    // the stand empty and the three controls hidden.
    const hero = summon?.bLimitHeroVideo ? summon.getLimitHeroData() : undefined;
    if (!summon || !hero) return;
    const body = String(hero.body);
    const units = data?.result ?? [];
    // A body that occurs more than once counts with its last entry, and one that did not fight
    // counts as 0.
    const damage = units.findLast(unit => unit.body === body)?.hurt ?? 0;
    showShare(ui, damage, units);
    const strongest = byDamage(units);
    ui.boxTrial.visible = strongest.length > 0;
    ui.boxBtn.y = btnOK.y - 2;
    // A hero at index 1 is ranked 2. One who is not in the list gives -1, which becomes 0 and so
    // shows as "--".
    ui.txtRank.text = LangManager.getLangArg('第{1}名', [strongest.findIndex(unit => unit.body === body) + 1 || '--']);
    ui.txtBest.text = LangManager.getLang(strongest[0]?.name ?? '');
    const isSmall = type === 53 && !summon.showBigPic;
    this.stand(
      body,
      isSmall
        ? { x: 250, y: 735, scale: body === '505012' ? 1.2 : 1.3 }
        : { x: 230, y: 650, scale: body === '605011' ? 1.6 : 1, type: GameUnit.TYPE_PANEL },
    );
    // Holds for one showing only, and is reset after isSmall has read it.
    summon.showBigPic = false;
    txtName.text = '';
    imgWord.visible = true;
    Utils.loadLangImage(imgWord, `limitHero/w_${body}.png`);
  }

  private stand(body: string, { x, y, scale, type = GameUnit.TYPE_ROLE }: Place): void {
    const role = Role.getRole('', false, false);
    role.type = type;
    role.body = body;
    role.x = x;
    role.y = y;
    role.scaleX = -1;
    // Only the role type has its scale divided by STATURE; the panel type takes the scale as
    // given.
    role.setScale(type === GameUnit.TYPE_ROLE ? scale / STATURE : scale);
    this.box.visible = true;
    this.box.addChild(role);
    role.show();
    role.play(Action.STAND);
    this.role = role;
  }
}

export const own = (units: readonly CombatResultNet[]) => units.filter(({ pos }) => pos <= LAST_ATTACKER);

/** Those of the own side, the one who has struck hardest first. */
const byDamage = (units: readonly CombatResultNet[]) => own(units).toSorted((a, b) => b.hurt - a.hurt);

/** A damage, and its share of all. */
export function showShare({ txtzdl, txtPercent }: BattleEndPanel['ui'], damage: number, units: readonly CombatResultNet[]): void {
  const total = units.reduce((sum, { hurt }) => sum + hurt, 0);
  txtzdl.text = Utils.numberFix(damage);
  // Rounded down: 5200 out of 14300 gives 36%. A total of 0 would divide to NaN, so it is shown as
  // 0%.
  txtPercent.text = `(${total > 0 ? Math.floor((damage / total) * 100) : 0}%)`;
  // The damage text has to be set before this, since its width decides where the percentage
  // starts.
  txtPercent.x = txtzdl.x + txtzdl.width + 5;
}
