type Scalar = 'i8' | 'i16' | 'i32' | 'u32' | 'f64' | 'string';

type Capital =
  | ('A' | 'B' | 'C' | 'D' | 'E' | 'F' | 'G' | 'H' | 'I' | 'J' | 'K' | 'L' | 'M')
  | ('N' | 'O' | 'P' | 'Q' | 'R' | 'S' | 'T' | 'U' | 'V' | 'W' | 'X' | 'Y' | 'Z');

// Every record name holds a capital, so the compiler catches a misspelt scalar;
// the generator knows all files and catches an unknown record.
type RecordName = `${string}${Capital}${string}`;

/** A value, a record in place, a list of either (`[]`), or a list of members named on the spot. */
export type FieldType = Scalar | `${Scalar}[]` | RecordName | readonly [Fields];

/** Fields in wire order. */
export type Fields = { readonly [name: string]: FieldType };

export type ClientMessage = readonly [id: number, fields: Fields];

/** `sample` holds what the local server answers in place of made-up values. */
export type ServerMessage = readonly [
  id: number,
  handler: `${string}Handler`,
  fields: Fields,
  sample?: { readonly [field: string]: unknown },
];

export interface Schema {
  readonly records?: { readonly [name: string]: Fields };
  readonly client?: { readonly [name: `CG_${string}`]: ClientMessage };
  readonly server?: { readonly [name: `GC_${string}`]: ServerMessage };
}

export function schema(rows: Schema): Schema {
  return rows;
}
