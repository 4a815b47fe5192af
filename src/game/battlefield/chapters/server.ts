import type { Answers, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { charge, purses } from '../../../../server/bag';
import type { Side } from '../../../../server/battle';
import { DAY, now, today } from '../../../../server/clock';
import { did, done, hadDone } from '../../../../server/deeds';
import { Player } from '../../../../server/player';
import { regrown, untilNext } from '../../../../server/regrowth';
import { ownPower } from '../../../../server/roster';
import { legendSide, ofPower } from '../../../../server/sides';
import { itemRecord } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { SEPARATOR } from '../../../net/separators';
import { FIRST_MAP } from '../maps';
import { PointType } from '../pointTypes';
import { chapters, IN_CHAPTER, type Point, pointOf } from '../strongholds/server';

/** The item that each march and each quick battle uses up. */
export const SUPPLIES = 380;
const MOST = 20;
const GROWTH = { every: 180, most: MOST };
const PRICE = 20;
const PURCHASES = 20;

/** Seconds from the end of a chapter to the next. */
const REST = 60;

/** How often a day a stronghold that was beaten can be searched again. */
const SWEEPS: Record<PointType, number> = { [PointType.TROOP]: 0, [PointType.STRONGHOLD]: 3, [PointType.LEADER]: 1 };

/** How far the player has come. */
export class Battlefield {
  static readonly kept = 'battlefield';
  /** Where he is, from 1 on. */
  chapter = 1;
  /** Points beaten, over all chapters. */
  beaten = 0;
  /** His own power at the first look: all enemies are measured by it. */
  power = 0;
  /** When he finished the last chapter. */
  finished = 0;
  supplies = MOST;
  /** Since when the next supplies have been on their way. */
  since = now();
  day = 0;
  /** Quick battles of this day, by point. */
  swept = new Map<number, number>();
  /** The chapter whose clouds have opened for him. */
  seen = 0;

  begin(session: Session): void {
    if (session.isNew) return;
    this.beaten = IN_CHAPTER + 4;
    this.chapter = 2;
    this.seen = 2;
    this.supplies = 14;
    hadDone(session, 'siege', this.beaten);
  }
}

export function fieldOf(session: Session): Battlefield {
  const field = session.state(Battlefield);
  if (field.day !== today()) {
    field.day = today();
    field.swept.clear();
  }
  [field.supplies, field.since] = regrown(field.supplies, field.since, GROWTH);
  return field;
}

// War supplies.

purses.set(SUPPLIES, {
  count: session => fieldOf(session).supplies,
  set(session, count) {
    fieldOf(session).supplies = count;
    tellSupplies(session);
  },
});

export function tellSupplies(session: Session): void {
  const { supplies, since } = fieldOf(session);
  session.push('GC_GARDEN_BATTLE_ZCL_QUERY', {
    ZCL: itemRecord(SUPPLIES, supplies),
    ZCLMaxCnt: MOST,
    ZCLFreshTime: untilNext(supplies, since, GROWTH),
  });
}

const bought = (session: Session) => done(session, 'warSupplies', 'today');

// The enemies.

/** The first one is half as strong as the player was when he came, the last one three times. */
function powerAt(session: Session, { id, kind }: Point): number {
  const field = fieldOf(session);
  field.power ||= ownPower(session);
  return field.power * 0.5 * 1.03 ** (id + kind);
}

export const foesAt = (session: Session, point: Point): Side =>
  ofPower(legendSide(session.state(Player).level, point.people), powerAt(session, point));

export const isBeaten = (session: Session, { id }: Point): boolean => id <= fieldOf(session).beaten;

export const sweepsLeft = (session: Session, { id, kind }: Point): number =>
  Math.max(SWEEPS[kind] - (fieldOf(session).swept.get(id) ?? 0), 0);

export const canSweep = (session: Session, point: Point): boolean => isBeaten(session, point) && SWEEPS[point.kind] > 0;

// The chapters.

/** The next point to fight for; none when all are beaten, or while the next chapter is closed. */
export function targetOf(session: Session): Point | undefined {
  const point = pointOf(fieldOf(session).beaten + 1);
  return point && untilOpen(session, point.chapter) === 0 ? point : undefined;
}

/** Seconds until a chapter opens. Before the one before it is finished nobody knows. */
function untilOpen(session: Session, chapter: number): number {
  const { beaten, finished } = fieldOf(session);
  const before = (chapter - 1) * IN_CHAPTER;
  if (beaten < before) return DAY;
  return beaten === before && chapter > 1 ? Math.max(finished + REST - now(), 0) : 0;
}

export const openChapters = (session: Session): number => chapters.filter((_, i) => untilOpen(session, i + 1) === 0).length;

export function mapRecord(session: Session, chapter: number) {
  const { beaten, chapter: here } = fieldOf(session);
  const share = Math.min(Math.max(beaten / IN_CHAPTER - chapter + 1, 0), 1);
  // The client takes a chapter at 0% for closed, unless the player is there.
  const least = chapter !== here && untilOpen(session, chapter) === 0 ? 1 : 0;
  const mapID = FIRST_MAP + chapter - 1;
  return { mapID, mapBinID: mapID, mapName: chapters[chapter - 1].name, progress: Math.max(Math.floor(share * 100), least) };
}

const pointRecord = (session: Session, point: Point) => ({
  id: point.id,
  body: point.body,
  name: point.name,
  monsterType: point.kind,
  posX: point.cell.col,
  posY: point.cell.row,
  way: point.front.col > point.cell.col || point.front.row < point.cell.row ? 1 : -1,
  wallX: point.wall?.col,
  wallY: point.wall?.row,
  wallWay: point.wallWay,
  isCanSaodang: Number(canSweep(session, point)),
  canSaodangCnt: canSweep(session, point) ? sweepsLeft(session, point) : 0,
});

const pointList = (session: Session) => chapters[fieldOf(session).chapter - 1].points.map(point => pointRecord(session, point));

export const tellPoints = (session: Session): void =>
  session.push('GC_GARDEN_BATTLE_POINT_LIST', { pointList: pointList(session) });

/** Where the armies stand before they set out against a point: where the last one was beaten. */
export const campBefore = ({ id, chapter }: Point) =>
  id === (chapter - 1) * IN_CHAPTER + 1 ? chapters[chapter - 1].start : pointOf(id - 1)!.front;

export function tellField(session: Session): void {
  const field = fieldOf(session);
  const { chapter, beaten } = field;
  const last = chapter * IN_CHAPTER;
  const { col, row } = beaten < last ? campBefore(pointOf(beaten + 1)!) : pointOf(last)!.front;
  const isNext = chapter < chapters.length;
  session.push('GC_GARDEN_BATTLE_QUERY', {
    heroX: col,
    heroY: row,
    nextFightID: beaten < last ? beaten + 1 : 0,
    pointList: pointList(session),
    nowMap: mapRecord(session, chapter),
    lastMap: chapter > 1 ? [mapRecord(session, chapter - 1)] : [],
    nextMap: isNext ? [mapRecord(session, chapter + 1)] : [],
    showCloud: Number(field.seen < chapter),
    openLeftTime: isNext ? untilOpen(session, chapter + 1) : 0,
  });
  field.seen = Math.max(field.seen, chapter);
}

/** A point has fallen. */
export function conquer(session: Session): void {
  const field = fieldOf(session);
  field.beaten++;
  if (field.beaten % IN_CHAPTER === 0) field.finished = now();
  did(session, 'siege');
}

/** Whether the player may go there. */
export function enterChapter(session: Session, mapID: number): boolean {
  const chapter = mapID - FIRST_MAP + 1;
  if (!chapters[chapter - 1]) return false;
  if (untilOpen(session, chapter) > 0) {
    announce(session, '这片战场尚未开启');
    return false;
  }
  fieldOf(session).chapter = chapter;
  return true;
}

export const answers: Answers = {
  CG_GARDEN_BATTLE_ZCL_QUERY: tellSupplies,

  CG_GARDEN_BATTLE_BUY_ZCL_QUERY: session =>
    session.push('GC_GARDEN_BATTLE_BUY_ZCL_QUERY', { price: PRICE, curBuyCnt: bought(session), maxBuyCnt: PURCHASES }),

  CG_GARDEN_BATTLE_BUY_ZCL_DO(session, { buyCnt }) {
    if (buyCnt < 1 || buyCnt > PURCHASES - bought(session)) return;
    if (!charge(session, [[ItemDefine.ITEM_ZUANSHI, PRICE * buyCnt]])) return;
    did(session, 'warSupplies', buyCnt);
    fieldOf(session).supplies += buyCnt;
    announce(session, ['获得战备粮草×{1}', buyCnt].join(SEPARATOR));
    tellSupplies(session);
  },
};
