/*
 * Shows the friends dialog and keeps what its four tabs need. Choosing a tab sends a request, and
 * the answer comes back through one of the GC_ methods, which fills the one list that friends,
 * requests and strangers share. What the list holds at the moment is noted in listType, and both
 * the row buttons and the later additions and removals go by it. The search tab works apart from
 * this: its button searches or fights, depending on whether the player has a boss, and a found
 * item is held back until the glass has circled.
 */
import { CombatDefine, HelpDefine, Hero, LangManager, Utils } from '../../core';
import { Event, Handler, pointer, timer, view } from '../../engine';
import { askOnce, type FriendNet, type HeroSimple, type ItemData, Msg } from '../../net';
import {
  Alert,
  CenterBroadcast,
  CommonHelpPanel,
  Panel,
  PanelDefine,
  PanelManager,
  type RapidScrollView,
  RewardPanel,
  rapidList,
  StageMaskPanel,
  signals,
  writeOnline,
} from '../../ui';
import { features } from '../features';
import { reach } from '../openScreen';
import { FriendBossDialog } from './boss/FriendBossDialog';
import { FriendDamageRankDialog } from './boss/FriendDamageRankDialog';
import { FriendJifenRewardDialog } from './boss/FriendJifenRewardDialog';
import { showBoss } from './boss/showBoss';

/**
 * Used for the count at the top alone, as in 12/30; nothing here refuses a friend beyond it.
 */
const MOST = 30;
/** What the list shows. */
const NOTHING = -1;
const FRIENDS = 1;
const REQUESTS = 2;
const STRANGERS = 3;
/** The way of the magnifying glass. */
const RADIUS = 20;
/**
 * In degrees for each call of circleTo, so 72 calls make a full circle.
 */
const STEP = 5;
const SEARCH_TIME = 1500;

/** The player's friends, those who want to be, and the boss that he can search for with them. */
export class FriendPanel extends Panel {
  /**
   * These numbers are the indexes of the tabs and have to keep their order.
   */
  static readonly TYPE_FRIEND = 0;
  static readonly TYPE_SHENQING = 1;
  static readonly TYPE_ADD = 2;
  static readonly TYPE_SEARCH = 3;
  static readonly instance = new FriendPanel();
  uiClass = view('friend/FriendPanel');

  /** The chosen tab: the player comes back to it from the line-up. */
  private opentype = FriendPanel.TYPE_FRIEND;
  private friendList: FriendNet[] = [];
  /**
   * Can lag behind the tab, because it changes when an answer arrives and not when the tab is
   * tapped.
   */
  private listType = NOTHING;
  private list!: RapidScrollView<FriendNet>;

  /** The player has found a boss, and can fight it. */
  private isBoss = false;
  /**
   * Null until the server has told it, which is not the same as 0: onSearch turns the player away
   * at 0 but not at null.
   */
  private tili: number | null = null;
  /** When the player may search again. */
  private searchTime = 0;
  /** What the search has found, until it is shown. */
  private found: ItemData | null = null;
  /** Where the magnifying glass rests, and how far it has circled. */
  private glass = { x: 0, y: 0 };
  private angle = 0;

  show(type = FriendPanel.TYPE_FRIEND): void {
    // Set before opening, as onShow picks the tab from it.
    this.opentype = type;
    this.open();
  }

  GC_FRIEND_LIST(friends: readonly FriendNet[]): void {
    this.listType = FRIENDS;
    if (!this.inStage()) return;
    // Sorting works in place, so it is done on a copy of the message's array.
    this.showList([...friends].sort(byNearness));
    this.countFriends();
  }

  GC_FRIEND_REQUEST_LIST(friends: readonly FriendNet[]): void {
    if (!this.inStage()) return;
    // The dot is brought up to date on any tab, since onShow asks for the requests whichever tab
    // is open. The list is replaced only while the requests are being looked at.
    this.ui.redRequest.visible = friends.length > 0;
    if (this.ui.tab.selectedIndex !== FriendPanel.TYPE_SHENQING) return;
    this.listType = REQUESTS;
    this.showList([...friends]);
    this.ui.txtRequestCnt.text = friends.length;
  }

  GC_FRIEND_UPDATE(friend: FriendNet): void {
    const index = this.friendList.findIndex(({ roleBase }) => roleBase.uuid === friend.roleBase.uuid);
    // An index of -1 means that the list shows somebody else, such as strangers, and there is
    // nothing to redraw.
    if (!this.inStage() || index < 0) return;
    this.friendList[index] = friend;
    this.list.updateView(this.friendList);
  }

  GC_FRIEND_REQUEST_DEL(uuid: string): void {
    if (!this.inStage() || this.listType !== REQUESTS) return;
    this.remove(uuid);
    this.ui.txtRequestCnt.text = this.friendList.length;
    this.ui.redRequest.visible = this.friendList.length > 0;
  }

  GC_FRIEND_ADD(friend: FriendNet): void {
    if (!this.inStage() || this.listType !== FRIENDS) return;
    // The newcomer goes to the end. He gets his place by byNearness when the whole list is sent
    // again.
    this.friendList.push(friend);
    this.list.updateView(this.friendList);
    this.countFriends();
  }

  GC_FRIEND_DEL_NOTIFY(uuid: string): void {
    if (!this.inStage() || this.listType !== FRIENDS) return;
    this.remove(uuid);
    this.countFriends();
  }

  GC_FRIEND_FIND(friends: readonly FriendNet[]): void {
    // An empty result leaves the present list as it is and just says so.
    if (friends.length === 0) CenterBroadcast.show(LangManager.getLang('没有找到匹配的玩家'));
    else if (this.inStage()) {
      this.showStrangers(friends);
      // It asks those who were recommended.
      this.ui.btnAllShenqing.visible = false;
    }
  }

  GC_FRIEND_RECOMMEND_LIST(friends: readonly FriendNet[]): void {
    if (!this.inStage()) return;
    this.showStrangers(friends);
    // For a single stranger the button in his row is enough.
    this.ui.btnAllShenqing.visible = friends.length > 1;
  }

  GC_FRIEND_BOSS_QUERY(tili: number, _refreshTiliTime: number, searchTime: number): void {
    this.tili = tili;
    // The server sends the seconds still to wait. They become a moment on the local clock: 90
    // means 90,000 milliseconds from now.
    this.searchTime = Date.now() + searchTime * 1000;
  }

  /** Of the player's own boss. */
  GC_FRIEND_BOSS_STATUS(reward: readonly ItemData[], units: readonly HeroSimple[]): void {
    if (!this.inStage()) return;
    // No units means no boss. The page then goes back to the search, and the rewards are left
    // alone.
    this.resetBoss(units.length > 0);
    if (!this.isBoss) return;
    showBoss(this.ui, units);
    this.ui.reward0.setItemData(reward[0]);
    this.ui.reward1.setItemData(reward[1]);
  }

  /** The glass circles before the find is shown; nothing can be tapped meanwhile. */
  GC_FRIEND_SEARCHR_ITEM(item: ItemData): void {
    // Kept first, because showFound takes the item from here, whether it is called at once, by the
    // timer or by onHide.
    this.found = item;
    if (!this.inStage()) {
      this.showFound();
      return;
    }
    StageMaskPanel.instance.open();
    this.angle = 0;
    this.whileShown(1, this.circleTo);
    timer.once(SEARCH_TIME, this, this.showFound);
  }

  override onFirst(): void {
    this.setDialog(true, 0.8, 2);
    const { ui } = this;
    const tap = (button: { on(type: string, caller: object, call: () => void): void }, call: () => void) =>
      button.on(Event.CLICK, this, call);
    Utils.initTextInput(ui.txtInput);
    // Has to be read before the glass first moves: circleTo reckons from this point, and showFound
    // returns the glass to it.
    this.glass = { x: ui.imgSearch.x, y: ui.imgSearch.y };
    ui.tab.selectHandler = new Handler(this, this.onTab);
    tap(ui.btnAllDel, this.refuseAll);
    tap(ui.btnAllAdd, () => Msg.CG_FRIEND_AGREE_ALL());
    tap(ui.btnAllShenqing, () => Msg.CG_FRIEND_REQUEST_ALL());
    tap(ui.btnRank, () => FriendDamageRankDialog.instance.show(FriendDamageRankDialog.RANKING));
    tap(ui.btnReward, () => FriendJifenRewardDialog.instance.open());
    tap(ui.btnRule, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_17));
    tap(ui.btnSearch, this.onSearch);
    tap(ui.btnSeek, this.onSeek);
    this.list = rapidList(
      ui.panelFriends,
      { spacingY: 8 },
      {
        ItemHead: ({ head }, { roleBase }: FriendNet) => head.showPlayer(roleBase),
        ItemText: ({ txtName, txtOnline }, { roleBase, online, logoutSecond }) => {
          txtName.text = Utils.nickConvert(roleBase.name, roleBase.svrName);
          // Of a stranger only his guild is known.
          writeOnline(txtOnline, online > 0, logoutSecond);
          // Comes after writeOnline, because it replaces the text and colour in the same label.
          if (this.listType === STRANGERS) Object.assign(txtOnline, { text: roleBase.unionName, color: signals().open });
        },
        ItemButton: (
          { btnBoss, btnChallenge, btnRejust, btnAgree, btnShenqing },
          { roleBase: { uuid }, isHaveBoss, request },
        ) => {
          // One template serves all three lists, so the visibility of every button is set anew
          // each time.
          btnBoss.visible = this.listType === FRIENDS && isHaveBoss === 1;
          btnChallenge.visible = this.listType === FRIENDS;
          btnRejust.visible = btnAgree.visible = this.listType === REQUESTS;
          btnShenqing.visible = this.listType === STRANGERS;
          btnShenqing.disabled = request === 1;
          btnBoss.on(Event.CLICK, this, this.visitBoss, [uuid]);
          btnChallenge.on(Event.CLICK, this, this.challenge, [uuid]);
          btnRejust.on(Event.CLICK, Msg, Msg.CG_FRIEND_REFUSE, [uuid]);
          btnAgree.on(Event.CLICK, Msg, Msg.CG_FRIEND_AGREE, [uuid]);
          btnShenqing.on(Event.CLICK, Msg, Msg.CG_FRIEND_ADD, [uuid]);
        },
      },
    );
  }

  override onShow(): void {
    const { redFriend, redRequest, tab } = this.ui;
    redFriend.visible = redRequest.visible = false;
    // If the tab already stands where it should, onTab is called by hand; otherwise the new index
    // leads there through the select handler.
    if (tab.selectedIndex === this.opentype) this.onTab(this.opentype);
    else tab.selectedIndex = this.opentype;
    // Both are asked for on any tab: the first brings the stamina and the waiting time for the
    // search button, the second the dot on the requests.
    Msg.CG_FRIEND_BOSS_QUERY();
    Msg.CG_FRIEND_REQUEST_LIST();
  }

  override onHide(): void {
    // Closing may cut the circling short. The timers are stopped first, then the find is shown at
    // once, so it is not lost and the mask does not stay open.
    timer.clearAll(this);
    this.showFound();
  }

  private onTab(index: number): void {
    // Noted here so that opening the panel again without show, as after a fight, leads back to
    // this tab.
    this.opentype = index;
    const { boxFriend, boxRequest, boxAdd, boxList, boxSearch, txtInput } = this.ui;
    boxFriend.visible = index === FriendPanel.TYPE_FRIEND;
    boxRequest.visible = index === FriendPanel.TYPE_SHENQING;
    boxAdd.visible = index === FriendPanel.TYPE_ADD;
    boxSearch.visible = index === FriendPanel.TYPE_SEARCH;
    boxList.visible = !boxSearch.visible;
    if (boxFriend.visible) Msg.CG_FRIEND_LIST();
    else if (boxRequest.visible) Msg.CG_FRIEND_REQUEST_LIST();
    else if (boxAdd.visible) {
      txtInput.text = '';
      Msg.CG_FRIEND_RECOMMEND_REFRESH();
    } else {
      // Starts from the empty search page; a boss appears when its status arrives.
      this.resetBoss(false);
      this.showList([]);
      askOnce('GC_FRIEND_BOSS_STATUS', () => Msg.CG_FRIEND_BOSS_STATUS(Hero.uuid));
    }
  }

  private showStrangers(friends: readonly FriendNet[]): void {
    this.listType = STRANGERS;
    this.showList([...friends]);
  }

  private showList(friends: FriendNet[]): void {
    // The array is kept and changed later by GC_FRIEND_ADD and GC_FRIEND_UPDATE, so callers hand
    // over a copy and not the message's own.
    this.friendList = friends;
    this.list.updateView(friends, 'top');
  }

  private countFriends(): void {
    this.ui.txtFriendCnt.text = `${this.friendList.length}/${MOST}`;
  }

  private remove(uuid: string): void {
    // The next one moves up under the finger.
    pointer.spendDoubleTap(this.ui.panelFriends);
    this.friendList = this.friendList.filter(({ roleBase }) => roleBase.uuid !== uuid);
    this.list.updateView(this.friendList);
  }

  /** There is no way back, and the tabs may have been where the button is now. */
  private refuseAll(): void {
    // With nobody in the list there is nothing to confirm, so the question is not asked.
    if (this.friendList.length === 0) return;
    Alert.show(LangManager.getLang('是否拒绝所有好友申请？'), answer => {
      if (answer === Alert.CONFIRM) Msg.CG_FRIEND_REFUSE_ALL(Hero.uuid);
    });
  }

  private challenge(uuid: string): void {
    reach(features.ZZTeamShapePanel, editor => editor.show(CombatDefine.COMBAT_TYPE7, uuid));
  }

  private visitBoss(uuid: string): void {
    FriendBossDialog.instance.show(uuid);
  }

  private onSeek(): void {
    const { text } = this.ui.txtInput;
    // An empty field brings back the recommended players instead of searching for nobody.
    if (text) Msg.CG_FRIEND_FIND(text);
    else Msg.CG_FRIEND_RECOMMEND_REFRESH();
  }

  /**
   * Keeps the flag, the two overlapping boxes and the button's label in step. As onSearch goes by
   * the flag, setting it alone would leave a button that says one thing and does another.
   */
  private resetBoss(isBoss: boolean): void {
    this.isBoss = isBoss;
    this.ui.boxBoss.visible = isBoss;
    this.ui.boxSearch1.visible = !isBoss;
    this.ui.btnSearch.label = isBoss ? '战斗' : '搜索';
  }

  private onSearch(): void {
    // With a boss the button fights and needs stamina; without one it searches and needs the
    // waiting time to be over. Neither condition holds back the other.
    if (this.isBoss) {
      if (this.tili !== null && this.tili <= 0) {
        CenterBroadcast.show(LangManager.getLang('体力不足'));
        // Some may have come back meanwhile.
        Msg.CG_FRIEND_BOSS_QUERY();
      } else FriendBossDialog.instance.show(Hero.uuid);
    } else if (Date.now() < this.searchTime) CenterBroadcast.show(LangManager.getLang('搜索冷却中'));
    // Not before it is known whether the player has a boss already.
    else askOnce(['GC_FRIEND_BOSS_STATUS', 'GC_FRIEND_SEARCHR_ITEM'], () => Msg.CG_FRIEND_BOSS_SEARCH());
  }

  private circleTo(): void {
    const { imgSearch } = this.ui;
    this.angle += STEP;
    const angle = (this.angle * Math.PI) / 180;
    // The resting point is the top of the circle. From (243, 170), 90 degrees lead to (263, 190),
    // 180 to (243, 210), and 360 back to the start.
    imgSearch.x = this.glass.x + RADIUS * Math.sin(angle);
    imgSearch.y = this.glass.y + RADIUS * (1 - Math.cos(angle));
  }

  private showFound(): void {
    const { found } = this;
    if (!found) return;
    // Cleared before the reward opens, so a second call, as when the panel is closed later, finds
    // nothing and does not show the item twice.
    this.found = null;
    timer.clear(this, this.circleTo);
    StageMaskPanel.instance.close();
    // The item can arrive before the panel was ever opened, and then there is no glass to put
    // back.
    if (this.initFlag) Object.assign(this.ui.imgSearch, this.glass);
    RewardPanel.instance.show([found], '获得物品');
  }
}

/** Who is there first, then who left last; those with a boss lead either. */
function byNearness(a: FriendNet, b: FriendNet): number {
  // If the first comparison ties, both are online or both are away, so looking at one of them is
  // enough further down. Of two who are away without a boss, 60 in logoutSecond comes before 3600.
  // What is still equal goes by the higher level, then by the lower identity.
  const isThere = a.online > 0;
  const other = b.online > 0;
  return (
    Number(other) - Number(isThere) ||
    Number(b.isHaveBoss !== 0) - Number(a.isHaveBoss !== 0) ||
    (isThere ? 0 : a.logoutSecond - b.logoutSecond) ||
    b.roleBase.lv - a.roleBase.lv ||
    Number(a.roleBase.identity) - Number(b.roleBase.identity)
  );
}

declare global {
  interface Features {
    FriendPanel: FriendPanel;
  }
}

// Lets other code reach the panel through features without importing it, as challenge does here
// with the line-up.
features.FriendPanel = FriendPanel.instance;
// Whoever comes back from a fight finds the page that he has left.
PanelManager.register([PanelDefine.PANEL_ID_8043], FriendPanel.instance, () => FriendPanel.instance.open());
