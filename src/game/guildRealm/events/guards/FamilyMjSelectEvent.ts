/*
 * Offers the ways past a guardian statue: a fight or a gathering of heroes, depending on
 * threatWay, and in both cases a win paid for with tokens. show stores the answer of the server
 * and opens the panel anew, and onShow draws from those fields. All three buttons end in ask,
 * which sends the cell with an operation number; only the win first checks the tokens and asks for
 * confirmation.
 */
import { Global, ItemDefine, LangManager, Utils } from '../../../../core';
import { Event, Handler, view } from '../../../../engine';
import { Msg } from '../../../../net';
import { Alert, CenterBroadcast, Panel } from '../../../../ui';
import { features } from '../../../features';

const ASKS_FOR_HEROES = 2;
const TOKENS = 2;

/** A statue that guards the relic: the player fights it, brings it the heroes that it asks for, or uses up tokens. */
export class FamilyMjSelectEvent extends Panel {
  static readonly instance = new FamilyMjSelectEvent();
  uiClass = view('familyMj/FamilyMjSelectEvent');

  /**
   * Sent to the server as they are: 1 fights the statue, 2 beats it with tokens, 3 gathers heroes.
   */
  static readonly BOOS_GRID_OPER_1 = 1;
  static readonly BOOS_GRID_OPER_2 = 2;
  static readonly BOOS_GRID_OPER_3 = 3;

  private curCnt = 0;
  private needCnt = 0;
  private gridID = 0;
  private threatWay = 0;
  private costItemName = '';

  show(curCnt: number, needCnt: number, gridID: number, threatWay: number, costItemName: string): void {
    this.curCnt = curCnt;
    this.needCnt = needCnt;
    this.gridID = gridID;
    this.threatWay = threatWay;
    this.costItemName = costItemName;
    this.openAnew();
  }

  /**
   * Stores the count even while the panel is closed, and touches the display only when it is on
   * stage. win compares this field, so a purchase made with the dialog open counts at once.
   */
  setSyCnt(count: number): void {
    this.curCnt = count;
    if (this.inStage()) this.ui.tokens.updateMoney(count);
  }

  override onFirst(): void {
    this.setDialog();
    const { tokens, imgToken, btnWin, btnFight, btnCall } = this.ui;
    const buy = new Handler(null, () => Msg.CG_UNION_TERR_BUY_TICKET_QUERY(TOKENS));
    tokens.init(null, buy, `res/image/com/equipment/${ItemDefine.ITEM_DIAOXIANGZHILING}.png`);
    Utils.setItemIcon(imgToken, ItemDefine.ITEM_DIAOXIANGZHILING);
    btnWin.on(Event.CLICK, this, this.win);
    btnFight.on(Event.CLICK, this, this.ask, [FamilyMjSelectEvent.BOOS_GRID_OPER_1]);
    btnCall.on(Event.CLICK, this, this.ask, [FamilyMjSelectEvent.BOOS_GRID_OPER_3]);
  }

  override onShow(): void {
    const { imgStatue, txtVerse, txtNeed, btnFight, btnCall, tokens } = this.ui;
    // One flag decides picture, verse and button together, so exactly one of btnFight and btnCall
    // is visible on their shared spot.
    const wantsHeroes = this.threatWay === ASKS_FOR_HEROES;
    tokens.updateMoney(this.curCnt);
    txtNeed.text = this.needCnt;
    imgStatue.skin = `res/image/com/familyMj/statue${wantsHeroes ? 2 : 1}.png`;
    txtVerse.text = LangManager.getLang(wantsHeroes ? '至今思项羽，不肯过江东' : '良玉须切磋，璵璠就其形');
    btnFight.visible = !wantsHeroes;
    btnCall.visible = wantsHeroes;
  }

  private ask(operation: number): void {
    Msg.CG_UNION_TERR_RELIC_BOSS_FIGHT_INFO(this.gridID, operation);
  }

  private win(): void {
    // Having just enough will do: 19 of 20 is refused, 20 of 20 goes on to the confirmation.
    if (this.curCnt < this.needCnt) {
      CenterBroadcast.show(LangManager.getLangArg('{1}不足', [this.costItemName]));
      return;
    }
    Alert.show(LangManager.getLang('消耗道具直接战胜守卫雕像，是否确定？'), answer => {
      if (answer !== Alert.CONFIRM) return;
      // Set only after the confirmation and before the request, so that a cancelled win leaves the
      // flag untouched.
      Global.IsQuickBattle = true;
      this.ask(FamilyMjSelectEvent.BOOS_GRID_OPER_2);
    });
  }
}

declare global {
  interface Features {
    FamilyMjSelectEvent: FamilyMjSelectEvent;
  }
}

features.FamilyMjSelectEvent = FamilyMjSelectEvent.instance;
