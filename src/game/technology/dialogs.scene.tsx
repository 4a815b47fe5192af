/*
 * Lays out five dialogs of the technology screen: details of a technology, speed cards, shortening
 * the time, the scholar, and the message of success. Each scene is found by its path, which the
 * panel class passes to view(), and its named parts become the fields that the class reads from
 * `ui`. A name changed here therefore breaks the code that uses it, while parts without a name can
 * be moved or restyled freely. Texts that code fills in carry a sample, and fixed ones have their
 * text here.
 */
import { scene } from '#scene';

/**
 * Some values hold more than looks. `bg` in TechSuccessPanel has mouseEnabled because a click on
 * it closes the dialog, just as btnClose does. The bar of TechItemInfoPanel is 444 wide, the same
 * as FULL_BAR in TechPanel. Its btnHelp and imgIconBg are anchored at their middle, so a rotation
 * turns them on the spot instead of swinging them round a corner. The two needs come from one
 * template, which yields boxNeed1 and boxNeed2 with their numbered icons and counts. The speed
 * card dialog has no close button of its own; its code closes it after use or when no card is
 * usable.
 */
export default [
  scene(
    'tech/TechItemInfoPanel',
    <dialog gap={14}>
      <row gap={22} width={576}>
        <box width={112} height={112}>
          <picture name="imgIconBg" src="tech/jineng_unlock.png" centerX={0} centerY={0} anchorX={0.5} anchorY={0.5} />
          <picture name="imgIcon" centerX={0} centerY={0} width={98} height={98} />
        </box>
        <column gap={6} align="start" fill>
          <text name="txtName" size={30} bold sample="垦荒" />
          <text name="txtdesc1" size={24} bold color="jade" width={430} shrink sample="粮食产速+5%" />
          <text name="txtdesc2" size={22} color="soft" width={430} shrink sample="开荒辟野" />
          <text name="txtdesc3" size={22} width={430} shrink sample=" " />
        </column>
      </row>
      <column name="box1" gap={14} closes>
        <column ground="inset" width={576} gap={10}>
          <text text="研发所需" color="soft" size={22} />
          <box width={520} height={64}>
            <row centerX={0} gap={20} closes>
              {[1, 2].map(i => (
                <row name={`boxNeed${i}`} gap={10} width={240} height={60}>
                  <picture name={`imgProductIcon${i}`} width={56} height={56} />
                  <text name={`txtProductCount${i}`} size={24} bold width={160} sample="0/100" shrink />
                </row>
              ))}
            </row>
          </box>
          <text name="txtTime" size={22} sample="预计时间 1分0秒" />
        </column>
        <text name="txtTip1" size={22} color="red" text="已有科技正在研发" />
        <text name="txtTip2" size={22} color="red" text="须先研发前置科技" />
        <button name="btnBegin" label="开始研发" />
      </column>
      <column name="box2" gap={14}>
        <column ground="inset" width={576} gap={10}>
          <row width={520}>
            <text name="txtTechName" size={24} bold fill sample="垦荒研究中" shrink />
            <text name="txtLeftTime" size={22} color="soft" sample="剩余时间 00:00:00" />
          </row>
          <bar name="imgTimeBar" width={444} height={22} />
          <row gap={8}>
            <picture src="equipment/136.png" width={40} height={40} />
            <text name="txtNeedCount" size={22} bold sample="0/3" />
          </row>
        </column>
        <row gap={14} height={90}>
          <button name="btnSpeed" small kind="jade" label="加速" width={180} />
          <button name="btnSubTime" small kind="jade" width={180}>
            <text text="缩短" size={24} bold centerX={0} centerY={-3} />
            <text name="txtFreeTime" size={20} bold centerX={0} bottom={-22} color="soft" sample="00:00:00" />
          </button>
          <button name="btnHelp" small kind="wood" width={180} anchorX={0.5} anchorY={0.5}>
            <text name="txtHelp" text="联盟求助" size={24} bold centerX={0} centerY={-3} width={160} align="center" shrink />
          </button>
        </row>
      </column>
      <row name="box3" ground="inset" width={576} gap={12}>
        <picture src="ui/met.png" />
        <text text="已研发" size={26} bold color="jade" />
      </row>
    </dialog>,
  ),

  scene(
    'tech/TechUseSpeedCardPanel',
    <dialog title="加速卡" close={false}>
      <cell name="grid" />
      <column gap={4}>
        <text name="txtLeftTime" sample="研究时间:10分0秒" />
        <text name="txtSubTime" color="jade" bold sample="(10分0秒)" />
      </column>
      <row gap={20}>
        <button name="btnSub" src="ui/minus.png" />
        <column ground="field" width={180} height={56} justify="center">
          <text name="txtCnt" size={26} bold sample="3/12" />
        </column>
        <button name="btnAdd" src="ui/plus.png" />
      </row>
      <button name="btnUse" label="使用" />
    </dialog>,
  ),

  scene(
    'tech/TechSubSpeedTipPanel',
    <dialog title="缩短时间">
      <text text="缩短30分钟研究时间" size={26} bold />
      <row ground="inset" gap={12}>
        <picture name="imgIcon" width={56} height={56} />
        <text name="txtCnt" size={24} bold width={200} sample="100/100" shrink />
      </row>
      <row gap={24}>
        <button name="btnPlayAd" kind="jade" label="观看视频" />
        <button name="btnUseItem" kind="red" label="使用元宝" />
      </row>
    </dialog>,
  ),

  scene(
    'tech/TechNpcPanel',
    <dialog title="学者">
      <row gap={20} width={576}>
        <box width={200} height={300}>
          <picture src="roleInfo/stand.png" centerX={0} bottom={0} width={200} height={60} />
          <figure name="boxNpcAni" body="tech/xuezhe" size={0.85} x={20} y={0} width={160} height={270} />
        </box>
        <column gap={14} fill>
          <text text="主公未研发科技时，老夫便在此备下加速卡，以供取用。" lines={3} width={330} size={24} />
          <row ground="inset" gap={12} width={330}>
            <picture name="imgSpeedCard" width={64} height={64} />
            <text name="txtCardCnt" size={30} bold sample="12" />
          </row>
          <row gap={10}>
            <text text="闲暇" color="soft" size={22} width={90} align="right" shrink />
            <text name="txtTime" size={24} bold sample="00:00:00" />
          </row>
        </column>
      </row>
      <row gap={24}>
        <button name="btnCard" kind="gold" label="月卡特权" />
        <button name="btnGet" kind="jade" label="领取" />
      </row>
    </dialog>,
  ),

  scene(
    'tech/TechSuccessPanel',
    <page>
      <column name="bg" ground="dialog" centerX={0} centerY={0} width={600} gap={16} mouseEnabled>
        <column ground="title" y={-26} width={360} height={64} justify="center">
          <text kind="title" text="研发成功" />
        </column>
        <box name="boxIcon" width={130} height={120}>
          <picture src="tech/jineng_normal.png" centerX={0} centerY={0} />
          <picture name="imgIcon" centerX={0} centerY={0} width={98} height={98} />
        </box>
        <text name="txtName" size={30} bold sample="垦荒" />
        <text name="txtDesc" size={26} color="jade" bold width={500} align="center" shrink sample="粮食产速+5%" />
        <button name="btnClose" label="确认" />
      </column>
    </page>,
  ),
];
