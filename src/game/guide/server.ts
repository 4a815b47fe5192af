import type { Answers, Feature, Session } from '../../../server';
import { Player } from '../../../server/player';
import { tutorials } from '../../../server/world';
import { MainTask } from '../task/server';

const numbers = Object.keys(tutorials).map(Number);

/** The tutorials that lie behind the player. */
export class Lessons {
  static readonly kept = 'lessons';
  learnt: number[] = [];
  /** Tutorials that were sent and are not finished yet. */
  #told: number[] = [];

  /** What has come with his level, and is new to him. */
  teach(session: Session): void {
    const { level } = session.state(Player);
    const due = numbers.filter(id => tutorials[id].level <= level && !this.learnt.includes(id) && !this.#told.includes(id));
    if (due.length === 0) return;
    this.#told.push(...due);
    session.push('GC_GUIDETASK_LIST', { list: due.map(id => ({ id, time: id, guideList: [...tutorials[id].steps] })) });
  }

  begin({ isNew }: Session): void {
    if (!isNew) this.learnt = [...numbers];
  }
}

/** Those of level 0 are only for who begins with nothing. */
export const path: Feature['path'] = [
  [0, 'story', 1, '报上名来'],
  [0, 'stage', 1, '击退堵路的山贼'],
  [19, 'debate', 1, '街头吵作一团，去劝服众人'],
];

export const answers: Answers = {
  CG_ENTER_CITY_OK: session => session.state(Lessons).teach(session),

  /** He claims what a task has brought: nothing is interrupted now. */
  CG_MAINTASK_GET(session) {
    if (session.state(MainTask).isDone(session)) session.state(Lessons).teach(session);
  },

  /** The main task has waited meanwhile. */
  CG_GUIDETASK_FINISH(session, { id }) {
    const { learnt } = session.state(Lessons);
    if (!learnt.includes(id)) learnt.push(id);
    session.state(MainTask).tellAnew(session);
  },
};
