import { Action, type Magic, ResManager, Utils } from '../../../core';
import { type Sprite, timer } from '../../../engine';
import { type BodyArray, Msg, type WayCnt } from '../../../net';
import type { Figure } from '../../../ui';
import { type Board, LOST, second, showChests, UNDECIDED, WAYS, type Way } from './board';

type Told = [bodies: readonly BodyArray[], teams: readonly WayCnt[], results: readonly number[]];

const OWN_TEAM_FALLS = 2;
const HONOURED = 1;
const CLASH = 'mijingtiaozhan_tx';
const DEFEAT = 'mijingshibai_tx';
const VICTORY = 'mijingshengli_tx';
/** How long the fallen are seen before the next ones step in. */
const FALL = 1000;

const playAtFoot = (place: Sprite, effect: string, loop = false): Magic =>
  Utils.playMagic(place, place.width / 2, place.height, effect, undefined, loop);

/** The duels that are fought right now: one on each way, until the server tells the next ones. */
export class Duels {
  private fought: readonly BodyArray[] = [];
  /** Seconds until each is decided. */
  private readonly left = [0, 0, 0];
  private readonly clashes: (Magic | undefined)[] = [];
  /** Over the fallen, and over lost towns. */
  private effects: Magic[] = [];

  constructor(private readonly ui: Board) {}

  GC_UNION_TERR_WAR_ONLINE_MSG(...duels: Told): void {
    const stands = (side: 0 | 1) => WAYS.some(way => this.fighters(way)[side].body !== '');
    if (!stands(0) || !stands(1)) {
      this.setFightHeroBody(...duels);
      return;
    }
    for (const way of WAYS) this.fell(way);
    timer.once(FALL, this, this.setFightHeroBody, duels);
  }

  clearRoleList(): void {
    timer.clear(this, this.tick);
    timer.clear(this, this.setFightHeroBody);
    for (const way of WAYS) for (const fighter of this.fighters(way)) fighter.body = null;
    for (const effect of [...this.clashes.splice(0), ...this.effects]) effect?.dispose();
    this.effects = [];
    this.left.fill(0);
  }

  private fighters(way: Way): [own: Figure, rival: Figure] {
    return [this.ui[`leftHero${way}`], this.ui[`rightHeroBox${way}`]];
  }

  /** Shows who has lost on a way, unless they go on fighting there. */
  private fell(way: Way): void {
    // The clocks of both sides may be a second apart.
    if (this.left[way - 1] > 1) return;
    this.clashes[way - 1]?.dispose();
    const { result, honor } = this.fought[way - 1];
    const fighters = this.fighters(way);
    const [loser, winner] = result === OWN_TEAM_FALLS ? fighters : fighters.reverse();
    // News of another way may come while he is still falling.
    if (loser.body === '' || loser.action === Action.DEAD) return;
    loser.play(Action.DEAD, false);
    this.effects.push(playAtFoot(loser, DEFEAT));
    if (honor === HONOURED) this.effects.push(playAtFoot(winner, VICTORY));
  }

  private setFightHeroBody(...[bodies, teams, results]: Told): void {
    const { ui } = this;
    this.clearRoleList();
    this.fought = bodies;
    for (const way of WAYS) {
      const { ourNowCnt, ourMaxCnt, enemyNowCnt, enemyMaxCnt } = teams[way - 1];
      ui[`teamerCnt${second[way]}`].text = `${ourNowCnt}/${ourMaxCnt}`;
      ui[`teamerCnt${way}`].text = `${enemyNowCnt}/${enemyMaxCnt}`;
      const { fightBody, leftTime } = bodies[way - 1];
      const [own, rival] = this.fighters(way);
      // Before they step in: who has begun to fall goes on falling.
      for (const fighter of [own, rival]) fighter.play(Action.ATTACT1);
      own.body = fightBody.ourBody;
      rival.body = fightBody.enemyBody;
      this.left[way - 1] = leftTime;
    }
    if (this.left.some(left => left > 0)) timer.loop(1000, this, this.tick);
    // They are there when the duels are decided.
    for (const effect of [DEFEAT, VICTORY]) ResManager.getRes(`res/spine/${effect}.sk`);
    showChests(ui, results);
    this.showSmoke(results);
  }

  /** Over what was lost. */
  private showSmoke(results: readonly number[]): void {
    for (const way of WAYS.filter(way => results[way - 1] !== UNDECIDED)) {
      const town = this.ui[`btn_town${results[way - 1] === LOST ? way : second[way]}`];
      this.effects.push(Utils.playMagic(town, town.width / 2, town.height / 3, 'yan', undefined, true));
    }
  }

  /** Asks what comes next as soon as one is decided. */
  private tick(): void {
    let isDecided = false;
    for (const way of WAYS) {
      if (this.left[way - 1] <= 0) continue;
      this.clashes[way - 1] ??= playAtFoot(this.ui[`battleBox${way}`], CLASH, true);
      if (--this.left[way - 1] <= 0) isDecided = true;
    }
    if (isDecided) Msg.CG_UNION_TERR_WAR_ONLINE_MSG();
  }
}
