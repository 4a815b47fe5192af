/*
 * Passes each mail message from the server to the panel that deals with it: list and bulk deletion
 * to the mailbox, a single mail to the reader, a sent one to the writer. The table is registered
 * as soon as the module is loaded.
 */
import { type Handlers, handle } from '../../net';
import { MailPanel } from './MailPanel';
import { MailReadPanel } from './MailReadPanel';
import { MailWritePanel } from './MailWritePanel';

export const MailHandler = {
  GC_MAIL_SEND: () => MailWritePanel.instance.GC_MAIL_SEND(),
  GC_MAIL_ALL_DEL: () => MailPanel.instance.GC_MAIL_ALL_DEL(),
  GC_MAIL_DEL: uuid => MailReadPanel.instance.GC_MAIL_DEL(uuid),
  GC_MAIL_QUERY: (isEnd, list, dotFlag) => MailPanel.instance.GC_MAIL_QUERY(isEnd, list, dotFlag),
  GC_MAIL_READ: (...mail) => MailReadPanel.instance.GC_MAIL_READ(...mail),
  GC_MAIL_GET: uuid => MailReadPanel.instance.GC_MAIL_GET(uuid),
} satisfies Handlers['MailHandler'];

handle('MailHandler', MailHandler);
