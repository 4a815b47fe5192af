/*
 * Shelves of goods stand above a scroll whose rows are copies of one pack.
 */
import { scene } from '#scene';

export default scene(
  'gallery/GoodsGallery',
  <page width={672} height={960} gap={12}>
    <shelves name="listGoods" height={500} />
    <scroll name="panelPacks" fill>
      <template name="itemPack">
        <pack />
      </template>
    </scroll>
  </page>,
);
