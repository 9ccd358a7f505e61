// Checks the imports:
// - The module of a base class must not reach the module of a subclass. Whichever loads first would find the other
//   undefined.
// - No circle of imports crosses rooms.
// - Data, the stand-in and the lower rooms must not reach a view.
// If a module needs another one against these rules, it declares a question: a function in an object. The other module
// sets this function in its `register.ts`.
import { readFileSync } from 'node:fs';
import { parseSync } from 'rolldown/utils';
import { resolveImport, sources } from './files';

interface Module {
  imports: string[];
  /** Modules whose classes this one extends. */
  bases: string[];
}

/** All views import this module, directly or not. */
const DISPLAY = 'src/engine/display/asDisplay.ts';

/** Constants, records and managers: rules that run without a screen, in tests and behind the stand-in. */
const DATA = /^src\/(?!engine\/)(?:core\/const\/.*|.*(?:Const|Manager|Vo|messages))\.ts$/;

/** Managers of the screen itself. */
const SCREEN_MANAGERS = new Set([
  // Layers, windows, and what lies over them.
  'src/core/app/LayerManager.ts',
  'src/fight/field/FightLayerManager.ts',
  'src/maincity/map/MainCityLayerManager.ts',
  'src/ui/menu/MenuManager.ts',
  'src/ui/tips/BeautyTipsManager.ts',
  'src/ui/widget/UIManager.ts',
  'src/ui/window/PopPanelManager.ts',
  // Loaded files, from which pictures, sounds and fonts are made.
  'src/core/clip/MovieClipDataManager.ts',
  'src/core/sound/SoundDataManager.ts',
  'src/core/text/FontManager.ts',
  // Pools of the objects that move on the contest's map.
  'src/pvp/zhengba/battle/video/ZhengbaCityBattleVideoManager.ts',
  'src/pvp/zhengba/troop/ZhengbaTroopUnitManager.ts',
]);

/**
 * The lower rooms. Each may import those before it, and the features may import them all. Data may be imported from
 * anywhere.
 */
const FLOORS = ['src/engine', 'src/core', 'src/ui'];

export function findCycles(): string[] {
  const modules = new Map(sources(['src', 'sandbox/game']).map((file) => [file, read(file)]));
  const found: string[] = [];
  for (const [file, { bases }] of modules) {
    for (const base of bases) {
      const path = route(modules, base, file);
      if (path) found.push(`${base} is extended in ${file}, yet reaches it: ${path.join(' → ')}`);
    }
  }
  const circular = withoutEnds(modules);
  for (const [file, { imports }] of circular) {
    for (const imported of imports.filter((name) => circular.has(name) && roomOf(name) > roomOf(file))) {
      const path = route(circular, imported, file);
      if (path) found.push(`a circle of imports crosses rooms: ${[file, ...path].join(' → ')}`);
    }
  }
  found.push(...findViews(modules));
  return found;
}

/** Finds data, stand-in files and lower rooms that reach a view through their imports. */
function findViews(modules: Map<string, Module>): string[] {
  const display = leadingTo(DISPLAY, modules);
  const ways: string[][] = [];
  for (const [file, { imports }] of modules) {
    if (file.endsWith('.test.ts')) continue;
    // The stand-in runs without a page, so a single answer that imports a view would stop all of it.
    const isBare = file.startsWith('sandbox/') || isData(file);
    const shown = imports.find((name) => display.has(name) && (isBare || floorOf(name) > floorOf(file)));
    if (shown) ways.push([file, ...(route(modules, shown, DISPLAY) ?? [])]);
  }
  const named = new Set<string>();
  return ways
    .sort((a, b) => a.length - b.length)
    .flatMap((way) => {
      // Hundreds of modules may import the module with the mistake, so it is reported only once.
      if (way.some((name) => named.has(name))) return [];
      named.add(way[0]).add(way[1]);
      return `${way[0]} must not reach the display: ${way.slice(1).join(' → ')}`;
    });
}

/** All modules that reach this one through their imports. */
function leadingTo(end: string, modules: ReadonlyMap<string, Module>): Set<string> {
  const found = new Set([end]);
  for (let size = 0; size !== found.size; ) {
    size = found.size;
    for (const [file, { imports }] of modules) if (imports.some((name) => found.has(name))) found.add(file);
  }
  return found;
}

const isData = (file: string) => DATA.test(file) && !SCREEN_MANAGERS.has(file);
const floorOf = (file: string) => FLOORS.indexOf(roomOf(file)) + 1 || FLOORS.length + 1;
const roomOf = (file: string) => file.split('/').slice(0, 2).join('/');

/** Keeps only modules whose imports lead into a circle. The others can't be part of one. */
function withoutEnds(modules: ReadonlyMap<string, Module>): Map<string, Module> {
  const left = new Map(modules);
  for (let size = 0; size !== left.size; ) {
    size = left.size;
    for (const [file, { imports }] of left) if (!imports.some((name) => left.has(name))) left.delete(file);
  }
  return left;
}

function read(file: string): Module {
  const { program } = parseSync(file, readFileSync(file, 'utf8'));
  const from = new Map<string, string>();
  const imports = new Set<string>();
  const bases = new Set<string>();
  for (const node of program.body) {
    if (node.type === 'ImportDeclaration' && node.importKind !== 'type') {
      const target = resolveImport(file, node.source.value);
      if (!target) continue;
      const values = node.specifiers.filter((s) => s.type !== 'ImportSpecifier' || s.importKind !== 'type');
      if (!values.length && node.specifiers.length) continue;
      imports.add(target);
      for (const { local } of values) from.set(local.name, target);
    } else if ((node.type === 'ExportNamedDeclaration' || node.type === 'ExportAllDeclaration') && node.source) {
      const target = node.exportKind === 'type' ? null : resolveImport(file, node.source.value);
      if (target) imports.add(target);
    }
    const declared =
      node.type === 'ExportNamedDeclaration' || node.type === 'ExportDefaultDeclaration' ? node.declaration : node;
    if (declared?.type === 'ClassDeclaration' && declared.superClass?.type === 'Identifier') {
      const base = from.get(declared.superClass.name);
      if (base) bases.add(base);
    }
  }
  return { imports: [...imports], bases: [...bases] };
}

/** The shortest chain of imports from one module to another, or null. */
function route(modules: Map<string, Module>, start: string, end: string): string[] | null {
  const cameFrom = new Map<string, string | null>([[start, null]]);
  for (const at of cameFrom.keys()) {
    if (at === end) {
      const path: string[] = [];
      for (let step: string | null = at; step; step = cameFrom.get(step) ?? null) path.unshift(step);
      return path;
    }
    for (const next of modules.get(at)?.imports ?? []) if (!cameFrom.has(next)) cameFrom.set(next, at);
  }
  return null;
}
