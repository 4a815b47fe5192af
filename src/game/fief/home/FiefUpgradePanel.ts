/*
 * Shows one building and lets the player raise, empty or dismantle it. show keeps the building and
 * its type, and the opening that follows sets the title and asks the server for the details; the
 * rest is filled in when GC_GARDEN_BUILD_UP_INFO brings them. The requests name the building by
 * type and index, taken from those two fields. Until the details arrive the button for raising
 * stays disabled, so no step is asked for before its condition is known.
 */
import { LangManager, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import {
  askOnce,
  type BusinessAttr,
  DOUBLE_TAP,
  type gardenBuild,
  type gardenBuildUpAttr,
  type Handlers,
  Msg,
} from '../../../net';
import { Alert, type AttrLine, CenterBroadcast, Panel } from '../../../ui';
import { Plot } from '../estate';
import { FiefData } from '../FiefData';
import { desc, getnum, percent } from '../values';
import { FiefAttributeTips } from './FiefAttributeTips';
import { showIn } from './pictures';

/**
 * Taken from the handler, so that a change of its arguments shows up here in the type check.
 */
type Info = Parameters<Handlers['GardenHandler']['GC_GARDEN_BUILD_UP_INFO']>;

/**
 * Width of imgBar in the scene, reached when the store is full, in px.
 */
const FULL_BAR = 376;
const RAISED = 10410;
const icon = (name: string | number) => `res/image/com/fief/icon_${name}.png`;

/** One building: what it does now and after the next step, and what lies in its store. */
export class FiefUpgradePanel extends Panel {
  static readonly instance = new FiefUpgradePanel();
  uiClass = view('fief/FiefUpgradePanel');

  private data: gardenBuild | null = null;
  private type: number = Plot.GARDEN_MINE;

  show(data: gardenBuild, type: number): void {
    this.data = data;
    this.type = type;
    this.openAnew();
  }

  GC_GARDEN_BUILD_UP_INFO(...info: Info): void {
    const [, kind, , mainLv, item, num, numMax, body, , nowAttr, nextAttr, nowCity, nextCity, need] = info;
    // An answer may be about the building that was open before.
    if (!this.inStage() || kind !== this.data?.type) return;
    const { ui } = this;
    // An empty list of costs means that there is no further step.
    const isLast = need.length === 0;
    // The first entry is the level and the others are what the building does: numbers 3 and 50
    // give Lv.3 and one line for the 50.
    const [now, ...own] = nowAttr;
    const [next, ...after] = nextAttr.length > 0 ? nextAttr : nowAttr;
    // With level 5 needed, a hall at 5 opens the button and one at 4 locks it.
    const isLocked = mainLv > FiefData.mainCtiyLv;
    ui.btnUp.visible = !isLast;
    ui.btnUp.disabled = isLocked;
    ui.boxUp.visible = !isLast;
    ui.boxMax.visible = isLast;
    ui.boxNext.visible = !isLast;
    ui.txtLv.text = `Lv.${now?.num ?? 0}`;
    ui.txtNextLv.text = `Lv.${next?.num ?? 0}`;
    for (const picture of [ui.imgNow, ui.imgNext]) showIn(picture, body);
    ui.condition.visible = !isLast && this.type !== Plot.GARDEN_CITY;
    ui.condition.setCondition(LangManager.getLang('需要府衙等级'), FiefData.mainCtiyLv, mainLv);
    ui.costs.setCosts(need);
    ui.boxMine.visible = numMax > 0;
    if (item > 0) Utils.setItemIcon(ui.imgItem, item);
    ui.txtStore.text = `${num}/${numMax}`;
    // A store with 125 of 500 gives 376 * 125 / 500 = 94 px; the test avoids dividing by zero
    // where there is no store.
    ui.imgBar.width = numMax > 0 ? (FULL_BAR * num) / numMax : 0;
    const lines = own.map((attr, i) => this.levelLine(attr, isLast ? undefined : after[i], i, item));
    ui.attrs.setLines([...lines, ...cityLines(nowCity, nextCity)]);
  }

  GC_GARDEN_LV_UP(): void {
    if (!this.inStage()) return;
    Utils.playMagicOnce(this.ui.spEff, 0, 0, RAISED);
    CenterBroadcast.show(LangManager.getLang('升级成功'));
  }

  override onFirst(): void {
    this.setDialog();
    const { btnUp, btnGet, btnDismantle, btnAttrs } = this.ui;
    btnUp.on(Event.CLICK, this, this.raise);
    // Type and index are read at the tap, so this one listener serves whichever building is open.
    btnGet.on(Event.CLICK, this, () => Msg.CG_GARDEN_GET_OUTPUT(this.type, this.index));
    btnDismantle.on(Event.CLICK, this, this.dismantle);
    btnAttrs.on(Event.CLICK, this, () => FiefAttributeTips.instance.open());
  }

  override onShow(): void {
    const { ui } = this;
    const isHall = this.type === Plot.GARDEN_CITY;
    ui.txtTitle.text = this.data?.name ?? '';
    ui.btnDismantle.visible = !isHall;
    ui.btnAttrs.visible = isHall;
    // The answer enables it again.
    ui.btnUp.disabled = true;
    Msg.CG_GARDEN_BUILD_UP_INFO(this.type, this.index);
  }

  private get index(): number {
    return this.data?.index ?? 0;
  }

  private levelLine(now: gardenBuildUpAttr, next: gardenBuildUpAttr | undefined, i: number, item: number): AttrLine {
    const kind = this.data!.type;
    const pictures = { [Plot.GARDEN_CITY]: icon(i + 1), [Plot.GARDEN_MINE]: `res/image/com/equipment/${item}.png` };
    return {
      icon: pictures[this.type as 1] ?? icon('qita'),
      name: LangManager.getLang(this.type === Plot.GARDEN_CITY ? (desc[i] ?? '') : now.name),
      value: getnum(now, kind),
      next: next && getnum(next, kind),
    };
  }

  private raise(): void {
    askOnce('GC_GARDEN_LV_UP', () => Msg.CG_GARDEN_LV_UP(this.type, this.index), DOUBLE_TAP);
  }

  private dismantle(): void {
    // Copied before the question, since show may put another building in the fields while it is
    // open.
    const { type, index } = this;
    Alert.show(LangManager.getLang('确定拆除吗？'), answer => {
      if (answer !== Alert.CONFIRM) return;
      Msg.CG_GARDEN_DEL_BULID(type, index);
      this.close();
    });
  }
}

/** The next step may bring something new. */
function cityLines(now: readonly BusinessAttr[], next: readonly BusinessAttr[]): AttrLine[] {
  // Lines are paired by position, so both lists must run in the same order. Now 5 and next 6, 2
  // give a line from 5 to 6 and, for the new one, a line from 0 to 2.
  const shown = next.length > 0 ? next : now;
  return shown.map(({ key, value }, i) => ({
    icon: icon('qita'),
    name: LangManager.getLang(Utils.getBuildAttr(key)?.[3].name ?? ''),
    value: percent({ num: now[i]?.value ?? 0 }),
    next: next.length > 0 ? percent({ num: value }) : undefined,
  }));
}
