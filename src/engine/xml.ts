/*
 * Reads XML into a tree of elements by matching one tag after another and keeping a stack of the
 * open ones.
 */
import { decodeEntities } from './text/markup';

export interface XmlElement {
  name: string;
  attributes: Record<string, string>;
  children: XmlElement[];
}

const attribute = /([\w:.-]+)\s*=\s*(?:"([^"]*)"|'([^']*)')/g;
/**
 * Comments are matched first, so that tags within them are swallowed; the s flag lets them span
 * lines.
 */
const tag = /<!--.*?-->|<[?!][^>]*>|<\/([\w:.-]+)\s*>|<([\w:.-]+)((?:\s+[\w:.-]+\s*=\s*(?:"[^"]*"|'[^']*'))*)\s*(\/?)>/gs;

/** The root of a document, with all elements below it. Text between them is left out. */
export function parseXml(text: string): XmlElement {
  const top: XmlElement = { name: '', attributes: {}, children: [] };
  // The nameless element at the bottom collects the roots. A surplus closing tag pops it, matches
  // no name and throws, so the stack is not empty when a child is added.
  const open = [top];
  for (const [, closing, name, words, isEmpty] of text.matchAll(tag)) {
    if (closing && open.pop()!.name !== closing) throw new Error(`</${closing}> closes nothing`);
    if (!name) continue;
    const attributes: Record<string, string> = {};
    for (const [, key, double, single] of words.matchAll(attribute)) attributes[key] = decodeEntities(double ?? single);
    const element = { name, attributes, children: [] };
    open.at(-1)!.children.push(element);
    if (!isEmpty) open.push(element);
  }
  // Anything still open, no root at all or a second root ends here.
  if (open.length > 1 || top.children.length !== 1) throw new Error('an XML document is one element, closed at its end');
  return top.children[0];
}
