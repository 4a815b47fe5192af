declare global {
  interface Features {
    /** The campaign's heroes go first. */
    LianbaoPanel: { teamList: readonly number[] };
    SmithyPanel: { isOpenQianghua(isOpen: boolean): void };
  }
}

export {};
