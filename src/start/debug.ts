import * as core from '../core';
import * as engine from '../engine';
import { features } from '../game/features';
import * as net from '../net';
import * as ui from '../ui';
import * as byHand from './byHand';

export * from './main';

// Screens that show each part of the kit, to look at and to copy from.
import.meta.glob('../game/gallery/*Gallery.ts', { eager: true });
// The games, too, are there to be looked at before anybody opens them.
import.meta.glob('../minigames/**/game.ts', { eager: true });

// At hand in the browser's console, and for the pictures of the screens.
Object.assign(globalThis, { game: { ...core, ...engine, ...net, ...ui, features }, byHand });
