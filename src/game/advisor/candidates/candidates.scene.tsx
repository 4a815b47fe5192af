/*
 * Lays out the hall's advisor card and three dialogs built around it. The card is a scene of its
 * own, and the dialogs place it through the type string 'consultant/AdvisorBox', so a change to
 * its size or child names reaches all three. Code fills the nodes by name: showAdvisor in looks.ts
 * needs imgBg, imgHead, txtLv and star1 to star5.
 */
import { scene } from '#scene';
import { Members } from '../parts';

/**
 * The index, 1 to 4 here, is built into four names, so index 2 gives boxAttr2, cell2, txtAttr2 and
 * txtValue2. Renaming one pattern breaks the lookup for that node in all four rows.
 */
const Line = ({ index }: { index: number }) => (
  <box name={`boxAttr${index}`} width={284} height={60}>
    <picture src="ui/row.png" sizeGrid="24,24,28,24" x={0} y={0} width={284} height={60} />
    <cell name={`cell${index}`} x={8} y={6} scaleX={0.4} scaleY={0.4} />
    <text name={`txtAttr${index}`} size={22} color="text" stroke={0} x={60} y={14} width={134} shrink sample="粮食产速" />
    <text
      name={`txtValue${index}`}
      size={22}
      bold
      color="jade"
      stroke={0}
      x={192}
      y={14}
      width={82}
      align="right"
      shrink
      sample="+12%"
    />
  </box>
);

/**
 * The picture prop is the caption to show, such as 威望, and not a path. The name goes to the arrow,
 * so code can reach the arrow but not the caption.
 */
const Change = ({ picture, name }: { picture: string; name: string }) => (
  <row gap={4} closes>
    <text text={picture} kind="note" />
    <picture name={name} src="consultant/lv_jtou.png" width={28} height={32} />
  </row>
);

/**
 * The stars are 28 wide without gaps, so five take 140 and leave 72 on either side of the card's
 * 284. They count from 1 because showAdvisor hides those above the class's count. In the exchange
 * dialog, advisor1 is the present holder and advisor2 the newcomer. Its boxHelp starts hidden and
 * lies over the content through zOrder; its three lines stand at y 28, 84 and 140, and the last
 * ends at 180 of 210.
 */
export default [
  scene(
    'consultant/AdvisorBox',
    <column width={284} gap={4} closes>
      <box width={284} height={200}>
        <picture name="imgBg" src="consultant/gw_bg1.png" sizeGrid="24,24,28,24" x={0} y={0} width={284} height={196} />
        <picture name="imgHead" x={92} y={12} width={100} height={100} />
        <text name="txtPlace" size={22} outlined x={12} y={12} width={84} shrink sample="功曹" />
        <text name="txtLv" size={22} bold outlined x={196} y={12} width={76} align="right" shrink sample="12级" />
        <text name="txtName" bold outlined stroke={5} x={10} y={114} width={264} align="center" shrink sample="[进士] 石敢" />
        <row x={72} y={152} gap={0}>
          {[1, 2, 3, 4, 5].map(index => (
            <picture name={`star${index}`} src="grid/image_xingxing.png" width={28} height={28} />
          ))}
        </row>
      </box>
      {[1, 2, 3, 4].map(index => (
        <Line index={index} />
      ))}
    </column>,
  ),

  scene(
    'consultant/ConsultantFirstPanel',
    <dialog title="新的幕僚" close={false} gap={20}>
      <node type="consultant/AdvisorBox" name="advisor" />
      <actions>
        <button name="btnCancel" kind="wood" label="遣散" />
        <button name="btnSure" label="任命" />
      </actions>
    </dialog>,
  ),

  scene(
    'consultant/ConsultantGoodPanel',
    <dialog title="幕僚更替" help="btnHelp" close={false} width={690} gap={14}>
      <row name="boxAdvisors" gap={20} align="start">
        <column gap={6}>
          <text text="现任" bold color="soft" />
          <node type="consultant/AdvisorBox" name="advisor1" />
        </column>
        <column gap={6}>
          <row gap={10} closes>
            <text text="新来" bold color="red" />
            <Change picture="威望" name="imgFlower" />
            <Change picture="才干" name="imgSpeed" />
          </row>
          <node type="consultant/AdvisorBox" name="advisor2" />
        </column>
      </row>
      <tabs name="tab" kind="subtab" labels="对比威望,对比产值" width={420} />
      <row gap={10} height={40}>
        <text name="txtChange" size={30} bold width={160} align="right" sample="+1200" />
        <picture name="imgChange" src="consultant/lv_jtou.png" width={32} height={36} />
      </row>
      <check name="btnAuto" label="替换后自动遣散前任" />
      <actions>
        <button name="btnCancel" kind="wood" label="遣散" />
        <button name="btnChange" label="替换" />
      </actions>
      <box name="boxHelp" x={30} y={70} width={630} height={210} visible={false} mouseEnabled zOrder={5}>
        <picture src="ui/plate.png" sizeGrid="18,18,18,18" x={0} y={0} width={630} height={210} />
        {[1, 2, 3].map(index => (
          <rich name={`txtBonus${index}`} x={24} y={index * 56 - 28} width={590} height={40} size={24} outlined stroke={3} />
        ))}
      </box>
    </dialog>,
  ),

  scene(
    'consultant/ConsultantFirstGetPanel',
    <dialog title="羁绊有人来投" close={false} width={690} gap={16}>
      <node type="consultant/AdvisorBox" name="advisor" />
      <text name="txtBond" kind="heading" color="gold" width={560} align="center" shrink sample="丰衣足食" />
      <Members />
      <check name="btnAuto" label="其余消息一并知晓" />
      <button name="btnSure" label="任命" />
    </dialog>,
  ),
];
