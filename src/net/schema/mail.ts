/*
 * Describes the mailbox messages as data: one list entry, the requests, and the answers with their
 * handler names. A list entry holds sender, times and flags, but the title, the text and the
 * attached items come only with GC_MAIL_READ, for one uuid.
 */
import { schema } from './format';

/**
 * The uuid ties a list entry to reading, claiming and deleting, so its type must stay the same in
 * all of them. flag and get work together: flag 1 without get 1 means attachments still waiting.
 */
export default schema({
  records: {
    MailNet: {
      uuid: 'string',
      type: 'i8', // 1 system, 2 player
      senderName: 'string',
      identity: 'string', // short player id
      sendTime: 'i32',
      read: 'i8',
      get: 'i8', // 1 attachments claimed
      head: 'i32',
      flag: 'i8', // 1 has attachments
      fbTime: 'i32', // of the answer to a report, like the other names with fb
      fbContent: 'string',
      fbHead: 'i32',
      fbLv: 'i32',
      svrIndex: 'i32',
    },
  },
  client: {
    CG_MAIL_QUERY: [2321, { type: 'i32' }],
    CG_MAIL_READ: [2322, { uuid: 'string' }],
    CG_MAIL_GET: [2320, { uuid: 'string' }],
    CG_MAIL_ALL_GET: [2318, {}],
    CG_MAIL_DEL: [2319, { uuid: 'string' }],
    CG_MAIL_ALL_DEL: [2317, { type: 'i32' }],
    CG_MAIL_SEND: [2323, { identity: 'string', content: 'string', svrIndex: 'i32' }],
  },
  server: {
    GC_MAIL_QUERY: [10201, 'MailHandler', { isEnd: 'i32', list: 'MailNet[]', dotFlag: 'i32' }],
    GC_MAIL_READ: [
      10202,
      'MailHandler',
      {
        uuid: 'string',
        title: 'string',
        content: 'string',
        items: 'ItemData[]',
        name: 'string',
        fbTime: 'i32',
        fbContent: 'string',
        fbHead: 'i32',
        fbLv: 'i32',
      },
    ],
    GC_MAIL_GET: [10203, 'MailHandler', { uuid: 'string' }],
    GC_MAIL_DEL: [10204, 'MailHandler', { uuid: 'string' }],
    GC_MAIL_ALL_DEL: [10205, 'MailHandler', { delStr: 'string' }],
    GC_MAIL_SEND: [10206, 'MailHandler', {}],
  },
});
