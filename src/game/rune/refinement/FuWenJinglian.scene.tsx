/*
 * Lays out the refining tab under the key 'fuwen/FuwenJinglian', which the tab class passes to
 * view. The class finds its nodes by the names given here, so a node renamed here must be renamed
 * there too. What is drawn at first is only a start: an answer to the tab's query fills in the new
 * rune, the marks and the costs.
 */
import { scene } from '#scene';

/**
 * The name is a suffix: "Old" gives gridOld and txtOld, "New" gives gridNew and txtNew.
 */
const Rune = ({ name }: { name: string }) => (
  <column gap={10} width={200}>
    <cell name={`grid${name}`} />
    <text name={`txt${name}`} bold outlined width={200} align="center" sample="天龙符" shrink />
  </column>
);

export default scene(
  'fuwen/FuwenJinglian',
  <page on="dialog" width={576} height={740}>
    <column fill justify="between">
      <box width={576} height={212}>
        <picture src="fuwen/altar.png" x={0} y={0} />
        <row x={38} y={26} width={500} justify="between">
          <Rune name="Old" />
          <picture src="ui/toward.png" width={60} height={44} />
          <Rune name="New" />
        </row>
        <button name="btnRule" src="common/btn_wenhao.png" right={10} y={10} />
      </box>
      <row gap={50}>
        {['初炼', '再炼', '终炼'].map((label, i) => (
          <column gap={4} width={110}>
            <picture name={`imgMark${i}`} src="fuwen/fwjl_jlcg_off.png" />
            <text name={`txtMark${i}`} text={label} size={22} width={110} align="center" shrink />
          </column>
        ))}
      </row>
      <column ground="inset" width={576} gap={12}>
        <text text="精炼消耗" bold />
        <row gap={24}>
          <slot name="gridCost" />
          <column align="start" gap={8} width={330}>
            <text text="选择一枚天龙符" kind="note" width={330} shrink />
            <row gap={0}>
              <text name="txtOwned" bold size={26} sample="0" />
              <text text="/1" bold size={26} />
            </row>
          </column>
        </row>
        <costs name="cost" width={540} />
      </column>
      <button name="btnJinglian" kind="red" label="精炼" width={320}>
        <dot name="redJinglian" visible={false} />
      </button>
    </column>
  </page>,
);
