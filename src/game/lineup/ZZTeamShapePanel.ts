import { Global, Hero, LangManager, MassLoader } from '../../core';
import { type Button, clock, Event, Handler, pointer, timer, view } from '../../engine';
import { askOnce, type CombatPosDefend, type CombatPosNet, CombatPosQueryData, type HeroSimple, Msg } from '../../net';
import { CenterBroadcast, cellList, DataHero, figureFiles, GridType, LoadingPanel, Panel, type RapidScrollView } from '../../ui';
import { BattleData } from '../battle/formation/BattleData';
import { formationIcon } from '../battle/formation/formationIcon';
import { BattleEndPanel } from '../battle/result/BattleEndPanel';
import { features } from '../features';
import { HeroData } from '../hero/HeroData';
import './LineUpField';
import { type Mode, modes } from './modes';
import { PetSelectPanel } from './PetSelectPanel';
import { describeStars, readConditions, type StarConditions } from './starConditions';
import { findAlike, isEmpty, lentText, ownText, PLACES, readTeam, type Team } from './team';
import { tellTeams } from './tellTeams';

const ALL = 4;
const TEAMS = 3;
/** Frames until the loading screen gives way, and until the enemy comes. */
const CURTAIN = 16;
const FOE = 15;
const PACE = 200;
const POLL = 100;
/** When an answer no longer comes, in ms. */
const PATIENCE = 10_000;
/** Where cells with a bar for life need more room. */
const CELL = 118;
const CELL_WITH_LIFE = 148;

/** The line-up for a type of combat: opens when the server has told what is saved, then saves it or begins the fight. */
export class ZZTeamShapePanel extends Panel {
  static readonly instance = new ZZTeamShapePanel();
  /** Whom the server lets stand: a troop type, all camps but some, or some camps. */
  static readonly LIMITTYPE_TARGET_JOB = 1;
  static readonly LIMITTYPE_NO_TARGET_CAMP = 2;
  static readonly LIMITTYPE_TARGET_CAMP = 3;

  uiClass = view('zhengzhan/ZZTeamShapePanel');
  override res = ['zhengzhan', 'zhengzhan/team'];

  /** What the mode has said of the fight: the server gets it back. */
  curCombatPara = '';
  /** The team to begin with, from 1 on. */
  index = -1;
  /** That every hero must be of. */
  needCamp = -1;

  private type = 0;
  /** Until when the player waits for the editor. Others ask for a line-up only to know it. */
  private wantedUntil = 0;
  /** The number of the click with which he has asked for it. */
  private click = Number.POSITIVE_INFINITY;
  private data = new CombatPosQueryData();
  private targetInfo: readonly CombatPosDefend[] = [];
  private helpheros: DataHero[] = [];
  private candidates: DataHero[] = [];
  private teams: Team[] = [];
  private curTeamIdx = 0;
  /** The teams whose heroes have leapt in. */
  private readonly met = new Set<number>();
  private list!: RapidScrollView<DataHero>;

  show(type: number, para: string, index = -1, needCamp = -1): void {
    this.curCombatType = type;
    this.curCombatPara = para;
    this.index = index;
    this.needCamp = needCamp;
    this.wantedUntil = clock.now + PATIENCE;
    this.click = pointer.clicks;
    Msg.CG_COMBAT_POS_QUERY(para, type);
  }

  get curCombatType(): number {
    return this.type;
  }

  /** For modes that ask the server themselves, and may have to wait for an opponent. */
  set curCombatType(type: number) {
    this.type = type;
    this.wantedUntil = Number.POSITIVE_INFINITY;
    this.click = Number.POSITIVE_INFINITY;
    this.curCombatPara = '';
    this.index = -1;
    this.needCamp = -1;
    this.targetInfo = [];
    // Some battles have no enemy to show: forget that of the last one.
    BattleData.GC_COMBAT_POS_TARGET_QUERY([]);
  }

  /** The server tells the result alone. */
  get IsQuickBattle(): number {
    return Number(Global.IsQuickBattle);
  }

  set IsQuickBattle(value: number) {
    Global.IsQuickBattle = value === 1;
  }

  private get mode(): Mode {
    return modes[this.type] ?? {};
  }

  GC_COMBAT_POS_QUERY(data: CombatPosQueryData): void {
    if (data.combatType !== this.type) return;
    this.data = data;
    if (Panel.hasGoneOn(this.click)) this.wantedUntil = 0;
    if (this.inStage()) this.showSelf();
    else if (data.op === 1 && !clock.reached(this.wantedUntil)) this.load();
  }

  GC_COMBAT_POS_TARGET_QUERY(targetInfo: readonly CombatPosDefend[]): void {
    this.targetInfo = targetInfo;
    if (this.inStage()) timer.once(this.getDelayTime(), this, this.showTargetInfo);
  }

  /** Comes before the line-up itself, maybe in parts. */
  GC_COMBAT_POS_HELP_LIST(combatType: number, heros: readonly HeroSimple[], isFirst: number): void {
    if (isFirst) this.helpheros = [];
    for (const record of heros) {
      if (record.hp <= 0 && !modes[combatType]?.lendsFallen) continue;
      const hero = new DataHero();
      hero.setData(record);
      hero.helphero = true;
      this.helpheros.push(hero);
    }
  }

  /** All figures are there when the screen opens. */
  private load(): void {
    this.wantedUntil = 0;
    const [first] = this.data.list;
    const heroes = readTeam(first?.netList ?? [], this.findCandidates());
    const bodies = [...heroes.map(hero => hero?.body ?? ''), this.petBody];
    LoadingPanel.instance.open();
    MassLoader.load(
      [...figureFiles(bodies), { url: 'res/image/com/zhengzhan/team.atlas', type: 'atlas' }],
      Handler.create(this, () => {
        this.open();
        timer.loop(POLL, this, this.uncover);
      }),
      new Handler(this, (value: number) => {
        LoadingPanel.instance.progValue = value;
      }),
      null,
      0,
    );
  }

  /** The loading screen goes when the line-up is shown; but its own scene may not have come. */
  private uncover(): void {
    if (this.loading) return;
    timer.clear(this, this.uncover);
    if (!this.inStage()) LoadingPanel.instance.close();
  }

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    this.list = this.makeList();
    ui.field.on(Event.CHANGE, this, () => this.list.updateItem());
    this.filters.forEach((filter, i) => filter.on(Event.CLICK, this, this.onSubType, [i]));
    ui.btnTeam.selectHandler = new Handler(this, this.showTeam);
    ui.btnNextTeam.on(Event.CLICK, this, () => {
      ui.btnTeam.selectedIndex = this.curTeamIdx + 1;
    });
    // It shows the teams as they were saved.
    ui.btnChangeTeam.on(Event.CLICK, this, () => {
      if (this.save()) features.JunZhuAdjustPanel?.show(this.type, this.curCombatPara);
    });
    for (const node of [ui.btnChangePet, ui.field.selfMoshouDi, ui.field.selfMoshou])
      node.on(Event.CLICK, this, () => PetSelectPanel.instance.showType(this.type, 1));
    ui.btnYijianShangzhen.on(Event.CLICK, this, this.yiJianShangZhen);
    ui.rbtnSkip.on(Event.CLICK, this, this.onbtnSkipClick);
    ui.btnSave.on(Event.CLICK, this, this.submit, [false]);
    ui.btnChallange.on(Event.CLICK, this, this.submit, [true]);
    ui.btnClose.on(Event.CLICK, this, this.onClose);
  }

  private makeList(): RapidScrollView<DataHero> {
    return cellList<DataHero>(
      this.ui.scroll,
      {
        type: () => this.mode.cells ?? GridType.HERO2,
        itemWidth: CELL,
        itemHeight: CELL,
        paddingLeft: 10,
        spacingX: 15,
        spacingY: 10,
      },
      {
        GridBg: (cell, hero) => {
          cell.setClickCallFun(this.heroClick);
          cell.setLongClickCallFun(hero.helphero ? null : this.showCard);
        },
        GridInfo: (cell, hero) => {
          const isChosen = this.team.includes(hero);
          const isLocked = !isChosen && this.teams.some(team => findAlike(team, hero));
          cell.setChoose(isChosen);
          cell.setLock(isLocked, `res/image/com/grid/image_lock${this.mode.lock ?? 2}.png`, 2);
          cell.setHelpImage(hero.helphero);
        },
        GridLabel: (cell, hero) => {
          const team = this.teams.length > 1 ? this.teams.findIndex(team => team.includes(hero)) + 1 : 0;
          if (team > 0) cell.setTeamName(LangManager.getLang(`第${team}队`), '#fffded', 12, [2, '#80220805']);
          if (this.mode.life === 'percent') cell.setExpText(`${Math.round((hero.hp / hero.hpMax) * 100)}%`);
        },
      },
    );
  }

  override onShow(): void {
    const { ui, mode } = this;
    this.candidates = this.findCandidates();
    this.list.resetItemSize(0, mode.life ? CELL_WITH_LIFE : CELL);
    ui.btnClose.visible = !mode.isForced;
    ui.btnChangeTeam.visible = mode.hasOrder === true;
    ui.boxNotes.visible = !mode.hasStars;
    this.onSubType(ALL);
    if (LoadingPanel.instance.inStage()) timer.frameOnce(CURTAIN, this, this.begin);
    else this.showSelf();
  }

  override onHide(): void {
    // Another screen has come at once: nothing else would take the loading screen away.
    if (timer.has(this, this.begin)) LoadingPanel.instance.close();
    timer.clearAll(this);
    this.cleanRoles();
    this.ui.btnTeam.selectedIndex = -1;
    this.teams = [];
    this.curTeamIdx = 0;
    this.candidates = [];
    this.targetInfo = [];
  }

  override close(): void {
    const { closed } = this.mode;
    if (closed) {
      this.directClose(true);
      closed();
    } else super.close();
  }

  private begin(): void {
    LoadingPanel.instance.close();
    this.showSelf();
  }

  private findCandidates(): DataHero[] {
    return [...(this.mode.heroes?.(this.helpheros) ?? HeroData.getTeamHeros())];
  }

  private get petBody(): string {
    return String(this.data.moshouBody || '');
  }

  private get team(): Team {
    return this.teams[this.curTeamIdx] ?? [];
  }

  private get filters(): Button[] {
    const { type0, type1, type2, type3, type4 } = this.ui;
    return [type0, type1, type2, type3, type4];
  }

  /** Draws up what the server has told. */
  private showSelf(): void {
    const { ui, mode, data } = this;
    const { list, isQuick, combatName, combatDesc } = data;
    const isInTeams = mode.isInTeams === true || list.length > 1;
    const count = isInTeams ? (list.length === 2 ? 2 : TEAMS) : 1;
    this.teams = Array.from({ length: count }, (_, i) => readTeam(list[i]?.netList ?? [], this.candidates));
    this.met.clear();
    ui.spTeam3.visible = isInTeams;
    ui.txtTitle.visible = !isInTeams;
    ui.btnTeam.items[2].visible = count === TEAMS;

    this.IsQuickBattle = isQuick;
    ui.rbtnSkip.visible = isQuick >= 0 && !mode.isGuard;
    ui.rbtnSkip.selected = isQuick === 1;

    ui.txtSceneName.text = combatName || mode.name || '';
    ui.spSceneName.visible = ui.txtSceneName.text !== '';
    this.showNote(combatDesc || (mode.isGuard ? '他人来犯时，由这些武将迎战' : ''));

    const wanted = this.curTeamIdx || Math.min(Math.max(this.index, 1), count) - 1;
    if (ui.btnTeam.selectedIndex === wanted) this.showTeam(wanted);
    else ui.btnTeam.selectedIndex = wanted;
  }

  /** What the mode has to say, or the conditions for its stars. */
  private showNote(note: string): void {
    const { ui, mode } = this;
    const conditions = mode.hasStars ? readConditions(note) : null;
    ui.spStar.visible = conditions !== null;
    ui.spOpNote.visible = note !== '' && !mode.hasStars;
    ui.spOpNote.text = note;
    ui.scroll.top = ui.spStar.visible ? ui.spStar.height + 8 : ui.spOpNote.visible ? ui.spOpNote.height + 4 : 0;
    if (conditions) this.checkStarColor(conditions);
  }

  checkStarColor(conditions: StarConditions): void {
    const { star1, star2, star3, starDesc1, starDesc2, starDesc3 } = this.ui;
    const texts = [starDesc1, starDesc2, starDesc3];
    describeStars(conditions).forEach(({ text, isLit, isOpen }, i) => {
      [star1, star2, star3][i].skin = `res/image/com/common/icon_xingxing${isLit ? '' : 'weixuan'}.png`;
      Object.assign(texts[i], { text, color: isOpen ? '#3ea437' : '#ffffff' });
    });
  }

  private showTeam(index: number): void {
    const { ui, teams, data, mode } = this;
    if (!teams[index]) return;
    this.curTeamIdx = index;
    const isLast = index === teams.length - 1;
    const isPlan = mode.isPlan || data.isAttack === 0;
    ui.btnNextTeam.visible = !isLast;
    ui.btnSave.visible = isLast && isPlan;
    ui.btnChallange.visible = isLast && !isPlan;
    this.drawUp(this.team, !this.met.has(index));
    this.met.add(index);
    timer.frameOnce(FOE, this, this.showTargetInfo);
  }

  private drawUp(team: Team, leaps: boolean): void {
    this.teams[this.curTeamIdx] = team;
    this.ui.field.show(team, this.petBody, leaps);
    this.list.updateItem();
  }

  /** In place of those who stand there: a team as the server has it, or one by place. */
  updateRoles(entries: readonly CombatPosNet[]): void {
    if (this.inStage()) this.drawUp(readTeam(entries, this.candidates), true);
  }

  updateRoles2(team: Team): void {
    if (this.inStage()) this.drawUp(team, false);
  }

  /** All teams at once: they have changed places. */
  updateTeams(teams: readonly Team[]): void {
    if (!this.inStage()) return;
    this.teams = [...teams];
    this.met.clear();
    this.showTeam(this.curTeamIdx);
  }

  cleanRoles(): void {
    this.ui.field.clear();
  }

  /** Shows the picture for so many heroes of each camp. */
  setZhenFaState(icon: { skin: string }, counts: readonly number[]): void {
    icon.skin = formationIcon(counts);
  }

  /** By default the enemy's team of the same number. */
  showTargetInfo(index = this.curTeamIdx): void {
    this.ui.field.showFoes(this.targetInfo[index]);
  }

  /** When the player's own heroes have come. */
  getDelayTime(): number {
    const [first] = this.data.list;
    return first ? PACE * first.netList.length : 2 * PACE;
  }

  updateFightPet(body: string, _petID: number): void {
    // Whatever it has been turned into stays.
    if (this.data.huanhuaID === 0) this.data.moshouBody = Number(body);
    this.ui.field.showPet(this.petBody);
  }

  // The heroes to choose from.

  /** Lists the heroes of one troop type, or all. */
  onSubType(index: number): void {
    this.filters.forEach((filter, i) => {
      filter.selected = i === index;
      filter.skin = `res/image/com/common/icon_type${i}_${filter.selected && i !== ALL ? 'select' : 'nornal'}.png`;
    });
    const fits = (hero: DataHero) => (index === ALL || hero.army === index + 1) && !this.isOfOtherCamp(hero);
    this.list.updateView(this.candidates.filter(fits).sort(byPower), 'top');
  }

  private showCard = ({ index }: DataHero): void => Msg.CG_HERO_SHARE_DATA(0, Hero.uuid, index);

  heroClick = (hero: DataHero): void => {
    const { ui, team, teams, data } = this;
    const refuse = (reason: string) => CenterBroadcast.show(LangManager.getLang(reason));
    if (team.includes(hero)) ui.field.takeOff(hero);
    else if (findAlike(team, hero)) refuse('该武将或同名武将已上阵');
    else if (!this.isAllowed(hero)) refuse(data.combatDesc);
    else if (teams.some(other => findAlike(other, hero))) refuse('该武将或同名武将已在其他队伍上阵');
    else if (!ui.field.put(hero)) refuse('上阵数量已满');
  };

  private isOfOtherCamp({ camp }: DataHero): boolean {
    return this.needCamp > 0 && camp !== this.needCamp;
  }

  private isAllowed(hero: DataHero): boolean {
    const [limit, ...values] = this.data.teamLimit;
    if (this.isOfOtherCamp(hero)) return false;
    if (limit === ZZTeamShapePanel.LIMITTYPE_TARGET_JOB) return values.includes(hero.job);
    if (limit === ZZTeamShapePanel.LIMITTYPE_NO_TARGET_CAMP) return !values.includes(hero.camp);
    return limit !== ZZTeamShapePanel.LIMITTYPE_TARGET_CAMP || values.includes(hero.camp);
  }

  /** The strongest who may stand here, each general once. */
  yiJianShangZhen(): void {
    const others = this.teams.filter(team => team !== this.team);
    const chosen: DataHero[] = [];
    for (const hero of [...this.candidates].sort(byPower)) {
      const isFallen = hero.hpMax > 0 && hero.hp === 0;
      const isTaken = [...others, chosen].some(team => findAlike(team, hero));
      if (chosen.length < PLACES && hero.camp !== 0 && !isFallen && !isTaken && this.isAllowed(hero)) chosen.push(hero);
    }
    const team = Array.from({ length: PLACES }, (_, i) => chosen[i] ?? null);
    this.drawUp(team, true);
  }

  // The end.

  onbtnSkipClick(): void {
    this.IsQuickBattle = Number(this.ui.rbtnSkip.selected);
  }

  private submit(isFight: boolean): void {
    if (isFight && this.team.some(hero => hero && this.isOfOtherCamp(hero))) {
      CenterBroadcast.show(LangManager.getLang(this.data.combatDesc));
      return;
    }
    BattleEndPanel.instance.championIndex = 0;
    this.onStartBattle(isFight);
  }

  /** `isNext`: once more as it was saved, when the editor has long been closed. */
  onStartBattle(isFight = false, isNext = false): void {
    const { type, mode } = this;
    if (!isNext && !this.save()) return;
    const begin = () => Msg.CG_COMBAT_BEGIN(this.curCombatPara, type);
    // Where the editor stays, a second tap would begin a second fight.
    if (isFight && mode.stays) askOnce(['GC_COMBAT_BEGIN', 'GC_COMBAT_FINISH'], begin);
    else if (isFight) begin();
    if (isNext) return;
    mode.sent?.();
    if (!mode.stays) this.close();
  }

  private save(): boolean {
    const { teams, type } = this;
    if (teams.some(isEmpty)) {
      CenterBroadcast.show(LangManager.getLang('每个队伍至少需要1个武将'));
      return false;
    }
    const isInTeams = teams.length > 1;
    // Always three parts: of two teams the last one is empty.
    const text = isInTeams
      ? Array.from({ length: TEAMS }, (_, i) => (teams[i] ? ownText(teams[i]) : '')).join()
      : ownText(teams[0]);
    Msg.CG_COMBAT_POS_UPDATE(type, text, this.IsQuickBattle, isInTeams ? '' : lentText(teams[0]));
    tellTeams(
      this.data.teamType,
      teams.map(team => team.flatMap(hero => (hero?.helphero === false ? hero.index : []))),
    );
    return true;
  }

  private onClose(): void {
    this.close();
    const cave = features.CavePanel;
    if (cave?.isInCave) cave.setTop();
  }
}

const byPower = (a: DataHero, b: DataHero) => b.zhandouli - a.zhandouli;

declare global {
  interface Features {
    ZZTeamShapePanel: ZZTeamShapePanel;
  }
}

features.ZZTeamShapePanel = ZZTeamShapePanel.instance;
