/** A refusal with its status; the answer's body is `{ error: { code, …details } }`. */
export class ServiceError extends Error {
  constructor(
    readonly status: number,
    readonly code: string,
    readonly details: Record<string, unknown> = {},
  ) {
    super(code);
  }

  toResponse() {
    return Response.json(
      { error: { code: this.code, ...this.details } },
      { status: this.status, headers: { "cache-control": "no-store" } },
    );
  }
}
