import { z } from "zod";

// The page's policy forbids generated code, and merely trying it is reported as a violation.
z.config({ jitless: true });
