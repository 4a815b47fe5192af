/*
 * Lays out the main part of the result screen and decides by the kind of battle which blocks it
 * shows. fillMainArea keeps a running y that each placed block moves down, and finish then puts
 * the buttons under the last one. The helpers read the battle's data from the panel and write
 * texts, positions and visibility into its ui.
 */
import { CombatDefine, Global, LangManager, Utils } from '../../../core';
import { type Sprite, timer } from '../../../engine';
import { features } from '../../features';
import { BattleResults } from '../BattleResults';
import { bosses, climbs, duels, matches, repeatable, series, trials } from '../kinds';
import { BattleBoxRewardDialog } from './BattleBoxRewardDialog';
import type { BattleEndPanel } from './BattleEndPanel';
import { own, showShare } from './HeroStand';

const C = CombatDefine;

const TOP = 567;
const BLOCK = 242;
/** Below the last button. */
const MARGIN = 20;
const GAIN = '#63eb9d';
const LOSS = '#ffbb5a';

/** What a result has to say, from top to bottom: how to get on, the rewards, the opponent, the damage, a note. */
export function fillMainArea(screen: BattleEndPanel, isWon: boolean): void {
  const { ui, type, data, items } = screen;
  const isFog = type === C.COMBAT_TYPE52;
  const isPlain = !isFog && !trials.includes(type);
  let y = TOP;
  // Puts a block at the running y and then reserves its height, so the order of the calls is the
  // order on the screen.
  const place = (node: Sprite, height: number) => {
    node.y = y;
    node.visible = true;
    y += height;
  };
  if (!isWon && isPlain) {
    place(ui.boxFail, BLOCK - 12);
    screen.showGuides();
  }
  ui.fontReward.y = y;
  ui.panel.y = y + 39;
  // Without items y stays where it is and the next block takes the place of the rewards. A plain
  // defeat with items goes from 567 to 797 and then to 1039.
  if (items.length > 0) y += BLOCK;
  screen.showRewards();
  if (isFog) setFog(screen);
  if (duels.includes(type)) {
    place(ui.simple, 124);
    showDuel(screen);
  }
  if (bosses.includes(type)) {
    place(ui.fontNowDamage, 44);
    place(ui.txtDamage, 52);
    ui.txtDamage.text = Utils.numberFix(damageOf(screen));
  }
  const note = describe(data?.tip ?? '');
  if (note) place(ui.txtDes1, 48);
  ui.txtDes1.text = note;
  const score = matchScore(screen);
  if (score) place(ui.txtDes2, 48);
  ui.txtDes2.text = score;
  // A short result, such as a plain victory without items or notes, would end at 567; the buttons
  // then still start from 700.
  if (isPlain) finish(screen, Math.max(y, 700));
  const hasLines = isPlain && (!isWon || items.length > 0);
  ui.imgLine1.visible = ui.imgLine2.visible = hasLines;
  // Sets nextBtn, which the share button below reads, so it has to run first.
  announceNextBout(screen);
  // The end of a series is not to be told before.
  ui.btnShare.visible = duels.includes(type) && screen.isVideo !== 1 && !screen.nextBtn;
  offerBoxes(screen);
}

/** The buttons stand below what there is. */
function finish({ ui, type, isVideo, isVictory }: BattleEndPanel, y: number): void {
  const isAgain = repeatable.includes(type) && isVideo !== 1 && features.ZZTeamShapePanel !== undefined;
  ui.imgLine3.y = y;
  ui.boxBtn.y = y + 20;
  ui.btnOK.y = ui.boxNext.y = ui.boxBtn.y + 120;
  ui.btnOK.x = isAgain ? 96 : 240;
  ui.boxNext.visible = isAgain;
  ui.btnNext.label = isVictory && climbs.includes(type) ? '下一层' : '再战一次';
  ui.imgXia.height = ui.btnOK.y + 130 - ui.imgXia.y;
  // A lost duel has most to tell: all of it moves up until the buttons can be seen.
  const bottom = ui.btnOK.y + ui.btnOK.height + MARGIN;
  // With the box centred in the visible height, this is the shift that brings the button's lower
  // edge and margin just into view. For a box of 1200, a sight of 1300 and a bottom of 1290 it is
  // 1250 - 1290 = -40, so the box moves up by 40. The upper limit of 0 keeps it from moving down
  // when there is room.
  ui.boxResult.centerY = Math.min((ui.boxResult.height + Global.SIGHT_HEIGHT) / 2 - bottom, 0);
}

function announceNextBout(screen: BattleEndPanel): void {
  const { type, championIndex, atklen, ui } = screen;
  // In a series of three, bouts 1 and 2 have a next one and bout 3 has none. An index of 0 never
  // has one.
  screen.nextBtn = series.includes(type) && championIndex > 0 && championIndex < atklen;
  if (screen.nextBtn) ui.btnOKfont.text = '下一场';
}

/** Who wins the last bout may have lost the match. */
function matchScore({ type, championIndex, atklen }: BattleEndPanel): string {
  // The score is told only after the last bout, and only if there were at least two.
  if (!matches.includes(type) || atklen < 2 || championIndex !== atklen) return '';
  // Any ret other than 1 counts as a loss: 1, 0, 1 gives two won and one lost.
  const won = BattleResults.bouts.slice(0, atklen).filter(({ ret }) => ret === 1).length;
  return LangManager.getLangArg('全场{1}胜{2}负', [won, atklen - won]);
}

/** Once the player has seen how it ended. */
export function offerBoxes(screen: BattleEndPanel): void {
  const { selectItems } = screen;
  if (selectItems.length === 0) return;
  timer.after(400, BattleBoxRewardDialog.instance, () => {
    BattleBoxRewardDialog.instance.show(selectItems);
    // The screen may hold a newer result by now. Its boxes are a different array and must not be
    // emptied here.
    if (screen.selectItems === selectItems) screen.selectItems = [];
  });
}

/** `param` may hold the change of points of both, parted by "|". */
function showDuel({ ui, self, target, param }: BattleEndPanel): void {
  // "12|-8" gives 12 and -8, shown as "+12" and "-8". An empty text gives a single 0, and as two
  // values are needed both scores stay hidden.
  const changes = param.split('|').slice(0, 2).map(Number);
  const sides = [
    [ui.headMy, ui.txtNameMy, ui.txtScoreMy, self],
    [ui.headEn, ui.txtNameEn, ui.txtScoreEn, target],
  ] as const;
  sides.forEach(([head, name, score, role], i) => {
    if (!role) return;
    head.setRoleBase(role);
    head.setTopLeftLv(role.lv);
    name.text = role.name;
    const change = changes[i];
    score.visible = changes.length === 2 && Number.isInteger(change);
    score.text = change > 0 ? `+${change}` : change;
    score.color = change > 0 ? GAIN : LOSS;
  });
}

function damageOf({ type, hurtNum, data, isVideo }: BattleEndPanel): number {
  // Outside a recording, COMBAT_TYPE14 takes its damage from hurtNum; otherwise the damage of the
  // own side is added up.
  return type === C.COMBAT_TYPE14 && isVideo !== 1 ? hurtNum : own(data?.result ?? []).reduce((sum, { hurt }) => sum + hurt, 0);
}

/** A template and what belongs into it, parted by "-". */
function describe(text: string): string {
  // Each piece is translated by itself, the arguments as well. An empty template is returned as it
  // is, and the caller then places no note.
  const [template, ...args] = text.split('-').map(piece => LangManager.getLang(piece));
  return template && LangManager.getLangArg(template, args);
}

/**
 * Literal types let the compiler check the names built from them, such as txtFail1 and imgFail1.
 */
const LOSSES = [1, 2, 3] as const;

/** The streak of the war in the fog. */
function setFog({ ui, self, target, param, isVictory, data }: BattleEndPanel): void {
  ui.boxFog.visible = ui.imgResult.visible = ui.flag.visible = ui.btnCk.visible = true;
  ui.btnDetail.visible = false;
  ui.btnDownload.x = ui.btnDetail.x;
  const sides = [
    [ui.fogHeadMy, ui.txtFogMy, self],
    [ui.fogHeadEn, ui.txtFogEn, target],
  ] as const;
  for (const [head, name, role] of sides) {
    if (!role) continue;
    head.setRoleBase(role);
    head.setTopLeftLv(role.lv);
    name.text = role.name;
  }
  // After a victory "3|12" reads as 3 of 12. After a defeat only the first number is used: "2|3"
  // shows the first two marks and hides the third.
  const [count, most] = param.split('|');
  ui.boxFogWin.visible = isVictory;
  ui.boxFogFail.visible = !isVictory;
  Utils.loadLangImage(ui.imgResult, `battleEnd/${isVictory ? 'win' : 'lose'}_icon.png`);
  if (isVictory) ui.txtFog.text = LangManager.getLangArg('当前累胜：{1}/{2}', [count, most]);
  else
    for (const i of LOSSES) {
      ui[`txtFail${i}`].visible = false;
      const mark = ui[`imgFail${i}`];
      mark.visible = i <= Number(count);
      Utils.loadImage(mark, mark.visible ? 'res/image/cn/fog/scdj_bai_an.png' : '');
    }
  const fighters = own(data?.result ?? []);
  // The leading 0 matters when nobody is listed, as Math.max without arguments gives -Infinity.
  // With 5200 and 9100 the best has 63%.
  showShare(ui, Math.max(0, ...fighters.map(({ hurt }) => hurt)), fighters);
}
