import { CombatDefine, LangManager, RoleSystemId } from '../../core';
import { clock, pointer } from '../../engine';
import { listen, Msg } from '../../net';
import { Alert, Panel } from '../../ui';
import { features } from '../features';
import { HeroData } from '../hero/HeroData';
import { reach } from '../openScreen';
import { RoleSystemData } from '../roleSystem/RoleSystemData';

const { COMBAT_TYPE3 } = CombatDefine;
const PATIENCE = 3000;

/** What is to open when the server has told the line-up, until when the player waits for it, and since which click. */
let awaited: { open: () => void; until: number; click: number } | null = null;

const isDefended = () => HeroData.defendHero.some(Boolean);

/** Others raid the fief: nobody enters his own before somebody guards it. */
export function whenDefended(open: () => void): void {
  if (!RoleSystemData.isOpen(RoleSystemId.ROLE_SYSTEM_ID303)) return;
  if (isDefended()) {
    open();
    return;
  }
  awaited = { open, until: clock.now + PATIENCE, click: pointer.clicks };
  Msg.CG_COMBAT_POS_QUERY('', COMBAT_TYPE3);
}

listen('CombatHandler', {
  GC_COMBAT_POS_QUERY({ teamType }): void {
    if (teamType !== COMBAT_TYPE3 || !awaited) return;
    const { open, until, click } = awaited;
    awaited = null;
    if (clock.reached(until) || Panel.hasGoneOn(click)) return;
    if (isDefended()) open();
    else
      Alert.show(LangManager.getLang('未设置竞技场防守阵容，立即设置？'), answer => {
        if (answer === Alert.CONFIRM) reach(features.ZZTeamShapePanel, editor => editor.show(COMBAT_TYPE3, ''));
      });
  },
});
