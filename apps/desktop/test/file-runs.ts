// Files runs without end, for a test that kills it: node file-runs.ts <folder>
import { registerHooks } from "node:module";

registerHooks({
  resolve(specifier, context, next) {
    try {
      return next(specifier, context);
    } catch (error) {
      // The bundler finds modules without their extension; Node doesn't.
      if (!specifier.startsWith(".")) throw error;
      try {
        return next(`${specifier}.ts`, context);
      } catch {
        return next(`${specifier}/index.ts`, context);
      }
    }
  },
});

const { createStores } = await import("../src/main/stores");
const { typedRun } = await import("./typed-run");

const store = createStores(() => process.argv[2] ?? "").lazySessionStore();
process.stdout.write("filing\n");
while (true) store.saveSession("user", typedRun());
