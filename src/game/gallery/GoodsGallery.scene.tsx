import { scene } from '#scene';

export default scene(
  'gallery/GoodsGallery',
  <page width={672} height={960} gap={12}>
    <scroll name="panelGoods" height={486}>
      <template name="itemGoods">
        <box width={208} height={236} layer="Item">
          <goods name="goods" x={0} y={0} />
        </box>
      </template>
    </scroll>
    <scroll name="panelPacks" fill>
      <template name="itemPack">
        <pack />
      </template>
    </scroll>
  </page>,
);
