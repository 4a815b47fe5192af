/*
 * Lists the gods of another player, each with his name. The parts of an answer gather in pages
 * until the last has come; only then, and only if the panel is still on the stage, does the list
 * get them.
 */
import { Handler, type Row, view } from '../../../../engine';
import { Pages, type PET_BASE_INFO } from '../../../../net';
import '../../../god/GodItem';
import { PlayerPage } from './PlayerPage';

/** The gods of another player. */
export class RoleShenXianPanel extends PlayerPage {
  static readonly instance = new RoleShenXianPanel();
  uiClass = view('roleInfo/RoleShenXianPanel');
  protected readonly infoType = 4;

  private readonly pages = new Pages<PET_BASE_INFO>();

  GC_CHAT_PLAYER_INFO(isEnd: number, part: readonly PET_BASE_INFO[]): void {
    const list = this.pages.add(part, isEnd);
    if (list && this.inStage()) this.ui.list.array = list;
  }

  override onFirst(): void {
    super.onFirst();
    this.ui.list.renderHandler = new Handler(this, this.draw);
  }

  protected clear(): void {
    // Drops the parts gathered so far, which would otherwise be joined to the next player's.
    this.pages.clear();
    this.ui.list.array = [];
  }

  private draw(row: Row<'roleInfo/RoleShenXianPanel', 'list'>, index: number): void {
    const god = this.ui.list.array[index];
    row.god.setData(god);
    row.txtName.text = god.name;
  }
}
