import { Global, Hero } from '../../../core';
import { Event, storage, view } from '../../../engine';
import { hear, Msg } from '../../../net';
import { countdown, PanelManager } from '../../../ui';
import { features } from '../../features';
import { NewsPanel } from '../../main/NewsPanel';
import { YunyingLogic } from '../../main/YunyingLogic';
import { TIMED } from '../numbers';
import { peekGroup } from '../peekGroup';

const SECOND = 1000;
/** Before that the player has enough to find out. */
const FROM_LEVEL = 15;

interface Preview {
  /** Seconds until the hero is gone. */
  leftTime: number;
  body: number | string;
  /** Where he can be had. */
  panelID: number;
  name?: string;
}

/** Announces heroes who can be summoned for a while, one after another. */
export class LimitHeroPreView extends NewsPanel {
  static readonly instance = new LimitHeroPreView();
  uiClass = view('yuying/limitHero/LimitHeroPreView');

  private queue: (Preview & { until: number })[] = [];
  /** The summon whose hero is asked for. */
  private asked = { id: 0, panelID: 0 };

  show(list: readonly Preview[]): void {
    if (list.length === 0) return;
    const heroes = list.map(hero => ({ ...hero, until: Date.now() + hero.leftTime * SECOND }));
    this.queue = this.inStage() ? [...this.queue, ...heroes] : heroes;
    if (!this.inStage()) this.openInQuiet();
  }

  /** Called when the player comes into his city after a login: asks who can be summoned now. Once a day that is news. */
  announce(): void {
    const isOpen = YunyingLogic.getSpecialDataIndex(TIMED) >= 0;
    if (!isOpen || Hero.roleBase.lv < FROM_LEVEL) return;
    peekGroup(TIMED, list => {
      const summon = list.find(({ panelID }) => PanelManager.getPanel(panelID) === features.LimitHeroPanel);
      const key = `heroPreview${Hero.roleBase.uuid}`;
      const today = new Date(Global.now).toDateString();
      if (!summon || storage.get(key) === today) return;
      storage.set(key, today);
      this.asked = summon;
      Msg.CG_ABS_ACT_DETAIL_QUERY(summon.id);
    });
  }

  /** Shows the hero if it was asked for here; players who look at the summon itself know him. */
  answer(id: number, heroes: readonly { body: string; name: string }[], leftTime: number): void {
    const { asked } = this;
    if (id !== asked.id) return;
    this.asked = { id: 0, panelID: 0 };
    this.show(heroes.map(({ body, name }) => ({ leftTime, body, name, panelID: asked.panelID })));
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnGo.on(Event.CLICK, this, this.go);
  }

  override onShow(): void {
    super.onShow();
    const { ui } = this;
    const [{ body, name = '', until }] = this.queue;
    ui.role.body = body;
    ui.txtName.text = name;
    countdown(ui.txtTime, until, { words: '剩余时间：{1}' });
  }

  override onHide(): void {
    this.ui.role.body = null;
    if (this.queue.length === 1) return;
    this.queue.shift();
    this.openInQuiet();
  }

  private go(): void {
    const [{ panelID }] = this.queue;
    PanelManager.open(panelID);
    this.close();
  }
}

hear('GC_ABS_ACT_SUMMON_ELITE_QUERY', ({ id, heroItems, leftTime }) => LimitHeroPreView.instance.answer(id, heroItems, leftTime));

declare global {
  interface Features {
    LimitHeroPreView: LimitHeroPreView;
  }
}

features.LimitHeroPreView = LimitHeroPreView.instance;
