import { MailNet } from '../../net';
import { opened } from '../../ui';
import { MailPanel } from './MailPanel';
import { MailReadPanel } from './MailReadPanel';
import { MailWritePanel } from './MailWritePanel';

const victory = Object.assign(new MailNet(), { uuid: 'victory', type: 1 });

export default {
  MailPanel: () => MailPanel.instance.show(),

  /** After the mailbox: it is drawn anew when a mail has been read, and would open over it. */
  MailReadPanel: async () => {
    await opened(MailPanel.instance);
    MailReadPanel.instance.show(victory);
  },

  MailWritePanel: () => MailWritePanel.instance.show({ identity: '10017', svrIndex: 1 }),
};
