/*
 * Shows one weapon with its wearer and skills, and asks the server to give it to the current hero.
 * `show` sets the weapon before it opens the view, since both drawing and giving rely on it.
 */
import { LangManager, Utils } from '../../core';
import { Event, view } from '../../engine';
import { Msg, type SHENBING_BASE_INFO } from '../../net';
import { GridType, Panel } from '../../ui';
import { features } from '../features';
import { HeroData } from '../hero/HeroData';
import { showSkills } from './showSkills';

/** A divine weapon, to be given to the hero of the hero screen. */
export class ShenbingDetail extends Panel {
  static readonly instance = new ShenbingDetail();
  uiClass = view('shenbing/ShenbingDetail');

  private weapon!: SHENBING_BASE_INFO;

  show(weapon: SHENBING_BASE_INFO): void {
    this.weapon = weapon;
    this.openAnew();
  }

  override onFirst(): void {
    const { grid, hero, btnDo } = this.ui;
    this.setDialog();
    grid.setType(GridType.ITEM2);
    hero.setType(GridType.HERO2);
    btnDo.on(Event.CLICK, this, this.give);
  }

  override onShow(): void {
    const { title, grid, txtName, boxHero, hero, txtHeroName } = this.ui;
    const { weapon } = this;
    const [bearer] = weapon.putOnHero;
    // The band is numbered one below the grade: rare 5 uses Tips_bg_4.
    title.skin = `res/image/com/common/Tips_bg_${weapon.rare - 1}.png`;
    grid.setItemData(weapon);
    grid.setTopText(String(weapon.lv));
    txtName.text = weapon.name;
    boxHero.visible = bearer !== undefined;
    if (bearer) {
      hero.setItemData(bearer);
      txtHeroName.innerHTML = Utils.font(bearer.name, '#ffffff') + LangManager.getLang('装备中');
    }
    showSkills(this.ui, weapon);
  }

  private give(): void {
    const { curData: hero } = HeroData;
    // The hero is read at the tap, not at the opening. Without one nothing is sent, but the view
    // closes all the same.
    if (hero) Msg.CG_SHENBING_HERO_PUTON(hero.id, hero.index, this.weapon.shenBingID);
    this.close();
    // Comes after the request above, so the bag dialog's query on hiding follows the change and
    // does not run ahead of it.
    if (features.ShenbingBagDialog!.inStage()) features.ShenbingBagDialog!.close();
  }
}
