/*
 * Shows the fief of another player as a level and a list of values. On opening, the base class
 * clears the page and asks the server; the answer then fills the list, the fief's own values
 * before those for the city, and draw writes each into its row.
 */
import { LangManager, Utils } from '../../../../core';
import { Handler, type Row, view } from '../../../../engine';
import type { GardenInfo } from '../../../../net';
import { desc, percent } from '../../../fief/values';
import { PlayerPage } from './PlayerPage';

interface Line {
  icon: number | string;
  text: string;
  value: string;
}

/** The fief of another player. */
export class RoleFengDiPanel extends PlayerPage {
  static readonly instance = new RoleFengDiPanel();
  uiClass = view('roleInfo/RoleFengDiPanel');
  protected readonly infoType = 6;

  GC_CHAT_PLAYER_INFO([fief]: readonly GardenInfo[]): void {
    // An answer without a fief leaves what clear has written, the notice that it is not open yet.
    if (!fief || !this.inStage()) return;
    this.ui.txtLv.text = LangManager.getLangArg('封地等级:Lv.{1}', [fief.lv]);
    // The first is the level.
    const own = fief.nowAttr.slice(1).map(({ num }, i): Line => ({ icon: i + 1, text: desc[i] ?? '', value: String(num) }));
    // The values count hundredths of a percent: 250 shows as 2.5%. A key without a building
    // attribute gets an empty text.
    const ofCity = fief.businessAttr.map(({ key, value }): Line => {
      return { icon: 'qita', text: Utils.getBuildAttr(key)?.[3].name ?? '', value: percent({ num: value }) };
    });
    this.ui.list.array = [...own, ...ofCity];
  }

  override onFirst(): void {
    super.onFirst();
    this.ui.list.renderHandler = new Handler(this, this.draw);
  }

  protected clear(): void {
    this.ui.txtLv.text = '封地未开启';
    this.ui.list.array = [];
  }

  private draw(row: Row<'roleInfo/RoleFengDiPanel', 'list'>, index: number): void {
    const { icon, text, value }: Line = this.ui.list.array[index];
    row.imgIcon.skin = `res/image/com/fief/icon_${icon}.png`;
    row.txtDesc.text = text;
    row.txtValue.text = value;
  }
}
