"""Pictures of dressed figures: level headers, rivals' faces, and what screens show of the game's people."""
