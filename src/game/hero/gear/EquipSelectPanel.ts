/*
 * Lists the pieces that fit one slot of a hero and asks the server to put one on or take the worn
 * one off. `show` stores the hero, the slot and the worn piece, `onShow` builds the sorted list
 * from them, and the row renderers set up in `onFirst` draw it. `spread` arranges a piece's
 * attributes in two columns for those rows.
 */
import { features, ItemDefine, LangManager, RoleAttr, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { type Attr, askOnce, type ItemData, Msg } from '../../../net';
import {
  BagData,
  DataEquip,
  type DataHero,
  GridType,
  Panel,
  type RapidScrollView,
  rapidList,
  setKind,
  signals,
} from '../../../ui';

const BROWN = '#4a2c1a';
const GREEN = signals().good;
/** Names up to this length stand two in a row. */
const SHORT_NAME = 2;

/** What a hero could wear in one place: first what he wears, then all that the bag has for it. */
export class EquipSelectPanel extends Panel {
  static readonly instance = new EquipSelectPanel();
  uiClass = view('heroSystem/equip/EquipSelectPanel');

  private hero!: DataHero;
  private pos = 0;
  private worn: DataEquip | null = null;
  private list!: RapidScrollView<DataEquip>;

  show(hero: DataHero, pos: number, worn: { source: ItemData } | null): void {
    this.hero = hero;
    this.pos = pos;
    this.worn = null;
    // The row renderers tell the worn piece by identity, so this one object has to be both the
    // field and the first entry of the list.
    if (worn) (this.worn = new DataEquip()).setData(worn.source);
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.list = rapidList(
      this.ui.panelEquips,
      { spacingY: 10 },
      {
        ItemCell: ({ cell }, piece: DataEquip) => {
          cell.setType(GridType.ITEM1);
          cell.setData(piece);
        },
        ItemLabel: (row, piece) => {
          const mark = piece === this.worn ? Utils.font(LangManager.getLang('(已穿戴)'), GREEN) : '';
          row.txtName.innerHTML = Utils.font(LangManager.getLang(piece.name), BROWN, 24) + mark;
          const cells = spread(piece.attr);
          // There may be fewer cells than texts. The rest are emptied, so that a row used before
          // shows nothing of its former piece.
          [
            row.txtAttr0,
            row.txtAttr1,
            row.txtAttr2,
            row.txtAttr3,
            row.txtAttr4,
            row.txtAttr5,
            row.txtAttr6,
            row.txtAttr7,
          ].forEach((text, i) => {
            text.innerHTML = cells[i] ? textOf(cells[i]) : '';
          });
        },
        ItemBtn: ({ btnPut }, piece) => {
          const isWorn = piece === this.worn;
          btnPut.label = isWorn ? '卸下' : '穿戴';
          setKind(btnPut, isWorn ? 'wood' : 'jade');
          // What a tap does is settled while the row is drawn, together with the label: the worn
          // piece comes off, any other goes on.
          btnPut.on(Event.CLICK, this, isWorn ? this.putOff : this.putOn, [piece]);
        },
      },
    );
  }

  override onShow(): void {
    const isArtifact = this.pos === ItemDefine.EQUIP_SUBTYPE_SHENQI;
    this.ui.txtTitle.text = isArtifact ? '宝物更换' : '装备更换';
    const pieces = BagData.getEquipsByPos(this.pos).sort(isArtifact ? this.compareShenqi : this.compare);
    this.list.updateView(this.worn ? [this.worn, ...pieces] : pieces, 'top');
  }

  /**
   * Rarity outweighs level: a piece of rarity 5 and level 1 stands before one of rarity 4 and
   * level 9. Full ties go by the lower `job`. Being an arrow function, it can be handed to `sort`
   * without losing `this`.
   */
  private compare = (a: DataEquip, b: DataEquip): number => b.rare - a.rare || b.level - a.level || a.job - b.job;

  /**
   * For artifacts the last tie is broken by the hero's camp instead, so the order depends on who
   * is being equipped.
   */
  private compareShenqi = (a: DataEquip, b: DataEquip): number => {
    const suits = ({ camp }: DataEquip) => Number(camp === this.hero.camp);
    return b.rare - a.rare || b.level - a.level || suits(b) - suits(a);
  };

  private putOn({ id }: DataEquip): void {
    askOnce('GC_HERO_EQUIP_PUTON', () => Msg.CG_HERO_EQUIP_PUTON(this.hero.id, this.hero.index, id));
  }

  /**
   * Taking off names the slot, while putting on names the piece by its id.
   */
  private putOff({ pos }: DataEquip): void {
    askOnce('GC_HERO_EQUIP_PUTOFF', () => Msg.CG_HERO_EQUIP_PUTOFF(this.hero.id, this.hero.index, pos));
  }
}

/** The first four in rows of two. A long name needs the left place. */
export function spread(attrs: readonly Attr[]): (Attr | null)[] {
  const cells: (Attr | null)[] = [];
  for (const attr of attrs.slice(0, 4)) {
    const isLong = RoleAttr.getKeyName(attr.key).length > SHORT_NAME;
    // An odd number of cells means that the next one stands on the right. After one short name a
    // long one gives `[short, null, long]`: the gap pushes it to the next row.
    const isRight = cells.length % 2 === 1;
    if (isLong && isRight) cells.push(null, attr);
    else if (isLong) cells.push(attr, null);
    else cells.push(attr);
  }
  return cells;
}

function textOf(attr: Attr): string {
  const name = RoleAttr.getKeyName(attr.key);
  // Attributes in `mianyiList` show their name alone, the others also a green value.
  return name + (RoleAttr.mianyiList[attr.key] ? '' : Utils.font(`+${RoleAttr.getAttrValue(attr)}`, GREEN));
}

declare global {
  interface Features {
    EquipSelectPanel: EquipSelectPanel;
  }
}

features.EquipSelectPanel = EquipSelectPanel.instance;
