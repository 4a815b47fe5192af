/*
 * Lays out the smelting tab: a grade filter and the amount held on top, then the list of pendants,
 * ten places for the chosen ones and the buttons. The places are made in two rows of five and
 * named qiansanGrid1 to qiansanGrid10, the names by which the panel looks them up.
 */
import { scene } from '#scene';

/**
 * `first` is the number of the leftmost place; 6 gives places 6 to 10.
 */
const Places = ({ first }: { first: number }) => (
  <row gap={14}>
    {[0, 1, 2, 3, 4].map(i => (
      <slot name={`qiansanGrid${first + i}`} />
    ))}
  </row>
);

export default scene(
  'smithy/peishi/YuPeiMixPanel',
  <page on="sheet" width={660} height={1000}>
    <column fill gap={14}>
      <row width={660} justify="between">
        <filters name="btnSubTab" by="grade" />
        <row ground="pill" width={190} height={48} gap={8}>
          <picture name="retireIcon" width={40} height={40} />
          <text name="txtRetire" bold width={90} shrink sample="100" />
        </row>
      </row>
      <scroll name="list" fill width={660} empty="暂无佩玉" />
      <column ground="inset" width={660} height={268} gap={14} justify="center">
        <Places first={1} />
        <Places first={6} />
      </column>
      <row gap={20}>
        <button name="btnCancle" kind="wood" label="清空" width={190} />
        <button name="btnOneKey" kind="wood" label="一键放入" width={190} />
        <button name="btnRetire" kind="red" label="熔炼" width={230} />
      </row>
    </column>
  </page>,
);
