/** A table in which nothing replaces another in silence: a second entry under one name throws, and shows where both stand. */
export class Entries<Name, Entry> extends Map<Name, Entry> {
  private readonly places = new Map<Name, Error>();

  enter(name: Name, entry: Entry): void {
    const first = this.places.get(name);
    if (first) throw new Error(`${name} is entered a second time`, { cause: first });
    this.places.set(name, new Error(`${name} is entered here first`));
    this.set(name, entry);
  }
}
