import { reportFault } from '../base/fault';
import type { EngineEvent } from './EngineEvent';
import type { IEventDispatcher, Listener } from './IEventDispatcher';

export interface ListenerEntry {
  readonly listener: Listener;
  readonly owner: unknown;
  readonly priority: number;
  once: boolean;
  removed: boolean;
}

/**
 * The listeners of one dispatcher. While an event is sent, listeners can be added and removed. A new one only gets the
 * next event, and a removed one isn't called any more. For this, a list is replaced and never changed.
 */
export class ListenerTable {
  private readonly lists = new Map<string, readonly ListenerEntry[]>();

  add(type: string, listener: Listener, owner: unknown, priority: number, once: boolean): void {
    const list = this.lists.get(type) ?? [];
    for (const entry of list) {
      if (entry.listener !== listener || entry.owner !== owner) continue;
      // If a listener was added with `once` and then without it, it stays for all events.
      entry.once &&= once;
      return;
    }
    const entry: ListenerEntry = { listener, owner, priority, once, removed: false };
    let at = list.length;
    while (at > 0 && list[at - 1].priority < priority) at--;
    this.lists.set(type, [...list.slice(0, at), entry, ...list.slice(at)]);
  }

  remove(type: string, listener: Listener, owner: unknown): void {
    const entry = this.lists.get(type)?.find((e) => e.listener === listener && e.owner === owner);
    if (entry) this.take(type, entry);
  }

  has(type: string): boolean {
    return this.lists.has(type);
  }

  /** The current listeners. An event that bubbles collects them before it is sent. */
  listFor(type: string): readonly ListenerEntry[] | undefined {
    return this.lists.get(type);
  }

  deliver(event: EngineEvent, on: IEventDispatcher, list = this.lists.get(event.type)): void {
    if (!list) return;
    event.currentTarget = on;
    for (const entry of list) {
      if (entry.removed) continue;
      if (entry.once) this.take(event.type, entry);
      try {
        (entry.listener as (event: EngineEvent) => void).call(entry.owner, event);
      } catch (error) {
        reportFault(error, `listener of "${event.type}"`);
      }
      if (event.immediateStopped) return;
    }
  }

  private take(type: string, entry: ListenerEntry): void {
    entry.removed = true;
    const rest = this.lists.get(type)?.filter((e) => e !== entry);
    if (rest?.length) this.lists.set(type, rest);
    else this.lists.delete(type);
  }
}
