/*
 * Draws one row of the help dialog and handles its button. The same row shows a hero of the
 * player's own to send, a friend's hero to hire, or the hero already sent. Taps on a friend's hero
 * go to the panel, while sending is confirmed and asked for here.
 */
import { LangManager, Utils } from '../../../core';
import { Event, registerNode, view } from '../../../engine';
import { askOnce, HeroHelpNet, type HeroSimple, Msg } from '../../../net';
import { Alert, CenterBroadcast, DataHero, GridType, setKind, Widget } from '../../../ui';
import { features } from '../../features';

const FREE = 0;
const HIRED = 1;
const OWN = { height: 130, y: 30 };
const FRIENDS = { height: 150, y: 40 };

/** A hero who helps friends, or could: one of the player's own, or one of a friend. */
export class BattleFieldHelpItem extends view('battlefield/BattlefieldHelpItem', Widget) {
  /**
   * Set by setData alone. A row filled through setHeroSimple keeps null, and onSend then does
   * nothing.
   */
  private data: DataHero | HeroHelpNet | null = null;

  constructor() {
    super();
    this.btnSend.on(Event.CLICK, this, this.onSend);
  }

  setData(value: DataHero | HeroHelpNet): void {
    this.data = value;
    const { btnSend } = this;
    // The list uses rows again, so the look left by an earlier hero is reset first.
    btnSend.disabled = false;
    setKind(btnSend, 'jade');
    if (value instanceof HeroHelpNet) {
      this.setHeroSimple(value.hisHero);
      this.fit(FRIENDS);
      // Has to follow setHeroSimple, which clears the friend's name and shows the hero as sent.
      this.showSent(false);
      this.txtFriend.text = LangManager.getLangArg('来自好友：{1}', [value.friendName]);
      btnSend.label = value.isUsingHero === FREE ? '雇佣' : value.isUsingHero === HIRED ? '取消雇佣' : '已雇佣';
      // Any state but free or hired by the player leaves the button disabled.
      btnSend.disabled = value.isUsingHero !== FREE && value.isUsingHero !== HIRED;
      if (value.isUsingHero === HIRED) setKind(btnSend, 'wood');
    } else {
      this.setHeroSimple(value);
      this.fit(OWN);
      btnSend.label = '派遣';
      this.showSent(features.BattlefieldHelpPanel?.sendUuid === (value.source as HeroSimple).uuid);
    }
  }

  /** Without a button: the hero who has been sent. */
  setHeroSimple(hero: HeroSimple | DataHero, isSelf = false): void {
    const { cell } = this;
    cell.setType(GridType.HERO1);
    if (hero instanceof DataHero) cell.setData(hero);
    else cell.setItemData(hero);
    Utils.loadImage(this.imgJob, `res/image/com/grid/icon_zhiye${hero.job}.png`);
    this.txtName.text = hero.name;
    this.txtZL.text = Utils.getZdlNum(hero.zhandouli);
    this.txtFriend.text = '';
    this.showSent(true);
    if (isSelf) this.fit(OWN);
  }

  private fit({ height, y }: typeof OWN): void {
    this.imgBg.height = height;
    this.btnSend.y = y;
  }

  private showSent(isSent: boolean): void {
    this.imgSent.visible = this.txtSent.visible = isSent;
    this.btnSend.visible = !isSent;
  }

  private onSend(): void {
    const { data } = this;
    if (data instanceof HeroHelpNet) {
      features.BattlefieldHelpPanel?.hire(data.friendUuid);
      return;
    }
    if (!data) return;
    // One hero at a time: the server refuses a second until the first is back at midnight.
    if (features.BattlefieldHelpPanel?.sendUuid) {
      CenterBroadcast.show(LangManager.getLang('已派遣武将，无法再次派遣'));
      return;
    }
    Alert.show(LangManager.getLang('是否派遣该武将，选择后将无法取消'), answer => {
      // Anything but a confirmation, such as closing the question, sends nothing.
      if (answer !== Alert.CONFIRM) return;
      askOnce('GC_GARDEN_BATTLE_HELP_SEND_QUERY', () => Msg.CG_GARDEN_BATTLE_HELP_SEND_DO(data.index, data.id));
    });
  }
}

registerNode('battlefield/BattlefieldHelpItem', BattleFieldHelpItem);

declare global {
  interface SceneClasses {
    'battlefield/BattlefieldHelpItem': BattleFieldHelpItem;
  }
}
