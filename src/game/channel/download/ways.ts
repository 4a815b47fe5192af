/*
 * Names two ways into the download panel, one for each status.
 */
import { H5DownloadPanel } from './H5DownloadPanel';

export default {
  H5DownloadPanel: () => H5DownloadPanel.instance.show(0),
  'H5DownloadPanel:downloaded': () => H5DownloadPanel.instance.show(1),
};
