import { toast } from './toast';

/** Copies a text out of the page. False when the browser does not let it. */
export function webCopyString(value: string | number): boolean {
  const field = document.createElement('textarea');
  field.value = String(value);
  field.readOnly = true;
  // Phones zoom in on smaller letters.
  field.style.position = 'absolute';
  field.style.left = '-9999px';
  field.style.fontSize = '12pt';
  const selection = getSelection();
  const selected = selection?.rangeCount ? selection.getRangeAt(0) : null;
  document.body.append(field);
  field.select();
  field.setSelectionRange(0, field.value.length);
  const copied = copySelection();
  field.remove();
  if (selected) {
    selection!.removeAllRanges();
    selection!.addRange(selected);
  }
  if (copied) toast('复制成功');
  return copied;
}

function copySelection(): boolean {
  try {
    return document.execCommand('copy');
  } catch {
    return false;
  }
}
