import type { ClientFields } from '../src/generated/net/fields';
import type { Session } from './session';

/** What a feature answers: one function for each message of the client. */
export type Answers = {
  [name in keyof ClientFields]?: (session: Session, fields: ClientFields[name]) => void | Promise<void>;
};

/** What the `server.ts` of a feature exports. */
export interface Feature {
  answers?: Answers;
  /** Whether there is something to do or to take, by the number of the feature. */
  dots?: Record<number, (session: Session) => boolean>;
}
