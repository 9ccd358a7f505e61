import type { IEventDispatcher, ListenerOf } from './IEventDispatcher';

/** What one owner listens to, so that he can stop it all at once. */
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
