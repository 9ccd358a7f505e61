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
 * Registers a class for skins, which can then use it as `<Name x="…"/>`. `attributes` are the members of the class that
 * a skin can set, in addition to those of a group. The skin compiler reads these calls in the `register.ts` files
 * without running them. So write the name and the attributes there directly, and not as variables.
 */
export function registerTag(name: string, type: DisplayType, attributes: Record<string, Kind> = {}): void {
  registered.set(name, { type, element: customElement(name, attributes) });
}

/** Sets the engine's own classes. They can't be imported here, since they import this file themselves. */
export function setEngineTags(tags: Readonly<Record<string, DisplayType>>): void {
  engineTags = tags;
}

/** The class for a tag. If the client's class isn't registered yet, the engine's class is used. */
export function classOf(tag: string): DisplayType | null {
  return registered.get(tag)?.type ?? engineTags[clientTags[tag] ?? tag] ?? null;
}

/** The attributes and children that a tag can have. Null if there is no such tag. */
export function findElement(tag: string): Element | null {
  return registered.get(tag)?.element ?? engineElement(tag);
}

export function engineElement(tag: string): Element | null {
  const name = clientTags[tag] ?? tag;
  return Object.keys(elements).includes(name) ? elements[name] : null;
}

/**
 * The description of a registered class. If it replaces a class of the engine, it also has the attributes of that one.
 */
export function customElement(name: string, attributes: Record<string, Kind>): Element {
  const base = engineElement(name) ?? { like: 'Component' };
  return { ...base, attributes: { ...base.attributes, ...attributes } };
}
