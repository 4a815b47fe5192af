/*
 * Maps gallery names to functions that wait until the hub is open and then show the tab at their
 * index.
 */
import { opened } from '../../ui';
import { HubGallery } from './HubGallery';

const tab = (index: number) => async () => {
  await opened(HubGallery.instance);
  HubGallery.instance.show(index);
};

export default { RankingGallery: tab(0), PlayersGallery: tab(1), TasksGallery: tab(2), GoodsGallery: tab(3), LogGallery: tab(4) };
