// A garment with holes in the shape of other pictures.
uniform sampler2D picture;
uniform sampler2D _CutoutTex;         // all shapes lie in one texture
uniform int _CutoutCount;
uniform vec4 _CutoutData[100];        // the middle in the world, width and height
uniform vec4 _CutoutUVs[100];         // the shape's part of the texture: left, top, width, height in fractions
uniform float _CutoutRotation[100];   // radians, counter-clockwise

void main() {
  result = texture(picture, uv) * color;
  for (int i = 0; i < _CutoutCount; ++i) {
    vec2 away = place.xy - _CutoutData[i].xy;
    float c = cos(_CutoutRotation[i]), s = sin(_CutoutRotation[i]);
    vec2 at = vec2(away.x * c + away.y * s, away.y * c - away.x * s) / max(_CutoutData[i].zw, vec2(1e-6)) + 0.5;
    if (at != clamp(at, 0.0, 1.0)) continue;
    at.y = 1.0 - at.y;
    result *= 1.0 - textureLod(_CutoutTex, _CutoutUVs[i].xy + at * _CutoutUVs[i].zw, 0.0).a;
  }
}
