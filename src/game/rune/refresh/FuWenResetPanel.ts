import { HelpDefine, ItemDefine, LangManager } from '../../../core';
import { Event, view } from '../../../engine';
import { askOnce, type FuWen, isAsked, Msg } from '../../../net';
import { Alert, CommonHelpPanel, UNKNOWN } from '../../../ui';
import { features } from '../../features';
import { FuWenPanel } from '../FuWenPanel';
import { FuwenSkillPanel } from '../FuwenSkillPanel';
import { RuneTab } from '../RuneTab';
import { runeLines, showRuneSkills } from '../runeLooks';

const places = [0, 1, 2] as const;
const posSkill = [[92], [46, 138], [4, 92, 180]];
/** Nobody casts a skill of this grade away by mistake. */
const HIGH = 3;

/** The tab of the rune screen where a rune is given other attributes and skills, which the player keeps or casts again. */
export class FuWenResetPanel extends RuneTab {
  static readonly instance = new FuWenResetPanel();
  uiClass = view('fuwen/FuWenResetPanel');

  /** What the screen shows; none while the server is asked. */
  private fuwen: FuWen | null = null;
  private fuwenTemp!: FuWen;
  /** Until the player wants no more questions. */
  private alert = true;

  override onFirst(): void {
    const { btnRefresh, btnSave, btnRule, txtSkillPre, cost } = this.ui;
    btnRefresh.on(Event.CLICK, this, this.onRefresh);
    btnSave.on(Event.CLICK, this, this.onSave);
    btnRule.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_59));
    txtSkillPre.on(Event.CLICK, this, this.onSkillPre);
    cost.on(Event.CLICK, this, () => ItemDefine.CG_ITEM_PATH(ItemDefine.ITEM_JINGHUA));
  }

  override onShow(): void {
    this.fuwen = null;
    const { id, index } = this.curFuWen!;
    Msg.CG_FUWEN_REFRESH_QUERY(id, index, this.fuwenPos, this.heroID, this.heroIndex);
  }

  GC_FUWEN_REFRESH_QUERY(
    fuwen: FuWen,
    fuwenTemp: FuWen,
    costJinbi: number,
    costJinghua: number,
    refreshCnt: number,
    needCnt: number,
  ): void {
    const { curFuWen, ui } = this;
    if (!this.inStage() || fuwen.id !== curFuWen?.id || fuwen.index !== curFuWen.index) return;
    this.fuwen = fuwen;
    this.fuwenTemp = fuwenTemp;
    this.showSides(fuwen, fuwenTemp);
    ui.cost.setCosts([
      { id: ItemDefine.ITEM_GOLD, cnt: costJinbi },
      { id: ItemDefine.ITEM_JINGHUA, cnt: costJinghua },
    ]);
    ui.btnSave.visible = fuwenTemp.attrs.length > 0;
    this.showLuck(refreshCnt, needCnt);
  }

  private showLuck(refreshCnt: number, needCnt: number): void {
    const { isNeed, barCount, txtProgress, txtCount, btnRefresh } = this.ui;
    const left = Math.max(needCnt - refreshCnt, 0);
    const isLucky = needCnt > 0 && left === 0;
    isNeed.visible = needCnt > 0;
    btnRefresh.label = isLucky ? '幸运重铸' : '重铸';
    barCount.value = needCnt > 0 ? Math.min(refreshCnt / needCnt, 1) : 0;
    txtProgress.text = `${refreshCnt}/${needCnt}`;
    txtCount.text = isLucky
      ? LangManager.getLang('本次重铸触发幸运重铸')
      : LangManager.getLangArg('再重铸{1}次触发幸运重铸', [left]);
  }

  private showSides(now: FuWen, cast: FuWen): void {
    const { ui } = this;
    const lines = runeLines(now.attrs, '+');
    ui.attrsNow.setLines(lines);
    ui.attrsNew.setLines(cast.attrs.length > 0 ? runeLines(cast.attrs, '+') : lines.map(() => UNKNOWN));
    showRuneSkills([ui.skillNow0, ui.skillNow1, ui.skillNow2], now.skills, posSkill);
    showRuneSkills([ui.skillNew0, ui.skillNew1, ui.skillNew2], cast.skills, posSkill);
    const open = cast.skills.length > 0 ? [] : (posSkill[now.skills.length - 1] ?? []);
    for (const place of places) {
      const picture = ui[`randomNew${place}`];
      picture.visible = open[place] !== undefined;
      if (picture.visible) picture.x = open[place];
    }
  }

  onSkillPre(): void {
    FuwenSkillPanel.instance.show(FuwenSkillPanel.instance.FUWEN);
  }

  onRefresh(): void {
    if (!this.fuwen) return;
    if (!this.alert || this.fuwenTemp.skills.every(({ lv }) => lv < HIGH)) {
      this.recast();
      return;
    }
    const ask = LangManager.getLang('当前存在高级技能，是否继续重铸？');
    const done = (answer: number, checked: boolean) => {
      this.alert = !checked;
      if (answer === Alert.CONFIRM) this.recast();
    };
    Alert.show(ask, done, Alert.TWO, true);
  }

  /** What comes of it is neither kept nor cast away before the player has seen it. */
  private recast(): void {
    if (isAsked('GC_FUWEN_REFRESH_QUERY')) return;
    const { id, index } = this.fuwen!;
    const { heroID, heroIndex, fuwenPos } = this;
    // Asked for after the animation, so that the answer has its full time.
    FuWenPanel.instance.playReset(() =>
      askOnce('GC_FUWEN_REFRESH_QUERY', () => Msg.CG_FUWEN_REFRESH_DO(id, index, heroID, heroIndex, fuwenPos)),
    );
  }

  onSave(): void {
    const { fuwen, heroID, heroIndex, fuwenPos } = this;
    if (!fuwen) return;
    askOnce('GC_FUWEN_REFRESH_QUERY', () => {
      Msg.CG_FUWEN_REFRESH_SAVE(fuwen.id, fuwen.index, fuwenPos, heroID, heroIndex);
      // Of the runes in the bag the server tells by itself, but not of those that a hero wears.
      if (fuwenPos > 0) Msg.CG_HERO_EQUIP_QUERY(heroID, heroIndex);
    });
  }
}

declare global {
  interface Features {
    FuWenResetPanel: FuWenResetPanel;
  }
}

features.FuWenResetPanel = FuWenResetPanel.instance;
