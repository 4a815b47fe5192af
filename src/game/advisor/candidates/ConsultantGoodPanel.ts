/*
 * Sets a candidate beside the advisor in his seat and asks which of them is to stay. Two tabs tell
 * the change in prestige and in output or strength. Taking him asks again if prestige would fall,
 * and sending him away asks again if the chosen tab shows a gain. Either way the panel closes and
 * a single verdict goes to the server.
 */
import { LangManager, Utils } from '../../../core';
import { type Button, Event, Handler, type Picture, storage, view } from '../../../engine';
import { type AdvisorNet, Msg } from '../../../net';
import { Alert, Panel, signals } from '../../../ui';
import { Hall } from '../Hall';
import { ECONOMY } from '../looks';
import { Verdict } from '../verdicts';
import './AdvisorBox';

/**
 * The tabs by their index; the second is labelled as output for economy and as strength otherwise.
 */
const PRESTIGE = 0;
const STRENGTH = 1;
/** How high the two are: what stands above their bonuses, and each of those. */
const HEAD = 242;
const LINE = 64;
/** Whether whoever is replaced has to go: '0' for yes. */
const KEY = 'isAutoCancel';

/** Asks the player whether a candidate is to replace the advisor in his seat. */
export class ConsultantGoodPanel extends Panel {
  static readonly instance = new ConsultantGoodPanel();
  uiClass = view('consultant/ConsultantGoodPanel');

  private data!: AdvisorNet;
  /**
   * Kept on the one instance, so after the player ticks the box no dismissal asks again until the
   * game is reloaded.
   */
  private warns = true;

  show(data: AdvisorNet): void {
    this.data = data;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { btnChange, btnCancel, btnAuto, btnHelp, boxHelp, tab } = this.ui;
    btnChange.on(Event.CLICK, this, this.onChange);
    btnCancel.on(Event.CLICK, this, this.onCancel);
    // With nothing stored yet the box begins ticked, as only '1' clears it.
    btnAuto.selected = storage.get(KEY) !== '1';
    btnAuto.on(Event.CLICK, this, () => storage.set(KEY, btnAuto.selected ? '0' : '1'));
    btnHelp.on(Event.CLICK, this, this.showHelp, [true]);
    boxHelp.on(Event.CLICK, this, this.showHelp, [false]);
    tab.selectHandler = new Handler(this, this.showDetail);
  }

  override onShow(): void {
    const { ui, data } = this;
    const seated = Hall.seatedAt(data.place);
    if (seated) ui.advisor1.showAdvisor(seated, true);
    ui.advisor2.showAdvisor(data, true);
    const lines = Math.max(seated?.list.length ?? 0, data.list.length);
    // The longer list sets the height for both: with 2 and 3 bonuses it is 242 + 64 * 3 = 434. It
    // stops growing at four, the number of rows an AdvisorBox has.
    ui.boxAdvisors.height = HEAD + LINE * Math.min(lines, 4);
    this.showHelp(false);
    showChange(ui.imgFlower, data.zhandouli);
    showChange(ui.imgSpeed, data.speed);
    (ui.tab.items[STRENGTH] as Button).label = LangManager.getLang(data.type === ECONOMY ? '对比产值' : '对比实力');
    // Selecting the tab that is already open would not run its handler, so the numbers of the new
    // candidate are written by a direct call.
    if (ui.tab.selectedIndex === PRESTIGE) this.showDetail(PRESTIGE);
    else ui.tab.selectedIndex = PRESTIGE;
    const { juxAdd, juxCalcAdd, bihuaAdd } = Hall.detail;
    writeBonus(ui.txtBonus1, '瑶姬天赋:遣散幕僚时获得的典诰{1}', juxAdd);
    writeBonus(ui.txtBonus2, '科技加成:遣散幕僚时获得的典诰{1}', juxCalcAdd);
    writeBonus(ui.txtBonus3, '壁画加成:遣散幕僚时获得的典诰{1}', bihuaAdd);
  }

  private showHelp(isShown: boolean): void {
    this.ui.boxHelp.visible = isShown;
  }

  private showDetail(tab: number): void {
    if (tab < 0) return;
    const { txtChange, imgChange } = this.ui;
    const change = tab === PRESTIGE ? this.data.zhandouli : this.data.speed;
    // A gain needs its plus sign written; a loss brings its own minus.
    txtChange.text = change > 0 ? `+${change}` : change;
    txtChange.color = change > 0 ? signals().good : signals().bad;
    imgChange.skin = arrow(change > 0);
  }

  private onChange(): void {
    // The tick is read when the verdict is sent, after any question has been answered.
    const replace = () => this.decide(this.ui.btnAuto.selected ? Verdict.REPLACE : Verdict.APPOINT);
    // Unchanged prestige counts as no loss, so 0 replaces at once and -5 asks first.
    if (this.data.zhandouli >= 0) replace();
    else
      Alert.show(LangManager.getLang('替换该幕僚后，将降低威望值，是否确定进行？'), answer => {
        if (answer === Alert.CONFIRM) replace();
      });
  }

  private onCancel(): void {
    // An empty warning also means that there is nothing to ask, and the candidate is dismissed
    // directly.
    const warning = this.warns && this.warning;
    if (!warning) this.decide(Verdict.DISMISS);
    else
      Alert.show(
        LangManager.getLang(warning),
        (answer, isTicked) => {
          // The tick is kept even if the player then decides not to dismiss him.
          if (isTicked) this.warns = false;
          if (answer === Alert.CONFIRM) this.decide(Verdict.DISMISS);
        },
        Alert.TWO,
        true,
      );
  }

  /** What would be lost with him, as the chosen tab tells it. */
  private get warning(): string {
    const { type, zhandouli, speed } = this.data;
    // Only the open tab is judged: with prestige +50 and speed 0, the first tab warns and the
    // second does not.
    const tab = this.ui.tab.selectedIndex;
    if (tab === PRESTIGE && zhandouli > 0) return '该幕僚可提升威望值，是否确定遣散？';
    if (tab !== STRENGTH || speed <= 0) return '';
    return type === ECONOMY ? '该幕僚可提升产值，是否确定遣散？' : '该幕僚可提升实力，是否确定遣散？';
  }

  private decide(verdict: number): void {
    this.close();
    Msg.CG_BUSINESS_ADVISOR_COVER([this.data.index], [verdict]);
  }
}

const arrow = (isRise: boolean) => `res/image/com/consultant/${isRise ? 'lv' : 'hong'}_jtou.png`;

function showChange(mark: Picture, change: number): void {
  // No mark for no change; otherwise green points up for a rise and red down for a fall.
  mark.visible = change !== 0;
  mark.skin = arrow(change > 0);
}

function writeBonus(text: { innerHTML: string }, words: string, bonus: number): void {
  // The bonus goes in as markup for its colour and size, which is why innerHTML is set and not
  // text.
  text.innerHTML = LangManager.getLangArg(words, [Utils.font(`+${Utils.toPercent(bonus)}`, '#50e64b', 24)]);
}
