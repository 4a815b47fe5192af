/*
 * Turns the counts of deeds into achievements that are rewarded step by step. Only the number of
 * rewarded steps is stored; the rest is worked out anew by all, in the order of openDeeds. The
 * place in that list, from 1, is the id by which the client claims. A claim just raises the step,
 * and the watch set up at login sees the change and sends the update.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { give, records } from '../../../../server/bag';
import { done } from '../../../../server/deeds';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { RoleSystemId } from '../../../core/ids/RoleSystemId';
import { ClaimState, claimState } from '../../../ui/ClaimState';
import { openDeeds, textOf } from '../server';

const { ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_JINJIEGUO, ITEM_YINGHUN } = ItemDefine;
const { READY } = ClaimState;

/** So often, one after the other. */
const steps = [1, 3, 5, 10, 20, 30, 50, 80, 100, 150, 200, 300, 500, 800, 1000, 2000, 3000, 5000, 10_000];
/**
 * For deeds whose text has no number to fill in: they are rewarded a single time.
 */
const ONCE = [1];
const extras: Pieces = [
  [ITEM_ZHAOJINLIN, 1],
  [ITEM_JINJIEGUO, 20],
  [ITEM_YINGHUN, 100],
];
/**
 * Steps count from 0 and the extras take turns: step 4 gives 50 ingots and 20 of the second extra.
 */
const prizeOf = (step: number): Pieces => [[ITEM_ZUANSHI, 10 * (step + 1)], extras[step % extras.length]];

/** How many steps of each deed have been rewarded. */
class Achievements {
  static readonly kept = 'achievements';
  taken = new Map<string, number>();

  /** Of what a player of some weeks has done, the last step is still to be rewarded. */
  begin(session: Session): void {
    if (session.isNew) return;
    for (const [name, [text]] of openDeeds(session)) {
      // Twelve times done reaches 1, 3, 5 and 10. Three of these four count as taken, and the one
      // for 10 waits.
      const reached = stepsOf(text).filter(times => times <= done(session, name)).length;
      this.taken.set(name, Math.max(reached - 1, 0));
    }
  }
}

const stepsOf = (text: string) => (text.includes('{1}') ? steps : ONCE);

function all(session: Session) {
  const { taken } = session.state(Achievements);
  return [...openDeeds(session)].map(([name, [text, screen]], i) => {
    const own = stepsOf(text);
    const step = taken.get(name) ?? 0;
    // Once all steps are taken, the step lies past the end, and the last number goes on being
    // shown.
    const need = own[Math.min(step, own.length - 1)];
    const now = Math.min(done(session, name), need);
    return { name, id: i + 1, text, screen, step, need, now, state: claimState(now, need, step >= own.length) };
  });
}

const recordOf = ({ id, text, screen, step, need, now, state }: ReturnType<typeof all>[number]) => ({
  groupID: id,
  desc: textOf(text, need),
  curCnt: now,
  maxCnt: need,
  canGet: state,
  order: id,
  link: screen,
  items: records(prizeOf(step)),
});

const tellAll = (session: Session) => session.push('GC_CHENGJIU_QUERY', { list: all(session).map(recordOf) });

export const dots: Feature['dots'] = {
  [RoleSystemId.ROLE_SYSTEM_ID106]: session => all(session).some(({ state }) => state === READY),
};

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    tellAll(session);
    session.watch(
      () => all(session),
      (now, before) => {
        // New ones stand between the others.
        if (now.length !== before.length) tellAll(session);
        else
          for (const [i, one] of now.entries())
            if (one.now !== before[i].now || one.step !== before[i].step)
              session.push('GC_CHENGJIU_UPDATE', { info: recordOf(one) });
      },
    );
  },

  CG_CHENGJIU_GET(session, { groupID }) {
    // An id outside the list gives undefined, which the next check turns away along with steps not
    // ready.
    const one = all(session)[groupID - 1];
    if (one?.state !== READY) return;
    // The entry still holds the old step, so the reward below is that of the step just claimed.
    session.state(Achievements).taken.set(one.name, one.step + 1);
    give(session, prizeOf(one.step));
  },
};
