/*
 * Opens the drawer with six sample games, past the platform check. This publisher has no openGame,
 * so tapping a game does nothing.
 */
import { publishers } from '../../../platform';
import { GamerecommendPanel } from './GamerecommendPanel';

const games = [1, 2, 3, 4, 5, 6].map(i => ({ icon: `res/image/com/yunying/main/${i}.png`, jmpid: '', parm: '', share: '' }));

export default {
  GamerecommendPanel: () => {
    publishers.DnhLogic = { listGames: show => show(games) };
    GamerecommendPanel.instance.open();
  },
};
