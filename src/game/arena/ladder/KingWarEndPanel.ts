/*
 * Shows the result of a ladder match of up to three bouts: a row for each bout, the points of both
 * sides and an animated title. onShow copies the bouts from BattleResults, fills the rows and
 * takes the match totals from the first bout's param. For the first two seconds a tap closes
 * nothing; after that a tap on boxAll closes the panel and opens PANEL_ID_288, the ladder's main
 * panel. onHide undoes the timer, the click handler and the title, so the next showing starts with
 * the same wait.
 */
import { Action, GameUnit, LangManager, type Magic, Utils } from '../../../core';
import { Event, type Label, type Press, timer, view } from '../../../engine';
import type { CombatFinishData } from '../../../net';
import { Panel, PanelDefine, PanelManager } from '../../../ui';
import { BattleResults } from '../../battle/BattleResults';
import { BattleEndPanel } from '../../battle/result/BattleEndPanel';
import { features } from '../../features';
import { outcomePicture, writeOutcome } from '../rows';
import { JJTeamFightDetailPanel } from '../team/JJTeamFightDetailPanel';
import { KingWarMainPanel } from './KingWarMainPanel';

const GAIN = '#63eb9d';
const LOSS = '#ffbb5a';
/** A tap that was meant for the battle closes nothing. */
const PATIENCE = 2000;
const ROWS = [1, 2, 3] as const;

/** How the match on the ladder ended, bout by bout. */
export class KingWarEndPanel extends Panel {
  static readonly instance = new KingWarEndPanel();
  uiClass = view('jingji/kingWar/KingWarEndPanel');

  private title: Magic | null = null;
  /** Kept for when the screen comes back: by then they are no longer counted. */
  private bouts: CombatFinishData[] = [];

  override onFirst(): void {
    this.setDialog();
    this.setMaskEffect(false);
    this.ui.btnVideo.on(Event.CLICK, this, this.showBouts);
  }

  override onShow(): void {
    const { championIndex } = BattleEndPanel.instance;
    // With a championIndex of 2 this copies bouts 0 and 1. onHide puts the index back to 0, so a
    // later showing without a new match keeps the copy made before.
    if (championIndex > 0) this.bouts = BattleResults.bouts.slice(0, championIndex);
    const { ui, bouts } = this;
    for (const row of ROWS) this.showBout(row, bouts);
    ui.line2.visible = bouts.length > 1;
    ui.line3.visible = bouts.length > 2;
    // At least one bout is needed here, because the totals of the whole match are read from the
    // first.
    this.showPoints(bouts[0].param.split('|'));
    timer.once(PATIENCE, this, this.allowClosing);
  }

  override onHide(): void {
    BattleEndPanel.instance.championIndex = 0;
    // If the panel is hidden within the two seconds, the timer would otherwise still attach the
    // click handler afterwards.
    timer.clear(this, this.allowClosing);
    this.ui.boxAll.offAll(Event.CLICK);
    this.title?.dispose();
    this.title = null;
  }

  override close(): void {
    if (!this.inStage()) return;
    super.close();
    PanelManager.open(PanelDefine.PANEL_ID_288);
  }

  private showBout(row: (typeof ROWS)[number], bouts: readonly CombatFinishData[]): void {
    const { ui } = this;
    // Rows count from 1 and bouts from 0: after two bouts, row 3 reads bouts[2], finds undefined
    // and is hidden.
    const bout = bouts[row - 1];
    ui[`row${row}`].visible = bout !== undefined;
    if (!bout) return;
    const isWon = bout.ret === 1;
    ui[`imgResult${row}`].skin = outcomePicture(isWon);
    writeOutcome(ui[`txtResult${row}`], isWon);
    // Head, name and level come from the first bout in every row, while the power is that of the
    // row's own bout.
    for (const [whose, role, power, isWinner] of [
      ['My', bouts[0].self, bout.self.zhandouli, isWon],
      ['Foe', bouts[0].target, bout.target.zhandouli, !isWon],
    ] as const) {
      ui[`box${whose}${row}`].gray = !isWinner;
      ui[`head${whose}${row}`].setRoleBase(role);
      ui[`head${whose}${row}`].setLv(-1);
      ui[`txtName${whose}${row}`].text = role.name;
      ui[`txtPower${whose}${row}`].text = `Lv.${role.lv}  ${Utils.getZdlNum(power)}`;
    }
  }

  /** What the match has brought: won, the points of both, and what they have changed by. */
  private showPoints([won, own, other, ownChange, otherChange]: string[]): void {
    const { ui } = this;
    const isWon = won === '1';
    const write = (label: Label, points: string, change: string, isWinner: boolean) => {
      // A winner's change of 25 is written as +25, but 0 stays bare. The loser's change is written
      // with whatever sign it arrives with.
      const sign = isWinner && change !== '0' ? '+' : '';
      label.text = LangManager.getLangArg('{1}（{2}）', [`${LangManager.getLang('积分')} ${points}`, sign + change]);
      label.color = isWinner ? GAIN : LOSS;
    };
    write(ui.txtScoreMy, own, ownChange, isWon);
    write(ui.txtScoreFoe, other, otherChange, !isWon);
    Utils.loadImage(ui.imgXia, `res/image/com/battleEnd/img_xiadi${isWon ? 1 : 2}.png`);
    this.title?.dispose();
    const name = isWon ? 'Win' : 'Lose';
    const kind = GameUnit.TYPE_LANG;
    const title = Utils.playMagic(ui.boxEff, 0, 200, name, Action.ENTER, false, 1, 1, true, kind);
    // The title has to outlive its entrance, since setEnd then puts it into the idle action. In
    // return the panel disposes of it itself, before making a new one and in onHide.
    title.autoDispose = false;
    title.setEnd(this, () => title.play(Action.IDLE, true));
    this.title = title;
  }

  private allowClosing(): void {
    this.ui.boxAll.on(Event.CLICK, this, this.close);
  }

  private showBouts(press: Press): void {
    // A tap on what lies below would close the result.
    press.stop();
    // The main panel needs this id to reopen the same series when the player returns from a
    // replay.
    KingWarMainPanel.instance.video_back_id = BattleEndPanel.instance.videoUuid;
    JJTeamFightDetailPanel.instance.show1(BattleEndPanel.instance.videoUuid, 1, true);
  }
}

declare global {
  interface Features {
    KingWarEndPanel: KingWarEndPanel;
  }
}

features.KingWarEndPanel = KingWarEndPanel.instance;
