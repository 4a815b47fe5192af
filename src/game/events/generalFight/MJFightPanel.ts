/*
 * Shows the stage the player has to fight next and leads him to the line-up for it. The server's
 * message comes in through tell and is drawn by render, which remembers the stage for the button.
 * Apart from that, the panel keeps the time until which the player rests after a defeat, and a
 * timer writes it on the button each second while the page is open.
 */
import { CombatDefine, LangManager, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import type { MingJiangFightInfo, ServerFields } from '../../../net';
import { CenterBroadcast, countdown, PanelDefine } from '../../../ui';
import { features } from '../../features';
import { reach } from '../../openScreen';
import { EventPage, enterPage } from '../EventPage';

type Stages = ServerFields['GC_ABS_ACT_MING_JIANG_FIGHT_QUERY'];

// The states of a stage. All others have not been reached yet.
const OPEN = 1;
const DONE = 2;

/**
 * The result of a fight, not a state: it merely has the same number as DONE.
 */
const LOST = 2;
const SECOND = 1000;
/** After a defeat the player has to wait for so long. */
const REST = 10 * SECOND;

/** Famous generals, whom the player fights one after another. */
export class MJFightPanel extends EventPage<Stages> {
  static readonly instance = new MJFightPanel();
  uiClass = view('yuying/kaifu/MJFightPanel');

  /**
   * The stage on show, set by render. It is undefined until the first message, or when that has no
   * stages.
   */
  private stage: MingJiangFightInfo | undefined;
  private restsUntil = 0;

  GC_ABS_ACT_MING_JIANG_FIGHT_QUERY(leftTime: number, panelID: number, ad: number, infos: MingJiangFightInfo[]): void {
    this.tell({ leftTime, panelID, ad, infos });
  }

  /** Called when the result of a fight closes. */
  getFightResult(result: number): void {
    // A victory also ends a rest that is still running.
    this.restsUntil = result === LOST ? Date.now() + REST : 0;
  }

  override onFirst(): void {
    this.ui.btnFight.on(Event.CLICK, this, this.fight);
  }

  override onShow(): void {
    this.whileShown(SECOND, () => this.showRest());
    // The timer first fires after a second, so the label is set here for the time before.
    this.showRest();
    super.onShow();
  }

  /** A fight changes the stages: what was shown before it is not to be fought again. */
  override onHide(): void {
    this.told = null;
  }

  protected override render({ infos, leftTime }: Stages): void {
    const { ui } = this;
    // Sorts a copy, because sort would reorder the array inside the message.
    const stages = [...infos].sort((a, b) => a.id - b.id);
    const open = stages.findIndex(({ state }) => state === OPEN);
    // With the states 2, 2, 1, 0, 0 the third stage is shown as 3/5. If none is open, it is the
    // last one. An empty list gives -1 and so no stage, which the ?. below allows for.
    const index = open < 0 ? stages.length - 1 : open;
    this.stage = stages[index];
    ui.txtStage.text = LangManager.getLangArg('第{1}关', [`${index + 1}/${stages.length}`]);
    ui.txtPower.text = Utils.getZdlNum(this.stage?.zhandouli ?? 0);
    ui.rewards.show(this.stage?.reward ?? []);
    ui.btnFight.visible = this.stage?.state !== DONE;
    ui.imgDone.visible = this.stage?.state === DONE;
    countdown(ui.txtTime, this.deadline(leftTime), { words: `${LangManager.getLang('剩余时间：')}{1}` });
  }

  private get rest(): number {
    // Rounds up, so 4.2 seconds show as 5 and the button is free only when the time is really
    // over.
    return Math.ceil(Math.max(this.restsUntil - Date.now(), 0) / SECOND);
  }

  private showRest(): void {
    this.ui.btnFight.label = this.rest > 0 ? `${this.rest}s` : '挑战';
  }

  /**
   * Checks the rest again instead of trusting the label, which can be up to a second old.
   */
  private fight(): void {
    const { stage, rest } = this;
    if (!stage) return;
    if (rest > 0) CenterBroadcast.show(LangManager.getLangArg('{1}s后可挑战', [rest]));
    else reach(features.ZZTeamShapePanel, editor => editor.show(CombatDefine.COMBAT_TYPE38, String(stage.id)));
  }
}

declare global {
  interface Features {
    MJFightPanel: MJFightPanel;
  }
}

const page = MJFightPanel.instance;
// Makes the panel reachable for code that does not import it.
features.MJFightPanel = page;
enterPage(page, [PanelDefine.PANEL_ID_270], { GC_ABS_ACT_MING_JIANG_FIGHT_QUERY: stages => page.tell(stages) });
