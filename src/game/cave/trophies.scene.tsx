/*
 * Describes the screens for trophies: a card, the choice of one card out of three, a list of what
 * has been gathered, and a closer look at a single card. The card comes first, and the three
 * others place it by its path `cave/CaveTrophyItem`, so a change to its size or its inner names
 * reaches them all. Its size of 200 by 330 is written again wherever it is placed.
 */
import { scene } from '#scene';

/**
 * The frame `imgSelect` starts hidden and reaches 6 beyond the card on each side: 200 + 12 = 212
 * wide, 330 + 12 = 342 high. In the choice, 115, 332 and 546 less 100 give x = 15, 232 and 446, so
 * cards 200 wide keep gaps of 17 and 14, and the index plus one names them `trophy1` to `trophy3`.
 * Three cards in the list take 3 × 200 + 2 × 12 = 624 of its 630; five items take 5 × 110 + 4 × 12
 * = 598 of 610. A wider card or gap would no longer fit.
 */
export default [
  scene(
    'cave/CaveTrophyItem',
    <box ground="paper" padding={0} width={200} height={330}>
      <picture
        name="imgSelect"
        src="ui/chosen.png"
        sizeGrid="24,24,24,24"
        x={-6}
        y={-6}
        width={212}
        height={342}
        visible={false}
      />
      <picture name="imgCenter" centerX={0} y={16} width={120} height={120} />
      <text name="txtName" size={24} bold x={10} y={144} width={180} align="center" shrink sample="黄巾力士" />
      <box x={8} y={8} width={44} height={44}>
        <picture name="imgCamp" x={0} y={0} width={44} height={44} />
        <text name="txtCamp" size={20} bold outlined x={0} y={10} width={44} align="center" shrink />
        <picture name="imgType" x={0} y={0} width={44} height={44} />
      </box>
      <text name="txtType" size={22} color="soft" x={10} y={186} width={180} align="center" shrink />
      <scroll name="panel" x={19} y={234} width={162} height={80}>
        <box name="boxDes" width={162} height={60}>
          <rich name="txtDes" x={0} y={0} width={162} size={20} color="#665e6d" leading={5} align="center" />
        </box>
      </scroll>
    </box>,
  ),

  scene(
    'cave/CaveTrophyDialog',
    <page>
      <box name="boxAll" centerX={0} centerY={0} width={662} height={1120} mouseThrough>
        <text text="选择一件战利品" kind="title" outlined x={0} y={50} width={662} align="center" shrink />
        <box name="boxBg" x={0} y={590} width={662} height={500}>
          <picture src="ui/paper.png" sizeGrid="26,26,30,26" x={0} y={0} width={662} height={500} />
        </box>
        <box name="boxLine" x={30} y={606} width={602} height={50}>
          <heading text="受益武将" />
        </box>
        <scroll name="scroll" x={28} y={666} width={606} height={410} empty="没有可战的武将" />
        {[115, 332, 546].map((x, i) => (
          <node
            type="cave/CaveTrophyItem"
            width={200}
            height={330}
            name={`trophy${i + 1}`}
            x={x - 100}
            y={133}
            anchorX={0.5}
            anchorY={0.5}
          />
        ))}
        <button name="btnChoose" label="选择" centerX={0} y={494} width={240} />
      </box>
    </page>,
  ),

  scene(
    'cave/CaveHouqinDialog',
    <dialog title="后勤" help="btnRule" close="btnBack" width={700}>
      <tabs name="tab" kind="subtab" labels="战利品,物品" width={500} />
      <box width={630} height={700}>
        <list name="list" columns={3} gap={12} x={0} y={0} width={630} height={700} empty="还没有战利品">
          <box width={200} height={330}>
            <node type="cave/CaveTrophyItem" name="trophy" x={0} y={0} />
          </box>
        </list>
        <list name="list1" columns={5} gap={12} x={10} y={0} width={610} height={700} empty="还没有物品">
          <box width={110} height={112}>
            <cell name="cell" />
          </box>
        </list>
      </box>
    </dialog>,
  ),

  scene(
    'cave/CaveTrophyDetailDialog',
    <dialog title="战利品" width={480}>
      <node type="cave/CaveTrophyItem" name="trophy" width={200} height={330} />
      <rich name="txtDes" grows width={380} align="center" leading={8} />
    </dialog>,
  ),
];
