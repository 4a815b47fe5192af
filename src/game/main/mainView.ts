/*
 * Pairs the main panel's view class with a type for its instances.
 */
import { view } from '../../engine';

export const MainView = view('main/MainPanel');
export type MainView = InstanceType<typeof MainView>;
