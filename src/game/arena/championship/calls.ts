declare global {
  interface Features {
    KWDFMainPanel: { show(): void };
    /** The bets on the peak championship. */
    KWDFGuessPanel: { readonly initFlag: boolean; readonly ui: { txtGuess: { text: string } } };
  }
}

export {};
