/** What every address of a picture, clip or sound begins with. */
export const ROOT = 'resource/assets/';

/** What tells pictures of a kind apart: an id of a table, a quality, a level, or a name. */
export type Key = string | number;

type Builder<File extends string> = File extends `${string}{}${string}` ? (key: Key) => string : () => string;

type Builders<Files extends Readonly<Record<string, string>>> = {
  readonly [Name in keyof Files]: Builder<Files[Name]>;
};

/** Makes a function of each file name in the folder; "{}" stands for its argument, and no ending means png. */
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

/** Any picture of a folder by its name; the ending may be part of the name, or follow with or without its dot. */
export function named(folder: string) {
  return (name: Key, ending = 'png'): string => {
    const file = String(name);
    return `${ROOT}image/${folder}/${file.includes('.') ? file : `${file}.${ending.replace('.', '')}`}`;
  };
}
