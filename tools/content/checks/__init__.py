"""What has to be true of the built content. Each module has check(content), which gives (place, fault)
pairs."""
