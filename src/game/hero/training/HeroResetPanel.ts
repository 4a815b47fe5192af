import { features, Hero, ItemDefine, LangManager, RoleAttr, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { askOnce, type ItemData, Msg } from '../../../net';
import { GridsManager, GridType, Panel, signals } from '../../../ui';

const GREEN = signals().good;
const WHITE = '#ffffff';
const RED = '#eb6453';

const COLUMNS = 4;
const STEP = 118;
/** Of a cell at its scale. */
const SIZE = 99;
const SCALE = 0.9;

/** Whom a reset is for; `pos` is the slot of an equipment soul. */
interface Target {
  heroID: number;
  heroIndex: number;
  pos: number;
}

/** What a reset gives back and costs. */
interface Terms {
  items: readonly ItemData[];
  cost: number;
  isFree?: boolean;
  desc: string;
  /** Rich texts. */
  counts?: readonly [first: string, second: string];
}

/** Asks before a reset, with what it gives back. Heroes, their equipment souls, crystals and ornaments share it. */
export class HeroResetPanel extends Panel {
  static readonly instance = new HeroResetPanel();
  readonly TYPE0 = 0;
  readonly TYPE1 = 1;
  readonly TYPE3 = 3;
  readonly TYPE4 = 4;
  uiClass = view('heroSystem/HeroResetPanel');

  /** What the dialog shows: only the answer of its own kind sets it. */
  private type: number = this.TYPE0;
  private terms!: Terms;
  private target!: Target;
  /** Asked for last, by kind. */
  private asked: Record<number, Target | undefined> = {};

  /** A second reset would be paid for as well, and bring nothing. */
  private readonly confirm: Record<number, (target: Target) => void> = {
    [this.TYPE0]: ({ heroID, heroIndex }) => askOnce('GC_HERO_RESET', () => Msg.CG_HERO_RESET(heroID, heroIndex)),
    [this.TYPE1]: ({ heroID, heroIndex, pos }) =>
      askOnce('GC_HERO_EQUIP_ZHUHUN_QUERY', () => Msg.CG_HERO_EQUIP_ZHUHUN_RESET(heroID, heroIndex, pos)),
    [this.TYPE3]: ({ heroID, heroIndex }) => {
      Msg.CG_SHUIJING_RESET_DO(heroID, heroIndex);
      // No answer comes back here.
      this.close();
    },
    [this.TYPE4]: ({ heroID, heroIndex }) => askOnce('GC_PEISHI_REMAKE_DO', () => Msg.CG_PEISHI_REMAKE_DO(heroIndex, heroID)),
  };

  show(heroID: number, heroIndex: number): void {
    this.asked[this.TYPE0] = { heroID, heroIndex, pos: 0 };
    Msg.CG_HERO_RESET_QUERY(heroID, heroIndex);
  }

  showSoul(heroID: number, heroIndex: number, pos: number): void {
    this.asked[this.TYPE1] = { heroID, heroIndex, pos };
    Msg.CG_HERO_EQUIP_ZHUHUN_RESET_QUERY(heroID, heroIndex, pos);
  }

  shuijingResetQuery(heroID: number, heroIndex: number): void {
    this.asked[this.TYPE3] = { heroID, heroIndex, pos: 0 };
    Msg.CG_SHUIJING_RESET_QUERY(heroID, heroIndex);
  }

  /** The ornament screen has asked already. */
  peishiResetQuery(heroID: number, heroIndex: number): void {
    this.asked[this.TYPE4] = { heroID, heroIndex, pos: 0 };
  }

  /** The player has gone on, maybe to another hero, over whom the terms for the last one must not appear: they name nobody. */
  forget(): void {
    this.asked = {};
  }

  GC_HERO_RESET_QUERY(
    cost: number,
    maxCnt: number,
    leftCnt: number,
    leftFreeCnt: number,
    items: readonly ItemData[],
    inOpenSvr: number,
    tips: string,
  ): void {
    const left = maxCnt ? count('今日剩余重置次数：', `${leftCnt}/${maxCnt}`) : '';
    this.propose(this.TYPE0, {
      items,
      cost,
      isFree: leftFreeCnt > 0,
      desc: '星级保留，等级重置为1级，100%返回升级、进阶、饰品和强化材料',
      counts: [inOpenSvr ? tips : left, count('剩余免费次数：', leftFreeCnt)],
    });
  }

  GC_HERO_EQUIP_ZHUHUN_RESET_QUERY(items: readonly ItemData[], { cnt: cost }: ItemData): void {
    this.propose(this.TYPE1, { items, cost, desc: '铸魂重铸回未激活状态，100%返回激活，升级材料' });
  }

  GC_SHUIJING_RESET_QUERY(items: readonly ItemData[], cost: number, maxFreeCnt: number, leftFreeCnt: number): void {
    this.propose(this.TYPE3, {
      items: items.slice(1),
      cost,
      desc: '重置饰品等级为初始等级，返还水晶升级材料',
      counts: ['', count('今日重置次数：', `${leftFreeCnt}/${maxFreeCnt}`)],
    });
  }

  GC_PEISHI_REMAKE_QUERY(_heroIdx: number, _heroID: number, { cnt: cost }: ItemData, items: readonly ItemData[]): void {
    this.propose(this.TYPE4, { items, cost, desc: '佩饰重置为1级，重置后100%返还佩饰升级消耗材料和所有佩玉' });
  }

  /** An open dialog shows the new terms at once: nobody confirms what he does not see. */
  private propose(type: number, terms: Terms): void {
    const target = this.asked[type];
    if (!target) return;
    this.target = target;
    this.type = type;
    this.terms = terms;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog(true, 0.8, 2);
    const { btnReset, imgIcon, panelItems } = this.ui;
    Utils.setItemIcon(imgIcon, ItemDefine.ITEM_ZUANSHI);
    Utils.initScrolPanel(panelItems);
    btnReset.on(Event.CLICK, this, () => this.confirm[this.type](this.target));
  }

  override onShow(): void {
    const { txtDesc, txtCnt1, txtCnt2, imgNeed, txtNeed } = this.ui;
    const { items, cost, isFree = false, desc, counts = ['', ''] } = this.terms;
    this.fill(items);
    txtDesc.text = desc;
    [txtCnt1.innerHTML, txtCnt2.innerHTML] = counts;
    imgNeed.visible = !isFree;
    txtNeed.text = cost;
    txtNeed.color = Hero.getAttr(RoleAttr.ZUANSHI) >= cost ? WHITE : RED;
  }

  override onHide(): void {
    GridsManager.recycleAllItemModule(this.ui.panelItems);
  }

  private fill(items: readonly ItemData[]): void {
    const { panelItems } = this.ui;
    GridsManager.recycleAllItemModule(panelItems);
    const isRow = items.length < COLUMNS;
    const left = isRow ? (panelItems.width - items.length * STEP + STEP - SIZE) / 2 : 0;
    items.forEach((item, i) => {
      const place = { x: left + STEP * (i % COLUMNS), y: (isRow ? STEP / 2 : 0) + STEP * Math.floor(i / COLUMNS) };
      GridsManager.addCell(panelItems, item, GridType.ITEM1, { ...place, index: i, scale: SCALE });
    });
  }
}

const count = (text: string, value: string | number) => LangManager.getLang(text) + Utils.font(value, GREEN, 24);

declare global {
  interface Features {
    HeroResetPanel: HeroResetPanel;
  }
}

features.HeroResetPanel = HeroResetPanel.instance;
HeroResetPanel.instance.answersTo(
  'CG_HERO_RESET_QUERY',
  'CG_HERO_EQUIP_ZHUHUN_RESET_QUERY',
  'CG_SHUIJING_RESET_QUERY',
  'CG_PEISHI_REMAKE_QUERY',
);
