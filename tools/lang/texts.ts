import { readFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { items } from '../../server/world/items';
import { SEPARATOR } from '../../src/net/separators';
import { tables } from '../data/tables';
import { filesIn, readJson } from '../files';
import { hashOf, inFile } from '../sources';

const chinese = /[\u3400-\u9fff]/;

/** Every Chinese text that the client may look up when it shows it, and the folder that brings its translations. */
export async function textsInUse(): Promise<Map<string, string>> {
  const found = new Map<string, string>();
  const take = (texts: Iterable<string>, folder: string) => {
    for (const text of texts) if (!found.has(text)) found.set(text, folder);
  };
  // Pictures have their words drawn; what the scenes say stands in a list of its own; galleries and ways are for the team.
  const code = /^(?!src\/(generated|game\/gallery)).*(?<!\.test|\.scene|\/art|\/ways)\.tsx?$/;
  for (const file of [...(await filesIn('src', code)), ...(await filesIn('server', code))])
    take(await inFile(file, parser, text => textsOf(text, file.endsWith('x') ? 'tsx' : 'ts')), dirname(file));
  for (const [folder, texts] of Object.entries(readJson('src/generated/sceneTexts.json')))
    if (folder !== 'src/game/gallery') take(texts as string[], folder);
  JSON.stringify([tables, ...items.values()], (_, value) => {
    if (typeof value === 'string' && chinese.test(value) && !value.includes(SEPARATOR)) take([value], 'server/world');
    return value;
  });
  return found;
}

const parser = `texts ${hashOf(readFileSync(import.meta.filename, 'utf8'))}`;

const textsOf = async (code: string, kind: 'ts' | 'tsx') => (chinese.test(code) ? [...(await textsIn(code, kind))] : []);

/** The Chinese strings of a program. One with a value in its middle is no key of a table, and what is logged is not shown. */
export async function textsIn(code: string, kind: 'ts' | 'tsx' = 'tsx'): Promise<Set<string>> {
  const { parseSync, Visitor } = await import('vite');
  const texts = new Set<string>();
  let logged = 0;
  new Visitor({
    CallExpression({ callee, end }) {
      if (callee.type === 'MemberExpression' && callee.object.type === 'Identifier' && callee.object.name === 'console')
        logged = end;
    },
    Literal({ value, start }) {
      if (typeof value === 'string' && start > logged && chinese.test(value)) texts.add(value);
    },
    TemplateLiteral({ quasis }) {
      const { cooked } = quasis[0].value;
      if (quasis.length === 1 && cooked && chinese.test(cooked)) texts.add(cooked);
    },
  }).visit(parseSync(`code.${kind}`, code).program);
  return texts;
}
