// How light falls on a pixel. Slow machines reckon it at the corners of triangles, in cornerlight.glsl.
uniform sampler2DShadow shadows;

vec3 paint(int rgb) { return pow(vec3(rgb >> 16 & 255, rgb >> 8 & 255, rgb & 255) / 255.0, vec3(2.2)); }

#if !DETAILS
in vec3 shaded, sunny, shadowAt;
in float far;

vec3 lit(vec3 colour, vec3 normal, vec3 world, float open, float gloss)
{
#if SHADOW_TAPS == 0
    return colour * (shaded + sunny);
#else
    return colour * (shaded + sunny * texture(shadows, shadowAt));
#endif
}

// Slow machines have no finish of their own: this is finish.frag in few steps.
vec3 seen(vec3 light, vec3 world)
{
    light = mix(light, mistColour, clamp(far, 0.0, 0.75));
    vec3 bright = max(light - 0.62, 0.0);
    light = min(light, 0.62) + 0.38 * bright / (bright + 0.62);
    float grey = dot(light, vec3(0.30, 0.59, 0.11));
    light = mix(vec3(grey), light, 1.10) * mix(vec3(0.97, 0.98, 1.07), vec3(1.02, 1.0, 0.97), min(grey * 2.0, 1.0));
    vec3 root = sqrt(clamp(light, 0.0, 1.0));
    return root * (1.14 - 0.14 * root);
}
#else
float shadow(vec3 world, vec3 normal)
{
#if SHADOW_TAPS == 0
    return 1.0;
#else
    vec3 at = (sunView * vec4(world + normal * shadowGrain * 0.7, 1)).xyz * 0.5 + 0.5;
    float texel = 1.25 / float(textureSize(shadows, 0).x), sum = 0.0;
    for (int i = 0; i < SHADOW_TAPS; i++)
        for (int j = 0; j < SHADOW_TAPS; j++)
            sum += texture(shadows, vec3(at.xy + (vec2(i, j) - float(SHADOW_TAPS - 1) * 0.5) * texel, at.z - 0.0002));
    return sum / float(SHADOW_TAPS * SHADOW_TAPS);
#endif
}

// Sun, sky, light from the ground, lamps, a rim and a gleam.
vec3 lit(vec3 colour, vec3 normal, vec3 world, float open, float gloss)
{
    vec3 toEye = normalize(eye - world);
    float sun = sunOn(normal);
    if (sun > 0.0) sun *= shadow(world, normal);
    // Clouds drift over the park.
    sun *= mix(0.74, 1.0, smoothstep(0.28, 0.52, noise(world.xz * 0.11 + vec2(time * 0.05 + 3.0, 1.5))));

    vec3 light = sunlight(sun, open) + skylight(normal, open);
#if LAMPS
    if (lampLight > 0.0) light += lamplight(world, normal, open);
#endif
    vec3 result = colour * light + (skyColour * 0.35 + sunColour * 0.12 * sun) * rim(normal, toEye, open) * (0.3 + 0.7 * colour);
    if (gloss > 0.0) result += sunColour * sun * gleam(normal, toEye, gloss);
    return result;
}

// What reaches the eye through the mist.
vec3 seen(vec3 light, vec3 world)
{
    float far = clamp((distance(eye, world) - mistNear) / (mistFar - mistNear), 0.0, 1.0);
    return mix(light, mistColour, far * 0.75);
}
#endif
