/*
 * Lays out five player rows and a scrolling list of reward tiers. The value of `whose` ends the
 * names of a row's parts, so row 0 gives the panel head0 and txtName0. Parts written inside a row
 * must carry that number themselves, as txtPower0 does. Row 4 has no further parts, since it
 * stands for a vacant place.
 */
import { scene } from '#scene';

export default scene(
  'gallery/PlayersGallery',
  <page width={672} height={960} gap={8}>
    <player whose="0" lines="txtName,txtPoints">
      <power name="txtPower0" width={130} />
      <button name="btnFight" small label="挑战" width={120} />
    </player>
    <player whose="1" lines="txtName,txtTime">
      <text name="txtPost1" color="gold" sample="盟主" />
      <button name="btnMail" small kind="wood" label="传书" width={120} />
    </player>
    <player whose="2" lines="txtName,txtTime">
      <button name="btnRefuse" small kind="wood" label="拒绝" width={110} />
      <button name="btnAgree" small kind="jade" label="同意" width={110} />
    </player>
    <player whose="3" lines="txtName,txtTime">
      <text name="txtResult3" size={28} bold sample="胜" />
      <button name="btnReplay" small kind="wood" label="回放" width={110} />
      <button name="btnRevenge" small label="复仇" width={110} />
    </player>
    <player whose="4" />
    <heading text="排名奖励" />
    <scroll name="panelTiers" fill>
      <template name="itemTier">
        <tier />
      </template>
    </scroll>
  </page>,
);
