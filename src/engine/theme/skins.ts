import { plainName } from './names';
import { PreparedSkin } from './PreparedSkin';
import type { Skin } from './Skin';
import type { SkinNode, SkinTable } from './SkinNode';

const nodes = new Map<string, SkinNode | (() => SkinNode)>();
const prepared = new Map<string, Skin>();

/** Registers skins. If there is already a skin with the same name, the new one is used from now on. */
export function registerSkins(skins: SkinTable): void {
  for (const name in skins) nodes.set(plainName(name), skins[name]);
  prepared.clear();
}

/** The skin with this name, or null. */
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

/** Replaces each `<Include>` in a skin with the elements of the other skin. */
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
