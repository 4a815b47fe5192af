/*
 * Draws the tree of technologies and the box of the research under way, both from what TechData
 * holds; the panel itself keeps little more than the laid-out grade and the turning ring. show()
 * asks the server and opens on the answer, and onShow then fills the screen through updateContent.
 * That method lays out the tree when the grade has changed, and after that sets the state of the
 * nodes, so the nodes exist before they are looked up. Between answers the TICK event moves clock
 * and bar, and END leads to a new query. Loading the module registers the one instance in
 * `features` and PanelManager.
 */
import { ConfigManager, GameEvent, GameEventManager, HelpDefine, LangManager, Utils } from '../../core';
import { type Box, Event, Handler, type Label, Picture, Point, type Sprite, Tween, timer, view } from '../../engine';
import { type BusinessTech, Msg } from '../../net';
import { CommonHelpPanel, Panel, PanelDefine, PanelManager } from '../../ui';
import { addLabel } from '../../ui/widgets/labels';
import { offerGift } from '../events/offerGift';
import { features } from '../features';
import { MenuPanel } from '../main/MenuPanel';
import { askForHelp, showCards, showCut, showHelp, useCards } from './hurry';
import { TechData } from './TechData';
import { TechItem } from './TechItem';
import { TechItemInfoPanel } from './TechItemInfoPanel';
import { TechNpcPanel } from './TechNpcPanel';
import { TechSubSpeedTipPanel } from './TechSubSpeedTipPanel';
import { TechSuccessPanel } from './TechSuccessPanel';

/**
 * Grades run from 1 to this number. layOut reads a `boxEpoch` header for each without a null
 * check, so the view must hold them all.
 */
const GROUPS = 10;
const MARGIN = 150;
/**
 * Width of the time bar when a research is done; the share of time passed is multiplied by it.
 */
const FULL_BAR = 444;
/** Where the next technology stands when the tree has scrolled. */
const AHEAD = 800;
/** The plate with the name of a technology, and how far below its middle it hangs. */
const PLATE = 144;
const BELOW = 52;
const GIFT = 'onTechUnlock';
/** One so short belongs to the tutorial, and is waited for. */
const GUIDED = 3;
/**
 * lightLines cuts this prefix off a skin again, so the skins of the lines must start with it.
 */
const TECH = 'res/image/com/tech/';

/** The tree of technologies, and the one that is researched. */
export class TechPanel extends Panel {
  static readonly instance = new TechPanel();
  uiClass = view('tech/TechPanel');

  readonly TECH = 0;

  /** Above 0 while a scholar is there. */
  techXZ = 0;
  /** The grade for which the tree was laid out. */
  private lastGroup = 0;
  /**
   * The ring that turns for the current research, or null. updateContent stops it before it picks
   * a new one.
   */
  private curRotatoImg: Sprite | null = null;

  constructor() {
    super();
    // These listeners stay for the life of the instance and run while the screen is closed too,
    // which is why tick and askAgain check inStage().
    TechData.on(TechData.CHANGE, this, () => this.showAnswer());
    TechData.on(TechData.TICK, this, this.tick);
    TechData.on(TechData.END, this, this.askAgain);
  }

  /** Seconds until the time of a research can be cut again. */
  get leftTime(): number {
    return TechData.leftTime;
  }

  /**
   * False only while a research of 3 seconds still has time left. With no research the left side
   * is undefined, which differs from 3, so the answer is true and callers must check curTeach
   * themselves.
   */
  get canClick(): boolean {
    const { curTeach, leftTimeValue } = TechData;
    return curTeach?.needTime !== GUIDED || leftTimeValue <= 0;
  }

  /** Opens on the answer. */
  show(): void {
    this.request(() => Msg.CG_BUSINESS_TECH_QUERY());
  }

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    Utils.initScrolPanel(ui.techScrollview);
    Utils.initScrolPanel(ui.scrollviewBg);
    ui.btnMainType.selectHandler = new Handler(this, this.onMainTypeChange);
    ui.btnSpeed.on(Event.CLICK, this, () => void (this.canClick && TechData.curTeach && useCards()));
    ui.btnSubTime.on(Event.CLICK, this, () => {
      if (this.canClick && TechData.curTeach) TechSubSpeedTipPanel.instance.open();
    });
    ui.btnHelp.on(Event.CLICK, this, askForHelp);
    ui.boxGetSpeedItem.on(Event.CLICK, this, () => TechNpcPanel.instance.open());
    ui.btnShowHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_219));
    offerGift(ui.btnGift, ui.txtTime, () => GIFT);
  }

  override onShow(): void {
    timer.frameOnce(1, this, this.openMenu);
    this.updateContent();
    const { btnMainType } = this.ui;
    // When the tab is already chosen, setting the same index would change nothing, so the handler
    // is called directly. Otherwise the new index brings the handler in.
    if (btnMainType.selectedIndex === this.TECH) this.onMainTypeChange(this.TECH);
    else btnMainType.selectedIndex = this.TECH;
    this.showPNC();
    // It has ended while another screen was there.
    if (TechData.curTeach && TechData.leftTimeValue <= 0) this.askAgain();
  }

  private openMenu(): void {
    GameEventManager.event(GameEvent.OPEN_MENU, [this, MenuPanel.TECH]);
  }

  /** The scholar comes with a technology. */
  showPNC(): void {
    // techXZ can be set from outside while the screen is closed; onShow calls this again, so the
    // value is picked up then.
    if (this.inStage()) this.ui.boxGetSpeedItem.visible = this.techXZ > 0;
  }

  onMainTypeChange(value: number): void {
    const { btnMainType, boxKeji, boxJingYan, txtTitle } = this.ui;
    // Called with a tab that is not chosen yet, this just sets the index and leaves; the select
    // handler then comes back with the same value and does the switching below.
    if (btnMainType.selectedIndex !== value) {
      btnMainType.selectedIndex = value;
      return;
    }
    boxKeji.visible = value === this.TECH;
    boxJingYan.visible = !boxKeji.visible;
    txtTitle.text = boxKeji.visible ? '科技' : '精研';
  }

  // The tree.

  private sectionOf(group: number): Box | null {
    return this.ui.boxTechList.childNamed(`boxTech${group}`) as Box | null;
  }

  private titleOf(group: number, part: string): Sprite | null | undefined {
    return this.ui.boxTechList.childNamed(`boxEpoch${group}`)?.childNamed('boxTitle')?.childNamed(part);
  }

  /**
   * row[1] is the grade and row[2] the place in it: a row with 2 and 5 there leads to `pos5`
   * inside `boxTech2`. Null when the view has no such place.
   */
  private anchorOf(row: any[]): Box | null {
    return (this.sectionOf(row[1])?.childNamed(`pos${row[2]}`) as Box | undefined) ?? null;
  }

  /** The node of a technology, at which the tutorial points. */
  getItemById(id: number): TechItem | null {
    // Ids start at 1 and the table is in their order, so id 7 is read at index 6. The result is
    // also null when the node has not been made yet, and fill relies on that.
    const row = ConfigManager.businessTechList[id - 1];
    return (row && (this.sectionOf(row[1])?.childNamed(`techItem${id}`) as TechItem | undefined)) ?? null;
  }

  /** The highest grade on top: those that are closed, then the current one, then what is known. */
  private layOut(group: number): void {
    // Remembered so that updateContent lays the tree out again only for another grade.
    this.lastGroup = group;
    const { boxTechList } = this.ui;
    // The running top edge. A closed grade adds the height of its header, an open one that of
    // header and section.
    let y = MARGIN;
    for (let i = GROUPS; i >= 1; i--) {
      const header = boxTechList.childNamed(`boxEpoch${i}`) as Box;
      const isOpen = i <= group;
      header.y = y;
      header.gray = !isOpen;
      y += header.height;
      const count = this.titleOf(i, 'txtEpochCount') as Label;
      // The names stand three rows to a grade, and the first of the three is read: grade 1 takes
      // row 0, grade 2 row 3, grade 10 row 27.
      (this.titleOf(i, 'txtEpochName') as Label).text = LangManager.getLang(ConfigManager.epochList[(i - 1) * 3][3].grade);
      this.titleOf(i, 'suo')!.visible = !isOpen;
      count.visible = isOpen;
      const section = this.sectionOf(i);
      if (section) {
        section.visible = isOpen;
        section.y = y;
        if (isOpen) y += section.height;
      }
      const nodes = section && isOpen ? this.fill(section, i, i < group) : 0;
      // Writes a full count, such as (6/6), which is right for the grades below the current one.
      // For the current grade updateContent puts the real number in its place.
      count.text = `(${nodes}/${nodes})`;
    }
    boxTechList.height = y + MARGIN;
  }

  /** Puts the technologies of a grade on their places. Returns how many there are. */
  private fill(section: Box, group: number, isKnown: boolean): number {
    const rows = ConfigManager.businessTechList.filter(row => row[1] === group);
    rows.forEach((row, i) => {
      const anchor = this.anchorOf(row);
      if (!anchor) return;
      let node = this.getItemById(row[0]);
      // Nodes, plates and labels are made once and found by name at later layouts; without this
      // check each new grade would stack a second set on the first.
      if (!node) {
        node = section.addChild(Object.assign(TechItem.getInstance(), { name: `techItem${row[0]}` }));
        const plate = section.addChild(new Picture(`${TECH}name.png`));
        plate.zOrder = 1000;
        plate.x = anchor.x - PLATE / 2;
        plate.y = anchor.y + BELOW;
        const look = { fontSize: 22, bold: true, color: '#fff4d8', align: 'center', overflow: 'shrink' } as const;
        // The label is 16 narrower than the plate and starts 8 further right, which centres it.
        // Its zOrder puts it above the plates at 1000.
        const label = addLabel(section, { ...look, name: `txtName${row[0]}`, width: PLATE - 16, zOrder: 1001 + i });
        label.x = plate.x + 8;
        label.y = plate.y + 6;
        label.text = row[3];
      }
      node.x = anchor.x - node.width / 2;
      node.y = anchor.y - node.height / 2;
      node.setData(row);
      // The current grade stops here: its rings and lines depend on the answer, and showTech sets
      // them.
      if (!isKnown) return;
      this.showAnchor(anchor, 'normal', true);
      node.setKnown();
    });
    return rows.length;
  }

  private showAnchor(anchor: Box, state: 'normal' | 'yanfazhong' | 'unlock', isLit: boolean): Picture {
    const ring = anchor.childNamed('imgStatu') as Picture;
    ring.skin = `${TECH}jineng_${state}.png`;
    lightLines(anchor.childNamed('boxLine0')!, isLit);
    return ring;
  }

  updateContent(): void {
    const { ui } = this;
    const { techList, group, lowerNum, curTeach } = TechData;
    // Must come before the loop over techList, since showTech looks for nodes that fill creates.
    if (group !== this.lastGroup) this.layOut(group);
    ui.txtSpeedItemCount.text = lowerNum.cnt;
    ui.imgGetSpeedRed.visible = lowerNum.cnt > 0;
    // The old ring is stopped and set upright before showTech chooses again; otherwise the ring of
    // a finished technology would go on turning or stay tilted.
    if (this.curRotatoImg) Tween.clearAll(this.curRotatoImg);
    if (this.curRotatoImg) this.curRotatoImg.rotation = 0;
    this.curRotatoImg = null;
    for (const tech of techList) this.showTech(tech);
    const known = techList.filter(({ leftTime }) => leftTime === 0).length;
    const count = this.titleOf(group, 'txtEpochCount') as Label | undefined;
    if (count) count.text = `(${known}/${techList.length})`;
    // Waits a frame, so that the scrolling works with the positions just set.
    if (techList.length > 0) timer.frameOnce(1, this, this.scrollToNext);
    ui.boxDetail.visible = curTeach !== null;
    if (curTeach) this.showResearch(curTeach);
  }

  private showTech(tech: BusinessTech): void {
    const { id, leftTime, prefixID, isUnLock } = tech;
    if (isUnLock === 1 && !features.SystemGuideManager?.list.length) TechSuccessPanel.instance.show(tech);
    const row = ConfigManager.businessTechList[id - 1];
    const anchor = row && this.anchorOf(row);
    if (!anchor) return;
    // leftTime carries the state: above 0 is being researched, exactly 0 is known, below 0 is not
    // known yet. Only known ones get lit lines.
    const ring = this.showAnchor(anchor, leftTime > 0 ? 'yanfazhong' : leftTime === 0 ? 'normal' : 'unlock', leftTime === 0);
    // Compares the objects, not the ids, so curTeach has to be the very entry of techList for its
    // ring to turn.
    if (tech === TechData.curTeach) {
      this.curRotatoImg = ring;
      Utils.playRotate(ring);
    }
    // Ready when no entry of the list is both required and unknown. With prefixID [3, 4], where 3
    // has leftTime 0 and 4 has -1, the result is false. A required id that is not in techList does
    // not hold it back.
    const isReady = TechData.techList.every(one => one.leftTime === 0 || !prefixID.includes(one.id));
    this.getItemById(id)?.setStatu(tech, isReady);
  }

  private scrollToNext(): void {
    const { techList, group } = TechData;
    const next = techList.findIndex(({ leftTime }, i) => i > 0 && leftTime !== 0);
    // When nothing is left to research, the place numbered by the length of the list is taken.
    const anchor = this.sectionOf(group)?.childNamed(`pos${next < 0 ? techList.length : next}`);
    if (!anchor) return;
    const { boxTechList, techScrollview } = this.ui;
    // The place is measured in the whole list, whatever boxes it is nested in. One at y 2300
    // scrolls the view to 1500.
    techScrollview.scrollTo(0, anchor.toNode(new Point(0, 0), boxTechList).y - AHEAD);
  }

  // The research.

  private showResearch(tech: BusinessTech): void {
    const { ui } = this;
    const row = ConfigManager.businessTechList[tech.id - 1];
    Utils.loadImage(ui.imgCurIcon, `${TECH}icon/${row[4]}.png`);
    // For 60 seconds with 15 left the bar is 45/60 of 444, which is 333.
    ui.imgTimeBar.width = ((tech.needTime - tech.leftTime) / tech.needTime) * FULL_BAR;
    ui.txtName.text = `${LangManager.getLang(row[3])} ${LangManager.getLang('研究中...')}`;
    Utils.setItemIcon(ui.imgItemIcon, TechData.lowerNum.icon);
    this.showTime();
    showHelp(ui.btnHelp, ui.txtHelp, tech.isHelp === 1);
    // The info dialog may be open over the tree and show the same research, so it is told to read
    // the data again.
    const dialog = TechItemInfoPanel.instance;
    if (dialog.inStage()) dialog.getData();
  }

  private showTime(): void {
    const { ui } = this;
    showCards(ui.txtNeedCount, TechData.leftTimeValue);
    showCut(ui.btnSubTime, ui.txtFreeTime);
    ui.txtLeftTime.text = LangManager.getLangArg('剩余时间 {1}', [Utils.toClockHMS(Math.floor(TechData.leftTimeValue))]);
  }

  private tick(): void {
    const { curTeach, leftTimeValue } = TechData;
    if (!this.inStage() || !curTeach) return;
    this.showTime();
    const whole = curTeach.needTime + 1;
    // With the added second the bar is not empty at the start: 3 seconds needed and 3 left give
    // 1/4 of 444, which is 111. At 0 left it is full.
    this.ui.imgTimeBar.width = ((whole - leftTimeValue) / whole) * FULL_BAR;
    if (leftTimeValue <= 0) this.ui.boxDetail.visible = false;
  }

  private askAgain(): void {
    // inStage() is checked when the delay is over, so a screen closed in the meantime sends
    // nothing.
    timer.once(100, this, () => this.inStage() && this.show());
  }
}

/** Walks down to the pictures, which are of two kinds. */
function lightLines(node: Sprite, isLit: boolean): void {
  // Keeps the kind of each line and changes its light. Level pieces have an underscore in the file
  // name, upright ones have none, and the new names keep that, so the walk can be repeated. Note
  // that `line2.png` is the dark upright piece, not a level one.
  for (const child of node.children) {
    if (!(child instanceof Picture)) lightLines(child, isLit);
    else if (child.skin.replace(TECH, '').includes('_')) child.skin = `${TECH}line2_${isLit ? 'liang' : 'an'}.png`;
    else child.skin = `${TECH}line${isLit ? 1 : 2}.png`;
  }
}

declare global {
  interface Features {
    TechPanel: TechPanel;
  }
}

const panel = TechPanel.instance;
// The hurry functions and dialogs reach the panel through `features`; importing it would close a
// circle, since this module imports them.
features.TechPanel = panel;
PanelManager.register([PanelDefine.PANEL_ID_33, PanelDefine.PANEL_ID_8001], panel);
