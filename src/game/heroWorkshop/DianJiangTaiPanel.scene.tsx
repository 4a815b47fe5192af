import { scene } from '#scene';

// The hero stands above; below him the tabs work on him. Who retires needs no such place.
export default scene(
  'dianjiangtai/DianJiangTaiPanel',
  <dialog title="点将台" help="btnHelp" width={712} gap={14}>
    <tabs name="btnTab" kind="subtab" width={652} labels="晋升,回退,遣散" dots="redPromotion,," />
    <box width={652} height={930}>
      <box name="boxHero" x={0} y={0} width={652} height={316} clip>
        <picture src="dianjiangtai/stage.jpg" x={0} y={0} />
        <figure name="figure" x={206} y={16} width={240} height={280} size={0.82} action="stand" />
        <box name="boxName" x={16} y={16} width={210} height={140} visible={false}>
          <picture src="ui/plate.png" sizeGrid="18,18,18,18" x={0} y={0} width={210} height={56} />
          <picture name="imgCamp" x={8} y={6} width={44} height={44} />
          <text name="txtCamp" size={22} bold outlined stroke={5} x={8} y={15} width={44} align="center" shrink />
          <text name="txtName" size={24} bold color="cream" x={56} y={13} width={146} align="center" shrink />
          <picture name="imgRating" x={8} y={64} />
          <box name="boxStar" x={126} y={66} width={1} height={30} />
        </box>
      </box>
      <box name="boxPanel" fill />
    </box>
  </dialog>,
);
