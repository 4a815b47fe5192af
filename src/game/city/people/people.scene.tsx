/*
 * Lays out the dialogs about the city's people and the row used in their book. The panels find
 * their nodes by the names given here, and numbered names such as boxBody1 are put together in
 * code from a prefix and an index. Settler and Bonus build those repeated parts, so that the
 * numbers stay in step. A name changed here must change in the panel class as well, odd spellings
 * included.
 */
import { scene } from '#scene';

/**
 * One cell of a row in the book, with i from 1 to 4. BuildPeopleItem hides the whole boxBody when
 * there is no kind for it and listens for clicks on it, so all that belongs to a settler must stay
 * inside. The arrow starts at y 178 in a box 186 high and so hangs out below it; BuildPeopleItem
 * gives upper rows a higher zOrder to keep it from being covered by the next row. Four cells of
 * 142 and three gaps of 2 make 574, just within the row's 576.
 */
const Settler = ({ i }: { i: number }) => (
  <box name={`boxBody${i}`} width={142} height={186}>
    <picture src="ui/inset.png" sizeGrid="16,16,16,16" x={4} y={0} width={126} height={150} />
    <figure name={`figure${i}`} size={0.42} x={12} y={6} width={110} height={130} />
    <text
      name={`txtName${i}`}
      y={152}
      width={134}
      x={0}
      align="center"
      size={22}
      bold
      sample="流民"
      shrink
      color="text"
      stroke={0}
    />
    <picture name={`txxCanAvtive${i}`} src="ui/tag-jade.png" sizeGrid="0,16,0,16" x={10} y={110} width={114} height={34}>
      <text text="可入籍" size={20} bold centerX={0} centerY={0} width={104} align="center" shrink />
    </picture>
    <picture name={`imgArrow${i}`} src="people/down.png" x={50} y={178} />
  </box>
);

const Bonus = ({ i }: { i: number }) => (
  <row name={`boxBonus${i}`} width={330} height={36} gap={10}>
    <text name={`txtBonus${i}`} size={22} color="soft" width={190} sample="粮食产速" shrink />
    <text name={`txtValue${i}`} size={22} bold color="jade" width={130} sample="+1%" shrink />
  </row>
);

/**
 * The first name of each scene is the one its class passes to view, so the two must be the same.
 * The book's list takes the first scene as its node, under the name with which BuildPeopleItem is
 * registered. In the dialog for pushes, boxEffect has the size of the box around it, because the
 * crowd is placed by coordinates inside it, and imgTime holds the clock so that both can vanish
 * together when the countdown ends.
 */
export default [
  scene(
    'build/BuildPeopleItem',
    <column width={576} gap={6} align="start">
      <row width={576} height={40} gap={10}>
        <picture src="ui/line.png" sizeGrid="0,40,0,40" width={200} height={6} />
        <text name="txtTitle" bold color="gold" stroke={0} width={156} align="center" sample="九品" />
        <picture src="ui/line.png" sizeGrid="0,40,0,40" width={200} height={6} />
      </row>
      <row width={576} gap={2}>
        {[1, 2, 3, 4].map(i => (
          <Settler i={i} />
        ))}
      </row>
    </column>,
  ),

  scene(
    'build/BuildPeopleUpPanel',
    <dialog title="百姓谱" height={1040}>
      <text text="城中百业兴旺，各路人才便会前来入籍。" size={22} color="soft" />
      <list name="list" fill width={576} gap={16} empty="暂无百姓">
        <node type="build/BuildPeopleItem" />
      </list>
    </dialog>,
  ),

  scene(
    'build/BuildPeopleDetailPanel',
    <dialog title="百姓" gap={16}>
      <row gap={20} width={576} align="start">
        <box ground="inset" width={210} height={250}>
          <figure name="figure" size={0.68} mirrored x={20} y={14} width={170} height={216} />
          <picture name="imgActive" src="ui/tag-jade.png" sizeGrid="0,16,0,16" x={0} y={8} width={90} height={34}>
            <text text="已入籍" size={20} bold centerX={0} centerY={0} width={84} align="center" shrink />
          </picture>
        </box>
        <column align="start" gap={8} width={340}>
          <text name="txtName" size={30} bold width={330} sample="流民" shrink />
          <text name="txtSex" size={22} color="soft" sample="性别:男" />
          <text name="txtGrade" size={22} color="soft" sample="官职:九品" />
          <text name="txtDesc" size={22} width={336} lines={2} />
          <text name="boxNone" text="暂无加成" size={22} color="soft" />
          <Bonus i={1} />
          <Bonus i={2} />
        </column>
      </row>
      <heading text="入籍条件" />
      <condition name="needGrade" />
      <condition name="needPeople" />
      <actions>
        <button name="btnActive" label="入籍" kind="jade" />
      </actions>
    </dialog>,
  ),

  scene(
    'build/BuildPeopleMovePanel',
    <dialog title="迁入速度" gap={20}>
      <row ground="inset" width={576} height={76} justify="between" padding={[0, 20]}>
        <text text="当前速度" />
        <row gap={12}>
          <text name="txtSpeed" size={28} bold width={170} align="right" sample="1/秒" />
          <button name="btnHelpSpeed" src="common/btn_wenhao.png" />
        </row>
      </row>
      <text text="提升住所等级、研发科技、招揽百姓，都能让更多的人前来定居。" width={560} lines={2} color="soft" />
    </dialog>,
  ),

  scene(
    'build/BuildPeopleQuickMovePanel',
    <dialog title="推行迁徙" gap={16}>
      <box width={576} height={250}>
        <picture src="people/road.png" x={0} y={0} />
        <box name="boxEffect" x={0} y={0} width={576} height={250} />
        <picture name="imgTime" src="ui/pill.png" sizeGrid="0,30,0,30" centerX={0} y={12} width={230} height={44}>
          <text name="txtTime" size={24} bold outlined centerX={0} centerY={0} sample="剩余:05:00" />
        </picture>
        <picture name="imgFree" src="ui/tag-red.png" sizeGrid="0,16,0,16" x={0} y={12} width={90} height={36}>
          <text text="免费" size={22} bold outlined stroke={3} centerX={0} centerY={-2} />
        </picture>
      </box>
      <rich name="txtDesc" width={560} size={24} grows />
      <row name="boxPrice" gap={8}>
        <picture src="equipment/102.png" width={44} height={44} />
        <text name="txtPrice" bold width={200} sample="0/20" shrink />
      </row>
      <actions>
        <button name="btnMove" width={320} label="推行" />
      </actions>
    </dialog>,
  ),

  scene(
    'build/BuildPeopleFullPanel',
    <dialog title="人满为患" gap={20}>
      <picture src="people/homeless.png" />
      <text name="txtCount" size={30} bold color="red" width={560} align="center" sample="0人 无家可归" />
      <text text="住所不足，新来的百姓只能露宿街头。升级住所，让他们安顿下来吧。" width={560} lines={2} color="soft" />
      <actions>
        <button name="btnUp" label="升级住所" kind="wood" />
      </actions>
    </dialog>,
  ),
];
