import { scene } from '#scene';
import { Members } from '../parts';

export default [
  scene(
    'consultant/ConsultantJiBanPanel',
    <dialog title="幕僚羁绊" width={690} gap={14}>
      <tabs name="tabMain" labels="羁绊,加成汇总" />
      <box width={606} height={524}>
        <column name="boxBonds" fill gap={14}>
          <tabs name="tabGrade" kind="subtab" labels="一阶,二阶,三阶,四阶" width={600}>
            <picture name="imgHead" x={8} y={4} width={44} height={44} />
          </tabs>
          <list name="list" columns={2} gap={10} width={606} fill>
            <row ground="row" width={298} height={124} gap={10} padding={[10, 12, 14, 12]}>
              <picture name="imgEmblem" width={80} height={80} />
              <column fill gap={6} align="start">
                <text name="txtName" bold fill shrink sample="丰衣足食" />
                <row gap={8}>
                  <text name="txtCnt" kind="note" width={64} sample="(2/3)" />
                  <picture name="imgDone" src="grid/image_gou.png" width={34} height={34} />
                </row>
              </column>
            </row>
          </list>
        </column>
        <column name="boxSummary" fill gap={12} visible={false}>
          <heading text="城池" />
          <box ground="inset" width={606} height={200}>
            <attrs name="attrsCity" count={6} columns={2} width={570} />
            <text name="txtNoCity" text="暂无加成" color="soft" centerX={0} centerY={0} />
          </box>
          <heading text="武将" />
          <box ground="inset" width={606} height={200}>
            <attrs name="attrsHeroes" count={6} columns={2} width={570} />
            <text name="txtNoHeroes" text="暂无加成" color="soft" centerX={0} centerY={0} />
          </box>
        </column>
      </box>
    </dialog>,
  ),

  scene(
    'consultant/ConsultantJiBanDetailPanel',
    <dialog title="羁绊" width={690} gap={16}>
      <row width={600} gap={18}>
        <picture name="imgEmblem" width={96} height={96} />
        <column fill gap={6} align="start">
          <text name="txtName" kind="heading" fill shrink sample="丰衣足食" />
          <text name="txtCaption" color="soft" lines={2} fill sample="仓中有粟，机上有布。" />
        </column>
      </row>
      <Members />
      <column ground="inset" width={606} gap={8}>
        <attrs name="attrs" count={3} width={560} />
        <text name="txtHint" kind="note" text="集齐后生效" color="soft" />
      </column>
    </dialog>,
  ),

  scene(
    'consultant/ConsultantAttrTip',
    <dialog title="幕僚" width={480} gap={12}>
      {[1, 2, 3, 4].map(index => (
        <text name={`txtAttr${index}`} width={390} align="center" shrink sample="全城产速 12%" />
      ))}
    </dialog>,
  ),

  scene(
    'consultant/ConsultantGetJiBanPanel',
    <dialog title="羁绊达成" close={false} width={690} gap={20}>
      <text name="txtName" kind="title" color="gold" width={560} align="center" shrink sample="丰衣足食" />
      <Members />
      <column ground="inset" width={606}>
        <attrs name="attrs" count={3} width={560} />
      </column>
      <text kind="note" text="点击空白处关闭" color="soft" />
    </dialog>,
  ),
];
