import { RoleSystemId } from '../../core';
import { PanelDefine, PanelManager } from '../../ui';
import { features } from '../features';
import { openScreen } from '../openScreen';
import { RoleSystemData } from '../roleSystem/RoleSystemData';

/** Its tab in the street market. */
const BANK = 2;

interface Entrance {
  name: 'Shop' | 'ChengJiu' | 'FengDi' | 'XunShi' | 'GuWen' | 'QianZhuang' | 'Rank' | 'Friend' | 'Mail';
  /** Features behind it. One of them must be open; the red dots of all that are show at the button. */
  gates: readonly number[];
  open(): void;
}

function entrance(name: Entrance['name'], feature: number, open: () => void, ...more: number[]): Entrance {
  const enter = () => {
    if (more.some(other => RoleSystemData.isOpen(other, false)) || RoleSystemData.isOpen(feature)) open();
  };
  return { name, gates: [feature, ...more], open: enter };
}

const { ROLE_SYSTEM_ID101, ROLE_SYSTEM_ID102, ROLE_SYSTEM_ID103, ROLE_SYSTEM_ID104, ROLE_SYSTEM_ID107 } = RoleSystemId;
const { ROLE_SYSTEM_ID303, ROLE_SYSTEM_ID307, ROLE_SYSTEM_ID313, ROLE_SYSTEM_ID10034, ROLE_SYSTEM_ID10047 } = RoleSystemId;

/** What the shelf over the menu leads to, by the names of its buttons. */
export const entrances: readonly Entrance[] = [
  entrance('Shop', ROLE_SYSTEM_ID307, () => PanelManager.open(PanelDefine.PANEL_ID_2)),
  entrance('ChengJiu', ROLE_SYSTEM_ID101, () => openScreen(features.DailyTaskPanel), ROLE_SYSTEM_ID107),
  entrance('FengDi', ROLE_SYSTEM_ID303, () => openScreen(features.FiefPanel)),
  entrance('XunShi', ROLE_SYSTEM_ID10034, () => openScreen(features.InspectionPanel)),
  entrance('GuWen', ROLE_SYSTEM_ID10047, () => openScreen(features.ConsultantPanel)),
  entrance('QianZhuang', ROLE_SYSTEM_ID313, () => openScreen(features.ZahuopuPanel, BANK)),
  entrance('Rank', ROLE_SYSTEM_ID102, () => openScreen(features.BillboardMainPanel)),
  entrance('Friend', ROLE_SYSTEM_ID104, () => openScreen(features.FriendPanel)),
  entrance('Mail', ROLE_SYSTEM_ID103, () => openScreen(features.MailPanel)),
];
