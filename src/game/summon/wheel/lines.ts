import { RichText, type ScrollPanel } from '../../../engine';

/** Short news with marks, one below the other, so far apart. */
export function showLines(panel: ScrollPanel, texts: readonly string[], gap: number, look: Partial<RichText['style']>): void {
  for (const child of [...panel.content.children]) child.destroy();
  let y = 0;
  for (const text of texts) {
    const line = panel.addChild(Object.assign(new RichText(), { width: panel.width, y }));
    Object.assign(line.style, look);
    line.innerHTML = text;
    y += line.contentHeight + gap;
  }
  if (panel.emptyNote) panel.emptyNote.visible = texts.length === 0;
  panel.scrollTo();
}
