/*
 * Gathers up to ten heroes and asks the server what letting them go would yield. The picker holds
 * the choice, and slots and buttons are redrawn from it after each change. A hero who is locked,
 * stands in a line-up or is precious is refused at the tap and added later, once the questions
 * about him are answered. RetireRewardPanel gets ids and bag indexes before the preview is
 * requested; the later answers close it, show the reward and read the roster anew.
 */
import { LangManager } from '../../core';
import { Event, view } from '../../engine';
import { type ItemData, Msg } from '../../net';
import { Alert, CenterBroadcast, type DataHero, GridType, HeroPicker, Panel, RewardCommonPanel } from '../../ui';
import { features } from '../features';
import { HeroData } from '../hero/HeroData';
import { passTeams, teamOf, warn } from './lineUps';
import { RetireRewardPanel } from './RetireRewardPanel';

/**
 * Bound to the ten slots of the scene and of the slots getter.
 */
const maxNum = 10;
/**
 * Serves twice: heroes above it are not listed, and those who reach it count as precious.
 */
const MOST_STARS = 6;
/** SS and SSS. */
const GREAT = [2, 3];
/**
 * Sent as the type of CG_FENJIE and expected back as the type of GC_FENJIE.
 */
const PREVIEW = 1;
const RETIRED = 2;
const RETIRED3 = 3;
const RETIRED4 = 4;
const UNLOCK = 0;

/**
 * Five stars with weightLv 1 is ordinary; six stars, or weightLv 2, is precious.
 */
const isPrecious = ({ star, weightLv }: DataHero) => star >= MOST_STARS || GREAT.includes(weightLv);
const isBusy = (hero: DataHero) => hero.isLock === 1 || teamOf(hero) !== null;

/** Lets heroes go, for what has been put into them. */
export class DianJiangTaiRetirePanel extends Panel {
  static readonly instance = new DianJiangTaiRetirePanel();
  uiClass = view('dianjiangtai/DianJiangTaiRetirePanel');

  private showFenJieList: readonly DataHero[] = [];
  private picker!: HeroPicker<DataHero>;

  /** Opens the workshop on this tab. */
  show(): void {
    const hub = features.DianJiangTaiPanel!;
    hub.show(hub.RETIRE);
  }

  override onFirst(): void {
    const { panelHeroes, btnRetire, btnCancel, btnOnekey } = this.ui;
    this.picker = new HeroPicker<DataHero>(panelHeroes, {
      most: maxNum,
      refuse: hero => this.refuse(hero),
      changed: () => this.redraw(),
      draw: { GridInfo: (cell, hero) => cell.setLock(isBusy(hero)) },
    });
    btnRetire.on(Event.CLICK, this, this.retire);
    btnCancel.on(Event.CLICK, this, () => this.picker.choose([]));
    btnOnekey.on(Event.CLICK, this, this.chooseOrdinary);
    this.slots.forEach((slot, i) => {
      slot.setType(GridType.HERO2);
      // Removes by place: with A, B and C chosen, a tap on the second slot leaves A and C, and C
      // moves up. A tap on an empty slot removes nobody.
      slot.on(Event.CLICK, this, () => this.picker.choose(this.picker.chosen.filter((_, place) => place !== i)));
    });
  }

  override onShow(): void {
    this.refresh();
  }

  /** Everybody may have changed. */
  private refresh(): void {
    // Fewest stars first, then lowest level. chooseOrdinary relies on this order. The sort works
    // on the array made by filter, not on the roster's.
    this.showFenJieList = HeroData.getActiveHeros(false)
      .filter(({ star }) => star <= MOST_STARS)
      .sort((a, b) => a.star - b.star || a.lv - b.lv);
    this.ui.txtCount.text = this.showFenJieList.length;
    this.picker.show(this.showFenJieList);
    this.redraw();
  }

  private get slots() {
    return ([1, 2, 3, 4, 5, 6, 7, 8, 9, 10] as const).map(i => this.ui[`slot${i}`]);
  }

  /** Those who fight bear a lock. Who was chosen before that was known has not been asked about. */
  GC_COMBAT_POS_QUERY(): void {
    if (this.inStage()) this.picker.choose(this.picker.chosen.filter(hero => !teamOf(hero)));
  }

  private redraw(): void {
    const { chosen } = this.picker;
    const { btnCancel, btnOnekey } = this.ui;
    btnCancel.visible = chosen.length > 0;
    btnOnekey.visible = chosen.length === 0;
    // Beyond the last chosen hero chosen[i] is undefined, which leaves the slot without a hero.
    this.slots.forEach((slot, i) => slot.setSlot(chosen[i]?.source));
  }

  // Whom the player may not want to lose he chooses by answering a question or two.

  private refuse(hero: DataHero): string | boolean {
    // Must come before the check for a full queue, so that a chosen hero can still be taken out
    // when ten are chosen.
    if (this.picker.isChosen(hero)) return false;
    if (this.picker.chosen.length >= maxNum) return '选择队列已满';
    // The lock is asked about first. Once it is off, GC_HERO_BAG_LOCK goes on with the remaining
    // questions.
    if (hero.isLock === 1) {
      const question = LangManager.getLang('是否将该武将解锁？');
      Alert.show(question, answer => {
        if (answer === Alert.CONFIRM) Msg.CG_HERO_BAG_LOCK(UNLOCK, hero.id, hero.index);
      });
    } else if (isBusy(hero) || isPrecious(hero)) this.askFor(hero);
    else return false;
    // Refused for now, without a reason to show: add puts him in when the answers allow it.
    return true;
  }

  private askFor(hero: DataHero): void {
    // The line-ups come first, then the question about his worth, so a precious hero who fights
    // passes both.
    passTeams(hero, () => {
      if (isPrecious(hero)) warn('当前选中的是{1}武将，较为珍贵，确定选中？', '6星或ss/sss', () => this.add(hero));
      else this.add(hero);
    });
  }

  private add(hero: DataHero): void {
    const { picker } = this;
    // Time has passed during the questions: the page may be closed, the hero chosen already or the
    // queue full, so all this is checked again.
    if (!this.inStage() || picker.isChosen(hero)) return;
    if (picker.chosen.length < maxNum) picker.choose([...picker.chosen, hero]);
    else CenterBroadcast.show(LangManager.getLang('选择队列已满'));
  }

  GC_HERO_BAG_LOCK(type: number, _heroID: number, heroIndex: number): void {
    const hero = this.showFenJieList.find(each => each.index === heroIndex);
    if (!this.inStage() || type !== UNLOCK || !hero) return;
    // Marked here at once, so that isBusy no longer counts him as locked when the list is drawn.
    hero.isLock = 0;
    this.askFor(hero);
  }

  private chooseOrdinary(): void {
    const ordinary = this.showFenJieList.filter(hero => !isPrecious(hero) && !isBusy(hero));
    // The list is sorted, so of 25 ordinary heroes the ten with the fewest stars and lowest levels
    // are taken.
    this.picker.choose(ordinary.slice(0, maxNum));
  }

  private retire(): void {
    // Some may have left since they were chosen.
    const chosen = this.picker.chosen.filter(({ index }) => HeroData.isHasHeroInBag(index));
    if (chosen.length === 0) {
      CenterBroadcast.show(LangManager.getLang('请选择武将'));
      return;
    }
    const preview = RetireRewardPanel.instance;
    // The two lists run parallel: the id and the index at one position belong to the same hero.
    preview.idRetireList = chosen.map(({ id }) => id);
    preview.indexRetireList = chosen.map(({ index }) => index);
    Msg.CG_FENJIE(PREVIEW, preview.idRetireList, preview.indexRetireList);
  }

  GC_FENJIE(type: number, items: readonly ItemData[]): void {
    // The player may have left meanwhile.
    if (type === PREVIEW && this.inStage()) RetireRewardPanel.instance.show(items);
    // From here on the retirement is done, so the reward is shown even if the player has left the
    // page; just the refresh needs it open.
    if (![RETIRED, RETIRED3, RETIRED4].includes(type)) return;
    RetireRewardPanel.instance.close();
    RewardCommonPanel.instance.show(items);
    if (this.inStage()) this.refresh();
  }
}

declare global {
  interface Features {
    DianJiangTaiRetirePanel: DianJiangTaiRetirePanel;
  }
}

features.DianJiangTaiRetirePanel = DianJiangTaiRetirePanel.instance;
