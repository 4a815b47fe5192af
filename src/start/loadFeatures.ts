import { timer } from '../engine';
import { offerRetry } from '../ui';

const TRIES = 3;
const PAUSE = 2000;

/** Loads all that is not needed before the login, however often it takes. */
export function loadFeatures(): Promise<void> {
  return new Promise(done => {
    const load = (left: number, address?: string) => {
      const loading = address ? import(/* @vite-ignore */ address) : import('./features');
      loading.then(
        () => done(),
        error => {
          // A browser never again asks for a module that has once failed to come, unless it has another address.
          const [failed] = /https?:[^\s?]+/.exec(error.message) ?? [];
          if (!failed) throw error;
          const again = () => load(left - 1 || TRIES, `${failed}?again=${Date.now()}`);
          if (left > 1) timer.once(PAUSE, null, again);
          else offerRetry('资源加载失败，请检查网络', again);
        },
      );
    };
    load(TRIES);
  });
}
