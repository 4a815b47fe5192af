import { Guild } from '../src/game/guild/members/server';
import { type Attrs, attrList } from './attributes';
import { DAY, now } from './clock';
import { ownPower } from './roster';
import type { Session } from './session';
import { epochs, firstBody, mounts } from './world';

/** What each level asks for: people and land. */
export const PEOPLE = 50;
export const LAND = 100;

/** The player himself: name and looks, rank, and what the client calls his attributes. */
export class Player {
  static readonly kept = 'player';
  name = '云中君';
  sex = 1;
  head = Number(epochs[6].man);
  headFrame = 1;
  body = epochs[6].man;
  /** The title he wears. */
  title = 0;
  /** The mount he rides. */
  ridden = 2;
  epoch = 7;
  created = now() - 30 * DAY;
  /** When he reached his level. */
  risen = 0;
  attrs: Attrs = { LEVEL: 80, POP: 3600, POPMAX: 80 * PEOPLE, EXP: 7200, EXP_MAX: 80 * LAND, FLOWER: 98_000 };

  begin(session: Session): void {
    if (!session.isNew) return;
    this.name = '新主公';
    this.head = Number(firstBody);
    this.body = firstBody;
    this.epoch = 1;
    this.ridden = 1;
    this.created = now();
    this.attrs = { LEVEL: 1, POP: 10, POPMAX: PEOPLE, EXP: 0, EXP_MAX: LAND, FLOWER: 0 };
  }

  get level(): number {
    return this.attrs.LEVEL!;
  }

  /** Changes what he has, and tells the client. */
  set(session: Session, attrs: Attrs): void {
    Object.assign(this.attrs, attrs);
    session.push('GC_ROLE_ATTR', { attrs: attrList(attrs) });
  }
}

/** The player's record, as others see him. */
export function ownRole(session: Session) {
  const { name, sex, head, headFrame, body, title, ridden, epoch, level, attrs } = session.state(Player);
  const { id, name: unionName } = session.state(Guild);
  return {
    uuid: `local-${session.name}`,
    identity: '100001',
    name,
    sex,
    head,
    headFrame,
    body,
    chenghao: title,
    epoch,
    mountBody: mounts.find(({ id }) => id === ridden)?.body ?? '',
    lv: level,
    maxLv: epochs[epoch - 1].level,
    flower: attrs.FLOWER,
    zhandouli: ownPower(session),
    unionUuid: id ? `guild-${id}` : '',
    unionName,
    svrIndex: 1,
    svrName: '本地',
  };
}
