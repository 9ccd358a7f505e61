import { readdirSync } from 'node:fs';
import { basename, join } from 'node:path';
import type { View } from '#test/gallery/sitter';

/** Files of views that many features use, so they don't tell which feature a text belongs to. */
const SHARED = /^src\/(engine|core|ui|boot\/start)\//;

/** One line for each view that shows texts. It begins with the files to open, the view's and its skin's. */
export function linesByView(texts: { text: string; views: View[] }[]): string[] {
  const sources = filesByName('src', '.ts');
  const skins = filesByName('theme', '.xml');
  const lines: { files: string; texts: string[] }[] = [];
  for (const { text, views } of texts) {
    const ofFeature = ({ name }: View) => sources.has(name) && !SHARED.test(sources.get(name) ?? '');
    const view =
      views.find((one) => one.skin && ofFeature(one)) ?? views.find(ofFeature) ?? views.find(({ skin }) => skin);
    const skin = view && skins.get(view.skin.slice(view.skin.lastIndexOf('.') + 1));
    const files = [view && sources.get(view.name), skin].filter(Boolean).join(' · ');
    const last = lines.at(-1);
    if (last?.files === files) last.texts.push(text);
    else lines.push({ files, texts: [text] });
  }
  return lines.map((line) => `  ${line.files || 'elsewhere'}: ${line.texts.join(' | ')}`);
}

function filesByName(folder: string, ending: string): Map<string, string> {
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((file) => file.endsWith(ending));
  return new Map(files.map((file) => [basename(file, ending), join(folder, file).replaceAll('\\', '/')]));
}
