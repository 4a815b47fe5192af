import { LangManager, Utils } from '../../core';
import { registerNode, view } from '../../engine';
import type { RoleBase } from '../../net';
import { CREAM } from '../grids/inks';
import { Widget } from './Widget';

const medal = (rank: number) => `res/image/com/billboard/frame_dengji${Math.min(rank, 4)}.png`;

const onMedal = { fontSize: 26, color: '#4a2c1a', stroke: 0 };
const onRow = { fontSize: 20, color: CREAM, stroke: 4 };

/** A place in a ranking; the first three have it in their pictures. */
export class Medal extends view('component/Medal', Widget) {
  setRank(rank: number): void {
    const isRanked = rank > 0;
    this.imgMedal.skin = isRanked ? medal(rank) : '';
    this.txtRank.text = !isRanked ? LangManager.getLang('未上榜') : rank > 3 ? rank : '';
    Object.assign(this.txtRank, isRanked ? onMedal : onRow);
    // All digits stay on the disc.
    if (rank > 99) this.txtRank.fontSize = rank > 999 ? 16 : 20;
  }
}

/** The places that share a reward. */
export class RankRange extends view('component/RankRange', Widget) {
  /** `words` in place of "4-10". */
  setRange(low: number, high: number, words = ''): void {
    const hasMedal = low === high && low <= 3;
    this.imgMedal.skin = hasMedal ? medal(low) : '';
    this.imgRange.visible = !hasMedal;
    Utils.setRankText(this.txtRank, low, high);
    this.txtRank.fontSize = 24;
    if (!hasMedal && (words || high <= 3)) this.txtRank.text = words || `${low}-${high}`;
  }
}

interface Winner {
  name: string;
  note?: string;
  /** Whoever stands there: a body as figures have it, a player of whom the head is shown, or the picture of a banner. */
  body?: string | number;
  role?: RoleBase;
  banner?: string;
}

/** The first three of a ranking. */
export class Podium extends view('component/Podium', Widget) {
  /** In the order of their places; an empty one waits for somebody. */
  show(winners: readonly (Winner | null | undefined)[]): void {
    for (const place of [1, 2, 3] as const) {
      const { name, note = '', body = '', role, banner = '' } = winners[place - 1] ?? { name: LangManager.getLang('虚位以待') };
      this[`txtName${place}`].text = name;
      this[`txtNote${place}`].text = note;
      this[`figure${place}`].body = body;
      this[`banner${place}`].skin = banner;
      this[`banner${place}`].visible = banner !== '';
      this[`head${place}`].visible = role !== undefined;
      if (role) this[`head${place}`].showPlayer(role);
    }
  }
}

registerNode('component/Medal', Medal);
registerNode('component/RankRange', RankRange);
registerNode('component/Podium', Podium);

declare global {
  interface SceneClasses {
    'component/Medal': Medal;
    'component/RankRange': RankRange;
    'component/Podium': Podium;
  }
}
