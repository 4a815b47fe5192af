/*
 * Hands addBlocks a table of functions that turn the properties of a ready-made row or list into a
 * tree of scene elements. Rows that bring rewards go through one shared frame and differ in its
 * text names and its button. The caller's properties are spread last onto the outermost element,
 * so they override the defaults there.
 */
import type { GroupProps } from './elements';
import { addBlocks } from './item';
import type { Element } from './jsx-runtime';

interface RewardingProps extends GroupProps {
  /**
   * The name of the text node, not the words in it.
   */
  title: string;
  note: string;
  button: Element;
}

/** Something that brings rewards. */
const Rewarding = ({ title, note, button, children, ...props }: RewardingProps) => (
  <row ground="row" height={142} gap={14} padding={[10, 16, 14, 18]} layer="ItemBg" {...props}>
    <column fill align="start" gap={8} layer="ItemText">
      <row gap={8}>
        <text name={title} bold fill shrink />
        <text name={note} kind="note" align="right" width={120} shrink />
      </row>
      <rewards name="rewards" layer="ItemRewards" />
    </column>
    {children}
    {button}
  </row>
);

// The rows that many lists are made of. Their parts lie in the layers ItemBg, ItemHead, ItemText and ItemButton.
addBlocks({
  // The suffix in whose goes onto the medal, the head and the lines, so that two players fit into
  // one scene without sharing a name: lines "txtName,txtRank" with whose "2" give txtName2 and
  // txtRank2.
  player: ({ whose = '', ranked, own, lines = 'txtName', children, ...props }) => (
    <row ground={own ? 'plate' : 'row'} height={112} gap={12} padding={[8, 16, 12, 14]} layer="ItemBg" {...props}>
      {ranked && <medal name={`medal${whose}`} layer="ItemHead" />}
      <head name={`head${whose}`} scaleX={0.84} scaleY={0.84} layer="ItemHead" />
      <column align="start" gap={4} fill layer="ItemText">
        {lines.split(',').map((line, i) => (
          <text
            name={line + whose}
            kind={i === 0 ? 'body' : 'note'}
            bold={i === 0}
            color={i === 0 ? undefined : own ? '#e0c796' : 'soft'}
            shrink
          />
        ))}
      </column>
      <row gap={10} layer="ItemButton">
        {children}
      </row>
    </row>
  ),

  // The width covers both parts: 146 less the picture's 28 and the gap of 4 leaves 114 for the
  // text.
  power: ({ name, size = 22, width = 146, ...props }) => (
    <row gap={4} {...props}>
      <picture src="ui/attrs/4.png" width={28} height={28} />
      <text name={name} size={size} bold width={width - 32} shrink />
    </row>
  ),

  task: props => <Rewarding title="txtDesc" note="txtProgress" button={<claim name="claim" layer="ItemButton" />} {...props} />,
  pack: props => <Rewarding title="txtName" note="txtLimit" button={<pay name="pay" layer="ItemButton" />} {...props} />,

  // Three cells of 208 and two gaps of 8 make up the 640.
  shelves: props => (
    <list columns={3} gap={8} width={640} empty="暂无商品" {...props}>
      <box width={208} height={250}>
        <picture name="bgImage" src="shop/image_huawen.png" x={0} y={226} />
        <goods name="goods" x={0} y={0} />
      </box>
    </list>
  ),

  // The rewards have no count here, so they take the width that ranks and buttons leave and push
  // the buttons to the right edge.
  tier: ({ children, ...props }) => (
    <row ground="row" height={112} gap={14} padding={[8, 16, 12, 14]} layer="ItemBg" {...props}>
      <ranks name="ranks" layer="ItemText" />
      <rewards name="rewards" layer="ItemRewards" />
      <row gap={10} layer="ItemButton">
        {children}
      </row>
    </row>
  ),
});
