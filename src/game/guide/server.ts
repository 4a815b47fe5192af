import type { Answers, Feature, Session } from '../../../server';
import { tutorials } from '../../../server/world';
import { MainTask } from '../task/server';

const numbers = Object.keys(tutorials).map(Number);

/** The tutorials that lie behind the player. */
class Lessons {
  static readonly kept = 'lessons';
  learnt: number[] = [];

  begin({ isNew }: Session): void {
    if (!isNew) this.learnt = [...numbers];
  }
}

/** Only for who begins with nothing. */
export const path: Feature['path'] = [
  [0, 'story', 1, '报上名来'],
  [0, 'stage', 1, '击退堵路的山贼'],
];

export const answers: Answers = {
  CG_ENTER_CITY_OK(session) {
    const { learnt } = session.state(Lessons);
    const list = numbers.filter(id => !learnt.includes(id)).map(id => ({ id, time: id, guideList: [...tutorials[id]] }));
    if (list.length > 0) session.push('GC_GUIDETASK_LIST', { list });
  },

  /** The main task has waited meanwhile. */
  CG_GUIDETASK_FINISH(session, { id }) {
    session.state(Lessons).learnt.push(id);
    session.state(MainTask).tell(session);
  },
};
