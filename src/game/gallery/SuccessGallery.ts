/*
 * Supplies a success dialog with a sample star upgrade: two heroes, lines of old and new values,
 * and a skill.
 */
import { RoleAttr } from '../../core';
import { attrLines, type Success, SuccessDialog } from '../../ui';
import { hero, skill } from './records';

/**
 * The factor i * 9 + 1 gives 1240 and 12400, numbers of different length.
 */
const attrs = [RoleAttr.ATK, RoleAttr.HP].map((key, i) => ({ key, value: 1240 * (i * 9 + 1) }));

/** The dialog that celebrates a step. */
export class SuccessGallery extends SuccessDialog {
  static readonly instance = new SuccessGallery();

  protected override success: Success = {
    title: '升星成功',
    cells: [hero({ star: 5 }), hero({ star: 6 })],
    lines: [
      { name: '等级上限', value: 100, next: 120 },
      ...attrLines(
        attrs,
        attrs.map(({ key, value }) => ({ key, value: value * 1.1 })),
        'next',
      ),
    ],
    skill: skill({ desc: '对前排敌军造成130%伤害，并有概率使其眩晕一回合' }),
  };
}
