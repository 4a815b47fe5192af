/*
 * Lays out the four dialogs about bonds: the list with its summary page, the details of one bond,
 * the bonuses of one advisor, and the news that a bond is complete. The panels find their parts by
 * the names given here, so renaming one means changing the panel too. Texts with a sample get
 * their real words from the panels on showing or when a row is drawn. The details and the news
 * share the same block for the members.
 */
import { scene } from '#scene';
import { Members } from '../parts';

/**
 * Some orders and starting states here are relied on by ConsultantJiBanPanel. The labels of
 * tabMain stand in the order of its page numbers, and those of tabGrade in the order of grades 1
 * to 4, with one portrait in each tab. The summary begins hidden because the bonds are the first
 * page. The news of a complete bond has no close button; its last line tells the player to click
 * outside instead.
 */
export default [
  scene(
    'consultant/ConsultantJiBanPanel',
    <dialog title="幕僚羁绊" width={690} gap={14}>
      <tabs name="tabMain" labels="羁绊,加成汇总" />
      <column width={606} closes>
        <column name="boxBonds" width={606} gap={14} closes>
          <tabs name="tabGrade" kind="subtab" labels="一阶,二阶,三阶,四阶" width={600}>
            <picture name="imgHead" x={8} y={4} width={44} height={44} />
          </tabs>
          <list name="list" columns={2} gap={10} width={606} height={450}>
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
        <scroll name="boxSummary" width={606} height={600} visible={false}>
          <column width={606} gap={12} closes>
            <heading text="城池" />
            <column ground="inset" width={606} closes>
              <attrs name="attrsCity" count={6} apart width={560} />
              <text name="txtNoCity" text="暂无加成" color="soft" />
            </column>
            <heading text="武将" />
            <column ground="inset" width={606} closes>
              <attrs name="attrsHeroes" count={6} apart width={560} />
              <text name="txtNoHeroes" text="暂无加成" color="soft" />
            </column>
          </column>
        </scroll>
      </column>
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
      <column ground="inset" width={606} gap={8} closes>
        <attrs name="attrs" count={3} width={560} />
        <text name="txtHint" kind="note" text="集齐后生效" color="soft" />
      </column>
    </dialog>,
  ),

  scene(
    'consultant/ConsultantAttrTip',
    <dialog title="幕僚" width={480}>
      <attrs name="attrs" width={390} />
    </dialog>,
  ),

  scene(
    'consultant/ConsultantGetJiBanPanel',
    <dialog title="羁绊达成" close={false} width={690} gap={20}>
      <text name="txtName" kind="title" color="gold" width={560} align="center" shrink sample="丰衣足食" />
      <Members />
      <column ground="inset" width={606} closes>
        <attrs name="attrs" count={3} width={560} />
      </column>
      <text kind="note" text="点击空白处关闭" color="soft" />
    </dialog>,
  ),
];
