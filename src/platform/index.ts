export { logics, type OtherGame, publishers } from './adapters';
export { askEntry } from './askEntry';
export { build } from './build';
export { native } from './native';
export { PlatformManager } from './PlatformManager';
export { priceOf } from './purchase';
export { toast } from './toast';
