import { send } from "./overFetch";
import type { Http } from "./types";

export const http = { send } satisfies Http;
