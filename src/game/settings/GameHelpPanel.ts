/*
 * Shows three tabs: topics of advice from the server, fixed first steps, and saved battles.
 * Opening the panel or changing the tab sends a request, and the `GC_` methods take the answers,
 * which are kept in fields so that they may come before the panel is built. A tap on a topic swaps
 * the list for its text, and the back row swaps them again.
 */
import { LangManager, MySoundManager } from '../../core';
import { Event, Handler, view } from '../../engine';
import { type CombatVideoData, type Handlers, Msg } from '../../net';
import { Panel, type RapidScrollView, rapidList } from '../../ui';
import { features } from '../features';
import './CombatRecordItem';

/**
 * Taken from the handler's own signature, so it follows the message if that changes.
 */
type Topic = Parameters<Handlers['SettingHandler']['GC_STRATEGY_QUERY']>[0][number];

/**
 * Positions of the tabs, which must match the labels in the scene and the order of `views` in
 * `onTab`.
 */
const TOPICS = 0;
const RECORDS = 2;

/** Advice from the server, the first steps, and the battles that the player has saved. */
export class GameHelpPanel extends Panel {
  static readonly instance = new GameHelpPanel();
  uiClass = view('roleInfo/GameHelpPanel');

  allStrategys: readonly Topic[] = [];
  private records: readonly CombatVideoData[] = [];
  /** The next showing begins with the records. */
  private showRec = false;
  /** The one that the player reads, or is about to. */
  private topic = 0;
  private topics!: RapidScrollView<Topic>;

  showVideoRecord(): void {
    this.showRec = true;
    this.open();
  }

  GC_STRATEGY_QUERY(list: readonly Topic[]): void {
    // Kept even if the panel has not been built; `onTab` draws the list when it shows.
    this.allStrategys = list;
    this.showTopics();
  }

  GC_EXPLAIN_DETAIL(id: number, _title: string, content: string): void {
    // The player may have gone on to another one.
    if (!this.initFlag || id !== this.topic) return;
    this.readTopic(true);
    this.ui.txtDetail.innerHTML = LangManager.getLang(content);
    this.ui.panelDetail.scrollTo(0, 0);
  }

  GC_COMBAT_VIDEO_QUERY(list: readonly CombatVideoData[]): void {
    // Copied first, because `sort` works in place and the list is readonly. The latest battle
    // comes first.
    this.records = [...list].sort((a, b) => b.combatTime - a.combatTime);
    if (this.initFlag) this.ui.listVideo.array = [...this.records];
  }

  override onFirst(): void {
    this.setDialog();
    const { tab, btnBack, panelTopics, listVideo } = this.ui;
    tab.selectHandler = new Handler(this, this.onTab);
    btnBack.on(Event.CLICK, this, () => {
      MySoundManager.playOnClickSound();
      this.readTopic(false);
    });
    // The list is given a copy of `records` in the same order, so the row's index finds the right
    // battle.
    listVideo.renderHandler = new Handler(this, (row: (typeof listVideo.cells)[number], index: number) =>
      row.setData(this.records[index]),
    );
    // The keys are the layer names in the scene's template. Two topics with the gap take 266 + 7 +
    // 266 = 539 of the 576 in width.
    this.topics = rapidList(
      panelTopics,
      { spacingX: 7, spacingY: 10, paddingTop: 2, paddingBottom: 2 },
      {
        ItemBg: ({ imgBg }, topic: Topic) => void imgBg.on(Event.CLICK, this, this.choose, [topic]),
        ItemLabel: ({ txtName }, { name }) => void (txtName.text = name),
      },
    );
  }

  override onShow(): void {
    // Topics are asked for while there are none; the battles are asked for at each visit to their
    // tab, since they change as the player saves and deletes.
    if (this.allStrategys.length === 0) Msg.CG_STRATEGY_QUERY();
    this.readTopic(false);
    const index = this.showRec ? RECORDS : TOPICS;
    // Used up by this showing, so that the next plain `open` begins with the topics.
    this.showRec = false;
    // Setting the index it already has would not call the handler, so `onTab` is called directly.
    // Asked for the records with tab 2 still selected, the panel thus fetches them anew.
    if (this.ui.tab.selectedIndex === index) this.onTab(index);
    else this.ui.tab.selectedIndex = index;
  }

  private onTab(index: number): void {
    const views = [this.ui.boxHelp, this.ui.boxExplain, this.ui.boxVideo];
    for (const [i, view] of views.entries()) view.visible = i === index;
    if (index === RECORDS) Msg.CG_COMBAT_VIDEO_QUERY();
    this.showTopics();
  }

  private showTopics(): void {
    if (this.initFlag) this.topics.updateView([...this.allStrategys], 'top');
  }

  private choose({ id, name }: Topic): void {
    MySoundManager.playOnClickSound();
    // Set before the request goes out, because `GC_EXPLAIN_DETAIL` drops an answer whose id
    // differs.
    this.topic = id;
    this.ui.txtTopic.text = name;
    // Until the answer comes, the text of the topic read before would stand under the new title.
    this.ui.txtDetail.innerHTML = '';
    this.readTopic(true);
    Msg.CG_EXPLAIN_DETAIL(id);
  }

  /** Shows the text of a topic in place of the list, or the list again. */
  private readTopic(isRead: boolean): void {
    this.ui.boxDetail.visible = isRead;
    this.ui.panelTopics.visible = !isRead;
  }
}

declare global {
  interface Features {
    GameHelpPanel: GameHelpPanel;
  }
}

features.GameHelpPanel = GameHelpPanel.instance;
