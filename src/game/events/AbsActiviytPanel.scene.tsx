import { scene } from '#scene';

export default scene(
  'yuying/AbsActiviytPanel',
  <fullscreen head menu title="限时活动" close="btnClose" padding={0}>
    <box fill>
      <picture name="imgHeader" src="welfare/cm_tubiaodi.png" x={0} right={0} y={0} height={92} />
      <folder tabs={<events name="list" />}>
        <box name="boxPage" fill />
      </folder>
    </box>
  </fullscreen>,
);
