export { callHost, type Hooks, logics, publishers, type ShareMessage } from './adapters';
export { type Build, build } from './build';
export { channels, hosts, KW_allPlat, MIN_GAME_TYPE } from './ids';
export { type NativeLogin, native } from './native';
export { PlatformManager } from './PlatformManager';
export { priceOf } from './purchase';
export { toast } from './toast';
