import { loadGame } from '../server/game';
import type { Session } from '../server/session';
import { decode, encode, split } from '../server/wire';
import type { ClientFields, ServerFields } from '../src/generated/net/fields';
import { loadSchema } from '../tools/net/schema';

// Plays features against the local game server, without a client.
//
//     const { ask, session } = await enter('someone');
//     const { GC_ITEM_BAG_CHANGE } = await ask('CG_ITEM_USE', { id: 318, cnt: 2 });
//     expect(GC_ITEM_BAG_CHANGE.itemCnt).toBe(session.state(Bag).count(318));

const schema = await loadSchema();
const serverNames = new Map([...schema.server].map(([name, [id]]) => [id, name]));

/** The last message of each name. */
export type Told = { [name in keyof ServerFields]: ServerFields[name] };

export interface Guest {
  session: Session;
  /** Sends a message, and returns what the server tells upon it. */
  ask<Name extends keyof ClientFields>(name: Name, fields?: Partial<ClientFields[Name]>): Promise<Told>;
  /** The names of all messages so far, in their order. */
  names: string[];
  isClosed: boolean;
}

/** Logs in. Whoever comes to the same game meets the same accounts. */
export async function enter(account: string, game = loadGame()): Promise<Guest> {
  const { join, receive } = await game;
  let told = {} as Told;
  const session = join({
    send(frame) {
      for (const [id, body] of split(frame)) {
        const name = serverNames.get(id) as keyof ServerFields;
        guest.names.push(name);
        Object.assign(told, { [name]: decode(schema, schema.server.get(name)![2], body) });
      }
    },
    close() {
      guest.isClosed = true;
    },
  });
  const guest: Guest = {
    session,
    names: [],
    isClosed: false,
    async ask(name, fields = {}) {
      told = {} as Told;
      const [id, types] = schema.client.get(name)!;
      await receive(session, encode(schema, id, types, fields));
      return told;
    },
  };
  await guest.ask('CG_ASK_LOGIN', { account });
  return guest;
}
