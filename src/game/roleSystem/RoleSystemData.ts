import { GameEvent, GameEventManager, Hero, LangManager, RoleSystemId } from '../../core';
import type { RoleSystemNet } from '../../net';
import { CenterBroadcast } from '../../ui';
import { features } from '../features';

const { ROLE_SYSTEM_ID301, ROLE_SYSTEM_ID312 } = RoleSystemId;
const { ROLE_SYSTEM_ID101, ROLE_SYSTEM_ID102, ROLE_SYSTEM_ID103, ROLE_SYSTEM_ID104, ROLE_SYSTEM_ID105 } = RoleSystemId;
const { ROLE_SYSTEM_ID401, ROLE_SYSTEM_ID402 } = RoleSystemId;

/** Tasks, rankings and what other players have to say. */
const daily = [ROLE_SYSTEM_ID101, ROLE_SYSTEM_ID102, ROLE_SYSTEM_ID103, ROLE_SYSTEM_ID104, ROLE_SYSTEM_ID105];

/** Which features the server has opened to the player, and which have something new. Their ids are those of `RoleSystemId`. */
export class RoleSystemData {
  static readonly id2data = new Map<number, RoleSystemNet>();
  /** Features whose battles are at present fought across servers. */
  private static readonly id2datakf = new Set<number>();

  static GC_ROLESYSTEM_QUERY(list: readonly RoleSystemNet[]): void {
    for (const data of list) RoleSystemData.id2data.set(data.id, data);
    RoleSystemData.refresh();
  }

  static getData(id: number): RoleSystemNet | undefined {
    return RoleSystemData.id2data.get(id);
  }

  /** Tells the player why not, if asked, and how to get there. */
  static isOpen(id: number, showErr = true, showPlayRecommend = true): boolean {
    const data = RoleSystemData.getData(id);
    if (data?.isOpen === 1) return true;
    if (showErr) {
      if (showPlayRecommend) features.PlayRecommendDialog?.Show(id);
      if (id !== ROLE_SYSTEM_ID312 || !data) tellWhyClosed(data);
    }
    return false;
  }

  static isRed(id: number): boolean {
    return RoleSystemData.getData(id)?.dot === 1;
  }

  static taskRed(): boolean {
    return daily.some(RoleSystemData.isRed);
  }

  static headRed(): boolean {
    return [ROLE_SYSTEM_ID401, ROLE_SYSTEM_ID402].some(RoleSystemData.isRed);
  }

  /** Buildings show by themselves what can be done there. */
  static mapRed(): boolean {
    return false;
  }

  /** Whether anything in the city is new. */
  static homeRed(): boolean {
    const { taskRed, mapRed, headRed } = RoleSystemData;
    return !!features.YunyingLogic?.isRed() || taskRed() || mapRed() || headRed();
  }

  /** Whoever shows red dots listens. */
  static refresh(): void {
    GameEventManager.event(GameEvent.REFRESH_RED);
  }

  static GC_KFEXTACT_STATE_QUERY(actType: number): void {
    RoleSystemData.id2datakf.clear();
    if (actType === 1) RoleSystemData.id2datakf.add(ROLE_SYSTEM_ID301);
  }

  static isKuaFuBattle(id: number): boolean {
    return RoleSystemData.id2datakf.has(id);
  }
}

function tellWhyClosed(data: RoleSystemNet | undefined): void {
  if (!data) {
    CenterBroadcast.notYet();
    return;
  }
  const reached = Hero.roleBase.lv >= data.lv;
  if (!reached) CenterBroadcast.show(LangManager.getLangArg('{1}级解锁', [data.lv]));
  else if (data.openSvrDay > 0) CenterBroadcast.show(LangManager.getLangArg('开服{1}天后开放', [data.openSvrDay]));
}

declare global {
  interface Features {
    RoleSystemData: typeof RoleSystemData;
  }
}

features.RoleSystemData = RoleSystemData;
