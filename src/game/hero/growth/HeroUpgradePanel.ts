/*
 * Shows a hero before and after the next quality and buys it. The server's answer to the query is
 * stored and opens the dialog, whose onShow sets it beside the current details in HeroData. The
 * button sends the order for the current hero, and the server's answer to that closes the dialog.
 */
import { ItemDefine, LangManager, RoleAttr, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { type Attr, type HeroUpgadeData, Msg } from '../../../net';
import { Panel, showCost } from '../../../ui';
import { HeroData } from '../HeroData';

const { ITEM_GOLD, ITEM_JINJIEGUO } = ItemDefine;

/** What the next quality makes of a hero, and what it costs. */
export class HeroUpgradePanel extends Panel {
  static readonly instance = new HeroUpgradePanel();
  uiClass = view('heroSystem/HeroUpgradePanel');
  /**
   * Has no value until GC_HERO_UPGRADE_QUERY sets it, so the dialog must be opened through that
   * answer.
   */
  private curData!: HeroUpgadeData;

  override onFirst(): void {
    this.setDialog();
    const { btnJie, imgGold, imgItem } = this.ui;
    btnJie.on(Event.CLICK, this, this.onJinjie);
    Utils.setItemIcon(imgGold, ITEM_GOLD);
    Utils.setItemIcon(imgItem, ITEM_JINJIEGUO);
  }

  override onShow(): void {
    const { ui, curData } = this;
    const { curDynamicData: old } = HeroData;
    if (!old) return;
    const write = (side: 'Old' | 'New', lv: number, power: number, attrs: readonly Attr[]) => {
      // An attribute that the list lacks counts as 0; fractions are rounded.
      const amountOf = (key: number) => Math.round(attrs.find(attr => attr.key === key)?.value ?? 0);
      ui[`txt${side}Lv`].text = lv;
      ui[`txt${side}Power`].text = Utils.getZdlNum(power);
      ui[`txt${side}Atk`].text = amountOf(RoleAttr.ATK);
      ui[`txt${side}Speed`].text = amountOf(RoleAttr.SPEED);
      ui[`txt${side}Hp`].text = amountOf(RoleAttr.HP);
    };
    write('Old', old.lv, old.zhandouli, old.attrs);
    write('New', curData.maxLv, curData.zhandouli, curData.attr);
    // The skill that opens exactly one quality higher: at quality 2 it is the one with need 3.
    // Most steps may have none, and then the box is hidden.
    const skill = old.beSkill.find(({ need }) => need - old.quality === 1) ?? null;
    ui.boxSkill.visible = skill !== null;
    if (skill) {
      ui.skill.setSource(skill);
      ui.txtSkill.text = LangManager.getLang(skill.name);
    }
    const costs = { alone: true, format: (count: number) => Utils.numberFix(count) };
    showCost(ui.txtGold, { id: ITEM_GOLD, cnt: curData.needJinbi }, costs);
    showCost(ui.txtItem, { id: ITEM_JINJIEGUO, cnt: curData.needItemCnt }, costs);
  }

  GC_HERO_UPGRADE_QUERY(data: HeroUpgadeData): void {
    // Must come before openAnew, because onShow reads it.
    this.curData = data;
    this.openAnew();
  }

  GC_HERO_UPGRADE_DO(): void {
    this.close();
  }

  private onJinjie(): void {
    const { curData: hero } = HeroData;
    if (hero) Msg.CG_HERO_UPGRADE_DO(hero.id, hero.index);
  }
}
