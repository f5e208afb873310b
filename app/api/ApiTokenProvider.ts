import { DateManager } from "@/core/helpers/DateManager";
import { LogTag } from "@/core/shared/LogTag";
import type { LocalStorage } from "@/core/storage/LocalStorage";
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { ErrorManager } from "./ErrorManager";
import { isRefusal } from "./errors/failures";
import {
  ApiTokenRefresher,
  type RefreshAnswer,
  type TokenResponse,
} from "./tokens/ApiTokenRefresher";

const KEYS = STORAGE_KEYS.TOKEN;

const hasPassed = (timestamp: number) => new DateManager().isDueCome(timestamp);

let instance: ApiTokenProvider | undefined;

/** Stores the learner's tokens, and refreshes them once for all waiting requests. */
export class ApiTokenProvider {
  /** Here, `expires_in` and `refresh_expires_in` are timestamps in seconds, not durations. */
  private tokenData: TokenResponse;
  private refreshTokenPromise: Promise<void> | undefined;
  private refusedRefreshToken: string | undefined;
  /** Lets requests notice that their learner has signed out meanwhile. */
  signOutsCount = 0;
  private readonly refresher = new ApiTokenRefresher();

  constructor(private readonly storage: LocalStorage) {
    this.tokenData = this.load();
  }

  static getInstance(): ApiTokenProvider {
    instance ??= new ApiTokenProvider(StorageFactory.getDefault());
    return instance;
  }

  /**
   * Resolves to a valid token, refreshed if necessary, or to undefined if there is none or the
   * server refuses to refresh it. Other errors are thrown: a request without a token would sign out
   * a learner who is only offline.
   */
  async getAccessToken(): Promise<string | undefined> {
    if (!this.tokenData.access_token) this.tokenData = this.load();
    if (!this.tokenData.access_token) return;
    if (!this.isAccessTokenExpired()) return this.tokenData.access_token;
    // Don't ask the server again: more requests may need a token before the sign-out deletes it.
    if (this.refusedRefreshToken && this.refusedRefreshToken === this.getCurrentRefreshToken())
      return;
    try {
      await this.refreshForAll();
    } catch (error) {
      if (isRefusal(error)) this.refusedRefreshToken = this.getCurrentRefreshToken();
      new ErrorManager(error).log([LogTag.API]);
      if (this.getCurrentRefreshToken() && !isRefusal(error)) throw error;
      return;
    }
    return this.tokenData.access_token || undefined;
  }

  getCurrentRefreshToken(): string | undefined {
    if (!this.tokenData.refresh_token) this.tokenData = this.load();
    return this.tokenData.refresh_token || undefined;
  }

  isAccessTokenExpired(): boolean {
    return hasPassed(this.tokenData.expires_in);
  }

  /**
   * Makes the next request refresh a token that the server has rejected. Does nothing if another
   * request has already refreshed it.
   */
  expireAccessToken(accessToken: string | undefined): void {
    if (this.tokenData.access_token === accessToken) this.expire();
  }

  isRefreshTokenExpired(): boolean {
    return hasPassed(this.tokenData.refresh_expires_in);
  }

  /**
   * Makes the next request start a new refresh instead of waiting for the running one. The response
   * that arrives first is used.
   */
  forgetRenewal(): void {
    this.refreshTokenPromise = undefined;
  }

  /**
   * Refreshes the tokens before they expire, for example after a password change. New requests wait
   * for the refresh. If it fails, the next request tries again.
   */
  refreshAccessToken(): Promise<void> {
    this.expire();
    return this.refreshForAll();
  }

  setTokenData(response: TokenResponse): void {
    const now = new DateManager().currentTimestamp();
    const { access_token, refresh_token } = response;
    // The server may send numbers as text, which `+` would append instead of adding.
    const expires_in = now + Number(response.expires_in);
    const refresh_expires_in = now + Number(response.refresh_expires_in);
    this.tokenData = { access_token, refresh_token, expires_in, refresh_expires_in };
    this.storage.setString(KEYS.ACCESS, access_token);
    this.storage.setString(KEYS.REFRESH, refresh_token);
    this.storage.setNumber(KEYS.EXPIRE_TIMESTAMP, expires_in);
    this.storage.setNumber(KEYS.EXPIRE_REFRESH_TIMESTAMP, refresh_expires_in);
  }

  clear(): void {
    this.signOutsCount += 1;
    for (const key of Object.values(KEYS)) this.storage.remove(key);
    this.tokenData = this.load();
  }

  private load(): TokenResponse {
    return {
      access_token: this.storage.getString(KEYS.ACCESS),
      refresh_token: this.storage.getString(KEYS.REFRESH),
      expires_in: this.storage.getNumber(KEYS.EXPIRE_TIMESTAMP),
      refresh_expires_in: this.storage.getNumber(KEYS.EXPIRE_REFRESH_TIMESTAMP),
    };
  }

  private expire(): void {
    this.tokenData.expires_in = 0;
    this.storage.setNumber(KEYS.EXPIRE_TIMESTAMP, 0);
  }

  private async renewTokens(): Promise<void> {
    const refreshToken = this.getCurrentRefreshToken();
    if (!refreshToken) throw new Error("No refresh token available");
    /** False if the tokens have been replaced or deleted meanwhile. */
    const isStillWanted = () => this.getCurrentRefreshToken() === refreshToken;
    try {
      const response = await this.refresher.refresh(refreshToken);
      if (!isStillWanted()) return;
      if (!response?.access_token) throw new Error("Failed to refresh token");
      this.setTokenData(this.withRefreshToken(response));
    } catch (error) {
      if (isStillWanted()) throw error;
    }
  }

  /** Adds the old refresh token if the server has sent no new one. */
  private withRefreshToken(response: RefreshAnswer): TokenResponse {
    const { refresh_token, refresh_expires_in } = this.tokenData;
    const timeLeft = refresh_expires_in - new DateManager().currentTimestamp();
    return {
      ...response,
      refresh_token: response.refresh_token || refresh_token,
      refresh_expires_in: (response.refresh_token && response.refresh_expires_in) || timeLeft,
    };
  }

  private refreshForAll(): Promise<void> {
    if (this.refreshTokenPromise !== undefined) return this.refreshTokenPromise;
    const renewal = this.renewTokens().finally(() => {
      if (this.refreshTokenPromise === renewal) this.refreshTokenPromise = undefined;
    });
    this.refreshTokenPromise = renewal;
    return renewal;
  }
}
