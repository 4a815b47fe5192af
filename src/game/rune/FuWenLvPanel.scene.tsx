/*
 * Lays out the levelling page: this level and the next, the attributes, the price and the button.
 * btnUp and btnTu share one spot, and the script shows at most one of them, by the status in the
 * answer.
 */
import { scene } from '#scene';
import { RuneAttrs } from './parts';

/**
 * btnTu and both red dots start hidden, until an answer has told the state.
 */
export default scene(
  'fuwen/FuWenLvPanel',
  <page on="dialog" width={576} height={520}>
    <column fill justify="between">
      <row gap={20} height={60}>
        <text name="txtLv" kind="heading" width={150} align="right" />
        <picture src="ui/toward.png" width={44} height={32} />
        <text name="txtNextLv" kind="heading" color="jade" width={150} />
      </row>
      <RuneAttrs />
      <costs name="boxCost" width={560} size={26} />
      <box width={320} height={80}>
        <button name="btnUp" kind="red" label="升级" width={320}>
          <dot name="redUp" visible={false} />
        </button>
        <button name="btnTu" kind="red" label="突破" width={320} visible={false}>
          <dot name="redTu" visible={false} />
        </button>
      </box>
    </column>
  </page>,
);
