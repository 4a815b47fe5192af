/*
 * Fills the two titles and the two groups of lines that tell what a curio gives. The server's
 * detail is turned into lines, those still to come get a note, and each group is cut to the room
 * it has. A curio made for one hero lists its skills below, others their special and city bonuses.
 */
import { LangManager } from '../../../core';
import type { Label } from '../../../engine';
import type { QiwuData } from '../../../net';
import { type Attributes, type AttrLine, attrLines, cityLines } from '../../../ui';

/** As many as there is room for in each group. */
const MOST = 4;

interface Bonuses {
  text_title1: Label;
  text_title2: Label;
  attrT: Attributes;
  attrB: Attributes;
}

/** What a curio gives now, and what awakening will add. */
export function showBonuses({ text_title1, text_title2, attrT, attrB }: Bonuses, detail: QiwuData): void {
  const { attr1Now, attr2Now, attr3Now, attr1Preview, attr2Preview, attr3Preview } = detail;
  const [hero] = detail.qiwuSimple.forHero;
  text_title1.text = hero ? `${LangManager.getLang('武将专属')} ${LangManager.getLang(hero.name)}` : '全体加成';
  text_title2.text = hero ? '技能加成' : '特殊加成';
  attrT.setLines([...attrLines(attr1Now), ...ahead(attrLines(attr1Preview))].slice(0, MOST));
  // Present bonuses stand before those ahead, so the cut drops the previews first.
  const special = [
    ...[...attrLines(attr2Now), ...cityLines(attr3Now)],
    ...ahead([...attrLines(attr2Preview), ...cityLines(attr3Preview)]),
  ];
  attrB.setLines((hero ? skillLines(detail) : special).slice(0, MOST));
}

const ahead = (lines: AttrLine[]): AttrLine[] => lines.map(line => ({ ...line, note: '(觉醒激活)' }));

function skillLines({ skills, qiwuSimple }: QiwuData): AttrLine[] {
  // Stars from half upward are counted from the half: were maxStar 10, a skill that needs 7 would
  // be noted as awakened star 2.
  const half = qiwuSimple.maxStar / 2;
  const noteOf = (star: number) =>
    star < half ? LangManager.getLangArg('({1}星激活)', [star]) : LangManager.getLangArg('(觉醒{1}星激活)', [star - half]);
  return skills.map(({ skillDesc, isActive, needStar }) => ({
    name: LangManager.getLang(skillDesc),
    ...(!isActive && { note: noteOf(needStar) }),
  }));
}
