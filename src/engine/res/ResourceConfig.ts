/** What a resource becomes once it is loaded; `ResourceManager` says which class or type that is. */
export type ResourceType = 'image' | 'sheet' | 'json' | 'text' | 'bin' | 'sound' | 'font';

/** One file that can be asked for by name. */
interface ResourceEntry {
  name: string;
  type: ResourceType;
  /** Relative to the folder that the configuration was loaded from. */
  url: string;
}

/** The configuration file: which resources there are, and which of them are loaded together. */
interface ResourceConfig {
  groups: { name: string; keys: string[] }[];
  resources: ResourceEntry[];
}

const TYPES: readonly string[] = ['image', 'sheet', 'json', 'text', 'bin', 'sound', 'font'];

export function parseConfig(text: string): ResourceConfig {
  const { groups = [], resources = [] } = JSON.parse(text) as Partial<ResourceConfig>;
  for (const { name, type, url } of resources) {
    if (!name || !url || !TYPES.includes(type)) throw new Error(`"${name}" is no resource: ${type} ${url}`);
  }
  return { groups, resources };
}

const BY_ENDING: Record<string, ResourceType> = {
  png: 'image',
  jpg: 'image',
  jpeg: 'image',
  webp: 'image',
  json: 'json',
  txt: 'text',
  xml: 'text',
  mp3: 'sound',
  ogg: 'sound',
  wav: 'sound',
  m4a: 'sound',
};

/** What a file is taken for that is asked for by its address alone. */
export function typeOf(path: string): ResourceType {
  const ending = /\.(\w+)(?:\?.*)?$/.exec(path)?.[1].toLowerCase() ?? '';
  return BY_ENDING[ending] ?? 'bin';
}
