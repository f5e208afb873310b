import { QVAlert } from "@/api/QVAlert";
import { AlertStore } from "@/core/stores/AlertStore";
import { fakeSecureConfig } from "@/platform/secureConfig/index.node";
import { shakeDevice } from "@/platform/shakes/index.node";
import { listenToShakes } from "./listenToShakes";

const shown = () => AlertStore.getState().alerts.map(({ text }) => text);

test("shaking the phone replaces an error message with the contact address", () => {
  fakeSecureConfig({ SUPPORT_EMAIL: "help@learn.example" });
  const leave = listenToShakes();
  QVAlert.show("Server issue. Please shake your device to contact us.");
  shakeDevice();
  shakeDevice();
  expect(shown()).toEqual(["help@learn.example"]);

  AlertStore.getState().closeFirst();
  new QVAlert().showWithButtons("Quit?", [{ text: "Yes" }]);
  shakeDevice();
  expect(shown()).toEqual(["Quit?"]);

  AlertStore.getState().closeFirst();
  leave?.();
  shakeDevice();
  expect(shown()).toEqual([]);
});
