/*
 * Fills the bar above a battle whenever it is shown: the round, the formation icons and, for a
 * series, the state of each bout. The round may be set at a time when the panel is not up, as it
 * is kept in a field and drawn on show. The data comes from BattleData, BattleEndPanel and
 * BattleResults, which must therefore be filled before the panel opens.
 */
import { CombatDefine, features, LangManager, type Magic, Utils } from '../../core';
import { Event, type Picture, type Sprite, view } from '../../engine';
import type { CombatPetBeginNet } from '../../net';
import { Panel } from '../../ui';
import { BattleResults } from './BattleResults';
import { BattleData } from './formation/BattleData';
import { formationIcon } from './formation/formationIcon';
import { BattleEndPanel } from './result/BattleEndPanel';

/** Number of the effect that announces the first bout, less one. */
const BOUT = 7000011;
/** Places of the teams' boxes, by their number. */
const places: Record<number, number[]> = { 2: [-40, 40], 3: [-80, 0, 80] };

/** Above a battle: the round, the line-ups of both sides, and the bouts of a series. */
export class BattleTop extends Panel {
  static readonly instance = new BattleTop();
  uiClass = view('battle/BattleTop');
  override res = ['battle', 'fontclip', 'zhengzhan/team', 'cn/familyMj'];
  override showLoading = false;

  pets: readonly CombatPetBeginNet[] = [];
  private roundValue = 1;
  /**
   * The running announcement effect, held so that hiding the panel or a new announcement can
   * dispose of it.
   */
  private begic_magic: Magic | null = null;

  get round(): number {
    return this.roundValue;
  }

  /**
   * Off the stage the value is only kept; onShow draws it later.
   */
  set round(value: number) {
    this.roundValue = value;
    if (this.inStage()) this.showRound();
  }

  override onFirst(): void {
    this.ui.btnMy.on(Event.CLICK, this, this.onMy);
    this.ui.btnEnemy.on(Event.CLICK, this, this.onEnemy);
  }

  override onShow(): void {
    const { btnMy, btnEnemy, petMy, petEm, Duoduiwu, NumFight } = this.ui;
    this.showRound();
    btnMy.skin = formationIcon(BattleData.campNumarr);
    btnEnemy.skin = formationIcon(BattleData.targetCampNumarr);
    petMy.visible = petEm.visible = false;
    const teams = features.KingWarMainPanel?.data?.teamCnt ?? 0;
    const { type, dianfengFight } = BattleEndPanel.instance;
    // The strip needs all three: the battle type, at least two teams and the flag on the end
    // panel. Without the main panel's data, teams counts as 0 and the strip stays hidden.
    const isSeries = type === CombatDefine.COMBAT_TYPE47 && teams >= 2 && dianfengFight;
    Duoduiwu.visible = NumFight.visible = isSeries;
    if (isSeries) this.showBouts(teams, BattleEndPanel.instance.championIndex);
  }

  override onHide(): void {
    // The next battle counts from 1 again. Writing the field instead of the setter avoids drawing
    // while the panel goes away.
    this.roundValue = 1;
    this.dropAnnouncement();
  }

  override onResize(): void {
    // A resize can come before the view is built, when there is no ui to move.
    if (this.initFlag) {
      this.ui.x = 0;
      this.ui.y = 0;
    }
  }

  onMy(): void {
    BattleData.openZhenFa(0);
  }

  onEnemy(): void {
    BattleData.openZhenFa(1);
  }

  private showRound(): void {
    this.ui.fontHuihe.text = LangManager.getLangArg('第{1}回合', [this.roundValue]);
  }

  /**
   * Bouts count from 1. For bout 2 of 3 it plays effect 7000013, box 1 shows its result, box 2 the
   * fight sign and box 3 neither.
   */
  private showBouts(teams: number, bout: number): void {
    const { Duoduiwu, NumFight } = this.ui;
    this.dropAnnouncement();
    this.begic_magic = Utils.playMagic(NumFight, 350, 70, `cn/${BOUT + bout}`, undefined, false, 1.1);
    Duoduiwu.children.forEach((box, i) => {
      box.visible = i < teams;
      // Two teams stand at -40 and 40. The third box then has no place in the table, keeps its x
      // and is hidden.
      box.x = places[teams]?.[i] ?? box.x;
      this.showBout(box, i + 1, bout);
    });
  }

  private showBout(box: Sprite, number: number, bout: number): void {
    const result = box.childNamed('result') as Picture;
    result.visible = number < bout;
    box.childNamed('fight')!.visible = number === bout;
    // The list counts from 0, the bouts from 1. A bout without a record reads as not won.
    const isWon = BattleResults.bouts[number - 1]?.ret === 1;
    if (number < bout) result.skin = LangManager.getPath(`familyMj/image_${isWon ? 'sheng' : 'bai'}.png`);
  }

  private dropAnnouncement(): void {
    this.begic_magic?.dispose();
    this.begic_magic = null;
  }
}
