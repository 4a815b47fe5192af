import type { Content } from '#scene/jsx-runtime';

interface GuildProps {
  whose?: string;
  ranked?: boolean;
  own?: boolean;
  children?: Content;
}

/** A guild in a list, and what stands at its end. */
export const GuildRow = ({ whose = '', ranked, own, children }: GuildProps) => (
  <row
    name={own ? `box${whose}` : undefined}
    ground={own ? 'plate' : 'row'}
    height={112}
    gap={14}
    padding={[8, 18, 12, 16]}
    layer="ItemBg"
  >
    {ranked && <medal name={`medal${whose}`} layer="ItemHead" />}
    <picture name={`imgFlag${whose}`} src="familyFlag/1.png" width={70} height={84} layer="ItemHead" />
    <column fill align="start" gap={4} layer="ItemText">
      <text name={`txtName${whose}`} bold shrink />
      <text name={`txtServer${whose}`} kind="note" color={own ? '#e0c796' : 'soft'} shrink />
    </column>
    <row gap={10} layer="ItemButton">
      {children}
    </row>
  </row>
);

/** The team of a member, and what stands at the end of its first line. `place` is the width of its number. */
export const TeamRow = ({ place = 36, children }: { place?: number; children?: Content }) => (
  <column ground="row" height={188} gap={8} padding={[10, 16, 14, 16]} layer="ItemBg">
    <row height={66} gap={10}>
      <text name="txtNo" size={28} bold width={place} align="center" layer="ItemText" shrink />
      <head name="head" scaleX={0.66} scaleY={0.66} layer="ItemHead" />
      <text name="txtName" bold fill shrink layer="ItemText" />
      <power name="txtPower" width={130} layer="ItemText" />
      {children}
    </row>
    <lineup name="lineup" width={576} layer="ItemHeroes" />
  </column>
);

/** A guild of a match: a line about it, and whether it has won. `showRival` fills it. */
export const Rival = ({ side }: { side: 1 | 2 }) => (
  <row gap={10}>
    <picture name={`imgFlag${side}`} src="familyFlag/1.png" width={70} height={84} />
    <column align="start" gap={2} width={126}>
      <text name={`txtName${side}`} bold width={126} shrink />
      <text name={`txtServer${side}`} kind="note" width={126} shrink />
      <text name={`txtCount${side}`} size={20} width={126} shrink sample="胜12 负3" />
    </column>
    <picture name={`imgResult${side}`} src="jingji/image_win.png" width={72} height={72}>
      <text name={`txtResult${side}`} size={30} bold outlined stroke={5} y={10} width={68} align="center" shrink />
    </picture>
  </row>
);
