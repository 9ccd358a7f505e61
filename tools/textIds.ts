// Finds text ids without a text. An id is recognised by the code before it, or by the name of its constant. Ids that
// are calculated while the client runs are checked by the tour.
import { lineAt, type SourceText } from './sourceTexts';

interface Wordings {
  readonly configured: object;
  readonly builtIn: object;
}

/** An expression in a file. */
interface Span {
  readonly source: SourceText;
  readonly at: number;
  readonly code: string;
}

/** Code right before the id of a configured text. */
const TAKERS = String.raw`\bgetLanguage\(|\bshowRulesPanel\(|\brefuse\(|\bneed\(.*, (?=\d+\);)|\b\w*[tT]extId(?: = |: |=")|\b(?:text|label): (?=\d{4})`;
const ALIAS = /\b(\w+) = \w+\.get(Static)?Language;|\bget(Static)?Language: (\w+)/g;
const CONSTANT = /\b(?:const|readonly) ([A-Z][A-Z\d_]*)(?::[^=;]+)? =\s+/g;
const NAMED_AS_TEXT = /^TEXTS?(_|$)|_TEXTS?$|_LANGUAGE_IDS?$/;
const MEASURE = /COLOU?R|SIZE|WIDTH|HEIGHT|TIME$|_MS$|DELAY|DURATION|LENGTH/;
/**
 * The smallest id of a configured text. Smaller numbers in constants that are named like texts are sizes, or ids of
 * built-in texts.
 */
const FIRST_CONFIGURED = 1000;

/** The expression that begins at this position. */
function spanAt(source: SourceText, at: number): Span {
  const { text } = source;
  let end = at;
  for (let depth = 0; end < text.length; end++) {
    if ('([{'.includes(text[end])) depth++;
    else if (')]}'.includes(text[end]) ? depth-- === 0 : !depth && ',;"'.includes(text[end])) break;
  }
  return { source, at, code: text.slice(at, end) };
}

const blank = (text: string) => ' '.repeat(text.length);

/** Keeps only the numbers that the expression can return: no strings, conditions, indexes, keys or arguments. */
function outcomes(code: string): string {
  const bare = code
    .replace(/'[^'\n]*'|`[^`]*`/g, blank)
    .replace(/(?<=[\w\]).])(\[[^\]]*\]|\([^)]*\))/g, blank)
    .replace(/(?<=[{,]\s*)(\w+|\[[^\]]*\]):/g, blank)
    .replace(/[^?:,]*(?<!\?)\?(?![?.])/g, blank);
  return /[-+*/%]|=>/.test(bare) ? '' : bare;
}

export function findUnwordedTexts(files: readonly SourceText[], wordings: Wordings): string[] {
  const constants = new Map<string, Span[]>();
  for (const source of files) {
    for (const { 0: head, 1: name, index } of source.text.matchAll(CONSTANT)) {
      constants.set(name, [...(constants.get(name) ?? []), spanAt(source, index + head.length)]);
    }
  }

  function definitionOf(name: string, source: SourceText): Span | undefined {
    const all = constants.get(name) ?? [];
    const own = all.find((span) => span.source === source);
    const imported = (span: Span) => source.text.includes(`/${/(\w+)\.ts$/.exec(span.source.file)?.[1]}';`);
    return own ?? all.find(imported);
  }

  const faults = new Set<string>();

  function check({ source, at, code }: Span, kind: keyof Wordings, least = 1, depth = 0): void {
    const terms = /(?<![\w.])(\d[\d_]*)(?![\w.])|\b([A-Z][A-Z\d_]+)\b(?:\.(\w+))?/g;
    for (const { 1: digits, 2: name, 3: member, index } of outcomes(code).matchAll(terms)) {
      const id = Number(digits?.replaceAll('_', ''));
      if (id >= least && !(id in wordings[kind])) {
        const which = kind === 'builtIn' ? 'built-in text' : 'text';
        faults.add(`${source.file}(${lineAt(source.text, at + index)}): the ${which} ${id} has no words`);
      }
      const whole = name && depth < 3 && definitionOf(name, source);
      if (!whole) continue;
      const key = member && new RegExp(`\\b${member}: `).exec(whole.code);
      if (key) check(spanAt(whole.source, whole.at + key.index + key[0].length), kind, least, depth + 1);
      else if (isFlat(whole)) check(whole, kind, least, depth + 1);
    }
  }

  for (const source of files) {
    const takers = { configured: TAKERS, builtIn: String.raw`\bgetStaticLanguage\(` };
    for (const [, name, isStatic, isStaticToo, renamed] of source.text.includes('Language')
      ? source.text.matchAll(ALIAS)
      : []) {
      takers[isStatic || isStaticToo ? 'builtIn' : 'configured'] += String.raw`|(?<![\w.])${name ?? renamed}\(`;
    }
    for (const kind of ['configured', 'builtIn'] as const) {
      for (const { 0: head, index } of source.text.matchAll(new RegExp(takers[kind], 'g'))) {
        check(spanAt(source, index + head.length), kind);
      }
    }
  }

  for (const [name, spans] of constants) {
    if (!NAMED_AS_TEXT.test(name) || MEASURE.test(name)) continue;
    // If the code adds a number to a constant, the constant itself may be no text.
    const isBase = ({ source }: Span) => source.text.includes(`${name} + `) || source.text.includes(` + ${name}`);
    for (const span of spans) if (!isBase(span)) check(span, 'configured', FIRST_CONFIGURED);
  }
  return [...faults];
}

/** Whether the expression is no table of records. In such a table, it isn't clear which of the numbers is a text. */
const isFlat = ({ code }: Span) => !/[:,[]\s*[[{](?![^\]]*\]:)/.test(code);
