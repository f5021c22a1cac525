// Lines with smooth edges: uv.y runs from 0 at one edge to 1 at the other.
void main() {
  float inside = 0.5 - abs(uv.y - 0.5);
  result = color * clamp(inside / max(fwidth(uv.y), 1e-5), 0.0, 1.0);
}
