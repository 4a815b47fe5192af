/*
 * Fills a row of the list of saved battles with both players, the result and the date, and ties
 * its two buttons to that battle. Replaying and deleting both go through `ask`, which sends the
 * request once the player has confirmed.
 */
import { LangManager, Utils } from '../../core';
import { Event, registerNode, type Sprite, view } from '../../engine';
import { type CombatVideoData, Msg, type RoleBase } from '../../net';
import { Alert, type Head, Widget } from '../../ui';

/** From a replay the player comes back to the records. */
const TO_RECORDS = 2;

/** A battle that the player has saved. */
export class CombatRecordItem extends view('roleInfo/CombatRecordItem', Widget) {
  setData({ videoUuid, combatTime, isWin, atkRoleBase, defRoleBase }: CombatVideoData): void {
    showPlayer(this.headAtk, atkRoleBase);
    showPlayer(this.headDef, defRoleBase);
    this.txtAtk.text = atkRoleBase.name;
    this.txtDef.text = defRoleBase.name;
    this.imgWin.visible = isWin === 1;
    // Any value but 1 counts as a defeat, so exactly one of the two tags is visible.
    this.imgFail.visible = isWin !== 1;
    this.txtDate.text = Utils.toDate(combatTime);
    this.ask(this.btnReplay, '是否观看战斗记录？', () => Msg.CG_COMBAT_LOOK_VIDEO(videoUuid, TO_RECORDS));
    this.ask(this.btnDel, '是否删除此战斗记录？', () => Msg.CG_COMBAT_DEL_VIDEO(videoUuid));
  }

  private ask(button: Sprite, question: string, act: () => void): void {
    // A row is filled again for other battles. Without this the old handlers would stay, and one
    // tap on delete would also ask about the battle shown before.
    button.offAll(Event.CLICK);
    button.on(Event.CLICK, this, () => {
      Alert.show(LangManager.getLang(question), answer => {
        if (answer === Alert.CONFIRM) act();
      });
    });
  }
}

function showPlayer(head: Head, role: RoleBase): void {
  head.setRoleBase(role);
  head.setTopLeftLv1(role.lv);
}

registerNode('roleInfo/CombatRecordItem', CombatRecordItem);

declare global {
  interface SceneClasses {
    'roleInfo/CombatRecordItem': CombatRecordItem;
  }
}
