// A garment with holes in the shape of other pictures. Two vectors tell of a hole: small devices have 224 in all.
uniform sampler2D picture;
uniform sampler2D _CutoutTex;    // all shapes lie in one texture
uniform int _CutoutCount;
uniform vec4 _CutoutData[100];   // the middle in the world, width and height
// The shape's left, top and width in fractions of the texture; it has the proportions of its hole.
// Then how the hole is turned: radians, counter-clockwise.
uniform vec4 _CutoutUVs[100];

void main() {
  result = texture(picture, uv) * color;
  vec2 page = vec2(textureSize(_CutoutTex, 0));
  for (int i = 0; i < _CutoutCount; ++i) {
    vec2 away = place.xy - _CutoutData[i].xy, size = max(_CutoutData[i].zw, vec2(1e-6));
    vec4 shape = _CutoutUVs[i];
    float c = cos(shape.w), s = sin(shape.w);
    vec2 at = vec2(away.x * c + away.y * s, away.x * s - away.y * c) / size + 0.5;  // from its upper left
    if (at != clamp(at, 0.0, 1.0)) continue;
    vec2 part = shape.z * vec2(1.0, size.y / size.x * page.x / page.y);
    result *= 1.0 - textureLod(_CutoutTex, shape.xy + at * part, 0.0).a;
  }
}
