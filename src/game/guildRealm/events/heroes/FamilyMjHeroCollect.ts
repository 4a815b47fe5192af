/*
 * Lets the player fill the slots of a statue with heroes and confirm once all are taken. Each
 * answer of the server comes in through show, which stores it and leads to onShow, where the slots
 * are built anew. A tap on a slot opens the chooser, or asks who lent the hero standing there; the
 * choice is submitted at once. selectHero follows the slots by position and keeps one hero from
 * being offered for two of them.
 */
import { Global, HelpDefine } from '../../../../core';
import { Event, view } from '../../../../engine';
import { type ItemData, Msg, type TerrSjCond } from '../../../../net';
import { CailiaoChoosePanel, CommonHelpPanel, type DataHero, Panel } from '../../../../ui';
import { features } from '../../../features';
import { HeroData } from '../../../hero/HeroData';
import { RelicData } from '../../relic/RelicData';
import { CAMP, HERO, JOB } from './kinds';
import { SeekHelpHeroItem } from './SeekHelpHeroItem';

const LENT = 2;
const GAP = 20;

/** Which heroes a condition lets in. */
const fitsOf: Record<number, (hero: DataHero, condition: TerrSjCond) => boolean> = {
  // A condition without a father or a star fits nobody, so the chooser comes up empty instead of
  // offering every hero.
  [HERO]: ({ fatherID }, { father, star }) => father !== 0 && star !== 0 && fatherID === father,
  [CAMP]: (hero, { camp }) => hero.camp === camp,
  [JOB]: ({ job }, { camp }) => job === camp,
};

/** A statue lets the player pass who brings it the heroes that it asks for. */
export class FamilyMjHeroCollect extends Panel {
  static readonly instance = new FamilyMjHeroCollect();
  uiClass = view('familyMj/FamilyMjHeroCollect');
  override res = ['familyMj/SeekHelpHeroItem'].map(scene => `res/image/com/config/${scene}.json`);

  private herosConds: readonly TerrSjCond[] = [];
  private rewards: readonly ItemData[] = [];
  private status = 0;
  private herosIndex: readonly { bagIndex: number }[] = [];
  /** Who stands in each slot of the player's own. */
  private selectHero: DataHero[][] = [];
  private heroItemList: SeekHelpHeroItem[] = [];

  show(
    herosConds: readonly TerrSjCond[],
    rewards: readonly ItemData[],
    status: number,
    herosIndex: readonly { bagIndex: number }[],
  ): void {
    this.herosConds = herosConds;
    this.rewards = rewards;
    this.status = status;
    this.herosIndex = herosIndex;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    const { btnRule, btnSure } = this.ui;
    btnRule.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_48));
    btnSure.on(Event.CLICK, this, this.confirm);
  }

  override onShow(): void {
    this.ui.rewards.show(this.rewards);
    // The server sends status 1 only when no slot is open, so until then the button cannot be
    // used.
    this.ui.btnSure.disabled = this.status === 0;
    this.showSlots();
  }

  private showSlots(): void {
    const { boxSlots } = this.ui;
    // The dialog can be shown repeatedly, so the old slots have to go before new ones are added,
    // or they would pile up in the box.
    for (const slot of this.heroItemList) slot.removeSelf();
    this.heroItemList = this.herosConds.map((condition, i) => {
      const slot = boxSlots.addChild(new SeekHelpHeroItem());
      slot.setItemData(condition);
      slot.cell.on(Event.CLICK, this, this.choose, [i]);
      return slot;
    });
    const step = (this.heroItemList[0]?.width ?? 0) + GAP;
    // Centres the row; the last slot's gap is added back because nothing follows it. In a box 500
    // wide, three slots of 120 give a step of 140 and start at (500 - 420 + 20) / 2 = 50, so 50 is
    // free at both ends.
    const left = (boxSlots.width - step * this.heroItemList.length + GAP) / 2;
    for (const [i, slot] of this.heroItemList.entries()) slot.x = left + step * i;
    // Either one hero or an empty list per slot: a bagIndex that matches none of the player's
    // active heroes leaves it empty.
    this.selectHero = this.herosConds.map(({ bagIndex }) => HeroData.getActiveHeros().filter(({ index }) => index === bagIndex));
  }

  private choose(place: number): void {
    const condition = this.herosConds[place];
    // A slot filled by a guild member cannot be changed; the tap asks who sent the hero.
    if (condition.status === LENT) {
      Msg.CG_UNION_TERR_RELIC_HELP_INDEX_QUERY(RelicData.curLevelID, condition.index);
      return;
    }
    const others = this.selectHero.filter((_, i) => i !== place).flat();
    // A kind of condition that is not in the table admits nobody.
    const fits = fitsOf[condition.type] ?? (() => false);
    const candidates = HeroData.getActiveHeros().filter(
      hero => hero.star >= condition.star && fits(hero, condition) && !others.some(({ index }) => index === hero.index),
    );
    const done = (chosen: DataHero[], index: number) => this.onSelectComplete(chosen, index);
    CailiaoChoosePanel.instance.show(1, candidates, this.selectHero[place], place, done, null, false, this.herosIndex);
  }

  onSelectComplete(selectData: DataHero[], place: number): void {
    // The chooser may report after this dialog has gone, and such a choice is dropped.
    if (!this.inStage()) return;
    this.selectHero[place] = selectData;
    const { index } = this.herosConds[place];
    // An empty choice is sent as 0, which the server takes as clearing the slot when no hero has
    // that index. The slot's own index goes along, not its place in the row.
    this.request(() => Msg.CG_UNION_TERR_RELIC_SJ_SUBMIT(RelicData.curLevelID, index, selectData[0]?.index ?? 0));
  }

  private confirm(): void {
    Global.IsQuickBattle = true;
    this.close();
    Msg.CG_UNION_TERR_RELIC_SJ_CONFIRM(RelicData.curLevelID);
  }
}

declare global {
  interface Features {
    FamilyMjHeroCollect: FamilyMjHeroCollect;
  }
}

features.FamilyMjHeroCollect = FamilyMjHeroCollect.instance;
