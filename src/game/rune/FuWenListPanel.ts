/*
 * Lists the bag's runes and asks the server to put the tapped one into a hero's place. The
 * caller's hero and place are kept in fields until a button sends them along with the rune's
 * index. Nothing changes here on the tap itself: the panel closes when the answer comes.
 */
import { LangManager, RoleAttr, Utils } from '../../core';
import { Event, view } from '../../engine';
import { type Attr, askOnce, type FuwenSkillInfo, Msg } from '../../net';
import { type DataFuwen, DataSkill, FuwenData, GridType, Panel, type RapidScrollView, rapidList, signals } from '../../ui';
import { TipLogic } from '../tip/TipLogic';
import { skillColour } from './runeLooks';

const GREEN = signals().good;

/** All runes of the bag, out of which the player fills a hero's place. */
export class FuWenListPanel extends Panel {
  static readonly instance = new FuWenListPanel();
  uiClass = view('fuwen/FuWenListPanel');

  private heroid = 0;
  private heroIndex = 0;
  private fuwenPos = 0;
  private list!: RapidScrollView<DataFuwen>;
  readonly sortList = FuwenData.sortList;

  /**
   * The fields are set before opening, since putFuWen reads its target from them.
   */
  show(heroid: number, heroIndex: number, fuwenPos: number): void {
    this.heroid = heroid;
    this.heroIndex = heroIndex;
    this.fuwenPos = fuwenPos;
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    this.list = rapidList(
      this.ui.panelRunes,
      { spacingY: 10 },
      {
        ItemSkill: ({ grid }, rune: DataFuwen) => {
          grid.setType(GridType.ITEM1);
          grid.setData(rune);
        },
        // A rune may have fewer than three skills or attributes: spare skill labels are hidden and
        // spare attribute cells emptied, so that nothing of another rune stays in the row.
        ItemLabel: (row, { name, skills, attrs }) => {
          row.txtName.text = name;
          [row.txtSkill0, row.txtSkill1, row.txtSkill2].forEach((label, i) => {
            const skill = skills[i];
            label.visible = skill !== undefined;
            if (!skill) return;
            label.text = `[${LangManager.getLang(skill.skillName)}]`;
            label.color = skillColour(skill);
            label.on(Event.CLICK, this, this.showSkillTips, [skill]);
          });
          [row.txtAttr0, row.txtAttr1, row.txtAttr2].forEach((label, i) => {
            label.innerHTML = attrs[i] ? textOf(attrs[i]) : '';
          });
        },
        // What goes along is the rune's own index, not its row, so the order of the list does not
        // matter.
        ItemBtn: ({ btnPut }, { index }) => void btnPut.on(Event.CLICK, this, this.putFuWen, [index]),
      },
    );
  }

  override onShow(): void {
    this.list.updateView(FuwenData.getDatasByType(), 'top');
  }

  /** Once: the rune that comes off may take this place in the bag, and a second tap would put it on again. */
  putFuWen(index: number): void {
    askOnce('GC_FUWEN_PUTON', () => Msg.CG_FUWEN_PUTON(this.heroid, this.heroIndex, this.fuwenPos, index));
  }

  showSkillTips(skill: FuwenSkillInfo): void {
    const data = new DataSkill();
    data.setData(skill);
    TipLogic.show(data);
  }

  /**
   * The answer may also follow a request from another screen, hence the test for being on stage.
   */
  GC_FUWEN_PUTON(): void {
    if (this.inStage()) this.close();
  }
}

/**
 * Attributes found in mianyiList give an empty text. Otherwise a value of 120 gives the key's
 * name, a space and +120 in green.
 */
const textOf = (attr: Attr): string =>
  RoleAttr.mianyiList[attr.key] ? '' : `${RoleAttr.getKeyName(attr.key)} ${Utils.font(`+${RoleAttr.getAttrValue(attr)}`, GREEN)}`;
