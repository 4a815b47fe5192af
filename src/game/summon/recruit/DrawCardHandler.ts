/*
 * Passes the server's answers about draws on to the panels that show them, and registers the table
 * with handle. Most answers go to one panel unchanged, but a draw is sorted by the id of its pool,
 * and the wishes go to two panels.
 */
import { type Handlers, handle } from '../../../net';
import { features } from '../../features';
import { HeroBlessPanel } from './HeroBlessPanel';
import { HeroGetTipsPanel } from './HeroGetTipsPanel';
import { HeroWishPanel } from './HeroWishPanel';
import { RecruitPanel } from './RecruitPanel';

/** The pool of the elite summon, which is an event of its own. */
const ELITE = 4;

export const DrawCardHandler = {
  GC_DRAWCARD_QUERY: (...told) => RecruitPanel.instance.GC_DRAWCARD_QUERY(...told),

  GC_DRAWCARD_OP(data): void {
    // While that feature is absent, an elite draw is dropped and does not fall back to the hall.
    if (data.id === ELITE) features.LimitHeroPanel?.GC_DRAWCARD_OP(data);
    else RecruitPanel.instance.GC_DRAWCARD_OP(data);
  },

  GC_DRAWCARD_OP_PREVIEW: (isEnd, list, heroes) => HeroGetTipsPanel.instance.GC_DRAWCARD_OP_PREVIEW(isEnd, list, heroes),
  GC_DRAWCARD_WISH_BLESS: (...answer) => HeroBlessPanel.instance.GC_DRAWCARD_WISH_BLESS(...answer),
  GC_DRAWCARD_WISH_RECOMMEND: list => HeroWishPanel.instance.GC_DRAWCARD_WISH_RECOMMEND(list),
  /** The hall shows the wishes, too. */
  GC_DRAWCARD_WISH_QUERY(...answer): void {
    // The hall takes just the wish card, the first value of the answer.
    RecruitPanel.instance.GC_DRAWCARD_WISH_QUERY(answer[0]);
    HeroWishPanel.instance.GC_DRAWCARD_WISH_QUERY(...answer);
  },
} satisfies Handlers['DrawCardHandler'];

handle('DrawCardHandler', DrawCardHandler);
