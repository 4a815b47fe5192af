/*
 * Lays out the screen on which five heroes are set in a row before the ride. The upper box holds
 * the background, the five numbered places and, above them, the figures; the sheet below holds the
 * army filter, the hero list and the save button. DiLaoTeamPanel.ts reads the numbered names made
 * here, role1 to role5 and txtLoc1 to txtLoc5, so a sixth place would need changes there too.
 */
import { scene } from '#scene';

/** Where their feet stand, in an arc before the gate. */
const places = [
  [110, 360],
  [235, 470],
  [360, 360],
  [485, 470],
  [610, 360],
];

/**
 * From the place [110, 360] the figure gets its corner at 60, 200. As it is 100 wide and 160 high,
 * the middle of its lower edge falls on 110, 360 again.
 */
export default scene(
  'copy/dilao/DiLaoTeamPanel',
  <fullscreen title="单骑破阵" padding={0} gap={0}>
    <box width={720} height={580} clip>
      <picture src="dilao/yingxiongchuzhan_bg.jpg" centerX={0} bottom={0} />
      {places.map(([x, y], i) => (
        <fragment>
          <picture name={`loc${i + 1}`} src="zhengzhan/place_own.png" x={x - 100} y={y - 50} />
          <text
            name={`txtLoc${i + 1}`}
            text={String(i + 1)}
            x={x - 30}
            y={y - 22}
            size={34}
            bold
            outlined
            width={60}
            align="center"
          />
        </fragment>
      ))}
      <box name="box1" x={0} y={0} width={720} height={580} mouseThrough>
        {places.map(([x, y], i) => (
          <figure
            name={`role${i + 1}`}
            x={x - 50}
            y={y - 160}
            width={100}
            height={160}
            size={0.5}
            action="stand"
            visible={false}
          />
        ))}
      </box>
      <row ground="pill" x={60} y={20} width={600} height={46} justify="center">
        <text name="txtOpNote" text="本副本只能上阵5个单独出战的武将" size={22} width={550} align="center" shrink />
      </row>
    </box>
    <column ground="sheet" fill gap={12} padding={[20, 22, 18, 22]}>
      <row justify="between">
        <filters name="btnSubTab" by="army" all strict />
        <button name="btnKeZhi" small kind="wood" label="兵种克制" width={170} />
      </row>
      <scroll name="heroPanel" fill empty="暂无武将" />
      <button name="btnSave" label="出战" width={300} />
    </column>
  </fullscreen>,
);
