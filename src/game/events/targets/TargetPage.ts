import { Event, Handler, view } from '../../../engine';
import type { ItemData } from '../../../net';
import { byClaim, ClaimState, CommonHelpPanel, type Panel, type RapidScrollView, rapidList, writeProgress } from '../../../ui';
import { BannerPage } from '../BannerPage';

/** Something to reach, with a reward, whatever the server calls its parts. */
export interface Target {
  id: number;
  desc: string;
  items: readonly ItemData[];
  state: number;
  /** Its place among equals, where that is not its number. */
  place?: number;
  /** How far the player has come, where the page tells it. */
  now?: number;
  need?: number;
  /** Leads to where it is done. Without it the row waits with a button that can't be tapped. */
  go?: () => void;
}

export interface Targets {
  leftTime: number;
  /** What stands below the title, with marks. */
  note?: string;
  list: readonly Target[];
}

/** The targets of an event. Each leads to where it is reached, and then gives its reward. */
export abstract class TargetPage extends BannerPage<Targets> {
  uiClass = view('yuying/TargetPage');
  /** Whether what can't be claimed yet, and leads nowhere, has a grey button. */
  protected readonly greysOpen: boolean = true;
  private targets!: RapidScrollView<Target>;
  private readonly onBack = new Handler(this, () => this.inStage() && this.ask());

  override onFirst(): void {
    const { ui } = this;
    ui.btnHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(this.help));
    this.targets = rapidList(
      ui.panelTargets,
      { spacingY: 8 },
      {
        ItemText: ({ txtDesc, txtProgress }, { desc, state, now = 0, need }: Target) => {
          txtDesc.text = desc;
          txtProgress.visible = need !== undefined && state !== ClaimState.TAKEN;
          writeProgress(txtProgress, now, need ?? 0);
        },
        ItemRewards: ({ rewards }, { items, state }) => rewards.show(items, state === ClaimState.TAKEN),
        ItemButton: ({ claim }, { id, state, go }) => {
          claim.visible = this.greysOpen || state !== ClaimState.OPEN || go !== undefined;
          claim.show(state, () => this.take(id), go);
        },
      },
    );
  }

  /** What is done in a dialog above the page counts as soon as that closes. */
  waitFor(dialog: Panel | undefined): void {
    dialog?.pushHidedCallback(this.onBack);
  }

  /** The number of a help text. 0 for none. */
  protected get help(): number {
    return 0;
  }

  /** What is ready comes first, then what is open, then what was taken. */
  protected sort(list: Target[]): Target[] {
    return list.sort(
      byClaim(
        ({ state }) => state,
        ({ id, place = id }) => place,
      ),
    );
  }

  /** Some servers mark what was taken in another way, too. */
  protected override claims({ list }: Targets): Target[] {
    return list.map(target => ({ ...target, state: Math.min(target.state, ClaimState.TAKEN) }));
  }

  protected override render(told: Targets): void {
    super.render(told);
    const { txtNote, btnHelp } = this.ui;
    btnHelp.visible = this.help > 0;
    txtNote.innerHTML = told.note ?? '';
    this.targets.updateView(this.sort(this.claims(told)), 'top');
  }
}
