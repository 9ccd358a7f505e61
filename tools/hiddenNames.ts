// Finds members of views that have the same name as a hidden member of PixiJS. Our types don't show the hidden members,
// so the compiler accepts these names, but the renderer would read the view's value.
import { readFileSync } from 'node:fs';
import { Container as PixiContainer } from 'pixi.js';
import { parseSync } from 'rolldown/utils';
import { resolveImport, sources } from './files';

interface Class {
  readonly file: string;
  /** The base class as "file:name", or `asDisplay` for classes that extend PixiJS's directly. */
  readonly base?: string;
  readonly members: readonly { name: string; line: number }[];
}

const ROOT = 'asDisplay';
/** Views may use these names, since neither the renderer nor `asDisplay` reads them from the object. */
const FREE = new Set(['name', 'tabIndex', 'setSize', 'addEffect', 'removeEffect']);

export function findHiddenNames(): string[] {
  const classes = new Map(sources(['src']).flatMap(classesOf));
  const taken = new PixiContainer();
  const isDisplay = (base?: string): boolean => base === ROOT || (!!base && isDisplay(classes.get(base)?.base));
  return [...classes.values()]
    .filter(({ base }) => base !== ROOT && isDisplay(base))
    .flatMap(({ file, members }) =>
      members
        .filter(({ name }) => name in taken && !FREE.has(name))
        .map(({ name, line }) => `${file}(${line}): "${name}" is PixiJS's own on every display object: rename it`),
    );
}

function classesOf(file: string): [string, Class][] {
  const text = readFileSync(file, 'utf8');
  const imported = new Map<string, string>();
  return parseSync(file, text).program.body.flatMap((node): [string, Class][] => {
    if (node.type === 'ImportDeclaration') {
      for (const { local } of node.specifiers) imported.set(local.name, resolveImport(file, node.source.value) ?? '');
    }
    const declared = node.type === 'ExportNamedDeclaration' ? node.declaration : node;
    if (declared?.type !== 'ClassDeclaration') return [];
    const { superClass, id, body } = declared;
    const made = superClass?.type === 'CallExpression' ? superClass.callee : undefined;
    const named = superClass?.type === 'Identifier' && `${imported.get(superClass.name) ?? file}:${superClass.name}`;
    const base = named || (made?.type === 'Identifier' ? made.name : undefined);
    const members = body.body.flatMap((member) => {
      if (!('key' in member) || member.static) return [];
      const own = 'kind' in member && member.kind === 'constructor' ? member.value.params : [member];
      return own.flatMap((part) => {
        // The compiler itself checks members with `override` or `declare`.
        if (('override' in part && part.override) || ('declare' in part && part.declare)) return [];
        const given = part.type === 'TSParameterProperty' ? part.parameter : 'key' in part ? part.key : undefined;
        const key = given?.type === 'AssignmentPattern' ? given.left : given;
        return key?.type === 'Identifier' ? { name: key.name, line: text.slice(0, key.start).split('\n').length } : [];
      });
    });
    return [[`${file}:${id?.name}`, { file, base, members }]];
  });
}
