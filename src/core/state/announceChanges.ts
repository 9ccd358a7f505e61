import type { EventDispatcher } from '#engine/events/EventDispatcher';

/** The event that the record sends when the field has changed, or a function that is called then. */
type Heard<Owner, Value> = string | ((owner: Owner, before: Value) => void);

/**
 * Makes a record's fields announce their changes. Give each field an initialiser, since the first assignment sends no
 * event. Assigning null or undefined changes nothing.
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
