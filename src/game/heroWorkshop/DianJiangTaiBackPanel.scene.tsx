/*
 * Lays out one page with two faces in the same box: boxChoose, a large slot above a list of
 * heroes, and boxDetail, with the stars, the returns, the cost and the buttons. boxDetail starts
 * hidden, and the panel's code swaps the two. It begins at y 336, below the 316 high strip at the
 * top, which therefore stays uncovered while the details are shown.
 */
import { scene } from '#scene';

/**
 * boxBackStar is 1 wide and stands at x 80, the middle of the 160 wide boxStar: a point to which
 * the row of stars is added.
 */
export default scene(
  'dianjiangtai/DianJiangTaiBackPanel',
  <page on="paper" width={652} height={930}>
    <box fill>
      <column name="boxChoose" x={0} right={0} y={0} bottom={0} gap={14}>
        <box width={652} height={316}>
          <slot name="cellAdd" centerX={0} centerY={20} scaleX={1.2} scaleY={1.2} />
        </box>
        <text kind="heading" text="选择要回退的武将" />
        <column ground="inset" width={652} fill padding={[8, 8, 8, 8]}>
          <scroll name="panelHeroes" width={632} fill empty="暂无可回退的武将" />
        </column>
        <column width={652} gap={6} align="start" padding={[0, 12, 0, 12]}>
          {['六星及以上的武将可回退至五星。', '回退后返还升星所耗的武将与碎片。', '回退需消耗英魂，星级越高消耗越多。'].map(
            text => (
              <text kind="note" color="soft" text={text} width={628} shrink />
            ),
          )}
        </column>
      </column>
      <column name="boxDetail" x={0} right={0} y={336} bottom={0} gap={22} visible={false}>
        <row ground="inset" width={652} height={76} gap={16} justify="center">
          <text text="回退后" bold />
          <box name="boxStar" width={160} height={36}>
            <box name="boxBackStar" x={80} y={2} width={1} height={30} />
          </box>
        </row>
        <heading text="返还" />
        <column ground="inset" width={652} padding={[10, 12, 10, 12]}>
          <scroll name="panelReturns" width={620} height={236} />
        </column>
        <row name="boxCost" gap={12} mouseEnabled>
          <picture name="imgCost" width={52} height={52} />
          <text name="txtCost" size={26} bold width={200} />
        </row>
        <row gap={24}>
          <button name="btnCancel" kind="wood" label="取消" width={240} />
          <button name="btnBack" kind="red" label="回退" width={260} />
        </row>
      </column>
    </box>
  </page>,
);
