/*
 * Lays out three dialogs of the hall: its learning, the celebration of a new level, and the
 * rescued people with their flags. The panels in this folder find the nodes by name, so the names
 * here and there have to change together.
 */
import { scene } from '#scene';

/**
 * One picture with a class name and a share below it. The caller passes all three node names
 * because a list row holds two of these, one for now and one for the next level, and their names
 * must differ.
 */
const Share = ({ picture, name, share }: { picture: string; name: string; share: string }) => (
  <row gap={8}>
    <picture name={picture} width={52} height={52} />
    <column width={110} gap={0} align="start">
      <text name={name} size={24} bold outlined width={110} shrink sample="进士" />
      <text name={share} size={22} width={110} sample="35%" />
    </column>
  </row>
);

/**
 * The list has five rows for the five shares that the server sends. The second Share sits inside
 * boxNext so that draw can hide the whole half at once. In the celebration, boxAni stands at 240,
 * 45, the middle of its 480 by 90 box, and imgTitle is anchored at its own middle, so that the
 * effect and the shrinking title share one centre. In the rescue dialog txtFlags is what the
 * player holds and txtGain what collecting adds.
 */
export default [
  scene(
    'consultant/ConsultantXueShiPanel',
    <dialog title="学识" width={690} gap={14}>
      <row width={606} justify="between">
        <text name="txtNow" bold width={280} shrink sample="当前学识10级" />
        <text name="txtNext" bold color="jade" width={280} align="right" shrink sample="下一等级11级" />
      </row>
      <list name="list" rows={5} gap={8} width={606}>
        <row ground="row" width={606} height={92} justify="between">
          <Share picture="imgNow" name="txtName" share="txtShare" />
          <picture src="ui/toward.png" width={44} height={36} />
          <row name="boxNext">
            <Share picture="imgNext" name="txtNextName" share="txtNextShare" />
          </row>
        </row>
      </list>
      <column ground="inset" width={606} gap={10}>
        <rich name="txtNeed" width={560} height={34} size={24} align="center" />
        <row gap={10} closes>
          <money name="moneyItem" />
          <text text="消耗" color="soft" />
          <picture name="imgCost" width={44} height={44} />
          <text name="txtCost" bold width={100} sample="1000" />
        </row>
      </column>
      <button name="btnUp" label="提升学识" />
    </dialog>,
  ),

  scene(
    'consultant/ConsultantXueShiUpPanel',
    <dialog close={false} width={600} gap={26} padding={[70, 42, 60, 42]}>
      <box width={480} height={90}>
        <box name="boxAni" x={240} y={45} />
        <picture
          name="imgTitle"
          src="ui/title.png"
          sizeGrid="0,110,0,110"
          centerX={0}
          centerY={0}
          width={380}
          height={64}
          anchorX={0.5}
          anchorY={0.5}
        >
          <text text="学识提升" kind="title" outlined stroke={5} width={380} align="center" centerY={-3} />
        </picture>
      </box>
      <row gap={30}>
        <text name="txtOld" kind="title" width={130} align="right" sample="10级" />
        <picture src="ui/toward.png" width={56} height={46} />
        <text name="txtNew" kind="title" color="jade" width={130} sample="11级" />
      </row>
      <text kind="note" text="更高学识的贤士愿意前来" color="soft" />
    </dialog>,
  ),

  scene(
    'consultant/ConsultantJiJiuPanel',
    <dialog title="急救" gap={20}>
      <text text="救治百姓，每百人赠一面聚贤旗" color="soft" width={540} align="center" shrink />
      <row ground="inset" width={576} height={150} justify="around">
        <column gap={8}>
          <picture src="consultant/people.png" width={64} height={64} />
          <text name="txtPeople" bold width={200} align="center" shrink sample="12345" />
        </column>
        <picture src="ui/toward.png" width={56} height={46} />
        <column gap={8}>
          <picture name="imgFlag" width={64} height={64} />
          <row gap={8}>
            <text name="txtFlags" bold width={90} align="right" shrink sample="1234" />
            <text name="txtGain" bold color="jade" width={90} sample="+12" />
          </row>
        </column>
      </row>
      <button name="btnGet" kind="jade" label="领取" />
    </dialog>,
  ),
];
