import { parseXml, XmlElement, XmlError, XmlText } from '@rgrove/parse-xml';
import { anchors, display, type Element, type Kind } from './elements';
import { clientTags } from './names';
import type { SkinNode, SkinValue } from './SkinNode';

/** Returns what a tag can have. Null if there is no such tag. */
type FindElement = (tag: string) => Element | null;

interface SkinFault {
  line: number;
  message: string;
}

/** An error with all mistakes in a skin. */
export class SkinError extends Error {
  constructor(readonly faults: readonly SkinFault[]) {
    super(faults.map((fault) => `line ${fault.line}: ${fault.message}`).join('\n'));
  }
}

/** Names that can't be the id of a part, since the component needs these members itself. */
const OWN = ['parent', 'children', 'stage', 'name', 'label', 'origin', 'effects', 'layout', 'skinName', 'enabled'];
const RESERVED = new Set([...OWN, ...Object.keys({ ...display, ...anchors })]);

/** How a value of each type is written. This is a part of the error messages. */
const FORMS = {
  number: 'a number',
  text: 'a text',
  flag: 'true or false',
  colour: 'a colour such as #ffcc00',
  point: 'a number or x,y',
  rectangle: 'left,top,width,height',
  padding: 'a number or left,top,right,bottom',
};

/** The copy of a `<Repeat>` to which an element belongs. */
interface Copy {
  number: number;
  dx: number;
  dy: number;
}

/** Reads one skin. Everything unknown is an error, so that typing mistakes are noticed. */
export function parseSkin(xml: string, find: FindElement): SkinNode {
  return new SkinReader(xml, find).read();
}

class SkinReader {
  private readonly faults: SkinFault[] = [];
  private readonly ids = new Set<string>();
  /** The meaning of the prefixes. For example, with "lib.*" for `x`, `x:Button` is the class `lib.Button`. */
  private readonly namespaces = new Map<string, string>();

  constructor(
    private readonly xml: string,
    private readonly find: FindElement,
  ) {}

  read(): SkinNode {
    const root = this.parse();
    const skin: SkinNode = { tag: 'Skin' };
    let lines: number[] = [];
    if (root.name !== 'Skin') this.fault(root, `a skin begins with <Skin>, not with <${root.name}>`);
    for (const [name, value] of Object.entries(root.attributes)) {
      if (name === 'width' || name === 'height') this.set(skin, root, name, 'number', value);
      else if (name.startsWith('xmlns:')) this.namespaces.set(name.slice(6), value);
      else if (name === 'stretch')
        lines = value.split(',').map((line) => Number(this.convert(root, name, 'number', line)));
      else this.fault(root, 'a skin has width, height and stretch, and nothing else', name);
    }
    this.addChildren(skin, root, null);
    if (lines.length) stretchAt(skin, lines, Number(skin.set?.height));
    if (this.faults.length) throw new SkinError(this.faults);
    return skin;
  }

  private parse(): XmlElement {
    try {
      return parseXml(this.xml, { includeOffsets: true }).root as XmlElement;
    } catch (error) {
      if (!(error instanceof XmlError)) throw error;
      throw new SkinError([{ line: error.line, message: explain(error) }]);
    }
  }

  private addChildren(parent: SkinNode, element: XmlElement, copy: Copy | null): void {
    for (const child of element.children) {
      if (child instanceof XmlElement) {
        if (child.name === 'Repeat') this.repeat(parent, child, copy);
        else this.add(parent, child, copy);
      } else if (child instanceof XmlText && child.text.trim()) {
        this.fault(element, `"${child.text.trim()}" stands between the elements: texts belong in attributes`);
      }
    }
  }

  private add(parent: SkinNode, element: XmlElement, copy: Copy | null): void {
    const tag = this.tagOf(element);
    // Error messages have the tag that was written in the skin, and not the client's class that has replaced it.
    const shown = clientTags[tag] ?? element.name;
    const known = tag === 'Include' ? { attributes: { skinName: 'text' as const } } : this.find(tag);
    if (!known) {
      this.fault(element, `there is no <${shown}>`);
      return;
    }
    const node: SkinNode = { tag };
    parent.children = [...(parent.children ?? []), node];
    // `skinName` is set last, since the inner skin needs the size of the component.
    const { skinName, ...others } = element.attributes;
    const attributes = skinName === undefined ? others : { ...others, skinName };
    for (const [name, written] of Object.entries(attributes)) {
      const value = copy ? written.split('{i}').join(`${copy.number}`) : written;
      if (name === 'id') this.name(node, element, value);
      else this.attribute(node, element, known, name, value);
    }
    if (copy && (copy.dx || copy.dy)) {
      const { x = 0, y = 0 } = node.set ?? {};
      node.set = { ...node.set, x: Number(x) + copy.dx, y: Number(y) + copy.dy };
    }
    // The distance between the copies is used only for the outer element, since its children move with it.
    this.addChildren(node, element, copy && { ...copy, dx: 0, dy: 0 });
    const { children } = node;
    const holds = this.holds(known);
    if (children && !holds) this.fault(element, `<${shown}> holds nothing`);
    if (holds === 'viewport' && (children?.length !== 1 || this.holds(this.find(children[0].tag)) !== 'children')) {
      this.fault(element, `<${shown}> holds one group, which it scrolls`);
    }
  }

  /** Adds the content of a `<Repeat>` several times. "{i}" is replaced by the number of the copy. */
  private repeat(parent: SkinNode, element: XmlElement, outer: Copy | null): void {
    if (outer) this.fault(element, 'a <Repeat> cannot stand in another');
    const options = { from: 0, count: 1, columns: Number.POSITIVE_INFINITY, dx: 0, dy: 0 };
    for (const [name, value] of Object.entries(element.attributes)) {
      if (name in options) options[name as keyof typeof options] = Number(this.convert(element, name, 'number', value));
      else this.fault(element, `<Repeat> has ${Object.keys(options).join(', ')}`, name);
    }
    const { from, count, columns, dx, dy } = options;
    for (let i = 0; i < count; i++) {
      const column = columns === Number.POSITIVE_INFINITY ? i : i % columns;
      const line = columns === Number.POSITIVE_INFINITY ? i : Math.floor(i / columns);
      this.addChildren(parent, element, { number: from + i, dx: column * dx, dy: line * dy });
    }
  }

  private tagOf(element: XmlElement): string {
    const colon = element.name.indexOf(':');
    if (colon < 0) return element.name;
    const space = this.namespaces.get(element.name.slice(0, colon));
    if (space === undefined) this.fault(element, `the prefix of <${element.name}> is not declared`);
    return (space ?? '*').replace('*', element.name.slice(colon + 1));
  }

  private name(node: SkinNode, element: XmlElement, id: string): void {
    if (!/^[A-Za-z_$][\w$]*$/.test(id)) this.fault(element, `"${id}" cannot be the name of a member`, 'id');
    if (RESERVED.has(id)) this.fault(element, `every component has a "${id}" of its own`, 'id');
    if (this.ids.has(id)) this.fault(element, `there are two parts with the id "${id}"`, 'id');
    this.ids.add(id);
    node.id = id;
  }

  private attribute(node: SkinNode, element: XmlElement, known: Element, name: string, value: string): void {
    const percent = (name === 'width' || name === 'height') && value.endsWith('%');
    const anchor = percent ? (name === 'width' ? 'percentWidth' : 'percentHeight') : name;
    if (anchor in anchors) {
      const written = percent ? value.slice(0, -1) : value;
      node.anchors = { ...node.anchors, [anchor]: this.convert(element, name, 'number', written) };
      return;
    }
    const layout = this.kindOf(known, 'layout', name);
    if (layout) {
      node.layout = { ...node.layout, [name]: this.convert(element, name, layout, value) };
      return;
    }
    const dot = name.indexOf('.');
    const member = dot < 0 ? name : name.slice(0, dot);
    const kind = this.kindOf(known, 'attributes', member);
    if (!kind) {
      const own = this.ownAttributes(known).join(', ');
      const hint = own && `; besides what all have, it has ${own}`;
      this.fault(element, `<${clientTags[node.tag] ?? element.name}> has no "${member}"${hint}`, name);
      return;
    }
    if (dot < 0) this.set(node, element, name, kind, value);
    else {
      const state = name.slice(dot + 1);
      node.states ??= {};
      node.states[state] = { ...node.states[state], [member]: this.convert(element, name, kind, value) };
    }
  }

  private kindOf(element: Element, list: 'attributes' | 'layout', name: string): Kind | undefined {
    const own = element[list];
    if (own && Object.keys(own).includes(name)) return own[name];
    const base = element.like === undefined ? null : this.find(element.like);
    return base ? this.kindOf(base, list, name) : undefined;
  }

  private ownAttributes(element: Element): string[] {
    const base = element.like === undefined ? null : this.find(element.like);
    const own = Object.keys({ ...element.attributes, ...element.layout }).filter((name) => !(name in display));
    return [...(base ? this.ownAttributes(base) : []), ...own];
  }

  private holds(element: Element | null): Element['holds'] {
    if (!element || element.holds) return element?.holds;
    return element.like === undefined ? undefined : this.holds(this.find(element.like));
  }

  private set(node: SkinNode, element: XmlElement, name: string, kind: Kind, value: string): void {
    node.set = { ...node.set, [name]: this.convert(element, name, kind, value) };
  }

  private convert(element: XmlElement, name: string, kind: Kind, written: string): SkinValue {
    const value = readValue(kind, written);
    if (value !== null) return value;
    const wanted = typeof kind === 'string' ? FORMS[kind] : `one of ${kind.join(', ')}`;
    this.fault(element, `${name}="${written}" should be ${wanted}`, name);
    return 0;
  }

  private fault(element: XmlElement, message: string, attribute?: string): void {
    const from = Math.max(0, element.start);
    const at = attribute ? this.xml.slice(from).search(new RegExp(`\\s${attribute}\\s*=`)) + 1 : 0;
    const line = this.xml.slice(0, from + at).split('\n').length;
    // A mistake in a `<Repeat>` is found in each copy, but is reported only once.
    if (!this.faults.some((known) => known.line === line && known.message === message))
      this.faults.push({ line, message });
  }
}

/**
 * Tells how a view grows on a taller screen. The additional height is divided equally between the given lines. Parts
 * below a line move down, and parts that a line crosses grow together with their children. Pictures without a
 * nine-slice grid keep their size, since they would be distorted.
 */
function stretchAt(parent: SkinNode, lines: readonly number[], of: number): void {
  const shareOf = (count: number) => count / lines.length;
  for (const child of parent.children ?? []) {
    const { y: from = 0, height: own, scale9Grid, source, fills } = child.set ?? {};
    const { top, bottom, verticalCenter, percentHeight } = child.anchors ?? {};
    if ((top ?? bottom ?? verticalCenter ?? percentHeight) !== undefined || parent.layout) continue;
    const [y, height] = [Number(from), Number(own ?? 0)];
    const above = lines.filter((line) => line <= y).length;
    const inside =
      source === undefined || scale9Grid || fills ? lines.filter((line) => line > y && line < y + height) : [];
    // Parts above all lines keep their position, so that code can still move them.
    if (!above && !inside.length) continue;
    child.anchors = {
      ...child.anchors,
      share: { of, y, height, above: shareOf(above), within: shareOf(inside.length) },
    };
    const within = inside.map((line) => line - y);
    if (within.length) stretchAt(child, within, height);
  }
}

/** Explains an XML error in simple words. */
function explain({ message }: XmlError): string {
  if (message.startsWith('Unterminated reference')) return 'an "&" in a text is written &amp;';
  const [first] = message.split(/ \(line|\n/);
  return first.replace(/ns1:(\w+)/g, (_, name) => clientTags[name] ?? name);
}

/** Reads the value of an attribute. Null if it is written in a wrong way. */
function readValue(kind: Kind, written: string): SkinValue | null {
  if (typeof kind !== 'string') return kind.includes(written) ? written : null;
  switch (kind) {
    case 'text':
      return written.replace(/\\n/g, '\n');
    case 'flag':
      return written === 'true' ? true : written === 'false' ? false : null;
    case 'colour': {
      const digits = /^(?:#|0x)([\da-f]{6})$/i.exec(written);
      return digits && Number.parseInt(digits[1], 16);
    }
  }
  const numbers = written.split(',').map((part) => (part.trim() ? Number(part) : Number.NaN));
  if (numbers.some(Number.isNaN)) return null;
  const [a, b = a, c = a, d = b] = numbers;
  const count = numbers.length;
  if (kind === 'number') return count === 1 ? a : null;
  if (kind === 'point') return count < 3 ? { x: a, y: b } : null;
  if (kind === 'rectangle') return count === 4 ? { x: a, y: b, width: c, height: d } : null;
  return count === 1 || count === 4 ? { left: a, top: b, right: c, bottom: d } : null;
}
