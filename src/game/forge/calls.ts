declare global {
  interface Features {
    SmithyPanel: { isOpenQianghua(isOpen: boolean): void };
  }
}

export {};
