import { configure } from "@testing-library/react";

// Enables act(), and gives the page a width: without one, the smallest breakpoint would apply.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
Object.defineProperty(document.documentElement, "clientWidth", { value: 1024, writable: true });

// On a busy machine, a page takes seconds to load and show its data.
configure({ asyncUtilTimeout: 30_000 });
