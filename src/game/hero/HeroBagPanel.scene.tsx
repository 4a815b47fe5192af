/*
 * Lays out the hero bag: two tabs over a shared area, with filters, sorting, the card grid, totals
 * and a row of buttons under the first one. The box for recruiting lies beside that folder, starts
 * hidden and is filled at run time. Dots start hidden as well, until the panel's code lights them.
 */
import { scene } from '#scene';

/** A troop type; the last one is all of them. */
const Filter = ({ index }: { index: number }) => (
  <button name={`type${index}`} src={`common/icon_type${index}_nornal.png`}>
    {index < 4 && <dot name={`red${index}`} visible={false} />}
  </button>
);

/**
 * The names here are what the panel's code reaches for, so a renamed part must be renamed there
 * too. The filters are built as type0 to type4, but only the first four carry a dot, red0 to red3.
 * The template's layer, ItemHero, is the key under which the code draws a card.
 */
export default scene(
  'heroSystem/HeroBagPanel',
  <fullscreen head menu padding={0}>
    <box fill>
      <folder tabs={<tabs name="tabMain" width={640} labels="武将,招募" dots="redMain0,redMain1" />}>
        <column name="boxHero" fill gap={12}>
          <row justify="between">
            <row gap={12}>
              {[0, 1, 2, 3, 4].map(index => (
                <Filter index={index} />
              ))}
            </row>
            <dropdown name="order" labels="默认排序,实力排序,星级排序" />
          </row>
          <scroll name="panelHeroes" fill empty="暂无武将" enter="below">
            <template name="itemHero">
              <box width={160} height={200} layer="ItemHero">
                <node type="grid/HeroGrid" name="card" x={0} y={0} />
              </box>
            </template>
          </scroll>
          <row justify="between">
            <text name="txtCount" kind="note" sample="武将数量:100" />
            <row gap={4}>
              <picture src="ui/attrs/4.png" width={28} height={28} />
              <text name="txtPower" size={22} bold sample="1000.00万" />
            </row>
          </row>
          <row gap={16}>
            <button name="btnHelp" src="common/btn_wenhao.png" />
            <button name="btnBook" kind="wood" label="图鉴" fill>
              <dot name="redBook" visible={false} />
            </button>
            <button name="btnWorkshop" kind="wood" label="点将台" fill>
              <dot name="redWorkshop" visible={false} />
            </button>
            <button name="btnTeam" label="布阵" fill>
              <dot name="redTeam" visible={false} />
            </button>
          </row>
        </column>
      </folder>
      <box name="boxDraw" x={0} right={0} y={84} bottom={0} mouseEnabled clip visible={false} />
    </box>
  </fullscreen>,
);
