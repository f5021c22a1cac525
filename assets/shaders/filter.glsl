// A photographer's filter. Every value is a change: with all at 0 the picture stays as it is.
uniform sampler2D picture;
uniform float brightness;  // -1 black, 1 twice as bright
uniform float contrast;    // -1 plain grey, 1 twice the contrast
uniform float saturation;  // -1 grey, 1 twice as colourful
uniform float warmth;      // -1 blue, 1 orange
uniform float fade;        // how far the darkest tones are lifted, as on old prints
uniform float vignette;    // how much darker the corners are
uniform vec4 shadows;      // a colour for the dark tones; its alpha is the strength
uniform vec4 lights;       // and one for the light ones

void main() {
  vec4 seen = texture(picture, uv);
  vec3 tone = seen.rgb * (1.0 + brightness);
  tone = mix(vec3(0.5), tone, 1.0 + contrast);
  float grey = dot(tone, vec3(0.299, 0.587, 0.114));
  tone = mix(vec3(grey), tone, 1.0 + saturation);
  tone *= 1.0 + warmth * vec3(0.16, 0.02, -0.2);
  tone = mix(tone, shadows.rgb, shadows.a * (1.0 - smoothstep(0.0, 0.6, grey)));
  tone = mix(tone, lights.rgb, lights.a * smoothstep(0.4, 1.0, grey));
  tone = tone * (1.0 - fade) + fade * 0.5;
  vec2 away = uv - 0.5;
  tone *= 1.0 - vignette * smoothstep(0.15, 0.6, dot(away, away));
  result = vec4(clamp(tone, 0.0, 1.0) * seen.a, seen.a);
}
