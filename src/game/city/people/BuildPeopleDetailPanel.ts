/*
 * Shows one kind of people in a dialog and lets the player welcome them. show keeps the kind and
 * opens the panel, onShow fills it from the row of popList and the player's present epoch and
 * population, and the button sends the request. The status comes with the kind from the caller and
 * is not worked out here.
 */
import {
  ConfigManager,
  GameEvent,
  GameEventManager,
  Hero,
  LangManager,
  MySoundManager,
  RoleAttr,
  type Row,
  Utils,
} from '../../../core';
import { Event, view } from '../../../engine';
import { Msg } from '../../../net';
import { Panel } from '../../../ui';
import { EpochData } from '../../epoch/EpochData';
import { features } from '../../features';
import { ResidenceOp } from '../operations';
import type { Settlers } from './BuildPeopleItem';

export const READY = 1;
export const SETTLED = 2;

/** One kind of people: what they bring, and when they come. */
export class BuildPeopleDetailPanel extends Panel {
  static readonly instance = new BuildPeopleDetailPanel();
  uiClass = view('build/BuildPeopleDetailPanel');

  private kind!: Settlers;

  show(kind: Settlers): void {
    this.kind = kind;
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnActive.on(Event.CLICK, this, this.activePeople);
  }

  override onShow(): void {
    const { ui } = this;
    const { id, status } = this.kind;
    const row = ConfigManager.popList[id - 1];
    // A row is a list of cells with one named value each, so the place counts: 1 to 4 are read
    // here, 6 to 8 on the next line, and 9 to 12 hold the bonuses.
    const [{ needEpoch }, { needPop }, { icon }, { name }] = row.slice(1);
    const [{ grade }, { sex }, { desc }] = row.slice(6);
    ui.figure.body = `build/people/${icon}`;
    ui.txtName.text = name;
    ui.txtSex.text = LangManager.getLangArg('性别:{1}', [LangManager.getLang(sex)]);
    ui.txtGrade.text = LangManager.getLangArg('官职:{1}', [LangManager.getLang(grade)]);
    ui.txtDesc.text = desc;
    ui.imgActive.visible = status === SETTLED;
    ui.btnActive.visible = status === READY;
    this.showBonuses(row);
    const promotion = LangManager.getLangArg('晋升至{1}:', [LangManager.getLang(grade)]);
    // The epoch is either reached or not, so it is shown as 1/1 or 0/1 instead of as two epoch
    // numbers.
    ui.needGrade.setCondition(promotion, Number(EpochData.curGroup >= needEpoch), 1);
    ui.needPeople.visible = needPop > 0;
    ui.needPeople.setCondition('城中人口', Hero.getAttr(RoleAttr.POP), needPop);
  }

  private showBonuses(row: Row): void {
    const { ui } = this;
    ui.boxNone.visible = row[9] === undefined;
    // Bonuses lie in pairs, the key at 9 or 11 and its value right after it. A missing key hides
    // that line.
    [9, 11].forEach((at, i) => {
      const key = row[at]?.key;
      const value = row[at + 1]?.value;
      ui[`boxBonus${i + 1}`].visible = key !== undefined;
      if (key === undefined) return;
      const attribute = Utils.getBuildAttr(key);
      ui[`txtBonus${i + 1}`].text = attribute?.[3].name ?? '';
      ui[`txtValue${i + 1}`].text = gainOf(attribute?.[1].compound, Number(value));
    });
  }

  activePeople(): void {
    const { id } = this.kind;
    // The request goes to the house whose details were opened last, so BuildInfoPanel must have
    // its building by now.
    Msg.CG_BUSINESS_OP(features.BuildInfoPanel!.buildingInfo.id, ResidenceOp.WELCOME, String(id));
    // Sent at once, without waiting for the server's answer, so that the row in the book can
    // celebrate.
    GameEventManager.event(GameEvent.BUILD_PEOPLE_UP, id);
    MySoundManager.playUISound('heroUp');
    this.close();
  }
}

/** By the kind of the attribute: a rate, or so much a second. */
function gainOf(compound: number | undefined, value: number): string {
  if (compound === 0) return `+${Utils.toPercent(value)}`;
  return compound && compound <= 3 ? LangManager.getLangArg('+{1}/秒', [value]) : '';
}
