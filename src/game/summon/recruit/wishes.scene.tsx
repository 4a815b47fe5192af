/*
 * Lays out the dialogs for wished heroes, for the blessing and for the recruiting odds, together
 * with two kinds of list rows. The scenes hold only structure and fixed text: code finds the named
 * nodes by their names and fills them, so a renamed node breaks whoever looks it up. Numbered
 * nodes count from 1, and wishPlace gathers the parts of one place by such a number. Where two
 * nodes share a spot, as the two lists of the wish dialog do, they are alternatives, and
 * visible={false} sets which of them is hidden at first.
 */
import { scene } from '#scene';
import { WishPlace } from './places';

/**
 * Array.from counts from 0 but the places are numbered from 1, so a count of 3 gives the indices
 * 1, 2 and 3. wishPlace builds names such as imgWishBg1 from the number it is given, so a loop
 * over these places has to start at 1 as well. The blessing dialog uses 1 and 2 again, which does
 * not clash because wishPlace looks into the ui of one scene at a time.
 */
const Places = ({ count }: { count: number }) => (
  <row gap={40}>
    {Array.from({ length: count }, (_, i) => (
      <WishPlace index={i + 1} />
    ))}
  </row>
);

/**
 * Some positions depend on each other. barBless and boxNodes both start at x 36 and are 581 wide,
 * so an x within the one is the same point in the other; both nodes start at 0,0 and cover each
 * other until they are moved along the bar. In the recommendation row, btnMore and btnLess share
 * one spot, as do btnGet and txtTaken. boxMore starts at y 284 and is 100 high, so it ends at 384,
 * below the 286 of the closed row: whoever opens it must make room for it.
 */
export default [
  scene(
    'heroSystem/HeroWishPanel',
    <dialog title="心愿单" width={716} height={1080} padding={[72, 30, 34, 30]} gap={14}>
      <tabs name="tab" kind="subtab" width={600} labels="心愿,推荐阵容" dots=",redRecommend" />
      <Places count={3} />
      <box name="boxNeed" width={640} height={30}>
        <row centerX={0} gap={10} closes>
          <text kind="note" text="招募次数" />
          <text name="txtDrawn" size={22} bold sample="1000/1000" />
        </row>
      </box>
      <box fill>
        <column name="boxWish" fill gap={10}>
          <text kind="note" text="招募到同品质的武将时，心愿武将更易出现" width={640} align="center" shrink />
          <scroll name="panelWish" fill />
        </column>
        <scroll name="panelRecommend" fill visible={false} />
      </box>
    </dialog>,
  ),

  scene(
    'heroSystem/HeroBlessPanel',
    <dialog title="祝福" help="btnHelp" width={716} height={1080} padding={[72, 30, 34, 30]} gap={14}>
      <row width={640} justify="between">
        <row gap={10} width={320} closes>
          <text kind="note" text="本周招募" />
          <text name="txtPoint" size={24} bold sample="1000次" />
        </row>
        <row gap={10} closes>
          <text kind="note" text="剩余时间" />
          <text name="txtTime" size={22} bold color="jade" sample="10天10小时" />
        </row>
      </row>
      <box width={656} height={236}>
        <progress name="barBless" kind="gold" x={36} y={160} width={581} height={30} />
        <box name="boxNodes" x={36} y={0} width={581} height={226}>
          {[1, 2].map(index => (
            <box name={`boxNode${index}`} x={0} y={0} width={104} height={226}>
              <WishPlace index={index} x={0} y={0} />
              <picture name={`imgClaim${index}`} src="common/frame_tishi.png" x={86} y={-6} />
              <picture name={`imgClaimed${index}`} src="grid/image_gou.png" x={30} y={40} />
              <text name={`txtNode${index}`} x={-8} y={194} width={120} align="center" size={22} bold sample="100次" />
            </box>
          ))}
        </box>
      </box>
      <scroll name="panelBless" fill />
    </dialog>,
  ),

  scene(
    'heroSystem/HeroWishItem',
    <box width={650} height={180}>
      <picture name="bg" src="ui/row.png" sizeGrid="24,24,28,24" x={0} y={0} width={650} height={180} />
      <text name="txtTitle" x={20} y={12} width={610} size={24} bold shrink color="text" stroke={0} />
      <box name="boxHeroes" x={12} y={54} width={626} height={110} />
    </box>,
  ),

  scene(
    'heroSystem/HeroWishRecommendItem',
    <box width={650} height={286}>
      <picture name="bg" src="ui/row.png" sizeGrid="24,24,28,24" x={0} y={0} width={650} height={286} />
      <text name="txtName" x={22} y={16} width={420} size={26} bold shrink color="text" stroke={0} />
      <button name="btnLike" src="summon/like.png" x={500} y={6} />
      <text name="txtLike" x={556} y={18} width={80} size={22} bold shrink color="text" stroke={0} />
      <scroll name="panelHeroes" horizontal x={16} y={62} width={618} height={150} />
      <rich name="txtProgress" x={22} y={230} width={440} height={30} size={24} color="text" stroke={0} />
      <button name="btnMore" small kind="wood" label="详情" x={506} y={216} width={124} />
      <button name="btnLess" small kind="wood" label="收起" x={506} y={216} width={124} visible={false} />
      <box name="boxMore" x={0} y={284} width={650} height={100} visible={false}>
        <rich name="txtDesc" x={22} y={0} width={606} size={22} leading={6} color="soft" stroke={0} />
        <box name="boxReward" x={0} y={40} width={650} height={64}>
          <picture name="imgReward" x={22} y={4} width={52} height={52} />
          <text name="txtReward" x={82} y={14} width={200} size={26} bold color="gold" stroke={0} />
          <button name="btnGet" small label="领取" x={474} y={0} width={156}>
            <dot name="redGet" visible={false} />
          </button>
          <text name="txtTaken" text="已领取" x={474} y={16} width={156} align="center" color="jade" bold stroke={0} />
        </box>
      </box>
      <dot name="redItem" right={-4} y={-4} visible={false} />
    </box>,
  ),

  scene(
    'heroSystem/HeroGetTipsPanel',
    <dialog title="招募概率">
      <grid columns={2} gap={14} rowGap={12}>
        {[1, 2, 3, 4].map(index => (
          <column name={`boxGrade${index}`} ground="row" width={280} gap={6} visible={false}>
            <text name={`txtGrade${index}`} size={24} bold sample="S级武将" />
            <row width={236} justify="between">
              <text kind="note" text="武将" />
              <text name={`txtHero${index}`} size={22} bold color="jade" width={110} align="right" />
            </row>
            <row width={236} justify="between">
              <text kind="note" text="碎片" />
              <text name={`txtFragments${index}`} size={22} bold color="jade" width={110} align="right" />
            </row>
          </column>
        ))}
      </grid>
      <heading text="武将一览" />
      <scroll name="panelHeroes" width={600} height={420} />
    </dialog>,
  ),
];
