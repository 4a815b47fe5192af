/*
 * Lays out a full screen with one scrolling list, whose template is a single row of 696 by 204,
 * and a button that stands outside the list and so does not scroll with it. Each part of a row
 * names a layer, and the panel has one drawing function per layer that receives the parts by their
 * names, so a layer or name changed here must change there too. The cover has the row's full size
 * and holds the unlocking text, so both are shown or hidden together.
 */
import { scene } from '#scene';

export default scene(
  'GamePlayList/GamePlayListPanel',
  <fullscreen title="玩法" close={false} menu padding={[16, 0, 0, 0]}>
    <scroll name="panelList" width={696} fill enter="below">
      <template name="itemPlay">
        <picture name="imgPlay" width={696} height={204} layer="ItemBg">
          <text name="txtTitle" x={26} y={16} size={30} bold outlined width={300} layer="ItemText" shrink />
          <text name="txtDesc" x={26} y={56} size={22} outlined width={440} layer="ItemText" shrink />
          <text name="txtRankNum" x={26} y={86} size={22} color="#ffe27a" stroke={4} width={210} layer="ItemText" shrink />
          <text name="txtZdl" x={236} y={86} size={22} color="#ffe27a" stroke={4} width={240} layer="ItemText" shrink />
          <rewards name="boxReword" x={26} y={120} width={420} size={70} align="left" layer="ItemRewards" />
          <text
            name="txtTime"
            x={396}
            y={164}
            size={20}
            color="#ffe27a"
            stroke={4}
            width={280}
            align="right"
            layer="ItemText"
            shrink
          />
          <button name="btnRank" src="GamePlayList/rank.png" right={20} y={16} layer="ItemButton" />
          <node type="component/JoinTipsItem" name="joinItem" x={340} y={18} layer="ItemTip" />
          <dot name="imgRed" right={2} y={-4} layer="ItemTip" />
          <box name="spot" x={40} y={24} width={280} height={88} layer="ItemTip" />
          <picture name="imgClosed" src="GamePlayList/closed.png" x={0} y={0} width={696} height={204} layer="ItemClosed">
            <text name="txtOpen" x={440} y={152} size={24} bold outlined width={230} align="center" shrink />
          </picture>
        </picture>
      </template>
    </scroll>
    <button name="btnTowerDoor" small kind="wood" label="通天塔" right={12} y={-80} width={160} />
  </fullscreen>,
);
