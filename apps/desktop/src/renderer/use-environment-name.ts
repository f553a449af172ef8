import { getApi } from "@quillfield/app-state";
import { useEffect, useState } from "react";

/** The build's environment, to label it with; null in production and until it is known. */
export function useEnvironmentName(): string | null {
  const [name, setName] = useState<string | null>(null);
  useEffect(() => {
    let current = true;
    getApi()
      .config.get()
      .then(({ envName }) => {
        if (current && envName !== "production") setName(envName);
      })
      .catch(() => {});
    return () => {
      current = false;
    };
  }, []);
  return name;
}
