declare global {
  interface Features {
    /** The line-up editor, which begins the fight. */
    ZZTeamShapePanel: { show(type: number, para: string): void };
  }
}

export {};
