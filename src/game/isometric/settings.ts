/** The differences between the maps of caves and those of battlefields. */
export interface MapSettings {
  /** Picture that floats above the player's figure. */
  marker: string;
  /** Picture under its feet; empty for none. */
  ring: string;
  /** Size to which a tapped tile shrinks for a moment. */
  tileScale: number;
  /** Walking pace: a figure with speed 200 walks 200 px per second times this factor. */
  pace: number;
  /** Whether figures also touch others on diagonal cells. */
  touchesDiagonally: boolean;
  /** Whether the player gets a notice when his figure already stands as near to the tapped cell as possible. */
  saysWhenNear: boolean;
  /** How far the view may pass the upper edge of the map, in px, where bars cover the top of the screen. */
  headroom: number;
}

export const caveMap: MapSettings = {
  marker: 'res/image/com/cave/iconzuobiaodian.png',
  ring: 'res/image/com/cave/jyzn_img_quan.png',
  tileScale: 0.85,
  pace: 2,
  touchesDiagonally: false,
  saysWhenNear: false,
  headroom: 0,
};

export const battlefieldMap: MapSettings = {
  marker: 'res/image/com/battlefield/iconzuobiaodian.png',
  ring: '',
  tileScale: 0.9,
  pace: 1,
  touchesDiagonally: true,
  saysWhenNear: true,
  headroom: 200,
};
