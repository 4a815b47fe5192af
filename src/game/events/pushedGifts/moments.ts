import { Msg } from '../../../net';
import { PanelDefine, PanelManager } from '../../../ui';
import { features } from '../../features';

/** When the server offers packs: on which screen they stand, and how that screen learns of a purchase. */
export const moments: Record<string, (() => void) | undefined> = {
  onLoveLvUpFail() {
    if (features.ConfidantDetailPanel?.inStage()) features.ConfidantDetailPanel.updateUI();
  },
  onTechUnlock() {
    if (features.TechPanel?.inStage()) features.TechPanel.show();
  },
  onZhaoMuPop: askForBuilding,
  onHeroDraw() {
    const heroes = features.HeroBagPanel;
    if (heroes?.inStage()) heroes.show(heroes.DRAWCARD);
  },
  onHeroEquip() {
    if (features.HeroMainPanel?.inStage()) features.HeroMainPanel.queryData();
  },
  onBuildRes: askForBuilding,
  onPetLvUp() {
    if (features.GodPanel?.inStage()) features.GodPanel.getData();
  },
  onMountResLvUp() {
    if (PanelManager.getPanel(PanelDefine.PANEL_ID_316)?.inStage()) PanelManager.open(PanelDefine.PANEL_ID_316);
  },
  onPatrol() {
    if (features.InspectionPanel?.inStage()) Msg.CG_BUSINESS_PATROL_QUERY();
  },
};

/** The screens of the moments that are dialogs. */
export const dialogs = () => [
  // The confidants, and above them the one who gets the gifts.
  PanelManager.getPanel(PanelDefine.PANEL_ID_314),
  features.ConfidantDetailPanel,
  features.BuildInfoPanel,
  features.MountPanel,
  features.InspectionPanel,
];

function askForBuilding(): void {
  const building = features.BuildInfoPanel;
  if (building?.inStage()) building.show(building.buildingInfo.id);
}
