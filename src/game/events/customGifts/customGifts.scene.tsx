/*
 * Lays out the page with the list of gifts and the dialog in which the player fills one. Cells,
 * boxes and marks get numbered names such as grid0 and box0, and the panels reach them by building
 * the same names in their loops.
 */
import { scene } from '#scene';
import { Banner } from '../Banner';

/**
 * KFSelectGiftPanel loops over the same six numbers, so the two have to change together. Six boxes
 * of 68 with five gaps of 14 take 478 of the 490 that the row leaves beside the button; a seventh
 * would not fit.
 */
const CELLS = [0, 1, 2, 3, 4, 5];

/**
 * The layers ItemGift and ItemButton match the renderers that KFSelectGiftPanel passes to its
 * list, and the three boxes of the dialog match SLOTS in GiftSelectPanel. The plus, 22 wide and
 * placed at -18, has its middle at -7, halfway across the gap of 14 before its box.
 */
export default [
  scene(
    'yuying/kaifu/KFSelectGiftPanel',
    <page on="sheet" width={672} height={900}>
      <column fill gap={14}>
        <Banner src="events/customGifts.jpg" timed>
          <text text="礼包里装什么，主公自己挑" size={24} outlined width={400} shrink />
        </Banner>
        <scroll name="panelGifts" width={672} fill enter="below" empty="暂无礼包">
          <template name="itemGift">
            <row ground="row" width={672} height={154} gap={12} padding={[8, 16, 12, 18]} layer="ItemBg">
              <column align="start" gap={6} fill layer="ItemGift">
                <row gap={10}>
                  <text name="txtName" bold width={220} shrink />
                  <rich name="txtCnt" size={22} width={190} height={28} />
                </row>
                <row gap={14}>
                  {CELLS.map(i => (
                    <box name={`box${i}`} width={68} height={84}>
                      <cell name={`grid${i}`} x={0} y={8} scaleX={0.62} scaleY={0.62} />
                      <picture name={`imgChange${i}`} src="events/change.png" right={-6} y={0} width={30} height={30} />
                      <picture name={`imgJia${i}`} src="events/plus.png" x={-18} y={31} width={22} height={22} />
                    </box>
                  ))}
                </row>
              </column>
              <box width={136} height={108} layer="ItemButton">
                <pay name="pay" x={0} y={20} />
                <picture name="txtSellOut" src="cn/common/img_yishouqing.png" />
              </box>
            </row>
          </template>
        </scroll>
      </column>
    </page>,
  ),
  scene(
    'commonpanel/GiftSelectPanel',
    <dialog title="自选礼包" padding={[70, 40, 40, 40]} gap={14}>
      <box width={580} height={124}>
        <row centerX={0} y={7} height={110} gap={24} closes>
          {[0, 1, 2].map(i => (
            <box name={`box${i}`} width={110} height={110}>
              <cell name={`grid${i}`} x={0} y={0} />
            </box>
          ))}
        </row>
      </box>
      <column ground="inset" width={580} height={124} gap={4} justify="center">
        <text name="txtItemName" size={26} bold width={540} align="center" shrink />
        <text name="txtItemDesc" size={22} color="soft" width={540} align="center" lines={2} shrink />
      </column>
      <scroll name="gridList" width={580} height={264} />
      <actions width={560}>
        <button name="btnCancel" kind="wood" label="取消" width={220} />
        <button name="btnSubmit" kind="jade" label="确定" width={220} />
      </actions>
    </dialog>,
  ),
];
