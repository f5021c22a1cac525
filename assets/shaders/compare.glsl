// Shows the picture, or two versions of it side by side: the first one left of a line, the changed one right of it.
uniform sampler2D picture;
uniform sampler2D _OriginalTexture;
uniform float _Split;             // 0 the left edge, 1 the right edge
uniform float _EnableComparison;  // 0 shows the changed one alone

void main() {
  vec4 changed = texture(picture, uv);
  float pixel = fwidth(uv.x);
  float side = (uv.x - _Split) / pixel;
  bool shown = _EnableComparison > 0.5 && _Split > 0.0 && _Split < 1.0;
  result = shown || _EnableComparison > 0.5 && _Split >= 1.0
               ? mix(texture(_OriginalTexture, uv), changed, clamp(side + 0.5, 0.0, 1.0))
               : changed;
  if (shown) {
    float width = float(textureSize(picture, 0).x) / 360.0;  // a third of a percent of the picture's width
    result.rgb = mix(result.rgb, vec3(1.0), clamp(width * 0.5 + 0.5 - abs(side), 0.0, 1.0));
  }
}
