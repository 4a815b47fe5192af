declare global {
  /**
   * What is called where it may not be there: by lower rooms, or by features that came earlier. Each states its own entry
   * beside its class. Until it is there, its callers state it in the `calls.ts` of its future folder.
   */
  interface Features {}
}

/** Whoever is called enters itself once, as it loads; an empty place does nothing. */
export const features: Partial<Features> = {};
