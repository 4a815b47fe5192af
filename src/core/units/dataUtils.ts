import type { Sprite } from '../../engine';

/** Shared by all who have nothing. */
export const EmptyArray: readonly never[] = [];

/** Copies the named fields, without names all. The names may come as one list. */
export function copyData(from: object, to: object, ...names: (string | readonly string[])[]): void {
  const wanted = names.length > 0 ? names.flat() : Object.keys(from);
  for (const name of wanted) (to as Record<string, unknown>)[name] = (from as Record<string, unknown>)[name];
}

export function getNumberList(list: readonly unknown[]): number[] {
  return list.map(Number);
}

export function GetChildNodesArray(node: Sprite): Sprite[] {
  return [...node.children];
}

/** Each node before its own children. */
export function FindAndGetAllChildren(node: Sprite, found: Sprite[]): void {
  for (const child of node.children) {
    found.push(child);
    FindAndGetAllChildren(child, found);
  }
}

export function GetAllChildrenArray(node: Sprite): Sprite[] {
  const found: Sprite[] = [];
  FindAndGetAllChildren(node, found);
  return found;
}

/** Of several with one name the first counts. */
export function GetAllChildrenMap(node: Sprite): Map<string, Sprite> {
  return new Map(
    GetAllChildrenArray(node)
      .reverse()
      .map(child => [child.name, child]),
  );
}

export function GetNodeByMap(name: string, nodes: ReadonlyMap<string, Sprite>): Sprite | null {
  return nodes.get(name) ?? null;
}
