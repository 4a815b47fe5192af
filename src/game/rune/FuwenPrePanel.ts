/*
 * Shows what a given rune is like, with a way on to the list of rune skills. The caller hands over
 * the rune, which is kept in a field and drawn from there on showing; no request is sent.
 */
import { LangManager, Utils } from '../../core';
import { Event, view } from '../../engine';
import { type DataFuwen, GridType, Panel } from '../../ui';
import { features } from '../features';
import { FuwenSkillPanel } from './FuwenSkillPanel';
import { runeLines } from './runeLooks';

/** That of the runes with a badge. */
const BADGE = 6;

/** What a kind of runes may be like. */
export class FuwenPrePanel extends Panel {
  static readonly instance = new FuwenPrePanel();
  uiClass = view('fuwen/FuwenPrePanel');

  private fuwen: DataFuwen | null = null;

  /**
   * Stored before opening, because onShow draws from the field.
   */
  show(fuwen: DataFuwen): void {
    this.fuwen = fuwen;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.grid.setType(GridType.ITEM2);
    this.ui.btnSkillPre.on(Event.CLICK, this, () => FuwenSkillPanel.instance.show(FuwenSkillPanel.instance.FUWEN));
  }

  /**
   * Without a rune the cells are left as they are.
   */
  override onShow(): void {
    const { ui, fuwen } = this;
    if (!fuwen) return;
    ui.grid.setData(fuwen);
    ui.txtName.text = fuwen.name;
    ui.txtPower.text = Utils.getZdlNum(Number(fuwen.zhandouli));
    // The badge is for this one value of rare: a rune with 5 or 7 has none.
    ui.boxBadge.visible = fuwen.rare === BADGE;
    ui.attrs.setLines(runeLines(fuwen.attrs, '+'));
    ui.txtDesc1.text = fuwen.desc1;
    ui.txtDesc2.innerHTML = LangManager.getLang(fuwen.desc2);
    // The test is on the raw text, before translation.
    ui.txtDesc2.visible = fuwen.desc2 !== '';
  }
}

declare global {
  interface Features {
    FuwenPrePanel: FuwenPrePanel;
  }
}

features.FuwenPrePanel = FuwenPrePanel.instance;
