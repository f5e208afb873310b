/** What an insert does when the row's key exists. */
export enum SQLInserterDuplicateBehavior {
  NONE = "SQLInserterDuplicateBehaviorNONE",
  IGNORE = "SQLInserterDuplicateBehaviorIGNORE",
  REPLACE = "SQLInserterDuplicateBehaviorREPLACE",
}
