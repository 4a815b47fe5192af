/*
 * Shows a list that follows the chosen tab. A choice goes from the tabs to showTopic, which gives
 * the list its array, and the list then calls drawMatter for its rows. Both handlers are set once
 * in onFirst, before onShow makes the first choice.
 */
import { Event, Handler, view } from '../../engine';
import { Panel } from '../../ui';

const DialogView = view('gallery/DialogGallery');
type Row = InstanceType<typeof DialogView>['listMatters']['cells'][number];

interface Matter {
  icon: number;
  name: string;
  note: string;
}

/**
 * One array for each tab, in the order of the labels in the scene. The last is empty on purpose of
 * display: its tab shows the list's empty text.
 */
const matters: Matter[][] = [
  [
    { icon: 401, name: '整顿兵马', note: '三军听令，操练不可一日荒废' },
    { icon: 123, name: '招贤纳士', note: '榜文已张贴于四方城门' },
    { icon: 134, name: '开启宝库', note: '守库官候于阶下' },
    { icon: 300, name: '抚恤伤兵', note: '医馆药材尚足，伤者不日可愈' },
    { icon: 403, name: '勘察地形', note: '斥候昨夜已归' },
  ],
  [{ icon: 137, name: '修缮城墙', note: '工匠们已备好砖石' }],
  [],
];

/** A dialog: topics, the matters of the chosen one, advice, and what ends it. */
export class DialogGallery extends Panel {
  static readonly instance = new DialogGallery();
  uiClass = DialogView;

  override onFirst(): void {
    this.setDialog();
    const { tabTopics, listMatters, txtAdvice, btnLater, btnSure } = this.ui;
    tabTopics.selectHandler = new Handler(this, this.showTopic);
    listMatters.renderHandler = new Handler(this, this.drawMatter);
    txtAdvice.innerHTML = '主公，<span style="color:#c23a2e">军务</span>为重。欲取天下，必先足食足兵。';
    btnLater.on(Event.CLICK, this, this.close);
    btnSure.on(Event.CLICK, this, this.close);
  }

  override onShow(): void {
    // Fills the list indirectly, by way of the tabs' handler, so that tab and list agree.
    this.ui.tabTopics.selectedIndex = 0;
  }

  private showTopic(topic: number): void {
    this.ui.listMatters.array = matters[topic];
  }

  private drawMatter({ imgIcon, txtName, txtNote }: Row, index: number): void {
    // The array holds the matters of the current topic only, so index counts within that topic.
    const { icon, name, note } = this.ui.listMatters.array[index] as Matter;
    // Icon 401 becomes res/image/com/equipment/401.png.
    imgIcon.skin = `res/image/com/equipment/${icon}.png`;
    txtName.text = name;
    txtNote.text = note;
  }
}
