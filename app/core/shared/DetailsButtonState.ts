/**
 * Being current is combined with completion and review in separate values, so a comparison with
 * `COMPLETED` alone misses `CURRENT_COMPLETED`.
 */
export enum DetailsButtonState {
  HIDDEN = "DetailsButtonStateHIDDEN",
  NONE = "DetailsButtonStateNONE",
  CURRENT = "DetailsButtonStateCURRENT",
  COMPLETED = "DetailsButtonStateCOMPLETED",
  CURRENT_COMPLETED = "DetailsButtonStateCURRENT_COMPLETED",
  REVIEW = "DetailsButtonStateREVIEW",
  CURRENT_REVIEW = "DetailsButtonStateCURRENT_REVIEW",
  LOADING = "DetailsButtonStateLOADING",
}
