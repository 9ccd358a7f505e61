// npm run skins: lists the mistakes in the theme, and the parts that a view uses but its skin doesn't have.
import { readFileSync } from 'node:fs';
import { parseSync } from 'rolldown/utils';
import { plainName } from '#engine/theme/names';
import type { SkinNode } from '#engine/theme/SkinNode';
import { type CompiledSkin, compileSkins, filesIn } from './compileSkins';
import { resolveImport } from './files';

/** The members of a syntax tree's node that this file uses. */
interface Syntax {
  type: string;
  start: number;
  [member: string]: unknown;
}

/**
 * A field that needs a part. The type is only its name as written, so it must be looked up from
 * the file of the class that declares it.
 */
interface Field {
  name: string;
  type: string;
  line: number;
}

interface ViewClass {
  file: string;
  /** The class that it extends. Null if the base is created by a call, as for the engine's display classes. */
  base: string | null;
  /**
   * True only for a class that itself extends a call of asDisplay. isDisplay looks for such a
   * class among the ancestors too.
   */
  display: boolean;
  /** Fields to which the class body assigns no value. */
  fields: Field[];
  /** Members that the class sets itself. */
  built: Set<string>;
  skins: { name: string; line: number }[];
}

interface Module {
  classes: Map<string, ViewClass>;
  /** For each imported name, the file that exports it, and its name there. */
  imports: Map<string, { file: string; name: string }>;
}

/**
 * Parsed files by path, kept for the life of the process, so a base shared by several views is
 * read once. A file that changes between two calls isn't read again.
 */
const modules = new Map<string, Module>();

/** One line for each fault, with its file and line. */
export function findSkinFaults(theme = 'theme', source = 'src'): string[] {
  const { skins, faults } = compileSkins(theme, source);
  const byName = new Map(skins.map((skin) => [skin.name, skin]));
  const found = [...faults];
  for (const file of filesIn(source, (name) => /(?<!\.(test|d))\.ts$/.test(name))) {
    // A cheap look at the text saves parsing files that name no skin. It must let through each
    // form that skinIn knows, or such views go unchecked. Base classes in skipped files are still
    // found, through findClass.
    if (!/\bsuper\(\s*['"`]|\bskinName = |['"`]skins?\./.test(readFileSync(file, 'utf8'))) continue;
    for (const view of moduleOf(file).classes.values()) {
      // A class that names no skin itself is passed over, and its fields are checked as part of
      // the subclasses that do. The test for Component keeps out other classes that call super
      // with a string, such as errors.
      if (!view.skins.length || !isA(view, (base) => base.file === 'src/engine/ui/Component.ts')) continue;
      for (const { name, line } of view.skins) {
        const skin = byName.get(plainName(name));
        if (!skin) found.push(`${file}:${line}: there is no skin "${name}"`);
        else found.push(...missing(view, skin, byName));
      }
    }
  }
  return found;
}

type Skins = ReadonlyMap<string, CompiledSkin>;

function missing(view: ViewClass, skin: CompiledSkin, skins: Skins): string[] {
  const ids = new Set(idsIn(skin.node, skins));
  const line = [...chain(view)];
  // Gathered over the whole chain before a field is judged, because a subclass may create the part
  // that its base declares.
  const built = new Set(line.flatMap((each) => [...each.built]));
  return line.flatMap((each) =>
    each.fields
      .filter(({ name, type }) => !ids.has(name) && !built.has(name) && isDisplay(each.file, type))
      .map(({ name, line }) => `${each.file}:${line}: ${skin.file} has no "${name}"`),
  );
}

/**
 * An Include stands for the skin that it names, so that skin's ids count as the includer's own and
 * the children of the Include are ignored. If the skin isn't known, those children are searched
 * instead.
 */
function idsIn({ tag, id, set, children = [] }: SkinNode, skins: Skins): string[] {
  const included = tag === 'Include' ? skins.get(plainName(String(set?.skinName))) : null;
  const below = included ? [included.node] : children;
  return [...(id ? [id] : []), ...below.flatMap((child) => idsIn(child, skins))];
}

function* chain(view: ViewClass): Generator<ViewClass> {
  // Each base is looked up from the file of the class that extends it, since that file's imports
  // decide what the name means. The chain ends at a base that is a call or can't be found.
  for (let at: ViewClass | null = view; at; at = at.base ? findClass(at.file, at.base) : null) yield at;
}

function isA(view: ViewClass, wanted: (base: ViewClass) => boolean): boolean {
  return [...chain(view)].some(wanted);
}

function isDisplay(file: string, type: string): boolean {
  if (type === 'DisplayObject') return true;
  const view = findClass(file, type);
  return view !== null && isA(view, (base) => base.display);
}

function findClass(file: string, name: string): ViewClass | null {
  const module = moduleOf(file);
  const from = module.imports.get(name);
  return module.classes.get(name) ?? (from ? findClass(from.file, from.name) : null);
}

function moduleOf(file: string): Module {
  let module = modules.get(file);
  if (!module) {
    module = { classes: new Map(), imports: new Map() };
    modules.set(file, module);
    const text = readFileSync(file, 'utf8');
    // Imports are only noted here, and findClass opens the other files when a name is needed, so
    // parsing files that import each other doesn't loop.
    walk(parseSync(file, text).program as unknown as Syntax, (node) => {
      if (node.type === 'ImportDeclaration') readImport(file, node, module as Module);
      if (node.type === 'ClassDeclaration') readClass(file, text, node, module as Module);
    });
  }
  return module;
}

function readImport(file: string, node: Syntax, module: Module): void {
  const target = resolveImport(file, String((node.source as Syntax).value));
  if (!target) return;
  for (const { local, imported } of node.specifiers as { local: Syntax; imported?: Syntax }[]) {
    // Default and namespace imports have no imported name and are left out. For { A as B } the key
    // is B and the name is A.
    if (imported) module.imports.set(String(local.name), { file: target, name: String(imported.name) });
  }
}

function readClass(file: string, text: string, node: Syntax, module: Module): void {
  const lineOf = (at: Syntax) => text.slice(0, at.start).split('\n').length;
  const superClass = node.superClass as Syntax | null;
  const view: ViewClass = {
    file,
    base: superClass?.type === 'Identifier' ? String(superClass.name) : null,
    display: (superClass?.callee as Syntax | undefined)?.name === 'asDisplay',
    fields: [],
    built: new Set(),
    skins: [],
  };
  walk(node.body as Syntax, (inner) => {
    if (inner.type === 'PropertyDefinition') {
      const type = partType(inner);
      if (type) view.fields.push({ name: String((inner.key as Syntax).name), type, line: lineOf(inner) });
    }
    const named = skinIn(inner);
    if (named) {
      // The skin may be chosen by an expression: a ? 'skins.A' : 'skins.B' yields both names, and
      // each is checked.
      walk(named, ({ type, value, start }) => {
        if (type === 'Literal' && typeof value === 'string' && value) {
          view.skins.push({ name: value, line: lineOf({ type, start }) });
        }
      });
    }
    const target = memberSet(inner);
    if (target) view.built.add(target);
  });
  module.classes.set(String((node.id as Syntax).name), view);
}

/**
 * The type of a field for which the skin must have a part. Null for all other fields, such as those that are declared
 * with "?" or with null.
 */
function partType(field: Syntax): string | null {
  if (field.value || field.static || field.optional) return null;
  const type = (field.typeAnnotation as Syntax | null)?.typeAnnotation as Syntax | undefined;
  // A union such as Icon | null, or a keyword such as number, is no type reference, so the field
  // needs no part.
  const name = type?.type === 'TSTypeReference' ? (type.typeName as Syntax).name : null;
  return name ? String(name) : null;
}

/**
 * The place at which a class names its skin: `super('…')`, `this.skinName = '…'` or `constructor(skin = 'skins.…')`.
 */
function skinIn(node: Syntax): Syntax | null {
  if (node.type === 'AssignmentPattern') {
    const value = node.right as Syntax;
    return /^skins?\./.test(String(value.value)) ? value : null;
  }
  if (node.type === 'AssignmentExpression' && memberSet(node) === 'skinName') return node.right as Syntax;
  const called = node.type === 'CallExpression' && (node.callee as Syntax).type === 'Super';
  return called ? ((node.arguments as Syntax[])[0] ?? null) : null;
}

function memberSet(node: Syntax): string | null {
  if (node.type !== 'AssignmentExpression') return null;
  // A destructuring has no object here, so the type is tested first. A write to this.a.b doesn't
  // count as setting a.
  const { type, object, property } = node.left as { type: string; object: Syntax; property: Syntax };
  return type === 'MemberExpression' && object.type === 'ThisExpression' ? String(property.name) : null;
}

function walk(node: Syntax, visit: (node: Syntax) => void): void {
  visit(node);
  for (const value of Object.values(node)) {
    for (const child of Array.isArray(value) ? value : [value]) {
      if (child && typeof child === 'object' && 'type' in child) walk(child, visit);
    }
  }
}

// Importing this module, as its test does, must not run the check or end the process. The exit
// code tells the caller whether there were faults.
if (process.argv[1] === 'tools/skins.ts') {
  const faults = findSkinFaults();
  for (const line of faults) console.error(line);
  console.log(faults.length ? `${faults.length} faults` : 'all skins have what their views count on');
  process.exit(faults.length ? 1 : 0);
}
