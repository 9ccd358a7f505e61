// npm run texts -- FEATURE: prints the id for the feature's next text. With Chinese words instead, it lists the texts
// that contain them, and the constants for these texts.
import { jsonSources, merge, TEXTS } from '#content/definitions';
import { sourceTexts } from './sourceTexts';
import { freeTextId } from './textNumbers';

const [asked] = process.argv.slice(2);

if (!asked) console.log('npm run texts -- FEATURE, or the words of a text');
else if (/^[\w/]+$/.test(asked)) console.log(freeTextId(asked));
else {
  const files = sourceTexts(['src', 'sandbox']);
  const texts = merge(jsonSources().filter(({ table }) => table === TEXTS)).rows;
  for (const [id, text] of Object.entries(texts)) {
    if (!String(text).includes(asked)) continue;
    const constant = new RegExp(`\\b(TEXT\\w*) = ${id};`);
    const places = files.flatMap((source) => {
      const name = constant.exec(source.text)?.[1];
      return name ? `${name} in ${source.file}` : [];
    });
    console.log([id, text, ...places].join('  '));
  }
}
