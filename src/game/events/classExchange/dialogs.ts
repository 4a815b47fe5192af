/*
 * Holds the two dialogs of the class exchange, one for the piece and one for the class. Each is
 * given the present state by show, draws itself from it, and reports the choice as a game event;
 * neither sends anything to the server. Choosing a piece closes the first dialog, and the exchange
 * page, on the same event, opens the second.
 */
import { GameEvent, GameEventManager, ItemDefine, LangManager, RoleAttr, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import type { Attr } from '../../../net';
import { BagData, type DataEquip, GridType, Panel, type RapidScrollView, rapidList } from '../../../ui';

/** Gear that suits one class, to be put into the exchange. */
export class LongYuSelectPanel extends Panel {
  static readonly instance = new LongYuSelectPanel();
  uiClass = view('dragonTreasure/LongYuSelectPanel');
  /** What is in the exchange already. */
  private placed: DataEquip | null = null;
  private list!: RapidScrollView<DataEquip>;

  /**
   * Stored before opening, because the rows compare themselves with it as they are drawn.
   */
  show(data: DataEquip | null): void {
    this.placed = data;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.list = rapidList(
      this.ui.panelEquips,
      { spacingY: 10 },
      {
        ItemGrid: ({ grid }, equip: DataEquip) => {
          grid.setType(GridType.ITEM2);
          grid.setData(equip);
        },
        ItemText: ({ txtName, txtJob, txtAttrs }, { name, job, jobAttr }) => {
          txtName.text = name;
          txtJob.text = LangManager.getLangArg('属性限定：{1}', [Utils.getJobStr(job)]);
          // At most two attributes are shown; the rest are left out.
          txtAttrs.innerHTML = jobAttr.slice(0, 2).map(attrText).join(Utils.SPACE);
        },
        ItemButton: ({ btnPutOn, btnPutOff }, equip) => {
          // Exactly one of the two buttons shows. Pieces are compared by id, so another object for
          // the same piece is still recognised.
          const isPlaced = equip.id === this.placed?.id;
          btnPutOff.visible = isPlaced;
          btnPutOn.visible = !isPlaced;
          btnPutOn.on(Event.CLICK, this, this.choose, [equip]);
          btnPutOff.on(Event.CLICK, this, this.choose, [null]);
        },
      },
    );
    // Closing hangs on the event and not on the button, so putting on and taking out both end
    // here.
    GameEventManager.on(GameEvent.LONGYU_SELECT_ITEM, this, () => this.close());
  }

  override onShow(): void {
    const gear = BagData.getDatasByType(ItemDefine.MAINTYPE_EQUIP) as DataEquip[];
    // Class 0 means that a piece is bound to none, so there is nothing to exchange it for.
    const suited = gear.filter(({ subType, job }) => subType !== ItemDefine.EQUIP_SUBTYPE_SHENQI && job > 0);
    this.list.updateView(suited, 'top');
  }

  override onHide(): void {
    this.placed = null;
  }

  /**
   * Null tells the exchange to take its piece out.
   */
  private choose(equip: DataEquip | null): void {
    GameEventManager.event(GameEvent.LONGYU_SELECT_ITEM, equip);
  }
}

/**
 * Attributes listed in mianyiList are shown by name alone; the others get a plus sign and their
 * value.
 */
function attrText({ key, value }: Attr): string {
  const name = Utils.font(RoleAttr.getKeyName(key), '#665e6d', 24);
  if (RoleAttr.mianyiList[key]) return name;
  return name + Utils.font(`+${RoleAttr.formatAttrValue(key, value)}`, '#1f6340', 24);
}

/**
 * Classes count from 1, while the nodes in the scene count from 0: class 3 is job2 and chosen2.
 * Here 0 means no class.
 */
const CLASSES = [1, 2, 3, 4];

/** The class for which the new piece is to be made. */
export class LongYuChooseJob extends Panel {
  static readonly instance = new LongYuChooseJob();
  uiClass = view('longyu/LongYuChooseJob');
  /** The class of the piece in the exchange. */
  private own = 0;
  private chosen = 0;

  show(job: number): void {
    this.own = job;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    for (const job of CLASSES) this.ui.find(`job${job - 1}`)!.on(Event.CLICK, this, this.choose, [job]);
    this.ui.btnSure.on(Event.CLICK, this, this.confirm);
  }

  /**
   * Bars the piece's own class and proposes the first other one: 2 for a piece of class 1, and 1
   * for a piece of class 3. With four classes another is always found. If the piece has no class,
   * nothing is proposed.
   */
  override onShow(): void {
    for (const job of CLASSES) this.ui.find(`job${job - 1}`)!.disabled = job === this.own;
    this.choose(this.own > 0 ? CLASSES.find(job => job !== this.own)! : 0);
  }

  /**
   * Serves both the taps and the proposal in onShow. One frame at most is visible, and 0 hides
   * them all.
   */
  private choose(chosen: number): void {
    this.chosen = chosen;
    for (const job of CLASSES) this.ui.find(`chosen${job - 1}`)!.visible = job === chosen;
  }

  /**
   * Until this button is pressed the exchange knows nothing of the choice; closing the dialog in
   * another way leaves its class as it was.
   */
  private confirm(): void {
    this.close();
    GameEventManager.event(GameEvent.LONGYU_CHOOSE_JOB, this.chosen);
  }
}
