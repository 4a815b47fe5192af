import { LangManager, Utils } from '../../core';
import { Alert } from '../../ui';

const RED = '#a82a20';

/** Nobody gives a precious pendant away by mistake. */
export function askBefore(choose: () => void, what: string): void {
  const marked = Utils.font(LangManager.getLang(what), RED, 22);
  Alert.show(LangManager.getLangArg('当前选中的是{1}佩玉，确定选中？', [marked]), answer => {
    if (answer === Alert.CONFIRM) choose();
  });
}
