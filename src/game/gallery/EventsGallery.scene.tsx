/*
 * The events list serves as the folder's tabs; pages go into boxPage.
 */
import { scene } from '#scene';

export default scene(
  'gallery/EventsGallery',
  <fullscreen head menu padding={0}>
    <folder back="btnClose" tabs={<events name="list" width={584} />}>
      <box name="boxPage" fill />
    </folder>
  </fullscreen>,
);
