/** The client's own classes that skins are made of, and the tags of the engine that they stand in for. */
export const clientTags: Readonly<Record<string, string>> = {
  Label: 'Label',
  ComImage: 'Image',
  SimpleButton: 'Button',
};

/** What a prefix in a skin stands for: `ns1:Label` is the class `Label`, `lumLibs:Image` is `lumLibs.Image`. */
export const namespaces = { ns1: '*', lumLibs: 'lumLibs.*' };

/** What stands before the dot, as in "skins.BagView" or "login.LoginView", is for people: names are unique without. */
export function plainName(name: string): string {
  return name.slice(name.lastIndexOf('.') + 1);
}
