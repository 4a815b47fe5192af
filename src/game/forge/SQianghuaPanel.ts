/*
 * Raises the four equipment places of one hero and changes what he wears. Picking a hero empties
 * dataList and sends a query; the answer fills dataList and equips, from which attributes, cost,
 * slots and buttons are drawn. Until then isThere is false, and taps on places and on the buttons
 * for strengthening or gear request nothing. A change of gear is followed by a fresh query, so
 * that the screen is drawn from the server's data.
 */
import { HelpDefine, LangManager, type Magic, MySoundManager, RoleAttr, Utils } from '../../core';
import { Event, view } from '../../engine';
import { type Attr, askOnce, DOUBLE_TAP, type EQUIP_STRENGTHEN_DATA, type ItemData, Msg } from '../../net';
import {
  attrLines,
  CenterBroadcast,
  CommonHelpPanel,
  type DataEquip,
  type DataHero,
  GridType,
  lacking,
  Panel,
  showCost,
  signals,
} from '../../ui';
import { features } from '../features';
import { bestEquip } from '../hero/gear/HeroGear';
import { HeroData } from '../hero/HeroData';
import { SQianghuaMasterPanel } from './SQianghuaMasterPanel';

/**
 * A piece belongs in the place that equals its subType; equips and dataList are indexed by slot -
 * 1.
 */
const slots = [1, 2, 3, 4] as const;
/**
 * Sent as oneKey: 0 raises the place by one level, 1 as far as it can go.
 */
const [ONCE, ALL] = [0, 1] as const;

/** The forge's tab where the places of a hero's equipment are strengthened, whatever he wears there. */
export class SQianghuaPanel extends Panel {
  static readonly instance = new SQianghuaPanel();
  uiClass = view('smithy/SQianghuaPanel');

  /** In the chosen place. Whoever leads here may set it before. */
  equip: ItemData | null = null;
  /**
   * From 1 to 4. It is also set before a query, so that the answer draws this place.
   */
  private equipPos = 1;
  /**
   * The hero picked in the strip; answers with another index are dropped.
   */
  private data: DataHero | null = null;
  /**
   * Ordered by place, undefined where nothing is worn. An answer with needQueryEquip 0 leaves it
   * as it was.
   */
  private equips: (ItemData | undefined)[] = [];
  /**
   * One entry for each place. Its length tells whether the picked hero's data has arrived.
   */
  private dataList: EQUIP_STRENGTHEN_DATA[] = [];
  /**
   * Tells a finished place from one that the hero's own level holds back.
   */
  private strengthenLvMax = 0;
  /**
   * True only while onShow fills the strip, so that onHero can tell this first change from a tap.
   */
  private isOpening = false;
  /** A tutorial's hand shows him how to strengthen. */
  private isLed = false;
  /**
   * Kept so that it can be disposed of before the next one plays and when the panel hides.
   */
  private effect: Magic | null = null;

  override onFirst(): void {
    const { ui } = this;
    ui.strip.on(Event.CHANGE, this, this.onHero);
    ui.cellCost.setType(GridType.ITEM1);
    for (const slot of slots) {
      ui[`slot${slot}`].setType(GridType.ITEM2);
      ui[`slot${slot}`].on(Event.CLICK, this, this.onSlot, [slot]);
    }
    ui.btnStrength.on(Event.CLICK, this, this.strengthen, [ONCE]);
    ui.btnAutoStrength.on(Event.CLICK, this, this.strengthen, [ALL]);
    ui.btnPutOn.on(Event.CLICK, this, this.putOn);
    // The message takes id and index just as change passes them, so it can be the request itself;
    // putting on has to work out the pieces first.
    ui.btnPutOff.on(Event.CLICK, this, this.change, [Msg.CG_HERO_EQUIP_PUTOFF_QUICK]);
    ui.btnQianghua.on(Event.CLICK, this, this.openMaster);
    ui.btnRule.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_85));
  }

  override onShow(): void {
    const heroes = HeroData.getActiveHeros();
    // A piece with subType 3 begins with place 3; without a piece it is place 1.
    this.equipPos = this.equip?.subType ?? 1;
    this.isOpening = true;
    // For a hero who is not in the list indexOf gives -1, which Math.max turns into 0, the first
    // hero.
    this.ui.strip.show(heroes, Math.max(heroes.indexOf(HeroData.curData!), 0));
    this.isOpening = false;
  }

  override onHide(): void {
    this.isLed = false;
    this.effect?.dispose();
  }

  /**
   * Before the answer is there this only sets isLed; GC_EQUIP_STRENGTHEN_QUERY runs moveOn later.
   */
  override bringIntoView(name: string): void {
    this.isLed = name === 'btnStrength';
    if (this.isThere) this.moveOn();
  }

  /** A place that has reached the hero's level leaves a beginner without a button: the next one still has it. */
  private moveOn(): void {
    // An empty cost list means that the place cannot be raised now. If place 1 has none and place
    // 2 has one, a led player on 1 is moved to 2; if no place has one, he stays.
    const canGoOn = (slot: number) => this.dataList[slot - 1].costItems.length > 0;
    const next = slots.find(canGoOn);
    if (this.isLed && next && !canGoOn(this.equipPos)) this.choose(next);
  }

  /** Only the first hero of a showing keeps the place that was chosen before. */
  private onHero(hero: DataHero): void {
    if (!this.isOpening) {
      MySoundManager.playUISound('click');
      this.equipPos = 1;
    }
    // The next showing looks up HeroData.curData, and so begins with this hero.
    this.data = HeroData.curData = hero;
    // Emptied before the query, or taps would act on the previous hero's places while the answer
    // is awaited.
    this.dataList = [];
    this.query();
  }

  /** What the screen shows is that of the chosen hero: nothing is done for him before. */
  private get isThere(): boolean {
    return this.dataList.length > 0;
  }

  private query(): void {
    const { id, index } = this.data!;
    // The last argument is needQueryEquip: the worn pieces are to come with the levels.
    Msg.CG_EQUIP_STRENGTHEN_QUERY(id, index, this.equip ? this.equipPos : 1, 1);
  }

  GC_EQUIP_STRENGTHEN_QUERY(
    heroIndex: number,
    needQueryEquip: number,
    equips: readonly ItemData[],
    masterLv: number,
    strengthenLvMax: number,
    dataList: EQUIP_STRENGTHEN_DATA[],
  ): void {
    // A late answer for a hero no longer picked would put his levels under the new one.
    if (!this.inStage() || heroIndex !== this.data?.index) return;
    this.strengthenLvMax = strengthenLvMax;
    this.dataList = dataList;
    // With only a piece of subType 3 worn, the list becomes undefined, undefined, the piece,
    // undefined.
    if (needQueryEquip) this.equips = slots.map(slot => equips.find(({ subType }) => subType === slot));
    this.ui.btnQianghua.label = LangManager.getLangArg('强化大师Lv{1}', [masterLv]);
    // Must follow the assignments above, as choose reads dataList and equips; moveOn may then
    // switch to another place.
    this.choose(this.equipPos);
    this.moveOn();
    this.showButtons();
  }

  private onSlot(slot: number): void {
    MySoundManager.playUISound('click');
    if (this.isThere) this.choose(slot);
  }

  /**
   * Needs a filled dataList, so callers check isThere first or have just received the list.
   */
  private choose(slot: number): void {
    this.equipPos = slot;
    this.equip = this.equips[slot - 1] ?? null;
    const { attrsHero, attrsEquip } = this.dataList[slot - 1];
    this.showAttrs(attrsHero, attrsEquip);
    this.showCost();
    this.showSlots();
  }

  private showAttrs(now: readonly Attr[], next: readonly Attr[]): void {
    // The scene has two attribute lines, so more are cut off. If none result, a line with ATK 0
    // fills the gap.
    const lines = attrLines(now.slice(0, 2), next.slice(0, 2), 'next');
    this.ui.attrs.setLines(lines.length > 0 ? lines : attrLines([{ key: RoleAttr.ATK, value: 0 }]));
  }

  /**
   * Draws the cost anew from the data at hand, without asking the server.
   */
  override showHeld(): void {
    if (this.isThere) this.showCost();
  }

  private showCost(): void {
    const { boxCost, cellCost, txtCost, btnStrength, btnAutoStrength, redStrength, txtLv, txtMaxLvDesc, txtCapped } = this.ui;
    const { strengthenLvHero, costItems } = this.dataList[this.equipPos - 1];
    // Only the first cost counts. Without one the cost box and both strengthening buttons
    // disappear.
    const [cost] = costItems;
    boxCost.visible = btnStrength.visible = btnAutoStrength.visible = cost !== undefined;
    if (cost) {
      cellCost.setItemData(cost);
      cellCost.setCount(0);
      // This is the imported showCost, not the method around it. It writes held and needed
      // amounts, such as 7/5, and its result switches the dot.
      redStrength.visible = showCost(txtCost, cost, { format: count => Utils.numberFix(count) });
    }
    const { lv } = this.data!;
    txtLv.text = `${strengthenLvHero}/${lv}`;
    // The hero's level is the limit: 4 of 10 is good, 10 of 10 is bad.
    txtLv.color = signals(txtLv)[strengthenLvHero < lv ? 'good' : 'bad'];
    // With a maximum of 9, a place at 9 is finished. One at 6 without a cost is not, and gets
    // txtCapped instead.
    txtMaxLvDesc.visible = strengthenLvHero === this.strengthenLvMax;
    txtCapped.visible = !cost && !txtMaxLvDesc.visible;
  }

  /**
   * The dots, the button for putting on and the ids it sends all rest on this, so they agree.
   */
  private bestOf(slot: number): DataEquip | null {
    return bestEquip(this.data!, slot, this.equips[slot - 1]);
  }

  private showSlots(): void {
    const { ui, equips, dataList } = this;
    // Holds for the hero as a whole: one place that can be paid for puts the dot on all four.
    const canRise = dataList.some(({ costItems }) => costItems.length > 0 && lacking(costItems.slice(0, 1)).length === 0);
    for (const slot of slots) {
      const piece = equips[slot - 1];
      const { strengthenLvEquip, strengthenLvHero } = dataList[slot - 1];
      const cell = ui[`slot${slot}`];
      cell.setSlot(piece, {
        chosen: slot === this.equipPos,
        dot: canRise || this.bestOf(slot) !== null,
        hint: `res/image/com/grid/image_equip${slot}.png`,
      });
      const effect = piece?.equip[0].args[3];
      if (effect) cell.playMagic(effect);
      ui[`txtEquipLv${slot}`].text = `+${strengthenLvEquip}`;
      ui[`txtHeroLv${slot}`].text = `+${strengthenLvHero}`;
    }
  }

  private showButtons(): void {
    const { btnPutOn, btnPutOff } = this.ui;
    const isBetter = slots.some(slot => this.bestOf(slot));
    // -1 with nothing worn, 0 with a weapon. With only the boots it is 2, so both buttons show if
    // nothing better is held. With a weapon and nothing better only taking off shows; a better
    // piece hides taking off.
    const firstWorn = this.equips.findIndex(Boolean);
    btnPutOn.visible = isBetter || firstWorn !== 0;
    btnPutOff.visible = !isBetter && firstWorn >= 0;
  }

  private putOn(): void {
    this.change((id, index) => {
      // An id of 0 stands for a place with nothing better.
      const best = slots.map(slot => this.bestOf(slot)?.id ?? 0);
      // The button also stands there for empty places.
      if (best.every(piece => piece === 0)) CenterBroadcast.show(LangManager.getLang('暂无可穿戴的装备'));
      const [first, second, third, fourth] = best;
      Msg.CG_HERO_EQUIP_PUTON_QUICK(id, index, first, second, third, fourth, 0);
    });
  }

  /** A double tap counts once: taking off stands where putting on has just stood. */
  private change(request: typeof Msg.CG_HERO_EQUIP_PUTOFF_QUICK): void {
    const send = () => {
      request(this.data!.id, this.data!.index);
      // Fetches the changed gear; its answer is the message that askOnce is given by name.
      this.query();
    };
    if (this.isThere) askOnce('GC_EQUIP_STRENGTHEN_QUERY', send, DOUBLE_TAP);
  }

  private strengthen(oneKey: typeof ONCE | typeof ALL): void {
    if (!this.isThere) return;
    const { id, index } = this.data!;
    const { equipPos } = this;
    // Single levels can be tapped one after another. After all of them a second tap would only ask for more material.
    const rest = oneKey === ALL ? DOUBLE_TAP : 0;
    askOnce('GC_EQUIP_STRENGTHEN_DO', () => Msg.CG_EQUIP_STRENGTHEN_DO(id, index, 0, equipPos, oneKey), rest);
  }

  /** The server calls what comes next `attrsNow`. All else follows with the next query. */
  GC_EQUIP_STRENGTHEN_DO(heroIndex: number, equipPos: number, attrsNow: readonly Attr[], attrsNext: readonly Attr[]): void {
    // The attributes belong to the raised place alone, so they are dropped if the player has
    // chosen another.
    if (!this.inStage() || heroIndex !== this.data?.index || equipPos !== this.equipPos) return;
    // Swapped on purpose, as showAttrs takes the present values first: attrsNext 50 and attrsNow
    // 60 read as 50, then 60.
    this.showAttrs(attrsNext, attrsNow);
    MySoundManager.playUISound('heroUp');
    this.effect?.dispose();
    const { boxEffect } = this.ui;
    this.effect = Utils.playMagic(boxEffect, boxEffect.width / 2, 0, '10160', 'animation', false, 0.3);
  }

  private openMaster(): void {
    const { id, index } = this.data!;
    const { equips, strengthenLvMax, dataList } = this;
    // The dialog gets the lists of this screen, so it waits until they have arrived.
    if (this.isThere) SQianghuaMasterPanel.instance.show(id, index, equips, strengthenLvMax, dataList);
  }
}

declare global {
  interface Features {
    SQianghuaPanel: SQianghuaPanel;
  }
}

// Lets SmithyPanel reach this tab through features without importing it.
features.SQianghuaPanel = SQianghuaPanel.instance;
