/*
 * Listens for keys on the stage and acts only while nothing has the focus. Enter opens the chat on
 * a PC once the player's role is there, and G shows the texture memory in debug mode.
 */
import { Debug, device, Hero } from '../../core';
import { Event, type Press, stage, textureMemory, timer } from '../../engine';
import { CenterBroadcast } from '../../ui';
import { features } from '../features';
import { ChatPanel } from './ChatPanel';

/** What keys do wherever the player is, unless he types. */
export class KeyboardManager {
  static init(): void {
    stage.on(Event.KEY_DOWN, KeyboardManager, KeyboardManager.onKeyDown);
  }

  static onKeyDown({ key }: Press): void {
    if (stage.focus !== null) return;
    const chat = ChatPanel.instance;
    // Waits a frame, so the panel is not yet open while this key press is being handled.
    if (key === 'Enter' && device === 'pc' && Hero.roleBase) timer.frameOnce(1, chat, chat.open);
    if (key?.toLowerCase() === 'g' && Debug.isDebug) {
      const { cpu, gpu } = textureMemory();
      CenterBroadcast.show(`CPU ${Math.round(cpu / 1e6)} MB, GPU ${Math.round(gpu / 1e6)} MB`);
    }
  }
}

declare global {
  interface Features {
    KeyboardManager: typeof KeyboardManager;
  }
}

features.KeyboardManager = KeyboardManager;
