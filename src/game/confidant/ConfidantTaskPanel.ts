/*
 * Shows up to five tasks as a row of heads, with the chosen one in detail below. `show` keeps the
 * tapped icon and asks for the list; the answer turns that icon into an index, and `onShow` draws
 * everything from `list` and `index`. A tap on a head moves the index and redraws without asking
 * again. A claim is answered by the same message as the opening request, so both run through one
 * handler.
 */
import { LangManager, Utils } from '../../core';
import { Event, view } from '../../engine';
import { askOnce, type LoveIcon, type LoveTaskNet, Msg } from '../../net';
import { Panel, PanelDefine, PanelManager, signals } from '../../ui';
import { features } from '../features';
import { showRating } from './ratings';

const places = [1, 2, 3, 4, 5] as const;

/** What the player does elsewhere to win confidants. */
export class ConfidantTaskPanel extends Panel {
  static readonly instance = new ConfidantTaskPanel();
  uiClass = view('confidant/ConfidantTaskPanel');

  /**
   * The icon to look for in the next answer. It is null once the player has picked a head himself.
   */
  private icon: LoveIcon | null = null;
  private list: readonly LoveTaskNet[] = [];
  private index = 0;

  /** Opens on the task of this token. */
  show(icon: LoveIcon): void {
    this.icon = icon;
    this.request(() => Msg.CG_BUSINESS_LOVELY_GIVE());
  }

  GC_BUSINESS_LOVELY_GIVE(list: readonly LoveTaskNet[]): void {
    this.list = list;
    // The match is on the first icon's id, not the confidant's. Without a match the index stays
    // where it was.
    const wanted = list.findIndex(({ love }) => love.loveIcon[0]?.id === this.icon?.id);
    if (wanted >= 0) this.index = wanted;
    // A shorter answer can leave the index past the end: index 4 with three tasks goes back to 0.
    if (this.index >= list.length) this.index = 0;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    const { btnGet, btnGo } = this.ui;
    btnGet.on(Event.CLICK, this, () => {
      const { id } = this.list[this.index];
      // The claim is answered with the whole list, and waiting for that message keeps a second tap
      // from sending the claim twice.
      askOnce('GC_BUSINESS_LOVELY_GIVE', () => this.request(() => Msg.CG_BUSINESS_LOVELY_GET(id)));
    });
    btnGo.on(Event.CLICK, this, this.go);
    places.forEach((place, i) => this.ui[`boxHead${place}`].on(Event.CLICK, this, this.select, [i]));
  }

  override onShow(): void {
    const { ui, list } = this;
    places.forEach((place, i) => {
      const task = list[i];
      ui[`boxHead${place}`].visible = task !== undefined;
      // The five boxes are fixed, so those beyond the end of the list are hidden and left
      // unfilled.
      if (!task) return;
      ui[`imgHead${place}`].skin = `res/image/com/confidant/heroHead/${task.love.body}.png`;
      ui[`imgHead${place}`].gray = isWon(task);
      ui[`red${place}`].visible = !isWon(task) && isFull(task);
      ui[`imgChosen${place}`].visible = i === this.index;
    });
    ui.boxTask.visible = list.length > 0;
    ui.boxNone.visible = list.length === 0;
    if (list.length > 0) this.showTask(list[this.index]);
  }

  override onHide(isClosed: boolean): void {
    // Who only goes to do a task finds it again when he comes back.
    if (isClosed) this.index = 0;
    refreshScreens();
    // Its answer opens the list, which must not cover the screen that the player has gone to.
    const loves = PanelManager.getPanel(PanelDefine.PANEL_ID_314);
    if (isClosed && loves?.inStage()) loves.request(() => Msg.CG_BUSINESS_LOVELY_QUERY());
  }

  private go(): void {
    const { panelID } = this.list[this.index];
    const screen = PanelManager.getPanel(panelID);
    // A task may belong to the screen that already lies below. Closing this dialog is then enough
    // to uncover it.
    if (screen?.inStage()) this.close();
    else PanelManager.open(panelID);
  }

  private select(index: number): void {
    this.index = index;
    // The player's own choice holds from now on.
    this.icon = null;
    this.onShow();
  }

  private showTask(task: LoveTaskNet): void {
    const { ui } = this;
    const { love, desc } = task;
    // A task without an icon reads (0/0). `isFull` is false for it, so it offers the way there and
    // no claim.
    const { cur = 0, max = 0 } = love.loveIcon[0] ?? {};
    showRating(ui.imgRating, ui.txtRating, love.rating);
    ui.txtName.text = love.name;
    const { good, open } = signals();
    const progress = Utils.font(`(${cur}/${max})`, isFull(task) ? good : open, 24);
    ui.txtTask.innerHTML = LangManager.getLang(desc) + Utils.SPACE + Utils.SPACE + progress;
    // The two buttons and the text exclude one another: 5/5 can be claimed, 4/5 leads on, and a
    // won confidant shows the text whatever the count.
    ui.btnGet.visible = !isWon(task) && isFull(task);
    ui.btnGo.visible = !isWon(task) && !isFull(task);
    ui.txtWon.visible = isWon(task);
    ui.figure.body = `confidant/${love.icon}`;
  }
}

const isWon = ({ love }: LoveTaskNet) => love.status === 1;
/**
 * The length is tested first, as an empty list has no first icon to read.
 */
const isFull = ({ love: { loveIcon } }: LoveTaskNet) => loveIcon.length > 0 && loveIcon[0].cur >= loveIcon[0].max;

/** Screens whose love icons have changed meanwhile ask anew. */
function refreshScreens(): void {
  // Screens are looked up with `?.`, so one that is not registered or not on the stage is passed
  // over.
  const { HuanjingTowerPanel: tower } = features;
  if (tower?.inStage()) tower.show(tower.camp);
  if (features.KingWarMainPanel?.inStage()) features.KingWarMainPanel.show();
  if (features.QunYingJJPanel?.inStage()) Msg.CG_JJC_QUERY();
  if (PanelManager.getPanel(PanelDefine.PANEL_ID_86)?.inStage()) Msg.CG_DRILL_SEC();
  if (features.ZhengZhanPanel?.inStage()) Msg.CG_BATTLE_QUERY();
}

declare global {
  interface Features {
    ConfidantTaskPanel: ConfidantTaskPanel;
  }
}

features.ConfidantTaskPanel = ConfidantTaskPanel.instance;
