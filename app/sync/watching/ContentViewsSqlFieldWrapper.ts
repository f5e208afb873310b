/*
 * Pairs the fields of a view count with the columns of the content views table, so that queries
 * return rows under these names.
 */
import { LabelledFields } from "@/database/queries/LabelledFields";
import { ALIAS } from "@/database/schema/ALIAS";

const { CONTENT_VIEW } = ALIAS;

export interface ContentViewsType {
  id: number;
  content_id: number;
  views: number;
}

const FIELDS: Record<keyof ContentViewsType, string> = {
  id: CONTENT_VIEW.ID,
  content_id: CONTENT_VIEW.CONTENT_ID,
  views: CONTENT_VIEW.VIEWS,
};

export class ContentViewsSqlFieldWrapper extends LabelledFields {
  constructor() {
    super(FIELDS);
  }
}
