// Finds the recipe of a picture, clip or sound: a feature's own rule, else the common ones.
import type { Made, Picture } from './brush/canvas';
import { clipSheet } from './clips';
import { type ByFile, OWN_PICTURES, OWN_SOUNDS, type Rules } from './features';
import { addressOf } from './pictures/addresses';
import { frameOf } from './pictures/find';
import { sound, wave } from './sounds';

interface Recipe<Thing> {
  /** The module that has the rule. */
  readonly file: string;
  readonly made: Thing;
}

/** Features have no order, so it is an error if two of them have a rule for the same thing. */
export function claim<Own, Thing>(
  features: ByFile<Own>,
  what: string,
  ask: (own: Own) => Thing | undefined,
): Recipe<Thing> | undefined {
  const claims = features.flatMap(([file, own]) => {
    const made = ask(own);
    return made ? [{ file, made }] : [];
  });
  const rival = claims.find(({ made }) => made !== claims[0].made);
  if (rival) throw new Error(`${rival.file}: ${what} is defined differently in ${claims[0].file}`);
  return claims[0];
}

function byRules<Thing>(rules: Rules<Thing> | undefined, name: string): Thing | undefined {
  for (const [pattern, make] of rules ?? []) {
    const found = pattern.exec(name);
    if (found) return make(found);
  }
  return undefined;
}

const asPicture = ({ file, made: [w, h, draw] }: Recipe<Made>): Recipe<Picture> => ({ file, made: { w, h, draw } });

export function frameRecipe(frame: string, sheet: string): Recipe<Picture> {
  const bare = frame.replace(/_(png|jpg)$/, '');
  const name = `${sheet}.${bare}`;
  const own =
    claim(OWN_PICTURES, name, ({ frames }) => frames?.[sheet]?.[bare]) ??
    claim(OWN_PICTURES, name, ({ families }) => byRules(families, name));
  return own ? asPicture(own) : { file: 'content/pictures/find.ts', made: frameOf(frame, sheet) };
}

export function addressRecipe(path: string): Recipe<Picture> {
  const own = claim(OWN_PICTURES, path, ({ addresses }) => byRules(addresses, path.replace(/\.\w+$/, '')));
  return own ? asPicture(own) : { file: 'content/pictures/addresses.ts', made: addressOf(path) };
}

/** A clip is two files: its description, and its sheet in one of the clips' folders. */
export const isClip = (path: string): boolean => /\.json$|\/(effect|model|body)\/.*\.png$/.test(path);

export function clipRecipe(base: string): Recipe<ReturnType<typeof clipSheet>> {
  const own = claim(OWN_PICTURES, base, ({ clips }) => byRules(clips, base.replace(/_\d+x\d+$/, '')));
  return { file: own?.file ?? 'content/clips.ts', made: clipSheet(base, own?.made) };
}

export function soundRecipe(name: string): Recipe<() => Buffer> {
  const own = claim(OWN_SOUNDS, `the sound ${name}`, (sounds) =>
    Object.hasOwn(sounds, name) ? sounds[name] : undefined,
  );
  return { file: own?.file ?? 'content/sounds.ts', made: () => (own ? wave(own.made()) : sound(name)) };
}
