// A garment with a texture repeated over it; its folds show through.
uniform sampler2D picture;
uniform sampler2D _PatternTex;
uniform float _PatternScale;      // repeats in a unit of the world
uniform float _PatternRotation;   // radians, counter-clockwise
uniform vec4 _PatternOffset;
uniform vec4 _Color;              // of the pattern

void main() {
  float c = cos(_PatternRotation), s = sin(_PatternRotation);
  vec2 at = vec2(place.x * c + place.y * s, place.x * s - place.y * c) * _PatternScale + _PatternOffset.xy;
  vec4 print = textureLod(_PatternTex, fract(at), 0.0) * vec4(_Color.rgb, 1.0) * _Color.a;
  result = texture(picture, uv) * color;
  result.rgb *= print.rgb + 1.0 - print.a;
}
