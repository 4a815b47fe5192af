/*
 * Lays out the hero's rune tab: two places side by side, and a row of buttons below. Within a
 * place, the skills, the text for no skills and the lock box overlap, so the script has to choose
 * which are visible.
 */
import { scene } from '#scene';

/** One of the two places, with all that its rune does. */
const Place = ({ place }: { place: number }) => (
  <box ground="inset" width={328} height={370}>
    <slot name={`grid${place}`} x={14} y={14} />
    <text name={`txtName${place}`} bold x={140} y={14} width={176} shrink />
    <attrs name={`attrs${place}`} x={136} y={48} width={184} count={3} size={20} />
    <box name={`boxSkill${place}`} x={10} y={196} width={308} height={122}>
      {[0, 1, 2].map(i => (
        <skill name={`skill${place}${i}`} x={10 + 100 * i} y={0} />
      ))}
    </box>
    <text name={`txtNoSkill${place}`} text="暂无技能" color="soft" centerX={0} y={240} />
    <box name={`boxLock${place}`} x={10} y={170} width={308} height={180}>
      <text name={`txtLock${place}`} color="soft" lines={2} width={280} align="center" centerX={0} centerY={0} />
    </box>
  </box>
);

/**
 * Two places of 328 with a gap of 16 fill the width of 672 exactly. The place's number is part of
 * each name, and a skill cell has two: skill12 is the third cell of place 1.
 */
export default scene(
  'fuwen/HeroFuWenPanel',
  <page on="sheet" width={672} height={474}>
    <column fill justify="between">
      <row gap={16}>
        {[0, 1].map(place => (
          <Place place={place} />
        ))}
      </row>
      <row gap={12}>
        <button name="btnRule" src="common/btn_wenhao.png" />
        <button name="btnPre" kind="wood" small width={132} label="技能" />
        <button name="btnMix" kind="wood" small width={132} label="合成" />
        <button name="btnPut" kind="jade" small width={150} label="一键镶嵌" />
        <button name="btnTrain" kind="red" small width={132} label="培养" />
      </row>
    </column>
  </page>,
);
