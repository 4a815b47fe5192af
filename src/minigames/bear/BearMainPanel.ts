/*
 * Loads the pictures of the bear game, then hands one box on from page to page. A complete load
 * builds the start page; showTipsPage and createGameMain build the other two, and each is given
 * the pages before it, so they must be called in that order. The current pages sit in static
 * fields, which clear empties before a new play and whenever the panel is hidden.
 */
import { MassLoader } from '../../core';
import { Event, Handler, type Sprite, view } from '../../engine';
import { LoadingPanel, offerRetry, Panel } from '../../ui';
import { enlargeExit, leaveGame, offerExit } from '../hub/exit';
import { gameManage } from './gameManage';
import { files } from './parts';
import { startPage } from './startPage';
import { TipPage } from './TipPage';

/** A bear leaps from floe to floe up to an island. Three pages follow one another in one box. */
export class BearMainPanel extends Panel {
  static readonly instance = new BearMainPanel();
  static box: Sprite;
  static startPage_s: startPage | null = null;
  static tipsPage: TipPage | null = null;
  static gameMainPage: gameManage | null = null;

  uiClass = view('MiniGame/BearGame/Main');
  override res = ['MiniGame/BearGame'];

  show(): void {
    if (!this.inStage()) this.open();
  }

  override onFirst(): void {
    this.setFull();
    const { box, btnSkip, btnBack, btnBack2 } = this.ui;
    BearMainPanel.box = box;
    enlargeExit(btnSkip);
    btnBack.on(Event.CLICK, this, this.restart);
    btnBack2.on(Event.CLICK, this, this.restart);
  }

  override onShow(): void {
    offerExit(this, this.ui.btnSkip);
    this.loadingRes();
  }

  override onHide(): void {
    this.clear();
  }

  loadingRes(): void {
    MassLoader.load(files, Handler.create(this, this.onLoaded));
  }

  private onLoaded(isComplete: boolean): void {
    // The player may have left while the pictures were loading; then no page may be built in the
    // closed panel.
    if (!this.inStage()) return;
    if (isComplete) this.initGame();
    else offerRetry('资源加载失败，请重试', () => this.loadingRes());
  }

  initGame(): void {
    LoadingPanel.instance.close();
    this.clear();
    BearMainPanel.startPage_s = new startPage(this);
  }

  showTipsPage(): void {
    BearMainPanel.tipsPage = new TipPage(this, BearMainPanel.startPage_s!);
  }

  createGameMain(): void {
    BearMainPanel.gameMainPage = new gameManage(this, BearMainPanel.startPage_s!, BearMainPanel.tipsPage!);
    BearMainPanel.gameMainPage.initGame();
  }

  showFailView(): void {
    this.ui.boxFail.visible = true;
  }

  showWinView(): void {
    this.ui.boxWin.visible = true;
  }

  restart(): void {
    this.initGame();
  }

  /** On to the login. */
  onSkip(): void {
    leaveGame(this);
  }

  /** Ends every step of the pages, and takes away all that they drew. */
  private clear(): void {
    this.ui.boxFail.visible = this.ui.boxWin.visible = false;
    // Pages go before the nodes in the box, since their steps still move those nodes.
    for (const page of [BearMainPanel.startPage_s, BearMainPanel.tipsPage, BearMainPanel.gameMainPage]) page?.destroy();
    BearMainPanel.startPage_s = BearMainPanel.tipsPage = BearMainPanel.gameMainPage = null;
    // Loops over a copy, so that nodes leaving the box cannot make the loop skip others.
    for (const node of [...BearMainPanel.box.children]) node.destroy();
  }
}
