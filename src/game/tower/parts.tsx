/** The floors of a tower, one upon the other. `FloorList` fills them. */
export const Storeys = () => (
  <scroll name="scroll" width={720} fill>
    <template name="itemParent">
      <box width={720} height={330} layer="ItemBg">
        <picture name="imgFloor" src="huanjing/img_tower0.png" x={50} y={0} layer="ItemBg" />
        <picture name="imgLit" src="huanjing/lit.png" x={210} y={70} layer="ItemBg" />
        <box name="boxRole" x={250} y={84} width={220} height={186} mouseEnabled layer="ItemRole" />
        <figure name="figure1" x={222} y={100} width={120} height={166} size={0.44} layer="ItemRole" />
        <figure name="figure3" x={378} y={100} width={120} height={166} size={0.44} layer="ItemRole" />
        <figure name="figure2" x={300} y={100} width={120} height={170} size={0.5} layer="ItemRole" />
        <row name="boxLv" ground="pill" x={48} y={226} width={150} height={44} justify="center" layer="ItemText">
          <text name="txtLv" size={22} bold width={98} align="center" shrink />
        </row>
        <rewards name="rewards" x={220} y={268} width={280} height={60} align="center" layer="ItemRewards" />
        <button name="btnInfo" small label="详情" x={528} y={212} width={130} layer="ItemButton" />
      </box>
    </template>
  </scroll>
);

/**
 * What a `Service` button needs. Without `red` no dot is made at all; with it the dot starts out
 * hidden, and the panel has to show it under that name.
 */
interface ServiceProps {
  /**
   * The name given to the button itself, by which the panel's code reaches it to listen for taps.
   */
  name: string;
  /**
   * The middle of a file name: `reward` becomes `huanjing/btn_reward.png`. These pictures are
   * registered in `art.ts` from the keys of `services`, so a new value needs an entry there.
   */
  src: string;
  /**
   * The caption, centred under the picture. It begins at y 68, 16 above the lower edge, and its
   * width of 112 lets it stand out 14 on either side of the button.
   */
  text: string;
  /** Its red dot. */
  red?: string;
}

/** Something that stands beside a tower. */
export const Service = ({ name, src, text, red }: ServiceProps) => (
  <button name={name} src={`huanjing/btn_${src}.png`} width={84} height={84}>
    <text text={text} size={20} bold outlined centerX={0} y={68} width={112} align="center" shrink />
    {red && <dot name={red} right={-4} y={-4} visible={false} />}
  </button>
);

/** What the player gets for coming so far. `Milestones` fills the list. */
export const Milestones = ({ name = 'listPanel', height }: { name?: string; height: number }) => (
  <scroll name={name} height={height} empty="暂无奖励">
    <template name="itemParent">
      <row ground="row" width={616} height={148} gap={14} padding={[10, 16, 14, 18]} layer="ItemBg">
        <column fill align="start" gap={8} layer="ItemLabel">
          <row gap={4} closes>
            <text name="txtPass" bold />
            <text name="txtPass1" size={22} />
          </row>
          <rewards name="rewards" layer="ItemRewards" />
        </column>
        <button name="btnGet" small kind="jade" label="领取" width={124} layer="ItemBtn" />
      </row>
    </template>
  </scroll>
);
