// Control characters, which inputs take out: a chat text must not pass for a formatted one.

/** Stands between a server text's template and what fills its placeholders. */
export const SEPARATOR = '\u0001';
/** The same within the JSON of a chat message. */
export const SEPARATOR_JSON = '\u0002';
