/*
 * Lays out the three screens of the envelopes: the dialog with the two lists, the dialog of a
 * single envelope, and the button that shakes over other screens. The first argument of each scene
 * is the name its panel passes to `view`, and the `name` of an element is the one under which the
 * panel's code finds it in `ui` or in a row. Templates also give a `layer`, which must match the
 * keys handed to `rapidList`. Renaming any of these therefore means changing the panel as well.
 */
import { scene } from '#scene';

/**
 * The order of the labels in `btnType` is fixed by the panel, where index 0 shows `boxGrab` and
 * index 1 `boxSend`. The cards of `itemGrab` fit by threes: 716 less 33 on either side leaves 650,
 * and three times 210 with two gaps of 10 is 650. The icon's y of 118 is that of an envelope still
 * open; the panel moves it for a taken one. For `btnRedBag`, `dock` replaces `x` and `bottom` as
 * soon as the panel is shown, and its anchor in the middle makes it shrink around its centre when
 * it is scaled.
 */
export default [
  scene(
    'familyRed/FRedEnvelopePanel',
    <dialog title="联盟红包" width={716} padding={[64, 33, 36, 33]} help="btnRule">
      <tabs name="btnType" labels="抢红包,发红包" />

      <column name="boxGrab">
        <scroll name="panelGrab" height={820} empty="暂时没有红包">
          <template name="itemGrab">
            <box width={210} height={270} layer="ItemBg">
              <picture name="imgBg" src="familyRed/gh_frame_hb2.png" x={0} y={0} width={210} height={270} layer="ItemBg" />
              <cell name="cell" x={57} y={118} scaleX={0.9} scaleY={0.9} layer="ItemIcon" />
              <text name="txtName" size={22} bold x={10} y={16} width={190} align="center" shrink layer="ItemText" />
              <text
                name="txtHint"
                text="点开有惊喜"
                size={20}
                color="cream"
                x={10}
                y={224}
                width={190}
                align="center"
                layer="ItemText"
              />
              <button name="btnSee" small kind="wood" label="查看" x={35} y={190} width={140} layer="ItemButton" />
            </box>
          </template>
        </scroll>
      </column>
      <column name="boxSend">
        <scroll name="panelSend" height={820} empty="暂时没有红包">
          <template name="itemSend">
            <row ground="row" height={168} gap={16} padding={[12, 18, 16, 18]} layer="ItemBg">
              <cell name="cell" scaleX={0.9} scaleY={0.9} layer="ItemIcon" />
              <column fill align="start" gap={6} layer="ItemText">
                <text name="txtName" bold shrink />
                <text name="txtDesc" kind="note" shrink />
                <text name="txtCnt" size={22} shrink sample="发放红包个数：6" />
                <row gap={6}>
                  <text text="赠礼" kind="note" width={74} shrink />
                  <picture name="imgGift" width={34} height={34} layer="ItemIcon" />
                  <text name="txtGift" size={22} width={90} />
                </row>
              </column>
              <button name="btnSend" small kind="jade" label="发红包" width={150} layer="ItemButton">
                <picture name="imgPrice" x={22} y={12} width={38} height={38} />
                <text name="txtPrice" bold x={62} y={16} width={76} shrink />
              </button>
            </row>
          </template>
        </scroll>
      </column>
    </dialog>,
  ),
  scene(
    'familyRed/RedEnvelopeDescPanel',
    <dialog title="红包" height={900}>
      <column name="boxInside" fill gap={16} justify="start">
        <row gap={16}>
          <head name="head" />
          <text name="txtSender" kind="heading" width={400} shrink />
        </row>
        <row gap={8}>
          <picture name="imgItem" width={60} height={60} />
          <text name="txtItem" size={34} bold width={160} />
        </row>
        <row ground="inset" width={576} justify="between">
          <row gap={4}>
            <text text="已领取：" color="soft" />
            <text name="txtTaken" bold width={120} />
          </row>
          <row gap={4}>
            <text text="我抢到了：" color="soft" />
            <text name="txtMine" bold width={150} shrink />
          </row>
        </row>
        <scroll name="panelGrabs" fill empty="还没有人来抢">
          <template name="itemGrab">
            <player lines="txtName,txtBest">
              <picture name="imgBest" src="familyRed/best.png" width={44} height={44} layer="ItemIcon" />
              <picture name="imgCoin" width={40} height={40} layer="ItemIcon" />
              <text name="txtCnt" bold width={80} shrink layer="ItemText" />
            </player>
          </template>
        </scroll>
      </column>
    </dialog>,
  ),
  scene(
    'familyRed/NewRedBagPanel',
    <page mouseThrough>
      <button name="btnRedBag" src="familyRed/new.png" x={12} bottom={330} width={110} height={130} anchorX={0.5} anchorY={0.5} />
    </page>,
  ),
];
