/*
 * Shows one treasure in a dialog and starts what the player may do about it. `show` stores which
 * treasure is meant and opens the panel, `onShow` clears the old contents and sends the request,
 * and the answer fills in owner, holder, foes, rewards and buttons. When a countdown runs out the
 * same request goes out again, so the buttons follow the server's state. A fight needs
 * `copyOwner`, which comes with the answer, while giving up works from the stored uuid and
 * indexes.
 */
import { CombatDefine, LangManager, Utils } from '../../../core';
import { Event, type Label, type Picture, type Sprite, view } from '../../../engine';
import { hear, Msg, type RoleBase, type ServerFields } from '../../../net';
import { CenterBroadcast, countdown, type Head, Panel } from '../../../ui';
import { features } from '../../features';
import { flagOf } from '../../guild/flagOf';
import { reach } from '../../openScreen';
import { initFoes, showFoes, showSpoils } from '../expedition/foes';
import { FiefData } from '../FiefData';

type Answer = ServerFields['GC_GARDEN_TREASURE_TARGET_COPY'];

const HELD = 1;

/** One treasure: whose it is, who holds it, and what the player can do about it. */
export class FiefBattlePanel extends Panel {
  static readonly instance = new FiefBattlePanel();
  uiClass = view('fief/FiefBattlePanel');

  private uuid = '';
  private index = 0;
  private giveupIndex = 0;
  private needItem = true;
  /** Whom a fight for it is against; none before the answer. */
  private copyOwner: RoleBase | null = null;

  /** `giveupIndex` is the place of the player that holds it. Recapturing it costs an order, unless it was his. */
  show(uuid: string, index: number, giveupIndex: number, needItem = true): void {
    this.uuid = uuid;
    this.index = index;
    this.giveupIndex = giveupIndex;
    this.needItem = needItem;
    this.openAnew();
  }

  GC_GARDEN_TREASURE_TARGET_COPY(answer: Answer): void {
    const { index, state, roleBase: owner, copyOwner: holder, isMyOccupy, isMy, attackTime, endTime } = answer;
    // It may be about the one that was open before.
    if (!this.inStage() || index !== this.index || owner.uuid !== this.uuid) return;
    const { ui } = this;
    const isHeld = state === HELD;
    const isOurs = isMyOccupy === 1;
    // Without a uuid there is nobody to fight, and `fight` then does nothing.
    this.copyOwner = holder.uuid ? holder : null;
    ui.txtTitle.text = owner.name + LangManager.getLang('的战舫');
    showPlayer([ui.headOwner, ui.txtOwner, ui.imgOwner, ui.txtOwnerGuild], owner, answer.unionBannerID, answer.unionName);
    ui.boxHolder.visible = isHeld;
    const holderParts: Parts = [ui.headHolder, ui.txtHolder, ui.imgHolder, ui.txtHolderGuild];
    if (isHeld) showPlayer(holderParts, holder, answer.copyUnionBannerID, answer.copyUnionName);
    showFoes(ui.foes, answer.heroList);
    showSpoils(ui.rewards, answer.reward, answer.rewardRate);
    // A free treasure can be attacked unless it is the player's own; a held one can be recaptured
    // unless he is the holder himself.
    ui.btnAttack.visible = !isHeld && isMy !== 1;
    ui.btnRecapture.visible = isHeld && !isOurs;
    ui.btnGiveUp.visible = isOurs;
    const again = () => Msg.CG_GARDEN_TREASURE_TARGET_COPY(this.uuid, this.index);
    showTime(ui.txtCollect, attackTime, '{1} 后可征收', again);
    showTime(ui.txtEnd, endTime, '{1} 后占领结束', again);
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    initFoes(ui.foes);
    ui.btnAttack.on(Event.CLICK, this, this.fight);
    ui.btnRecapture.on(Event.CLICK, this, this.recapture);
    ui.btnGiveUp.on(Event.CLICK, this, this.giveUp);
  }

  /**
   * The one instance serves every treasure, so what the last one left has to go before the new
   * answer comes. Otherwise its buttons could be tapped while `uuid` and `index` already mean
   * another treasure.
   */
  override onShow(): void {
    const { ui } = this;
    this.copyOwner = null;
    const unknown: Sprite[] = [ui.boxHolder, ui.btnAttack, ui.btnRecapture, ui.btnGiveUp];
    for (const part of unknown) part.visible = false;
    ui.foes.setDatas([]);
    ui.rewards.show([]);
    for (const label of [ui.txtCollect, ui.txtEnd]) countdown(label, 0, { box: label });
    Msg.CG_GARDEN_TREASURE_TARGET_COPY(this.uuid, this.index);
  }

  private fight(): void {
    const { copyOwner, index } = this;
    if (!copyOwner) return;
    this.close();
    // The opponent may be someone other than the owner in `uuid`, but the index is still that of
    // the treasure.
    const param = `${copyOwner.uuid}|${index}`;
    reach(features.ZZTeamShapePanel, editor => editor.show(CombatDefine.COMBAT_TYPE22, param));
  }

  private recapture(): void {
    if (this.needItem && FiefData.violet <= 0) CenterBroadcast.show(LangManager.getLang('军令不足，无法战斗！'));
    else this.fight();
  }

  /** The request needs the player's own ship, also if the dialog was opened from another player's list. */
  private giveUp(): void {
    const { uuid, index } = this;
    // Looks for the player's ship by the owner and the place it was sent to. `giveupIndex` steps
    // in only when no ship matches; a ship with index 0 still counts, because `??` passes over
    // null and undefined alone.
    const ship = FiefData.manors.find(({ enemyUuid, enemyIndex }) => enemyUuid === uuid && enemyIndex === index);
    Msg.CG_GARDEN_TREASURE_GIVEUP_COPY(ship?.index ?? this.giveupIndex);
    this.close();
  }
}

type Parts = [head: Head, name: Label, flag: Picture, guild: Label];

function showPlayer([head, name, flag, guild]: Parts, role: RoleBase, banner: number, guildName: string): void {
  head.showPlayer(role);
  name.text = role.name;
  flag.visible = banner > 0;
  flag.skin = banner > 0 ? flagOf(banner) : '';
  guild.text = guildName || LangManager.getLang('暂无联盟');
}

/**
 * `seconds` is the time left and becomes a moment in milliseconds: 90 ends 90,000 ms from now. For
 * 0 or less the countdown gets 0, as in `onShow`.
 */
const showTime = (label: Label, seconds: number, words: string, end: () => void) =>
  countdown(label, seconds > 0 ? Date.now() + seconds * 1000 : 0, { words, format: Utils.toClockHMS, box: label, end });

hear('GC_GARDEN_TREASURE_TARGET_COPY', answer => FiefBattlePanel.instance.GC_GARDEN_TREASURE_TARGET_COPY(answer));
