/*
 * Lays out three ways to choose a count: by buttons and a field, by a slider, and by a knob that
 * is dragged. All of them name their buttons btnReduce and btnAdd and their count txtCnt, so that
 * shared code can work with each. In the first two txtCnt is an input for digits, while in the
 * last it is a text that cannot be typed into.
 */
import { scene } from '#scene';

/**
 * Shared by the first two layouts, so the names stay the same in both; the third writes its
 * buttons out, as it needs them at fixed places and sizes.
 */
const Less = () => <button name="btnReduce" src="ui/minus.png" />;
const More = () => <button name="btnAdd" src="ui/plus.png" />;

export default [
  scene(
    'component/NumberStepper',
    <row gap={8}>
      <button name="btnAutoReduce" src="ui/least.png" />
      <Less />
      <box>
        <picture name="imgCenter" src="ui/field.png" sizeGrid="20,20,20,20" centerX={0} width={154} height={60} />
        <input name="txtCnt" bare centerX={0} width={154} align="center" size={24} bold restrict="0-9" type="number" />
      </box>
      <More />
      <button name="btnAutoAdd" src="ui/most.png" />
    </row>,
  ),
  scene(
    'component/NumberStepper1',
    <column gap={4}>
      <input name="txtCnt" bare width={430} height={36} align="center" color="text" restrict="0-9" type="number" />
      <row gap={12}>
        <Less />
        <box width={300} height={44}>
          <picture src="ui/track.png" sizeGrid="0,12,0,12" centerX={0} centerY={0} width={300} />
          <picture name="slider" src="ui/track-gold$bar.png" sizeGrid="0,12,0,12" x={0} centerY={0} width={22} />
          <slider name="hslider" src="ui/knob.png" x={0} width={300} />
        </box>
        <More />
      </row>
    </column>,
  ),
  // The places of the knob and of what follows it are those that the code reckons with.
  scene(
    'component/NumberStepperDrag',
    <box width={406} height={54}>
      <button name="btnReduce" src="ui/minus.png" x={0} y={0} width={54} height={54} />
      <picture src="ui/track.png" sizeGrid="0,12,0,12" x={59} centerY={0} width={277} />
      <picture name="bar" src="ui/track-gold$bar.png" sizeGrid="0,12,0,12" x={59} centerY={0} width={277} />
      <picture name="dragPoint" src="ui/grip.png" x={59} centerY={0} />
      <button name="btnAdd" src="ui/plus.png" x={352} y={0} width={54} height={54} />
      <text name="txtCnt" x={72} y={-23} width={250} align="center" size={22} color="text" stroke={0} sample="0" shrink />
    </box>,
  ),
];
