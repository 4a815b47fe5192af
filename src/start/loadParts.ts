import { Global } from '../core';
import { timer } from '../engine';
import { offerRetry } from '../ui';

const TRIES = 3;
const PAUSE = 2000;

type Load = () => Promise<unknown>;

const hosts = import.meta.glob(['../platform/hosts/*.ts', '!**/{*.test,calls}.ts']);
const publishers = import.meta.glob(['../platform/publishers/*.ts', '!**/{*.test,calls}.ts']);

/** Those through which the page speaks with whatever runs it: of the host at hand, and of the publishers if one has built it. */
export async function loadAdapters(): Promise<void> {
  const host = hosts[`../platform/hosts/${globalThis.nativeShell ? 'native' : Global.GLOBAL_PF}.ts`];
  // The native shell names its publisher only when the client has begun.
  const wanted = Global.GAME_PLATFORM || globalThis.nativeShell ? Object.values(publishers) : [];
  await Promise.all([...(host ? [host] : []), ...wanted].map(loadPart));
}

/** All that is not needed before the login. */
export const loadFeatures = (): Promise<void> => loadPart(() => import('./allFeatures'));

/** Loads a part of the client, however often it takes. */
export function loadPart(part: Load): Promise<void> {
  return new Promise(done => {
    const load = (left: number, address?: string) => {
      const loading = address ? import(/* @vite-ignore */ address) : part();
      loading.then(
        () => done(),
        error => {
          // A browser that names the module never again asks for it, unless it has another address. Safari names none, and does.
          const [failed] = /https?:[^\s?]+/.exec(error.message) ?? [];
          if (!failed && !error.message.startsWith('Importing a module')) throw error;
          const again = () => load(left - 1 || TRIES, failed && `${failed}?again=${Date.now()}`);
          if (left > 1) timer.once(PAUSE, null, again);
          else offerRetry('资源加载失败，请检查网络', again);
        },
      );
    };
    load(TRIES);
  });
}
