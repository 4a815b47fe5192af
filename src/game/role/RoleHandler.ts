/*
 * Takes the server's messages about the player, writes the news into Hero and then tells the
 * screens that show it. The order matters throughout: many screens read Hero themselves when they
 * are told to update, so Hero has to be written first. Some messages are merely passed on to the
 * panel that asked. Both tables of handlers are registered when the module loads.
 */
import { GameEvent, GameEventManager, Hero, LangManager, RoleAttr } from '../../core';
import { type Handlers, handle, listen, Msg } from '../../net';
import { PlatformManager } from '../../platform';
import { Alert, CenterBroadcast, MoneyItem, ValueBroadcast } from '../../ui';
import { features } from '../features';
import { HeroHeadPanel } from '../main/HeroHeadPanel';
import { MainPanel } from '../main/MainPanel';
import { ChangeHeadPanel } from './looks/ChangeHeadPanel';
import { ChangeNamePanel } from './looks/ChangeNamePanel';
import { PlayRecommendDialog } from './PlayRecommendDialog';
import { RoleInfoPanel } from './RoleInfoPanel';

const { ZUANSHI, JINBI, LEVEL, EXP, EXP_MAX, POP, POPMAX, ZHANDOULI, FLOWER } = RoleAttr;

/** What the server tells of the player himself. */
export const RoleHandler = {
  GC_ROLE_ATTR(attrs): void {
    // Read before the loop overwrites them. If power goes from 900 to 1000, this keeps the 900
    // that the broadcast needs next to the new value.
    const power = Hero.getAttr(ZHANDOULI);
    const flower = Hero.getAttr(FLOWER);
    for (const attr of attrs) Hero.setAttr(attr);
    // Asks which keys came with this message, not whether their values changed; power and flower
    // are compared by value instead.
    const has = (...keys: number[]) => attrs.some(({ key }) => keys.includes(key));
    if (has(ZUANSHI, JINBI)) MoneyItem.attrUpdate();
    if (has(JINBI)) features.FiefPanel?.checkLevelUp();
    if (has(LEVEL)) updateHeroInfo();
    if (has(EXP, EXP_MAX, POP, POPMAX)) GameEventManager.event(GameEvent.UPDATE_ATTR);
    const newPower = Hero.getAttr(ZHANDOULI);
    const newFlower = Hero.getAttr(FLOWER);
    if (newFlower !== flower || newPower !== power) MainPanel.instance.updateZdl();
    ValueBroadcast.show(flower, newFlower, ValueBroadcast.FANRONGDU);
    // What follows concerns power alone, so a change of flower has been dealt with by now.
    if (newPower === power) return;
    PlatformManager.reportPowerChange();
    ValueBroadcast.show(power, newPower, ValueBroadcast.ZHANDOULI);
    HeroHeadPanel.instance.updateZdl();
  },

  GC_HERO_LIST_ZDL(list): void {
    features.HeroData?.updataHeroZdl(list);
  },

  GC_ROLE_HEAD_SET(headID): void {
    // Stored first, because the preview in ChangeHeadPanel reads the portrait from Hero.roleBase.
    Hero.roleBase.head = headID;
    updateHeroHead();
  },

  GC_ROLE_FRAME_SET(frameID): void {
    Hero.roleBase.headFrame = frameID;
    updateHeroHead();
  },

  GC_ROLE_BODY_SET(bodyID): void {
    // The message brings a number, but bodies are kept as strings, and ChangeHeadPanel compares
    // them strictly with its selection.
    Hero.roleBase.body = String(bodyID);
    ChangeHeadPanel.instance.updateHeroBody();
    RoleInfoPanel.instance.updateHeroBody();
  },

  GC_ROLE_HEAD_QUERY(...page): void {
    ChangeHeadPanel.instance.GC_ROLE_HEAD_QUERY(...page);
  },

  GC_CHENGHAO_QUERY(list, id): void {
    // What is kept is the title's icon, not its id. An id that is not in the list gives 0, which
    // stands for no title.
    Hero.roleBase.chenghao = list.find(title => title.id === id)?.icon ?? 0;
    ChangeHeadPanel.instance.GC_CHENGHAO_QUERY(list, id);
  },

  /** The answer bears no name. The screen of a refused one stays. */
  GC_ROLE_CHANGE_NAME(sex, ret, tip): void {
    // Here 0 means refusal, and the tip says why. Nothing is stored and no screen is closed.
    if (ret === 0) {
      CenterBroadcast.show(tip);
      return;
    }
    Hero.roleBase.sex = sex;
    const first = features.ChangeName1st;
    // Either of two screens may have asked. The first-name screen counts if it is on the stage,
    // and its success finishes a main task instead of showing a message.
    const screen = first?.inStage() ? first : ChangeNamePanel.instance;
    // Taken from the screen before it closes. An empty entry keeps the old name, as when only the
    // sex was changed.
    const name = screen.heroName || Hero.roleBase.name;
    if (screen === first) Msg.CG_MAINTASK_FINISH();
    else CenterBroadcast.show(LangManager.getLang('修改成功！'));
    screen.close();
    Hero.roleBase.name = name;
    PlatformManager.reportChangeName();
    updateHeroInfo();
    GameEventManager.event(GameEvent.REFRESH_NAME);
    RoleInfoPanel.instance.heroName = name;
  },

  GC_ROLE_CHANGE_NAME_QUERY(price): void {
    ChangeNamePanel.instance.setChangeNamePrice(price);
  },

  GC_ROLE_RANDOM_NAME(surname, name): void {
    const other = ChangeNamePanel.instance;
    // Goes to the renaming panel if that is open, otherwise to the first-name screen, if it has
    // been registered.
    (other.inStage() ? other : features.ChangeName1st)?.GC_ROLE_RANDOM_NAME(surname, name);
  },

  GC_ROLE_SECOND_QUERY(question): void {
    Alert.show(question, answer => {
      if (answer === Alert.CONFIRM) Msg.CG_ROLE_SECOND_SURE();
    });
  },

  GC_WANFA_TUIJIAN_QUERY(list, lv, openday): void {
    PlayRecommendDialog.instance.GC_WANFA_TUIJIAN_QUERY(list, lv, openday);
  },

  /** The power of a single hero, which no screen shows any more. */
  GC_ROLE_COMBATHERO_QUERY(): void {},
} satisfies Handlers['RoleHandler'];

function updateHeroInfo(): void {
  HeroHeadPanel.instance.updateHeroInfo();
  MainPanel.instance.updateHeroInfo();
}

function updateHeroHead(): void {
  HeroHeadPanel.instance.updateHeroHead();
  MainPanel.instance.updateHeroHead();
  ChangeHeadPanel.instance.updateHeroHead();
  GameEventManager.event(GameEvent.REFRESH_HEAD);
}

handle('RoleHandler', RoleHandler);
// The answer's content is not used here; the panel reads the state of the pay from EpochData.
listen('BusinessHandler', { GC_BUSINESS_EPOCH_QUERY: () => RoleInfoPanel.instance.updateRewardStatus() });
