import { HelpDefine, LangManager, Utils } from '../../../core';
import { Event, Handler, view } from '../../../engine';
import { askOnce, hear, ItemData, Msg, type ServerFields, type THEMETOKEN_REWARD_INFO, type THEMETOKEN_TASK } from '../../../net';
import {
  byClaim,
  CenterBroadcast,
  ClaimState,
  CommonHelpPanel,
  countdown,
  Panel,
  PanelDefine,
  PanelManager,
  type RapidScrollView,
  rapidList,
  showClaimed,
  writeProgress,
} from '../../../ui';
import { features } from '../../features';
import { ThemeQOBPanel } from './ThemeQOBPanel';

type Levels = ServerFields['GC_THEMETOKEN_REWARD_QUERY'];
type Tasks = ServerFields['GC_THEMETOKEN_TASK_QUERY'];

const { PANEL_ID_208 } = PanelDefine;
const REWARD = 0;
const BOUGHT = 1;
const FREE_TAKEN = 2;
const ALL_TAKEN = 3;
const LOCK = 'res/image/com/grid/image_lock2.png';
/** Of the way from the middle of a row to that of the next. */
const HALF = 67;

type Step = 'lacks' | 'claims' | 'unlocks' | 'done';

/** What a level offers, by its state: without the paid tier, and with it. */
const steps: readonly (readonly [free: Step, paid: Step])[] = [
  ['lacks', 'lacks'],
  ['claims', 'claims'],
  ['unlocks', 'claims'],
  ['done', 'done'],
];

/** The two rewards of each level. */
const claimsOf = (levels: readonly THEMETOKEN_REWARD_INFO[], isPaid: boolean) =>
  levels.flatMap(({ id, status, rewardFree, rewardLock }) => {
    const paid = status === ALL_TAKEN ? ClaimState.TAKEN : ClaimState.READY;
    return [
      { id: `free${id}`, state: Math.min(status, ClaimState.TAKEN), items: rewardFree },
      { id: `paid${id}`, state: isPaid && status > 0 ? paid : ClaimState.OPEN, items: rewardLock },
    ];
  });

/** A pass that lasts some days: tasks bring tokens, and with these its levels are reached. */
export class ThemeTokenPanel extends Panel {
  static readonly instance = new ThemeTokenPanel();
  uiClass = view('yuying/themeToken/ThemeTokenPanel');

  /** -1 until the server has named the event. */
  actID = -1;
  buyQOB = 0;

  private type = REWARD;
  private adItem = new ItemData();
  private needs: readonly number[] = [];
  /** As they were told last: what was ready then, and is taken now, has just been claimed. */
  private toldLevels: ReturnType<typeof claimsOf> = [];
  private toldTasks: readonly THEMETOKEN_TASK[] = [];
  /** The levels are shown from the first one on when they arrive. */
  private isNew = true;
  private levels!: RapidScrollView<THEMETOKEN_REWARD_INFO>;
  private tasks!: RapidScrollView<THEMETOKEN_TASK>;

  /** Opens when the server has named the event. */
  show(type = REWARD): void {
    this.type = type;
    this.request(() => Msg.CG_YUNYING_GROUP_LIST(PANEL_ID_208));
  }

  GC_YUNYING_GROUP_LIST(_panelID: number, list: readonly { id: number }[]): void {
    if (list.length === 0) {
      if (!this.inStage()) CenterBroadcast.notYet();
      return;
    }
    this.actID = list[0].id;
    // It may be open at another page than the one asked for.
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    ui.btnRule.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_90));
    ui.btnQOB.on(Event.CLICK, this, () => ThemeQOBPanel.instance.show(this.buyQOB));
    ui.tab.selectHandler = new Handler(this, this.onTab);
    this.levels = rapidList(
      ui.panelLevels,
      { spacingY: 10 },
      {
        ItemNeed: ({ imgLevel, txtNeed }, { needProcess }: THEMETOKEN_REWARD_INFO) => {
          imgLevel.skin = `res/image/com/theme/level${Number(this.adItem.cnt >= needProcess)}.png`;
          txtNeed.text = needProcess;
        },
        ItemRewards: ({ free, paid }, { rewardFree, rewardLock, status }) => {
          free.show(rewardFree, status === FREE_TAKEN || status === ALL_TAKEN);
          paid.show(rewardLock, status === ALL_TAKEN);
          if (this.buyQOB !== BOUGHT)
            rewardLock.forEach((_, i) => {
              paid.line.getItemListByIndex(i)[2]?.setLock(true, LOCK);
            });
        },
        ItemButton: ({ claim }, level) => {
          const step = this.stepOf(level);
          claim.show(
            step === 'unlocks' ? ClaimState.OPEN : step === 'done' ? ClaimState.TAKEN : ClaimState.READY,
            () => this.claim(level),
            () => PanelManager.open(PanelDefine.PANEL_ID_212, [this.buyQOB]),
          );
          // Grey, but not deaf: a tap tells what is lacking.
          claim.btnGet.gray = step === 'lacks';
          claim.red.visible = step === 'claims';
        },
        ItemRail: ({ boxUp, boxDown, imgUp, imgDown }, _, index) => {
          boxUp.visible = index > 0;
          boxDown.visible = index < this.needs.length - 1;
          imgUp.height = HALF * Math.max(this.wayTo(index) * 2 - 1, 0);
          imgDown.height = HALF * Math.min(this.wayTo(index + 1) * 2, 1);
        },
      },
    );
    this.tasks = rapidList(
      ui.panelTasks,
      { spacingY: 8 },
      {
        ItemText: ({ txtDesc, txtProgress }, { desc, curCnt, maxCnt }: THEMETOKEN_TASK) => {
          txtDesc.text = desc;
          writeProgress(txtProgress, curCnt, maxCnt);
        },
        ItemRewards: ({ rewards }, { reward, status }) => rewards.show(reward, status === ClaimState.TAKEN),
        ItemButton: ({ claim }, { id, status, panelID }) =>
          claim.show(
            status,
            () => this.claimTask(id),
            () => PanelManager.goTo(panelID) && this.close(),
          ),
      },
    );
  }

  override onShow(): void {
    const { tab } = this.ui;
    this.toldLevels = [];
    this.toldTasks = [];
    if (this.type !== REWARD) this.askTokens();
    if (tab.selectedIndex === this.type) this.ask();
    else tab.selectedIndex = this.type;
  }

  /** It has tasks of its own, and each week has a pass of its own. */
  protected override onNewDay(): void {
    if (this.type !== REWARD) this.askTokens();
    this.ask();
  }

  /** The page that is open. */
  private ask(): void {
    Msg.CG_THEMETOKEN_QUERY(this.actID, this.type + 1);
  }

  /** Those above the tabs, and whether the paid tier is bought: they come with the levels. */
  askTokens(): void {
    if (this.inStage()) Msg.CG_THEMETOKEN_QUERY(this.actID, REWARD + 1);
  }

  private onTab(index: number): void {
    if (index < 0) return;
    const { ui } = this;
    this.type = index;
    this.isNew = true;
    this.toldTasks = [];
    ui.boxReward.visible = index === REWARD;
    ui.boxTask.visible = index !== REWARD;
    this.levels.updateView([]);
    this.tasks.updateView([]);
    this.ask();
  }

  tellLevels({ absActID, adDesc, adItem, tsBegin, tsEnd, list, buyQOB, reds }: Levels): void {
    if (!this.inStage()) return;
    const { ui } = this;
    this.actID = absActID;
    this.adItem = adItem;
    this.buyQOB = buyQOB;
    this.needs = list.map(({ needProcess }) => needProcess);
    ui.txtDesc.innerHTML = LangManager.getLang(adDesc);
    ui.imgLock.visible = buyQOB !== BOUGHT;
    Utils.setItemIcon(ui.imgIcon, adItem.icon);
    ui.txtCount.text = adItem.cnt;
    ui.txtName.text = adItem.name;
    this.showTime(tsBegin, tsEnd, reds);
    const levels = claimsOf(list, buyQOB === BOUGHT);
    showClaimed(this.toldLevels, levels, ({ state, items }) => [state, items]);
    this.toldLevels = levels;
    this.levels.updateView([...list], this.isNew ? 'top' : '');
    this.isNew = false;
  }

  tellTasks({ absActID, type, tsBegin, tsEnd, taskList, reds }: Tasks): void {
    // The player may have gone on to another page.
    if (!this.inStage() || type !== this.type + 1) return;
    this.actID = absActID;
    this.showTime(tsBegin, tsEnd, reds);
    showClaimed(this.toldTasks, taskList, ({ status, reward }) => [status, reward]);
    this.toldTasks = taskList;
    const order = byClaim<THEMETOKEN_TASK>(
      ({ status }) => status,
      ({ id }) => id,
    );
    this.tasks.updateView([...taskList].sort(order), 'top');
  }

  private showTime(begin: number, end: number, reds: readonly number[]): void {
    const { txtDate, txtTime, red0, red1, red2 } = this.ui;
    txtDate.text = LangManager.getLangArg('活动时间：{1}', [`${Utils.toMonthAndDay(begin)} - ${Utils.toMonthAndDay(end)}`]);
    const none = LangManager.getLangArg('{1}分{2}秒', [0, 0]);
    countdown(txtTime, end * 1000, { words: '剩余时间：{1}', over: LangManager.getLangArg('剩余时间：{1}', [none]) });
    [red0, red1, red2].forEach((red, i) => {
      red.visible = reds[i] === 1;
    });
  }

  private stepOf({ status }: THEMETOKEN_REWARD_INFO): Step {
    return steps[status][Number(this.buyQOB === BOUGHT)];
  }

  /** How far the player has come from the level before to this one, from 0 to 1. */
  private wayTo(index: number): number {
    const [from, to] = [this.needs[index - 1], this.needs[index]];
    return Math.min(Math.max((this.adItem.cnt - from) / (to - from), 0), 1) || 0;
  }

  private claimTask(id: number): void {
    askOnce('GC_THEMETOKEN_TASK_QUERY', () => {
      Msg.CG_THEMETOKEN_TASK_GET(this.actID, this.type + 1, id);
      this.askTokens();
    });
  }

  private claim(level: THEMETOKEN_REWARD_INFO): void {
    if (this.stepOf(level) === 'lacks') CenterBroadcast.show(LangManager.getLangArg('{1}不足', [this.adItem.name]));
    else askOnce('GC_THEMETOKEN_REWARD_QUERY', () => Msg.CG_THEMETOKEN_REWARD_GET(this.actID, level.id));
  }
}

declare global {
  interface Features {
    ThemeTokenPanel: ThemeTokenPanel;
  }
}

features.ThemeTokenPanel = ThemeTokenPanel.instance;
PanelManager.register([PANEL_ID_208], ThemeTokenPanel.instance, () => ThemeTokenPanel.instance.show());
// Without the event the paid tier can't be asked for.
PanelManager.register([PanelDefine.PANEL_ID_212], ThemeQOBPanel.instance, (buyQOB = ThemeTokenPanel.instance.buyQOB) =>
  ThemeTokenPanel.instance.actID < 0 ? ThemeTokenPanel.instance.show() : ThemeQOBPanel.instance.show(buyQOB),
);

hear('GC_THEMETOKEN_REWARD_QUERY', told => ThemeTokenPanel.instance.tellLevels(told));
hear('GC_THEMETOKEN_TASK_QUERY', told => ThemeTokenPanel.instance.tellTasks(told));
hear('GC_THEMETOKEN_QOB_QUERY', told => ThemeQOBPanel.instance.tell(told));
hear('GC_THEMETOKEN_QOB_BUY', () => {
  ThemeQOBPanel.instance.bought();
  ThemeTokenPanel.instance.askTokens();
});
