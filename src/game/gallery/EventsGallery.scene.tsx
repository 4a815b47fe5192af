import { scene } from '#scene';

export default scene(
  'gallery/EventsGallery',
  <fullscreen head menu title="精彩活动" close="btnClose" help="btnHelp" padding={0}>
    <folder tabs={<events name="list" />}>
      <box name="boxPage" fill />
    </folder>
  </fullscreen>,
);
