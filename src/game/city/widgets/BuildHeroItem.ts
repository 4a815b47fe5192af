import { LangManager, Utils } from '../../../core';
import { Event, registerNode, view } from '../../../engine';
import type { HeroSimple } from '../../../net';
import { Alert, Widget } from '../../../ui';
import { features } from '../../features';

/** From this rating on a hero is rare. */
const RARE = 4;

/** Of a tag, beside its word. */
const AROUND = 14;

/** A hero who can serve in the building whose details are shown. */
export class BuildHeroItem extends view('build/BuildHeroItem', Widget) {
  private hero!: HeroSimple;

  constructor() {
    super();
    this.boxAppoint.on(Event.CLICK, this, this.addOrRemoveHero);
    // Words of other languages are longer.
    this.imgRecommend.width = this.txtRecommend.textWidth + AROUND;
    this.imgUsed.width = this.txtUsed.textWidth + AROUND;
  }

  setData(hero: HeroSimple): void {
    this.hero = hero;
    const { body, rating, buildID, buildName, product } = hero;
    const [first, second] = product;
    const building = features.BuildInfoPanel?.buildingInfo;
    const bonus = first && Utils.getBuildAttr(first.key);
    Utils.loadImage(this.imgIcon, `res/image/com/heroImg/${body}.png`);
    Utils.loadImage(this.imgFrame, `res/image/com/grid/image_heroKuang_${rating}.png`);
    this.imgSelected.visible = building !== undefined && buildID === building.id;
    this.imgUsed.visible = buildName !== '';
    this.txtBuild.text = buildName;
    this.imgRare.visible = rating === RARE;
    this.imgRecommend.visible = building !== undefined && bonus?.[2].product === building.product;
    // A hero without bonuses must not keep those of the one before him.
    this.txtInfo.text = bonus
      ? LangManager.getLangArg('{1}{2}', [LangManager.getLang(bonus[3].name), Utils.getSpeedValue(first)])
      : '';
    this.txtInfo.color = this.imgSelected.visible ? '#40d87d' : '#ededed';
    this.txtValue.text = second ? `+${Utils.getSpeedValue(second)}` : '';
  }

  /** Takes him from another building only when the player agrees. */
  addOrRemoveHero(): void {
    const { id, index, buildID } = this.hero;
    const panel = features.BuildInfoPanel;
    if (!panel) return;
    if (buildID === 0 || buildID === panel.buildingInfo.id) {
      panel.addOrRemoveHero(id, index);
      return;
    }
    const question = '该武将已委任在别处，若继续委任则会自动取消该名士的委任状态，是否继续委任？';
    Alert.show(LangManager.getLang(question), answer => {
      if (answer === Alert.CONFIRM) panel.addOrRemoveHero(id, index);
    });
  }
}

registerNode('build/BuildHeroItem', BuildHeroItem);

declare global {
  interface SceneClasses {
    'build/BuildHeroItem': BuildHeroItem;
  }
}
