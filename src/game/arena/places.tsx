import type { Content } from '#scene/jsx-runtime';

interface PlaceProps {
  name?: string;
  /** Name of the picture, which takes the taps. */
  button?: string;
  /** Its picture, by the name of the activity. */
  src: string;
  title: string;
  width?: number;
  height?: number;
  x?: number;
  y?: number;
  children?: Content;
}

/** The way to an activity: its place as a picture, on which its texts lie. */
export const PlayPlace = ({ button, src, title, width = 672, height = 176, children, ...place }: PlaceProps) => (
  <box {...place} width={width} height={height}>
    <picture name={button} src={`jingji/door/${src}.png`} x={0} y={0} width={width} height={height} mouseEnabled>
      <text text={title} size={30} bold outlined stroke={5} x={24} y={14} width={300} shrink />
    </picture>
    {children}
  </box>
);

/** What the place tells of the player, or of its season. */
export const PlayLine = ({ name, y, x = 24, width = 340 }: { name: string; y: number; x?: number; width?: number }) => (
  <text name={name} size={22} outlined x={x} y={y} width={width} shrink />
);
