import { handle } from '../../../net';
import { HeroTalentActive } from './HeroTalentActive';
import { HeroTalentPanel } from './HeroTalentPanel';
import { HeroTalentPrevive } from './HeroTalentPrevive';
import { HeroTalentUnlock } from './HeroTalentUnlock';
import { HeroTalentUpPanel } from './HeroTalentUpPanel';

const panel = HeroTalentPanel.instance;
const level = HeroTalentUpPanel.instance;

handle('HeroHandler', {
  GC_TIANFU_QUERY: (...talents) => panel.GC_TIANFU_QUERY(...talents),
  GC_TIANFU_RESET_QUERY: (_heroIndex, items, price) => panel.GC_TIANFU_RESET_QUERY(items, price),
  GC_TIANFU_RESET_DO: () => panel.hideReset(),
  GC_TIANFU_LOCK_QUERY: (...row) => HeroTalentUnlock.instance.GC_TIANFU_LOCK_QUERY(...row),
  GC_TIANFU_LOCK_DO: () => HeroTalentUnlock.instance.close(),
  GC_TIANFU_PREVIEW: (_heroIndex, _id, _option, levels) => HeroTalentPrevive.instance.GC_TIANFU_PREVIEW(levels),
  GC_TIANFU_ON_QUERY: (...terms) => HeroTalentActive.instance.GC_TIANFU_ON_QUERY(...terms),
  GC_TIANFU_ON_DO: () => HeroTalentActive.instance.close(),
  GC_TIANFU_UP_QUERY: (...terms) => level.GC_TIANFU_UP_QUERY(...terms),
  GC_TIANFU_UP_DO: (...terms) => level.GC_TIANFU_UP_DO(...terms),
});
