/*
 * Turns the words and options of the command line into a plan of pictures: a list of subjects,
 * each with the actions that lead up to it. readPlan parses the options, findSubjects turns the
 * remaining words into subjects, and readVisits bundles and imports visits.ts files when the words
 * call for them. The actions from the command line are then placed around those of each subject. A
 * word or start that isn't known ends the process with a message.
 */
import { existsSync, rmSync } from 'node:fs';
import { basename, dirname, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { parseArgs } from 'node:util';
import { STARTS } from '#sandbox/Account';
import type { Step, Visit } from '#test/tour/Visit';
import { bundle } from './bundle.mjs';
import { existingPaths, sources } from './files';

export type Action =
  Step | { readonly gm: string } | { readonly snap: string } | { readonly turn: string } | { readonly reload: true };

/** What a picture shows. With `snap` there are several pictures. */
export interface Subject {
  name: string;
  /** The address of a page that needs no player. Without it, the steps begin in the player's city. */
  page?: string;
  start?: Visit['start'];
  /** Makes the player a game master. A visit with `gm` does this too, even if `gm` lists no command. */
  master?: boolean;
  actions: Action[];
}

/**
 * The keys double as option names, since readPlan makes a string option of each and then
 * redeclares only reload as a switch. A tap is the bare place, while a drag of "a>b" becomes the
 * pair a and b.
 */
const ACTIONS: Record<string, (value: string) => Action> = {
  tap: (place) => place,
  wait: (time) => ({ wait: Number(time) }),
  until: (until) => ({ until }),
  drag: (way) => ({ drag: way.split('>') as [string, string] }),
  type: (type) => ({ type }),
  open: (open) => ({ open }),
  gm: (gm) => ({ gm }),
  snap: (snap) => ({ snap }),
  turn: (turn) => ({ turn }),
  reload: () => ({ reload: true }),
};

export const USUAL_SIZE = '640x1136';

/** What the command line asks for. */
export async function readPlan(args: string[]) {
  const { positionals, values, tokens } = parseArgs({
    args,
    allowPositionals: true,
    tokens: true,
    options: {
      ...Object.fromEntries(Object.keys(ACTIONS).map((name) => [name, { type: 'string' } as const])),
      reload: { type: 'boolean' },
      size: { type: 'string', multiple: true, default: [USUAL_SIZE] },
      start: { type: 'string' },
      account: { type: 'string', default: 'player' },
      master: { type: 'boolean' },
      out: { type: 'string' },
      texts: { type: 'boolean' },
    },
  });
  // For a repeated option the parsed values keep just the last use, but the tokens keep each one
  // in the order typed, and steps depend on that order.
  const actions = tokens.flatMap(
    (token) => (token.kind === 'option' && ACTIONS[token.name]?.(token.value ?? '')) || [],
  );
  // GM commands that come before all other steps prepare the player, so they run before his window opens.
  const firstStep = actions.findIndex((action) => typeof action === 'string' || !('gm' in action));
  // Splice also removes these commands from the later actions, so they don't run twice. With gm A,
  // tap B, gm C the first step is at 1: A prepares, B and C stay.
  const preparing = actions.splice(0, firstStep < 0 ? actions.length : firstStep);
  const start = STARTS.find((name) => name === values.start);
  if (values.start && !start) stop(`there is no start "${values.start}", only ${STARTS.join(', ')}`);
  const subjects = (await findSubjects(positionals.length ? positionals : ['city'])).map((subject) => ({
    ...subject,
    start: start ?? subject.start,
    master: values.master ?? subject.master,
    actions: [...preparing, ...subject.actions, ...actions],
  }));
  const title = values.out ?? (positionals[0] ?? 'city').replace(/^src\//, '');
  return { subjects, title, ...values };
}

async function findSubjects(words: readonly string[]): Promise<Subject[]> {
  // A slash after a question mark doesn't make a path, so client?a=b/c stays a name.
  const isPath = (word: string) => /^[^?]*\//.test(word) || word === 'src';
  const folders = existingPaths(words.filter(isPath));
  const names = words.filter((word) => !isPath(word));
  const namesVisits = names.some((name) => !plainSubject(name));
  // Visits have to be bundled before they can be read, so this is skipped if the words are only
  // plain subjects.
  const visits = folders.length || namesVisits ? await readVisits(folders) : [];
  if (folders.length && !visits.length) stop(`there are no visits in ${folders.join(', ')}`);
  const named = names.flatMap((name) => {
    const found = visits.filter(({ visit }) => visit === name);
    const plain = plainSubject(name);
    if (found.length) return found;
    return plain ?? stop(`there is no visit "${name}", only ${visits.map(({ visit }) => visit).join(', ')}`);
  });
  // A named visit makes the folders a mere place to search: src/hero bag shows just bag. With only
  // plain names beside them, the visits of the folders are shown first and then the plain
  // subjects.
  return named.some((subject) => 'visit' in subject) ? named : [...visits, ...named];
}

function plainSubject(name: string): Subject | null {
  if (/^client($|\?)/.test(name)) return { name, page: name.slice('client'.length), actions: [] };
  if (existsSync(`test/gallery/${name}.page.ts`)) return { name, page: `test/gallery/index.html#${name}`, actions: [] };
  if (name === 'city') return { name, actions: [] };
  return name.includes('.') ? { name, actions: [{ open: name }] } : null;
}

async function readVisits(folders: readonly string[]): Promise<(Subject & { visit: string })[]> {
  const files = sources(folders).filter((file) => /^src\/.*\/visits\.ts$/.test(file));
  if (!files.length) return [];
  const dir = resolve(`.build/visits-${process.pid}`);
  try {
    await bundle(files, dir);
    const lists = files.map(async (file) => {
      const module: { default?: Visit[] } = await import(pathToFileURL(resolve(dir, file.replace(/ts$/, 'mjs'))).href);
      return (module.default ?? []).map(({ name, start, gm, steps }) => ({
        name: `${basename(dirname(file))}-${name}`,
        visit: name,
        start,
        master: gm !== undefined,
        actions: [...(gm ?? []).map(ACTIONS.gm), ...steps],
      }));
    });
    // The await must stay inside the try. Without it, the finally block would delete the bundles
    // while they are still being imported.
    return (await Promise.all(lists)).flat();
  } finally {
    rmSync(dir, { recursive: true, force: true });
  }
}

function stop(reason: string): never {
  console.error(reason);
  process.exit(1);
}
