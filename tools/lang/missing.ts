// `npx tsx tools/lang/missing.ts en [folder]` lists what a language lacks, to be filled in as `lang.en.json` of each folder.
import { translations } from './build';
import { textsInUse } from './texts';

const [language, within = ''] = process.argv.slice(2);
const known = await translations(language);
const missing: Record<string, Record<string, string>> = {};
for (const [text, folder] of await textsInUse())
  if (!known[text] && folder.startsWith(within)) (missing[folder] ??= {})[text] = '';
console.log(JSON.stringify(missing, null, 2));
