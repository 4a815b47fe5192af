/*
 * Holds the parts that the different battle results are put together from, in one frame of 720 by
 * 1280. Many share a place, such as simple, team and the damage labels at y 820, so they start
 * hidden and code decides which are seen. On each showing BattleEndPanel sets title, ground and
 * lines in frame(), hides the optional parts and puts moved ones back in reset(), and then calls
 * fillMainArea(). That order matters, because reset() would hide again any part on its list that
 * had been shown before it.
 */
import { scene } from '#scene';

/**
 * These numbers end the names of repeated parts, such as headMy1 to headMy3 or txtFail1 to
 * txtFail3, and also give the places of the team heads: 0, 96 and 192 for My, 352, 448 and 544 for
 * En.
 */
const marks = [1, 2, 3];
const gold = '#ffe27a';
const cream = '#fff4d8';

/**
 * The side becomes part of the names, so My gives headMy, txtNameMy and txtScoreMy; reset() hides
 * the scores by these names. The two halves mirror each other: My has its head at 0 and text
 * running right from 104, En has its head at 208 and text that ends at 20 + 176 = 196. Placed at
 * 340, the half of En ends at 640, the full width of the row.
 */
const Duellist = ({ side, x }: { side: 'My' | 'En'; x: number }) => (
  <box x={x} y={0} width={300} height={120}>
    <head name={`head${side}`} x={side === 'My' ? 0 : 208} y={10} scaleX={0.9} scaleY={0.9} />
    <text
      name={`txtName${side}`}
      x={side === 'My' ? 104 : 20}
      y={26}
      width={176}
      align={side === 'My' ? 'left' : 'right'}
      color={cream}
      shrink
      sample="主公"
    />
    <text
      name={`txtScore${side}`}
      x={side === 'My' ? 104 : 20}
      y={62}
      width={176}
      align={side === 'My' ? 'left' : 'right'}
      color={gold}
      sample="+12"
    />
  </box>
);

/**
 * The names are fogHeadMy and txtFogMy rather than headMy and txtNameMy, since Duellist uses those
 * in the same scene. Placed at 370 and 546 and 160 wide, the two leave a gap of 16 and end at 706,
 * inside the frame of 720.
 */
const Fogged = ({ side, x }: { side: 'My' | 'En'; x: number }) => (
  <box x={x} y={0} width={160} height={140}>
    <head name={`fogHead${side}`} x={28} y={0} />
    <text
      name={`txtFog${side}`}
      y={108}
      width={160}
      align="center"
      size={22}
      bold
      color={cream}
      strokeColor="ink"
      stroke={4}
      shrink
      sample="主公"
    />
  </box>
);

/**
 * boxClose lies behind everything and takes clicks, and boxResult lets them through where it is
 * empty, so a tap beside the parts closes the result just as btnOK does. Some places are written
 * again in code: reset() puts btnOK at 240, 1030, btnDownload at x 121, imgLine3 at y 809 and
 * boxBtn at y 920, and frame() moves perBox and the two upper lines. A change to these here must
 * be made there too. boxEff sits 70 above the frame, so a title played at y 510 in it appears at
 * 440.
 */
export default scene(
  'battle/BattleEnd',
  <page>
    <box name="boxClose" width={720} fill mouseEnabled />
    <box name="boxResult" centerX={0} centerY={0} width={720} height={1280} mouseThrough>
      <box name="fog" x={0} y={0} width={720} height={1280} visible={false}>
        <picture name="bgFog" x={0} y={120} width={720} height={1040} />
      </box>
      <picture name="bgBest" x={0} y={140} width={720} height={640} visible={false} />
      <picture name="imgXia" x={0} y={500} width={720} height={520} sizeGrid="60,0,40,0" />
      <box name="heroBox" x={0} y={0} width={720} height={10} visible={false} />
      <text name="txtName" x={0} y={826} width={720} align="center" kind="heading" color={gold} sample="武将" />
      <picture name="imgWord" x={370} y={340} visible={false} />
      <picture name="imgResult" x={370} y={170} visible={false} />

      <picture name="imgLine1" x={117} y={574} width={170} height={24} />
      <picture name="imgLine2" x={434} y={574} width={170} height={24} />
      <picture name="imgLine3" src="battleEnd/line.png" x={60} y={809} width={600} height={4} />
      <picture name="imgLine4" src="battleEnd/line.png" x={60} y={920} width={600} height={4} visible={false} />

      <text name="fontReward" x={210} y={567} width={300} align="center" kind="heading" color={gold} text="获得奖励" />
      <text
        name="fontsxjl"
        x={210}
        y={700}
        width={300}
        align="center"
        kind="heading"
        color={gold}
        text="首胜奖励"
        visible={false}
      />
      <text name="txtRewardDes" x={60} y={760} width={600} align="center" size={22} color={cream} text="" visible={false} />
      <scroll name="panel" horizontal x={30} y={606} width={660} height={190} />

      <box name="boxFail" x={0} y={567} width={720} height={230}>
        <text x={210} y={0} width={300} align="center" kind="heading" color={gold} text="变强之路" />
        <scroll name="guideList" horizontal x={40} y={58} width={640} height={150} />
      </box>

      <box name="simple" x={40} y={820} width={640} height={120} visible={false}>
        <Duellist side="My" x={0} />
        <text x={0} y={38} width={640} align="center" kind="title" color={gold} text="VS" />
        <Duellist side="En" x={340} />
      </box>
      <box name="team" x={40} y={820} width={640} height={120} visible={false}>
        {marks.map(i => (
          <head name={`headMy${i}`} x={(i - 1) * 96} y={10} scaleX={0.84} scaleY={0.84} />
        ))}
        {marks.map(i => (
          <head name={`headEn${i}`} x={352 + (i - 1) * 96} y={10} scaleX={0.84} scaleY={0.84} />
        ))}
      </box>

      <text name="fontNowDamage" x={0} y={820} width={720} align="center" color={cream} text="本次伤害" visible={false} />
      <text name="txtDamage" x={0} y={860} width={720} align="center" kind="title" color={gold} sample="9" visible={false} />
      <text name="fontNewRecord" x={500} y={860} width={140} kind="heading" color="#ff9d6a" text="新纪录" visible={false} />
      <text name="fontKill" x={0} y={820} width={720} align="center" color={cream} text="击杀数" visible={false} />
      <text name="txtDes1" x={50} y={820} width={620} align="center" color={cream} shrink sample="说明" visible={false} />
      <text name="txtDes2" x={50} y={860} width={620} align="center" color={cream} shrink sample="说明" visible={false} />
      <box name="spStar" x={260} y={820} width={200} height={40} visible={false} />
      <box name="boxFight1" x={0} y={820} width={720} height={40} visible={false} />

      <box name="boxFog" x={0} y={330} width={720} height={400} visible={false}>
        <Fogged side="My" x={370} />
        <Fogged side="En" x={546} />
        <box name="boxFogWin" x={360} y={250} width={350} height={40}>
          <text name="txtFog" width={350} align="center" kind="heading" color={cream} sample="当前累胜：3/12" />
        </box>
        <row name="boxFogFail" x={405} y={230} width={270} height={80} gap={20}>
          {marks.map(i => (
            <box width={70} height={70}>
              <picture name={`imgFail${i}`} width={70} height={70} />
              <text name={`txtFail${i}`} y={22} width={70} align="center" color={cream} text="败" visible={false} />
            </box>
          ))}
        </row>
      </box>
      <box name="boxTrial" x={40} y={848} width={640} height={120} visible={false}>
        <picture src="ui/plate.png" sizeGrid="18,18,18,18" x={0} y={0} width={640} height={120} />
        <text x={30} y={16} width={200} size={22} color="#e0c796" text="伤害" />
        <text x={250} y={16} width={160} size={22} color="#e0c796" text="伤害排名" />
        <text name="txtRank" x={250} y={60} width={160} kind="heading" color={gold} sample="第1名" />
        <text x={430} y={16} width={190} size={22} color="#e0c796" text="全场最佳" />
        <text name="txtBest" x={430} y={60} width={190} kind="heading" color={gold} shrink sample="武将" />
      </box>
      <box name="perBox" x={58} y={736} width={300} height={60} visible={false}>
        <picture name="flag" src="battleEnd/flag.png" x={0} y={2} width={44} height={44} />
        <text name="txtzdl" x={54} y={4} kind="heading" color={gold} strokeColor="ink" stroke={4} sample="9" />
        <text name="txtPercent" x={170} y={8} bold color={cream} strokeColor="ink" stroke={4} sample="(99%)" />
        <button name="btnCk" small kind="wood" label="数据" x={300} y={-6} visible={false} />
      </box>

      <box name="boxBtn" x={24} y={920} width={340} height={92}>
        <button name="btnDetail" src="battleEnd/detail.png" x={11} y={0} width={88} height={88} />
        <button name="btnDownload" src="battleEnd/keep.png" x={121} y={0} width={88} height={88} />
        <button name="btnShare" src="battleEnd/share.png" x={230} y={0} width={88} height={88} visible={false} />
      </box>
      <button name="btnOK" x={240} y={1030} width={240} height={84}>
        <text name="btnOKfont" text="确定" centerX={0} centerY={-2} kind="heading" width={200} align="center" />
      </button>
      <box name="boxNext" x={384} y={1030} width={240} height={84} visible={false}>
        <button name="btnNext" kind="jade" label="再战一次" x={0} y={0} width={240} height={84} />
      </box>
      <button name="btnClose" src="common/blank.png" x={640} y={20} width={64} height={64} visible={false} />
      <box name="boxEff" x={0} y={-70} width={720} height={10} />
    </box>
  </page>,
);
