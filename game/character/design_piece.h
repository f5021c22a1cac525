#pragma once
// What a model asks of the control that design mode has put beside one of its pieces.

class DesignPiece {
 public:
  // Takes the piece off the model and out of the look, with all that lies on it.
  virtual void OnDelete() = 0;

 protected:
  ~DesignPiece() = default;
};
