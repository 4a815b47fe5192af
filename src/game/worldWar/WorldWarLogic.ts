import { WorldWarBuildCommonNet, type WorldWarBuildNet, type WorldWarInfo } from '../../net';
import { features } from '../features';
import { BuildType } from './buildTypes';

/** What the server has told of the world war. */
export class WorldWarLogic {
  static readonly BUILD_TYPE_FINALBOSS = BuildType.FINALBOSS;
  static readonly BUILD_TYPE_QA = BuildType.QA;
  static readonly BUILD_TYPE_SHUAGUAI = BuildType.SHUAGUAI;

  /** The towns by their ids, in the order of these. */
  static datas = new Map<number, WorldWarBuildNet>();
  static info: WorldWarInfo | undefined;
  /** The town whose details came last. */
  static buildData: WorldWarBuildCommonNet | undefined;

  static GC_WORLDWAR_QUERY(list: readonly WorldWarBuildNet[], info: WorldWarInfo): void {
    const all = new Map([...WorldWarLogic.datas, ...list.map(town => [town.id, town] as const)]);
    WorldWarLogic.datas = new Map([...all].sort(([a], [b]) => a - b));
    WorldWarLogic.info = info;
    for (const town of list) WorldWarLogic.changedDialog(town)?.onShow();
  }

  static GC_WORLDWAR_BUILD_UPDATE(data: WorldWarBuildNet): void {
    const { datas } = WorldWarLogic;
    if (!datas.has(data.id)) return;
    datas.set(data.id, data);
    WorldWarLogic.changedDialog(data)?.setData();
  }

  /** The open one, if it still offers what has just been claimed, or a fight against monsters that have moved on. */
  private static changedDialog({ id, state }: WorldWarBuildNet) {
    const { buildData } = WorldWarLogic;
    if (buildData?.id !== id || buildData.state === state) return undefined;
    WorldWarLogic.buildData = Object.assign(new WorldWarBuildCommonNet(), buildData, { state });
    const dialog = dialogOf(buildData);
    return dialog?.inStage() ? dialog : undefined;
  }

  /** The player may have left the map meanwhile. */
  static GC_WORLDWAR_BUILD_COMMON(data: WorldWarBuildCommonNet): void {
    WorldWarLogic.buildData = data;
    const dialog = dialogOf(data);
    if (features.WorldWarPanel?.inStage()) dialog?.showAnswer(() => dialog.setData());
  }

  static getBuildDataById(id: number): WorldWarBuildNet | undefined {
    return WorldWarLogic.datas.get(id);
  }

  /** Before the first state there is nothing that could bear a dot. */
  static upDateHeZhanRedPoint(mobaiRed?: number, rewardRed?: number): void {
    const { info } = WorldWarLogic;
    if (!info) return;
    info.mobaiRed = mobaiRed ?? info.mobaiRed;
    info.rewardRed = rewardRed ?? info.rewardRed;
    features.WarRewardPanel?.upDateRedPoint();
    features.WorldWarPanel?.upDateRedPoint();
  }
}

function dialogOf({ buildType }: WorldWarBuildCommonNet) {
  if (buildType === BuildType.FINALBOSS) return features.BossTownPanel;
  return buildType === BuildType.QA ? features.ProblemTownPanel : features.CommonTownPanel;
}
