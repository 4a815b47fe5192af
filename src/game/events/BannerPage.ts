import type { Label, Picture, Sprite, View } from '../../engine';
import { countdown } from '../../ui';
import { EventPage, type Named } from './EventPage';

/** What the time that is left does when it has run out: its last text stays, it goes, or the whole screen closes. */
type AtEnd = 'stays' | 'goes' | 'closes';

interface BannerView {
  imgBanner: Picture;
  txtTitle: Label;
  boxTime: Sprite;
  txtTime: Label;
}

/** A page below a `<Banner timed>`, which bears the name of the event and the time that it has left. */
export abstract class BannerPage<Told extends { leftTime: number }> extends EventPage<Told> {
  abstract override uiClass: new () => View & BannerView;
  /** The picture, as `banner` in `art.ts` has named it. */
  protected abstract readonly banner: string;
  /** Other pictures, by the event, its icon or the number under which the page was chosen. */
  protected readonly banners: Readonly<Record<number, string>> = {};
  protected readonly atEnd: AtEnd = 'stays';

  override onShow(): void {
    const { imgBanner, txtTitle } = this.ui;
    const number = [this.actID, this.data?.icon ?? 0, this.panelID].find(number => this.banners[number]) ?? 0;
    const picture = this.banners[number] ?? this.banner;
    imgBanner.skin = `res/image/com/events/${picture}.jpg`;
    txtTitle.text = this.data?.name ?? '';
    super.onShow();
  }

  /** Most of these pages serve several events, some of them in other screens than the one that is open. */
  override isLate(answer: Named): boolean {
    const { panelID = this.panelID } = answer;
    return super.isLate(answer) || (this.panelID > 0 && panelID !== this.panelID);
  }

  protected override render({ leftTime }: Told): void {
    const { txtTime, boxTime } = this.ui;
    const stays = this.atEnd === 'stays';
    countdown(txtTime, this.deadline(leftTime), {
      words: '剩余时间：{1}',
      over: stays ? null : '',
      box: stays ? undefined : boxTime,
      end: this.atEnd === 'closes' ? () => this.over() : undefined,
    });
  }
}
