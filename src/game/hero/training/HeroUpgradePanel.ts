/*
 * Shows what the next quality brings and costs, and requests it on a click. The answer to the
 * query is kept beside the hero's present record, and the dialog is drawn from this pair. When the
 * server reports the upgrade, the dialog closes and hands the same pair to HeroUpgradeSuccess.
 */
import { ItemDefine, LangManager, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { askOnce, type HeroDynamic, type HeroUpgadeData, Msg } from '../../../net';
import { Panel } from '../../../ui';
import { HeroData } from '../HeroData';
import { HeroUpgradeSuccess } from './HeroUpgradeSuccess';
import { upgradeLines } from './upgradeLines';

const { ITEM_GOLD, ITEM_JINJIEGUO } = ItemDefine;

/** What the next quality would make of a hero, and what it costs. */
export class HeroUpgradePanel extends Panel {
  static readonly instance = new HeroUpgradePanel();
  uiClass = view('heroSystem/HeroUpgradePanel');

  private curData!: HeroUpgadeData;
  /** The hero as the dialog shows him. */
  private oldData!: HeroDynamic;

  override onFirst(): void {
    this.setDialog();
    this.ui.btnJie.on(Event.CLICK, this, this.onJinjie);
  }

  override onShow(): void {
    const { attrs, boxSkill, skill: cell, txtSkill, costs } = this.ui;
    const { maxLv, zhandouli, attr, needJinbi, needItemCnt } = this.curData;
    const { beSkill, quality } = this.oldData;
    attrs.setLines(upgradeLines(this.oldData, { maxLv, zhandouli, attrs: attr }));
    // Picks the skill that the very next quality unlocks: at quality 2 that is one with need 3,
    // while need 4 is still too far.
    const skill = beSkill.find(({ need }) => need - quality === 1) ?? null;
    // The success dialog takes its skill from here, not from its show method; null clears the one
    // of an earlier hero.
    HeroUpgradeSuccess.instance.setUnLockSkill(skill);
    boxSkill.visible = skill !== null;
    if (skill) {
      cell.setSource(skill);
      txtSkill.text = LangManager.getLang(skill.name);
    }
    const needs = [
      { id: ITEM_GOLD, cnt: needJinbi },
      { id: ITEM_JINJIEGUO, cnt: needItemCnt },
    ];
    costs.setCosts(needs, { alone: true, format: count => Utils.numberFix(count) });
  }

  GC_HERO_UPGRADE_QUERY(_id: number, _index: number, data: HeroUpgadeData): void {
    const { curDynamicData: now } = HeroData;
    if (!now) return;
    this.curData = data;
    // Kept from before the upgrade, as the success dialog compares its quality with the store's to
    // tell whether the new record has come.
    this.oldData = now;
    this.showAnswer();
  }

  GC_HERO_UPGRADE_DO(): void {
    // A dialog closed in the meantime leads to no success screen.
    if (!this.inStage()) return;
    this.close();
    HeroUpgradeSuccess.instance.show(this.oldData, this.curData);
  }

  private onJinjie(): void {
    const { curData: hero } = HeroData;
    // A second request would be refused, in the midst of the success.
    if (hero) askOnce('GC_HERO_UPGRADE_DO', () => Msg.CG_HERO_UPGRADE_DO(hero.id, hero.index));
  }
}

HeroUpgradePanel.instance.answersTo('CG_HERO_UPGRADE_QUERY');
