/*
 * Supplies the user columns, labelled with the property names of UserRow, for queries on the user
 * table; the base class adds them to a query.
 */
import { LabelledFields } from "@/database/queries/LabelledFields";
import { ALIAS } from "@/database/schema/ALIAS";

export interface UserRow {
  id: number;
  level: number;
  email: string;
  name: string;
  role: string;
}

const { ID, LEVEL, EMAIL, NAME, ROLE } = ALIAS.USER;

const FIELDS: Record<keyof UserRow, string> = {
  id: ID,
  level: LEVEL,
  email: EMAIL,
  name: NAME,
  role: ROLE,
};

export class UserSqlFieldWrapper extends LabelledFields {
  constructor() {
    super(FIELDS);
  }
}
