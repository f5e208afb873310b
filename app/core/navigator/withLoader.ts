import type { AppNavigator } from "./AppNavigator";

/** The learner sees that something goes on until it has ended, however it ends. */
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
