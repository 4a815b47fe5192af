/*
 * Lets the player pick an opponent from the server's list and opens the lineup editor against that
 * player. show() asks for a list, and the answer is kept in a field from which onShow draws. An
 * answer also starts a rest, in which a refresh is refused and the button counts down. The choice
 * is held apart from the list and lasts until the dialog hides.
 */
import { CombatDefine, LangManager, Utils } from '../../core';
import { Event, timer, view } from '../../engine';
import { askOnce, DOUBLE_TAP, type FishTargetNet, isAsked, Msg } from '../../net';
import { CenterBroadcast, GridType, Panel, type RapidScrollView, rapidList } from '../../ui';
import { GRID_TYPE14 } from '../../ui/grids/GridType';
import { ZZTeamShapePanel } from '../lineup/ZZTeamShapePanel';

/** Most grabs a day. */
const MOST = 5;
/** Seconds between two refreshes. */
const REST = 6;

/** Whose fish the player takes. */
export class HappyFishGrabDialog extends Panel {
  static readonly instance = new HappyFishGrabDialog();
  uiClass = view('happyFish/HappyFishGrabDialog');

  /** Grabs that are left today. */
  fightCnt = 0;

  private list: readonly FishTargetNet[] = [];
  private curData: FishTargetNet | null = null;
  private countDown = 0;
  private rows!: RapidScrollView<FishTargetNet>;

  GC_HAPPYFISH_FIGHT_QUERY(_type: number, list: readonly FishTargetNet[]): void {
    this.list = list;
    this.showAnswer(() => {
      // tick lowers the count before it writes, so the button starts at 5s, reaches 0s five
      // seconds later and gets its own label back one second after that.
      this.countDown = REST;
      this.tick();
      this.whileShown(1000, this.tick);
      this.rows.updateView([...list], 'top');
    });
  }

  /** It opens with the answer. */
  show(): void {
    askOnce('GC_HAPPYFISH_FIGHT_QUERY', () => this.request(() => Msg.CG_HAPPYFISH_FIGHT_QUERY(1)));
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    this.rows = rapidList(
      ui.panelTargets,
      { spacingY: 8 },
      {
        ItemBg: (row, target: FishTargetNet) => {
          // Compared by uuid, so the mark finds the same player again when a refresh brings new
          // objects. With no choice the right side is undefined and the mark stays hidden.
          row.imgChosen.visible = target.roleBase.uuid === this.curData?.roleBase.uuid;
          row.imgRow.on(Event.CLICK, this, this.choose, [target]);
        },
        ItemLabel: (row, { roleBase, jiFen }) => {
          row.txtName.text = roleBase.name;
          row.txtPoints.text = LangManager.getLang('积分：') + jiFen;
          row.txtPower.text = Utils.getZdlNum(roleBase.zhandouli);
        },
        ItemBox: ({ rewards }, { fish }) => {
          rewards.line.setGridType(GridType.ITEM1 + GRID_TYPE14);
          rewards.show(fish);
        },
      },
    );
    ui.btnFresh.on(Event.CLICK, this, this.refresh);
    ui.btnQiang.on(Event.CLICK, this, this.grab);
  }

  override onShow(): void {
    // With the count at zero, tick stops its timer and writes the plain label, so a newly opened
    // dialog can be refreshed at once.
    this.countDown = 0;
    this.tick();
    // HappyFishPanel writes fightCnt from its status; with no grab used this reads 5/5.
    this.ui.txtCount.text = `${this.fightCnt}/${MOST}`;
    this.rows.updateView([...this.list], 'top');
  }

  override onHide(): void {
    // The next visit starts without a choice, and grab then asks for one.
    this.curData = null;
  }

  private choose(target: FishTargetNet): void {
    this.curData = target;
    // The rows are drawn again so that the mark moves from the old choice to the new one.
    this.rows.updateItem();
  }

  private tick(): void {
    if (this.countDown === 0) {
      timer.clear(this, this.tick);
      this.ui.btnFresh.label = LangManager.getLang('刷新');
    } else this.ui.btnFresh.label = `${--this.countDown}s`;
  }

  private refresh(): void {
    // The second tap of two would be told to wait.
    if (isAsked('GC_HAPPYFISH_FIGHT_QUERY')) return;
    if (this.countDown > 0) CenterBroadcast.show(LangManager.getLangArg('刷新冷却{1}s', [this.countDown]));
    else askOnce('GC_HAPPYFISH_FIGHT_QUERY', () => this.request(() => Msg.CG_HAPPYFISH_FIGHT_QUERY(2)), DOUBLE_TAP);
  }

  private grab(): void {
    // The count is checked before the choice: a player with no grabs left is told so even when
    // nobody is chosen.
    if (this.fightCnt <= 0) CenterBroadcast.show(LangManager.getLang('今日抢鱼次数已用完'));
    else if (this.curData) ZZTeamShapePanel.instance.show(CombatDefine.COMBAT_TYPE67, this.curData.roleBase.uuid);
    else CenterBroadcast.show(LangManager.getLang('请选择玩家'));
  }
}
