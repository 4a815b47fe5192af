import { registerNode, view } from '../../../engine';
import type { UnionWarFinalRecordMsg } from '../../../net';
import { Widget } from '../../../ui';
import { flagOf } from '../flagOf';

/** A guild in its place of the final, or nobody. */
export class GuildBattleGuildInfo extends view('guildBattle/GuildBattleGuildInfo', Widget) {
  setData(guild: UnionWarFinalRecordMsg | null): void {
    this.imgFlag.skin = guild && guild.bannerID > 0 ? flagOf(guild.bannerID) : '';
    this.txtName.text = guild?.name ?? '';
    this.txtServer.text = guild?.srvName ?? '';
  }
}

/** For the later rounds, which look like the first. */
export class GuildBattleGuildInfo2 extends GuildBattleGuildInfo {}
export class GuildBattleGuildInfo3 extends GuildBattleGuildInfo {}

registerNode('guildBattle/GuildBattleGuildInfo', GuildBattleGuildInfo);

declare global {
  interface SceneClasses {
    'guildBattle/GuildBattleGuildInfo': GuildBattleGuildInfo;
  }
}
