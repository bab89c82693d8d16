// Turns light into a picture: glow, a soft shoulder for bright parts, warm lights and cool shades, darker corners.
in vec2 at;
out vec4 result;

uniform sampler2D picture, glow;
uniform float glowStrength, cornerShade;

void main()
{
    vec4 drawn = texture(picture, at);
    vec3 light = drawn.rgb + texture(glow, at).rgb * glowStrength;
    vec3 bright = max(light - 0.62, 0.0);
    light = min(light, 0.62) + 0.38 * (1.0 - exp(-bright / 0.62));

    float grey = dot(light, vec3(0.30, 0.59, 0.11));
    light = mix(vec3(grey), light, 1.10);
    light *= mix(vec3(0.97, 0.98, 1.07), vec3(1.02, 1.0, 0.97), smoothstep(0.0, 0.5, grey));
    vec2 corner = at - 0.5;
    light *= 1.0 - cornerShade * dot(corner, corner);
    result = vec4(pow(clamp(light, 0.0, 1.0), vec3(1.0 / 2.2)), drawn.a);
}
