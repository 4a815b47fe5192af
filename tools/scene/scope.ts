import * as Engine from '../../src/engine';

/** The names in one scene, or in one row, which is built again and again. */
export class Scope {
  private readonly types = new Map<string, string[]>();
  private readonly wanted: string[] = [];
  /** What has the named nodes as members. */
  private readonly owner: object;

  constructor(type = 'Box') {
    const Owner = (Engine as Record<string, unknown>)[type] as (new () => object) | undefined;
    this.owner = Owner ? new Owner() : {};
  }

  note(name: string, type: string): void {
    this.types.set(name, [...(this.types.get(name) ?? []), type]);
  }

  refer(...names: string[]): void {
    this.wanted.push(...names);
  }

  check(): void {
    for (const name of this.wanted) if (!this.types.has(name)) throw new Error(`no node here is named "${name}"`);
  }

  /**
   * A name that occurs twice, or that the owner uses itself, is no member. Numbered ones can also be reached by a number
   * that is worked out.
   */
  get members(): string {
    const single = [...this.types]
      .filter(([name, types]) => types.length === 1 && !(name in this.owner))
      .map(([name, [type]]) => [name, type]);
    const stemOf = (name: string) => name.replace(/\d+$/, '');
    const unsure = new Set([...this.types].filter(([, types]) => types.length > 1).map(([name]) => stemOf(name)));
    const families = new Map<string, Set<string>>();
    for (const [name, type] of single) {
      const stem = stemOf(name);
      if (stem !== name && !unsure.has(stem)) families.set(stem, (families.get(stem) ?? new Set()).add(type));
    }
    const numbered = [...families].map(([stem, types]) => [`[name: \`${stem}\${number}\`]`, [...types].join(' | ')]);
    return `{ ${[...single, ...numbered].map(([name, type]) => `${name}: ${type}`).join('; ')} }`;
  }
}
