/*
 * Registers makers for buttons, check boxes, radio groups, tab bars and signs. A maker turns the
 * props of its element into an `Item` through `node`; where elements can lie inside, `hold` adds
 * them with the tone that their texts take. The groups of alternatives share `choice`, which
 * splits the captions and has a callback build one child for each. Loading the module is enough,
 * since its last statement adds the makers to the shared `makers` object.
 */
import type { ButtonProps, ChoiceProps, NodeProps } from './elements';
import { group } from './groups';
import { elementsIn, hold, type Item, makers, node } from './item';
import { addressOf, pictureSize, textSize } from './measure';
import { type ButtonKind, buttonKinds, colours, onWood, type Tone } from './style';

/** Captions that say what a button does. Those that say nothing of the kind are a screen's main step. */
const deeds: [words: RegExp, kind: ButtonKind][] = [
  [/充值|激活特权/, 'gold'],
  [/^(前往|返回|取消|关闭|拒绝|忽略|稍后|再想想|删除|一键删除|卸下|一键卸下|预览|查看|回放|传书|图鉴|记录|规则)/, 'wood'],
  [/领|^(使用|获取|收取|收获|免费|同意|穿戴|一键穿戴|装备|更换|兑换|激活|解锁)/, 'jade'],
];

/**
 * The first match in `deeds` wins, so their order decides: 激活特权 is gold although it begins with
 * 激活, and 前往领取 is wood although it contains 领. An empty or absent label matches nothing and ends
 * up red.
 */
function kindOf(label: string | undefined, small: boolean | undefined): ButtonKind {
  const deed = label && deeds.find(([words]) => words.test(label));
  if (deed) return deed[1];
  // Many rows each have one of these.
  return small && label?.startsWith('购买') ? 'jade' : 'red';
}

function button(given: ButtonProps): Item {
  const { label, small, src, sizeGrid, states = 1, children, ...rest } = given;
  // Words on a picture are outlined in ink, whatever its colours.
  const { kind = src && !label ? 'wood' : kindOf(label, small), ...props } = rest;
  const size = small || src ? 24 : 28;
  const caption = {
    ...(label && { label }),
    labelSize: size,
    labelBold: true,
    labelColors: colours.cream,
    labelStroke: 4,
    labelStrokeColor: buttonKinds[kind],
    // Words of other languages are longer: they stay within the frame.
    ...(src ? { labelPadding: '0,0,4,0' } : { labelPadding: '0,10,4,10', labelOverflow: 'shrink' }),
  };
  const own = src
    ? { skin: addressOf(src), ...(sizeGrid && { sizeGrid }) }
    : { skin: addressOf(`ui/button-${kind}.png`), sizeGrid: '26,30,32,30' };
  const parts = elementsIn(children);
  const item = node('Button', props, {
    // A button with texts of its own has no caption; one without a label may still be given it by code.
    props: { ...own, ...(states > 1 && { stateNum: states }), ...((label || (!src && parts.length === 0)) && caption) },
    comps: [{ type: 'ScaleButton' }],
    natural: () => pictureSize(own.skin, states),
  });
  if (!src) {
    // A given width wins, and a filling button gets none here. Words that measure 120 make a small
    // button 176 wide; words of 80 would give 136, which is raised to 150.
    if (!item.place.fill)
      item.place.width ??= Math.max(small ? 150 : 220, textSize({ text: label, fontSize: size, bold: true }).width + 56);
    item.place.height ??= small ? 64 : 74;
  }
  const tone: Tone = { text: colours.cream, soft: colours.cream, line: buttonKinds[kind], size, bold: true };
  return hold(item, parts, tone);
}

/** A picture with the caption beside it, both of which take the tap. */
function ticked(type: 'CheckBox' | 'Radio', label: string | undefined, props: NodeProps, tone: Tone): Item {
  const labelSize = 22;
  // Of the 64, 54 are the caption's left padding, which keeps it clear of the tick. A caption
  // measuring 88 gives 152, and no caption leaves a square of 44. `props` is spread after these
  // sizes, so a given width or height replaces them.
  const width = label ? 64 + textSize({ text: label, fontSize: labelSize }).width : 44;
  const caption = { label, labelSize, labelColors: tone.text, labelAlign: 'left', labelPadding: '0,0,0,54' };
  return node(
    type,
    { width, height: 44, ...props },
    {
      props: {
        skin: addressOf(type === 'Radio' ? 'ui/radio.png' : 'ui/check.png'),
        sizeGrid: '0,10,0,46',
        stateNum: 2,
        ...(label && caption),
      },
    },
  );
}

const tabKinds = {
  tab: { height: 54, sizeGrid: '20,22,8,22', labelColors: '#e8cf9f,#84201a' },
  subtab: { height: 48, sizeGrid: '0,24,0,24', labelColors: '#8a6543,#fff4d8' },
};

function choice(
  type: string,
  { labels, gap, ...props }: ChoiceProps,
  make: (label: string, name: string, index: number) => Item,
  direction: 'row' | 'column' = 'row',
): Item {
  // The group is made without children; they come from the captions and are named item0, item1 and
  // so on by position. An empty entry, as in "a,,b", still makes a child and keeps its number. The
  // gap is needed twice, in the group's flow and as the engine's `space`.
  const item = group(direction, { ...props, gap }, onWood);
  const children = labels.split(',').map((label, i) => make(label.trim(), `item${i}`, i));
  const down = direction === 'column' && { direction: 'vertical' };
  return { ...item, type, props: { ...item.props, space: gap, ...down }, children };
}

/**
 * Names belong to tabs by position: with "redBag,,redShop" the second tab gets no dot. A list that
 * is too short or absent gives none either.
 */
const hung = (names: string | undefined, index: number) => {
  const name = names?.split(',')[index]?.trim();
  return name ? [{ tag: 'dot', props: { name, visible: false } }] : [];
};

Object.assign(makers, {
  button,
  check: ({ label, ...props }, tone) => ticked('CheckBox', label, props, tone),
  radios: ({ gap = 24, ...props }, tone) =>
    choice('RadioGroup', { ...props, gap }, (label, name) => ticked('Radio', label, { name }, tone)),
  tabs: ({ kind = 'tab', gap = 6, dots = '', children, ...props }) => {
    const { height, ...look } = tabKinds[kind];
    const caption = { labelSize: 24, labelBold: true, labelOverflow: 'shrink', labelPadding: '0,8,0,8' };
    const style = { skin: addressOf(`ui/${kind}.png`), ...look, stateNum: 2, ...caption };
    // The ledge put in front below becomes the first child of the bar, but it has no name, so the
    // first tab is still item0.
    const bar = choice('TabBar', { ...props, gap }, (label, name, i) => {
      const tab = node('Button', { name, height, fill: true }, { props: { ...style, ...(label && { label }) } });
      return hold(tab, [children, hung(dots, i)], onWood);
    });
    // The chosen one covers it, and is one with the paper below.
    if (kind === 'tab')
      bar.children.unshift(
        node('Picture', { x: -12, right: -12, bottom: 0, height: 6 }, { props: { skin: addressOf('ui/ledge.png') } }),
      );
    return bar;
  },
  signs: ({ gap = 12, icons, dots, width = 80, ...props }) => {
    const look = { skin: addressOf('ui/sign.png'), stateNum: 2, sizeGrid: '40,16,24,16', labelSize: 22, labelBold: true };
    const caption = { labelColors: '#fff4d8,#84201a', labelPadding: '66,3,0,3', labelOverflow: 'shrink' };
    // `icons` needs an entry for each label, as `trim` throws on an absent one.
    const make = (label: string, name: string, i: number) => {
      const sign = node('Button', { name, width, height: 130 }, { props: { ...look, ...caption, label } });
      const picture = {
        tag: 'picture',
        props: { name: 'imgIcon', src: icons.split(',')[i].trim(), y: 22, width: 52, height: 52 },
      };
      return hold(sign, [picture, hung(dots, i)], onWood);
    };
    return choice('TabBar', { ...props, gap, width }, make, 'column');
  },
} satisfies typeof makers);
