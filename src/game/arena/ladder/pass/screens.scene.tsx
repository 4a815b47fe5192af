/*
 * Lays out the two dialogs of the pass. `KingWarOrderPanel` and `KingWarOrderBuyPanel` load them
 * by the scene paths and reach their parts through the `name` attributes, so both must match the
 * code. In the list of levels, the `layer` names `ItemText`, `ItemRewards` and `ItemButton` are
 * the keys under which the panel passes its functions for filling a row.
 */
import { scene } from '#scene';

/**
 * Fits the first dialog, which leaves 712 - 2 * 34 = 644 between its paddings.
 */
const WIDE = 643;

/**
 * Parts that share a place are alternatives, and the panel shows the fitting one: `btnUnlock` and
 * `imgUnLock` against `imgLock`, and in a row `btnGet`, `btnBuy` and `imgTaken`. The row's height
 * of 138 is repeated as `HEIGHT` in the panel, which scrolls by it. Across, a row takes 78 for the
 * badge, 336 for three cells with their gaps, 140 for the button, and 48 for gaps and padding: 602
 * of the 643.
 */
export default [
  scene(
    'jingji/kingWar/warorder/KingWarOrderPanel',
    <dialog title="巅峰战令" width={712} padding={[64, 34, 36, 34]} gap={14}>
      <row ground="inset" width={WIDE} height={168} gap={16} padding={[10, 18, 10, 14]}>
        <picture name="imgIcon" src="jingji/kingWarling/putongizhanling.png" width={120} height={140} />
        <column align="start" gap={10} fill>
          <row gap={12}>
            <text name="txtLevel" size={32} bold width={88} sample="12级" shrink />
            <text name="txtTime" size={22} color="soft" width={190} shrink />
          </row>
          <progress name="bar" kind="gold" width={290} height={24} />
          <text name="txtProgress" size={22} bold width={290} sample="30/50" />
        </column>
        <box width={160} height={130}>
          <button name="btnUnlock" kind="gold" small label="解锁" width={160} x={0} y={64} />
          <picture name="imgUnLock" src="jingji/kingWarling/closed.png" x={52} y={4} width={56} height={56} />
          <picture name="imgLock" src="jingji/kingWarling/opened.png" x={30} y={20} width={100} height={100} />
        </box>
      </row>
      <row width={WIDE} height={40} gap={0}>
        <text text="等级" size={22} bold width={100} align="center" />
        <text text="免费" size={22} bold width={126} align="center" />
        <row width={250} gap={8} justify="center">
          <picture name="imgGao" src="jingji/kingWarling/premium.png" width={36} height={36} />
          <text text="高级" size={22} bold width={120} shrink />
        </row>
      </row>
      <scroll name="panelLevels" width={WIDE} height={690}>
        <template name="itemParent">
          <row ground="row" width={WIDE} height={138} gap={12} padding={[8, 12, 14, 12]} layer="ItemBg">
            <picture name="imgBadge" src="jingji/kingWarling/dengjibg_normal.png" width={78} height={78} layer="ItemText">
              <text name="txtLv" size={22} bold outlined centerX={0} centerY={0} width={70} align="center" shrink />
              <picture name="imgReached" src="jingji/kingWarling/reached.png" right={-6} bottom={-6} width={30} height={30} />
            </picture>
            <row gap={12} layer="ItemRewards">
              {[1, 2, 3].map(number => (
                <box width={104} height={104}>
                  <cell name={`cell${number}`} x={0} y={0} scaleX={0.945} scaleY={0.945} />
                  <dot name={`red${number}`} right={-4} y={-4} />
                </box>
              ))}
            </row>
            <box width={140} height={76} layer="ItemButton">
              <button name="btnGet" small kind="jade" label="领取" width={140} x={0} y={4} />
              <button name="btnBuy" small kind="gold" label="解锁" width={140} x={0} y={4} />
              <picture name="imgTaken" src="cn/common/img_yilingqu.png" centerX={0} centerY={0} />
            </box>
          </row>
        </template>
      </scroll>
    </dialog>,
  ),
  scene(
    'jingji/kingWar/warorder/KingWarOrderBuyPanel',
    <dialog title="解锁战令" width={680} padding={[68, 40, 40, 40]} gap={14}>
      <heading text="解锁立即获得" />
      <scroll name="panelNow" width={576} height={236} empty="升级后可得" />
      <heading text="升至满级可得" />
      <scroll name="panelLater" width={576} height={356} />
      <box width={280} height={80}>
        <button name="btnUnlock" kind="gold" label="解锁" width={280} x={0} y={0} />
      </box>
    </dialog>,
  ),
];
