/*
 * Lays out the card of another player: who he is, his six places of defence, a row of things to do
 * and two main buttons. HeroInfoDialog fills and shows the parts by their names.
 */
import { scene } from '#scene';
import { Way } from '../parts';

/**
 * An empty frame and a hero lie on the same spot, and the dialog shows one of the two. The number
 * in both names is the place from 1 to 6 that the dialog looks up.
 */
const Place = ({ place }: { place: number }) => (
  <box width={91} height={126}>
    <picture name={`imgEmpty${place}`} src="grid/image_gridBgKong.png" x={0} y={0} width={91} height={91} />
    <node type="grid/HeroRankItem" name={`hero${place}`} x={0} y={0} scaleX={0.82} scaleY={0.82} />
  </box>
);

export default scene(
  'roleInfo/HeroInfoDialog',
  <dialog title="玩家信息" gap={16}>
    <row gap={18}>
      <head name="head" />
      <column align="start" gap={4} fill>
        <text name="txtName" kind="heading" shrink sample="主公" />
        <text name="txtUnion" kind="note" shrink sample="联盟：" />
        <text name="txtID" kind="note" shrink sample="ID：100001" />
      </column>
      <node type="promotion/EpochItem" name="epoch" />
    </row>
    <row ground="inset" justify="between">
      <power name="txtZdl" width={240} size={26} />
      <text name="txtServer" color="soft" align="right" width={240} shrink />
    </row>
    <heading text="防守阵容" />
    <box name="lineUp" width={576} height={126}>
      <row name="boxHeroes" gap={6}>
        {[1, 2, 3, 4, 5, 6].map(place => (
          <Place place={place} />
        ))}
      </row>
    </box>
    <line />
    <row name="boxActs" width={576} height={104} align="start">
      <Way name="btnMail" src="mail" label="写信" />
      <Way name="btnWish" src="wish" label="祝福" count="txtWish" dot="redWish" />
      <Way name="btnAdd" src="befriend" label="加为好友" />
      <Way name="btnDel" src="part" label="删除好友" />
      <Way name="btnBan" src="ban" text="txtBan" />
      <Way name="btnReport" src="report" label="举报" />
    </row>
    <actions name="boxMain">
      <button name="btnCompare" kind="jade" label="实力对比" />
      <button name="btnDetail" label="详情" />
    </actions>
  </dialog>,
);
