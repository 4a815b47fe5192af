/*
 * Lays out the two dialogs for pushed packs. The path given to each scene is the one a panel
 * passes to `view`, and the `name` of an element is how the panel's code reaches it through `ui`,
 * so renaming one here breaks the code there.
 */
import { scene } from '#scene';

const WIDE = 616;
/**
 * One dot for each moment, dot0 to dot8, as many as there are backgrounds in `art.ts`.
 */
const MOMENTS = 9;

/**
 * In the first dialog boxPack and boxSold share a box of fixed height, so swapping them doesn't
 * resize the dialog, and the empty box of 200 balances the time text to keep the pay button in the
 * middle. In the second, a tab of 32 and a gap of 10 make the 42 px by which TuisongGiftPanel
 * reckons the width of its list, and 450 is its upper limit there too.
 */
export default [
  scene(
    'yuying/gift/GiftPanel',
    <dialog title="限时特惠" width={700} gap={14}>
      <box width={WIDE} height={280}>
        <picture name="imgBg" x={0} y={0} width={WIDE} height={280} />
        <picture name="imgValue" src="gift/value.png" right={20} y={20} width={170} height={84}>
          <text text="返利" size={20} bold outlined y={8} width={150} align="center" />
          <text name="txtValue" size={32} bold outlined color="#ffe27a" y={32} width={150} align="center" />
        </picture>
        <button name="btnLeft" src="ui/left.png" x={6} />
        <button name="btnRight" src="ui/right.png" right={6} />
        <row name="boxDots" closes gap={8} centerX={0} bottom={12}>
          {Array.from({ length: MOMENTS }, (_, i) => (
            <picture name={`dot${i}`} src="gift/dot.png" width={18} height={18} />
          ))}
        </row>
      </box>
      <events name="list" width={WIDE} />
      <box width={WIDE} height={220}>
        <column name="boxPack" width={WIDE} gap={12}>
          <rewards name="rewards" width={WIDE} size={104} align="center" />
          <row gap={30}>
            <text name="txtTime" color="soft" width={200} align="right" shrink />
            <pay name="pay" />
            <box width={200} />
          </row>
        </column>
        <nothing name="boxSold" text="礼包已售罄" />
      </box>
    </dialog>,
  ),
  scene(
    'yuying/tuisongGift/TuisongGiftPanel',
    <dialog title="限时礼包" width={700} gap={14}>
      <box width={WIDE} height={240}>
        <picture src="sevengift/offer.jpg" x={0} y={0} width={WIDE} height={240} />
        <picture src="gift/value.png" right={20} y={20} width={170} height={84}>
          <text text="返利" size={20} bold outlined y={8} width={150} align="center" />
          <text name="txtValue" size={32} bold outlined color="#ffe27a" y={32} width={150} align="center" />
        </picture>
        <rich name="txtDesc" x={24} y={26} width={360} size={32} bold outlined />
        <button name="btnLeft" src="ui/left.png" x={6} y={150} />
        <button name="btnRight" src="ui/right.png" right={6} y={150} />
        <list name="list" horizontal gap={10} bottom={12} width={450} height={32}>
          <box width={32} height={32}>
            <button name="btn" src="sevengift/btnTab.png" states={2} width={32} height={32} />
          </box>
        </list>
      </box>
      <rewards name="rewards" width={WIDE} size={104} align="center" />
      <row gap={24}>
        <text name="txtTime" color="soft" width={200} align="right" shrink />
        <pay name="pay" />
        <text name="txtExp" color="jade" bold width={200} shrink />
      </row>
    </dialog>,
  ),
];
