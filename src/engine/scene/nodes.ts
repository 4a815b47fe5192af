/*
 * Makes the built-in node classes available to scene files by entering each one in the registry
 * under a type name. The work happens once, as a side effect of importing the module, so the
 * import has to run before a scene using these types is built.
 */
import { Button } from '../controls/button';
import { CheckBox, Radio } from '../controls/choices';
import { List } from '../controls/list';
import { ProgressBar } from '../controls/progressBar';
import { ScrollPanel } from '../controls/scrollPanel';
import { RadioGroup, TabBar } from '../controls/selectionGroup';
import { Slider } from '../controls/slider';
import { FrameAnimation } from '../frameAnimation';
import { TextInput } from '../input/textInput';
import { Picture } from '../picture';
import { Skeleton } from '../skeleton';
import { Box, Sprite } from '../sprite';
import { Label } from '../text/label';
import { NumberClip } from '../text/numberClip';
import { RichText } from '../text/richText';
import { registerNode } from './registry';

const nodes = {
  Sprite,
  Box,
  Picture,
  FrameAnimation,
  Skeleton,
  Label,
  RichText,
  NumberClip,
  Button,
  CheckBox,
  Radio,
  RadioGroup,
  TabBar,
  TextInput,
  Slider,
  ProgressBar,
  List,
  ScrollPanel,
};

// The property key is the type name, so renaming an entry breaks scene data that uses the old
// name.
for (const [name, type] of Object.entries(nodes)) registerNode(name, type);
