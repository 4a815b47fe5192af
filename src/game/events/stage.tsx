import type { NodeProps } from '../../../tools/scene/elements';

/** The picture behind a play. It covers the paper of the container up to its edges. */
export const Backdrop = ({ src, name }: { src: string; name?: string }) => (
  <picture name={name} src={src} x={-24} right={-24} y={-18} bottom={-16} />
);

/** How long the event lasts. */
export const TimeLeft = ({ width = 250, ...place }: NodeProps) => (
  <row ground="pill" {...place}>
    <text name="txtTime" size={22} width={width} align="center" color="#ffe27a" shrink />
  </row>
);

/** How many of something the player has, or what a step takes. */
export const Held = ({ icon, count, width = 90, ...place }: { icon: string; count: string } & NodeProps) => (
  <row ground="pill" gap={8} {...place}>
    <picture name={icon} width={38} height={38} />
    <text name={count} size={24} bold width={width} align="center" shrink />
  </row>
);

/** A button with its price above it. */
export const Priced = ({
  name,
  label,
  icon,
  count,
  width = 300,
}: {
  name: string;
  label: string;
  icon: string;
  count: string;
  width?: number;
}) => (
  <column gap={6}>
    <row gap={6}>
      <picture name={icon} width={38} height={38} />
      <text name={count} size={26} bold outlined sample="1000" />
    </row>
    <button name={name} kind="red" label={label} width={width} />
  </column>
);
