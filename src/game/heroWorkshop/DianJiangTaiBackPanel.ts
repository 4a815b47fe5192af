/*
 * Takes a hero back to fewer stars in two steps: choosing him asks the server for a preview, and
 * confirming sends the actual request. selectHero links the steps; it is set before the query, and
 * a preview that does not match it is dropped. reset leads back to the choice, when the page is
 * shown, on cancel and after success. The hero is drawn above the page by the workshop panel,
 * reached through features.
 */
import { LangManager, Utils } from '../../core';
import { Event, view } from '../../engine';
import { askOnce, type HeroSimple, ItemData, Msg } from '../../net';
import {
  Alert,
  BagData,
  CailiaoChoosePanel,
  CenterBroadcast,
  cellList,
  type DataHero,
  GridLogic,
  GridType,
  HeroPicker,
  LineStars,
  Panel,
  type RapidScrollView,
  RewardCommonPanel,
  showCost,
} from '../../ui';
import { features } from '../features';
import { HeroData } from '../hero/HeroData';
import { BagUsePanel } from '../tip/BagUsePanel';
import { passTeams } from './lineUps';

/**
 * The text on the page names the same bound, so the two have to change together.
 */
const LEAST_STARS = 6;
/** Its heroes stay as they are. */
const NO_CAMP = 7;

/** Takes a hero back to fewer stars, for what he has cost. */
export class DianJiangTaiBackPanel extends Panel {
  static readonly instance = new DianJiangTaiBackPanel();
  uiClass = view('dianjiangtai/DianJiangTaiBackPanel');

  private selectHero: DataHero | null = null;
  private needItem = new ItemData();
  private backStar!: LineStars;
  private heroes!: HeroPicker<DataHero>;
  private returns!: RapidScrollView<HeroSimple | ItemData>;

  /** Opens the workshop on this tab. */
  show(): void {
    const hub = features.DianJiangTaiPanel!;
    hub.show(hub.BACK);
  }

  override onFirst(): void {
    const { cellAdd, btnBack, btnCancel, boxCost, panelHeroes, panelReturns, boxBackStar } = this.ui;
    cellAdd.setSlot(null);
    cellAdd.on(Event.CLICK, this, this.choose);
    btnBack.on(Event.CLICK, this, this.onBack);
    btnCancel.on(Event.CLICK, this, this.reset);
    // needItem is read at the click, so this opens the item of the latest preview.
    boxCost.on(Event.CLICK, this, () => BagUsePanel.show(GridLogic.getStaticGridData(this.needItem)!));
    this.backStar = boxBackStar.addChild(new LineStars());
    this.backStar.setSpace(-10);
    this.heroes = new HeroPicker<DataHero>(panelHeroes, {
      lock: ({ isLock }) => isLock === 1 && '该武将已被锁定',
      // An empty choice is passed over here, because setSelectInfo would answer it with a notice.
      changed: chosen => void (chosen.length > 0 && this.setSelectInfo(chosen)),
    });
    this.returns = cellList(panelReturns, { type: GridType.ITEM1, spacingX: 14, spacingY: 14 });
  }

  override onShow(): void {
    this.reset();
  }

  private reset(): void {
    // With nobody selected, a preview still on its way is ignored, as its heroID cannot equal
    // undefined.
    this.selectHero = null;
    this.ui.boxChoose.visible = true;
    this.ui.boxDetail.visible = false;
    this.heroes.show(this.eligible);
    // Called without a hero, this empties the stage above.
    features.DianJiangTaiPanel?.updateStaticData();
  }

  private get eligible(): DataHero[] {
    return HeroData.getActiveHeros(false).filter(({ star, camp }) => star >= LEAST_STARS && camp !== NO_CAMP);
  }

  /**
   * The dialog and the list on the page both end in setSelectInfo.
   */
  private choose(): void {
    CailiaoChoosePanel.instance.show(1, this.eligible, [], 1, selected => this.setSelectInfo(selected));
  }

  setSelectInfo([hero]: readonly DataHero[]): void {
    if (!hero) CenterBroadcast.show(LangManager.getLang('请先选择材料英雄'));
    else if (this.inStage()) {
      // Set before the query, since the answer is checked against it.
      this.selectHero = hero;
      Msg.CG_HERO_REBORN_QUERY(hero.id, hero.index);
    }
  }

  GC_HERO_REBORN_QUERY(
    heroID: number,
    heroIndex: number,
    oldSimple: HeroSimple,
    newSimple: HeroSimple,
    needItem: ItemData,
    returnItems: readonly ItemData[],
    returnHeros: readonly HeroSimple[],
  ): void {
    const hero = this.selectHero;
    // Copies of one hero share the id, so the bag index has to match as well.
    if (!this.inStage() || heroID !== hero?.id || heroIndex !== hero.index) return;
    // Kept for later: the click on the cost and the check in onBack both read it.
    this.needItem = needItem;
    const { boxChoose, boxDetail, imgCost, txtCost } = this.ui;
    boxChoose.visible = false;
    boxDetail.visible = true;
    this.backStar.setCount(newSimple.star, true);
    features.DianJiangTaiPanel?.updateStaticData(hero, oldSimple);
    Utils.setItemIcon(imgCost, needItem.icon);
    showCost(txtCost, needItem);
    this.returns.updateView([...returnHeros, ...returnItems], 'top');
  }

  private onBack(): void {
    const hero = this.selectHero;
    if (!hero) return;
    // Having exactly cnt is enough; with 50 asked for, 49 ends in the notice.
    if (BagData.getCountByID(this.needItem.id) < this.needItem.cnt) CenterBroadcast.show(LangManager.getLang('材料不足'));
    else passTeams(hero, () => this.confirm(hero));
  }

  /**
   * Takes id and index out at once, so the open question still speaks of this hero if reset clears
   * selectHero meanwhile.
   */
  private confirm({ id, index }: DataHero): void {
    const question = LangManager.getLang('武将回退不可逆，确定要回退这个武将？');
    Alert.show(question, answer => {
      if (answer === Alert.CONFIRM) askOnce('GC_HERO_REBORN', () => Msg.CG_HERO_REBORN(id, index));
    });
  }

  GC_HERO_REBORN(
    _heroID: number,
    _heroIndex: number,
    _newSimple: HeroSimple,
    returnItems: readonly ItemData[],
    returnHeros: readonly HeroSimple[],
  ): void {
    if (!this.inStage()) return;
    // Back to the choice before the reward opens; the list is read from the roster again.
    this.reset();
    RewardCommonPanel.instance.show([...returnHeros, ...returnItems]);
  }
}
