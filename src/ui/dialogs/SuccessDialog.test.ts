/*
 * Checks the texts that `SuccessDialog` shows for two successes in a row, and that a tap puts it
 * away.
 */
import { expect, test } from 'vitest';
import { open, press, texts } from '../../../test/harness';
import { SkillNet } from '../../net';
import { type Success, SuccessDialog } from './SuccessDialog';

/**
 * `celebrate` is protected, so a subclass has to open it up, as those of the features do.
 */
class Dialog extends SuccessDialog {
  show(success: Success): void {
    this.celebrate(success);
  }
}

test('shows what a step has brought and nothing of the last one, and closes at a tap', async () => {
  const dialog = new Dialog();
  const skill = Object.assign(new SkillNet(), { name: '青龙斩', desc: '伤害提升' });
  await open(dialog, () => dialog.show({ title: '升级成功', lines: [{ name: '等级', value: 1, next: 2 }], skill }));
  expect(texts(dialog.ui.box)).toEqual(['升级成功', '等级', '1', '2', '青龙斩', '伤害提升', '点击任意处关闭']);
  // Shown on the same dialog without lines or a skill, so the texts of the first success must be
  // gone.
  dialog.show({ title: '解锁成功', text: '可招募步兵' });
  expect(texts(dialog.ui.box)).toEqual(['解锁成功', '可招募步兵', '点击任意处关闭']);
  press(360, 640);
  expect(dialog.inStage()).toBe(false);
});
