/*
 * Compiles a folder of XML skins into trees of nodes, and collects the mistakes as lines of text
 * instead of stopping at the first. The tags come first: files called register.ts are parsed but
 * not run, and their registerTag calls tell the skin parser which elements there are besides the
 * engine's own. Then each skin is parsed. Only after that are the skins that others refer to
 * looked up, since a skin may name one that comes later.
 */
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { parseSync, Visitor } from 'rolldown/utils';
import { adaptSkins } from '#engine/theme/adaptSkins';
import type { Element, Kind } from '#engine/theme/elements';
import { plainName } from '#engine/theme/names';
import { parseSkin, SkinError } from '#engine/theme/parseSkin';
import type { SkinNode } from '#engine/theme/SkinNode';
import { customElement, engineElement } from '#engine/theme/tags';

export interface CompiledSkin {
  file: string;
  name: string;
  node: SkinNode;
}

interface Compilation {
  skins: CompiledSkin[];
  /** All mistakes, each with its file and line. */
  faults: string[];
  /** The files that were read. The theme has to be compiled again when one of them changes. */
  files: string[];
}

/** Returns a file's text, or null if the file is to be left out. */
type Read = (file: string) => string | null;
const fromDisk: Read = (file) => readFileSync(file, 'utf8');

/** Reads and checks all skins below the folder. */
export function compileSkins(folder = 'theme', source = 'src', read = fromDisk): Compilation {
  // A skin for which `read` returns null counts as absent, so naming it elsewhere is a fault.
  const files = filesIn(folder, (file) => isSkin(file) && read(file) !== null);
  const registers = filesIn(source, (file) => basename(file) === 'register.ts');
  const faults: string[] = [];
  const tags = registeredTags(registers, faults, read);
  const skins = new Map<string, CompiledSkin>();
  const texts = new Map<CompiledSkin, string>();
  for (const file of files) {
    const text = read(file) ?? '';
    const name = basename(file, '.xml');
    // Names that differ in their case alone are one file on many disks.
    const same = skins.get(name.toLowerCase());
    // Files come sorted, so of a/Shop.xml and b/shop.xml the second gets the fault, which points
    // to the first.
    if (same) faults.push(`${file}:1: ${same.file} has the same name`);
    try {
      // A registered tag takes precedence over an engine element of the same name.
      const node = parseSkin(adaptSkins(text), (tag) => tags.get(tag) ?? engineElement(tag));
      const skin = { file, name, node };
      skins.set(name.toLowerCase(), skin);
      texts.set(skin, text);
    } catch (error) {
      if (!(error instanceof SkinError)) throw error;
      for (const { line, message } of error.faults) faults.push(`${file}:${line}: ${message}`);
    }
  }
  // Taken from the files and not from `skins`, so a skin that failed to parse doesn't cause more
  // faults in those that name it.
  const names = new Set(files.map((file) => basename(file, '.xml')));
  for (const [{ file, node }, text] of texts) {
    for (const other of skinsNamedIn(node)) {
      if (names.has(plainName(other))) continue;
      faults.push(
        `${file}:${text.slice(0, text.indexOf(`"${other}"`)).split('\n').length}: there is no skin "${other}"`,
      );
    }
  }
  return { skins: [...skins.values()], faults, files: [...files, ...registers] };
}

const isSkin = (file: string) => file.endsWith('.xml');

/**
 * Goes through the whole tree, a node before its children. A `skinName` that isn't text is passed
 * over.
 */
function skinsNamedIn(node: SkinNode): string[] {
  const { skinName } = node.set ?? {};
  const below = (node.children ?? []).flatMap(skinsNamedIn);
  return typeof skinName === 'string' ? [skinName, ...below] : below;
}

/** The tags that features have registered for skins, with their attributes. */
function registeredTags(files: readonly string[], faults: string[], read: Read): Map<string, Element> {
  const tags = new Map<string, Element>();
  for (const file of files) {
    const text = read(file);
    // Parsing is slow next to a text search, so files without the word are skipped, as are those
    // left out.
    if (!text?.includes('registerTag')) continue;
    const visitor = new Visitor({
      CallExpression({ callee, arguments: [name, , attributes], start }) {
        if (callee.type !== 'Identifier' || callee.name !== 'registerTag') return;
        // `literal` throws on anything computed. That costs only this call its tag; the visitor
        // goes on to the next.
        try {
          const tag = String(literal(name as Syntax));
          const more = attributes ? literal(attributes as Syntax) : {};
          tags.set(tag, customElement(tag, more as Record<string, Kind>));
        } catch {
          const line = text.slice(0, start).split('\n').length;
          faults.push(`${file}:${line}: the name and the attributes of a tag must be written out`);
        }
      },
    });
    visitor.visit(parseSync(file, text).program);
  }
  return tags;
}

/**
 * In a literal, `value` is the plain value, but in an object's property it is another node.
 */
interface Syntax {
  type: string;
  name?: string;
  value?: unknown;
  key?: Syntax;
  elements?: Syntax[];
  properties?: Syntax[];
}

/**
 * Works out a value from its syntax alone: `{ size: ['a', 1] }` goes through `properties`, then
 * `elements`, down to 'a' and 1.
 */
function literal(node: Syntax): unknown {
  if (node.type === 'Literal') return node.value;
  if (node.elements) return node.elements.map(literal);
  if (!node.properties) throw new Error(`${node.type} is no literal`);
  return Object.fromEntries(node.properties.map(({ key, value }) => [key?.name, literal(value as Syntax)]));
}

/** All files below the folder that are wanted, in order. */
export function filesIn(folder: string, wanted: (file: string) => boolean): string[] {
  if (!existsSync(folder)) return [];
  // Slashes are unified before filtering and sorting, so callers can compare paths with
  // `theme/login/` on Windows too.
  return (readdirSync(folder, { recursive: true }) as string[])
    .map((file) => join(folder, file).replaceAll('\\', '/'))
    .filter(wanted)
    .sort();
}
