"""The generated tables, a module a topic. Each has make(game), which gives resource path -> content."""
