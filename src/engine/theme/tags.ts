import type { DisplayObject } from '../display/DisplayObject';
import { type Element, elements, type Kind } from './elements';
import { clientTags } from './names';

export type DisplayType = new () => DisplayObject;

interface Registered {
  readonly type: DisplayType;
  readonly element: Element;
}

const registered = new Map<string, Registered>();
let engineTags: Readonly<Record<string, DisplayType>> = {};

/**
 * Lets skins make objects of a class: `<Name x="…"/>`. The attributes are members of the class's own that a
 * skin may set, besides those of a group. The compiler of skins reads these calls from the `register.ts` files
 * without running them, so name and attributes have to be written out there.
 */
export function registerTag(name: string, type: DisplayType, attributes: Record<string, Kind> = {}): void {
  registered.set(name, { type, element: customElement(name, attributes) });
}

/** The engine's classes can't be imported here, since they are built on skins themselves. */
export function setEngineTags(tags: Readonly<Record<string, DisplayType>>): void {
  engineTags = tags;
}

/** The class behind a tag. The engine's own serves where the client's isn't registered yet. */
export function classOf(tag: string): DisplayType | null {
  return registered.get(tag)?.type ?? engineTags[clientTags[tag] ?? tag] ?? null;
}

/** What a skin may write in a tag; null when there is no such tag. */
export function findElement(tag: string): Element | null {
  return registered.get(tag)?.element ?? engineElement(tag);
}

export function engineElement(tag: string): Element | null {
  const name = clientTags[tag] ?? tag;
  return Object.keys(elements).includes(name) ? elements[name] : null;
}

/** A class that stands in for one of the engine's has what that one has, too. */
export function customElement(name: string, attributes: Record<string, Kind>): Element {
  const base = engineElement(name) ?? { like: 'Component' };
  return { ...base, attributes: { ...base.attributes, ...attributes } };
}
