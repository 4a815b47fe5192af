/*
 * Gives the examples two equal areas: listCells, which draws them through its own cells, and the
 * bare boxCells, which the panel fills by computed positions.
 */
import { scene } from '#scene';

export default scene(
  'gallery/CellsGallery',
  <fullscreen padding={[16, 0, 0, 0]}>
    <column ground="sheet" fill gap={8} padding={[20, 30, 8, 30]}>
      <heading text="一体的格子" />
      <list name="listCells" columns={5} gap={4} height={512}>
        <box width={126} height={168}>
          <cell name="cell" x={15} y={12} />
        </box>
      </list>
      <heading text="分层的格子" />
      <box name="boxCells" width={660} height={512} />
    </column>
  </fullscreen>,
);
