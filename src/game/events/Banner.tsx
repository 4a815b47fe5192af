import type { GroupProps } from '../../../tools/scene/elements';

interface BannerProps extends Omit<GroupProps, 'ground'> {
  src: string;
  title?: string;
  /** Without it no time is shown. */
  timed?: boolean;
}

/** The picture above what an event offers, with its title and the time that is left. The title can be changed as `txtTitle`. */
export const Banner = ({ src, title, timed, width = 672, children, ...props }: BannerProps) => (
  <box width={width} height={190} {...props}>
    <picture name="imgBanner" src={src} x={0} y={0} width={width} height={190} />
    <column x={24} y={20} width={400} align="start" gap={10}>
      <text name="txtTitle" text={title} size={42} bold outlined stroke={6} width={400} shrink />
      {children}
    </column>
    {timed && (
      <row name="boxTime" ground="pill" x={20} bottom={16}>
        <text name="txtTime" size={22} width={210} align="center" shrink />
      </row>
    )}
  </box>
);
