/*
 * Lets the player choose among five kinds of boxes, open up to ten at once and collect a bonus box
 * for points. Each request is answered by the same message, which replaces all the figures and
 * shows the panel from them. Choosing a kind redraws the large picture, the button and the bonus,
 * and is done in the client alone.
 */
import { LangManager, type Magic, Utils } from '../../core';
import { Event, view } from '../../engine';
import { askOnce, type Handlers, type ItemData, Msg } from '../../net';
import { CommonGetPanel, CommonHelpPanel, opened, Panel, RewardCommonPanel } from '../../ui';
import { features } from '../features';
import { BoxHelpTipsPanel } from './BoxHelpTipsPanel';

type Boxes = Parameters<Handlers['BattleHandler']['GC_BUSINESS_ARMY_LOOTBOX_QUERY']>;

const HELP = 222;
const MOST = 10;
/**
 * Serves only as the second number in the text on how many boxes there are.
 */
const FULL = 100;
const BAR = 440;
/** Their items are numbered on from here. */
const FIRST_BOX = 953;

/** For each kind of box, its background and what it may contain. */
const kinds = [
  { ground: 1, tip: "概率获得<span color='#fffd2e'>优秀武将</span>" },
  { ground: 1, tip: "概率获得<span color='#fffd2e'>卓越武将</span>" },
  { ground: 1, tip: "概率获得<span color='#fffd2e'>传奇武将</span>" },
  { ground: 2, tip: "必得武将，概率获得<span color='#fffd2e'>传奇武将</span>" },
  { ground: 2, tip: "必得武将，有概率获得<span color='#fffd2e'>稀有传奇</span>武将" },
];

/**
 * Pictures are numbered from 1, so a kind from the list needs one added; the chosen one has a
 * picture of its own.
 */
const pictureOf = (kind: number, chosen = false) => `res/image/com/zhengzhan/baoxiang${kind}${chosen ? '_k' : ''}.png`;

/** The boxes that the campaign has left with the player. */
export class BoxPanel extends Panel {
  static readonly instance = new BoxPanel();
  uiClass = view('zhengzhan/BoxPanel');
  override res = ['zhengzhan'];

  private pro = 0;
  private tolpro = 0;
  private getBoxList: Boxes[2] = [];
  private lootBoxList: Boxes[3] = [];
  /**
   * -1 stands for none chosen.
   */
  private curBoxIndex = -1;
  private boxAni: Magic[] = [];

  async show(): Promise<void> {
    const campaign = features.ZhengZhanPanel!;
    // As a full screen it puts away whatever was there before.
    await opened(campaign, () => campaign.show());
    this.request(() => Msg.CG_BUSINESS_ARMY_LOOTBOX_QUERY());
  }

  GC_BUSINESS_ARMY_LOOTBOX_QUERY(...[pro, tolpro, getBoxList, lootBoxList, found = []]: Boxes): void {
    this.pro = pro;
    this.tolpro = tolpro;
    this.getBoxList = getBoxList;
    this.lootBoxList = lootBoxList;
    // The fields must be set by now, because showing the panel reads them. Received items come up
    // afterwards.
    this.showAnswer();
    if (found.length > 0) RewardCommonPanel.instance.show(found);
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    [ui.box1, ui.box2, ui.box3, ui.box4, ui.box5].forEach((box, kind) => {
      box.on(Event.CLICK, this, this.select, [kind]);
    });
    ui.btnOpenBox.on(Event.CLICK, this, this.openBoxes);
    ui.imgNextBox.on(Event.CLICK, this, this.takeBonus);
    ui.btnBoxHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HELP));
  }

  override onShow(): void {
    const { ui, lootBoxList } = this;
    const counts = [ui.txtCnt1, ui.txtCnt2, ui.txtCnt3, ui.txtCnt4, ui.txtCnt5];
    const dots = [ui.imgRed1, ui.imgRed2, ui.imgRed3, ui.imgRed4, ui.imgRed5];
    lootBoxList.forEach(({ box }, kind) => {
      counts[kind].text = box.cnt;
      dots[kind].visible = box.cnt > 0;
    });
    // Forgets the choice, as select does nothing for the kind already chosen and would leave old
    // counts standing.
    this.curBoxIndex = -1;
    // Begins with the first kind that has boxes. If there are none, findIndex gives -1 and the
    // first kind is taken.
    this.select(
      Math.max(
        lootBoxList.findIndex(({ box }) => box.cnt > 0),
        0,
      ),
    );
  }

  /** The campaign has waited. */
  override onHide(): void {
    this.dropEffects();
    Msg.CG_BATTLE_QUERY();
  }

  private dropEffects(): void {
    for (const effect of this.boxAni) effect.dispose();
    this.boxAni = [];
  }

  private select(kind: number): void {
    const { ui, lootBoxList } = this;
    if (kind === this.curBoxIndex || !lootBoxList[kind]) return;
    this.curBoxIndex = kind;
    // Clears the glow of the bonus box too, which showBonus starts again at the end.
    this.dropEffects();
    const pictures = [ui.imgBox1, ui.imgBox2, ui.imgBox3, ui.imgBox4, ui.imgBox5];
    // All five are set, so that the one chosen before gets its plain picture back.
    pictures.forEach((picture, i) => {
      picture.skin = pictureOf(i + 1, i === kind);
    });
    this.boxAni.push(Utils.playMagic(pictures[kind], 56, 60, 'boxPanel/baoxiangxuanzhong', undefined, true, 0.8));
    const { name, cnt } = lootBoxList[kind].box;
    ui.imgBg.skin = `res/image/com/zhengzhan/baoxiang_bg${kinds[kind].ground}.jpg`;
    ui.imgCurBox.skin = pictureOf(kind + 1);
    ui.txtName.text = name;
    ui.txtTips.innerHTML = LangManager.getLang(kinds[kind].tip);
    // The button names between 1 and 10 boxes: with none it says 1, with 7 it says 7, with 25 it
    // says 10.
    ui.txtOpenCnt.text = LangManager.getLangArg('打开{1}个宝箱', [Math.min(Math.max(cnt, 1), MOST)]);
    ui.imgBtnRed.visible = cnt > 0;
    const all = lootBoxList.reduce((sum, { box }) => sum + box.cnt, 0);
    ui.txtCurBoxCnt.text = LangManager.getLangArg('当前宝箱数量: {1}/{2}', [all, FULL]);
    this.showBonus();
  }

  private showBonus(): void {
    const { ui, pro, tolpro, bonus } = this;
    // 30 of 120 points fill 110 of the 440. More than enough points stop at the full width, and a
    // goal of 0 is caught before the division.
    ui.imgPro.width = tolpro === 0 ? 0 : Math.min(pro / tolpro, 1) * BAR;
    ui.txtProgress.text = `${pro}/${tolpro}`;
    if (!bonus) return;
    // Item 954 is the first box and gets picture 1.
    ui.imgNextBox.skin = pictureOf(bonus.id - FIRST_BOX);
    ui.imgRedNextBox.visible = bonus.cnt > 0;
    if (bonus.cnt > 0) this.boxAni.push(Utils.playMagic(ui.imgNextBox, 55, 49, 'boxPanel/baoxianggaoliang', undefined, true));
    ui.txtNextBoxCnt.text = bonus.cnt;
    const text = "还差<span color='#39ff40'>{1}</span>积分即可领取<span color='#39ff40'>{2}</span>";
    ui.txtLeftDesc.innerHTML = LangManager.getLangArg(text, [Math.max(tolpro - pro, 0), bonus.desc1]);
  }

  private get bonus(): ItemData | undefined {
    return this.getBoxList[0]?.box;
  }

  private openBoxes(): void {
    const { id, box } = this.lootBoxList[this.curBoxIndex];
    // Opens what is there, ten at most. With none left, the panel on how to get the item is shown;
    // it receives an object that inherits from the box but has a count of 1, so the kept box is
    // not changed.
    if (box.cnt > 0) this.ask(() => Msg.CG_BUSINESS_ARMY_LOOTBOX_USE(id, Math.min(box.cnt, MOST)));
    else CommonGetPanel.instance.show(Object.assign(Object.create(box), { cnt: 1 }));
  }

  /**
   * The same picture either collects the bonus or, while there is none to collect, opens the table
   * of points.
   */
  private takeBonus(): void {
    if ((this.bonus?.cnt ?? 0) > 0) this.ask(() => Msg.CG_BUSINESS_ARMY_LOOTBOX_GET_BOX());
    else BoxHelpTipsPanel.instance.show();
  }

  /** One question at a time: the next answer would put away what this one shows. */
  private ask(send: () => void): void {
    askOnce('GC_BUSINESS_ARMY_LOOTBOX_QUERY', () => this.request(send));
  }
}
