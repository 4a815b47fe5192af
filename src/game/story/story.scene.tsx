/*
 * Lays out the screens of the opening story. Each scene is registered under the path that a panel
 * passes to view, and the names on its boxes, texts and buttons are what the panel reads from
 * this.ui, so a name can't be changed here alone. Boxes of width and height 0 are anchors: the
 * panel plays an effect in them, and their x and y say where it stands. Blocks that occur more
 * than once within a screen are small components that take the names of their changing parts as
 * properties.
 */
import { scene } from '#scene';

/**
 * One of the two choices in ChangeName1st. The number goes into the names of the marks: sex 1
 * gives imgSelect1 and imgGou1, which selectSex shows or hides, so it has to agree with MAN and
 * WOMAN there. Both marks come after the portrait and lie over it. The portrait of 120 stands 15
 * from each edge of the 150 box, and the frame of 142 stands 4 from each edge.
 */
const Sex = ({ sex, name, src }: { sex: 1 | 2; name: string; src: string }) => (
  <box name={name} width={150} height={150} mouseEnabled>
    <picture src={src} x={15} y={15} width={120} height={120} />
    <picture name={`imgSelect${sex}`} src="ui/chosen.png" sizeGrid="20,20,20,20" x={4} y={4} width={142} height={142} />
    <picture name={`imgGou${sex}`} src="grid/image_gou.png" right={2} bottom={2} />
  </box>
);

/**
 * One party's plate above the debate. Only text is shown as it is given; value and bar are the
 * names under which the number and the bar are reached, and kind picks the colour of the bar.
 */
const Side = ({ text, value, bar, kind }: { text: string; value: string; bar: string; kind: 'jade' | 'red' }) => (
  <column ground="plate" width={220} gap={4}>
    <row closes gap={10}>
      <text text={text} size={22} bold />
      <text name={value} size={22} bold sample="10000" />
    </row>
    <bar name={bar} kind={kind} width={146} height={20} />
  </column>
);

/**
 * One row of what the army needs. Here value is the name of the right-hand text, which write in
 * DefetInfoPanel fills and colours, for example as (100/80). That text has a fixed width of 160
 * and the label takes up the rest of the row.
 */
const Supply = ({ text, value }: { text: string; value: string }) => (
  <row ground="row" width={576} height={72} gap={14}>
    <text text={text} bold fill />
    <text name={value} bold width={160} align="right" sample="(100/80)" shrink />
  </row>
);

/**
 * DefetPanel needs no content, because the film plays above it. QuestionPanel and NpcBattlePanel
 * have close set to false, as the story goes on through their buttons. The words written into
 * NpcBattlePanel show until a guide step brings its own, and the label of btnBegin is replaced on
 * every opening. In the film, imgShot is anchored at its middle, so growing to 1.12 takes it from
 * 720 to 806.4 evenly on all sides, and the clipped box cuts off the 43.2 that stick out on each.
 * btnSkip stands outside the box that fades.
 */
export default [
  scene(
    'guide/ChangeName1st',
    <page mouseEnabled>
      <picture src="guide/village.jpg" centerX={0} centerY={0} width={720} height={1680} />
      <box name="boxNiao" x={360} y={180} width={0} height={0} />
      <column x={0} y={70} width={720}>
        <text text="乱世已至，报上名来" size={40} bold color="#ffe9a8" stroke={6} />
      </column>
      <box centerX={0} centerY={-90} width={720} height={560}>
        <box name="boxAni" x={360} y={330} width={0} height={0} />
        <box name="boxRole" x={160} y={0} width={400} height={540}>
          <figure name="role" x={0} y={0} width={400} height={540} size={1.35} />
        </box>
      </box>
      <column ground="sheet" x={0} right={0} bottom={0} height={430} gap={20} padding={[30, 60, 30, 60]}>
        <row gap={40} justify="center">
          <Sex sex={1} name="boxNan" src="guide/man.png" />
          <Sex sex={2} name="boxNv" src="guide/woman.png" />
        </row>
        <row gap={14} width={560}>
          <input name="txtInput" prompt="请输入名号" maxChars={14} fill />
          <button name="btnRadom" src="roleInfo/dice.png" width={64} height={64} />
        </row>
        <actions>
          <button name="btnSure" label="踏上征途" width={300} />
        </actions>
      </column>
    </page>,
  ),

  scene(
    'guide/ArguePanel',
    <page>
      <box name="boxFull" x={0} y={0} right={0} bottom={0} mouseEnabled>
        <row x={30} y={120} width={660} justify="between">
          <Side text="主公" value="txtMy" bar="imgMy" kind="jade" />
          <text name="txtTime" size={60} bold color="#ffe27a" stroke={8} width={100} align="center" />
          <Side text="众人" value="txtEnemy" bar="imgEnemy" kind="red" />
        </row>
        <box name="boxMy" x={20} centerY={70} width={300} height={300}>
          <figure name="role" x={0} y={0} width={300} height={300} size={0.9} />
        </box>
        <box name="boxEnemy" x={470} centerY={-90} width={200} height={300} />
        <box name="boxAttack" centerX={0} bottom={150} width={300} height={100} mouseEnabled>
          <button label="据理力争" mouseEnabled={false} x={0} y={0} width={300} height={92} />
        </box>
        <box name="boxBegin" x={0} y={0} right={0} bottom={0} mouseEnabled>
          <column ground="paper" centerX={0} centerY={230} width={480} padding={[30, 30, 34, 30]} gap={10}>
            <text text="点击开始舌战" size={34} bold />
            <text text="连续点击“据理力争”，驳倒众人" size={24} color="soft" />
          </column>
        </box>
      </box>
    </page>,
  ),

  scene(
    'guide/ArgueWinPanel',
    <page>
      <box name="boxFull" x={0} y={0} right={0} bottom={0} mouseEnabled>
        <box centerX={0} centerY={-120} width={720} height={300}>
          <picture src="commonpanel/rays.png" centerX={0} centerY={0} />
          <text text="众人心服" size={84} bold color="#ffe27a" stroke={10} centerX={0} centerY={0} enter="grow" />
        </box>
      </box>
    </page>,
  ),

  scene(
    'guide/QuestionPanel',
    <dialog title="民声" close={false} gap={20}>
      <box width={576} height={260}>
        <picture src="guide/square.png" x={0} y={0} />
        <box name="boxRole" x={200} y={150} width={200} height={100} />
      </box>
      <text name="txtDesc" width={560} lines={3} />
      <button name="btn1" kind="jade" width={520}>
        <text name="txt1" size={26} bold centerX={0} centerY={-2} width={480} align="center" sample="愿意" shrink />
      </button>
      <button name="btn2" kind="wood" width={520}>
        <text name="txt2" size={26} bold centerX={0} centerY={-2} width={480} align="center" sample="愿意" shrink />
      </button>
    </dialog>,
  ),

  scene(
    'guide/BlackPanel',
    <page>
      <text
        name="txtDesc"
        size={34}
        bold
        color="cream"
        centerX={0}
        centerY={0}
        width={600}
        lines={3}
        align="center"
        valign="middle"
      />
    </page>,
  ),

  scene(
    'guide/FirePanel',
    <page mouseThrough>
      <box name="box" x={360} centerY={0} width={0} height={0} />
    </page>,
  ),

  scene(
    'guide/DefetInfoPanel',
    <dialog title="军情告急" gap={14}>
      <text text="敌军正在逼近，粮草、木材与将士皆不可缺。" width={560} lines={2} />
      <Supply text="粮草" value="txt1" />
      <Supply text="木材" value="txt2" />
      <Supply text="将士列阵" value="txt3" />
      <actions>
        <button name="btnBegin" label="列阵" />
      </actions>
    </dialog>,
  ),

  scene('guide/DefetPanel', <page />),

  scene(
    'guide/NpcBattlePanel',
    <dialog title="来者不善" close={false} gap={20}>
      <box width={576} height={410}>
        <picture src="guide/duel.png" x={0} y={0} />
        <box name="boxRole" x={288} y={392} width={0} height={0} />
      </box>
      <text name="txtDesc" width={560} lines={3} text="此路是我开，留下粮草，饶你性命！" />
      <actions>
        <button name="btn1" label="迎战" />
      </actions>
    </dialog>,
  ),

  scene(
    'video/VideoPanel',
    <page>
      <box name="box" x={0} y={0} right={0} bottom={0}>
        <box centerX={0} centerY={-60} width={720} height={720} clip>
          <picture name="imgShot" centerX={0} centerY={0} width={720} height={720} anchorX={0.5} anchorY={0.5} />
        </box>
        <text
          name="txtWords"
          size={30}
          bold
          color="cream"
          centerX={0}
          centerY={400}
          width={640}
          lines={2}
          align="center"
          valign="middle"
        />
        <text text="点击继续" size={20} color="#b8a98c" stroke={0} right={28} bottom={24} />
      </box>
      <button name="btnSkip" small kind="wood" label="跳过" right={20} y={20} width={130} visible={false} />
    </page>,
  ),
];
