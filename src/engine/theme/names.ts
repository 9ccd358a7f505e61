/** The client's own classes for skins, and the engine's tags that they replace. */
export const clientTags: Readonly<Record<string, string>> = {
  Label: 'Label',
  ComImage: 'Image',
  SimpleButton: 'Button',
};

/** The meaning of the prefixes in skins: `ns1:Label` is the class `Label`, and `lumLibs:Image` is `lumLibs.Image`. */
export const namespaces = { ns1: '*', lumLibs: 'lumLibs.*' };

/**
 * Removes the part before the dot, as in "skins.BagView". It is only for readers, since the names are unique without
 * it.
 */
export function plainName(name: string): string {
  return name.slice(name.lastIndexOf('.') + 1);
}
