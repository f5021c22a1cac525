"""The levels of spot the difference: scenes of our figures and things, twice, with known differences."""
