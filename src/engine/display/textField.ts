/*
 * Opens a real HTML field over the canvas when a text input is typed into, and reports its text
 * back. The hooks set on typing open, refresh and close it; they share one input and one field,
 * and the input is null while nothing is open. The function returned has to be called again
 * whenever the input may have moved, since the field does not follow by itself.
 */
import { type TextInput, typing } from '../input/textInput';
import type { Sprite } from '../sprite';
import { stage } from '../stage';
import { fonts } from '../text/fonts';
import { Label } from '../text/label';
import { parsePadding } from '../text/textNode';

const keyboards: Record<string, string> = { number: 'numeric', tel: 'tel', email: 'email', url: 'url', search: 'search' };

/**
 * The page's own field, laid over the input that is typed into: it brings caret, keyboard and input methods. The
 * function returned keeps it in its place.
 */
export function offerTextField(canvas: HTMLCanvasElement): () => void {
  // A placeholder cannot be styled on the element itself, so this rule takes its colour from a
  // variable that place sets.
  const style = document.head.appendChild(document.createElement('style'));
  style.textContent = '.typing::placeholder { color: var(--prompt); opacity: 1 }';

  let input: TextInput | null = null;
  let field: HTMLInputElement | HTMLTextAreaElement;

  typing.open = opened => {
    input = opened;
    field = document.createElement(opened.multiline ? 'textarea' : 'input');
    if (opened.type === 'password') (field as HTMLInputElement).type = 'password';
    // Apart from passwords, the type merely picks the keyboard: on a field of type number or
    // email, setSelectionRange below would throw.
    field.inputMode = keyboards[opened.type] ?? '';
    field.className = 'typing';
    field.placeholder = Label.translate(opened.prompt);
    field.value = opened.text;
    field.onblur = () => opened.blur();
    field.oninput = event => {
      // Letters on their way to a word are not text yet.
      if (!(event as InputEvent).isComposing) opened.typed(field.value);
    };
    // Brings in the finished word, whose letters oninput has skipped.
    field.addEventListener('compositionend', () => opened.typed(field.value));
    canvas.after(field);
    place();
    field.focus({ preventScroll: true });
    field.setSelectionRange(field.value.length, field.value.length);
  };
  typing.refresh = ({ text }) => {
    if (field.value !== text) field.value = text;
  };
  typing.close = () => {
    input = null;
    // Removing a focused field may fire blur, which would call opened.blur() while already
    // closing.
    field.onblur = null;
    field.remove();
    return field.value;
  };
  return place;

  function place(): void {
    if (input === null) return;
    if (isHidden(input)) {
      input.blur();
      return;
    }
    const { x, y, width } = input.boundsIn(stage);
    // Page px for each px of the input: 200 wide, shown 300 wide on the stage at canvasScale 2,
    // gives 3.
    const scale = (stage.canvasScale * width) / input.width;
    const [top, right, bottom, left] = parsePadding(input.padding);
    const room = input.height - top - bottom;
    const family = fonts.resolve(input.font);
    const { ascent, descent } = fonts.measures(family, input.bold);
    const lineHeight = (ascent + descent) * input.fontSize + (input.multiline ? input.leading : 0);
    // A single line gets a field just one line high, moved down by hand: with room 30 and line
    // height 20, middle puts it 5 lower.
    const free = input.multiline ? 0 : room - lineHeight;
    const above = input.valign === 'middle' ? free / 2 : input.valign === 'bottom' ? free : 0;
    field.style.position = 'absolute';
    field.style.boxSizing = 'border-box';
    field.style.left = `${canvas.offsetLeft + x * stage.canvasScale}px`;
    field.style.top = `${canvas.offsetTop + (y + stage.y) * stage.canvasScale + (top + above) * scale}px`;
    field.style.width = `${input.width * scale}px`;
    field.style.height = `${(input.multiline ? room : lineHeight) * scale}px`;
    field.style.padding = `0 ${right * scale}px 0 ${left * scale}px`;
    field.style.font = `${input.italic ? 'italic' : ''} ${input.bold ? 'bold' : ''} ${input.fontSize * scale}px/${lineHeight * scale}px ${family}`;
    field.style.color = input.color;
    field.style.textAlign = input.align;
    field.style.background = 'none';
    field.style.border = 'none';
    field.style.outline = 'none';
    field.style.resize = 'none';
    field.style.setProperty('--prompt', input.promptColor);
  }
}

function isHidden(node: Sprite): boolean {
  return !node.visible || (node.parent !== null && isHidden(node.parent));
}
