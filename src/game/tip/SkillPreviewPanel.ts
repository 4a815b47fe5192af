import { LangManager } from '../../core';
import { Handler, view } from '../../engine';
import { handle, Msg, Pages, type SkillNet } from '../../net';
import { Panel } from '../../ui';
import { features } from '../features';

const PreviewView = view('tip/SkillPreviewPanel');
type Row = InstanceType<typeof PreviewView>['listSkills']['cells'][number];

/** Of a text as wide as the rows. */
const IN_A_LINE = 25;
const LINE = 34;

/** All levels of a skill; those that the hero has not reached yet are pale. */
export class SkillPreviewPanel extends Panel {
  static readonly instance = new SkillPreviewPanel();
  uiClass = PreviewView;

  private lv = 0;
  /** 0 for the skill of a hero. */
  private petID = 0;
  private readonly pages = new Pages<SkillNet>();
  private skills: readonly SkillNet[] = [];

  /** Opens when the answer has come. */
  show(skillID: number, lv: number): void {
    const { GodUpPanel } = features;
    this.lv = lv;
    this.petID = GodUpPanel?.inStage() ? GodUpPanel.data.petID : 0;
    this.pages.clear();
    this.request(() => Msg.CG_HERO_SKILL_DETAIL(skillID, this.petID));
  }

  GC_HERO_SKILL_DETAIL(isEnd: number, list: readonly SkillNet[]): void {
    const skills = this.pages.add(list, isEnd);
    if (!skills?.length) return;
    this.skills = skills;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.listSkills.renderHandler = new Handler(this, this.draw);
  }

  override onShow(): void {
    const { txtTitle, listSkills } = this.ui;
    txtTitle.text = LangManager.getLang(this.petID === 0 ? '技能预览' : '觉醒效果（升级额外增加）');
    // As far apart as the longest text, which is the last, needs.
    const height = Math.max(Math.ceil((this.skills.at(-1)!.desc.length / IN_A_LINE) * LINE), 70);
    listSkills.spaceY = height - 120;
    listSkills.array = [...this.skills];
    listSkills.scrollTo(
      Math.max(
        this.skills.findIndex(({ lv }) => lv >= this.lv),
        0,
      ),
    );
  }

  private draw(row: Row, index: number): void {
    const { name, desc, lv, needStar } = this.skills[index];
    const isReached = lv <= this.lv;
    // All that its tip would say stands beside it.
    row.grid.isTip = false;
    row.grid.setSource(this.skills[index]);
    row.txtName.text = name;
    row.txtLv.text = LangManager.getLangArg('{1}级', [lv]);
    row.txtLock.text = isReached || needStar <= 0 ? '' : LangManager.getLangArg('(武将{1}星激活)', [needStar]);
    row.txtDesc.innerHTML = desc;
    for (const label of [row.txtName, row.txtLv]) label.color = isReached ? '#7a4d0e' : '#393939';
    for (const part of [row.txtName, row.txtLv, row.txtDesc]) part.alpha = isReached ? 1 : 0.5;
    row.imgLine.y = Math.max(row.txtDesc.y + row.txtDesc.contentHeight + 5, 105);
  }
}

handle('HeroHandler', {
  GC_HERO_SKILL_DETAIL: (isEnd, list) => SkillPreviewPanel.instance.GC_HERO_SKILL_DETAIL(isEnd, list),
});
