import { Global, HelpDefine, LangManager, type Magic, Utils } from '../../../core';
import { clock, Event, Handler, view } from '../../../engine';
import { askOnce, hear, type ItemData, Msg, type ServerFields, type YunYingFuncNet } from '../../../net';
import {
  Alert,
  BagData,
  CenterBroadcast,
  CommonHelpPanel,
  countdown,
  GridType,
  PanelDefine,
  RewardCommonPanel,
  RewardPanel,
} from '../../../ui';
import { AbsActiviytPanel } from '../AbsActiviytPanel';
import { EventPage, enterPage } from '../EventPage';
import './SGMapItem';
import type { SGMapItem } from './SGMapItem';
import { SGSelectReward } from './SGSelectReward';

type Told = ServerFields['GC_ABS_ACT_SHENGONG_QUERY'];
type Turned = ServerFields['GC_ABS_ACT_SHENGONG_FANPAI'];

const { PANEL_ID_201 } = PanelDefine;
const CARDS = 35;
/** When no answer comes, in ms. */
const PATIENCE = 3000;
const HAND = 10492;
const INK = '#24150e';

/** A palace of several floors. On each the player turns cards until he has found the prize that he has chosen for it. */
export class ShenGongPanel extends EventPage<Told> {
  static readonly instance = new ShenGongPanel();
  /** Of the prize's name, by its rarity. */
  static readonly item_rare_color: readonly string[] = Global.color2;
  static readonly item_rare_stroke_color: readonly string[] = Global.color2.map(() => INK);
  uiClass = view('yuying/shengong/ShenGongPanel');

  /** What lies on the cards that were turned, by their numbers from 1 on. */
  private maps = new Map<number, ItemData>();
  private itemBig: ItemData | null = null;
  /** The card on which the prize was found. */
  private bigIndex = 0;
  /** Until when each card that was tapped waits for its face. */
  private readonly asked = new Map<number, number>();
  /** Asks whether to go on where the way to the next floor is open. */
  private showDialog = true;
  private hint: Magic | null = null;

  override onFirst(): void {
    const { ui } = this;
    for (let card = 1; card <= CARDS; card++) this.card(card).onTap(this, this.onCard, card);
    ui.gridTarget.setType(GridType.ITEM2);
    for (const node of [ui.btnSelect, ui.btnReSelect, ui.gridTarget]) node.on(Event.CLICK, this, this.chooseBig);
    ui.btnPrivew.on(Event.CLICK, this, () => Msg.CG_ABS_ACT_SHENGONG_REWARD_PREVIEW(this.actID));
    ui.btnWenhao.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_87));
    ui.btnTanhao.on(Event.CLICK, this, this.showOdds);
  }

  override onHide(): void {
    this.showHint(false);
  }

  override tell(told: Told): void {
    this.maps = new Map(told.itemList.flatMap(({ index, item: [item] }) => (item ? [[index, item]] : [])));
    this.itemBig = told.itemBig[0] ?? null;
    this.bigIndex = told.bigIndex;
    this.showDialog = true;
    this.asked.clear();
    super.tell(told);
  }

  protected override render({ curLv, maxLv, itemFanpai, leftTime }: Told): void {
    const { txtTime, txtMapName, moneyAll } = this.ui;
    countdown(txtTime, this.deadline(leftTime));
    const title = curLv === maxLv ? LangManager.getLang('最高层') : LangManager.getLangArg('神宫{1}层', [curLv]);
    txtMapName.innerHTML = Utils.font(title, '#ffb84f', 26);
    moneyAll.init(new Handler(this, this.showOdds), null, `res/image/com/equipment/${itemFanpai.icon}.png`);
    moneyAll.updateMoney(itemFanpai.cnt);
    this.showTarget();
    this.showCards();
  }

  GC_ABS_ACT_SHENGONG_FANPAI({ gridIndex, item, isBig, fanpaiItemLeftCnt }: Turned): void {
    if (isBig) this.bigIndex = gridIndex;
    this.maps.set(gridIndex, item);
    if (!this.inStage()) return;
    this.showCards();
    this.ui.moneyAll.updateMoney(fanpaiItemLeftCnt, '', true);
    if (!this.isDoor(gridIndex)) this.card(gridIndex).turn();
    if (!isBig) return;
    this.showTarget();
    RewardCommonPanel.instance.show([item]);
  }

  GC_ABS_ACT_SHENGONG_SET_REWARD_BIG(itemBig: ItemData): void {
    this.itemBig = itemBig;
    if (!this.inStage()) return;
    this.showTarget();
    this.showCards();
  }

  /** Also where the player has not been there yet. */
  override show(): void {
    AbsActiviytPanel.instance.show(PANEL_ID_201, PANEL_ID_201);
  }

  /** The server may also list it alone, in a group of its own: its icon leads there. */
  GC_YUNYING_GROUP_LIST(panelID: number, list: YunYingFuncNet[]): void {
    AbsActiviytPanel.instance.GC_YUNYING_GROUP_LIST(panelID, list);
  }

  GC_YUNYING_GROUP_UPDATE(panelID: number, data: YunYingFuncNet): void {
    AbsActiviytPanel.instance.GC_YUNYING_GROUP_UPDATE(panelID, data);
  }

  private card(index: number): SGMapItem {
    return this.ui.find(`card${index}`) as SGMapItem;
  }

  private isDoor(index: number): boolean {
    return this.told !== null && index > 0 && index === this.bigIndex && this.told.curLv < this.told.maxLv;
  }

  private showCards(): void {
    for (let index = 1; index <= CARDS; index++)
      this.card(index).setData({
        item: this.maps.get(index) ?? null,
        isDark: this.itemBig === null,
        isDoor: this.isDoor(index),
      });
  }

  override showHeld(): void {
    if (this.told) this.ui.moneyAll.updateMoney(BagData.getCountByID(this.told.itemFanpai.id), '', true);
  }

  private showTarget(): void {
    const { gridTarget, imgYLQ, btnSelect, btnReSelect, txtNote } = this.ui;
    const { itemBig, bigIndex } = this;
    const isFound = bigIndex > 0;
    imgYLQ.visible = isFound;
    btnSelect.visible = itemBig === null;
    btnReSelect.visible = itemBig !== null && !isFound;
    gridTarget.visible = itemBig !== null;
    if (itemBig) gridTarget.setItemData(itemBig);
    gridTarget.setGray(isFound);
    txtNote.text = itemBig?.name ?? LangManager.getLang('选择通关奖励');
    txtNote.color = itemBig ? ShenGongPanel.item_rare_color[itemBig.rare] : '#ffffff';
    txtNote.strokeColor = itemBig ? ShenGongPanel.item_rare_stroke_color[itemBig.rare] : '#7a62d5';
    this.showHint(itemBig === null);
  }

  private showHint(on: boolean): void {
    this.hint?.dispose();
    this.hint = on ? Utils.playMagic(this.ui.boxHint, 0, 0, HAND, 'animation', true) : null;
  }

  private chooseBig(): void {
    if (this.told && this.bigIndex === 0) SGSelectReward.instance.show(this.actID);
  }

  private showOdds(): void {
    CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_86);
  }

  private onCard(index: number): void {
    if (this.itemBig === null) CenterBroadcast.show(LangManager.getLang('请先添加本层宝物'));
    else if (this.isDoor(index)) askOnce('GC_ABS_ACT_SHENGONG_QUERY', () => Msg.CG_ABS_ACT_SHENGONG_GONEXT(this.actID));
    else if (this.maps.has(index)) return;
    else if (this.isDoor(this.bigIndex) && this.showDialog) this.askToStay(index);
    else this.turn(index);
  }

  private askToStay(index: number): void {
    const answered = (answer: number, checked: boolean) => {
      this.showDialog = !checked;
      if (answer === Alert.CONFIRM) this.turn(index);
    };
    Alert.show('已找到下层入口，是否继续在本层寻宝？', answered, Alert.TWO, true, '本层寻宝不在提示');
  }

  /** Without a lamp the card was not turned: he may try it again as soon as he has one. */
  refused(): void {
    this.asked.clear();
  }

  /** A second tap must not turn the same card again. Whoever is quick may turn the next one meanwhile. */
  private turn(index: number): void {
    if (!clock.reached(this.asked.get(index) ?? 0)) return;
    this.asked.set(index, clock.now + PATIENCE);
    Msg.CG_ABS_ACT_GET(this.actID, index, 0, 0);
  }
}

const page = ShenGongPanel.instance;
enterPage(
  page,
  [PANEL_ID_201],
  {
    GC_ABS_ACT_SHENGONG_QUERY: told => page.tell(told),
    GC_ABS_ACT_SHENGONG_FANPAI: turned => page.GC_ABS_ACT_SHENGONG_FANPAI(turned),
    GC_ABS_ACT_SHENGONG_SET_REWARD_BIG: ({ itemBig }) => page.GC_ABS_ACT_SHENGONG_SET_REWARD_BIG(itemBig),
    GC_ABS_ACT_SHENGONG_REWARD_PREVIEW: ({ itemReward }) => page.inStage() && RewardPanel.instance.show(itemReward),
    GC_ABS_ACT_SHENGONG_QUERY_REWARD_BIG: ({ list, nowLv }) =>
      SGSelectReward.instance.GC_ABS_ACT_SHENGONG_QUERY_REWARD_BIG(list, nowLv),
  },
  () => page.show(),
);
hear('GC_ITEM_QUERY', () => page.refused());
