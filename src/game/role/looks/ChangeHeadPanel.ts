/*
 * Lets the player look through his portraits, figures, titles and frames and put one on. Choosing
 * a tab clears the lists and selections and asks the server, whose answer comes back through
 * RoleHandler and fills the list of that tab. A click merely selects; the button sends the
 * request, and Hero changes when the server replies. Portraits, figures and frames share one list
 * of data and one kind of query, while titles have their own.
 */
import { Hero, LangManager, MySoundManager, RoleAttr, Utils } from '../../../core';
import { Event, Handler, type Picture, view } from '../../../engine';
import { askOnce, type ChenghaoNet, type HeadList, Msg, Pages } from '../../../net';
import { CenterBroadcast, Panel, type RapidScrollView, rapidList, signals } from '../../../ui';
import { features } from '../../features';
import { RoleSystemData } from '../../roleSystem/RoleSystemData';

/**
 * Tab numbers, one more than the tab's index; they must follow the order of the labels in the
 * scene.
 */
const HEADS = 1;
const BODIES = 2;
const TITLES = 3;
const FRAMES = 4;
/** What the server calls the lists of the tabs. */
const listOf: Record<number, number> = { [HEADS]: 1, [BODIES]: 6, [FRAMES]: 4 };
/**
 * In pixels, for the attributes of a title.
 */
const WIDEST_LINE = 370;
/**
 * Keeps a name and its value on one line; the plain space that ends GAP is where a line may break.
 */
const NBSP = '\u00a0';
/** Lines break between two attributes. */
const GAP = `${NBSP.repeat(3)} `;

const picture = (folder: string, id: number) => `res/image/com/${folder}/${id}.png`;

/** The player's looks: his portrait, his figure, his title and the frame around his portrait. */
export class ChangeHeadPanel extends Panel {
  static readonly instance = new ChangeHeadPanel();
  uiClass = view('roleInfo/ChangeHead');

  private curentType = BODIES;
  /**
   * Gathers the parts of a list that arrives in several messages.
   */
  private readonly pages = new Pages<HeadList>();
  private headList: HeadList[] = [];
  private titleList: ChenghaoNet[] = [];
  private isDot: readonly number[] = [];

  /**
   * The id in use within the list on show, so it means a portrait, a figure or a frame depending
   * on the tab.
   */
  private curHeadID = 0;
  private curTitleId = 0;
  /**
   * Nothing selected is -1 here, an empty string for a figure and 0 for a title.
   */
  private selectHeadID = -1;
  private selectBodyID = '';
  private selectTitleId = 0;

  private heads!: RapidScrollView<HeadList>;
  private frames!: RapidScrollView<HeadList>;
  private titles!: RapidScrollView<ChenghaoNet>;

  GC_ROLE_HEAD_QUERY(isEnd: number, type: number, list: readonly HeadList[], isDot: readonly number[], useID: number): void {
    // The player may have gone on to another tab.
    if (type !== listOf[this.curentType]) return;
    // Yields nothing until the last part has come, so a half-finished list is not shown.
    const whole = this.pages.add(list, isEnd);
    if (!whole) return;
    this.curHeadID = useID;
    // The one in use comes first, then those the player has, then the rest, with higher ids first
    // within each group. With 3 in use, 5 and 9 owned and 7 not, the order is 3, 9, 5, 7.
    this.headList = whole.sort(
      (a, b) => Number(b.headID === useID) - Number(a.headID === useID) || b.isActive - a.isActive || b.headID - a.headID,
    );
    this.isDot = isDot;
    if (!this.inStage()) return;
    (this.curentType === FRAMES ? this.frames : this.heads).updateView(this.headList, 'top');
    this.showDots();
    this.showPreview();
    this.updateHeroBody();
  }

  GC_CHENGHAO_QUERY(list: readonly ChenghaoNet[], id: number): void {
    this.curTitleId = id;
    // Copied before sorting, since sort works in place and RoleHandler's list is readonly.
    this.titleList = [...list].sort((a, b) => a.id - b.id);
    if (!this.inStage() || this.curentType !== TITLES) return;
    this.titles.updateView(this.titleList, 'top');
    // Selecting the same title again after an answer swaps the buttons to suit the title now worn.
    const selected = this.titleList.find(title => title.id === this.selectTitleId);
    if (selected) this.chooseTitle(selected);
  }

  /** The server has changed the portrait or its frame. */
  updateHeroHead(): void {
    if (this.inStage()) this.showPreview();
  }

  /** The one that is chosen, or the player's own. */
  updateHeroBody(): void {
    if (!this.inStage() || this.curentType !== BODIES) return;
    // An empty selection falls through to the figure the player wears.
    this.ui.heroBox.body = this.selectBodyID || Hero.roleBase.body;
    this.heads.updateView(this.headList);
  }

  override onFirst(): void {
    this.setDialog();
    const { tab, btnChange, btnChangeTitle, btnHideTitle } = this.ui;
    tab.selectHandler = new Handler(this, this.onTab);
    btnChange.on(Event.CLICK, this, this.change);
    btnChangeTitle.on(Event.CLICK, this, this.wearTitle);
    btnHideTitle.on(Event.CLICK, this, this.useTitle);
    this.makeLists();
  }

  override onShow(): void {
    // Sets off onTab, which asks for the list. It opens on the figures.
    this.ui.tab.selectedIndex = BODIES - 1;
    this.showDots();
  }

  override onHide(): void {
    // Leaves no tab selected, so that the next showing is a change of index even for the same tab.
    // onTab ignores the negative value.
    this.ui.tab.selectedIndex = -1;
    this.ui.heroBox.body = '';
    // Must come before the next line, which reads the red dots from RoleSystemData.
    RoleSystemData.refresh();
    features.RoleInfoPanel?.refreshRedDot();
  }

  private makeLists(): void {
    const { headPanel, headFramePanel, titlePanel } = this.ui;
    const layout = { spacingX: 16, spacingY: 8, paddingTop: 6 };
    this.heads = rapidList(headPanel, layout, {
      ItemBg: ({ imgBg }, entry: HeadList) => this.drawGround(imgBg, entry),
      ItemBg2: ({ head }, { headID, isActive }) => draw(head, picture('head', headID), isActive),
      // The template is shared with the frames, but a portrait or figure has no border of its own.
      ItemBg3: ({ border }) => void (border.visible = false),
      ItemBg4: ({ imgUse, imgSelect }, { headID, body }) => {
        imgUse.visible = headID === this.curHeadID;
        // Portraits are matched by id, figures by their body string, as choose stores them.
        imgSelect.visible = this.curentType === HEADS ? headID === this.selectHeadID : body === this.selectBodyID;
      },
    });
    this.frames = rapidList(headFramePanel, layout, {
      ItemBg: ({ imgBg }, entry: HeadList) => this.drawGround(imgBg, entry),
      // The player's portrait appears inside the frame he wears; elsewhere the empty address hides
      // the node.
      ItemBg2: ({ head }, { headID, isActive }) =>
        draw(head, headID === this.curHeadID ? picture('head', Hero.roleBase.head) : '', isActive),
      ItemBg3: ({ border }, { headID, isActive }) => draw(border, picture('headBg', headID), isActive),
      ItemBg4: ({ imgUse, imgSelect }, { headID }) => {
        imgUse.visible = headID === this.curHeadID;
        imgSelect.visible = headID === this.selectHeadID;
      },
    });
    this.titles = rapidList(
      titlePanel,
      { spacingY: 8 },
      {
        ItemBg: ({ imgBg, honour }, title: ChenghaoNet) => {
          honour.setData(title.icon, title.isActive, 0.75);
          imgBg.on(Event.CLICK, this, this.chooseTitle, [title]);
        },
        ItemLabel: ({ txtAttr, txtDesc }, { attrs, desc }) => {
          txtAttr.innerHTML = '';
          for (const attr of attrs) {
            // Checked before adding, so the attribute that passes the limit is still shown and
            // those after it are left out.
            if (txtAttr.contentWidth > WIDEST_LINE) break;
            txtAttr.innerHTML += (txtAttr.innerHTML && GAP) + textOf(attr);
          }
          txtDesc.text = desc;
        },
        ItemBg4: ({ imgUse, imgSelect }, { id }) => {
          imgUse.visible = id === this.curTitleId;
          imgSelect.visible = id === this.selectTitleId;
        },
      },
    );
  }

  /**
   * The entry travels with the click, so choose gets the data of the cell that was drawn.
   */
  private drawGround(imgBg: Picture, entry: HeadList): void {
    imgBg.gray = entry.isActive !== 1;
    imgBg.on(Event.CLICK, this, this.choose, [entry]);
  }

  private onTab(index: number): void {
    if (index < 0) return;
    // Set before anything else, because the preview and the check on incoming lists depend on it.
    const type = (this.curentType = index + 1);
    this.selectHeadID = -1;
    this.selectBodyID = '';
    this.selectTitleId = 0;
    this.headList = [];
    this.titleList = [];
    // Drops parts of a list still under way, which would otherwise mix with those of the new tab.
    this.pages.clear();
    const { ui } = this;
    for (const list of [this.heads, this.frames, this.titles]) list.updateView([]);
    ui.boxLooks.visible = ui.btnChange.visible = type !== TITLES;
    ui.SpTitle.visible = ui.btnChangeTitle.visible = type === TITLES;
    // Stays hidden until the title being worn is selected.
    ui.btnHideTitle.visible = false;
    ui.spChangeBody.visible = type === BODIES;
    ui.spChangeHead.visible = type === HEADS || type === FRAMES;
    ui.headFramePanel.visible = type === FRAMES;
    ui.headPanel.visible = type !== FRAMES;
    this.showPreview();
    if (type === TITLES) Msg.CG_CHENGHAO_QUERY();
    else Msg.CG_ROLE_HEAD_QUERY(listOf[type]);
  }

  private showDots(): void {
    const { red1, red2, red3, red4 } = this.ui;
    // The flags follow the order of the tabs. Before the first answer the list is empty, so no dot
    // shows.
    [red1, red2, red3, red4].forEach((red, i) => void (red.visible = this.isDot[i] === 1));
  }

  private showPreview(): void {
    const { head, headFrame } = Hero.roleBase;
    this.ui.targetHead.setHead(head);
    // Shows what the player wears now, not what he has selected. The frame appears on its own tab
    // alone; -1 is passed otherwise, and also when he has none.
    this.ui.targetHead.setHeadBg(this.curentType === FRAMES && headFrame ? headFrame : -1);
  }

  /**
   * An entry he lacks shows its desc, if it has one, and is not selected. A figure must be owned
   * to be selected, and then appears in the preview at once. Clicking the selected figure again
   * does nothing, not even a sound.
   */
  private choose(entry: HeadList): void {
    const { headID, body, isActive, desc } = entry;
    const isBody = this.curentType === BODIES;
    if (isBody && body === this.selectBodyID) return;
    MySoundManager.playOnClickSound();
    if (isActive !== 1 && desc) CenterBroadcast.show(LangManager.getLang(desc));
    else if (isBody && isActive === 1) {
      this.selectBodyID = body;
      this.updateHeroBody();
    } else if (!isBody) {
      this.selectHeadID = headID;
      (this.curentType === FRAMES ? this.frames : this.heads).updateView(this.headList);
    }
  }

  /**
   * Sends a request only for something selected that is not in use already. Nothing is changed
   * here; the update follows from the server's message.
   */
  private change(): void {
    const { curentType: type, selectHeadID: head, selectBodyID: body } = this;
    if (type === BODIES) {
      if (!body) CenterBroadcast.show(LangManager.getLang('请选择要更改的形象'));
      else if (body !== Hero.roleBase.body) Msg.CG_ROLE_BODY_SET(Number(body));
    } else if (head === -1) CenterBroadcast.show(LangManager.getLang('请选择要更改的头像或装饰'));
    else if (head !== this.curHeadID) {
      if (type === HEADS) Msg.CG_ROLE_HEAD_SET(head);
      else Msg.CG_ROLE_FRAME_SET(head);
    }
  }

  private chooseTitle({ id }: ChenghaoNet): void {
    MySoundManager.playOnClickSound();
    this.selectTitleId = id;
    // The worn title offers to come off, any other to be put on; the two conditions are opposites,
    // so one button shows.
    this.ui.btnHideTitle.visible = id === this.curTitleId;
    this.ui.btnChangeTitle.visible = id !== this.curTitleId;
    this.titles.updateView(this.titleList);
  }

  private wearTitle(): void {
    const { selectTitleId: id } = this;
    // The same request puts a title on and takes it off, so asking for the worn one here would
    // remove it.
    if (id !== 0 && id !== this.curTitleId) this.useTitle();
  }

  /** Asked for twice, a title comes off again. */
  private useTitle(): void {
    askOnce('GC_CHENGHAO_QUERY', () => Msg.CG_CHENGHAO_USE(this.selectTitleId));
  }
}

/** What the player has not got is grey. */
function draw(node: Picture, address: string, isActive: number): void {
  // The frames list relies on this to leave the portrait out.
  node.visible = address !== '';
  node.gray = isActive !== 1;
  Utils.loadImage(node, address);
}

function textOf({ key, value }: ChenghaoNet['attrs'][number]): string {
  // Spaces within the name become unbreakable too. A name of two words with the value 5 thus reads
  // as one piece, ending in a coloured +5.
  return `${RoleAttr.getKeyName(key).replaceAll(' ', NBSP)}${NBSP}${Utils.font(`+${RoleAttr.getAttrValue({ key, value })}`, signals().good)}`;
}
