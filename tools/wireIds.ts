// Finds messages, or commands, that share an id. The bytes of one would silently be read as the other.
import { lineAt, type SourceText } from './sourceTexts';

const CLASS_OR_ID = /\bclass (\w+)|\bstatic (?:override )?(?:readonly )?(MSG|CMD)(?:: number)? = ([\d_]+);/g;

export function findSharedIds(files: readonly SourceText[]): string[] {
  const owners = new Map<string, string>();
  const faults: string[] = [];
  for (const { file, text } of files) {
    if (!/\b(MSG|CMD)\b/.test(text)) continue;
    let name = '';
    for (const { 1: className, 2: kind, 3: digits, index } of text.matchAll(CLASS_OR_ID)) {
      name = className ?? name;
      if (className) continue;
      const id = `${kind === 'MSG' ? 'message' : 'command'} id ${Number(digits.replaceAll('_', ''))}`;
      const place = `${file}(${lineAt(text, index)})`;
      const owner = owners.get(id);
      if (owner) faults.push(`${place}: ${name} shares the ${id} with ${owner}`);
      else owners.set(id, `${name} in ${place}`);
    }
  }
  return faults;
}
