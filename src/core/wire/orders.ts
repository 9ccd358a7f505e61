import type { Attempt } from './Attempt';
import type { Decision } from './decisions';
import type { Outgoing } from './GameSocket';
import { looksAsBefore } from './sights';

/**
 * Milliseconds that a player needs to notice a change on the screen. An answer that takes longer than this is late: his
 * finger may already be on its way to another button.
 */
export const NOTICING = 300;

/** Tells when an order has ended. The prices, lists and free tries of its topics may have changed then. */
export interface Change {
  readonly time: number;
  /** If the answer came late, what the screen had shown shortly before. */
  readonly sights: ReadonlySet<string> | null;
  /** The `seenAt` of the order's own decision. Other orders of the same decision are still valid. */
  readonly decidedAt?: number;
}

/** What the orders before this one have changed, or may still change. */
interface Past {
  readonly waiting: readonly Attempt<unknown>[];
  /** When the last order about each topic ended. */
  readonly changes: ReadonlyMap<string, Change>;
}

/** Why an order isn't sent. */
export interface Refusal {
  readonly reason: 'repeated' | 'early' | 'outdated';
  /** The reason in words, for the console. */
  readonly words: string;
}

/** Refuses commands while the same ones are unanswered. */
export function refusalIfRepeated(commands: readonly Outgoing[], waiting: Past['waiting']): Refusal | null {
  const isRepeated = waiting.some((other) => areSame(other.commands, commands));
  return isRepeated ? { reason: 'repeated', words: 'the same order is unanswered' } : null;
}

/** Refuses an order about these topics if another one has changed, or may still change, what the player saw. */
export function refusalIfUnseen(decision: Decision, topics: readonly string[], past: Past): Refusal | null {
  const first = past.waiting.find(
    (other) => other.decision !== decision && other.topics.some((topic) => topics.includes(topic)),
  );
  if (first) return { reason: 'early', words: `it waits for the answer to ${namesOf(first.commands)}` };
  const isOutdated = topics.some((topic) => isUnseen(past.changes.get(topic), decision));
  return isOutdated ? { reason: 'outdated', words: 'an answer has changed what the player saw' } : null;
}

/** The names of commands for the console, without their values, which may be secret. */
export const namesOf = (commands: readonly Outgoing[]): string =>
  commands.map(({ id, command }) => `command ${id}${command ? ` (${command.constructor.name})` : ''}`).join(', ');

/** Whether the player can't have seen the change when he decided. */
function isUnseen(change: Change | undefined, { seenAt, tap, isRead }: Decision): boolean {
  if (!change || change.decidedAt === seenAt) return false;
  const { time, sights } = change;
  if (isRead || !sights) return time > seenAt;
  return time + NOTICING > seenAt && !(tap && looksAsBefore(tap.target, sights));
}

export function areSame(first: readonly Outgoing[], second: readonly Outgoing[]): boolean {
  const text = (commands: readonly Outgoing[]) => commands.map(({ bytes }) => bytes.join()).join(' ');
  return text(first) === text(second);
}
