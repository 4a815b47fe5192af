/*
 * Receives the server's cave messages and passes them to the panel or dialog concerned, most of
 * them to the one shared CavePanel. Entering closes the other screens and opens the cave; leaving
 * closes it and returns to the list of caves. Messages that change the map are mostly dropped when
 * the player is not in a cave, and those that bring up a choice or a question stop the hero first.
 */
import { features } from '../../core';
import { handle, Msg } from '../../net';
import { Alert, CenterBroadcast, PanelDefine, PanelManager, RewardCommonPanel, UIManager } from '../../ui';
import { CaveDoorDetailDialog } from './CaveDoorDetailDialog';
import { CaveDoorPanel } from './CaveDoorPanel';
import { CaveHelpHeroDialog } from './CaveHelpHeroDialog';
import { CaveHouqinDialog } from './CaveHouqinDialog';
import { CaveMonsterDialog } from './CaveMonsterDialog';
import { CaveNpcDialog } from './CaveNpcDialog';
import { CavePanel, isFighting } from './CavePanel';
import { CaveQADialog } from './CaveQADialog';
import { CaveReaDialog } from './CaveReaDialog';
import { CaveRewardReviewDialog } from './CaveRewardReviewDialog';
import { CaveSquad } from './CaveSquad';
import { CaveTrophyDialog } from './CaveTrophyDialog';

const cave = CavePanel.instance;
const IN_DIALOG = 0;

/** A tap before the dialog came has led the player on: he would meet the next one meanwhile. */
const halt = () => cave.map.hero?.stop();

handle('CaveHandler', {
  GC_CAVE_COPY_LIST: (list, playCopy) => {
    CaveDoorPanel.instance.GC_CAVE_COPY_LIST(list, playCopy);
    // Must follow the list, because the buttons are chosen by the playCopy that has just been
    // stored there.
    CaveDoorDetailDialog.instance.refreshButtons();
  },
  GC_CAVE_COPY_DETAIL: (...detail) => CaveDoorDetailDialog.instance.GC_CAVE_COPY_DETAIL(...detail),
  GC_CAVE_COPY_BOX_SHOW: list => CaveRewardReviewDialog.instance.GC_CAVE_COPY_BOX_SHOW(list),
  // The reset is sent only on confirmation; any other answer leaves the adventure as it is.
  GC_CAVE_COPY_RESET_TIP: tip => Alert.show(tip, answer => answer === Alert.CONFIRM && Msg.CG_CAVE_COPY_RESET()),

  GC_CAVE_ENTER(mapID) {
    // An earlier adventure may still be alive behind other screens.
    if (cave.inStage()) cave.close();
    cave.mapID = mapID;
    // Comes before the opening, or the cave panel would be closed along with the rest.
    UIManager.closeAllPanel();
    PanelManager.open(PanelDefine.PANEL_ID_5020, [mapID]);
  },

  GC_CAVE_LEAVE(_mapID, panelID) {
    // Without this check, a message arriving outside the cave would pull the player away to the
    // list of caves.
    if (!cave.isInCave) return;
    cave.close();
    CaveMonsterDialog.instance.close();
    CaveNpcDialog.instance.close();
    // A screen that is still to be loaded would come later, and cover the list of caves.
    if (PanelManager.getPanel(panelID)?.initFlag) PanelManager.open(panelID);
    else features.MainPanel?.open();
    CaveDoorPanel.instance.open();
  },

  GC_CAVE_FINISH() {
    // First the player sees what he has won.
    const rewards = RewardCommonPanel.instance;
    // While the reward window is up, the finish waits in its callback; otherwise it is handled at
    // once.
    if (rewards.showFlag) rewards.callback = () => cave.GC_CAVE_FINISH();
    else cave.GC_CAVE_FINISH();
  },

  GC_CAVE_COPY_INFO: (copyID, mapName, list) => cave.GC_CAVE_COPY_INFO(copyID, mapName, list),
  // The map's size is not passed on, and the starting column and row travel as one point.
  GC_CAVE_DATAS: (mapID, mapBinID, _mapCol, _mapRow, col, row, bornWay, objList, isFirst, isLast) =>
    cave.GC_CAVE_DATAS(mapID, mapBinID, { col, row }, bornWay, objList, isFirst, isLast),
  GC_CAVE_OBJ_ADD: data => cave.isInCave && cave.addObj(data),
  GC_CAVE_OBJ_DEL: id => cave.isInCave && cave.delObj(id),

  GC_CAVE_ROLE_LOCK(isLock) {
    // Only 1 locks the map; every other value unlocks it.
    cave.map.isLocked = isLock === 1;
  },
  GC_CAVE_CAMERA_SET: (...step) => cave.setCamera(...step),
  GC_CAVE_OBJ_MOVE: (...step) => cave.isInCave && cave.objMove(...step),
  GC_CAVE_EFFECT_PLAY: (...step) => cave.isInCave && cave.playMagic(...step),
  // The message has the action before the way, but playAction takes the way first, so the two are
  // swapped here.
  GC_CVAE_ACTICON_PLAY: (id, objID, action, way) => cave.isInCave && cave.playAction(id, objID, way, action),

  GC_CAVE_TALK_LIST(id, talkType, displayTime, list) {
    // Talk that comes outside the cave or during a fight is dropped, and no finish is reported for
    // it.
    if (!cave.isInCave || isFighting()) return;
    if (talkType === IN_DIALOG) {
      CaveNpcDialog.instance.setData(id, list);
      return;
    }
    // Outside a dialog only the first line is shown. The finish is reported right away, without
    // waiting for displayTime, and also when the list is empty.
    if (list[0]) CenterBroadcast.show(list[0].content, '', displayTime);
    Msg.CG_CAVE_TALK_FINISH(id);
  },

  GC_CAVE_MONSTER_LIST(...encounter) {
    if (!cave.isInCave) return;
    // The hero stops only after the check, so a late encounter does not touch the map once the
    // cave is left.
    halt();
    CaveMonsterDialog.instance.GC_CAVE_MONSTER_LIST(...encounter);
  },
  GC_CAVE_HERO_LIST: (...page) => CaveSquad.GC_CAVE_HERO_LIST(...page),
  GC_CAVE_HELP_HERO_QUERY(id, heros, listID) {
    halt();
    CaveHelpHeroDialog.instance.GC_CAVE_HELP_HERO_QUERY(id, heros, listID);
  },
  GC_CAVE_ITEM_GET_LIST: list => RewardCommonPanel.instance.show(list),
  GC_CAVE_ITEM_LIST: list => CaveHouqinDialog.instance.GC_CAVE_ITEM_LIST(list),
  GC_CAVE_BUFFER_LIST: list => CaveHouqinDialog.instance.GC_CAVE_BUFFER_LIST(list),
  GC_CAVE_BUFFER_SELECT_LIST(id, list) {
    halt();
    CaveTrophyDialog.instance.GC_CAVE_BUFFER_SELECT_LIST(id, list);
  },
  GC_CAVE_BUFFER_SELECT() {},
  GC_CAVE_SURE_TIP(id, content, type) {
    halt();
    CaveReaDialog.instance.show(id, content, type);
  },
  GC_CAVE_FIND_ITEM_QUERY(...request) {
    halt();
    CaveQADialog.instance.GC_CAVE_FIND_ITEM_QUERY(...request);
  },
  GC_CAVE_DATI_QUERY(...question) {
    halt();
    CaveQADialog.instance.GC_CAVE_DATI_QUERY(...question);
  },
});
