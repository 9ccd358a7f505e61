import { namespaces } from './names';

/** An image with such an id becomes a button. */
const BUTTON = /(?:\s|\\[nrt])id\s*=\s*\\?["']gBtn/;
/**
 * Finds a tag. A value in quotes can contain a ">". In a theme file, the skins are themselves in quotes, so there is a
 * backslash before each quote.
 */
const TAG = /<(\/?)(Skin|Label|Image|lumLibs:Image)(?![\w.:-])((?:[^"'>]|"[^"]*"|'[^']*')*)>/g;

/**
 * Changes the tags of skins, so that they use the client's own labels, images and buttons. `text` is a skin, or a theme
 * file, in which the skins are strings.
 */
export function adaptSkins(text: string): string {
  const quote = text.trimStart().startsWith('<') ? '"' : '\\"';
  let opened = '';
  return text.replace(TAG, (_all, slash: string, name: string, rest: string) => {
    if (name === 'Skin') return slash ? `</Skin${rest}>` : `<Skin${declared(rest, quote)}>`;
    // These elements have no children, so a closing tag always belongs to the last opening one.
    if (!slash) opened = name === 'Label' ? 'ns1:Label' : BUTTON.test(rest) ? 'ns1:SimpleButton' : 'ns1:ComImage';
    return `<${slash}${opened}${rest}>`;
  });
}

function declared(attributes: string, quote: string): string {
  const missing = Object.entries(namespaces).filter(([prefix]) => !attributes.includes(`xmlns:${prefix}=`));
  return missing.map(([prefix, value]) => ` xmlns:${prefix}=${quote}${value}${quote}`).join('') + attributes;
}
