"""What has to be true of the built content. Each module has check(content), which yields (place, fault)."""
