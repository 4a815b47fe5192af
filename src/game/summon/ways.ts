import { Msg } from '../../net';
import { opened } from '../../ui';
import { HeroBagPanel } from '../hero/HeroBagPanel';
import { HeroWishPanel } from './recruit/HeroWishPanel';
import { RecruitPanel } from './recruit/RecruitPanel';

const hall = async () => {
  HeroBagPanel.instance.show(HeroBagPanel.instance.DRAWCARD);
  await opened(RecruitPanel.instance);
};

/** The server is asked, so that it is one of its own results. */
const draw = (op: number) => async () => {
  await hall();
  RecruitPanel.instance.ui.btnSkip.selected = true;
  Msg.CG_DRAWCARD_OP(1, op);
};

export default {
  'HeroWishPanel:lineUps': async () => {
    await opened(HeroWishPanel.instance);
    HeroWishPanel.instance.ui.tab.selectedIndex = 1;
  },
  RecruitPanel: hall,
  HeroDrawCardRewardPanel: draw(2),
  'HeroDrawCardRewardPanel:one': draw(1),
};
