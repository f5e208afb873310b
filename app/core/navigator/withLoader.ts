import type { AppNavigator } from "./AppNavigator";

/** Shows a loader until the work has ended or failed. */
export async function withLoader<Result>(
  navigator: Pick<AppNavigator, "showLoader" | "hideLoader">,
  work: () => Promise<Result>,
): Promise<Result> {
  navigator.showLoader();
  try {
    return await work();
  } finally {
    navigator.hideLoader();
  }
}
