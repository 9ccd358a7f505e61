/** The beginning of every address of a picture, clip or sound. */
export const ROOT = 'resource/assets/';

/** The part of an address that differs between pictures of a kind: an id, a quality, a level or a name. */
export type Key = string | number;

type Builder<File extends string> = File extends `${string}{}${string}` ? (key: Key) => string : () => string;

type Builders<Files extends Readonly<Record<string, string>>> = {
  readonly [Name in keyof Files]: Builder<Files[Name]>;
};

/**
 * Makes a function for each file name in the folder. "{}" is replaced by its argument. Without an extension, the file
 * is a png.
 */
export function pictures<const Files extends Readonly<Record<string, string>>>(
  folder: string,
  files: Files,
): Builders<Files> {
  const build = (file: string) => {
    const [head = '', tail] = `${ROOT}image/${folder}/${file.includes('.') ? file : `${file}.png`}`.split('{}');
    return tail === undefined ? () => head : (key: Key) => head + key + tail;
  };
  return Object.fromEntries(Object.entries(files).map(([name, file]) => [name, build(file)])) as Builders<Files>;
}

/**
 * Makes a function for all pictures of a folder. The extension can be part of the name, or the second argument, with or
 * without a dot.
 */
export function named(folder: string) {
  return (name: Key, ending = 'png'): string => {
    const file = String(name);
    return `${ROOT}image/${folder}/${file.includes('.') ? file : `${file}.${ending.replace('.', '')}`}`;
  };
}
