/*
 * Lays out the rune screen: the rune on top, the tab bar, and an empty box that takes the chosen
 * tab's page. In the top box, boxHero and boxBag overlap, and the script shows one of them at a
 * time.
 */
import { scene } from '#scene';

/**
 * The number ends up in the names, so place 1 gives heroFuWen1 and txtFuWen1, which the script
 * looks up.
 */
const Place = ({ place }: { place: number }) => (
  <column gap={10} width={150}>
    <slot name={`heroFuWen${place}`} />
    <text name={`txtFuWen${place}`} bold outlined width={150} align="center" shrink text="无" />
  </column>
);

/**
 * The order of the tab labels must match the TYPE_ numbers 0 to 3 of the panel.
 */
export default scene(
  'fuwen/FuWenPanel',
  <dialog title="兵符" gap={14}>
    <box name="boxTop" width={576} height={220}>
      <picture name="imgFuwenDi" src="fuwen/altar.png" x={0} y={0} width={576} height={212} />
      <row name="boxHero" x={80} y={24} width={348} justify="between">
        {[0, 1].map(place => (
          <Place place={place} />
        ))}
      </row>
      <box name="boxBag" x={60} y={16} width={456} height={190}>
        <button name="btnLeft" src="ui/left.png" x={20} y={30} />
        <cell name="bagFuWen" centerX={0} y={8} />
        <button name="btnRight" src="ui/right.png" right={20} y={30} />
        <text name="txtBagFuWen" bold outlined centerX={0} y={134} width={300} align="center" shrink />
      </box>
      <button name="btnMix" kind="wood" small right={16} y={134} width={120} label="合成" />
    </box>
    <tabs name="btnTab" kind="subtab" width={576} labels="详情,升级,洗炼,精炼" />
    <box name="boxPanel" width={576} height={520} />
  </dialog>,
);
