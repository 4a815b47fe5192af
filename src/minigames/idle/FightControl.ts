/*
 * Plays one chapter: a grid keeps the floor as cell codes, and figures on the map list show what
 * happens on it. Opening the screen builds the grid from the chapter's text and places the hero
 * and the monsters. Moves and blows are worked out by the grid first, and the figures then slide
 * to the middle of their columns and rows. When an attack ends with no monster left, the cost of
 * the blows is turned into stars, saved, and shown by ResultControl.
 */
import { Event, Handler, type Picture, Tween, view } from '../../engine';
import { playSound } from '../playSound';
import { monster, RoleState, role, skill } from './figures';
import { GameData } from './GameData';
import { GamePage } from './GamePage';
import { GameUtils } from './GameUtils';
import { Cell, Grid, type Point, RoleDirection, weaponCosts } from './grid';
import { maskClip } from './maskClip';
import { ResultControl } from './ResultControl';
import { TextTable } from './TextTable';

const pictures = 'res/image/com/MiniGame/hangUpGame/fight';
/** A step and a push, in ms. */
const SLIDE = 300;
/** The first chapters show one weapon each. */
const LESSONS = 4;

/** A chapter: the hero drives monsters over a floor of cells, and strikes them with four weapons. */
export class FightControl extends GamePage {
  static readonly instance = new FightControl();
  uiClass = view('MiniGame/hangUpGame/pages/Fight');
  private readonly data = GameData.getInstance();
  /** What the blows of this attempt have cost. */
  playerCost = 0;
  monsterList: monster[] = [];
  role: role | null = null;
  private grid = new Grid([], 1);
  /** A step is under way. */
  private isMove = false;
  /**
   * Set once the result is worked out, so that an attack which ends later does not settle the
   * attempt again.
   */
  private isSettled = false;
  /** Where the word to begin with floats from. */
  private guideY = 0;

  override onFirst(): void {
    super.onFirst();
    const { ui } = this;
    const text = TextTable.Instance;
    ui.upBtn.on(Event.CLICK, this, this.roleMove, [RoleDirection.Up]);
    ui.leftBtn.on(Event.CLICK, this, this.roleMove, [RoleDirection.Left]);
    ui.downBtn.on(Event.CLICK, this, this.roleMove, [RoleDirection.Down]);
    ui.rightBtn.on(Event.CLICK, this, this.roleMove, [RoleDirection.Right]);
    for (const [i, cost] of weaponCosts.entries()) {
      // Buttons count from 1 and weapons from 0: wBtn1 passes 0, and cost1 shows weaponCosts[0].
      ui[`wBtn${i + 1}`].on(Event.CLICK, this, this.useWeapon, [i]);
      ui[`cost${i + 1}`].text = String(cost);
    }
    ui.refreshBtn.on(Event.CLICK, this, this.onRefresh);
    ui.mapList.renderHandler = new Handler(this, this.updateItem);
    ui.tips.text = text.getString('fight_tips');
    ui.guide1.text = text.getString('move_role');
    ui.guide2.text = text.getString('attack_monster');
    // Read before showGuide first moves guideTop, since each showing starts from this height.
    this.guideY = ui.guideTop.y;
  }

  override onShow(): void {
    super.onShow();
    this.endAttempt();
    const { ui, data } = this;
    const { grid, guide } = GameUtils.getInstance().maps[data.Current - 1];
    ui.level.text = TextTable.Instance.getString2('chapter', [data.Current]);
    // The grid must stand before the list is filled, because updateItem asks it for each cell's
    // picture. The figures follow, and showLesson comes last, as it needs the first monster.
    this.grid = new Grid(grid.split(',').map(Number), ui.mapList.repeatX);
    ui.mapList.array = this.grid.gridData;
    for (const [i, code] of this.grid.gridData.entries()) this.place(code, i);
    if (guide) this.showGuide(guide);
    this.showLesson();
  }

  override onBack(): void {
    this.leave(() => this.goBack());
  }

  /** The same chapter from its beginning. */
  onRefresh(): void {
    this.leave(() => this.openAnew());
  }

  private leave(to: () => void): void {
    maskClip(() => {
      // The last blow may have ended under the wipe.
      ResultControl.instance.close();
      to();
    });
  }

  override onHide(): void {
    this.endAttempt();
  }

  /**
   * Both onShow and onHide call this, so it has to bear running twice: with the fields emptied,
   * the second run finds nothing to destroy.
   */
  private endAttempt(): void {
    this.role?.destroy();
    this.role = null;
    for (const figure of this.monsterList) figure.destroy();
    this.monsterList = [];
    this.playerCost = 0;
    this.isMove = false;
    this.isSettled = false;
  }

  updateItem(cell: Picture, index: number): void {
    const name = this.grid.gridData[index] === Cell.BLOCK ? 'img_block' : 'img_normal';
    cell.skin = `${pictures}/${name}.png`;
  }

  private place(code: number, index: number): void {
    if (code < Cell.MONSTER) return;
    const figure = code === Cell.HERO ? new role() : new monster(code - Cell.MONSTER);
    // With seven columns, index 16 gives column 2 and row 2.
    figure.mX = index % this.grid.repeatX;
    figure.mY = Math.floor(index / this.grid.repeatX);
    figure.x = this.middleOf(figure).x;
    figure.y = this.middleOf(figure).y;
    // Whoever stands further down stands in front.
    figure.zOrder = figure.mY + 1;
    this.ui.mapList.addChild(figure);
    if (figure instanceof role) this.role = figure;
    else this.monsterList.push(figure);
  }

  private middleOf({ mX, mY }: role | monster): { x: number; y: number } {
    const { width, height } = this.ui.mapList.getCell(0)!;
    // With cells 80 wide, column 2 has its middle at x = 200.
    return { x: (mX + 0.5) * width, y: (mY + 0.5) * height };
  }

  /**
   * Reads mX and mY, so they must hold the new place before this is called.
   */
  private slide(figure: role | monster, done: (() => void) | null = null): void {
    figure.zOrder = figure.mY + 1;
    Tween.to(figure, this.middleOf(figure), SLIDE, null, done);
  }

  private showGuide(text: string): void {
    const { guideTop, guide4 } = this.ui;
    guide4.text = text;
    // The last showing left it 100 higher and at alpha 0.6, so both are set back.
    guideTop.y = this.guideY;
    guideTop.alpha = 1;
    guideTop.visible = true;
    const hide = () => {
      guideTop.visible = false;
    };
    Tween.to(guideTop, { y: this.guideY - 100, alpha: 0.6 }, 500, null, hide, 500, true);
  }

  /** Over the first monster: what to do, and with which weapon. */
  private showLesson(): void {
    const { guideDlg, guide3 } = this.ui;
    const chapter = this.data.Current;
    guideDlg.visible = chapter <= LESSONS;
    if (!guideDlg.visible) return;
    guide3.skin = `${pictures}/img_weapon_${chapter}.png`;
    const { x, y } = this.middleOf(this.monsterList[0]);
    // middleOf counts within mapList, so the list's own position is added.
    guideDlg.x = this.ui.mapList.x + x;
    guideDlg.y = this.ui.mapList.y + y - 106;
  }

  roleMove(direction: RoleDirection): void {
    const { role } = this;
    this.ui.guideDlg.visible = false;
    if (!role || this.isMove) return;
    // The direction is set before the grid is asked, so the hero turns even where he cannot step.
    role.mDir = direction;
    role.changeFrames(RoleState.Idle, direction);
    this.characterMove(role);
  }

  /** A step of the hero, or a push of a monster, the way that the hero looks. */
  characterMove(figure: role | monster): void {
    const { role, grid } = this;
    // The same code that place reads: a monster with mType 2 is MONSTER + 2.
    const sign = figure instanceof monster ? Cell.MONSTER + figure.mType : Cell.HERO;
    if (!role || !grid.characterMove(figure, role.mDir, sign)) return;
    // Only the hero's own step holds back the next one; a pushed monster leaves the flag alone.
    if (figure === role) this.isMove = true;
    this.slide(figure, () => {
      if (figure === role) this.isMove = false;
    });
  }

  /** The cells that a weapon would strike now, as columns and rows. */
  collectTargetPoints(weapon: number): Point[] {
    return this.role ? this.grid.collectTargetPoints(weapon, this.role) : [];
  }

  useWeapon(weapon: number): void {
    const { role } = this;
    if (!role) return;
    const hit = this.grid.strike(weapon, role, this.monsterList);
    // A blow that hits nobody costs nothing and shows no attack.
    if (hit.size === 0) return;
    this.playerCost += weaponCosts[weapon];
    playSound('attack2');
    for (const figure of hit) {
      if (figure.mType > 0) {
        figure.changeFrames();
        this.slide(figure);
      } else this.vanish(figure);
    }
    // The beaten leave the list at once, though their figures stay until the effect ends, so the
    // callback below counts only those still standing.
    this.monsterList = this.monsterList.filter(({ mType }) => mType > 0);
    role.changeFrames(RoleState.Attack, role.mDir, () => {
      if (this.monsterList.length === 0 && !this.isSettled) this.settle();
    });
  }

  private vanish(figure: monster): void {
    const effect = new skill(() => {
      figure.destroy();
      effect.destroy();
    });
    effect.x = figure.x;
    effect.y = figure.y;
    effect.zOrder = figure.zOrder;
    this.ui.mapList.addChild(effect);
    Tween.to(figure, { alpha: 0 }, SLIDE);
  }

  private settle(): void {
    const { data, playerCost } = this;
    const { maps } = GameUtils.getInstance();
    const num = data.Current;
    const { star1, star2, star3 } = maps[num - 1];
    // With limits of 300, 200 and 100, a cost of 150 meets the first two and earns two stars,
    // while 301 meets none and loses.
    const star = [star1, star2, star3].filter(limit => playerCost <= limit).length;
    const isWon = star > 0;
    this.isSettled = true;
    playSound(isWon ? 'win' : 'lose');
    if (isWon) data.Ingot -= playerCost;
    data.Chapter = { num, star, state: isWon ? 2 : 1 };
    const hasNext = num < maps.length;
    // Records lie at num - 1, so Chapter[num] is the next chapter. It is opened only where it has
    // no record, which keeps a result already earned there.
    if (isWon && hasNext && !data.Chapter[num]) data.Chapter = { num: num + 1, star: 0, state: 1 };
    // 0 means a win with another chapter to follow; a loss and a win of the last chapter both pass
    // 1.
    ResultControl.instance.show(isWon && hasNext ? 0 : 1, playerCost);
  }
}

ResultControl.instance.fight = FightControl.instance;
