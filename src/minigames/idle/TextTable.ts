import { LangManager, MassLoader } from '../../core';
import { GAME_JSON } from './GameUtils';

/** The texts of the game by their keys, in the player's language. */
export class TextTable {
  private static instance: TextTable | null = null;

  static get Instance(): TextTable {
    return (TextTable.instance ??= new TextTable());
  }

  private readonly itemList = new Map<string, string>();

  init(): void {
    const list: { key: string; value: string }[] = MassLoader.getRes(GAME_JSON[0]) ?? [];
    for (const { key, value } of list) if (key && value) this.itemList.set(key, value);
  }

  getString(key: string): string {
    return LangManager.getLang(this.itemList.get(key) ?? '');
  }

  /** Fills "#{0}" with the first value, "#{1}" with the second. */
  getString2(key: string, values: readonly unknown[]): string {
    return values.reduce<string>((text, value, i) => text.replace(`#{${i}}`, () => String(value)), this.getString(key));
  }
}
