/*
 * Lays out the controls on one sheet: tabs, buttons, choices, inputs and progress bars. Controls
 * with a name get their state from the ControlsGallery panel; the others show what is written
 * here. A disabled twin stands beside several of them for comparison.
 */
import { scene } from '#scene';

/**
 * Kind and label of each line of buttons. "as const" keeps the kinds as literal types, where a
 * plain array would widen them to string.
 */
const buttons = [
  ['red', '升级'],
  ['wood', '整理'],
  ['jade', '领取'],
  ['gold', '购买'],
] as const;

/**
 * The tabs are lifted by 48 above their place in the sheet, and the top padding of 68 leaves the
 * room for that. In the digits, sheet lists the characters of the picture, so value may use only
 * those: "+1280万" does.
 */
export default scene(
  'gallery/ControlsGallery',
  <fullscreen title="控件" help="btnHelp" padding={[68, 0, 0, 0]}>
    <column ground="sheet" fill gap={14}>
      <tabs name="tabs" y={-48} width={640} labels="培养,升星,兵符,战法" />
      {buttons.map(([kind, label]) => (
        <row justify="between">
          <button kind={kind} label={label} />
          <button kind={kind} label={label} disabled />
          <button kind={kind} label={label} small>
            <dot />
          </button>
        </row>
      ))}
      <row justify="between">
        <button kind="gold" width={220}>
          <row centerX={0} y={14} gap={6}>
            <picture src="equipment/102.png" width={40} height={40} />
            <text text="1280" />
          </row>
        </button>
        <button src="ui/left.png" />
        <button src="ui/right.png" />
        <button src="ui/minus.png" />
        <button src="ui/plus.png" disabled />
      </row>
      <heading text="选择" />
      <tabs name="tabKinds" kind="subtab" labels="全部,步兵,骑兵,弓兵" />
      <row justify="between">
        <radios name="radios" labels="主城,封地" />
        <check name="checkOn" label="自动战斗" />
        <check label="跳过动画" disabled />
      </row>
      <heading text="输入" />
      <row>
        <input prompt="请输入名号" fill />
        <input name="inputName" fill />
      </row>
      <input prompt="请输入宣言" lines={2} />
      <row gap={30}>
        <slider name="slider" fill />
        <digits src="fontclip/gold.png" sheet="0123456789+-x/.万亿" value="+1280万" width={210} />
      </row>
      <heading text="进度" />
      <grid columns={2} gap={24} rowGap={14}>
        <progress name="bar0" width={318} />
        <progress name="bar1" kind="red" width={318} />
        <progress name="bar2" kind="gold" width={318} />
        <progress name="bar3" kind="blue" width={318} />
      </grid>
    </column>
  </fullscreen>,
);
