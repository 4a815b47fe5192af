/*
 * Lays out the weapon panel: the row of weapons with its paging buttons on top, the chosen weapon
 * over its scenery in the middle, and a box for skills or costs at the bottom. `boxDetail` starts
 * hidden and is shown by the panel when a weapon is chosen, so no empty fields are seen while the
 * list is awaited. Many nodes share one place, and the panel's code picks among them by visibility
 * alone. The names are what that code reaches the nodes by, so renaming one means changing both.
 */
import { scene } from '#scene';
import { Skills } from './parts';

/**
 * Ten empty stars lie beneath ten filled ones at the same places. The filled ones are named star1
 * to star10, and `showLevel` counts through just these names, so it must change along with this
 * number. At 30 apart, ten of them take up the 300 of `boxstar`.
 */
const STARS = 10;

/** Over the scenery. */
const Side = ({ name, label, dot }: { name: string; label: string; dot?: string }) => (
  <button name={name} kind="wood" small width={144}>
    <text text={label} width={120} align="center" size={24} shrink />
    {dot && <dot name={dot} visible={false} />}
  </button>
);

/**
 * In the lower box, `panelSkills`, `boxNeed`, `boxLvUp`, `btnActive` and `lvMax` overlap: a
 * sleeping weapon shows material and wake button, a woken one its skills, its refining cost or the
 * note on the top level. `boxEffect` and `boxWeapon` have no size, as they only give effects a
 * point to be drawn at. The timeline lifts `boxWeapon` from 202 to 188 and back within 90 frames,
 * three seconds at a rate of 30. It is played in a loop, so its first and last value must be
 * equal, or the weapon would jump.
 */
export default scene(
  'shenbing/ShenbingPanel',
  <page on="sheet" width={672} height={1076}>
    <column x={0} right={0} y={-6} bottom={0} gap={12}>
      <box width={660} height={120}>
        <button name="btnLeft" src="ui/left.png" x={0} y={26} />
        <list name="heroList" horizontal gap={4} x={66} y={0} width={528} height={120}>
          <box width={102} height={120}>
            <cell name="cell" x={3} y={12} scaleX={0.87} scaleY={0.87} />
          </box>
        </list>
        <button name="btnRight" src="ui/right.png" right={0} y={26} />
      </box>
      <column name="boxDetail" width={672} fill gap={12} visible={false}>
        <box width={672} fill clip>
          <picture src="smithy/shenbing_bg.jpg" centerX={0} centerY={0} />
          <box name="boxEffect" centerX={0} centerY={0} width={0} height={0} />
          <box name="imgCenter" centerX={0} centerY={-20} width={300} height={300}>
            <picture name="imgWeapon" x={0} y={0} width={300} height={300} />
            <box name="boxWeapon" x={150} y={202} width={0} height={0} scaleX={1.4} scaleY={1.4} />
            <picture name="imgZl" src="grid/image_lock1.png" centerX={0} centerY={40} />
          </box>
          <column y={14} width={420} gap={4}>
            <text name="txtName" kind="title" outlined stroke={5} width={420} align="center" shrink />
            <row ground="pill" gap={18} height={44} width={320} justify="center">
              <text name="txtLv" bold width={90} align="right" sample="Lv.60" />
              <power name="txtZdl" />
            </row>
            <box name="boxstar" width={300} height={30}>
              {Array.from({ length: STARS }, (_, i) => (
                <picture src="grid/image_xingxing0.png" x={i * 30} y={2} width={26} height={26} />
              ))}
              {Array.from({ length: STARS }, (_, i) => (
                <picture name={`star${i + 1}`} src="grid/image_xingxing.png" x={i * 30} y={2} width={26} height={26} />
              ))}
            </box>
          </column>
          <column x={14} y={140} gap={12} closes>
            <Side name="btnStar" label="升星" dot="redStar" />
            <Side name="btnHun" label="兵魂" dot="redHun" />
            <Side name="btnAttr" label="总属性" />
          </column>
          <button name="btnHelp" src="common/btn_wenhao.png" right={14} y={14} />
          <column right={14} y={96} width={150} gap={8} closes>
            <column name="boxHero" width={150} gap={6}>
              <cell name="hero" />
              <rich
                name="txtHeroName"
                width={150}
                height={54}
                align="center"
                size={20}
                color="#ffe080"
                stroke={4}
                strokeColor="ink"
              />
            </column>
            <button name="btnPutOn" kind="jade" small label="佩戴" width={144} />
            <button name="btnChange" kind="wood" small label="更换" width={144} />
            <button name="btnPutOff" kind="wood" small label="卸下" width={144} />
          </column>
          <column name="attr" ground="plate" closes bottom={10} centerX={0} width={640}>
            <attrs name="attrs" columns={2} count={6} width={600} />
          </column>
        </box>
        <box ground="inset" width={672} height={300}>
          <text name="txtTitle" kind="heading" x={16} y={14} sample="激活材料" />
          <button name="btnMain" kind="wood" small right={12} y={4} width={144}>
            <text name="txtMain" text="精炼" width={120} align="center" size={24} shrink />
            <dot name="redMain" visible={false} />
          </button>
          <scroll name="panelSkills" x={16} y={76} width={640} height={212}>
            <Skills width={620} />
          </scroll>
          <column name="boxNeed" x={60} y={84} width={200} gap={8}>
            <cell name="needCailiao" />
            <text name="txtNeed" bold width={200} align="center" sample="10/10" />
          </column>
          <column name="boxLvUp" x={290} y={84} width={340} height={160} justify="center" gap={18}>
            <row gap={8}>
              <picture name="imgCoin" width={44} height={44} />
              <text name="txtCoin" bold width={160} sample="12万" />
            </row>
            <button name="btnLvUp" kind="red" label="神兵精炼" width={300}>
              <dot name="btnLvUpRed" visible={false} />
            </button>
          </column>
          <button name="btnActive" kind="red" label="激活" x={310} y={130} width={300}>
            <dot name="redActive" visible={false} />
          </button>
          <text name="lvMax" kind="heading" color="gold" text="已满级" centerX={0} y={150} />
        </box>
      </column>
    </column>
    <timeline name="ani1" rate={30}>
      <track node="boxWeapon" ease="sineInOut" y={{ 0: 202, 45: 188, 90: 202 }} />
    </timeline>
  </page>,
);
