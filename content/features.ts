// What the folders in `features/` bring beside their tables.
import type { Made } from './brush/canvas';
import type { Effect } from './effects';
import type { Sound } from './sounds';

/** Within one file the first pattern that fits wins. */
export type Rules<Thing> = readonly (readonly [pattern: RegExp, make: (found: RegExpExecArray) => Thing])[];

/** The default export of a feature's `pictures.ts`. Names and addresses are without their endings. */
export interface Pictures {
  /** By sheet and name. */
  readonly frames?: Readonly<Record<string, Readonly<Record<string, Made>>>>;
  /**
   * Frames whose names differ in a number, such as `flag_1` and `flag_2`. The patterns are matched with "sheet.frame".
   */
  readonly families?: Rules<Made>;
  readonly addresses?: Rules<Made>;
  /** By their address, which lies below a folder `effect`, `model` or `body`. */
  readonly clips?: Rules<Effect>;
}

/** The default export of a feature's `sounds.ts`, by the name of the sound's file. */
export type Sounds = Readonly<Record<string, () => Sound>>;

export type ByFile<Thing> = readonly (readonly [file: string, thing: Thing])[];

const byFile = <Thing>(modules: Record<string, { default?: Thing }>): ByFile<Thing> =>
  Object.entries(modules).flatMap(([file, module]) =>
    module.default ? [[`content${file.slice(1)}`, module.default] as const] : [],
  );

export const OWN_PICTURES = byFile(
  import.meta.glob<{ default: Pictures }>('./features/**/pictures.ts', { eager: true }),
);
export const OWN_SOUNDS = byFile(import.meta.glob<{ default: Sounds }>('./features/**/sounds.ts', { eager: true }));
