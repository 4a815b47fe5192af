/*
 * Carries out the single steps of tutorials: an action moves the map, opens or closes screens, or
 * looks for a control and has the guide panel point at it. The waiting goes through timers that
 * belong to the Behavior object, so cancel drops whatever is pending. A target that does not turn
 * up makes the step's own manager skip it. readStep in GuideData.ts accepts an action only if its
 * name is a key of Behavior, so a renamed action loses the steps that still use the old name.
 */
import { LangManager } from '../../core';
import { Box, type Sprite, timer } from '../../engine';
import { Msg } from '../../net';
import { NodeEffectConfig, type Panel, PanelDefine, RewardCommonPanel, UIManager } from '../../ui';
import { BuildItem } from '../city/map/BuildItem';
import { BuildMapPanel } from '../city/map/BuildMapPanel';
import { PromotionPanel } from '../epoch/PromotionPanel';
import { features } from '../features';
import { ArguePanel } from '../story/ArguePanel';
import { BlackPanel } from '../story/BlackPanel';
import { ChangeName1st } from '../story/ChangeName1st';
import { DefetInfoPanel } from '../story/DefetInfoPanel';
import { FirePanel } from '../story/FirePanel';
import { NpcBattlePanel } from '../story/NpcBattlePanel';
import { QuestionPanel } from '../story/QuestionPanel';
import { HeroDrawCardRewardPanel } from '../summon/recruit/HeroDrawCardRewardPanel';
import { TechPanel } from '../technology/TechPanel';
import { screenOf } from './Conditions';
import { isLoading } from './cover';
import type { GuideData } from './GuideData';
import { GuidePanel } from './GuidePanel';

/** How long a step looks for what it points at, in ms. */
const SEARCH = 4000;
const { CHEK_LVUP_1, CHEK_LVUP_3, CHEK_LVUP_6 } = BuildMapPanel;
/** For which signs over a building the hand points at the sign. */
const signs: Record<number, readonly number[]> = { 1: [CHEK_LVUP_6], 2: [CHEK_LVUP_1, CHEK_LVUP_3] };
const WANDERER = 3;
/** How long a crowd takes to run away. */
const FLIGHT = 5000;

const map = BuildMapPanel.instance;
const guide = GuidePanel.instance;

/**
 * Taken from features at the moment of the call, so the manager has to be registered before a step
 * runs, not before this module loads.
 */
const managerOf = ({ isTask }: GuideData) => (isTask ? features.GuideManager! : features.SystemGuideManager!);

/** What the last step was still about to do. */
export const cancel = (): void => timer.clearAll(Behavior);

/**
 * Behavior is the owner here, which lets cancel find the timer. It is declared further down, so
 * this must not be called while the module is still loading.
 */
const after = (ms: number, act: () => void): void => timer.after(ms, Behavior, act);

/** Acts as soon as something is there. A step that looks in vain is passed over. */
function whenThere<T>(step: GuideData, what: string, every: number, look: () => T | null | undefined, act: (found: T) => void) {
  // With a look every 100 ms this gives 40 repeats after the first look, which happens at once.
  // Where the division leaves a rest, as with 300 ms, the rest is worth one more repeat: 14 of
  // them, or 4.2 seconds.
  let left = SEARCH / every;
  const search = (): void => {
    // Any truthy result counts as found. While something is loading, the tries are not counted
    // down, so a slow load does not use up the time for the search.
    const found = look();
    if (found) act(found);
    else if (isLoading() || left-- > 0) after(every, search);
    else {
      console.warn(`Step ${step.id} of a tutorial finds no ${what}`);
      managerOf(step).skipStep();
    }
  };
  search();
}

/** Whether a tap would reach it. */
function isReady(node: Sprite | undefined): node is Sprite {
  // The node's own visible flag is left to the caller, since showHand lets a hidden Box pass. Its
  // parents do have to be visible, enabled and open to the mouse.
  if (!node?.onStage || node.disabled) return false;
  for (let at = node.parent; at; at = at.parent) if (!at.visible || at.disabled || at.mouseEnabled === false) return false;
  return true;
}

/** Cells of lists are entered under their numbers; tabs are found by their names. */
function controlOf(panel: Panel | undefined, name: string | number): Sprite | undefined {
  // The ui is not touched before the panel is initialised; until then the search goes on as if the
  // control were missing.
  if (!panel?.initFlag) return undefined;
  const { ui } = panel;
  return (Object.hasOwn(ui, name) ? (ui as unknown as Record<string, Sprite>)[name] : ui.find(String(name))) ?? undefined;
}

/** Rows come in one after another: taken out on its way, one would end up where it does not belong. */
function point(step: GuideData, target: Sprite, content = step.content): void {
  // This wait has no limit of its own: it looks again every 50 ms until no moving row contains the
  // target.
  if ([...NodeEffectConfig.entering].some(moving => moving.contains(target))) after(50, () => point(step, target, content));
  else guide.show(GuidePanel.TYPE0, { ...step, content }, target);
}

const counted = (pattern: string, count: number) => (count === 0 ? '' : LangManager.getLangArg(pattern, [count]));

function toMap(target: Sprite, ms: number): void {
  map.moveMapToTarget(target, ms);
}

function closeIfShown(...panels: (Panel | undefined)[]): void {
  for (const panel of panels) if (panel?.inStage()) panel.close();
}

/** The city map's own spots are hidden until the story needs them. */
const pointOnMap = (step: GuideData, name: string): void =>
  whenThere(
    step,
    name,
    100,
    () => controlOf(map, name),
    target => point(step, target),
  );

function leave(step: GuideData): void {
  closeIfShown(guide);
  after(FLIGHT, () => managerOf(step).nextStep());
}

/**
 * The arguments are those of showHand. A count of 0 is raised to 1, so the text is never left
 * empty here, as counted would do for 0. The count is read when the delay is over, not when the
 * step begins.
 */
function repeat(step: GuideData, args: readonly any[], count: () => number): void {
  if (step.isTask) managerOf(step).skipStep();
  else after(100, () => Behavior.showHand({ ...step, content: counted(step.content, Math.max(count(), 1)) }, args));
}

/** What a step of a tutorial may do, by the names that the server knows. */
export const Behavior = {
  /** Of a screen by its number. Its content may still be on its way. */
  showHand(step: GuideData, [id, name, fromCity]: readonly any[]): void {
    // Timers of an earlier step would otherwise still fire and move the hand to their own target.
    cancel();
    closeIfShown(HeroDrawCardRewardPanel.instance);
    if (fromCity === 1) UIManager.enterCity();
    const panel = screenOf(id);
    if (panel?.initFlag) panel.bringIntoView(name);
    const look = () => {
      const target = controlOf(panel, name);
      return isReady(target) && (target.visible || target instanceof Box) ? target : null;
    };
    const content = id === PanelDefine.PANEL_ID_319 ? '' : step.content;
    whenThere(step, `${name} on screen ${id}`, 50, look, target => {
      // The tween time is used up by this hand: it is set to 0 even where the mask effect decides
      // the wait. With 300 in it and no mask effect, this hand waits 300 ms and the next one comes
      // at once, unless the time is set again.
      const wait = panel!.getMaskEffect() ? 250 : features.GuideManager!.tweenTime;
      features.GuideManager!.tweenTime = 0;
      if (wait > 0) after(wait, () => point(step, target, content));
      else point(step, target, content);
    });
  },

  /** At the sign over a building, where it has the right one, or else at the building. */
  showBuild(step: GuideData, args: readonly any[]): void {
    const [mode, id] = args;
    const place = map.getBuildById(id);
    if (args.length < 2 || !place) {
      managerOf(step).skipStep();
      return;
    }
    const item = () => place.getComponent(BuildItem);
    // The building needs its data and must not be under construction, because the sign is chosen
    // by its state.
    const look = () => features.MainPanel?.isOpen && map.inStage() && item()?.data && !item()!.isBuilding;
    whenThere(step, `building ${id}`, 100, look, () => {
      UIManager.enterCity();
      toMap(place, 40);
      // The map is given 40 ms to move, and the target is picked after 50, so the hand does not
      // aim at a place that is still shifting. The state is read here, not before the move. A mode
      // without an entry in signs, or a sign that is hidden, leads to boxEvent.
      after(50, () => {
        const sign = signs[mode]?.includes(item()!.getCanUpData()) ? place.find('imgQuickTag') : null;
        point(step, sign?.visible ? sign : place.find('boxEvent')!);
      });
    });
  },

  /** A place of the fief. One that is built on already needs neither this step nor the next. */
  showFief(step: GuideData, [mode, name]: readonly any[]): void {
    const look = () => controlOf(features.FiefPanel as unknown as Panel, name) as (Sprite & { getId(): number }) | undefined;
    timer.frameOnce(10, Behavior, () =>
      whenThere(step, `place ${name}`, 100, look, place => {
        // Raising curStep before nextStep is what leaves out the following step as well. In a mode
        // other than 1 the hand points at the place even if something stands on it.
        const manager = managerOf(step);
        if (mode !== 1 || place.getId() <= 0) point(step, place);
        else {
          manager.curStep++;
          manager.nextStep();
        }
      }),
    );
  },

  showTalk(step: GuideData, [closes, delay]: readonly any[]): void {
    const isFirst = !step.isTask && managerOf(step).curStep === 0;
    // A delay of 0 counts as none. The first step of a feature's tutorial then waits a second, any
    // other step 1 ms.
    after(delay || (isFirst ? 1000 : 1), () => {
      if (closes === 1) {
        closeIfShown(features.BuildInfoPanel, features.TechSuccessPanel);
        if (features.MainPanel?.isOpen) UIManager.enterCity();
      } else if (closes === 2) {
        closeIfShown(RewardCommonPanel.instance);
        if (features.BattleEndPanel?.inStage()) features.BattleEndPanel.onClose();
      }
      guide.show(GuidePanel.TYPE1, step);
    });
  },

  showSpeak(step: GuideData): void {
    guide.show(GuidePanel.TYPE2, step);
  },

  showCreateRole(): void {
    closeIfShown(guide);
    // It may be open still from before the connection was lost.
    ChangeName1st.instance.openAnew();
  },

  showManyPeople(step: GuideData, [type]: readonly any[]): void {
    UIManager.enterCity();
    const spot = controlOf(map, type === WANDERER ? 'boxPeople2' : 'boxPeople');
    if (spot) toMap(spot, 200);
    // The crowd appears while the map is still on its 200 ms way; the search for the button starts
    // at 450 ms, when the move is over.
    after(150, () => map.showManyPeople(type));
    after(450, () => pointOnMap(step, 'btnPeopleSpeak'));
  },

  hideManyPeople(step: GuideData): void {
    map.hideManyPeople();
    leave(step);
  },

  showBatteNpc(step: GuideData, [spot, body]: readonly any[]): void {
    after(150, () => map.setNpcVisible(spot, body, true));
    after(450, () => pointOnMap(step, spot === 1 ? 'boxNpc1' : 'boxNpc2'));
  },

  // Nothing here leads on to the next step, unlike in showBatteNpc, where the hand or a failed
  // search does.
  showBattleNpc1(_step: GuideData, [spot, body]: readonly any[]): void {
    Behavior.showNone();
    after(150, () => map.setNpcVisible(spot, body, true));
  },

  hideBatteNpc(step: GuideData): void {
    map.setNpcVisible(1, 0, false);
    leave(step);
  },

  collect(step: GuideData, args: readonly any[]): void {
    // The text is filled into a copy, so the step keeps its pattern and can be counted anew when
    // it is run again.
    Behavior.showBuild({ ...step, content: counted(step.content, features.GuideManager!.leftCnt) }, args);
  },

  quickAdd(step: GuideData): void {
    // The number is fixed here and does not follow changes that happen during the search.
    const content = counted(step.content, features.GuideManager!.leftCnt);
    const look = () => controlOf(map, 'boxQuickAddPeople');
    whenThere(step, 'way to recruit people', 100, look, target => {
      toMap(target, 200);
      after(200, () => point(step, target, content));
    });
  },

  /** The technology that the task asks for. */
  selectTech(step: GuideData): void {
    const id = features.GuideManager!.taskData?.need ?? 0;
    const look = () => TechPanel.instance.getItemById(id);
    after(200, () =>
      whenThere(step, `technology ${id}`, 200, look, item => {
        // It is being researched, or has been.
        if ((item.getStatu()?.leftTime ?? -1) < 0) {
          point(step, item);
          return;
        }
        // For a feature's tutorial the server is told that the current one is finished before the
        // manager stops it. A tutorial of the main task is stopped without this message.
        const { list, curIndex } = features.SystemGuideManager!;
        if (!step.isTask) Msg.CG_GUIDETASK_FINISH(list[curIndex].id);
        managerOf(step).stopGuide();
      }),
    );
  },

  /** The player goes on elsewhere. */
  showNone(): void {
    UIManager.showMaskClick(false);
    closeIfShown(guide);
  },

  showListItem(step: GuideData, [id, key]: readonly any[]): void {
    const panel = screenOf(id);
    const look = () => controlOf(panel, key);
    if (panel?.initFlag) panel.bringIntoView(key);
    after(300, () =>
      whenThere(step, `entry ${key} on screen ${id}`, 300, look, target => {
        // An entry that exists but is hidden moves the tutorial on at once; one that is not found
        // at all is skipped after the search has run out.
        if (target.visible) point(step, target);
        else managerOf(step).nextStep();
      }),
    );
  },

  /** The lowest of those that are built. */
  showLowerBuild(step: GuideData, [first, last]: readonly any[]): void {
    // If none is built, the first one is shown. Level 0 means that none has been found yet, and a
    // tie keeps the smaller number: levels 5, 3, 3 for 11 to 13 give 12.
    let lowest = first;
    let level = 0;
    for (let id = first; id <= last; id++) {
      const place = map.getBuildById(id);
      const building = place && map.getBuilding(place);
      if (!building || !('lv' in building) || (level !== 0 && building.lv >= level)) continue;
      [lowest, level] = [id, building.lv];
    }
    Behavior.showBuild(step, [2, lowest]);
  },

  showArgue(): void {
    ArguePanel.instance.show();
  },

  showQuestion({ content }: GuideData): void {
    map.hideManyPeople();
    closeIfShown(guide);
    QuestionPanel.instance.show(content);
  },

  showNPCBattle(): void {
    closeIfShown(guide);
    NpcBattlePanel.instance.openAnew();
  },

  showDefet(step: GuideData, [isEarly]: readonly any[]): void {
    after(300, () => {
      UIManager.enterCity();
      DefetInfoPanel.instance.isCanBegin = !isEarly;
      map.showDefet();
      const house = controlOf(map, 'boxDefet');
      if (house) toMap(house, 200);
      after(250, () => pointOnMap(step, 'boxDefet'));
    });
  },

  showBlack({ content }: GuideData, [delay, fromCity]: readonly any[]): void {
    // The guide stays open during the delay and closes just before the black panel comes. A delay
    // of 0 becomes 50 ms.
    after(delay || 50, () => {
      if (fromCity === 1) UIManager.enterCity();
      closeIfShown(guide);
      BlackPanel.instance.show(content);
    });
  },

  showFire(): void {
    closeIfShown(guide);
    FirePanel.instance.show();
  },

  addPeople(step: GuideData, args: readonly any[]): void {
    repeat(step, args, () => features.SystemGuideManager!.getAddCnt());
  },

  heroLevelUp(step: GuideData, args: readonly any[]): void {
    repeat(step, args, () => features.SystemGuideManager!.getHeroLevelUpCnt());
  },

  replayCollect(step: GuideData, args: readonly any[]): void {
    repeat(step, args, () => features.SystemGuideManager!.getAddCnt());
  },

  /** What the promotion still lacks, if anything. */
  canNotUpEpoch(step: GuideData): void {
    after(500, () => {
      // A promotion panel that is not on stage counts as nothing lacking, and the tutorial goes
      // on.
      const lacking = PromotionPanel.instance.inStage() && PromotionPanel.instance.curCanNotUpBox;
      if (lacking) point(step, lacking);
      else managerOf(step).nextStep();
    });
  },
};
