/*
 * Shows the pieces a hero wears that can hold spirits, one at a time, with three slots each.
 * Server messages update two lists, the gear and the slots by piece, and drawing derives
 * everything from these and from the chosen piece and slot. The arrows step through the pieces, a
 * click chooses a slot, and the buttons open the panels for changing or raising its spirit. Those
 * panels send the requests; their answers come back here through the message handlers and change
 * the stored slots.
 */
import { features, GameEvent, GameEventManager, HelpDefine, LangManager, Utils } from '../../core';
import { Event, Tween, view } from '../../engine';
import { type Attr, type ItemData, Msg, type QilingData, type QilingEquipNet, type QilingPosNet } from '../../net';
import { CenterBroadcast, CommonHelpPanel, type DataHero, GridType, Panel } from '../../ui';
import { QiLingBagData } from './QiLingBagData';
import { OPEN } from './QiLingBoxItem';
import { QiLingSelectPanel } from './QiLingSelectPanel';
import { ZhuLingPanel } from './ZhuLingPanel';

/** Only the four main pieces have spirits, and only when they are of these rarities. */
const LAST_SLOT = 4;
const worthy = [6, 7];

/**
 * Kept as literal types, so that the names gridBox1 to gridBox3 built from them are checked
 * against the scene.
 */
const places = [1, 2, 3] as const;

/** The spirits in what a hero wears, piece by piece. */
export class QiLingPanel extends Panel {
  static readonly instance = new QiLingPanel();
  uiClass = view('heroSystem/qiling/QiLingPanel');
  override res = ['qiling'];

  /** Of the hero whose gear the server has told of last. */
  private equipArr: readonly ItemData[] = [];
  /**
   * One entry for each piece, with its slots; a changed spirit is written into the slot in place.
   */
  private qilings: readonly QilingEquipNet[] = [];
  private curHero!: DataHero;
  private heroId = 0;
  private heroIndex = 0;
  private subType = 0;
  /** The chosen slot. */
  private qiLingPos = 1;

  /** How far the piece has risen beyond its last level, and what the next step takes and brings. Nothing shows it yet. */
  lv = 0;
  items: readonly ItemData[] = [];
  attrs: readonly Attr[] = [];
  nextAttrs: readonly Attr[] = [];

  /**
   * The hero and piece must be stored before the panel opens, since onShow reads them.
   */
  show(hero: DataHero, subType: number): void {
    this.curHero = hero;
    this.heroId = hero.id;
    this.heroIndex = hero.index;
    this.subType = subType;
    this.openAnew();
  }

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    ui.cellHero.setType(GridType.HERO1);
    for (const place of places) ui[`gridBox${place}`].on(Event.CLICK, this, this.onGirdBox, [place]);
    ui.btnLeft.on(Event.CLICK, this, this.onDirection, [-1]);
    ui.btnRight.on(Event.CLICK, this, this.onDirection, [1]);
    ui.btnChange.on(Event.CLICK, this, this.onChange);
    ui.btnLing.on(Event.CLICK, this, this.onLing);
    ui.btnHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_199));
  }

  override onShow(): void {
    GameEventManager.event(GameEvent.OPEN_MENU, [this]);
    const { boxEquip, cellHero, txtHero } = this.ui;
    // Hiding clears the tween, which may leave the piece midway, so it is put back to 18 before
    // the next one starts.
    boxEquip.y = 18;
    Utils.tweenObject(boxEquip, 18, 18, 1000, 0);
    cellHero.setData(this.curHero);
    txtHero.text = this.curHero.name;
    this.qiLingPos = 1;
    this.draw();
  }

  override onHide(): void {
    Tween.clearAll(this.ui.boxEquip);
  }

  // What the server tells.

  GC_HERO_EQUIP_QUERY(
    _heroID: number,
    _heroIndex: number,
    equips: readonly ItemData[],
    qilings: readonly QilingEquipNet[],
  ): void {
    // Stored even while the panel is closed, so that the next opening has gear to draw.
    this.equipArr = equips;
    this.qilings = qilings;
    if (this.inStage()) this.draw();
  }

  GC_HERO_EQUIP_PUTON(_heroID: number, _heroIndex: number, equip: ItemData, spirits: readonly QilingEquipNet[]): void {
    const others = <T extends { subType: number }>(list: readonly T[]) => list.filter(({ subType }) => subType !== equip.subType);
    // The new piece replaces the one of the same subType. Sorting restores the order the arrows
    // follow: with 1, 2, 3 worn, a new 2 gives 1, 3, 2 and then 1, 2, 3.
    this.equipArr = [...others(this.equipArr), equip].sort((a, b) => a.subType - b.subType);
    // An empty list leaves the slots already known for this piece as they are.
    if (spirits.length > 0) this.qilings = [...others(this.qilings), ...spirits];
    if (this.inStage()) this.draw();
  }

  GC_HERO_EQUIP_PUTOFF(_heroID: number, _heroIndex: number, slot: number): void {
    this.equipArr = this.equipArr.filter(({ subType }) => subType !== slot);
    // The slots go with the piece, so that slotOf no longer finds any for it.
    this.qilings = this.qilings.filter(({ subType }) => subType !== slot);
  }

  /** One slot has another spirit, or none. */
  GC_QILING_PUT(_heroID: number, heroIndex: number, subType: number, pos: number, spirits: QilingData[]): void {
    const slot = this.slotOf(subType, pos);
    // An answer for another hero, or for a slot that was never told of, is dropped.
    if (heroIndex !== this.heroIndex || !slot) return;
    slot.qiling = spirits;
    if (this.inStage()) this.draw();
  }

  /** The same spirit has reached another level. */
  GC_QILING_UP_DO(
    heroID: number,
    heroIndex: number,
    subType: number,
    pos: number,
    _items: readonly ItemData[],
    spirit: QilingData,
  ): void {
    // A raised spirit arrives as a new record, so it takes the place of the old one just as a
    // newly put one would.
    this.GC_QILING_PUT(heroID, heroIndex, subType, pos, [spirit]);
  }

  GC_ZHIZUN_UP_QUERY(
    _heroID: number,
    heroIndex: number,
    subType: number,
    _equip: ItemData,
    lv: number,
    items: readonly ItemData[],
    attrs: readonly Attr[],
    nextAttrs: readonly Attr[],
  ): void {
    // The player may have stepped to another piece since asking; terms for the earlier one must
    // not overwrite those of the piece on screen.
    if (!this.isShown(heroIndex, subType)) return;
    this.lv = lv;
    this.items = items;
    this.attrs = attrs;
    this.nextAttrs = nextAttrs;
  }

  GC_ZHIZUN_UP_DO(_heroID: number, heroIndex: number, subType: number, equip: ItemData): void {
    // The piece is swapped at its own index, so the order by subType stays.
    if (this.isShown(heroIndex, subType)) this.equipArr = this.equipArr.map(piece => (piece.subType === subType ? equip : piece));
  }

  private isShown(heroIndex: number, subType: number): boolean {
    return this.inStage() && heroIndex === this.heroIndex && subType === this.subType;
  }

  /**
   * Gives an empty list for an unknown slot as for an empty one. The selection dialog reads the
   * present spirit through this.
   */
  getQiLing(subType: number, pos: number): readonly QilingData[] {
    return this.slotOf(subType, pos)?.qiling ?? [];
  }

  private slotOf(subType: number, pos: number): QilingPosNet | undefined {
    return this.qilings.find(piece => piece.subType === subType)?.list.find(slot => slot.pos === pos);
  }

  // What it shows.

  /** The pieces that can have spirits. */
  private get pieces(): readonly ItemData[] {
    // Worked out anew at each use, in the order of equipArr. A piece of subType 3 and rarity 6 is
    // in; subType 5 is out whatever its rarity, and so is rarity 5 in any place.
    return this.equipArr.filter(({ subType, rare }) => subType <= LAST_SLOT && worthy.includes(rare));
  }

  private draw(): void {
    const { ui, pieces } = this;
    // If the chosen piece is not among them, findIndex gives -1 and the first piece is taken
    // instead.
    const at = Math.max(
      pieces.findIndex(({ subType }) => subType === this.subType),
      0,
    );
    const piece = pieces[at];
    // The choice follows the piece really drawn, since slots and requests go by subType. With no
    // pieces at all it stays as it was.
    this.subType = piece?.subType ?? this.subType;
    ui.btnLeft.disabled = at === 0;
    // With three pieces this stops at index 2. With none, 0 >= -1 holds, so both arrows are off.
    ui.btnRight.disabled = at >= pieces.length - 1;
    ui.txtEquip.text = piece?.name ?? '';
    Utils.loadImage(ui.imgEquip, piece ? `res/image/com/equipment/${piece.icon}.png` : '');
    this.drawSlots();
  }

  private drawSlots(): void {
    const { ui, subType } = this;
    const slots = places.map(place => this.slotOf(subType, place));
    const inside = slots.flatMap(slot => slot?.qiling ?? []);
    const kinds = inside.map(({ qilingType }) => qilingType);
    // The dot means that the bag has a spirit which fits this piece and is of a kind not yet in
    // it. With kinds 1 and 2 inside, another of kind 2 does not count, but one of kind 3 does.
    const isFresh = QiLingBagData.list.some(({ source }) => {
      const spirit = source as QilingData;
      return spirit.subTypeList.includes(subType) && !kinds.includes(spirit.qilingType);
    });
    places.forEach((place, i) => {
      const box = ui[`gridBox${place}`];
      const slot = slots[i];
      box.visible = slot !== undefined;
      // Only an open and empty slot gets the dot; a filled one never does, even when the bag has
      // something fresh.
      if (slot) box.setData(slot, place === this.qiLingPos, isFresh && slot.status === OPEN && slot.qiling.length === 0);
    });
    // Just the first attribute of each spirit is listed, the same one that its box shows.
    const attrs = inside.flatMap(({ attrs: [attr] }): Attr[] => (attr ? [attr] : []));
    ui.attrs.setAttrs(attrs);
    ui.txtNone.visible = attrs.length === 0;
  }

  // What can be done.

  private onDirection(by: number): void {
    const { pieces } = this;
    // Past either end the index finds nothing and the step is ignored. If the chosen piece is
    // gone, -1 + 1 leads to the first one.
    const next = pieces[pieces.findIndex(({ subType }) => subType === this.subType) + by];
    if (!next) return;
    this.subType = next.subType;
    this.qiLingPos = 1;
    this.draw();
    // Sent after the choice has moved, because the answer is kept only if it matches the piece
    // then shown.
    Msg.CG_ZHIZUN_UP_QUERY(this.heroId, this.heroIndex, this.subType);
  }

  private onGirdBox(place: number): void {
    const slot = this.slotOf(this.subType, place);
    if (!slot) return;
    // A locked slot can be chosen too, which is why the buttons below check again whether it is
    // open.
    this.qiLingPos = place;
    this.drawSlots();
    if (slot.status !== OPEN) CenterBroadcast.show(LangManager.getLangArg('{1}级解锁', [levelFor(place)]));
    else if (slot.qiling.length === 0) this.choose();
  }

  /** The chosen slot, if it is open. */
  private get openSlot(): QilingPosNet | null {
    // Reading this has an effect: for a locked slot it tells the player the level needed and gives
    // null. A slot that is not known gives null without a word.
    const slot = this.slotOf(this.subType, this.qiLingPos);
    if (!slot || slot.status === OPEN) return slot ?? null;
    CenterBroadcast.show(LangManager.getLangArg('人物{1}级解锁', [levelFor(this.qiLingPos)]));
    return null;
  }

  private onChange(): void {
    // Works for a filled slot as well, where a click on the box would only choose it.
    if (this.openSlot) this.choose();
  }

  private choose(): void {
    QiLingSelectPanel.instance.show(this.heroId, this.heroIndex, this.subType, this.qiLingPos);
  }

  private onLing(): void {
    const slot = this.openSlot;
    if (!slot) return;
    // An open slot may still be empty, and there is nothing to raise without a spirit.
    const [spirit] = slot.qiling;
    if (spirit) ZhuLingPanel.instance.show(this.heroId, this.heroIndex, this.subType, this.qiLingPos, spirit);
    else CenterBroadcast.show(LangManager.getLang('请先装备器灵'));
  }
}

/**
 * Gives 0 when the server has named no level for the place. It is read only on clicks, long after
 * the module has loaded, so it may stand below the class.
 */
const levelFor = (place: number) => QiLingBagData.openLvlist.find(({ pos }) => pos === place)?.lv ?? 0;

declare global {
  interface Features {
    QiLingPanel: QiLingPanel;
  }
}

features.QiLingPanel = QiLingPanel.instance;
