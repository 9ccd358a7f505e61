import type { PropMsgVo } from '#items/prop/messages';
import type { Values } from '../records';
import { type Amount, PROPS } from './Bag';

/**
 * Which items a rule is for. A rule for a template goes before one for its `PropType`, and that before one for its
 * effect.
 */
export type Items = { readonly tid: number } | { readonly type: number } | { readonly effect: number };

/** Carries out the use of these items. It may refuse, and may return what the player gets for them. */
// biome-ignore lint/suspicious/noConfusingVoidType: most rules have nothing to return
export type Use = (used: Amount, effectParam: readonly number[]) => readonly Amount[] | void;

/** Makes the record of a new piece or stack. Values in `given` replace those of the rule. */
export type Make = (tid: number, given: Values<PropMsgVo>) => Values<PropMsgVo>;

class RuleTable<Rule> {
  private readonly rules = new Map<string, Rule>();

  add(items: Items, rule: Rule): void {
    const key = Object.entries(items).join();
    if (this.rules.has(key)) throw new Error(`items of ${key} have such a rule already`);
    this.rules.set(key, rule);
  }

  of(tid: number): Rule | undefined {
    const { type, effect } = PROPS[tid] ?? {};
    return this.rules.get(`tid,${tid}`) ?? this.rules.get(`type,${type}`) ?? this.rules.get(`effect,${effect}`);
  }
}

/** The rules that features have registered for their items. */
export class ItemRules {
  readonly use = new RuleTable<Use>();
  readonly compose = new RuleTable<Use>();
  readonly give = new RuleTable<(given: Amount) => void>();
  readonly make = new RuleTable<Make>();
  /** Items of which even the `late` player has few, so that he sees the windows that ask for gold instead. */
  readonly scarce = new Set<number>();
}
