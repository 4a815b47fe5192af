/*
 * Lays out the view of one weapon: a band with its cell and name, a row for its present wearer,
 * the skills and the button that gives it to the hero. The nodes inside `Skills` are filled by
 * `showSkills`, which gets the whole `ui`.
 */
import { scene } from '#scene';
import { Skills } from './parts';

export default scene(
  'shenbing/ShenbingDetail',
  <page>
    <frame name="box" width={640} gap={18} padding={[50, 32, 36, 32]}>
      <box width={576} height={134}>
        <picture name="title" src="common/Tips_bg_4.png" sizeGrid="30,30,30,30" x={0} y={0} width={576} height={134} />
        <cell name="grid" x={14} y={12} />
        <text name="txtName" x={142} y={48} width={400} size={30} bold outlined shrink />
      </box>
      <row name="boxHero" ground="plate" width={576} height={120} gap={18}>
        <cell name="hero" scaleX={0.85} scaleY={0.85} />
        <rich name="txtHeroName" width={360} size={24} color="#ffe080" stroke={2} strokeColor="#9f4827" />
      </row>
      <Skills width={560} />
      <button name="btnDo" kind="jade" label="佩戴" width={260} />
    </frame>
  </page>,
);
