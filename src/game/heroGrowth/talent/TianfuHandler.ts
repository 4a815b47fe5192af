import { features } from '../../../core';
import { handle } from '../../../net';
import { HeroTalentActive } from './HeroTalentActive';
import { HeroTalentPanel } from './HeroTalentPanel';
import { HeroTalentPrevive } from './HeroTalentPrevive';
import { HeroTalentUnlock } from './HeroTalentUnlock';
import { HeroTalentUpPanel } from './HeroTalentUpPanel';

const panel = HeroTalentPanel.instance;
const level = HeroTalentUpPanel.instance;

HeroTalentUnlock.instance.answersTo('CG_TIANFU_LOCK_QUERY');
HeroTalentPrevive.instance.answersTo('CG_TIANFU_PREVIEW');
HeroTalentActive.instance.answersTo('CG_TIANFU_ON_QUERY');
level.answersTo('CG_TIANFU_UP_QUERY');

handle('HeroHandler', {
  GC_TIANFU_QUERY(...talents): void {
    // On a slow connection the player may have left the hero before they can open.
    if (features.HeroMainPanel?.inStage()) panel.GC_TIANFU_QUERY(...talents);
  },
  GC_TIANFU_RESET_QUERY: (...terms) => panel.GC_TIANFU_RESET_QUERY(...terms),
  GC_TIANFU_RESET_DO: heroIndex => panel.GC_TIANFU_RESET_DO(heroIndex),
  GC_TIANFU_LOCK_QUERY: (...row) => HeroTalentUnlock.instance.GC_TIANFU_LOCK_QUERY(...row),
  GC_TIANFU_LOCK_DO: () => HeroTalentUnlock.instance.GC_TIANFU_LOCK_DO(),
  GC_TIANFU_PREVIEW: (...option) => HeroTalentPrevive.instance.GC_TIANFU_PREVIEW(...option),
  GC_TIANFU_ON_QUERY: (...terms) => HeroTalentActive.instance.GC_TIANFU_ON_QUERY(...terms),
  GC_TIANFU_ON_DO: () => HeroTalentActive.instance.GC_TIANFU_ON_DO(),
  GC_TIANFU_UP_QUERY: (...terms) => level.GC_TIANFU_UP_QUERY(...terms),
  GC_TIANFU_UP_DO: (...terms) => level.GC_TIANFU_UP_DO(...terms),
});
