/*
 * Shows one kind of daily copy at a time and lets the player fight, sweep or buy challenges. Data
 * goes round by the server: show() and the tabs only ask, and GC_COPY_CHALLENGE_QUERY stores the
 * answer in the fields before anything is drawn from them. Later messages about sweeps, purchases
 * and dots change single fields and redraw just the parts that depend on them. Kinds count from 1,
 * while tabs and dots count from 0, hence the steps of one between them.
 */
import { CombatDefine, HelpDefine, Hero, LangManager, MySoundManager, RoleAttr, Utils } from '../../core';
import { Event, Handler, view } from '../../engine';
import { askOnce, type CopyChallengeData, DOUBLE_TAP, type Handlers, Msg } from '../../net';
import { CommonHelpPanel, countdown, Panel, PanelDefine, PanelManager, type RapidScrollView, rapidList } from '../../ui';
import { features } from '../features';
import { reach } from '../openScreen';
import { CopyBuyPanel } from './CopyBuyPanel';

type Answer = Parameters<Handlers['CopyHandler']['GC_COPY_CHALLENGE_QUERY']>;

const kinds: Record<number, [name: string, help: number]> = {
  1: ['银两副本', HelpDefine.HELP_MISC_19],
  2: ['进阶副本', HelpDefine.HELP_MISC_20],
  3: ['武将副本', HelpDefine.HELP_MISC_21],
  4: ['兵符副本', HelpDefine.HELP_MISC_21],
};

/** Of the numbers of the difficulties; the last one for all further ones. */
const colors = ['#e1ffee', '#ffe1cf', '#edf0ff', '#e1f7ff', '#edf0ff', '#fef7c8'];
/**
 * Height of a row in the scene and the space between two rows; showList() needs both to find where
 * a row begins.
 */
const ROW = 152;
const GAP = 8;

/** Four copies for what a player always lacks, each in several difficulties. */
export class CopyDailyPanel extends Panel {
  static readonly instance = new CopyDailyPanel();
  static readonly TYPE1 = 1;
  static readonly TYPE2 = 2;
  uiClass = view('copy/CopyDailyPanel');

  private type = 0;
  private leftCnt = 0;
  private maxCnt = 0;
  /**
   * Local time in milliseconds, or 0 when no refresh is ahead.
   */
  private refreshAt = 0;
  private difficulties: readonly CopyChallengeData[] = [];
  /**
   * By kind less one; a dot shows where the value is 1.
   */
  private redList: number[] = [];
  /** The difficulty that suits the player. */
  private best = 0;
  private list!: RapidScrollView<CopyChallengeData>;

  /** Opens when the answer comes: on the kind that was shown last, unless it is told. */
  show(type = 0): void {
    // A kind given by the caller wins, then the one shown last, then the first: show(2) asks for
    // 2, and a bare show() after kind 3 asks for 3.
    this.request(() => Msg.CG_COPY_CHALLENGE_QUERY(type || this.type || CopyDailyPanel.TYPE1));
  }

  GC_COPY_CHALLENGE_QUERY(...[copyType, nextRefreshTime, leftCnt, maxCnt, list, redList]: Answer): void {
    this.type = copyType;
    // The answer gives seconds from now. Kept as a point in time, they stay right however late the
    // panel is drawn.
    this.refreshAt = nextRefreshTime > 0 ? Date.now() + nextRefreshTime * 1000 : 0;
    this.leftCnt = leftCnt;
    this.maxCnt = maxCnt;
    this.difficulties = list;
    // A copy of its own, since GC_COPY_CHALLENGE_RED writes into it.
    this.redList = [...redList];
    this.showAnswer();
  }

  GC_COPY_CHALLENGE_SAODANG(copyType: number, _copyID: number, leftCnt: number): void {
    // This message brings no maximum, so the known one is passed on; setCount() drops the message
    // anyway if it concerns another kind.
    this.setCount(copyType, leftCnt, this.maxCnt);
  }

  GC_COPY_CHALLENGE_RED(copyType: number, isRed: number): void {
    this.redList[copyType - 1] = isRed;
    if (this.inStage()) this.showDots();
  }

  GC_COPY_BUY_CHALLENGE_CNT(copyType: number, leftCnt: number, maxCnt: number): void {
    // A purchase may raise the maximum too, so both numbers are taken over. The dialog stays open
    // after the order and is closed here, once the answer has come.
    this.setCount(copyType, leftCnt, maxCnt);
    if (CopyBuyPanel.instance.inStage()) CopyBuyPanel.instance.close();
  }

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    ui.boxTab.selectHandler = new Handler(this, this.onTab);
    ui.boxAdd.on(Event.CLICK, this, this.askPrice);
    ui.btnHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(kinds[this.type][1]));
    this.list = rapidList(
      ui.listPanel,
      { spacingY: GAP, paddingTop: 8, paddingBottom: 20 },
      {
        ItemBg2: ({ imgDiff, imgRecom }, { level }: CopyChallengeData) => {
          imgDiff.skin = `res/image/com/copy/${Math.min(level, colors.length)}.png`;
          imgRecom.visible = level === this.best;
        },
        ItemLabel: ({ txtIndex, txtZdl, txtRecom }, { level, zhandouliNeed }) => {
          txtIndex.text = level;
          // Level 7 gives min(7, 6) - 1 = 5, the last colour. The pennant is capped by the same
          // length, so there must be as many pictures as colours.
          txtIndex.color = colors[Math.min(level, colors.length) - 1];
          txtZdl.text = LangManager.getLang('战力：') + Utils.getZdlNum(zhandouliNeed);
          txtRecom.visible = level === this.best;
        },
        ItemGrid: ({ gridPanel }, { reward, randomReward }) => {
          gridPanel.show([...reward, ...randomReward]);
          // Random rewards stand behind the fixed ones: with two fixed, the first random one is
          // cell 2. Only these get the mark of chance.
          randomReward.forEach((_, i) => {
            const [, , info] = gridPanel.line.getItemListByIndex(reward.length + i);
            info?.setTopLeftImage(LangManager.getPath('common/image_gailv.png'), 1, 4, -4);
          });
        },
        // The row's own level is renamed to number, because level() in here is the module's
        // function for the player's level.
        ItemBtn: ({ btnCombat, btnSd }, { id, level: number, lvNeed, saodang }) => {
          const isOpen = level() >= lvNeed;
          // Sweeping takes the place of the fight only in a difficulty that is open and allows it.
          btnSd.visible = isOpen && saodang !== 0;
          btnCombat.visible = !btnSd.visible;
          // At level 40 a difficulty that needs 50 shows 50级 on a disabled button instead of the
          // call to fight.
          btnCombat.label = isOpen ? '挑战' : LangManager.getLangArg('{1}级', [lvNeed]);
          btnCombat.disabled = !isOpen || this.leftCnt <= 0;
          btnSd.disabled = this.leftCnt <= 0;
          btnCombat.on(Event.CLICK, this, this.fight, [id]);
          btnSd.on(Event.CLICK, this, this.sweep, [id]);
          // Tutorials point at the one that suits the player.
          if (number === this.best) Object.assign(ui, { 0: btnCombat });
        },
      },
    );
  }

  override onShow(): void {
    const { ui, type } = this;
    ui.boxTab.selectedIndex = type - 1;
    // An answer must have set the type before this runs, as there is no kind 0 to take a name
    // from.
    const [name] = kinds[type];
    ui.imgBanner.skin = `res/image/com/copy/bg_banner${type}.jpg`;
    ui.txtName.text = name;
    countdown(ui.txtTime, this.refreshAt, { words: '倒计时：{1}', format: Utils.toClockHMS, box: ui.boxTime });
    this.showDots();
    this.showCount();
    this.showList();
  }

  /** There are new challenges. */
  protected override onNewDay(): void {
    this.show();
  }

  private showDots(): void {
    const { red0, red1, red2, red3 } = this.ui;
    [red0, red1, red2, red3].forEach((dot, i) => {
      dot.visible = this.redList[i] === 1;
    });
  }

  private showCount(): void {
    this.ui.txtLeftCnt.text = `${this.leftCnt}/${this.maxCnt}`;
  }

  /** From the hardest one on that the player may enter. */
  private showList(): void {
    // With needs of 20, 40 and 50, a player of level 40 gets index 1. Below the first need the
    // index is -1, so best becomes 0 and the list starts at the top.
    const index = this.difficulties.findLastIndex(({ lvNeed }) => lvNeed <= level());
    this.best = this.difficulties[index]?.level ?? 0;
    this.list.updateView([...this.difficulties]);
    // Each row takes 152 + 8 = 160, so index 1 scrolls to 160.
    this.list.toScrollPos(0, Math.max(index, 0) * (ROW + GAP));
  }

  private setCount(copyType: number, leftCnt: number, maxCnt: number): void {
    // The player may have gone on to another kind meanwhile.
    if (!this.inStage() || copyType !== this.type) return;
    this.leftCnt = leftCnt;
    this.maxCnt = maxCnt;
    this.showCount();
    // The buttons in the rows depend on the count, so they are drawn anew without moving the list.
    this.list.updateItem();
  }

  /** The tab stays where it is until the answer has come. */
  private onTab(index: number): void {
    const shown = this.type - 1;
    // Does nothing for the kind on show, so setting the tab back below cannot lead to another
    // request.
    if (index === shown) return;
    this.ui.boxTab.selectedIndex = shown;
    this.request(() => Msg.CG_COPY_CHALLENGE_QUERY(index + 1));
  }

  private fight(id: number): void {
    reach(features.ZZTeamShapePanel, editor => editor.show(CombatDefine.COMBAT_TYPE4, String(id)));
  }

  private sweep(id: number): void {
    // Of two quick taps only the first is sent, so one sweep is not paid for twice.
    askOnce('GC_COPY_CHALLENGE_SAODANG', () => Msg.CG_COPY_CHALLENGE_SAODANG(id), DOUBLE_TAP);
  }

  private askPrice(): void {
    MySoundManager.playOnClickSound();
    // The request belongs to the dialog, because the answer with the price goes there and not to
    // this panel.
    CopyBuyPanel.instance.request(() => Msg.CG_COPY_BUY_CHALLENGE_QUERY(this.type));
  }
}

/**
 * Read at every call, so rows drawn after a level-up follow the new level.
 */
const level = () => Hero.getAttr(RoleAttr.LEVEL);

PanelManager.register([PanelDefine.PANEL_ID_8051], CopyDailyPanel.instance);
