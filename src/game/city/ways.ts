/*
 * Maps names of the city's panels to functions that bring them up with sample data. Many panels
 * draw on the building whose details are open, so over() first shows those details, waits for
 * them, and then opens the panel on top. Others are shown directly, or are handed made-up answers
 * through their GC_ methods.
 */
import { ItemData } from '../../net';
import { opened } from '../../ui';
import { BuildArmyUpPanel } from './army/BuildArmyUpPanel';
import { BuildInfoPanel } from './building/BuildInfoPanel';
import { buildUpLevelSuccessPanel } from './building/buildUpLevelSuccessPanel';
import { BuildBodyListPanel } from './create/BuildBodyListPanel';
import { BuildCreatePanel } from './create/BuildCreatePanel';
import { BuildCollectPanel } from './output/BuildCollectPanel';
import { OffLinePanel } from './output/OffLinePanel';
import { BuildPeopleDetailPanel } from './people/BuildPeopleDetailPanel';
import { BuildPeopleMovePanel } from './people/BuildPeopleMovePanel';
import { BuildPeopleQuickMovePanel } from './people/BuildPeopleQuickMovePanel';
import { BuildPeopleUpPanel } from './people/BuildPeopleUpPanel';
import { BuildArmyTipsPanel } from './tips/BuildArmyTipsPanel';
import { BuildPeopleMoveSpeedTipsPanel } from './tips/BuildPeopleMoveSpeedTipsPanel';
import { BuildSpeedTipsPanel } from './tips/BuildSpeedTipsPanel';
import { BuildUpNeedTipsPanel } from './tips/BuildUpNeedTipsPanel';

/** A smithy that waits to be built, a market that grows, a granary, a house and barracks. */
const SMITHY = 11;
const MARKET = 8;
const GRANARY = 3;
const HOUSE = 13;
const BARRACKS = 14;

const details = BuildInfoPanel.instance;

/** Over the details of a building. */
async function over(building: number, open: () => void): Promise<void> {
  // Closed first, so that the details open afresh even if they still show another building.
  details.directClose();
  // The panels opened next read the building from the details, so they have to wait until these
  // are open.
  await opened(details, () => details.show(building));
  open();
}

/**
 * A function and not a constant: the building must be read after over() has shown it, not when
 * this module loads.
 */
const about = () => details.buildingInfo;

/**
 * A key is the name of a panel, with a colon and a word after it where the same panel is shown in
 * a further state.
 */
export default {
  BuildCreatePanel: () => BuildCreatePanel.instance.show(SMITHY),
  BuildBodyListPanel: () => BuildBodyListPanel.instance.show({ id: MARKET }),

  BuildInfoPanel: () => details.show(GRANARY),
  'BuildInfoPanel:heroes': () => over(GRANARY, () => details.ui.box1.click()),
  'BuildInfoPanel:house': () => details.show(HOUSE),
  'BuildInfoPanel:barracks': () => details.show(BARRACKS),
  'BuildInfoPanel:level': () => over(HOUSE, () => details.chageBox()),
  buildUpLevelSuccessPanel: () =>
    buildUpLevelSuccessPanel.instance.GC_BUSINESS_LV_UP_RESULT(HOUSE, 57, 56, 98010, 98000, 3560, 3620),
  BuildArmyUpPanel: () => over(BARRACKS, () => BuildArmyUpPanel.instance.show()),
  'BuildArmyUpPanel:next': async () => {
    // Nothing is to open on top yet; the details are needed first, because the next line waits for
    // a panel of its own.
    await over(BARRACKS, () => {});
    await opened(BuildArmyUpPanel.instance, () => BuildArmyUpPanel.instance.show());
    // Takes the fourth entry of the list, which is why the panel must be open and filled by now.
    BuildArmyUpPanel.instance.showDetail(BuildArmyUpPanel.instance.ui.list.array[3]);
  },
  BuildArmyTipsPanel: () => over(BARRACKS, () => BuildArmyTipsPanel.instance.show(about())),
  BuildSpeedTipsPanel: () => over(GRANARY, () => BuildSpeedTipsPanel.instance.show(about())),
  // The 0 is RECRUITING, which needs a building with soldiers, hence the barracks.
  BuildUpNeedTipsPanel: () => over(BARRACKS, () => BuildUpNeedTipsPanel.instance.show(0)),
  BuildPeopleMoveSpeedTipsPanel: () => over(HOUSE, () => BuildPeopleMoveSpeedTipsPanel.instance.show(about())),
  BuildPeopleMovePanel: () => over(HOUSE, () => BuildPeopleMovePanel.instance.show(about())),
  BuildPeopleQuickMovePanel: () => over(HOUSE, () => BuildPeopleQuickMovePanel.instance.show(about())),
  BuildPeopleUpPanel: () => over(HOUSE, () => BuildPeopleUpPanel.instance.show(about())),
  OffLinePanel: () => {
    // Assigning onto a new ItemData keeps the class and its defaults; the id serves as icon too.
    const piece = (id: number, cnt: number) => Object.assign(new ItemData(), { id, icon: id, cnt, rare: 2, mainType: 1 });
    const made = [piece(913, 1200), piece(900, 350_000), piece(901, 280_000), piece(902, 96_000), piece(903, 88_000)];
    // The data goes in before the panel is shown. The last number is the sum of the pieces after
    // the first: 350,000 + 280,000 + 96,000 + 88,000 = 814,000.
    OffLinePanel.instance.GC_BUSINESS_BUILDING_OFFLINE(made, 4 * 3600, 8 * 3600, 0, 0, 14_000, 814_000);
    OffLinePanel.instance.show();
  },
  BuildCollectPanel: () => BuildCollectPanel.instance.show(),
  BuildPeopleDetailPanel: () => over(HOUSE, () => BuildPeopleDetailPanel.instance.show({ id: 12, status: 1 })),
};
