/*
 * Lists the events of the war. The answer is stored and then shown; the `Log` is made once in
 * `onFirst` and filled anew on each showing. A line about a town gets a button that closes the log
 * and asks the server for that town.
 */
import { view } from '../../../engine';
import { type Handlers, Msg } from '../../../net';
import { Log, Panel } from '../../../ui';

type Line = Parameters<Handlers['WorldWarHandler']['GC_WORLDWAR_LOGS']>[0][number];

/** What has happened to the player in the war. */
export class WarLogPanel extends Panel {
  static readonly instance = new WarLogPanel();
  uiClass = view('worldwar/WarLogPanel');

  private logs: readonly Line[] = [];
  private log!: Log;

  GC_WORLDWAR_LOGS(logs: readonly Line[]): void {
    this.logs = logs;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    this.log = new Log(this.ui.panelLog);
  }

  override onShow(): void {
    this.log.show(
      this.logs.map(({ txt, buildID }) => ({ text: txt, button: buildID > 0 ? ['前往', () => this.go(buildID)] : undefined })),
    );
  }

  private go(town: number): void {
    this.close();
    Msg.CG_WORLDWAR_BUILD_QUERY(town);
  }
}
