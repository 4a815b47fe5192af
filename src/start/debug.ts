import * as core from '../core';
import * as engine from '../engine';
import { Msg } from '../net';

export * from './main';

// At hand in the browser's console.
Object.assign(globalThis, { core, engine, Msg });
