/*
 * Lays out one card of the memorial gate and the page that shows twelve of them. The card is a
 * scene of its own, which the page places by its type name, so a change to its size or parts
 * reaches all twelve. StockMemorialItem finds those parts by name: it swaps the picture in imgBg,
 * shows or hides boxFace, and plays its effects in boxAni.
 */
import { scene } from '#scene';

/**
 * In the card, boxAni lies over the rest and takes no mouse input, so that an effect doesn't catch
 * the tap meant for the card. In the page the grid fills its scroll exactly: four cards of 130,
 * three gaps of 24 and 14 at either side make 620.
 */
export default [
  scene(
    'shop/StockMemorialItem',
    <box width={130} height={178} mouseEnabled>
      <picture name="imgBg" src="streetmarket/image_kapaidi.png" x={0} y={0} width={130} height={178} />
      <box name="boxFace" x={0} y={0} width={130} height={178}>
        <picture name="imgHero" x={17} y={46} width={96} height={96} />
        <picture name="imgCamp" x={6} y={6} width={40} height={40} />
        <picture name="imgGrade" x={66} y={142} width={58} height={32} />
      </box>
      <box name="boxAni" x={0} y={0} width={130} height={178} mouseEnabled={false} />
    </box>,
  ),

  scene(
    'shop/StockMemorialGate',
    <page on="plate" width={640} height={1000} gap={12}>
      <column ground="plate" width={640} gap={6}>
        <text name="txtRate" size={22} width={600} align="center" shrink sample="每消耗100元宝,获得1个红丝帕" />
        <row width={600} justify="between">
          <rich name="txtUsed" width={290} height={30} size={22} />
          <rich name="txtHeld" width={290} height={30} size={22} align="right" />
        </row>
      </column>
      <row width={620} gap={14}>
        <text name="txtProgress" bold width={56} align="center" sample="3/6" />
        <chests name="chests" proportional width={540} />
      </row>
      <scroll name="panelCards" fill width={620}>
        <grid columns={4} gap={24} rowGap={18} padding={[6, 14, 6, 14]}>
          {[1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12].map(index => (
            <node type="shop/StockMemorialItem" name={`item${index}`} />
          ))}
        </grid>
      </scroll>
      <text
        text="每翻开一张牌消耗一方红丝帕，翻出相同的两位武将即为配对。"
        kind="note"
        size={20}
        width={600}
        lines={2}
        align="center"
      />
      <row width={620} height={76} justify="between">
        <row gap={10}>
          <button name="btnHelp" src="common/btn_wenhao.png" />
          <text name="txtTime" size={22} width={236} shrink sample="刷新时间：00:00:00" />
        </row>
        <row gap={8}>
          <picture name="imgCost" width={44} height={44} />
          <text name="txtCost" bold width={40} sample="10" />
          <button name="btnOneKey" label="一键翻牌" width={200}>
            <dot name="redOneKey" visible={false} />
          </button>
        </row>
      </row>
    </page>,
  ),
];
