import { md5Hex } from "@/platform/hash";
import { ApiAuth } from "./ApiAuth";

/**
 * Checks whether a request that set this password has succeeded after all. If a response is lost,
 * phones and browsers repeat the request by themselves, and the server rejects the second one.
 */
export const isPasswordOf = (email: string, password: string): Promise<boolean> =>
  ApiAuth.login(email, md5Hex(password)).then(
    (answer) => Boolean(answer?.code),
    () => false,
  );
