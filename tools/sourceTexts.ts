// The sources as plain text, for checks that have to be faster than the compiler.
import { readdirSync, readFileSync } from 'node:fs';

export interface SourceText {
  readonly file: string;
  readonly text: string;
}

/** The code and skins below the folders. Tests are left out, since their ids are invented. */
export function sourceTexts(folders: readonly string[]): SourceText[] {
  return folders
    .flatMap((folder) => readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((name) => `${folder}/${name}`))
    .filter((file) => /(?<!\.test)\.ts$|\.xml$/.test(file))
    .sort()
    .map((file) => ({ file: file.replaceAll('\\', '/'), text: withoutComments(readFileSync(file, 'utf8')) }));
}

/** Line breaks in comments stay, so that lines keep their numbers. */
const withoutComments = (text: string) =>
  text.replace(/^ *\/\*[\s\S]*?\*\/|(?<=^| )\/\/ .*|<!--[\s\S]*?-->/gm, (comment) => comment.replace(/[^\n]+/g, ''));

export const lineAt = (text: string, index: number): number => text.slice(0, index).split('\n').length;
