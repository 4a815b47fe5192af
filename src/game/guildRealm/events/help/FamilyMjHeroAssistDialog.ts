import { LangManager } from '../../../../core';
import { Event, view } from '../../../../engine';
import { askOnce, type ItemData, Msg, type TerrSjCond } from '../../../../net';
import { Alert, type DataHero, HeroPicker, Panel } from '../../../../ui';
import { features } from '../../../features';
import { HeroData } from '../../../hero/HeroData';
import { CAMP, HERO, JOB } from '../heroes/kinds';

/** Whom the player may lend: a camp or a troop type of 0 leaves the choice open. */
const fitsOf: Record<number, (hero: DataHero, condition: TerrSjCond) => boolean> = {
  [HERO]: ({ fatherID }, { father }) => fatherID === father,
  [CAMP]: (hero, { camp }) => camp === 0 || hero.camp === camp,
  [JOB]: ({ job }, { camp }) => camp === 0 || job === camp,
};

/** Lends a hero to somebody of the guild whose statue asks for him. */
export class FamilyMjHeroAssistDialog extends Panel {
  static readonly instance = new FamilyMjHeroAssistDialog();
  uiClass = view('familyMj/FamilyMjHeroAssistDialog');

  // Whose statue it is: set by whoever leads here.
  gridID = 0;
  uuID = '';

  private lockHeroIndex: readonly { bagIndex: number; id: number }[] = [];
  private selectConds!: TerrSjCond;
  private rewards: readonly ItemData[] = [];
  private picker!: HeroPicker<DataHero>;

  show(lockHeroIndex: readonly { bagIndex: number; id: number }[], selectConds: TerrSjCond, rewards: readonly ItemData[]): void {
    this.lockHeroIndex = lockHeroIndex;
    this.selectConds = selectConds;
    this.rewards = rewards;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    const { panelHeroes, btnSure } = this.ui;
    this.picker = new HeroPicker<DataHero>(panelHeroes, {
      lock: hero => this.isLent(hero) && '该武将今日已被提交',
      // A tap on another one takes the choice back: it is made once a day, and not in passing.
      refuse: (hero, chosen) => {
        const isOther = chosen.length > 0 && !this.picker.isChosen(hero);
        if (isOther) this.picker.choose([]);
        return isOther;
      },
    });
    btnSure.on(Event.CLICK, this, this.confirm);
  }

  override onShow(): void {
    const { type, oldStar } = this.selectConds;
    const fits = fitsOf[type];
    this.ui.rewards.show(this.rewards);
    this.picker.show(HeroData.getActiveHeros().filter(hero => !fits || (hero.star >= oldStar && fits(hero, this.selectConds))));
  }

  private isLent({ index, id }: DataHero): boolean {
    return this.lockHeroIndex.some(lent => lent.bagIndex === index && lent.id === id);
  }

  private confirm(): void {
    const [hero] = this.picker.chosen;
    if (!hero) {
      this.close();
      return;
    }
    const { uuID, gridID, selectConds } = this;
    Alert.show(LangManager.getLang('每个武将每天只能提交一次，你确定支援该武将吗？'), answer => {
      if (answer !== Alert.CONFIRM) return;
      // The dialog stays until the thanks come: a second hero would be refused then, or lent in vain.
      askOnce('GC_UNION_TERR_RELIC_REWARD_TIPS', () =>
        Msg.CG_UNION_TERR_RELIC_HELP_SJ_SUBMIT(uuID, gridID, selectConds.index, hero.index),
      );
    });
  }
}

declare global {
  interface Features {
    FamilyMjHeroAssistDialog: FamilyMjHeroAssistDialog;
  }
}

features.FamilyMjHeroAssistDialog = FamilyMjHeroAssistDialog.instance;
