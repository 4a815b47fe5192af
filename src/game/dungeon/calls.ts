declare global {
  interface Features {
    CopyXiuluoPanel: { updataCnt(): void };
  }
}

export {};
