import type { ItemData } from '../../net';

declare global {
  interface Features {
    /** The campaign's heroes go first. */
    LianbaoPanel: { teamList: readonly number[] };
    /** The forge, by tabs. */
    SmithyPanel: {
      readonly QIANGHUA: number;
      readonly PEISHI: number;
      /** The server has said that pieces can be strengthened. */
      isQianghuaOpen: boolean;
      isOpenQianghua(isOpen: boolean): void;
      show(tab: number): void;
    };
    /** Its tab for strengthening, and the piece with which that begins. */
    SQianghuaPanel: { equip: ItemData | null };
  }
}
