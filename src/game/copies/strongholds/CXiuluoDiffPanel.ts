/*
 * Shows the difficulties as a list of cards and sends the one that the player picks. The server's
 * answer is kept first and then shown, as onShow fills the list from it. A choice is requested
 * through CopyXiuluoPanel, so the next answer belongs to the map and this dialog closes.
 */
import { LangManager } from '../../../core';
import { Event, view } from '../../../engine';
import { Msg, type POSUI_DIFF_INFO } from '../../../net';
import { CenterBroadcast, Panel, type RapidScrollView, rapidList } from '../../../ui';
import { features } from '../../features';

/**
 * By the icon of a choice, not by its diff; other icons get the brown below.
 */
const colors: Record<number, string> = { 1: '#24593c', 2: '#2c4d83', 3: '#54408f', 4: '#8d3027' };

/** How hard the week's strongholds are to be. The server asks while nothing is chosen. */
export class CXiuluoDiffPanel extends Panel {
  static readonly instance = new CXiuluoDiffPanel();
  uiClass = view('copy/xiuluo/CXiuluoDiffPanel');

  private choices: readonly POSUI_DIFF_INFO[] = [];
  private list!: RapidScrollView<POSUI_DIFF_INFO>;

  GC_WEEKACT_POSUI_DIFF_CHOOSE(choices: readonly POSUI_DIFF_INFO[]): void {
    this.choices = choices;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog(true, 0.8, 2);
    // The keys are the layer names of the dialog's scene. Each function gets the nodes of its
    // layer and the choice of that row.
    this.list = rapidList(
      this.ui.list,
      { spacingY: 10 },
      {
        ItemBg: ({ imgBg }, { icon }: POSUI_DIFF_INFO) => {
          imgBg.skin = `res/image/com/copy/xiuluofDiff/img_xiuluobg${icon}.png`;
        },
        ItemLabel: ({ img_fontLv }, { name, icon }) => {
          img_fontLv.text = LangManager.getLangArg('{1}难度', [name]);
          img_fontLv.color = colors[icon] ?? '#4a2c1a';
        },
        ItemRewards: ({ rewards }, { reward }) => rewards.show(reward),
        // The row's own diff goes along with the click, so choose need not look it up.
        itemBtn: ({ btnChoose }, { diff }) => void btnChoose.on(Event.CLICK, this, this.choose, [diff]),
        // The mask lies over the whole card, button included, so a locked choice explains itself
        // instead of being sent.
        ItemMask: ({ imgMask }, { isActive }) => {
          imgMask.visible = isActive === 0;
          imgMask.on(Event.CLICK, this, this.explain);
        },
      },
    );
  }

  override onShow(): void {
    this.list.updateView([...this.choices], 'top');
  }

  private choose(diff: number): void {
    // A press while isEcho is set neither sends anything nor closes the dialog.
    if (this.isEcho) return;
    // The answer leads on to the strongholds.
    features.CopyXiuluoPanel?.request(() => Msg.CG_WEEKACT_POSUI_DIFF_CHOOSE(diff));
    this.close();
  }

  private explain(): void {
    CenterBroadcast.show(LangManager.getLang('请先通关上一级副本难度'));
  }
}
