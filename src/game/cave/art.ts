import { drawMap } from '../isometric/art';
import { yellowTurbans } from './maps/yellowTurbans';

drawMap(1001, yellowTurbans);
