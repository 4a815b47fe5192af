/** How often the close-up enlarges the target on the range, and where its middle lies there. */
export const CLOSE_UP = 5.913;
export const CENTRE = { x: 269, y: 256 };

/** The outer radii of the rings in the close-up, from ten to one. */
export const RINGS = [34, 60, 83, 106, 129, 152, 175, 198, 232, 255];
