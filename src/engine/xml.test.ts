/*
 * Checks that elements nest in order with decoded attributes, and that malformed documents throw.
 */
import { expect, test } from 'vitest';
import { parseXml } from './xml';

test('reads elements in order with their attributes as text', () => {
  // The commented-out element must not appear, the other kind of quote may stand within a value,
  // and &#20013; is the character 中.
  const text = `<?xml version="1.0"?>\n<!-- <no/> --><heroes kind='a"b'>\n <hero id="1" name="R&amp;D &#20013;" /><stage><hero id="2"></hero></stage></heroes>`;
  const hero = (attributes: object) => ({ name: 'hero', attributes, children: [] });
  expect(parseXml(text)).toEqual({
    name: 'heroes',
    attributes: { kind: 'a"b' },
    children: [hero({ id: '1', name: 'R&D 中' }), { name: 'stage', attributes: {}, children: [hero({ id: '2' })] }],
  });
});

// In turn: no root, tags closed crosswise, a root left open, and two roots.
test.each(['', '<a><b></a></b>', '<a>', '<a/><b/>'])('refuses %j', text => {
  expect(() => parseXml(text)).toThrow();
});
