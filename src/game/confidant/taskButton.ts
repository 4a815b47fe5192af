import { type Button, Event, type Picture } from '../../engine';
import type { LoveIcon } from '../../net';
import { features } from '../features';
import { reach } from '../openScreen';

interface TaskButton {
  btnConfidant: Button;
  imgConfidant: Picture;
  redConfidant: Picture;
}

const openTask = (task: LoveIcon) => reach(features.ConfidantTaskPanel, panel => panel.show(task));

/** The way from a play to what a confidant wishes there. Without a wish there is none. */
export function showTaskButton({ btnConfidant, imgConfidant, redConfidant }: TaskButton, [task]: readonly LoveIcon[]): void {
  btnConfidant.visible = task !== undefined;
  if (!task) return;
  imgConfidant.skin = `res/image/com/equipment/${task.item.icon}.png`;
  redConfidant.visible = task.cur >= task.max;
  btnConfidant.on(Event.CLICK, null, openTask, [task]);
}
