import type { Attempt } from './Attempt';

/** Remembers what the player has asked for, if the answers don't name it. He may have chosen something else meanwhile. */
export class Questions<Subject> {
  private asked: readonly { readonly subject: Subject; readonly request: Attempt<unknown> }[] = [];

  add(subject: Subject, request: Attempt<unknown>): void {
    this.asked = [...this.asked.filter((other) => other.request.isWaiting), { subject, request }];
  }

  /** What the present answer is about: the first request without an answer, or the last one if an answer is very late. */
  get answered(): Subject | undefined {
    return (this.asked.find(({ request }) => request.isWaiting) ?? this.asked[this.asked.length - 1])?.subject;
  }
}
