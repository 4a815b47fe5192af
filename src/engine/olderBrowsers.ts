// Lists lack these in Safari before 16, and in Chrome and Android's web views before 110.

const methods: ThisType<unknown[]> & object = {
  toReversed() {
    return this.slice().reverse();
  },
  toSorted(compare: (a: unknown, b: unknown) => number) {
    return this.slice().sort(compare);
  },
  toSpliced(...change: [start: number, deleted: number, ...added: unknown[]]) {
    const list = this.slice();
    list.splice(...change);
    return list;
  },
};

for (const [name, value] of Object.entries(methods))
  if (!(name in Array.prototype)) Object.defineProperty(Array.prototype, name, { value });
