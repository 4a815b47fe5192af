/*
 * Two dialogs: the targets with points, boxes, days, tabs and rows, and the guide with its pages.
 * The `layer` names in the row template, such as `ItemText` and `ItemButton`, are the keys under
 * which the panel draws each part of a row, so they must change together. Labels made of commas
 * create empty tabs, four here and six in the guide, whose words are set at run time. The names in
 * `dots` become `red0` to `red3`, which the panel shows by the state of a tab.
 */
import { scene } from '#scene';

/**
 * What is left of the first dialog's 704 after 32 of padding on either side. The guide does not
 * use it and sets its own widths.
 */
const WIDE = 640;

export default [
  scene(
    'yuying/seventarget/SeventargetPanel',
    <dialog title="七日目标" width={704} height={1010} padding={[58, 32, 40, 32]} gap={10}>
      <box width={WIDE} height={76}>
        <column x={0} gap={4} align="start">
          <row gap={8} closes>
            <text text="我的积分" bold />
            <text name="txtJF" size={32} bold color="jade" width={120} shrink />
          </row>
          <text name="txtTime" size={22} color="soft" width={340} shrink />
        </column>
        <button name="btnStrategy" kind="wood" small label="攻略" right={0} y={0} width={136} />
      </box>
      <chests name="boxes" width={WIDE} />
      <list name="days" horizontal gap={8} width={WIDE} height={166}>
        <node type="yuying/sevenpresent/SevenPresentItem" />
      </list>
      <tabs name="tab" kind="subtab" labels=",,," dots="red0,red1,red2,red3" width={WIDE}>
        <picture name="imgFinish" src="common/image_gou.png" right={8} width={26} height={26} visible={false} />
      </tabs>
      <box width={WIDE} height={464}>
        <scroll name="panelTargets" width={WIDE} fill enter="below" empty="暂无目标">
          <template name="itemTarget">
            <row ground="row" width={WIDE} height={148} gap={14} padding={[8, 16, 12, 18]} layer="ItemBg">
              <column fill align="start" gap={4} layer="ItemText">
                <row gap={8}>
                  <text name="txtDesc" bold fill shrink />
                  <text name="txtProgress" kind="note" align="right" width={150} shrink />
                </row>
                <progress name="imgBar" width={440} height={14} />
                <rewards name="rewards" layer="ItemRewards" />
              </column>
              <box width={136} height={76} layer="ItemButton">
                <claim name="claim" />
                <pay name="pay" />
              </box>
            </row>
          </template>
        </scroll>
      </box>
    </dialog>,
  ),
  scene(
    'yuying/seventarget/StrategyPanel',
    <dialog title="攻略" width={700} height={600} gap={16}>
      <tabs name="tab" kind="subtab" labels=",,,,," width={628} />
      <text name="txtName" kind="heading" width={600} align="center" />
      <box width={616} fill>
        <scroll name="panel" width={616} fill>
          <rich name="txtContent" grows width={597} size={24} leading={8} />
        </scroll>
      </box>
    </dialog>,
  ),
];
