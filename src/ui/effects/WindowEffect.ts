/** What the effects of all nodes have in common. The events are raised through `GameEventManager`. */
export class WindowEffect {
  /** A screen was put on the stage: the entrances in it start. */
  static readonly Event_OpenWindow = 'openWindow';
  /** Manual effects start. */
  static readonly Event_ActiveWindow = 'activeWindow';
  /** Lists have new rows: entrances play again. */
  static readonly Event_UpdateList = 'updateList';
  /** All delays and durations are multiplied by it. */
  static playSpeed = 1;
}
