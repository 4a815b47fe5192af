/*
 * Refills a scroll panel with lines of rich text, each placed below the measured height of the one
 * before.
 */
import { RichText, type ScrollPanel } from '../../../engine';

const GAP = 5;

/** Short news with marks, one below the other. */
export function showLines(panel: ScrollPanel, texts: readonly string[], colour = '#4a2c1a'): void {
  for (const child of [...panel.content.children]) child.destroy();
  let y = 0;
  for (const text of texts) {
    const line = panel.addChild(Object.assign(new RichText(), { width: panel.width, y }));
    line.style.fontSize = 22;
    line.style.color = colour;
    line.innerHTML = text;
    // Measured only now that width, size and text are set, so a line that wraps pushes the next
    // one down.
    y += line.contentHeight + GAP;
  }
  panel.isEmpty = texts.length === 0;
  panel.scrollTo();
}
