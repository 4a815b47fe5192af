/*
 * Shows a general who can be won by finishing tasks in time. The server's answer is kept as told
 * and drawn by render; a claimed task is marked in it at once and the page redrawn, without a new
 * query. The hero's button works only after each task's own prize has been claimed. The handlers
 * at the end pass the server's messages to the single panel.
 */
import { LangManager, type Magic, Utils } from '../../../core';
import { Event, Handler, type Row, view } from '../../../engine';
import { type KingWorldNet, Msg, type ServerFields } from '../../../net';
import { CenterBroadcast, ClaimState, countdown, PanelDefine, PanelManager } from '../../../ui';
import { features } from '../../features';
import { enterPage } from '../EventPage';
import { SingleEvent } from '../SingleEvent';

type Told = ServerFields['GC_PRESENT_KING_WORLD_QUERY'];

const GROUP = PanelDefine.PANEL_ID_103;
/** The number under which the hero is claimed, after those of the tasks. */
const FINAL = 4;

/** Whoever does all that a great general asks for in time wins him over. */
export class KingWorldPanel extends SingleEvent<Told> {
  static readonly instance = new KingWorldPanel();
  uiClass = view('yuying/kingroad/world/KingWorldPanel');
  protected readonly group = GROUP;
  private btnMagic: Magic | null = null;

  override onFirst(): void {
    const { ui } = this;
    this.setDialog();
    ui.list.renderHandler = new Handler(this, this.drawTask);
    ui.btnLook.on(Event.CLICK, this, this.onLook);
    ui.btnGet.on(Event.CLICK, this, this.onGet);
    const prize = Utils.font(LangManager.getLang('额外珍贵奖励'), '#ffcc00', 24);
    ui.txtTip.innerHTML = LangManager.getLangArg('限时内完成任务即可领取{1}！', [prize]);
  }

  /**
   * Ends the button's effect when the panel goes; the next render starts it again if it is still
   * due.
   */
  override onHide(): void {
    this.glow(false);
  }

  /**
   * Runs when the server confirms a claim. It changes the kept answer itself, so the count, the
   * dot and the glow drawn from it all move on together.
   */
  claimed(id: number): void {
    if (!this.told) return;
    const task = this.told.list.find(task => task.id === id);
    if (task) {
      task.state = ClaimState.TAKEN;
      CenterBroadcast.showItem(task.item);
    }
    if (id === FINAL) this.close();
    else if (this.inStage()) this.render(this.told);
  }

  finished(heroReward: ServerFields['GC_PRESENT_KING_WORLD_GETFINAL']['heroReward']): void {
    features.RewardSuccessPanel?.show(GROUP, [heroReward], 0, 0);
    this.close();
  }

  protected override render({ leftTime, list, finalReward, finalState }: Told): void {
    const { ui } = this;
    const [hero] = finalReward;
    ui.role.body = hero?.id ?? '';
    ui.txtHero.text = LangManager.getLang(hero?.abbreviation || hero?.name || '');
    ui.txtCount.text = `(${this.doneCount}/${list.length})`;
    const isTaken = finalState === ClaimState.TAKEN;
    // Disabled only once the hero is taken. Before that a tap must still get through, so that
    // onGet can say that progress is lacking.
    ui.btnGet.disabled = isTaken;
    ui.redGet.visible = this.isDone && !isTaken;
    this.glow(this.isDone && !isTaken);
    ui.list.array = list;
    countdown(ui.txtTime, this.deadline(leftTime), { words: '剩余时间：{1}', end: () => this.over() });
  }

  /**
   * Counts tasks whose prize has been claimed. One that is ready but unclaimed doesn't count, so
   * states 2 and 1 read as (1/2).
   */
  private get doneCount(): number {
    return this.told?.list.filter(({ state }) => state === ClaimState.TAKEN).length ?? 0;
  }

  private get isDone(): boolean {
    return this.doneCount >= (this.told?.list.length ?? 0);
  }

  private glow(isOn: boolean): void {
    // Each render calls this, so without the check a second effect would start over the first.
    if (isOn === (this.btnMagic !== null)) return;
    this.btnMagic?.dispose();
    this.btnMagic = isOn ? Utils.playBtnMagic(this.ui.btnGet) : null;
  }

  private drawTask(row: Row<'yuying/kingroad/world/KingWorldPanel', 'list'>, index: number): void {
    const { id, desc, nowCnt, maxCnt, item, state, panelID }: KingWorldNet = this.told!.list[index];
    row.txtDes.text = desc;
    row.txtCnt.text = `(${nowCnt}/${maxCnt})`;
    row.rewards.show(item, state === ClaimState.TAKEN);
    // The first action claims the prize, the second leads to where the task is done. The panel
    // closes only if goTo reports success.
    row.claim.show(
      state,
      () => this.take(id),
      () => PanelManager.goTo(panelID) && this.close(),
    );
  }

  private onLook(): void {
    const [hero] = this.told?.finalReward ?? [];
    if (hero) Msg.CG_SUIPIAN_HERO_QUERY(hero.id);
  }

  private onGet(): void {
    if (this.isDone) this.take(FINAL);
    else CenterBroadcast.show(LangManager.getLang('进度不足'));
  }
}

const panel = KingWorldPanel.instance;
enterPage(
  panel,
  [GROUP],
  {
    GC_PRESENT_KING_WORLD_QUERY: told => panel.tell(told),
    GC_PRESENT_KING_WORLD_GET: ({ id }) => panel.claimed(id),
    GC_PRESENT_KING_WORLD_GETFINAL: ({ heroReward }) => panel.finished(heroReward),
  },
  () => panel.show(),
);
