/*
 * Lays out the money tree screen: a picture of the garden above and a row of three tiers below.
 * The tiers come from one component, which numbers its element names so that the panel's code can
 * reach them.
 */
import { scene } from '#scene';

/**
 * Names end in the tier, such as btn2 or txtLeft2. The free tier shows its label and has no
 * txtCost1, so code must fill costs for 2 and 3 alone.
 */
const Tier = ({ tier, label, free = false }: { tier: number; label: string; free?: boolean }) => (
  <column ground="row" width={212} height={250} gap={8} padding={[14, 12, 16, 12]}>
    <box width={76} height={70}>
      <box name={`boxEffect${tier}`} width={0} height={0} />
      <picture name={`imgGold${tier}`} width={70} height={70} />
    </box>
    <text name={`txtGold${tier}`} bold width={180} align="center" shrink />
    <text name={`txtLeft${tier}`} kind="note" size={20} width={180} align="center" shrink />
    <button name={`btn${tier}`} small kind={free ? 'jade' : 'red'} width={180}>
      <row gap={6}>
        {!free && <picture src="equipment/102.png" width={32} height={32} />}
        {free ? <text text={label} /> : <text name={`txtCost${tier}`} sample="200" />}
      </row>
    </button>
  </column>
);

export default scene(
  'moneyTree/MoneyTreePanel',
  <page>
    <frame title="摇钱树" width={706} height={1090} padding={0} gap={0}>
      <box name="imgBg" width={706} height={790}>
        <picture src="moneyTree/garden.png" x={18} y={18} width={670} height={772} />
      </box>
      <row width={706} height={286} gap={10} justify="center">
        <Tier tier={1} label="免费" free />
        <Tier tier={2} label="" />
        <Tier tier={3} label="" />
      </row>
    </frame>
  </page>,
);
