import type { Content } from '#scene/jsx-runtime';

export const folder = 'MiniGame/hangUpGame';

/** In the upper right corner of a page. */
export const Skip = () => <button name="btnSkip" kind="wood" small label="跳过" width={120} right={16} y={-78} visible={false} />;

/** A dialog that belongs to a page, and darkens it. */
export const Within = ({ name, top = -92, children }: { name: string; top?: number; children: Content }) => (
  <box name={name} x={0} y={top} right={0} bottom={0} visible={false} mouseEnabled>
    <picture src={`${folder}/common/shade.png`} x={0} y={-140} width={720} height={1840} />
    {children}
  </box>
);

export const Money = ({ name, of, width = 170 }: { name: string; of: 'ingot' | 'copper'; width?: number }) => (
  <row ground="pill" width={width} height={52} gap={8} padding={[4, 18, 4, 12]}>
    <picture src={`${folder}/home/${of}.png`} width={36} height={36} />
    <text name={name} bold fill shrink sample="50000" />
  </row>
);
