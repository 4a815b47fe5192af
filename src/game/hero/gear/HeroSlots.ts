/*
 * Draws the six gear slots around the hero, with the buttons, red dots and divine weapon that
 * belong to them, and turns taps into requests or panels. What is worn comes from `HeroGear`, the
 * hero's stars from `HeroData`. Nothing here changes the gear itself: requests go to the server,
 * and `setEquipsData` has to run again once `HeroGear` has changed. Requests about gear go out
 * only while the gear held is that of the current hero.
 */
import { Hero, ItemDefine, LangManager, RoleSystemId, Utils } from '../../../core';
import { Event } from '../../../engine';
import { askOnce, DOUBLE_TAP, type ItemData, Msg } from '../../../net';
import { PlatformManager } from '../../../platform';
import { CenterBroadcast, DataShenbing, GridLogic, GridsManager, GridType, PanelDefine } from '../../../ui';
import { features } from '../../features';
import { openScreen } from '../../openScreen';
import { RoleSystemData } from '../../roleSystem/RoleSystemData';
import { HeroData } from '../HeroData';
import type { HeroMainPanel } from '../HeroMainPanel';
import { EquipSelectPanel } from './EquipSelectPanel';
import { gearSlots, HeroGear } from './HeroGear';

const { EQUIP_SUBTYPE_SHUIJIN: CRYSTAL } = ItemDefine;
const { ROLE_SYSTEM_ID10010: WEAPONS } = RoleSystemId;

/** Stars that the crystal asks for. */
const LEFTLV = 6;
/** Stars that soul forging asks for. */
const SOUL_STARS = 10;
/** The day from which on the player minds what his heroes wear. */
const GEAR_DAY = 3;
const changes = ['GC_HERO_EQUIP_PUTON', 'GC_HERO_EQUIP_PUTOFF', 'GC_HERO_EQUIP_QUERY'] as const;

/** Where the slots stand, from 1 on: two columns beside the hero. */
const equipPosList = [1, 2, 3, 4, 5, 6].map(slot => ({ x: slot % 2 === 1 ? 0 : 581, y: [0, 122, 245][Math.ceil(slot / 2) - 1] }));

/** What the hero wears, around him on the hero screen. */
export class HeroSlots {
  constructor(private readonly panel: HeroMainPanel) {
    const { btnPut, btnOff, btnShenBin, btnSoul } = panel.ui;
    btnPut.on(Event.CLICK, this, this.onEquip);
    // The request itself is the argument, so `change` can serve both taking off and putting on.
    btnOff.on(Event.CLICK, this, this.change, [Msg.CG_HERO_EQUIP_PUTOFF_QUICK]);
    btnShenBin.on(Event.CLICK, this, this.onShenQi);
    btnSoul.on(Event.CLICK, this, this.onSoul);
  }

  /** `seen` is off where a tab needs the room. */
  show(seen: boolean): void {
    // Visibility is set before the two calls at the end, as both read it: `showOneBtn` stops when
    // `boxEquip` is hidden, and `shenbingShow` shows the weapon's cell only along with its button.
    const { boxEquip, boxEquips, btnShenBin } = this.panel.ui;
    boxEquip.visible = seen;
    boxEquips.visible = Hero.serverOpenDay >= GEAR_DAY;
    btnShenBin.visible = RoleSystemData.isOpen(WEAPONS, false) && !PlatformManager.isInCloseList(PanelDefine.PANEL_ID_7007);
    this.showOneBtn();
    this.shenbingShow();
  }

  setEquipsData(): void {
    const { boxEquips } = this.panel.ui;
    // The old cells go back first, since `draw` adds new ones each time and they would pile up
    // otherwise.
    GridsManager.recycleAllItemModule(boxEquips);
    equipPosList.forEach((place, i) => {
      this.draw(i + 1, place);
    });
    this.checkShuiJingOpen();
    this.showOneBtn();
  }

  private draw(slot: number, place: { x: number; y: number }): void {
    const worn = HeroGear.equipList[slot] ?? null;
    const look = { ...place, index: slot, scale: 0.9 };
    const [bg, , info, label, anim] = GridsManager.addCell(this.panel.ui.boxEquips, worn, GridType.ITEM2, look);
    // The handler keeps the piece that was worn when the slot was drawn. After a change of gear
    // the slot must be drawn again, or a tap would still open the old piece.
    bg.setClickCallFun(() => this.onGridEquipClick(worn, slot));
    // Tutorials point at them by these names.
    Object.assign(this.panel.ui, { [`gear${slot}`]: bg });
    if (!worn) {
      bg.setGridBg('res/image/com/grid/image_gridBgGray.png');
      info.setCenter(true, `res/image/com/grid/${slot === CRYSTAL ? 'image_lock1' : `image_equip${slot}`}.png`);
    }
    // For the crystal the dot means that it can be opened, for the other slots that the bag holds
    // something better.
    info.showRedPoint(slot === CRYSTAL ? this.canOpenCrystal : HeroGear.checkBestEquip(slot) !== null);
    // From the crystal's slot on this is 0, so neither crystal nor artifact gets a badge.
    const strengthen = HeroGear.strengthenOf(slot);
    info.showCountBg(strengthen > 0);
    label.setBottomText(strengthen > 0 ? `+${strengthen}` : '');
    const effect = worn?.equip[0]?.args[3];
    if (effect) anim.playMagic(effect);
  }

  private get canOpenCrystal(): boolean {
    // Without a current hero the stars count as 0, and the crystal stays locked.
    return !HeroGear.equipList[CRYSTAL] && (HeroData.curData?.star ?? 0) >= LEFTLV;
  }

  checkShuiJingOpen(): void {
    const { txtLv } = this.panel.ui;
    this.panel.showUpRed('shuijingOpen', this.canOpenCrystal);
    // The hint gives way as soon as it is of no use. On day 3 a hero of 4 stars without a crystal
    // shows it; with 6 stars the red dot takes its place.
    txtLv.visible = !HeroGear.equipList[CRYSTAL] && !this.canOpenCrystal && Hero.serverOpenDay >= GEAR_DAY;
  }

  /** One button puts on what is better, or else takes off. */
  showOneBtn(): void {
    const { btnPut, btnOff, boxEquip } = this.panel.ui;
    // Both are hidden first, so that leaving early below shows neither.
    btnPut.visible = btnOff.visible = false;
    const isBetter = gearSlots.some(slot => HeroGear.checkBestEquip(slot));
    // The dot is seen from all tabs, also while the player pages.
    this.panel.showUpRed('bestEquip', isBetter);
    if (!boxEquip.visible || Hero.serverOpenDay < GEAR_DAY) return;
    // Taking off is offered only when nothing better lies in the bag and something is worn. A bare
    // hero with an empty bag therefore keeps the button for putting on, and a tap on it tells him
    // that there is nothing to wear.
    btnOff.visible = !isBetter && gearSlots.some(slot => HeroGear.equipList[slot]);
    btnPut.visible = !btnOff.visible;
  }

  private onEquip(): void {
    this.change((id, index) => {
      const best = gearSlots.map(slot => HeroGear.checkBestEquip(slot)?.id ?? 0);
      if (best.every(piece => piece === 0)) CenterBroadcast.show(LangManager.getLang('暂无可穿戴的装备'));
      // The order is that of `gearSlots`, 1, 2, 3, 4 and 6, so the fifth entry is the artifact. A
      // slot for which the bag has nothing better sends 0.
      const [first, second, third, fourth, artifact] = best;
      Msg.CG_HERO_EQUIP_PUTON_QUICK(id, index, first, second, third, fourth, artifact);
    });
  }

  /** All at once. Taking off stands where putting on stood: a second tap is no change of mind. */
  private change(request: typeof Msg.CG_HERO_EQUIP_PUTOFF_QUICK): void {
    // While the player pages, the current hero may already be number 3 and the gear still that of
    // number 2. Then there is no wearer, and no request goes out for the wrong hero.
    const { wearer: hero } = HeroGear;
    if (hero) askOnce(changes, () => request(hero.id, hero.index), DOUBLE_TAP);
  }

  private onGridEquipClick(worn: ItemData | null, slot: number): void {
    const { wearer: hero } = HeroGear;
    if (!hero) return;
    // The crystal is tested before the empty slot: without one it is opened by stars and not
    // chosen from the bag.
    if (slot === CRYSTAL) this.onCrystal(worn);
    else if (!worn) EquipSelectPanel.instance.show(hero, slot, null);
    else if (features.BagUsePanel)
      features.BagUsePanel.show(GridLogic.getStaticGridData(worn)!, [hero, HeroGear.suitCount(worn), HeroGear.qilingMap[slot]]);
    else CenterBroadcast.notYet();
  }

  private onCrystal(worn: ItemData | null): void {
    // The caller has found a wearer, which is the current hero, so he cannot be null here.
    const { id, index } = HeroData.curData!;
    const { ShuiJingTip } = features;
    if (worn && ShuiJingTip) ShuiJingTip.show(ShuiJingTip.TYPE_CHANGE, worn, id, index);
    else if (worn) CenterBroadcast.notYet();
    else if (this.canOpenCrystal) Msg.CG_SHUIJING_JIHUO(id, index);
    else CenterBroadcast.show(LangManager.getLangArg('达到{1}星解锁饰品', [LEFTLV]));
  }

  /** Something new lies in a slot: it shines. */
  putOn(slot: number, isOpened: boolean): void {
    this.setEquipsData();
    // Slots count from 1 and places from 0. Slot 4 stands at 581, 122, so its effect plays at 631,
    // 172.
    const { x, y } = equipPosList[slot - 1];
    const action = isOpened ? 'animation_huang' : 'animation_lan';
    Utils.playMagicOnce(this.panel.ui.boxEquips, x + 50, y + 50, '10162', action, false, 0.32);
  }

  // The divine weapon.

  shenbingShow(): void {
    const { btnShenBin, redShenBing, cellWeapon, txtWeaponLv } = this.panel.ui;
    const [weapon] = HeroGear.shenBing;
    redShenBing.visible = HeroGear.shenbingRed === 1;
    cellWeapon.visible = btnShenBin.visible && weapon !== undefined;
    // A level of 0 shows no text, just as a missing weapon does.
    txtWeaponLv.text = weapon?.lv ? `Lv${weapon.lv}` : '';
    if (!weapon) return;
    const data = new DataShenbing();
    data.setData(weapon);
    cellWeapon.setData(data);
  }

  private onShenQi(): void {
    const { curData: hero } = HeroData;
    if (!hero) return;
    const [weapon] = HeroGear.shenBing;
    // Without a weapon there is nothing to show in its panel, so the bag of weapons opens instead.
    if (!weapon || !features.ShenbingPanel) {
      openScreen(features.ShenbingBagDialog);
      return;
    }
    // The panel is told whose weapon it is before it is shown.
    features.ShenbingPanel.heroId = hero.id;
    features.ShenbingPanel.heroIndex = hero.index;
    features.ShenbingPanel.show(weapon.shenBingID);
  }

  private onSoul(): void {
    if ((HeroData.curData?.star ?? 0) < SOUL_STARS) CenterBroadcast.show(LangManager.getLang('10星英雄方可铸魂'));
    else if (features.EquipSoulPanel) features.EquipSoulPanel.show(HeroGear.equipList);
    else CenterBroadcast.notYet();
  }
}
