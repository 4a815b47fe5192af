/*
 * Adds the makers for plain text, rich text and input fields to the shared table when the module
 * is loaded. Each first lets styled divide the given properties into the look, resolved against a
 * tone, and the rest. It then builds a node that carries the look and, for the two kinds of text,
 * tells the layout its natural size.
 */
import type { Elements, InputProps, TextProps } from './elements';
import { group } from './groups';
import { hold, type Item, makers, node } from './item';
import { textSize } from './measure';
import { colourOf, colours, grounds, type Tone, textKinds } from './style';

/**
 * A key added here must also be taken out in styled, or it ends up in rest and on the node.
 */
type Look = Pick<TextProps, 'kind' | 'size' | 'color' | 'bold' | 'outlined' | 'stroke' | 'strokeColor' | 'leading' | 'underline'>;

/** Parts the look of a text, as the engine's properties, from the rest of what its element was given. */
function styled<T extends Look>(given: T, tone: Tone) {
  const { kind = 'body', outlined, size, bold, leading, underline, ...own } = given;
  // Being outlined only sets defaults: a given colour or stroke wins, and a colour passed as
  // undefined replaces the cream too.
  const { color, stroke, strokeColor, ...rest } = outlined ? { color: 'cream', stroke: 4, ...own } : own;
  const style = textKinds[kind];
  const line = strokeColor ? colourOf(strokeColor) : tone.line;
  // Size and weight come from the element, then the tone, then the kind. A tone with a line
  // outlines text unasked, by 13% of its size and at least 2: size 24 gives 3. A stroke of 0
  // switches that off, since ?? keeps the 0.
  const look = {
    fontSize: size ?? tone.size ?? style.size,
    color: color ? colourOf(color) : kind === 'note' ? tone.soft : tone.text,
    ...((bold ?? tone.bold ?? style.bold) && { bold: true }),
    ...((stroke ?? line) && {
      stroke: stroke ?? Math.max(2, Math.round((size ?? tone.size ?? style.size) * 0.13)),
      strokeColor: line ?? colours.ink,
    }),
    ...(leading && { leading }),
    ...(underline && { underline }),
  };
  return { look, rest };
}

function text(given: TextProps, tone: Tone): Item {
  const { look, rest } = styled(given, tone);
  const { text, align, valign, lines, sample, shrink, children, ...props } = rest;
  const style = { ...look, ...(lines && { wordWrap: true }) };
  const item = node('Label', props, {
    props: {
      ...(text && { text }),
      ...style,
      ...(align && align !== 'left' && { align }),
      ...(valign && { valign }),
      ...(shrink && { overflow: 'shrink' }),
    },
    pliable: true,
    // Measures the sample where no text is given, and keeps room for the stated lines even if
    // fewer are filled.
    natural: width => {
      const size = textSize({ ...style, text: text ?? sample }, width);
      return { width: size.width, height: Math.max(size.height, (lines ?? 1) * textSize(look).height) };
    },
    // A pliable text gets the full width of its column, so the column's alignment has to be
    // repeated inside the text, unless it has its own.
    aligned: across => {
      if (!align && across !== 'start') item.props.align = across === 'center' ? 'center' : 'right';
    },
  });
  return hold(item, children, tone);
}

/** Its look is given by a component, which also keeps the text aligned in its box. */
function rich({ grows, ...given }: Elements['rich'], tone: Tone): Item {
  // The tone's outline is dropped here; a stroke has to be asked for.
  const { look, rest } = styled(given, { ...tone, line: undefined });
  const { text, align, valign, lines = 1, sample, children, ...props } = rest;
  const item = node('RichText', props, {
    props: text ? { innerHTML: text } : {},
    comps: [{ type: 'HtmlElement', props: { ...look, ...(align && { align }), ...(valign && { valign }) } }],
    ...(grows ? { pliable: true } : { wants: 'width' }),
    // The markup is not measured: the height is that of one line times lines.
    natural: width => ({ width: width ?? 0, height: textSize(look).height * lines }),
  });
  return hold(item, children, tone);
}

function input(given: InputProps): Item {
  const { look, rest } = styled(given, grounds.field.tone);
  const { name, align, lines, prompt, maxChars, restrict, type, bare, ...props } = rest;
  // Inside a frame the field keeps the name, so that code reaches the field, while the remaining
  // properties go to the frame.
  const field = node('TextInput', bare ? { name, height: 60, ...props } : { name, fill: true }, {
    props: {
      ...look,
      ...(align && { align }),
      ...(lines ? { multiline: true, wordWrap: true } : { valign: 'middle' }),
      ...(prompt && { prompt, promptColor: colours.soft }),
      ...(maxChars && { maxChars }),
      ...(restrict && { restrict }),
      ...(type && { type }),
    },
  });
  if (bare) return field;
  // The 28 is the padding of 14 above and below the lines. The ground comes after the props, so
  // they cannot replace it.
  const frame = group(
    'box',
    {
      height: lines ? 28 + textSize(look).height * lines : 60,
      ...(lines && { padding: [14, 18] as const }),
      ...props,
      ground: 'field',
    },
    grounds.field.tone,
  );
  return { ...frame, wants: 'width', children: [field] };
}

Object.assign(makers, { text, rich, input } satisfies typeof makers);
