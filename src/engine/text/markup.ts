import { type InlinePicture, type TextAlign, type TextRun, toColor } from './TextRun';

type Style = Omit<TextRun, 'text' | 'picture'>;
type Attributes = Readonly<Record<string, string | undefined>>;

interface Tag {
  readonly name: string;
  readonly closing: boolean;
  readonly attributes: Attributes;
  /** The position after the tag. */
  readonly end: number;
}

const NAME = /<(\/?)(font|textformat|img|sup|sub|a|b|i|u|p)(?=[\s/>])/iy;
const ATTRIBUTE = /\s*([\w-]+)\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"'>]+))/y;
const END = /\s*\/?>/y;
const ENTITY = /&(?:#(\d{1,5})|(lt|gt|amp|quot|apos|nbsp));/g;
const ENTITIES: Record<string, string> = { lt: '<', gt: '>', amp: '&', quot: '"', apos: "'", nbsp: '\u00a0' };
const EVENT = 'event:';
const ALIGNS: readonly TextAlign[] = ['left', 'center', 'right'];
/** The width and height of a picture without a size. */
const PICTURE_SIZE = 30;

/** The look that each tag gives to its text. */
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
 * Reads a text with markup. The tags are font (color, size, face, letterspacing), b, i, u, sup, sub, a (href),
 * textformat (leading), p (align) and img (src, width, height, hspace, vspace). Unknown and incomplete tags are shown
 * as text. A closing tag without an opening one is left out.
 */
export function parseMarkup(markup: string): TextRun[] {
  const runs: TextRun[] = [];
  const open: { name: string; style: Style }[] = [];
  const add = (run: TextRun) => runs.push(Object.assign(run, ...open.map(({ style }) => style)));
  // A paragraph begins and ends with a new line.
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
 * Escapes a text that a player has written, so that nothing in it is taken for markup, a placeholder or a link. When it
 * is shown as markup, it looks as the player has typed it.
 */
export function escapeMarkup(text: string): string {
  return text.replace(/[&<>"'{}$[\]]/g, (sign) => `&#${sign.charCodeAt(0)};`);
}

/** The tag that begins at `start`. Null if there is none or if it is incomplete. */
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

/** Removes undefined values, so that they don't replace those of the outer tags. */
function definedOnly(style: Style): Style {
  return Object.fromEntries(Object.entries(style).filter(([, value]) => value !== undefined));
}
