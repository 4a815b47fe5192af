import { LangManager, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { askOnce, Msg, type TerrTeamWayInfo } from '../../../net';
import { CenterBroadcast, Panel, type RapidScrollView, rapidList } from '../../../ui';
import { features } from '../../features';
import { UnionData } from '../../guild/UnionData';
import { ContestData } from './ContestData';

const NOBODY = -1;
const titles: Record<number, string> = { 2: '中路阵容', 3: '下路阵容' };

/** The guild's teams on a way, in the order in which they fight. Leader and officers change it. */
export class FamilyMjRoardListDialog extends Panel {
  static readonly instance = new FamilyMjRoardListDialog();
  uiClass = view('familyMj/FamilyMjRoardListDialog');

  /** The way, from 1 on. */
  index = 1;
  /** The order number of the team that is to change places with the next one; it stays until the server tells the order. */
  private selectCnt1 = NOBODY;
  private list: readonly TerrTeamWayInfo[] = [];
  private rows!: RapidScrollView<TerrTeamWayInfo>;

  show(way: number): void {
    this.index = way;
    this.open();
  }

  GC_UNION_TERR_WAY_QUERY(way: number, teams: readonly TerrTeamWayInfo[], totalZdl: number): void {
    this.selectCnt1 = NOBODY;
    this.list = teams;
    if (!this.inStage()) return;
    this.showWay(way, totalZdl);
    this.rows.updateView([...teams], 'top');
  }

  private showWay(way: number, power: number | string): void {
    this.ui.txtTitle.text = titles[way] ?? '上路阵容';
    this.ui.txtZhanli.text = power;
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnAdd.on(Event.CLICK, this, this.join);
    this.rows = rapidList(
      this.ui.listPanel,
      { spacingY: 10 },
      {
        ItemHead: ({ head }, { roleBase }: TerrTeamWayInfo) => head.showPlayer(roleBase),
        ItemText: ({ txtNo, txtName, txtPower }, { index, roleBase, zhanli }) => {
          txtNo.text = LangManager.getLangArg('第{1}队', [index]);
          txtName.text = roleBase.name;
          txtPower.text = Utils.getZdlNum(zhanli);
        },
        ItemHeroes: ({ lineup }, { heroInfo }) => lineup.show(heroInfo),
        ItemButton: ({ btnChange }, { index }) => {
          btnChange.visible = UnionData.leads;
          btnChange.skin = `res/image/com/guildBattle/btn_paixu${index === this.selectCnt1 ? 'xz' : ''}.png`;
          btnChange.on(Event.CLICK, this, this.pick, [index]);
        },
      },
    );
  }

  override onShow(): void {
    this.showWay(this.index, '');
    Msg.CG_UNION_TERR_WAY_QUERY(this.index);
  }

  private join(): void {
    if (!ContestData.isPreparing) {
      CenterBroadcast.show(LangManager.getLang('该活动进行中或者已结束时无法进行该操作'));
      return;
    }
    features.FamilyMjTreasureFight?.join(this.index);
    // The answer to that is for the board behind.
    Msg.CG_UNION_TERR_WAY_QUERY(this.index);
  }

  /** The second one changes places with the first; a second tap on the first takes it back. */
  private pick(index: number): void {
    const first = this.selectCnt1;
    if (first === NOBODY || first === index) {
      this.selectCnt1 = first === index ? NOBODY : index;
      this.rows.updateItem();
      return;
    }
    const changed = new Map([
      [first, index],
      [index, first],
    ]);
    const order = this.list.map(team => changed.get(team.index) ?? team.index);
    // Sent again before the answer, the same order would change them back.
    askOnce('GC_UNION_TERR_WAY_QUERY', () => Msg.CG_UNION_TERR_CHANGE_ORDER(this.index, order));
  }
}

declare global {
  interface Features {
    FamilyMjRoardListDialog: FamilyMjRoardListDialog;
  }
}

features.FamilyMjRoardListDialog = FamilyMjRoardListDialog.instance;
