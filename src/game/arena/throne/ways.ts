/*
 * Opens the throne detail and record panels directly, the former with a made-up throne of the
 * third class.
 */
import { ThroneMsg } from '../../../net';
import { KingDetailPanel } from './KingDetailPanel';
import { KingRecordPanel } from './KingRecordPanel';

export default {
  KingDetailPanel: () =>
    KingDetailPanel.instance.show(Object.assign(new ThroneMsg(), { id: 4, vestId: 'throne4', chenghaoIcon: 91003 }), 4, 3),
  KingRecordPanel: () => KingRecordPanel.instance.show('throne2'),
};
