/*
 * Lays out a dialog with a total at the top, a scrolling list of heroes and a button to confirm.
 * Each entry of the list is built from two layers, the hero's cell and the amount below it, whose
 * names must match the keys that the dialog's code gives to rapidList.
 */
import { scene } from '#scene';

export default scene(
  'valhalla/ValhallaShengxiangGetItemDialog',
  <dialog title="英灵供奉" gap={18}>
    <box width={540} height={50}>
      <row gap={10} closes centerX={0} y={0}>
        <text text="共计：" size={26} bold />
        <picture name="imgItem" width={48} height={48} />
        <text name="txtCnt" size={26} bold color="jade" sample="1000" />
      </row>
    </box>
    <scroll name="panelHeroes" width={540} height={400}>
      <template name="itemParent">
        <box width={120} height={160} layer="ItemHero">
          <cell name="hero" x={5} y={5} scaleX={0.9} scaleY={0.9} />
          <box layer="ItemCount" x={0} y={116} width={120} height={40}>
            <picture name="icon" x={10} centerY={0} width={32} height={32} />
            <text name="txtCnt" size={22} bold x={46} centerY={0} width={74} shrink />
          </box>
        </box>
      </template>
    </scroll>
    <button name="btnSure" label="确认" width={280} />
  </dialog>,
);
