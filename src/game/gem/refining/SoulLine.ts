/*
 * Draws one half of a soul record, or question marks when there is none. The owner sets line and
 * sign first and then calls show, which sets the title, state and gem needs and hands over to
 * showAttr or showSkill. Registering the class under the scene's name ties it to the layout.
 */
import { LangManager, RoleAttr } from '../../../core';
import { registerNode, view } from '../../../engine';
import type { SoulAttrNet } from '../../../net';
import { signals, Widget } from '../../../ui';

/** One of the two lines of a gem soul, with the gems that it needs: an attribute, and a skill. */
export class SoulLine extends view('smithy/SoulLine', Widget) {
  /**
   * It also picks the fields to read: 2 stands for isActvie2 and actNeed2. A change takes effect
   * at the next show.
   */
  line: 1 | 2 = 1;
  /** Before the value. */
  sign = '+';

  /** Without a soul nobody knows yet. */
  show(soul: SoulAttrNet | null): void {
    const isFirst = this.line === 1;
    // No soul, or a record without the flag, counts as not active.
    const isActive = (soul?.[`isActvie${this.line}`] ?? 0) > 0;
    this.txtDesc.text = isFirst ? '属性之魂' : '战法之魂';
    this.txtState.text = !soul ? '' : isActive ? '已生效' : '未生效';
    this.txtState.color = signals(this.txtState)[isActive ? 'good' : 'bad'];
    // One character for each gem shape, read by position: '102' writes 1, 0 and 2 into the three
    // labels, and '???' puts a question mark in each.
    const needs = soul ? soul[`actNeed${this.line}`] : '???';
    [this.txtCnt1, this.txtCnt2, this.txtCnt3].forEach((label, i) => {
      label.text = needs[i];
    });
    for (const part of [this.imgBaoshi1, this.imgBaoshi2, this.imgBaoshi3, this.boxAttr, this.skill])
      part.alpha = isActive ? 1 : 0.6;
    // This line and the next are exact opposites, so the two blocks never overlap. Without a soul
    // even the second line shows the attribute block, with its question marks.
    this.skill.visible = this.txtSkillName.visible = this.txtSkillDesc.visible = !isFirst && soul !== null;
    this.boxAttr.visible = isFirst || soul === null;
    if (soul && !isFirst) this.showSkill(soul);
    else this.showAttr(soul);
  }

  private showAttr(soul: SoulAttrNet | null): void {
    // Just the first attribute is shown; an empty list reads the same as no soul.
    const attr = soul?.attr[0];
    this.txtKey.text = attr ? RoleAttr.getAttrName(attr) : '???';
    this.txtValue.text = attr ? `${this.sign}${RoleAttr.getAttrValue(attr)}` : '???';
  }

  private showSkill({ skill }: SoulAttrNet): void {
    this.skill.setSource(skill);
    this.skill.setLv(0);
    this.txtSkillName.text = skill.name;
    this.txtSkillDesc.text = LangManager.getLang(skill.desc);
  }
}

registerNode('smithy/SoulLine', SoulLine);

/**
 * Gives the name its type for the checker; it must stay the same name as in registerNode.
 */
declare global {
  interface SceneClasses {
    'smithy/SoulLine': SoulLine;
  }
}
