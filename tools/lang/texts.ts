import { readFileSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { parseSync, Visitor } from 'vite';
import { tables } from '../data/tables';
import { cached, filesIn, root } from '../files';

const chinese = /[\u3400-\u9fff]/;

/** Every Chinese text that the client may look up when it shows it, and the folder that brings its translations. */
export async function textsInUse(): Promise<Map<string, string>> {
  const found = new Map<string, string>();
  const take = (texts: Iterable<string>, folder: string) => {
    for (const text of texts) if (!found.has(text)) found.set(text, folder);
  };
  // Pictures have their words drawn; what the scenes say stands in a list of its own; the galleries are for the team.
  const code = /^(?!src\/(generated|game\/gallery)).*(?<!\.test|\.scene|\/art)\.tsx?$/;
  for (const file of [...(await filesIn('src', code)), ...(await filesIn('server', code))])
    take(await textsOf(await read(file), file.endsWith('x') ? 'tsx' : 'ts'), dirname(file));
  take(JSON.parse(await read('src/generated/sceneTexts.json')), 'src/ui');
  JSON.stringify(tables, (_, value) => {
    if (typeof value === 'string' && chinese.test(value)) take([value], 'server/world');
    return value;
  });
  return found;
}

const parser = readFileSync(import.meta.filename, 'utf8');

/** Parsing takes its time: a file is parsed once for each of its versions. */
async function textsOf(code: string, kind: 'ts' | 'tsx'): Promise<string[]> {
  if (!chinese.test(code)) return [];
  const found = await cached(`texts ${parser}${code}`, async () => Buffer.from(JSON.stringify([...textsIn(code, kind)])));
  return JSON.parse(found.toString());
}

/** The Chinese strings of a program. One with a value in its middle is no key of a table, and what is logged is not shown. */
export function textsIn(code: string, kind: 'ts' | 'tsx' = 'tsx'): Set<string> {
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

export function read(file: string): Promise<string> {
  return readFile(join(root, file), 'utf8');
}
