// Calls the global `first`, which must already exist by then.
first();
