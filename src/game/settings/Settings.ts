import { MySoundManager } from '../../core';
import { Msg } from '../../net';

/**
 * The bit of each switch in the word that the server keeps. A word of 0 means that it keeps none: the one switch without a
 * control, which is always on, has the last of the usual bits, so that a player may switch off all others.
 */
export const SettingsType = {
  MUSIC: 0,
  EFFECT: 1,
  HIDE_VIP: 2,
  BAN_WORLD_MSG: 3,
  BAN_KUAFU_MSG: 4,
  BAN_UNION_MSG: 5,
  BAN_RECRUIT_MSG: 6,
  CREATE_AUTO_CHOOSE: 7,
  VOICE: 16,
} as const;

const switches = {
  isOpenMusic: SettingsType.MUSIC,
  isOpenSoundEffect: SettingsType.EFFECT,
  isOpenTalkSound: SettingsType.VOICE,
  isHideVip: SettingsType.HIDE_VIP,
  isBanWorldMsg: SettingsType.BAN_WORLD_MSG,
  isBanKuafuMsg: SettingsType.BAN_KUAFU_MSG,
  isBanUnionMsg: SettingsType.BAN_UNION_MSG,
  isBanRecruitMsg: SettingsType.BAN_RECRUIT_MSG,
  isAutoChoose: SettingsType.CREATE_AUTO_CHOOSE,
};

export type Switch = keyof typeof switches;

const usual = (1 << SettingsType.MUSIC) | (1 << SettingsType.EFFECT) | (1 << SettingsType.VOICE);

/** What was saved and has not been answered yet. */
let saved: number[] = [];

const word = {
  Flag: 0,

  /** The server's word; 0 or less when it keeps none. */
  OnSettings(flag: number): void {
    const answered = saved.indexOf(flag) + 1;
    saved = saved.slice(answered);
    // The answer to a switch must not undo those that the player has touched since.
    if (answered > 0 && saved.length > 0) return;
    Settings.Flag = flag > 0 ? flag : Settings.Flag | usual;
    tellSound();
  },

  SaveSettings(type: number, value: boolean): void {
    Settings.Flag = value ? Settings.Flag | (1 << type) : Settings.Flag & ~(1 << type);
    tellSound();
    saved.push(Settings.Flag);
    Msg.CG_SETTING_SYSTEM(Settings.Flag);
  },
};

/** The player's switches, which the server keeps. Setting one saves it. */
export const Settings = word as typeof word & Record<Switch, boolean>;

for (const [name, type] of Object.entries(switches))
  Object.defineProperty(Settings, name, {
    get: () => (Settings.Flag & (1 << type)) !== 0,
    set: (value: boolean) => Settings.SaveSettings(type, value),
  });

function tellSound(): void {
  MySoundManager.stopMusic(!Settings.isOpenMusic);
  MySoundManager.stopSound(!Settings.isOpenSoundEffect);
}
