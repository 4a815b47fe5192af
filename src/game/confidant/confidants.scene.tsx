/*
 * Declares the layouts of four dialogs: the list, the details of one confidant, the table of
 * talents by level, and the wishes. The panels find their nodes by `name`, so a name here and its
 * use there must change together. Numbered nodes come from `map` and count from 1, to fit lookups
 * such as `boxHead${place}`. Where a dialog has two states, both blocks are declared and the less
 * usual one starts hidden, so that the code just switches `visible`.
 */
import { scene } from '#scene';

/**
 * The badge shared by the details and the wishes. `showRating` sets its picture and word, so both
 * names must stay. The word lies inside the picture and moves with it, and it shrinks to fit its
 * 100 pixels. The ribbon's source is just a first value, replaced once a rating is known. One
 * scene may hold it once, since a second would repeat the names.
 */
const Rating = () => (
  <picture name="imgRating" src="confidant/rating1.png" width={130} height={44}>
    <text name="txtRating" size={22} bold outlined x={15} width={100} shrink align="center" centerY={-1} sample="良友" />
  </picture>
);

/**
 * In the list, 606 less a padding of 18 on both sides leaves 570, enough for two columns: the
 * second card starts at 296 and ends at 296 + 268 = 564. The heading sits inside the scroll area
 * with the cards, because its height depends on how many stand above it. The details have four
 * cells, one for each gift the server knows, and the wishes have five heads, one for each wish.
 * `btnGet`, `btnGo` and `txtWon` share one spot, so the code must leave a single one visible.
 */
export default [
  scene(
    'confidant/ConfidantPanel',
    <dialog title="知己" help="btnHelp" width={690} height={1060} gap={14}>
      <row width={576} justify="between">
        <filters name="troops" by="army" all strict />
        <button name="btnGift" src="heroSystem/gift.png" visible={false}>
          <text name="txtGift" size={20} bold x={-6} y={46} width={76} align="center" shrink />
        </button>
      </row>
      <box ground="inset" width={606} fill padding={[12, 18, 12, 18]}>
        <scroll name="panelList" fill>
          <picture name="imgTag" src="ui/heading.png" sizeGrid="0,90,0,90" x={75} y={0} width={420} height={44}>
            <text text="尚未结识" bold color="text" stroke={0} width={420} align="center" centerY={0} />
          </picture>
        </scroll>
      </box>
      <button name="btnWishes" kind="wood" label="知己心愿">
        <dot name="redWishes" />
      </button>
    </dialog>,
  ),

  scene(
    'confidant/ConfidantDetailPanel',
    <dialog title="知己" help="btnHelp" width={690} gap={10}>
      <box width={606} height={360}>
        <picture name="imgBg" x={0} y={0} width={606} height={360} />
        <figure name="figure" size={0.95} x={90} bottom={22} anchorX={0.5} anchorY={1} />
        <column x={330} y={26} width={256} gap={14} align="start">
          <text name="txtName" kind="heading" outlined stroke={5} width={250} shrink sample="沈青荷" />
          <Rating />
          <column ground="plate" width={256}>
            <attrs name="attrs" count={2} width={220} />
          </column>
        </column>
      </box>
      <column ground="heading" height={40} justify="center">
        <text name="txtTalents" size={24} bold color="text" width={126} align="center" shrink sample="知己天赋" />
      </column>
      <column ground="inset" width={606} gap={6} align="start">
        {[1, 2, 3].map(index => (
          <rich name={`txtTalent${index}`} width={570} height={32} size={24} />
        ))}
      </column>
      <column name="boxWon" width={606} gap={12}>
        <row gap={12}>
          <picture src="confidant/heart.png" width={40} height={40} />
          <text name="txtLv" size={28} bold width={52} sample="100" />
          <box width={470} height={34}>
            <progress name="barExp" kind="red" x={0} y={6} width={470} />
            <text name="txtExp" size={20} bold outlined width={470} align="center" centerY={0} sample="100/1000" />
          </box>
        </row>
        <row gap={26}>
          {[1, 2, 3, 4].map(index => (
            <cell name={`cell${index}`} />
          ))}
        </row>
        <row gap={30}>
          <check name="btnTen" label="一次赠十份" />
          <button name="btnUp" kind="red" label="送礼" />
        </row>
      </column>
      <column name="boxLocked" width={606} gap={18} visible={false}>
        <text name="txtWay" color="soft" width={560} lines={2} align="center" sample="完成知己心愿，或开启红颜锦囊" />
        <button name="btnGo" label="前往结识" />
      </column>
    </dialog>,
  ),

  scene(
    'confidant/ConfidantAttrAddPanel',
    <dialog title="天赋一览" width={690}>
      <list name="list" rows={8} gap={8} width={606}>
        <row ground="row" width={606} height={110} gap={14}>
          <column width={180} gap={4} align="start">
            <text name="txtLv" bold width={180} shrink sample="好感100级" />
            <picture name="imgReached" src="grid/image_gou.png" width={34} height={34} />
          </column>
          <column fill gap={2} align="start">
            {[1, 2, 3].map(index => (
              <text name={`txtTalent${index}`} size={22} fill shrink sample="全城产速 12%" />
            ))}
          </column>
        </row>
      </list>
    </dialog>,
  ),

  scene(
    'confidant/ConfidantTaskPanel',
    <dialog title="知己心愿" width={690} gap={16}>
      <row gap={14} height={118}>
        {[1, 2, 3, 4, 5].map(index => (
          <box name={`boxHead${index}`} width={104} height={112} mouseEnabled>
            <picture src="ui/headground.png" x={2} y={6} width={100} height={100} />
            <picture name={`imgHead${index}`} x={6} y={10} width={92} height={92} />
            <picture name={`imgChosen${index}`} src="ui/headlight.png" x={-6} y={-2} width={116} height={116} />
            <dot name={`red${index}`} />
          </box>
        ))}
      </row>
      <column name="boxTask" gap={16} width={606}>
        <box width={606} height={360}>
          <picture src="confidant/heroBg/1.jpg" x={0} y={0} width={606} height={360} />
          <figure name="figure" size={0.95} centerX={0} bottom={24} anchorX={0.5} anchorY={1} />
          <text name="txtName" kind="heading" outlined stroke={5} x={20} y={18} width={300} shrink sample="沈青荷" />
          <box x={20} y={64}>
            <Rating />
          </box>
        </box>
        <column ground="inset" width={606}>
          <rich name="txtTask" width={570} height={36} size={24} align="center" />
        </column>
        <box width={606} height={76}>
          <button name="btnGet" kind="jade" label="结识" centerX={0} y={0} />
          <button name="btnGo" kind="wood" label="前往" centerX={0} y={0} />
          <text name="txtWon" text="已经结识" color="jade" bold width={300} align="center" centerX={0} centerY={0} />
        </box>
      </column>
      <box name="boxNone" width={606} height={400} visible={false}>
        <nothing name="nothing" text="暂无心愿" centerX={0} centerY={0} visible />
      </box>
    </dialog>,
  ),
];
