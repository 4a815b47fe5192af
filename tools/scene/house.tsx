/*
 * Registers composite tags with `addBlocks`, so that scenes can use them like the basic ones. A
 * block is a plain function from props to an element tree; `itemOf` calls it and then looks up the
 * tag it returned, which may be another block, as in `dialog`, which wraps `frame`. Where the
 * remaining props are spread after the defaults, a caller can override those defaults.
 */
import { addBlocks } from './item';
import { grounds, trackOf } from './style';

// The bars that `HeroHeadPanel` and `MenuPanel` lay over a screen, as far as they cover it.
const HEAD = 92;
const MENU = 108;

// The elements of the house style that are made of others.
addBlocks({
  dialog: props => (
    <page>
      <frame {...props} />
    </page>
  ),

  // Title and buttons have distances of their own, so they stay out of the column's flow and add
  // nothing to its height. The title plate is at least 360 wide: four characters give 334 and so
  // 360, five give 370.
  frame: ({ title, close = 'btnClose', help, children, ...props }) => (
    <column ground="dialog" mouseEnabled centerX={0} centerY={0} width={660} gap={20} closes {...props}>
      {children}
      {title !== undefined && (
        <column ground="title" y={-26} width={Math.max(360, 36 * title.length + 190)} height={64} justify="center">
          <text name="txtTitle" kind="title" text={title} shrink />
        </column>
      )}
      {help && <button name={help} src="common/btn_wenhao.png" x={-4} y={-4} />}
      {close && <button name={close} src="common/btn_close.png" right={-6} y={-8} />}
    </column>
  ),

  fullscreen: props => {
    // `head` must come before `close` in this pattern, because the default of `close` reads it.
    const { head, menu, title, close = head ? false : 'btnClose', help, src = 'ui/hall.png', background } = props;
    const { gap = 20, padding = [20, 24], children } = props;
    // Without a head the bar is there even when empty. Its picture ends at 92 either way: 0 + 92,
    // or -140 + 232.
    const hasBar = !head || title !== undefined || close || help;
    return (
      <page>
        <picture name={background} src={src} centerX={0} centerY={0} />
        {head && <row height={HEAD} />}
        {hasBar && (
          <column width={720} height={92} padding={[0, 16, 6, 16]} justify="center">
            <picture src="ui/topbar.png" sizeGrid="10,20,24,20" y={head ? 0 : -140} width={720} height={head ? 92 : 232} />
            <text name="txtTitle" kind="title" text={title} />
            {close && <button name={close} src="common/btn_fanhui.png" x={16} y={11} />}
            {help && <button name={help} src="common/btn_wenhao.png" right={16} y={17} />}
          </column>
        )}
        <column fill gap={gap} padding={padding}>
          {children}
        </column>
        {menu && <row height={MENU} />}
      </page>
    );
  },

  events: props => (
    <list horizontal width={640} height={54} gap={6} {...props}>
      <node type="yuying/welfare/WonderfulWelfareItem" />
    </list>
  ),

  // The top padding of 72 makes room for the tabs, which start 48 above the sheet. With a back
  // button they begin 56 further right and are 56 narrower, so they end at 680 both ways.
  folder: ({ tabs, back, gap = 12, padding = [26, 24, 16, 24], children, ...props }) => (
    <column fill padding={[72, 0, 0, 0]}>
      <column ground="sheet" fill gap={gap} padding={padding} {...props}>
        <box x={back ? 96 : 40} y={-48} width={back ? 584 : 640}>
          {tabs}
        </box>
        {back && <button name={back} src="common/btn_fanhui.png" x={14} y={-64} />}
        {children}
      </column>
    </column>
  ),

  actions: props => <row justify="around" {...props} />,

  heading: ({ text, ...props }) => (
    <column ground="heading" height={40} justify="center" {...props}>
      <text size={24} bold color="text" text={text} width={Math.max(96, 24 * text.length + 6)} align="center" shrink />
    </column>
  ),

  dot: props => <picture name="redPoint" src="common/frame_tishi.png" right={-8} y={-8} {...props} />,

  nothing: ({ text, ...props }) => (
    <column visible={false} {...props}>
      <picture src="ui/nothing.png" />
      <text color="soft" text={text} />
    </column>
  ),

  // `name` goes to the filling, the other props to the track. `$b` is no replacement pattern, so
  // `a.png` becomes `a$bar.png`.
  bar: ({ kind = 'jade', name, width = 300, height = 22, ...props }) => (
    <box ground="track" width={width} height={height} {...props}>
      <picture
        name={name}
        src={trackOf(kind).replace('.png', '$bar.png')}
        sizeGrid={grounds.track.sizeGrid}
        x={0}
        y={0}
        width={width}
        height={height}
      />
    </box>
  ),

  line: props => (
    <row {...props}>
      <picture src="ui/line.png" sizeGrid="0,40,0,40" fill height={6} />
    </row>
  ),
});
