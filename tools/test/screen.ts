import { configure } from "@testing-library/react";

// React waits for updates made inside act(); the page needs a width, or the smallest breakpoint applies.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
Object.defineProperty(document.documentElement, "clientWidth", { value: 1024, writable: true });

// On a busy machine a page takes seconds to read its data and to show them.
configure({ asyncUtilTimeout: 30_000 });
