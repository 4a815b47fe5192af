declare global {
  interface Features {
    /** The bets on the peak championship. */
    KWDFGuessPanel: { readonly initFlag: boolean; readonly ui: { txtGuess: { text: string } } };
  }
}

export {};
