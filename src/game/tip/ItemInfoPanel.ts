/*
 * Shows one item with its attributes, suit, spirits and skills, and offers what can be done with
 * it. An item comes in by `show` as the player's own, perhaps worn by a hero, or through
 * `_tipData` as something merely looked at; `onShow` settles which and then fills the page section
 * by section. Buttons run an action, which mostly sends a message or opens another screen and
 * closes this one. The server's answers come back to the same single instance, so they are checked
 * or used according to the item it holds at that moment.
 */
import { GameEvent, GameEventManager, ItemDefine, LangManager, RoleSystemId } from '../../core';
import { Event, Handler, view } from '../../engine';
import {
  askOnce,
  type GetWayNomal,
  type HeroSimple,
  ItemData,
  listen,
  Msg,
  type QilingEquipNet,
  type SoulAttrNet,
} from '../../net';
import {
  BagData,
  CenterBroadcast,
  CommonHelpPanel,
  DataEquip,
  DataFuwen,
  DataHero,
  DataQiling,
  type DataSuiPian,
  DataYuPei,
  type GridData,
  GridLogic,
  GridType,
  Panel,
  PanelManager,
  RewardPanel,
  setKind,
} from '../../ui';
import { BagBoxDetail } from '../bag/BagBoxDetail';
import { BagExchangePanel } from '../bag/BagExchangePanel';
import { BagSalePanel } from '../bag/BagSalePanel';
import { features } from '../features';
import { HeroData } from '../hero/HeroData';
import { reach } from '../openScreen';
import { RoleSystemData } from '../roleSystem/RoleSystemData';
import { type Action, actionLooks, allows, ItemAction, isCounted, ownActions, summons, tipActions } from './actions';
import { gearBonus, itemLines, pendantBonus } from './bonuses';
import './ItemInfoTuJinItem';

const { ITEM_OP_USE, ITEM_OP_USE_BATCH, ITEM_SUBTYPE_HANG_ITEM, EQUIP_SUBTYPE_SHENQI, EQUIP_SUBTYPE_SHIPIN } = ItemDefine;
const { ROLE_SYSTEM_ID10012: STRENGTHENING, ROLE_SYSTEM_ID10043: SPIRITS } = RoleSystemId;

/** A piece on a hero: he, how many pieces of its suit he wears, and the spirits in it. */
export type Worn = readonly [hero: DataHero, suitCount: number, spirits: QilingEquipNet | undefined];

/**
 * Number both the buttons and the entries of `actions`, so a third action would have no button.
 */
const sides = [0, 1] as const;
const slots = [0, 1, 2] as const;
const LOCKED = -1;
/** A way that leads to no screen. */
const NOWHERE = 200;

/** All about an item. With those of the player's own he can do something. */
export class ItemInfoPanel extends Panel {
  static readonly instance = new ItemInfoPanel();
  uiClass = view('bag/ItemInfoPanel');

  /**
   * Refers to the panel's own grid data, made by `own`, so that drawing it does not disturb the
   * cell it came from.
   */
  private data: GridData | null = null;
  private worn: Worn | null = null;
  /** It is only looked at. */
  private isTip = false;
  private actions: Action[] = [];
  private places: readonly GetWayNomal[] = [];
  /**
   * Set while an answer about the ways is awaited. That answer does not say which item it is for,
   * so one that this panel has not asked for is dropped.
   */
  private asksPlaces = false;

  /** For the player's own things. */
  show(item: GridData, worn: Worn | null = null): void {
    // A tip left from before would win over the new item in `onShow`.
    this._tipData = null;
    this.data = own(item);
    this.worn = worn;
    this.isTip = false;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    ui.grid.setType(GridType.ITEM2);
    // The action is looked up at the tap and not bound here, since this runs once and the actions
    // change with each item.
    for (const side of sides) ui[`btn${side}`].on(Event.CLICK, this, () => this.run(this.actions[side]));
    for (const slot of slots) ui[`qiling${slot}`].on(Event.CLICK, this, this.onSpirit, [slot]);
    ui.btnHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(this.data!.help, this.data!.id));
    ui.btnBaowu.on(Event.CLICK, this, this.raise);
    ui.btnQianghua.on(Event.CLICK, this, () => Msg.CG_ROLESYSTEM_IS_OPEN(STRENGTHENING));
    ui.btnQiling.on(Event.CLICK, this, this.openSpirits);
    ui.btnFenjie.on(Event.CLICK, this, () => {
      // Kept before closing, because closing by hand empties `data`.
      const gem = this.data!;
      this.close();
      reach(features.GemFenjiePanel, panel => panel.show(gem));
    });
    ui.btnLianbao.on(Event.CLICK, this, () => reach(features.LianBaoAttrPanel, panel => panel.show(this.refined!.soulAttr)));
    ui.numberStep.change = count => this.showReward(count);
    // Rows take their content from `places` by index, so the list's array and `places` have to be
    // set together.
    ui.listSource.renderHandler = new Handler(this, (row: { setData(place: GetWayNomal): void }, index: number) =>
      row.setData(this.places[index]),
    );
    // Whoever leads the player elsewhere.
    GameEventManager.on(GameEvent.OPEN_TUJIN, this, ([panelID]: [number]) => void (panelID !== NOWHERE && this.close()));
  }

  override onShow(): void {
    if (this._tipData) {
      this.data = own(this._tipData);
      this.worn = null;
      this.isTip = true;
    }
    const { data } = this;
    if (!data) return;
    // Comes before the sections, as the stepper looks for the summoning among the actions.
    this.actions = this.isTip ? tipActions(data) : ownActions(data, this.worn !== null);
    // The ways belong to the item before. Emptying them makes the next tap ask again.
    this.places = [];
    this.asksPlaces = false;
    this.ui.boxSource.visible = false;
    this.showHeader(data);
    // Must run before the content: it hides `txtReward`, which the stepper's change may show
    // again, and the content leaves out the second description when that line is visible.
    this.showStepper(data);
    this.showContent(data);
    this.showSides(data);
    this.showActions();
  }

  override onHide(manualClose: boolean): void {
    this.ui.numberStep.stopAddReduceOne();
    this.ui.numberStep.closeUpdateUI();
    // One that the stack has put away comes back with its item.
    if (manualClose) this.data = this.worn = null;
  }

  // What it shows.

  private showHeader(data: GridData): void {
    const { grid, imgBg, txtName, boxPower, imgPower, txtPower, btnHelp } = this.ui;
    const { source } = data;
    grid.setData(data);
    // Something merely looked at gets the count 0; for the player's own the number in his bag is
    // shown.
    grid.setCount(this.isTip ? 0 : BagData.getCountByID(data.id));
    if (data instanceof DataYuPei) grid.setTopText(data.getLevelText());
    if (data instanceof DataQiling) grid.setTopText(`+${source.lv}`);
    imgBg.skin = `res/image/com/common/Tips_bg_${data.rare}.png`;
    txtName.text = data.name;
    // Taken from the first `fuwen` record, or else from the first piece of equipment. Anything
    // else has no power, and the pill is hidden.
    const power = source.fuwen?.[0]?.zhanli ?? source.equip?.[0]?.zhanli;
    boxPower.visible = power !== undefined;
    // With the power below it the name moves up; alone it stands in the middle of the header.
    txtName.y = boxPower.visible ? 18 : 48;
    txtPower.text = power ?? '';
    // The pill grows with long numbers: a text 120 wide makes it 174, and up to 98 it keeps 151.
    imgPower.width = txtPower.width > 98 ? txtPower.width + 54 : 151;
    btnHelp.visible = !this.isTip && data.help !== 0;
  }

  private showContent(data: GridData): void {
    const { txtDesc, txtReward, boxEquip, attrs, boxSuit, txtSuit, attrsSuit, boxSkill } = this.ui;
    // What a thing brings stands below, with its count.
    const desc2 = txtReward.visible ? '' : data.desc2;
    txtDesc.innerHTML = [data.desc1, desc2].filter(Boolean).map(LangManager.getLang).join('<br/>');
    txtDesc.visible = txtDesc.innerHTML !== '';
    const own = attributesOf(data);
    boxEquip.visible = own.length > 0;
    // A single line gets one column to itself; two or more are set in two.
    attrs.columns = Math.min(own.length, 2);
    attrs.setLines(itemLines(own));
    const bonus = this.bonusOf(data);
    boxSuit.visible = bonus !== null;
    txtSuit.text = bonus?.title ?? '';
    attrsSuit.columns = Math.min(bonus?.lines.length ?? 0, 2);
    attrsSuit.setLines(bonus?.lines ?? []);
    const skills = data instanceof DataFuwen ? data.skills : [];
    boxSkill.visible = skills.length > 0;
    // Walks over the fixed cells and not the skills, so that cells filled for the item before are
    // hidden. A fourth skill would not be shown.
    for (const slot of slots) {
      const cell = this.ui[`skill${slot}`];
      cell.visible = slot < skills.length;
      if (!cell.visible) continue;
      cell.setSource(skills[slot]);
      cell.setName(skills[slot].skillName);
    }
    this.showSpirits();
  }

  private bonusOf(data: GridData) {
    if (data instanceof DataYuPei) return pendantBonus(data);
    // For a piece that nobody wears the suit count is `undefined`, and `gearBonus` has to cope
    // with that.
    return data instanceof DataEquip ? gearBonus(data.source.equip[0], this.worn?.[1]) : null;
  }

  /** Of each slot of the piece: a spirit, 0 when it is empty, -1 while it is locked. */
  private get spirits(): readonly number[] {
    return this.data instanceof DataEquip ? this.data.source.equip[0].qilings : [];
  }

  private showSpirits(): void {
    const { boxQiling } = this.ui;
    const { data, spirits } = this;
    const store = features.QiLingBagData;
    // The spirits' store registers itself in `features`; while it is not there the section stays
    // hidden.
    boxQiling.visible = spirits.length > 0 && store !== undefined;
    if (!boxQiling.visible) return;
    const draw = () => {
      for (const slot of slots) {
        // Only numbers above zero are spirits. With [57, 0, -1] the first slot fetches 57, the
        // second is drawn empty and the third locked.
        const spirit = spirits[slot] > 0 ? store!.fetch(spirits[slot]) : undefined;
        const cell = this.ui[`qiling${slot}`];
        cell.visible = slot < spirits.length;
        cell.setSlot(spirit, { locked: spirits[slot] === LOCKED });
        if (spirit) cell.setTopText(`+${spirit.lv}`);
      }
    };
    // Those of the piece before go at once.
    draw();
    // The first drawing uses what the store already has, the second what it has fetched. By then
    // the panel may be closed or show another item, whose slots must not be overwritten.
    store!.queryData(spirits, () => void (this.inStage() && this.data === data && draw()));
  }

  private showStepper(data: GridData): void {
    const { numberStep } = this.ui;
    const isSummon = this.actions.includes(ItemAction.CALL);
    // Worn pieces and mere tips have no count to choose. Otherwise it is shown for summoning and
    // for things that are used by number.
    numberStep.visible = !this.isTip && !this.worn && (isSummon || isCounted(data));
    this.ui.txtReward.visible = false;
    if (!numberStep.visible) return;
    // For things the limit is the smaller of what the bag holds and `useMax`: with 30 held and a
    // `useMax` of 10 it is 10. Summoning has its own reckoning.
    const most = isSummon ? summons(data) : Math.floor(Math.min(BagData.getCountByID(data.id), data.useMax));
    numberStep.setMinCount(1);
    numberStep.setMaxCount(most);
    // From the bag things are mostly used up.
    if (!isSummon && !features.BagPanel?.inStage()) numberStep.setCount(1);
    numberStep.openUpdateUI();
  }

  /** What things give that make up for time. */
  private showReward(count: number): void {
    const { txtReward } = this.ui;
    txtReward.visible = this.data?.subType === ITEM_SUBTYPE_HANG_ITEM && this.data.desc2 !== '';
    // The description is followed by the chosen count, so a count of 5 ends the line with ×5.
    if (txtReward.visible) txtReward.text = `${LangManager.getLang(this.data!.desc2)} ×${count}`;
  }

  /** Ways on for a piece that a hero wears. */
  private showSides(data: GridData): void {
    const { boxSide, btnBaowu, btnQianghua, btnQiling, btnLianbao, txtLianbao, btnFenjie } = this.ui;
    const isGear = data instanceof DataEquip;
    const isWorn = isGear && this.worn !== null;
    const isArtifact = isGear && data.pos === EQUIP_SUBTYPE_SHENQI;
    // Raising is offered for a worn artifact whose first argument is 0.
    btnBaowu.visible = isWorn && isArtifact && data.args[0] === 0;
    btnQianghua.visible = isWorn && data.pos <= EQUIP_SUBTYPE_SHIPIN;
    btnQiling.visible = isWorn && this.spirits.length > 0 && RoleSystemData.isOpen(SPIRITS, false, false);
    // Unlike the buttons before it, this one does not need `worn`; it depends on a hero screen
    // below that supplies the refining.
    btnLianbao.visible = isArtifact && this.refined !== null;
    btnFenjie.visible = !this.isTip && data.mainType === ItemDefine.MAINTYPE_GEM;
    // Written even when the button is hidden. Without a refined artifact the level falls back to
    // 0.
    txtLianbao.text = LangManager.getLangArg('炼宝{1}级', [this.refined?.lianbaoLv ?? 0]);
    // Has to come after the buttons are settled: the row goes when none of them is visible.
    boxSide.visible = [btnBaowu, btnQianghua, btnQiling, btnLianbao, btnFenjie].some(({ visible }) => visible);
  }

  /** The hero on the screen below, who has refined his artifact. */
  private get refined(): { lianbaoLv: number; soulAttr: readonly SoulAttrNet[] } | null {
    // For the player's own item this is the hero on the main hero screen, for a tip the hero that
    // somebody has shared. If neither screen is on the stage there is no refining to show.
    if (!this.isTip && features.HeroMainPanel?.inStage()) return HeroData.curDynamicData;
    return this.isTip && features.HeroShareTipPanel?.inStage() ? features.HeroShareTipPanel.heroDynamic : null;
  }

  private showActions(): void {
    // After a battle the player is not to be led away by accident.
    const { BattleEndPanel, ShenmoEnd, GGEnd } = features;
    // Filtering changes `actions` itself, before the buttons are labelled, so the remaining action
    // moves up to the first button and the taps still match the labels.
    if (this.isTip && [BattleEndPanel, ShenmoEnd, GGEnd].some(result => result?.inStage()))
      this.actions = this.actions.filter(action => action !== ItemAction.LAIYUAN);
    for (const side of sides) {
      const button = this.ui[`btn${side}`];
      const action = this.actions[side];
      button.visible = action !== undefined;
      if (!button.visible) continue;
      const [label, kind] = actionLooks[action];
      button.label = label;
      setKind(button, kind);
    }
    this.ui.boxBtns.visible = this.actions.length > 0;
  }

  // What can be done.

  private run(action: Action): void {
    const data = this.data!;
    const { id } = data;
    const { SALE, PRE, DETAIL, USE, CALL, XIANGQIAN, PUT_OFF, PUT_ON, LAIYUAN } = ItemAction;
    // These three leave the panel open: the summoning preview closes it when its answer comes,
    // taking off waits for the hero screen, and the ways are shown on this very page.
    if (action === PRE) Msg.CG_SUIPIAN_HERO_SUMMON_QUERY(id);
    else if (action === PUT_OFF) this.putOff(data as DataEquip);
    else if (action === LAIYUAN) this.toggleSources();
    else {
      // The actions run before `close`, since some of them still read the stepper or `worn`, and
      // closing by hand clears the latter.
      if (action === SALE) BagSalePanel.instance.show(data, BagSalePanel.SALE);
      if (action === DETAIL) Msg.CG_SUIPIAN_HERO_QUERY(id);
      if (action === USE) this.use(data);
      if (action === CALL) this.summon(data as DataSuiPian);
      if (action === XIANGQIAN) reach(features.SmithyPanel, forge => forge.show(forge.PEISHI));
      if (action === PUT_ON) features.EquipSelectPanel?.show(this.worn![0], (data as DataEquip).pos, data);
      this.close();
    }
  }

  private use(data: GridData): void {
    // Using a box may be answered by a choice, which `GC_BOX_QUERY` shows in that panel. The item
    // is therefore recorded before the message goes out.
    BagExchangePanel.instance.record(data);
    // An item with a screen of its own is not used up here; it just opens that screen.
    if (data.panelID !== 0) PanelManager.open(data.panelID);
    else if (allows(data, ITEM_OP_USE)) {
      // The stepper's count goes out only if the item may be used in batches and more than one is
      // held. Otherwise, and when the stepper gives 0, one is used.
      const isBatch = allows(data, ITEM_OP_USE_BATCH) && BagData.getCountByID(data.id) > 1;
      Msg.CG_ITEM_USE(data.id, isBatch ? this.ui.numberStep.getCount() || 1 : 1);
    }
  }

  private summon({ id, fullcnt }: DataSuiPian): void {
    // The message counts pieces, not heroes: two summonings at 50 pieces each send 100.
    Msg.CG_SUIPIAN_SUMMON(id, this.ui.numberStep.getCount() * fullcnt);
  }

  /** The hero screen closes it when the piece is off. By a second tap there would be nothing to take off. */
  private putOff({ pos }: DataEquip): void {
    const [{ id, index }] = this.worn!;
    // The request is tied to the name of its answer, so a further tap does not repeat it while the
    // first is under way.
    askOnce('GC_HERO_EQUIP_PUTOFF', () => Msg.CG_HERO_EQUIP_PUTOFF(id, index, pos));
  }

  private toggleSources(): void {
    const { boxSource } = this.ui;
    // The first tap asks, and later ones hide or show what has come. After an empty answer
    // `places` is still empty, so the next tap asks again.
    if (boxSource.visible) boxSource.visible = false;
    else if (this.places.length > 0) boxSource.visible = true;
    else {
      this.asksPlaces = true;
      Msg.CG_ITEM_GETWAY(this.data!.id);
    }
  }

  GC_ITEM_GETWAY(places: readonly GetWayNomal[]): void {
    if (!this.inStage() || !this.asksPlaces) return;
    this.asksPlaces = false;
    this.places = places;
    if (places.length === 0) CenterBroadcast.show(LangManager.getLang('暂无获取途径'));
    const { boxSource, listSource } = this.ui;
    boxSource.visible = places.length > 0;
    // The list gets a copy, as `places` is read-only.
    listSource.array = [...places];
  }

  private raise(): void {
    // This needs `worn`, which holds because `showSides` offers the button for worn pieces alone.
    const [{ id, index }] = this.worn!;
    reach(features.BaoWuPanel, panel => panel.show(this.data!, id, index));
    this.close();
  }

  private onSpirit(slot: number): void {
    // Empty and filled slots both lead to the spirits' screen. A locked one names the level that
    // opens it, or 0 while the store is not there.
    if (this.spirits[slot] !== LOCKED) this.openSpirits();
    else CenterBroadcast.show(LangManager.getLangArg('{1}级解锁', [features.QiLingBagData?.openLvlist[slot]?.lv ?? 0]));
  }

  private openSpirits(): void {
    // Both are kept before closing empties them. A piece that nobody wears has no hero to open the
    // screen for.
    const { worn, data } = this;
    if (!worn) return;
    this.close();
    reach(features.QiLingPanel, panel => panel.show(worn[0], data!.subType));
  }

  /** The server has said that pieces can be strengthened. */
  isOpenQianghua(): void {
    // The answer to the strengthening question may come when the panel is closed, shows an unworn
    // item or has already led elsewhere; it is then ignored.
    if (!this.inStage() || !this.worn || this.hasGoneOn()) return;
    const { source } = this.data!;
    reach(features.SmithyPanel, forge => {
      // The forge is told that strengthening is open, and its page gets the piece, before it is
      // shown. The piece was taken out above because this panel closes right after.
      forge.isQianghuaOpen = true;
      if (features.SQianghuaPanel) features.SQianghuaPanel.equip = source;
      forge.show(forge.QIANGHUA);
    });
    this.close();
  }

  // What the server answers.

  GC_SUIPIAN_ITEM_SUMMON_QUERY(items: readonly ItemData[]): void {
    const { data } = this;
    // A box whose `isHeroZX` is 1 gets the detailed page, which needs the item as well as its
    // contents. Other items show their contents as rewards, and without an item nothing is shown.
    if (data?.isHeroZX === 1) BagBoxDetail.instance.show(items, data);
    else if (data) RewardPanel.instance.show(items);
    this.close();
  }

  GC_SUIPIAN_HERO_SUMMON_QUERY(heroes: readonly HeroSimple[]): void {
    // Sorts a copy by camp and then by id, so id 9 of camp 1 comes before id 5 of camp 2.
    RewardPanel.instance.show([...heroes].sort((a, b) => a.camp - b.camp || a.id - b.id));
    this.close();
  }

  /** What the player may take out of the box that he has used. */
  GC_BOX_QUERY(choices: readonly ItemData[]): void {
    BagExchangePanel.instance.show(choices);
  }

  GC_SUIPIAN_HERO_QUERY(_itemID: number, hero: HeroSimple): void {
    // The panel closed when this was asked for, so the page is built from the answer alone and
    // does not depend on the item held here.
    const data = new DataHero();
    data.setData(hero);
    reach(features.HeroBookPanel, page => page.show(data));
  }
}

/** Cells fill what they hand over anew. */
const own = (data: GridData): GridData => GridLogic.create(data.source) ?? data;

/**
 * Finds the attributes where each kind keeps them. Gems are recognised by their record and not by
 * a class of their own, and only when that record holds one. Anything else gives an empty list,
 * which hides the section.
 */
function attributesOf(data: GridData) {
  if (data instanceof DataEquip) return data.attr;
  if (data instanceof DataQiling) return data.source.attrs;
  if (data.source instanceof ItemData && data.source.gem.length > 0) return data.source.gem[0].attrs;
  return data instanceof DataYuPei || data instanceof DataFuwen ? data.attrs : [];
}

declare global {
  interface Features {
    ItemInfoPanel: ItemInfoPanel;
  }
}

features.ItemInfoPanel = ItemInfoPanel.instance;

// Answers reach the instance whether or not it is on the stage; the method itself checks that and
// whether it has asked.
listen('ItemHandler', {
  GC_ITEM_GETWAY: places => ItemInfoPanel.instance.GC_ITEM_GETWAY(places),
});
