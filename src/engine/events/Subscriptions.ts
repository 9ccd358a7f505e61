import type { IEventDispatcher, ListenerOf } from './IEventDispatcher';

/** The listeners of one owner. He can remove them all with one call. */
export class Subscriptions {
  private readonly endings: (() => void)[] = [];

  constructor(private readonly owner: unknown) {}

  add<Type extends string>(source: IEventDispatcher, type: Type, listener: ListenerOf<Type>): void {
    source.addEventListener(type, listener, this.owner);
    this.endings.push(() => source.removeEventListener(type, listener, this.owner));
  }

  end(): void {
    for (const end of this.endings.splice(0)) end();
  }
}
