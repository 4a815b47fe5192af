/*
 * Lays out the dialog for the rules of automatic selection, with small components for the parts
 * that repeat. The names given to nodes are the contract with the panel class, which finds its
 * buttons, labels, ticks and locks by them; renaming one here means renaming it there. Texts that
 * depend on the player's options are filled in by that class, and the samples only stand in for
 * them here.
 */
import { scene } from '#scene';

const Lock = ({ name }: { name: string }) => <picture name={name} src="ui/lock.png" width={36} height={40} />;

/**
 * A check box with its label. Only options that can be locked pass `lock`, the name under which
 * the panel shows or hides the picture.
 */
const Option = ({ name, label, lock }: { name: string; label: string; lock?: string }) => (
  <row width={268} height={54} gap={4} justify="start" closes>
    <check name={name} label={label} />
    {lock && <Lock name={lock} />}
  </row>
);

/**
 * A button that opens a list and shows the present choice. Its text is 24 narrower than the
 * button, so a width of 134 leaves 110, and longer texts shrink. Four of them with gaps of 8 take
 * 560 and fit a row of 570.
 */
const Choice = ({ name, text, width = 134 }: { name: string; text: string; width?: number }) => (
  <button name={name} small kind="wood" width={width}>
    <text name={text} size={22} bold outlined width={width - 24} align="center" shrink sample="空" />
  </button>
);

/**
 * One of the two ways to join the stop conditions. The whole row takes the click, and the tick is
 * a picture of its own that the panel shows or hides. At 36 wide and placed at 4 it sits in the
 * middle of the 44 field.
 */
const Join = ({ name, tick, text }: { name: string; tick: string; text: string }) => (
  <row name={name} width={200} height={54} gap={8} mouseEnabled>
    <box width={44} height={44}>
      <picture src="ui/field.png" sizeGrid="20,20,20,20" x={0} y={0} width={44} height={44} />
      <picture name={tick} src="grid/image_gou.png" x={4} y={4} width={36} height={36} />
    </box>
    <text text={text} width={140} shrink />
  </row>
);

/**
 * Numbered names count from 1, while the panel's slots count from 0. `boxChoice` comes last, is
 * hidden at first and serves all the choice buttons. In it `boxClose` lies under the plate and the
 * list, so that a click beside them closes the choice. The box in the list is the pattern for its
 * rows.
 */
export default scene(
  'consultant/ConsultantAutoSelectPanel',
  <dialog title="自动选拔" width={690} gap={12}>
    <column ground="inset" width={606} gap={10}>
      <row width={570} justify="between">
        <text text="留用学识" width={170} shrink />
        <Choice name="btnSelectLevel" text="txtCurType" width={240} />
      </row>
      <row width={570} justify="between">
        <Option name="btnCnt" label="每次选拔人数" />
        <Choice name="btnSelectCnt" text="txtCurCnt" />
      </row>
      <row width={570} justify="start">
        <Option name="btnSpeed" label="加快选拔" lock="imgSuoSpeed" />
      </row>
    </column>
    <heading text="遇到以下幕僚时由我定夺" />
    <column ground="inset" width={606} gap={8}>
      <row width={570} justify="between">
        <Option name="btnStop1" label="威望提升" />
        <Option name="btnStop2" label="产值或实力提升" />
      </row>
      <row width={570} justify="around">
        <Join name="imgAnd" tick="imgGou1" text="同时满足" />
        <Join name="imgOr" tick="imgGou2" text="满足其一" />
      </row>
      <line />
      <row width={570} justify="start">
        <Option name="btnHero" label="只要有关武将" lock="imgSuoHero" />
      </row>
      <row gap={8}>
        {[1, 2, 3, 4].map(index => (
          <Choice name={`btnSelectHero${index}`} text={`txtCurHero${index}`} />
        ))}
      </row>
      <row width={570} justify="between">
        <Option name="btnBuild" label="只要有关资源" lock="imgSuoBuild" />
        <row gap={8}>
          {[1, 2].map(index => (
            <Choice name={`btnSelectBuild${index}`} text={`txtCurBuild${index}`} />
          ))}
        </row>
      </row>
      <row width={570} justify="start">
        <Option name="btnPer" label="只要百分比加成" lock="imgSuoPer" />
      </row>
    </column>
    <rich name="txtHint" width={600} height={32} size={22} align="center" />
    <button name="btnBegin" label="开始" />
    <box name="boxChoice" x={0} y={0} width={690} height={900} visible={false} zOrder={5}>
      <box name="boxClose" x={0} y={0} width={690} height={900} mouseEnabled />
      <picture src="ui/plate.png" sizeGrid="18,18,18,18" x={175} y={120} width={340} height={620} />
      <list name="listChoice" x={191} y={138} width={308} height={584} gap={6}>
        <box width={308} height={64} mouseEnabled>
          <picture src="ui/line.png" x={0} y={60} width={308} />
          <text name="txtChoice" size={26} bold outlined x={30} y={14} width={248} align="center" shrink sample="进士及以上" />
          <picture name="imgSuo" src="ui/lock.png" x={262} y={10} width={36} height={40} />
        </box>
      </list>
    </box>
  </dialog>,
);
