import { type InlinePicture, type TextAlign, type TextRun, toColor } from './TextRun';

type Style = Omit<TextRun, 'text' | 'picture'>;
type Attributes = Readonly<Record<string, string | undefined>>;

interface Tag {
  readonly name: string;
  readonly closing: boolean;
  readonly attributes: Attributes;
  /** Where the text goes on behind it. */
  readonly end: number;
}

const NAME = /<(\/?)(font|textformat|img|sup|sub|a|b|i|u|p)(?=[\s/>])/iy;
const ATTRIBUTE = /\s*([\w-]+)\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"'>]+))/y;
const END = /\s*\/?>/y;
const ENTITY = /&(?:#(\d{1,5})|(lt|gt|amp|quot|apos|nbsp));/g;
const ENTITIES: Record<string, string> = { lt: '<', gt: '>', amp: '&', quot: '"', apos: "'", nbsp: '\u00a0' };
const EVENT = 'event:';
const ALIGNS: readonly TextAlign[] = ['left', 'center', 'right'];
/** The side of a picture that comes without its size. */
const PICTURE_SIZE = 30;

/** What a tag says of the text inside it. */
const STYLES: Record<string, (attributes: Attributes) => Style> = {
  b: () => ({ bold: true }),
  i: () => ({ italic: true }),
  u: () => ({ underline: true }),
  sup: () => ({ script: 'super' }),
  sub: () => ({ script: 'sub' }),
  a: ({ href = '' }) => ({ link: href.startsWith(EVENT) ? href.slice(EVENT.length) : href }),
  font: ({ color, face, size, letterspacing }) => ({
    color: toColor(color),
    face,
    size: toNumber(size),
    letterSpacing: toNumber(letterspacing),
  }),
  textformat: ({ leading }) => ({ lineSpacing: toNumber(leading) }),
  p: ({ align }) => ({ align: ALIGNS.find((name) => name === align) }),
};

/**
 * Reads marked-up text. The tags are font (color, size, face, letterspacing), b, i, u, sup, sub, a (href),
 * textformat (leading), p (align) and img (src, width, height, hspace, vspace); any other "<" is text, and so is
 * a tag that breaks off. The end of what never began is left out.
 */
export function parseMarkup(markup: string): TextRun[] {
  const runs: TextRun[] = [];
  const open: { name: string; style: Style }[] = [];
  const add = (run: TextRun) => runs.push(Object.assign(run, ...open.map(({ style }) => style)));
  // A paragraph has its lines to itself.
  const endLine = () => {
    if (runs.length && !runs[runs.length - 1].text.endsWith('\n')) add({ text: '\n' });
  };
  let from = 0;
  for (let at = markup.indexOf('<'); at >= 0; at = markup.indexOf('<', at)) {
    const tag = readTag(markup, at);
    if (!tag) {
      at++;
      continue;
    }
    if (at > from) add({ text: decode(markup.slice(from, at)) });
    at = from = tag.end;
    const { name, attributes } = tag;
    if (name === 'p') endLine();
    if (name === 'img') add({ text: '', picture: toPicture(attributes) });
    else if (!tag.closing) open.push({ name, style: definedOnly(STYLES[name](attributes)) });
    else {
      const index = open.map((tag) => tag.name).lastIndexOf(name);
      if (index >= 0) open.splice(index, 1);
    }
  }
  if (from < markup.length) add({ text: decode(markup.slice(from)) });
  return runs;
}

/**
 * Makes a player's text inert: in markup, also within quotes, and in a template or a text with links, where "{", "}"
 * and "$" have a meaning. It reads as he wrote it once it is shown as markup.
 */
export function escapeMarkup(text: string): string {
  return text.replace(/[&<>"'{}$[\]]/g, (sign) => `&#${sign.charCodeAt(0)};`);
}

/** The tag that begins at `start`; null when none does, or it never ends. */
function readTag(markup: string, start: number): Tag | null {
  NAME.lastIndex = start;
  const begin = NAME.exec(markup);
  if (!begin) return null;
  const attributes: Record<string, string> = {};
  let end = NAME.lastIndex;
  for (;;) {
    ATTRIBUTE.lastIndex = end;
    const found = ATTRIBUTE.exec(markup);
    if (!found) break;
    attributes[found[1].toLowerCase()] = decode(found[2] ?? found[3] ?? found[4]);
    end = ATTRIBUTE.lastIndex;
  }
  END.lastIndex = end;
  if (!END.test(markup)) return null;
  return { name: begin[2].toLowerCase(), closing: begin[1] === '/', attributes, end: END.lastIndex };
}

function toPicture({ src = '', width, height, hspace, vspace }: Attributes): InlinePicture {
  return {
    source: src,
    width: toNumber(width) ?? PICTURE_SIZE,
    height: toNumber(height) ?? PICTURE_SIZE,
    marginX: toNumber(hspace),
    marginY: toNumber(vspace),
  };
}

function decode(text: string): string {
  return text.replace(ENTITY, (_, code, name) => (name ? ENTITIES[name] : String.fromCharCode(code)));
}

function toNumber(text = ''): number | undefined {
  const value = Number.parseFloat(text);
  return Number.isNaN(value) ? undefined : value;
}

/** An attribute that isn't there leaves the tags around it their say. */
function definedOnly(style: Style): Style {
  return Object.fromEntries(Object.entries(style).filter(([, value]) => value !== undefined));
}
