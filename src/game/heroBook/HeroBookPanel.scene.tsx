/*
 * Lays out the dialog for one hero: the figure or a still picture in the middle, rating, job, kind
 * of attack and level at the left, buttons at the right, and below them name, stars, power,
 * attributes and skills. The named nodes are what HeroBookPanel.ts reads from its ui, so a name
 * changed here must change there too. The order of the labels on tabSkills also counts, since the
 * class compares the selected index with 0 and 1.
 */
import { scene } from '#scene';
import { MainAttributes, MainSkills } from '../hero/cardParts';

/**
 * This key must equal the one passed to view() in HeroBookPanel.ts.
 */
export default scene(
  'heroSystem/HeroBookPanel',
  <dialog title="武将图鉴">
    <box width={576} height={400}>
      <picture src="heroSystem/platform.png" centerX={0} bottom={-10} width={340} height={102} />
      <box name="heroBox" x={128} width={320} y={0} height={384} mouseEnabled>
        <figure name="role" size={0.95} centerX={0} bottom={16} anchorX={0.5} anchorY={1} />
        <picture name="imgRole" centerX={0} bottom={16} />
      </box>
      <column x={0} y={0} gap={8} align="start">
        <picture name="imgRating" width={76} height={38} />
        <row gap={8}>
          <picture name="jobIcon" width={44} height={44} />
          <text name="txtJob" size={22} width={80} sample="枪兵" />
        </row>
        <text name="txtAttack" size={22} bold width={120} sample="（物理）" />
        <row gap={8} closes>
          <text text="等级" kind="note" />
          <text name="txtLv" size={22} width={100} shrink sample="100/100" />
        </row>
      </column>
      <column right={0} y={0} gap={12}>
        <button name="btnInfo" src="heroSystem/attributes.png" />
        <button name="btnCommen" src="heroSystem/comment.png" />
      </column>
      <button name="btnLeft" src="ui/left.png" x={0} y={200} />
      <button name="btnRight" src="ui/right.png" right={0} y={200} />
      <box name="boxAct" right={0} bottom={0} width={110} height={110} mouseEnabled visible={false}>
        <cell name="grid" x={0} y={0} mouseEnabled={false} />
      </box>
    </box>
    <row gap={16} width={576}>
      <text name="txtName" size={30} bold fill shrink sample="青龙偃月" />
      <stars name="boxStars" />
      <power name="txtZdl" />
    </row>
    <MainAttributes />
    <tabs name="tabSkills" kind="subtab" labels="战斗技能,内政技能" />
    <MainSkills />
  </dialog>,
);
