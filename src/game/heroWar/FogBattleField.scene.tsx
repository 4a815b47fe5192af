/*
 * Lays out the battlefield screen: the squad of six around its pet and a bench of two above, a
 * sheet with the controls below. The sheet holds two columns, one for choosing among offers and
 * one for the totals, rewards and matches. Both start hidden and fill the same room, so they are
 * meant to be shown one at a time. `places` and `pet` give the points on the ground from which
 * bases, numbers and figures are all set out.
 */
import { scene } from '#scene';
import { Offered } from './parts';

/** Where the feet stand: the squad around its pet, then the bench. */
const places = [
  [372, 250],
  [372, 400],
  [226, 180],
  [84, 250],
  [84, 400],
  [226, 480],
  [600, 290],
  [600, 430],
];
/**
 * In the same coordinates as `places`, in the middle column between its two places at 180 and 480.
 */
const pet = [226, 330];

/**
 * `at` is a point on the ground, and the picture starts 100 to its left and 50 above it: [372,
 * 250] gives 272, 200.
 */
const Base = ({ name, src, at: [x, y] }: { name: string; src: string; at: number[] }) => (
  <picture name={name} src={`zhengzhan/${src}.png`} x={x - 100} y={y - 50} />
);
/**
 * The figure's box is 120 by 150 and ends at the point, which is the middle of its lower edge:
 * [372, 250] gives 312, 100. With y as `zOrder`, whoever stands lower is in front of those behind.
 */
const Standing = ({ name, at: [x, y] }: { name: string; at: number[] }) => (
  <figure name={name} x={x - 60} y={y - 150} width={120} height={150} size={0.46} action="stand" zOrder={y} />
);

/**
 * The red dot is made only where `red` names it, and it starts hidden.
 */
const Way = ({ name, src, text, red }: { name: string; src: string; text: string; red?: string }) => (
  <button name={name} src={`jingji/kingWar/btn_${src}.png`} width={76} height={76}>
    <text text={text} size={20} bold outlined stroke={5} centerX={0} y={62} width={90} align="center" shrink />
    {red && <dot name={red} right={-2} y={-2} visible={false} />}
  </button>
);

const Total = ({ name, text }: { name: string; text: string }) => (
  <column width={200} gap={2}>
    <text name={name} size={34} bold width={190} align="center" />
    <text text={text} size={22} color="soft" width={190} align="center" shrink />
  </column>
);

/**
 * Bases and numbers come before the box with the figures, so no base covers a figure. The first
 * six places are the squad and the last two the bench, whose numbers start again: `i % 6 + 1`
 * gives 1 for the seventh. Names run on from 1 to 8, so `loc7`, `index7` and `grid7` belong
 * together. The buttons for a match, a reset and a choice of heroes lie in the same spot, with
 * only `btnMatch` visible at first, so showing another means hiding it.
 */
export default scene(
  'fog/FogBattleField',
  <fullscreen title="沙场点将" src="fog/scdj_bg.jpg" close="btnBack" help="btnWenhao" padding={[0, 0, 0, 0]} gap={0}>
    <box width={720} height={560} mouseThrough>
      <row x={442} y={18} gap={16}>
        <Way name="btn1" src="fame" text="名将堂" red="redDiantang" />
        <Way name="lblLog" src="log" text="战报" />
        <Way name="btnShop" src="shop" text="商店" />
      </row>
      <Base name="selfMoshouDi" src="place_pet" at={pet} />
      {places.map((at, i) => (
        <fragment>
          <Base name={`loc${i + 1}`} src={i < 6 ? 'place_own' : 'place_pet'} at={at} />
          <text
            name={`index${i + 1}`}
            text={String((i % 6) + 1)}
            size={30}
            bold
            outlined
            x={at[0] - 30}
            y={at[1] - 18}
            width={60}
            align="center"
          />
        </fragment>
      ))}
      <text text="候补" size={22} bold outlined x={550} y={478} width={100} align="center" shrink />
      <box x={0} y={0} width={720} height={560} mouseThrough>
        <Standing name="selfMoshou" at={pet} />
        {places.map((at, i) => (
          <Standing name={`grid${i + 1}`} at={at} />
        ))}
      </box>
    </box>
    <box ground="sheet" width={720} fill padding={[20, 22, 20, 22]}>
      <column name="spTeam" fill justify="around" visible={false}>
        <text text="选中一位，再点下方按钮；长按可查看详情" size={22} color="soft" width={600} align="center" shrink />
        <Offered name="listOffers" />
        <button name="btnGo" label="下一组" width={300} />
      </column>
      <column name="spTotal" fill justify="around" visible={false}>
        <row>
          <Total name="lblTotalCnt" text="总场次" />
          <Total name="lblCnt" text="胜场" />
          <Total name="lblTotalRare" text="胜率" />
        </row>
        <row gap={12}>
          <text text="败绩" size={22} color="soft" width={80} align="right" shrink />
          {[1, 2, 3].map(i => (
            <picture src="fog/flag.png" width={48} height={48}>
              <picture name={`imgFlag${i}`} src="cn/fog/scdj_bai_an.png" x={0} y={0} width={48} height={48} visible={false} />
            </picture>
          ))}
        </row>
        <column gap={6}>
          <bar name="img" width={670} height={20} />
          <row gap={2}>
            {[1, 2, 3, 4, 5, 6, 7, 8].map(i => (
              <box width={81} height={104}>
                <chest name={`box${i}`} x={0} y={0} scaleX={0.84} scaleY={0.84} />
              </box>
            ))}
          </row>
        </column>
        <box width={620} height={32}>
          <text name="txtResetDesc" size={24} bold color="gold" width={620} align="center" shrink />
        </box>
        <column gap={8}>
          <box width={600} height={76}>
            <button name="btnMatch" label="寻找对手" width={300} centerX={0} y={0} />
            <button name="btnReset" kind="gold" label="重置" width={300} centerX={0} y={0} visible={false}>
              <picture name="iconResetCost" src="equipment/102.png" x={200} y={18} width={36} height={36} />
              <text name="txtPrice" size={24} bold outlined x={236} y={22} width={56} shrink />
            </button>
            <button name="btnSelectHero" label="挑选武将" width={300} centerX={0} y={0} visible={false} />
          </box>
          <text
            name="txtNoReset"
            text="今日不可再重置"
            size={22}
            color="soft"
            width={620}
            align="center"
            shrink
            visible={false}
          />
        </column>
      </column>
    </box>
  </fullscreen>,
);
