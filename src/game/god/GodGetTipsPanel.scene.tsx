/*
 * Lays out one block per rarity, from 4 down to 1, in a scrolling column.
 */
import { scene } from '#scene';

/**
 * Each block has its rate at the top and a sideways scroll for its gods; the number in the names
 * is the rarity, by which the code finds them.
 */
export default scene(
  'god/GodGetTipsPanel',
  <dialog title="祈愿概率" width={660}>
    <scroll name="panelRates" width={610} height={640}>
      <column gap={14} closes width={610}>
        {[4, 3, 2, 1].map(rare => (
          <column name={`boxRare${rare}`} ground="row" width={600} gap={10}>
            <row width={556} justify="between">
              <picture src={`god/rare${rare}.png`} />
              <text name={`txtRate${rare}`} size={26} bold color="jade" width={160} align="right" />
            </row>
            <scroll name={`panelGods${rare}`} horizontal width={556} height={144} />
          </column>
        ))}
      </column>
    </scroll>
  </dialog>,
);
