/*
 * Decides where a tap on a chat message leads. links maps the kind of a message to a function that
 * takes its parsed JSON and sends a request or opens a screen. help does the same for calls for
 * aid, where supportType chooses between the dialog for a monster and the one for a hero. Ids out
 * of the JSON go through Number or String first, as their type is not certain.
 */
import { Hero, LangManager } from '../../core';
import { Msg } from '../../net';
import { CenterBroadcast, PanelManager } from '../../ui';
import { features } from '../features';
import { reach } from '../openScreen';
import { ChatData, type ChatJson } from './ChatData';

const FROM_CHAT = 1;

function openScreen({ panelID }: ChatJson): void {
  PanelManager.open(Number(panelID));
  features.ChatPanel?.close();
}

/** The guild itself answers later, if at all. */
function apply({ unionUuid }: ChatJson): void {
  Msg.CG_UNION_APPLY_JOIN(String(unionUuid));
  const { unionName } = Hero;
  CenterBroadcast.show(unionName ? LangManager.getLangArg('您已加入联盟{1}', [unionName]) : '已申请');
}

/** Where a tap on a message leads, by its kind. */
export const links: Record<number, (json: ChatJson) => void> = {
  [ChatData.CHAT_JSON_TYPE_1]: ({ uuid, heroIndex }) => Msg.CG_HERO_SHARE_DATA(0, String(uuid), Number(heroIndex)),
  [ChatData.CHAT_JSON_TYPE_2]: openScreen,
  [ChatData.CHAT_JSON_TYPE_3]: ({ videoUuid }) => Msg.CG_COMBAT_LOOK_VIDEO(String(videoUuid), FROM_CHAT),
  [ChatData.CHAT_JSON_TYPE_4]: apply,
  [ChatData.CHAT_JSON_TYPE_5]: () => Msg.CG_UNION_WAR_GET_INVITE(),
  [ChatData.CHAT_JSON_TYPE_6]: () => Msg.CG_UNION_TERR_WAR_GET_INVITE(),
  [ChatData.CHAT_JSON_TYPE_8]: openScreen,
};

/** Leads to whoever needs help in the guild's realm. */
export function help({ supportType, gridId, uuid, support }: ChatJson): void {
  // Spelled like the fields of both dialogs, so that Object.assign can copy it as it is.
  const place = { gridID: Number(gridId), uuID: String(uuid) };
  if (supportType === ChatData.SUPPORT_JSON_TYPE_1)
    reach(features.FamilyMjMonsterInfo, dialog => {
      Object.assign(dialog, place, { type: FROM_CHAT });
      dialog.request(() => Msg.CG_UNION_TERR_RELIC_HELP_QUERY(place.uuID, place.gridID));
    });
  else if (supportType === ChatData.SUPPORT_JSON_TYPE_2)
    reach(features.FamilyMjHeroAssistDialog, dialog => {
      Object.assign(dialog, place);
      // Needs support.grid in the message, because the hero is named by its index there.
      dialog.request(() => Msg.CG_UNION_TERR_RELIC_HELP_SJ_QUERY(place.uuID, place.gridID, Number(support.grid.index)));
    });
}
