import { place } from '../resources/files';

const tables = [
  ...['gonglue', 'businessTechList', 'epochList', 'buildList', 'popList', 'armyList', 'moduleList', 'attrList', 'attrDefine'],
  ...['loveAttr', 'attrCalcu', 'zdlShowList', 'staffPlace', 'staffClass', 'staffBonds', 'staffList'],
];

const languages = ['tw', 'hk', 'us', 'vi', 'kr', 'ru', 'en'];

/** Writes what the client reads at its start: tables without rows, and languages whose texts are still the Chinese ones. */
export async function buildData(): Promise<void> {
  await place('res/root/data.bytes', JSON.stringify(Object.fromEntries(tables.map(name => [name, []]))));
  for (const name of languages) await place(`res/image/${name}/${name}.json`, JSON.stringify({ lang: {}, svr: {} }));
}
