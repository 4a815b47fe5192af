import {
  Action,
  ConfigManager,
  GameEvent,
  GameEventManager,
  LangManager,
  type Magic,
  MySoundManager,
  Utils,
} from '../../../core';
import { Box, Component, Ease, Event, type Label, Picture, type Skeleton, type Sprite, Tween, timer } from '../../../engine';
import { Building, BuildingArmy, Collect, Msg, Wonder } from '../../../net';
import { PanelDefine, PanelManager, ScaleButton } from '../../../ui';
import { EpochData } from '../../epoch/EpochData';
import { features } from '../../features';
import { BuildCreatePanel } from '../create/BuildCreatePanel';
import { MapRoleManager, type Place } from '../MapRoleManager';
import { GathererOp } from '../operations';
import { figure, keep } from './figure';
import { Gain } from './Gain';
import { QuickTag } from './QuickTag';
import { Talk } from './Talk';

const SECOND = 1000;
/** How often gathering shows what it brings, and how long one by hand takes. */
const GATHERING = 300;
/** How long the scaffolding takes to come down when a building has been built. */
const UNLOCKING = 1200;

/** Of a name plate, what the level covers. */
const BADGE = 16;

/** Effects: a place to build on, a building that has been built, and one that has been raised. */
const SITE = 10514;
const BUILT = 10513;
const RAISED = 10410;

interface Gathering {
  id: number;
  /** 1 when the gatherer did it. */
  auto: number;
}

/** Draws what stands on one place of the map, and takes the taps on it. */
export class BuildItem extends Component {
  data: Place | null = null;
  /** The scaffolding is coming down: the building takes no taps yet. */
  isBuilding = false;

  private isInXunshi = false;
  private body: Skeleton | null = null;
  private imgLockBuild: Picture | null = null;
  private siteMagic: Magic | null = null;
  private tag: QuickTag | null = null;
  private talk: Talk | null = null;
  private press: ScaleButton | null = null;
  /** Names and talk, where nobody who walks by covers them. */
  private readonly signs = new Box();

  override onAwake(): void {
    this.raiseSigns();
    // The middle of the first is where tutorials point, clear of the quick tag; the second reaches up to the roof.
    // A tap on the name is meant for what bears it.
    for (const name of ['boxEvent', 'bg', 'boxTag', 'imgName']) this.part(name)?.on(Event.CLICK, this, this.onTap);
    const tag = this.part<Picture>('imgQuickTag');
    if (tag) this.tag = new QuickTag(tag, () => this.open());
    const bubble = this.part('boxTalk');
    if (bubble) this.talk = new Talk(bubble);
    const sign = this.part('boxTag');
    if (sign) bob(sign, sign.y);
    this.show('imgName', false);

    GameEventManager.on(GameEvent.BUILD_COLLECT, this, this.onCollect);
    GameEventManager.on(GameEvent.BUILD_UPLEVEL, this, this.onLevelUp);
    GameEventManager.on(GameEvent.BUILD_QUICK_UP, this, this.drawQuickTag);
    timer.loop(SECOND, this, this.onSecond);
    timer.loop(GATHERING, this, this.gather);
  }

  private raiseSigns(): void {
    const { owner, signs } = this;
    const { x, y, width, height, anchorX } = owner;
    signs.name = `${owner.name}Signs`;
    signs.x = x;
    signs.y = y;
    signs.width = width;
    signs.height = height;
    signs.anchorX = anchorX;
    signs.mouseThrough = true;
    signs.visible = false;
    for (const name of ['boxTag', 'imgName', 'boxTalk']) {
      const sign = owner.childNamed(name);
      if (sign) signs.addChild(sign);
    }
    owner.parent!.childNamed('boxSigns')!.addChild(signs);
  }

  private part<T extends Sprite = Sprite>(name: string): T | null {
    return (this.owner.childNamed(name) ?? this.signs.childNamed(name)) as T | null;
  }

  private show(name: string, visible: boolean): void {
    const part = this.part(name);
    if (part) part.visible = visible;
  }

  setData(data: Place): void {
    this.data = data;
    this.signs.visible = true;
    this.writeSigns(data);
    if (data instanceof Wonder || this.isBuilding) return;
    // It sounds when it opens: most presses only move the land.
    this.press ??= Object.assign(this.owner.addComponent(ScaleButton), { downscale: 1.04, play: false });
    if (data instanceof Collect) this.showBody(`build/${data.id}`, 0, 50, Action.IDLE);
    else this.drawBuilding(data);
  }

  /** The plates are as wide as the name needs. */
  private writeSigns(data: Place): void {
    const level = this.signs.find('txtLv') as Label | null;
    if (level) {
      level.parent!.visible = data instanceof Building && data.lv > 0;
      if (data instanceof Building) level.text = data.lv;
      level.fontSize = Number(level.text) > 99 ? 16 : 20;
    }
    for (const name of ['boxTag', 'imgName']) {
      const sign = this.part(name);
      if (!sign) continue;
      const text = sign.childAt(0) as Label;
      const badge = sign.childAt(1)?.visible ? BADGE : 0;
      text.text = LangManager.getLang(data.name);
      text.centerX = badge / 2;
      sign.width = text.width + badge + 36;
    }
  }

  private drawBuilding({ id, body, lock }: Building | BuildingArmy): void {
    const bg = this.part<Picture>('bg')!;
    const isTent = id === MapRoleManager.PEOPLE && EpochData.isVillage;
    bg.skin = isTent ? 'res/image/com/buildMap/zhangpeng.png' : '';
    if (!isTent) this.showBody(`buildBody/${body}`, bg.width / 2, bg.height / 2, Action.DEFAULT);
    bg.visible = lock === 0;
    this.drawQuickTag();
    if (lock !== 0) this.showSite();
    else if (MapRoleManager.isUnlocking(id)) this.unlock();
  }

  /** The look follows the record, so that a building grows with its level. */
  private showBody(name: string, x: number, y: number, action: string): void {
    const url = `res/spine/${name}.sk`;
    if (!this.body) this.body = figure(this.part('bg')!, name, x, y, { action });
    else if (this.body.url !== url) this.body.url = keep(url);
  }

  private showSite(): void {
    if (this.imgLockBuild) return;
    const site = new Picture('res/image/com/buildMap/none.png');
    site.centerX = site.bottom = 0;
    this.imgLockBuild = this.part('boxMagic')!.addChild(site);
    this.siteMagic = Utils.playMagic(site, 120, 80, SITE, Action.DEFAULT, true, 0.6);
  }

  private unlock(): void {
    const site = this.imgLockBuild;
    this.siteMagic?.dispose();
    if (site) Utils.playMagicOnce(site, 100, 0, BUILT);
    this.isBuilding = true;
    this.show('bg', false);
    timer.once(UNLOCKING, this, () => {
      this.isBuilding = false;
      site?.destroy();
      this.imgLockBuild = null;
      // It may have grown meanwhile.
      this.setData(this.data!);
    });
  }

  private onLevelUp(id: number): void {
    const { data } = this;
    const bg = this.part('bg')!;
    if (data instanceof Building && data.id === id && data.lock === 0)
      Utils.playMagicOnce(bg, bg.width / 2, bg.height / 2, RAISED);
  }

  setCanUpData(code: number): void {
    if (!this.tag) return;
    this.tag.code = code;
    this.drawQuickTag();
  }

  getCanUpData(): number {
    return this.tag?.code ?? 0;
  }

  private drawQuickTag(): void {
    const { data, isInXunshi } = this;
    const building = data instanceof Building || data instanceof BuildingArmy ? data : null;
    this.tag?.draw(isInXunshi ? null : building);
  }

  /** On a tour of inspection the buildings show their names, and take no taps. */
  showXunShi(isOn: boolean): void {
    this.isInXunshi = isOn;
    this.drawQuickTag();
    const { data } = this;
    if (!(data instanceof Building || data instanceof BuildingArmy)) return;
    this.show('imgName', isOn && data.lock === 0);
    this.show('boxTag', !isOn);
  }

  private onTap(): void {
    const { data } = this;
    if (!data || this.isInXunshi || this.isBuilding || data instanceof Wonder) return;
    MySoundManager.playOnClickSound();
    if (data instanceof Collect) {
      Msg.CG_BUSINESS_OP(data.id, GathererOp.COLLECT, '');
      gathered({ id: data.id, auto: 0 });
    } else this.open();
  }

  private open(): void {
    const { id, lock } = this.data as Building | BuildingArmy;
    if (lock !== 0) BuildCreatePanel.instance.show(id);
    else PanelManager.open(PanelDefine.PANEL_ID_8004, [id]);
  }

  private onSecond(): void {
    const { data } = this;
    if (!(data instanceof Building || data instanceof BuildingArmy) || data.lock !== 0 || !this.owner.onStage) return;
    const row = ConfigManager.buildList[data.id - 1];
    this.talk?.onSecond(row.at(-1)!.dialog);
    if (!(data instanceof Building) || data.speed === 0) return;
    Gain.show(this.owner, data.speed, row[2].product, 40, { ms: SECOND });
    if (data.id === MapRoleManager.PEOPLE) features.BuildMapPanel?.playAddPeopleAni(data.speed);
  }

  private gather(): void {
    if (this.data instanceof Collect && MapRoleManager.isStart > 0) gathered({ id: this.data.id, auto: 1 });
  }

  private onCollect({ id, auto }: Gathering): void {
    const { data, body } = this;
    // The gatherer works at every place: each of them speaks for itself.
    if (!(data instanceof Collect) || (data.id !== id && (auto || MapRoleManager.oneKey < 1))) return;
    if (this.owner.onStage) Gain.show(this.owner, data.speed, 0, -50, { ms: 800, alpha: 0.8, ease: Ease.sineInOut });
    if (auto) return;
    const main = features.MainPanel;
    if (main?.inStage()) {
      Utils.playGetItemAnimation(this.part('bg')!, main.ui.btnJingJi, ConfigManager.buildList[data.id - 1][2].product, 1);
      main.showCaijiBox();
    }
    body?.play(Action.DEFAULT);
    timer.once(GATHERING, this, () => body?.play(Action.IDLE));
  }
}

function gathered(gathering: Gathering): void {
  GameEventManager.event(GameEvent.BUILD_COLLECT, gathering);
}

/** Nods now and then, to be noticed. */
function bob(sign: Sprite, y: number): void {
  Tween.to(sign, { y: y + 10 }, 200, null, () =>
    Tween.to(sign, { y }, 200, null, () => timer.once(2000, sign, () => bob(sign, y))),
  );
}
