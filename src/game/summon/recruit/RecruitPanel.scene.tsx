/*
 * Lays out the hall of recruiting: the scenery with its gate in the middle, money and information
 * at the top, blessing and gift on the left, three wish places on the right and the draw buttons
 * at the bottom. The timeline aniDraw plays the opening of the gate by moving parts of the
 * scenery. Its tracks find their nodes by name, so a picture such as gateLeft can only be renamed
 * together with its track.
 */
import { scene } from '#scene';
import { WishPlace } from './places';

/**
 * The last key of each track, 1.6 seconds at a rate of 60. It has to stay above 94, the highest
 * key written as a plain number, or the keys of the flash would fall out of order.
 */
const FRAMES = 96;

/**
 * The sigil turns inside a box squashed to 0.42, about 193 of its 460 in height, so it seems to
 * lie on the floor, and its outline keeps still while the pattern rotates. The gates give a little
 * at frame 5 and narrow to a tenth by 42. With anchorX at 1 the right one shrinks towards its
 * right edge, the left one towards its left. The flash first peaks at frame 46, just after that,
 * and ends at full alpha, so the last frame is not the hall at rest.
 */
export default scene(
  'heroSystem/RecruitPanel',
  <page>
    <box fill clip>
      <box name="boxHall" centerX={0} centerY={-10} width={720} height={1300}>
        <picture name="imgHall" src="summon/hall.jpg" x={0} y={0} />
        <text text="招贤" x={284} y={209} width={152} align="center" size={38} bold color="#ffe2a0" stroke={6} shrink />
        <picture src="summon/behind.png" x={200} y={320} />
        <picture name="gateLeft" src="summon/gateLeft.png" x={210} y={330} />
        <picture name="gateRight" src="summon/gateRight.png" x={360} y={330} anchorX={1} />
        <box x={130} y={820} width={460} height={230}>
          <box width={460} height={460} x={0} y={0} scaleY={0.42}>
            <picture name="imgSigil" src="summon/sigil.png" x={0} y={0} anchorX={0.5} anchorY={0.5} alpha={0.55} />
          </box>
        </box>
        <box name="boxRecruiter" x={6} y={650} width={240} height={280} />
        <picture name="imgRays" src="summon/rays.png" x={-90} y={100} anchorX={0.5} anchorY={0.5} alpha={0} />
        <picture name="imgFlash" src="summon/flash.png" x={0} y={0} width={720} height={1300} alpha={0} />
      </box>
      <picture src="summon/foot.png" x={0} right={0} bottom={0} height={260} />

      <money name="money" type="ZHAOJINLIN" x={20} y={16} />
      <row right={18} y={12} gap={12}>
        <button name="btnOdds" src="summon/odds.png" />
        <button name="btnHelp" src="common/btn_wenhao.png" />
      </row>

      <column x={16} y={92} gap={16}>
        <box name="btnBless" width={116} height={178} mouseEnabled>
          <picture src="heroSystem/chuanqi_bg.png" x={6} y={0} />
          <box name="boxBlessHero" x={14} y={20} width={88} height={88} />
          <picture name="imgBlessLock" src="summon/lock.png" x={34} y={40} />
          <progress name="barBless" kind="gold" x={12} y={114} width={92} />
          <text name="txtBless" x={0} y={112} width={116} align="center" size={20} bold sample="100/100" shrink />
          <text text="祝福" x={0} y={142} width={116} align="center" size={24} bold />
        </box>
        <button name="btnGift" src="heroSystem/gift.png" visible={false}>
          <text name="txtGift" size={20} bold x={-6} y={46} width={76} align="center" shrink />
        </button>
      </column>

      <column right={16} y={92} gap={10}>
        {[1, 2, 3].map(index => (
          <WishPlace index={index} />
        ))}
        <text text="心愿" size={24} bold />
        <rich name="txtWishCnt" width={120} height={28} align="center" size={20} />
      </column>

      <row x={0} right={0} bottom={136} justify="center" gap={20}>
        <check name="btnSkip" label="跳过动画" width={250} />
        <check name="btnFive" label="五连抽" width={230} />
      </row>
      <row x={30} right={30} bottom={22} gap={20} align="end">
        <button name="btnVideo" kind="jade" width={250} label="免费招募">
          <dot name="redFree" />
          <text name="txtAd" size={20} bold x={0} width={250} y={-30} align="center" sample="(3/3)" />
        </button>
        <button name="btnDraw" label="招募1次" fill>
          <row centerX={0} y={-34} gap={8} closes>
            <text name="txtNext" text="下次免费" size={20} />
            <text name="txtFree" size={22} bold color="#ffe27a" sample="00:00:00" />
          </row>
        </button>
      </row>
    </box>
    <timeline name="aniDraw" rate={60}>
      <track node="gateLeft" ease="quadIn" scaleX={{ 0: 1, 5: 0.97, 10: 1, 42: 0.1, [FRAMES]: 0.1 }} />
      <track node="gateRight" ease="quadIn" scaleX={{ 0: 1, 5: 0.97, 10: 1, 42: 0.1, [FRAMES]: 0.1 }} />
      <track node="imgSigil" rotation={{ 0: 0, 48: 140, [FRAMES]: 360 }} alpha={{ 0: 0.55, 12: 1, [FRAMES]: 1 }} />
      <track
        node="imgRays"
        ease="quadOut"
        scaleX={{ 8: 0.2, 46: 1.2, [FRAMES]: 1.7 }}
        scaleY={{ 8: 0.2, 46: 1.2, [FRAMES]: 1.7 }}
        rotation={{ 0: 0, [FRAMES]: 70 }}
        alpha={{ 8: 0, 30: 1, [FRAMES]: 1 }}
      />
      <track node="imgFlash" ease="quadIn" alpha={{ 26: 0, 46: 0.9, 56: 0.25, 76: 0.3, 94: 1, [FRAMES]: 1 }} />
    </timeline>
  </page>,
);
