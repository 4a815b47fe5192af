/*
 * Puts sample data into every widget of the screen. Nearly all of it is set once in onFirst,
 * through one method each for money, players and heroes. Only the money bar and the join tip are
 * set at each showing, and the tip is switched off again in onHide.
 */
import { Handler, view } from '../../engine';
import { DataHero, Grid, MoneyItem, Panel } from '../../ui';
import { hero, role, skill } from './records';

/** Whatever widgets show: money, players, skills, stars, titles, heroes' cards, counts to choose. */
export class WidgetsGallery extends Panel {
  static readonly instance = new WidgetsGallery();
  uiClass = view('gallery/WidgetsGallery');

  override onFirst(): void {
    this.setFull();
    this.showMoney();
    this.showPlayers();
    this.showHeroes();
    const { stepper0, stepper1, stepper2 } = this.ui;
    // The limits are set before the count, so that 8 is chosen within a range that already reaches
    // from 1 to 20.
    for (const stepper of [stepper0, stepper1, stepper2]) {
      stepper.setMinCount(1);
      stepper.setMaxCount(20);
      stepper.setCount(8);
    }
  }

  override onShow(): void {
    this.ui.bar.setMoneyTypes();
    this.ui.join.setStatu(true);
  }

  override onHide(): void {
    this.ui.join.setStatu(false);
  }

  private showMoney(): void {
    const { amount, amount4, cost0, cost1, camps } = this.ui;
    amount.init(null, new Handler(this, () => {}), 'res/image/com/equipment/112.png');
    amount.updateMoney(1234567);
    amount4.init(null, null, 'res/image/com/equipment/134.png');
    amount4.updateMoney(20, '', false, 5);
    cost0.setIcon(MoneyItem.YINHUN);
    cost0.setCount(MoneyItem.YINHUN, 1);
    cost1.setIcon(MoneyItem.YINHUN);
    cost1.setCount(MoneyItem.YINHUN, 1e9);
    camps.init({ 1: 3, 2: 12, 3: 1, 4: 5, 5: 9 });
  }

  private showPlayers(): void {
    const { head0, head1, head2, head3, head4, title0, title1 } = this.ui;
    // Every head first gets a role, with head and frame running from 1 to 5; the calls after this
    // vary single heads on top of it.
    [head0, head1, head2, head3, head4].forEach((head, i) => head.setRoleBase(role({ head: i + 1, headFrame: i + 1 })));
    head1.setTopLeftLv(100);
    head2.setLvBox(true);
    head3.showQuanStyle(role());
    head4.setHeadGray(true);
    title0.setData(91001);
    title1.setData(8101, 0);
  }

  private showHeroes(): void {
    const { skill0, skill1, skill2, skill3, skill4, stars0, stars1, stars2, card0, card1, rank0, rank1 } = this.ui;
    const skills = [skill0, skill1, skill2, skill3, skill4];
    skills.forEach((cell, i) => {
      cell.setSource(skill({ icon: String(1001 + i), need: 4 }));
      cell.setName('青龙斩');
    });
    skill1.setGray(true);
    skill2.setOpenStar('12星解锁');
    skill4.unLock = 1;
    // The counts 3, 12 and 33 show how the stars look for small, middling and large numbers.
    [stars0, stars1, stars2].forEach((stars, i) => stars.setCount([3, 12, 33][i]));
    for (const [i, card] of [card0, card1].entries()) {
      // Each card gets a record of its own, so the second hero does not overwrite the first. Card
      // 0 has rating 3 and star 4, card 1 has rating 4 and star 9.
      const data = new DataHero();
      data.setData(hero({ body: ['101012', '203012'][i], rating: 3 + i, star: 4 + i * 5 }));
      card.setData(data, true);
    }
    for (const [i, item] of [rank0, rank1].entries()) {
      const ranked = hero({ rank: i + 1, icon: 203012 });
      item.grid.setType(Grid.GRID_TYPE2 + Grid.GRID_TYPE9);
      item.grid.setItemData(ranked);
      item.setTxtData(ranked, i + 1);
    }
  }
}
