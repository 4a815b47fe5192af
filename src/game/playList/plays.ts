import { RoleSystemId } from '../../core';
import { PanelDefine } from '../../ui';

const P = PanelDefine;
const R = RoleSystemId;

interface Play {
  title: string;
  /** The screen that it opens, which is also the key of what the server tells of it. */
  panelID: number;
  /** The feature that must be open for it, and whose dot it bears. */
  feature: number;
  picture: string;
  /** Its number is the floor that the player has reached. */
  isTower?: boolean;
  hasRank?: boolean;
  hasPower?: boolean;
}

/** What there is to play against others and for rewards, in the order of the list. */
export const plays: readonly Play[] = [
  { title: '群英竞技', panelID: P.PANEL_ID_46, feature: R.ROLE_SYSTEM_ID10006, picture: 'duel', hasRank: true, hasPower: true },
  { title: '王者之座', panelID: P.PANEL_ID_37, feature: R.ROLE_SYSTEM_ID10007, picture: 'throne' },
  { title: '通天塔', panelID: P.PANEL_ID_246, feature: R.ROLE_SYSTEM_ID309, picture: 'tower', isTower: true },
  { title: '副本', panelID: P.PANEL_ID_8050, feature: R.ROLE_SYSTEM_ID8050, picture: 'copies' },
  { title: '漕运', panelID: P.PANEL_ID_515, feature: R.ROLE_SYSTEM_ID10019, picture: 'ships', hasRank: true },
  { title: '名将之战', panelID: P.PANEL_ID_270, feature: R.ROLE_SYSTEM_ID10035, picture: 'generals' },
  { title: '渔场', panelID: P.PANEL_ID_6000, feature: R.ROLE_SYSTEM_ID10023, picture: 'fishing' },
  { title: '单骑破阵', panelID: P.PANEL_ID_7, feature: R.ROLE_SYSTEM_ID10016, picture: 'rider' },
  { title: '过关斩将', panelID: P.PANEL_ID_86, feature: R.ROLE_SYSTEM_ID10013, picture: 'passes' },
  { title: '全民战役', panelID: P.PANEL_ID_191, feature: R.ROLE_SYSTEM_ID10015, picture: 'drill' },
  { title: '修罗战场', panelID: P.PANEL_ID_85, feature: R.ROLE_SYSTEM_ID10014, picture: 'demons' },
  { title: '战场', panelID: P.PANEL_ID_6010, feature: R.ROLE_SYSTEM_ID10024, picture: 'field' },
  // The arenas of lords and teams, and the ladder, lie behind this door.
  { title: '群雄会', panelID: P.PANEL_ID_13, feature: R.ROLE_SYSTEM_ID10006, picture: 'door' },
];

const later: readonly number[] = [P.PANEL_ID_8050, P.PANEL_ID_6010, P.PANEL_ID_13];

/** Other code knows these by their numbers. Those that joined them later have none. */
export const numbered = plays.filter(({ panelID }) => !later.includes(panelID));
