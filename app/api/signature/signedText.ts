import { type ApiParams, givenParams } from "../ApiParams";
import type { ApiParamSet } from "./AbstractApiRequestMiddleware";

const encoded = (value: unknown) => encodeURIComponent(String(value));

/** `sort` goes by code unit, as the server does: "Z" comes before "a". */
const rendered = ({ signature: _old, ...params }: ApiParams) =>
  givenParams(params)
    .map(([name]) => name)
    .sort()
    .map((name) => `${encoded(name)}=${encoded(params[name])}`)
    .join("&");

/** What the server signs too, to see whether somebody changed the request on its way. */
export function signedText(path: string, { get, headers, post }: ApiParamSet): string {
  return `${path}?${[get, headers, post].map(rendered).filter(Boolean).join("&")}`;
}
