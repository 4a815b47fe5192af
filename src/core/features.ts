declare global {
  /**
   * What is called where it may not be there: by a lower folder, or by a feature that loads earlier. Each states its own entry
   * beside its class. Until it is there, its callers state it in the `calls.ts` of its future folder.
   */
  interface Features {}
}

/** Whoever is called enters itself once, as it loads; an empty place does nothing. */
export const features: Partial<Features> = {};
