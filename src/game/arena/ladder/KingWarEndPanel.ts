import { Action, GameUnit, LangManager, type Magic, Utils } from '../../../core';
import { Event, type Label, timer, view } from '../../../engine';
import { Panel, PanelDefine, PanelManager } from '../../../ui';
import { DiLaoPanel } from '../../battle/DiLaoPanel';
import { BattleEndPanel } from '../../battle/result/BattleEndPanel';
import { features } from '../../features';
import { outcomePicture, writeOutcome } from '../rows';
import { JJTeamFightDetailPanel } from '../team/JJTeamFightDetailPanel';
import { KingWarMainPanel } from './KingWarMainPanel';

const [GAIN, LOSS] = ['#63eb9d', '#ffbb5a'];
/** A tap that was meant for the battle closes nothing. */
const PATIENCE = 2000;

/** How the match on the ladder ended, bout by bout. */
export class KingWarEndPanel extends Panel {
  static readonly instance = new KingWarEndPanel();
  uiClass = view('jingji/kingWar/KingWarEndPanel');

  private title: Magic | null = null;

  override onFirst(): void {
    this.setDialog();
    this.setMaskEffect(false);
    this.ui.btnVideo.on(Event.CLICK, this, this.showBouts);
  }

  override onShow(): void {
    const { ui } = this;
    const bouts = DiLaoPanel.instance.COMBAT_FINISH_DATA;
    const { self, target, param } = bouts[0];
    const rows = [
      [ui.row1, null, ui.imgMark1, ui.txtMark1, ui.boxMy1, ui.boxFoe1, ui.headMy1, ui.headFoe1],
      [ui.row2, ui.line2, ui.imgMark2, ui.txtMark2, ui.boxMy2, ui.boxFoe2, ui.headMy2, ui.headFoe2],
      [ui.row3, ui.line3, ui.imgMark3, ui.txtMark3, ui.boxMy3, ui.boxFoe3, ui.headMy3, ui.headFoe3],
    ] as const;
    const names = [ui.txtNameMy1, ui.txtNameMy2, ui.txtNameMy3, ui.txtNameFoe1, ui.txtNameFoe2, ui.txtNameFoe3];
    const powers = [ui.txtPowerMy1, ui.txtPowerMy2, ui.txtPowerMy3, ui.txtPowerFoe1, ui.txtPowerFoe2, ui.txtPowerFoe3];
    rows.forEach(([row, line, mark, word, boxMy, boxFoe, headMy, headFoe], i) => {
      const bout = i < BattleEndPanel.instance.championIndex ? bouts[i] : undefined;
      row.visible = bout !== undefined;
      if (line) line.visible = row.visible;
      if (!bout) return;
      const isWon = bout.ret === 1;
      mark.skin = outcomePicture(isWon);
      writeOutcome(word, isWon);
      boxMy.gray = !isWon;
      boxFoe.gray = isWon;
      for (const [head, role, place] of [
        [headMy, self, i],
        [headFoe, target, i + 3],
      ] as const) {
        head.setRoleBase(role);
        head.setLv(-1);
        names[place].text = `${role.name}  Lv.${role.lv}`;
        powers[place].text = Utils.getZdlNum((place < 3 ? bout.self : bout.target).zhandouli);
      }
    });
    this.showPoints(param.split('|'));
    timer.once(PATIENCE, this, this.allowClosing);
  }

  override onHide(): void {
    BattleEndPanel.instance.championIndex = 0;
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

  /** What the match has brought: won, the points of both, and what they have changed by. */
  private showPoints([won, own, other, ownChange, otherChange]: string[]): void {
    const { ui } = this;
    const isWon = won === '1';
    const write = (label: Label, points: string, change: string, isWinner: boolean) => {
      const sign = isWinner && change !== '0' ? '+' : '';
      label.text = `${LangManager.getLang('积分')}${points}（${sign}${change}）`;
      label.color = isWinner ? GAIN : LOSS;
    };
    write(ui.txtScoreMy, own, ownChange, isWon);
    write(ui.txtScoreFoe, other, otherChange, !isWon);
    Utils.loadImage(ui.imgXia, `res/image/com/battleEnd/img_xiadi${isWon ? 1 : 2}.png`);
    this.title?.dispose();
    const [name, kind] = [isWon ? 'Win' : 'Lose', GameUnit.TYPE_LANG];
    const title = Utils.playMagic(ui.boxEff, 0, 200, name, Action.ENTER, false, 1, 1, true, kind);
    title.autoDispose = false;
    title.setEnd(this, () => title.play(Action.IDLE, true));
    this.title = title;
  }

  private allowClosing(): void {
    this.ui.boxAll.on(Event.CLICK, this, this.close);
  }

  private showBouts(): void {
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
