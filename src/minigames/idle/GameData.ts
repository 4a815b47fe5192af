import { storage } from '../../engine';
import { count, list, readSaved, record, type Saved } from '../saved';
import { CEventDis } from './CEventDis';

const ROLE = 'Role';
/** Beside the role, which holds only what he earned, this keeps what he made of it. */
const HOUSE = 'Role_house';

export interface ChapterRecord {
  num: number;
  star: number;
  /** 0 was never entered, 1 is open, 2 cleared. */
  state: number;
}

/** All copies of one hero. */
export interface HeroStack {
  id: number;
  num: number;
  /** 1 while he is away. */
  isDis: number;
}

interface Mission {
  /** When it began, 0 while nobody is under way. */
  time: number;
  /** He has come home from it at least once. */
  isPass: boolean;
  /** Who went. */
  heroes: number[];
}

interface Role {
  chapter: (ChapterRecord | null)[];
  current: number;
  ingot: number;
  copper: number;
}

export class GameData {
  private static instance: GameData | null = null;

  static getInstance(): GameData {
    return (GameData.instance ??= new GameData());
  }

  readonly G_SECOND = 'G_SECOND';
  readonly M_SECOND = 'M_SECOND';
  readonly UPDATE = 'UPDATE';
  /** How long an expedition takes, in ms. */
  readonly g_totalTime = 600_000;
  /** Whose timers drive the two events of each second. */
  readonly missionTimer = {};
  readonly manorTimer = {};

  bagData: HeroStack[] = [];
  missionStatic: Mission[] = [];
  /** When he took the last gift of the day. */
  libateTime = 0;
  /** His best manor, from 0. */
  g_manorLv = 0;
  /** Seconds until the manor pays. */
  manorTime = 60;
  private role = roleFrom({});

  constructor() {
    this.takeHouse({});
  }

  /** Tells whether there was anything to go on with. */
  loadData(): boolean {
    const role = readSaved(ROLE);
    this.role = roleFrom(role ?? {});
    this.takeHouse(readSaved(HOUSE) ?? {});
    return role !== null;
  }

  saveData(): void {
    storage.set(ROLE, JSON.stringify(this.role));
  }

  saveHouse(): void {
    const { libateTime, g_manorLv, missionStatic } = this;
    const bagData = this.bagData.map(({ id, num }) => ({ id, num }));
    storage.set(HOUSE, JSON.stringify({ bagData, missionStatic, libateTime, g_manorLv }));
  }

  get Chapter(): (ChapterRecord | null)[] {
    return this.role.chapter;
  }

  set Chapter({ num, star, state }: ChapterRecord) {
    this.role.chapter[num - 1] = { num, star, state };
    this.saveData();
  }

  get Current(): number {
    return this.role.current;
  }

  set Current(num: number) {
    this.role.current = num;
    this.saveData();
  }

  get Ingot(): number {
    return this.role.ingot;
  }

  set Ingot(count: number) {
    this.role.ingot = Math.max(count, 0);
    this.saveData();
    CEventDis.Emit(this.UPDATE);
  }

  get Copper(): number {
    return this.role.copper;
  }

  set Copper(count: number) {
    this.role.copper = Math.max(count, 0);
    this.saveData();
    CEventDis.Emit(this.UPDATE);
  }

  addBag(heroes: readonly number[]): void {
    for (const id of heroes) {
      const stack = this.bagData.find(stack => stack.id === id);
      if (stack) stack.num++;
      else this.bagData.push({ id, num: 1, isDis: 0 });
    }
    this.saveHouse();
  }

  private takeHouse(saved: Saved): void {
    this.libateTime = count(saved.libateTime);
    this.g_manorLv = Math.min(count(saved.g_manorLv), 4);
    this.missionStatic = Array.from({ length: 5 }, (_, i) => {
      const { time, isPass, heroes } = record(list(saved.missionStatic)[i]);
      return { time: count(time), isPass: isPass === true, heroes: list(heroes).map(id => count(id)) };
    });
    const away = new Set(this.missionStatic.flatMap(({ heroes }) => heroes));
    this.bagData = list(saved.bagData)
      .map(record)
      .map(({ id, num }) => ({ id: count(id), num: count(num), isDis: away.has(count(id)) ? 1 : 0 }))
      .filter(({ id, num }) => id > 0 && num > 0);
  }
}

function roleFrom({ chapter, current, ingot, copper }: Saved): Role {
  const chapters = list(chapter).map((saved, i) => {
    const { star, state } = record(saved);
    return saved ? { num: i + 1, star: Math.min(count(star), 3), state: count(state, 1) } : null;
  });
  chapters[0] ??= { num: 1, star: 0, state: 1 };
  return { chapter: chapters, current: count(current, 1), ingot: count(ingot, 25_000), copper: count(copper, 50_000) };
}
