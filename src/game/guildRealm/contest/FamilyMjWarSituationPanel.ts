/*
 * Asks the server how one way stands and draws the answer as two columns of teams, or as our
 * column beside a picture of victory or defeat. show sends the query; the answer handler stores
 * the way and both guilds before showAnswer, because onShow, the row renderers and the report
 * button read them from the instance. A change of tab goes through show again, so the old way's
 * teams stay in view until the new answer comes.
 */
import { GameUnit, LangManager, type Magic, MySoundManager, Utils } from '../../../core';
import { Event, Handler, view } from '../../../engine';
import { Msg, UnionTerrLogbuch } from '../../../net';
import { CenterBroadcast, Panel } from '../../../ui';
import { features } from '../../features';
import { showRival } from '../../guild/battle/showRival';
import type { FamilyMjWarSituationItem } from './FamilyMjWarSituationItem';
import './FamilyMjWarSituationItem';
import { MjFightDetail } from './MjFightDetail';

const VICTORY = '10100';
const DEFEAT = '10101';

/** How both guilds stand on a way, team by team. */
export class FamilyMjWarSituationPanel extends Panel {
  static readonly instance = new FamilyMjWarSituationPanel();
  uiClass = view('familyMj/FamilyMjWarSituationPanel');

  /** The tab that is seen, from 0 on. */
  lastWayTag = 0;
  private guilds = [new UnionTerrLogbuch(), new UnionTerrLogbuch()];
  private resultEffect: Magic | null = null;

  /** Opens when the answer comes. */
  show(way: number): void {
    this.request(() => Msg.CG_UNION_TERR_WAR_LOGBUCH_QUERY(way));
  }

  GC_UNION_TERR_WAR_LOGBUCH_QUERY(way: number, own: UnionTerrLogbuch, rival: UnionTerrLogbuch): void {
    this.lastWayTag = way - 1;
    this.guilds = [own, rival];
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    ui.tab.selectHandler = new Handler(this, this.onTab);
    ui.btn_zhankuang.on(Event.CLICK, this, this.onReport);
    // The handlers look up this.guilds at each call, since an answer puts new objects there; a
    // guild captured here would keep its first nowIndex.
    [ui.list1, ui.list2].forEach((list, side) => {
      list.renderHandler = new Handler(this, (item: FamilyMjWarSituationItem, index: number) =>
        item.setData(list.array[index], this.guilds[side].nowIndex),
      );
    });
  }

  override onShow(): void {
    const { ui } = this;
    ui.tab.selectedIndex = this.lastWayTag;
    const [own, rival] = this.counts;
    // A negative count is taken as none. With 2 teams against 0 the way is decided; with 2 against
    // 1 or 0 against 0 it is not, and the last case shows noGrab.
    const isDecided = own > 0 !== rival > 0;
    const isEmpty = own <= 0 && rival <= 0;
    ui.list2.visible = !isDecided;
    ui.imgXiaDi.visible = ui.fontResult.visible = isDecided;
    ui.imgVsDi.visible = !isDecided && !isEmpty;
    ui.noGrab.visible = isEmpty;
    this.guilds.forEach(({ bannerID, name, svrName: server, teamList }, i) => {
      showRival(ui, i === 0 ? 1 : 2, { bannerID, name, server, count: `${this.counts[i]}/${teamList.length}` });
    });
    ui.list1.array = this.teamsOf(0);
    ui.list2.array = this.teamsOf(1);
    this.showResult(isDecided, own > 0);
  }

  override onHide(): void {
    this.resultEffect?.dispose();
    this.resultEffect = null;
  }

  /** Teams left on the way. */
  private get counts(): number[] {
    return this.guilds.map(({ teamCnt }) => teamCnt[this.lastWayTag] ?? 0);
  }

  /** Both begin where they meet. */
  private teamsOf(side: number) {
    // Sorted on a copy, so teamList keeps its order. With indices 1 to 3 our column runs 3, 2, 1
    // and the rival's 1, 2, 3.
    return [...this.guilds[side].teamList].sort((a, b) => (side === 0 ? b.index - a.index : a.index - b.index));
  }

  private showResult(isDecided: boolean, isWon: boolean): void {
    // A new answer can redraw the open panel, so the effect of the last drawing is disposed of
    // first. Whatever onHide does therefore also happens at each redraw.
    this.onHide();
    if (!isDecided) return;
    const { fontResult } = this.ui;
    fontResult.skin = `res/image/com/familyMj/gh_img_${isWon ? 'shengli' : 'shibai'}.jpg`;
    const x = fontResult.width / 2;
    const y = fontResult.height / 2;
    const effect = isWon ? VICTORY : DEFEAT;
    this.resultEffect = Utils.playMagic(fontResult, x, y, effect, undefined, false, 0.58, 1, true, GameUnit.TYPE_LANG);
    this.resultEffect.autoDispose = false;
  }

  private onTab(index: number): void {
    // onShow sets the tab too, when lastWayTag already has that index. Without this check an
    // answer that moves the tab would send its own query again.
    if (index === this.lastWayTag) return;
    MySoundManager.playUISound('page');
    this.lastWayTag = index;
    this.show(index + 1);
  }

  private onReport(): void {
    if (this.guilds.every(({ teamList }) => teamList.length > 0)) MjFightDetail.instance.show(this.lastWayTag + 1);
    else CenterBroadcast.show(LangManager.getLang('此路无战斗'));
  }
}

declare global {
  interface Features {
    FamilyMjWarSituationPanel: FamilyMjWarSituationPanel;
  }
}

features.FamilyMjWarSituationPanel = FamilyMjWarSituationPanel.instance;
