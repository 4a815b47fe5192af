/*
 * Lays out a full screen with the list of events as its tabs, a box for the page and a text for
 * when there are no events.
 */
import { scene } from '#scene';

export default scene(
  'yuying/AbsActiviytPanel',
  <fullscreen head menu padding={0}>
    <box fill>
      <picture name="imgHeader" src="welfare/cm_tubiaodi.png" x={0} right={0} y={0} height={92} />
      <folder back="btnClose" tabs={<events name="list" width={584} />}>
        <box name="boxPage" fill />
        <nothing name="boxNone" text="暂无活动" y={360} />
      </folder>
    </box>
  </fullscreen>,
);
