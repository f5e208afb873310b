import { md5Hex } from "@/platform/hash";
import { ApiAuth } from "./ApiAuth";

/**
 * Whether this is the account's password. Used if a request that sets a password fails, because it
 * may have succeeded after all: if a response is lost, phones and browsers repeat the request by
 * themselves, and the server rejects the second one.
 */
export const isPasswordOf = (email: string, password: string): Promise<boolean> =>
  ApiAuth.login(email, md5Hex(password)).then(
    (response) => Boolean(response?.code),
    () => false,
  );
