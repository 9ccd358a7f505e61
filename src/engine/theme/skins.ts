import { plainName } from './names';
import { PreparedSkin } from './PreparedSkin';
import type { Skin } from './Skin';
import type { SkinNode, SkinTable } from './SkinNode';

const nodes = new Map<string, SkinNode | (() => SkinNode)>();
const prepared = new Map<string, Skin>();

/** Makes skins known; one of a known name takes its place for whatever is built from then on. */
export function registerSkins(skins: SkinTable): void {
  for (const name in skins) nodes.set(plainName(name), skins[name]);
  prepared.clear();
}

/** The skin of that name; null when there is none. */
export function findSkin(name: string): Skin | null {
  const key = plainName(name);
  let skin = prepared.get(key) ?? null;
  const node = skin ? null : nodeOf(key);
  if (node) {
    skin = new PreparedSkin(withIncludes(node, [key]));
    prepared.set(key, skin);
  }
  return skin;
}

function nodeOf(key: string): SkinNode | null {
  const known = nodes.get(key);
  if (typeof known !== 'function') return known ?? null;
  const node = known();
  nodes.set(key, node);
  return node;
}

/** The skin with the elements of others where it includes them. */
function withIncludes(node: SkinNode, within: readonly string[]): SkinNode {
  const children = node.children?.flatMap((child) => {
    if (child.tag !== 'Include') return withIncludes(child, within);
    const name = plainName(String(child.set?.skinName));
    const other = nodeOf(name);
    if (!other || within.includes(name)) throw new Error(`the skin "${within[0]}" cannot include "${name}"`);
    return withIncludes(other, [...within, name]).children ?? [];
  });
  return { ...node, children };
}
