import type { NodeProps } from '../../../../tools/scene/elements';

/** The nodes of a war soul and the lines between them: `showFigure` puts them in their places. */
export const Figure = (props: NodeProps) => (
  <box name="boxFigure" width={720} height={540} {...props}>
    {[1, 2, 3, 4].map(i => (
      <picture name={`line${i}`} src="wuhun/line_bg.png" sizeGrid="0,8,0,8" anchorX={0} anchorY={0.5} x={0} y={0} />
    ))}
    {[1, 2, 3, 4, 5].map(i => (
      <node type="heroSystem/WuHunSkillItem" name={`item${i}`} x={0} y={0} />
    ))}
  </box>
);

/** The number of a level: `markReached` tells whether it is reached. */
export const Mark = ({ image, label, text, ...props }: { image: string; label: string; text?: string } & NodeProps) => (
  <picture name={image} src="wuhun/cm_frame_shuzidi.png" {...props}>
    <text name={label} text={text} size={22} bold centerX={0} centerY={0} width={44} align="center" stroke={0} />
  </picture>
);

/** What the levels of a node bring: four bonuses, and with the last level the war soul's skill. */
export const Levels = () => (
  <column name="boxLevels" ground="inset" width={600} gap={6} padding={[10, 14, 10, 14]}>
    <grid columns={2} gap={10} rowGap={6}>
      {[1, 2, 3, 4].map(i => (
        <node type="heroSystem/WuHunAttrBar" name={`attr${i}`} />
      ))}
    </grid>
    <row width={572} gap={10}>
      <Mark image="imgMax" label="txtMax" text="+5" />
      <rich name="txtSkill" fill size={24} lines={1} mouseEnabled />
    </row>
  </column>
);
