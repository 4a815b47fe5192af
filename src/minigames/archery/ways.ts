/*
 * Opens two of the archery panels over one shared range panel, the restart one only after fixed
 * results are written into that panel's server data.
 */
import { Point } from '../../engine';
import { shejianPanel } from './shejianPanel';
import { shejianrestartPanel } from './shejianrestartPanel';
import { shejianresultPanel } from './shejianresultPanel';

const range = shejianPanel.instance;

export default {
  shejianresultPanel: () => shejianresultPanel.instance.show(range, new Point(42, 36)),
  shejianrestartPanel: () => {
    Object.assign(range.server_data, { score: 87, use: 10, useTime: 512 });
    shejianrestartPanel.instance.show(range);
  },
};
