/*
 * Lays out four panels as a list of scenes. Each scene's path is the string that its panel class
 * passes to `view`, and the `name` attributes are what the class reads from `this.ui`, so neither
 * can be renamed on one side alone. Islands and wonders are generated from lists whose positions
 * also choose the pictures.
 */
import { scene } from '#scene';

/** A name on a plate below what it belongs to. */
const Name = ({ text, width }: { text: string; width: number }) => (
  <row ground="plate" centerX={0} bottom={0} width={width} height={48} justify="center">
    <text text={text} size={24} bold width={width - 40} align="center" shrink />
  </row>
);

/**
 * Name, left and top of a 400 by 330 box on the 1440 by 1800 map, so x up to 1040 and y up to 1470
 * keep an island inside. The box is 20 taller than the picture, which lets the name plate hang
 * slightly below it. Reordering the entries would give the names other islands.
 */
const isles = [
  ['桃花屿', 20, 130],
  ['烽火洲', 316, 420],
  ['翠竹岛', 10, 700],
  ['红叶湾', 800, 80],
  ['磐石礁', 980, 620],
  ['蓬莱', 560, 1080],
] as const;

/**
 * Shown in three rows of two: the row with `first` = 2 takes 九州鼎 and 镇海龙 together with wonder3.png
 * and wonder4.png. Another wonder needs a further row start in the scene as well as a picture.
 */
const wonders = ['玲珑塔', '摘星楼', '九州鼎', '镇海龙', '天门关', '太平钟'];

/**
 * Fixed widths have to fit by hand. In the expedition footer the chat plate of 500 and the button
 * of 150 take 650 of the 672 left between the paddings; two wonders of 300 with a gap of 30 take
 * 630 of 720.
 */
export default [
  scene(
    'guide/ArgueInfoPanel',
    <dialog title="舌战群儒" gap={18}>
      <box width={576} height={260}>
        <picture src="guide/square.png" x={0} y={0} />
        <box name="boxRole" x={0} y={0} width={576} height={260} />
      </box>
      <text text="城中百姓议论纷纷，各执一词。上前与他们辩上一辩，让众人心服口服吧！" width={560} lines={2} />
      <actions>
        <button name="btnBegin" label="开始舌战" />
      </actions>
    </dialog>,
  ),

  scene(
    'expedition/ExpeditionPanel',
    <fullscreen title="远征" close="btnBack" padding={0} gap={0}>
      <box width={720} fill>
        <scroll name="panelMap" x={0} y={-10} right={0} bottom={-4}>
          <box width={1440} height={1800}>
            <picture src="expedition/map.jpg" />
            {isles.map(([name, x, y], i) => (
              <box x={x} y={y} width={400} height={330}>
                <picture src={`expedition/island${i + 1}.png`} />
                <row ground="plate" centerX={0} bottom={0} height={56} gap={8} closes>
                  <picture src="ui/lock.png" width={32} height={32} />
                  <text text={name} size={24} bold />
                  <text text="尚未开启" size={20} color="#e0c796" />
                </row>
              </box>
            ))}
          </box>
        </scroll>
      </box>
      <row ground="footbar" width={720} height={104} justify="between" padding={[16, 24, 16, 24]}>
        <row ground="plate" name="boxChat" width={500} height={64} gap={10} mouseEnabled>
          <text name="txtChannel" size={22} bold color="#ffe27a" width={60} text="聊天" />
          <rich name="txtChat" width={390} size={22} color="#e0c796" />
        </row>
        <button name="btnGift" kind="gold" small label="礼包" width={150} />
      </row>
    </fullscreen>,
  ),

  scene(
    'expedition/ExpeditionGiftPanel',
    <dialog title="远征礼包" gap={18}>
      <picture src="expedition/gift.png" />
      <text text="暂无可购买的礼包" color="soft" />
    </dialog>,
  ),

  scene(
    'spectacle/SpectaclePanel',
    <fullscreen title="奇观" close="btnBack" help="btnHelp" src="spectacle/bg.jpg" padding={[20, 0, 20, 0]}>
      <column fill width={720} gap={0} justify="around">
        {[0, 2, 4].map(first => (
          <row width={720} gap={30} justify="center">
            {[first, first + 1].map(i => (
              <box width={300} height={350}>
                <picture src={`spectacle/wonder${i + 1}.png`} />
                <Name text={wonders[i]} width={200} />
              </box>
            ))}
          </row>
        ))}
      </column>
    </fullscreen>,
  ),
];
