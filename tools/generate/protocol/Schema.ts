export const scalarKinds = ['int32', 'int64', 'bool', 'double', 'string', 'bytes'] as const;

/** Where a line stands, for errors that a person can click. */
export interface Place {
  file: string;
  line: number;
}

export interface Field extends Place {
  name: string;
  number: number;
  /** A scalar kind, or the name of a record or an enumeration. */
  type: string;
  mode: 'required' | 'optional' | 'repeated';
  /** As written in the schema; an enumeration's first member is worked out later. */
  default?: number;
}

export type Role = 'request' | 'reply' | 'push' | 'record' | 'message';

export interface Message extends Place {
  name: string;
  role: Role;
  /** Requests, replies and pushes only. */
  code?: number;
  /** What the game's code calls the command; by the request, or by the push. */
  command?: string;
  fields: Field[];
  /** The client sends this request without a body. */
  bare: boolean;
  /** The client neither sends nor handles it. */
  unused: boolean;
}

export interface Member extends Place {
  name: string;
  value: number;
}

export interface Enumeration extends Place {
  name: string;
  members: Member[];
}

/** Every message and enumeration of the protocol, in the order of the files and lines. */
export interface Schema {
  messages: Message[];
  enumerations: Enumeration[];
}
