/*
 * Runs `webCopyString` in a real browser, because the clipboard and the selection are the very
 * things under test. A real click starts the copy, and a real paste reads the result back.
 */
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { features } from '../core';
import { PlatformManager } from '.';

test('a tap copies a text, and leaves the page as it was', async () => {
  const toast = vi.fn();
  features.toast = toast;
  document.body.innerHTML = '<button>copy</button><p>chosen</p><textarea></textarea>';
  const [button, chosen, field] = document.body.children as unknown as [HTMLElement, HTMLElement, HTMLTextAreaElement];
  let seen: unknown[] = [];
  button.onclick = () => {
    getSelection()!.selectAllChildren(chosen);
    // Read inside the click handler, right after the copy: the chosen paragraph is selected again,
    // and three children mean that the helper field is gone.
    seen = [PlatformManager.webCopyString('1001-子龙\n'), String(getSelection()), document.body.children.length];
  };
  await userEvent.click(button);
  expect([seen, toast.mock.calls]).toEqual([[true, 'chosen', 3], [['复制成功']]]);
  await userEvent.click(field);
  await userEvent.keyboard('{Control>}v{/Control}');
  expect(field.value).toBe('1001-子龙\n');

  // With the command failing, the result is false and no second toast appears.
  document.execCommand = () => false;
  expect(PlatformManager.webCopyString('x')).toBe(false);
  expect(toast).toHaveBeenCalledOnce();
});
