import type { EventDispatcher } from '#engine/events/EventDispatcher';

/** The event that a field's change raises on the record, or what else happens then. */
type Heard<Owner, Value> = string | ((owner: Owner, before: Value) => void);

/**
 * Lets a record's fields announce their changes. A field's first value is what it begins with, so nobody hears of
 * it: give each an initialiser. Nothing is no value, and leaves the field as it is.
 */
export function announceChanges<Owner extends EventDispatcher>(
  Class: { readonly prototype: Owner },
  fields: { readonly [Name in keyof Owner]?: Heard<Owner, Owner[Name]> },
): void {
  for (const [name, heard] of Object.entries(fields) as [string, Heard<Owner, unknown>][]) {
    const slot = Symbol(name);
    Object.defineProperty(Class.prototype, name, {
      get(this: Owner & { [slot]: unknown }) {
        return this[slot];
      },
      set(this: Owner & { [slot]: unknown }, value: unknown) {
        const before = this[slot];
        if (value == null || value === before) return;
        this[slot] = value;
        if (before === undefined) return;
        if (typeof heard === 'string') this.dispatchEventWith(heard);
        else heard(this, before);
      },
    });
  }
}
