import { place } from '../resources/files';

const tables = [
  ...['gonglue', 'businessTechList', 'epochList', 'buildList', 'popList', 'armyList', 'moduleList', 'attrList', 'attrDefine'],
  ...['loveAttr', 'attrCalcu', 'zdlShowList', 'staffPlace', 'staffClass', 'staffBonds', 'staffList'],
];

/** Writes the tables that the client reads at its start. They hold no rows yet. */
export async function buildData(): Promise<void> {
  await place('res/root/data.bytes', JSON.stringify(Object.fromEntries(tables.map(name => [name, []]))));
}
