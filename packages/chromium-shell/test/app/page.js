// The api is there before the page's first script.
document.body.dataset.api = typeof window.api;
