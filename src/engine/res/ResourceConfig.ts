/** The type of a resource. `ResourceManager` tells what each type becomes when it is loaded. */
export type ResourceType = 'image' | 'sheet' | 'json' | 'text' | 'bin' | 'sound' | 'font';

/** One file that can be loaded by its name. */
interface ResourceEntry {
  name: string;
  type: ResourceType;
  /** Relative to the folder of the configuration file. */
  url: string;
}

/** The configuration file. It lists all resources, and the groups that are loaded together. */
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

/** The type of a file that is loaded by its address and isn't in the configuration. */
export function typeOf(path: string): ResourceType {
  const ending = /\.(\w+)(?:\?.*)?$/.exec(path)?.[1].toLowerCase() ?? '';
  return BY_ENDING[ending] ?? 'bin';
}
