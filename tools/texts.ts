// npm run texts -- FEATURE: prints the id for the feature's next text. With Chinese words instead, it lists the texts,
// titles and table rows that contain them, and the code and skins that use these texts and titles.
import { jsonSources, merge, TEXTS, TITLES } from '#content/definitions';
import { sourceTexts } from './sourceTexts';
import { freeTextId } from './textNumbers';

const [asked] = process.argv.slice(2);

if (!asked) console.log('npm run texts -- FEATURE, or the words of a text');
else if (/^[\w/]+$/.test(asked)) console.log(freeTextId(asked));
else {
  const files = sourceTexts(['src', 'theme', 'sandbox']);
  for (const source of jsonSources())
    for (const [id, row] of Object.entries(merge([source]).rows)) {
      if (!JSON.stringify(row).includes(asked)) continue;
      console.log(`${source.file}  ${id}`, typeof row === 'string' ? JSON.stringify(row) : '');
      const use = useOf(source.table, id);
      for (const { file, text } of use ? files : []) {
        const found = use?.exec(text);
        if (found) console.log(`    ${found[1] ? `${found[1]} in ` : ''}${file}`);
      }
    }
}

/** Finds an id in the code, with the constant for it if there is one. */
function useOf(table: string, id: string): RegExp | undefined {
  if (table === TEXTS) return new RegExp(`(?:\\b(TEXT\\w*) = )?(?<!MSG = )\\b${id}\\b`);
  // The ids of titles are small, and so only count near a word for titles.
  if (table === TITLES) return new RegExp(`(?:TITLE[^;=]*= [^;]*?|Title\\(|title\\w*: |\\bsuper\\(\\s*)\\b${id}\\b`);
  return undefined;
}
