/** `enum Name { A = 1 }` and `const Name = { A: 1 } as const`. */
const CONSTANT = /^export (?:const )?(enum|const) (\w+)(?: = )? ?\{([^}]*)\}(?: as const)?;?$/gm;
const COMMENT = /\/\*.*?\*\/|\/\/[^\n]*/gs;
/** `A`, `A: 1` and `A: Other.B`; in a list of codes `1: 'name'` and `[Other.B]: 'name'`. */
const MEMBER = /(?:^|,)\s*(\[\w+\.\w+\]|[a-z_]\w*|\d+(?=:))(?:\s*[:=]\s*(-?\d[\w.]*|\w+\.\w+|'\w+'))?\s*(?=,|$)/gi;

const isNumber = (text: string) => /^-?\d/.test(text);

/** The exported constants that give names to numbers, or numbers to names: a line for each. */
export function constantsIn(sources: readonly string[]): string[] {
  const known = new Map<string, string>();
  const constants = sources
    .flatMap((source) => [...source.matchAll(CONSTANT)])
    .map(([, sort, constant, body = '']) => {
      let next = 0;
      const members = [...body.replace(COMMENT, '').matchAll(MEMBER)].map(([, name = '', written]) => {
        // Only an enum counts by itself. In a constant, such a member has the value of a variable with its name.
        const value = written ?? (sort === 'enum' ? `${next}` : '');
        const meaning = isNumber(value) ? value.replaceAll('_', '') : value;
        next = Number(meaning) + 1;
        known.set(`${constant}.${name}`, meaning);
        return [name, meaning].map((text) => text.replace(/^[['](.*).$/, '$1'));
      });
      return { constant, members };
    });
  return constants.flatMap(({ constant, members }) => {
    const shown = members
      .map((member) => member.map((text) => known.get(text) ?? text))
      .filter((member) => member.filter(isNumber).length === 1);
    return shown.length > 0 ? `${constant}: ${shown.map((member) => member.join(' ')).join(', ')}` : [];
  });
}
