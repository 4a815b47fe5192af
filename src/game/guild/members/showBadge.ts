import type { Label, Picture } from '../../../engine';

const LEADER = 1;
const OFFICER = 2;

/** What somebody is in the guild, with the badge of those who lead it. */
export function showBadge(title: Label, badge: Picture, post: number, leader: string): void {
  const leads = post <= OFFICER;
  title.text = post === LEADER ? leader : leads ? '官员' : '成员';
  title.color = leads ? '#fff4d8' : '#6f4c30';
  badge.skin = leads ? `res/image/com/family/${post === LEADER ? 'mp_mengzhu' : 'mp_guanyuan'}.png` : '';
}
