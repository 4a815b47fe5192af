import { Utils } from '../../core';
import { Event, type PanelOf, type Row } from '../../engine';
import type { RoleBase } from '../../net';
import { type RapidScrollView, rapidList } from '../../ui';

/** Players with their power, each with something to do: to ask him for help, or to sail to him. */
export const playerList = (
  panel: PanelOf<Row<'fief/FiefHelpPanel', 'itemPlayer'>>,
  act: (role: RoleBase) => void,
): RapidScrollView<RoleBase> =>
  rapidList(
    panel,
    { spacingY: 8 },
    {
      ItemHead: ({ head }, role: RoleBase) => head.showPlayer(role),
      ItemText: ({ txtName }, { name }) => void (txtName.text = name),
      ItemButton: ({ txtPower, btnAct }, role) => {
        txtPower.text = Utils.getZdlNum(role.zhandouli);
        btnAct.on(Event.CLICK, null, act, [role]);
      },
    },
  );
