import { Hero, LangManager, RoleSystemId } from '../../core';
import { type Handlers, handle } from '../../net';
import { features } from '../features';
import { RoleSystemData } from './RoleSystemData';
import { SystemOpenPanel } from './SystemOpenPanel';

const { ROLE_SYSTEM_ID10011: MAIL, ROLE_SYSTEM_ID10012: STRENGTHENING } = RoleSystemId;

/** Gifts for the first purchase, by the feature with which they begin. */
const firstCharges: Record<number, number> = {
  [RoleSystemId.ROLE_SYSTEM_ID10027]: 1,
  [RoleSystemId.ROLE_SYSTEM_ID10029]: 2,
};

/** The icons under which the opening of a feature is announced. */
const announced: Record<number, number> = { 101: 1, 10006: 2, 309: 4, 202: 6, 208: 7, 303: 8, 10014: 9 };

function announce(id: number): void {
  if (firstCharges[id]) features.MainPanel?.showFirstCharge(firstCharges[id]);
  // A tutorial leads to its feature by itself, and the notice would lead away from any.
  if (announced[id] && !features.SystemGuideManager?.list.length && !features.GuideManager?.stepList.length)
    SystemOpenPanel.instance.show(announced[id], LangManager.getLang('新的功能已经开启，快去看看吧'));
}

export const RoleSystemHandler = {
  GC_ROLESYSTEM_QUERY(list, [role], unlock, openDay): void {
    Hero.serverOpenDay = openDay;
    // The first has just opened. With one level there may be more.
    const opened = list.filter((data, i) => i === 0 || (data.isOpen === 1 && !RoleSystemData.isOpen(data.id, false)));
    RoleSystemData.GC_ROLESYSTEM_QUERY(list);
    if (role) Hero.roleBase = role;
    if (unlock === 1) for (const { id } of opened) announce(id);
  },

  /** The answer about one feature, asked for by the screen that leads there. */
  GC_ROLESYSTEM_IS_OPEN(id, isOpen): void {
    if (isOpen !== 1) RoleSystemData.isOpen(id, true, false);
    else if (id === MAIL) features.MailWritePanel?.showAnswer();
    else if (id === STRENGTHENING) features.ItemInfoPanel?.isOpenQianghua();
    if (id === STRENGTHENING) features.SmithyPanel?.isOpenQianghua(isOpen === 1);
  },

  GC_ROLEFUNC_QUERY(lists): void {
    features.RoleFuncData?.GC_ROLESYSTEM_QUERY(lists);
  },

  GC_SYSORDER_LIST_QUERY(list): void {
    features.UpPlayListPanel?.GC_SYSORDER_LIST_QUERY(list);
  },
} satisfies Handlers['RoleSystemHandler'];

handle('RoleSystemHandler', RoleSystemHandler);
