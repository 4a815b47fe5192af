/*
 * Lays out the altar dialog and the small one that explains a favour. The names matter most here:
 * ShipAltarPanel finds its parts by joining a prefix and a place, as in btnOffer2 or boxBuff3, so
 * the places here and there must agree. Texts, prices and most pictures are mere samples, which
 * the panel replaces once a tab is chosen and the answer has come.
 */
import { scene } from '#scene';

const places = [1, 2, 3];
/**
 * Offerings needed for the three favours, out of 8, used only to place the marks before the answer
 * comes. The second one starts at 160 + 415 * 5 / 8 = 419.375, just where the panel puts it for 5
 * of 8; other numbers here would make the marks jump.
 */
const first = [2, 5, 8];

export default [
  scene(
    'ship/ShipAltarPanel',
    <dialog title="水神之祭" width={704} padding={[64, 22, 36, 22]} gap={14}>
      <tabs name="tab" kind="subtab" labels="水神之祭,河神之祭" />
      <picture name="imgAltar" src="ship/cy_bg_jisi2.png" width={640} height={250} />
      <box width={660} height={126}>
        <text name="txtCnt" size={34} bold color="gold" x={86} y={76} width={70} align="center" shrink sample="0" />
        <bar name="imgBar" kind="blue" x={168} y={86} width={450} height={24} />
        {places.map(place => (
          <box name={`boxBuff${place}`} x={160 + (415 * first[place - 1]) / 8} y={0} width={60} height={126} mouseEnabled>
            <picture name={`imgBuff${place}`} src={`ship/cy_icon${place}_1.png`} x={0} y={24} width={60} height={60} />
            <text name={`txtBuff${place}`} size={20} bold outlined stroke={4} x={-25} y={-2} width={110} align="center" shrink />
            <text
              name={`txtBuffCnt${place}`}
              size={20}
              bold
              outlined
              stroke={4}
              strokeColor="#9f4d31"
              x={5}
              y={86}
              width={50}
              align="center"
            />
          </box>
        ))}
      </box>
      <row gap={16}>
        {places.map(place => (
          <column ground="inset" width={206} gap={8} padding={[14, 12, 14, 12]}>
            <picture name={`imgOffer${place}`} src={`ship/cy_icon_js1_${place}.png`} width={110} height={110} />
            <row gap={6}>
              <picture name={`imgBack${place}`} src="equipment/115.png" width={34} height={34} />
              <text name={`txtBack${place}`} size={22} bold color="jade" width={90} shrink />
            </row>
            <button name={`btnOffer${place}`} small kind="red" label="10000" width={170}>
              <picture name={`imgPrice${place}`} src="equipment/101.png" x={10} y={13} width={34} height={34} />
            </button>
          </column>
        ))}
      </row>
      <text name="txtLeft" kind="note" color="soft" width={300} align="center" shrink />
    </dialog>,
  ),

  scene(
    'ship/ShipAltarTip',
    <dialog title="神佑" width={560}>
      <rich name="txtDesc" size={24} width={460} lines={2} align="center" valign="middle" />
    </dialog>,
  ),
];
