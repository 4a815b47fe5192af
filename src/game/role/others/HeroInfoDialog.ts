/*
 * Shows the card of a player and offers what can be done with him. show stores who he is and opens
 * the dialog; onShow draws what is known at once and asks the server for the rest, which
 * GC_CHAT_PLAYER_INFO fills in later. Until then line-up and main buttons stay hidden, and an
 * answer for somebody else is dropped. Buttons depend on whether he is a friend, banned, from
 * another server or the player himself, and those left visible are spread over their row.
 */
import { CombatDefine, Hero, LangManager, RoleSystemId, Utils } from '../../../core';
import { Event, type Sprite, view } from '../../../engine';
import { ChatPlayInfo, type HeroSimple, Msg, type RoleBase } from '../../../net';
import { Alert, Grid, Panel } from '../../../ui';
import '../../epoch/EpochItem';
import { features } from '../../features';
import { WishPanel } from '../../friend/wish/WishPanel';
import { reach } from '../../openScreen';
import { RoleSystemData } from '../../roleSystem/RoleSystemData';

const places = [1, 2, 3, 4, 5, 6] as const;
const { ROLE_SYSTEM_ID10011: MAIL, ROLE_SYSTEM_ID10046: WISH } = RoleSystemId;

/** Who somebody is, and what one can do for or against him. */
export class HeroInfoDialog extends Panel {
  static readonly instance = new HeroInfoDialog();
  uiClass = view('roleInfo/HeroInfoDialog');

  // What of a player the server is asked for.
  static readonly INFOTYPE0 = 0;
  static readonly INFOTYPE1 = 1;
  static readonly INFOTYPE2 = 2;
  static readonly INFOTYPE3 = 3;
  static readonly INFOTYPE4 = 4;
  static readonly INFOTYPE5 = 5;
  static readonly INFOTYPE6 = 6;
  static readonly INFOTYPE7 = 7;

  /**
   * Set by show; the other methods rely on it, so the dialog must not be opened without it.
   */
  roleBase!: RoleBase;
  roleData = new ChatPlayInfo();
  private isKuafu = false;
  private heroList: readonly HeroSimple[] = [];
  private isBanned = false;
  /** Asks before a friend is deleted, until the player has had enough of it. */
  private alert = true;

  show(roleBase: RoleBase, isKuafu = false): void {
    // Both are set before opening, because onShow draws from them.
    this.roleBase = roleBase;
    this.isKuafu = isKuafu;
    this.openAnew();
  }

  GC_CHAT_PLAYER_INFO(_isEnd: number, _type: number, [info]: readonly ChatPlayInfo[], isLocal: number): void {
    // The player may have gone on to somebody else.
    if (!info || !this.inStage() || info.uuid !== this.roleBase.uuid) return;
    this.roleData = info;
    // Written into the object that the caller handed over, so he sees the identity as well.
    this.roleBase.identity = info.identity;
    this.heroList = info.defenceList;
    const { txtUnion, txtID, txtZdl, txtServer, btnDetail, btnCompare, boxMain } = this.ui;
    // Without a union the empty name itself is shown, not a label with nothing behind it.
    txtUnion.text = info.unionName && LangManager.getLangArg('联盟：{1}', [info.unionName]);
    txtID.text = LangManager.getLangArg('{1}：{2}', ['ID', info.identity]);
    txtZdl.text = Utils.getZdlNum(info.zhandouli);
    txtServer.text = this.roleBase.svrName || info.svrName;
    btnDetail.visible = info.isNpc === 0;
    btnCompare.visible = !this.isOwn && isLocal === 1 && info.isNpc === 0;
    // Comparison demands isNpc 0 too, so whenever details are hidden the whole box would be empty.
    boxMain.visible = btnDetail.visible;
    // Must follow the lines that set visibility, since hidden buttons get no room.
    spread([btnCompare, btnDetail]);
    this.showHeroes();
  }

  /** What the player may bless has changed. */
  updateWishBtn(): void {
    if (!this.inStage()) return;
    this.ui.btnWish.disabled = WishPanel.instance.isWishUser(this.roleBase.uuid);
    this.ui.txtWish.text = WishPanel.instance.wishToCnt;
  }

  override onFirst(): void {
    this.setDialog();
    const acts = {
      btnAdd: this.befriend,
      btnDel: this.unfriend,
      btnBan: this.ban,
      btnReport: this.report,
      btnMail: this.write,
      btnWish: this.bless,
      btnDetail: () => features.RoleInfoDetailPanel?.show(),
      btnCompare: () => features.ComparisonPanel?.show(this.roleBase),
    };
    // The keys of acts are names in the scene, and passing this binds the methods. Object.entries
    // widens the keys to string, hence the cast.
    for (const [name, act] of Object.entries(acts)) this.ui[name as keyof typeof acts].on(Event.CLICK, this, act);
    for (const place of places) {
      const { grid } = this.ui[`hero${place}`];
      grid.setType(Grid.GRID_TYPE2 + Grid.GRID_TYPE3 + Grid.GRID_TYPE9);
      // The place goes to showHero as its argument, so one handler serves all six grids.
      grid.on(Event.CLICK, this, this.showHero, [place]);
    }
  }

  override onShow(): void {
    const { ui, roleBase } = this;
    this.heroList = [];
    // The last card may have been of one played by the computer, which hides this box.
    ui.boxMain.visible = true;
    ui.boxHeroes.visible = ui.btnDetail.visible = ui.btnCompare.visible = false;
    Msg.CG_CHAT_MID_PLAYER_INFO(HeroInfoDialog.INFOTYPE0, roleBase.uuid, roleBase.svrIndex);
    ui.head.setRoleBase(roleBase);
    ui.head.setLv(-1);
    ui.head.setTopLeftLv1(roleBase.lv);
    ui.txtName.text = roleBase.name;
    // The dialog is reused, so texts of the last player would otherwise stand here until the
    // answer comes.
    ui.txtUnion.text = ui.txtID.text = ui.txtZdl.text = '';
    ui.txtServer.text = roleBase.svrName;
    ui.epoch.setData(roleBase.epoch);
    this.showActs();
    this.updateWishBtn();
    ui.redWish.visible = WishPanel.instance.wishToCnt > 0;
  }

  override onHide(): void {
    this.heroList = [];
  }

  private get isOwn(): boolean {
    return this.roleBase.uuid === Hero.uuid;
  }

  private showActs(): void {
    const { btnMail, btnWish, btnAdd, btnDel, btnBan, btnReport, txtBan } = this.ui;
    const { uuid } = this.roleBase;
    const isFriend = Hero.friendList.some(({ roleBase }) => roleBase.uuid === uuid);
    this.isBanned = Hero.banList.some(banned => banned.uuid === uuid);
    // True of friends as well: it says only that he is on this server and is not the player
    // himself.
    const isStranger = !this.isKuafu && !this.isOwn;
    btnAdd.visible = isStranger && !isFriend;
    btnDel.visible = !this.isKuafu && isFriend;
    btnBan.visible = btnReport.visible = isStranger;
    btnWish.visible = !this.isOwn;
    txtBan.text = this.isBanned ? '取消' : '屏蔽';
    spread([btnMail, btnWish, btnAdd, btnDel, btnBan, btnReport]);
  }

  private showHeroes(): void {
    this.ui.boxHeroes.visible = true;
    for (const place of places) {
      // Heroes are matched by index, not by their order in the list. An id of 0 marks an empty
      // place.
      const hero = this.heroList.find(({ id, index }) => id !== 0 && index === place);
      const item = this.ui[`hero${place}`];
      item.visible = hero !== undefined;
      this.ui[`imgEmpty${place}`].visible = !hero;
      // Also called for an empty place, so that the grid does not keep the hero of the card
      // before.
      item.grid.setItemData(hero);
      item.setTxtData(hero ?? null, 2);
    }
  }

  private showHero(place: number): void {
    Msg.CG_HERO_SHARE_DATA(CombatDefine.COMBAT_TYPE1, this.roleBase.uuid, place);
  }

  private befriend(): void {
    Msg.CG_FRIEND_ADD(this.roleBase.uuid);
    this.close();
  }

  private unfriend(): void {
    // Kept apart from the field, because the card closes at once and may show somebody else by the
    // time the question is answered.
    const { uuid } = this.roleBase;
    if (this.alert)
      Alert.show(
        LangManager.getLang('确定删除该好友？'),
        (answer, checked) => {
          // Remembered whatever the answer is. It lasts as long as this instance does.
          this.alert = !checked;
          if (answer === Alert.CONFIRM) Msg.CG_FRIEND_DEL(uuid);
        },
        Alert.TWO,
        true,
      );
    else Msg.CG_FRIEND_DEL(uuid);
    this.close();
  }

  private ban(): void {
    // Read before asking, so that the request fits the question even if the field changes
    // meanwhile.
    const { isBanned } = this;
    const question = isBanned ? '确定取消屏蔽该玩家？' : '确定屏蔽该玩家？';
    this.ask(question, uuid => Msg.CG_CHAT_BAN(uuid, isBanned ? 0 : 1));
  }

  private report(): void {
    this.ask('是否举报此玩家，被举报的玩家经核实后将被执行禁言', uuid => Msg.CG_CHAT_COMPLAIN_PLAYER(uuid));
  }

  /**
   * Shared by banning and reporting. The uuid is taken when the question is put, and the card
   * closes only after yes.
   */
  private ask(question: string, act: (uuid: string) => void): void {
    const { uuid } = this.roleBase;
    Alert.show(LangManager.getLang(question), answer => {
      if (answer !== Alert.CONFIRM) return;
      act(uuid);
      this.close();
    });
  }

  /** The editor opens when the server says that mails may be written. */
  private write(): void {
    reach(features.MailWritePanel, editor => {
      // The addressee is set before the server is asked, so he is known when the editor opens.
      editor.toData = this.roleBase;
      editor.request(() => Msg.CG_ROLESYSTEM_IS_OPEN(MAIL));
    });
  }

  private bless(): void {
    if (RoleSystemData.isOpen(WISH, true, false)) WishPanel.instance.bless(this.roleBase);
  }
}

/** Those of a row that show share its width. */
function spread(nodes: readonly Sprite[]): void {
  const seen = nodes.filter(node => node.visible);
  const room = seen[0]?.parent?.width ?? 0;
  seen.forEach((node, i) => {
    node.x = ((i + 0.5) * room) / seen.length - node.width / 2;
  });
}

/** The way in of whoever tells where he met the player. All lead to the same card. */
export const EnemyInfoPanel = {
  QUNYING: 1,
  DIANFENG: 2,
  KING: 3,

  // The kind of meeting makes no difference to the card.
  show(_kind: number, role: RoleBase): void {
    HeroInfoDialog.instance.show(role);
  },
};

declare global {
  interface Features {
    HeroInfoDialog: HeroInfoDialog;
  }
}

// Lets other features reach the dialog through the registry without importing it.
features.HeroInfoDialog = HeroInfoDialog.instance;
