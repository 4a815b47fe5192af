/*
 * Lays out a dialog with an advisor's portrait, name, post, level and stars on top and four rows
 * for his gains below. The rows come from one template whose index ends each name in it, so
 * ConsultantDetailPanel can fill them in a loop.
 */
import { scene } from '#scene';

/**
 * Cell and picture share one box of 78 pixels; for each row in use the panel shows one and blanks
 * the other.
 */
const Line = ({ index }: { index: number }) => (
  <row name={`boxAttr${index}`} ground="row" height={104} gap={14} padding={[8, 18, 12, 16]}>
    <box width={78} height={78}>
      <cell name={`cell${index}`} scaleX={0.7} scaleY={0.7} />
      <picture name={`imgAttr${index}`} width={52} height={52} centerX={0} centerY={0} />
    </box>
    <text name={`txtAttr${index}`} fill shrink sample="粮食产量" />
    <text name={`txtValue${index}`} bold color="jade" width={130} align="right" sample="12%" />
  </row>
);

/**
 * This key has to match the one the panel passes to view().
 */
export default scene(
  'consultant/ConsultantDetailPanel',
  <dialog title="幕僚" gap={12}>
    <box name="box" width={576} height={170}>
      <picture name="imgBg" src="consultant/gw_bg1.png" sizeGrid="24,24,28,24" x={0} y={0} width={576} height={170} />
      <picture name="imgHead" x={24} y={32} width={104} height={104} />
      <text name="txtName" kind="heading" x={152} y={22} width={400} stroke={4} shrink sample="[进士] 石敢" />
      <text name="txtPlace" x={152} y={66} width={300} outlined sample="功曹" />
      <text name="txtLv" x={152} y={102} width={100} outlined bold sample="12级" />
      <row x={260} y={104} gap={0}>
        {[1, 2, 3, 4, 5].map(index => (
          <picture name={`star${index}`} src="grid/image_xingxing.png" width={28} height={28} />
        ))}
      </row>
    </box>
    <Line index={1} />
    <Line index={2} />
    <Line index={3} />
    <Line index={4} />
  </dialog>,
);
