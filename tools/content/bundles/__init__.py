"""Packs pictures, sounds and data into the files that the game loads while it runs."""
