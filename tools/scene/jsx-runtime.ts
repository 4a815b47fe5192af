import type { Elements } from './elements';

/** What a scene is written in: plain data, read by the build once the whole tree stands. */
export interface Element {
  readonly tag: string;
  readonly props: Record<string, any>;
}

export type Content = Element | string | number | boolean | null | undefined | readonly Content[];

type Piece = (props: any) => Element;

export function jsx(tag: string | Piece, props: Record<string, any>): Element {
  return typeof tag === 'function' ? tag(props) : { tag, props };
}

export { jsx as jsxDEV, jsx as jsxs };

/** Several elements where one is asked for: they stand in the parent as if written there. */
export const Fragment = ({ children }: { children?: Content }): Element => ({ tag: 'fragment', props: { children } });

export namespace JSX {
  export type Element = import('./jsx-runtime').Element;
  export type ElementType = keyof IntrinsicElements | Piece;
  export interface ElementChildrenAttribute {
    children: unknown;
  }
  export interface IntrinsicElements extends Elements {}
}
