/*
 * Lays out two screens: the dialog with what the next level asks for, and the celebration of a
 * level reached. `Need` and `Change` are row templates that build the names of their parts from a
 * prop, so `Pop` yields `txtPop`, `imgPop`, `imgPopFull` and `btnPop`, and row 0 yields `txtOld0`
 * and `txtNew0`. Code reaches the parts by these names, as `ui.btnPop` for example, so a changed
 * prefix breaks its users without a change in the layout.
 */
import { scene } from '#scene';

/** What there is, against what the next level asks for. */
const Need = ({ name, icon, label }: { name: 'Pop' | 'Land'; icon: string; label: string }) => (
  <row ground="row" width={576} height={124} gap={14}>
    <picture src={icon} width={72} height={72} />
    <column align="start" gap={8} fill>
      <row width={330} justify="between">
        <text text={label} bold />
        <rich name={`txt${name}`} size={24} width={230} align="right" />
      </row>
      <box width={330} height={26}>
        <bar name={`img${name}`} kind={name === 'Pop' ? 'blue' : 'jade'} width={330} height={22} x={0} y={2} />
        <picture name={`img${name}Full`} src="ui/tag-jade.png" sizeGrid="0,16,0,16" right={0} y={0} width={70}>
          <text text="已满" size={20} bold color="cream" y={0} width={70} align="center" />
        </picture>
      </box>
    </column>
    <button name={`btn${name}`} small kind="jade" label="获取" width={112} />
  </row>
);

/** One attribute, as it was and as it is now. */
const Change = ({ i }: { i: number }) => (
  <row name={`boxAttr${i}`} width={520} height={44} gap={14}>
    <text name={`txtAttr${i}`} width={170} align="right" color="#e0c796" sample="主公" />
    <text name={`txtOld${i}`} width={110} align="center" sample="0" />
    <picture src="main/rise.png" />
    <text name={`txtNew${i}`} width={130} size={26} bold color="#a9e88a" sample="0" />
  </row>
);

/**
 * `boxLv` is anchored in its middle, so a change of its scale leaves the centre where it is; the
 * crest of 110 sits at x = 5 to be centred in the 120. Five rows are laid out for attributes,
 * numbered 0 to 4, and code that fills them must keep to these numbers.
 */
export default [
  scene(
    'main/MainLevelInfoPanel',
    <dialog title="晋升条件" gap={16}>
      <rich name="txtCond" align="center" size={24} />
      <Need name="Pop" icon="equipment/913.png" label="人口" />
      <Need name="Land" icon="equipment/918.png" label="领土" />
    </dialog>,
  ),
  scene(
    'rolelvup/RoleLvupPanel',
    <page>
      <box name="box" centerX={0} centerY={-40} width={720} height={660} mouseEnabled>
        <picture src="commonpanel/rays.png" x={0} y={-90} />
        <picture name="bg" src="common/bg_alert4.png" sizeGrid="40,0,40,0" x={0} y={170} width={720} height={420} />
        <box name="boxAni" x={0} y={0} width={0} height={0} />
        <box name="boxLv" x={300} y={262} width={120} height={110} anchorX={0.5} anchorY={0.5}>
          <picture src="main/crestsmall.png" x={5} y={0} />
          <text name="txtLv" width={120} y={26} align="center" size={44} bold color="#ffe27a" sample="0" />
        </box>
        <column y={384} gap={4}>
          {[0, 1, 2, 3, 4].map(i => (
            <Change i={i} />
          ))}
        </column>
        <text name="txtGoOn" text="点击任意处继续" kind="note" y={604} width={720} align="center" />
      </box>
    </page>,
  ),
];
