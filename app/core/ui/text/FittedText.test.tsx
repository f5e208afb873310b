import { render, screen } from "@testing-library/react";
import { FittedText } from "./FittedText";

test("a hidden text keeps its usual size, so that it has the right height when it appears", () => {
  const reportAtOnce = class {
    constructor(private readonly report: (changes: []) => void) {}
    observe = () => this.report([]);
    unobserve() {}
    disconnect() {}
  };
  vi.stubGlobal("ResizeObserver", reportAtOnce);
  // Like hidden elements, those of component tests have no width.
  render(<FittedText text="Gracias" style={{ paddingHorizontal: 2 }} />);
  expect(screen.getByText("Gracias").style.fontSize).toBe("");
});
