import { Handler } from '../../engine';
import { MailNet } from '../../net';
import { MailPanel } from './MailPanel';
import { MailReadPanel } from './MailReadPanel';
import { MailWritePanel } from './MailWritePanel';

const victory = Object.assign(new MailNet(), { uuid: 'victory', type: 1 });

export default {
  MailPanel: () => MailPanel.instance.show(),

  /** After the mailbox: it is drawn anew when a mail has been read, and would open over it. */
  MailReadPanel: () => {
    const mailbox = MailPanel.instance;
    const read = new Handler(null, () => {
      mailbox.popShowedCallback(read);
      MailReadPanel.instance.show(victory);
    });
    if (mailbox.inStage()) read.run();
    else {
      mailbox.pushShowedCallback(read);
      mailbox.open();
    }
  },

  MailWritePanel: () => MailWritePanel.instance.show({ identity: '100002', svrIndex: 1 }),
};
