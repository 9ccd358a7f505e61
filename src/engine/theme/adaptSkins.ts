import { namespaces } from './names';

/** An image whose id begins so is a button. */
const BUTTON = /(?:\s|\\[nrt])id\s*=\s*\\?["']gBtn/;
/** A quoted value may hold a ">"; where the skin itself is quoted, a backslash stands before each quote. */
const TAG = /<(\/?)(Skin|Label|Image|lumLibs:Image)(?![\w.:-])((?:[^"'>]|"[^"]*"|'[^']*')*)>/g;

/**
 * Rewrites skins so that they are built of the client's own labels, images and buttons. Takes one skin, or a
 * theme file, in which the skins are quoted strings.
 */
export function adaptSkins(text: string): string {
  const quote = text.trimStart().startsWith('<') ? '"' : '\\"';
  let opened = '';
  return text.replace(TAG, (_all, slash: string, name: string, rest: string) => {
    if (name === 'Skin') return slash ? `</Skin${rest}>` : `<Skin${declared(rest, quote)}>`;
    // Nothing stands inside of these elements, so an end belongs to what began last.
    if (!slash) opened = name === 'Label' ? 'ns1:Label' : BUTTON.test(rest) ? 'ns1:SimpleButton' : 'ns1:ComImage';
    return `<${slash}${opened}${rest}>`;
  });
}

function declared(attributes: string, quote: string): string {
  const missing = Object.entries(namespaces).filter(([prefix]) => !attributes.includes(`xmlns:${prefix}=`));
  return missing.map(([prefix, value]) => ` xmlns:${prefix}=${quote}${value}${quote}`).join('') + attributes;
}
