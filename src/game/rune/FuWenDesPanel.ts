/*
 * Shows the current rune and offers what can be done with it: take off or change a worn one, break
 * down or set a loose one. The rune, hero and slot come from `RuneTab`; `onShow` draws them, and
 * the button handlers read them again when tapped. Taking off and breaking down send a request,
 * while the other two buttons lead to further screens.
 */
import { LangManager, Utils } from '../../core';
import { Event, view } from '../../engine';
import { askOnce, DOUBLE_TAP, Msg } from '../../net';
import { Alert } from '../../ui';
import { features } from '../features';
import { FuWenListPanel } from './FuWenListPanel';
import { RuneTab } from './RuneTab';
import { runeLines, showRuneSkills } from './runeLooks';

/**
 * Places for one, two or three skills, 180 apart and centred on 226: two stand at 136 and 316.
 */
const posSkill = [[226], [136, 316], [46, 226, 406]];

/** The first tab of the rune screen: what a rune does, and where it goes. */
export class FuWenDesPanel extends RuneTab {
  static readonly instance = new FuWenDesPanel();
  uiClass = view('fuwen/FuWenDesPanel');

  override onFirst(): void {
    const { btnOff, btnChange, btnDress, btnResolve } = this.ui;
    btnOff.on(Event.CLICK, this, this.takeOff);
    // Hero and slot are read at the click, not here, because `onFirst` sets the listener up before
    // later runes are chosen.
    btnChange.on(Event.CLICK, this, () => FuWenListPanel.instance.show(this.heroID, this.heroIndex, this.fuwenPos));
    btnDress.on(Event.CLICK, this, () => features.HeroBagPanel?.show());
    btnResolve.on(Event.CLICK, this, this.resolve);
  }

  override onShow(): void {
    const { curFuWen: rune, ui } = this;
    if (!rune) return;
    // Slots count from 1; 0 means that the rune is not worn. The two pairs of buttons get opposite
    // values, so they never overlap.
    const isWorn = this.fuwenPos > 0;
    ui.btnOff.visible = ui.btnChange.visible = isWorn;
    ui.btnDress.visible = ui.btnResolve.visible = !isWorn;
    ui.attrs.setLines(runeLines(rune.attrs, '+'));
    showRuneSkills([ui.skill0, ui.skill1, ui.skill2], rune.skills, posSkill);
    ui.txtPower.text = Utils.getZdlNum(Number(rune.zhandouli));
  }

  /** The hero's other rune is shown when one is off: a second tap is not meant for it. */
  private takeOff(): void {
    askOnce('GC_FUWEN_PUTOFF', () => Msg.CG_FUWEN_PUTOFF(this.heroID, this.heroIndex, this.fuwenPos), DOUBLE_TAP);
  }

  private resolve(): void {
    // Taken before the question is asked, so that the answer applies to the rune named in it even
    // if the tab has moved on to another. A rune must be present: `onShow` stops before showing
    // the button if there is none.
    const { id, index, fenjieGet } = this.curFuWen!;
    const question = LangManager.getLangArg('分解此兵符可获得{1}兵符残片，是否继续', [fenjieGet]);
    Alert.show(
      question,
      answer => void (answer === Alert.CONFIRM && Msg.CG_FUWEN_FENJIE(id, index)),
      Alert.TWO,
      false,
      '',
      '取消',
      '确定',
    );
  }
}
