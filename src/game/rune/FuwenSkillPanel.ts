/*
 * Shows the skills of one grade, either of runes or of tactics, sorted for display. A call of show
 * or a tap on a tab sends a request; the answer is checked, sorted, stored in skillInfo and then
 * drawn. Both kinds share that field and the drawing, so main has to be set before the request
 * goes out.
 */
import { Global, LangManager, RoleSystemId } from '../../core';
import { Handler, type Row, view } from '../../engine';
import { type FuwenSkillInfo, listen, Msg, type ZhanfaViewNet } from '../../net';
import { PlatformManager } from '../../platform';
import { Panel, PanelDefine, showTabs } from '../../ui';
import { features } from '../features';
import { RoleSystemData } from '../roleSystem/RoleSystemData';

/** All skills of runes, or all tactics, by their grade. */
export class FuwenSkillPanel extends Panel {
  static readonly instance = new FuwenSkillPanel();
  readonly FUWEN = 0;
  readonly LOW = 0;
  readonly ZHANFA = 1;
  uiClass = view('smithy/FuwenSkillPanel');

  private main: number = this.FUWEN;
  /**
   * The grade asked for last, from 1; its tab is one less.
   */
  private type = 1;
  private skillInfo: readonly (FuwenSkillInfo | ZhanfaViewNet)[] = [];

  /** Opens when the answer is there. */
  show(main: number, type = 1): void {
    this.main = main;
    this.ask(type);
  }

  private ask(type: number): void {
    this.type = type;
    this.request(() => (this.main === this.FUWEN ? Msg.CG_FUWEN_RARE_SKILL_QUERY(type) : Msg.CG_ZHANFA_SKILL_VIEW(type)));
  }

  GC_FUWEN_RARE_SKILL_QUERY(type: number, skills: readonly FuwenSkillInfo[]): void {
    // Drops an answer that was overtaken: after a quick change from grade 1 to 2, the skills of
    // grade 1 are not shown under the second tab.
    if (this.main !== this.FUWEN || type !== this.type) return;
    // Rare ones first, then by id. The sign makes all positive isRare values equal: ids 5, 9 and 7
    // with isRare 0, 1 and 2 come out as 7, 9, 5.
    this.take([...skills].sort((a, b) => Math.sign(b.isRare) - Math.sign(a.isRare) || a.skillID - b.skillID));
  }

  GC_ZHANFA_SKILL_VIEW(_lv: number, tactics: readonly ZhanfaViewNet[]): void {
    // The copy is there because sort works in place and the message's list is read-only.
    if (this.main === this.ZHANFA) this.take([...tactics].sort((a, b) => a.skill.id - b.skill.id));
  }

  private take(skills: typeof this.skillInfo): void {
    this.skillInfo = skills;
    this.showAnswer(() => this.draw());
  }

  override onFirst(): void {
    this.setDialog();
    const { btnTab, list } = this.ui;
    // Selecting the tab of the current grade asks for nothing, so setting selectedIndex in onShow
    // cannot start another request.
    btnTab.selectHandler = new Handler(this, (tab: number) => tab !== this.type - 1 && this.ask(tab + 1));
    list.renderHandler = new Handler(this, this.drawSkill);
  }

  override onShow(): void {
    const { btnTab, txtTitle } = this.ui;
    const hasLast = RoleSystemData.isOpen(RoleSystemId.ROLE_SYSTEM_ID319, false, false);
    // The last grade needs both its system open and its panel absent from the platform's close
    // list.
    showTabs(btnTab, [true, true, true, hasLast && !PlatformManager.isInCloseList(PanelDefine.PANEL_ID_7014)]);
    btnTab.selectedIndex = this.type - 1;
    txtTitle.text = this.main === this.FUWEN ? '兵符技能' : '技能预览';
    this.draw();
  }

  private draw(): void {
    const { list } = this.ui;
    list.scrollTo(0);
    list.array = [...this.skillInfo];
  }

  private drawSkill({ skill: cell, txtName }: Row<'smithy/FuwenSkillPanel', 'list'>, index: number): void {
    // The index fits because draw gives the list a copy of skillInfo in the same order.
    const record = this.skillInfo[index];
    // Tactics wrap their skill in a field of that name, rune skills are the record itself; this
    // tells the two apart.
    const isTactic = 'skill' in record;
    cell.setSource(isTactic ? record.skill : record);
    cell.setLv(0);
    cell.showIsRare((isTactic ? record.rare : record.isRare) !== 0);
    cell.setZhanfaVis(isTactic && record.special === 1);
    txtName.text = LangManager.getLang(isTactic ? record.skill.name : record.skillName);
    txtName.color = Global.isTessaly() ? '#3a6c9b' : '#7a3fa8';
  }
}

declare global {
  interface Features {
    FuwenSkillPanel: FuwenSkillPanel;
  }
}

features.FuwenSkillPanel = FuwenSkillPanel.instance;
// Tactics answer under another handler, so they are listened for here.
listen('ZhanfaHandler', { GC_ZHANFA_SKILL_VIEW: (...skills) => FuwenSkillPanel.instance.GC_ZHANFA_SKILL_VIEW(...skills) });
