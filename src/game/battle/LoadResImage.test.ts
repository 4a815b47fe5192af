/*
 * Shows three pictures in turn on one node, takes it off the stage and checks that all three
 * addresses are released, but not before the ten seconds of keeping are over.
 */
import { expect, test, vi } from 'vitest';
import { pass, settle } from '../../../test/harness';
import { MassLoader, Utils } from '../../core';
import { Picture, stage } from '../../engine';
import { LoadResImage } from './LoadResImage';

test('whatever a picture has shown is released some time after it has left', async () => {
  const picture = stage.addChild(new Picture());
  picture.addComponent(LoadResImage).isChangeEvent = true;
  const shown = [405010, 405020, 405030].map(body => `res/image/com/battleSkillHero/${body}.png`);
  for (const address of shown) {
    Utils.loadImage(picture, address);
    await settle();
  }
  const released = vi.spyOn(MassLoader, 'clearTextureRes');
  picture.removeSelf();
  pass(9900);
  expect(released).not.toHaveBeenCalled();
  // Brings the time to 10100 ms, just past the limit.
  pass(200);
  // Sorted because the release runs from the last address to the first.
  expect(released.mock.calls.flat().sort()).toEqual(shown);
});
