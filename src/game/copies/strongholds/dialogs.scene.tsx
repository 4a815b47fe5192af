/*
 * Lays out the two dialogs of the strongholds, the choice of the week's difficulty and the rewards
 * by difficulty. Each has a scrolling list with one template, whose layer names are the keys under
 * which the panels fill the rows.
 */
import { scene } from '#scene';

/**
 * In the first template imgMask comes last and takes the mouse, so that it covers the button of a
 * locked card. In the second the order of the labels is the order of the difficulties, as the
 * panel asks for tab index + 1.
 */
export default [
  scene(
    'copy/xiuluo/CXiuluoDiffPanel',
    <dialog name="box" title="本周难度" width={710} padding={[60, 30, 34, 30]}>
      <scroll name="list" width={650} height={930}>
        <template name="itemParent">
          <picture name="imgBg" width={650} height={225} layer="ItemBg">
            <text name="img_fontLv" x={30} y={28} size={32} bold stroke={0} width={330} layer="ItemLabel" shrink />
            <rewards name="rewards" x={30} y={104} width={380} size={88} align="left" layer="ItemRewards" />
            <button name="btnChoose" label="选择" right={28} y={114} width={170} layer="itemBtn" />
            <picture
              name="imgMask"
              src="copy/xiuluofDiff/locked.png"
              x={0}
              y={0}
              width={650}
              height={225}
              layer="ItemMask"
              mouseEnabled
            />
          </picture>
        </template>
      </scroll>
    </dialog>,
  ),
  scene(
    'copy/xiuluo/CXiuluoRewardPanel',
    <dialog title="通关奖励" width={690}>
      <tabs name="btnTab" kind="subtab" width={600} labels="先锋,精锐,无双,修罗" />
      <scroll name="listPanel" width={600} height={760}>
        <template name="itemParent">
          <column ground="row" width={600} gap={8} layer="ItemBg">
            <text name="txtPass" bold width={560} layer="ItemLabel" shrink />
            <rewards name="panel" width={560} size={88} align="left" layer="ItemPanel" />
          </column>
        </template>
      </scroll>
    </dialog>,
  ),
];
