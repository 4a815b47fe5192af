import { place } from '../files';
import { tables } from './tables';

/** Writes the tables that the client reads at its start. */
export async function buildData(): Promise<void> {
  await place('res/root/data.bytes', JSON.stringify(tables));
}
