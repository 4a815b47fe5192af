/*
 * Lays out a two-column grid of eight cards, all from one template with an open face, a locked
 * face and a red dot. `UpPlayListPanel` finds the cards and their parts by name, so the names here
 * have to match its `entries` and its `child` calls.
 */
import { scene } from '#scene';

interface CardProps {
  name: string;
  src: string;
  title: string;
  note: string;
}

/**
 * The icon starts hidden and the lock visible, so a card looks locked until the panel has received
 * its records. The title lies outside both faces and is seen in either state.
 */
const Card = ({ name, src, title, note }: CardProps) => (
  <picture name={name} src="GamePlayList/card.png" sizeGrid="60,60,60,60" width={326} height={232}>
    <component type="ScaleButton" downscale={1.03} />
    <picture name="imgIcon" src={`GamePlayList/${src}.png`} x={14} y={14} visible={false}>
      <text text={note} kind="note" x={16} y={168} />
    </picture>
    <picture name="imgLock" src="GamePlayList/locked.png" x={14} y={14}>
      <text name="txtWhy" kind="note" x={16} y={168} width={272} sample="0" shrink />
    </picture>
    <text text={title} size={28} bold x={30} y={144} />
    <dot name="imgRed" right={4} y={4} />
  </picture>
);

export default scene(
  'GamePlayList/UpPlayListPanel',
  <fullscreen title="养成" close={false} padding={[24, 24, 132, 24]}>
    <box fill>
      <grid columns={2} gap={20} centerY={0}>
        <Card name="imgGongJi" src="merits" title="功绩" note="壁上丹青，铭刻伟业" />
        <Card name="imgShiJi" src="market" title="市集" note="低买高卖，一本万利" />
        <Card name="imgZuoQi" src="mounts" title="坐骑" note="千里良驹，随军出征" />
        <Card name="imgRongLu" src="furnace" title="熔炉" note="化旧为新，百炼成钢" />
        <Card name="imgHongYan" src="confidants" title="知己" note="赠礼谈心，得其助力" />
        <Card name="imgCangKu" src="store" title="仓库" note="所得之物，尽藏于此" />
        <Card name="imgShenBing" src="weapons" title="神兵" note="上古利器，威震四方" />
        <Card name="imgShenXian" src="gods" title="神仙" note="请仙下凡，护佑全军" />
      </grid>
    </box>
  </fullscreen>,
);
