/*
 * Lays out the panel for portraits, figures, titles and frames. One dialog serves four tabs, with
 * parts stacked in the same place, and ChangeHeadPanel decides by tab which of them are visible.
 * The lists are templates: their layer names are the keys under which makeLists supplies the
 * drawing functions, so the two must agree.
 */
import { scene } from '#scene';

/**
 * Marks the entry in use. The default x of 22 centres its 76 pixels in a cell 120 wide; the wider
 * title rows pass their own.
 */
const Use = ({ x = 22 }: { x?: number }) => (
  <picture name="imgUse" src="ui/tag-jade.png" sizeGrid="0,16,0,16" x={x} y={92} width={76} height={30}>
    <text text="使用中" size={18} outlined stroke={3} bold y={2} width={76} align="center" shrink />
  </picture>
);

/**
 * One cell for portraits, figures and frames alike, its layers running from the ground through
 * portrait and frame to the marks. The list of portraits hides the border.
 */
const Looks = ({ name, panel }: { name: string; panel: string }) => (
  <scroll name={panel} fill>
    <template name={name}>
      <box width={120} height={128} layer="ItemBg">
        <picture name="imgBg" src="ui/headground.png" x={10} y={6} width={100} height={100} />
        <picture name="head" x={14} y={10} width={92} height={92} layer="ItemBg2" />
        <picture name="border" x={4} y={0} width={112} height={112} layer="ItemBg3" />
        <box x={0} y={0} width={120} height={128} layer="ItemBg4">
          <picture name="imgSelect" src="ui/headlight.png" x={0} y={-4} width={120} height={120} />
          <Use />
        </box>
      </box>
    </template>
  </scroll>
);

/**
 * The order of the tabs is fixed by the constants in ChangeHeadPanel, and the four dots follow it.
 * The panel headPanel serves both portraits and figures, while frames have headFramePanel. The
 * three buttons at the bottom share one spot, so no more than one of them may be visible:
 * btnChange for looks, and for titles either btnChangeTitle or btnHideTitle.
 */
export default scene(
  'roleInfo/ChangeHead',
  <dialog title="装扮" gap={0}>
    <tabs name="tab" labels="头像,形象,称号,头像框" dots="red1,red2,red3,red4" />
    <box ground="inset" width={576} height={760}>
      <column name="boxLooks" fill gap={12}>
        <box name="boxPreview" width={544} height={290}>
          <picture src="roleInfo/glow.png" centerX={0} centerY={0} width={420} height={250} />
          <box name="spChangeHead" fill>
            <head name="targetHead" centerX={0} centerY={0} scaleX={1.5} scaleY={1.5} />
          </box>
          <box name="spChangeBody" fill>
            <picture src="roleInfo/stand.png" centerX={0} bottom={0} width={240} height={72} />
            <figure name="heroBox" size={0.56} centerX={0} bottom={30} anchorX={0.5} anchorY={1} />
          </box>
        </box>
        <line />
        <box name="boxLists" fill>
          <Looks name="itemHead" panel="headPanel" />
          <Looks name="itemFrame" panel="headFramePanel" />
        </box>
      </column>
      <box name="SpTitle" fill>
        <scroll name="titlePanel" fill empty="暂无称号">
          <template name="itemTitleParent">
            <picture name="imgBg" src="ui/row.png" sizeGrid="24,24,28,24" width={540} height={132} layer="ItemBg">
              <honour name="honour" x={10} y={22} scaleX={0.75} scaleY={0.75} />
              <column x={200} y={12} width={326} gap={4} align="start" layer="ItemLabel">
                <rich name="txtAttr" width={326} size={22} lines={2} />
                <text name="txtDesc" kind="note" width={240} shrink />
              </column>
              <box x={0} y={0} width={540} height={132} layer="ItemBg4">
                <picture name="imgSelect" src="roleInfo/chosen.png" sizeGrid="24,24,24,24" x={0} y={0} width={540} height={130} />
                <Use x={450} />
              </box>
            </picture>
          </template>
        </scroll>
      </box>
    </box>
    <row height={20} />
    <box name="boxButtons" width={576} height={74}>
      <button name="btnChange" label="更换" centerX={0} y={0} />
      <button name="btnChangeTitle" label="佩戴" centerX={0} y={0} />
      <button name="btnHideTitle" kind="wood" label="卸下" centerX={0} y={0} />
    </box>
  </dialog>,
);
