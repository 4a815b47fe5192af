import { LangManager } from '../../core';
import { Event, Label, Sprite, stage } from '../../engine';

/** Says what went wrong and tries again at a tap. It is drawn here, as no picture may have come. */
export function offerRetry(message: string, retry: () => void): void {
  const notice = new Sprite();
  notice.name = 'retry';
  notice.width = 560;
  notice.height = 230;
  // In front of the loading screen, even if that opens later.
  notice.zOrder = 1000;
  notice.centerX = notice.centerY = 0;
  notice.drawing.rect(0, 0, 560, 230, '#24150ef0', '#d9a441', 3, 18).rect(160, 126, 240, 72, '#b93a2b', '#ffe27a', 3, 14);
  for (const [text, y] of [
    [message, 44],
    ['重试', 143],
  ] as const) {
    const label = new Label(LangManager.getLang(text));
    label.width = 560;
    label.y = y;
    label.align = 'center';
    label.fontSize = 28;
    label.bold = true;
    label.color = '#fff4d8';
    notice.addChild(label);
  }
  notice.once(Event.CLICK, null, () => {
    notice.destroy();
    retry();
  });
  stage.addChild(notice);
}
